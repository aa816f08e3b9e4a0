import type Phaser from "phaser";
import type { BattleScene } from "../battle/battle-scene";
import { eventBus } from "../core/bus/event-bus";
import { GameEvents } from "../core/bus/game-events";
import { GameConfig } from "../core/config";
import { getDataText } from "../core/locale";
import { colorToHex, UI_COLORS } from "../core/screen/theme";
import { gameState } from "../core/state/game-state";
import { isImmortalId } from "../immortals/immortal-catalogue";
import { addPortrait } from "../immortals/portrait";
import { addFieldShape } from "../ui/field-shapes";
import { fitText } from "../ui/fit-text";
import { addLabel, outline } from "../ui/label";
import { paintTexture } from "../ui/paint-texture";
import { RoundedRectTextureCache } from "../ui/rounded-rect-texture-cache";
import { disc, ellipse, type Pen, polygon, ring } from "../ui/shapes";
import { breakLines } from "../ui/wrap-text";
import type { BossDialoguePayload } from "./boss-events";
import { BOSS_LAYER } from "./boss-layers";
import { entriesOf, type SpokenEntry } from "./dialogue-rules";

const { GAME_WIDTH: SCREEN_WIDTH, GAME_HEIGHT: SCREEN_HEIGHT } = GameConfig;
const { GOLD, PURPLE } = UI_COLORS.THEME;
const WIDTH = 320;
const HEIGHT = 80;
const PADDING = 12;
const TEXT_LEFT = -WIDTH / 2 + 75;
const TEXT_WIDTH = WIDTH - 90;
const DISPLAY_TIME = 3000;
const LETTER_MS = 30;
const LIE = { COLOR: 0xaa4488, LETTER_MS: 25 };
const PORTRAIT = 64;
const PORTRAIT_X = -WIDTH / 2 + 37;

/** The box in which bosses and the dead talk to each other over the fight, one line at a time. */
export class BossDialogueUI {
  private readonly box: Phaser.GameObjects.Container;
  private readonly speaker: Phaser.GameObjects.Text;
  private readonly line: Phaser.GameObjects.Text;
  private readonly fox: Phaser.GameObjects.Image;
  private immortal: Phaser.GameObjects.Container | undefined;
  private back: Phaser.GameObjects.Image | undefined;
  private readonly queue: SpokenEntry[] = [];
  private readonly timers = new Set<Phaser.Time.TimerEvent>();
  private isShowing = false;

  constructor(private readonly scene: BattleScene) {
    paintTexture(scene, "foxPortrait", PORTRAIT, PORTRAIT, paintFox);
    this.speaker = addLabel(scene, TEXT_LEFT, 0, "", { size: "XS", bold: true, ...outline(0) }).setOrigin(0);
    this.line = addLabel(scene, TEXT_LEFT, 0, "", {
      size: "SM",
      color: colorToHex(UI_COLORS.TEXT.PRIMARY),
      lineSpacing: 2,
    }).setOrigin(0);
    this.fox = scene.add.image(PORTRAIT_X, 0, "foxPortrait");
    this.box = scene.add
      .container(SCREEN_WIDTH / 2, SCREEN_HEIGHT - 150, [this.fox, this.speaker, this.line])
      .setDepth(BOSS_LAYER.DIALOGUE)
      .setVisible(false);
    eventBus.on(GameEvents.BOSS_DIALOGUE, this.onDialogue);
    eventBus.on(GameEvents.BOSS_DEATH_START, this.onDeathStart);
  }

  /** The last words have a box of their own, and no other talks into them. */
  private readonly onDeathStart = (): void => {
    this.queue.length = 0;
    this.stopTimers();
    if (this.isShowing) this.hide();
  };

  private readonly onDialogue = (dialogue: BossDialoguePayload): void => {
    if (this.scene.bossDeathUI.isPlaying) return;
    this.queue.push(...entriesOf(dialogue));
    if (!this.isShowing) this.showNext();
  };

  private after(delay: number, callback: () => void): void {
    const timer = this.scene.time.delayedCall(delay, () => {
      this.timers.delete(timer);
      callback();
    });
    this.timers.add(timer);
  }

  private showNext(): void {
    const entry = this.queue.shift();
    if (!entry) {
      this.hide();
      return;
    }
    this.isShowing = true;
    this.show(entry);
    this.after(DISPLAY_TIME, () => this.showNext());
  }

