import type { RealmId } from "../core/config";
import { translate } from "../core/locale";
import { gameManager } from "../core/state/game-manager";
import { storage, tryWrite } from "../core/storage/storage";
import type { BossEnemy } from "./boss-enemy";

const STORAGE_KEY = "zovavid_first_fight_told";
/** Of the fight, since the boss was first seen. */
const ADVISED_AT_MS = 25_000;
/** Whoever still wins has taken more than this by then. */
const SCRATCHED = 0.03;

/**
 * Tells whoever meets a boss for the first time from where to strike it. Who hardly scratches it hears what would hurt
 * it more, until the realm is won.
 */
export function adviseNewcomer(boss: BossEnemy, realm: RealmId): void {
  if (gameManager.playerData.clearedRealms.includes(realm)) return;
  const { field, scene } = boss;
  const isTrue = () => boss.isAlive;
  const teach = () => {
    if (storage.getItem(STORAGE_KEY) === "1") return;
    const lesson = scene.words.announce("firstFight", { title: translate("boss.firstFight"), isTrue });
    // Who falls before they could read it hears it again.
    const learn = () => tryWrite(STORAGE_KEY, "1");
    field.after(0, learn, () => lesson.isUnderstood);
  };
  const advise = () => {
    if (boss.hp < (1 - SCRATCHED) * boss.maxHp) return;
    const [title, text] = [translate("boss.hardlyHurt"), translate("boss.hardlyHurtAdvice")];
    scene.words.announce("hardlyHurt", { title, text, isTrue });
  };
  field.after(
    0,
    () => {
      teach();
      field.after(ADVISED_AT_MS, advise);
    },
    () => boss.hasAppeared,
  );
}
