import * as v from "valibot";
import { GameLogger } from "../logger";
import { storage } from "../storage";
import { isRecord, type PlainRecord, storedFlag, storedNumber } from "../stored-values";

const log = GameLogger.create("AudioSystem");

/** The player's settings, shared with the settings panel and the haptics. */
const KEY = "gameSettings";

/** Volumes from 0 to 1. */
export interface AudioSettings {
  bgmVolume: number;
  sfxVolume: number;
  bgmEnabled: boolean;
  sfxEnabled: boolean;
}

/** Volumes from 0 to 100. */
const StoredAudioSettings = v.looseObject({
  bgmVolume: storedNumber,
  sfxVolume: storedNumber,
  bgmEnabled: storedFlag,
  sfxEnabled: storedFlag,
});

function readRecord(): PlainRecord {
  const text = storage.getItem(KEY);
  const record: unknown = text ? JSON.parse(text) : {};
  return isRecord(record) ? record : {};
}

export function loadAudioSettings(): AudioSettings {
  const settings = { bgmVolume: 0.8, sfxVolume: 0.8, bgmEnabled: true, sfxEnabled: true };
  try {
    const stored = v.parse(StoredAudioSettings, readRecord());
    return {
      bgmVolume: stored.bgmVolume === undefined ? settings.bgmVolume : stored.bgmVolume / 100,
      sfxVolume: stored.sfxVolume === undefined ? settings.sfxVolume : stored.sfxVolume / 100,
      bgmEnabled: stored.bgmEnabled ?? settings.bgmEnabled,
      sfxEnabled: stored.sfxEnabled ?? settings.sfxEnabled,
    };
  } catch (error) {
    log.warn("載入設定失敗", error);
    return settings;
  }
}

/** Changes only these four fields of the record. */
export function saveAudioSettings(settings: AudioSettings): void {
  try {
    const record = {
      ...readRecord(),
      bgmVolume: Math.round(settings.bgmVolume * 100),
      sfxVolume: Math.round(settings.sfxVolume * 100),
      bgmEnabled: settings.bgmEnabled,
      sfxEnabled: settings.sfxEnabled,
    };
    storage.setItem(KEY, JSON.stringify(record));
  } catch (error) {
    log.warn("儲存設定失敗", error);
  }
}
