import type { StoryScene } from "../../src/story/sealed/story-scene";
import type { GameDriver } from "./game-driver";

interface Telling {
  /** The line that is being written when it stops. Without one it goes on to where she asks, or to the end. */
  line?: number;
  /** For the first time, and it counts. */
  counts?: boolean;
  /** Looks at the page each time something has been written. */
  read?: (scene: StoryScene) => void;
}

/** Has the sealed immortal tell a segment, as fast as it can be read. */
export async function tellSegment(
  game: GameDriver,
  segmentId: number,
  { line = Number.POSITIVE_INFINITY, counts = false, read }: Telling = {},
): Promise<void> {
  await game.open("StoryScene", { segmentId, reviewMode: !counts });
  const scene = game.game.scene.getScene<StoryScene>("StoryScene");
  const state = () => scene.engine?.state;
  await game.waitFor(() => state() !== "idle", `segment ${segmentId}`);
  // What is being written becomes whole, and then the next one begins.
  for (let taps = 0; taps < 2 * line - 2 && state() !== "choosing" && state() !== "complete"; taps++) {
    scene.engine?.handleTap();
    read?.(scene);
  }
}
