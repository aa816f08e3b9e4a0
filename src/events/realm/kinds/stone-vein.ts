/*
 * Pays stones during the event rather than at its end. `StayInZone` calls `stay` after it has
 * updated the fill, so a fifth is paid in the frame that completes it. `reward` then tells the sum
 * and gives what else the event promises, with the stones filtered out so they aren't paid on top.
 */
import { translate } from "../../../core/locale";
import type { EventResult, EventSummary, RealmEventReward } from "../event-types";
import { StayInZone } from "./stay-in-zone";

const FIFTHS = 5;
const PAYS = [10, 20] as const;

/** A vein of spirit stones pays while it is mined: for each fifth, once. */
export class StoneVein extends StayInZone {
  private paidFifths = 0;
  private minedStones = 0;

  protected override stay(): void {
    const fifths = Math.floor(this.progress * FIFTHS);
    // The fill can drain and rise again: from 0.62 to 0.55 and back is still the third fifth,
    // already paid.
    if (fifths <= this.paidFifths) return;
    this.paidFifths = fifths;
    const amount = this.field.rewards.giveStones(PAYS);
    this.minedStones += amount;
    this.field.scene.words.announce("minedStones", translate("realmEventResult.gainLingshi", { amount }));
  }

  override reward(result: EventResult): EventSummary {
    const { event, field, progress, minedStones: total } = this;
    const others = (list: readonly RealmEventReward[] | undefined) =>
      list?.filter(({ type }) => type !== "lingshi");
    const { success, partial, failure } = event.rewards;
    const rewards = { success: others(success), partial: others(partial), failure: others(failure) };
    return {
      title: translate("realmEventResult.lingshiVeinTitle"),
      lines: [
        translate("realmEventResult.lingshiVeinTotal", { total }),
        ...field.rewards.give(rewards, result, progress),
      ],
    };
  }
}
