import { onTestFinished } from "vitest";
import type { BattleDriver } from "./battle-driver";
import { type StartOptions, storeOf } from "./start-options";

/** The driver of the running page, and what only the page around it can do. */
export type PlayedGame = BattleDriver & {
  /** Loads the page anew with the same storage and clock. The old driver is gone: take the returned one. */
  reload(): Promise<PlayedGame>;
  /** Waits for the page that the game itself has asked for, as after a change of language. */
  reloaded(): Promise<PlayedGame>;
};

/** What still waits in a page that has gone would wait for ever: the next page ends it. */
function untilGone(driver: BattleDriver, nextPage: Promise<void>): BattleDriver {
  const calls = new Map<string | symbol, unknown>();
  return new Proxy(driver, {
    get(target, key) {
      const member: unknown = Reflect.get(target, key);
      if (typeof member !== "function" || Object.hasOwn(target, key)) return member;
      if (!calls.has(key))
        calls.set(key, (...given: unknown[]) => {
          const answer: unknown = member.apply(target, given);
          const isLater = typeof (answer as PromiseLike<unknown> | undefined)?.then === "function";
          return isLater ? Promise.race([answer, nextPage]) : answer;
        });
      return calls.get(key);
    },
  });
}

/** Starts the real game in a frame of its own; it goes when the test ends. */
export async function startGame(options: StartOptions = {}): Promise<PlayedGame> {
  const storage = storeOf(options);
  // The language is stored at the first start; from then on the game may change it.
  const { locale: _, ...again } = options;
  const frame = document.createElement("iframe");
  frame.style.cssText = "position:fixed;inset:0;width:390px;height:844px;border:0";
  frame.src = "/play/";
  onTestFinished(() => frame.remove());

  const nextPage = () =>
    new Promise<void>((done) => frame.addEventListener("load", () => done(), { once: true }));
  let page = nextPage();
  document.body.append(frame);

  const play = async (start: StartOptions): Promise<PlayedGame> => {
    await page;
    page = nextPage();
    const { contentWindow: inside, contentDocument } = frame;
    if (!inside?.driveGame) throw new Error(contentDocument?.body.textContent ?? "The page didn't load");
    const driver = await inside.driveGame({ ...start, storage });
    const next = () => play({ ...again, time: driver.clock.now() });
    return Object.assign(untilGone(driver, page), {
      reloaded: next,
      reload: () => {
        frame.contentWindow!.location.reload();
        return next();
      },
    });
  };
  return play(options);
}
