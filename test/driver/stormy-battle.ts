import type { RealmId } from "../../src/core/config";
import { seededDice } from "../../src/core/random";
import { FANREN_REALM_EVENTS } from "../../src/events/realm/fanren-events";
import { LIANQI_REALM_EVENTS } from "../../src/events/realm/lianqi-events";
import type { BattleDriver, BattleWishes } from "./battle-driver";
import { playOn } from "./simple-player";

/** Longer than any show that can't be touched away, in seconds. */
const STILL = 30;

type Dice = () => number;
const one = <T>(roll: Dice, list: readonly T[]): T => list[Math.floor(roll() * list.length)]!;

/** What may happen at any moment, however unlikely it is that it happens now. */
const DEEDS: readonly ((game: BattleDriver, roll: Dice) => unknown)[] = [
  ({ view }, roll) => {
    const { currentRealm, newEventManager } = view.scene;
    const events = currentRealm === "lianqi" ? LIANQI_REALM_EVENTS : FANREN_REALM_EVENTS;
    newEventManager.triggerEvent(one(roll, events).id);
  },
  ({ state }, roll) => state.addExp(one(roll, [200, 1000, 4000])),
  ({ view }, roll) => view.learnSkills(1 + Math.floor(6 * roll()), 1 + Math.floor(4 * roll())),
  ({ events }) => events.emit("drop:skillBook"),
  ({ view }) => view.hasBossCome || view.summonBoss(),
  ({ view }, roll) => view.woundBoss(one(roll, [0.55, 0.28, 0.02])),
  ({ view }, roll) => {
    const boss = view.scene.enemySpawner.getAdvancedBoss();
    if (boss?.isAlive) view.castBossSkill(one(roll, boss.config.skills).id, roll() < 0.5);
  },
  ({ state }, roll) => state.updatePlayerSpirit(one(roll, [0, 5, 50])),
  ({ state }) => state.updatePlayerHp(1),
  async (game) => {
    await game.setHidden(true);
    await game.setHidden(false);
  },
  ({ view }, roll) => view.scene.player.setWorldPosition(4000 * (roll() - 0.5), 0),
];

/** Plays for so many seconds. Fails when the fight stands still, whatever is touched. */
export async function playThroughStorm(
  game: BattleDriver,
  { realm, seed, seconds, ...wishes }: BattleWishes & { realm: RealmId; seed: number; seconds: number },
): Promise<void> {
  const { view, state } = game;
  await game.startBattle(realm);
  await game.startBattle(realm, wishes);
  await game.walkToRemains();
  // A die of its own: the game's must not know what happens.
  const roll = seededDice(seed);
  const resume = game.word("pause.resume");
  for (let passed = 0, still = 0; passed < seconds && view.isOpen; passed++) {
    const before = state.battleState?.elapsedTime;
    await playOn(game, () => false, 1);
    if (game.shows(resume)) await game.tapText(resume);
    still = state.battleState?.elapsedTime === before ? still + 1 : 0;
    if (still > STILL) throw new Error(`The fight stands still. ${game.describe()}`);
    if (still === 0 && view.isOpen) await one(roll, DEEDS)(game, roll);
  }
}
