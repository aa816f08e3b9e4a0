import { eventBus } from "../../core/bus/event-bus";
import { GameEvents } from "../../core/bus/game-events";
import { saveSystem } from "../../core/save/save-system";
import type { AchievementId } from "./achievement-catalogue";
import { achievementSystem } from "./achievement-system";

/** A secret counts once, however often it shows itself. It's written at once: few find it a second time. */
export function completeSecret(achievementId: AchievementId): void {
  if ((achievementSystem.getProgress(achievementId)?.current ?? 0) >= 1) return;
  eventBus.emit(GameEvents.EASTER_ACHIEVEMENT, { achievementId });
  saveSystem.save();
}
