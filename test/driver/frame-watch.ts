import Phaser from "phaser";
import { type BattleDriver, setDeathless } from "./battle-driver";
import { realNow } from "./page-time";
import { playOn } from "./simple-player";

/** What one frame has taken, and what happened in it. */
interface WatchedFrame {
  ms: number;
  /** The battle's second, 0 before play; null while the battle opens. */
  second: number | null;
  /** Events, new textures and written texts. */
  happened: string[];
}

declare global {
  interface Window {
    /** Milliseconds in which the page's thread has worked so far, as the browser's tools tell them. */
    busyMs?(): Promise<number>;
  }
}

/** A first battle lasts no longer. */
const LONGEST_BATTLE = 600;

/** Times all that the game does from now on, frame by frame, without the drawing. */
function watchFrames(
  driver: BattleDriver,
  suspects: ReadonlySet<number>,
): { frames: WatchedFrame[]; end(): void } {
  const { game, events, state } = driver;
  const frames: WatchedFrame[] = [];
  let happened: string[] = [];
  const note = (what: string) => {
    if (happened.length < 40 && !happened.includes(what)) happened.push(what);
  };

  const emit = events.emit.bind(events);
  events.emit = (name, ...args) => {
    note(name);
    return emit(name, ...args);
  };
  const { updateText } = Phaser.GameObjects.Text.prototype;
  Phaser.GameObjects.Text.prototype.updateText = function (this: Phaser.GameObjects.Text) {
    note(`"${this.text.slice(0, 20)}"`);
    return updateText.call(this);
  };
  const { textures } = game;
  const create = textures.create.bind(textures);
  textures.create = (key, ...source) => {
    // A text has a texture without a name of its own.
    if (!/^[\da-f]{8}-/.test(key)) note(key);
    return create(key, ...source);
  };

  let touchMs = 0;
  let busyBefore = 0;
  driver.lookAtClock = async (isAfter) => {
    // By now it's the next one's turn.
    const index = isAfter ? frames.length - 1 : frames.length;
    if (!suspects.has(index)) return;
    const busy = await window.busyMs!();
    if (isAfter) frames[index]!.ms = busy - busyBefore;
    else busyBefore = busy;
  };
  driver.doWork = (work) => {
    const frame = game.loop.frame;
    const start = realNow();
    work();
    const ms = realNow() - start;
    // A touch counts to the frame after it.
    if (game.loop.frame === frame) {
      touchMs += ms;
      return;
    }
    const second = Math.round((state.battleState?.elapsedTime ?? 0) / 100) / 10;
    frames.push({ ms: ms + touchMs, second, happened });
    touchMs = 0;
    happened = [];
  };
  return {
    frames,
    end() {
      driver.doWork = (work) => work();
      driver.lookAtClock = undefined;
      Reflect.deleteProperty(events, "emit");
      Phaser.GameObjects.Text.prototype.updateText = updateText;
      Reflect.deleteProperty(textures, "create");
    },
  };
}

/**
 * A new player's first battle after so many seconds of title and of lobby: its opening, and if it's wanted whole, all of
 * it up to the boss's death. A clock on the wall also counts what else the machine does: of the suspects, by their
 * number, the page's own work is told.
 */
export async function watchFirstBattle(
  driver: BattleDriver,
  titleSeconds: number,
  lobbySeconds: number,
  isWhole: boolean,
  suspects: readonly number[],
): Promise<WatchedFrame[]> {
  await driver.run(titleSeconds);
  if (lobbySeconds > 0) {
    await driver.open("LobbyScene");
    await driver.run(lobbySeconds);
  }
  const { frames, end } = watchFrames(driver, new Set(suspects));
  await driver.open("BattleScene", { realm: "fanren" });
  for (const frame of frames) frame.second = null;
  setDeathless(true);
  if (isWhole) await playOn(driver, () => driver.view.scene.isFightWon, LONGEST_BATTLE);
  end();
  return frames;
}
