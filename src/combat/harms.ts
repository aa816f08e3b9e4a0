import type { UiKey } from "../core/locale";

/**
 * All that can stand between harm and the player's HP, in the order in which it is asked: from top to bottom, each
 * row from left to right. `Ways` tells what each row can do.
 */
export const DEFENCES = {
  /** "recovery" is the moment after a hit; of a boss's blow it takes off only as much as that hit has hurt. */
  avoid: ["invulnerability", "recovery", "invincibility", "gearDodge", "skillDodge", "skillIgnore"],
  lessen: ["skillArmor", "petArmor", "gearArmor", "wornDefence"],
  absorb: ["lastHit", "shield"],
  rescue: ["gearRescue"],
  endure: ["skillEndurance"],
  answer: ["thorns"],
} as const;

export type Way = keyof typeof DEFENCES;
export type Defence<W extends Way = Way> = (typeof DEFENCES)[W][number];

interface Harm {
  /** What the player reads beside the HP that it took, unless who struck has a name. */
  readonly word: UiKey;
  /** A blow is told to all who listen ("player:damage"), counts as damage taken and makes invulnerable for a while. */
  readonly isBlow: boolean;
  /** What helps against it. Everything else lets it pass. */
  readonly metBy: readonly Defence[];
  /** It was seen coming: whoever stands in it and isn't hurt is told so. */
  readonly isAnnounced?: true;
  /** HP that it never takes. */
  readonly spares?: number;
}

export const SAFETY = ["invulnerability", "recovery", "invincibility"] as const;
const EVERYTHING: readonly Defence[] = Object.values(DEFENCES).flat();

/**
 * Whatever takes HP from the player. Shots and the touches of a boss and its clones reach the player together: who
 * sends them asks `isSafe` once for all of them, so the first doesn't protect from the next.
 */
const HARMS_BY_ID = {
  touch: { word: "harm.touch", isBlow: true, metBy: EVERYTHING },
  bossTouch: {
    word: "harm.bossTouch",
    isBlow: true,
    metBy: ["skillDodge", "skillIgnore", "skillArmor", "petArmor", "wornDefence", "shield"],
  },
  cloneTouch: {
    word: "harm.cloneTouch",
    isBlow: true,
    metBy: ["skillDodge", "skillIgnore", "skillArmor", "petArmor", "wornDefence"],
  },
  shot: { word: "harm.shot", isBlow: true, metBy: ["wornDefence"] },
  /** A scratch doesn't ward off what was seen coming. */
  bossSkill: {
    word: "harm.bossSkill",
    isBlow: true,
    isAnnounced: true,
    metBy: ["invulnerability", "invincibility", "wornDefence", "lastHit"],
  },
  /** What a realm event throws at the player. */
  event: { word: "harm.event", isBlow: true, isAnnounced: true, metBy: [...SAFETY, "wornDefence"] },
  /** Felt in every frame, and nothing shelters from it. */
  storm: { word: "harm.storm", isBlow: true, metBy: [] },
  /** Life that runs out: without spirit, in poisonous fog. */
  drain: { word: "harm.drain", isBlow: false, metBy: SAFETY },
  /** The price of a choice or a bargain. It never kills. */
  price: { word: "harm.price", isBlow: false, metBy: [], spares: 1 },
  /** The lightning that kills who has run far beyond the field. */
  judgement: { word: "harm.judgement", isBlow: false, metBy: [] },
} as const satisfies Record<string, Harm>;

export type HarmId = keyof typeof HARMS_BY_ID;
export const HARMS: Readonly<Record<HarmId, Harm>> = HARMS_BY_ID;
