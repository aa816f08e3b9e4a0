import { expect, it } from "vitest";
import { Losses } from "./losses";

const MAX_HP = 100;
const told = ({ rows }: Losses) =>
  rows.map((loss) => loss && `${loss.amount}${loss.isExplained ? ` ${loss.cause}` : ""}`);

it("gives each hit its own number, and adds up only what flows in every frame", () => {
  const losses = new Losses();
  const suffer = (cause: string, amount: number) => losses.add(cause, amount, MAX_HP, false);
  for (let frame = 0; frame < 20; frame++) {
    suffer("storm", 0.25);
    losses.update(16);
  }
  for (const amount of [9, 9, 7]) {
    suffer("wolf", amount);
    losses.update(600);
  }
  expect(told(losses)).toEqual([undefined, "7 wolf"]);
  suffer("storm", 0.25);
  expect(told(losses)).toEqual(["0.25", "7 wolf"]);
});

it("shows two at most: who comes third takes the place of what has been read longest", () => {
  const losses = new Losses();
  for (const cause of ["touch", "shot", "storm"]) {
    losses.add(cause, 5, MAX_HP, false);
    losses.update(100);
  }
  expect(told(losses)).toEqual(["5 storm", "5 shot"]);
  losses.update(1500);
  expect(told(losses)).toEqual([undefined, undefined]);
});

it("names a cause every few seconds, a heavy blow and the last one at once", () => {
  const losses = new Losses();
  const next = (amount: number, isDeadly = false) => {
    losses.update(1600);
    losses.add("wolf", amount, MAX_HP, isDeadly);
    return told(losses)[0];
  };
  const heard = [next(5), next(5), next(30), next(5), next(5), next(5, true)];
  expect(heard).toEqual(["5 wolf", "5", "30 wolf", "5 wolf", "5", "5 wolf"]);
});
