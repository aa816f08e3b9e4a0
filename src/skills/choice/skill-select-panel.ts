/*
 * Shows the cards of a level-up, with a reroll and a random button, and passes what was tapped to
 * the callbacks of its config. It doesn't decide what follows: the owner answers a reroll with
 * show and ends a choice with hide. Cards are made one by one in frames of their own, so show
 * returns before they are there. Two flags rule the panel: isVisible lasts until the fade-out is
 * done, while isInteractive opens only after a delay and closes as soon as hiding begins.
 */
import type Phaser from "phaser";
import type { BattleScene } from "../../battle/battle-scene";
import { LAYER } from "../../combat/layers";
import { SFX_KEYS } from "../../core/audio/audio-assets";
import { audioSystem } from "../../core/audio/audio-system";
import { translate } from "../../core/locale";
import { inOwnFrame } from "../../core/screen/own-frame";
import { TEXT_STYLES, UI_COLORS } from "../../core/screen/theme";
import { gameState } from "../../core/state/game-state";
import { after } from "../../core/time";
import { findImmortal } from "../../immortals/immortal-catalogue";
import { addFieldShape } from "../../ui/field-shapes";
import { IconSize } from "../../ui/icons/icon-catalogue";
import { iconManager } from "../../ui/icons/icon-manager";
import { addLabel } from "../../ui/label";
import { limitTouches } from "../../ui/limit-touches";
import { skillPoolOf } from "../catalogue/skill-lookup";
import type { SkillOption } from "../skill-types";
import { ChoiceButton } from "./choice-button";
import { REROLL_LOOKS } from "./reroll-looks";
import { type RerollState, Rerolls } from "./rerolls";
import { CARD_HEIGHT, SkillCard } from "./skill-card";
import { rarityColor, wordsOfCard } from "./skill-card-words";
import { findTaught } from "./taught-cards";

/** Whoever steers at the moment of a level-up chooses nothing by that. */
const INPUT_DELAY_MS = 500;
const FADE_IN_MS = 200;
const FADE_OUT_MS = 150;
const { GOLD, PURPLE } = UI_COLORS.THEME;

/** The middles of the cards. A fourth one makes them move together, and the buttons away. */
const PLACES = {
  three: { top: -200, step: CARD_HEIGHT + 15, buttons: 0 },
  four: { top: -230, step: CARD_HEIGHT + 8, buttons: 44 },
} as const;
/**
 * Three cards have their middles at -200, -85 and 30; four at -230, -122, -14 and 94.
 */
const placesFor = (count: number) => (count > 3 ? PLACES.four : PLACES.three);

interface SkillSelectPanelConfig {
  x: number;
  y: number;
  width: number;
  height: number;
  onSelect: (skillId: string) => void;
  onRandom: () => void;
  onReroll: () => void;
}

/** The choice of a level-up: cards, a new draw, or whatever chance brings. One panel for all choices of a battle. */
export class SkillSelectPanel {
  private readonly container: Phaser.GameObjects.Container;
  private readonly content: Phaser.GameObjects.Container;
  private readonly buttons: Phaser.GameObjects.Container;
  private readonly rerollButton: ChoiceButton;
  private readonly rerolls = new Rerolls();
  private cards: SkillCard[] = [];
  private isVisible = false;
  private isInteractive = false;
  private cancelInput: (() => void) | undefined;

  constructor(
    private readonly scene: BattleScene,
    private readonly config: SkillSelectPanelConfig,
  ) {
    const { x, y, width, height } = config;
    // It takes the touches that miss the cards, so they don't reach the battle underneath. It
    // stays outside the content, and so outside the limit on touches below.
    const backdrop = addFieldShape(scene, "pixel", 0, 0, width, 0x000000, 0.8, height).setInteractive();
    this.buttons = scene.add.container(0, height / 2 - 280);
    this.content = scene.add.container(0, 0, [...this.addHeading(), this.buttons]);
    // Given as a function, since the flag changes many times while the limit is set up once.
    limitTouches(this.content, () => this.isInteractive);
    this.container = scene.add
      .container(x, y, [backdrop, this.content])
      .setDepth(LAYER.SKILL_CHOICE)
      .setAlpha(0)
      .setVisible(false);

    // Only now, with the button there, can showRerolls give it its look.
    this.rerollButton = new ChoiceButton(scene, -85, 0, 140, 14, () => this.reroll());
    this.showRerolls();
    const random = new ChoiceButton(scene, 85, 0, 150, 18, config.onRandom).setLook({
      fill: PURPLE,
      border: GOLD,
      hover: GOLD,
      text: translate("buttons.random"),
      color: "#FFFFFF",
    });
    this.buttons.add([this.rerollButton, random]);
  }

