import Phaser from "phaser";
import { chestSystem } from "../account/chests/chest-system";
import { defeatTracker } from "../account/defeat-tracker";
import { eventBus } from "../core/bus/event-bus";
import { GameEvents } from "../core/bus/game-events";
import { ImmortalRealmTable, nextRealm, type RealmId } from "../core/config";
import { GameLogger } from "../core/logger";
import { saveSystem } from "../core/save/save-system";
import { SCENE_KEYS } from "../core/screen/scene-keys";
import type { BattleState } from "../core/state/battle-state";
import { gameManager } from "../core/state/game-manager";
import { gameState } from "../core/state/game-state";
import { lastWishSystem } from "../immortals/last-wish-system";
import { inventorySystem } from "../items/inventory-system";
import type { BattleScene } from "./battle-scene";
import type { ResultData, ResultType } from "./result-data";

const log = GameLogger.create("BattleScene");
const FADE_MS = 500;

/** Leaves for the result screen. A battle ends once. */
export function endBattle(scene: BattleScene, victory: boolean, type?: ResultType): void {
  const battle = gameState.battleState;
  if (battle && !battle.isActive) return;
  if (victory) scene.winFight();
  // Whoever leaves while the boss is falling has won.
  const hasWon = victory || scene.isFightWon;

  // Saved at once, and not only when the result shows: a phone can take the game away at any moment.
  const result = saveSystem.together(() => {
    settleBattle(scene, hasWon);
    // Also what has fallen after the boss.
    if (hasWon) scene.dropSystem.claimAll();
    gameState.resetPlayerFxIntensity();
    const outcome = hasWon === victory ? type : undefined;
    const data = buildResult(battle, scene.currentRealm, outcome ?? (hasWon ? "victory" : "defeat"));
    gameState.endBattle(hasWon);
    return data;
  });

  // What still flies strikes nobody: it would pay more than the result tells.
  scene.clock.hold("ending");
  // Turned to its opposite, the dark would be glaring white.
  scene.screenFilter.clear();
  const camera = scene.cameras.main;
  camera.once(Phaser.Cameras.Scene2D.Events.FADE_OUT_COMPLETE, () =>
    scene.scene.start(SCENE_KEYS.RESULT, result),
  );
  camera.fadeOut(FADE_MS, 0, 0, 0);
}

/**
 * Writes down all that the battle means for what comes after it, in one piece and once: as soon as the boss has
 * fallen, since its last words take their time, or else at the end.
 */
export function settleBattle(scene: BattleScene, hasWon: boolean): void {
  const battle = gameState.battleState;
  if (battle?.isSettled) return;
  const realm = scene.currentRealm;
  const hasBeatenBoss = hasWon && scene.bossManager.isBossFight;
  log.debug("settleBattle", { victory: hasWon, immortal: battle?.currentImmortal, hasBeatenBoss, realm });
  saveSystem.together(() => {
    if (hasWon) {
      scene.dropSystem.claimAll();
      defeatTracker.recordVictory();
    }
    recordWishes(battle, realm, hasWon, hasBeatenBoss);
    if (hasBeatenBoss) {
      clearRealm(realm);
      eventBus.emit(GameEvents.BOSS_KILL);
    }
    chestSystem.endBattleTracking();
    gameState.settleBattle(hasWon);
    if (hasWon && battle && !battle.hasRevived) eventBus.emit(GameEvents.PERFECT_CLEAR);
  });
}

function recordWishes(
  battle: BattleState | null,
  realm: RealmId,
  hasWon: boolean,
  hasBeatenBoss: boolean,
): void {
  const immortal = battle?.currentImmortal;
  if (!immortal) {
    log.warn("endBattle: currentImmortal 為 null，跳過遺願記錄");
    return;
  }
  if (battle.damageTaken > 0) lastWishSystem.recordDamageTaken(immortal, battle.damageTaken);
  lastWishSystem.recordSurviveTime(immortal, Math.floor(battle.elapsedTime / 1000));
  lastWishSystem.recordRealmReach(immortal, ImmortalRealmTable[realm].order);
  lastWishSystem.recordBattleEnd(immortal);
  if (hasWon) lastWishSystem.recordClear(immortal, realm);
  if (hasBeatenBoss) lastWishSystem.recordBossKill(immortal, realm);
  lastWishSystem.flushHitStreakSave();
}

/** What a beaten boss opens and earns. */
function clearRealm(realm: RealmId): void {
  const { clearedRealms } = gameManager.playerData;
  if (!clearedRealms.includes(realm)) {
    gameManager.updatePlayerData({ clearedRealms: [...clearedRealms, realm] });
    log.info("clearedRealms", gameManager.playerData.clearedRealms);
  }
  chestSystem.unlockRealmChests(realm);
  chestSystem.recordBossDefeated();
  chestSystem.checkConditionsAfterUnlock(realm);
  const next = nextRealm(realm);
  if (!next) return;
  chestSystem.unlockRealmChests(next);
  inventorySystem.unlockRealmRecipes(next);
}

function buildResult(battle: BattleState | null, realm: RealmId, type: ResultType): ResultData {
  return {
    type,
    realm,
    duration: Math.floor(battle?.elapsedTime ?? 0),
    killCount: battle?.killCount ?? 0,
    eliteKillCount: battle?.eliteKillCount ?? 0,
    damageDealt: battle?.damageDealt ?? 0,
    expGained: battle?.expGained ?? 0,
    lingshiGained: battle?.lingshiGained ?? 0,
    fragmentsGained: battle?.fragmentsGained ?? 0,
    materialsGained: battle?.materialsGainedLog ?? [],
    specialRewards: battle?.specialRewardsLog ?? [],
    levelBefore: 1,
    levelAfter: battle?.playerLevel ?? 1,
    ...(battle?.currentImmortal && { immortalId: battle.currentImmortal }),
    achievedChests: chestSystem.getCurrentBattleAchieved(),
  };
}
