/*
 * Warns of a fan-shaped blow towards the player and sends three swords after it. castSwordFan()
 * fixes the fan at the cast and gives the damage to performTelegraphedZone(); its callback then
 * throws the swords one after another. They carry no damage, only light and sparks.
 */
import type { BossEnemy } from "../boss-enemy";
import { FALLEN_FX_TEXTURE_KEYS, SWORD_PALETTE } from "../field/effect-catalogue";
import { performTelegraphedZone } from "../field/telegraphed-zone";

const RADIUS = 260;
/**
 * Twenty degrees to either side, so the fan is forty degrees wide.
 */
const HALF_ANGLE = Math.PI / 9;
const TELEGRAPH_MS = 1500;
const FLIGHT_MS = 350;
const GAP_MS = 100;

interface Place {
  readonly x: number;
  readonly y: number;
}

/** A blow that opens like a fan, and three swords that fly after it. */
export function castSwordFan(boss: BossEnemy, targetX: number, targetY: number, damage: number): void {
  const { worldX: x, worldY: y } = boss;
  const direction = Math.atan2(targetY - y, targetX - x);
  const fan = {
    kind: "fan",
    x,
    y,
    radius: RADIUS,
    startAngle: direction - HALF_ANGLE,
    endAngle: direction + HALF_ANGLE,
  } as const;
  performTelegraphedZone(boss, fan, TELEGRAPH_MS, damage, "fallen_basic_sword", () => {
    boss.scene.shakeView(150, 0.005);
    // From wherever he has gone meanwhile.
    const from = { x: boss.worldX, y: boss.worldY };
    // The swords fly along the fan's two edges and its middle, in the direction fixed at the cast,
    // even if the player has moved since. They start 0, 100 and 200 ms after the blow, from one
    // shared point, so the last arrives after about 550 ms.
    [-1, 0, 1].forEach((side, index) => {
      const angle = direction + side * HALF_ANGLE;
      const end = { x: from.x + Math.cos(angle) * RADIUS, y: from.y + Math.sin(angle) * RADIUS };
      boss.field.after(index * GAP_MS, () => throwSword(boss, from, end));
    });
  });
}

function throwSword({ effects, scene }: BossEnemy, from: Place, end: Place): void {
  const { main, core } = SWORD_PALETTE;
  const picture = scene.textures.getFrame(FALLEN_FX_TEXTURE_KEYS.SWORD);
  // Without the picture the sword is left out, while the blow keeps its damage.
  if (!picture) return;
  effects.fly(picture, from, end, {
    duration: FLIGHT_MS,
    tint: main,
    sparks: { colors: [main, 0xffffff] },
    onHit: (x, y) => {
      effects.coreGlowBurst(x, y, {
        count: 30,
        coreColor: core,
        glowColor: main,
        speedMin: 60,
        speedMax: 240,
        lifespan: 550,
      });
      effects.rayBurst(x, y, {
        count: 3,
        minLen: 20,
        maxLen: 50,
        coreColor: core,
        glowColor: main,
        minW: 3,
        maxW: 6,
        fadeIn: 40,
        hold: 50,
        fadeOut: 150,
      });
    },
  });
}
