import type Phaser from "phaser";
import { type EventBus, eventBus } from "../bus/event-bus";
import type { RealmId } from "../config";
import { GameLogger } from "../logger";
import { pick } from "../random";
import { type GameSettings, gameSettings } from "../settings";
import { after, every, msSince, now } from "../time";
import { BGM_ASSETS, ENEMY_DEATH_SFX, type MusicKey, REALM_BGM, type SoundKey } from "./audio-assets";
import { EffectVoices, type EngineSound } from "./effect-voices";
import { loadMusic } from "./load-music";

declare module "../bus/event-payloads" {
  interface EventPayloads {
    "audio:bgmPlay": [music: { key: string }];
    "audio:bgmStop": [];
    "audio:bgmPause": [];
    /** Music that isn't repeated has come to its end. */
    "audio:bgmEnd": [music: { key: string }];
    "audio:bgmChange": [change: { from: string; to: string }];
    "audio:sfxPlay": [effect: { key: string }];
    "audio:volumeChange": [change: { type: "bgm" | "sfx"; volume: number }];
    "audio:muteChange": [change: { type: "bgm" | "sfx"; enabled: boolean }];
  }
}

const log = GameLogger.create("AudioSystem");

const FADE_MS = 500;
const FADE_STEP_MS = 16;
/** After the old music has faded, before the new begins. */
const BREATH_MS = 50;
/** Music that is cut off still sinks for so long: a sudden end clicks. */
const LAST_MS = 20;

const percentOf = (volume: number): number => Math.round(100 * Math.min(Math.max(volume, 0), 1));

export const pickEnemyDeathSfx = (): SoundKey => pick(ENEMY_DEATH_SFX);

const isRepeated = (key: MusicKey): boolean => BGM_ASSETS.find((asset) => asset.key === key)?.loop ?? true;

/**
 * The one player of music and sound effects. It plays through the scene that last bound itself; a missing file is
 * silence, never an error.
 */
export class AudioSystem {
  private scene: Phaser.Scene | undefined;
  private music: EngineSound | undefined;
  private musicKey: MusicKey | "" = "";
  /** Asked for while music was off. */
  private pending: { key: MusicKey; loop: boolean } | undefined;
  private fading: { sound: EngineSound; stopTimer: () => void } | undefined;
  /** Gone for the game, and in their last milliseconds. */
  private readonly sinking = new Set<object>();
  /** Counts what was asked of the music, so that music which arrives late knows whether it's still wanted. */
  private wishes = 0;
  private readonly effects = new EffectVoices();

  constructor(
    private readonly bus: EventBus,
    private readonly settings: GameSettings = gameSettings,
  ) {
    bus.on("settings:changed", ({ key, value }) => {
      if (key === "bgmEnabled") this.switchMusic(value);
      else if (key === "sfxEnabled") this.switchEffects(value);
      else if (key === "bgmVolume") this.music?.setVolume(value / 100);
      if (key === "bgmVolume" || key === "sfxVolume")
        bus.emit("audio:volumeChange", { type: key === "bgmVolume" ? "bgm" : "sfx", volume: value / 100 });
    });
  }

  setScene(scene: Phaser.Scene): this {
    this.scene = scene;
    return this;
  }

  /** The same, told in the log. */
  init(scene: Phaser.Scene): this {
    log.info("初始化完成");
    return this.setScene(scene);
  }

  playBGM(key: MusicKey, loop = isRepeated(key)): this {
    const { scene } = this;
    if (!scene) {
      log.warn("系統未初始化");
      return this;
    }
    this.wishes += 1;
    if (!this.isBGMEnabled()) {
      this.pending = { key, loop };
      return this;
    }
    if (key === this.musicKey && this.isBGMPlaying()) return this;
    this.silence();
    if (scene.cache.audio.exists(key)) this.startMusic(scene, key, loop);
    else if (BGM_ASSETS.some((asset) => asset.key === key)) this.playOnceLoaded(key, loop);
    this.bus.emit("audio:bgmPlay", { key });
    return this;
  }

