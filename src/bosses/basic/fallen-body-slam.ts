import { anyAngle, around, between } from "../../effects/flicker";
import type { BossEnemy } from "../boss-enemy";
import { EARTH_PALETTE, FALLEN_FX_TEXTURE_KEYS, scaledEffectCount } from "../field/effect-catalogue";
import { performTelegraphedZone } from "../field/telegraphed-zone";

const RADIUS = 55;
const TELEGRAPH_MS = 1500;
const { main, core, dark, rock } = EARTH_PALETTE;

/** Four blows on the ground around the player: whoever keeps their nerve and stands still isn't hit. */
export function castBodySlam(boss: BossEnemy, targetX: number, targetY: number, damage: number): void {
  const direction = Math.atan2(targetY - boss.worldY, targetX - boss.worldX);
  const blows = [
    [Math.PI / 2, 60],
    [-Math.PI / 2, 60],
    [0, 70],
    [Math.PI, 70],
  ] as const;
  for (const [turn, distance] of blows) {
    const x = targetX + Math.cos(direction + turn) * distance;
    const y = targetY + Math.sin(direction + turn) * distance;
    performTelegraphedZone(
      boss,
      { kind: "circle", x, y, radius: RADIUS },
      TELEGRAPH_MS,
      damage,
      "fallen_basic_slam",
      () => breakGround(boss, x, y),
    );
  }
  boss.scene.shakeView(200, 0.005);
}

function breakGround(boss: BossEnemy, x: number, y: number): void {
  boss.effects.waveRings(x, y, {
    waves: 2,
    perWave: 14,
    interval: 90,
    baseR: 20,
    rStep: 35,
    colors: [main, rock, core],
    lifespan: 600,
    speedOut: 100,
    scaleStart: 1.6,
  });
  boss.effects.coreGlowBurst(x, y, {
    count: 30,
    coreColor: core,
    glowColor: main,
    speedMin: 60,
    speedMax: 220,
    lifespan: 650,
    gravityY: 50,
  });
  if (boss.quality !== "low") throwRubble(boss, x, y);
}

function throwRubble({ field, scene, quality }: BossEnemy, x: number, y: number): void {
  const picture = scene.textures.getFrame(FALLEN_FX_TEXTURE_KEYS.ROCK);
  const stone = (reach: number, drop: number, size: number, tint: number, life: number) => {
    const angle = anyAngle();
    return {
      x: Math.cos(angle) * reach,
      y: Math.sin(angle) * reach + drop,
      size,
      tint,
      life,
      turn: anyAngle(),
      spin: around(1.5 * Math.PI),
    };
  };
  const stones = [
    ...Array.from({ length: scaledEffectCount(5, quality) }, () =>
      stone(1.4 * between(180, 440), 120, between(10, 24), dark, between(700, 1000)),
    ),
    stone(80, 40, between(22, 31), 0xffffff, 800),
  ];
  field.show(1000, ({ above }, originX, originY, _progress, age) => {
    for (const { x: dx, y: dy, size, tint, life, turn, spin } of stones) {
      const share = Math.min(1, age / life);
      const eased = 1 - (1 - share) ** 3;
      const [atX, atY] = [originX + x + dx * eased, originY + y + dy * eased];
      const rotation = turn + spin * eased;
      if (picture) above.stampFrame(picture, atX, atY, size, size, tint, 1 - share, rotation);
      else above.stamp("diamond", atX, atY, size, tint, 1 - share, rotation);
    }
  });
}
