import type { BattleScene } from "../battle/battle-scene";
import { LAYER } from "../combat/layers";
import { SFX_KEYS } from "../core/audio/audio-assets";
import { audioSystem } from "../core/audio/audio-system";
import { type EventArgs, eventBus } from "../core/bus/event-bus";
import { GameEvents } from "../core/bus/game-events";
import { GameConfig } from "../core/config";
import { translate } from "../core/locale";
import { GameLogger } from "../core/logger";
import { gameState } from "../core/state/game-state";
import { addIconLine } from "../ui/icon-line";
import { IconSize } from "../ui/icons/icon-catalogue";
import { addLabel, outline } from "../ui/label";

const log = GameLogger.create("BattleBossManager");
const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
const BLINK = { HALF_MS: 300, TIMES: 4 };
const BANNER_MS = 2 * BLINK.HALF_MS * BLINK.TIMES;
const GRACE_MS = 1000;
const STAGE_DELAY_MS = 2000;
const BOSS_DEATH = "boss-death";

/** The last act of a battle: the boss's coming, its stage, and the victory once it has fallen. */
export class BattleBossManager {
  isBossFight = false;
  /** Only the boss's last words go on. */
  isGameFrozen = false;
  private isWaitingForDropAbsorb = false;

  constructor(private readonly scene: BattleScene) {}

  reset(): void {
    this.isBossFight = false;
    this.isGameFrozen = false;
    this.isWaitingForDropAbsorb = false;
  }

  setupBossDeathEvents(): void {
    eventBus.on(GameEvents.BOSS_SLOW_MOTION_START, this.onSlowMotionStart);
    eventBus.on(GameEvents.BOSS_SLOW_MOTION_END, this.onSlowMotionEnd);
    eventBus.on(GameEvents.BOSS_CLEAR_MINIONS, this.clearAllMinions);
    eventBus.on(GameEvents.BOSS_FREEZE_GAME, this.onGameFreeze);
    eventBus.on(GameEvents.BOSS_START_FORCE_ABSORB, this.onStartForceAbsorb);
    eventBus.on(GameEvents.BOSS_DEATH_COMPLETE, this.onBossDeathComplete);
  }

  cleanupEvents(): void {
    eventBus.off(GameEvents.BOSS_SLOW_MOTION_START, this.onSlowMotionStart);
    eventBus.off(GameEvents.BOSS_SLOW_MOTION_END, this.onSlowMotionEnd);
    eventBus.off(GameEvents.BOSS_CLEAR_MINIONS, this.clearAllMinions);
    eventBus.off(GameEvents.BOSS_FREEZE_GAME, this.onGameFreeze);
    eventBus.off(GameEvents.BOSS_START_FORCE_ABSORB, this.onStartForceAbsorb);
    eventBus.off(GameEvents.BOSS_DEATH_COMPLETE, this.onBossDeathComplete);
  }

  /** The realm's time is up. Once a battle. */
  startBossFight(): void {
    if (this.isBossFight) return;
    this.isBossFight = true;
    log.info("Boss 戰開始");
    this.showWarning();
    this.scene.time.delayedCall(BANNER_MS, () => this.bringBoss());
  }

  private showWarning(): void {
    const { scene } = this;
    const text = addLabel(scene, 0, 0, translate("boss.incoming"), {
      size: "XXL",
      bold: true,
      color: "#FF4444",
      ...outline(4),
    });
    const icon = { key: "warning", size: IconSize.LARGE, color: 0xff4444, distance: 120 };
    const banner = addIconLine(scene, WIDTH / 2, HEIGHT / 2, text, icon).setDepth(LAYER.SURGE_WARNING);
    scene.worldTweens.add({
      targets: banner,
      alpha: 0,
      duration: BLINK.HALF_MS,
      yoyo: true,
      repeat: BLINK.TIMES - 1,
    });
    // The boss waits for no picture: both follow the same clock.
    scene.time.delayedCall(BANNER_MS, () => {
      scene.worldTweens.killTweensOf(banner);
      banner.destroy();
    });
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
    if (boss?.isAlive) this.scene.bossStages.open(boss);
  }

  onBossSpawn(): void {
    audioSystem.playSFXIfExists(SFX_KEYS.bossAppear);
    audioSystem.changeBGM("bgm_boss");
    this.scene.visualEffects.bossAppearEffect();
  }

  updateDuelSystem(_elapsedMs: number): void {}

  /** After the boss's death: ends the battle once every drop has reached the player. */
  checkDropAbsorbComplete(): void {
    if (this.isWaitingForDropAbsorb && this.scene.dropSystem.getDropCount() === 0) this.win();
  }

  private win(): void {
    this.isWaitingForDropAbsorb = false;
    this.scene.endBattle(true);
  }

  private readonly onSlowMotionStart = ({ timeScale }: EventArgs<"boss:slowMotionStart">[0]): void =>
    this.scene.clock.slow(BOSS_DEATH, timeScale);

  private readonly onSlowMotionEnd = (): void => this.scene.clock.release(BOSS_DEATH);

  private readonly clearAllMinions = (): void => this.scene.enemySpawner.clearAllEnemies();

  private readonly onGameFreeze = ({ freeze }: EventArgs<"boss:freezeGame">[0]): void => {
    this.isGameFrozen = freeze;
    this.scene.skillSystem.setFrozen(freeze);
    this.scene.enemySpawner.setPaused(freeze);
    // Who is frozen needn't be slow: the last words come at their own pace.
    if (freeze) this.scene.clock.release(BOSS_DEATH);
  };

  private readonly onStartForceAbsorb = (): void => {
    this.scene.dropSystem.startForceAbsorb();
    this.isWaitingForDropAbsorb = true;
  };

  private readonly onBossDeathComplete = (): void => this.win();
}
