import { getDataText, translate } from "../../core/locale";
import { saveSystem } from "../../core/save/save-system";
import { tryWrite } from "../../core/storage/storage";
import { inventorySystem } from "../../items/inventory-system";
import type { LobbyParams } from "../lobby-scene";
import { type BattleEnd, type Guide, guideKey } from "./guide-rules";

const CONSOLATION = { item: "geng_jing", amount: 3 };

function consolePlayer(): string {
  const { item, amount } = CONSOLATION;
  inventorySystem.addItem(item, amount);
  return `${getDataText("materials", item, "name")} +${amount}\n${translate("shop.gengJing5Desc")}`;
}

/** Its story has taken the place of the result: home says what the battle has brought. */
function tellSpoils({ lingshiGained: stones = 0, materialsGained = [] }: BattleEnd): string {
  const materials = materialsGained.length;
  return stones + materials > 0 ? `${translate("lobby.broughtHome", { stones, materials })}\n` : "";
}

/** What a story leaves the player with, and what the lobby says about it. */
const GIFTS: Readonly<Record<Guide, (end: BattleEnd) => LobbyParams>> = {
  defeat: (end) => ({ news: tellSpoils(end) + consolePlayer() }),
  victory: () => ({ showVictoryTutorial: true }),
  realmSeal: () => ({}),
};

/** The story has been told: it won't come again, and leaves its gift. */
export function endGuide(guide: Guide, end: BattleEnd): LobbyParams {
  return saveSystem.together(() => {
    tryWrite(guideKey(guide, end.realm), "true");
    return GIFTS[guide](end);
  });
}
