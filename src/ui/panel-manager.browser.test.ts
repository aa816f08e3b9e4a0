/*
 * Checks the panel manager's stack and its reports with real panels on a real stage. Every test
 * gets a new manager with factories for two panels, while the stage and the bus listeners are
 * shared. The panels open and close without animation, so results can be checked at once.
 */
import { afterAll, afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest";
import { type Stage, startStage } from "../../test/stage";
import { eventBus } from "../core/bus/event-bus";
import { ModalPanel } from "./modal-panel";
import { PanelManager } from "./panel-manager";
import { PanelType } from "./panel-type";
import { ToastManager } from "./toast-manager";

const { SHOP, PET, FORGE } = PanelType;

let stage: Stage;
let panels: PanelManager;
const closed = vi.fn();
const stacks = vi.fn();

beforeAll(async () => {
  stage = await startStage();
  // Registered once for all tests; the mocks behind these listeners are cleared before each test
  // instead.
  eventBus.on("panel:closed", ({ type }) => closed(type));
  eventBus.on("panel:stackChanged", ({ stack }) => stacks(stack));
});
afterAll(() => stage.destroy());
beforeEach(() => {
  panels = new PanelManager(stage.scene).init();
  for (const key of [SHOP, PET])
    panels.registerFactory(
      key,
      (scene) => new ModalPanel(scene, { width: 300, height: 300, title: key, animationDuration: 0 }),
    );
  vi.clearAllMocks();
});
afterEach(() => panels.destroy());

/** The panel's middle is (195, 427). */
test.each<[string, () => unknown]>([
  ["its own close button", () => stage.tap(195 + 125, 427 - 126)],
  ["a tap on the dimmed screen", () => stage.tap(195, 100)],
  ["its own code", () => panels.getPanel(SHOP)?.close()],
  ["the manager", () => panels.close(SHOP)],
  ["closing all", () => panels.closeAll()],
  ["the scene's end", () => panels.destroy()],
])("a panel closed by %s leaves the stack and is reported once", (_, close) => {
  panels.open(SHOP);
  stage.run();
  close();
  // The panel is closed already, whichever way was taken, so this second request must add no
  // report.
  panels.close(SHOP);
  expect(closed.mock.calls).toEqual([[SHOP]]);
  expect(panels.isOpen(SHOP)).toBe(false);
  // Two changes in all: the stack with the shop in it, then the empty one.
  expect(stacks.mock.calls).toEqual([[[SHOP]], [[]]]);
});

test("the newest panel is on top, however long it has been built, and an open one isn't opened again", () => {
  // Builds the shop first and closes it again, so that the pet panel is the younger one when the
  // shop reopens above it.
  panels.toggle(SHOP).toggle(SHOP);
  panels.open(PET);
  panels.open(SHOP);
  expect(panels.open(PET)).toBe(panels.getPanel(PET));
  expect(panels.getOpenStack()).toEqual([PET, SHOP]);
  for (const [x, y] of [
    [195 + 125, 427 - 126],
    [195, 100],
  ] as const) {
    // Does nothing in the first round, where the shop is still open; in the second it brings back
    // what the first tap closed.
    panels.open(SHOP);
    stage.run();
    stage.tap(x, y);
    expect(panels.getOpenStack()).toEqual([PET]);
  }
});

test("a panel that is opened again stays below a short word", () => {
  panels.open(SHOP);
  panels.close(SHOP);
  const { children } = stage.scene;
  new ToastManager(stage.scene).info("1");
  const toast = children.list.at(-1);
  children.depthSort();
  panels.open(SHOP);
  // Opening moves the panel to the end of the list, and only sorting by depth puts the toast last
  // again.
  children.depthSort();
  expect(children.list.at(-1)).toBe(toast);
});

test("a key without a panel opens nothing", () => {
  const warn = vi.spyOn(console, "warn").mockImplementation(() => {});
  expect(panels.open(FORGE)).toBeNull();
  expect(panels.hasOpenPanel()).toBe(false);
  expect(warn).toHaveBeenCalledOnce();
  warn.mockRestore();
});

test("a panel that fails while its scene ends keeps no other alive", () => {
  const error = vi.spyOn(console, "error").mockImplementation(() => {});
  const destroyed = vi.fn();
  const fail = () => {
    throw new Error("gone");
  };
  // Registered before the other one, so its error comes while that one still waits to be
  // destroyed.
  panels.registerPanel(SHOP, {
    opened: false,
    open: fail,
    close: fail,
    destroy: fail,
    afterClose: undefined,
  });
  panels.registerPanel(PET, {
    opened: false,
    open: fail,
    close: fail,
    destroy: destroyed,
    afterClose: undefined,
  });
  panels.destroy();
  expect(destroyed).toHaveBeenCalledOnce();
  error.mockRestore();
});

test("one key opens and closes a panel, and the newest can be closed by itself", () => {
  panels.toggle(SHOP).toggle(PET);
  expect(panels.closeTop().getOpenStack()).toEqual([SHOP]);
  // The toggle closes the last panel, so `closeTop` meets an empty stack and must leave it as it
  // is.
  expect(panels.toggle(SHOP).closeTop().getOpenStack()).toEqual([]);
});
