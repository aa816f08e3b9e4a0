/*
 * Turns a chest reward into what the player sees of it: an icon, two colours and a line of text. A
 * table keyed by reward type holds the defaults, and its typing demands an entry for each type.
 * The describe functions fill in the amount, while lookOf lets a particular item replace the
 * defaults with its own icon and quality.
 */
import type { ChestReward } from "../../account/chests/chest-catalogue";
import { RARITY_QUALITIES } from "../../account/chests/chest-rewards";
import { translate, type UiKey } from "../../core/locale";
import { findItem } from "../../items/item-registry";
import { ITEM_QUALITY_COLORS } from "../../items/item-types";
import type { IconKey } from "../../ui/icons/icon-catalogue";

interface RewardLook {
  readonly icon: IconKey;
  readonly color: number;
  readonly preview: UiKey;
  readonly gain: UiKey;
}

const LOOKS: Readonly<Record<ChestReward["type"], RewardLook>> = {
  lingshi: { icon: "gem", color: 0xffd700, preview: "chest.rewardLingshi", gain: "chest.gainLingshi" },
  yuanbao: { icon: "yuanbao", color: 0xff88ff, preview: "chest.rewardYuanbao", gain: "chest.gainYuanbao" },
  gengJing: { icon: "gem_purple", color: 0x88ccff, preview: "chest.rewardStone", gain: "chest.gainStone" },
  material: { icon: "herb", color: 0x88ff88, preview: "chest.rewardMaterial", gain: "chest.gainMaterial" },
  petEgg: { icon: "egg", color: 0xffaa44, preview: "chest.rewardPetEgg", gain: "chest.gainPetEgg" },
  recipe: { icon: "scroll", color: 0xb388ff, preview: "chest.rewardItem", gain: "chest.gainRecipe" },
  item: { icon: "gift", color: 0xffffff, preview: "chest.rewardItem", gain: "chest.gainItem" },
};

export const describePreview = ({ type, amount }: ChestReward): string =>
  translate(LOOKS[type].preview, { amount });

export const describeGain = ({ type, amount }: ChestReward): string =>
  translate(LOOKS[type].gain, { amount });

/** The rim tells how fine it is. */
export function lookOf(reward: ChestReward): { icon: IconKey; rim: number; color: number } {
  const { icon, color } = LOOKS[reward.type];
  // Not every reward names an item, and the lookup may find none; both cases fall back on the look
  // of the type.
  const item = "itemId" in reward ? findItem(reward.itemId) : undefined;
  // A rarity on the reward itself goes before the quality of the item.
  const quality = "rarity" in reward ? RARITY_QUALITIES[reward.rarity] : item?.quality;
  // Without a quality the rim takes the type's colour. The separate color stays that of the type
  // either way.
  return { icon: item?.icon ?? icon, rim: quality ? ITEM_QUALITY_COLORS[quality] : color, color };
}
