interface Stat {
  readonly unit: "points" | "percent" | "flag";
  /** Who reads what a battle lends of it (`addBonusStat`, `lendStat`). */
  readonly lent?: string;
  /** Who reads what worn pieces give, each both in points and in percent. */
  readonly worn?: string;
}

const NOBODY = "nobody";
const ALL_SKILLS = "all skills' damage";
const ALL_COOLDOWNS = "all skills' cooldowns";
const SPIRIT_LOSS = "spirit's slow loss";

/** Every stat, its unit in battle, and who reads it. What nobody reads is only recorded. */
const STATS = {
  attack: { unit: "points", lent: "public skills, by a percent a point; counters", worn: "the plain attack" },
  damageBonus: { unit: "percent", lent: ALL_SKILLS },
  treasure_damageBonus: { unit: "percent", lent: "immortals' skills' damage" },
  rexueFeitengAttack: { unit: "percent", lent: ALL_SKILLS },
  wanjianAttack: { unit: "percent", lent: ALL_SKILLS },
  bailianAttack: { unit: "percent", lent: ALL_SKILLS },
  tianjiDamageBonus: { unit: "percent", lent: ALL_SKILLS },
  cooldownReduction: { unit: "percent", lent: ALL_COOLDOWNS, worn: ALL_COOLDOWNS },
  lifeSteal: { unit: "percent", lent: "hits, once the skill of that name is owned", worn: "hits" },
  armorPenetration: { unit: "percent", lent: NOBODY },
  thornsDamage: { unit: "percent", lent: NOBODY },
  critChance: { unit: "percent", lent: "the plain attack" },
  critRate: { unit: "percent", worn: "the plain attack" },
  critDamage: { unit: "percent", worn: "the plain attack" },
  skillDamage: { unit: "percent", worn: ALL_SKILLS },
  swordSkillRange: { unit: "percent", lent: "how far sword skills reach" },
  skillRange: { unit: "percent", lent: "how far all skills reach" },

  /** Above 0 nothing hurts the player. */
  invincible: { unit: "flag", lent: "every blow that safety helps against" },
  damageReduction: { unit: "percent", lent: "touches, 75 at most", worn: "touches, 75 at most" },
  dodgeChance: { unit: "percent", lent: "touches" },
  dodge: { unit: "percent", worn: "touches" },
  /** Only sets speak of it. */
  blockChance: { unit: "percent", worn: NOBODY },
  defense: { unit: "points", worn: "every blow: d points take off d / (d + 300)" },

  /** Whoever lends it raises the maximum too: `raiseMaxHp`. */
  maxHp: { unit: "points", lent: NOBODY },
  maxHpPct: { unit: "percent", lent: NOBODY },
  hp: { unit: "points", worn: "the maximum at the start" },
  hpRegen: { unit: "points", worn: "HP, each second" },
  spiritMax: { unit: "points", lent: NOBODY },
  spirit: { unit: "points", worn: "the maximum at the start" },
  spiritRegen: {
    unit: "percent",
    lent: "spirit's slow loss, spirit orbs, kills that heal",
    worn: SPIRIT_LOSS,
  },
  spiritCostReduction: { unit: "percent", lent: SPIRIT_LOSS, worn: SPIRIT_LOSS },

  moveSpeed: { unit: "percent", lent: "the player's pace", worn: "the player's pace" },
  pickupRange: { unit: "percent", lent: "drops" },
} as const satisfies Record<string, Stat>;

type StatWith<Column extends "lent" | "worn"> = {
  [Id in keyof typeof STATS]: (typeof STATS)[Id] extends Record<Column, string> ? Id : never;
}[keyof typeof STATS];

/** What skills, pets, events and bosses may lend to the player and take back. */
export type BonusStat = StatWith<"lent">;

/** What a piece of equipment may give. */
export type WornStat = StatWith<"worn">;

/** By stat; what comes in percent stands under its stat's name with "_percent". A missing key counts as 0. */
export type EquipmentBonusTotals = Readonly<Partial<Record<WornStat | `${WornStat}_percent`, number>>>;

/** Points and percent alike: each counts as one of the stat's own unit. */
export const wornStat = (
  totals: Readonly<Partial<Record<string, number>>>,
  stat: WornStat | BonusStat,
): number => (totals[stat] ?? 0) + (totals[`${stat}_percent`] ?? 0);
