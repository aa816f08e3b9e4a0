import { expect, test } from "vitest";
import { startGame } from "../../../test/driver/start-game";
import type { LobbyScene } from "../lobby-scene";

test("from one open place to the next it's one tap, and the same button leads home", async () => {
  const game = await startGame({ lessons: false });
  await game.open("LobbyScene");
  await game.run(0.5);
  const { panelManager } = game.game.scene.getScene<LobbyScene>("LobbyScene");
  const tapPlace = async (name: "nav.shop" | "nav.pet") => {
    // The bar lies lowest; a panel may have a tab of the same name.
    const [button] = game
      .texts()
      .filter(({ text }) => text === game.word(name))
      .sort((one, other) => other.y - one.y);
    const { x, y } = button!;
    await game.tap(x, y);
    await game.run(0.5);
    return panelManager.getOpenStack();
  };
  expect([await tapPlace("nav.shop"), await tapPlace("nav.pet"), await tapPlace("nav.pet")]).toEqual([
    ["shop"],
    ["pet"],
    [],
  ]);
  expect(game.errors).toEqual([]);
});

test("after a defeat, even if the app was closed since, the card leads to the very page where the player can grow stronger", async () => {
  const inventory = [["mat_lingmian", { itemId: "mat_lingmian", quantity: 5 }]];
  const bag = JSON.stringify({ inventory, spiritStones: 100 });
  const storage = { zovavid_inventory: bag, last_battle_lost: "true" };
  const game = await startGame({ storage, lessons: false });
  await game.open("LobbyScene");
  await game.run(1.5);
  await game.tapText("合成聚靈布衣");
  await game.run(0.5);
  expect(game.shows(game.word("buttons.synthesize"))).toBe(true);
  expect(game.errors).toEqual([]);
});

test("who lacks a few materials for a better piece is led to where they are found", async () => {
  const inventory = [["mat_lingmian", { itemId: "mat_lingmian", quantity: 2 }]];
  const storage = {
    zovavid_inventory: JSON.stringify({ inventory, spiritStones: 60 }),
    // She in the banner has said enough for now.
    zovavid_next_reward_time: String(Number.MAX_SAFE_INTEGER),
  };
  const game = await startGame({ storage, lessons: false });
  await game.open("LobbyScene");
  await game.run(1.5);
  await game.tapText("還差：靈棉 ×1");
  await game.run(0.5);
  const realms = [game.word("realms.fanren"), game.word("realms.lianqi")];
  expect(realms.some((realm) => game.shows(game.word("equipment.foundIn", { realms: realm })))).toBe(true);
  expect(game.errors).toEqual([]);
});

test("the lesson after the first victory lights what it speaks of, and goes on for whoever has been there", async () => {
  const game = await startGame();
  await game.open("LobbyScene", { showVictoryTutorial: true });
  await game.run(2);
  const { panelManager } = game.game.scene.getScene<LobbyScene>("LobbyScene");
  const [chests, pets] = [game.word("tutorial.victoryGuideChest"), game.word("tutorial.victoryGuidePet")];
  expect(game.shows(chests)).toBe(true);
  panelManager.open("chest");
  await game.run(0.5);
  expect([game.shows(chests), game.shows(pets)]).toEqual([false, false]);
  panelManager.closeAll();
  await game.run(0.5);
  expect(game.shows(pets)).toBe(true);
  await game.tapText(game.word("nav.pet"));
  await game.run(0.5);
  expect([panelManager.getOpenStack(), game.shows(pets)]).toEqual([["pet"], false]);
});

test("what a lesson says at home waits for the player, and is said once", async () => {
  const game = await startGame();
  const words = (["Chest", "Pet", "Equip", "Ready"] as const).map((step) =>
    game.word(`tutorial.victoryGuide${step}`),
  );
  const shown = () => words.findIndex((line) => game.shows(line));
  await game.open("LobbyScene", { showVictoryTutorial: true });
  await game.run(20);
  expect(shown()).toBe(0);
  await game.tapText(words[0]!);
  await game.run(2);
  expect(shown()).toBe(1);
  // Whoever goes somewhere else instead has seen it, and so has whoever leaves.
  const { panelManager } = game.game.scene.getScene<LobbyScene>("LobbyScene");
  panelManager.open("achievement");
  await game.run(0.5);
  panelManager.closeAll();
  await game.run(2);
  expect(shown()).toBe(2);
  game.storage.setItem("first_clear_fanren_guide", "true");
  await game.open("LobbyScene");
  await game.run(2);
  expect(shown()).toBe(3);
  await game.open("LobbyScene");
  await game.run(2);
  expect(shown()).toBe(-1);
});

test("the lesson leaves out where the player has been by themselves, also on the next visit", async () => {
  const game = await startGame();
  const word = (step: "Chest" | "Pet" | "Equip" | "Ready") => game.word(`tutorial.victoryGuide${step}`);
  await game.open("LobbyScene", { showVictoryTutorial: true });
  await game.run(2);
  const { panelManager } = game.game.scene.getScene<LobbyScene>("LobbyScene");
  panelManager.open("equipment");
  await game.run(0.5);
  panelManager.closeAll();
  await game.run(0.5);
  await game.tapText(word("Pet"));
  await game.run(2);
  expect(game.shows(word("Ready"))).toBe(true);
  game.storage.setItem("first_clear_fanren_guide", "true");
  await game.open("LobbyScene");
  await game.run(2);
  expect((["Chest", "Pet", "Equip", "Ready"] as const).filter((step) => game.shows(word(step)))).toEqual([]);
});
