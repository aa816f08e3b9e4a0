import { entryOf } from "../../src/core/entry-of";
import { getDataText } from "../../src/core/locale";
import { kindOf } from "../../src/events/realm/event-kinds";
import { FANREN_REALM_EVENTS } from "../../src/events/realm/fanren-events";
import { LIANQI_REALM_EVENTS } from "../../src/events/realm/lianqi-events";
import type { BattleDriver } from "./battle-driver";
import { beginOlder, OLDER_EVENTS, playOlderTo } from "./older-events";

const MOMENTS = ["start", "middle", "end"] as const;
export type EventMoment = (typeof MOMENTS)[number];

/** How wide each picture of the strip is. */
const WIDTH = 480;
/** So near to where the arrow points the player stands still. */
const ARRIVED = 12;

/** All that comes in battles. */
export const EVENT_IDS = [...FANREN_REALM_EVENTS, ...LIANQI_REALM_EVENTS].filter(kindOf).map(({ id }) => id);

/** Plays as the event asks: goes where its arrow points. */
async function follow(game: BattleDriver, condition: () => boolean): Promise<void> {
  const { view } = game;
  while (!condition()) {
    const { place } = view.event;
    const [dx, dy] = place ? [place.x - view.player.x, place.y - view.player.y] : [0, 0];
    if (Math.hypot(dx, dy) > ARRIVED) game.hold(dx, dy);
    else game.release();
    await game.run(0.1);
  }
  game.release();
}

/** Plays on from one moment of an event to a later one. */
async function playTo(game: BattleDriver, moment: EventMoment): Promise<void> {
  const { view } = game;
  const { run } = view.event;
  if (moment === "start") await game.run(1.2);
  else if (moment === "middle" && run!.event.choices) {
    await game.tapText(getDataText("realmEvents", run!.event.id, "choices.options[0].label"));
    await game.run(3);
  } else if (moment === "middle")
    await follow(
      game,
      () => view.event.isOver || run!.progress >= 0.5 || run!.remainingMs <= run!.event.duration / 2,
    );
  else {
    await follow(game, () => view.event.isOver);
    // Its outcome is told, and what it has brought.
    await game.run(0.8);
  }
}

async function begin(game: BattleDriver, id: string): Promise<void> {
  await game.startBattle(id.startsWith("LQ") ? "lianqi" : "fanren", { immortal: "lian_wujin", god: true });
  await game.walkToRemains();
  // A choice of skills would stand before it.
  game.state.addExp = () => {};
  await game.run(3);
  if (!game.view.scene.newEventManager.triggerEvent(id)) throw new Error(`The event ${id} doesn't begin.`);
}

/** Has any event come at once, and plays it up to a moment. */
export async function forceEvent(
  game: BattleDriver,
  id: string,
  moment: EventMoment = "start",
): Promise<void> {
  await begin(game, id);
  for (const next of MOMENTS.slice(0, MOMENTS.indexOf(moment) + 1)) await playTo(game, next);
  Reflect.deleteProperty(game.state, "addExp");
}

/** The whole screen at each moment, as a PNG's data address. */
export async function takeEventStrip(game: BattleDriver, id: string): Promise<string> {
  const strip = document.createElement("canvas");
  const { canvas } = game.game;
  strip.width = MOMENTS.length * WIDTH;
  strip.height = (WIDTH * canvas.height) / canvas.width;
  const context = strip.getContext("2d")!;
  const older = entryOf(OLDER_EVENTS, id);
  if (older) await beginOlder(game, older);
  else await begin(game, id);
  for (const [i, moment] of MOMENTS.entries()) {
    await (older ? playOlderTo(game, older, moment) : playTo(game, moment));
    // The canvas keeps its picture only until the page has its next turn.
    game.game.step(performance.now(), 0);
    context.drawImage(canvas, i * WIDTH, 0, WIDTH - 4, strip.height);
  }
  Reflect.deleteProperty(game.state, "addExp");
  return strip.toDataURL("image/png");
}

export const EVENT_SCREENS: Readonly<Record<string, (game: BattleDriver) => Promise<unknown>>> = {
  ...Object.fromEntries(
    EVENT_IDS.map((id) => [`event-${id}`, (game: BattleDriver) => game.forceEvent(id, "middle")]),
  ),
  // An event goes on when the boss comes.
  "event-beside-boss": async (game) => {
    await game.forceEvent("FR-020");
    game.view.summonBoss();
    await game.run(6);
  },
};
