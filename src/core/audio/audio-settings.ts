import * as v from "valibot";
import { GameLogger } from "../logger";
import { storage } from "../storage/storage";
import { isRecord, type PlainRecord, storedFlag, storedNumber } from "../storage/stored-values";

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

/** A damaged record counts as none: the player can still change the settings. */
function readRecord(): PlainRecord {
  try {
    const record: unknown = JSON.parse(storage.getItem(KEY) ?? "{}");
    return isRecord(record) ? record : {};
  } catch (error) {
    log.warn("載入設定失敗", error);
    return {};
  }
}

export function loadAudioSettings(): AudioSettings {
  const {
    bgmVolume = 80,
    sfxVolume = 80,
    bgmEnabled = true,
    sfxEnabled = true,
  } = v.parse(StoredAudioSettings, readRecord());
  return { bgmVolume: bgmVolume / 100, sfxVolume: sfxVolume / 100, bgmEnabled, sfxEnabled };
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
