import type Phaser from "phaser";
import type { BattleScene } from "../battle/battle-scene";
import { hudRows } from "../combat/layers";
import { takenPlaces } from "../combat/words/places";
import { GameConfig } from "../core/config";
import { translate } from "../core/locale";
import { GameLogger } from "../core/logger";
import { ObjectPool } from "../core/performance/object-pool";
import { readingMs } from "../core/reading-time";
import { blendColors } from "../core/screen/blend-colors";
import { buildTextStyle, colorToHex, type TextStyle } from "../core/screen/theme";
import { gameState } from "../core/state/game-state";
import { wrapAt } from "../ui/wrap-text";
import { BarragePace, type BarragePhase, CROSSING, crossingAt, findRow, WIDEST } from "./barrage-rules";
import { approvingLinesOf } from "./emotion-lines";
import { findImmortal } from "./immortal-catalogue";
import { barrageLines } from "./immortal-words";
import { LineDeck } from "./line-deck";
import { LoomingFigure } from "./looming-figure";
import { getShownName, inKnownWords } from "./shown-name";

const log = GameLogger.create("BarrageSystem");
const WIDTH = GameConfig.GAME_WIDTH;
/** So many enemies leave no ground on which a murmur could be read. */
const CROWD = 8;
const MOODS = ["murmur", "nag", "bombard", "dying"] as const;
/**
 * Over the horde, but under the boss's warnings, the shots and the player: whatever the immortal says, nobody dies
 * of not having seen something.
 */
const DEPTH = 64;
/** A song is heard while a soul is called. Nobody dies then, and the rite is large. */
const SONG_DEPTH = 151;
/** To find a line, beside the time that reading it takes. */
const NOTICED_MS = 600;
/** Where something stands. The immortal's thoughts leave it free if they can. */
const keptRows = () => Array.from(takenPlaces(), ({ top, bottom }) => ({ y: top, height: bottom - top }));
/** Of the immortal's own colour only a touch: over a horde nothing else can be read. */
const PALE = 0.7;
const OUTLINE = 4;
const TREMBLE = { HEIGHT: 2, PACE: 0.02 };

interface BarrageText {
  text: Phaser.GameObjects.Text;
  alpha: number;
  ageMs: number;
  /** In the middle of the screen, as long as reading it takes. */
  staysMs: number;
  /** Milliseconds of trembling; 0 for a calm line. */
  shakeTimer: number;
  /** Where it can be seen. A thought that had to give way isn't taken up again. */
  row: number;
  isSeen: boolean;
  /** Takes it back if nobody could read it. */
  giveBack: (() => void) | undefined;
}

const isInRow = (other: BarrageText, { row, text }: BarrageText): boolean =>
  other.row < row + text.height && row < other.row + other.text.height;

/**
 * The immortal's thoughts, which cross the screen one at a time. The weaker the player's spirit, the sooner the next one
 * follows.
 */
export class BarrageSystem {
  private readonly pool: ObjectPool<BarrageText>;
  private actives: BarrageText[] = [];
  private decks = new Map<BarragePhase["phaseKey"], LineDeck>();
  private pace = new BarragePace();
  private approves = false;
  /** Whose thoughts these are is said once. Then they are known by the colour that the name has in the display. */
  private isNamed = false;
  private color = "";
  private immortalId = "";
  private figure: LoomingFigure | undefined;

