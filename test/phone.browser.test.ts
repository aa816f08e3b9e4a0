import { expect, test } from "vitest";
import { type Telling, WATCHED } from "./driver/stand-in-phone";
import { startGame } from "./driver/start-game";

const SHOWN = [100, "shown"] as const;

/** What a phone tells of a video, and what the player should have for it. */
const TELLINGS: readonly (readonly [Telling, stones: number])[] = [
  [WATCHED, 200],
  [[...WATCHED, ...WATCHED], 200],
  [[SHOWN, [20_000, "closed"], [20_200, "rewarded"]], 200],
  [[SHOWN, [5000, "closed"], [9000, "rewarded"]], 0],
  [[], 0],
  [[SHOWN, [20_000, "rewarded"]], 200],
];

test("the treasury pays for each video once, in whatever mood the phone is, and the music plays on", async () => {
  const game = await startGame({ phone: {}, storage: { intro_completed: "true" }, lessons: false });
  const music = () =>
    game.game.sound
      .getAllPlaying()
      .map(({ key }) => key)
      .filter((key) => key.startsWith("bgm"));
  const stones = () => JSON.parse(game.storage.getItem("zovavid_inventory") ?? "{}").spiritStones ?? 0;
  await game.open("LobbyScene");
  await game.waitFor(() => music().includes("bgm_lobby"), "the lobby's music");
  await game.tapText(game.word("nav.shop"));
  await game.run(0.5);
  for (const [telling, gain] of TELLINGS) {
    const before = stones();
    Object.assign(game.phone!, { telling });
    const gift = game.texts().find(({ text }) => text.startsWith(game.word("shop.adLingshi")))!;
    await game.tap(320, gift.y);
    await game.run(1);
    // One second in, a telling that shows its video at 100 ms has silenced the lobby; an empty one
    // leaves the music alone.
    expect(music()).toEqual(telling.length > 0 ? [] : ["bgm_lobby"]);
    // Some tellings bring no close, so the game itself must end those videos within these 200
    // simulated seconds.
    for (let seconds = 0; seconds < 200; seconds++) {
      game.clock.advance(1000);
      await game.frame();
    }
    expect([stones() - before, music()], JSON.stringify(telling)).toEqual([gain, ["bgm_lobby"]]);
  }
  expect(game.errors).toEqual([]);
}, 300_000);
