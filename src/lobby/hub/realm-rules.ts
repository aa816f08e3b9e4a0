import { nextRealm, REALM_IDS, type RealmId } from "../../core/config";

/** The highest realm that can be played. Whoever has won there and steps on sees the credits. */
export const MAX_OPEN_REALM: RealmId = "lianqi";

const placeOf = (realm: RealmId): number => REALM_IDS.indexOf(realm);
export const isBeyondOpen = (realm: RealmId): boolean => placeOf(realm) > placeOf(MAX_OPEN_REALM);

/** A realm opens with the boss of the one before it, whether it can be played yet or not. */
export function isRealmUnlocked(realm: RealmId, cleared: readonly RealmId[]): boolean {
  const before = REALM_IDS[placeOf(realm) - 1];
  return !before || cleared.includes(before);
}

type RealmStep =
  | { readonly to: "nowhere" | "credits" }
  | { readonly to: "locked"; readonly realm: RealmId; readonly before: RealmId }
  | { readonly to: "realm"; readonly realm: RealmId };

export function stepRealm(from: RealmId, step: -1 | 1, cleared: readonly RealmId[]): RealmStep {
  const realm = REALM_IDS[placeOf(from) + step];
  if (!realm) return { to: "nowhere" };
  if (!isRealmUnlocked(realm, cleared)) return { to: "locked", realm, before: from };
  return isBeyondOpen(realm) ? { to: "credits" } : { to: "realm", realm };
}

export interface SelectorLook {
  readonly canGoLeft: boolean;
  readonly canGoRight: boolean;
  readonly isNextLocked: boolean;
  /** The way on is new to the player. */
  readonly isNextNews: boolean;
  /** No realm lies there yet: the way on leads to the credits. */
  readonly isNextUnbuilt: boolean;
}

/** `isKnown` tells whether the player has stepped up into a realm before. */
export function selectorLook(
  selected: RealmId,
  cleared: readonly RealmId[],
  isKnown: (realm: RealmId) => boolean,
): SelectorLook {
  const next = nextRealm(selected);
  const isLocked = next !== undefined && !isRealmUnlocked(next, cleared);
  // Past the open realms the arrow stays alive: its press says what is missing, or leads to the credits.
  const canGoRight = next !== undefined && (!isLocked || isBeyondOpen(next));
  return {
    canGoLeft: placeOf(selected) > 0,
    canGoRight,
    isNextLocked: isLocked && !canGoRight,
    isNextNews: canGoRight && cleared.includes(selected) && !isKnown(next),
    isNextUnbuilt: next !== undefined && isBeyondOpen(next),
  };
}
