/*
 * Plays the library through the real game: opens the panel in the lobby, taps cards by their
 * position and reads the results from the texts on screen. One test taps too fast after a
 * purchase, the other follows buying and sealing across a reload and into a battle.
 */
import { expect, test } from "vitest";
import type { GameDriver } from "../../../test/driver/game-driver";
import { startGame } from "../../../test/driver/start-game";
import type { LobbyScene } from "../../lobby/lobby-scene";

async function openLibrary(game: GameDriver): Promise<void> {
  await game.open("LobbyScene");
  await game.run(0.5);
  game.game.scene.getScene<LobbyScene>("LobbyScene").panelManager.open("skillLibrary");
  await game.run(0.5);
}

/** Taps the button on a skill's card, going down the list to it. */
async function tapCardOf(game: GameDriver, name: string): Promise<void> {
  const find = () => game.texts().find(({ text }) => text === name);
  // A name not on screen counts as y 999, so the list is dragged on until the name is at 620 or
  // higher, or twelve drags are done.
  for (let tries = 0; tries < 12 && (find()?.y ?? 999) > 620; tries++) {
    await game.drag(140, 560, 140, 440);
    await game.run(1);
  }
  // The name sits 18 below the card's top and the button's centre 27 above its bottom. On the
  // lowest card, 78 high, they are 33 apart, so 36 still hits the button.
  await game.tap(325, find()!.y + 36);
  await game.run(0.5);
}

test("further taps after a purchase neither buy nor seal, and the skill stays where it was", async () => {
  const storage = { zovavid_inventory: JSON.stringify({ spiritStones: 5000 }) };
  const game = await startGame({ storage });
  await openLibrary(game);
  // Skill names are told from other texts by their place on the left and by being two to five
  // characters without a space.
  const names = () => game.texts().filter(({ x, text }) => x < 200 && /^\S{2,5}$/.test(text));
  const before = names();
  const { y } = before.find(({ text }) => text === "毒蠱")!;
  // One tap buys; the next come 0.1 s and 0.7 s after it at the same spot, where a seal button
  // would otherwise have appeared.
  for (const pause of [0.1, 0.6, 0.5]) {
    await game.tap(325, y + 36);
    await game.run(pause);
  }
  expect(game.shows("4,500 靈石")).toBe(true);
  expect(game.shows("封印：0/3")).toBe(true);
  // Compares the positions too, so a list that scrolled or changed its order would fail.
  expect(names()).toEqual(before);
});

test("a skill is bought once and for all; three may be sealed, and no fourth", async () => {
  const storage = { zovavid_inventory: JSON.stringify({ spiritStones: 500 }) };
  let game = await startGame({ storage });
  await openLibrary(game);
  expect(game.shows("500 靈石")).toBe(true);
  await tapCardOf(game, "御劍術");
  expect(game.shows("0 靈石")).toBe(true);
  // The next one is too dear by now.
  await tapCardOf(game, "毒蠱");
  expect(game.shows("封印：0/3")).toBe(true);

  game = await game.reload();
  await openLibrary(game);
  // The reload has ended the visit in which the last of these was bought, so its card now offers
  // sealing.
  for (const name of ["凌雲箭", "攝魂鈴", "御劍術"]) await tapCardOf(game, name);
  expect(game.shows("封印：3/3")).toBe(true);
  await tapCardOf(game, "鐵布衫");
  expect(game.shows("封印：3/3")).toBe(true);
  await tapCardOf(game, "御劍術");
  expect(game.shows("封印：2/3")).toBe(true);

  await game.startBattle("fanren", { immortal: "su_wangji" });
  await game.walkToRemains();
  const { skillSystem } = game.view.scene;
  const offered = new Set<string>();
  for (let draw = 0; draw < 300; draw++)
    for (const { id } of skillSystem.getAvailableSkillsForSelection(3)) offered.add(id);
  const asked = ["sword_control", "lingyun_arrow", "soul_bell", "poison_gu"];
  expect(asked.filter((id) => offered.has(id))).toEqual(["sword_control"]);
  expect(game.errors).toEqual([]);
});
