/*
 * Plays one fight up to the victory over its boss and checks the record kept of everything said.
 * Certain kinds must also have occurred, so a silent battle can't pass.
 */
import { expect, test } from "vitest";
import { SPEECHES } from "../../src/combat/words/speech-catalogue";
import { playBattle } from "../driver/battle-record";
import { startGame } from "../driver/start-game";

/** What gives way to whatever is said next. */
const CHATTER = Object.entries(SPEECHES).flatMap(([kind, look]) =>
  "patienceMs" in look || "isComment" in look ? kind : [],
);

test("all that happens in a fox's fight can be read, and nothing is told that isn't true any more", async () => {
  const game = await startGame({ locale: "en", lessons: false });
  await game.startBattle("fanren", { god: true, account: "lianqi", immortal: "shi_gang" });
  await game.walkToRemains();
  game.view.summonBoss();
  const { outcome, words = {} } = await playBattle(game, 240, true);
  expect(outcome).toBe("victory");
  // One word cut short, unseen or late is enough to list its kind. Kinds with `patienceMs` or
  // `isComment` are exempt, since they may be displaced.
  const missed = Object.entries(words).filter(
    ([kind, { cut, unseen, late }]) => !CHATTER.includes(kind) && cut + unseen + late > 0,
  );
  expect(missed).toEqual([]);
  expect(Object.keys(words)).toEqual(
    expect.arrayContaining(["bossSkill", "bossCall", "soulFreed", "lanternBroken", "talk"]),
  );
  expect(game.errors).toEqual([]);
});