  /**
   * A margin of 30 on each side: a panel of 390 gives cards of 330.
   */
  private get cardWidth(): number {
    return this.config.width - 60;
  }

  private showRerolls(): void {
    this.rerollButton.setLook(REROLL_LOOKS[this.getRerollState()](this.rerolls.left));
  }

  getRerollState(): RerollState {
    return this.rerolls.state;
  }

  private addHeading(): Phaser.GameObjects.GameObject[] {
    const { scene } = this;
    const top = -this.config.height / 2;
    const title = addLabel(scene, 0, top + 60, translate("skillSelect.title"), TEXT_STYLES.TITLE);
    // Keeps the icons clear of a long title: one 200 wide puts them 124 from the middle, and a
    // short one never closer than 90.
    const away = Math.max(90, title.width / 2 + 24);
    const icon = (x: number) => iconManager.createIcon(scene, "target", x, top + 60, IconSize.MEDIUM, GOLD);
    const subtitle = translate("skillSelect.subtitle");
    // Hides the bars behind the words.
    const night = addFieldShape(scene, "glow", 0, top + 72, 620, 0x000000, 1, 230);
    return [
      night,
      title,
      icon(-away),
      icon(away),
      addLabel(scene, 0, top + 95, subtitle, { size: "BASE", color: "#CCCCCC" }),
    ];
  }

  /** Also true while it fades out. */
  get visible(): boolean {
    return this.isVisible;
  }

  /** Brings new cards, also while others are still there or fading away. */
  show(options: readonly SkillOption[], specialIndices: ReadonlySet<number> = new Set()): void {
    // Starts with an empty list, queues the cards, and takes over from any fade or delay still
    // running from an earlier choice.
    const { scene, container } = this;
    this.clearCards();
    // The fourth card counts as special by its place alone, the others only if the caller names
    // their index.
    const isSpecial = (index: number) => (options.length > 3 && index === 3) || specialIndices.has(index);
    const pool = skillPoolOf(gameState.battleState?.currentImmortal)?.corePool ?? [];
    // Only the first three are compared, so a special fourth card has no say in whether the
    // teaching is marked.
    const taught = findTaught(
      options.slice(0, 3).map(({ config }) => config.id),
      pool,
    );
    const { top, step, buttons } = placesFor(options.length);
    this.buttons.setY(this.config.height / 2 - 280 + buttons);
    // This very array marks the draw. A later clearCards puts another in its place, and the
    // callbacks still waiting see that and make nothing.
    const { cards } = this;
    options.forEach((option, i) => {
      inOwnFrame(scene, () => {
        // Others may have taken their place by now.
        if (this.cards !== cards) return;
        const card = this.addCard(option, top + i * step, isSpecial(i), taught.has(option.config.id));
        cards.push(card);
        this.brighten(card);
      });
    });

    // If a fade-out were left running, its end would hide the panel and destroy the new cards.
    scene.tweens.killTweensOf(container);
    container.setVisible(true);
    this.isVisible = true;
    scene.tweens.add({ targets: container, alpha: 1, duration: FADE_IN_MS, ease: "Sine.easeOut" });
    this.brighten(this.buttons);
    this.isInteractive = false;
    // An earlier delay would open the panel too soon: shown at 0 and again at 400 ms, it would
    // take taps at 500, only 100 ms after the new cards came.
    this.cancelInput?.();
    // By the wall clock: the battle's own stands still.
    this.cancelInput = after(INPUT_DELAY_MS, () => {
      this.isInteractive = true;
    });
  }

  /** Whatever stands there in full light can be touched. It's dim at once: after a slow frame a tween starts late. */
  private brighten(targets: SkillCard | Phaser.GameObjects.Container): void {
    this.scene.tweens.add({ targets: targets.setAlpha(0.4), alpha: 1, duration: INPUT_DELAY_MS });
  }

