import { expect, it, vi } from "vitest";
import { EventBus } from "./event-bus";

it("calls listeners in order, each as often as it was added, and also one added meanwhile", () => {
  const bus = new EventBus();
  const heard: string[] = [];
  const twice = () => heard.push("twice");
  bus.on("x", twice).on("x", twice);
  bus.once("x", () => {
    heard.push("once");
    bus.on("x", () => heard.push("late"));
  });
  bus.emit("x").emit("x");
  expect(heard).toEqual(["twice", "twice", "once", "late", "twice", "twice", "late"]);
});

it("keeps what was added while the same event was being emitted again", () => {
  const bus = new EventBus();
  const late = vi.fn();
  let depth = 0;
  bus.once("x", () => {
    depth += 1;
    if (depth < 2) bus.emit("x");
    else bus.on("x", late);
  });
  bus.emit("x");
  late.mockClear();
  bus.emit("x");
  expect(late).toHaveBeenCalledTimes(1);
  expect(bus.listenerCount()).toBe(1);
});

it("removes by function, and by context where one is given", () => {
  const bus = new EventBus();
  const [a, b] = [{ heard: 0 }, { heard: 0 }];
  function listen(this: { heard: number }) {
    this.heard += 1;
  }
  bus.on("x", listen, a).on("x", listen, b).off("x", listen, a).emit("x");
  expect([a.heard, b.heard]).toEqual([0, 1]);
  expect(bus.off("x", listen).listenerCount("x")).toBe(0);
});

it("ends the emit with a listener's error", () => {
  const bus = new EventBus();
  const after = vi.fn();
  bus.on("x", () => {
    throw new Error("listener");
  });
  bus.on("x", after);
  expect(() => bus.emit("x")).toThrow("listener");
  expect(after).not.toHaveBeenCalled();
});
