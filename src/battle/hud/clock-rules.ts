/** The seconds that the battle's clock shows: those left of a fight with a time limit, else those passed. */
export function clockSeconds(elapsedMs: number, limitSeconds?: number): number {
  if (limitSeconds === undefined) return Math.floor(elapsedMs / 1000);
  return Math.max(0, Math.ceil(limitSeconds - elapsedMs / 1000));
}

/** As "04:05"; an hour and more stays in minutes. */
export function formatClock(seconds: number): string {
  const two = (value: number) => String(value).padStart(2, "0");
  return `${two(Math.floor(seconds / 60))}:${two(seconds % 60)}`;
}

export const CLOCK_COLOR = 0xffffff;

/** A countdown warns from the last minute on, and blinks in its last seconds. */
export function countdownColor(secondsLeft: number, elapsedMs: number): number {
  if (secondsLeft <= 30) return Math.sin(elapsedMs / 200) > 0 ? 0xff4444 : 0xff8844;
  return secondsLeft <= 60 ? 0xffaa44 : CLOCK_COLOR;
}
