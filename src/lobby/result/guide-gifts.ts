import type { RealmId } from "../../core/config";
import { getDataText, translate } from "../../core/locale";
import { saveSystem } from "../../core/save/save-system";
import { tryWrite } from "../../core/storage/storage";
import { inventorySystem } from "../../items/inventory-system";
import type { LobbyParams } from "../lobby-scene";
import { type Guide, guideKey } from "./guide-rules";

const CONSOLATION = { item: "geng_jing", amount: 3 };

function consolePlayer(): string {
  const { item, amount } = CONSOLATION;
  inventorySystem.addItem(item, amount);
  return `${getDataText("materials", item, "name")} +${amount}\n${translate("shop.gengJing5Desc")}`;
}

/** What a story leaves the player with, and what the lobby says about it. */
const GIFTS: Readonly<Record<Guide, () => LobbyParams>> = {
  defeat: () => ({ news: consolePlayer() }),
  victory: () => ({ showVictoryTutorial: true }),
  realmSeal: () => ({}),
};

/** The story has been told: it won't come again, and leaves its gift. */
export function endGuide(guide: Guide, realm: RealmId): LobbyParams {
  return saveSystem.together(() => {
    tryWrite(guideKey(guide, realm), "true");
    return GIFTS[guide]();
  });
}
