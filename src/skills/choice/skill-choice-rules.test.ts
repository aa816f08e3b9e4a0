import { expect, test } from "vitest";
import { IMMORTAL_SKILLS } from "../catalogue/immortal-skills";
import { PUBLIC_SKILLS } from "../catalogue/public-skills";
import { Rerolls } from "./rerolls";
import { wordsOfCard } from "./skill-card-words";
import { findTaught } from "./taught-cards";

test("five free rerolls, two extra, and then no more in this battle", () => {
  const rerolls = new Rerolls();
  const states = Array.from({ length: 8 }, () => {
    const { state, left } = rerolls;
    return `${state} ${left} ${rerolls.spend()}`;
  });
  expect(states).toEqual([
    ...["free 5 true", "free 4 true", "free 3 true", "free 2 true", "free 1 true"],
    ...["extra 2 true", "extra 1 true", "none 0 false"],
  ]);
});

test("only where it sets some cards apart is an immortal's teaching marked", () => {
  const core = ["a", "b", "c"];
  expect([...findTaught(["a", "x", "b"], core)]).toEqual(["a", "b"]);
  expect(findTaught(["a", "b", "c"], core).size).toBe(0);
  expect(findTaught(["x", "y"], core).size).toBe(0);
});

test("a card tells what this very pick brings", () => {
  const read = (
    id: keyof typeof PUBLIC_SKILLS | "wangji_slash",
    currentLevel: number,
    ...owned: string[]
  ) => {
    const config = id === "wangji_slash" ? IMMORTAL_SKILLS[id] : PUBLIC_SKILLS[id];
    const isOwned = (skillId: string) => owned.includes(skillId);
    const { level, damage, promise } = wordsOfCard({ config, currentLevel }, { realm: "fanren", isOwned });
    return [level.text, damage, promise];
  };
  expect(read("wangji_slash", 0)).toEqual(["NEW", "傷害: 48", ""]);
  expect(read("wangji_slash", 2)).toEqual(["Lv.2 → 3", "傷害: 53 → 58", ""]);
  expect(read("wangji_slash", 5)[0]).toBe("MAX");
  expect(read("sword_control", 4)[2]).toBe("進化：劍陣");
  expect(read("lightness_skill", 0, "sword_control")[2]).toBe("合成：御劍飛仙");
  expect(read("lightness_skill", 0)).toEqual(["NEW", "", ""]);
});
