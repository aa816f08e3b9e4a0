/*
 * Keeps the vector outlines of the skill pictures in one table and has them painted into one
 * texture, from which images are cut by name. The table's keys do double duty: they form the type
 * that callers must choose from, and they are the frame names that Phaser looks up. Painting has
 * to come before any lookup, so addStampImage does it itself, while SkillVisualSystem does it once
 * in its constructor. The flame is the shared FLAME drawing from the effects folder rather than a
 * second copy, so a change there shows here too.
 */
import type Phaser from "phaser";
import { FLAME } from "../../effects/flame";
import { disc, flat, type Silhouette, silhouetteSheet, solid } from "../../effects/silhouettes";

/**
 * The silhouettes by which skills are told apart, painted in a box from -50 to 50. What flies points to the right.
 * Grey ones take the colour that they are drawn with.
 */
const STAMPS = {
  arrow: solid(
    44,
    ["#ffffff", "M49 0L20 -14L26 -3L-30 -3L-46 -13L-38 0L-46 13L-30 3L26 3L20 14Z"],
    ["#a9a9b8", "M-30 -3L-46 -13L-38 0L-46 13L-30 3Z"],
    ["#c9c9d6", "M49 0L26 3L20 14Z"],
  ),
  sword: solid(
    48,
    ["#dff4ff", "M49 0L36 -7L-14 -7L-14 -17L-21 -17L-22 -4L-46 -4L-46 4L-22 4L-21 17L-14 17L-14 7L36 7Z"],
    ["#7fb0cf", "M49 0L36 7L-14 7L-14 0Z"],
    ["#e0a93a", "M-14 -17L-21 -17L-23 0L-21 17L-14 17Z"],
    ["#35507e", "M-23 -4L-46 -4L-46 4L-23 4Z"],
  ),
  saber: solid(
    44,
    [
      "#ffffff",
      "M49 -14C30 2 4 8 -18 7L-20 14L-26 13L-25 6L-47 8L-47 0L-25 -3L-26 -10L-20 -11L-17 -6C8 -6 28 -10 49 -14Z",
    ],
    ["#9fb2c8", "M49 -14C28 -10 8 -6 -17 -6L-17 0C10 0 30 -5 49 -14Z"],
    ["#5a4a6e", "M-25 -3L-47 0L-47 8L-25 6Z"],
  ),
  /** A spear of fire. */
  lance: solid(
    44,
    ["#f2571c", "M50 0L20 -15L6 -9L-16 -22L-12 -9L-47 -15L-30 0L-47 15L-12 9L-16 22L6 9L20 15Z"],
    ["#ffb02e", "M43 0L18 -8L4 -5L-28 -8L-18 0L-28 8L4 5L18 8Z"],
    ["#fff3c4", "M37 0L16 -4L-8 0L16 4Z"],
  ),
  icicle: solid(
    44,
    ["#ffffff", "M50 0L14 -11L-24 -13L-46 -3L-34 6L-44 14L-8 11L14 11Z"],
    ["#8fa6bd", "M50 0L14 11L-8 11L-44 14L-34 6L-6 2Z"],
    ["#d3e2ee", "M50 0L14 -11L-6 2Z"],
  ),
  crescent: solid(
    48,
    ["#ffffff", "M-26 -47C62 -42 62 42 -26 47C22 26 22 -26 -26 -47Z"],
    ["#a8b8b0", "M-26 47C40 38 46 10 38 -6C40 16 20 36 -26 47Z"],
  ),
  bell: solid(
    44,
    [
      "#ffffff",
      "M-7 -36C-7 -48 7 -48 7 -36C24 -31 25 -12 27 6C28 18 33 24 39 32L8 33C7 44 -7 44 -8 33L-39 32C-33 24 -28 18 -27 6C-25 -12 -24 -31 -7 -36Z",
    ],
    ["#a8957a", "M7 -36C24 -31 25 -12 27 6C28 18 33 24 39 32L12 32C14 8 14 -18 7 -36Z"],
    ["#8a7450", "M-27 4L27 4L28 11L-28 11Z"],
    ["#6d5a3c", "M-8 33L8 33C7 44 -7 44 -8 33Z"],
  ),
  beetle: solid(
    36,
    [
      "#ffffff",
      "M14 -12C20 -16 28 -14 32 -10C40 -20 50 -14 50 -3C46 -9 40 -8 36 -3L36 3C40 8 46 9 50 3C50 14 40 20 32 10C28 14 20 16 14 12L18 34L6 18L-6 40L-8 22L-28 36L-24 18C-40 14 -46 6 -48 0C-46 -6 -40 -14 -24 -18L-28 -36L-8 -22L-6 -40L6 -18L18 -34Z",
    ],
    ["#3c3c3c", "M14 -2L-48 -2L-48 2L14 2Z"],
    ["#8f8f8f", "M12 14C-8 26 -36 18 -46 3L12 3Z"],
    ["#2a2a2a", `${disc(26, -6, 3.5)}${disc(26, 6, 3.5)}`],
  ),
  rock: solid(
    32,
    ["#c8c8c8", "M-43 -8L-22 -38L16 -44L44 -14L38 26L4 45L-34 30Z"],
    ["#ffffff", "M-43 -8L-22 -38L16 -44L2 -12L-18 4Z"],
    ["#7c7c7c", "M44 -14L38 26L4 45L8 10L2 -12Z"],
  ),
  talisman: solid(
    44,
    ["#f6cf56", "M-19 -47L19 -47L19 47L-19 47Z"],
    ["#a8690f", "M-19 -47L19 -47L19 -42L-19 -42ZM-19 42L19 42L19 47L-19 47Z"],
    [
      "#c2201c",
      "M-11 -35L11 -35L11 -30L3 -30L3 -22L12 -22L12 -17L3 -17L3 -8L10 -1L-1 12L11 20L2 36L-4 34L2 23L-10 13L1 0L-8 -4L-3 -9L-3 -17L-12 -17L-12 -22L-3 -22L-3 -30L-11 -30Z",
    ],
  ),
  thorn: solid(
    36,
    ["#d4d8de", "M50 0L12 -12L2 -34L-8 -14L-46 -20L-26 0L-46 20L-8 14L2 34L12 12Z"],
    ["#7d848f", "M50 0L12 12L2 34L-8 14L-46 20L-26 0Z"],
    ["#ffffff", "M50 0L12 -12L8 0Z"],
  ),
  flame: FLAME,
  ghost: solid(
    44,
    [
      "#ffffff",
      "M2 -46C-24 -46 -34 -22 -32 2C-31 20 -38 34 -47 42C-32 44 -24 36 -18 38C-10 48 -2 46 4 36C12 46 22 42 26 30C32 20 36 4 34 -12C32 -34 18 -46 2 -46Z",
    ],
    ["#b9a9d9", "M34 -12C36 4 32 20 26 30C22 42 12 46 4 36C16 24 22 -4 18 -40C28 -34 33 -24 34 -12Z"],
    [
      "#1a0f2c",
      "M-20 -16C-14 -24 -6 -20 -5 -10C-12 -8 -18 -10 -20 -16ZM22 -16C16 -24 8 -20 7 -10C14 -8 20 -10 22 -16ZM-5 4C-2 0 5 0 8 4C6 12 -3 12 -5 4Z",
    ],
  ),
  /** Seen from the front, knuckles up. */
  fist: solid(
    64,
    [
      "#ffffff",
      "M-40 -18C-40 -34 -22 -36 -20 -26C-18 -40 2 -42 2 -28C6 -40 22 -38 22 -26C28 -34 42 -28 40 -14L38 12C36 28 28 34 22 40L-22 40C-34 30 -40 14 -40 -18Z",
    ],
    ["#b9b0a4", "M40 -14L38 12C36 28 28 34 22 40L-22 40C-10 34 14 34 24 14C28 4 34 -4 40 -14Z"],
    ["#55504a", "M-21 -27L-18 -27L-18 2L-21 2ZM1 -28L4 -28L4 2L1 2ZM21 -26L24 -26L24 0L21 0Z"],
    ["#e4ddd2", "M-38 4C-20 -4 8 -2 20 6C24 14 16 20 6 18C-10 16 -24 18 -34 20Z"],
  ),
  /** A smith's hammer, its head to the right. */
  hammer: solid(
    64,
    ["#8b5a2b", "M-48 -6L14 -6L14 -30L44 -34L48 -24L48 24L44 34L14 30L14 6L-48 6Z"],
    ["#c08a4a", "M-48 -6L14 -6L14 -1L-48 -1Z"],
    ["#6f7480", "M14 -30L44 -34L48 -24L48 24L44 34L14 30Z"],
    ["#b9c0cc", "M14 -30L44 -34L48 -24L18 -20L18 10L14 12Z"],
    ["#ff7a3c", "M40 -8L48 -12L48 12L40 8Z"],
  ),
  /** Three legs, two ears, and fire in its belly. */
  cauldron: solid(
    64,
    [
      "#a8743a",
      "M-38 -14L-34 -38L-26 -38L-24 -20L24 -20L26 -38L34 -38L38 -14L44 -14L44 -6L38 -6C38 14 32 22 26 26L32 46L22 46L16 30L5 32L5 47L-5 47L-5 32L-16 30L-22 46L-32 46L-26 26C-32 22 -38 14 -38 -6L-44 -6L-44 -14Z",
    ],
    ["#6d4522", "M38 -6C38 14 32 22 26 26L32 46L22 46L16 30L5 32L5 47L1 47L1 30C18 26 26 10 26 -6Z"],
    ["#e0b070", "M-44 -14L44 -14L44 -10L-44 -10Z"],
    ["#ff6a20", "M-18 20C-24 8 -10 4 -12 -4C0 0 2 -4 2 -6C14 4 24 10 16 20C8 25 -10 25 -18 20Z"],
    ["#ffe08a", "M-8 20C-10 12 0 10 0 4C8 10 12 16 7 20C3 22 -4 22 -8 20Z"],
  ),
  orb: solid(
    32,
    ["#e6e6e6", disc(0, 0, 42)],
    ["#9c9c9c", "M42 0A42 42 0 0 1 -30 30C-4 36 30 22 42 0Z"],
    ["#ffffff", disc(-13, -14, 13)],
  ),
  slab: solid(
    48,
    ["#c9bba6", "M-20 46L-24 -16L-8 -46L14 -36L23 46Z"],
    ["#efe4d2", "M-20 46L-24 -16L-8 -46L-4 -14L-6 46Z"],
    ["#6f6354", "M10 -2L14 46L4 46L6 14Z"],
  ),
  crystal: solid(
    64,
    ["#a9dcff", "M0 -49L22 -34L27 26L0 49L-27 26L-22 -34Z"],
    ["#e8f8ff", "M0 -49L-22 -34L-27 26L-12 18L-8 -28Z"],
    ["#6fb2e6", "M22 -34L27 26L0 49L6 22L12 -24Z"],
  ),
  /** Someone in a robe, at a run. */
  runner: solid(
    56,
    [
      "#ffffff",
      `${disc(21, -33, 9)}${disc(14, -44, 4)}M12 -26C24 -22 26 -10 20 0L34 14L48 34L38 38L24 22L8 14C-2 22 -12 34 -30 40L-36 32C-24 26 -16 14 -12 6C-24 12 -38 10 -50 2C-34 2 -26 -4 -18 -12C-10 -22 0 -28 12 -26Z`,
    ],
    [
      "#8fa8c4",
      "M20 0L34 14L48 34L38 38L24 22L8 14C-2 22 -12 34 -30 40L-36 32C-24 26 -16 14 -12 6C0 8 12 6 20 0Z",
    ],
  ),
  snowflake: flat(
    128,
    { fill: "#ffffff", path: "M0 -2L49 -1.2L49 1.2L0 2Z", turns: 6 },
    {
      fill: "#ffffff",
      path: "M16 0L27 -11L29 -9L20 0L29 9L27 11ZM30 0L40 -9L42 -7L34 0L42 7L40 9Z",
      turns: 6,
    },
    { fill: "#ffffff", path: "M10 -5.8L14 0L10 5.8L7 0Z", turns: 6 },
  ),
  /** Arms that curl inwards: turn it, and it draws in. */
  swirl: flat(128, {
    fill: "#ffffff",
    path: "M6 0C16 -16 40 -16 49 6C38 -8 20 -8 12 2C9 5 6 4 6 0Z",
    turns: 7,
  }),
  fissures: flat(
    128,
    { fill: "#ffffff", path: "M0 -3.5L13 -6L21 1L33 -5L49 2L34 1L24 7L13 1L0 3.5Z", turns: 5 },
    { fill: "#ffffff", path: "M8 14L18 20L18 29L27 35L16 31L13 22Z", turns: 5 },
  ),
  /** What a brush leaves when it is struck on the ground. */
  blot: flat(96, {
    fill: "#ffffff",
    path: `M-6 -34C2 -46 8 -34 14 -30C24 -38 34 -34 30 -22C42 -20 48 -8 34 -4C44 6 40 16 28 16C30 30 18 36 10 28C4 44 -8 42 -12 30C-24 38 -36 32 -30 18C-46 18 -46 4 -34 0C-46 -10 -38 -22 -28 -20C-30 -34 -16 -38 -6 -34Z${disc(42, -28, 4)}${disc(-40, 32, 5)}${disc(24, 42, 3)}${disc(-34, -38, 3)}`,
  }),
  /** The eight trigrams in their ring. */
  trigrams: flat(
    128,
    {
      fill: "#ffffff",
      path: `M49 0A49 49 0 1 1 -49 0A49 49 0 1 1 49 0ZM46.5 0A46.5 46.5 0 1 0 -46.5 0A46.5 46.5 0 1 0 46.5 0Z`,
    },
    {
      fill: "#ffffff",
      path: `M29 0A29 29 0 1 1 -29 0A29 29 0 1 1 29 0ZM27.5 0A27.5 27.5 0 1 0 -27.5 0A27.5 27.5 0 1 0 27.5 0Z`,
    },
    {
      fill: "#ffffff",
      path: "M41.5 -9L44 -9L44 9L41.5 9ZM37 -9L39.5 -9L39.5 -1.5L37 -1.5ZM37 1.5L39.5 1.5L39.5 9L37 9ZM32.5 -9L35 -9L35 9L32.5 9Z",
      turns: 8,
    },
  ),
  /** Eight petals about a seat. */
  lotus: flat(
    128,
    {
      fill: "#ffffff",
      path: "M13 0C17 -9 25 -14 33 -11.5C40 -9 43 -3 50 0C43 3 40 9 33 11.5C25 14 17 9 13 0ZM18 0C22 6 28 9 32 7.5C37 5.5 40 2 44 0C40 -2 37 -5.5 32 -7.5C28 -9 22 -6 18 0Z",
      turns: 8,
    },
    { fill: "#ffffff", path: "M22 0C26 -3.5 32 -3 39 0C32 3 26 3.5 22 0Z", turns: 8 },
    { fill: "#ffffff", path: "M33 16.5C38 17 42 17.5 46 19L41 21C37 20.5 35 18.5 33 16.5Z", turns: 8 },
    {
      fill: "#ffffff",
      path: "M10 0A10 10 0 1 1 -10 0A10 10 0 1 1 10 0ZM7.5 0A7.5 7.5 0 1 0 -7.5 0A7.5 7.5 0 1 0 7.5 0Z",
    },
  ),
  /** Half a circle of brushwork, thick in its middle. */
  slash: flat(128, { fill: "#ffffff", path: "M-8 -49C62 -40 62 40 -8 49C44 28 44 -28 -8 -49Z" }),
} as const satisfies Record<string, Silhouette>;

