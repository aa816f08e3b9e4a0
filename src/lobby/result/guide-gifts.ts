import type { RealmId } from "../../core/config";
import { saveSystem } from "../../core/save/save-system";
import { tryWrite } from "../../core/storage/storage";
import { inventorySystem } from "../../items/inventory-system";
import type { LobbyParams } from "../lobby-scene";
import { type Guide, guideKey } from "./guide-rules";

const CONSOLATION = { item: "geng_jing", amount: 3 };

/** What a story leaves the player with, and what the lobby teaches after it. */
const GIFTS: Readonly<Record<Guide, () => LobbyParams>> = {
  defeat: () => {
    inventorySystem.addItem(CONSOLATION.item, CONSOLATION.amount);
    return {};
  },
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
