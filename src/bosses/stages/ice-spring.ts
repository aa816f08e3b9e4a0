/*
 * Puts a block of ice on the stage that the player thaws by staying near. The base class counts
 * the wear and calls onBreak, which leaves a burst with the field, shakes the view and asks the
 * owner whether the water put anything out. The answer decides which title is announced. The
 * crystal itself is painted by code at the foot of the file, under one key for every spring.
 */
import { easeOut } from "../../core/easing";
import { translate } from "../../core/locale";
import { paintTexture } from "../../ui/paint-texture";
import { ellipse, type Pen, polygon } from "../../ui/shapes";
import type { BossEnemy } from "../boss-enemy";
import type { BossSheets } from "../field/boss-field";
import { StageProp } from "./stage-prop";

const PICTURE = { KEY: "iceSpring", WIDTH: 76, HEIGHT: 84 };
const ICE = 0x66ccff;
const SHARDS = 10;

/** Frozen water that waits to be freed. */
export class IceSpring extends StageProp {
  private readonly picture: Phaser.Textures.Frame;

  constructor(
    boss: BossEnemy,
    worldX: number,
    worldY: number,
    /** Puts out what burns nearby; false when nothing did. */
    private readonly onFreed: () => boolean,
  ) {
    // 1200 points at 30 a tick are 40 ticks, 8 seconds in all.
    super(boss, {
      worldX,
      worldY,
      hp: 1200,
      radius: 90,
      damagePerTick: 30,
      color: ICE,
      bar: { width: 42, height: 4, y: 52 },
    });
    // Has to come before the next line, which looks the frame up under the same key.
    paintTexture(boss.scene, PICTURE.KEY, PICTURE.WIDTH, PICTURE.HEIGHT, paintCrystal);
    this.picture = boss.scene.textures.getFrame(PICTURE.KEY)!;
  }

  protected drawBody({ ground }: BossSheets, x: number, y: number, alpha: number): void {
    const breath = (1 - Math.cos((this.ageMs / 1200) * Math.PI)) / 2;
    ground.stamp("glow", x, y, 150 + 14 * breath, ICE, 0.5);
    const scale = 1 + 0.08 * breath;
    ground.stampFrame(this.picture, x, y - 6, PICTURE.WIDTH * scale, PICTURE.HEIGHT * scale, 0xffffff, alpha);
    // Counts from 0 to 1 every 2600 ms. The spark uses the first third of that: it is 34 wide at
    // about 433 ms, back to nothing at about 867 ms, and stays so until the next round.
    const glint = (this.ageMs / 2600) % 1;
    ground.stamp("spark", x - 6, y - 24, 34 * Math.sin(Math.min(1, 3 * glint) * Math.PI), 0xffffff, 0.9);
  }

  protected onBreak(): void {
    const { boss, worldX, worldY } = this;
    boss.field.show(900, ({ ground, above, light }, x, y, progress) => {
      const [atX, atY] = [x + worldX, y + worldY];
      const eased = easeOut(progress);
      const left = 1 - progress;
      light.stamp("glow", atX, atY, 120 + 320 * eased, ICE, left);
      // Three rings, one behind the other. A late one waits at radius 0 until the eased time
      // passes its lag; at an eased time of 1 they stand at 220, 180.4 and 140.8.
      for (const lag of [0, 0.18, 0.36])
        ground.ring(atX, atY, 220 * Math.max(0, eased - lag), 7 * left, 0xcceeff, left);
      for (let k = 0; k < SHARDS; k++) {
        const angle = (k / SHARDS) * 2 * Math.PI;
        const [dx, dy] = [Math.cos(angle), Math.sin(angle)];
        const fall = 60 * eased * eased;
        above.stampAlong(
          "diamond",
          atX + dx * 80 * eased,
          atY + dy * 60 * eased + fall,
          dx,
          dy,
          18,
          9,
          0xccf2ff,
          left,
        );
      }
    });
    boss.scene.shakeView(200, 0.004);
    // The call to onFreed does the work as well as choosing the words, so it must run exactly once
    // for each break, even if the announcement changes.
    boss.scene.words.announce("springFreed", {
      title: translate(this.onFreed() ? "boss.stage.ice_spring_activated" : "boss.stage.ice_spring_wasted"),
      at: this,
    });
  }
}

/** Four needles of ice in a frozen pool, lit from the upper left. */
function paintCrystal(pen: Pen): void {
  const middle = PICTURE.WIDTH / 2;
  const foot = 66;
  ellipse(pen, middle, foot, 72, 26, 0x08060f);
  ellipse(pen, middle, foot - 1, 66, 21, 0x2f6f9f);
  ellipse(pen, middle - 4, foot - 3, 52, 13, 0x8fdcff);
  const needle = (x: number, top: number, width: number, lean: number) => {
    const half = width / 2;
    const tipX = x + lean;
    // The widest point lies 28% of the way down: for the tallest needle, 8 + 0.28 * 58 = 24.24.
    const shoulder = top + 0.28 * (foot - top);
    // The leaning middle line at a given height: x at the foot, tipX at the top.
    const at = (y: number) => x + (lean * (foot - y)) / (foot - top);
    const left = [at(shoulder) - half, shoulder] as const;
    const right = [at(shoulder) + half, shoulder] as const;
    const base = [x - 0.6 * half, foot, x + 0.6 * half, foot] as const;
    polygon(
      pen,
      [
        tipX,
        top - 5,
        right[0] + 3,
        right[1],
        base[2] + 3,
        foot + 2,
        base[0] - 3,
        foot + 2,
        left[0] - 3,
        left[1],
      ],
      0x08060f,
    );
    // The dark right half and the light left half share the ridge from the tip to the foot; the
    // brightest facet then covers the upper left.
    polygon(pen, [tipX, top, ...right, base[2], foot, x, foot, at(shoulder + 5), shoulder + 5], 0x3d8fc4);
    polygon(pen, [tipX, top, at(shoulder + 5), shoulder + 5, x, foot, base[0], foot, ...left], 0xa8e8ff);
    polygon(pen, [tipX, top, at(shoulder + 5), shoulder + 5, ...left], 0xf2fdff);
  };
  // Later needles cover earlier ones: the two outer ones first, then the tall one, then the short
  // one in front.
  needle(middle + 19, 34, 13, 8);
  needle(middle - 20, 30, 13, -9);
  needle(middle + 1, 8, 21, 1);
  needle(middle + 9, 44, 10, 5);
}
