import { expect, test } from "vitest";
import { stepsOf } from "./tutorial-sequences";

test.each([
  { open: [], steps: ["ready_hint"] },
  { open: ["chest", "equipment"], steps: ["chest_hint", "equip_hint", "ready_hint"] },
  { open: ["chest", "equipment"], shown: ["chest_hint"], steps: ["equip_hint", "ready_hint"] },
  { open: ["chest", "equipment"], shown: ["chest_hint"], isLearned: true, steps: ["equip_hint"] },
  { open: ["chest"], shown: ["chest_hint"], isLearned: true, steps: [] },
])("with $open open and $shown shown before, a lesson teaches $steps", (lesson) => {
  const { open, shown, isLearned = false, steps } = lesson;
  const isOpen = (place: string) => (open as string[]).includes(place);
  const taught = stepsOf("victory_fanren_guide", isOpen, new Set(shown), isLearned);
  expect(taught.map(({ id }) => id)).toEqual(steps);
});
