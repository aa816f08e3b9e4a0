/*
 * Checks that a blow's id, looked up among the skills of the boss found for a realm and a master,
 * gives the name that the player reads.
 */
import { expect, it } from "vitest";
import type { RealmId } from "../../core/config";
import type { ImmortalId } from "../../immortals/immortal-catalogue";
import { getBossForRealm } from "../boss-catalogue";
import { type BossBlow, nameOfBlow } from "./blow-names";

const CASES: readonly [RealmId, ImmortalId | null, BossBlow, name: string][] = [
  ["fanren", null, "century_grudge", "百年怨念"],
  // The same blow belongs to skills of two bosses.
  ["fanren", null, "phantom_dash", "狐影步"],
  ["lianqi", null, "phantom_dash", "幻影突襲"],
  ["lianqi", "shi_gang", "fallen_iron_fist", "鐵拳"],
  ["lianqi", "lian_wujin", "fire_zone_dot", "火海"],
  ["lianqi", "shi_gang", "fallen_basic_slam", "震地"],
];

// Where no boss is found for a case, reading `.skills` throws and that case fails before names are
// compared.
it.each(CASES)("in %s, with %s, %s is called %s", (realm, master, blow, name) => {
  expect(nameOfBlow(blow, getBossForRealm(realm, master)!.skills)).toBe(name);
});
