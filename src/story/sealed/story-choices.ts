/*
 * Stacks answer buttons upwards from a given bottom edge and lets one of them be taken. They rise
 * into view one after another. The first click reports its index at once and fades the other
 * buttons; after a pause the chosen one fades too, and only when it is gone does the second
 * callback run.
 */
import type Phaser from "phaser";
import { GameConfig } from "../../core/config";
import { addLabel } from "../../ui/label";
import { applyButtonPressFeedback, onClick } from "../../ui/press";
import { RoundedRectTextureCache } from "../../ui/rounded-rect-texture-cache";
import { wrapAt } from "../../ui/wrap-text";

const WIDTH = GameConfig.GAME_WIDTH - 48;
const HEIGHT = 48;
const GAP = 12;
const APPEAR_MS = 300;
const STAGGER_MS = 200;
/** The answer stands alone for a moment before it's heard. */
const HEARD_MS = 500;

/**
 * One gap fewer than buttons: 3 take 3 * 60 - 12 = 168 pixels. A count of 0 gives -12.
 */
export const heightOfChoices = (count: number): number => count * (HEIGHT + GAP) - GAP;

/** What the player can answer. One of them is taken, and then they are gone. */
export class StoryChoices {
  private readonly buttons: readonly Phaser.GameObjects.Container[];
  private isChosen = false;

  constructor(
    private readonly scene: Phaser.Scene,
    bottom: number,
    texts: readonly string[],
    color: string,
    private readonly onChoose: { readonly now: (index: number) => void; readonly heard: () => void },
  ) {
    // Buttons are placed by their centres, hence the half height. With bottom at 600 and three
    // texts, the centres are 456, 516 and 576, and the last button ends at 600.
    const top = bottom - heightOfChoices(texts.length) + HEIGHT / 2;
    this.buttons = texts.map((text, i) => this.addButton(top + i * (HEIGHT + GAP), text, color, i));
  }

  private addButton(y: number, text: string, color: string, index: number): Phaser.GameObjects.Container {
    const { scene } = this;
    const plate = RoundedRectTextureCache(scene, WIDTH, HEIGHT, 8, 0xffffff, 0.06, 0xffffff, 1, 0.3);
    const label = addLabel(scene, 0, 0, `○ ${text}`, {
      size: "BASE",
      color,
      align: "center",
      wordWrap: wrapAt(WIDTH - 24),
    });
    // The area that takes clicks is kept apart from the look, so what the press feedback does to
    // the look leaves it as it is.
    const area = scene.add.zone(0, 0, WIDTH, HEIGHT).setInteractive({ useHandCursor: true });
    const look = scene.add.container(0, 0, [plate.setOrigin(0.5), label]);
    const button = scene.add
      .container(GameConfig.GAME_WIDTH / 2, y + 30, [look, area])
      .setDepth(20)
      .setAlpha(0);
    const delay = STAGGER_MS * index;
    // The third button waits 400 ms and stands in place after 700.
    scene.tweens.add({ targets: button, y, alpha: 1, delay, duration: APPEAR_MS, ease: "Back.easeOut" });
    applyButtonPressFeedback(area, look);
    onClick(area, () => this.choose(index));
    return button;
  }

  private choose(index: number): void {
    // The chosen button stays for another HEARD_MS and the others fade for a while, so more clicks
    // can still arrive.
    if (this.isChosen) return;
    this.isChosen = true;
    this.onChoose.now(index);
    const { scene, buttons } = this;
    const chosen = buttons[index]!;
    const mark = RoundedRectTextureCache(scene, WIDTH, HEIGHT, 8, 0xffffff, 0.2, 0xffffff, 2, 0.6);
    // At index 0 the brighter plate lies behind the text.
    chosen.addAt(mark.setOrigin(0.5), 0);
    const others = buttons.filter((button) => button !== chosen);
    this.fade(others);
    // Her reply begins where the answer has stood.
    scene.time.delayedCall(HEARD_MS, () => this.fade([chosen], this.onChoose.heard));
  }

  private fade(targets: readonly Phaser.GameObjects.Container[], then?: () => void): void {
    // An early answer can catch buttons that are still appearing. Their first tween would go on
    // raising alpha against this one.
    this.scene.tweens.killTweensOf([...targets]);
    this.scene.tweens.add({
      targets,
      alpha: 0,
      duration: APPEAR_MS,
      onComplete: () => {
        for (const button of targets) button.destroy();
        then?.();
      },
    });
  }
}
