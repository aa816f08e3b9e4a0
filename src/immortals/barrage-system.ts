/*
 * Sends an immortal's thoughts from right to left across the screen, more of them as spirit falls.
 * `setImmortal` has to come first: it fills the decks and starts a new pace. After that each
 * `update` moves the lines in flight, gives those that have left back to the pool, and asks the
 * pace whether another is due. `spawn` then draws the words, dresses a pooled text and looks for a
 * row among the lines that still stand in the way.
 */
import type Phaser from "phaser";
import type { BattleScene } from "../battle/battle-scene";
import { LAYER } from "../combat/layers";
import { GameConfig } from "../core/config";
import { GameLogger } from "../core/logger";
import { ObjectPool } from "../core/performance/object-pool";
import { randomBetween } from "../core/random";
import { buildTextStyle } from "../core/screen/theme";
import { gameState } from "../core/state/game-state";
import { BarragePace, type BarragePhase, findRow, LineDeck } from "./barrage-rules";
import { approvingLinesOf } from "./emotion-lines";
import { isImmortalId } from "./immortal-catalogue";
import { barrageLines } from "./immortal-words";
import { LoomingFigure } from "./looming-figure";
import { inKnownWords } from "./shown-name";

const log = GameLogger.create("BarrageSystem");
const WIDTH = GameConfig.GAME_WIDTH;
/**
 * With so many on screen a due line isn't lost: the pace holds it until one has left.
 */
const MOST_LINES = 12;
const MOODS = ["murmur", "nag", "bombard", "dying"] as const;
/** A line that has come this far leaves its row to others. */
const CLEARED = 0.35 * WIDTH;
/**
 * Pixels to either side of the row, and radians a millisecond: one swing takes 2π / 0.02, about
 * 314 ms.
 */
const TREMBLE = { HEIGHT: 2, PACE: 0.02 };

interface BarrageText {
  text: Phaser.GameObjects.Text;
  /** Pixels a second. */
  speed: number;
  /** Milliseconds of trembling; 0 for a calm line. */
  shakeTimer: number;
  /**
   * The row itself. A trembling text swings around it, so rows are compared by this and not by
   * `text.y`.
   */
  baseY: number;
}

/** The immortal's thoughts, which cross the screen. The weaker the player's spirit, the more there is of them. */
export class BarrageSystem {
  private readonly pool: ObjectPool<BarrageText>;
  private actives: BarrageText[] = [];
  /**
   * Empty until an immortal is set, which `update` takes as a sign to bring no new lines.
   */
  private decks = new Map<BarragePhase["phaseKey"], LineDeck>();
  private pace = new BarragePace();
  private approves = false;
  private immortalId = "";
  private figure: LoomingFigure | undefined;

  constructor(private readonly scene: BattleScene) {
    this.pool = new ObjectPool(
      (): BarrageText => ({
        text: this.createText(),
        speed: 0,
        shakeTimer: 0,
        baseY: 0,
      }),
      // An empty text keeps no large texture, and takes its next style for nothing.
      ({ text }) => text.setVisible(false).setText(""),
      8,
      20,
      ({ text }) => text.destroy(),
    );
  }

  private createText(): Phaser.GameObjects.Text {
    return this.scene.add.text(0, 0, "", buildTextStyle({})).setDepth(LAYER.THOUGHTS).setVisible(false);
  }

  setImmortal(immortalId: string): void {
    this.immortalId = immortalId;
    const lines = MOODS.map((mood) => [mood, barrageLines(immortalId, mood)] as const);
    const approving = approvingLinesOf(immortalId);
    // Warns when all four moods are empty. A single empty mood just stays silent, and approving
    // lines don't count here.
    if (lines.every(([, pool]) => pool.length === 0)) log.warn("找不到彈幕台詞:", immortalId);
    this.approves = approving.length > 0;
    this.decks = new Map(lines.map(([mood, pool]) => [mood, new LineDeck(pool)]));
    this.decks.set("positive", new LineDeck(approving));
    this.pace = new BarragePace();
    // The figure of the immortal before goes first, or two would loom at once.
    this.figure?.destroy();
    this.figure = isImmortalId(immortalId) ? new LoomingFigure(this.scene, immortalId) : undefined;
  }

  update(elapsedMs: number): void {
    // Lines move before anything else, so they drift on even without a battle, and a place freed
    // in this tick can be filled in it.
    this.actives = this.actives.filter((line) => {
      if (this.move(line, elapsedMs)) return true;
      this.pool.release(line);
      return false;
    });
    const battle = gameState.battleState;
    if (this.decks.size === 0 || !battle) return;
    const { playerSpirit, playerMaxSpirit } = battle;
    // As a share from 0 to 1: 30 of 100 gives 0.3, which already bombards. Without a maximum it
    // counts as full, which also avoids a division by zero.
    const spirit = playerMaxSpirit > 0 ? playerSpirit / playerMaxSpirit : 1;
    this.figure?.update(spirit, elapsedMs);
    const due = this.pace.update(spirit, elapsedMs, this.approves, this.actives.length < MOST_LINES);
    if (due) this.spawn(due);
  }

  private spawn({ phaseKey, fontSize, color, alpha, shake }: BarragePhase): void {
    // An empty deck gives nothing. The pace has started its next interval by then, so the turn is
    // skipped.
    const words = this.decks.get(phaseKey)?.draw();
    if (!words) return;
    const line = this.pool.acquire();
    line.text
      .setStyle(buildTextStyle({ stroke: "#000000", fontSize: `${fontSize}px`, color, strokeThickness: 2 }))
      .setText(inKnownWords(this.immortalId, words));
    // Read after style and words are set, since both decide how high the text is.
    const { height } = line.text;
    // Lines whose right edge has passed the cleared mark no longer block their row, though they
    // are still on screen.
    const rows = this.actives
      .filter((other) => other.text.x + other.text.width > CLEARED)
      .map((other) => ({ y: other.baseY, height: other.text.height }));
    line.baseY = findRow(height, rows);
    line.speed = randomBetween(80, 120);
    // Any value above 0 makes `move` tremble the line and count on from there; 0 would keep it
    // calm.
    line.shakeTimer = shake ? 1 : 0;
    // Starts just beyond the right edge, so it slides in and doesn't pop up.
    line.text
      .setPosition(WIDTH + 10, line.baseY)
      .setAlpha(alpha)
      .setVisible(true);
    this.actives.push(line);
  }

  /** False once the line has left the screen. */
  private move(line: BarrageText, elapsedMs: number): boolean {
    const { text } = line;
    // At 100 pixels a second a frame of 16 ms moves it by 1.6 pixels, whatever the frame rate.
    text.x -= (line.speed * elapsedMs) / 1000;
    if (line.shakeTimer > 0) {
      line.shakeTimer += elapsedMs;
      text.y = line.baseY + TREMBLE.HEIGHT * Math.sin(TREMBLE.PACE * line.shakeTimer);
    }
    return text.x + text.width >= -20;
  }

  destroy(): void {
    this.actives = [];
    // Without decks a late `update` returns before it reaches the destroyed figure.
    this.decks.clear();
    this.figure?.destroy();
    this.pool.drain(({ text }) => text.destroy());
  }
}
