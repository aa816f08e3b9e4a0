import { expect, test } from "vitest";
import { startGame } from "../../../test/driver/start-game";

test("hasty fingers buy one egg, and the next one can't be paid", async () => {
  const storage = { intro_completed: "true", zovavid_inventory: JSON.stringify({ spiritStones: 1500 }) };
  const game = await startGame({ storage, lessons: false });
  await game.open("LobbyScene");
  await game.run(0.5);
  await game.tapText(game.word("nav.shop"));
  await game.run(0.5);
  await game.tapText(game.word("shop.tabPet"));
  await game.run(0.3);
  const tapTwice = async (text: string) => {
    const { x, y } = game.texts().findLast((label) => label.text === text)!;
    await game.tap(x, y);
    await game.tap(x, y);
    await game.run(0.5);
  };
  await tapTwice("1,000");
  await tapTwice(game.word("shop.confirmBuy"));
  const owned = () => [
    JSON.parse(game.storage.getItem("zovavid_inventory") ?? "").spiritStones,
    JSON.parse(game.storage.getItem("petHatchSystem") ?? "").eggs.length,
  ];
  expect(owned()).toEqual([500, 1]);
  expect(game.shows(game.word("shop.dailyLimitFormat", { used: 1, limit: 3 }))).toBe(true);

  await tapTwice("1,000");
  expect(game.shows(game.word("shop.purchaseConfirm"))).toBe(false);
  expect(game.errors).toEqual([]);
});

test("an ad's gift is named, and comes as often as there is one left", async () => {
  const game = await startGame({ storage: { intro_completed: "true" }, lessons: false });
  await game.open("LobbyScene");
  await game.run(0.5);
  await game.tapText(game.word("nav.shop"));
  await game.run(0.5);
  const watch = game.texts().filter(({ text }) => text === game.word("shop.watch"));
  const { x, y } = watch.reduce((one, other) => (one.y > other.y ? one : other));
  await game.tap(x, y);
  await game.run(0.5);
  const told = [game.word("shop.lingshiGained", { amount: 200 }), game.word("shop.adComplete")];
  expect(told.filter((words) => !game.shows(words))).toEqual([]);
  for (let tap = 0; tap < 5; tap++) {
    await game.tap(x, y);
    await game.run(0.5);
  }
  expect(game.shows(game.word("shop.remaining", { remaining: 0, limit: 5 }))).toBe(true);
  expect(JSON.parse(game.storage.getItem("zovavid_inventory") ?? "").spiritStones).toBe(1000);
  expect(game.errors).toEqual([]);
});
