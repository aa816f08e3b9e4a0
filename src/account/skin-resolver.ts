import { entryOf } from "../core/entry-of";
import { supporterSystem } from "./supporter-system";

const TITLE_SKIN_MAP: Readonly<Record<string, string>> = { 開荒先驅: "pioneer", 除錯道友: "dao_talisman" };

/** The player's skin by the chosen title. */
export function getCurrentSkinId(): string {
  return entryOf(TITLE_SKIN_MAP, supporterSystem.getSelectedTitleRaw()) ?? "default";
}