  private show({ speaker, line, isImmortal, isLie }: SpokenEntry): void {
    const { scene, box } = this;
    this.speaker.setText(speaker).setColor(isImmortal ? colorToHex(GOLD) : "#FF8888");
    fitText(this.speaker, TEXT_WIDTH);
    this.showFace(speaker);
    this.layOut(line, isImmortal ? GOLD : isLie ? LIE.COLOR : PURPLE);
    scene.tweens.killTweensOf([box, this.line]);
    scene.tweens.add({
      targets: box.setVisible(true).setAlpha(0).setScale(0.9),
      alpha: 1,
      scale: 1,
      duration: 200,
      ease: "Back.easeOut",
    });
    this.type(isLie ? LIE.LETTER_MS : LETTER_MS);
    if (isLie)
      scene.tweens.add({
        targets: this.line.setX(TEXT_LEFT),
        x: TEXT_LEFT + 0.5,
        duration: 200,
        ease: "Sine.easeInOut",
        yoyo: true,
        repeat: 8,
      });
  }

  /** The immortal's own when they speak. */
  private showFace(speaker: string): void {
    const { scene, box, fox } = this;
    const id = gameState.battleState?.currentImmortal ?? "";
    const isTheirs = isImmortalId(id) && speaker === getDataText("immortals", id, "name");
    if (isTheirs && !this.immortal) {
      this.immortal = scene.add.container(PORTRAIT_X, 0, [
        addFieldShape(scene, "disc", 0, 0, 54, 0x0d0812),
        addPortrait(scene, id, 0, 0, 52),
        addFieldShape(scene, "thinRing", 0, 0, 56, GOLD),
      ]);
      box.add(this.immortal);
    }
    fox.setVisible(!isTheirs);
    this.immortal?.setVisible(isTheirs);
  }

  /** A long line makes the box taller, never the words smaller. */
  private layOut(line: string, color: number): void {
    // Broken into lines once: words mustn't jump while they appear.
    const measure = (part: string) => this.line.context.measureText(part).width;
    this.line.setText(breakLines(line, TEXT_WIDTH, measure).join("\n")).setX(TEXT_LEFT);
    const height = Math.max(HEIGHT, Math.ceil(2 * PADDING + 20 + this.line.height));
    this.back?.destroy();
    this.back = RoundedRectTextureCache(this.scene, WIDTH, height, 12, 0x1a1a2a, 0.95, color, 2, 0.8);
    this.box.addAt(this.back.setOrigin(0.5), 0);
    this.speaker.setY(-height / 2 + PADDING - 2);
    this.line.setY(-height / 2 + PADDING + 18);
  }

  /** The words appear letter by letter. */
  private type(letterMs: number): void {
    const { line, scene } = this;
    const letters = [...line.text];
    line.setText("");
    let shown = 0;
    const timer = scene.time.addEvent({
      delay: letterMs,
      repeat: letters.length - 1,
      callback: () => {
        shown += 1;
        line.setText(letters.slice(0, shown).join(""));
        if (shown >= letters.length) this.timers.delete(timer);
      },
    });
    this.timers.add(timer);
  }

  private hide(): void {
    this.isShowing = false;
    const { box, scene } = this;
    scene.tweens.add({
      targets: box,
      alpha: 0,
      scale: 0.9,
      duration: 200,
      ease: "Cubic.easeOut",
      onComplete: () => box.setVisible(false),
    });
  }

  private stopTimers(): void {
    for (const timer of this.timers) timer.remove();
    this.timers.clear();
  }

  destroy(): void {
    eventBus.off(GameEvents.BOSS_DIALOGUE, this.onDialogue);
    eventBus.off(GameEvents.BOSS_DEATH_START, this.onDeathStart);
    this.stopTimers();
    this.box.destroy();
  }
}

/** A white mask with red marks: the fox's face. */
function paintFox(pen: Pen): void {
  const x = PORTRAIT / 2;
  const y = PORTRAIT / 2 + 3;
  disc(pen, x, y - 3, 27, 0x3a2a4a);
  ring(pen, x, y - 3, 27, 2, 0xeeddee, 0.6);
  for (const side of [-1, 1]) {
    polygon(pen, [x + side * 17, y - 2, x + side * 15, y - 24, x + side * 2, y - 9], 0xeeddee);
    polygon(pen, [x + side * 14, y - 6, x + side * 13, y - 18, x + side * 6, y - 10], 0xb45c8c);
  }
  polygon(pen, [x - 17, y - 4, x + 17, y - 4, x + 11, y + 9, x, y + 20, x - 11, y + 9], 0xeeddee);
  ellipse(pen, x, y - 5, 34, 14, 0xeeddee);
  polygon(pen, [x, y - 12, x + 3, y - 7, x, y - 2, x - 3, y - 7], 0xb3264a);
  for (const side of [-1, 1]) {
    polygon(pen, [x + side * 4, y + 3, x + side * 13, y - 4, x + side * 10, y + 2], 0xa81c24);
    polygon(pen, [x + side * 5, y + 11, x + side * 12, y + 7, x + side * 7, y + 9], 0xb3264a);
  }
  polygon(pen, [x - 3, y + 13, x + 3, y + 13, x, y + 17], 0x1a0a22);
}
