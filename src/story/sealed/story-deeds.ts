/** What the player does with the sealed immortal's story. Each deed reaches the device whole or not at all. */
import { gainExperience } from "../../account/account-level";
import { achievementSystem } from "../../account/achievements/achievement-system";
import { eventBus } from "../../core/bus/event-bus";
import { GameEvents } from "../../core/bus/game-events";
import type { UiKey } from "../../core/locale";
import { GameLogger } from "../../core/logger";
import { saveSystem } from "../../core/save/save-system";
import { gameState } from "../../core/state/game-state";
import { inventorySystem } from "../../items/inventory-system";
import { adSystem } from "../../platform/ads/ad-system";
import { analytics } from "../../platform/analytics";
import { actOf, isSegment, LAST_SEGMENT } from "./outline";
import { type StoryClaimResult, storyProgressSystem } from "./story-progress-system";

const log = GameLogger.create("StoryProgressSystem");
const FAVOR_A_SEGMENT = 5;

/** Takes what she has kept for the player. Nothing while they have to wait. */
export function claimReward(): StoryClaimResult | undefined {
  return saveSystem.together(() => {
    const result = storyProgressSystem.claimRewardAndStartDialogue();
    if (!result) return undefined;
    inventorySystem.addSpiritStones(result.lingshi);
    gainExperience(result.exp);
    return result;
  });
}

/** A segment was told to its end, or skipped. The answer, if one was given, counts only now: so it counts once. */
export function finishSegment(id: number, choice?: number): void {
  if (!isSegment(id)) return;
  saveSystem.together(() => {
    if (choice !== undefined) storyProgressSystem.recordChoice(id, choice);
    gameState.progressState.storySegmentId = id + 1;
    storyProgressSystem.ensureSegmentUnlocked(id);
    storyProgressSystem.addFavorability(FAVOR_A_SEGMENT);
    const { act, paragraphRange } = actOf(id);
    if (id === paragraphRange[1]) achievementSystem.setProgress(`story_act${act}_complete`, 1);
    if (id !== LAST_SEGMENT) return;
    storyProgressSystem.unlockSuYuehua();
    eventBus.emit(GameEvents.SEALED_STORY_COMPLETE);
  });
}

/** An ad ends the wait, and no more. Says why nothing came of it, if so. */
export async function watchAdToEndWait(): Promise<UiKey | undefined> {
  try {
    const { success, error } = await adSystem.watchFor("free_gacha", ({ sessionId }) =>
      analytics.grantForAd("sealed_immortal_skip_countdown", sessionId, () =>
        storyProgressSystem.setNextRewardTime(0),
      ),
    );
    if (!success) log.warn(`廣告未完成: ${error}`);
    return success ? undefined : "ad.unavailable";
  } catch (error) {
    log.warn("廣告流程失敗", error);
    return "ad.unavailable";
  }
}
