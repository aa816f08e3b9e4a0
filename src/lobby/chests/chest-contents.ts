import type { ChestConfig, ChestReward } from "../../account/chests/chest-catalogue";
import { translate, type UiKey } from "../../core/locale";

/** What makes a chest worth it, the rarest first. */
const TREASURES: readonly (readonly [ChestReward["type"], UiKey])[] = [
  ["petEgg", "chest.insideEgg"],
  ["material", "chest.insideMaterials"],
  ["lingshi", "chest.insideStones"],
];

/** In two or three words, for where there is no room for amounts. */
export function tellInside({ guaranteedRewards }: ChestConfig): string {
  const inside = TREASURES.filter(([type]) => guaranteedRewards.some((reward) => reward.type === type));
  const words = inside.slice(0, 2).map(([, word]) => translate(word));
  return words.join(translate("realmEventResult.listSeparator"));
}
