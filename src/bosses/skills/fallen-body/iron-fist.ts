/*
 * Decides at the cast whether the player is caught and lets the fist come down half a second
 * later. The swing and the grip are drawings that run until then; the timer then shows the landing
 * and, for a caught player, deals the damage. The fist falls at a fixed spot in front of the
 * master, while the grip follows the player.
 */
import type { BossEnemy } from "../../boss-enemy";
import { FALLEN_SKILLS } from "../../catalogue/fallen-boss-catalogue";
import { EARTH_PALETTE } from "../../field/effect-catalogue";
import { lineTowards } from "../line-towards";
import { drawRock, EARTH_COLORS, raiseDust, scatter, throwRocks } from "./earth";

const { reach: REACH } = FALLEN_SKILLS.body.fallen_iron_fist_1;
const FIST_DISTANCE = 80;
/**
 * The spiral, the swing, the grip and the timer of the blow share this time, so that all end
 * together.
 */
const SWING_MS = 500;
const GRIP = { ROCKS: 5, RADIUS: 70 };
const { main, core } = EARTH_PALETTE;

/** Whoever is near when the warning ends is gripped by stone, and the blow finds them wherever they run. */
export function castIronFist(boss: BossEnemy, targetX: number, targetY: number, damage: number): void {
  const { effects, field, worldX, worldY } = boss;
  // Asked only once. A target exactly at REACH is not gripped, and a player who comes near during
  // the swing isn't hit.
  const isGripped = (targetX - worldX) ** 2 + (targetY - worldY) ** 2 < REACH ** 2;
  const { x2: x, y2: y } = lineTowards(boss, targetX, targetY, FIST_DISTANCE);
  effects.spiralEmitter(worldX, worldY - 20, {
    r: 30,
    angularSpeed: 0.25,
    perFrame: 3,
    colors: EARTH_COLORS,
    lifespan: 350,
    duration: SWING_MS,
    speedOut: -50,
  });
  swing(boss, x, y);
  if (isGripped) grip(boss);
  field.after(SWING_MS, () => {
    land(boss, x, y);
    // The distance isn't checked again, so running away doesn't help. The landing is shown even if
    // nobody was gripped.
    if (isGripped) boss.dealDamageToPlayer(damage, "fallen_iron_fist");
  });
}

/** A boulder of a fist, which comes down in front of the master. */
function swing(boss: BossEnemy, x: number, y: number): void {
  boss.field.show(SWING_MS, ({ ground, above }, originX, originY, progress) => {
    // The cube keeps the fist high at first and drops it late: halfway through the swing it is
    // still at about 149 of 170.
    const height = 170 * (1 - progress ** 3);
    const [atX, atY] = [originX + x, originY + y];
    // The shadow spreads as the fist comes down.
    ground.stamp("glow", atX, atY, 60 + 90 * progress, 0x000000, 0.7, 0, 40 + 50 * progress);
    drawRock(
      above,
      boss,
      atX,
      atY - height - 20,
      30 + 50 * progress,
      Math.min(1, 4 * progress),
      3 * progress,
    );
  });
}

function grip(boss: BossEnemy): void {
  boss.field.show(SWING_MS, ({ above }, originX, originY, progress) => {
    // Read anew on every frame, so that the ring stays around a player who runs.
    const { player } = boss.scene;
    const [atX, atY] = [originX + player.worldX, originY + player.worldY];
    // Tightens from 70 to 30 by the time the blow lands, while the rocks make 0.4 of a turn.
    const radius = GRIP.RADIUS - 40 * progress;
    above.ring(atX, atY, radius, 7, 0x08060f, 0.6);
    above.ring(atX, atY, radius, 3, core, 1);
    for (let k = 0; k < GRIP.ROCKS; k++) {
      const angle = (k / GRIP.ROCKS + 0.4 * progress) * 2 * Math.PI;
      const [rockX, rockY] = [atX + Math.cos(angle) * radius, atY + Math.sin(angle) * radius];
      drawRock(above, boss, rockX, rockY, 24, 1, 2 * angle);
    }
  });
}

function land(boss: BossEnemy, x: number, y: number): void {
  scatter(boss, x, y, 80, { speedMin: 80, speedMax: 320, gravityY: 80 });
  const ring = { rMin: 15, rMax: 70, rStep: 18, perRing: 14, lifespan: 600, speedOut: 110 };
  boss.effects.ringBurst(x, y, { ...ring, colors: EARTH_COLORS });
  const rays = { count: 6, minLen: 40, maxLen: 100, minW: 5, maxW: 10, fadeIn: 50, hold: 80, fadeOut: 200 };
  boss.effects.rayBurst(x, y, { ...rays, coreColor: core, glowColor: main });
  throwRocks(boss, x, y);
  raiseDust(boss, x, y);
  boss.scene.shakeView(400, 0.01);
}
