import { heal, hurt, isSafe } from "../../combat/health";
import { eventBus } from "../../core/bus/event-bus";
import { translate } from "../../core/locale";
import { random } from "../../core/random";
import { gameState } from "../../core/state/game-state";
import { gainItem } from "../../items/gain-item";
import { nameOfItem } from "../../items/item-names";
import { tellBonus } from "../realm/event-rewards";
import type { QuestionChoice, QuestionOutcome } from "./question-types";

/** What the probabilities leave over belongs to the last. */
export function drawResult(
  results: QuestionChoice["results"],
): QuestionChoice["results"][number] | undefined {
  let left = 100 * random();
  for (const result of results) {
    left -= result.probability;
    if (left <= 0) return result;
  }
  return results.at(-1);
}

const listed = (items: QuestionOutcome["materials"]): string =>
  (items ?? []).map(({ id, quantity }) => `${nameOfItem(id)}×${quantity}`).join("、");

/** The line that tells what an answer has brought. */
export function tellOutcome(outcome: QuestionOutcome): string {
  const { lingshi = 0, exp = 0, hpChange = 0, spiritChange = 0, buff, specialReward } = outcome;
  const [materials, recipes] = [listed(outcome.materials), listed(outcome.equipment_recipes)];
  return [
    lingshi > 0 && translate("rewardDesc.lingshi", { amount: lingshi }),
    exp > 0 && translate("rewardDesc.exp", { amount: exp }),
    hpChange !== 0 && translate("rewardDesc.hpRestore", { amount: hpChange }).replace("+-", "-"),
    spiritChange > 0 && translate("rewardDesc.spiritPlus", { value: spiritChange }),
    spiritChange < 0 && translate("rewardDesc.spiritMinus", { value: spiritChange }),
    buff && tellBonus(buff.type, buff.value, buff.duration),
    materials && translate("rewardDesc.getMaterials", { list: materials }),
    recipes && translate("rewardDesc.getRecipes", { list: recipes }),
    specialReward && translate("rewardDesc.getSpecial"),
  ]
    .filter(Boolean)
    .join(" | ");
}

export function applyOutcome(outcome: QuestionOutcome): void {
  const battle = gameState.battleState;
  if (!battle) return;
  const { exp = 0, hpChange = 0, spiritChange = 0, materials = [], equipment_recipes = [] } = outcome;
  if (exp > 0) gameState.addExp(exp);
  if (hpChange > 0) heal(hpChange);
  else if (!isSafe()) hurt(-hpChange, "drain");
  if (spiritChange !== 0) gameState.updatePlayerSpirit(battle.playerSpirit + spiritChange);
  for (const { id, quantity } of [...materials, ...equipment_recipes]) gainItem(id, quantity);
  if (outcome.easterEggAchievement)
    eventBus.emit("easterEgg:achievement", { achievementId: outcome.easterEggAchievement });
}
