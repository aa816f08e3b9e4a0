/**
 * Gives the Traditional Chinese name and one line of flavour text for each armour set, looked up
 * by set id. The descriptions are pure story and state no bonus, so a number shown to the player
 * for a set must come from elsewhere.
 */
export const sets = {
  qinglong_set: { name: "青龍套裝", description: "同一個雨天，在同一家鋪子打的。那天有條龍在屋簷下躲雨。" },
  xuanwu_set: { name: "玄武套裝", description: "兄弟倆分家產，一人拿了一件，都覺得自己吃虧。" },
  liehuo_set: { name: "烈火套裝", description: "原本都屬於同一位真人。那棟房子也是，在燒掉以前。" },
  xuanshui_set: { name: "玄水套裝", description: "都是從同一口井裡打上來的。井底好像有人在一件件往上遞。" },
  houtu_set: { name: "厚土套裝", description: "守關的人留下的。鞋擺得整整齊齊，鞋尖朝著敵人。" },
  tianyuan_set: { name: "天淵套裝", description: "出土時擺成一個人躺著的樣子。人不在。" },
} as const;
