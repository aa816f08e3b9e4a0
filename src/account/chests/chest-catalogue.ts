/*
 * Describes the treasure chests of the realms: what a battle has to achieve for each, what it
 * surely gives and what it may give. A table keyed by realm and chest type holds the conditions
 * and rewards; at load each row gets its id, realm and type from the key and is grouped by realm,
 * then the groups are joined into one flat list. The lookup by id searches that list. A second
 * table adds rewards for the number of chests opened, in the same reward form. It is all data and
 * types: judging conditions and handing out rewards is up to the callers.
 */
import { REALM_IDS, type RealmId } from "../../core/config";
import type { ItemId } from "../../items/item-registry";
import type { MaterialId } from "../../items/material-catalogue";
import type { RecipeId } from "../../items/recipe-catalogue";

/** The three chests of a realm, from the easiest to the hardest. */
export const CHEST_TYPES = ["copper", "silver", "gold"] as const;
/**
 * Taken from the array, so the values to loop over and the type can't drift apart.
 */
export type ChestType = (typeof CHEST_TYPES)[number];
/**
 * Built from both unions, such as fanren_copper. Every pairing of a realm and a type is a valid
 * id, and the table below must have a row for each.
 */
export type ChestId = `${RealmId}_${ChestType}`;

/** What a single battle of the realm has to bring. */
type ChestCondition = "survival" | "elite" | "boss" | "kill_count" | "low_damage";

/**
 * Used where a reward names a rarity instead of a certain material. In the table white is found in
 * copper and silver chests, never in gold ones, and orange only in huashen_gold.
 */
export type MaterialRarity = "white" | "green" | "blue" | "purple" | "orange";
/**
 * A scale of its own, not to be mixed with that of the materials. Chests hold recipes only among
 * their random rewards; the one recipe that is certain comes with the milestone at 12.
 */
export type RecipeRarity = "fanpin" | "lingpin" | "xuanpin" | "dipin" | "tianpin";
/**
 * legend_egg and legendary_egg are two different ids, and the compiler accepts either, so a slip
 * between them goes unnoticed. The tables here give out normal_egg, rare_egg and legend_egg.
 */
export type EggId =
  "normal_egg" | "common_egg" | "advanced_egg" | "rare_egg" | "legend_egg" | "legendary_egg" | "ancient_egg";

/**
 * For materials and recipes the type alone doesn't tell the form: one names an item, the other
 * only a rarity, from which something still has to be drawn. Code that reads a reward has to ask
 * for itemId or rarity as well. The currencies need neither.
 */
type RewardKind =
  | { readonly type: "lingshi" }
  | { readonly type: "yuanbao" }
  | { readonly type: "gengJing" }
  | { readonly type: "material"; readonly itemId: MaterialId }
  | { readonly type: "recipe"; readonly itemId: RecipeId }
  /** No bag holds immortal jade yet, so nobody is promised any. */
  | { readonly type: "item"; readonly itemId: ItemId | "xianyuanyu" }
  /** Any one of its rarity. */
  | { readonly type: "material"; readonly rarity: MaterialRarity }
  | { readonly type: "recipe"; readonly rarity: RecipeRarity }
  | { readonly type: "petEgg"; readonly itemId: EggId };

/**
 * Joins a fixed amount to each kind, so the amount can be read before the type is known.
 */
export type ChestReward = RewardKind & { readonly amount: number };

/**
 * Has a range in place of the fixed amount, so it can't be passed on as a ChestReward until a
 * number has been drawn. Where the chance is below 100 the range often starts at 0, so a reader
 * must be ready for an amount of 0.
 */
type ChestRandomReward = RewardKind & {
  readonly minAmount: number;
  readonly maxAmount: number;
  /** In percent. */
  readonly chance: number;
};

/** Names and conditions stand in the dictionaries, under the id. */
export interface ChestConfig {
  /**
   * Composed from realm and type, and the key for getChestConfig.
   */
  readonly id: ChestId;
  readonly realm: RealmId;
  readonly type: ChestType;
  /**
   * Tells how conditionValue is to be read: 180 means seconds under survival, but 80 means kills
   * under kill_count. The two have to be changed together.
   */
  readonly conditionType: ChestCondition;
  /** Seconds, elites, kills or damage. */
  readonly conditionValue: number;
  /**
   * Given in full, one entry after the other; the same type may appear several times, as blue and
   * purple material do in jiedan_gold.
   */
  readonly guaranteedRewards: readonly ChestReward[];
  /**
   * Each entry has a chance of its own. They aren't shares of one draw, so they needn't add up to
   * 100: fanren_silver has 100 and 30.
   */
  readonly randomRewards: readonly ChestRandomReward[];
}

