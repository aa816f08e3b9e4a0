/*
 * Drives the parts of a panel on a Phaser stage by touches at fixed screen points. Before each
 * test the scene is emptied and a new panel with two tabs is opened; taps then change `purse` or
 * are recorded in the mocks, which the tests read back. Two clocks matter: `stage.run` lets frames
 * pass, while the wall clock stands still until a test adds to `time`. Repeated taps and
 * countdowns depend on that second clock, so a test must move it by hand.
 */
import type Phaser from "phaser";
import { afterAll, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { type Stage, startStage } from "../../test/stage";
import { setWallClock } from "../core/time";
import { CardList } from "./card-list";
import { countDown } from "./count-down";
import { DetailSheet } from "./detail-sheet";
import { addLabel } from "./label";
import { ModalPanel } from "./modal-panel";
import { onClick } from "./press";
import { PriceButton } from "./price-button";
import { showGains } from "./show-gains";
import { Slider } from "./slider";
import { Tabs } from "./tabs";
import { ToastManager } from "./toast-manager";
import { wrapAt } from "./wrap-text";

const TABS = { y: 213, shop: 110, pets: 280 };
const BUY_X = 320;
/**
 * Middle of the buy button at place `i` on the screen, whichever thing has been scrolled there:
 * place 2 is at 385.
 */
const rowY = (i: number) => 265 + 60 * i;

let stage: Stage;
let panel: ModalPanel;
let time = 0;
let purse: number;
let isClosed: boolean;
const bought = vi.fn();
const built = vi.fn();

/**
 * Searches the scene's objects and, through `list`, whatever containers hold. Part of a text is
 * enough, and hidden objects count too.
 */
const says = (words: string) => {
  const found = (object: Phaser.GameObjects.GameObject): boolean => {
    const { text, list = [] } = object as unknown as {
      text?: string;
      list?: Phaser.GameObjects.GameObject[];
    };
    return text?.includes(words) === true || list.some(found);
  };
  return stage.scene.children.list.some(found);
};

beforeAll(async () => {
  stage = await startStage();
  new ToastManager(stage.scene).listen();
  const never = () => () => {};
  setWallClock({ now: () => time, after: never, every: never });
});
afterAll(() => {
  setWallClock();
  stage.destroy();
});

/** Two tabs: 200 things at 40 stones each, 60 pixels apart, and one that is closed at first. */
beforeEach(() => {
  for (const mock of [bought, built]) mock.mockClear();
  // Ten seconds put the last test's purchase beyond the 400 ms within which a tap counts as a
  // repeat.
  time += 10_000;
  // Enough for two purchases at 40, from 100 to 60 to 20, and too little for a third.
  purse = 100;
  isClosed = true;
  const { scene } = stage;
  // Goes over a copy, because a destroyed object drops out of the scene's own list during the
  // loop.
  for (const old of [...scene.children.list]) old.destroy();
  panel = new ModalPanel(scene, { width: 360, height: 600, title: "", animationDuration: 0 });
  const offer = (i: number) => ({
    key: String(i),
    draw: (face: Phaser.GameObjects.Container, width: number) => {
      const button = new PriceButton(scene, {
        x: width - 50,
        y: 26,
        costs: () => [{ icon: "gem", name: "Stones", amount: 40, owned: purse }],
        buy: () => {
          purse -= 40;
          bought(i);
          tabs.refresh();
        },
      });
      face.add(button.container);
    },
  });
  const tabs: Tabs<"shop" | "pets"> = new Tabs(panel, [
    {
      key: "shop",
      label: "Shop",
      build: (page, room) => {
        built("shop");
        const list = new CardList(scene, {
          ...room,
          cardHeight: 52,
          empty: { icon: "egg", text: "Nothing" },
        });
        page.add(list.container);
        return () => list.show(Array.from({ length: 200 }, (_, i) => offer(i)));
      },
    },
    {
      key: "pets",
      label: "Pets",
      closed: () => (isClosed ? "Not yet" : undefined),
      build: () => void built("pets"),
    },
  ]);
  panel.open();
  stage.run(50);
});

/** Ten rows up, without a glide. */
function scrollDown(): void {
  const finger = stage.press(100, 660);
  for (let y = 652; y >= 52; y -= 60) finger.moveTo(100, y);
  // A finger lifted while it moves would send the list gliding, and the rows would no longer stand
  // where the taps expect them.
  stage.run(200);
  finger.lift();
  stage.run(50);
}

test("a double tap buys once, and the list stays where it is", () => {
  scrollDown();
  stage.tap(BUY_X, rowY(2));
  stage.run(50);
  stage.tap(BUY_X, rowY(2));
  expect(bought).toHaveBeenCalledOnce();
  time += 1000;
  stage.run(50);
  stage.tap(BUY_X, rowY(3));
  const [[first], [second]] = bought.mock.calls as [[number], [number]];
  // Without the scroll, place 2 would hold thing 2. The tap one place lower must then give the
  // very next thing, which fails if the purchase moved the list.
  expect(first).toBeGreaterThan(8);
  expect(second).toBe(first + 1);
});

test("a price that can't be paid takes no press", () => {
  // The button was drawn when 100 stones were there and isn't redrawn here: the refusal comes from
  // asking `costs` again at the press. Later 40 is just enough, as `owned >= amount` decides.
  purse = 15;
  stage.tap(BUY_X, rowY(0));
  expect(bought).not.toHaveBeenCalled();
  purse = 40;
  stage.tap(BUY_X, rowY(0));
  expect(bought).toHaveBeenCalledOnce();
});

test("a closed tab says why; a page is built once and stays where it was scrolled", () => {
  scrollDown();
  stage.tap(TABS.pets, TABS.y);
  expect(says("Not yet")).toBe(true);
  expect(built.mock.calls).toEqual([["shop"]]);

  isClosed = false;
  stage.tap(TABS.pets, TABS.y);
  stage.run(200);
  // This spot holds a buy button on the shop page, which must not take touches while the other
  // page is shown.
  stage.tap(BUY_X, rowY(0));
  expect(bought).not.toHaveBeenCalled();
  stage.tap(TABS.shop, TABS.y);
  stage.run(50);
  stage.tap(BUY_X, rowY(0));
  expect(built.mock.calls).toEqual([["shop"], ["pets"]]);
  expect(bought.mock.calls[0]![0]).toBeGreaterThan(6);
});

test("a sheet takes the touches over it, and each of its actions once", () => {
  const act = vi.fn();
  const open = () =>
    new DetailSheet(panel, { title: "", draw: () => 100, actions: [{ label: "Feed", act }] });
  open();
  stage.run(300);
  const { x, y } = { x: 195, y: 427 + 300 - 8 - 16 - 22 };
  stage.tap(BUY_X, rowY(0));
  // The tap beside the sheet closes it, and the buy button beneath gets nothing.
  expect([panel.sheet, bought.mock.calls]).toEqual([undefined, []]);
  open();
  stage.run(300);
  stage.tap(x, y);
  stage.tap(x, y);
  expect(act).toHaveBeenCalledOnce();
});

test("a sheet that changes under the thumb stays where it is scrolled", () => {
  const taps: number[] = [];
  const draw = (face: Phaser.GameObjects.Container, width: number) => {
    for (let row = 0; row < 40; row++) {
      const area = stage.scene.add.zone(width / 2, 50 * row + 25, width, 50).setInteractive();
      // `sheet` isn't assigned yet if `draw` runs inside the constructor; it is used here only in
      // a tap, which comes later.
      onClick(area, () => {
        taps.push(row);
        sheet.refresh();
      });
      face.add(area);
    }
    return 2000;
  };
  const sheet = new DetailSheet(panel, () => ({ title: "", draw }));
  stage.run(300);
  scrollDown();
  for (let meal = 0; meal < 3; meal++) {
    stage.tap(195, 500);
    time += 1000;
    stage.run(50);
  }
  expect(taps[0]).toBeGreaterThan(8);
  // The same point hits the same row each time, so no refresh has moved the content.
  expect(new Set(taps).size).toBe(1);
  expect(taps.length).toBe(3);
});

test.each([
  { kind: {}, inside: "panel", outside: "nothing" },
  { kind: { isDialog: true }, inside: "panel", outside: "panel" },
  { kind: { mustAnswer: true }, inside: "sheet", outside: "nothing" },
  { kind: { isDialog: true, mustAnswer: true }, inside: "sheet", outside: "sheet" },
])("what is left open after a tap beside a sheet, on the panel and outside: %o", ({ kind, ...left }) => {
  // Opens anew for each tap, since the one before may have closed the panel, and closes at the end
  // to leave nothing for the next.
  const tapAt = (y: number) => {
    panel.open();
    new DetailSheet(panel, { title: "", draw: () => 100, ...kind });
    stage.run(300);
    stage.tap(195, y);
    const open = panel.sheet ? "sheet" : panel.opened ? "panel" : "nothing";
    panel.close();
    return open;
  };
  expect({ inside: tapAt(250), outside: tapAt(60) }).toEqual(left);
});

test("a slider follows the thumb past its end, and is settled once", () => {
  const change = vi.fn();
  const settle = vi.fn();
  new Slider(stage.scene, { x: 195, y: 50, value: 50, change, settle }).setDepth(2000);
  stage.run(50);
  const finger = stage.press(180, 50);
  // Goes 40 pixels below the slider as well as past its end; the press must hold on all the same.
  for (const x of [200, 300, 380]) {
    finger.moveTo(x, 90);
    stage.run(17);
  }
  finger.lift();
  stage.run(50);
  expect(change.mock.calls.at(-1)).toEqual([100]);
  expect(settle.mock.calls).toEqual([[100]]);
});

test("a countdown follows the wall clock, and ends once", () => {
  const onEnd = vi.fn();
  const until = time + 3_600_500;
  const label = countDown(addLabel(stage.scene, 0, 0, "", { size: "MD" }), () => until, { onEnd });
  const seen = [label.text];
  // Seconds are rounded up: 3,600,500 ms left show 1:00:01, then 3,599,900 show 1:00:00, 100 show
  // 0:01, and 4,900 past the end still show 0:00.
  for (const ms of [600, 3_599_800, 5000]) {
    time += ms;
    stage.run(50);
    seen.push(label.text);
  }
  expect(seen).toEqual(["1:00:01", "1:00:00", "0:01", "0:00"]);
  expect(onEnd).toHaveBeenCalledOnce();
});

test("a countdown may end with another one's end, in the same frame", () => {
  const until = time + 1000;
  const add = (onEnd?: () => void) =>
    countDown(addLabel(stage.scene, 0, 0, "", { size: "MD" }), () => until, onEnd && { onEnd });
  // `second` is assigned below, before the frame that runs this. Both share `until`, so one end
  // destroys a label that is due in the same frame.
  add(() => second.destroy());
  const second = add();
  time += 2000;
  expect(() => stage.run(50)).not.toThrow();
  expect(second.scene).toBeUndefined();
});

test("gains run into a counter that comes up for them and goes", () => {
  const before = stage.scene.children.length;
  showGains(stage.scene, { x: 100, y: 400 }, [{ icon: "gem", amount: 20, owned: 120 }]);
  expect(says("+20")).toBe(true);
  stage.run(4000);
  expect(says("+20")).toBe(false);
  // Equal counts show that neither the gains nor their counter stayed behind.
  expect(stage.scene.children.length).toBe(before);
});

test("labels that differ only in how their lines are broken keep to their own way", () => {
  const linesOf = (isBalanced: boolean) =>
    addLabel(stage.scene, 0, 0, "確定要覆蓋當前存檔嗎", {
      size: 20,
      wordWrap: wrapAt(190, isBalanced),
    }).getWrappedText();
  // Text, size and the width of 190 are the same, so a style shared between the two would give
  // equal lines.
  expect(linesOf(false)).not.toEqual(linesOf(true));
});
