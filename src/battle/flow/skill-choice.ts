import { audioSystem } from "../../core/audio/audio-system";
import { GameConfig } from "../../core/config";
import { GameLogger } from "../../core/logger";
import { pick } from "../../core/random";
import { gameState } from "../../core/state/game-state";
import { after, msSince, now } from "../../core/time";
import type { SkillOption } from "../../skills/skill-types";
import type { BattleScene } from "../battle-scene";

const log = GameLogger.create("BattleScene");
const { GAME_WIDTH, GAME_HEIGHT } = GameConfig;
const OWNER = "skill-choice";
const OFFERS = 3;
/** From a pick to the next choice, and between two looks whether it may open. */
const PAUSE_MS = 300;
/** Cards that open while the new level still rings, for so long, are this much softer. */
const LEVEL_RINGS_MS = 800;
const UNDER_LEVEL = 0.35;

/** Level-ups and skill books: each gives its choice, one after the other. */
export class SkillChoiceFlow {
  /** Choices that the player has earned and not yet seen. */
  private waiting = 0;
  private isOpen = false;
  private cancelNext: (() => void) | undefined;
  private levelHeardAt = Number.NEGATIVE_INFINITY;

  constructor(private readonly scene: BattleScene) {}

  onLevelUp(level: number): void {
    log.info("升級:", level);
    const { visualEffects } = this.scene;
    audioSystem.playSFXIfExists("sfx_level_up");
    this.levelHeardAt = now();
    visualEffects.shake("LIGHT");
    visualEffects.emitParticles(GAME_WIDTH / 2, GAME_HEIGHT / 2, "EXP");
    this.showLevelUpSelection();
  }

  onSkillBookUsed(): void {
    this.showLevelUpSelection();
  }

  /** Opens the choice, or queues it while it can't be shown. */
  showLevelUpSelection(): void {
    this.waiting += 1;
    this.openNext();
  }

  /** Play has begun: opens the first of the choices earned before. */
  openPending(): void {
    this.openNext();
  }

  private openNext(): void {
    if (this.waiting === 0 || this.isOpen || this.cancelNext || !this.scene.gameStarted) return;
    if (!this.mayOpen()) {
      this.openLater();
      return;
    }
    this.waiting -= 1;
    this.show();
  }

  /** By the wall clock: the battle's own stands still during a choice. */
  private openLater(): void {
    this.cancelNext ??= after(PAUSE_MS, () => {
      this.cancelNext = undefined;
      this.openNext();
    });
  }

  /** Never over a standstill, a dying hero or a won fight. */
  private mayOpen(): boolean {
    const { scene } = this;
    return (
      gameState.isInBattle &&
      !scene.clock.isHeld &&
      (gameState.battleState?.playerHp ?? 0) > 0 &&
      !scene.isFightWon &&
      !scene.bossDeathUI.isPlaying
    );
  }

  private show(): void {
    const { scene } = this;
    const share = msSince(this.levelHeardAt) < LEVEL_RINGS_MS ? UNDER_LEVEL : 1;
    audioSystem.playSFXIfExists("sfx_skill_select", share * audioSystem.getSFXVolume());
    const options = this.drawOptions();
    if (options.length === 0) {
      log.info("沒有可選技能，跳過升級選擇");
      this.openNext();
      return;
    }
    this.isOpen = true;
    scene.clock.hold(OWNER, { phase: "upgrade" });
    scene.controls.stop();
    scene.player.setInput(0, 0);
    scene.skillSelectPanel.show(options, scene.eggs.onChoiceOpened(options));
  }

  private drawOptions(): SkillOption[] {
    const { skillSystem } = this.scene;
    return skillSystem
      .getAvailableSkillsForSelection(OFFERS)
      .map((config) => ({ config, currentLevel: skillSystem.getSkillLevel(config.id) }));
  }

  onSkillSelected(skillId: string): void {
    if (!this.isOpen) return;
    const { eggs, skillSystem } = this.scene;
    try {
      if (!eggs.onChoiceMade(skillId)) skillSystem.learnSkill(skillId);
    } catch (error) {
      // Whatever went wrong with the skill, the battle goes on.
      log.error("學習技能失敗:", skillId, error);
    }
    this.close();
    if (this.waiting > 0) this.openLater();
  }

  /** A fresh draw: the cards on the screen have no part in it. */
  onRandomSkill(): void {
    const options = this.drawOptions();
    if (!this.isOpen || options.length === 0) return;
    this.onSkillSelected(pick(options).config.id);
  }

  onRerollSkills(): void {
    log.info("重擲技能");
    const options = this.drawOptions();
    if (options.length > 0) this.scene.skillSelectPanel.show(options);
    else log.warn("沒有可選技能，無法重擲");
  }

  /** The boss is dying: an open choice closes and waits its turn again. */
  onBossDeathStart(): void {
    if (!this.isOpen) return;
    log.info("Boss 死亡開始，自動關閉升級選擇面板");
    this.close();
    this.waiting += 1;
  }

  private close(): void {
    const { scene } = this;
    this.isOpen = false;
    scene.skillSelectPanel.hide();
    scene.clock.release(OWNER);
  }

  destroy(): void {
    this.cancelNext?.();
    this.waiting = 0;
  }
}
