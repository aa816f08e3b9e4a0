/*
 * Turns the number of gathered circles into a lent attack bonus, a skill upgrade and the event's
 * own rewards, and gathers a line of text for each on the way.
 */
import { translate } from "../../../core/locale";
import type { EventResult, EventSummary } from "../event-types";
import { CollectZones } from "./collect-zones";

const BONUS_MS = 60_000;

/** Whoever gathers a dead master's sword qi strikes harder for a while, and with all of it learns. */
export class SwordTraces extends CollectZones {
  override reward(result: EventResult): EventSummary {
    const { event, field, count, progress } = this;
    const lines = [translate("realmEventResult.swordQiCollect", { count })];
    if (count === 0) lines.push(translate("realmEventResult.noReward"));
    else {
      // One circle lends 15, two or more lend 25.
      const isStrong = count >= 2;
      field.effects.lend("attack", isStrong ? 25 : 15, BONUS_MS);
      lines.push(translate(isStrong ? "realmEventResult.attackBuff25" : "realmEventResult.attackBuff15"));
    }
    if (count >= 3) {
      const { skillSystem } = field.scene;
      // The second skill is tried only if the first couldn't be raised; if neither can, no line is
      // added.
      if (skillSystem.upgradePublicSkill("sword_control"))
        lines.push(translate("realmEventResult.swordControlUp"));
      else if (skillSystem.upgradePublicSkill("skill_mastery"))
        lines.push(translate("realmEventResult.skillMasteryUp"));
    }
    // Only `success` is passed on, so a `usePartial` in the result has no say here.
    lines.push(...field.rewards.give(event.rewards, { success: result.success }, progress));
    return { title: translate("realmEventResult.swordQiTitle"), lines };
  }
}
