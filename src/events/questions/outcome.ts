/*
 * Draws one of an answer's weighted results and carries it out on the running battle. `drawResult`
 * only picks and changes nothing; `bringAbout` then alters experience, health, spirit and bag, and
 * returns the line that tells of it. Neither keeps state between calls, so calling `bringAbout`
 * twice gives everything twice.
 */
import { heal, hurt } from "../../combat/health";
import { eventBus } from "../../core/bus/event-bus";
import { translate } from "../../core/locale";
import { random } from "../../core/random";
import { gameState } from "../../core/state/game-state";
import { gainItem } from "../../items/gain-item";
import { nameOfItem } from "../../items/item-names";
import type { LegacyEventChoice, LegacyEventResult } from "./question-types";

/** What the probabilities leave over belongs to the last. */
export function drawResult(
  results: LegacyEventChoice["results"],
): LegacyEventChoice["results"][number] | undefined {
  // With 30 and 40 percent, a roll of 0.305 starts at 30.5; the first result leaves 0.5, the
  // second brings it below zero and is drawn.
  let left = 100 * random();
  for (const result of results) {
    left -= result.probability;
    // Zero counts as a hit, so a roll of exactly 0.3 still draws a first result of 30 percent.
    if (left <= 0) return result;
  }
  // Reached when the percentages add up to less than the roll; undefined comes only from an empty
  // list.
  return results.at(-1);
}

/** Into the bag; lists what has found room there. */
const gain = (items: LegacyEventResult["materials"] = []): string =>
  items
    .map(({ id, quantity }) => ({ id, gained: gainItem(id, quantity) }))
    .filter(({ gained }) => gained > 0)
    .map(({ id, gained }) => `${nameOfItem(id)}×${gained}`)
    .join(translate("realmEventResult.listSeparator"));

/** Does all that an answer leads to, and tells it in a line. */
export function bringAbout(outcome: LegacyEventResult): string {
  const battle = gameState.battleState;
  if (!battle) return "";
  const { exp = 0, hpChange = 0, spiritChange = 0, easterEggAchievement: achievementId } = outcome;
  if (exp > 0) gameState.addExp(exp);
  if (hpChange > 0) heal(hpChange);
  else hurt(-hpChange, "drain");
  if (spiritChange !== 0) gameState.updatePlayerSpirit(battle.playerSpirit + spiritChange);
  // The items go into the bag here, before the line is built, because the line names the amounts
  // that `gainItem` reports and not those asked for.
  const [materials, recipes] = [gain(outcome.materials), gain(outcome.equipment_recipes)];
  if (achievementId) eventBus.emit("easterEgg:achievement", { achievementId });
  // Parts that don't apply are false or empty and drop out before joining. The replacement turns
  // "+-10" into "-10" for a loss of health.
  return [
    exp > 0 && translate("rewardDesc.exp", { amount: exp }),
    hpChange !== 0 && translate("rewardDesc.hpRestore", { amount: hpChange }).replace("+-", "-"),
    spiritChange > 0 && translate("rewardDesc.spiritPlus", { value: spiritChange }),
    spiritChange < 0 && translate("rewardDesc.spiritMinus", { value: spiritChange }),
    materials && translate("rewardDesc.getMaterials", { list: materials }),
    recipes && translate("rewardDesc.getRecipes", { list: recipes }),
  ]
    .filter(Boolean)
    .join(" | ");
}
