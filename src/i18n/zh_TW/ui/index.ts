/*
 * Merges seventeen text tables into the single ui object. The file names do not become a level of
 * it: library text is reached as ui.skillLibrary, not ui.library.
 */
import { battleTexts } from "./battle";
import { bossesTexts } from "./bosses";
import { easterEggTexts } from "./easterEgg";
import { equipmentTexts } from "./equipment";
import { generalTexts } from "./general";
import { immortalsTexts } from "./immortals";
import { libraryTexts } from "./library";
import { lobbyTexts } from "./lobby";
import { opportunityTexts } from "./opportunity";
import { petsTexts } from "./pets";
import { progressTexts } from "./progress";
import { realmEventsTexts } from "./realmEvents";
import { resultTexts } from "./result";
import { settingsTexts } from "./settings";
import { shopTexts } from "./shop";
import { storyTexts } from "./story";
import { tutorialTexts } from "./tutorial";

/**
 * The spread is shallow, so if two tables share a top-level key, the later one replaces the whole
 * earlier branch without an error.
 */
export const ui = {
  ...battleTexts,
  ...bossesTexts,
  ...easterEggTexts,
  ...equipmentTexts,
  ...generalTexts,
  ...immortalsTexts,
  ...libraryTexts,
  ...lobbyTexts,
  ...opportunityTexts,
  ...petsTexts,
  ...progressTexts,
  ...realmEventsTexts,
  ...resultTexts,
  ...settingsTexts,
  ...shopTexts,
  ...storyTexts,
  ...tutorialTexts,
} as const;
