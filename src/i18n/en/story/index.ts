/*
 * Gathers the English story texts into one object, so that callers reach a scene by key, such as
 * story.defeat.act1.lines. It adds no text of its own.
 */
import { barrage } from "./barrage";
import { defeat } from "./defeat";
import { fatherSpirit } from "./fatherSpirit";
import { intro } from "./intro";
import { realmSeal } from "./realmSeal";
import { sealed } from "./sealed/names";
import { victory } from "./victory";

/**
 * The sealed entry is taken from sealed/names, which holds speaker names and arc titles, not from
 * sealed/index, so loading this object does not pull in the sealed story itself. Importing the
 * directory here would undo that split.
 */
export const story = {
  intro,
  defeat,
  victory,
  barrage,
  sealed,
  fatherSpirit,
  realmSeal,
} as const;
