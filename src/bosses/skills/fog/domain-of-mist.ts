/*
 * Runs two things side by side: a repeated blow to the player, and a drawing of veil and puffs.
 * The target serves the puffs alone, not the damage.
 */
import { GameConfig } from "../../../core/config";
import { tintOf } from "../../../ui/sheet";
import type { BossEnemy } from "../../boss-enemy";
import { addPuffs, drawPuffs, MIST, shownAt } from "./fog";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
const TICK_MS = 2000;
const VEIL = 0x335533;
const SPREAD = 300;

/** Fog everywhere. Nobody gets out of it, so it hurts wherever the player stands. */
export function castDomainOfMist(
  boss: BossEnemy,
  targetX: number,
  targetY: number,
  damage: number,
  durationMs: number,
): void {
  const { field } = boss;
  // Whole ticks count: 8000 ms give four blows, 7900 just three.
  field.repeat(TICK_MS, Math.floor(durationMs / TICK_MS), () =>
    boss.dealDamageToPlayer(damage, "domain_of_mist"),
  );
  const puffs = addPuffs(30, SPREAD, 90, 200);
  field.show(durationMs, (sheets, x, y, _progress, ageMs) => {
    const alpha = shownAt(ageMs, durationMs);
    // Doesn't move with x and y as the puffs do, but covers the game's area and 40 more on each
    // side.
    sheets.ground.shade(-40, -40, WIDTH + 80, HEIGHT + 80, tintOf(VEIL, 0.5 * alpha));
    drawPuffs(sheets.below, puffs, x + targetX, y + targetY, ageMs, MIST, 0.35 * alpha);
  });
}
