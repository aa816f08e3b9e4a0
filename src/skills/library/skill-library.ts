import { REALM_IDS, type RealmId } from "../../core/config";
import { GameLogger } from "../../core/logger";
import { saveSystem } from "../../core/save/save-system";
import { gameManager } from "../../core/state/game-manager";
import { gameState } from "../../core/state/game-state";
import { inventorySystem } from "../../items/inventory-system";
import {
  FANREN_SKILL_POOL,
  getSkillUnlockPrice,
  isExclusiveOrFreeSkill,
  LIANQI_SKILL_POOL,
  SKILL_SEAL_LIMITS,
} from "../catalogue/skill-pools";
import type { PublicSkillId } from "../skill-types";

const log = GameLogger.create("SkillLibrary");

/** The halls of the library. Whoever has gone further finds nothing new behind the second. */
export const LIBRARY_REALMS = ["fanren", "lianqi"] as const;
export type LibraryRealm = (typeof LIBRARY_REALMS)[number];

export const libraryRealmOf = (realm: RealmId): LibraryRealm => (realm === "fanren" ? "fanren" : "lianqi");

export const isHallOpen = (realm: LibraryRealm): boolean =>
  REALM_IDS.indexOf(realm) <= REALM_IDS.indexOf(gameState.progressState.highestRealm);

export const isOwned = (id: PublicSkillId): boolean =>
  isExclusiveOrFreeSkill(id) || gameManager.playerData.unlockedSkills.includes(id);

export const isSealed = (id: PublicSkillId): boolean => gameManager.playerData.sealedSkills.includes(id);

const isAffordable = (id: PublicSkillId): boolean =>
  inventorySystem.getCurrency("spiritStones") >= getSkillUnlockPrice(id);

export const sealLimit = (): number => SKILL_SEAL_LIMITS[gameManager.playerData.realm];

/** What can be bought now stands first, then what is worth saving for, then what is known. */
export function skillsOfHall(realm: LibraryRealm): PublicSkillId[] {
  const pool = realm === "fanren" ? FANREN_SKILL_POOL : LIANQI_SKILL_POOL;
  const rank = (id: PublicSkillId) => (isOwned(id) ? 2 : isAffordable(id) ? 0 : 1);
  return [...pool].sort((a, b) => rank(a) - rank(b));
}

/** Whether the player could have one more of its skills. */
export const hasAffordableSkill = (realm: LibraryRealm): boolean =>
  isHallOpen(realm) && skillsOfHall(realm).some((id) => !isOwned(id) && isAffordable(id));

/** False when there aren't enough spirit stones. What was paid for is saved at once. */
export function unlockSkill(id: PublicSkillId): boolean {
  const price = getSkillUnlockPrice(id);
  if (isOwned(id)) return true;
  if (!isAffordable(id)) {
    log.warn(`靈石不足，需要 ${price}`);
    return false;
  }
  saveSystem.together(() => {
    inventorySystem.removeCurrency("spiritStones", price);
    gameManager.updatePlayerData({ unlockedSkills: [...gameManager.playerData.unlockedSkills, id] });
  });
  return true;
}

/** Only as many as the realm allows. */
export function sealSkill(id: PublicSkillId): void {
  const { sealedSkills } = gameManager.playerData;
  const limit = sealLimit();
  if (sealedSkills.length >= limit) {
    log.warn(`封印數量已達上限 ${limit}`);
    return;
  }
  if (!sealedSkills.includes(id)) gameManager.updatePlayerData({ sealedSkills: [...sealedSkills, id] });
  saveSystem.save();
}

export function unsealSkill(id: PublicSkillId): void {
  const { sealedSkills } = gameManager.playerData;
  gameManager.updatePlayerData({ sealedSkills: sealedSkills.filter((sealed) => sealed !== id) });
  saveSystem.save();
}
