/*
 * Builds the overlay on which a meeting with an immortal plays out. The constructor makes the
 * backdrop, the drifting motes, the portrait, the title and the quote, and hangs them in one
 * container that starts at alpha 0, so nothing shows before fadeIn. What addRest brings depends on
 * the intro's kind: a story with two ways to call close, or a progress line and a notice, with no
 * control to end it. Parts share the root's alpha and end with it, but their tweens belong to the
 * scene, so destroy has to stop those itself.
 */
import type Phaser from "phaser";
import { LAYER } from "../combat/layers";
import { GameConfig } from "../core/config";
import { translate } from "../core/locale";
import { randomBetween } from "../core/random";
import { colorToHex, UI_COLORS } from "../core/screen/theme";
import { Button } from "../ui/button";
import { addFieldShape } from "../ui/field-shapes";
import { fitText } from "../ui/fit-text";
import { addLabel, outline } from "../ui/label";
import { onClick } from "../ui/press";
import { RoundedRectTextureCache } from "../ui/rounded-rect-texture-cache";
import { wrapAt } from "../ui/wrap-text";
import type { ImmortalDefinition } from "./immortal-catalogue";
import type { BriefIntro, FullIntro } from "./intro-words";
import { addPortrait } from "./portrait";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
const MIDDLE = WIDTH / 2;
/** Behind the words. */
const PORTRAIT = { SIDE: 240, SCALE: 1.5, ALPHA: 0.4 };
/**
 * Lore line i starts to appear at BEGIN_MS + LINE_MS * i: the first after 300 ms, the third after
 * 1000 ms.
 */
const LORE = { WIDTH: 0.85 * WIDTH, PADDING: 14, GAP: 8, BEGIN_MS: 300, LINE_MS: 350 };
const MOTES = 14;
const GOLD = colorToHex(UI_COLORS.THEME.GOLD);

/** What is seen of a meeting: the immortal out of the dark, its name, its first words, and its story. */
export class IntroCard {
  readonly root: Phaser.GameObjects.Container;
  /** What stands below the first words comes a frame later: all of it at once would hold up the game. */
  readonly addRest: () => void;

  constructor(
    private readonly scene: Phaser.Scene,
    immortal: ImmortalDefinition,
    intro: FullIntro | BriefIntro,
    private readonly close: () => void,
  ) {
    const ground = scene.add.rectangle(0, 0, WIDTH, HEIGHT, 0x111122, 0.92).setOrigin(0);
    // Taps end here, also on a shaken screen's edge; the field below isn't ready for them.
    const shield = scene.add.zone(MIDDLE, HEIGHT / 2, 2 * WIDTH, 2 * HEIGHT).setInteractive();
    const title = addLabel(scene, MIDDLE, 0.18 * HEIGHT, intro.title, {
      size: "XXL",
      bold: true,
      color: GOLD,
      ...outline(4),
    });
    const quote = addLabel(scene, MIDDLE, 0.28 * HEIGHT, intro.quote, {
      size: "MD",
      color: "#CCCCCC",
      fontStyle: "italic",
      align: "center",
      lineSpacing: 4,
      wordWrap: wrapAt(0.8 * WIDTH),
      ...outline(2),
    });
    // Children are drawn in the order they are added. The shield has to come before the buttons of
    // addRest: lying above them, it would take their taps.
    this.root = scene.add
      .container(0, 0, [ground, shield, ...this.addMotes(immortal.appearance.color)])
      .setDepth(LAYER.IMMORTAL_INTRO)
      .setAlpha(0);
    this.root.add([this.addFigure(immortal), fitText(title, WIDTH - 40), quote]);
    // The kind tells the two intros apart. Each call adds a new set of objects, so it is meant to
    // be called once.
    this.addRest = () => (intro.kind === "full" ? this.addStory(intro) : this.addProgress(intro));
  }

  /**
   * The portrait starts 16 pixels low and unseen, and reaches the middle 1150 ms later. It stops
   * at alpha 0.4, so the words drawn over it stay readable.
   */
  private addFigure(immortal: ImmortalDefinition): Phaser.GameObjects.Image {
    const { scene } = this;
    const portrait = addPortrait(scene, immortal.id, MIDDLE, HEIGHT / 2 + 16, PORTRAIT.SIDE)
      .setScale(PORTRAIT.SCALE)
      .setAlpha(0);
    // It has just gone into the player: here it comes back out of the dark.
    scene.tweens.add({
      targets: portrait,
      alpha: PORTRAIT.ALPHA,
      y: HEIGHT / 2,
      delay: 250,
      duration: 900,
      ease: "Sine.easeOut",
    });
    return portrait;
  }

