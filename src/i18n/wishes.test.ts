/*
 * Checks the Traditional Chinese wish chapters against the wish catalogue, which decides the
 * stages and rewards. Both tests walk every stage of every immortal, look up the matching chapter
 * and gather the ones that break a rule into a list that must be empty. A failure therefore shows
 * all offending stages at once instead of stopping at the first.
 */
import { expect, it } from "vitest";
import { WISH_DEFINITIONS } from "../immortals/wish-catalogue";
import { data } from "./zh_TW";

/**
 * Only the rewards list matters here, and only its length, so its items stay unknown.
 */
type Chapter = { readonly rewards: readonly unknown[] };
/**
 * The casts let plain strings index the table, which also switches off key checking. An id without
 * texts throws at the second lookup; a missing stage gives undefined, and the caller then throws
 * when it uses the result. Stage 2 reads the key `stage2`.
 */
const chapterOf = (id: string, stage: number): Chapter =>
  (data.wishes as unknown as Record<string, Record<string, Chapter>>)[id]![`stage${stage}`]!;

// Only the counts are compared: three rewards with two texts fail, but two texts in swapped order
// pass.
it("describes every reward of a wish, and no other", () => {
  const differing = WISH_DEFINITIONS.flatMap(({ immortalId, stages }) =>
    stages
      .filter(({ stage, rewards }) => chapterOf(immortalId, stage).rewards.length !== rewards.length)
      .map(({ stage }) => `${immortalId} ${stage}`),
  );
  expect(differing).toEqual([]);
});

// A name counts as revealed by the first stage that has a reward of type `lore`.
it("keeps a name back until the chapter that brings it", () => {
  const early = WISH_DEFINITIONS.flatMap(({ immortalId, stages }) => {
    // The name is the exact display text, so a chapter that uses only a part or a variant of it
    // isn't caught.
    const { name } = data.immortals[immortalId as keyof typeof data.immortals];
    // This is a position in the array, not a stage number, so the catalogue must list stages in
    // the order they are played. With lore in the third entry it is 2, and the first two are
    // checked. With lore in the first it is 0 and nothing is checked; with none it is -1, and the
    // slice below takes all but the last.
    const reveal = stages.findIndex(({ rewards }) => rewards.some(({ type }) => type === "lore"));
    // The revealing stage itself is left out, as the name may appear there. Turning the whole
    // chapter into JSON searches all its texts at any depth without knowing its fields, and
    // Chinese characters stay unescaped, so a direct match works.
    return stages
      .slice(0, reveal)
      .filter(({ stage }) => JSON.stringify(chapterOf(immortalId, stage)).includes(name))
      .map(({ stage }) => `${name} ${stage}`);
  });
  expect(early).toEqual([]);
});
