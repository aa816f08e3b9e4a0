/*
 * Pins down how the bus behaves when listeners change it or fail during an emit: order, late
 * additions, nested emits, removal and errors. Each test builds its own bus, so no listeners carry
 * over.
 */
import { expect, it, vi } from "vitest";
import { EventBus } from "./event-bus";

it("calls listeners in order, each as often as it was added, and also one added meanwhile", () => {
  const bus = new EventBus();
  const heard: string[] = [];
  const twice = () => heard.push("twice");
  bus.on("boss:clearMinions", twice).on("boss:clearMinions", twice);
  bus.once("boss:clearMinions", () => {
    heard.push("once");
    bus.on("boss:clearMinions", () => heard.push("late"));
  });
  bus.emit("boss:clearMinions").emit("boss:clearMinions");
  // The first emit gives four entries, as the loop rereads the list's length and reaches the late
  // one; the second lacks "once".
  expect(heard).toEqual(["twice", "twice", "once", "late", "twice", "twice", "late"]);
});

it("keeps what was added while the same event was being emitted again", () => {
  const bus = new EventBus();
  const late = vi.fn();
  let depth = 0;
  bus.once("boss:clearMinions", () => {
    depth += 1;
    // A once listener stays listed until its emit's loop ends, so this nested emit calls it again;
    // depth ends the recursion.
    if (depth < 2) bus.emit("boss:clearMinions");
    else bus.on("boss:clearMinions", late);
  });
  bus.emit("boss:clearMinions");
  // By now late has run twice, in the nested emit and in the outer one.
  late.mockClear();
  bus.emit("boss:clearMinions");
  expect(late).toHaveBeenCalledTimes(1);
  expect(bus.listenerCount()).toBe(1);
});

it("removes by function, and by context where one is given", () => {
  const bus = new EventBus();
  const [a, b] = [{ heard: 0 }, { heard: 0 }];
  function listen(this: { heard: number }) {
    this.heard += 1;
  }
  bus
    .on("boss:clearMinions", listen, a)
    .on("boss:clearMinions", listen, b)
    .off("boss:clearMinions", listen, a)
    .emit("boss:clearMinions");
  expect([a.heard, b.heard]).toEqual([0, 1]);
  // Without a context, b's entry goes too.
  expect(bus.off("boss:clearMinions", listen).listenerCount("boss:clearMinions")).toBe(0);
});

it("ends the emit with a listener's error", () => {
  const bus = new EventBus();
  const after = vi.fn();
  bus.on("boss:clearMinions", () => {
    throw new Error("listener");
  });
  bus.on("boss:clearMinions", after);
  expect(() => bus.emit("boss:clearMinions")).toThrow("listener");
  expect(after).not.toHaveBeenCalled();
});
