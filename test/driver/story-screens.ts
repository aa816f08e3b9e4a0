import type { StoryScene } from "../../src/story/sealed/story-scene";
import type { BattleDriver } from "./battle-driver";

type Screen = (game: BattleDriver) => Promise<unknown>;

/** A segment of the sealed immortal's story, told up to a line, or to where it asks or ends. */
export async function tellSegment(game: BattleDriver, segmentId: number, line = Number.POSITIVE_INFINITY) {
  await game.open("StoryScene", { segmentId, reviewMode: true });
  await game.run(0.6);
  const { engine } = game.game.scene.getScene<StoryScene>("StoryScene");
  for (let told = 0; engine && !["choosing", "complete"].includes(engine.state); told++) {
    // What is being written becomes whole, and then the next one begins.
    if (told >= 2 * line - 2) break;
    engine.handleTap();
  }
  await game.run(2);
}

const segment =
  (id: number, line?: number): Screen =>
  (game) =>
    tellSegment(game, id, line);

export const STORY_SCREENS: Readonly<Record<string, Screen>> = {
  "sealed-begins": segment(1, 3),
  "sealed-page": segment(14),
  "sealed-asks": segment(8),
  "sealed-answered": async (game) => {
    await tellSegment(game, 28);
    await game.tap(195, 725);
    await game.run(3);
  },
  "sealed-seal-breaks": segment(48, 8),
  "sealed-sky": segment(50),
  "sealed-skip": async (game) => {
    await tellSegment(game, 31, 4);
    await game.tapText(game.word("story.skip"));
    await game.run(0.5);
  },
};
