export const OPPORTUNITY_TYPES = [
  "ancient_tablet",
  "glowing_orb",
  "mystic_scroll",
  "spirit_spring",
  "treasure_chest",
  "mysterious_portal",
] as const;

export type OpportunityType = (typeof OPPORTUNITY_TYPES)[number];

interface OpportunityLook {
  /** Of the thing itself. */
  readonly color: number;
  /** Of its light. */
  readonly glowColor: number;
  /** In pixels. */
  readonly size: number;
}

/** The things on the field. Each has a picture of the same name. */
export const OPPORTUNITY_VISUALS: Readonly<Record<OpportunityType, OpportunityLook>> = {
  ancient_tablet: { color: 0x8b7355, glowColor: 0xffd700, size: 35 },
  glowing_orb: { color: 0x9932cc, glowColor: 0xff00ff, size: 30 },
  mystic_scroll: { color: 0xdaa520, glowColor: 0xffd700, size: 28 },
  spirit_spring: { color: 0x00ced1, glowColor: 0x00ffff, size: 40 },
  treasure_chest: { color: 0xffd700, glowColor: 0xffa500, size: 32 },
  mysterious_portal: { color: 0x4b0082, glowColor: 0x9400d3, size: 45 },
};
