/*
 * Drives AudioSystem with a fake Phaser scene and reads what would be heard from a list of fake
 * sounds. Time is fake too, so fades advance only when a test moves the clock, and a file that
 * isn't cached arrives only when the test calls arrive(). Bus, settings and audio system are made
 * anew for each test, over a store in memory.
 */
import { EventEmitter } from "node:events";
import type Phaser from "phaser";
import { afterEach, beforeEach, describe, expect, it, vi } from "vitest";
import { EventBus } from "../bus/event-bus";
import { GameLogger } from "../logger";
import { GameSettings } from "../settings";
import { memoryStore, setStore } from "../storage/storage";
import { SFX_KEYS } from "./audio-assets";
import { AudioSystem } from "./audio-system";

/**
 * An emitter, as a test must be able to announce the end of a sound itself: nothing here finishes
 * by the passing of time.
 */
class FakeSound extends EventEmitter {
  isPlaying = false;
  pendingRemove = false;
  volume = 1;
  /**
   * Counts the starts, which tells a sound that is used again from one that was added.
   */
  plays = 0;
  rate = 1;
  private paused = false;
  constructor(
    readonly key: string,
    readonly isRepeated?: boolean,
  ) {
    super();
  }
  play() {
    this.isPlaying = true;
    this.plays += 1;
  }
  stop() {
    this.isPlaying = false;
  }
  pause() {
    this.isPlaying = false;
    this.paused = true;
    return true;
  }
  resume() {
    // Only a sound that was paused before starts again, and the result says whether it did.
    this.isPlaying = this.paused;
    return this.paused;
  }
  setVolume(volume: number) {
    this.volume = volume;
  }
  setRate(rate: number) {
    this.rate = rate;
  }
  destroy() {
    this.stop();
    this.pendingRemove = true;
  }
}

/** A scene with a sound manager, and a loader that finishes when the test says so. */
function fakeScene(...cached: string[]) {
  // Destroyed sounds stay in the list, so an index such as sounds[0] keeps its meaning throughout
  // a test.
  const sounds: FakeSound[] = [];
  const queued: string[] = [];
  const cache = new Set(cached);
  const load = new EventEmitter();
  const events = new EventEmitter();
  const scene = {
    cache: { audio: { exists: (key: string) => cache.has(key), remove: (key: string) => cache.delete(key) } },
    sound: {
      add(key: string, config?: { loop: boolean }) {
        const sound = new FakeSound(key, config?.loop);
        sounds.push(sound);
        return sound;
      },
      // A destroyed sound counts as gone, even though the list still holds it.
      get: (key: string) => sounds.find((sound) => sound.key === key && !sound.pendingRemove) ?? null,
      getAllPlaying: () => sounds.filter((sound) => sound.isPlaying),
    },
    load: Object.assign(load, {
      audio: (key: string) => queued.push(key),
      start: () => {},
      // The loader counts as busy from the first request until arrive() empties the queue.
      isLoading: () => queued.length > 0,
    }),
    events,
  };
  return {
    scene: scene as unknown as Phaser.Scene,
    cache,
    playing: () => sounds.filter((sound) => sound.isPlaying).map((sound) => sound.key),
    sounds,
    /** Lets the loader finish what it was asked for. */
    async arrive() {
      // The queue is emptied and the cache filled before "complete" is sent, so listeners find the
      // files there and the loader idle.
      for (const key of queued.splice(0)) cache.add(key);
      load.emit("complete");
      // Moving the clock by 0 ms lets waiting promise callbacks run before the test goes on.
      await vi.advanceTimersByTimeAsync(0);
    },
  };
}

let bus: EventBus;
let settings: GameSettings;
let audio: AudioSystem;
beforeEach(() => {
  vi.useFakeTimers();
  GameLogger.setLevel(0);
  // Stored volumes go from 0 to 100, so 35 is the 0.35 expected of the music below. Nothing is
  // stored for the effects, which come out at 0.8.
  setStore(memoryStore([["gameSettings", '{"bgmVolume":35}']]));
  bus = new EventBus();
  settings = new GameSettings(bus);
  audio = new AudioSystem(bus, settings);
});
afterEach(() => {
  vi.useRealTimers();
});

