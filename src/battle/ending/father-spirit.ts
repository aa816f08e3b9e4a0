/*
 * Plays the father's visit over the halted battle and calls back once he has gone. Veil, light,
 * figure and motes come first, then a randomly picked speech is typed, a caption appears beneath
 * it, and all fades; each stage starts the next through a callback or a delay. Everything runs on
 * the scene's tweens, because the battle's own clock is held meanwhile. What is to leave together
 * is gathered in one list, while the veil is handed along separately since it fades more slowly.
 * The list is not emptied afterwards, so each visit needs a new instance.
 */
import type Phaser from "phaser";
import { LAYER } from "../../combat/layers";
import { GameConfig } from "../../core/config";
import { getDataText, getDataTextList } from "../../core/locale";
import { pick } from "../../core/random";
import { shakeCamera } from "../../core/screen/density";
import { buildTextStyle, FONT_SIZES } from "../../core/screen/theme";
import { addFieldShape } from "../../ui/field-shapes";
import { breakLines, measureWith } from "../../ui/wrap-text";
import type { BattleScene } from "../battle-scene";
import { later } from "./end-screens";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
const FIGURE_Y = 0.3 * HEIGHT;
const FIGURE_SIDE = 110;
const GOLD = 0xffd700;
const AMBER = 0xff8c00;
const CHARACTER_MS = 60;
const LINE_PAUSE_MS = 600;
const LINE_WIDTH = 320;
/** What he may say. Each is a scolding of four lines. */
const SPEECHES = ["set1", "set2", "set3", "set4", "set5"] as const;

/** The foster father comes once more, scolds, and gives what strength he has left. */
export class FatherSpirit {
  private readonly parts: Phaser.GameObjects.GameObject[] = [];

  constructor(private readonly scene: BattleScene) {}

  show(onDone: () => void): void {
    const { scene } = this;
    shakeCamera(scene.cameras.main, 300, 0.003);
    const veil = scene.add
      .rectangle(0, 0, WIDTH, HEIGHT, 0x000000)
      .setOrigin(0)
      .setDepth(LAYER.FATHER_VEIL)
      .setAlpha(0);
    scene.tweens.add({ targets: veil, alpha: 0.7, duration: 600 });
    this.addWash();
    this.addFigure();
    this.addMotes();
    later(scene, 1200, () =>
      this.speak((bottom) => {
        // The speech varies in length, so the caption's place can be told only from where the
        // words ended.
        this.announce(bottom + 30);
        later(scene, 2000, () => this.leave(veil, onDone));
      }),
    );
  }

  private addWash(): void {
    const wash = this.scene.add.graphics().setDepth(LAYER.FATHER_LIGHT).setAlpha(0);
    // Colours and alphas go by corner: top left, top right, bottom left, bottom right. Gold turns
    // to orange downwards while the light fades from left to right. Under the object's own alpha
    // of 0.4 it reaches at most 0.3 * 0.4 = 0.12.
    wash.fillGradientStyle(GOLD, GOLD, 0xffa500, 0xffa500, 0.3, 0, 0.3, 0).fillRect(0, 0, WIDTH, HEIGHT);
    this.scene.tweens.add({ targets: wash, alpha: 0.4, duration: 800 });
    this.parts.push(wash);
  }

  /** One arm is left to him, for scolding. */
  private addFigure(): void {
    const { scene } = this;
    const figure = scene.add.container(WIDTH / 2, FIGURE_Y + 5, [
      addFieldShape(scene, "glow", 0, 0, 180, AMBER, 0.5),
      scene.add.image(0, 0, "stranger_father").setDisplaySize(FIGURE_SIDE, FIGURE_SIDE),
    ]);
    figure.setDepth(LAYER.FATHER).setAlpha(0);
    scene.tweens.add({ targets: figure, alpha: 1, y: FIGURE_Y, duration: 1000 });
    // Waits until the entrance has ended, since both tweens move y. It repeats for ever and stops
    // only when `leave` kills it.
    scene.tweens.add({
      targets: figure,
      y: { from: FIGURE_Y, to: FIGURE_Y - 5 },
      delay: 1000,
      duration: 2000,
      yoyo: true,
      repeat: -1,
      ease: "Sine.easeInOut",
    });
    this.parts.push(figure);
  }

