import { completeSecret } from "../../account/achievements/complete-secret";
import { getLocale } from "../../core/locale";
import { msSince, now } from "../../core/time";
import { BattleSecret } from "./battle-secret";

const PATIENCE_MS = 180_000;

/** Whoever hasn't come to the remains for three minutes gets the game's designer as an immortal. In Chinese only. */
export class ProducerEgg extends BattleSecret {
  private readonly since = now();
  private isSpent = false;

  override updateAlways(): void {
    if (this.isSpent) return;
    if (this.scene.remainsFound) this.isSpent = true;
    else if (getLocale() === "zh_TW" && msSince(this.since) >= PATIENCE_MS) {
      this.isSpent = true;
      completeSecret("producer_immortal");
      this.scene.summonFlow.triggerProducerSummon();
    }
  }
}