describe("music", () => {
  it("waits while music is off, and starts when it is switched on", () => {
    const { scene, playing } = fakeScene("bgm_title", "bgm_lobby");
    settings.set("bgmEnabled", false);
    // Of the requests made while music is off only the last one counts: the title was stopped
    // again, the lobby's music is still wanted.
    audio.setScene(scene).playBGM("bgm_title").stopBGM(false).playBGM("bgm_lobby");
    expect(playing()).toEqual([]);
    // The second round shows that switching off doesn't forget the wanted music, however often it
    // happens.
    for (let i = 0; i < 2; i++) {
      settings.set("bgmEnabled", true);
      expect(playing()).toEqual(["bgm_lobby"]);
      settings.set("bgmEnabled", false);
    }
  });

  it("changes after the old music has faded", () => {
    const { scene, playing, sounds } = fakeScene("bgm_battle_fanren", "bgm_boss");
    audio.setScene(scene).playBGMForRealm("fanren").changeBGM("bgm_boss");
    vi.advanceTimersByTime(250);
    // About half of 0.35, give or take 0.05: the old music is still fading and the new one hasn't
    // begun.
    expect(sounds[0]?.volume).toBeCloseTo(0.175, 1);
    expect(playing()).toEqual(["bgm_battle_fanren"]);
    vi.advanceTimersByTime(300);
    expect(playing()).toEqual(["bgm_boss"]);
    // The new music has its full volume as soon as the old one is gone.
    expect(sounds[1]?.volume).toBe(0.35);
  });

  it("loads what isn't there, and plays it when it arrives", async () => {
    const { scene, playing, arrive } = fakeScene();
    audio.setScene(scene).playBGMForRealm("fanren");
    expect(playing()).toEqual([]);
    await arrive();
    expect(playing()).toEqual(["bgm_battle_fanren"]);
  });

  // The steps are functions because audio and settings don't exist yet when this table is built;
  // beforeEach makes them later.
  it.each([
    ["stopped", () => audio.stopBGM(false), []],
    ["followed by other music", () => audio.playBGM("bgm_lobby"), ["bgm_lobby"]],
    ["switched off", () => settings.set("bgmEnabled", false), []],
  ])("that arrives late stays silent when it was %s", async (_, meanwhile, expected) => {
    const { scene, playing, arrive } = fakeScene("bgm_lobby");
    audio.setScene(scene).playBGMForRealm("fanren");
    // This happens between the request and the arrival of the file, which must not start music
    // that is no longer wanted.
    meanwhile();
    await arrive();
    expect(playing()).toEqual(expected);
  });

  it("forgets idle music when other music comes, but never the lobby's", async () => {
    const { scene, cache, arrive } = fakeScene("bgm_title", "bgm_lobby");
    audio.setScene(scene).playBGM("bgm_title").stopBGM(false).playBGMForRealm("lianqi");
    await arrive();
    // The title was played and stopped, so it leaves the cache when the realm's music comes. The
    // lobby's stays, though it isn't playing either, as its asset is marked with stays.
    expect([...cache]).toEqual(["bgm_lobby", "bgm_battle_lianqi"]);
  });

  it("that is stopped at once sinks for an instant beside what follows", () => {
    const { scene, playing, sounds } = fakeScene("bgm_title", "bgm_lobby");
    audio.setScene(scene).playBGM("bgm_title");
    const sunk = vi.fn();
    const context = { currentTime: 3 };
    const gain = { value: 0.35, setValueAtTime: vi.fn(), linearRampToValueAtTime: sunk };
    // Gives the sound a gain node with its own clock, standing at 3 seconds, so that the ramp to
    // silence can be observed.
    Object.assign(sounds[0]!, { volumeNode: { gain, context } });
    audio.stopBGM(false);
    // The music counts as stopped at once, although its sound goes on for the 20 ms of the ramp,
    // from 3 to 3.02 seconds.
    expect(audio.isBGMPlaying()).toBe(false);
    audio.playBGM("bgm_lobby");
    expect(playing()).toEqual(["bgm_title", "bgm_lobby"]);
    expect(sunk).toHaveBeenCalledWith(0, 3.02);
    vi.advanceTimersByTime(20);
    expect(playing()).toEqual(["bgm_lobby"]);
  });

  it("is silent in a realm without music", async () => {
    const { scene, playing } = fakeScene();
    // The key for this realm, bgm_battle_zhuji, has no entry among the music assets.
    audio.setScene(scene).playBGMForRealm("zhuji");
    await vi.advanceTimersByTimeAsync(1000);
    expect(playing()).toEqual([]);
  });
});

