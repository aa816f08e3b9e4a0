import { expect, test } from "vitest";
import { startGame } from "../../test/driver/start-game";

test("an act that has been read gives way to the next one, with its picture and no other", async () => {
  const game = await startGame({ lessons: false });
  const pictures = () => game.game.textures.getTextureKeys().filter((key) => key.startsWith("scenery_"));
  await game.open("IntroStoryScene");
  for (const act of ["act1", "act2", "act3", "act4"]) {
    await game.waitFor(() => pictures().some((key) => key.includes(act)), act, 60);
    expect(pictures()).toHaveLength(1);
  }
  await game.waitFor(() => game.shows(game.word("intro.endButton")), "the end", 60);
  await game.open("CreditsScene");
  expect(pictures()).toEqual([]);
  expect(game.errors).toEqual([]);
});