  playBGMForRealm(realm: RealmId): this {
    const key = REALM_BGM[realm];
    if (this.isReady(key)) return this.playBGM(key);
    this.wishes += 1;
    this.playOnceLoaded(key, isRepeated(key));
    return this;
  }

  stopBGM(fade = true): this {
    this.wishes += 1;
    this.pending = undefined;
    const { music } = this;
    if (!music) return this;
    this.forceCleanFadingBGM();
    this.music = undefined;
    this.musicKey = "";
    if (fade && music.isPlaying) this.fadeOut(music);
    else this.cut(music);
    this.bus.emit("audio:bgmStop");
    return this;
  }

  /** All music at once, also what a scene has begun by itself. */
  stopAllPlayingBGM(): this {
    this.wishes += 1;
    this.pending = undefined;
    this.silence();
    return this;
  }

  /** Fades the old music out and lets the new one follow. */
  changeBGM(key: MusicKey, loop = isRepeated(key)): this {
    if (key === this.musicKey) return this;
    this.bus.emit("audio:bgmChange", { from: this.musicKey, to: key });
    this.stopBGM();
    if (this.isReady(key)) {
      const wish = this.wishes;
      after(FADE_MS + BREATH_MS, () => {
        if (wish === this.wishes) this.playBGM(key, loop);
      });
    } else this.playOnceLoaded(key, loop);
    return this;
  }

  pauseBGM(): this {
    if (this.music?.isPlaying && this.music.pause()) this.bus.emit("audio:bgmPause");
    return this;
  }

  resumeBGM(): this {
    const { music } = this;
    if (!this.isBGMEnabled() || !music || music.isPlaying) return this;
    if (!music.resume()) music.play();
    this.bus.emit("audio:bgmPlay", { key: this.musicKey });
    return this;
  }

  /** Ends a fade at once. */
  forceCleanFadingBGM(): this {
    this.fading?.stopTimer();
    if (this.fading) this.cut(this.fading.sound);
    this.fading = undefined;
    return this;
  }

  /** Fetches the music of the first screens, one piece after the other, so that none keeps the player waiting. */
  async preloadBGM(): Promise<void> {
    for (const { key, preload } of BGM_ASSETS) if (preload && !(await this.ensureBGMLoaded(key))) return;
  }

  /** Resolves to whether the music can be played now. */
  async ensureBGMLoaded(key: MusicKey): Promise<boolean> {
    return this.scene ? loadMusic(this.scene, key) : false;
  }

  getCurrentBGM(): MusicKey | "" {
    return this.musicKey;
  }

  isBGMPlaying(): boolean {
    return this.music?.isPlaying === true;
  }

  /** A given volume replaces the player's. */
  playSFXIfExists(key: SoundKey, volume = this.getSFXVolume()): this {
    const { scene } = this;
    if (!scene || !this.isSFXEnabled() || !scene.cache.audio.exists(key)) return this;
    try {
      this.effects.play(scene, key, volume);
    } catch (error) {
      log.debug(`音效播放失敗: ${key}`, error);
      return this;
    }
    this.bus.emit("audio:sfxPlay", { key });
    return this;
  }

  /** For whoever expects to be heard: says so when nobody listens. */
  playSFX(key: SoundKey, volume?: number): this {
    if (!this.scene) log.warn("系統未初始化");
    return this.playSFXIfExists(key, volume);
  }

  /** Loads nothing: all effects are fetched at the start, and those of a story with it. */
  preloadSFX(_scene: Phaser.Scene, keys: readonly SoundKey[]): this {
    log.debug("預載音效", keys);
    return this;
  }

  /** Frees the voices that nothing needs now; it happens by itself, too. */
  cleanupSFXPool(): this {
    this.effects.cleanUp();
    return this;
  }

  muteAll(): this {
    return this.setBGMEnabled(false).setSFXEnabled(false);
  }

  unmuteAll(): this {
    return this.setBGMEnabled(true).setSFXEnabled(true);
  }

  /** Silent, and bound to no scene until the next one binds itself. */
  destroy(): this {
    this.stopBGM(false).forceCleanFadingBGM();
    this.effects.destroy();
    this.scene = undefined;
    log.info("已銷毀");
    return this;
  }

