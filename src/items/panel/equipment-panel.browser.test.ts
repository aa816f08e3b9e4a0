/*
 * Plays crafting and wearing a piece through real taps on the panel, then reloads the game and
 * starts a battle. Amounts and worn pieces are read from the saved bag in storage, so they prove
 * what was persisted and not merely drawn. Each tap is followed by a short run, because the next
 * text has to be on screen before it can be tapped.
 */
import { expect, test } from "vitest";
import { type PlayedGame, startGame } from "../../../test/driver/start-game";

const bag = (game: PlayedGame) => JSON.parse(game.storage.getItem("zovavid_inventory") ?? "{}");
const count = (game: PlayedGame, id: string) =>
  bag(game).inventory.find(([key]: [string]) => key === id)?.[1].quantity;

async function openPanel(game: PlayedGame, tab: "tabCraft" | "tabEnhance" | "tabEquipped"): Promise<void> {
  await game.open("LobbyScene");
  await game.run(0.5);
  await game.tapText(game.word("nav.equipment"));
  await game.run(0.5);
  await game.tapText(game.word(`equipment.${tab}`));
  await game.run(0.5);
}

test("made, put on, still worn after a restart, and felt in the next fight", async () => {
  const inventory = [["mat_lingmian", { itemId: "mat_lingmian", quantity: 5 }]];
  const storage = { zovavid_inventory: JSON.stringify({ inventory, spiritStones: 100 }) };
  let game = await startGame({ storage, lessons: false });
  await openPanel(game, "tabCraft");
  const make = async (piece: string) => {
    // From top to bottom, so that the first 合成 found from the piece's name onward is taken as the
    // button of its card.
    const seen = game.texts().sort((a, b) => a.y - b.y);
    const card = seen.findIndex(({ text }) => text === piece);
    const button = seen.slice(card).find(({ text }) => text === "合成");
    await game.tap(button!.x, button!.y);
    await game.run(0.6);
  };
  await make("靈氣玉佩");
  expect(game.shows(game.word("equipment.reasonMaterialShort"))).toBe(true);
  await make("引氣頭巾");
  expect(game.shows(game.word("equipment.craftSuccess"))).toBe(true);
  for (const next of ["equipment.tabEquipped", "equipment.slot.hat", "buttons.equip"] as const) {
    await game.tapText(game.word(next));
    await game.run(0.3);
  }
  await game.run(0.5);
  // The refused craft must have cost nothing: 5 - 2 = 3 materials and 100 - 70 = 30 stones went
  // into the hat alone.
  expect([count(game, "mat_lingmian"), bag(game).spiritStones]).toEqual([2, 70]);

  game = await game.reload();
  expect(bag(game).equipped.hat).toBe("hat_yinqi_cloth");
  await game.startBattle("fanren");
  const { playerSpirit = 0, playerMaxSpirit, playerHp, playerMaxHp } = game.state.battleState ?? {};
  expect(playerSpirit).toBeGreaterThanOrEqual(110);
  expect([playerSpirit, playerHp]).toEqual([playerMaxSpirit, playerMaxHp]);
  expect(game.errors).toEqual([]);
});
