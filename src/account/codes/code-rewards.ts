import * as v from "valibot";
import { GameLogger } from "../../core/logger";
import { storedCount, storedList, storedText } from "../../core/storage/stored-values";
import { inventorySystem } from "../../items/inventory-system";

const log = GameLogger.create("RedemptionSystem");

/** One thing that a code brings, as its document writes it. */
export const StoredReward = v.object({ type: v.string(), amount: storedCount, itemId: storedText });
export type CodeReward = v.InferOutput<typeof StoredReward>;
export const storedRewards = storedList(StoredReward);

/** Items come once where nothing else is said, money not at all. */
export type Gift =
  | { readonly currency: "spiritStones" | "yuanbao"; readonly amount: number }
  | { readonly itemId: string; readonly amount: number };

export function giftOf({ type, amount, itemId }: CodeReward): Gift | undefined {
  if (type === "lingshi") return { currency: "spiritStones", amount: amount ?? 0 };
  if (type === "yuanbao") return { currency: "yuanbao", amount: amount ?? 0 };
  if (type === "gengJing") return { itemId: "geng_jing", amount: amount ?? 1 };
  if (type === "material") return itemId ? { itemId, amount: amount ?? 1 } : undefined;
  log.warn(`未處理的獎勵類型: ${type}`);
  return undefined;
}

/** A full bag would swallow what a code brings. */
export function hasRoomFor(rewards: readonly CodeReward[]): boolean {
  const gifts = rewards.map(giftOf);
  return inventorySystem.hasRoomFor(gifts.flatMap((gift) => (gift && "itemId" in gift ? [gift] : [])));
}

export function grantRewards(rewards: readonly CodeReward[]): void {
  for (const gift of rewards.map(giftOf)) {
    if (!gift) continue;
    if ("currency" in gift) inventorySystem.addCurrency(gift.currency, gift.amount);
    else if (inventorySystem.getItemConfig(gift.itemId)?.stackable === false)
      for (let piece = 0; piece < gift.amount; piece++) inventorySystem.addItem(gift.itemId);
    else inventorySystem.addItem(gift.itemId, gift.amount);
  }
}
