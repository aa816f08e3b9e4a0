/*
 * Shows the time of a duel as a stick of incense that gets shorter from the top, with the seconds
 * left above it and the round below. The caller holds the clock: update() gets the whole time
 * burnt and works out ember, figures and round from it afresh. Only the sparks and the blinking
 * mark have an age of their own, which grows by the frame's time. The stick is redrawn in each
 * update, while the labels stay. Its place among the words is taken on construction and given back
 * by hide() or destroy().
 */
import type Phaser from "phaser";
import { LAYER } from "../../combat/layers";
import { takePlace } from "../../combat/words/places";
import { translate } from "../../core/locale";
import { colorToHex, UI_COLORS } from "../../core/screen/theme";
import { around, between, oneOf } from "../../effects/flicker";
import { ShapeLayer } from "../../effects/shape-layer";
import { DIGITS, Figures } from "../../ui/figures";
import { addLabel, outline } from "../../ui/label";
import { onChange } from "../../ui/on-change";
import type { DuelConfig } from "../boss-types";
import { incenseRoundAt } from "./duel-rounds";

/** At the left edge, below what is announced and above what is said. Combos are counted at the right one. */
const STICK = { X: 30, TOP: 400, HEIGHT: 200, WIDTH: 5 };
const FOOT = STICK.TOP + STICK.HEIGHT;
/** With all that is written about it. */
const PLACE = { left: 0, top: STICK.TOP - 42, right: STICK.X + 32, bottom: FOOT + 37 };
/**
 * The unburnt part is cut into this many strips, however short it has become.
 */
const BANDS = 10;
const [PALE, DARK] = [
  [245, 222, 179],
  [139, 69, 19],
] as const;
const MARK_MS = 1200;
/** So long the card of the demon's coming still covers the field. */
const CARD_MS = 800;
/** Seconds from which on the figure warns. */
const SHORT = { SOON: 40, NOW: 20 };

/**
 * Only the age changes. The height is that of the ember at the spark's birth, so a spark doesn't
 * sink with the ember afterwards.
 */
interface Spark {
  readonly dx: number;
  readonly rise: number;
  readonly lifeMs: number;
  readonly size: number;
  readonly color: number;
  readonly y: number;
  ageMs: number;
}

/**
 * Mixes the two colours channel by channel, shifting the earlier ones up by 8 bits. Band 5 lies
 * halfway and gives 192, 146 and 99. The last band has a share of 0.9, so the full dark is not
 * reached.
 */
const bandColor = (band: number): number =>
  PALE.reduce((color, pale, i) => {
    const share = band / BANDS;
    return (color << 8) + Math.round(pale * (1 - share) + DARK[i]! * share);
  }, 0);

/** The stick of incense by which a duel goes: it burns from the top, past a mark for each round. */
export class IncenseTimerUI {
  private readonly root: Phaser.GameObjects.Container;
  private readonly sheet: ShapeLayer;
  private readonly seconds: Figures;
  private readonly showSeconds: (seconds: number) => void;
  private readonly showRound: (round: number) => void;
  private sparks: readonly Spark[] = [];
  /** The mark that was just reached, and how long ago. */
  private mark = { y: 0, ageMs: MARK_MS };
  /**
   * Takes the place as soon as the object is made, and holds the function that gives it back. That
   * may run twice, in hide() and again in destroy().
   */
  private readonly leavePlace = takePlace(PLACE);

  constructor(
    private readonly scene: Phaser.Scene,
    private readonly config: DuelConfig,
  ) {
    const gold = { bold: true, color: colorToHex(UI_COLORS.THEME.GOLD), ...outline(3) };
    const title = addLabel(scene, STICK.X, STICK.TOP - 34, translate("incense.title"), {
      size: "XXXS",
      ...gold,
    });
    const round = addLabel(scene, STICK.X, FOOT + 28, "", { size: "XXXS", ...gold });
    this.seconds = new Figures(scene, STICK.X, STICK.TOP - 18, { alphabet: DIGITS, size: 13, bold: true });
    this.sheet = new ShapeLayer(scene, 0);
    // One number less than there are rounds, each where its round ends. The last round ends at the
    // foot and needs none.
    const numbers = Array.from({ length: config.roundCount - 1 }, (_, i) =>
      addLabel(scene, STICK.X + 15, this.markAt(i + 1), `${i + 1}`, {
        size: "XXXS",
        color: "#888888",
        ...outline(2),
      }),
    );
    this.root = scene.add
      .container(0, 0, [this.sheet, title, this.seconds, round, ...numbers])
      .setDepth(LAYER.HUD)
      .setAlpha(0);
    this.showSeconds = onChange((left) => this.seconds.setText(`${left}`));
    this.showRound = onChange((now) => round.setText(translate("incense.round", { round: now })));
    // Fills in the texts and draws the whole stick before it fades in. Both functions above must
    // be set by then, since update() calls them.
    this.update(0, 0);
    scene.tweens.add({ targets: this.root, alpha: 1, delay: CARD_MS, duration: 500 });
  }

  /** Where the round ends, by the stick. */
  private markAt(round: number): number {
    return STICK.TOP + (STICK.HEIGHT * round) / this.config.roundCount;
  }

