import type { BattleScene } from "../../battle/battle-scene";
import type { Point } from "../../combat/field";
import { seededDice, setRandom } from "../../core/random";
import { gameState } from "../../core/state/game-state";
import type { EventDisplay } from "./event-display";
import type { EventEffects } from "./event-effects";
import { EventField, type EventSheets } from "./event-field";
import { EventRewards } from "./event-rewards";
import type { EventRun } from "./event-run";
import type { EventResult, RealmEventDefinition } from "./event-types";

/** Whatever else is asked of it, it does nothing. */
const silent = <T>(known: object = {}): T =>
  new Proxy(known, { get: (_, name) => Reflect.get(known, name) ?? (() => undefined) }) as T;
const FRAME_MS = 20;

/** One event on a field without a screen, and a player whom the test puts where it likes. */
export function beginEvent<Run extends EventRun>(
  Kind: new (event: RealmEventDefinition, field: EventField) => Run,
  event: RealmEventDefinition,
  seed = 1,
  { x, y }: Point = { x: 0, y: 0 },
) {
  // Seeded before the event is created, so that whatever its constructor draws is the same for the
  // same seed.
  setRandom(seededDice(seed));
  gameState.startBattle("fanren");
  // One object for the whole test: `stand` changes it in place, and the field reads it afresh each
  // time.
  const player = { worldX: x, worldY: y };
  const spawned: Point[] = [];
  const lent: string[] = [];
  const effects = {
    // A quarter more attack for five seconds is noted as "attack 25 5000".
    lend: (stat: string, percent: number, ms: number) => lent.push(`${stat} ${percent} ${ms}`),
  } as unknown as EventEffects;
  const scene = {
    player,
    hooks: { worldToScreen: (x: number, y: number) => ({ x, y }) },
    words: silent(),
    enemySpawner: { spawnEnemyAt: (x: number, y: number) => spawned.push({ x, y }) },
    visualEffects: silent(),
    skillSystem: { upgradePublicSkill: () => false, popups: silent() },
    textures: silent({ exists: () => true }),
  } as unknown as BattleScene;
  const sheets: EventSheets = { ground: silent({ scene }), above: silent({ scene }) };
  let goal: Point | undefined;
  const display = {
    pointTo: (place: Point | undefined) => {
      goal = place;
    },
  } as unknown as EventDisplay;
  let result: EventResult | undefined;
  // The first ending counts; later ones are ignored. `conclude` keeps its empty default, so an
  // event that concludes sets no result here.
  const field = new EventField(scene, sheets, display, new EventRewards(effects), effects, (how) => {
    result ??= how;
  });
  const run = new Kind(event, field);

  return {
    run,
    spawned,
    lent,
    /** Where the arrow points. */
    get goal() {
      // A getter, because the goal changes after this object is returned.
      return goal;
    },
    get result() {
      return result;
    },
    stand: ({ x, y }: Point) => Object.assign(player, { worldX: x, worldY: y }),
    /** Lets it run for so long, or until it is over. */
    play(ms: number): void {
      // Time passes in whole frames: `play(50)` takes three of them, 60 ms. Once there is a
      // result, further calls do nothing.
      for (let left = ms; left > 0 && !result; left -= FRAME_MS) {
        // The time is taken off before the update, so the event sees what is left after this
        // frame. The frame that uses it up asks for the result instead of updating.
        run.remainingMs -= FRAME_MS;
        if (run.remainingMs <= 0) result = run.result();
        else run.update(FRAME_MS);
      }
    },
  };
}
