import { translate } from "../../core/locale";
import { PanelType } from "../../ui/panel-type";
import { ACHIEVEMENTS } from "../achievements/achievement-catalogue";
import { achievementSystem } from "../achievements/achievement-system";
import { chestSystem } from "../chests/chest-system";
import { staminaSystem } from "../stamina-system";
import { isPlaceOpen } from "./lobby-panels";

export interface Goal {
  readonly text: string;
  /** Where it is reached; without one the next battle is all there is to do. */
  readonly place?: PanelType;
}

const isChestWaiting = () => chestSystem.hasClaimableChest() || chestSystem.hasClaimableMilestone();
const isAchievementWaiting = () => achievementSystem.hasUnclaimedRewards(ACHIEVEMENTS);

/** The most useful next step in the lobby. */
export function nextGoal(): Goal {
  if (isPlaceOpen(PanelType.CHEST) && isChestWaiting())
    return { text: translate("chest.available"), place: PanelType.CHEST };
  if (isPlaceOpen(PanelType.ACHIEVEMENT) && isAchievementWaiting())
    return { text: translate("lobby.achievementReward"), place: PanelType.ACHIEVEMENT };
  return { text: translate("lobby.continueTraining") };
}

/** The places of the navigation bar where something waits for the player. */
export function placesWithNews(): { place: PanelType; hasNews: boolean }[] {
  const canRefill =
    staminaSystem.getCurrent() < staminaSystem.getMax() && staminaSystem.getAdRecoveryRemaining() > 0;
  const news = [
    { place: PanelType.ACHIEVEMENT, hasNews: isAchievementWaiting() },
    { place: PanelType.SHOP, hasNews: canRefill || isChestWaiting() },
  ];
  return news.map(({ place, hasNews }) => ({ place, hasNews: hasNews && isPlaceOpen(place) }));
}
