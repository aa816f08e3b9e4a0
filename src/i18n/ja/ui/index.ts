/*
 * Joins six Japanese interface tables into one object, so that their blocks sit side by side at
 * the top level.
 */
import { battleTexts } from "./battle";
import { generalTexts } from "./general";
import { immortalsTexts } from "./immortals";
import { lobbyTexts } from "./lobby";
import { resultTexts } from "./result";
import { settingsTexts } from "./settings";

/**
 * Spreading is shallow and the later table wins: if two tables shared a top-level key, the whole
 * earlier block would vanish, not just the texts that clash. Keep the top-level keys distinct.
 */
export const ui = {
  ...battleTexts,
  ...generalTexts,
  ...immortalsTexts,
  ...lobbyTexts,
  ...resultTexts,
  ...settingsTexts,
} as const;