/**
 * Leaves out the three fields that follow from the key, so a row can't contradict the place where
 * it stands.
 */
type Row = Omit<ChestConfig, "id" | "realm" | "type">;

/**
 * The key type makes the compiler ask for every chest: a realm added to the configuration fails to
 * build until its copper, silver and gold rows are here. Each gold chest asks for one boss and
 * surely gives an egg. Silver asks for two elites except in lianqi, which goes by damage, and
 * copper goes by time except there, where it goes by kills. The stones don't rise with every
 * realm: lianqi_gold gives 500 and zhuji_gold 400.
 */
const ROWS: Readonly<Record<ChestId, Row>> = {
  fanren_copper: {
    conditionType: "survival",
    conditionValue: 180,
    guaranteedRewards: [
      { type: "lingshi", amount: 50 },
      { type: "material", itemId: "mat_lingmian", amount: 1 },
    ],
    randomRewards: [{ type: "material", rarity: "white", minAmount: 1, maxAmount: 1, chance: 100 }],
  },
  fanren_silver: {
    conditionType: "elite",
    conditionValue: 2,
    guaranteedRewards: [
      { type: "lingshi", amount: 100 },
      { type: "material", rarity: "green", amount: 1 },
      { type: "gengJing", amount: 1 },
    ],
    randomRewards: [
      { type: "material", rarity: "white", minAmount: 1, maxAmount: 1, chance: 100 },
      { type: "recipe", rarity: "fanpin", minAmount: 0, maxAmount: 1, chance: 30 },
    ],
  },
  fanren_gold: {
    conditionType: "boss",
    conditionValue: 1,
    guaranteedRewards: [
      { type: "lingshi", amount: 200 },
      { type: "material", rarity: "blue", amount: 1 },
      { type: "gengJing", amount: 1 },
      { type: "petEgg", itemId: "normal_egg", amount: 1 },
    ],
    randomRewards: [
      { type: "material", rarity: "green", minAmount: 1, maxAmount: 1, chance: 100 },
      { type: "recipe", rarity: "lingpin", minAmount: 0, maxAmount: 1, chance: 50 },
    ],
  },
  lianqi_copper: {
    conditionType: "kill_count",
    conditionValue: 80,
    guaranteedRewards: [
      { type: "lingshi", amount: 120 },
      { type: "material", rarity: "white", amount: 4 },
    ],
    randomRewards: [{ type: "material", rarity: "green", minAmount: 0, maxAmount: 1, chance: 50 }],
  },
  lianqi_silver: {
    conditionType: "low_damage",
    conditionValue: 200,
    guaranteedRewards: [
      { type: "lingshi", amount: 200 },
      { type: "material", rarity: "green", amount: 3 },
      { type: "gengJing", amount: 3 },
    ],
    randomRewards: [
      { type: "material", rarity: "white", minAmount: 3, maxAmount: 4, chance: 100 },
      { type: "recipe", rarity: "lingpin", minAmount: 0, maxAmount: 1, chance: 40 },
    ],
  },
  lianqi_gold: {
    conditionType: "boss",
    conditionValue: 1,
    guaranteedRewards: [
      { type: "lingshi", amount: 500 },
      { type: "material", rarity: "blue", amount: 2 },
      { type: "gengJing", amount: 8 },
      { type: "petEgg", itemId: "normal_egg", amount: 1 },
    ],
    randomRewards: [
      { type: "material", rarity: "green", minAmount: 3, maxAmount: 5, chance: 100 },
      { type: "recipe", rarity: "xuanpin", minAmount: 0, maxAmount: 1, chance: 40 },
    ],
  },
  zhuji_copper: {
    conditionType: "survival",
    conditionValue: 360,
    guaranteedRewards: [
      { type: "lingshi", amount: 120 },
      { type: "material", rarity: "white", amount: 5 },
    ],
    randomRewards: [{ type: "material", rarity: "green", minAmount: 1, maxAmount: 2, chance: 80 }],
  },
  zhuji_silver: {
    conditionType: "elite",
    conditionValue: 2,
    guaranteedRewards: [
      { type: "lingshi", amount: 200 },
      { type: "material", rarity: "green", amount: 4 },
      { type: "gengJing", amount: 5 },
    ],
    randomRewards: [
      { type: "material", rarity: "white", minAmount: 4, maxAmount: 5, chance: 100 },
      { type: "recipe", rarity: "xuanpin", minAmount: 0, maxAmount: 1, chance: 35 },
    ],
  },
  zhuji_gold: {
    conditionType: "boss",
    conditionValue: 1,
    guaranteedRewards: [
      { type: "lingshi", amount: 400 },
      { type: "material", rarity: "blue", amount: 3 },
      { type: "gengJing", amount: 12 },
      { type: "petEgg", itemId: "rare_egg", amount: 1 },
    ],
    randomRewards: [
      { type: "material", rarity: "green", minAmount: 4, maxAmount: 6, chance: 100 },
      { type: "recipe", rarity: "dipin", minAmount: 0, maxAmount: 1, chance: 30 },
    ],
  },
  jiedan_copper: {
    conditionType: "survival",
    conditionValue: 420,
    guaranteedRewards: [
      { type: "lingshi", amount: 150 },
      { type: "material", rarity: "white", amount: 6 },
    ],
    randomRewards: [{ type: "material", rarity: "green", minAmount: 2, maxAmount: 3, chance: 100 }],
  },
  jiedan_silver: {
    conditionType: "elite",
    conditionValue: 2,
    guaranteedRewards: [
      { type: "lingshi", amount: 250 },
      { type: "material", rarity: "green", amount: 5 },
      { type: "gengJing", amount: 7 },
    ],
    randomRewards: [
      { type: "material", rarity: "blue", minAmount: 0, maxAmount: 1, chance: 50 },
      { type: "recipe", rarity: "dipin", minAmount: 0, maxAmount: 1, chance: 30 },
    ],
  },
  jiedan_gold: {
    conditionType: "boss",
    conditionValue: 1,
    guaranteedRewards: [
      { type: "lingshi", amount: 500 },
      { type: "material", rarity: "blue", amount: 4 },
      { type: "material", rarity: "purple", amount: 1 },
      { type: "gengJing", amount: 15 },
      { type: "petEgg", itemId: "rare_egg", amount: 1 },
    ],
    randomRewards: [{ type: "recipe", rarity: "dipin", minAmount: 0, maxAmount: 1, chance: 50 }],
  },
  yuanying_copper: {
    conditionType: "survival",
    conditionValue: 480,
    guaranteedRewards: [
      { type: "lingshi", amount: 200 },
      { type: "material", rarity: "white", amount: 8 },
    ],
    randomRewards: [{ type: "material", rarity: "green", minAmount: 3, maxAmount: 4, chance: 100 }],
  },
  yuanying_silver: {
    conditionType: "elite",
    conditionValue: 2,
    guaranteedRewards: [
      { type: "lingshi", amount: 350 },
      { type: "material", rarity: "green", amount: 6 },
      { type: "material", rarity: "blue", amount: 1 },
      { type: "gengJing", amount: 10 },
    ],
    randomRewards: [
      { type: "material", rarity: "purple", minAmount: 0, maxAmount: 1, chance: 20 },
      { type: "recipe", rarity: "dipin", minAmount: 0, maxAmount: 1, chance: 40 },
    ],
  },
  yuanying_gold: {
    conditionType: "boss",
    conditionValue: 1,
    guaranteedRewards: [
      { type: "lingshi", amount: 700 },
      { type: "material", rarity: "blue", amount: 5 },
      { type: "material", rarity: "purple", amount: 2 },
      { type: "gengJing", amount: 20 },
      { type: "petEgg", itemId: "legend_egg", amount: 1 },
    ],
    randomRewards: [{ type: "recipe", rarity: "tianpin", minAmount: 0, maxAmount: 1, chance: 20 }],
  },
  huashen_copper: {
    conditionType: "survival",
    conditionValue: 600,
    guaranteedRewards: [
      { type: "lingshi", amount: 300 },
      { type: "material", rarity: "white", amount: 10 },
    ],
    randomRewards: [{ type: "material", rarity: "green", minAmount: 4, maxAmount: 5, chance: 100 }],
  },
  huashen_silver: {
    conditionType: "elite",
    conditionValue: 2,
    guaranteedRewards: [
      { type: "lingshi", amount: 500 },
      { type: "material", rarity: "green", amount: 8 },
      { type: "material", rarity: "blue", amount: 2 },
      { type: "gengJing", amount: 15 },
    ],
    randomRewards: [
      { type: "material", rarity: "purple", minAmount: 0, maxAmount: 1, chance: 30 },
      { type: "recipe", rarity: "tianpin", minAmount: 0, maxAmount: 1, chance: 25 },
    ],
  },
  huashen_gold: {
    conditionType: "boss",
    conditionValue: 1,
    guaranteedRewards: [
      { type: "lingshi", amount: 1000 },
      { type: "material", rarity: "blue", amount: 6 },
      { type: "material", rarity: "purple", amount: 3 },
      { type: "material", rarity: "orange", amount: 1 },
      { type: "gengJing", amount: 30 },
      { type: "petEgg", itemId: "legend_egg", amount: 1 },
      { type: "item", itemId: "xianyuanyu", amount: 1 },
    ],
    randomRewards: [{ type: "recipe", rarity: "tianpin", minAmount: 0, maxAmount: 1, chance: 50 }],
  },
};

