/*
 * Puts a small board with a percentage at the upper right and reserves that spot among the words
 * on the field. The constructor measures the label, builds the board around it and takes the
 * place; show() then turns a share from 0 to 1 into the text.
 */
import { hudRows, LAYER } from "../../combat/layers";
import { takePlace } from "../../combat/words/places";
import { GameConfig } from "../../core/config";
import { translate } from "../../core/locale";
import { addLabel, outline } from "../../ui/label";
import { onChange } from "../../ui/on-change";
import { RoundedRectTextureCache } from "../../ui/rounded-rect-texture-cache";
import type { BossArena } from "../boss-types";

const RIGHT = 16;
/** As wide as it ever gets. */
const WIDEST = 38;
const AIR = { X: 7, Y: 3 };

const write = (pct: number): string => translate("boss.stage.fire_coverage", { pct });

/** How much of the arena burns, below the boss's HP. All words make room for it. */
export class FireReadout {
  private readonly root: Phaser.GameObjects.Container;
  private readonly leavePlace: () => void;
  private readonly showPercent: (pct: number) => void;

  constructor(scene: BossArena) {
    // Written with the widest number first, because board and reserved place are measured from it
    // once and don't grow with later texts.
    const label = addLabel(scene, 0, 0, write(WIDEST), {
      size: "MD",
      bold: true,
      color: "#FFAA44",
      ...outline(3),
    });
    const [width, height] = [label.width + 2 * AIR.X, label.height + 2 * AIR.Y];
    const board = RoundedRectTextureCache(scene, width, height, 6, 0x1a1a2e, 0.85).setOrigin(0.5);
    const [right, top] = [GameConfig.GAME_WIDTH - RIGHT, hudRows().fieldTop];
    this.leavePlace = takePlace({ left: right - width, right, top, bottom: top + height, isForemost: true });
    // The board is centred on its origin, so the container sits in the middle of the reserved
    // rectangle.
    this.root = scene.add
      .container(right - width / 2, top + height / 2, [board, label])
      .setDepth(LAYER.BOSS_HP);
    this.showPercent = onChange((pct: number) => label.setText(write(pct)));
  }

  show(share: number): void {
    // Rounded before it is passed on, so slight changes give the same number: 0.0196 and 0.02 are
    // both 2.
    this.showPercent(Math.round(100 * share));
  }

  /**
   * Runs at the boss's death and again when the stage closes, so both steps have to bear a second
   * call.
   */
  destroy(): void {
    this.leavePlace();
    this.root.destroy();
  }
}
