/*
 * Shows three centred lines by the thing the player is near: a hint, the reaction's title and its
 * text. Each call of `show` gives back the place held before, puts the block above or below the
 * thing, and displays it only if no other words are there. While displayed it holds that place, so
 * that other words can keep clear of it.
 */
import type Phaser from "phaser";
import type { BattleScene } from "../../battle/battle-scene";
import { LAYER } from "../../combat/layers";
import { boxAbout, HERO, isOn, MovingPlace } from "../../combat/words/places";
import { GameConfig } from "../../core/config";
import { translate } from "../../core/locale";
import { addLabel, outline } from "../../ui/label";
import { onChange } from "../../ui/on-change";
import { OPPORTUNITY_VISUALS } from "./opportunity-catalogue";
import type { OpportunityObject } from "./opportunity-object";
import { reactionWords } from "./reaction-words";

const { GAME_WIDTH: WIDTH } = GameConfig;
const LINE_HEIGHT = 18;
const MARGIN = 8;

/** What the immortal would do with the thing that the player comes near. */
export class OpportunityLabel {
  private readonly root: Phaser.GameObjects.Container;
  private readonly lines: readonly [Phaser.GameObjects.Text, Phaser.GameObjects.Text];
  private readonly write = onChange((object: OpportunityObject) => this.writeFor(object));
  /** Nobody thinks or counts over it. */
  private readonly place = new MovingPlace();
  private width = 0;

  constructor(private readonly scene: BattleScene) {
    // Row 0 is the title at the block's middle, with the hint one line above it and the text one
    // below.
    const addLine = (row: number, color: string, size: "XS" | "SM", text = "") =>
      addLabel(scene, 0, row * LINE_HEIGHT, text, { size, color, bold: size === "SM", ...outline(3) });
    const hint = addLine(-1, "#FFD700", "XS", translate("opportunity.hint.approaching")).setAlpha(0.75);
    this.lines = [addLine(0, "#FFE066", "SM"), addLine(1, "#E8E8E8", "XS").setAlpha(0.9)];
    this.root = scene.add
      .container(0, 0, [hint, ...this.lines])
      .setDepth(LAYER.OPPORTUNITY_WORDS)
      .setVisible(false);
  }

  /**
   * Also measures the wider of the two lines, which `show` needs for its box. Without an immortal
   * the texts and the width stay as they were.
   */
  private writeFor({ type }: OpportunityObject): void {
    const immortalClass = this.scene.hooks.getCurrentImmortalClass();
    if (!immortalClass) return;
    const { title, text } = reactionWords(type, immortalClass);
    this.lines[0].setText(title);
    this.lines[1].setText(text);
    this.width = Math.max(...this.lines.map(({ width }) => width));
  }

  /** Above the thing, or below while the hero stands there. */
  show(object: OpportunityObject | undefined): void {
    const { place, root, scene } = this;
    // Before the question whether the place is free, or the label would be blocked by its own box
    // from the last call. It also comes before the early return, so a hidden label holds nothing.
    place.free();
    if (!object) {
      root.setVisible(false);
      return;
    }
    this.write(object);
    const { x, y } = scene.hooks.worldToScreen(object.worldX, object.worldY);
    // For a chest of size 32 the block's middle lies 68 pixels away.
    const away = OPPORTUNITY_VISUALS[object.type].size + 2 * LINE_HEIGHT;
    const edge = this.width / 2 + MARGIN;
    // Keeps the whole block on the screen: at a width of 100 the middle never comes nearer than 58
    // to either side.
    const atX = Math.max(edge, Math.min(WIDTH - edge, x));
    const size = [this.width, 3 * LINE_HEIGHT] as const;
    const atY = isOn(HERO, atX, y - away, ...size) ? y + away : y - away;
    const isFree = scene.words.isFree(atX, atY, ...size);
    if (isFree) place.take(boxAbout(atX, atY, ...size));
    // Fades in with the approach, from 0 at the hint's range to 1 at a touch.
    root.setVisible(isFree).setPosition(atX, atY).setAlpha(object.nearness);
  }

  destroy(): void {
    // The place is held outside the container, so destroying that alone would leave it taken.
    this.place.free();
    this.root.destroy();
  }
}
