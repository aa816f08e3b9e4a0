import type Phaser from "phaser";
import { LAYER } from "../combat/layers";
import { randomBetween, randomInt } from "../core/random";
import { UI_COLORS } from "../core/screen/theme";
import { addFieldShape } from "../ui/field-shapes";
import { paintTexture } from "../ui/paint-texture";
import { disc, ellipse, line, polygon } from "../ui/shapes";
import type { BattleScene } from "./battle-scene";

const { GOLD } = UI_COLORS.THEME;
const BONE = 0xf5f5dc;
const HOLLOW = 0x2a2418;
const INK = 0x08060f;
/** What glows on the title's hill glows here. */
const EMBER = 0xff9a3c;
const GLOW_DIAMETER = 110;
const MOTES = 5;

/** The bones of a dead immortal, still sitting as in life, in a golden glow. */
export class Remains {
  private readonly container: Phaser.GameObjects.Container;

  constructor(private readonly scene: BattleScene) {
    const glow = addFieldShape(scene, "glow", 0, 0, GLOW_DIAMETER, GOLD, 0.3);
    scene.worldTweens.add({
      targets: glow,
      alpha: 0.7,
      displayWidth: GLOW_DIAMETER * 1.3,
      displayHeight: GLOW_DIAMETER * 1.3,
      duration: 800,
      yoyo: true,
      repeat: -1,
      ease: "Sine.easeInOut",
    });
    const motes = Array.from({ length: MOTES }, () => this.addMote());
    this.container = scene.add
      .container(0, 0, [glow, addBones(scene), this.addEmber(), ...motes])
      .setDepth(LAYER.REMAINS);
  }

  /** Something in the chest hasn't gone out. */
  private addEmber(): Phaser.GameObjects.Image {
    const ember = addFieldShape(this.scene, "glow", 0, 18, 20, EMBER, 0.95);
    this.scene.worldTweens.add({
      targets: ember,
      alpha: 0.55,
      duration: 1100,
      yoyo: true,
      repeat: -1,
      ease: "Sine.easeInOut",
    });
    return ember;
  }

  private addMote(): Phaser.GameObjects.Image {
    const mote = addFieldShape(this.scene, "disc", randomInt(-30, 30), randomInt(-40, 20), 6, GOLD, 0.6);
    this.scene.worldTweens.add({
      targets: mote,
      y: mote.y - randomBetween(15, 30),
      alpha: 0,
      duration: randomBetween(1000, 2000),
      delay: randomBetween(0, 1000),
      yoyo: true,
      repeat: -1,
      ease: "Sine.easeInOut",
    });
    return mote;
  }

  setScreenPosition(x: number, y: number): void {
    this.container.setPosition(x, y);
  }

  /** Grows or shrinks into nothing. */
  vanish(scale: number): void {
    this.scene.worldTweens.add({
      targets: this.container,
      scale,
      alpha: 0,
      duration: 500,
      ease: "Power2",
      onComplete: () => this.destroy(),
    });
  }

  destroy(): void {
    this.scene.worldTweens.killTweensOf([this.container, ...this.container.list]);
    this.container.destroy();
  }
}

const SIDE = 96;

/** What time has left of somebody great: a bowed skull, ribs, and a robe in shreds. Painted about (0, 0). */
function addBones(scene: BattleScene): Phaser.GameObjects.Image {
  paintTexture(scene, "remains", SIDE, SIDE, (pen) => {
    pen.translateCanvas(SIDE / 2, SIDE / 2);
    const robe = [
      -13, 9, -24, 15, -33, 33, -27, 31, -25, 38, -17, 33, -11, 39, -4, 34, 3, 40, 10, 34, 17, 39,
    ];
    const hem = [23, 32, 29, 36, 32, 30, 35, 32, 25, 15, 13, 9];
    const cloth = [...robe, ...hem];
    polygon(pen, cloth, 0x3a3154);
    line(pen, [...cloth, cloth[0]!, cloth[1]!], 2.5, INK);
    polygon(pen, [-13, 10, -23, 16, -30, 31, -21, 27, -12, 20], 0x52476f);
    for (const [x, lean] of [
      [-19, -5],
      [16, 4],
      [23, 6],
    ] as const)
      line(pen, [x, 19, x + lean, 32], 1.2, 0x241c38);
    // The robe has fallen open.
    polygon(pen, [-10, 8, 10, 8, 12, 27, 0, 33, -12, 27], 0x17101f);
    line(pen, [0, 9, 0, 30], 3, BONE);
    for (const [y, reach] of [
      [12, 8],
      [17, 8],
      [22, 7],
      [27, 5],
    ] as const)
      for (const side of [-1, 1])
        line(pen, [0, y, 0.6 * side * reach, y - 1, side * reach, y + 2.5], 2.4, BONE);
    disc(pen, 0, -5, 16.5, INK);
    disc(pen, 0, -5, 15, BONE);
    disc(pen, -4, -10, 9, 0xfffff0, 0.5);
    // The head hangs: brow and eyes lie low, and the jaw is lost in the shadow.
    polygon(pen, [-8, 6, 8, 6, 6, 13, -6, 13], INK);
    polygon(pen, [-6.5, 5, 6.5, 5, 5, 11, -5, 11], 0xd8d2b4);
    for (const x of [-2.5, 0, 2.5]) line(pen, [x, 7, x, 11], 0.9, HOLLOW);
    for (const side of [-1, 1]) {
      ellipse(pen, 6 * side, 0, 8.5, 7.5, HOLLOW);
      line(pen, [2 * side, -4.5, 10.5 * side, -3], 1.3, 0xb8ae8c);
    }
    polygon(pen, [0, 2, -1.8, 5, 1.8, 5], HOLLOW);
    line(pen, [5, -19, 2, -14, 4.5, -10], 1, 0xb8ae8c);
  });
  return scene.add.image(0, 0, "remains");
}
