/*
 * Plays through one started game and calls up twelve secrets in turn, each time waiting for the
 * announcement of its achievement before the next. Three of them are then called up again to see
 * that nothing is announced twice. At the end the save is read back from storage, which has to
 * hold the progress already.
 */
import { expect, test } from "vitest";
import type { SecretFilm } from "../../../test/driver/secret-strip";
import { startGame } from "../../../test/driver/start-game";

/** What is called up, and what it's remembered by. */
const SECRETS = {
  memorial_lyrics: "memorial_lyrics",
  producer_immortal: "producer_immortal",
  grass_shoes_worn: "grass_shoes",
  easter_one_ring_worn: "easter_one_ring",
  easter_expelliarmus_cast: "easter_expelliarmus",
  easter_konami: "easter_konami",
  easter_plus_ultra: "easter_plus_ultra",
  vajra_flame: "vajra_flame",
  xuantie_sword: "xuantie_sword",
  ice_bloom: "ice_bloom",
  five_immortals: "five_immortals",
  reincarnation: "reincarnation",
} as const satisfies Partial<Record<SecretFilm, string>>;

test("each secret is found on the field, written down at once, and may show itself again", async () => {
  const game = await startGame({ lessons: false, storage: { intro_completed: "true" } });
  const found: string[] = [];
  game.events.on("easterEgg:achievement", ({ achievementId }) => found.push(achievementId));
  for (const [secret, achievement] of Object.entries(SECRETS) as [keyof typeof SECRETS, string][]) {
    await game.forceSecret(secret);
    await game.waitFor(() => found.includes(achievement), achievement, 40);
  }
  expect(game.view.scene.enemySpawner.getAdvancedBoss()?.isAlive).toBe(false);
  // Nobody is told twice.
  for (const secret of ["easter_one_ring_worn", "grass_shoes_worn", "five_immortals"] as const) {
    await game.forceSecret(secret);
    // With no new announcement to wait for, time simply has to pass here, or a late repeat would
    // go unseen.
    await game.run(8);
  }
  // The order counts too: the list must equal the table from top to bottom, without a thirteenth
  // entry from the repeated calls.
  expect(found).toEqual(Object.values(SECRETS));
  // The battle still runs, and the app may die in the middle of it.
  const { achievementProgress } = JSON.parse(
    game.storage.getItem("zovavid_save_slot0") ?? "{}",
  ).progressState;
  // An achievement missing from the save gives undefined and so fails against 1; the second
  // argument only names it in the message.
  for (const achievement of found) expect(achievementProgress[achievement]?.current, achievement).toBe(1);
  expect(game.errors).toEqual([]);
});
