import { expect, it } from "vitest";
import { Losses } from "./losses";

const MAX_HP = 100;
const told = ({ rows }: Losses) =>
  rows.map((loss) => loss && `${loss.amount}${loss.isExplained ? ` ${loss.cause}` : ""}`);

it("adds up what one cause takes in quick succession, also by the second, and nothing of another", () => {
  const losses = new Losses();
  const suffer = (cause: string, amount: number) => losses.add(cause, amount, MAX_HP, false);
  for (let second = 0; second < 4; second++) {
    suffer("fog", 5);
    losses.update(1000);
  }
  suffer("shot", 8);
  expect(told(losses)).toEqual(["20 fog", "8 shot"]);
  losses.update(1300);
  // The fog has lifted, and the next shot is a blow of its own.
  suffer("shot", 8);
  expect(told(losses)).toEqual([undefined, "8"]);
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
