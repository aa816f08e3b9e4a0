enum LogLevel {
  NONE = 0,
  ERROR = 1,
  WARN = 2,
  INFO = 3,
  DEBUG = 4,
}

let level: LogLevel = LogLevel.INFO;
const muted = new Set<string>();

/** A module's own logger. One level and one set of muted tags rule them all; only warnings and errors print. */
export class GameLogger {
  static create(tag: string): GameLogger {
    return new GameLogger(tag);
  }

  static setLevel(next: LogLevel): void {
    level = next;
  }

  static getLevel(): LogLevel {
    return level;
  }

  static mute(tag: string): void {
    muted.add(tag);
  }

  static unmute(tag: string): void {
    muted.delete(tag);
  }

  /** Silences everything but errors. */
  static muteAll(): void {
    level = LogLevel.ERROR;
  }

  private constructor(readonly tag: string) {}

  debug(..._details: unknown[]): void {}

  info(..._details: unknown[]): void {}

  warn(...details: unknown[]): void {
    if (level >= LogLevel.WARN && !muted.has(this.tag)) console.warn(`[${this.tag}]`, ...details);
  }

  error(...details: unknown[]): void {
    if (level >= LogLevel.ERROR && !muted.has(this.tag)) console.error(`[${this.tag}]`, ...details);
  }
}

// Lets a developer change level and mutes from the page's console while the game runs.
if (typeof window !== "undefined") Object.assign(window, { __GameLogger: GameLogger, __LogLevel: LogLevel });
