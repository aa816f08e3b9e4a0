/*
 * Plays 20 ms frames with and without a danger and reads the alpha after them. The checks build on
 * one another, so their order matters: the last two together span 520 ms of recovery.
 */
import { expect, test } from "vitest";
import { PlayerFxPolicy } from "./player-fx-policy";

test("the player's effects give way to a danger quickly, for as long as it is drawn, and come back softly", () => {
  const afterFrames = (count: number, isThreatened: boolean): number => {
    for (let frame = 0; frame < count; frame++) {
      if (isThreatened) PlayerFxPolicy.giveWay();
      PlayerFxPolicy.update(20);
    }
    return PlayerFxPolicy.getAlpha();
  };
  expect(afterFrames(1, false)).toBe(1);
  expect(afterFrames(6, true)).toBeCloseTo(0.4);
  expect(afterFrames(50, true)).toBe(0.4);
  expect(afterFrames(6, false)).toBeLessThan(0.7);
  expect(afterFrames(20, false)).toBe(1);
});
