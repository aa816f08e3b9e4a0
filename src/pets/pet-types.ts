/** In ascending order. */
export const PET_QUALITY_ORDER = ["common", "spirit", "profound", "earth", "heaven"] as const;
export type PetQuality = (typeof PET_QUALITY_ORDER)[number];

export const PET_FUNCTIONS = ["attack", "pickup", "support", "shield", "taunt", "enhance"] as const;
export type PetFunction = (typeof PET_FUNCTIONS)[number];

/** How far a pet has grown, from the egg on. */
export const PET_STAGES = ["baby", "growth", "perfect"] as const;
export type PetStage = (typeof PET_STAGES)[number];

/** What a pet has one of, or two; the first is what it does above all. */
export type PetFunctions = readonly [PetFunction, ...PetFunction[]];

/** One pet that somebody owns. */
export interface PetData {
  readonly id: string;
  /** In Traditional Chinese: what it goes by when the catalogue doesn't know it. */
  readonly name: string;
  readonly quality: PetQuality;
  level: number;
  /** Gathered since the last level. */
  exp: number;
  stage: PetStage;
  readonly functions: PetFunctions;
  skills: string[];
  /** Milliseconds since the epoch. */
  readonly obtainedAt: number;
  /** Its name in the catalogue. */
  readonly configId?: string;
  breakthroughQuality?: PetQuality;
  breakthroughCount?: number;
}

/** Multiply a pet's stats. */
export const PET_QUALITY_MULTIPLIERS: Readonly<Record<PetQuality, number>> = {
  common: 1,
  spirit: 1.2,
  profound: 1.4,
  earth: 1.6,
  heaven: 1.8,
};

export const PET_QUALITY_COLORS: Readonly<Record<PetQuality, number>> = {
  common: 0x888888,
  spirit: 0x44ff44,
  profound: 0x4488ff,
  earth: 0xaa44ff,
  heaven: 0xff8800,
};
