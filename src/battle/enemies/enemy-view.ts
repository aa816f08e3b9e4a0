import type Phaser from "phaser";
import { LAYER } from "../../combat/layers";
import { GameConfig } from "../../core/config";
import { random } from "../../core/random";
import { buildTextStyle, colorToHex, FONT_SIZES, UI_COLORS } from "../../core/screen/theme";
import { isSeen, ShapeLayer } from "../../effects/shape-layer";
import type { BattleScene } from "../battle-scene";
import type { EnemyType } from "./enemy-catalogue";
import { drawBody } from "./enemy-drawn-body";
import type { EnemyStatuses } from "./enemy-statuses";
import { drawMagicArray, drawVioletFlames } from "./enemy-trappings";

/**
 * Whoever stands lower stands in front. In steps of so many pixels, since each new depth sorts the whole scene, and
 * within one step for all of the field.
 */
const ROW = { HEIGHT: 8, DEPTH: 0.001 };
/** Nothing of an enemy reaches farther than this. Whoever is farther outside the screen isn't drawn. */
const REACH = 120;
const FLASH_MS = 80;
const BAR_HEIGHT = 4;
/** An unhurt enemy's bar has nothing to tell. */
const WHOLE_BAR_ALPHA = 0.3;
/** Milliseconds of a step from foot to foot, how high it goes, and how far the body leans. */
const STEP = { MS: 280, HEIGHT: 2.5, LEAN: 4 };
/** A blow squashes the body, and its picture slides after it by this share in the time given. */
const BLOW = { WIDER: 0.22, LOWER: 0.18, SLIDE_MS: 45 };
/** So near to the hero nobody turns round. */
const BESIDE = 6;
/** A golden beast is large, its bar isn't. */
const GOLDEN_BAR_WIDTH = 50;

export interface EnemyLook {
  readonly type: EnemyType;
  readonly size: number;
  readonly color: number;
  /** Names the picture: "enemy_" and this. */
  readonly picture: string;
  readonly isGoldenBeast: boolean;
  readonly beastVisual: string | undefined;
  /** Only elites and bosses carry a name. */
  readonly label: string;
  readonly hasAura: boolean;
}

type GlowingStatus = "poisoned" | "burning" | "frozen";
/** Each has a glow of its own, so that all of them can be seen at once. `y` and `size` in parts of the body's radius. */
const STATUS_GLOWS: Readonly<Record<GlowingStatus, { color: number; y: number; size: number }>> = {
  poisoned: { color: 0x32cd32, y: 0.3, size: 3 },
  burning: { color: 0xff5500, y: -0.3, size: 3 },
  frozen: { color: 0x99ddff, y: 0, size: 3.2 },
};
const GLOWING = Object.keys(STATUS_GLOWS) as GlowingStatus[];
/** Half a beat of an aura, in milliseconds. */
const AURA_MS = { boss: 800, others: 1200 };

const auraReach = (type: EnemyType, beastVisual: string | undefined): number =>
  type === "boss" ? 25 : beastVisual ? 14 : type === "elite" ? 12 : 4;

/**
 * What is seen of an enemy, all on one sheet that is drawn anew for each frame, so that a full field costs few objects,
 * few draw calls and no running tweens.
 */
export class EnemyView {
  private readonly figure: ShapeLayer;
  private picture: Phaser.Textures.Frame | undefined;
  private label: Phaser.GameObjects.Text | undefined;
  private look: EnemyLook | undefined;
  private hpRatio = 1;
  private isDying = false;
  private isNearScreen = true;
  private looksLeft = false;
  private flashMs = 0;
  /** From the body to its picture, after a blow. */
  private slideX = 0;
  private slideY = 0;
  /** Each enemy breathes to its own beat. */
  private age = 0;

  constructor(private readonly scene: BattleScene) {
    this.figure = new ShapeLayer(scene, LAYER.ENEMIES);
  }

  show(look: EnemyLook): void {
    const { figure, scene } = this;
    this.look = look;
    this.age = random() * 2000;
    this.hpRatio = 1;
    this.isDying = false;
    this.flashMs = this.slideX = this.slideY = 0;
    scene.worldTweens.killTweensOf(figure);
    figure.setAlpha(1).setScale(1).setVisible(true);
    const key = `enemy_${look.picture}`;
    this.picture = scene.textures.exists(key) ? scene.textures.getFrame(key)! : undefined;
    this.showLabel(look);
    this.draw(look);
  }

