import { type StoryMusicTag, storyMusicKey } from "../../core/audio/audio-assets";
import { audioSystem } from "../../core/audio/audio-system";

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
