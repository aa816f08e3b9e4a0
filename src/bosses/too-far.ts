import { isBesideBoss } from "../combat/target";
import { translate } from "../core/locale";
import type { BossEnemy } from "./boss-enemy";

const NOTICED_MS = 7000;

/** Tells whoever only keeps away from a boss that their blows don't reach it: nothing else would say so. */
export function callCloser(boss: BossEnemy): void {
  const { field, scene } = boss;
  // In its duel there's a reason to keep away.
  if (boss.config.duelMode) return;
  const isFar = () => !isBesideBoss(boss, scene.player) && !field.holdsPlayer;
  let farMs = 0;
  field.add({
    update: (elapsedMs) => {
      farMs = boss.hasAppeared && isFar() ? farMs + elapsedMs : 0;
      if (farMs < NOTICED_MS) return true;
      farMs = 0;
      scene.words.announce("bossFar", {
        title: translate("boss.tooFar"),
        isTrue: () => boss.isAlive && isFar(),
      });
      return true;
    },
  });
}
