import { translate } from "../../../core/locale";
import { EventRun } from "../event-run";

/** Somebody to see off. Whoever brings them to their goal ends it: until then it is lost. */
export class Escort extends EventRun {
  override task(): string {
    return this.field.fillTask(this, translate("realmEventResult.escortTarget"));
  }
}