  /**
   * Touches end at once, but the cards stay until the fade is over, so they don't vanish from a
   * panel that can still be seen.
   */
  hide(): void {
    const { scene, container } = this;
    this.isInteractive = false;
    this.cancelInput?.();
    scene.tweens.killTweensOf(container);
    // Nothing to fade, so the panel is just put into the state from which show starts.
    if (!this.isVisible) {
      container.setVisible(false).setAlpha(0);
      return;
    }
    scene.tweens.add({
      targets: container,
      alpha: 0,
      duration: FADE_OUT_MS,
      ease: "Sine.easeIn",
      // Not reached if show kills the tween first, and so the flag stays true from one choice to
      // the next.
      onComplete: () => {
        container.setVisible(false);
        this.clearCards();
        this.isVisible = false;
      },
    });
  }

  /** One more card for whoever can't make up their mind, once the others are there: they move together. */
  addSpecialOption(option: SkillOption, special = false): void {
    // Queued like the cards of show, because the new card's place depends on how many are there.
    inOwnFrame(this.scene, () => this.addBelow(option, special));
  }

  private addBelow(option: SkillOption, special: boolean): void {
    const { scene, cards } = this;
    // Asked only when the frame comes, as the panel may have been hidden by then. A fifth card is
    // dropped: there is no place for it.
    if (!this.isVisible || cards.length >= 4) return;
    const { top, step, buttons } = PLACES.four;
    const slide = (targets: object, y: number) =>
      scene.tweens.add({ targets, y, duration: 300, ease: "Quad.easeOut" });
    for (const [i, card] of cards.entries()) slide(card, top + i * step);
    slide(this.buttons, this.config.height / 2 - 280 + buttons);
    const y = top + cards.length * step;
    // It starts 80 below its place and unseen. With three cards there, it rises from 174 to 94
    // once the others have begun to move.
    const card = this.addCard(option, y + 80, special, false).setAlpha(0);
    cards.push(card);
    scene.tweens.add({ targets: card, y, alpha: 1, delay: 150, duration: 500, ease: "Back.easeOut" });
  }

  /**
   * Being special beats being taught: the border turns gold and the immortal's tint is left out. A
   * skill at its last level gets no onPick, so its card can be read but not chosen.
   */
  private addCard(option: SkillOption, y: number, isSpecial: boolean, isTaught: boolean): SkillCard {
    const { scene } = this;
    const { config, currentLevel } = option;
    const immortal = findImmortal(gameState.battleState?.currentImmortal);
    const card = new SkillCard(scene, 0, y, {
      width: this.cardWidth,
      config,
      words: wordsOfCard(option, (id, level) => scene.skillSystem.foreseeHit(id, level)),
      color: isSpecial ? GOLD : rarityColor(config.rarity),
      isSecret: isSpecial,
      tint: isTaught && !isSpecial ? (immortal?.appearance.color ?? 0xc0a0ff) : undefined,
      onPick: currentLevel < config.maxLevel ? () => this.pick(config.id) : undefined,
    });
    // Inside the content the card moves and fades with the panel, and falls under its limit on
    // touches.
    this.content.add(card);
    return card;
  }

  /**
   * The panel stays open here; hiding it is up to whoever handles onSelect.
   */
  private pick(skillId: string): void {
    audioSystem.playSFXIfExists(SFX_KEYS.skillSelect);
    this.config.onSelect(skillId);
  }

  /** Spent also when there is nothing else to offer. */
  private reroll(): void {
    // With none left, the owner isn't asked for new cards at all.
    if (!this.rerolls.spend()) return;
    this.showRerolls();
    this.config.onReroll();
  }

  private clearCards(): void {
    for (const card of this.cards) {
      // A card may still be brightening or sliding, and a tween must not go on with a destroyed
      // target.
      this.scene.tweens.killTweensOf(card);
      card.destroy();
    }
    // A new array, not the old one emptied: show tells by its identity whether its draw still
    // counts.
    this.cards = [];
  }

  destroy(): void {
    // The delay runs by the wall clock, not by the scene's, so it has to be called off by hand.
    this.cancelInput?.();
    this.scene.tweens.killTweensOf([this.container, this.buttons]);
    this.clearCards();
    this.container.destroy();
  }
}
