import { GameConfig } from "../core/config";

const { FPS_MAX, FPS_MIN, FPS_STEP, FPS_STEP_INTERVAL, FPS_THRESHOLD_LOW, FPS_THRESHOLD_HIGH } =
  GameConfig.PERFORMANCE;
const WINDOW_MS = GameConfig.PERFORMANCE.THERMAL_CHECK_INTERVAL;
/** Windows in a row before the target falls, and before it rises. */
const LOW_WINDOWS = 2;
const HIGH_WINDOWS = 3;

/**
 * Decides how many frames a second a battle asks for: 60, or a steady 30 on a device that can't keep that up. The
 * engine measures the frames that the display offers, also those which a lower target leaves out: so a phone that has
 * cooled down shows it, and gets its 60 back. One that then fails again must show its strength for twice as long before
 * the next try.
 */
export class FrameRateRules {
  /** Where the rate is heading, and how far it has come. */
  private goal: number = FPS_MAX;
  private current: number = FPS_MAX;
  private windowMs = 0;
  private sum = 0;
  private frames = 0;
  private lowStreak = 0;
  private highStreak = 0;
  private windowsToRise = HIGH_WINDOWS;
  private hasRisen = false;
  private stepMs = 0;

  /** The rate to ask for from now on. */
  update(elapsedMs: number, measuredFps: number): number {
    this.sum += measuredFps;
    this.frames += 1;
    this.windowMs += elapsedMs;
    if (this.windowMs >= WINDOW_MS) {
      this.judge(this.sum / this.frames);
      this.windowMs = this.sum = this.frames = 0;
    }
    if (this.current !== this.goal) this.approach(elapsedMs);
    return this.current;
  }

  private judge(average: number): void {
    if (average < FPS_THRESHOLD_LOW) {
      this.lowStreak += 1;
      this.highStreak = 0;
      if (this.lowStreak >= LOW_WINDOWS) this.lower();
    } else if (average >= FPS_THRESHOLD_HIGH) {
      this.highStreak += 1;
      this.lowStreak = 0;
      if (this.highStreak >= this.windowsToRise) this.head(FPS_MAX);
    } else this.lowStreak = this.highStreak = 0;
  }

  private lower(): void {
    if (this.goal === FPS_MIN) return;
    if (this.hasRisen) this.windowsToRise *= 2;
    this.head(FPS_MIN);
  }

  private head(goal: number): void {
    if (this.goal === goal) return;
    this.hasRisen = goal === FPS_MAX;
    this.goal = goal;
    this.lowStreak = this.highStreak = 0;
  }

  /** In small steps, so that nobody feels a jolt. */
  private approach(elapsedMs: number): void {
    this.stepMs += elapsedMs;
    if (this.stepMs < FPS_STEP_INTERVAL) return;
    this.stepMs = 0;
    const rest = this.goal - this.current;
    this.current += Math.sign(rest) * Math.min(FPS_STEP, Math.abs(rest));
  }
}
