import type { BattleDriver } from "./battle-driver";
import type { BattleView, Spot } from "./battle-view";

/** How often the player thinks, in seconds. */
const REACTION = 0.1;
/** Air between the player and an enemy's skin: less than this frightens, more is out of reach for a blow. */
const CLOSE = 42;
/** So many enemies within `CROWD_REACH` are a crowd to get away from. */
const CROWD = 6;
const CROWD_REACH = 140;
/** Farther out than this the player turns back. */
const HOME = 1100;

const wayTo = (from: Spot, to: Spot) => {
  const x = to.x - from.x;
  const y = to.y - from.y;
  const distance = Math.max(1, Math.hypot(x, y));
  return { x: x / distance, y: y / distance, distance };
};

function nearest<T extends Spot>(from: Spot, spots: readonly T[]): T | undefined {
  let best: T | undefined;
  let shortest = Number.POSITIVE_INFINITY;
  for (const spot of spots) {
    const { distance } = wayTo(from, spot);
    if (distance < shortest) [best, shortest] = [spot, distance];
  }
  return best;
}

/**
 * Where a player without plans or practice goes: to whoever stands alone, away from the thick of enemies, towards what
 * lies about, and to the boss as soon as there is one.
 */
function direction(view: BattleView, spirit: number): Spot {
  const { player, boss } = view;
  const way = { x: 0, y: 0 };
  const push = (to: Spot, strength: number) => {
    const { x, y } = wayTo(player, to);
    way.x += x * strength;
    way.y += y * strength;
  };
  const { enemies } = view;
  const around = enemies.filter((enemy) => wayTo(player, enemy).distance < CROWD_REACH);
  for (const enemy of around) {
    const air = wayTo(player, enemy).distance - enemy.size;
    if (air < CLOSE) push(enemy, -2 * (1 - Math.max(0, air) / CLOSE) - 0.2);
    else if (around.length >= CROWD) push(enemy, -0.3);
  }
  const prey = boss ?? (around.length < CROWD ? nearest(player, enemies) : undefined);
  if (prey) {
    const { x, y, distance } = wayTo(player, prey);
    const air = distance - prey.size;
    push(prey, air > CLOSE + 10 ? 0.8 : 0);
    // Round and round, so that what is aimed at the player misses.
    way.x -= y * 0.4;
    way.y += x * 0.4;
  }
  const orb = spirit < 60 ? nearest(player, view.spiritOrbs) : undefined;
  const loot = orb ?? nearest(player, view.loot);
  if (loot) push(loot, orb ? 1.2 : 0.6);
  if (Math.hypot(player.x, player.y) > HOME) push({ x: 0, y: 0 }, 3);
  return way;
}

/** Plays until the condition holds. False when it didn't within so many seconds, or the battle ended before. */
export async function playOn(
  game: BattleDriver,
  condition: () => unknown,
  seconds: number,
): Promise<boolean> {
  const { view } = game;
  if (!view.isUnderWay) await game.walkToRemains();
  for (let played = 0; played < seconds && !condition(); played += REACTION) {
    if (!view.isOpen) break;
    if (await game.answer()) continue;
    const { x, y } = direction(view, game.state.battleState?.playerSpirit ?? 0);
    game.hold(x, y);
    await game.run(REACTION);
  }
  game.release();
  return Boolean(condition());
}
