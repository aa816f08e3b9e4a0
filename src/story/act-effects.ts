/*
 * Plays the effect that goes with a story act: motes of light, a red flash with shaking, or a glow
 * along the edges. play() picks one by its type, and later steps go through after(), which records
 * each timer so that halt() can drop those still to come. What an effect draws is kept in two
 * lists, one for motes and one for edge frames, and clear() empties both. The owner has to call
 * clear() before the scene goes, because the green frame's tween never ends by itself.
 */
import Phaser from "phaser";
import { GameConfig } from "../core/config";
import { pick, randomBetween, randomInt } from "../core/random";
import { UI_COLORS } from "../core/screen/theme";
import { CameraEffects } from "../effects/camera-effects";
import { addEdgeFrame } from "../effects/edge-frame";
import { addFieldShape } from "../ui/field-shapes";
import type { ActEffectType } from "./story-act";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
const { GOLD, PURPLE, BLUE, GREEN } = UI_COLORS.THEME;
const DEPTH = 50;
const PARTICLES = 35;

type Shown = Phaser.GameObjects.GameObject;

/** What happens on the screen while a story is told. */
export class ActEffects {
  private readonly camera: CameraEffects;
  private shown: Shown[] = [];
  private glow: Shown[] = [];
  private timers: Phaser.Time.TimerEvent[] = [];

  constructor(private readonly scene: Phaser.Scene) {
    this.camera = new CameraEffects(scene);
  }

  play(type: ActEffectType): void {
    // A type that matches none of the three, such as "none", does nothing.
    if (type === "particles_gather_fade") this.gatherLight();
    else if (type === "shake_flash") this.strike();
    else if (type === "glow_pulse") this.pulse();
  }

  /** Motes of light gather above the middle of the screen, and scatter. */
  private gatherLight(): void {
    const { scene } = this;
    const motes = Array.from({ length: PARTICLES }, (_, k) => {
      const mote = addFieldShape(
        scene,
        "glow",
        randomInt(40, WIDTH - 40),
        randomInt(40, HEIGHT - 40),
        randomBetween(10, 26),
        pick([GOLD, PURPLE, BLUE]),
        0,
      )
        .setDepth(DEPTH)
        .setBlendMode(Phaser.BlendModes.ADD);
      // Each mote sets out 25 ms after the one before it, so the last one, k = 34, starts at 850
      // ms.
      scene.tweens.add({
        targets: mote,
        x: WIDTH / 2 + randomInt(-25, 25),
        y: 0.3 * HEIGHT + randomInt(-25, 25),
        alpha: 0.8,
        delay: 25 * k,
        duration: 1500,
        ease: "Quad.easeIn",
      });
      return mote;
    });
    this.shown.push(...motes);
    this.after(1800, () => {
      motes.forEach((mote, k) => {
        scene.tweens.add({
          targets: mote,
          x: mote.x + randomInt(-60, 60),
          y: mote.y + randomInt(-60, 60),
          alpha: 0,
          scale: 0,
          delay: 8 * k,
          duration: 800,
          ease: "Quad.easeOut",
          // The mote stays listed in shown until clear(); destroying a Phaser object a second time
          // does nothing.
          onComplete: () => mote.destroy(),
        });
      });
    });
  }

  private strike(): void {
    this.camera.flash(0xff2200, 400, 0.6);
    this.camera.shake(0.015, 600);
    this.after(200, () => this.camera.edgeFlash(0xff0000, 500, 0.4));
  }

  /** The edges of the screen breathe between violet and green. */
  private pulse(): void {
    // The same effect can be played again within one act. Without this, a second pair of frames
    // would lie over the first.
    this.forget(this.glow);
    const { scene } = this;
    const violet = addEdgeFrame(scene, PURPLE, 0.16, 60, DEPTH - 10).setAlpha(0);
    const green = addEdgeFrame(scene, GREEN, 0.16, 60, DEPTH - 10).setAlpha(0);
    this.glow = [violet, green];
    scene.tweens.add({ targets: violet, alpha: 1, duration: 600 });
    // The delay equals the violet frame's fade-in, so green starts once violet is full. Violet
    // then stays, and green covers and uncovers it, 3 seconds for each breath.
    scene.tweens.add({
      targets: green,
      alpha: 1,
      delay: 600,
      duration: 1500,
      yoyo: true,
      repeat: -1,
      ease: "Sine.easeInOut",
    });
  }

  private after(ms: number, callback: () => void): void {
    this.timers.push(this.scene.time.delayedCall(ms, callback));
  }

  private forget(objects: Shown[]): void {
    // Tweens go first, or they would go on changing objects that are already destroyed.
    this.scene.tweens.killTweensOf(objects);
    for (const object of objects) object.destroy();
    // Emptied in place, so the field that was passed in is empty as well.
    objects.length = 0;
  }

  /** What was still to come doesn't; what is there stays until the act ends. */
  halt(): void {
    // remove() without an argument drops a timer without running its callback. Running tweens are
    // left alone.
    for (const timer of this.timers) timer.remove();
    this.timers = [];
  }

  clear(): void {
    this.halt();
    this.forget(this.shown);
    this.forget(this.glow);
  }
}
