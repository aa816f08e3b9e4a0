/*
 * Compares screen pixels to check that a cached, stretched box looks like one drawn directly, and
 * counts textures to check that boxes of different sizes share one. `look` renders an object,
 * reads the picture back and destroys the object, so that the next look starts without it.
 */
import { afterAll, beforeAll, expect, test } from "vitest";
import { type Stage, startStage } from "../../test/stage";
import { RoundedRectTextureCache } from "./rounded-rect-texture-cache";
import { box, frame } from "./shapes";

let stage: Stage;

beforeAll(async () => {
  stage = await startStage(3);
  stage.run();
});
afterAll(() => stage.destroy());

/** The screen's upper left part with only this on it. */
function look(object: { destroy(): void }): Uint8ClampedArray {
  const { game } = stage;
  game.step(performance.now(), 16);
  const [width, height] = [900, 600];
  const pen = new OffscreenCanvas(width, height).getContext("2d", { willReadFrequently: true })!;
  // Copied right after the step, as a WebGL canvas may lose its picture once the browser has shown
  // it.
  pen.drawImage(game.canvas, 0, 0);
  object.destroy();
  return pen.getImageData(0, 0, width, height).data;
}

test.each([
  ["wide", 260, 60, 12, 2],
  ["high", 50, 170, 8, 1],
  ["as round as it goes", 120, 41, 60, 2],
  ["a line", 200, 1, 0, undefined],
  ["smaller than its kind", 20, 20, 10, 2],
] as const)("a box that is %s looks as if it had been drawn by itself", (_, width, height, radius, line) => {
  const { scene } = stage;
  const stroke = line && 0xffd700;
  // Its texture has a margin around the box, so it is placed at 8 where the plain drawing is at
  // 10.
  const stretched = look(
    RoundedRectTextureCache(scene, width, height, radius, 0x8844cc, 0.8, stroke, line).setPosition(8, 8),
  );
  const pen = scene.add.graphics().setPosition(10, 10);
  box(pen, 0, 0, width, height, radius, 0x8844cc, 0.8);
  if (line) frame(pen, 0, 0, width, height, radius, line, 0xffd700);
  const drawn = look(pen);
  // Counts colour channels, not pixels: up to 59 may differ by more than 100, which leaves room
  // for soft edges.
  const others = stretched.filter((value, i) => Math.abs(value - drawn[i]!) > 100).length;
  expect(others).toBeLessThan(60);
});

test("boxes of one kind share one picture, whatever their size", () => {
  const kind = [12, 0x1a1a2e, 0.9, 0x445566, 1] as const;
  const first = RoundedRectTextureCache(stage.scene, 200, 60, ...kind);
  const known = stage.game.textures.getTextureKeys().length;
  const second = RoundedRectTextureCache(stage.scene, 331, 95, ...kind);
  expect(stage.game.textures.getTextureKeys()).toHaveLength(known);
  // Any margin cancels out in the differences: 331 - 200 and 95 - 60.
  expect([second.width - first.width, second.height - first.height]).toEqual([131, 35]);
});
