/*
 * Builds and updates the bars that go with a boss. The constructor puts the HP bar into `root`
 * with a mark for each threshold, and the show methods then change length, colour or shell from
 * outside values. The shell's parts are made on the first showShell() and kept from then on.
 */
import type Phaser from "phaser";
import { addFieldShape } from "../ui/field-shapes";
import { onChange } from "../ui/on-change";
import { Pill } from "../ui/pill";
import { RoundedRectTextureCache } from "../ui/rounded-rect-texture-cache";
import type { BossPhase } from "./boss-types";

const LENGTH = 120;
const HP_COLORS: Readonly<Record<BossPhase, number>> = { 1: 0x44ff44, 2: 0xffaa44, 3: 0xff4444 };
const SHELL = { LENGTH: 80, HEIGHT: 5 };

/** HP below a boss, and its shell above it once it has one. */
export class BossBars {
  readonly root: Phaser.GameObjects.Container;
  private readonly fill: Pill;
  /**
   * The arrow looks up `fill` when it is called, not here, where the constructor hasn't made it
   * yet. For that reason showHp() must not run before `fill` is set.
   */
  private readonly setLength = onChange((length: number) => this.fill.setLength(length));
  private shell: Phaser.GameObjects.Image | undefined;

  constructor(
    private readonly scene: Phaser.Scene,
    private readonly size: number,
    /** The shares of HP at which it changes its phase. */
    thresholds: readonly number[],
  ) {
    const middle = size + 19;
    const back = RoundedRectTextureCache(scene, LENGTH + 4, 12, 4, 0x222222, 0.9);
    this.fill = new Pill(scene, -LENGTH / 2, middle, 8, HP_COLORS[1]);
    // The bar runs from -60 to 60, so a share of 0.3 puts its mark at -24 and 0.5 puts it at 0. In
    // the container the marks come after the fill, which keeps them visible on top of it.
    const marks = thresholds.map((share) =>
      addFieldShape(scene, "pixel", (share - 0.5) * LENGTH, middle, 1, 0x000000, 0.5, 8),
    );
    this.root = scene.add.container(0, 0, [back.setOrigin(0.5).setPosition(0, middle), this.fill, ...marks]);
    this.showHp(1);
  }

  showHp(ratio: number): void {
    this.setLength(LENGTH * ratio);
  }

  showPhase(phase: BossPhase): void {
    this.fill.setColor(HP_COLORS[phase]);
  }

  showShell(ratio: number): void {
    this.shell ??= this.addShell();
    // Half a shell is 40 wide. At zero the width stays at 0.01 and the fill is hidden instead,
    // while its frame remains.
    this.shell.setDisplaySize(Math.max(0.01, SHELL.LENGTH * ratio), SHELL.HEIGHT).setVisible(ratio > 0);
  }

  private addShell(): Phaser.GameObjects.Image {
    const { scene, size } = this;
    const { LENGTH: length, HEIGHT: height } = SHELL;
    const y = -size - 8;
    const bar = (width: number, thickness: number, color: number, alpha: number) =>
      addFieldShape(scene, "pixel", 0, y, width, color, alpha, thickness);
    // With its origin at the left edge, the fill shrinks towards the left and not towards the
    // middle.
    const fill = bar(length, height, 0x888888, 1)
      .setOrigin(0, 0.5)
      .setX(-length / 2);
    this.root.add([bar(length + 2, height + 2, 0xffffff, 0.7), bar(length, height, 0x222222, 1), fill]);
    return fill;
  }
}