  /** Embers of the immortal's colour, which rise for as long as the card is up. */
  private addMotes(color: number): Phaser.GameObjects.Image[] {
    return Array.from({ length: MOTES }, () => {
      const x = randomBetween(20, WIDTH - 20);
      const y = randomBetween(0.3 * HEIGHT, HEIGHT);
      const mote = addFieldShape(this.scene, "glow", x, y, randomBetween(4, 10), color, 0);
      // With yoyo and repeat -1 this tween never ends by itself: a mote at y 600 with a rise of
      // 100 goes to 500 and back until destroy kills it. The random delay keeps the motes out of
      // step.
      this.scene.tweens.add({
        targets: mote,
        y: y - randomBetween(80, 200),
        alpha: { from: 0, to: randomBetween(0.3, 0.8) },
        duration: randomBetween(1600, 3200),
        delay: randomBetween(0, 1500),
        yoyo: true,
        repeat: -1,
        ease: "Sine.easeInOut",
      });
      return mote;
    });
  }

  private addStory({ lore }: FullIntro): void {
    const { scene, root, close } = this;
    // Without this check an empty story would still draw a box: 2 * 14 of padding less one gap of
    // 8 makes 20 pixels.
    if (lore.length > 0) this.addLore(lore);
    const start = new Button(scene, {
      x: MIDDLE,
      y: 0.78 * HEIGHT,
      width: 160,
      height: 44,
      text: translate("immortalIntro.beginJourney"),
      bold: true,
      bgColor: 0x4a1d86,
      onClick: close,
    });
    const skip = addLabel(scene, MIDDLE, 0.88 * HEIGHT, translate("buttons.skip"), {
      size: "BASE",
      color: "#888888",
    });
    // The label alone would be a small target, so an unseen zone of 120 by 44 around it takes the
    // tap.
    const skipArea = scene.add.zone(MIDDLE, skip.y, 120, 44).setInteractive({ useHandCursor: true });
    onClick(skipArea, close);
    root.add([start.container, skip, skipArea]);
  }

  /** The lines come one after the other, as somebody would tell them. */
  private addLore(lore: readonly string[]): void {
    const { scene } = this;
    const lines = lore.map((text) =>
      addLabel(scene, 0, 0, text, {
        size: "SM",
        color: "#CCCCCC",
        align: "center",
        wordWrap: wrapAt(LORE.WIDTH - 40),
      }).setOrigin(0.5, 0),
    );
    // Heights are known only once the labels are wrapped, so they are made at 0, 0 and placed
    // later. Three lines of 20 give 28 + 60 + 16 = 104, and stand at 14, 42 and 70.
    const height =
      2 * LORE.PADDING + lines.reduce((sum, line) => sum + line.height, 0) + LORE.GAP * (lines.length - 1);
    const box = RoundedRectTextureCache(scene, LORE.WIDTH, height, 8, 0x111133, 0.6).setOrigin(0.5, 0);
    const panel = scene.add.container(MIDDLE, (HEIGHT - height) / 2, [box, ...lines]);
    let y = LORE.PADDING;
    lines.forEach((line, i) => {
      line.setY(y).setAlpha(0);
      y += line.height + LORE.GAP;
      scene.tweens.add({
        targets: line,
        alpha: 1,
        duration: 400,
        delay: LORE.BEGIN_MS + LORE.LINE_MS * i,
        ease: "Quad.easeOut",
      });
    });
    this.root.add(panel);
  }

  private addProgress({ progress }: BriefIntro): void {
    const { scene, root } = this;
    if (progress) {
      const label = addLabel(scene, MIDDLE, 0.38 * HEIGHT, progress, {
        size: "SM",
        color: GOLD,
        fontStyle: "italic",
      });
      root.add(fitText(label, WIDTH - 40));
    }
    // This is text only: no timer runs here, so whoever shows the card has to end it.
    const countdown = translate("immortalIntro.autoStart");
    root.add(addLabel(scene, MIDDLE, 0.75 * HEIGHT, countdown, { size: "BASE", color: "#666666" }));
  }

  fadeIn(duration: number): void {
    this.scene.tweens.add({ targets: this.root, alpha: 1, duration, ease: "Quad.easeOut" });
  }

  /**
   * The faded card still exists and still holds its shield until destroy is called. If destroy
   * comes first, it kills this tween and onEnd isn't called.
   */
  fadeOut(duration: number, onEnd: () => void): void {
    this.scene.tweens.add({ targets: this.root, alpha: 0, duration, ease: "Quad.easeIn", onComplete: onEnd });
  }

  /**
   * The parts are collected before the root goes, since destroying a container empties it. The
   * search goes one level down, enough for the lore lines inside their panel; a tweened object
   * nested deeper would be missed.
   */
  destroy(): void {
    const parts = this.root.getAll();
    const nested = parts.flatMap((part) =>
      "list" in part ? (part.list as Phaser.GameObjects.GameObject[]) : [],
    );
    this.scene.tweens.killTweensOf([this.root, ...parts, ...nested]);
    this.root.destroy();
  }
}
