/**
 * The page in which a test or a tool plays the real game. Nothing of the game runs before `driveGame` has set
 * the clock, the dice, the storage and the device.
 */
import hostPage from "../../index.html?raw";
import type { BattleDriver } from "../driver/battle-driver";
import type { Career } from "../driver/career";
import type { StartOptions } from "../driver/start-options";

declare global {
  interface Window {
    driveGame(options: StartOptions): Promise<BattleDriver>;
    /** The running game's driver. */
    driver: BattleDriver;
    /** The account whose way is followed, if any. */
    career?: Career;
    /** What the command-line tools need besides. */
    tools: {
      screens(): Promise<typeof import("../driver/screens")>;
      horde(): Promise<typeof import("../driver/horde")>;
      frames(): Promise<typeof import("../driver/frame-watch")>;
      skills(): Promise<typeof import("../driver/skill-strip")>;
      gear(): Promise<typeof import("../driver/ability-strip")>;
      pets(): Promise<typeof import("../driver/pet-strip")>;
      events(): Promise<typeof import("../driver/event-strip")>;
      things(): Promise<typeof import("../driver/opportunity-strip")>;
      career(): Promise<typeof import("../driver/career")>;
      belongings(): Promise<typeof import("../driver/belongings")>;
      secrets(): Promise<typeof import("../driver/secret-strip")>;
      effects(): Promise<typeof import("../driver/effect-strip")>;
      sounds(): Promise<typeof import("../driver/sound-log")>;
    };
  }
}

/** The shipped page's own look and elements, without its script. */
function layOutHostPage(): void {
  const host = new DOMParser().parseFromString(hostPage, "text/html");
  for (const script of host.querySelectorAll("script")) script.remove();
  document.head.append(...host.querySelectorAll("style"));
  document.body.append(...host.body.childNodes);
}

window.driveGame = async (options) => {
  layOutHostPage();
  if (options.phone) {
    const { StandInPhone } = await import("../driver/stand-in-phone");
    const phone = Object.assign(new StandInPhone(), options.phone);
    window.varoshtNative = phone.bridge;
    options = { ...options, phone };
  }
  const { startDriver } = await import("../driver/start-driver");
  window.driver = await startDriver(options);
  return window.driver;
};

window.tools = {
  screens: () => import("../driver/screens"),
  horde: () => import("../driver/horde"),
  frames: () => import("../driver/frame-watch"),
  skills: () => import("../driver/skill-strip"),
  gear: () => import("../driver/ability-strip"),
  pets: () => import("../driver/pet-strip"),
  events: () => import("../driver/event-strip"),
  things: () => import("../driver/opportunity-strip"),
  career: () => import("../driver/career"),
  belongings: () => import("../driver/belongings"),
  secrets: () => import("../driver/secret-strip"),
  effects: () => import("../driver/effect-strip"),
  sounds: () => import("../driver/sound-log"),
};
