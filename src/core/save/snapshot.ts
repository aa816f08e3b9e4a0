import { REALM_IDS } from "../config";
import type { KeyValueStore } from "../storage/storage";
import type { PlainRecord } from "../storage/stored-values";

/** The storage keys of other services whose texts travel with a save, and nothing else does. */
export const SNAPSHOT_KEYS: readonly string[] = [
  "zovavid_inventory",
  "petManager",
  "petHatchSystem",
  "petBreakthrough",
  "zovavid_story_progress",
  "zovavid_supporter",
  "lastWish_stats",
  "zovavid_settings",
  "gameSettings",
  "intro_completed",
  "zovavid_offline_last_claim",
  "zovavid_next_reward_time",
  "game_locale",
  "defeat_guide_shown",
  "first_clear_fanren_guide",
  "zovavid_suyuehua_unlocked",
  "reincarnation_tutorial_done",
  "zovavid_shop_purchases",
  "zovavid_shop_ad_usage",
  "zovavid_ad_usage",
  "zovavid_tutorial",
  "zovavid_redeemed_codes",
  "zovavid_dev_mode",
  "zovavid_player_uuid",
  "consecutive_defeat_count",
  "consecutive_defeat_realm",
  "father_spirit_buff",
  ...REALM_IDS.flatMap((realm) => [`realm_guide_${realm}`, `zovavid_realm_seal_shown_${realm}`]),
];

export type Snapshot = Record<string, string>;

function pickTexts(textOf: (key: string) => unknown): Snapshot {
  const snapshot: Snapshot = {};
  for (const key of SNAPSHOT_KEYS) {
    const text = textOf(key);
    if (typeof text === "string") snapshot[key] = text;
  }
  return snapshot;
}

export const collectSnapshot = (store: KeyValueStore): Snapshot => pickTexts((key) => store.getItem(key));

/** What of a pasted record may be written into storage. */
export const cleanSnapshot = (map: PlainRecord): Snapshot =>
  pickTexts((key) => (Object.hasOwn(map, key) ? map[key] : undefined));
