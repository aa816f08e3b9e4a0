interface Stat {
  readonly unit: "points" | "percent" | "flag";
  /** Who reads what a battle lends of it (`addBonusStat`, `lendStat`). */
  readonly lent?: string;
  /** Who reads what worn pieces give, each both in points and in percent. */
  readonly worn?: string;
}

const NOBODY = "nobody";
const ALL_SKILLS = "all skills' damage";

/** Every stat, its unit in battle, and who reads it. What nobody reads is only recorded. */
export const STATS = {
  attack: { unit: "points", lent: "public skills, by a percent a point; counters", worn: "the plain attack" },
  damageBonus: { unit: "percent", lent: ALL_SKILLS },
  treasure_damageBonus: { unit: "percent", lent: "immortals' skills' damage" },
  rexueFeitengAttack: { unit: "percent", lent: ALL_SKILLS },
  wanjianAttack: { unit: "percent", lent: ALL_SKILLS },
  bailianAttack: { unit: "percent", lent: ALL_SKILLS },
  tianjiDamageBonus: { unit: "percent", lent: ALL_SKILLS },
  cooldownReduction: { unit: "percent", lent: "all skills' cooldowns", worn: NOBODY },
  lifeSteal: { unit: "percent", lent: "hits, once the skill of that name is owned", worn: NOBODY },
  armorPenetration: { unit: "percent", lent: NOBODY },
  thornsDamage: { unit: "percent", lent: NOBODY },
  critChance: { unit: "percent", lent: NOBODY },
  critRate: { unit: "percent", worn: NOBODY },
  critDamage: { unit: "percent", worn: NOBODY },
  skillDamage: { unit: "percent", worn: NOBODY },
  swordSkillRange: { unit: "percent", lent: NOBODY },
  skillRange: { unit: "percent", lent: NOBODY },

  /** Above 0 nothing hurts the player. */
  invincible: { unit: "flag", lent: "every blow that safety helps against" },
  damageReduction: { unit: "percent", lent: "touches, 75 at most", worn: "touches, 75 at most" },
  dodgeChance: { unit: "percent", lent: "touches" },
  dodge: { unit: "percent", worn: NOBODY },
  blockChance: { unit: "percent", worn: NOBODY },
  defense: { unit: "points", worn: NOBODY },

  /** Whoever lends it raises the maximum too: `raiseMaxHp`. */
  maxHp: { unit: "points", lent: NOBODY },
  maxHpPct: { unit: "percent", lent: NOBODY },
  hp: { unit: "points", worn: "the maximum at the start" },
  hpRegen: { unit: "points", worn: NOBODY },
  spiritMax: { unit: "points", lent: NOBODY },
  spirit: { unit: "points", worn: "the maximum at the start" },
  spiritRegen: { unit: "percent", lent: "spirit's slow loss, spirit orbs, kills that heal", worn: NOBODY },
  spiritCostReduction: { unit: "percent", lent: "spirit's slow loss", worn: NOBODY },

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
export type WornTotals = Readonly<Partial<Record<WornStat | `${WornStat}_percent`, number>>>;
