import { battleTexts } from "./battle";
import { equipmentTexts } from "./equipment";
import { generalTexts } from "./general";
import { immortalsTexts } from "./immortals";
import { libraryTexts } from "./library";
import { lobbyTexts } from "./lobby";
import { petsTexts } from "./pets";
import { progressTexts } from "./progress";
import { resultTexts } from "./result";
import { settingsTexts } from "./settings";
import { shopTexts } from "./shop";
import { storyTexts } from "./story";
import { tutorialTexts } from "./tutorial";

export const ui = {
  ...battleTexts,
  ...equipmentTexts,
  ...generalTexts,
  ...immortalsTexts,
  ...libraryTexts,
  ...lobbyTexts,
  ...petsTexts,
  ...progressTexts,
  ...resultTexts,
  ...settingsTexts,
  ...shopTexts,
  ...storyTexts,
  ...tutorialTexts,
} as const;
