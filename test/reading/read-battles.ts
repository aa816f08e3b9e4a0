import { expect, test } from "vitest";
import type { Locale } from "../../src/core/locale";
import { startGame } from "../driver/start-game";

/** Eleven battles in a language, on a phone with a notch. `npm run battle -- --read` reads a whole one. */
export function testReading(locale: Locale): void {
  test(`no word lies on another or on the hero (${locale})`, async () => {
    const game = await startGame({ locale, lessons: false, notch: { top: 59, bottom: 34 } });
    const { clashes, read } = await game.readBusyBattles();
    expect(clashes).toEqual([]);
    expect(read).toBeGreaterThan(5000);
    expect(game.errors).toEqual([]);
  });
}
