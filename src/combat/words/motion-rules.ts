import { easeOut } from "../../core/easing";

/** How words come, stay to be read, and go. All times in milliseconds. */
export interface Motion {
  readonly comesMs: number;
  /** Until somebody takes the words away, when this is infinite. */
  readonly staysMs: number;
  readonly goesMs: number;
  /** Grow into their place, or slide through it from right to left. */
  readonly by?: "growing" | "sliding";
  /** Pixels that they rise while they go. */
  readonly rises?: number;
  /** Pixels to both sides that they shake while they stay. */
  readonly shakes?: number;
  /** Beats between full and faintest while they stay, each so long. */
  readonly beatMs?: number;
  /** The alpha at which a beat turns, or 0. */
  readonly faintest?: number;
}

/** A line of its own that goes to and fro between faint and full for as long as it stands. */
export interface Flash {
  /** From one end to the other. */
  readonly halfMs: number;
  readonly faintest: number;
  readonly scales?: readonly [faint: number, full: number];
}

export function flashAt({ halfMs, faintest, scales: [from, to] = [1, 1] }: Flash, ageMs: number) {
  const share = (1 - Math.cos((Math.PI * ageMs) / halfMs)) / 2;
  return { alpha: faintest + (1 - faintest) * share, scale: from + (to - from) * share };
}

/** Seen from the words' place. */
interface Pose {
  readonly x: number;
  readonly y: number;
  readonly alpha: number;
  readonly scale: number;
}

/** Far enough to leave the screen. */
const BEYOND = 400;
/** Once there and back. */
const SHAKE_MS = 160;

/** Goes past its aim by a twentieth, and comes back. */
const easeOutBack = (share: number): number => 1 + 2.1 * (share - 1) ** 3 + 1.1 * (share - 1) ** 2;

export const wholeMs = ({ comesMs, staysMs, goesMs }: Motion): number => comesMs + staysMs + goesMs;

/** Where the words are at an age; nothing once they are gone. */
export function poseAt(motion: Motion, ageMs: number): Pose | undefined {
  const { comesMs, staysMs, goesMs, by, rises = 0, shakes = 0, beatMs, faintest = 0 } = motion;
  if (ageMs >= wholeMs(motion)) return undefined;
  const come = comesMs > 0 ? Math.min(1, ageMs / comesMs) : 1;
  const gone = goesMs > 0 ? Math.max(0, (ageMs - comesMs - staysMs) / goesMs) : 0;
  if (by === "sliding")
    return { x: BEYOND * (1 - easeOutBack(come)) - BEYOND * gone ** 2, y: 0, alpha: 1, scale: 1 };
  // They fade from where the beat has left them.
  const stayedMs = Math.min(Math.max(0, ageMs - comesMs), staysMs);
  const beat = beatMs ? (1 + Math.cos((2 * Math.PI * stayedMs) / beatMs)) / 2 : 1;
  const strength = faintest + (1 - faintest) * beat;
  return {
    x: shakes * Math.sin((2 * Math.PI * stayedMs) / SHAKE_MS),
    y: -rises * easeOut(gone),
    alpha: easeOut(come) * (1 - gone) * strength,
    scale: by === "growing" ? 0.5 + 0.5 * easeOutBack(come) : 1,
  };
}
