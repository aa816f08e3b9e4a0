import { pick } from "../core/random";
import { HIDDEN_IMMORTAL_IDS, IMMORTALS, type ImmortalDefinition } from "./immortal-catalogue";

/** Whose remains lie in this battle; nobody's in a realm without immortals. */
export function pickRandomImmortal(realm: string): ImmortalDefinition | undefined {
  const candidates = Object.values(IMMORTALS).filter(
    (immortal) => immortal.realm === realm && !HIDDEN_IMMORTAL_IDS.has(immortal.id),
  );
  return candidates.length > 0 ? pick(candidates) : undefined;
}
