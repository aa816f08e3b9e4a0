/*
 * Shows a summoning around the player, from the first glow to the immortal's entry.
 * prepareSummonRite makes the costly pieces ahead of time; the constructor then adds portrait,
 * circle and shield directly, and banner and bar through inOwnFrame. The owner passes progress to
 * update, which drives shield, bar, countdown and portrait together. A finished rite ends with
 * release, whose parts fade and destroy themselves, and one that is broken off ends with destroy.
 */
import type Phaser from "phaser";
import type { BattleScene } from "../battle/battle-scene";
import { LAYER } from "../combat/layers";
import { GameConfig } from "../core/config";
import { translate } from "../core/locale";
import { inOwnFrame } from "../core/screen/own-frame";
import { UI_COLORS } from "../core/screen/theme";
import { addFieldShape } from "../ui/field-shapes";
import { addLabel } from "../ui/label";
import { paintTexture } from "../ui/paint-texture";
import { Pill } from "../ui/pill";
import { RoundedRectTextureCache } from "../ui/rounded-rect-texture-cache";
import { line, polygon } from "../ui/shapes";
import type { ImmortalDefinition } from "./immortal-catalogue";
import { addPortrait } from "./portrait";
import { SummonShield } from "./summon-shield";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT, SUMMON } = GameConfig;
/** The player stands in the middle of the screen. */
const MIDDLE = { x: WIDTH / 2, y: HEIGHT / 2 };
/**
 * addPortrait keeps large portraits at 240 too, so its own scale is 1 here. update sets the scale
 * outright, and a different side would be lost there.
 */
const PORTRAIT = { SIDE: 240, Y: 290 };
/**
 * Leaves 2 pixels at each end of the 200 wide frame.
 */
const BAR_LENGTH = 196;
const FLAG = { WIDTH: 60, HEIGHT: 80 };

/**
 * Called ahead of time and again by addBanner, which needs the "soul_flag" texture even if nothing
 * was prepared.
 */
function paintFlag(scene: Phaser.Scene): void {
  paintTexture(scene, "soul_flag", FLAG.WIDTH, FLAG.HEIGHT, (pen) => {
    // x and y by turns: the straight edge runs down the left from (3, 5) to (3, 75), and the tip
    // is at (50, 40).
    const cloth = [3, 5, 50, 40, 3, 75];
    polygon(pen, cloth, 0x4b0082, 0.9);
    line(pen, cloth, 2, UI_COLORS.THEME.GOLD);
  });
}

const addFrame = (scene: Phaser.Scene) =>
  RoundedRectTextureCache(scene, 200, 20, 5, 0x222222, 0.8, UI_COLORS.THEME.GOLD, 2).setOrigin(0.5);

const addSoulSign = (scene: Phaser.Scene) =>
  addLabel(scene, 22, 0, "魂", { size: "LG", bold: true, color: "#FFD700" });

/** Made while the player still searches: the call comes in the middle of play, and the font of its sign takes long. */
export function prepareSummonRite(scene: Phaser.Scene): void {
  // Sign and frame are wanted only for the work of making them, so they go at once. The flag is
  // just painted and leaves no object to destroy.
  inOwnFrame(scene, () => addSoulSign(scene).destroy());
  inOwnFrame(scene, () => paintFlag(scene));
  inOwnFrame(scene, () => addFrame(scene).destroy());
}

/** What is seen while a dead immortal answers the banner's call, and how it enters the player. */
export class SummonRite {
  private readonly shield: SummonShield;
  private readonly circle: Phaser.GameObjects.Container;
  /**
   * This and the next three stay undefined until their inOwnFrame callbacks have run, so whoever
   * uses them must allow for that.
   */
  private banner: Phaser.GameObjects.Container | undefined;
  private bar: Phaser.GameObjects.Container | undefined;
  private fill: Pill | undefined;
  private caption: Phaser.GameObjects.Text | undefined;
  private readonly portrait: Phaser.GameObjects.Image;
  private readonly color: number;

  constructor(
    private readonly scene: BattleScene,
    { id, appearance }: ImmortalDefinition,
  ) {
    // Must come before addCircle, which reads the colour from the instance.
    this.color = appearance.color;
    // Unseen until update raises its alpha, which is full at a progress of about 0.71 (1 / 1.4).
    this.portrait = addPortrait(scene, id, MIDDLE.x, PORTRAIT.Y, PORTRAIT.SIDE)
      .setDepth(LAYER.SUMMONED_IMMORTAL)
      .setAlpha(0);
    this.circle = this.addCircle();
    this.shield = new SummonShield(scene, MIDDLE, this.color);
    inOwnFrame(scene, () => {
      this.banner = this.addBanner();
    });
    inOwnFrame(scene, () => {
      this.bar = this.addBar();
    });
  }

  /** From 0 to 1. */
  update(progress: number): void {
    // Rounded up, so that 0 appears only at the very end: with 2.5 seconds left it says 3.
    const remaining = Math.ceil(((1 - progress) * SUMMON.SHIELD_DURATION) / 1000);
    this.shield.update(progress);
    this.fill?.setLength(BAR_LENGTH * progress);
    this.caption?.setText(translate("battle.summoningCountdown", { remaining }));
    // Out of the mist, and nearer all the time.
    this.portrait
      .setAlpha(Math.min(1, progress * 1.4))
      .setScale(0.8 + 0.25 * progress)
      .setY(PORTRAIT.Y - 6 * Math.sin(progress * Math.PI * 3));
  }

