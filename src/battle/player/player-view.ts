import type Phaser from "phaser";
import { LAYER } from "../../combat/layers";
import { randomBetween } from "../../core/random";
import { buildTextStyle, UI_COLORS } from "../../core/screen/theme";
import type { ShapeLayer } from "../../effects/shape-layer";
import { addFieldShape } from "../../ui/field-shapes";
import type { BattleScene } from "../battle-scene";
import { FEET, HeroFigure } from "./hero-figure";
import { drawImmortalAura } from "./immortal-aura";
import type { PlayerDirection } from "./player";

/** What the hero needs of the scene that they walk in. */
export type PlayerScene = Phaser.Scene & Pick<BattleScene, "clock" | "worldTweens">;

const HURT_FLASH_MS = 100;
/** Whoever can't be hurt any more blinks for so long, in a golden ring. */
const GUARD = { BLINKS_MS: 1600, RING_MS: 1800 };
/** Darker by three fifths. */
const BACKING = 0x666666;
const MOTE_INTERVAL_MS = 200;
const MOTE_COUNT = 8;

interface Skin {
  readonly aura: number;
  readonly robe: number;
  readonly hurt: number;
}

const DEFAULT_SKIN: Skin = {
  aura: UI_COLORS.THEME.PURPLE,
  robe: 0x4488ff,
  hurt: 0xff0000,
};
const PIONEER_SKIN: Skin = { aura: 0x9b59b6, robe: 0x7b2fbe, hurt: 0xffd700 };
const TRIGRAMS = ["☰", "☲", "☵", "☳", "☴", "☷"];

type Image = Phaser.GameObjects.Image;

/** The hero's figure. It stands in the middle of the screen; the world moves under it. */
export class PlayerView {
  private readonly root: Phaser.GameObjects.Container;
  private readonly aura: Image;
  private readonly figure: HeroFigure;
  /** Seen through the blinking one, so that no beast shines through it. */
  private readonly backing: HeroFigure;
  private readonly guard: Image;
  private readonly motes: readonly Image[];
  private immortalAura: ShapeLayer | undefined;
  private runeRing: Phaser.GameObjects.Container | undefined;
  /** What some wear instead of the figure. */
  private costume: Image | undefined;
  private skin = DEFAULT_SKIN;
  private hurtMs = 0;
  private moteMs = 0;
  /** Since nothing can hurt the hero. */
  private guardMs = 0;

  constructor(
    private readonly scene: PlayerScene,
    scale: number,
  ) {
    const shape = (
      ...args: Parameters<typeof addFieldShape> extends [unknown, ...infer Rest] ? Rest : never
    ) => addFieldShape(scene, ...args);
    const shadow = shape("disc", 0, 22, 36, 0x000000, 0.3, 12);
    // A light of its own, so that the eye finds the hero in a full field.
    const glow = shape("glow", 0, 0, 120, 0xadd8e6, 0.3);
    const rim = shape("thinRing", 0, 0, 80, 0x4488ff, 0.3);
    this.aura = shape("disc", 0, 0, 56, DEFAULT_SKIN.aura, 0.2);
    this.figure = new HeroFigure(scene);
    this.backing = new HeroFigure(scene);
    this.backing.root.setDepth(LAYER.BEHIND_HERO).setScale(scale).setVisible(false);
    this.backing.stain(BACKING);
    this.guard = shape("ring", 0, 0, 50, UI_COLORS.THEME.GOLD, 0.8).setVisible(false);
    this.motes = Array.from({ length: MOTE_COUNT }, () => shape("glow", 0, 0, 10, 0x87ceeb, 0));
    this.root = scene.add
      .container(0, 0, [shadow, glow, rim, this.aura, this.guard, this.figure.root, ...this.motes])
      .setDepth(LAYER.HERO)
      .setScale(scale);
    this.breathe(this.figure.root, { scaleY: 1.05 }, 1000);
    this.breathe(this.aura, { alpha: 0.35, scale: this.aura.scaleX * 1.15 }, 1200);
    this.breathe(glow, { alpha: 0.2, scale: glow.scaleX * 1.08 }, 1500);
  }

  private breathe(target: Image | Phaser.GameObjects.Container, to: object, duration: number): void {
    this.scene.worldTweens.add({
      targets: target,
      ...to,
      duration,
      yoyo: true,
      repeat: -1,
      ease: "Sine.easeInOut",
    });
  }

  place(x: number, y: number): void {
    this.root.setPosition(x, y);
    this.backing.root.setPosition(x, y + FEET * this.root.scaleY);
  }

  setScale(scale: number): void {
    this.root.setScale(scale);
    this.backing.root.setScale(scale * this.figure.root.scaleX, scale);
  }

