import Phaser from "phaser";
import { GameConfig } from "../../core/config";
import { random } from "../../core/random";
import { buildTextStyle, colorToHex, FONT_SIZES, UI_COLORS } from "../../core/screen/theme";
import { ShapeLayer } from "../../effects/shape-layer";
import type { BattleScene } from "../battle-scene";
import type { EnemyType } from "./enemy-catalogue";
import { addDrawnBody, drawnColor } from "./enemy-drawn-body";
import type { EnemyStatuses } from "./enemy-statuses";
import { MagicArray, VioletFlames } from "./enemy-trappings";

const DEPTH = 50;
/**
 * Whoever stands lower stands in front. In steps of so many pixels, since each new depth sorts the whole scene, and
 * within one step for all of the field.
 */
const ROW = { HEIGHT: 8, DEPTH: 0.001 };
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

type Image = Phaser.GameObjects.Image;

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
 * What is seen of an enemy: what lies below its picture and what lies above it are a sheet each. Its breathing is
 * computed here rather than tweened, so that a full field costs few draw calls and no running tweens.
 */
export class EnemyView {
  private readonly root: Phaser.GameObjects.Container;
  private readonly ground: ShapeLayer;
  private readonly bar: ShapeLayer;
  private readonly states: ShapeLayer;
  private picture: Image | undefined;
  private drawn: Phaser.GameObjects.Container | undefined;
  private label: Phaser.GameObjects.Text | undefined;
  private magicArray: MagicArray | undefined;
  private flames: VioletFlames | undefined;
  private look: EnemyLook | undefined;
  private pictureScale = 1;
  private flashMs = 0;
  /** From the body to its picture, after a blow. */
  private slideX = 0;
  private slideY = 0;
  /** Each enemy breathes to its own beat. */
  private age = 0;

  constructor(private readonly scene: BattleScene) {
    this.ground = new ShapeLayer(scene, 0);
    this.bar = new ShapeLayer(scene, 0);
    this.states = new ShapeLayer(scene, 0);
    this.root = scene.add.container(0, 0, [this.ground, this.bar, this.states]).setDepth(DEPTH);
  }

  show(look: EnemyLook): void {
    this.look = look;
    this.age = random() * 2000;
    this.flashMs = this.slideX = this.slideY = 0;
    this.scene.worldTweens.killTweensOf(this.root);
    this.root.setAlpha(1).setScale(1).setVisible(true);
    this.showGround(look, look.type === "normal" && !look.isGoldenBeast ? 0.3 : 0.5);
    this.showBody(look);
    this.showTrappings(look);
    this.showLabel(look);
    this.showHp(1);
    this.states.clear();
  }

  /** The shadow under the feet, wherever the picture has them, and the aura. */
  private showGround(look: EnemyLook, auraAlpha: number, auraScale = 1): void {
    const { type, size, color, isGoldenBeast, beastVisual, hasAura } = look;
    const feet = type === "normal" && !isGoldenBeast ? 1.62 : 1.05;
    this.ground.clear();
    this.ground.stamp("glow", 0, feet * size, 4.2 * size, 0x000000, 0.75, 0, 1.5 * size);
    if (!hasAura) return;
    const ownTint =
      beastVisual === "demon_beast" ? 0xff2a11 : isGoldenBeast && !beastVisual ? 0xffd700 : color;
    const tint = type === "boss" ? 0xff2200 : type === "elite" ? 0x9932cc : ownTint;
    const side = 2.6 * (size + auraReach(type, beastVisual)) * auraScale;
    this.ground.stamp("glow", 0, 0, side, tint, auraAlpha);
  }

  private showTrappings({ type, size, beastVisual }: EnemyLook): void {
    this.magicArray?.destroy();
    this.flames?.destroy();
    this.magicArray = beastVisual === "duel_npc" ? new MagicArray(this.scene, this.root, size) : undefined;
    this.flames = type === "boss" ? new VioletFlames(this.scene, this.root, size) : undefined;
  }

  private showBody(look: EnemyLook): void {
    this.drawn?.destroy();
    this.drawn = undefined;
    const key = `enemy_${look.picture}`;
    if (!this.scene.textures.exists(key)) {
      this.picture?.setVisible(false);
      this.drawn = addDrawnBody(this.scene, look);
      this.root.addAt(this.drawn, 1);
      return;
    }
    if (!this.picture) {
      this.picture = this.scene.add.image(0, 0, key);
      this.root.addAt(this.picture, 1);
    }
    const side =
      look.size * (look.type === "boss" ? 2 : look.type === "elite" || look.isGoldenBeast ? 2.4 : 5);
    this.picture.setTexture(key).setDisplaySize(side, side).setVisible(true);
    this.pictureScale = this.picture.scaleX;
    this.endFlash();
  }

  private showLabel({ type, size, label }: EnemyLook): void {
    this.label?.destroy();
    this.label = undefined;
    if (!label) return;
    const style = buildTextStyle({
      fontSize: type === "boss" ? FONT_SIZES.BASE : FONT_SIZES.XXS,
      color: type === "boss" ? "#FF4444" : "#FFAA00",
      fontStyle: "bold",
      stroke: colorToHex(0),
      strokeThickness: 1,
    });
    this.label = this.scene.add.text(0, -size - 22, label, style).setOrigin(0.5);
    this.root.add(this.label);
  }

  private get barWidth(): number {
    const width = 2.5 * (this.look?.size ?? 0);
    return this.look?.isGoldenBeast ? Math.min(width, GOLDEN_BAR_WIDTH) : width;
  }

