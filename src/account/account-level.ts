import { GameConfig } from "../core/config";
import { translate } from "../core/locale";
import { gameManager } from "../core/state/game-manager";
import { say } from "../ui/say";
import { staminaSystem } from "./stamina-system";

/** Each level of the account asks for so much more than the one before. */
const GROWTH = 1.12;

/** Experience for good, beside that of a battle. A new level fills up the stamina. */
export function gainExperience(amount: number): void {
  const { playerData } = gameManager;
  const before = playerData.level;
  let { level, exp, expToNext } = playerData;
  exp += amount;
  // A pasted record may ask for less than any level does.
  expToNext = Math.max(expToNext, GameConfig.PLAYER.INITIAL_EXP_TO_LEVEL);
  while (exp >= expToNext) {
    exp -= expToNext;
    level++;
    expToNext = Math.floor(expToNext * GROWTH);
  }
  gameManager.updatePlayerData({ level, exp, expToNext });
  if (level === before) return;
  staminaSystem.refillOnLevelUp();
  say(translate("lobby.levelUp", { level }), "success");
}
