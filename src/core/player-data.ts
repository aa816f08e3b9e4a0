/*
 * Describes the player's record twice, loosely as a save may hold it and strictly as the game uses
 * it, and leads from the first form to the second. The schema checks the type of what is present,
 * and completePlayerData then lays the stored values over a new player's record. A required field
 * added to PlayerData therefore needs a starting value in createNewPlayerData, and an entry in the
 * schema if its stored type is to be checked.
 */
import * as v from "valibot";
import { GameConfig, REALM_IDS, type RealmId } from "./config";
import { now } from "./time";

const texts = v.optional(v.array(v.string()));
/**
 * Only the type is checked: a negative or fractional level passes.
 */
const number = v.optional(v.number());
/**
 * Null is a value of its own here and survives the completion, whereas undefined gives way to the
 * new player's value.
 */
const textOrNull = v.optional(v.nullable(v.string()));

/**
 * The player's record as a save may hold it: any field can be missing in an old one, and fields that we no
 * longer know are kept.
 */
export const StoredPlayerData = v.looseObject({
  name: v.optional(v.string()),
  level: number,
  exp: number,
  expToNext: number,
  realm: v.optional(v.picklist(REALM_IDS)),
  realmProgress: number,
  hp: number,
  maxHp: number,
  spirit: number,
  maxSpirit: number,
  attack: number,
  defense: number,
  speed: number,
  unlockedImmortals: texts,
  currentImmortal: textOrNull,
  firstImmortalId: textOrNull,
  evolvedSkills: texts,
  clearedRealms: v.optional(v.array(v.picklist(REALM_IDS))),
  equipment: v.optional(v.record(v.string(), v.unknown())),
  pets: v.optional(v.array(v.unknown())),
  activePets: v.optional(v.array(v.unknown())),
  unlockedFrames: texts,
  equippedFrame: textOrNull,
  lingshi: number,
  yuanbao: number,
  stamina: number,
  staminaMax: number,
  lastStaminaRecover: number,
  gongde: number,
  reincarnationTalents: v.optional(v.record(v.string(), v.number())),
  retainedSkill: textOrNull,
  unlockedSkills: texts,
  sealedSkills: texts,
  selectedRealm: v.optional(v.picklist(REALM_IDS)),
  steleReviewClicked: v.optional(v.boolean()),
});
/**
 * The type shares the schema's name, so one import serves both as a value and as a type.
 */
export type StoredPlayerData = v.InferOutput<typeof StoredPlayerData>;

export interface ReincarnationTalents {
  combat: number;
  survival: number;
  resource: number;
}

export interface PlayerData {
  name: string;
  level: number;
  exp: number;
  expToNext: number;
  /** The realm of the battle that is being started. */
  realm: RealmId;
  realmProgress: number;
  hp: number;
  maxHp: number;
  spirit: number;
  maxSpirit: number;
  attack: number;
  defense: number;
  speed: number;
  unlockedImmortals: string[];
  currentImmortal: string | null;
  /** The first immortal ever met. */
  firstImmortalId: string | null;
  evolvedSkills: string[];
  /** Realms whose boss was beaten. */
  clearedRealms: RealmId[];
  equipment: Record<string, unknown>;
  /**
   * Neither the schema nor this type says what a pet looks like, so a reader has to narrow each
   * entry first.
   */
  pets: unknown[];
  activePets: unknown[];
  unlockedFrames: string[];
  equippedFrame: string | null;
  lingshi: number;
  yuanbao: number;
  stamina: number;
  staminaMax: number;
  /**
   * A save without it gets the moment of its completion, since the new record takes the time from
   * now().
   */
  lastStaminaRecover: number;
  gongde: number;
  reincarnationTalents: ReincarnationTalents;
  retainedSkill: string | null;
  unlockedSkills: string[];
  sealedSkills: string[];
  /** The realm that the lobby's selector shows. */
  selectedRealm?: RealmId;
  steleReviewClicked?: boolean;
}

/**
 * Each call builds its own lists and objects, so no two new records share one that a battle or a
 * menu might change.
 */
export function createNewPlayerData(): PlayerData {
  const { PLAYER, SPIRIT, ECONOMY } = GameConfig;
  return {
    name: "修仙者",
    level: 1,
    exp: 0,
    expToNext: PLAYER.INITIAL_EXP_TO_LEVEL,
    realm: "fanren",
    realmProgress: 0,
    hp: PLAYER.INITIAL_HP,
    maxHp: PLAYER.INITIAL_HP,
    spirit: SPIRIT.MAX,
    maxSpirit: SPIRIT.MAX,
    attack: PLAYER.BASE_ATTACK,
    defense: 0,
    speed: PLAYER.MOVE_SPEED,
    unlockedImmortals: [],
    currentImmortal: null,
    firstImmortalId: null,
    evolvedSkills: [],
    clearedRealms: [],
    equipment: { weapon: null, armor: null, hat: null, shoes: null, accessory1: null, accessory2: null },
    pets: [],
    activePets: [],
    unlockedFrames: [],
    equippedFrame: null,
    lingshi: 0,
    yuanbao: 0,
    stamina: ECONOMY.STAMINA_MAX,
    staminaMax: ECONOMY.STAMINA_MAX,
    lastStaminaRecover: now(),
    gongde: 0,
    reincarnationTalents: { combat: 0, survival: 0, resource: 0 },
    retainedSkill: null,
    unlockedSkills: [],
    sealedSkills: [],
  };
}

/** A stored record with everything that it lacks taken from a new one. */
export function completePlayerData(stored: StoredPlayerData): PlayerData {
  // Built anew for each stored record, so what is filled in belongs to this player alone.
  const fresh = createNewPlayerData();
  // An undefined value would overwrite the new player's one in the spread below, so such entries
  // are dropped first. Null and fields unknown to the schema stay.
  const known = Object.fromEntries(Object.entries(stored).filter(([, value]) => value !== undefined));
  // Later entries win. The two nested records are merged by their own keys, because `known` alone
  // would replace them whole: stored talents of { combat: 2 } become combat 2, survival 0,
  // resource 0. Lists aren't merged; a stored one takes the place of the new one.
  return {
    ...fresh,
    ...known,
    equipment: { ...fresh.equipment, ...stored.equipment },
    reincarnationTalents: { ...fresh.reincarnationTalents, ...stored.reincarnationTalents },
  };
}
