/*
 * Taps a running stage on and around a few buttons and checks which one, if any, gets the click.
 * The cases share one stage and one mock.
 */
import { afterAll, beforeAll, expect, test, vi } from "vitest";
import { type Stage, startStage } from "../../test/stage";
import { Button } from "./button";

let stage: Stage;
const clicked = vi.fn();

/** Three buttons of 44 pixels on a page where the game is drawn three quarters as large; the last one is covered. */
beforeAll(async () => {
  stage = await startStage();
  const { scene, game } = stage;
  const button = (name: string, x: number, width = 44) =>
    new Button(scene, { x, y: 100, width, height: 44, text: "", onClick: () => clicked(name) });
  button("left", 50);
  button("right", 106);
  button("wide", 200, 132);
  button("covered", 320);
  scene.add.zone(360, 100, 60, 200).setInteractive();
  const page = game.canvas.parentElement!;
  page.style.width = `${390 * 0.75}px`;
  page.style.height = `${844 * 0.75}px`;
  game.scale.getParentBounds();
  game.scale.refresh();
  stage.run(50);
});
afterAll(() => stage.destroy());

// `left` covers x 28 to 72 and y 78 to 122, so the first tap is 6 above it and the second 18. At
// 79, `left` is 7 away and `right`, from 84, only 5.
test.each([
  ["above a button", 50, 72, "left"],
  ["farther than a finger", 50, 60, undefined],
  ["between two, nearer to the second", 79, 100, "right"],
  ["on one, beside another", 136, 100, "wide"],
  ["on something that ends where a button begins", 343, 100, undefined],
])("a finger %s", (_where, x, y, name) => {
  // The mock is shared, so calls of an earlier case would otherwise count here.
  clicked.mockClear();
  stage.tap(x, y);
  expect(clicked.mock.calls).toEqual(name ? [[name]] : []);
});
