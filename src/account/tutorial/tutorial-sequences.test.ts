/*
 * Checks which victory hints are taught, given the places that are open and the hints shown
 * before.
 */
import { expect, test } from "vitest";
import { stepsOf } from "./tutorial-sequences";

// Rows with `shown` expect no ready_hint, even when that leaves nothing to teach.
test.each([
  { open: [], steps: ["ready_hint"] },
  { open: ["chest", "equipment"], steps: ["chest_hint", "equip_hint", "ready_hint"] },
  { open: ["chest", "equipment"], shown: ["chest_hint"], steps: ["equip_hint"] },
  { open: ["chest"], shown: ["chest_hint"], steps: [] },
])("with $open open and $shown shown before, a lesson teaches $steps", ({ open, shown, steps }) => {
  const isOpen = (place: string) => (open as string[]).includes(place);
  const taught = stepsOf("victory_fanren_guide", isOpen, shown && new Set(shown));
  expect(taught.map(({ id }) => id)).toEqual(steps);
});
