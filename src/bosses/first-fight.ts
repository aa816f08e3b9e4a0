import type { RealmId } from "../core/config";
import { translate } from "../core/locale";
import { gameManager } from "../core/state/game-manager";
import { storage, tryWrite } from "../core/storage/storage";
import type { BossEnemy } from "./boss-enemy";

const STORAGE_KEY = "zovavid_first_fight_told";
/** Of the fight, since the boss was first seen. */
const LOOK_AT_MS = 25_000;
/** Whoever still wins has taken more than this by then. */
const SCRATCHED = 0.03;

/** Tells whoever hardly scratches their first boss, once, that this is how it goes, and what to take home from it. */
export function consoleNewcomer(boss: BossEnemy, realm: RealmId): void {
  if (gameManager.playerData.clearedRealms.includes(realm) || storage.getItem(STORAGE_KEY) === "1") return;
  const look = () => {
    if (boss.hp < (1 - SCRATCHED) * boss.maxHp) return;
    boss.scene.words.announce("firstFight", {
      title: translate("boss.firstFight"),
      text: translate("boss.firstFightAdvice"),
      isTrue: () => boss.isAlive,
    });
    tryWrite(STORAGE_KEY, "1");
  };
  boss.field.after(
    0,
    () => boss.field.after(LOOK_AT_MS, look),
    () => boss.hasAppeared,
  );
}
