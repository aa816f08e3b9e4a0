import { REALM_IDS } from "../config";
import { GameLogger } from "../logger";

const log = GameLogger.create("SaveSystem");

/** What a service tells of the record that it keeps for the player. */
interface RecordKeeper {
  /** Its name in the log, and in the orders in which records are read and forgotten. */
  readonly service: string;
  /** The storage key whose text travels with each save. None when the slot itself holds the record. */
  readonly key?: string;
  /** Takes over what the storage holds now, after an import. What isn't there is a new player's. */
  readonly read?: () => void;
  /** Goes back to a new player's record, when the account is deleted. */
  readonly forget?: () => void;
}

/** The texts of a save, in their order there; some belong to nobody who keeps them in memory. */
const KEYS_OF_A_SAVE: readonly string[] = [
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

/** What belongs to the device and not to its player: whoever's save is imported, it stays unless that brings its own. */
const KEYS_OF_THE_DEVICE: readonly string[] = [
  "zovavid_settings",
  "gameSettings",
  "intro_completed",
  "game_locale",
  "zovavid_shop_ad_usage",
  "zovavid_ad_usage",
  "zovavid_redeemed_codes",
  "zovavid_player_uuid",
];

/** Where achievements were kept before they stood in the slots. A slot without any still looks there. */
const OLD_ACHIEVEMENTS = "achievements_data";

/** Who comes first when all read or forget; whoever isn't named comes last. */
const READING_ORDER: readonly string[] = [
  "InventorySystem",
  "PetManager",
  "PetHatchSystem",
  "PetBreakthroughSystem",
  "SupporterSystem",
  "LastWishSystem",
  "StoryProgressSystem",
  "AdSystem",
  "TutorialSystem",
];
const FORGETTING_ORDER: readonly string[] = [
  "SaveSystem",
  "GameState",
  "ChestSystem",
  "LastWishSystem",
  "AchievementSystem",
  "InventorySystem",
  "PetHatchSystem",
  "PetManager",
];

/** Everyone who keeps a record for the player. The saves, an import and the account's end follow from it. */
export class KeptRecords {
  private readonly keepers: RecordKeeper[] = [];

  add(keeper: RecordKeeper): void {
    this.keepers.push(keeper);
  }

  /** The storage keys whose texts travel with a save, and nothing else does. */
  get keys(): string[] {
    const declared = this.keepers.flatMap(({ key }) => key ?? []);
    return [...new Set([...KEYS_OF_A_SAVE, ...declared])];
  }

  /** What an imported save doesn't hold of these, its player doesn't have. */
  get keysOfPlayer(): string[] {
    return [...this.keys.filter((key) => !KEYS_OF_THE_DEVICE.includes(key)), OLD_ACHIEVEMENTS];
  }

  /** One that fails leaves the others alone. */
  readAll(): void {
    for (const { service, read } of this.inOrder(READING_ORDER)) {
      try {
        read?.();
      } catch (error) {
        log.warn(`${service} reload failed`, error);
      }
    }
  }

  forgetAll(): void {
    for (const { forget } of this.inOrder(FORGETTING_ORDER)) forget?.();
  }

  private inOrder(order: readonly string[]): RecordKeeper[] {
    const placeOf = ({ service }: RecordKeeper): number => order.indexOf(service) + 1 || order.length + 1;
    return [...this.keepers].sort((a, b) => placeOf(a) - placeOf(b));
  }
}

export const keptRecords = new KeptRecords();

/** A service that keeps a record for the player says so here, once, beside its instance. */
export const keepRecord = (keeper: RecordKeeper): void => keptRecords.add(keeper);
