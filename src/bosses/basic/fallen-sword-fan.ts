import type { BossEnemy } from "../boss-enemy";
import { FALLEN_FX_TEXTURE_KEYS, SWORD_PALETTE } from "../field/effect-catalogue";
import { performTelegraphedZone } from "../field/telegraphed-zone";

const RADIUS = 260;
const HALF_ANGLE = Math.PI / 9;
const TELEGRAPH_MS = 1500;

/** Three swords in a fan. */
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
    [-HALF_ANGLE, 0, HALF_ANGLE].forEach((turn, index) => {
      boss.field.after(100 * index, () => throwSword(boss, direction + turn));
    });
    boss.scene.shakeView(150, 0.005);
  });
}

function throwSword({ effects, scene, worldX, worldY }: BossEnemy, angle: number): void {
  const { main, core } = SWORD_PALETTE;
  const end = { x: worldX + Math.cos(angle) * RADIUS, y: worldY + Math.sin(angle) * RADIUS };
  const picture = scene.textures.getFrame(FALLEN_FX_TEXTURE_KEYS.SWORD);
  if (!picture) return;
  effects.fly(picture, { x: worldX, y: worldY }, end, {
    duration: 350,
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
