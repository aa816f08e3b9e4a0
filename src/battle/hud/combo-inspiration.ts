/*
 * Plays a short scripted animation at a given point: the screen dims, a faint bulb appears, flares
 * up with sound, vibration and sparks, pulses, then rises and fades. The constructor builds the
 * parts almost wholly transparent, and play schedules the steps, each of which starts tweens on
 * the shared dimmer, glow, bulb or container. An instance is good for one run, since the last step
 * destroys it. Calling destroy earlier cancels the remaining steps, and onDone is then not called.
 */
import type Phaser from "phaser";
import { LAYER } from "../../combat/layers";
import { audioSystem } from "../../core/audio/audio-system";
import { GameConfig } from "../../core/config";
import { translate } from "../../core/locale";
import { pick, random } from "../../core/random";
import { after } from "../../core/time";
import { hapticService } from "../../platform/haptic-service";
import { addFieldShape } from "../../ui/field-shapes";
import { addLabel, outline } from "../../ui/label";
import type { BattleScene } from "../battle-scene";
import { addLightBulb } from "./light-bulb";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
const SPARKLES = 10;
const SPARKLE_COLORS = [0xffdd00, 0xffff88, 0xffaa00, 0xffffff];
const GLOW_RADIUS = 50;
/** Of the player's own. */
const VOLUME = 0.875;

/** Two skills have found each other: a light bulb, for less than two seconds of real time. */
export class ComboInspirationEffect {
  private readonly container: Phaser.GameObjects.Container;
  private readonly dimmer: Phaser.GameObjects.Image;
  private readonly glow: Phaser.GameObjects.Image;
  private readonly bulb: Phaser.GameObjects.Container;
  private readonly cancels: (() => void)[] = [];

  constructor(private readonly scene: BattleScene) {
    // Kept out of the container, which moves to the given point and later rises and shrinks, while
    // the veil must go on covering the screen.
    this.dimmer = addFieldShape(scene, "pixel", WIDTH / 2, HEIGHT / 2, WIDTH, 0x000000, 0, HEIGHT);
    this.dimmer.setDepth(LAYER.INSPIRATION_VEIL);
    this.glow = addFieldShape(scene, "glow", 0, 0, 2 * GLOW_RADIUS, 0xffdd00, 0);
    const words = addLabel(scene, 27, -7, translate("battle.inspiration"), {
      size: "MD",
      bold: true,
      color: "#FFD700",
      ...outline(4),
    }).setOrigin(0, 0.5);
    this.bulb = scene.add
      .container(0, 0, [addLightBulb(scene), words])
      .setAlpha(0)
      .setScale(0.4);
    this.container = scene.add.container(0, 0, [this.glow, this.bulb]).setDepth(LAYER.INSPIRATION);
  }

  play(x: number, y: number, onDone?: () => void): void {
    this.container.setPosition(x, y);
    this.move(this.dimmer, { alpha: 0.5, duration: 100 });
    this.move(this.bulb, { alpha: 0.3, scale: 0.7, duration: 120 });
    // The steps leave room for the tweens before them: the flare lasts 180 ms from 150 and ends at
    // 330, before the bulb settles at 350; the rise lasts 350 ms from 1300 and ends at 1650,
    // before the end at 1700.
    this.at(150, () => this.lightUp());
    this.at(350, () => this.move(this.bulb, { scale: 1, duration: 120, ease: "Quad.easeOut" }));
    this.at(600, () => this.pulse());
    this.at(1300, () => this.rise());
    this.at(1700, () => {
      this.destroy();
      onDone?.();
    });
  }

  /** By the wall clock: the battle's own may stand still meanwhile. */
  private at(ms: number, step: () => void): void {
    this.cancels.push(after(ms, step));
  }

  private move(
    target: Phaser.GameObjects.GameObject,
    motion: Omit<Phaser.Types.Tweens.TweenBuilderConfig, "targets">,
  ): void {
    // An unfinished tween would go on writing the same properties as the new one. Killing it also
    // stops properties the new motion does not name, so those stay where they were.
    this.scene.tweens.killTweensOf(target);
    this.scene.tweens.add({ targets: target, ...motion });
  }

  private lightUp(): void {
    const { glow, bulb, scene } = this;
    audioSystem.playSFXIfExists("sfx_inspiration", VOLUME * audioSystem.getSFXVolume());
    hapticService.trigger("success");
    this.move(bulb, { alpha: 1, scale: 1.3, duration: 180, ease: "Back.easeOut" });
    // The tween below reads the scale already reduced here, so the glow grows from 0.6 to 3 * 0.6
    // = 1.8 times its first size.
    glow.setAlpha(1).setScale(0.6 * glow.scale);
    this.move(glow, { alpha: 0.35, scale: 3 * glow.scale, duration: 350, ease: "Quad.easeOut" });
    scene.cameras.main.flash(150, 255, 255, 220, false);
    for (let i = 0; i < SPARKLES; i++) this.addSparkle(i);
  }

  private addSparkle(index: number): void {
    // Ten sparks stand 36 degrees apart, and each strays by at most 0.2 radians, about 11 degrees,
    // so neighbours never change places.
    const angle = (index / SPARKLES) * 2 * Math.PI + (random() - 0.5) * 0.4;
    const distance = 25 + 30 * random();
    const spark = addFieldShape(this.scene, "spark", 0, 0, 2 * (2 + 3 * random()), pick(SPARKLE_COLORS));
    // Index 1 lies between the glow and the bulb, so sparks fly out from behind the bulb.
    this.container.addAt(spark, 1);
    this.scene.tweens.add({
      targets: spark,
      x: Math.cos(angle) * distance,
      y: Math.sin(angle) * distance - 20,
      alpha: 0,
      scale: 0.2 * spark.scale,
      duration: 450 + 200 * random(),
      ease: "Quad.easeOut",
      onComplete: () => spark.destroy(),
    });
  }

  private pulse(): void {
    // Three swings there and back take 1200 ms and would last until 1800; destroy cuts them off at
    // 1700.
    const swing = { duration: 200, yoyo: true, repeat: 2, ease: "Sine.easeInOut" };
    this.move(this.bulb, { scale: 1.08, ...swing });
    this.move(this.glow, { alpha: 0.6, ...swing });
  }

  private rise(): void {
    const { container, dimmer } = this;
    this.move(container, { y: "-=35", alpha: 0, scale: 0.4, duration: 350, ease: "Quad.easeIn" });
    this.move(dimmer, { alpha: 0, duration: 300 });
  }

  destroy(): void {
    for (const cancel of this.cancels.splice(0)) cancel();
    // Sparks still in flight are found through the container's list, so their tweens stop before
    // the container destroys them.
    const parts = [this.container, this.dimmer, this.bulb, ...this.container.list];
    this.scene.tweens.killTweensOf(parts);
    this.dimmer.destroy();
    this.container.destroy();
  }
}
