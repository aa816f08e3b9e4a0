import type { ResultData } from "../../battle/result-data";
import { REALM_IDS, type RealmId } from "../../core/config";
import { gameState } from "../../core/state/game-state";
import { storage } from "../../core/storage/storage";
import { MAX_OPEN_REALM } from "../hub/realm-rules";
import { isVictory } from "./result-rules";

/** The stories that follow a battle, each told once. */
export type Guide = "defeat" | "victory" | "realmSeal";
type BattleEnd = Pick<ResultData, "type" | "realm">;

/** The storage key that is set once the story was told. */
export function guideKey(guide: Guide, realm: RealmId): string {
  if (guide === "defeat") return "defeat_guide_shown";
  return guide === "victory" ? "first_clear_fanren_guide" : `zovavid_realm_seal_shown_${realm}`;
}

const isTold = (guide: Guide, realm: RealmId): boolean => Boolean(storage.getItem(guideKey(guide, realm)));

/** Consoles a beginner instead of showing the result. */
export const isDefeatGuideDue = ({ type, realm }: BattleEnd): boolean =>
  realm === "fanren" &&
  !isVictory(type) &&
  !isTold("defeat", realm) &&
  !gameState.progressState.bestRecords.fanren.cleared;

/** What stands between the result and the lobby. */
export function guideOnReturn({ type, realm }: BattleEnd): Guide | undefined {
  if (realm === "fanren" && type === "victory" && !isTold("victory", realm)) return "victory";
  if (realm === MAX_OPEN_REALM && isVictory(type) && !isTold("realmSeal", realm)) return "realmSeal";
  return undefined;
}

/** The story of a victory after which the game ended before it could be told. */
export function missedStory(): (BattleEnd & { readonly guide: Guide }) | undefined {
  const { bestRecords } = gameState.progressState;
  for (const realm of REALM_IDS) {
    const end = { type: "victory", realm } as const;
    const guide = bestRecords[realm].cleared && guideOnReturn(end);
    if (guide) return { ...end, guide };
  }
  return undefined;
}
