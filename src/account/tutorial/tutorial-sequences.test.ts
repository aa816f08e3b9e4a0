import { expect, test } from "vitest";
import { stepsOf } from "./tutorial-sequences";

test("a lesson sends nobody to a place that isn't open", () => {
  const idsWith = (...open: string[]) =>
    stepsOf("victory_fanren_guide", (place) => open.includes(place)).map(({ id }) => id);
  expect(idsWith()).toEqual(["ready_hint"]);
  expect(idsWith("chest", "equipment")).toEqual(["chest_hint", "equip_hint", "ready_hint"]);
});
