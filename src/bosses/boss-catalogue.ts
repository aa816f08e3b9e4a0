import type { RealmId } from "../core/config";
import type { BossConfig } from "./boss-enemy";

/** The realm's boss, or none: then the enemy list's own boss comes. */
export function getBossForRealm(_realm: RealmId, _firstImmortalId?: string | null): BossConfig | null {
  return null;
}
