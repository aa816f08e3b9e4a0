/*
 * Gathers the separate text tables of this locale into one data object, so a consumer can reach
 * any of them through a single import. Each table is imported by name and placed under that same
 * name. Tables that are empty are still included, which keeps their keys present.
 */
import { achievements } from "./achievements";
import { bosses } from "./bosses";
import { chests } from "./chests";
import { consumables } from "./consumables";
import { credits } from "./credits";
import { enemies } from "./enemies";
import { equipment } from "./equipment";
import { frames } from "./frames";
import { immortals } from "./immortals";
import { materials } from "./materials";
import { passiveLabels } from "./passiveLabels";
import { pets } from "./pets";
import { realmEvents } from "./realmEvents";
import { recipes } from "./recipes";
import { sealedImmortalDialogues } from "./sealedImmortalDialogues";
import { sets } from "./sets";
import { skillCombos } from "./skillCombos";
import { skillEvolution } from "./skillEvolution";
import { skills } from "./skills";
import { weakness } from "./weakness";
import { wishes } from "./wishes";

/**
 * Shorthand properties make each import name the public key, so renaming an export also renames
 * its key here. This as const makes only the outer properties readonly; the literal types inside a
 * table come from that table's own as const.
 */
export const data = {
  immortals,
  skills,
  sets,
  skillCombos,
  passiveLabels,
  pets,
  bosses,
  weakness,
  materials,
  consumables,
  equipment,
  achievements,
  realmEvents,
  recipes,
  sealedImmortalDialogues,
  chests,
  wishes,
  credits,
  enemies,
  frames,
  skillEvolution,
} as const;