  face(direction: PlayerDirection): void {
    this.figure.face(direction);
    this.backing.face(direction);
    this.setScale(this.root.scaleY);
  }

  setSkin(id: string, direction: PlayerDirection): void {
    this.costume?.destroy();
    if (this.runeRing) this.scene.worldTweens.killTweensOf(this.runeRing);
    this.runeRing?.destroy();
    this.costume = this.runeRing = undefined;
    this.skin = id === "pioneer" ? PIONEER_SKIN : DEFAULT_SKIN;
    const isHidden = id === "dao_talisman" && this.scene.textures.exists("skin_dao_talisman");
    this.aura.setVisible(!isHidden).setTint(this.skin.aura);
    this.figure.root.setVisible(!isHidden);
    this.figure.dye(this.skin.robe);
    this.figure.face(direction);
    if (isHidden) this.costume = this.scene.add.image(0, 0, "skin_dao_talisman").setDisplaySize(60, 60);
    if (id === "pioneer") this.runeRing = this.addRuneRing();
    const worn = this.costume ?? this.runeRing;
    if (worn) this.root.add(worn);
  }

  private addRuneRing(): Phaser.GameObjects.Container {
    const style = buildTextStyle({ fontSize: "8px", fontStyle: "bold", color: "#FFD700" });
    const runes = TRIGRAMS.map((sign, k) => {
      const angle = (k * Math.PI) / 3;
      return this.scene.add
        .text(30 * Math.cos(angle), 30 * Math.sin(angle), sign, style)
        .setOrigin(0.5)
        .setAlpha(0.4);
    });
    const ring = this.scene.add.container(0, 0, runes);
    this.scene.worldTweens.add({ targets: ring, angle: -360, duration: 12000, repeat: -1 });
    return ring;
  }

  setImmortalAura(immortalClass: string, color: number): void {
    this.immortalAura?.destroy();
    this.immortalAura = drawImmortalAura(this.scene, immortalClass, color);
    this.root.addAt(this.immortalAura, 0);
  }

  /** The red of a hit. */
  flashHurt(): void {
    this.hurtMs = HURT_FLASH_MS;
    this.figure.stain(this.skin.hurt);
    this.costume?.setTint(this.skin.hurt);
  }

  update(elapsedMs: number, isGuarded: boolean): void {
    if (this.hurtMs > 0) {
      this.hurtMs -= elapsedMs;
      if (this.hurtMs <= 0) {
        this.figure.dye(this.skin.robe);
        this.costume?.clearTint();
      }
    }
    this.showGuard(isGuarded, elapsedMs);
    this.moteMs += elapsedMs;
    if (this.moteMs >= MOTE_INTERVAL_MS) {
      this.moteMs = 0;
      this.releaseMote();
    }
  }

  /** Protection was given once more. */
  renewGuard(): void {
    this.guardMs = 0;
  }

  private showGuard(isGuarded: boolean, elapsedMs: number): void {
    const { root, backing, guard, costume } = this;
    this.guardMs = isGuarded ? this.guardMs + elapsedMs : 0;
    const isBlinking = isGuarded && this.guardMs < GUARD.BLINKS_MS;
    const blink = Math.abs(((this.guardMs / 100) % 2) - 1);
    root.setAlpha(isBlinking ? 0.3 + 0.7 * blink : 1);
    backing.root.setVisible(isBlinking && !costume);
    const pulse = Math.abs(((this.guardMs / 150) % 2) - 1);
    const side = 60 - 10 * pulse;
    guard
      .setVisible(isGuarded && this.guardMs < GUARD.RING_MS)
      .setDisplaySize(side, side)
      .setAlpha(0.3 + 0.5 * pulse);
  }

  /** A speck of spirit that rises from the body. */
  private releaseMote(): void {
    const mote = this.motes.find((candidate) => candidate.alpha === 0);
    if (!mote) return;
    const angle = randomBetween(0, Math.PI * 2);
    const radius = randomBetween(15, 25);
    const size = randomBetween(8, 14);
    mote
      .setPosition(radius * Math.cos(angle), radius * Math.sin(angle))
      .setDisplaySize(size, size)
      .setAlpha(0.8);
    this.scene.worldTweens.add({
      targets: mote,
      x: mote.x + randomBetween(-10, 10),
      y: mote.y - randomBetween(20, 35),
      alpha: 0,
      scale: mote.scaleX / 2,
      duration: randomBetween(800, 1200),
      ease: "Sine.easeOut",
    });
  }

  destroy(): void {
    for (const part of [this.root, ...this.root.list]) this.scene.worldTweens.killTweensOf(part);
    this.root.destroy();
    this.backing.root.destroy();
  }
}
