/**
 * The game-wide services. Importing this module creates each of them once, and joins those that a lower one needs
 * from above. Whoever keeps a record is imported here or in `main.ts`, to be known before a slot is loaded.
 */

import { achievementSystem } from "./account/achievements/achievement-system";
import { AchievementTracker } from "./account/achievements/achievement-tracker";
import { chestSystem } from "./account/chests/chest-system";
import "./account/codes/redemption-system";
import "./account/shop/shop-system";
import { spiritRoot } from "./account/spirit-root/spirit-root";
import { staminaSystem } from "./account/stamina-system";
import { supporterSystem } from "./account/supporter-system";
import { eventBus } from "./core/bus/event-bus";
import { GameEvents } from "./core/bus/game-events";
import "./core/performance/performance-monitor";
import { saveSystem } from "./core/save/save-system";
import { gameManager } from "./core/state/game-manager";
import { gameState } from "./core/state/game-state";
import { lastWishSystem } from "./immortals/last-wish-system";
import { inventorySystem } from "./items/inventory-system";
import "./pets/pet-breakthrough-system";
import { petManager } from "./pets/pet-manager";
import "./platform/ads/ad-system";
import { analytics } from "./platform/analytics";
import "./story/sealed/story-progress-system";

// What other rooms give the game state.
gameState.register({
  realmAdvance: (step) => analytics.realmAdvance(step),
  survivalBonus: () => spiritRoot.getTalentBonus("survival"),
  chests: chestSystem,
  achievements: achievementSystem,
});

// Who hands out what an immortal's wish brings.
lastWishSystem.register({
  addTitle: (title) => supporterSystem.addTitle(title),
  unlockRecipe: (id) => inventorySystem.unlockRecipe(id),
});

saveSystem.registerCatchUp(() => staminaSystem.loadFromGameManager());
// A save carries the stored record, and the page may go right after it.
eventBus.on(GameEvents.SAVE_START, () => lastWishSystem.flushHitStreakSave());

export { sceneManager } from "./core/screen/scene-manager";
export { hapticService } from "./platform/haptic-service";
export { eventBus, gameManager, gameState, saveSystem };

/** From the first loaded save on, what happens in the game counts for the achievements. */
export function trackAchievements(): AchievementTracker {
  return new AchievementTracker({
    bus: eventBus,
    gameState,
    achievements: achievementSystem,
    inventory: inventorySystem,
    pets: petManager,
  });
}