/**
 * The table's keys as a union of exact names, so a misspelt one fails to compile instead of asking
 * Phaser for a frame that is not there. This rests on the table ending in "as const satisfies":
 * its entries are checked to be silhouettes, yet the keys stay literal. Annotating the table as
 * Record<string, Silhouette> would widen this type to string and lose the check. A new entry needs
 * no change here, and a renamed one shows up at compile time wherever its old name is used.
 */
export type SkillStamp = keyof typeof STAMPS;

/**
 * The texture key under which the sheet is painted and under which addStampImage looks it up; both
 * must use this constant, or the image would find no such texture. Phaser keeps one texture
 * manager for the whole game, not one for each scene, so the key has to differ from that of every
 * other texture.
 */
const SHEET = "skill_stamps";

/**
 * Both functions come from one call and are therefore bound to the same key and the same table.
 * They are taken out of the returned object and called on their own, so neither may come to depend
 * on "this". The painting function gets its more telling name because other modules import it: it
 * takes the scene and must have run before a frame of the sheet is used.
 */
export const { paint: ensureSkillStamps, stamp } = silhouetteSheet(SHEET, STAMPS);

/** A silhouette as an image of its own, for cards and slots. */
export function addStampImage(
  scene: Phaser.Scene,
  name: SkillStamp,
  x: number,
  y: number,
  size: number,
  color = 0xffffff,
): Phaser.GameObjects.Image {
  // Cards and slots may be built in a scene where no SkillVisualSystem has prepared the sheet, so
  // it is asked for here, before each image. The order matters: an image created before its
  // texture exists gets Phaser's placeholder for missing textures and does not change to the right
  // picture when the sheet is painted later.
  ensureSkillStamps(scene);
  // The display size is turned into a scale from the frame's own size: a frame 64 pixels wide
  // shown at 32 gets a scale of 0.5. A later setScale therefore replaces the size given here. The
  // tint multiplies each channel, so white parts become exactly the colour and grey ones a darker
  // shade of it: 0xff8000 over #c8c8c8 gives about 0xc86400. The default of white changes nothing,
  // which suits the figures that have colours of their own, such as the talisman; any other tint
  // darkens those too.
  return scene.add.image(x, y, SHEET, name).setDisplaySize(size, size).setTint(color);
}
