import type { RealmId } from "../core/config";
import { GameLogger } from "../core/logger";
import { saveSystem } from "../core/save/save-system";
import { storage, tryWrite } from "../core/storage/storage";

const log = GameLogger.create("DefeatTracker");

const KEYS = {
  COUNT: "consecutive_defeat_count",
  REALM: "consecutive_defeat_realm",
  COOLDOWN: "father_spirit_cooldown",
  BUFF: "father_spirit_buff",
} as const;

/** After so many defeats in a row in one realm the foster father comes. */
const PATIENCE = 3;
/** Then he rests for so many defeats; victories don't shorten it. */
const REST = 10;

const readNumber = (key: string): number => Math.max(0, Number.parseInt(storage.getItem(key) ?? "", 10) || 0);

/** Counts the battles lost in a row. */
export class DefeatTracker {
  getCount(): number {
    return readNumber(KEYS.COUNT);
  }

  getCooldown(): number {
    return readNumber(KEYS.COOLDOWN);
  }

  /** Returns the length of the streak, 0 while the father rests. */
  recordDefeat(realm: RealmId): number {
    const rest = this.getCooldown();
    if (rest > 0) {
      tryWrite(KEYS.COOLDOWN, String(rest - 1));
      if (rest === 1) tryWrite(KEYS.COUNT, "0");
      log.info(`養父休息中，剩餘 ${rest - 1}`);
      return 0;
    }
    const count = storage.getItem(KEYS.REALM) === realm ? this.getCount() + 1 : 1;
    tryWrite(KEYS.COUNT, String(count));
    tryWrite(KEYS.REALM, realm);
    log.info(`${realm} 連敗 ${count}`);
    return count;
  }

  recordVictory(): void {
    tryWrite(KEYS.COUNT, "0");
  }

  shouldTrigger(): boolean {
    return this.getCooldown() <= 0 && this.getCount() >= PATIENCE;
  }

  startCooldown(): void {
    tryWrite(KEYS.COOLDOWN, String(REST));
    tryWrite(KEYS.COUNT, "0");
  }

  /** True once for each time that it was pending. */
  consumeBuff(): boolean {
    const isPending = storage.getItem(KEYS.BUFF) === "1";
    if (isPending) storage.removeItem(KEYS.BUFF);
    return isPending;
  }

  setBuffPending(): void {
    saveSystem.together(() => {
      tryWrite(KEYS.BUFF, "1");
      this.startCooldown();
    });
  }
}

export const defeatTracker = new DefeatTracker();
