import * as v from "valibot";
import { entryOf } from "../../core/entry-of";
import { GameLogger } from "../../core/logger";
import { storedCount, storedList, storedText } from "../../core/storage/stored-values";
import { inventorySystem } from "../../items/inventory-system";

const log = GameLogger.create("RedemptionSystem");

/** One thing that a code brings, as its document writes it. */
export const StoredReward = v.object({ type: v.string(), amount: storedCount, itemId: storedText });
export type CodeReward = v.InferOutput<typeof StoredReward>;
export const storedRewards = storedList(StoredReward);

type Gift =
  | { readonly currency: "spiritStones" | "yuanbao"; readonly amount: number }
  | { readonly itemId: string; readonly amount: number };

/** What each type of reward stands for. Items come once where nothing else is said, money not at all. */
const GIFTS: Readonly<Record<string, (reward: CodeReward) => Gift | undefined>> = {
  lingshi: ({ amount = 0 }) => ({ currency: "spiritStones", amount }),
  yuanbao: ({ amount = 0 }) => ({ currency: "yuanbao", amount }),
  gengJing: ({ amount = 1 }) => ({ itemId: "geng_jing", amount }),
  material: ({ itemId, amount = 1 }) => (itemId ? { itemId, amount } : undefined),
};

export const giftOf = (reward: CodeReward): Gift | undefined => entryOf(GIFTS, reward.type)?.(reward);

function isKnown(reward: CodeReward): boolean {
  const gift = giftOf(reward);
  return gift && "itemId" in gift
    ? inventorySystem.getItemConfig(gift.itemId) !== undefined
    : entryOf(GIFTS, reward.type) !== undefined;
}

/**
 * Why a code has to wait; nothing when it can pay. A full bag would swallow what it brings, and so would a game that
 * is older than the gift.
 */
export function obstacleTo(rewards: readonly CodeReward[]): "needs_update" | "bag_full" | undefined {
  const unknown = rewards.find((reward) => !isKnown(reward));
  if (unknown) {
    log.warn(`未處理的獎勵類型: ${unknown.type}`, unknown.itemId);
    return "needs_update";
  }
  const items = rewards.map(giftOf).flatMap((gift) => (gift && "itemId" in gift ? [gift] : []));
  return inventorySystem.hasRoomFor(items) ? undefined : "bag_full";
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
