import { gameState, type StandstillPhase } from "../core/state/game-state";

/** What the clock rules besides the frame's steps: the engine's scene clock, and the tweens of the field. */
interface ClockedScene {
  time: { timeScale: number };
  worldTweens: { paused: boolean; timeScale: number };
}

interface Standstill {
  /** What the game calls this moment. */
  phase?: StandstillPhase;
  /** Goes on meanwhile, by the player's time, unless somebody else holds play after this one. */
  update?: (realMs: number) => void;
  /** The field stays to be looked at, and the words over it to be read. */
  isWatched?: boolean;
}

/**
 * The one owner of a battle's speed. Whoever wants slow motion or a standstill asks for it by name and gives it
 * back by the same name; the slowest request rules, so nobody has to remember what the speed was before. It holds
 * for all of the field alike: who is slowed can't be hit by what isn't.
 *
 * A hold is more than a speed of 0: it also stops the tweens of the field, so that nothing can hurt or help the
 * player behind a choice, a pause or a revive. Several may hold at once: play goes on when the last lets go, and the
 * rest of the game hears of one standstill.
 */
export class BattleClock {
  private readonly speeds = new Map<string, number>();
  private readonly holds = new Map<string, Standstill>();
  private shownPhase: StandstillPhase | undefined;
  private readonly remainingMs = new Map<string, number>();
  private played = 0;

  constructor(private readonly scene: ClockedScene) {
    // The last battle may have ended in a pause, and the scene is the same.
    this.apply();
  }

  /** The battle's own time in milliseconds, slow when it is slow: the clock for buffs, combos and minions. */
  get playTime(): number {
    return this.played;
  }

  get isHeld(): boolean {
    return this.holds.size > 0;
  }

  isHeldBy(owner: string): boolean {
    return this.holds.has(owner);
  }

  get isWatched(): boolean {
    return !this.isHeld || this.last?.isWatched === true;
  }

  /** Whoever has held play last rules over what goes on meanwhile. */
  private get last(): Standstill | undefined {
    return [...this.holds.values()].at(-1);
  }

  get speed(): number {
    return this.isHeld ? 0 : Math.min(1, ...this.speeds.values());
  }

  /** Asks for a speed between 0 and 1 until `release`, or for so many milliseconds of real time. */
  slow(owner: string, speed: number, realMs?: number): void {
    this.speeds.set(owner, speed);
    if (realMs === undefined) this.remainingMs.delete(owner);
    else this.remainingMs.set(owner, realMs);
    this.apply();
  }

  /** Holds play until `release`. */
  hold(owner: string, standstill: Standstill = {}): void {
    this.holds.set(owner, standstill);
    this.apply();
    this.tell();
  }

  /** Gives back whatever this owner asked for. */
  release(owner: string): void {
    const hadAsked = this.speeds.delete(owner);
    const hadHeld = this.holds.delete(owner);
    if (!hadHeld && !hadAsked) return;
    this.remainingMs.delete(owner);
    this.apply();
    this.tell();
  }

  /** Once a frame, before anything else. */
  update(frameMs: number): void {
    this.played += frameMs * this.speed;
    for (const [owner, left] of this.remainingMs) {
      if (left > frameMs) this.remainingMs.set(owner, left - frameMs);
      else this.release(owner);
    }
    this.last?.update?.(frameMs);
  }

  /** A choice stays one, whatever else holds play above it. */
  private tell(): void {
    const phases = [...this.holds.values()].map(({ phase = "paused" }) => phase);
    const phase = phases.includes("upgrade") ? "upgrade" : phases[0];
    const before = this.shownPhase;
    if (phase === before) return;
    this.shownPhase = phase;
    if (phase === "upgrade") gameState.showUpgradeSelection();
    else if (phase) gameState.pauseBattle();
    else if (before === "upgrade") gameState.completeUpgradeSelection();
    else gameState.resumeBattle();
  }

  private apply(): void {
    this.scene.time.timeScale = this.speed;
    this.scene.worldTweens.timeScale = this.speed;
    this.scene.worldTweens.paused = this.isHeld;
  }
}
