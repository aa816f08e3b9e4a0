import Phaser from "phaser";
import { translate } from "../../core/locale";
import { storage, tryWrite } from "../../core/storage/storage";
import type { BattleScene } from "../battle-scene";

const STORAGE_KEY = "zovavid_recipe_boon_tutorial_seen";
const { POINTER_DOWN } = Phaser.Input.Events;
/** The thumb steers all the time: only a touch after this means the card. */
const GLANCE_MS = 1500;

/** Explains a revealed boon to whoever sees one for the first time. The fight goes on beneath. */
export class RecipeBoonTutorial {
  private card: ReturnType<BattleScene["words"]["announce"]> | undefined;

  constructor(private readonly scene: BattleScene) {}

  showIfNeeded(): void {
    if (!this.card && !this.hasSeen()) this.show();
  }

  hasSeen(): boolean {
    return storage.getItem(STORAGE_KEY) === "1";
  }

  markSeen(): void {
    tryWrite(STORAGE_KEY, "1");
  }

  show(): void {
    const line = (key: "body1" | "body2" | "body3" | "dismiss") => translate(`tutorial.recipeBoon.${key}`);
    this.card = this.scene.words.announce("boonLesson", {
      title: translate("tutorial.recipeBoon.title"),
      text: [line("body1"), line("body2"), line("body3"), "", line("dismiss")].join("\n"),
      // It comes with the next boon rather than keep a victory waiting.
      isTrue: () => !this.scene.isFightWon,
    });
    this.scene.input.on(POINTER_DOWN, this.onTouch);
  }

  private readonly onTouch = (): void => {
    if (!this.scene.words.isCovered && this.card && this.card.shownMs >= GLANCE_MS) this.dismiss();
  };

  /** The card that is shown has been read. */
  dismiss(): void {
    if (!this.card) return;
    this.scene.input.off(POINTER_DOWN, this.onTouch);
    this.scene.words.withdraw(this.card);
    this.card = undefined;
    this.markSeen();
  }

  /** Whoever has read it needn't have touched it away before the battle ends. */
  destroy(): void {
    if (this.card?.isRead) this.dismiss();
  }
}
