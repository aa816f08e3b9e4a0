/*
 * Two lookup tables turn a skill's element or its particle type into the hit effect to show. A
 * word that its table lacks gives "default".
 */
import type { HitEffectType } from "../../effects/hit-effect-catalogue";

/**
 * Several elements may share one effect: "illusion" gives "dark". The id wuxing_orb passes this
 * table by.
 */
const BY_ELEMENT: Readonly<Record<string, HitEffectType>> = {
  fire: "fire",
  ice: "ice",
  lightning: "lightning",
  poison: "poison",
  earth: "earth",
  wind: "wind",
  dark: "dark",
  illusion: "dark",
  spirit: "spirit",
  dragon: "holy",
};

/**
 * Not interchangeable with the table above: "magic" gives "spirit" here, but "default" as an
 * element.
 */
const BY_PARTICLE: Readonly<Record<string, HitEffectType>> = {
  fire: "fire",
  ice: "ice",
  lightning: "lightning",
  sword: "sword",
  arrow: "sword",
  earth: "earth",
  shield: "earth",
  wind: "wind",
  trail: "wind",
  smoke: "dark",
  ghost: "dark",
  magic: "spirit",
  holy: "holy",
  dragon: "holy",
  blood: "poison",
};

/** What a hit looks like, by the skill's element. */
export const elementToHitEffectType = (element: string, skillId?: string): HitEffectType =>
  skillId === "wuxing_orb" ? "wuxing" : (BY_ELEMENT[element] ?? "default");

/** What a hit looks like, by the skill's own particles. */
export const particleTypeToHitEffectType = (particleType: string): HitEffectType =>
  BY_PARTICLE[particleType] ?? "default";
