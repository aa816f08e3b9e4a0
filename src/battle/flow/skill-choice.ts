import { audioSystem } from "../../core/audio/audio-system";
import { GameConfig } from "../../core/config";
import { getDataText } from "../../core/locale";
import { GameLogger } from "../../core/logger";
import { pick } from "../../core/random";
import { gameState } from "../../core/state/game-state";
import { after, msSince, now } from "../../core/time";
import { describeSkill } from "../../skills/catalogue/skill-figures";
import type { SkillOption } from "../../skills/skill-types";
import type { BattleScene } from "../battle-scene";

const log = GameLogger.create("BattleScene");
const { GAME_WIDTH, GAME_HEIGHT } = GameConfig;
const OWNER = "skill-choice";
const NEWS = "news-before-choice";
const OFFERS = 3;
/** Between two choices, and between two looks whether the next one may open. */
const PAUSE_MS = 300;
/** Cards that open while the new level still rings, for so long, are this much softer. */
const LEVEL_RINGS_MS = 800;
const UNDER_LEVEL = 0.35;

/** Level-ups and skill books: each gives its choice, one after the other. */
export class SkillChoiceFlow {
  /** Choices that the player has earned and not yet seen. */
  private waiting = 0;
  private isOpen = false;
  /** The next choice was earned together with the last one, and follows it. */
  private isSeries = false;
  /** The cards on the screen, and all that the open choice has shown so far. */
  private shown: readonly string[] = [];
  private seen: ReadonlySet<string> = new Set();
  private cancelNext: (() => void) | undefined;
  /** The fight stands still for the news between two choices. */
  private isReading = false;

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
    const { scene } = this;
    if (this.waiting === 0 || this.isOpen || this.cancelNext || !scene.gameStarted) return;
    if (scene.clock.isHeld && !this.isReading) this.isSeries = false;
    const mayOpen = this.mayOpen();
    // What the last choice has led to is read first, and the fight waits for it.
    if (!mayOpen || scene.words.isTellingDeed) {
      this.holdForNews(mayOpen && !scene.words.isCovered);
      this.openLater();
      return;
    }
    this.waiting -= 1;
    this.show();
    this.holdForNews(false);
  }

  private holdForNews(isReading: boolean): void {
    if (isReading === this.isReading) return;
    this.isReading = isReading;
    const { clock, words } = this.scene;
    words.putDeedsFirst(isReading);
    if (isReading) clock.hold(NEWS, { phase: "upgrade", isWatched: true });
    else clock.release(NEWS);
  }

  /** By the wall clock: the battle's own stands still during a choice. */
  private openLater(): void {
    this.cancelNext ??= after(PAUSE_MS, () => {
      this.cancelNext = undefined;
      this.openNext();
    });
  }

  /** Never over a standstill or a won fight, right after a card, or over the celebration of what was just chosen. */
  private mayOpen(): boolean {
    const { scene } = this;
    const isRested = this.isSeries || scene.clock.breathLeft === 0;
    return (
      (this.isReading || (gameState.isInBattle && !scene.clock.isHeld && isRested)) &&
      (gameState.battleState?.playerHp ?? 0) > 0 &&
      !scene.isFightWon &&
      !scene.bossDeathUI.isPlaying &&
      !scene.announcements.isInspired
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
    this.showCards(options, scene.eggs.onChoiceOpened(options));
  }

  private drawOptions(seen?: ReadonlySet<string>): SkillOption[] {
    const { skillSystem } = this.scene;
    return skillSystem
      .getAvailableSkillsForSelection(OFFERS, seen)
      .map((config) => ({ config, currentLevel: skillSystem.getSkillLevel(config.id) }));
  }

  /** Cards that this choice hasn't shown yet, as long as there are any; then at least not those on the screen. */
  private drawAnew(): SkillOption[] {
    const options = this.drawOptions(this.seen);
    if (!options.every(({ config }) => this.seen.has(config.id))) return options;
    this.seen = new Set(this.shown);
    return this.drawOptions(this.seen);
  }

  private showCards(options: readonly SkillOption[], special?: ReadonlySet<number>): void {
    this.shown = options.map(({ config }) => config.id);
    this.seen = new Set([...this.seen, ...this.shown]);
    this.scene.skillSelectPanel.show(options, special);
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
    this.isSeries = this.waiting > 0;
    if (this.isSeries) this.openLater();
  }

  /** A fresh draw: the cards on the screen have no part in it. */
  onRandomSkill(): void {
    const options = this.drawOptions();
    if (!this.isOpen || options.length === 0) return;
    const { config, currentLevel } = pick(options);
    this.onSkillSelected(config.id);
    const level = currentLevel + 1;
    this.scene.words.announce("fate", {
      title: `${getDataText("skills", config.id, "name") || config.name} Lv.${level}`,
      text: describeSkill(config.id, level) || config.description,
    });
  }

  onRerollSkills(): void {
    log.info("重擲技能");
    const options = this.drawAnew();
    if (options.length > 0) this.showCards(options);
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
    this.seen = new Set();
    scene.skillSelectPanel.hide();
    scene.clock.release(OWNER);
  }

  destroy(): void {
    this.cancelNext?.();
    this.waiting = 0;
  }
}
