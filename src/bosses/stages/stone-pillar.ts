/*
 * Raises a stone slab on the stage that the player can wear down. The constructor stirs up dust
 * and the slab grows out of the ground over its first 400 ms, driven by the age the base class
 * keeps. When its points are gone, light, a ring, shards and rocks fly, and the owner is handed
 * the pillar that broke.
 */
import { easeOut } from "../../core/easing";
import { paintTexture } from "../../ui/paint-texture";
import { ellipse, line, type Pen, polygon } from "../../ui/shapes";
import type { BossEnemy } from "../boss-enemy";
import type { BossSheets } from "../field/boss-field";
import { raiseDust, throwRocks } from "../skills/fallen-body/earth";
import { StageProp } from "./stage-prop";

const PICTURE = { KEY: "stonePillar", WIDTH: 64, HEIGHT: 92 };
const RISE_MS = 400;
const SHARDS = 14;

/** A slab that the master's own blow has driven out of the ground. */
export class StonePillar extends StageProp {
  private readonly picture: Phaser.Textures.Frame;

  constructor(
    boss: BossEnemy,
    worldX: number,
    worldY: number,
    private readonly onShatter: (pillar: StonePillar) => void,
  ) {
    // 400 points at 40 a tick are 10 ticks, 2 seconds. Wear counts from the start, even while the
    // slab is still rising.
    super(boss, {
      worldX,
      worldY,
      hp: 400,
      radius: 85,
      damagePerTick: 40,
      color: 0xf0dcb0,
      bar: { width: 40, height: 4, y: 64 },
    });
    paintTexture(boss.scene, PICTURE.KEY, PICTURE.WIDTH, PICTURE.HEIGHT, paintPillar);
    this.picture = boss.scene.textures.getFrame(PICTURE.KEY)!;
    raiseDust(boss, worldX, worldY + 16);
  }

  protected drawBody({ ground, below }: BossSheets, x: number, y: number, alpha: number): void {
    // Goes from -1 to 0 during the rise and stays at 0. In the formula below, -1 gives a height of
    // 0, -0.42 (after about 232 ms) gives the peak of about 1.1, and 0 gives exactly 1.
    const share = Math.min(1, this.ageMs / RISE_MS) - 1;
    // It overshoots a little before it stands.
    const risen = 1 + 2.7 * share ** 3 + 1.7 * share ** 2;
    // At least a tenth, 9.2, so the slab has some height from its first frame.
    const height = PICTURE.HEIGHT * Math.max(0.1, risen);
    ground.stamp("glow", x, y, 170, 0xffdd66, 0.3);
    // The lower edge stays at y + 26 whatever the height, so the slab grows upwards only. At its
    // full 92 the middle is at y - 20.
    below.stampFrame(this.picture, x, y + 26 - height / 2, PICTURE.WIDTH, height, 0xffffff, alpha);
  }

  protected onBreak(): void {
    const { boss, worldX, worldY } = this;
    boss.field.show(800, ({ above, light }, x, y, progress) => {
      // 20 up is the middle of the standing slab, where the burst belongs.
      const [atX, atY] = [x + worldX, y + worldY - 20];
      const [eased, left] = [easeOut(progress), 1 - progress];
      light.stamp("glow", atX, atY, 110 + 260 * eased, 0xffdd88, left);
      above.ring(atX, atY, 100 * eased, 10 * left, 0xffdd88, left);
      for (let k = 0; k < SHARDS; k++) {
        const angle = (k / SHARDS) * 2 * Math.PI;
        const [dx, dy] = [
          90 * Math.cos(angle) * eased,
          60 * Math.sin(angle) * eased + 40 * progress * progress,
        ];
        above.stamp("diamond", atX + dx, atY + dy, 13, 0x9a8870, left, angle + 4 * progress);
      }
    });
    throwRocks(boss, worldX, worldY - 20, { count: 5, spread: 0.45 * Math.PI });
    boss.scene.shakeView(250, 0.008);
    // The pillar passes itself along, so that an owner of several knows which one to strike off.
    this.onShatter(this);
  }
}

/** A standing slab with a lit face on its right, and cracks that promise something. */
function paintPillar(pen: Pen): void {
  const x = PICTURE.WIDTH / 2;
  // Leaves 16 below the foot for the shadow, which reaches down to 78 + 9 = 87 of 92.
  const foot = 76;
  ellipse(pen, x, foot + 2, 60, 18, 0x08060f, 0.7);
  polygon(pen, [x - 25, foot + 3, x - 21, 9, x - 6, 2, x + 21, 6, x + 25, foot + 3, x, foot + 8], 0x08060f);
  polygon(pen, [x - 21, foot, x - 18, 11, x - 5, 5, x + 18, 9, x + 21, foot, x, foot + 4], 0x776655);
  polygon(pen, [x + 4, foot + 3, x + 3, 7, x + 18, 9, x + 21, foot], 0x55463a);
  polygon(pen, [x - 21, foot, x - 18, 11, x - 5, 5, x - 10, foot + 2], 0xaa9977);
  polygon(pen, [x - 18, 11, x - 5, 5, x + 18, 9, x + 2, 14], 0xd8c8a0);
  // Each crack is drawn twice, wide and dark, then thin and bright. In the other order the dark
  // line would hide the glow.
  for (const [color, width] of [
    [0x332211, 4],
    [0xffcc66, 1.6],
  ] as const) {
    line(pen, [x - 8, 14, x - 3, 28, x - 10, 38, x - 2, 52, x - 6, 64], width, color);
    line(pen, [x - 3, 28, x + 8, 34, x + 11, 46], width, color);
  }
}
