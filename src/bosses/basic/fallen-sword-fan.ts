import type { BossEnemy } from "../boss-enemy";
import { FALLEN_FX_TEXTURE_KEYS, SWORD_PALETTE } from "../field/effect-catalogue";
import { performTelegraphedZone } from "../field/telegraphed-zone";

const RADIUS = 260;
const HALF_ANGLE = Math.PI / 9;
const TELEGRAPH_MS = 1500;
const FLIGHT_MS = 350;
const GAP_MS = 100;

/** Three swords in a fan. The blow falls as the middle one arrives. */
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
  performTelegraphedZone(boss, fan, TELEGRAPH_MS, damage, "fallen_basic_sword", () =>
    boss.scene.shakeView(150, 0.005),
  );
  [-1, 0, 1].forEach((side) => {
    const angle = direction + side * HALF_ANGLE;
    const end = { x: x + Math.cos(angle) * RADIUS, y: y + Math.sin(angle) * RADIUS };
    boss.field.after(TELEGRAPH_MS - FLIGHT_MS + side * GAP_MS, () => throwSword(boss, end));
  });
}

/** From wherever the boss has gone meanwhile to the fan's edge. */
function throwSword({ effects, scene, worldX, worldY }: BossEnemy, end: { x: number; y: number }): void {
  const { main, core } = SWORD_PALETTE;
  const picture = scene.textures.getFrame(FALLEN_FX_TEXTURE_KEYS.SWORD);
  if (!picture) return;
  effects.fly(picture, { x: worldX, y: worldY }, end, {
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
