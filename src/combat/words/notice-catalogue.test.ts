/*
 * Checks title sizes across the whole catalogue against their homes.
 */
import { expect, test } from "vitest";
import { NOTE_SIZE, NOTICES, type NoticeLook } from "./notice-catalogue";

test("only news are large: beside the one word of the moment there are but short notes", () => {
  // A look without a home counts as news.
  const isLoud = ({ home = "news", title }: NoticeLook) => home !== "news" && title.size > NOTE_SIZE;
  expect(Object.entries(NOTICES).filter(([, look]) => isLoud(look))).toEqual([]);
});
