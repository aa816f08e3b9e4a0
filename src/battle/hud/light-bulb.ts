/*
 * Paints a glowing light bulb into a texture and returns an image of it, hung by the bulb's middle
 * and not by the texture's. Later shapes cover earlier ones, so the painting goes from halo and
 * shadow through glass, neck and base to the filament.
 */
import type Phaser from "phaser";
import { paintTexture } from "../../ui/paint-texture";
import { box, disc, line, type Pen, polygon } from "../../ui/shapes";

const KEY = "lightBulb";
const U = 1.2;
const SIDE = 96;
/** The bulb's own middle in the texture: its halo reaches up higher than the base down. */
const X = SIDE / 2;
const Y = 54;

function paint(pen: Pen): void {
  // Turns x, y pairs about the bulb's middle into texture coordinates: even places are x, odd ones
  // y, so -4.8, 6 becomes 43.2, 60.
  const at = (points: readonly number[]) => points.map((value, i) => value + (i % 2 === 0 ? X : Y));
  // The discs overlap, so the light gathers towards the middle. The widest has a radius of 38 *
  // 1.2 = 45.6 about y 46.8 and ends at 1.2, just inside the texture's upper edge.
  for (let n = 4; n >= 1; n--) disc(pen, X, Y - 6 * U, (18 + 5 * n) * U, 0xffdd44, 0.06 * n);
  disc(pen, X + 1.2, Y - 6, 18, 0x000000, 0.2);

  // Glass
  disc(pen, X, Y - 6 * U, 16.8, 0xffcc22);
  disc(pen, X, Y - 8.4, 13.2, 0xffdd55);
  disc(pen, X - 1.2, Y - 9.6, 9.6, 0xffee88);
  disc(pen, X - 4.8, Y - 13.2, 4.2, 0xffffff, 0.85);
  disc(pen, X - 2.4, Y - 15.6, 2.4, 0xffffff, 0.5);
  disc(pen, X + 4.8, Y - 2.4, 6 * U, 0xcc9900, 0.4);

  // Neck
  box(pen, X - 8.4, Y + 6 * U, 16.8, 4.8, 0, 0xddaa22);
  polygon(pen, at([-16.8, -2.4, -8.4, -2.4, -8.4, 9.6]), 0xddaa22);
  polygon(pen, at([16.8, -2.4, 8.4, -2.4, 8.4, 9.6]), 0xddaa22);

  // Base
  box(pen, X - 6 * U, Y + 12, 12 * U, 14.4, 2, 0x8b6914);
  // Stripes 2.16 high every 2.64 leave 0.48 of the base showing between them.
  for (let i = 0; i < 5; i++)
    box(pen, X - 6 * U + 1, Y + 12 + 2.64 * i, 12 * U - 2, 2.16, 0, i % 2 === 0 ? 0xa07818 : 0x6b4e10);
  box(pen, X - 6 * U + 2, Y + 13, 3 * U, 12, 0, 0xccaa44, 0.4);
  polygon(pen, at([-3 * U, 25.44, 3 * U, 25.44, 0, 28.8]), 0x6b4e10);

  // Filament
  const filament = at([-4.8, 6, -2.4, -2.4, 0, 3 * U, 2.4, -2.4, 4.8, 6]);
  // A thin bright stroke first, then a wider faint one over it as its glow.
  line(pen, filament, 1.5 * U, 0xffaa00, 0.7);
  line(pen, filament, 3 * U, 0xffdd44, 0.2);
}

/** What lights up over a head that has just understood something. */
export function addLightBulb(scene: Phaser.Scene): Phaser.GameObjects.Image {
  paintTexture(scene, KEY, SIDE, SIDE, paint);
  // The origin is 48 / 96 = 0.5 across and 54 / 96 = 0.5625 down.
  return scene.add.image(0, 0, KEY).setOrigin(X / SIDE, Y / SIDE);
}
