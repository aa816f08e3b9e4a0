import type { EnemyDeathPayload } from "../combat/battle-events";
import { stamp } from "../skills/looks/skill-stamps";
import type { BattleScene } from "./battle-scene";

const INK = 0x05030a;
const STAY_MS = 6000;
const MOST = 60;
/** Pixels across; the beast that falls stands so far above it. */
const SIZE = { normal: 52, elite: 90 };
const FEET = 14;
/** The share of its time in which it spreads, and the one in which it dries. */
const SPREADS = 1 / 12;
const DRIES = 1 / 3;

/** What falls here was ink: a blot stays on the ground for a while. */
export class InkStains {
  private since: readonly number[] = [];

  constructor(private readonly scene: BattleScene) {}

  add({ x, y, isElite }: EnemyDeathPayload): void {
    const { clock, skillSystem } = this.scene;
    const { playTime } = clock;
    this.since = this.since.filter((time) => playTime - time < STAY_MS);
    if (this.since.length >= MOST) return;
    this.since = [...this.since, playTime];
    const size = isElite ? SIZE.elite : SIZE.normal;
    const turn = x + y;
    skillSystem.drawings.others.add(
      x,
      y + FEET,
      STAY_MS,
      (layer, atX, atY, progress) => {
        const spread = Math.min(1, 0.5 + progress / (2 * SPREADS));
        const alpha = 0.45 * Math.min(1, (1 - progress) / DRIES);
        stamp(layer, "blot", atX, atY, size * spread, INK, alpha, turn, 0.6 * size * spread);
      },
      "ground",
    );
  }
}
