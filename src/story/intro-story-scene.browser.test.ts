import { expect, test } from "vitest";
import { startGame } from "../../test/driver/start-game";

test("behind each act of the introduction stands its picture, and no other is kept", async () => {
  const game = await startGame({ lessons: false });
  const pictures = () => game.game.textures.getTextureKeys().filter((key) => key.startsWith("scenery_"));
  await game.open("IntroStoryScene");
  for (const act of ["act1", "act2", "act3", "act4"]) {
    await game.waitFor(() => pictures().some((key) => key.includes(act)), act);
    expect(pictures()).toHaveLength(1);
    await game.run(40);
    await game.tap(195, 300);
  }
  await game.open("CreditsScene");
  expect(pictures()).toEqual([]);
  expect(game.errors).toEqual([]);
});
