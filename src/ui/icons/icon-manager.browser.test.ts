/*
 * Paints icons in a running Phaser game and examines the pixels sent to the graphics chip. The
 * setup wraps texSubImage2D so that each upload leaves its picture in a shared variable, which
 * opacities reads after emitting POST_STEP by hand. An icon therefore has to be created right
 * before its pixels are read. The tests share one scene and its textures.
 */
import Phaser from "phaser";
import { afterAll, beforeAll, expect, test, vi } from "vitest";
import { ICON_CONFIGS, IconSize } from "./icon-catalogue";
import { iconManager } from "./icon-manager";

let scene: Phaser.Scene;
/** The last picture that the graphics chip was given: afterwards nobody else has it. */
let painted: ImageData;

beforeAll(async () => {
  scene = await new Promise((resolve) => {
    // A function and not an arrow, because Phaser hands over the scene as this.
    const create = function (this: Phaser.Scene) {
      resolve(this);
    };
    new Phaser.Game({ width: 390, height: 844, banner: false, scene: { create } });
  });
  const { gl } = scene.renderer as Phaser.Renderer.WebGL.WebGLRenderer;
  // Bound, since a WebGL method called without its context throws.
  const upload = gl.texSubImage2D.bind(gl) as (...given: unknown[]) => void;
  gl.texSubImage2D = (...given: unknown[]) => {
    const canvas = given.at(-1) as HTMLCanvasElement;
    // Without the edge that goes on around it.
    painted = canvas.getContext("2d")!.getImageData(1, 1, canvas.width - 2, canvas.height - 2);
    upload(...given);
  };
});

afterAll(() => scene.game.destroy(true));

/** Of the icon that was made last. */
function opacities() {
  scene.game.events.emit(Phaser.Core.Events.POST_STEP);
  const { width, height, data } = painted;
  return {
    width,
    height,
    // Four bytes make a pixel and opacity is the last: in a picture 32 wide, (1, 2) is at (2 * 32
    // + 1) * 4 + 3 = 263.
    alpha: (x: number, y: number) => data[(y * width + x) * 4 + 3]!,
    picture: data.join(),
  };
}

test.each([IconSize.SMALL, IconSize.XXLARGE])(
  "at %i pixels every icon is a picture of its own, and whole",
  (size) => {
    const pictures = new Map<string, string>();
    // Gathered and compared once at the end, so that one run names all the bad icons.
    const faults: string[] = [];
    for (const key of Object.keys(ICON_CONFIGS)) {
      iconManager.createIcon(scene, key, 0, 0, size);
      const { width, height, alpha, picture } = opacities();
      let painted = 0;
      let cut = 0;
      for (let y = 0; y < height; y++) {
        for (let x = 0; x < width; x++) {
          if (alpha(x, y) > 128) painted++;
          if (alpha(x, y) > 40 && (x === 0 || y === 0 || x === width - 1 || y === height - 1)) cut++;
        }
      }
      // At size 16 the icon's square has 32 * 32 = 1024 pixels, so fewer than 102.4 mostly opaque
      // ones are a fault.
      if (painted < 0.1 * (2 * size) ** 2) faults.push(`${key} is hardly there`);
      if (cut > 0) faults.push(`${key} runs over the edge`);
      if (pictures.has(picture) && key !== "chest_copper")
        faults.push(`${key} looks like ${pictures.get(picture)}`);
      pictures.set(picture, key);
    }
    expect(faults).toEqual([]);
  },
);

test("a key, size and colour is painted once, and black means purple", () => {
  const first = iconManager.createIcon(scene, "lock", 10, 20, 24, 0xa855f7) as Phaser.GameObjects.Image;
  // Counted after the first icon, so the loop below must add no texture.
  const textures = scene.textures.getTextureKeys().length;
  for (const color of [0, undefined, 0xa855f7]) {
    const again = iconManager.createIcon(scene, "lock", 0, 0, 24, color) as Phaser.GameObjects.Image;
    expect(again.texture).toBe(first.texture);
  }
  expect(scene.textures.getTextureKeys()).toHaveLength(textures);
  expect(first.texture.key).toBe("svgicon:lock:24:a855f7:2x");
  // The image is wider than the icon by the 8 pixels of margin on either side.
  expect(first.displayWidth).toBe(24 + 16);
});

test("what nobody draws is a grey box with a question mark, and an unknown emoji is nothing", () => {
  const warn = vi.spyOn(console, "warn").mockImplementation(() => {});
  // Every object inherits a constructor, so this key also proves that only the catalogue's own
  // keys count.
  const box = iconManager.createIcon(scene, "constructor", 0, 0) as Phaser.GameObjects.Container;
  expect(box.list.map((part) => part.type)).toEqual(["Rectangle", "Text"]);
  expect(iconManager.createIconFromEmoji(scene, "\u2694", 0, 0)).toBeNull();
  expect(warn.mock.calls).toEqual([
    ["[IconManager]", "未知圖標: constructor"],
    ["[IconManager]", "未知 Emoji 映射: \u2694"],
  ]);
  warn.mockRestore();
});
