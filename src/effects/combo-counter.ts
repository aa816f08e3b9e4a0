import type Phaser from "phaser";
import { LAYER } from "../combat/layers";
import { MovingPlace } from "../combat/words/places";
import { GameConfig } from "../core/config";
import { translate } from "../core/locale";
import type { GlyphFont } from "./glyph-font";
import { ShapeLayer } from "./shape-layer";

const WINDOW_MS = 2000;
/** Fewer hits aren't worth a word. */
const SHOWN_FROM = 3;
/** Beside the hero, where nothing is announced or said. */
const PLACE = { x: GameConfig.GAME_WIDTH - 34, y: GameConfig.GAME_HEIGHT / 2 - 12 };
export const COMBO_BOX = { left: PLACE.x - 28, right: PLACE.x + 34, top: PLACE.y - 16, bottom: PLACE.y + 34 };
const SIZE = { COUNT: 22, LABEL: 11, LABEL_BELOW: 19 };
/** Four digits are written smaller, so that they don't leave the screen. */
const MOST_WIDTH = 64;
const RIGHT_EDGE = GameConfig.GAME_WIDTH - 6;
const BEAT_MS = 160;
const FADE_MS = 300;
/** How much larger a hit makes it for a moment. */
const BEAT = 0.2;

/** From so many hits on, the highest first. */
const LOOKS: readonly (readonly [hits: number, color: number, scale: number])[] = [
  [50, 0xff0000, 1.5],
  [30, 0xff4500, 1.3],
  [15, 0xff8c00, 1.2],
  [10, 0xffa500, 1.1],
  [SHOWN_FROM, 0xffd700, 1],
];

/** Hits in a row, each within two seconds of play after the one before. */
export class ComboCounter {
  private readonly layer: ShapeLayer;
  private readonly place = new MovingPlace();
  private hits = 0;
  private lastHitAt = 0;
  /** Milliseconds since the last hit was shown, and since the row broke. */
  private beatMs = BEAT_MS;
  private fadeMs = FADE_MS;
  private shownHits = 0;

  constructor(
    scene: Phaser.Scene,
    private readonly font: GlyphFont,
    private readonly playTime: () => number,
  ) {
    this.layer = new ShapeLayer(scene, LAYER.WORDS);
  }

  get count(): number {
    return this.hits;
  }

  /** Counts one more and says how many there are now. */
  hit(): number {
    const time = this.playTime();
    if (time - this.lastHitAt > WINDOW_MS) this.hits = 0;
    this.hits += 1;
    this.lastHitAt = time;
    if (this.hits >= SHOWN_FROM) {
      if (this.shownHits === 0) this.place.take(COMBO_BOX);
      this.shownHits = this.hits;
      this.beatMs = this.fadeMs = 0;
    }
    return this.hits;
  }

  /** Forgets the row at once, without a fade. */
  reset(): void {
    this.hits = 0;
    this.hide();
  }

  private hide(): void {
    this.shownHits = 0;
    this.layer.clear();
    this.place.free();
  }

  setVisible(visible: boolean): void {
    this.layer.setVisible(visible);
  }

  update(elapsedMs: number): void {
    if (this.hits > 0 && this.playTime() - this.lastHitAt > WINDOW_MS) this.hits = 0;
    if (this.shownHits === 0) return;
    this.beatMs += elapsedMs;
    // Also while the first hits of the next row fall: they aren't worth a word yet.
    if (this.hits < SHOWN_FROM) this.fadeMs += elapsedMs;
    if (this.fadeMs >= FADE_MS) {
      this.hide();
      return;
    }
    this.layer.clear();
    this.draw();
  }

  private draw(): void {
    const { layer, font, shownHits } = this;
    const [, color, scale] = LOOKS.find(([hits]) => shownHits >= hits)!;
    const faded = this.fadeMs / FADE_MS;
    // One beat outwards and back with each hit.
    const beat = Math.max(0, 1 - Math.abs((2 * this.beatMs) / BEAT_MS - 1));
    const count = font.spell(`${shownHits}`);
    const width = font.widthOf(count, SIZE.COUNT) * scale * (1 + BEAT);
    const fit = Math.min(1, MOST_WIDTH / width);
    const x = Math.min(PLACE.x, RIGHT_EDGE - (width * fit) / 2);
    const size = scale * (1 + BEAT * beat) * (1 - 0.2 * faded);
    const alpha = 1 - faded;
    font.write(layer, count, x, PLACE.y, SIZE.COUNT * size * fit, color, alpha);
    const label = font.spell(translate("battle.combo"));
    font.write(layer, label, x, PLACE.y + SIZE.LABEL_BELOW * size, SIZE.LABEL, 0xffffff, alpha);
  }

  destroy(): void {
    this.place.free();
    this.layer.destroy();
  }
}
