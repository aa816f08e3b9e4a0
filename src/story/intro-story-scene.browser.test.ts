/*
 * Plays the introduction in a real game. One test leaves the skip question open while the act is
 * typed to its end, the other turns page after page and counts the scenery textures.
 */
import { expect, test } from "vitest";
import { startGame } from "../../test/driver/start-game";

test("the story is told on beneath the question whether to skip it, and turns no page there", async () => {
  const game = await startGame({ lessons: false });
  const seeItsEnd = () => game.waitFor(() => game.shows(game.word("story.tapContinue")), "the act's end", 2);
  await game.open("IntroStoryScene");
  await game.run(1);
  await game.tapText(game.word("story.skipIntro"));
  // Long enough for the act to be typed out beneath the open question.
  await game.run(40);
  await seeItsEnd();
  await game.tap(195, 600);
  const stay = game.texts().find(({ text }) => text === game.word("story.continueReading"))!;
  // A quick finger taps twice.
  await game.tap(stay.x, stay.y);
  // The second tap lands where the closed dialog was, with a finished act below it.
  await game.tap(stay.x, stay.y);
  // Turning a page takes two fades of 400 ms. Had the tap turned one, the hint would be gone by
  // now.
  await game.run(1.5);
  await seeItsEnd();
  expect(game.errors).toEqual([]);
});

test("behind each act of the introduction stands its picture, and no other is kept", async () => {
  const game = await startGame({ lessons: false });
  const pictures = () => game.game.textures.getTextureKeys().filter((key) => key.startsWith("scenery_"));
  await game.open("IntroStoryScene");
  for (const act of ["act1", "act2", "act3", "act4"]) {
    await game.waitFor(() => pictures().some((key) => key.includes(act)), act);
    // Exactly one: the picture of the act before has to be gone by the time the next one is there.
    expect(pictures()).toHaveLength(1);
    await game.run(40);
    // The act is complete by now, so a single tap turns the page.
    await game.tap(195, 300);
  }
  await game.open("CreditsScene");
  expect(pictures()).toEqual([]);
  expect(game.errors).toEqual([]);
});
