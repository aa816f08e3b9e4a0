/*
 * Checks when the turns of a fight make an immortal speak, and when it holds its tongue. The clock
 * is a plain number moved by hand, and `say` stands for the voice: it notes a line, or refuses
 * while `isSpeaking` is set. `occasions` turns the lines back into their situations and empties
 * the list, so each look shows what is new.
 */
import { beforeEach, expect, it } from "vitest";
import { setWallClock } from "../core/time";
import { BattleReactions } from "./battle-reactions";
import { reactionLinesOf } from "./emotion-lines";

const { killStreak, closeCall, longIdle } = reactionLinesOf("shi_gang")!;
let time: number;
let heard: string[];
let isSpeaking: boolean;
let reactions: BattleReactions;

beforeEach(() => {
  time = 0;
  // Timers do nothing here, since the reactions just ask for the time.
  setWallClock({ now: () => time, after: () => () => {}, every: () => () => {} });
  heard = [];
  isSpeaking = false;
  const say = (line: string) => {
    if (!isSpeaking) heard.push(line);
    return !isSpeaking;
  };
  reactions = new BattleReactions("shi_gang", say);
});

/** What was said since the last look, by its occasion. */
const occasions = () =>
  heard.splice(0).map((line) => {
    const known = Object.entries({ killStreak, closeCall, longIdle }) as [string, readonly string[]][];
    return known.find(([, lines]) => lines.includes(line))?.[0];
  });
/**
 * Time moves before each kill, so the first also lies `everyMs` after whatever came before.
 */
const kill = (count: number, everyMs: number) => {
  for (let i = 0; i < count; i++) {
    time += everyMs;
    reactions.recordKill();
  }
};

it("praises five kills within three seconds, and counts anew after them", () => {
  // At 750 ms apart the fifth kill back is exactly 3000 ms old and falls out of the window, so
  // there are never more than four.
  kill(20, 750);
  expect(occasions()).toEqual([]);
  // Four slow kills still count, so the first quick one makes five. The other four are too few for
  // a second streak.
  kill(5, 100);
  expect(occasions()).toEqual(["killStreak"]);
  time += 10_000;
  kill(4, 100);
  expect(occasions()).toEqual([]);
  kill(1, 100);
  expect(occasions()).toEqual(["killStreak"]);
});

it("leaves ten seconds between two reactions, and drops what comes while it speaks", () => {
  isSpeaking = true;
  // A refused line doesn't start the ten seconds, so the same call works as soon as the voice is
  // free.
  reactions.reactTo("closeCall");
  isSpeaking = false;
  expect(occasions()).toEqual([]);
  reactions.reactTo("closeCall");
  time += 9999;
  reactions.reactTo("closeCall");
  expect(occasions()).toEqual(["closeCall"]);
  time += 1;
  reactions.reactTo("closeCall");
  expect(occasions()).toEqual(["closeCall"]);
});

it("wonders when nothing has died for five seconds", () => {
  reactions.update(4999);
  // The kill sets the idle time back to 0; without it the next update would reach 9998 ms and
  // speak.
  reactions.recordKill();
  reactions.update(4999);
  expect(occasions()).toEqual([]);
  reactions.update(1);
  expect(occasions()).toEqual(["longIdle"]);
});
