import { heroSpot } from "../../combat/words/places";
import { audioSystem } from "../../core/audio/audio-system";
import { getDataText } from "../../core/locale";
import { GameLogger } from "../../core/logger";
import { pick } from "../../core/random";
import { gameState } from "../../core/state/game-state";
import { after, msSince, now } from "../../core/time";
import { PlayerFxPolicy } from "../../effects/player-fx-policy";
import { describeSkill } from "../../skills/catalogue/skill-figures";
import { sparesBoss } from "../../skills/catalogue/skill-lookup";
import type { SkillOption } from "../../skills/skill-types";
import type { BattleScene } from "../battle-scene";

const log = GameLogger.create("BattleScene");
const OWNER = "skill-choice";
const NEWS = "news-before-choice";
const OFFERS = 3;
/** Between two choices, and between two looks whether the next one may open. */
const PAUSE_MS = 300;
/** So long somebody fights before a new level takes the thumb out of it again. */
const REST_MS = 5000;
/** After a choice two levels wait for so long to be chosen at one stop, and a single one some seconds more for company. */
const STRETCH_MS = { PAIR: 12_000, SINGLE: 18_000 };
const PAIR = 2;
/** For so many choices the player is asked for something else first. */
const MEMORY = 3;
/** What a boss wouldn't feel waits behind all that has been left lying. */
const USELESS = MEMORY + 1;
/** While the fight waits for news only, nobody waits longer than these take to be read. */
const READING_PAUSE_MS = 50;
/** So long cards wait for a moment without a blow: somebody who strikes all the time doesn't keep them away. */
const PATIENCE_MS = 4000;
/** Cards that open while the new level still rings, for so long, are this much softer. */
const LEVEL_RINGS_MS = 800;
const UNDER_LEVEL = 0.35;

/** Level-ups and skill books: each gives its choice. What has come together is chosen in one sitting. */
export class SkillChoiceFlow {
  /** Choices that the player has earned and not yet seen. */
  private waiting = 0;
  private isOpen = false;
  /** The next choice was earned together with the last one, and follows it. */
  private isSeries = false;
  /** How many this sitting has had. */
  private chosen = 0;
  /** The cards on the screen, and all that the open choice has shown so far. */
  private shown: readonly string[] = [];
  private seen: ReadonlySet<string> = new Set();
  /** What each of the last choices has shown and the player has left, the latest first. */
  private declined: readonly ReadonlySet<string>[] = [];
  private cancelNext: (() => void) | undefined;
  /** The fight stands still for the news between two choices. */
  private isReading = false;

  private levelHeardAt = Number.NEGATIVE_INFINITY;
  /** In play time. */
  private lastChoiceAt = Number.NEGATIVE_INFINITY;
  /** In play time: since then a blow or a boss has kept the next choice away. */
  private keptSince: number | undefined;

  constructor(private readonly scene: BattleScene) {}

  /** The player has earned a choice that can't open yet. */
  get isOwed(): boolean {
    return this.waiting > 0 && !this.isOpen;
  }

  onLevelUp(level: number): void {
    log.info("升級:", level);
    const { visualEffects } = this.scene;
    audioSystem.playSFXIfExists("sfx_level_up");
    this.levelHeardAt = now();
    visualEffects.shake("LIGHT");
    visualEffects.emitParticles(heroSpot.x, heroSpot.y, "EXP");
    this.showLevelUpSelection();
  }

  onSkillBookUsed(): void {
    this.showLevelUpSelection();
  }

  /** An event's gift: how it has ended is told in this moment, and the cards wait for that. */
  onGift(): void {
    this.waiting += 1;
    this.openLater();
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
    this.chosen = this.isSeries ? this.chosen + 1 : 0;
    this.keptSince = undefined;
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
    this.cancelNext ??= after(this.isReading ? READING_PAUSE_MS : PAUSE_MS, () => {
      this.cancelNext = undefined;
      this.openNext();
    });
  }

  /** Never over a standstill or a won fight, right after a card, or over the celebration of what was just chosen. */
  private mayOpen(): boolean {
    const { scene } = this;
    const isRested = this.isSeries || (this.hasFought() && !scene.words.isTellingOutcome && !this.isKept());
    return (
      (this.isReading || (gameState.isInBattle && !scene.clock.isHeld && isRested)) &&
      (gameState.battleState?.playerHp ?? 0) > 0 &&
      !scene.isFightWon &&
      !scene.bossDeathUI.isPlaying &&
      !scene.announcements.isInspired
    );
  }

  private hasFought(): boolean {
    const { playTime, playedOnMs } = this.scene.clock;
    const stretch = this.waiting < PAIR ? STRETCH_MS.SINGLE : STRETCH_MS.PAIR;
    const isDue = this.waiting > PAIR || playTime - this.lastChoiceAt >= stretch;
    return isDue && playedOnMs >= REST_MS;
  }

  /** Who is about to get out of a blow's way isn't asked anything, nor is who looks at a boss. */
  private isKept(): boolean {
    const { bossManager, clock } = this.scene;
    const since = this.keptSince ?? clock.playTime;
    const isStruck = PlayerFxPolicy.isBesideDanger && clock.playTime - since < PATIENCE_MS;
    if (!isStruck && !bossManager.hasTheEye(since)) return false;
    this.keptSince = since;
    return true;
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

  /** What has been left lying lately comes back late, and what a boss doesn't feel hardly ever before its fight. */
  private drawOptions(seen: ReadonlySet<string> = new Set()): SkillOption[] {
    const { bossManager, skillSystem } = this.scene;
    const waitOf = (id: string): number => {
      const since = this.declined.findIndex((ids) => ids.has(id));
      const isUseless = bossManager.isNear && sparesBoss(id);
      return (since < 0 ? 0 : MEMORY - since) + (isUseless ? USELESS : 0) + (seen.has(id) ? 2 * USELESS : 0);
    };
    return skillSystem
      .getAvailableSkillsForSelection(OFFERS, waitOf)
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
    const { chosen, waiting } = this;
    this.scene.skillSelectPanel.show(options, special, { at: chosen + 1, of: chosen + 1 + waiting });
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
    const left = new Set([...this.seen].filter((id) => id !== skillId));
    this.declined = [left, ...this.declined].slice(0, MEMORY);
    this.lastChoiceAt = this.scene.clock.playTime;
    this.close();
    this.isSeries = this.waiting > 0;
    // At once: a moment of fighting between two choices only frightens.
    if (this.isSeries) this.openNext();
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
