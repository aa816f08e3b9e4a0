/*
 * Builds one card of the level-up choice out of layers: an optional halo, the body with its hit
 * area, the sign, the words and an optional badge. Layers added later lie above earlier ones, so
 * the order of the constructor's calls is also the order of drawing. Positions count from the
 * card's middle, and most start from its left edge, which is known only once the body has set the
 * size. The card decides nothing about the choice; it calls onPick, and without one it can't be
 * touched.
 */
import Phaser from "phaser";
import { translate } from "../../core/locale";
import { colorToHex, TEXT_STYLES, UI_COLORS } from "../../core/screen/theme";
import { addFieldShape } from "../../ui/field-shapes";
import { fitText } from "../../ui/fit-text";
import { IconSize } from "../../ui/icons/icon-catalogue";
import { addLabel } from "../../ui/label";
import { paintTexture } from "../../ui/paint-texture";
import { applyButtonPressFeedback, onClick } from "../../ui/press";
import { RoundedRectTextureCache } from "../../ui/rounded-rect-texture-cache";
import { box } from "../../ui/shapes";
import { wrapAt } from "../../ui/wrap-text";
import type { SkillCardConfig } from "../skill-types";
import type { CardWords } from "./skill-card-words";
import { addSkillSign } from "./skill-sign";

const { GAMEOBJECT_POINTER_OVER, GAMEOBJECT_POINTER_OUT } = Phaser.Input.Events;
const { GOLD } = UI_COLORS.THEME;

export const CARD_HEIGHT = 100;
const CORNER = 10;
const SIGN = { x: 45, radius: 30 };
const TEXT_X = 90;

interface SkillCardOptions {
  readonly width: number;
  readonly config: SkillCardConfig;
  readonly words: CardWords;
  /** Of the border. */
  readonly color: number;
  /** A card that isn't like the others: it glows, and says so. */
  readonly isSecret?: boolean;
  /** In the immortal's colour, for a skill that it teaches. */
  readonly tint?: number | undefined;
  /** None for a skill at its height. */
  readonly onPick?: (() => void) | undefined;
}

/** One skill to choose: its picture, its name, what it does, and what this pick adds. Its origin is its middle. */
export class SkillCard extends Phaser.GameObjects.Container {
  /**
   * The halo comes first to lie behind the body, and takes its width from the options because the
   * card has no size yet. The body must come before the rest, which reads the left edge.
   */
  constructor(scene: Phaser.Scene, x: number, y: number, options: SkillCardOptions) {
    super(scene, x, y);
    this.setName(options.config.id);
    scene.add.existing(this);
    if (options.isSecret) this.addHalo(options.width);
    this.addBody(options);
    this.addSign(options);
    this.addWords(options);
    if (options.tint !== undefined) this.addTeachingBadge(options.color);
  }

  /**
   * For a card 330 wide this is -165. Before addBody has called setSize it would be 0, and
   * everything would start from the middle.
   */
  private get left(): number {
    return -this.width / 2;
  }

  private plate(
    width: number,
    height: number,
    fill: number,
    alpha: number,
    border?: number,
    lineWidth?: number,
    corner = CORNER,
  ) {
    return RoundedRectTextureCache(
      this.scene,
      width,
      height,
      corner,
      fill,
      alpha,
      border,
      lineWidth,
    ).setOrigin(0.5);
  }

  /** It breathes for as long as the card is there. */
  private addHalo(width: number): void {
    // Four wider and higher than the card, so 2 show on each side; the corner is rounder to match.
    const halo = this.plate(width + 4, CARD_HEIGHT + 4, GOLD, 1, undefined, undefined, 12).setAlpha(0.08);
    this.add(halo);
    const { tweens } = this.scene;
    tweens.add({ targets: halo, alpha: { from: 0.05, to: 0.15 }, duration: 600, yoyo: true, repeat: -1 });
    // The tween repeats without end, so it has to be stopped when its target goes.
    halo.once(Phaser.GameObjects.Events.DESTROY, () => tweens.killTweensOf(halo));
  }

