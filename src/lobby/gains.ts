import { staminaSystem } from "../account/stamina-system";
import { getDataText } from "../core/locale";
import { inventorySystem } from "../items/inventory-system";
import { itemsOf, jade, merit, shards, stones } from "../items/prices";
import { petHatchSystem } from "../pets/pet-hatch-system";
import { getEggLabel } from "../pets/pet-looks";
import { petManager } from "../pets/pet-manager";
import type { Gain } from "../ui/show-gains";

type Tell = (amount: number) => Gain;

/** What a player has besides the things in the bag. */
const PURSES: Readonly<Record<string, Tell>> = {
  stones,
  jade,
  shards,
  merit,
  eggs: (amount) => {
    const eggs = petHatchSystem.getEggs();
    // Eggs that come together are all of one quality: the newest names it.
    const last = eggs.at(-1);
    const label = last && getEggLabel(last.quality);
    return { icon: "egg", amount, owned: eggs.length, purse: "eggs", ...(label && { label }) };
  },
  essence: (amount) => ({
    icon: "sparkle",
    amount,
    owned: petManager.getPetEssence(),
    label: getDataText("consumables", "pet_essence", "name"),
  }),
  stamina: (amount) => ({ icon: "stamina", amount, owned: staminaSystem.getCurrent() }),
};

function countBelongings(): ReadonlyMap<string, number> {
  const counts = new Map(Object.entries(PURSES).map(([purse, tell]) => [purse, tell(0).owned]));
  for (const { itemId, quantity } of inventorySystem.getAllItems())
    counts.set(itemId, (counts.get(itemId) ?? 0) + quantity);
  return counts;
}

function describeItem(id: string, amount: number): Gain {
  const { name, ...item } = itemsOf(id, amount);
  return { ...item, label: name };
}

/** Begins to watch what the player has; the answer tells for `showGains` what they have more of since. */
export function watchGains(): () => Gain[] {
  const before = countBelongings();
  return () =>
    [...countBelongings()].flatMap(([key, owned]): Gain[] => {
      const amount = owned - (before.get(key) ?? 0);
      return amount > 0 ? [PURSES[key]?.(amount) ?? describeItem(key, amount)] : [];
    });
}

/** Does something for the player, and tells what it has brought. */
export function gainsBy(action: () => void): Gain[] {
  const tellGains = watchGains();
  action();
  return tellGains();
}
