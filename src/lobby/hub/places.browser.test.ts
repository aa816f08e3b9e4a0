/*
 * Plays the real lobby through the test driver and reads the panel manager's stack to see which
 * places are open. One test taps the navigation bar, the other sends the event that ends a lesson.
 * Game time passes only through `run`, so each action is followed by one.
 */
import { expect, test } from "vitest";
import { startGame } from "../../../test/driver/start-game";
import type { LobbyScene } from "../lobby-scene";

test("an open place covers the whole lobby: a tap on the bar leads home, and the next one to another place", async () => {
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
  // The array's elements are awaited from left to right, so these are three taps in a row. The
  // second one only closes the shop, and the same button has to be tapped again to open the pets.
  expect([await tapPlace("nav.shop"), await tapPlace("nav.pet"), await tapPlace("nav.pet")]).toEqual([
    ["shop"],
    [],
    ["pet"],
  ]);
  expect(game.errors).toEqual([]);
});

test("the lesson about the first egg leads from the chests to the pets alone", async () => {
  const game = await startGame({ lessons: false });
  await game.open("LobbyScene");
  const { panelManager } = game.game.scene.getScene<LobbyScene>("LobbyScene");
  panelManager.open("chest");
  // The event stands in for playing the lesson. The lobby waits 300 ms before it changes panels,
  // which the half second below covers.
  game.events.emit("tutorial:complete", { sequenceId: "pet_hatch_tutorial" });
  await game.run(0.5);
  expect(panelManager.getOpenStack()).toEqual(["pet"]);
});
