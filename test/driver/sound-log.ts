/*
 * Records a battle's sound without speakers and renders it afterwards. `mixBattle` swaps the
 * engine's ways of making and finding sounds for ones whose sounds merely note when, how fast and
 * how loud they would play, by the driver's clock. The notes are then rendered into one channel,
 * which stays in this module. `takeMix` hands that out piece by piece, so it needs a finished
 * `mixBattle` before it.
 */
import Phaser from "phaser";
import { limit } from "../../src/core/audio/limiter";
import type { RealmId } from "../../src/core/config";
import type { BattleDriver, BattleWishes } from "./battle-driver";
import { playBattle } from "./battle-record";
import type { SteppedClock } from "./stepped-clock";

/** A stretch of one sound, in seconds since the log began. */
interface Stretch {
  key: string;
  buffer: AudioBuffer;
  from: number;
  to: number;
  /** Where in its file it begins. */
  offset: number;
  loop: boolean;
  rate: number;
  volumes: [at: number, volume: number][];
}

interface SoundConfig {
  volume?: number;
  loop?: boolean;
  rate?: number;
}

/** Stands in for one of the engine's sounds, and lives by the driver's clock: the machine's speakers can't follow. */
class LoggedSound extends Phaser.Events.EventEmitter {
  pendingRemove = false;
  isPaused = false;
  volume: number;
  readonly loop: boolean;
  private rate: number;
  private stretch: Stretch | undefined;
  /**
   * Does nothing until a sound without a loop begins, so `end` can call it at any time.
   */
  private stopWaiting = (): void => {};
  private offset = 0;

  constructor(
    private readonly log: SoundLog,
    readonly key: string,
    private readonly buffer: AudioBuffer,
    { volume = 1, loop = false, rate = 1 }: SoundConfig = {},
  ) {
    super();
    this.volume = volume;
    this.loop = loop;
    this.rate = rate;
  }

  get isPlaying(): boolean {
    return this.stretch !== undefined;
  }

  play(): boolean {
    // Closes a running stretch first, or the same sound would lie over itself in the mix.
    this.stop();
    this.begin();
    return true;
  }

  pause(): boolean {
    const { stretch } = this;
    if (!stretch) return false;
    // Seconds since the beginning, times the rate, are seconds of the file, and the remainder
    // brings a loop back into it: from 1, after 5 seconds at rate 1.5 in a file of 4, 8.5 becomes
    // 0.5.
    this.offset = (stretch.offset + (this.log.seconds - stretch.from) * this.rate) % this.buffer.duration;
    this.end();
    this.isPaused = true;
    return true;
  }

  resume(): boolean {
    if (!this.isPaused) return false;
    this.begin();
    return true;
  }

  stop(): boolean {
    this.end();
    this.isPaused = false;
    this.offset = 0;
    return true;
  }

  setVolume(volume: number): this {
    this.volume = volume;
    this.stretch?.volumes.push([this.log.seconds, volume]);
    return this;
  }

  setRate(rate: number): this {
    this.rate = rate;
    return this;
  }

  override destroy(): void {
    this.stop();
    this.removeAllListeners();
    this.pendingRemove = true;
    this.log.sounds.delete(this);
  }

  private begin(): void {
    const { log, key, buffer, offset, loop, rate } = this;
    const from = log.seconds;
    // A faster rate uses the file up sooner: one of 3 seconds, begun at 1 with rate 2, lasts 1
    // second more.
    const left = (buffer.duration - offset) / rate;
    this.isPaused = false;
    this.stretch = {
      ...{ key, buffer, from, offset, loop, rate },
      to: loop ? Number.POSITIVE_INFINITY : from + left,
      volumes: [[from, this.volume]],
    };
    log.stretches.push(this.stretch);
    if (loop) return;
    this.stopWaiting = log.clock.after(left * 1000, () => {
      // Cleared before the event, so that a listener finds the sound silent and may play it again.
      this.stretch = undefined;
      this.emit("complete", this);
    });
  }

  private end(): void {
    // Without this, the old wait would clear a newer stretch and report it complete.
    this.stopWaiting();
    if (this.stretch) this.stretch.to = Math.min(this.stretch.to, this.log.seconds);
    this.stretch = undefined;
  }
}

/** Writes down what the game plays from now on, for `mix`. */
class SoundLog {
  readonly sounds = new Set<LoggedSound>();
  readonly stretches: Stretch[] = [];
  readonly clock: SteppedClock;
  private start: number;

  constructor({ game, clock }: BattleDriver) {
    this.clock = clock;
    this.start = clock.now();
    const add = (key: string, config?: SoundConfig) => {
      const sound = new LoggedSound(this, key, game.cache.audio.get(key) as AudioBuffer, config);
      this.sounds.add(sound);
      return sound;
    };
    game.sound.removeAll();
    Object.assign(game.sound, {
      add,
      get: (key: string) => [...this.sounds].find((sound) => sound.key === key) ?? null,
      getAllPlaying: () => [...this.sounds].filter(({ isPlaying }) => isPlaying),
    });
  }

  get seconds(): number {
    return (this.clock.now() - this.start) / 1000;
  }

  /** All of it as a player hears it, in one channel. */
  async mix(): Promise<AudioBuffer> {
    // Rounded up, so that the last part of a sample isn't lost. The clock must have moved by now,
    // as a context of no length is refused.
    const context = new OfflineAudioContext(1, Math.ceil(this.seconds * 44100), 44100);
    const sum = context.createGain();
    limit(context, sum);
    for (const { buffer, from, to, offset, loop, rate, volumes } of this.stretches) {
      const source = context.createBufferSource();
      Object.assign(source, { buffer, loop });
      source.playbackRate.value = rate;
      const gain = context.createGain();
      for (const [at, volume] of volumes) gain.gain.setValueAtTime(volume, at);
      source.connect(gain).connect(sum);
      source.start(from, offset);
      // A loop that still runs has no finite end, which `stop` wouldn't accept; it just lasts as
      // long as the rendering.
      if (to < this.seconds) source.stop(to);
    }
    return context.startRendering();
  }
}

let mixed: Float32Array | undefined;

/** Plays a battle, or one realm event, and mixes what was heard. Tells each sound's moments; `takeMix` has the rest. */
export async function mixBattle(
  game: BattleDriver,
  { realm, seconds, event, ...wishes }: BattleWishes & { realm: RealmId; seconds: number; event?: string },
) {
  const log = new SoundLog(game);
  let outcome = "";
  if (event) await game.forceEvent(event, "end");
  else {
    await game.startBattle(realm, wishes);
    ({ outcome } = await playBattle(game, seconds));
  }
  mixed = (await log.mix()).getChannelData(0);
  // The volume told is the last one set: a sound faded from 1 to 0.2 is listed with 0.2.
  const heard = log.stretches.map(({ key, from, volumes }) => ({
    key,
    at: from,
    volume: volumes.at(-1)![1],
  }));
  return { outcome, samples: mixed.length, heard };
}

/** A part of the mix, as the base64 of its 32-bit samples. */
export async function takeMix(from: number, to: number): Promise<string> {
  // Both bounds count samples of four bytes, so one second is 44,100 samples or 176,400 bytes. The
  // data address carries its base64 after the comma.
  const reader = new FileReader();
  const done = new Promise((resolve) => reader.addEventListener("load", resolve));
  reader.readAsDataURL(new Blob([mixed!.slice(from, to)]));
  await done;
  return (reader.result as string).split(",")[1]!;
}
