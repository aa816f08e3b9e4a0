/*
 * Spreads a pink wave around the boss and slows a target within reach. The wave is shown in either
 * case; the slowing is decided once, at the cast, and not when the wave arrives.
 */
import { eventBus } from "../../core/bus/event-bus";
import { GameEvents } from "../../core/bus/game-events";
import { translate } from "../../core/locale";
import type { BossEnemy } from "../boss-enemy";

const REACH = 200;
const WAVE_MS = 800;
const SLOW = 0.3;
const SLOW_MS = 3000;
const PINK = 0xff88dd;

/** Whoever stands near drags their feet for a while. */
export function castCharm(boss: BossEnemy, targetX: number, targetY: number): void {
  const { worldX, worldY } = boss;
  boss.field.show(WAVE_MS, ({ below, above }, x, y, progress) => {
    const radius = REACH * progress;
    const [atX, atY] = [x + worldX, y + worldY];
    below.stamp("glow", atX, atY, 2.2 * radius, PINK, 0.5 * (1 - progress));
    for (const lag of [0, 24, 48])
      above.ring(atX, atY, radius - lag, 4, PINK, (1 - progress) * (1 - lag / 72));
  });
  // Squares are compared to spare the root. A target exactly 200 away gets off.
  if ((targetX - worldX) ** 2 + (targetY - worldY) ** 2 >= REACH ** 2) return;
  eventBus.emit(GameEvents.APPLY_BUFF, { type: "slow", value: SLOW, duration: SLOW_MS, source: "charm" });
  const { skillSystem } = boss.scene;
  // 0.3 becomes -30 here, lent for the same 3000 ms that the buff event announces.
  skillSystem.lendStat("moveSpeed", -100 * SLOW, SLOW_MS);
  boss.showSkillEffect(translate("boss.skill.charm"));
}
