/*
 * Lays out the rewards of a chest as a centred grid of framed icons with amounts beneath. The
 * constructor sends the tiles out from the middle one by one, and show later rewrites the amounts
 * and gives the tiles a short bounce. Labels are matched to rewards by position, so a later list
 * must have the same length and order as the first.
 */
import type Phaser from "phaser";
import type { ChestReward } from "../../account/chests/chest-catalogue";
import { colorToHex } from "../../core/screen/theme";
import { addFramedIcon } from "../../ui/card-parts";
import { addLabel, outline } from "../../ui/label";
import { wrapAt } from "../../ui/wrap-text";
import { describeGain, lookOf } from "./reward-looks";

const TILE = { width: 110, height: 118, icon: 56 };
const MOST_COLUMNS = 3;
const STEP_MS = 100;
const FLIGHT_MS = 300;

/** What a chest held: one thing after the other comes out of its middle and stays to be looked at. */
export class RewardTiles {
  readonly container: Phaser.GameObjects.Container;
  private readonly labels: Phaser.GameObjects.Text[];

  constructor(
    private readonly scene: Phaser.Scene,
    x: number,
    y: number,
    rewards: readonly ChestReward[],
  ) {
    // Four make two rows of two instead of three and a lone one; otherwise up to three stand side
    // by side.
    const columns = rewards.length === 4 ? 2 : Math.min(rewards.length, MOST_COLUMNS);
    const rows = Math.ceil(rewards.length / columns);
    this.container = scene.add.container(x, y);
    this.labels = rewards.map((reward, i) => {
      const row = Math.floor(i / columns);
      // The last row may be shorter and is centred by itself: of five rewards the last two stand
      // at -55 and 55.
      const inRow = Math.min(columns, rewards.length - row * columns);
      const { icon, rim, color } = lookOf(reward);
      const label = addLabel(scene, 0, 20, "", {
        size: "SM",
        bold: true,
        align: "center",
        color: colorToHex(color),
        wordWrap: wrapAt(TILE.width - 6),
        ...outline(3),
      }).setOrigin(0.5, 0);
      const tile = scene.add.container(0, 0, [addFramedIcon(scene, 0, -14, icon, rim, TILE.icon), label]);
      this.container.add(tile);
      // Each tile starts 100 ms after the one before and flies for 300 ms, so the third has landed
      // after 500 ms.
      scene.tweens.add({
        targets: tile.setAlpha(0).setScale(0.3),
        x: ((i % columns) - (inRow - 1) / 2) * TILE.width,
        y: (row - (rows - 1) / 2) * TILE.height,
        alpha: 1,
        scale: 1,
        delay: STEP_MS * i,
        duration: FLIGHT_MS,
        ease: "Back.easeOut",
      });
      return label;
    });
    this.write(rewards);
  }

  /** The same things in other amounts. */
  show(rewards: readonly ChestReward[]): void {
    this.write(rewards);
    this.scene.tweens.add({
      targets: this.labels.map(({ parentContainer }) => parentContainer),
      scale: 1.18,
      duration: 130,
      yoyo: true,
      ease: "Sine.easeOut",
    });
  }

  private write(rewards: readonly ChestReward[]): void {
    this.labels.forEach((label, i) => {
      label.setText(describeGain(rewards[i]!));
    });
  }
}