  constructor(private readonly scene: BattleScene) {
    this.pool = new ObjectPool(
      (): BarrageText => ({
        text: this.createText(),
        alpha: 0,
        ageMs: 0,
        staysMs: 0,
        shakeTimer: 0,
        row: 0,
        isSeen: false,
        giveBack: undefined,
      }),
      // An empty text keeps no large texture, and takes its next style for nothing.
      ({ text }) => text.setVisible(false).setText(""),
      2,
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
    const immortal = findImmortal(immortalId);
    this.isNamed = false;
    this.color = colorToHex(blendColors(immortal?.appearance.color ?? 0xffffff, 0xffffff, PALE));
    this.decks = new Map(lines.map(([mood, pool]) => [mood, new LineDeck(pool)]));
    this.decks.set("positive", new LineDeck(approving));
    this.pace = new BarragePace();
    this.figure?.destroy();
    this.figure = immortal && new LoomingFigure(this.scene, immortal.id);
  }

  update(elapsedMs: number): void {
    for (const { text } of this.actives) if (text.depth !== DEPTH) text.setDepth(DEPTH);
    this.drift(elapsedMs);
    const battle = gameState.battleState;
    if (this.decks.size === 0 || !battle) return;
    const { playerSpirit, playerMaxSpirit } = battle;
    const spirit = playerMaxSpirit > 0 ? playerSpirit / playerMaxSpirit : 1;
    // Nobody would hear what begins in a danger or a boss's fight, and at a boss's death others have the word.
    const { bossHPHUD, enemySpawner, isFightWon, words } = this.scene;
    const isBusy = bossHPHUD.isShowing || words.isDangerous || isFightWon;
    this.figure?.update(spirit, elapsedMs, isBusy);
    const due = this.pace.update(spirit, elapsedMs, {
      approves: this.approves,
      // Two lines at once would be read by nobody, and hide the fight.
      canSpeak: this.actives.length === 0 && !isBusy,
      isCrowded: enemySpawner.getEnemies().length > CROWD,
    });
    if (due) this.spawn(due);
  }

  /** Moves what is on its way, also before anybody thinks. */
  drift(elapsedMs: number): void {
    this.actives = this.actives.filter((line) => {
      if (line.isSeen && this.move(line, elapsedMs)) return true;
      if (line.ageMs < CROSSING.COMES_MS) line.giveBack?.();
      this.pool.release(line);
      return false;
    });
  }

  private spawn({ phaseKey, fontSize, alpha, shake }: BarragePhase): void {
    const { immortalId, color } = this;
    const deck = this.decks.get(phaseKey);
    const words = deck?.draw();
    if (!deck || !words) return;
    const thought = inKnownWords(immortalId, words);
    const signed = { name: getShownName(immortalId), line: thought };
    const line = this.write(this.isNamed ? thought : translate("battle.thought", signed), {
      fontSize: `${fontSize}px`,
      color,
      fontStyle: "bold",
      strokeThickness: OUTLINE,
      wordWrap: wrapAt(WIDEST, true),
    });
    const { height } = line.text;
    const { enemySpawner, hooks } = this.scene;
    const fighters = enemySpawner
      .getEnemies()
      .map(({ worldX, worldY }) => hooks.worldToScreen(worldX, worldY))
      .filter(({ x }) => x > 0 && x < WIDTH);
    const row = findRow(
      height,
      keptRows(),
      fighters.map(({ y }) => y),
    );
    if (row === undefined) {
      deck.giveBack(words);
      this.pool.release(line);
      return;
    }
    const wasNamed = this.isNamed;
    this.isNamed = true;
    line.giveBack = () => {
      deck.giveBack(words);
      this.isNamed = wasNamed;
    };
    line.shakeTimer = shake ? 1 : 0;
    this.send(line, row, alpha);
  }

  /** A line of somebody else's crosses the screen at a height of its own. It gives way like all the others. */
  sing(words: string, color: number, y: number): void {
    const style = { fontSize: "20px", color: colorToHex(color), fontStyle: "bold", strokeThickness: 3 };
    const line = this.write(words, { ...style, wordWrap: wrapAt(Number.POSITIVE_INFINITY) });
    line.giveBack = undefined;
    line.text.setDepth(SONG_DEPTH);
    line.shakeTimer = 0;
    this.send(line, y, 0.9);
  }

  private write(words: string, style: TextStyle): BarrageText {
    const line = this.pool.acquire();
    line.text
      .setStyle(buildTextStyle({ stroke: "#000000", ...style }))
      .setText(words)
      .setDepth(DEPTH);
    return line;
  }

  private send(line: BarrageText, row: number, alpha: number): void {
    const { text } = line;
    line.row = row;
    line.isSeen = !this.actives.some((other) => other.isSeen && isInRow(other, line));
    line.ageMs = 0;
    line.staysMs = NOTICED_MS + readingMs(text.text);
    line.alpha = alpha;
    text.setPosition(0, row).setAlpha(0);
    this.actives.push(line);
  }

  /** False once the line has left the screen. */
  private move(line: BarrageText, elapsedMs: number): boolean {
    const { text } = line;
    line.ageMs += elapsedMs;
    const place = crossingAt(line.ageMs, text.width, line.staysMs);
    if (!place) return false;
    text.setX(place.x).setAlpha(place.clarity * line.alpha);
    if (line.shakeTimer > 0) {
      line.shakeTimer += elapsedMs;
      text.y = line.row + TREMBLE.HEIGHT * Math.sin(TREMBLE.PACE * line.shakeTimer);
    }
    return true;
  }

  /** Each frame, also while nothing moves: whatever is to be read comes before a thought. */
  giveWay(): void {
    const { words, skillCDBar } = this.scene;
    // The display may have grown since the thought began.
    const { fieldTop } = hudRows();
    const fieldBottom = skillCDBar.top;
    for (const line of this.actives) {
      const { text, row } = line;
      const isOnField = row >= fieldTop && row + text.height <= fieldBottom;
      line.isSeen &&=
        isOnField &&
        !words.isDangerous &&
        words.isFree(text.x + text.width / 2, row + text.height / 2, text.width, text.height);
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
