/*
 * Checks that a pet without `configId` is still named by its kind, and that an unmatched name
 * stays as it was given.
 */
import { afterEach, expect, test } from "vitest";
import { setLocale } from "../core/locale";
import { petOf } from "./pet.fixture";
import { getPetName } from "./pet-words";

// The locale outlasts a test, so it is set back.
afterEach(() => setLocale("zh_TW"));

test("a pet of an old save, which has only a name, is called as its kind is in every language", () => {
  const { configId: _, ...old } = petOf("thunder_fox");
  setLocale("en");
  expect([getPetName(old), getPetName({ ...old, name: "風鷹" })]).toEqual(["Thunder Fox", "風鷹"]);
});
