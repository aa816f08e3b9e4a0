/*
 * Runs the credits in a real game and checks what ends them: the song when music is on, the last
 * line when it is off. Both tests start through rollCredits(), which stores the music setting
 * first, and they take the button back to the lobby as the sign of the end.
 */
import type Phaser from "phaser";
import { expect, test } from "vitest";
import { startGame } from "../../test/driver/start-game";

const ROLL_S = 142;

async function rollCredits(bgmEnabled: boolean) {
  const game = await startGame({
    lessons: false,
    storage: { gameSettings: JSON.stringify({ bgmEnabled }) },
  });
  await game.open("CreditsScene");
  await game.run(1.5);
  const song = () => game.game.sound.getAllPlaying()[0] as Phaser.Sound.WebAudioSound | undefined;
  return { game, song, hasEnded: () => game.shows(game.word("result.returnToLobby")) };
}

test("the credits end with their song, shortly before the last line is gone", async () => {
  const { game, song, hasEnded } = await rollCredits(true);
  await game.waitFor(song, "the song");
  const { key, duration } = song()!;
  expect(key).toBe("bgm_credits");
  expect(duration).toBeGreaterThan(ROLL_S - 4);
  expect(duration).toBeLessThan(ROLL_S - 1);
  // Jumps to half a second before the song's end instead of listening to all of it.
  song()!.seek = duration - 0.5;
  await game.waitFor(hasEnded, "the word of thanks");
});

test("with music switched off they end with their last line", async () => {
  const { game, song, hasEnded } = await rollCredits(false);
  // With the 1.5 s already run, 1 s of it the fade-in, the roll is about 139.5 s in and not yet
  // over. Five more seconds take it past 142.
  await game.run(ROLL_S - 3);
  expect([song(), hasEnded()]).toEqual([undefined, false]);
  await game.run(5);
  expect(hasEnded()).toBe(true);
});
