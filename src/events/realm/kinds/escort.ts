import { translate } from "../../../core/locale";
import { EventRun } from "../event-run";

/** Somebody to see off. Nothing walks yet: whoever brings them to their goal has to call `field.end`, or it's lost. */
export class Escort extends EventRun {
  override task(): string {
    return this.field.fillTask(this, translate("realmEventResult.escortTarget"));
  }
}
