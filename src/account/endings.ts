import { eventBus } from "../core/bus/event-bus";
import { GameEvents } from "../core/bus/game-events";
import { saveSystem } from "../core/save/save-system";
import { supporterSystem } from "./supporter-system";

/** Fights whose ending brings a feat, and the title that goes with it. */
export const ENDINGS = { compassion_cultivator: "慈悲修士", wuyin_purified: "山林淨化者" } as const;

export function rememberEnding(id: keyof typeof ENDINGS): void {
  saveSystem.together(() => {
    eventBus.emit(GameEvents.EASTER_ACHIEVEMENT, { achievementId: id });
    supporterSystem.addTitle(ENDINGS[id]);
  });
}
