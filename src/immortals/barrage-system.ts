import type Phaser from "phaser";
import type { BattleScene } from "../battle/battle-scene";
import { hudRows } from "../combat/layers";
import { announcementPlace, takenPlaces } from "../combat/words/places";
import { GameConfig } from "../core/config";
import { GameLogger } from "../core/logger";
import { ObjectPool } from "../core/performance/object-pool";
import { randomBetween } from "../core/random";
import { buildTextStyle } from "../core/screen/theme";
import { gameState } from "../core/state/game-state";
import { BarragePace, type BarragePhase, clearRow, findRow, LineDeck } from "./barrage-rules";
import { approvingLinesOf } from "./emotion-lines";
import { isImmortalId } from "./immortal-catalogue";
import { barrageLines } from "./immortal-words";
import { LoomingFigure } from "./looming-figure";
import { inKnownWords } from "./shown-name";

const log = GameLogger.create("BarrageSystem");
const WIDTH = GameConfig.GAME_WIDTH;
const MOST_LINES = 12;
const MOODS = ["murmur", "nag", "bombard", "dying"] as const;
/**
 * Over the horde, but under the boss's warnings, the shots and the player: whatever the immortal says, nobody dies
 * of not having seen something.
 */
const DEPTH = 64;
/** A line that has come this far leaves its row to others. */
const CLEARED = 0.35 * WIDTH;
/** Where most is announced, and where something stands. The immortal's thoughts leave it free if they can. */
function keptRows() {
  const { top, bottom } = announcementPlace();
  return [
    { y: (top + bottom) / 2 - 30, height: 60 },
    ...Array.from(takenPlaces(), (place) => ({ y: place.top, height: place.bottom - place.top })),
  ];
}
const TREMBLE = { HEIGHT: 2, PACE: 0.02 };

interface BarrageText {
  text: Phaser.GameObjects.Text;
  /** Pixels a second. */
  speed: number;
  /** Milliseconds of trembling; 0 for a calm line. */
  shakeTimer: number;
  baseY: number;
  /** Where it can be seen. A thought that had to give way isn't taken up again. */
  row: number;
  isSeen: boolean;
}

const isInRow = (other: BarrageText, { row, text }: BarrageText): boolean =>
  other.text.x + other.text.width > CLEARED &&
  other.row < row + text.height &&
  row < other.row + other.text.height;

/** The immortal's thoughts, which cross the screen. The weaker the player's spirit, the more there is of them. */
export class BarrageSystem {
  private readonly pool: ObjectPool<BarrageText>;
  private actives: BarrageText[] = [];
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
        row: 0,
        isSeen: false,
      }),
      // An empty text keeps no large texture, and takes its next style for nothing.
      ({ text }) => text.setVisible(false).setText(""),
      8,
      20,
      ({ text }) => text.destroy(),
    );
  }

  private createText(): Phaser.GameObjects.Text {
    return this.scene.add.text(0, 0, "", buildTextStyle({})).setDepth(DEPTH).setVisible(false);
  }

  setImmortal(immortalId: string): void {
    this.immortalId = immortalId;
    const lines = MOODS.map((mood) => [mood, barrageLines(immortalId, mood)] as const);
    const approving = approvingLinesOf(immortalId);
    if (lines.every(([, pool]) => pool.length === 0)) log.warn("找不到彈幕台詞:", immortalId);
    this.approves = approving.length > 0;
    this.decks = new Map(lines.map(([mood, pool]) => [mood, new LineDeck(pool)]));
    this.decks.set("positive", new LineDeck(approving));
    this.pace = new BarragePace();
    this.figure?.destroy();
    this.figure = isImmortalId(immortalId) ? new LoomingFigure(this.scene, immortalId) : undefined;
  }

  update(elapsedMs: number): void {
    this.drift(elapsedMs);
    const battle = gameState.battleState;
    if (this.decks.size === 0 || !battle) return;
    const { playerSpirit, playerMaxSpirit } = battle;
    const spirit = playerMaxSpirit > 0 ? playerSpirit / playerMaxSpirit : 1;
    this.figure?.update(spirit, elapsedMs);
    // Nobody would hear what begins during a warning, and at a boss's death others have the word.
    const { words, isFightWon } = this.scene;
    const canSpeak = this.actives.length < MOST_LINES && !words.isWarning && !isFightWon;
    const due = this.pace.update(spirit, elapsedMs, this.approves, canSpeak);
    if (due) this.spawn(due);
  }

  private drift(elapsedMs: number): void {
    this.actives = this.actives.filter((line) => {
      if (this.move(line, elapsedMs)) return true;
      this.pool.release(line);
      return false;
    });
  }

  private spawn({ phaseKey, fontSize, color, alpha, shake }: BarragePhase): void {
    const words = this.decks.get(phaseKey)?.draw();
    if (!words) return;
    const line = this.pool.acquire();
    line.text
      .setStyle(buildTextStyle({ stroke: "#000000", fontSize: `${fontSize}px`, color, strokeThickness: 2 }))
      .setText(inKnownWords(this.immortalId, words));
    const { height } = line.text;
    const rows = this.actives
      .filter((other) => other.text.x + other.text.width > CLEARED)
      .map((other) => ({ y: other.baseY, height: other.text.height }));
    line.baseY = findRow(height, [...keptRows(), ...rows]);
    line.speed = randomBetween(80, 120);
    line.shakeTimer = shake ? 1 : 0;
    this.send(line, alpha);
  }

  private send(line: BarrageText, alpha: number): void {
    const { text } = line;
    line.row = clearRow(line.baseY, text.height);
    line.isSeen = !this.actives.some((other) => other.isSeen && isInRow(other, line));
    text.setPosition(WIDTH + 10, line.row).setAlpha(alpha);
    this.actives.push(line);
  }

  /** False once the line has left the screen. */
  private move(line: BarrageText, elapsedMs: number): boolean {
    const { text } = line;
    text.x -= (line.speed * elapsedMs) / 1000;
    if (line.shakeTimer > 0) {
      line.shakeTimer += elapsedMs;
      text.y = line.row + TREMBLE.HEIGHT * Math.sin(TREMBLE.PACE * line.shakeTimer);
    }
    return text.x + text.width >= -20;
  }

  /** Each frame, also while nothing moves: whatever is to be read comes before a thought. */
  giveWay(): void {
    const { words, opportunityBuffHUD } = this.scene;
    // The display may have grown since the thought began.
    const { fieldTop } = hudRows();
    const fieldBottom = opportunityBuffHUD.top;
    for (const line of this.actives) {
      const { text, row } = line;
      const isOnField = row >= fieldTop && row + text.height <= fieldBottom;
      line.isSeen &&=
        isOnField && !words.isWarning && words.isFree(WIDTH / 2, row + text.height / 2, WIDTH, text.height);
      text.setVisible(line.isSeen && !words.isCovered);
    }
  }

  destroy(): void {
    this.actives = [];
    this.decks.clear();
    this.figure?.destroy();
    this.pool.drain(({ text }) => text.destroy());
  }
}
