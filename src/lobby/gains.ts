import { CURRENCIES, type Currency, inventorySystem } from "../items/inventory-system";
import { itemsOf, jade, shards, stones } from "../items/prices";
import { petHatchSystem } from "../pets/pet-hatch-system";
import type { Cost } from "../ui/price-button";
import type { Gain } from "../ui/show-gains";

const PURSES: Readonly<Record<Currency, (amount: number) => Cost>> = {
  spiritStones: stones,
  yuanbao: jade,
  fragments: shards,
};

type Belongings = ReadonlyMap<string, number>;

function countBelongings(): Belongings {
  const counts = new Map<string, number>();
  const add = (key: string, amount: number) => counts.set(key, (counts.get(key) ?? 0) + amount);
  for (const currency of CURRENCIES) add(currency, inventorySystem.getCurrency(currency));
  for (const { itemId, quantity } of inventorySystem.getAllItems()) add(itemId, quantity);
  return counts;
}

function describeItem(id: string, amount: number): Gain {
  const { name, ...item } = itemsOf(id, amount);
  return { ...item, label: name };
}

/** Does something for the player, and tells for `showGains` what they have more of since. */
export function gainsBy(action: () => void): Gain[] {
  const before = countBelongings();
  const eggs = petHatchSystem.getEggs().length;
  action();
  const gains = [...countBelongings()].flatMap(([key, owned]): Gain[] => {
    const amount = owned - (before.get(key) ?? 0);
    if (amount <= 0) return [];
    const currency = CURRENCIES.find((known) => known === key);
    return [currency ? PURSES[currency](amount) : describeItem(key, amount)];
  });
  const owned = petHatchSystem.getEggs().length;
  return owned > eggs ? [...gains, { icon: "egg", amount: owned - eggs, owned }] : gains;
}
