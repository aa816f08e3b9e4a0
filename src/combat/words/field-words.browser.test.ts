import { beforeEach, expect, test } from "vitest";
import { startStage } from "../../../test/stage";
import { FieldWords } from "./field-words";

let words: FieldWords;
let isBossFight: boolean;

beforeEach(async () => {
  const { scene, game } = await startStage();
  isBossFight = true;
  const fight = {
    isDangerous: () => false,
    isBossFight: () => isBossFight,
    isBossBehind: () => false,
    isIntroducing: () => false,
  };
  words = new FieldWords(Object.assign(scene, { player: { worldX: 0, worldY: 0 } }), fight);
  return () => game.destroy(true);
});

const isTrue = () => true;
const pass = (ms: number) => {
  for (let passed = 0; passed < ms; passed += 50) words.update(50, false);
};
const strike = (ms: number) => {
  const blow = words.announce("bossSkill", { title: "a blow", isTrue });
  pass(ms);
  words.withdraw(blow);
};

test("advice is read on between the blows until it's understood, and one line is said during each", () => {
  const line = "Stay close to it, and step out of red marks";
  strike(200);
  const advice = words.announce("firstFight", { title: line, text: line, isTrue });
  const talk = ["one", "two", "three", "four"].map((said) => words.say("talk", { line: said }));
  const spoken: number[] = [];
  for (let round = 0; round < 4; round++) {
    strike(3500);
    spoken.push(talk.filter(({ isRead }) => isRead).length);
    pass(1200);
  }
  expect([spoken, advice.isUnderstood, advice.box]).toEqual([[1, 2, 3, 4], true, undefined]);
});

test("what is told once comes again if nobody could read it, and no second one waits with it", () => {
  const burst = () => words.announce("echoBurst", { title: "It strikes!", isTrue });
  const first = burst();
  strike(500);
  pass(500);
  expect(first.shownMs).toBe(0);
  const [second, third] = [burst(), burst()];
  pass(3000);
  expect([second.isRead, third.shownMs]).toEqual([true, 0]);
  const last = burst();
  pass(3000);
  expect(last.shownMs).toBe(0);
});

test("to pass the time nobody speaks before a boss, or over others", () => {
  expect(words.mayChat).toBe(false);
  isBossFight = false;
  expect(words.mayChat).toBe(true);
  words.say("talk", { line: "one" });
  expect(words.mayChat).toBe(false);
});
