/*
 * Compares pictures of the game to show that it looks the same without WebGL and after a lost
 * context. Screenshots are shrunk to coarse fields, so small differences at edges do not count.
 * The first test leads two games through the same screens side by side, one of them on a plain
 * canvas; the others take the context away from a running game.
 */
import Phaser from "phaser";
import { expect, test } from "vitest";
import { renewContext } from "./driver/engine";
import { type PlayedGame, startGame } from "./driver/start-game";

/** Pixels of a field's side: larger than what an edge is off by, smaller than a letter. */
const FIELD = 6;
/** Of 255, for the whole field. */
const NOTICEABLE = 40;

/** Each goes on where the last one has ended. */
const SCREENS: Readonly<Record<string, (game: PlayedGame) => Promise<unknown>>> = {
  title: (game) => game.run(1),
  "a coloured text": async (game) => {
    const [scene] = game.game.scene.getScenes(true);
    scene?.add.text(100, 600, "仙仙仙", { fontSize: "60px", color: "#ffffff" }).setTint(0x20ff40);
  },
  "a list that is cut off": async (game) => {
    await game.open("LobbyScene");
    await game.tapText(game.word("nav.achievement"));
    await game.run(1);
    // Moves the list up by 60 logical pixels, so that rows are cut at its edge.
    await game.drag(195, 600, 195, 540);
    await game.run(2);
  },
  "a fight": async (game) => {
    await game.startBattle("fanren", { god: true });
    await game.walkToRemains();
    game.view.crowd(40);
    await game.run(0.5);
  },
  "a choice of skills": async (game) => {
    game.state.addExp(100);
    await game.waitFor(() => game.view.cardAt(0), "a choice of skills");
    await game.run(1);
  },
};

/** The screen in fields, each of one colour. */
async function look(game: PlayedGame): Promise<Uint8ClampedArray> {
  const image = new Image();
  image.src = await game.screenshot();
  await image.decode();
  const pen = document.createElement("canvas").getContext("2d")!;
  const { canvas } = pen;
  // One pixel of the small canvas is one field: an image 390 pixels wide gives 65 fields. The
  // smooth scaling mixes the pixels of a field into one colour.
  canvas.width = Math.round(image.width / FIELD);
  canvas.height = Math.round(image.height / FIELD);
  pen.imageSmoothingQuality = "high";
  pen.drawImage(image, 0, 0, canvas.width, canvas.height);
  return pen.getImageData(0, 0, canvas.width, canvas.height).data;
}

test("a plain canvas shows what the graphics chip does", async () => {
  const start = (canvas: boolean) =>
    startGame({ tier: "low", canvas, lessons: false, storage: { intro_completed: "true" } });
  const [usual, plain] = [await start(false), await start(true)];
  const differentFields: Record<string, number> = {};
  for (const [name, open] of Object.entries(SCREENS)) {
    await open(usual);
    await open(plain);
    const [wanted, shown] = [await look(usual), await look(plain)];
    const fields = new Set<number>();
    shown.forEach((shade, i) => {
      // Each field has four bytes, so i >> 2 is its number: bytes 4 to 7 belong to field 1. The
      // set counts a field once, however many of its shades differ.
      if (Math.abs(shade - wanted[i]!) > NOTICEABLE) fields.add(i >> 2);
    });
    // Up to three differing fields are let pass.
    if (fields.size > 3) differentFields[name] = fields.size;
  }
  expect(differentFields).toEqual({});
  expect(plain.errors).toEqual([]);

  const { style } = plain.game.canvas;
  // Both directions are checked, since a filter that stays on after its end would spoil the
  // picture.
  for (const enabled of [true, false]) {
    plain.events.emit("player:screen_filter", { filter_type: "negative", enabled });
    await plain.frame(true);
    expect(style.filter.includes("invert")).toBe(enabled);
  }
});

test("whoever loses the graphics chip for good plays on without it", async () => {
  const game = await startGame();
  const { gl } = game.game.renderer as Phaser.Renderer.WebGL.WebGLRenderer;
  gl.getExtension("WEBGL_lose_context")!.loseContext();
  // Not awaited, as the game is expected to reload the page during this time; the next line waits
  // for that.
  void game.run(20);
  const again = await game.reloaded();
  expect(again.game.renderer.type).toBe(Phaser.CANVAS);
});

test("after a lost graphics context an ascended immortal looks as before, in a fight and at home", async () => {
  const game = await startGame({
    density: 2,
    lessons: false,
    storage: {
      intro_completed: "true",
      lastWish_stats: JSON.stringify({ lian_wujin: { firstSummoned: true, isAscended: true } }),
    },
  });
  const { textures } = game.game;
  /** How many fields look different once the phone has taken its context back and given a new one. */
  const countChanges = async () => {
    const before = await look(game);
    await renewContext(game.game);
    const after = await look(game);
    // Counts shades, so a field that differs in red, green and blue adds three to the sum.
    return before.filter((shade, i) => Math.abs(shade - after[i]!) > NOTICEABLE).length;
  };
  // Gives the keys of two portraits, such as immortals/lian_wujin_52_ascended for the face.
  const [face, figure] = [52, 240].map((side) => `immortals/lian_wujin_${side}_ascended`) as [string, string];
  // The second time the large portrait is another one.
  for (let battle = 0; battle < 2; battle++) {
    await game.startBattle("fanren", { immortal: "lian_wujin", god: true });
    await game.walkToRemains();
    await game.waitFor(() => textures.exists(figure), "the immortal's portrait");
  }
  // No card but the boss's, to whom the immortal speaks.
  game.state.addExp = () => {};
  game.view.summonBoss();
  await game.waitFor(() => textures.exists(face), "its face");
  expect(await countChanges()).toBeLessThan(10);

  await game.openTitle();
  // Enlarged from 52 to 208, so that a lost face would change far more than the ten shades
  // allowed.
  game.game.scene.getScene("TitleScene").add.image(195, 600, face).setScale(4);
  expect(await countChanges()).toBeLessThan(10);
  expect(game.errors).toEqual([]);
});
