/*
 * Presses a button with simulated fingers and checks when it clicks and how it looks. All tests
 * share one stage and one button, so the count of clicks and the enabled state are reset before
 * each, and every test has to lift or cancel the fingers it puts down.
 */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { type Stage, startStage } from "../../test/stage";
import { Button } from "./button";

let stage: Stage;
let button: Button;
const click = vi.fn();

beforeAll(async () => {
  stage = await startStage();
  button = new Button(stage.scene, { x: 100, y: 100, text: "hit", onClick: click });
});
afterAll(() => stage.destroy());
beforeEach(() => {
  click.mockClear();
  button.setEnabled(true);
  stage.run();
});

const look = () => ({ scale: button.container.scale, alpha: button.container.alpha });

test("a press and a release on it are a click", () => {
  const finger = stage.press(100, 100);
  expect(look()).toEqual({ scale: 0.93, alpha: 0.9 });
  // The press alone only changes the look; the click comes with the release.
  expect(click).not.toHaveBeenCalled();
  finger.lift();
  expect(click).toHaveBeenCalledOnce();
  expect(look()).toEqual({ scale: 1, alpha: 1 });
});

// Even a finger that comes back before it lifts doesn't click: sliding off gives the press up for
// good.
test.each<[string, () => void]>([
  ["slides off", () => stage.press(100, 100).moveTo(100, 300).lift()],
  ["slides off and back", () => stage.press(100, 100).moveTo(100, 300).moveTo(100, 100).lift()],
  ["comes from elsewhere", () => stage.press(100, 300).moveTo(100, 100).lift()],
  ["is taken away by the system", () => stage.press(100, 100).cancel()],
])("a finger that %s clicks nothing and leaves the button at rest", (_, move) => {
  move();
  expect(click).not.toHaveBeenCalled();
  expect(look()).toEqual({ scale: 1, alpha: 1 });
});

// One finger presses the button and the other lifts on it. Taken together that looks like a click,
// so a press has to be tied to its own finger.
test("two fingers make no click between them", () => {
  const first = stage.press(100, 300);
  const second = stage.press(100, 100).moveTo(100, 300);
  first.moveTo(100, 100).lift();
  second.lift();
  expect(click).not.toHaveBeenCalled();
});

test.each([
  ["the first", true],
  ["the second", false],
])("two fingers on it click once when %s lifts before the other", (_, isFirst) => {
  // Both fingers press and both lift on the button, yet only one click may come, whichever goes
  // first.
  const [first, second] = [stage.press(100, 100), stage.press(110, 100)];
  for (const finger of isFirst ? [first, second] : [second, first]) finger.lift();
  expect(click).toHaveBeenCalledOnce();
});

test("a disabled button moves under the finger, stays dim and doesn't click", () => {
  button.setEnabled(false);
  const finger = stage.press(100, 100);
  expect(look()).toEqual({ scale: 0.93, alpha: 0.5 });
  finger.lift();
  expect(look()).toEqual({ scale: 1, alpha: 0.5 });
  expect(click).not.toHaveBeenCalled();
});
