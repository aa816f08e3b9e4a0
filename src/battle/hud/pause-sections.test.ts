import { expect, test } from "vitest";
import { canOpen, linesOf } from "./pause-sections";

const section = (count: number, text?: string) => ({
  title: "skills",
  color: "#FFFFFF",
  items: Array.from({ length: count }, (_, i) => ({ name: `skill ${i + 1}`, ...(text && { text }) })),
});
const read = (...args: Parameters<typeof linesOf>) => linesOf(...args).map(({ text }) => text);

test("a section has three names and says how many more there are, and an open one tells what each does", () => {
  const skills = section(5, "strikes");
  expect(read(skills, false)).toEqual(["skills ▾", "skill 1", "skill 2", "skill 3", "...還有 2 個"]);
  expect(read(skills, true)).toEqual([
    "skills ▴",
    ...[1, 2, 3, 4, 5].flatMap((n) => [`skill ${n}`, "strikes"]),
  ]);
});

test("nothing asks for a touch that would tell no more", () => {
  expect([section(3), section(4), section(1, "strikes")].map(canOpen)).toEqual([false, true, true]);
  expect(read(section(1), false)).toEqual(["skills", "skill 1"]);
});
