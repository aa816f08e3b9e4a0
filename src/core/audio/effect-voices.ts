import type Phaser from "phaser";
import { seededDice } from "../random";
import { msSince, now } from "../time";
import { ENEMY_DEATH_SFX } from "./audio-assets";

export type EngineSound = ReturnType<Phaser.Scene["sound"]["add"]>;

const VOICES = 4;
const IDLE_KEPT = 2;
const CLEANUP_EVERY_MS = 30_000;
/** What comes again and again in a fight is never twice quite the same: a bit higher or lower, and softer. */
const VARIED: readonly string[] = [...ENEMY_DEATH_SFX, "sfx_stone_hit", "sfx_explosion"];
const VARIED_WITHIN_MS = 5000;
const PITCH_REACH = 0.08;
const SOFTER_DB = 4;
/** Apart from the game's own dice, so that a battle takes the same course with and without sound. */
const roll = seededDice(4);

/** The sounds of each effect, used again and again: at most four at once, and the oldest gives way to a fifth. */
export class EffectVoices {
  private readonly voices = new Map<string, EngineSound[]>();
  private readonly heardAt = new Map<string, number>();
  private lastCleanup = 0;

  play(scene: Phaser.Scene, key: string, volume: number): void {
    const voices = this.voices.get(key) ?? [];
    this.voices.set(key, voices);
    const voice = this.take(voices) ?? scene.sound.add(key);
    voices.push(voice);
    voice.setVolume(volume);
    if (VARIED.includes(key)) this.vary(voice, volume);
    voice.play();
    if (msSince(this.lastCleanup) > CLEANUP_EVERY_MS) {
      this.lastCleanup = now();
      this.cleanUp();
    }
  }

  private vary(voice: EngineSound, volume: number): void {
    const isRepeated = msSince(this.heardAt.get(voice.key) ?? Number.NEGATIVE_INFINITY) < VARIED_WITHIN_MS;
    this.heardAt.set(voice.key, now());
    voice.setRate(isRepeated ? 1 + PITCH_REACH * (2 * roll() - 1) : 1);
    if (isRepeated) voice.setVolume(volume * 10 ** ((-SOFTER_DB * roll()) / 20));
  }

  /** A voice that is free, else the oldest of four; nothing while there is room for another. */
  private take(voices: EngineSound[]): EngineSound | undefined {
    const free = voices.findIndex((voice) => !voice.isPlaying);
    if (free >= 0) return voices.splice(free, 1)[0];
    if (voices.length < VOICES) return undefined;
    const oldest = voices.shift();
    oldest?.stop();
    return oldest;
  }

  destroy(): void {
    this.stopAll();
    this.cleanUp(0);
  }

  stopAll(): void {
    for (const voices of this.voices.values()) for (const voice of voices) if (voice.isPlaying) voice.stop();
  }

  /** Keeps what is playing and two idle voices of each effect. */
  cleanUp(idleKept = IDLE_KEPT): void {
    for (const [key, voices] of this.voices) {
      const idle = voices.filter((voice) => !voice.isPlaying).slice(idleKept);
      for (const voice of idle) voice.destroy();
      const kept = voices.filter((voice) => !idle.includes(voice));
      if (kept.length > 0) this.voices.set(key, kept);
      else this.voices.delete(key);
    }
  }
}
