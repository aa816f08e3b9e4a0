import { CHESTS_BY_REALM } from "../../account/chests/chest-catalogue";
import { chestSystem } from "../../account/chests/chest-system";
import { REALM_IDS, type RealmId } from "../../core/config";

export const hasEarned = (realm: RealmId): boolean =>
  CHESTS_BY_REALM[realm].some(({ id }) => chestSystem.canClaimChest(id));

/** Whose chests are shown to somebody in this realm: another's while they wait to be opened, and here none does. */
export const realmOfChests = (realm: RealmId): RealmId =>
  hasEarned(realm) ? realm : (REALM_IDS.find(hasEarned) ?? realm);
