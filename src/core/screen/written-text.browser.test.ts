/*
 * Checks in a real browser that texts are measured at once but painted later, within a limit for
 * each frame, and that cached styles follow the text resolution. Importing `written-text` is
 * enough to replace the engine's text factory, so `write` yields such texts.
 */
import { afterAll, afterEach, beforeAll, expect, test, vi } from "vitest";
import { type Stage, startStage } from "../../../test/stage";
import { limitPainting } from "./easel";
import { buildTextStyle, setTextResolution, TEXT_STYLES } from "./theme";
import "./written-text";

let stage: Stage;

beforeAll(async () => {
  stage = await startStage();
  stage.run();
});
// A limit set in one test must not hold back the next one's paintings.
afterEach(() => limitPainting());
afterAll(() => stage.destroy());

const write = (words: string) => stage.scene.add.text(0, 0, words, { fontSize: "16px" });

test("a text has its size at once, and is painted once for all its changes", () => {
  const upload = vi.spyOn(stage.game.renderer as Phaser.Renderer.WebGL.WebGLRenderer, "canvasToTexture");
  const text = write("a");
  const { width, height } = text;
  text.setText("a longer one").setFontSize(32).setPadding(4);
  expect(text.width).toBeGreaterThan(8 * width);
  expect(text.height).toBeGreaterThan(1.5 * height);
  // Forgets earlier uploads, so that only those of the next run count.
  upload.mockClear();
  stage.run();
  expect(upload).toHaveBeenCalledOnce();
  upload.mockRestore();
});

test("a frame paints only so much, the rest follows, and what has gone costs nothing", () => {
  const texts = ["a", "a", "a", "a", "a"].map(write);
  // Room for two and a half texts of equal size: two fit, the third has to wait.
  limitPainting(2.5 * texts[0]!.width * texts[0]!.height);
  // A destroyed text has lost its scene, so that is asked first.
  const seen = () => texts.filter((text) => text.scene && text.willRender(stage.scene.cameras.main)).length;
  stage.run();
  expect(seen()).toBe(2);
  texts[2]!.destroy();
  stage.run();
  stage.run();
  expect(seen()).toBe(4);
});

test("a style asked for again follows a change of sharpness", () => {
  const sharpness = () => buildTextStyle(TEXT_STYLES.BODY).resolution;
  expect(sharpness()).toBe(1);
  setTextResolution(2);
  expect(sharpness()).toBe(2);
  setTextResolution(1);
  expect(sharpness()).toBe(1);
});