it("lets the oldest of four equal sounds give way to a fifth, and the next oldest to a sixth", () => {
  const { scene, playing, sounds } = fakeScene(SFX_KEYS.explosion);
  audio.setScene(scene);
  for (let i = 0; i < 6; i++) audio.playSFXIfExists(SFX_KEYS.explosion);
  expect(playing()).toHaveLength(4);
  // Six requests share four sounds: the fifth starts the first sound again and the sixth the
  // second, hence 2, 2, 1, 1.
  expect(sounds.map((sound) => sound.plays)).toEqual([2, 2, 1, 1]);
  // This effect isn't in the cache, so it is silent and takes no place from the four.
  audio.playSFXIfExists(SFX_KEYS.pickup);
  expect(playing()).toHaveLength(4);
});

it("never repeats a death or an explosion quite the same, nor louder than the player wants", () => {
  const { scene, sounds } = fakeScene(SFX_KEYS.explosion, SFX_KEYS.levelUp);
  audio.setScene(scene);
  for (const key of [SFX_KEYS.explosion, SFX_KEYS.levelUp])
    for (let i = 0; i < 3; i++) audio.playSFXIfExists(key);
  const [first, ...later] = sounds.map(({ rate, volume }) => `${rate} ${volume}`);
  expect(first).toBe("1 0.8");
  // The first explosion is played unchanged; the two after it must differ from each other in rate
  // or volume.
  expect(new Set(later.slice(0, 2)).size).toBe(2);
  expect(later.slice(2)).toEqual(["1 0.8", "1 0.8", "1 0.8"]);
  for (const { rate, volume } of sounds) {
    // The rate stays between 0.92 and 1.08, and the volume varies only downwards from 0.8.
    expect(Math.abs(rate - 1)).toBeLessThanOrEqual(0.08);
    expect(volume).toBeLessThanOrEqual(0.8);
  }
});

it("tells when music that isn't repeated has come to its end", () => {
  const { scene, sounds } = fakeScene("bgm_credits");
  const heard = vi.fn();
  bus.on("audio:bgmEnd", heard);
  audio.setScene(scene).playBGM("bgm_credits");
  // The credits are the one piece whose asset has loop set to false, and nothing is announced
  // while they still play.
  expect([sounds[0]?.isRepeated, heard.mock.calls]).toEqual([false, []]);
  sounds[0]?.emit("complete");
  expect(heard).toHaveBeenCalledWith({ key: "bgm_credits" });
});

it("follows the player's settings, and changes them", () => {
  expect([audio.getBGMVolume(), audio.getSFXVolume()]).toEqual([0.35, 0.8]);
  const { scene, sounds } = fakeScene("bgm_title");
  audio.setScene(scene).playBGM("bgm_title");
  const heard = vi.fn();
  bus.on("audio:volumeChange", heard);
  settings.set("bgmVolume", 50);
  // Music that is already playing follows the setting without being started again.
  expect(sounds[0]?.volume).toBe(0.5);
  // Volumes are kept in whole percent: 0.333 becomes 33, and 0.33 is what listeners hear of.
  audio.setSFXVolume(0.333);
  expect(heard.mock.calls).toEqual([[{ type: "bgm", volume: 0.5 }], [{ type: "sfx", volume: 0.33 }]]);
});

it("ends all that is heard, mutes it, and leaves nothing behind", () => {
  const { scene, playing, sounds } = fakeScene("bgm_title", SFX_KEYS.explosion);
  audio.setScene(scene).playBGM("bgm_title").playSFX(SFX_KEYS.explosion);
  audio.stopAllPlayingBGM();
  // Only music is stopped here; the explosion goes on.
  expect(playing()).toEqual([SFX_KEYS.explosion]);
  audio.muteAll().playBGM("bgm_title").playSFX(SFX_KEYS.explosion);
  // Music that was asked for while muted is given up by this stop, so unmuting brings nothing
  // back.
  audio.stopAllPlayingBGM().unmuteAll();
  expect(playing()).toEqual([]);
  // Without a stop in between, music asked for while muted begins once the sound is back.
  audio.muteAll().playBGM("bgm_title").unmuteAll();
  expect(playing()).toEqual(["bgm_title"]);
  audio.destroy().playSFX(SFX_KEYS.explosion);
  // After destroy() every sound has been destroyed, and a later request adds none.
  expect([playing(), sounds.filter(({ pendingRemove }) => !pendingRemove)]).toEqual([[], []]);
});