  private addMotes(): void {
    const { scene } = this;
    // The motes are placed around the container's own centre, so turning the container leads them
    // all around the figure.
    const circle = scene.add.container(WIDTH / 2, FIGURE_Y).setDepth(LAYER.FATHER_MOTES);
    for (let k = 0; k < 8; k++) {
      const angle = (k * Math.PI) / 4;
      // Eight steps of 45 degrees close the circle, with radii of 62, 66, 70 and 74 used twice.
      // The mote with k = 5 sits at 225 degrees and 66 units out.
      const radius = 62 + 4 * (k % 4);
      const mote = addFieldShape(
        scene,
        "glow",
        Math.cos(angle) * radius,
        Math.sin(angle) * radius,
        12,
        GOLD,
        0,
      );
      // They light up one after another; the last begins at 1300 ms and is done at 1800, long
      // before the farewell.
      scene.tweens.add({ targets: mote, alpha: 0.8, delay: 600 + 100 * k, duration: 500 });
      circle.add(mote);
    }
    scene.tweens.add({ targets: circle, rotation: Math.PI * 2, duration: 7854, repeat: -1 });
    this.parts.push(circle);
  }

  /** Calls back with the lower edge of his words. */
  private speak(onDone: (bottom: number) => void): void {
    // The whole speech is scheduled at once: `delay` is the start of the line at hand, and the
    // callbacks share `spoken`, which grows in the order they fall due.
    const { scene } = this;
    const style = buildTextStyle({
      fontSize: FONT_SIZES.SM,
      fontStyle: "bold",
      color: "#FFD700",
      stroke: "#000000",
      strokeThickness: 3,
      align: "center",
      lineSpacing: 6,
    });
    // Held by its upper edge, so the text grows downwards and never up into the figure.
    const label = scene.add
      .text(WIDTH / 2, FIGURE_Y + 60, "", style)
      .setOrigin(0.5, 0)
      .setDepth(LAYER.FATHER_WORDS);
    this.parts.push(label);
    const lines = getDataTextList("story", `fatherSpirit.${pick(SPEECHES)}`, "lines");
    // Broken before they are typed, so that no word jumps to the next line half-way.
    const measure = measureWith(label.context);
    let spoken = "";
    let delay = 0;
    for (const line of lines) {
      // Spreading splits by code point, so a character made of two code units is not torn apart.
      // The line breaks put in here are typed too, and each takes its turn of 60 ms.
      const characters = [...breakLines(line, LINE_WIDTH, measure, true).join("\n")];
      characters.forEach((character, index) => {
        later(scene, delay + index * CHARACTER_MS, () => {
          spoken += character;
          label.setText(spoken);
        });
      });
      // A line of 10 characters puts the next one 10 * 60 + 600 = 1200 ms later.
      delay += characters.length * CHARACTER_MS + LINE_PAUSE_MS;
      // Due just before the next line's first character, which then shows the break along with
      // itself. After the last line nothing redraws the label, so no empty line lowers its edge.
      later(scene, delay - 1, () => {
        spoken += "\n";
      });
    }
    // Measured only now, when the label has its full height.
    later(scene, delay + 1000, () => onDone(label.getBounds().bottom));
  }

  private announce(y: number): void {
    const { scene } = this;
    const style = buildTextStyle({
      fontSize: FONT_SIZES.SM,
      fontStyle: "bold",
      color: "#4ADE80",
      stroke: "#000000",
      strokeThickness: 2,
    });
    const caption = scene.add
      .text(WIDTH / 2, y, getDataText("story", "fatherSpirit", "caption"), style)
      .setOrigin(0.5)
      .setDepth(LAYER.FATHER_WORDS)
      .setAlpha(0);
    // Rises by 10 units, so it comes to rest 20 below the speech.
    scene.tweens.add({ targets: caption, alpha: 1, y: "-=10", duration: 500 });
    this.parts.push(caption);
  }

  private leave(veil: Phaser.GameObjects.Rectangle, onDone: () => void): void {
    const { scene, parts } = this;
    // Outlasts the rest by 400 ms, so the battle already goes on while the last of the dark lifts.
    scene.tweens.add({ targets: veil, alpha: 0, duration: 1200, onComplete: () => veil.destroy() });
    // Has to come before the fade is added, or it would kill that as well. It ends the endless
    // hovering and turning.
    scene.tweens.killTweensOf(parts);
    scene.tweens.add({
      targets: parts,
      alpha: 0,
      duration: 800,
      // One tween serves all the parts, so this runs once for them together.
      onComplete: () => {
        for (const part of parts) part.destroy();
        onDone();
      },
    });
  }
}
