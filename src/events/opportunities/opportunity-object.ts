import type { Point } from "../../combat/field";
import type { OpportunityType } from "./opportunity-catalogue";

/** So near the player touches it. */
const TOUCH_RANGE = 60;
/** So near its words can be read. */
const HINT_RANGE = 120;
const VANISH_MS = 300;

/** A thing that lies on the field until somebody walks into it. It doesn't run out. */
export class OpportunityObject {
  private shownMs = 0;
  private touchedMs: number | undefined;
  private away = Number.POSITIVE_INFINITY;

  constructor(
    readonly type: OpportunityType,
    readonly worldX: number,
    readonly worldY: number,
  ) {}

  /** Nobody has touched it yet. */
  get isActive(): boolean {
    return this.touchedMs === undefined;
  }
  get ageMs(): number {
    return this.shownMs;
  }
  /** 1 for whoever touches it, 0 from where its words can't be read. */
  get nearness(): number {
    return Math.max(0, Math.min(1, (HINT_RANGE - this.away) / (HINT_RANGE - TOUCH_RANGE)));
  }
  /** From 0, while it lies there, to 1. */
  get vanished(): number {
    return this.touchedMs === undefined ? 0 : Math.min(1, (this.shownMs - this.touchedMs) / VANISH_MS);
  }

  /** True in the one moment in which the player touches it. */
  update(elapsedMs: number, player: Point): boolean {
    this.shownMs += elapsedMs;
    this.away = Math.hypot(player.x - this.worldX, player.y - this.worldY);
    if (!this.isActive || this.away >= TOUCH_RANGE) return false;
    this.touchedMs = this.shownMs;
    return true;
  }
}
