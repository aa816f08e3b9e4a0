import type { DamageNumberType } from "./damage-number-catalogue";
import { around } from "./flicker";
import type { Spelling } from "./glyph-font";

const LIFE = 0.75;
/** Pixels for each 1/60 s: it leaps up, and its weight pulls it back. */
const LEAP = 3;
const WEIGHT = 0.12;
const MOST = 60;
/** Hits as near as this in the same frame are hits on the same body. */
const SAME_PLACE = 2;

export interface DamageNumber {
  x: number;
  y: number;
  vx: number;
  vy: number;
  /** Seconds left. */
  life: number;
  value: number;
  type: DamageNumberType;
  /** Where the hit was; the number itself starts a little beside it. */
  hitX: number;
  hitY: number;
  /** The value in glyphs, once it was drawn. */
  text: Spelling | undefined;
}

/** The numbers that rise from hits, the oldest first. */
export class DamageNumbers {
  readonly alive: DamageNumber[] = [];
  private readonly idle: DamageNumber[] = [];

  /** Hits of one kind on one body within a frame show as their sum. */
  add(x: number, y: number, value: number, type: DamageNumberType): DamageNumber {
    const { alive } = this;
    for (let i = alive.length - 1; i >= 0 && alive[i]!.life === LIFE; i--) {
      const number = alive[i]!;
      const isSame = Math.abs(number.hitX - x) <= SAME_PLACE && Math.abs(number.hitY - y) <= SAME_PLACE;
      if (!isSame || number.type !== type) continue;
      number.value += value;
      number.text = undefined;
      return number;
    }
    const number = (alive.length < MOST ? this.idle.pop() : alive.shift()) ?? ({} as DamageNumber);
    number.x = x + around(10);
    number.y = y;
    number.vx = around(0.5);
    number.vy = -LEAP;
    number.life = LIFE;
    number.value = value;
    number.text = undefined;
    number.type = type;
    number.hitX = x;
    number.hitY = y;
    alive.push(number);
    return number;
  }

  update(elapsedMs: number): void {
    const steps = (elapsedMs * 60) / 1000;
    for (const number of this.alive) {
      number.x += number.vx * steps;
      number.y += number.vy * steps;
      number.vy += WEIGHT * steps;
      number.life -= elapsedMs / 1000;
    }
    // All live equally long, so the first are also the first to go.
    while (this.alive[0] && this.alive[0].life <= 0) this.idle.push(this.alive.shift()!);
  }

  /** Each appears within its first 0.15 s and stays full to its end. */
  static alphaOf({ life }: DamageNumber): number {
    return Math.min(1, (1 - life / LIFE) / 0.2);
  }
}
