import type { BattleScene } from "../battle/battle-scene";
import { SFX_KEYS } from "../core/audio/audio-assets";
import { audioSystem } from "../core/audio/audio-system";
import { BusListeners } from "../core/bus/bus-listeners";
import type { EventArgs } from "../core/bus/event-bus";
import { GameEvents } from "../core/bus/game-events";
import { translate } from "../core/locale";
import { GameLogger } from "../core/logger";
import { inOwnFrame } from "../core/screen/own-frame";
import { gameState } from "../core/state/game-state";
import { IncenseDuel } from "./duel/incense-duel";

const log = GameLogger.create("BattleBossManager");
const WARNING_MS = 2400;
const GRACE_MS = 1000;
const STAGE_DELAY_MS = 2000;
const HINT_DELAY_MS = 3000;
const BOSS_DEATH = "boss-death";

/** The last act of a battle: the boss's coming, its stage, and the victory once it has fallen. */
export class BattleBossManager {
  isBossFight = false;
  /** Only the boss's last words go on. */
  isGameFrozen = false;
  private isWaitingForDropAbsorb = false;
  /** Whatever still lies about keeps nobody any longer. */
  private isShowOver = false;
  private duel: IncenseDuel | undefined;
  private readonly listeners = new BusListeners();

  constructor(private readonly scene: BattleScene) {}

  reset(): void {
    this.isBossFight = false;
    this.isGameFrozen = false;
    this.isWaitingForDropAbsorb = this.isShowOver = false;
  }

  setupBossDeathEvents(): void {
    this.listeners
      .on(GameEvents.BOSS_SLOW_MOTION_START, this.onSlowMotionStart)
      .on(GameEvents.BOSS_SLOW_MOTION_END, this.onSlowMotionEnd)
      .on(GameEvents.BOSS_CLEAR_MINIONS, this.clearAllMinions)
      .on(GameEvents.BOSS_FREEZE_GAME, this.onGameFreeze)
      .on(GameEvents.BOSS_START_FORCE_ABSORB, this.onStartForceAbsorb)
      .on(GameEvents.BOSS_DEATH_COMPLETE, this.onBossDeathComplete);
  }

  cleanupEvents(): void {
    this.listeners.removeAll();
    this.duel?.destroy();
    this.duel = undefined;
  }

  /** The realm's time is up. Once a battle. */
  startBossFight(): void {
    if (this.isBossFight) return;
    this.isBossFight = true;
    log.info("Boss 戰開始");
    const { words, enemySpawner } = this.scene;
    words.announce("bossNear", {
      title: translate("boss.incoming"),
      isTrue: () => !enemySpawner.isBossSpawned(),
    });
    this.scene.time.delayedCall(WARNING_MS, () => this.bringBoss());
  }

  private bringBoss(): void {
    const { enemySpawner, player, equipAbilityManager, time } = this.scene;
    enemySpawner.spawnBoss();
    const immortal = gameState.battleState?.currentImmortal;
    if (immortal) enemySpawner.setBossImmortal(immortal);
    player.addInvulnerability("boss-arrival", GRACE_MS);
    equipAbilityManager.onBossStart();
    time.delayedCall(STAGE_DELAY_MS, () => this.openStage());
  }

  private openStage(): void {
    const boss = this.scene.enemySpawner.getAdvancedBoss();
    if (!boss?.isAlive) return;
    const { duelMode, duelConfig, hint } = boss.config;
    if (duelMode && duelConfig) this.duel = new IncenseDuel(boss, duelConfig);
    this.scene.bossStages.open(boss);
    boss.field.after(HINT_DELAY_MS, () =>
      this.scene.words.announce(hint.notice, {
        title: translate(hint.text),
        color: hint.color,
        isTrue: () => boss.isAlive,
      }),
    );
  }

  onBossSpawn(): void {
    audioSystem.playSFXIfExists(SFX_KEYS.bossAppear);
    // Its figure has just been built, which takes long enough.
    inOwnFrame(this.scene, () => audioSystem.changeBGM("bgm_boss"));
    const { enemySpawner, visualEffects, advancedEffects } = this.scene;
    visualEffects.bossAppearEffect();
    const boss = enemySpawner.getAdvancedBoss() ?? enemySpawner.getBoss();
    if (boss) advancedEffects.setBossAmbient(boss);
  }

  updateDuelSystem(elapsedMs: number): void {
    this.duel?.update(elapsedMs);
  }

  /** After the boss's death: ends the battle once every drop has reached the player. */
  checkDropAbsorbComplete(): void {
    const { eggs, isLootGathered, words } = this.scene;
    const isGathered = isLootGathered || (this.isShowOver && !eggs.delaysVictory);
    // What the last blows have brought is read before the result comes.
    if (!this.isWaitingForDropAbsorb || !isGathered || words.hasUnread) return;
    this.isWaitingForDropAbsorb = false;
    this.scene.endBattle(true);
  }

  private readonly onSlowMotionStart = ({ timeScale }: EventArgs<"boss:slowMotionStart">[0]): void =>
    this.scene.clock.slow(BOSS_DEATH, timeScale);

  private readonly onSlowMotionEnd = (): void => this.scene.clock.release(BOSS_DEATH);

  /** Nobody comes to a field that is won. */
  private readonly clearAllMinions = (): void => {
    this.scene.enemySpawner.clearAllEnemies();
    this.scene.enemySpawner.setPaused(true);
  };

  private readonly onGameFreeze = ({ freeze }: EventArgs<"boss:freezeGame">[0]): void => {
    this.isGameFrozen = freeze;
    this.scene.skillSystem.setFrozen(freeze);
    // Who is frozen needn't be slow: the last words come at their own pace.
    if (!freeze) return;
    this.scene.clock.release(BOSS_DEATH);
    this.scene.skillSystem.hidePictures();
  };

  private readonly onStartForceAbsorb = (): void => {
    this.scene.gatherLoot();
    this.isWaitingForDropAbsorb = true;
  };

  private readonly onBossDeathComplete = (): void => {
    this.isShowOver = true;
    this.checkDropAbsorbComplete();
  };
}
