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
  private isShown = false;

  constructor(private readonly scene: BattleScene) {}

  showIfNeeded(): void {
    if (this.isShown || storage.getItem(STORAGE_KEY) === "1") return;
    this.isShown = true;
    const { words, input } = this.scene;
    const line = (key: "body1" | "body2" | "body3" | "dismiss") => translate(`tutorial.recipeBoon.${key}`);
    const card = words.announce("boonLesson", {
      title: translate("tutorial.recipeBoon.title"),
      text: [line("body1"), line("body2"), line("body3"), "", line("dismiss")].join("\n"),
    });
    const dismiss = () => {
      if (words.isCovered || card.shownMs < GLANCE_MS) return;
      input.off(POINTER_DOWN, dismiss);
      words.withdraw(card);
      tryWrite(STORAGE_KEY, "1");
    };
    input.on(POINTER_DOWN, dismiss);
  }
}