/**
 * The order inside a realm is that of CHEST_TYPES, whatever the order of the rows above.
 * Object.fromEntries forgets which keys it was given and only promises strings, so the type is
 * narrowed by hand; that is true because the entries are made from REALM_IDS itself.
 */
export const CHESTS_BY_REALM = Object.fromEntries(
  REALM_IDS.map((realm) => [
    realm,
    CHEST_TYPES.map((type): ChestConfig => {
      // For the realm fanren and the type gold this gives fanren_gold, the key of the row as well
      // as the id of the chest.
      const id: ChestId = `${realm}_${type}`;
      // A shallow spread: the reward lists are the very arrays of the table, so they must not be
      // changed by whoever gets a chest.
      return { id, realm, type, ...ROWS[id] };
    }),
  ]),
) as Record<string, readonly ChestConfig[]> as Readonly<Record<RealmId, readonly ChestConfig[]>>;

/** Realm by realm, from copper to gold. */
export const CHEST_CATALOGUE: readonly ChestConfig[] = REALM_IDS.flatMap((realm) => CHESTS_BY_REALM[realm]);

/**
 * Takes any string, such as an id from a save, and gives undefined when no chest has it, so the
 * caller has to handle that case. The object found is the same one that CHESTS_BY_REALM holds.
 */
