import Phaser from "phaser";
import { GameLogger } from "../logger";
import { type AudioAsset, SFX_ASSETS } from "./audio-assets";

const log = GameLogger.create("AudioSystem");

/** Makes sound effects ready to play, in the order of their list. One without a file stays silent. */
export async function loadEffects(
  { sound, cache }: Phaser.Game,
  assets: readonly AudioAsset[] = SFX_ASSETS,
): Promise<void> {
  if (!(sound instanceof Phaser.Sound.WebAudioSoundManager)) return;
  const missing: string[] = [];
  for (const { key, path } of assets) {
    if (cache.audio.exists(key)) continue;
    try {
      const answer = await fetch(path);
      if (!answer.ok) throw new Error(`${answer.status}`);
      cache.audio.add(key, await sound.context.decodeAudioData(await answer.arrayBuffer()));
    } catch {
      missing.push(key);
    }
  }
  if (missing.length > 0) log.warn(`${missing.length} 個音檔載入失敗: ${missing.join(", ")}`);
}