  showHp(ratio: number): void {
    const width = this.barWidth;
    const y = -(this.look?.size ?? 0) - 10 + BAR_HEIGHT / 2;
    const color = ratio > 0.6 ? UI_COLORS.BAR.HP : ratio > 0.3 ? 0xffaa44 : 0xff4444;
    const alpha = ratio < 1 ? 1 : WHOLE_BAR_ALPHA;
    const { bar } = this;
    bar.clear();
    bar.stamp("pixel", 0, y, width, 0x333333, alpha, 0, BAR_HEIGHT);
    if (ratio > 0)
      bar.stamp("pixel", (-width / 2) * (1 - ratio), y, width * ratio, color, alpha, 0, BAR_HEIGHT);
  }

  place(x: number, y: number): void {
    const { label, picture, root, scene } = this;
    root.setPosition(x, y);
    const row = Math.round((y + scene.cameraY) / ROW.HEIGHT);
    const depth = DEPTH + 0.5 + ROW.DEPTH * Math.min(499, Math.max(-499, row));
    if (root.depth !== depth) root.setDepth(depth);
    const side = x - GameConfig.GAME_WIDTH / 2;
    if (Math.abs(side) > BESIDE) picture?.setFlipX(side < 0);
    label?.setVisible(scene.words.takeName(x, y + label.y, label.width, label.height));
  }

  setVisible(visible: boolean): void {
    this.root.setVisible(visible);
  }

  /** Thrown back by so much: the body is there at once, its picture follows. */
  slide(dx: number, dy: number): void {
    this.slideX -= dx;
    this.slideY -= dy;
  }

  /** The white of a hit. */
  flash(): void {
    this.flashMs = FLASH_MS;
    for (const image of this.bodyImages()) image.setTint(0xffffff).setTintMode(Phaser.TintModes.FILL);
  }

  private endFlash(): void {
    this.flashMs = 0;
    for (const image of this.bodyImages())
      image.setTintMode(Phaser.TintModes.MULTIPLY).setTint(drawnColor(image));
  }

  private bodyImages(): Image[] {
    if (this.drawn) return this.drawn.list as Image[];
    return this.picture ? [this.picture] : [];
  }

  update(elapsedMs: number, statuses: EnemyStatuses): void {
    const { look } = this;
    if (!look) return;
    this.age += elapsedMs;
    if (this.flashMs > 0) {
      this.flashMs -= elapsedMs;
      if (this.flashMs <= 0) this.endFlash();
    }
    const halfBreath = look.type === "boss" ? 1500 : 1000;
    const breath = (1 - Math.cos((this.age / halfBreath) * Math.PI)) / 2;
    const squash = this.flashMs / FLASH_MS;
    const wide = 1 + 0.02 * breath + BLOW.WIDER * squash;
    const high = 1 + 0.05 * breath - BLOW.LOWER * squash;
    const left = Math.exp(-elapsedMs / BLOW.SLIDE_MS);
    this.slideX *= left;
    this.slideY *= left;
    if (this.drawn) this.drawn.setScale(wide, high).setPosition(this.slideX, this.slideY);
    else {
      // Up, over, and down on the other foot.
      const step = statuses.stunned || statuses.frozen ? 0 : Math.sin((this.age / STEP.MS) * Math.PI);
      this.picture
        ?.setScale(this.pictureScale * wide, this.pictureScale * high)
        .setPosition(this.slideX, this.slideY - STEP.HEIGHT * Math.abs(step))
        .setAngle(STEP.LEAN * step);
    }
    if (look.type === "elite") this.showGround(look, 0.45 + 0.2 * Math.sin(this.age * 0.003));
    else if (look.type === "boss" || look.beastVisual) this.beatAura(look);
    this.magicArray?.update(this.age);
    this.flames?.update(this.age);
    this.showStatuses(statuses, look.size);
  }

  /** The aura breathes in, paler and wider, and out again. */
  private beatAura(look: EnemyLook): void {
    const halfMs = look.type === "boss" ? AURA_MS.boss : AURA_MS.others;
    const share = (1 - Math.cos((this.age / halfMs) * Math.PI)) / 2;
    this.showGround(look, 0.7 * (1 - 0.5 * share), 1 + 0.15 * share);
  }

  private showStatuses(statuses: EnemyStatuses, size: number): void {
    const { states } = this;
    states.clear();
    const pulse = 1 + 0.15 * Math.sin(this.age * 0.008);
    for (const status of GLOWING) {
      if (!statuses[status]) continue;
      const glow = STATUS_GLOWS[status];
      states.stamp("glow", 0, glow.y * size, glow.size * (size + 5), glow.color, 0.55 * pulse);
    }
    this.root.setAlpha(statuses.frozen ? 0.6 : 1);
    for (let k = 0; statuses.stunned && k < 3; k++) {
      const angle = 0.003 * this.age + (Math.PI * 2 * k) / 3;
      const x = Math.cos(angle) * (size + 8);
      states.stamp("star", x, Math.sin(angle) * (size + 8) * 0.4 - size - 10, 10, 0xffff00);
    }
  }

  fadeOut(onDone: () => void): void {
    this.bar.setVisible(false);
    this.scene.worldTweens.add({
      targets: this.root,
      alpha: 0,
      scale: 1.5,
      duration: 200,
      ease: "Sine.easeOut",
      onComplete: onDone,
    });
  }

  hide(): void {
    this.scene.worldTweens.killTweensOf(this.root);
    this.bar.setVisible(true);
    this.root.setVisible(false).setAlpha(0);
  }

  destroy(): void {
    this.scene.worldTweens.killTweensOf(this.root);
    this.root.destroy();
  }
}