  private addBody({ width, color, isSecret, tint, onPick }: SkillCardOptions): void {
    // A container takes no size from its children, and the left edge is worked out from this one.
    this.setSize(width, CARD_HEIGHT);
    const [fill, border] = isSecret ? [0x2a2a1a, 4] : [0x2a2a4a, 3];
    this.add(this.plate(width, CARD_HEIGHT, fill, 0.95, color, border));
    if (tint !== undefined) this.add(this.plate(width - 4, CARD_HEIGHT - 4, tint, 0.06));
    // A skill at its last level ends here: no highlight, no hit area, so no way to pick it.
    if (!onPick) return;
    // Made in advance and only shown or hidden, so that hovering builds nothing.
    const lit = this.plate(width, CARD_HEIGHT, color, 0.3, 0xffffff, 3).setVisible(false);
    const hitArea = this.scene.add.zone(0, 0, width, CARD_HEIGHT).setInteractive({ useHandCursor: true });
    this.add([lit, hitArea]);
    hitArea
      .on(GAMEOBJECT_POINTER_OVER, () => lit.setVisible(true))
      .on(GAMEOBJECT_POINTER_OUT, () => lit.setVisible(false));
    applyButtonPressFeedback(hitArea, this);
    onClick(hitArea, onPick);
  }

  private addSign({ config, color }: SkillCardOptions): void {
    const { scene } = this;
    const x = this.left + SIGN.x;
    this.add([
      addFieldShape(scene, "disc", x, 0, 2 * SIGN.radius, color, 0.3),
      addSkillSign(scene, config.id, config.element, x, 0, IconSize.LARGE),
    ]);
  }

  /**
   * On a card 330 wide the text starts at -75 and ends at 145, which leaves a room of 220.
   */
  private addWords({ width, words, isSecret }: SkillCardOptions): void {
    const { scene } = this;
    const x = this.left + TEXT_X;
    const right = width / 2 - 20;
    const room = right - x;

    // Made before the name is fitted, because the name gets only what the mark leaves: with a mark
    // 60 wide, 220 - 60 - 8 = 152.
    const level = addLabel(scene, right, -25, words.level.text, {
      size: "BASE",
      bold: true,
      color: words.level.color,
    }).setOrigin(1, 0.5);
    const name = addLabel(scene, x, -25, words.name, TEXT_STYLES.SKILL_NAME);
    this.add([level, fitText(name.setOrigin(0, 0.5), room - level.width - 8)]);
    if (isSecret) {
      const tag = translate("battle.grassShoesTag");
      const style = { size: "XXXS", bold: true, color: colorToHex(GOLD) } as const;
      this.add(addLabel(scene, width / 2 - 15, -45, tag, style).setOrigin(1, 0));
    }

    const description = addLabel(scene, x, 5, words.description, {
      size: "XXS",
      color: "#CCCCCC",
      wordWrap: wrapAt(room, true),
      maxLines: 2,
    });
    this.add(description.setOrigin(0, 0.5));

    // Empty parts are dropped first, so the bar stands only between two real ones; with neither,
    // there is no line at all.
    const detail = [words.damage, words.extra].filter(Boolean).join(" | ");
    if (!detail) return;
    const line = addLabel(scene, x, 32, detail, { size: "XXXS", color: "#88AAFF" });
    this.add(fitText(line.setOrigin(0, 0.5), room));
  }

  private addTeachingBadge(color: number): void {
    const { scene } = this;
    const text = translate("immortalIntro.immortalTeaching");
    const label = addLabel(scene, 0, 0, text, { size: "XXXS", bold: true, color: "#FFFFFF" });
    // A label 50.3 wide gives 51 + 8 = 59; a very short one still gets 42.
    const [width, height] = [Math.max(42, Math.ceil(label.width) + 8), 18];
    // The width is enough for a key: the height is fixed, and the shape is painted white and
    // tinted on each card, so cards of different colours can share it.
    const key = `skill-card-badge:${width}`;
    paintTexture(scene, key, width, height, (pen) =>
      box(pen, 0, 0, width, height, { tl: CORNER, br: 6 }, 0xffffff),
    );
    // The top left corner, where the badge's own rounding follows that of the card.
    const [x, y] = [this.left, -CARD_HEIGHT / 2];
    this.add([
      scene.add.image(x, y, key).setOrigin(0).setTint(color).setAlpha(0.5),
      label.setPosition(x + width / 2, y + height / 2),
    ]);
  }
}
