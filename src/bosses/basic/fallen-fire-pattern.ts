import { random } from "../../core/random";
import { around, between } from "../../effects/flicker";
import type { BossEnemy } from "../boss-enemy";
import { FALLEN_FX_TEXTURE_KEYS, FIRE_PALETTE } from "../field/effect-catalogue";
import { performTelegraphedZone } from "../field/telegraphed-zone";

const METEORS = 6;
const RADIUS = 40;
const TELEGRAPH_MS = 1500;
const { main, core, ember } = FIRE_PALETTE;

/** A rain of small meteors around the player. */
export function castFirePattern(boss: BossEnemy, targetX: number, targetY: number, damage: number): void {
  for (let k = 0; k < METEORS; k++) {
    const angle = (k / METEORS) * 2 * Math.PI + 0.5 * (random() - 0.5);
    const distance = 50 + 90 * random();
    const x = targetX + Math.cos(angle) * distance;
    const y = targetY + Math.sin(angle) * distance;
    performTelegraphedZone(
      boss,
      { kind: "circle", x, y, radius: RADIUS },
      TELEGRAPH_MS,
      damage,
      "fallen_basic_meteor",
      () => dropMeteor(boss, x, y),
    );
  }
  if (boss.quality !== "low") boss.effects.speedLines({ count: 6, color: ember, alpha: 0.3 });
}

function dropMeteor(boss: BossEnemy, x: number, y: number): void {
  const { effects, scene } = boss;
  const picture = scene.textures.getFrame(FALLEN_FX_TEXTURE_KEYS.METEOR);
  if (!picture) return;
  const colors = [main, ember, core];
  effects.fly(
    picture,
    { x: x - 80, y: y - 300 },
    { x, y },
    {
      duration: 420,
      scale: 1.1,
      rotation: 0,
      sparks: { colors, lifespan: 350 },
      onHit: () => {
        effects.coreGlowBurst(x, y, {
          count: 40,
          coreColor: core,
          glowColor: main,
          speedMin: 60,
          speedMax: 260,
          lifespan: 650,
          gravityY: -30,
        });
        effects.waveRings(x, y, {
          waves: 1,
          perWave: 18,
          baseR: 25,
          rStep: 0,
          colors,
          lifespan: 550,
          speedOut: 120,
        });
        if (boss.quality !== "low") raiseFlames(boss, x, y);
      },
    },
  );
}

function raiseFlames({ field }: BossEnemy, x: number, y: number): void {
  const flames = [0, 1, 2].map(() => [around(15), between(45, 70), between(0.8, 1.4)] as const);
  field.show(600, ({ light }, originX, originY, progress) => {
    for (const [aside, rise, size] of flames) {
      const scale = size + (0.3 - size) * progress;
      const [atX, atY] = [originX + x + aside, originY + y - rise * progress];
      light.stampAlong("stroke", atX, atY, 0, -1, 40 * scale, 22 * scale, main, 0.9 * (1 - progress));
      light.stampAlong("stroke", atX, atY + 4, 0, -1, 22 * scale, 11 * scale, core, 1 - progress);
    }
  });
}
