import type Phaser from "phaser";
import { GameLogger } from "../logger";
import { BGM_ASSETS, type MusicKey } from "./audio-assets";

const log = GameLogger.create("AudioSystem");

/** True when the scene's loader has finished, false when the scene ended before. */
function loaderFinished({ load, events }: Phaser.Scene): Promise<boolean> {
  return new Promise((resolve) => {
    const settle = (finished: boolean) => {
      load.off("complete", onComplete);
      events.off("shutdown", onShutdown);
      resolve(finished);
    };
    const onComplete = () => settle(true);
    const onShutdown = () => settle(false);
    load.once("complete", onComplete);
    events.once("shutdown", onShutdown);
  });
}

/** A decoded minute takes ten megabytes or more: what nothing plays makes room for a battle's music. */
function forgetIdleMusic(scene: Phaser.Scene, wanted: string): void {
  for (const { key, stays } of BGM_ASSETS)
    if (!stays && key !== wanted && !scene.sound.get(key)) scene.cache.audio.remove(key);
}

/** Loads a piece of music unless it's there, and says whether it can be played now. */
export async function loadMusic(scene: Phaser.Scene, key: MusicKey): Promise<boolean> {
  const cache = scene.cache.audio;
  if (cache.exists(key)) return true;
  const asset = BGM_ASSETS.find((entry) => entry.key === key);
  if (!asset) {
    log.warn(`ensureBGMLoaded: BGM key 無對應 entry: ${key}`);
    return false;
  }
  if (scene.load.isLoading()) return (await loaderFinished(scene)) && loadMusic(scene, key);

  log.info(`動態載入 BGM: ${key} (${asset.path})`);
  scene.load.audio(key, asset.path);
  const finished = loaderFinished(scene);
  scene.load.start();
  if (!(await finished)) return false;
  if (!cache.exists(key)) {
    log.warn(`BGM 動態載入失敗: ${key}`);
    return false;
  }
  if (!asset.preload) forgetIdleMusic(scene, key);
  return true;
}
