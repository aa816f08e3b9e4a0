/*
 * Knows for a number of panels whether something waits there, and picks from them the one goal to
 * show. `hasNews` runs the check belonging to a panel, and `nextGoal` takes the first entry of an
 * ordered list whose check says yes. Nothing is stored here: each call asks the game's systems
 * again, so callers have to ask anew after a change.
 */
import { getAchievements } from "../../account/achievements/achievement-catalogue";
import { achievementSystem } from "../../account/achievements/achievement-system";
import { chestSystem } from "../../account/chests/chest-system";
import { spiritRoot } from "../../account/spirit-root/spirit-root";
import { staminaSystem } from "../../account/stamina-system";
import { translate, type UiKey } from "../../core/locale";
import { gameManager } from "../../core/state/game-manager";
import { hasAffordableSkill, LIBRARY_REALMS } from "../../skills/library/skill-library";
import { getCurrentSpeakerName } from "../../story/sealed/speakers";
import { storyProgressSystem } from "../../story/sealed/story-progress-system";
import { PanelType } from "../../ui/panel-type";
import { MAX_OPEN_REALM } from "./realm-rules";

const isChestWaiting = () => chestSystem.hasClaimableChest() || chestSystem.hasClaimableMilestone();

/**
 * Needs both: stamina below its maximum, and a recovery by ad still left.
 */
const canRefillStamina = () =>
  staminaSystem.getCurrent() < staminaSystem.getMax() && staminaSystem.getAdRecoveryRemaining() > 0;

/**
 * A panel without an entry has no news; `hasNews` turns the missing answer into false.
 */
const NEWS: Readonly<Partial<Record<PanelType, () => boolean>>> = {
  [PanelType.CHEST]: isChestWaiting,
  // The shop isn't among `GOALS`, so a possible refill counts as news there but doesn't become a
  // goal.
  [PanelType.SHOP]: () => canRefillStamina() || isChestWaiting(),
  [PanelType.ACHIEVEMENT]: () => achievementSystem.hasUnclaimedRewards(getAchievements()),
  // A reward that is ready counts only while a talk is still possible today.
  [PanelType.SEALED_IMMORTAL]: () =>
    storyProgressSystem.isRewardReady() && storyProgressSystem.canDialogueToday(),
  [PanelType.SKILL_LIBRARY]: () => LIBRARY_REALMS.some(hasAffordableSkill),
  [PanelType.SPIRIT_ROOT]: () => spiritRoot.hasUpgradeAvailable(),
};

/** Whether something waits for the player there. */
export const hasNews = (place: PanelType): boolean => NEWS[place]?.() === true;

export interface Goal {
  readonly text: string;
  /** Where it is reached; without one the next battle is all there is to do. */
  readonly place?: PanelType;
}

/** The most useful first. */
const GOALS: readonly (readonly [place: PanelType, text: UiKey])[] = [
  [PanelType.CHEST, "chest.available"],
  [PanelType.ACHIEVEMENT, "lobby.achievementReward"],
  [PanelType.SEALED_IMMORTAL, "lobby.sealedImmortalHint"],
  [PanelType.SKILL_LIBRARY, "lobby.skillUnlock"],
  [PanelType.SPIRIT_ROOT, "lobby.spiritRootUpgrade"],
];

const isAtTheTop = () => gameManager.playerData.clearedRealms.includes(MAX_OPEN_REALM);

export function nextGoal(): Goal {
  // The order of the list decides: with a chest waiting and a skill affordable, the chest wins. If
  // nothing is found, the empty array leaves both names undefined, and the goal below has a text
  // but no place.
  const [place, text] = GOALS.find(([place]) => hasNews(place)) ?? [];
  return place && text
    ? { text: translate(text, { name: getCurrentSpeakerName() }), place }
    : { text: translate(isAtTheTop() ? "lobby.noFurtherRealm" : "lobby.continueTraining") };
}
