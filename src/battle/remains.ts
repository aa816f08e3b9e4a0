import type Phaser from "phaser";
import { randomBetween, randomInt } from "../core/random";
import { UI_COLORS } from "../core/screen/theme";
import { addFieldShape } from "../ui/field-shapes";
import type { BattleScene } from "./battle-scene";

const { GOLD } = UI_COLORS.THEME;
const BONE = 0xf5f5dc;
const HOLLOW = 0x2a2418;
const GLOW_DIAMETER = 110;
const MOTES = 5;
const DEPTH = 50;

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
    this.container = scene.add.container(0, 0, [glow, drawBones(scene), ...motes]).setDepth(DEPTH);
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

function drawBones(scene: BattleScene): Phaser.GameObjects.Graphics {
  const bones = scene.add.graphics().fillStyle(BONE);
  bones.fillCircle(0, -10, 11).fillRoundedRect(-6, -4, 12, 8, 2);
  bones.fillStyle(HOLLOW).fillCircle(-4, -10, 3).fillCircle(4, -10, 3).fillTriangle(0, -6, -1.5, -3, 1.5, -3);
  bones.lineStyle(2, BONE).lineBetween(0, 4, 0, 20);
  for (const [y, reach] of [
    [8, 9],
    [12, 8],
    [16, 6],
  ] as const)
    bones.lineBetween(-reach, y, reach, y);
  // Crossed legs, hands in the lap.
  bones.lineStyle(3, BONE).lineBetween(-15, 25, 9, 21).lineBetween(15, 25, -9, 21);
  bones.lineStyle(2, BONE).lineBetween(-9, 8, -13, 18).lineBetween(-13, 18, -2, 21);
  bones.lineBetween(9, 8, 13, 18).lineBetween(13, 18, 2, 21);
  return bones;
}