  private showLabel({ type, label }: EnemyLook): void {
    this.label?.destroy();
    this.label = undefined;
    if (!label) return;
    const style = buildTextStyle({
      fontSize: type === "boss" ? FONT_SIZES.BASE : FONT_SIZES.XXXS,
      color: type === "boss" ? "#FF4444" : "#FFAA00",
      fontStyle: "bold",
      stroke: colorToHex(0),
      strokeThickness: 1,
    });
    this.label = this.scene.add.text(0, 0, label, style).setOrigin(0.5).setDepth(LAYER.ENEMY_NAMES);
  }

  showHp(ratio: number): void {
    this.hpRatio = ratio;
  }

  place(x: number, y: number): void {
    const { figure, label, look, scene } = this;
    figure.setPosition(x, y);
    this.isNearScreen = isSeen(x - REACH, y - REACH, x + REACH, y + REACH);
    const row = Math.round((y + scene.cameraY) / ROW.HEIGHT);
    const depth = LAYER.ENEMIES + 0.5 + ROW.DEPTH * Math.min(499, Math.max(-499, row));
    if (this.isNearScreen && figure.depth !== depth) figure.setDepth(depth);
    const side = x - GameConfig.GAME_WIDTH / 2;
    if (Math.abs(side) > BESIDE) this.looksLeft = side < 0;
    if (!label || !look) return;
    const labelY = y - look.size - 22;
    label.setPosition(x, labelY).setVisible(scene.words.takeName(x, labelY, label.width, label.height));
  }

  setVisible(visible: boolean): void {
    this.figure.setVisible(visible);
    if (!visible) this.label?.setVisible(false);
  }

  /** Thrown back by so much: the body is there at once, its picture follows. */
  slide(dx: number, dy: number): void {
    this.slideX -= dx;
    this.slideY -= dy;
  }

  /** The white of a hit. */
  flash(): void {
    this.flashMs = FLASH_MS;
  }

  update(elapsedMs: number, statuses: EnemyStatuses): void {
    if (!this.look) return;
    this.age += elapsedMs;
    this.flashMs = Math.max(0, this.flashMs - elapsedMs);
    const left = Math.exp(-elapsedMs / BLOW.SLIDE_MS);
    this.slideX *= left;
    this.slideY *= left;
    this.figure.setAlpha(statuses.frozen ? 0.6 : 1);
    if (this.isNearScreen) this.draw(this.look, statuses);
    else this.figure.clear();
  }

  private draw(look: EnemyLook, statuses?: EnemyStatuses): void {
    const { figure, age } = this;
    figure.clear();
    this.drawGround(look);
    if (look.beastVisual === "duel_npc") drawMagicArray(figure, look.size, age);
    if (this.flashMs > 0) figure.fill(() => this.drawBody(look, statuses));
    else this.drawBody(look, statuses);
    if (!this.isDying) this.drawBar(look);
    if (statuses) this.drawStatuses(statuses, look.size);
    if (look.type === "boss") drawVioletFlames(figure, look.size, age);
  }

  /** The shadow under the feet, wherever the picture has them, and the aura. */
  private drawGround({ type, size, color, isGoldenBeast, beastVisual, hasAura }: EnemyLook): void {
    const { figure } = this;
    const isPlain = type === "normal" && !isGoldenBeast;
    figure.stamp("glow", 0, (isPlain ? 1.62 : 1.05) * size, 4.2 * size, 0x000000, 0.75, 0, 1.5 * size);
    if (!hasAura) return;
    const ownTint =
      beastVisual === "demon_beast" ? 0xff2a11 : isGoldenBeast && !beastVisual ? 0xffd700 : color;
    const tint = type === "boss" ? 0xff2200 : type === "elite" ? 0x9932cc : ownTint;
    let alpha = isPlain ? 0.3 : 0.5;
    let scale = 1;
    if (type === "elite") alpha = 0.45 + 0.2 * Math.sin(this.age * 0.003);
    else if (type === "boss" || beastVisual) {
      // It breathes in, paler and wider, and out again.
      const halfMs = type === "boss" ? AURA_MS.boss : AURA_MS.others;
      const share = (1 - Math.cos((this.age / halfMs) * Math.PI)) / 2;
      alpha = 0.7 * (1 - 0.5 * share);
      scale = 1 + 0.15 * share;
    }
    figure.stamp("glow", 0, 0, 2.6 * (size + auraReach(type, beastVisual)) * scale, tint, alpha);
  }

