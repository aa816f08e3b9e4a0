import { translate } from "../../core/locale";
import { storage, tryWrite } from "../../core/storage/storage";
import type { BattleScene } from "../battle-scene";

const STORAGE_KEY = "zovavid_recipe_boon_tutorial_seen";

/** Explains a revealed boon to whoever sees one for the first time. The fight goes on beneath, so no touch is asked. */
export class RecipeBoonTutorial {
  private lesson: ReturnType<BattleScene["words"]["announce"]> | undefined;

  constructor(private readonly scene: BattleScene) {}

  showIfNeeded(): void {
    if (!this.lesson && !this.hasSeen()) this.show();
  }

  hasSeen(): boolean {
    return storage.getItem(STORAGE_KEY) === "1";
  }

  markSeen(): void {
    tryWrite(STORAGE_KEY, "1");
  }

  show(): void {
    this.lesson = this.scene.words.announce("boonLesson", {
      title: translate("tutorial.recipeBoon.title"),
      text: translate("tutorial.recipeBoon.text"),
    });
  }

  /** Whoever had no time to read it gets it again. */
  destroy(): void {
    if (this.lesson?.isRead) this.markSeen();
  }
}
