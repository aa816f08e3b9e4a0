import { translate } from "../../../core/locale";
import { Ordeal } from "./ordeal";

/** It will soon be over. */
const LAST_SECONDS = 3;

/** Something that simply happens for a while, and asks nothing of the player. */
export class Passive extends Ordeal {
  override time() {
    const { secondsLeft: seconds } = this;
    const progress = Math.floor(100 * this.progress);
    return {
      text: translate("realmEventResult.passiveRemaining", { seconds, progress }),
      color: seconds <= LAST_SECONDS ? 0x44ff44 : 0x88ccff,
    };
  }

  override task(): string {
    const hint = translate("realmEventResult.passiveHint", { seconds: this.secondsLeft });
    return `${this.field.fillTask(this)}\n${hint}`;
  }
}