  /** The shield bursts, and the immortal goes into the player. */
  release(): void {
    const { scene, color, circle, portrait } = this;
    const { worldTweens: tweens } = scene;
    this.banner?.destroy();
    this.bar?.destroy();
    this.shield.shatter();

    // A fade-in still running would pull the alpha back up against the fade-out that follows.
    tweens.killTweensOf(circle);
    this.vanish(circle, { scale: 2, duration: 300, ease: "Quad.easeOut" });
    // MIDDLE supplies the x and y to move to, so the portrait shrinks into the player.
    this.vanish(portrait, { ...MIDDLE, scale: 0.15, duration: 350, ease: "Quad.easeIn" });
    const light = addFieldShape(scene, "disc", MIDDLE.x, MIDDLE.y, 40, color, 0.6).setDepth(
      LAYER.SUMMON_GLOW,
    );
    // Display size sets the end in pixels, whatever scale the shape starts with.
    this.vanish(light, { displayWidth: 320, displayHeight: 320, duration: 500, ease: "Power2" });
    const wave = addFieldShape(scene, "thinRing", MIDDLE.x, MIDDLE.y, 20).setDepth(LAYER.SUMMON_SHOCKWAVE);
    this.vanish(wave, { displayWidth: 300, displayHeight: 300, duration: 600, ease: "Quad.easeOut" });
    scene.cameras.main.flash(300, 255, 255, 255);
  }

  /** Moves something to its end and fades it out on the way. */
  private vanish(
    targets: Phaser.GameObjects.Image | Phaser.GameObjects.Container,
    motion: Omit<Phaser.Types.Tweens.TweenBuilderConfig, "targets">,
  ): void {
    // onComplete stands after the spread, so no motion can replace the step that destroys the
    // target.
    this.scene.worldTweens.add({ targets, alpha: 0, ...motion, onComplete: () => targets.destroy() });
  }

  private addCircle(): Phaser.GameObjects.Container {
    const { scene, color } = this;
    // addFieldShape takes the full width, hence twice the radius.
    const ring = (radius: number, alpha: number) =>
      addFieldShape(scene, "thinRing", 0, 0, 2 * radius, color, alpha);
    const star = scene.add.graphics();
    // Corners of a hexagon around the container's own middle, 60 degrees apart: point 0 is (50,
    // 0), point 1 about (25, 43).
    const point = (i: number) =>
      [50 * Math.cos((i * Math.PI) / 3), 50 * Math.sin((i * Math.PI) / 3)] as const;
    const dots = Array.from({ length: 6 }, (_, i) => {
      // Joining each corner to the next but one gives two crossed triangles, 0-2-4 and 1-3-5.
      // Points 6 and 7 need no wrapping, as the angle has simply gone round to 0 and 1.
      line(star, [...point(i), ...point(i + 2)], 1, color, 0.3);
      return addFieldShape(scene, "disc", ...point(i), 6, color, 0.6);
    });
    const circle = scene.add
      .container(MIDDLE.x, MIDDLE.y, [ring(60, 0.8), ring(40, 0.5), ring(20, 0.3), star, ...dots])
      .setDepth(LAYER.SUMMON_CIRCLE)
      .setAlpha(0);
    scene.worldTweens.add({ targets: circle, alpha: 0.7, duration: 500, ease: "Quad.easeOut" });
    // One full turn takes exactly as long as the shield lasts.
    scene.worldTweens.add({ targets: circle, angle: 360, duration: SUMMON.SHIELD_DURATION });
    return circle;
  }

  private addBanner(): Phaser.GameObjects.Container {
    const { scene } = this;
    paintFlag(scene);
    const pole = addFieldShape(scene, "pixel", 0, 10, 6, 0x8b4513, 1, 100);
    // The origin lies on the edge at the pole, so the scaleX tween moves only the free end, from
    // 60 pixels to 57 and back.
    const flag = scene.add.image(0, 0, "soul_flag").setOrigin(0, 0.5);
    const glyph = addSoulSign(scene);
    scene.worldTweens.add({
      targets: flag,
      scaleX: 0.95,
      duration: 500,
      yoyo: true,
      repeat: -1,
      ease: "Sine.easeInOut",
    });
    scene.worldTweens.add({ targets: glyph, alpha: 0.6, duration: 300, yoyo: true, repeat: -1 });
    return scene.add.container(MIDDLE.x, MIDDLE.y - 60, [pole, flag, glyph]).setDepth(LAYER.SUMMON_BANNER);
  }

  private addBar(): Phaser.GameObjects.Container {
    const { scene } = this;
    // Starts at the bar's left end, 98 pixels from the container's middle; update gives it up to
    // 196 in length.
    this.fill = new Pill(scene, -BAR_LENGTH / 2, 0, 16, 0x8844ff);
    // Stands until the first update puts the countdown in its place. It comes last in the
    // container, and so is drawn over frame and fill.
    this.caption = addLabel(scene, 0, 0, translate("battle.summoning"), { size: "XS", color: "#FFFFFF" });
    // Over the joystick, which stands wherever the thumb has left it.
    return scene.add
      .container(MIDDLE.x, 0.75 * HEIGHT, [addFrame(scene), this.fill, this.caption])
      .setDepth(LAYER.HUD);
  }

  /** For a battle that ends in the middle of it. */
  destroy(): void {
    this.shield.destroy();
    for (const part of [this.circle, this.banner, this.bar, this.portrait]) {
      if (!part) continue;
      // The circle may still be fading in or turning, and no tween should go on working on a
      // destroyed object.
      this.scene.worldTweens.killTweensOf(part);
      part.destroy();
    }
  }
}