  /** The burning has reached the mark at which this round begins. */
  turnTo(round: number): void {
    this.mark = { y: this.markAt(round - 1), ageMs: 0 };
  }

  update(elapsedMs: number, burntMs: number): void {
    const { totalTime } = this.config;
    // Rounded up, so 0 appears only when all is burnt: with 100 ms left it still says 1. The time
    // burnt must not exceed the total, or the figure would turn negative.
    const left = Math.ceil((totalTime - burntMs) / 1000);
    this.showSeconds(left);
    this.showRound(incenseRoundAt(burntMs, this.config));
    // Changes about every 628 ms. It goes by the time burnt, so the blinking stops along with the
    // incense.
    const isLit = Math.sin(burntMs / 200) > 0;
    // White down to 41 seconds, orange from 40, and blinking between two reds from 20. At 0 it
    // stays red.
    this.seconds.setColor(
      left > SHORT.SOON ? 0xffffff : left > SHORT.NOW ? 0xffaa44 : isLit || left === 0 ? 0xff4444 : 0xff8844,
    );
    const emberY = STICK.TOP + (STICK.HEIGHT * burntMs) / totalTime;
    // No new sparks before the stick is lit or after it is burnt. Those in the air still fly to
    // their end.
    this.fly(elapsedMs, burntMs > 0 && burntMs < totalTime ? emberY : undefined);
    this.mark.ageMs += elapsedMs;
    this.draw(emberY, burntMs < totalTime);
  }

  private fly(elapsedMs: number, emberY: number | undefined): void {
    for (const spark of this.sparks) spark.ageMs += elapsedMs;
    // The spent ones go before the drawing, so a spark's share of its life stays below 1 there and
    // its opacity above 0.
    this.sparks = this.sparks.filter(({ ageMs, lifeMs }) => ageMs < lifeMs);
    // The longer the frame, the likelier a spark: about one in 300 ms at any usual frame rate, and
    // no more than one a frame.
    if (emberY === undefined || between(0, 300) >= elapsedMs) return;
    const spark = {
      dx: around(6),
      rise: between(15, 35),
      lifeMs: between(400, 700),
      size: between(3, 6),
      color: oneOf([0xff6600, 0xff9900]),
      y: emberY,
      ageMs: 0,
    };
    this.sparks = [...this.sparks, spark];
  }

  /**
   * Later stamps cover earlier ones, so the order runs from the dark backing through stick and
   * holder to the ember.
   */
  private draw(emberY: number, isBurning: boolean): void {
    const { sheet, mark } = this;
    const { X, TOP, HEIGHT, WIDTH } = STICK;
    sheet.clear();
    // Parts the stick from the crowd behind it.
    sheet.stamp("pixel", X, TOP + HEIGHT / 2, WIDTH + 6, 0x08060f, 0.55, 0, HEIGHT + 6);
    sheet.stamp("pixel", X, (TOP + emberY) / 2, WIDTH, 0x555555, 0.6, 0, emberY - TOP);
    // Burnt halfway, the ember is at 500 and each band is 10 high. At the end the height is 0 and
    // the loop draws nothing. The extra pixel on each band closes the seams.
    const band = (FOOT - emberY) / BANDS;
    for (let i = 0; i < BANDS && band > 0; i++)
      sheet.stamp("pixel", X, emberY + (i + 0.5) * band, WIDTH, bandColor(i), 1, 0, band + 1);
    for (let round = 1; round < this.config.roundCount; round++)
      sheet.stamp("pixel", X, this.markAt(round), 16, 0xffffff, 0.5, 0, 1.5);
    sheet.stamp("pixel", X, FOOT + 9, 24, 0x8b4513, 1, 0, 12);
    sheet.stamp("pixel", X, FOOT + 4, 24, 0xd4a574, 0.8, 0, 2);
    for (const side of [-8, 8]) sheet.stamp("pixel", X + side, FOOT + 17, 4, 0x654321, 1, 0, 5);

    if (mark.ageMs < MARK_MS) {
      // One blink takes 300 ms, so the mark flashes four times, beginning at full strength.
      const blink = 0.5 + 0.5 * Math.cos((mark.ageMs / 150) * Math.PI);
      sheet.stamp("pixel", X, mark.y, 30, 0xff8800, blink, 0, 3);
    }
    for (const { dx, rise, lifeMs, size, color, y, ageMs } of this.sparks) {
      const share = ageMs / lifeMs;
      sheet.stamp("dot", X + dx * share, y - rise * share, size, color, 0.8 * (1 - share));
    }
    if (!isBurning) return;
    sheet.stamp("glow", X, emberY, 34, 0xff6600, 0.7);
    sheet.stamp("disc", X, emberY, 7, 0xff2200, 0.9);
    sheet.stamp("disc", X, emberY, 3, 0xffffff, 0.8);
  }

  hide(): void {
    this.leavePlace();
    // The fade-in may still be waiting for its delay. Left alive, it would bring the stick back
    // after this.
    this.scene.tweens.killTweensOf(this.root);
    this.scene.tweens.add({ targets: this.root, alpha: 0, duration: 300 });
  }

  destroy(): void {
    this.leavePlace();
    // A tween must not go on changing a container that is destroyed.
    this.scene.tweens.killTweensOf(this.root);
    this.root.destroy();
  }
}