  stopAllSFX(): this {
    this.effects.stopAll();
    return this;
  }

  /** Volumes from 0 to 1. */
  setBGMVolume(volume: number): this {
    this.settings.set("bgmVolume", percentOf(volume));
    return this;
  }

  setSFXVolume(volume: number): this {
    this.settings.set("sfxVolume", percentOf(volume));
    return this;
  }

  getBGMVolume(): number {
    return this.settings.current.bgmVolume / 100;
  }

  getSFXVolume(): number {
    return this.settings.current.sfxVolume / 100;
  }

  private switchMusic(enabled: boolean): void {
    const { pending } = this;
    if (!enabled) this.pauseBGM();
    else if (pending && pending.key !== this.musicKey) this.playBGM(pending.key, pending.loop);
    else this.resumeBGM();
    if (enabled) this.pending = undefined;
    this.bus.emit("audio:muteChange", { type: "bgm", enabled });
  }

  private switchEffects(enabled: boolean): void {
    if (!enabled) this.stopAllSFX();
    this.bus.emit("audio:muteChange", { type: "sfx", enabled });
  }

  setBGMEnabled(enabled: boolean): this {
    this.settings.set("bgmEnabled", enabled);
    return this;
  }

  setSFXEnabled(enabled: boolean): this {
    this.settings.set("sfxEnabled", enabled);
    return this;
  }

  isBGMEnabled(): boolean {
    return this.settings.current.bgmEnabled;
  }

  isSFXEnabled(): boolean {
    return this.settings.current.sfxEnabled;
  }

  /** While music is off nothing is loaded for it: `playBGM` only notes the wish. */
  private isReady(key: MusicKey): boolean {
    return !this.isBGMEnabled() || this.scene?.cache.audio.exists(key) === true;
  }

  private playOnceLoaded(key: MusicKey, loop: boolean): void {
    const wish = this.wishes;
    void this.ensureBGMLoaded(key).then((loaded) => {
      if (loaded && wish === this.wishes) this.playBGM(key, loop);
    });
  }

  private startMusic(scene: Phaser.Scene, key: MusicKey, loop: boolean): void {
    try {
      const music = scene.sound.add(key, { volume: 0, loop });
      this.music = music;
      this.musicKey = key;
      music.once("complete", () => this.bus.emit("audio:bgmEnd", { key }));
      music.play();
      music.setVolume(this.getBGMVolume());
    } catch (error) {
      log.warn(`BGM 播放失敗: ${key}`, error);
      this.music = undefined;
      this.musicKey = "";
    }
  }

  private silence(): void {
    if (this.music) this.cut(this.music);
    this.music = undefined;
    this.musicKey = "";
    for (const sound of this.scene?.sound.getAllPlaying() ?? []) {
      if (!sound.key.startsWith("bgm_") || sound === this.fading?.sound || this.sinking.has(sound)) continue;
      log.warn(`發現未追蹤的殘留 BGM: ${sound.key}，強制停止`);
      sound.destroy();
    }
    this.forceCleanFadingBGM();
  }

  private cut(sound: EngineSound): void {
    if (!sound.isPlaying || !("volumeNode" in sound)) {
      sound.destroy();
      return;
    }
    const { gain, context } = sound.volumeNode;
    gain.setValueAtTime(gain.value, context.currentTime);
    gain.linearRampToValueAtTime(0, context.currentTime + LAST_MS / 1000);
    sound.removeAllListeners();
    this.sinking.add(sound);
    after(LAST_MS, () => {
      this.sinking.delete(sound);
      sound.destroy();
    });
  }

  private fadeOut(sound: EngineSound): void {
    const start = now();
    const { volume } = sound;
    const stopTimer = every(FADE_STEP_MS, () => {
      const share = Math.min(msSince(start) / FADE_MS, 1);
      if (share < 1 && !sound.pendingRemove) sound.setVolume(volume * (1 - share));
      else this.forceCleanFadingBGM();
    });
    this.fading = { sound, stopTimer };
  }
}

export const audioSystem = new AudioSystem(eventBus);
