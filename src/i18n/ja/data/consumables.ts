/*
 * Japanese names and flavour texts of the consumable items, checked against the keys of the base
 * locale.
 */
import type { Translation } from "../../translation";
import type { consumables as base } from "../../zh_TW/data/consumables";

/**
 * The descriptions are flavour and don't explain what an item does. `pet_essence` carries a name
 * only; its description, if the base has one, is shown in the base language.
 */
export const consumables = {
  enhance_stone: {
    name: "強化石",
    description: "川の飛び石だった。百年踏まれて、たいていのことには動じない。",
  },
  refine_stone: { name: "洗練石", description: "物の過去を洗い流す。流した分は、石がぜんぶ覚えている。" },
  protect_stone: {
    name: "天工石",
    description: "親指の跡がひとつ。誰のものかは知れないが、しくじったことはない。",
  },
  pet_food_small: { name: "小さな霊糧", description: "干し肉と米ぬかと、聞かないほうがいい何か。" },
  pet_food_large: {
    name: "大きな霊糧",
    description: "自分の夕飯よりうまそうなにおいがする。むこうも気づいている。",
  },
  pet_essence: { name: "霊獣の精華" },
} as const satisfies Translation<typeof base>;
