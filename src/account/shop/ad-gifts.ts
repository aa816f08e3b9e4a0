/** What the treasury gives for an ad. */
import type { UiKey } from "../../core/locale";
import { GameLogger } from "../../core/logger";
import { inventorySystem } from "../../items/inventory-system";
import type { AdType } from "../../platform/ads/ad-platform";
import { AD_REWARDS, type AdReward } from "../../platform/ads/ad-rewards";
import { adSystem } from "../../platform/ads/ad-system";
import { analytics } from "../../platform/analytics";
import { staminaSystem } from "../stamina-system";

const log = GameLogger.create("ShopPanel");

interface Gift {
  readonly ad: AdType;
  readonly give: (amount: number) => void;
}

const GIFTS = {
  stamina: { ad: "stamina_recovery", give: refillStamina },
  lingshi: { ad: "lingshi", give: (amount) => inventorySystem.addSpiritStones(amount) },
  gengJing: { ad: "stamina_recovery", give: (amount) => inventorySystem.addItem("geng_jing", amount) },
} satisfies Record<string, Gift>;

export type AdGift = AdReward & { readonly type: keyof typeof GIFTS };

export const AD_GIFTS = AD_REWARDS.filter((reward): reward is AdGift => reward.type in GIFTS);

export const getRemaining = ({ type }: AdGift): number => adSystem.getRemainingCount(GIFTS[type].ad);

/** Whoever has all their stamina gets more than that. */
function refillStamina(amount: number): void {
  if (!staminaSystem.recoverWithAd()) staminaSystem.overfill(amount);
}

/** Says why nothing came of it, if so. */
export async function watchForGift({ type, reward }: AdGift): Promise<UiKey | undefined> {
  const { ad, give } = GIFTS[type];
  if (!adSystem.isAdAvailable(ad)) return "shop.adDailyUsed";
  try {
    const { success } = await adSystem.watchFor(ad, ({ sessionId }) => {
      analytics.adWatched({ adType: type, reward: type });
      analytics.grantForAd(`shop_${type}`, sessionId, () => give(reward));
    });
    return success ? undefined : "ad.unavailable";
  } catch (error) {
    log.error(`廣告獎勵失敗: ${type}`, error);
    return "ad.unavailable";
  }
}
