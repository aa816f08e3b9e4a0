/*
 * Drives a real list on a started stage with presses, moves and wheel turns, and checks its offset
 * and which rows' buttons reported a click. One list serves all tests, so each begins with a
 * cleared spy and the list back at the top. Scrolling changes only the list's motion and the rows
 * follow in its next update, so a frame has to run before a touch can hit their new places.
 */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { type Stage, startStage } from "../../test/stage";
import { Button } from "./button";
import { ScrollList } from "./scroll-list";

let stage: Stage;
let list: ScrollList;
const clicked = vi.fn();

/** Ten rows of 100 pixels, each a button, in a window from y 200 to 500. */
beforeAll(async () => {
  stage = await startStage();
  list = new ScrollList(stage.scene, { x: 0, y: 200, width: 390, height: 300 });
  for (let i = 0; i < 10; i++) {
    const button = new Button(stage.scene, {
      x: 195,
      y: 50,
      width: 300,
      height: 80,
      onClick: () => clicked(i),
    });
    list.addRow(stage.scene.add.container(0, 0, [button.container]), 100);
  }
});
afterAll(() => stage.destroy());
beforeEach(() => {
  clicked.mockClear();
  list.scrollTo(0);
  stage.run();
});

test("a tap clicks the row that is seen there, a trembling thumb too", () => {
  // Moving by 3 and 6 pixels makes about 6.7, less than the 8 that begin a drag. At offset 400, y
  // 250 lies 450 pixels down the content, in row 4.
  stage.press(195, 250).moveTo(198, 256).lift();
  list.scrollTo(400);
  stage.run();
  stage.tap(195, 250);
  expect(clicked.mock.calls).toEqual([[0], [4]]);
});

test("a press that moves scrolls and clicks nothing, though it ends on the button where it began", () => {
  // The first 8 pixels only turn the press into a drag; the next 30 scroll.
  const finger = stage.press(195, 270).moveTo(195, 262).moveTo(195, 232);
  expect(list.offset).toBe(30);
  finger.moveTo(195, 262).lift();
  expect(clicked).not.toHaveBeenCalled();
  stage.run();
  stage.tap(195, 250);
  expect(clicked).toHaveBeenCalledOnce();
});

test("a swipe glides on, and a tap on the moving list only stops it", () => {
  const finger = stage.press(195, 450);
  for (let y = 440; y > 300; y -= 20) {
    finger.moveTo(195, y);
    // The glide's speed is distance over frame time, so moves without frames between them would
    // give none.
    stage.run();
  }
  finger.lift();
  const released = list.offset;
  stage.run(100);
  expect(list.offset).toBeGreaterThan(released + 10);
  stage.tap(195, 350);
  stage.run();
  const caught = list.offset;
  stage.run();
  expect(list.offset).toBe(caught);
  expect(clicked).not.toHaveBeenCalled();
});

test("a wheel over the list moves it by half its turn, and not beyond its end", () => {
  const { canvas } = stage.game;
  const { left, top } = canvas.getBoundingClientRect();
  const turn = (y: number, deltaY: number) => {
    canvas.dispatchEvent(new WheelEvent("wheel", { clientX: left + 195, clientY: top + y, deltaY }));
    return list.offset;
  };
  // Each turn adds to the last: 150, nothing above the window, 50 back, then 1100 cut to 1000 -
  // 300.
  expect([turn(350, 300), turn(100, 300), turn(350, -100), turn(350, 2000)]).toEqual([150, 150, 100, 700]);
});

test("what the window cuts away takes no touches", () => {
  list.scrollTo(50);
  stage.run();
  // The lower half of the first row is seen from 200 on, its upper half would lie above.
  stage.tap(195, 180);
  expect(clicked).not.toHaveBeenCalled();
  stage.tap(195, 220);
  expect(clicked.mock.calls).toEqual([[0]]);
});
