/*
 * Compares what the game shows of each picture with what the browser draws from the same SVG,
 * pixel by pixel on equal backgrounds. Then it renews the graphics context and compares the game
 * with itself. All tests share one running stage, and the last one uses textures that the earlier
 * ones loaded.
 */
import { afterAll, beforeAll, expect, test } from "vitest";
import { renewContext } from "../../test/driver/engine";
import { type Stage, startStage } from "../../test/stage";
import { GameConfig } from "../core/config";
import { paintOnce } from "../core/screen/painted-texture";
import "../core/screen/written-text";
import { loadPictures } from "./load-pictures";
import { PICTURE_SETS, type PictureSet, pictureKey } from "./picture-catalogue";

let stage: Stage;

beforeAll(async () => {
  stage = await startStage();
  stage.run();
});
afterAll(() => stage.destroy());

/**
 * An opaque ground in the game's colour makes see-through parts of a picture comparable on both
 * sides.
 */
function penOf(width: number, height: number) {
  const pen = new OffscreenCanvas(width, height).getContext("2d", { willReadFrequently: true })!;
  pen.fillStyle = GameConfig.BG_COLOR;
  pen.fillRect(0, 0, width, height);
  return pen;
}

/** The file as the browser draws it by itself. */
async function drawAlone(svg: string) {
  const image = new Image();
  image.src = `data:image/svg+xml,${encodeURIComponent(svg)}`;
  await image.decode();
  const { width, height } = image;
  const pen = penOf(width, height);
  pen.drawImage(image, 0, 0);
  return pen.getImageData(0, 0, width, height);
}

function drawInGame(key: string, { width, height }: ImageData) {
  const { game, scene } = stage;
  const image = scene.add.image(0, 0, key).setOrigin(0);
  // The frame is drawn by hand and copied in the same turn, because a WebGL canvas may lose its
  // content once the browser has shown it.
  game.step(performance.now(), 16);
  const pen = penOf(width, height);
  pen.drawImage(game.canvas, 0, 0);
  // Otherwise it would still be there beneath the next picture.
  image.destroy();
  return pen.getImageData(0, 0, width, height);
}

/** The share of the pixels that are plainly another colour. */
function difference(a: ImageData, b: ImageData): number {
  let others = 0;
  // Four bytes make a pixel; alpha is skipped, as the ground is opaque. A channel may be off by
  // 48, which lets softened edges pass.
  for (let i = 0; i < a.data.length; i += 4)
    if ([0, 1, 2].some((channel) => Math.abs(a.data[i + channel]! - b.data[i + channel]!) > 48)) others++;
  return others / (a.data.length / 4);
}

test.each(Object.keys(PICTURE_SETS) as PictureSet[])(
  "each picture of the set %s looks in the game as in its file",
  async (set) => {
    // The second call comes while the first is under way and has to share its arrival, not create
    // the same keys again.
    await Promise.all([loadPictures(stage.game, set), loadPictures(stage.game, set)]);
    const faults: string[] = [];
    for (const [path, svg] of Object.entries((await PICTURE_SETS[set]()).default)) {
      const alone = await drawAlone(svg);
      const share = difference(alone, drawInGame(pictureKey(path), alone));
      // Of 60 × 60 pixels 72 may differ, and 73 are a fault.
      if (share > 0.02) faults.push(`${path}: ${Math.round(100 * share)} % differ`);
    }
    expect(faults).toEqual([]);
  },
);

test("a phone that drops its graphics context gets every texture back", async () => {
  const { game, scene } = stage;
  paintOnce(scene, "painted", 40, 40, 1, (pen) => {
    pen.fillStyle = "#ff8000";
    pen.fillRect(0, 0, 40, 20);
  });
  const text = scene.add.text(0, 0, "words", { fontSize: "16px" });
  stage.run();
  // One texture of each origin: painted by code, loaded from the sets `battle` and `pets`, and
  // written as text.
  const keys = ["painted", "enemy_green_wolf", "pet_qilin", text.texture.key];
  const draw = () => keys.map((key) => drawInGame(key, new ImageData(60, 60)));
  const before = draw();
  await renewContext(game);
  const after = draw();
  expect(keys.filter((_, i) => difference(before[i]!, after[i]!) > 0)).toEqual([]);
});
