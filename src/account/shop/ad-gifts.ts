/** What the treasury gives for an ad. */
import { translate, type UiKey } from "../../core/locale";
import { GameLogger } from "../../core/logger";
import { inventorySystem } from "../../items/inventory-system";
import type { AdType } from "../../platform/ads/ad-platform";
import { AD_REWARDS, type AdReward } from "../../platform/ads/ad-rewards";
import { adSystem } from "../../platform/ads/ad-system";
import { analytics } from "../../platform/analytics";
import { staminaSystem } from "../stamina-system";

const log = GameLogger.create("ShopPanel");

interface Gift {
  /**
   * The count that the gift draws on. Stamina and gengJing name the same one, so an ad watched for
   * either leaves fewer for both.
   */
  readonly ad: AdType;
  /** Says what has come of it. */
  readonly give: (amount: number) => string;
}

/**
 * `satisfies` checks each row but keeps the exact keys, from which AdGift takes its types.
 */
const GIFTS = {
  stamina: { ad: "stamina_recovery", give: refillStamina },
  lingshi: {
    ad: "lingshi",
    give: (amount) => {
      inventorySystem.addSpiritStones(amount);
      return translate("shop.lingshiGained", { amount });
    },
  },
  gengJing: {
    ad: "stamina_recovery",
    give: (amount) => {
      inventorySystem.addItem("geng_jing", amount);
      return translate("shop.stoneGained", { amount });
    },
  },
} satisfies Record<string, Gift>;

export type AdGift = AdReward & { readonly type: keyof typeof GIFTS };

/**
 * Rewards without a row above are dropped here, so that the lookups by type below find one.
 */
export const AD_GIFTS = AD_REWARDS.filter((reward): reward is AdGift => reward.type in GIFTS);

export const getRemaining = ({ type }: AdGift): number => adSystem.getRemainingCount(GIFTS[type].ad);

/** Whoever has all their stamina gets more than that. */
function refillStamina(amount: number): string {
  // Read before anything is added, because recoverWithAd isn't told the amount. The words give the
  // measured difference: from 80 to 100 they say 20.
  const before = staminaSystem.getCurrent();
  const fits = staminaSystem.recoverWithAd();
  if (!fits) staminaSystem.overfill(amount);
  const [current, max] = [staminaSystem.getCurrent(), staminaSystem.getMax()];
  const gained = { amount: current - before, current, max };
  return translate(fits ? "shop.staminaGained" : "shop.staminaOverflow", gained);
}

/** What was received, in the player's language, or why nothing was. */
type Watched = { readonly gained: string } | { readonly refusal: UiKey };

export async function watchForGift({ type, reward }: AdGift): Promise<Watched> {
  const { ad, give } = GIFTS[type];
  if (!adSystem.isAdAvailable(ad)) return { refusal: "shop.adDailyUsed" };
  try {
    // Set by the callback while the ad is being handled, and handed on only if watchFor reports
    // success.
    let gained = "";
    const { success } = await adSystem.watchFor(ad, ({ sessionId }) => {
      analytics.adWatched({ adType: type, reward: type });
      analytics.grantForAd(`shop_${type}`, sessionId, () => {
        gained = give(reward);
      });
    });
    return success ? { gained } : { refusal: "ad.unavailable" };
  } catch (error) {
    // An error while watching or giving ends in the same refusal as an ad that didn't succeed, so
    // the caller has one case to show.
    log.error(`廣告獎勵失敗: ${type}`, error);
    return { refusal: "ad.unavailable" };
  }
}