export const getChestConfig = (id: string): ChestConfig | undefined =>
  CHEST_CATALOGUE.find((chest) => chest.id === id);

/**
 * A further reward for opening chests, apart from what the chests themselves contain.
 */
export interface ChestMilestone {
  /** Chests opened so far. */
  readonly count: number;
  /**
   * A key for the dictionaries, not a text to show. The union lists the keys one by one, so a
   * further milestone needs its name added here first.
   */
  readonly nameKey: "milestone.name1" | "milestone.name2" | "milestone.name3";
  /**
   * Optional, because only the last milestone carries a title; a reader has to expect undefined.
   */
  readonly titleKey?: "milestone.title3";
  /**
   * The same form as the guaranteed rewards of a chest, with fixed amounts and no chance, so both
   * can be handed out in the same way.
   */
  readonly rewards: readonly ChestReward[];
}

/**
 * Sorted by rising count, in steps of 6. The last one, 18, equals the size of the catalogue, six
 * realms with three chests each; with a further realm there would be 21 chests, and the last
 * milestone would come before the last chest. The recipe at 12 names only a rarity, so which one
 * it is still has to be drawn.
 */
export const CHEST_MILESTONES: readonly ChestMilestone[] = [
  {
    count: 6,
    nameKey: "milestone.name1",
    rewards: [
      { type: "gengJing", amount: 20 },
      { type: "petEgg", itemId: "rare_egg", amount: 1 },
    ],
  },
  {
    count: 12,
    nameKey: "milestone.name2",
    rewards: [
      { type: "gengJing", amount: 50 },
      { type: "item", itemId: "protect_stone", amount: 3 },
      { type: "recipe", rarity: "dipin", amount: 1 },
    ],
  },
  {
    count: 18,
    nameKey: "milestone.name3",
    titleKey: "milestone.title3",
    rewards: [
      { type: "gengJing", amount: 100 },
      { type: "item", itemId: "xianyuanyu", amount: 3 },
      { type: "petEgg", itemId: "legend_egg", amount: 1 },
    ],
  },
];
