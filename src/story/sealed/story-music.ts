import type Phaser from "phaser";
import { type StoryMusicTag, storyMusicKey, storySound } from "../../core/audio/audio-assets";
import { audioSystem } from "../../core/audio/audio-system";
import { loadEffects } from "../../core/audio/load-effects";
import { soundsOf } from "./script";

/** Whoever knows early which conversation comes next spares the player the wait. */
export const loadStorySounds = (game: Phaser.Game, segmentId: number): Promise<void> =>
  loadEffects(game, soundsOf(segmentId).map(storySound));

/** The music of one conversation. What plays goes on until the next piece is there; one without a file never comes. */
export class StoryMusic {
  private wanted: StoryMusicTag | "stop" = "stop";

  play(tag: StoryMusicTag | "stop"): void {
    this.wanted = tag;
    if (tag === "stop") {
      audioSystem.stopBGM();
      return;
    }
    const key = storyMusicKey(tag);
    if (!audioSystem.isBGMEnabled()) audioSystem.playBGM(key);
    else
      void audioSystem.ensureBGMLoaded(key).then((isLoaded) => {
        if (isLoaded && this.wanted === tag) audioSystem.changeBGM(key);
      });
  }
}
