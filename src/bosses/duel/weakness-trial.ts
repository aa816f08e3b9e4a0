import { type Point, placeAround } from "../../combat/field";
import { random } from "../../core/random";
import { WEAKNESS_CONDITIONS, type WeaknessType } from "./weakness-catalogue";

/** Whoever moves less than this from one look to the next stands still. */
const STIR = 2;
/** So near to its line nobody is on one side of the trail. */
const TRAIL_WIDTH = 10;
/** Plain running is never a dash, however its steps are rounded. */
const SPEED_TOLERANCE = 0.5;
const NEAR_BOSS = 100;
/** How far from the demon a glyph is drawn. */
const GLYPH_DISTANCE = { NEAREST: 100, FARTHEST: 180 };

const between = (a: Point, b: Point): number => Math.hypot(a.x - b.x, a.y - b.y);

/** The demon looks to the right, as long as this is asked for. */
function isBehind(player: Point, boss: Point): boolean {
  const half = (WEAKNESS_CONDITIONS.approach_from_behind.sectorAngle / 2) * (Math.PI / 180);
  return boss.x - player.x >= Math.cos(half) * between(player, boss);
}

/** How far the player has come with what a round asks for. It begins where everybody stands at that moment. */
export class WeaknessTrial {
  /** From 0 to 1. What has been done stays done. */
  progress = 0;
  /** It is done at a place of its own, and not about the demon. */
  readonly isPlaced: boolean;
  /** Of the glyph, or of the trail's middle. */
  readonly place: Point;
  /** Of the trail. */
  readonly angle = Math.PI * random();
  /** What adds up over the round: milliseconds, pixels or radians. */
  private sum = 0;
  private last: Point;
  private lastSide = 0;
  private lastAngle: number;

  constructor(
    readonly type: WeaknessType,
    player: Point,
    boss: Point,
  ) {
    const isGlyph = type === "stand_on_glyph" || type === "stand_in_zone";
    this.isPlaced = isGlyph || type === "cross_trail";
    this.place = isGlyph ? placeAround(boss, GLYPH_DISTANCE.NEAREST, GLYPH_DISTANCE.FARTHEST) : boss;
    this.last = player;
    this.lastAngle = Math.atan2(player.y - boss.y, player.x - boss.x);
  }

  get isDone(): boolean {
    return this.progress === 1;
  }

  update(elapsedMs: number, player: Point, boss: Point): void {
    if (!this.isDone) this.progress = Math.min(1, this.measure(elapsedMs, player, boss));
  }

  private measure(ms: number, player: Point, boss: Point): number {
    const distance = between(player, boss);
    const holds = (isHolding: boolean, wholeMs: number) => {
      if (isHolding) this.sum += ms;
      return this.sum / wholeMs;
    };
    switch (this.type) {
      case "stand_on_glyph":
      case "stand_in_zone": {
        const { radius, timeThreshold } = WEAKNESS_CONDITIONS[this.type];
        return holds(between(player, this.place) < radius, timeThreshold);
      }
      case "stay_close": {
        const { distance: reach, timeThreshold } = WEAKNESS_CONDITIONS.stay_close;
        return holds(distance < reach, timeThreshold);
      }
      case "stay_far": {
        const { distance: reach, timeThreshold } = WEAKNESS_CONDITIONS.stay_far;
        return holds(distance > reach, timeThreshold);
      }
      case "approach_from_behind":
        return holds(isBehind(player, boss), WEAKNESS_CONDITIONS.approach_from_behind.timeThreshold);
      case "cross_trail":
        return this.crosses(player) ? 1 : 0;
      case "circle_boss": {
        const angle = Math.atan2(player.y - boss.y, player.x - boss.x);
        const turn = Math.abs(angle - this.lastAngle);
        this.lastAngle = angle;
        this.sum += Math.min(turn, 2 * Math.PI - turn);
        return (this.sum * 180) / Math.PI / WEAKNESS_CONDITIONS.circle_boss.angleThreshold;
      }
      case "stand_still":
        this.sum = this.step(player) < STIR ? this.sum + ms : 0;
        return this.sum / WEAKNESS_CONDITIONS.stand_still.stillTime;
      case "move_constantly":
        this.sum += this.step(player);
        return this.sum / WEAKNESS_CONDITIONS.move_constantly.moveDistance;
      case "dash_through": {
        const { dashSpeed, reach } = WEAKNESS_CONDITIONS.dash_through;
        const speed = (this.step(player) / ms) * 1000;
        if (speed > dashSpeed + SPEED_TOLERANCE && distance < reach) return 1;
        return distance < NEAR_BOSS ? 0.5 : 0;
      }
    }
  }

  /** How far the player has come since the last look. */
  private step(player: Point): number {
    const way = between(player, this.last);
    this.last = player;
    return way;
  }

  /** The trail goes on beyond what is drawn of it. */
  private crosses({ x, y }: Point): boolean {
    const { place, angle, lastSide } = this;
    const aside = (x - place.x) * Math.sin(angle) - (y - place.y) * Math.cos(angle);
    if (Math.abs(aside) < TRAIL_WIDTH) return false;
    this.lastSide = Math.sign(aside);
    return this.lastSide === -lastSide;
  }
}
