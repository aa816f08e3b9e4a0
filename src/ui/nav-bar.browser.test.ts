/*
 * Taps a real bar of two buttons and listens on the event bus for what it asks for, then counts
 * display objects to see whether marks pile up. The tests share one stage and one bar.
 */
import { afterAll, beforeAll, expect, test, vi } from "vitest";
import { type Stage, startStage } from "../../test/stage";
import { eventBus } from "../core/bus/event-bus";
import { NavBar } from "./nav-bar";

let stage: Stage;
let navBar: NavBar;

beforeAll(async () => {
  stage = await startStage();
  const button = (key: string) => ({ key, icon: key, label: key });
  navBar = new NavBar(stage.scene, { y: 700, width: 390, buttons: [button("shop"), button("pet")] });
});
afterAll(() => stage.destroy());

test("a press asks for its place, a swipe that ends there for none", () => {
  const wanted = vi.fn();
  eventBus.on("ui:open", wanted);
  stage.run();
  stage.tap(100, 740);
  stage.tap(290, 740);
  // The finger goes down at y 300, far above the bar, and lifts over "pet", so no third call may
  // follow.
  stage.press(290, 300).moveTo(290, 740).lift();
  expect(wanted.mock.calls).toEqual([["shop"], ["pet"]]);
});

test("a disabled button asks for nothing until it's enabled again", () => {
  const wanted = vi.fn();
  eventBus.on("ui:open", wanted);
  for (const enabled of [false, true]) {
    navBar.setButtonEnabled("pet", enabled);
    stage.run();
    stage.tap(290, 740);
  }
  eventBus.off("ui:open", wanted);
  expect(wanted.mock.calls).toEqual([["pet"]]);
});

test("a button carries one mark at most", () => {
  // Counts the scene's own list as well as the bar's nested parts, so a mark left outside the bar
  // would show up too.
  const count = () => stage.scene.children.list.length + partsOf(navBar.container);
  const bare = count();
  navBar.setBadge("pet", 12);
  const marked = count();
  navBar.setBadge("pet", 7);
  expect(count()).toBe(marked);
  navBar.showRedDot("pet");
  // A number is a container with pill and text, a dot a container with its pill alone: one object
  // fewer.
  expect(count()).toBe(marked - 1);
  navBar.setBadge("pet", 0);
  navBar.setBadge("nobody", 3);
  expect(count()).toBe(bare);
});

function partsOf(object: object): number {
  const { list = [] } = object as { list?: object[] };
  return list.reduce((sum, part) => sum + partsOf(part), 1);
}
