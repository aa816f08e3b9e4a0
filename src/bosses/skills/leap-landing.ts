import type { BossEnemy } from "../boss-enemy";
import { threaten } from "../field/telegraphed-zone";
import type { BossBlow } from "./blow-names";
import { LEAP } from "./skill-rules";

interface Landing {
  readonly damage: number;
  readonly source: BossBlow;
  readonly color: number;
  /** Until it strikes. */
  readonly inMs: number;
  /** How long the place has been marked already. The warning does so from the moment on at which it is aimed at. */
  readonly markedMs?: number;
}

/** A leap comes down where it was aimed at, and hurts whoever is still there. */
export function strikeLanding(boss: BossEnemy, x: number, y: number, landing: Landing): void {
  const { damage, source, color, inMs, markedMs = LEAP.AIMED_MS } = landing;
  const shape = { kind: "circle", x, y, radius: LEAP.RADIUS } as const;
  threaten(boss, {
    zones: [{ shape, strikesAt: markedMs + inMs }],
    markedMs,
    kind: "dash_path",
    damage,
    source,
    onImpact: () => boss.effects.createExplosion(x, y, color),
  });
}