  private drawBody(look: EnemyLook, statuses?: EnemyStatuses): void {
    const { age, figure, flashMs, picture, slideX, slideY } = this;
    const halfBreath = look.type === "boss" ? 1500 : 1000;
    const breath = (1 - Math.cos((age / halfBreath) * Math.PI)) / 2;
    const squash = flashMs / FLASH_MS;
    const wide = 1 + 0.02 * breath + BLOW.WIDER * squash;
    const high = 1 + 0.05 * breath - BLOW.LOWER * squash;
    if (!picture) {
      drawBody(figure, look, slideX, slideY, wide, high, flashMs > 0);
      return;
    }
    const side =
      look.size * (look.type === "boss" ? 2 : look.type === "elite" || look.isGoldenBeast ? 2.4 : 5);
    // Up, over, and down on the other foot.
    const step = statuses?.stunned || statuses?.frozen ? 0 : Math.sin((age / STEP.MS) * Math.PI);
    figure.stampFrame(
      picture,
      slideX,
      slideY - STEP.HEIGHT * Math.abs(step),
      (this.looksLeft ? -side : side) * wide,
      side * (picture.height / picture.width) * high,
      0xffffff,
      1,
      ((STEP.LEAN * Math.PI) / 180) * step,
    );
  }

  private drawBar({ size, isGoldenBeast }: EnemyLook): void {
    const { figure, hpRatio: ratio } = this;
    const width = isGoldenBeast ? Math.min(2.5 * size, GOLDEN_BAR_WIDTH) : 2.5 * size;
    const y = -size - 10 + BAR_HEIGHT / 2;
    const color = ratio > 0.6 ? UI_COLORS.BAR.HP : ratio > 0.3 ? 0xffaa44 : 0xff4444;
    const alpha = ratio < 1 ? 1 : WHOLE_BAR_ALPHA;
    figure.stamp("pixel", 0, y, width, 0x333333, alpha, 0, BAR_HEIGHT);
    if (ratio > 0)
      figure.stamp("pixel", (-width / 2) * (1 - ratio), y, width * ratio, color, alpha, 0, BAR_HEIGHT);
  }

  private drawStatuses(statuses: EnemyStatuses, size: number): void {
    const { age, figure } = this;
    const pulse = 1 + 0.15 * Math.sin(age * 0.008);
    for (const status of GLOWING) {
      if (!statuses[status]) continue;
      const glow = STATUS_GLOWS[status];
      figure.stamp("glow", 0, glow.y * size, glow.size * (size + 5), glow.color, 0.55 * pulse);
    }
    for (let k = 0; statuses.stunned && k < 3; k++) {
      const angle = 0.003 * age + (Math.PI * 2 * k) / 3;
      const x = Math.cos(angle) * (size + 8);
      figure.stamp("star", x, Math.sin(angle) * (size + 8) * 0.4 - size - 10, 10, 0xffff00);
    }
  }

  fadeOut(onDone: () => void): void {
    this.isDying = true;
    if (this.look) this.draw(this.look);
    this.label?.setVisible(false);
    this.scene.worldTweens.add({
      targets: this.figure,
      alpha: 0,
      scale: 1.5,
      duration: 200,
      ease: "Sine.easeOut",
      onComplete: onDone,
    });
  }

  hide(): void {
    this.scene.worldTweens.killTweensOf(this.figure);
    this.figure.setVisible(false).setAlpha(0);
    this.label?.setVisible(false);
  }

  destroy(): void {
    this.scene.worldTweens.killTweensOf(this.figure);
    this.figure.destroy();
    this.label?.destroy();
  }
}
