/**
 * All that can stand between harm and the player's HP, in the order in which it is asked: from top to bottom, each
 * row from left to right. `Ways` tells what each row can do.
 */
export const DEFENCES = {
  avoid: ["invulnerability", "invincibility", "gearDodge", "skillDodge", "skillIgnore"],
  lessen: ["skillArmor", "petArmor", "gearArmor", "wornDefence"],
  absorb: ["shield"],
  rescue: ["gearRescue"],
  endure: ["skillEndurance"],
  answer: ["thorns"],
} as const;

export type Way = keyof typeof DEFENCES;
export type Defence<W extends Way = Way> = (typeof DEFENCES)[W][number];

interface Harm {
  /** A blow is told to all who listen ("player:damage"), counts as damage taken and makes invulnerable for a while. */
  readonly isBlow: boolean;
  /** What helps against it. Everything else lets it pass. */
  readonly metBy: readonly Defence[];
  /** HP that it never takes. */
  readonly spares?: number;
}

export const SAFETY = ["invulnerability", "invincibility"] as const;
const EVERYTHING: readonly Defence[] = Object.values(DEFENCES).flat();

/**
 * Whatever takes HP from the player. Shots and the touches of a boss and its clones reach the player together: who
 * sends them asks `isSafe` once for all of them, so the first doesn't protect from the next.
 */
const HARMS_BY_ID = {
  touch: { isBlow: true, metBy: EVERYTHING },
  bossTouch: {
    isBlow: true,
    metBy: ["skillDodge", "skillIgnore", "skillArmor", "petArmor", "wornDefence", "shield"],
  },
  cloneTouch: { isBlow: true, metBy: ["skillDodge", "skillIgnore", "skillArmor", "petArmor", "wornDefence"] },
  shot: { isBlow: true, metBy: ["wornDefence"] },
  bossSkill: { isBlow: true, metBy: [...SAFETY, "wornDefence"] },
  /** What a realm event throws at the player. */
  event: { isBlow: true, metBy: [...SAFETY, "wornDefence"] },
  /** Felt in every frame, and nothing shelters from it. */
  storm: { isBlow: true, metBy: [] },
  /** Life that runs out: without spirit, in poisonous fog. */
  drain: { isBlow: false, metBy: SAFETY },
  /** The price of a choice or a bargain. It never kills. */
  price: { isBlow: false, metBy: [], spares: 1 },
  /** The lightning that kills who has run far beyond the field. */
  judgement: { isBlow: false, metBy: [] },
} as const satisfies Record<string, Harm>;

export type HarmId = keyof typeof HARMS_BY_ID;
export const HARMS: Readonly<Record<HarmId, Harm>> = HARMS_BY_ID;
