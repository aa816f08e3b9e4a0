/*
 * Takes the calls of an audio player without acting on them: every command hands back the same
 * object, so that calls can be chained.
 */
import type Phaser from "phaser";
import type { RealmId } from "./config";

export class AudioSystem {
  setScene(_scene: Phaser.Scene): this {
    return this;
  }
  playBGMForRealm(_realm: RealmId): this {
    return this;
  }
  playBGM(_key: string, _loop = true): this {
    return this;
  }
  changeBGM(_key: string, _loop = true): this {
    return this;
  }
  stopBGM(_fade = true): this {
    return this;
  }
  playSFX(_key: string, _volume?: number): this {
    return this;
  }
  playSFXIfExists(_key: string, _volume?: number): this {
    return this;
  }
  setBGMEnabled(_enabled: boolean): this {
    return this;
  }
  setSFXEnabled(_enabled: boolean): this {
    return this;
  }
  /**
   * No setter stores its argument, so this stays true even after setBGMEnabled(false).
   */
  isBGMEnabled(): boolean {
    return true;
  }
  isSFXEnabled(): boolean {
    return true;
  }
}

export const audioSystem = new AudioSystem();
