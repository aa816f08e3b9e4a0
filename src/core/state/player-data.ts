import * as v from "valibot";
import { GameConfig, REALM_IDS, type RealmId } from "../config";
import {
  onlyDefined,
  plainRecord,
  storedCount,
  storedField,
  storedFlag,
  storedList,
  storedMap,
  storedText,
  storedTexts,
  storedTime,
  wholeBetween,
} from "../storage/stored-values";
import { now } from "../time";

const realm = v.picklist(REALM_IDS);

/**
 * The player's record as a save may hold it: any field can be missing in an old one, and fields that we no
 * longer know are kept.
 */
export const StoredPlayerData = v.looseObject({
  name: storedText,
  level: storedField(wholeBetween(1, 999)),
  exp: storedCount,
  expToNext: storedCount,
  realm: storedField(realm),
  realmProgress: storedCount,
  hp: storedCount,
  maxHp: storedCount,
  spirit: storedCount,
  maxSpirit: storedCount,
  attack: storedCount,
  defense: storedCount,
  speed: storedCount,
  unlockedImmortals: storedTexts,
  currentImmortal: storedText,
  firstImmortalId: storedText,
  evolvedSkills: storedTexts,
  clearedRealms: storedList(realm),
  equipment: storedField(plainRecord),
  pets: storedList(v.unknown()),
  activePets: storedList(v.unknown()),
  unlockedFrames: storedTexts,
  equippedFrame: storedText,
  lingshi: storedCount,
  yuanbao: storedCount,
  stamina: storedCount,
  staminaMax: storedCount,
  lastStaminaRecover: storedTime,
  gongde: storedCount,
  reincarnationTalents: storedMap(wholeBetween(0, 5)),
  retainedSkill: storedText,
  unlockedSkills: storedTexts,
  sealedSkills: storedTexts,
  selectedRealm: storedField(realm),
  steleReviewClicked: storedFlag,
});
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
  currentImmortal: string | null;
  /** The first immortal ever met. */
  firstImmortalId: string | null;
  evolvedSkills: string[];
  /** Realms whose boss was beaten. */
  clearedRealms: RealmId[];
  unlockedFrames: string[];
  equippedFrame: string | null;
  stamina: number;
  staminaMax: number;
  lastStaminaRecover: number;
  gongde: number;
  reincarnationTalents: ReincarnationTalents;
  unlockedSkills: string[];
  sealedSkills: string[];
  /** The realm that the lobby's selector shows. */
  selectedRealm?: RealmId;
  steleReviewClicked?: boolean;
}

/** The record as saves keep it, with what nothing reads: the player's purse, gear and pets have records of their own. */
interface KeptPlayerData extends PlayerData {
  realmProgress: number;
  hp: number;
  maxHp: number;
  spirit: number;
  maxSpirit: number;
  attack: number;
  defense: number;
  speed: number;
  unlockedImmortals: string[];
  equipment: Record<string, unknown>;
  pets: unknown[];
  activePets: unknown[];
  lingshi: number;
  yuanbao: number;
  retainedSkill: string | null;
}

export function createNewPlayerData(): KeptPlayerData {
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
export function completePlayerData(stored: StoredPlayerData): KeptPlayerData {
  const fresh = createNewPlayerData();
  return {
    ...fresh,
    ...onlyDefined(stored),
    equipment: { ...fresh.equipment, ...stored.equipment },
    reincarnationTalents: { ...fresh.reincarnationTalents, ...stored.reincarnationTalents },
  };
}
