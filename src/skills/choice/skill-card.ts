import Phaser from "phaser";
import { TEXT_STYLES, UI_COLORS } from "../../core/screen/theme";
import { addFieldShape } from "../../ui/field-shapes";
import { fitText } from "../../ui/fit-text";
import { addLabel } from "../../ui/label";
import { paintTexture } from "../../ui/paint-texture";
import { applyButtonPressFeedback, onClick } from "../../ui/press";
import { RoundedRectTextureCache } from "../../ui/rounded-rect-texture-cache";
import { box } from "../../ui/shapes";
import { wrapAt } from "../../ui/wrap-text";
import { elementColor } from "../catalogue/skill-element-colors";
import type { SkillCardConfig } from "../skill-types";
import type { CardWords } from "./skill-card-words";
import { addSkillSign } from "./skill-sign";

const { GAMEOBJECT_POINTER_OVER, GAMEOBJECT_POINTER_OUT } = Phaser.Input.Events;
const { GOLD } = UI_COLORS.THEME;

export const CARD_HEIGHT = 100;
const CORNER = 10;
const SIGN = { x: 45, radius: 30, size: 42 };
const TEXT_X = 90;
const MARGIN = 14;
/** The description takes the largest of these at which it needs no third line. */
const DESCRIPTION_SIZES = [14, 13, 12, 11] as const;
/** So much of its size the last line may lose before it's too small to read. */
const LEAST_SHARE = 11 / 12;

/** The element's light falls in from the left and is lost in the dark. */
export function paintWash(scene: Phaser.Scene, cardWidth: number): string {
  const [width, height] = [0.62 * cardWidth, CARD_HEIGHT - 5];
  const key = `skill-card-wash:${width}`;
  paintTexture(scene, key, width, height, (pen) => {
    const inner = CORNER - 2;
    pen
      .fillLinearGradient(0, 0, width, 0, [
        { color: 0xffffff, alpha: 0.5 },
        { color: 0xffffff, alpha: 0.12 },
        { color: 0xffffff, alpha: 0 },
      ])
      .fillRoundedRect(0, 0, width, height, { tl: inner, bl: inner, tr: 0, br: 0 });
  });
  return key;
}

interface SkillCardOptions {
  readonly width: number;
  readonly config: SkillCardConfig;
  readonly words: CardWords;
  /** Of the border. */
  readonly color: number;
  /** A card that isn't like the others: it glows. */
  readonly isSecret?: boolean;
  /** A word in the corner that says where it comes from. */
  readonly badge?: string | undefined;
  /** A breath of the immortal who teaches it. */
  readonly tint?: number | undefined;
  /** None for a skill at its height. */
  readonly onPick?: (() => void) | undefined;
}

/** One skill to choose: its picture, its name, what it does, and what this pick adds. Its origin is its middle. */
export class SkillCard extends Phaser.GameObjects.Container {
  constructor(scene: Phaser.Scene, x: number, y: number, options: SkillCardOptions) {
    super(scene, x, y);
    this.setName(options.config.id);
    scene.add.existing(this);
    if (options.isSecret) this.addHalo(options.width);
    this.addBody(options);
    this.addSign(options);
    this.addWords(options);
    if (options.badge) this.addBadge(options.badge, options.color);
  }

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
  ) {
    return RoundedRectTextureCache(
      this.scene,
      width,
      height,
      CORNER,
      fill,
      alpha,
      border,
      lineWidth,
    ).setOrigin(0.5);
  }

  /** It breathes for as long as the card is there. */
  private addHalo(width: number): void {
    const halo = this.plate(width + 8, CARD_HEIGHT + 8, GOLD, 1).setAlpha(0.08);
    this.add(halo);
    const { tweens } = this.scene;
    tweens.add({ targets: halo, alpha: { from: 0.1, to: 0.35 }, duration: 600, yoyo: true, repeat: -1 });
    halo.once(Phaser.GameObjects.Events.DESTROY, () => tweens.killTweensOf(halo));
  }

  private addBody({ width, color, config, isSecret, tint, onPick }: SkillCardOptions): void {
    this.setSize(width, CARD_HEIGHT);
    const normal = this.plate(
      width,
      CARD_HEIGHT,
      isSecret ? 0x2a2a1a : 0x22223c,
      0.97,
      color,
      isSecret ? 4 : 2.5,
    );
    const wash = this.scene.add.image(this.left + 2.5, 0, paintWash(this.scene, width));
    this.add([normal, wash.setOrigin(0, 0.5).setTint(elementColor(config.element))]);
    if (tint !== undefined) this.add(this.plate(width - 4, CARD_HEIGHT - 4, tint, 0.06));
    if (!onPick) return;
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
    const side = 2 * SIGN.radius;
    this.add([
      addFieldShape(scene, "glow", x, 0, 1.6 * side, elementColor(config.element), 0.5),
      addFieldShape(scene, "disc", x, 0, side, 0x0c0b18, 0.75),
      addFieldShape(scene, "thinRing", x, 0, side, color, 0.9),
      addSkillSign(scene, config.id, config.element, x, 0, SIGN.size),
    ]);
  }

  private addWords({ width, words }: SkillCardOptions): void {
    const { scene } = this;
    const x = this.left + TEXT_X;
    const right = width / 2 - MARGIN;
    const room = right - x;

    const level = addLabel(scene, right, -30, words.level.text, {
      size: "BASE",
      bold: true,
      color: words.level.color,
    }).setOrigin(1, 0.5);
    const name = addLabel(scene, x, -30, words.name, TEXT_STYLES.SKILL_NAME);
    this.add([level, fitText(name.setOrigin(0, 0.5), room - level.width - 8)]);

    const description = addLabel(scene, x, 0, words.description, {
      size: DESCRIPTION_SIZES[0],
      color: "#DDDDE6",
      wordWrap: wrapAt(room, true),
      maxLines: 2,
    });
    for (const size of DESCRIPTION_SIZES.slice(1)) {
      if (description.getWrappedText().length <= 2) break;
      description.setFontSize(size);
    }
    this.add(description.setOrigin(0, 0.5));

    const detailWith = (damage: string) => [damage, words.extra].filter(Boolean).join(" | ");
    const detail = detailWith(words.damage);
    if (!detail) return;
    const line = addLabel(scene, x, 34, detail, { size: "XS", color: "#88AAFF" });
    if (line.width * LEAST_SHARE > room) line.setText(detailWith(words.newDamage));
    this.add(fitText(line.setOrigin(0, 0.5), room));
  }

  private addBadge(text: string, color: number): void {
    const { scene } = this;
    const label = addLabel(scene, 0, 0, text, {
      size: "XXS",
      bold: true,
      color: color === GOLD ? "#3a2400" : "#FFFFFF",
    });
    const [width, height] = [Math.max(42, Math.ceil(label.width) + 8), 18];
    const key = `skill-card-badge:${width}`;
    paintTexture(scene, key, width, height, (pen) =>
      box(pen, 0, 0, width, height, { tl: CORNER, br: 6 }, 0xffffff),
    );
    const [x, y] = [this.left, -CARD_HEIGHT / 2];
    this.add([
      scene.add.image(x, y, key).setOrigin(0).setTint(color),
      label.setPosition(x + width / 2, y + height / 2),
    ]);
  }
}
