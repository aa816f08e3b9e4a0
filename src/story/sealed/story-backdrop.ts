/*
 * Paints what stands behind a story scene and keeps it moving: a tinted ground, a pulsing glow,
 * falling motes, and two lights that are played on request. The constructor starts the endless
 * motion, and from then on callers only turn the ground to another background's colours or ask for
 * a light. The ground's present colour is kept as state, so a turn that interrupts another goes on
 * from the shade in view without a jump.
 */
import Phaser from "phaser";
import { GameConfig } from "../../core/config";
import { UI_COLORS } from "../../core/screen/theme";
import { around, between, oneOf } from "../../effects/flicker";
import { addFieldShape } from "../../ui/field-shapes";
import type { StoryBackground } from "./backgrounds";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
/** A shaken view shows a little of what lies outside. */
const MARGIN = 20;
const MOTES = { count: 15, colors: [0x9966ff, 0x6633cc, 0x8855ee, 0x7744dd] };
const AURA = { color: 0x9966ff, reach: 0.4 * Math.min(WIDTH, HEIGHT) };

const colorOf = (text: string): number => Phaser.Display.Color.HexStringToColor(text).color;

/**
 * Share runs from 0 to 1 and becomes a step out of 100. Channels come back as fractions and are
 * rounded before packing: black to white at 0.5 gives 127.5 a channel, so 128 and 0x808080.
 */
function blend(from: number, to: number, share: number): number {
  const [start, end] = [Phaser.Display.Color.ValueToColor(from), Phaser.Display.Color.ValueToColor(to)];
  const { r, g, b } = Phaser.Display.Color.Interpolate.ColorWithColor(start, end, 100, 100 * share);
  return Phaser.Display.Color.GetColor(Math.round(r), Math.round(g), Math.round(b));
}

/** What lies behind the words: the ground, its breath, dust in the air, and light that comes and goes. */
export class StoryBackdrop {
  private readonly ground: Phaser.GameObjects.Image;
  private readonly breath: Phaser.GameObjects.Image;
  /**
   * The ground's colour at this moment, also halfway through a turn. It must change together with
   * the ground's tint.
   */
  private shown: number;
  private turn: Phaser.Tweens.Tween | undefined;
  private aura: Phaser.GameObjects.Image[] = [];
  private flash: Phaser.GameObjects.Image | undefined;

  constructor(
    private readonly scene: Phaser.Scene,
    { color, symbolColor }: StoryBackground,
  ) {
    this.shown = color;
    this.ground = this.addCover(color);
    this.breath = addFieldShape(
      scene,
      "glow",
      WIDTH / 2,
      0.42 * HEIGHT,
      900,
      colorOf(symbolColor),
      0.05,
      1100,
    );
    scene.tweens.add({
      targets: this.breath,
      alpha: 0.12,
      duration: 4500,
      yoyo: true,
      repeat: -1,
      ease: "Sine.easeInOut",
    });
    for (let mote = 0; mote < MOTES.count; mote++) this.addMote();
  }

  /**
   * Centred and 2 * MARGIN larger each way, so 20 pixels stick out past every edge of the view.
   */
  private addCover(color: number): Phaser.GameObjects.Image {
    const [width, height] = [WIDTH + 2 * MARGIN, HEIGHT + 2 * MARGIN];
    return addFieldShape(this.scene, "pixel", WIDTH / 2, HEIGHT / 2, width, color, 1, height);
  }

  turnTo({ color, symbolColor, transitionMs }: StoryBackground): void {
    const from = this.shown;
    // Two running turns would both tint the ground on each frame. A removed tween doesn't complete
    // either, so a turn cut short leaves the glow's colour alone.
    this.turn?.remove();
    this.turn = this.scene.tweens.addCounter({
      duration: transitionMs,
      ease: "Sine.easeInOut",
      onUpdate: (_tween, { value }) => {
        // Blends from the colour at the start of the turn, not from the last frame's, so the steps
        // don't add up.
        this.shown = blend(from, color, value ?? 1);
        this.ground.setTint(this.shown);
      },
      onComplete: () => this.breath.setTint(colorOf(symbolColor)),
    });
  }

  private addMote(): void {
    const { scene } = this;
    const alpha = between(0.3, 0.7);
    const mote = addFieldShape(
      scene,
      "dot",
      between(0, WIDTH),
      between(-HEIGHT, HEIGHT),
      2 * between(2, 5),
      oneOf(MOTES.colors),
      alpha,
    );
    // One fall, which starts the next when it ends. The target x is reckoned from where the mote
    // is now, so it has to be placed before this is called. Setting alpha again undoes the last
    // fall's fading: 0.5 sinks to 0.15 on the way down.
    const drift = (delay: number): void => {
      scene.tweens.add({
        targets: mote.setAlpha(alpha),
        x: mote.x + around(30),
        y: HEIGHT + 20,
        alpha: 0.3 * alpha,
        delay,
        duration: between(8000, 15_000),
        ease: "Sine.easeInOut",
        onComplete: () => {
          mote.setPosition(between(0, WIDTH), between(-50, -10));
          drift(0);
        },
      });
    };
    drift(between(0, 5000));
  }

  play(light: "burst" | "aura"): void {
    if (light === "burst") this.burst();
    else this.showAura();
  }

  private burst(): void {
    const { scene } = this;
    this.flash?.destroy();
    const flash = addFieldShape(scene, "glow", WIDTH / 2, 0.4 * HEIGHT, 2 * HEIGHT, UI_COLORS.THEME.GOLD, 0)
      .setBlendMode(Phaser.BlendModes.ADD)
      .setDepth(40);
    // The tween below ends its own flash through the local constant. Through the field, an older
    // burst could destroy a newer one's flash.
    this.flash = flash;
    scene.tweens.add({
      targets: flash,
      alpha: 0.6,
      duration: 200,
      yoyo: true,
      ease: "Sine.easeInOut",
      onComplete: () => flash.destroy(),
    });
  }

  /** A glow in each corner, until the story ends. */
  private showAura(): void {
    const { scene } = this;
    // The old tween repeats forever, so it has to be stopped before its images are destroyed.
    scene.tweens.killTweensOf(this.aura);
    for (const corner of this.aura) corner.destroy();
    this.aura = [0, WIDTH].flatMap((x) =>
      [0, HEIGHT].map((y) => addFieldShape(scene, "glow", x, y, 2 * AURA.reach, AURA.color, 0.4)),
    );
    scene.tweens.add({
      targets: this.aura,
      alpha: 0.15,
      duration: 2000,
      yoyo: true,
      repeat: -1,
      ease: "Sine.easeInOut",
    });
  }
}
