/*
 * Shows a small box with a chest's name, its condition and its state. One box is open at a time:
 * `show` closes the last one, builds a new one and fades it in, and then a timer or the next touch
 * closes it, whichever comes first. Both ways of closing check that their own box is still the
 * open one.
 */
import Phaser from "phaser";
import type { ChestConfig } from "../../account/chests/chest-catalogue";
import { type ChestState, chestSystem } from "../../account/chests/chest-system";
import { getDataText, translate, type UiKey } from "../../core/locale";
import { colorToHex, UI_COLORS } from "../../core/screen/theme";
import { addLabel } from "../../ui/label";
import { RoundedRectTextureCache } from "../../ui/rounded-rect-texture-cache";
import { lobbyLayout } from "./layout";

const { POINTER_DOWN } = Phaser.Input.Events;
const HEIGHT = 60;
const ABOVE = 70;
const EDGE = 8;
const STAY_MS = 3000;
/**
 * For this long after opening, touches don't close the box.
 */
const DEAF_MS = 200;

const GREEN = "#88FF88";
const GREY = "#888888";
const STATES: Readonly<Record<ChestState, { text: UiKey; color: string }>> = {
  locked: { text: "chest.locked", color: GREY },
  not_achieved: { text: "chest.notAchieved", color: "#CCCCCC" },
  unlocked: { text: "chest.unlocked", color: GREEN },
  claimed: { text: "chest.claimed", color: "#666666" },
};

/** Says above a chest what earns it, until the next touch. */
export class ChestCondition {
  private box: Phaser.GameObjects.Container | undefined;

  constructor(private readonly scene: Phaser.Scene) {}

  /** `x` is the chest's place in its row. */
  show({ id }: ChestConfig, x: number): void {
    this.close();
    const { scene } = this;
    const { width: screen, center, chestY } = lobbyLayout();
    const state = chestSystem.getChestStatus(id);
    const { text, color } = STATES[state];
    const lines = [
      addLabel(scene, 0, -20, getDataText("chests", id, "name"), {
        size: "XS",
        bold: true,
        color: colorToHex(UI_COLORS.THEME.GOLD),
      }),
      addLabel(scene, 0, 0, getDataText("chests", id, "description"), { size: "XXS", color }),
      addLabel(scene, 0, 15, translate(text), { size: "XXXS", color: state === "unlocked" ? GREEN : GREY }),
    ];
    // At least 180, else the widest line with 14 to spare on both sides: a line of 200 gives 228.
    const width = Math.ceil(Math.max(180, ...lines.map((line) => line.width + 28)));
    const plate = RoundedRectTextureCache(scene, width, HEIGHT, 8, 0x1a1a2e, 0.96, 0x6688cc, 1).setOrigin(
      0.5,
    );
    // How far the box's middle may be from the screen's middle with `EDGE` left free at the side.
    // On a screen of 390 a box of 180 gets 195 - 90 - 8 = 97, so a chest at 100 has its box at 97.
    const reach = screen / 2 - width / 2 - EDGE;
    const box = scene.add
      .container(center + Phaser.Math.Clamp(x, -reach, reach), chestY - ABOVE + 10, [plate, ...lines])
      .setDepth(30)
      .setAlpha(0);
    scene.tweens.add({ targets: box, alpha: 1, y: chestY - ABOVE, duration: 200, ease: "Back.easeOut" });
    this.box = box;

    const end = () => {
      // A timer or touch left over from an earlier box must not close the one that has replaced
      // it.
      if (this.box === box) this.close();
    };
    scene.time.delayedCall(STAY_MS, end);
    // Not the touch that has opened it.
    scene.time.delayedCall(DEAF_MS, () => scene.input.once(POINTER_DOWN, end));
  }

  /**
   * May be called with nothing open. Clearing the field also makes later calls of `end` do
   * nothing.
   */
  close(): void {
    this.box?.destroy();
    this.box = undefined;
  }
}
