import type { BattleDriver } from "./battle-driver";
import type { BattleView, SeenCard, SeenEnemy, Spot } from "./battle-view";

/** How often the player thinks, in seconds. */
const REACTION = 0.1;
/** So far the player gets until the next thought, and so far ahead crowds are seen. */
const STEP = 20;
const SIGHT = 50;
const PLAYER_RADIUS = 18;
/** Air between the player and an enemy's skin: with less of it the player feels hunted. */
const COMFORT = 32;
/** From here most blows reach an enemy and its touch doesn't reach the player. */
const DUEL_DISTANCE = 55;
/** The same for a boss, from its skin; but no farther away than a blow reaches. */
const BOSS_GAP = 28;
const REACH = 77;
/** What it's worth not to touch a boss, at the pace at which the player really runs. */
const FEAR = 20;
/** Within the ring of a lantern or a pillar, which breaks when somebody stays there. */
const PROP_DISTANCE = 50;
const PROP_SIGHT = 450;
/** Loot farther away isn't worth the way. */
const LOOT_REACH = 350;
/** So far out the player longs for home, farther out more and more. */
const HOME = 900;
const DIRECTIONS = 16;

const distance = (a: Spot, b: Spot): number => Math.hypot(a.x - b.x, a.y - b.y);

function nearest<T extends Spot>(from: Spot, spots: readonly T[]): T | undefined {
  let best: T | undefined;
  for (const spot of spots) if (!best || distance(from, spot) < distance(from, best)) best = spot;
  return best;
}

const steps = (length: number): readonly Spot[] =>
  Array.from({ length: DIRECTIONS }, (_, i) => {
    const angle = (i / DIRECTIONS) * 2 * Math.PI;
    return { x: length * Math.cos(angle), y: length * Math.sin(angle) };
  });

/** Standing still, or a step to any side. */
const WAYS: readonly Spot[] = [{ x: 0, y: 0 }, ...steps(1)];
/** Between a boss's skin and the reach of a blow there is little room: the thumb only nudges. */
const CAREFUL_WAYS = [...WAYS, ...steps(1 / 3)];

/** So far from a boss's middle the player fights. */
const duelDistance = ({ size }: SeenEnemy): number => Math.min(size + BOSS_GAP, REACH);

/** How crowded a place is. An enemy's touch counts most. */
function danger(spot: Spot, enemies: readonly SeenEnemy[]): number {
  let sum = 0;
  for (const enemy of enemies) {
    const air = distance(spot, enemy) - enemy.size - PLAYER_RADIUS;
    if (air < COMFORT) sum += ((COMFORT - air) / COMFORT) ** 2 + (air < 0 ? 1 : 0);
  }
  return sum;
}

/**
 * Where a player goes who has no plans but wants to live: near enough to the next enemy for a blow, out of everybody's
 * reach, and past whatever lies about.
 */
function direction(view: BattleView, spirit: number): Spot {
  const { player, enemies, boss } = view;
  const foes = [...enemies, ...view.threats];
  const prey = nearest(player, enemies);
  const loot = nearest(player, view.loot);
  const isLootNear = !boss && loot && distance(player, loot) < LOOT_REACH;
  const treat = boss ? undefined : nearest(player, view.opportunities);
  const prop = nearest(
    player,
    view.stageProps.filter((spot) => distance(player, spot) < PROP_SIGHT),
  );

  const appeal = (way: Spot): number => {
    const after = (steps: number) => ({ x: player.x + way.x * steps, y: player.y + way.y * steps });
    const spot = after(STEP);
    const detour = (from: Spot | undefined, wanted = 0) =>
      from ? Math.abs(distance(spot, from) - wanted) / STEP : 0;
    return (
      -2 * Math.max(danger(spot, foes), danger(after(SIGHT), foes)) -
      (boss ? 1.5 * detour(boss, duelDistance(boss)) : 0.5 * detour(prey, DUEL_DISTANCE)) -
      (boss && distance(after(view.speed * REACTION), boss) <= boss.size + PLAYER_RADIUS ? FEAR : 0) -
      2 * detour(prop, PROP_DISTANCE) -
      (spirit < 60 ? 2 * detour(nearest(player, view.spiritOrbs)) : 0) -
      (isLootNear ? 0.8 * detour(loot) : 0) -
      1.2 * detour(treat) -
      (Math.hypot(spot.x, spot.y) / HOME) ** 4
    );
  };
  return (boss ? CAREFUL_WAYS : WAYS)
    .map((way) => ({ way, appeal: appeal(way) }))
    .reduce((best, next) => (next.appeal > best.appeal ? next : best)).way;
}

/** The place of the card that a fighter takes: the immortal's own blows, then what is already begun. */
export function favourite(cards: readonly SeenCard[]): number {
  const worth = ({ isAttack, isTaught, level }: SeenCard) =>
    (isTaught ? 4 : 0) + (isAttack ? 2 : 0) + (level > 0 ? 1 : 0);
  return cards.reduce((best, card, i) => (worth(card) > worth(cards[best]!) ? i : best), 0);
}

/** Plays until the condition holds. False when it didn't within so many seconds, or the battle ended before. */
export async function playOn(
  game: BattleDriver,
  condition: () => unknown,
  seconds: number,
): Promise<boolean> {
  const { view } = game;
  if (!view.isUnderWay) await game.walkToRemains();
  for (let thoughts = 0; thoughts * REACTION < seconds && !condition(); thoughts++) {
    if (!view.isOpen) break;
    // Whatever asks something waits for the answer, and reading the whole screen takes long.
    if (thoughts % 5 === 0 && (await game.answer())) continue;
    const { x, y } = direction(view, game.state.battleState?.playerSpirit ?? 0);
    const sign = view.isTurnedAround ? -1 : 1;
    game.hold(sign * x, sign * y);
    const walked = REACTION * (Math.hypot(x, y) || 1);
    await game.run(walked);
    if (walked < 0.9 * REACTION) {
      game.release();
      await game.run(REACTION - walked);
    }
  }
  game.release();
  return Boolean(condition());
}
