/*
 * Keeps the shapes of the things that events put on the ground, each a stack of coloured paths
 * painted in the order they stand. One sheet is made of them, and its two functions are handed on
 * under names of their own: one paints the sheet, the other stamps a single thing from it. The
 * names of the shapes become a type, so a drawing can't ask for one that isn't there. Where a
 * whole picture is wanted, such as for an arrow that points to a place, pictureOf gives texture
 * and frame instead, and a colour if there is one.
 */
import type { ArrowPicture } from "../../../combat/hero-arrow";
import { disc, flat, type Silhouette, silhouetteSheet, solid } from "../../../effects/silhouettes";

/** The pads of the pine's crown: middle, half the width, height. */
const CROWN: readonly (readonly [x: number, y: number, width: number, height: number])[] = [
  [0, -32, 22, 15],
  [-25, -15, 21, 13],
  [25, -10, 22, 13],
  [-17, 5, 14, 9],
  [16, 10, 13, 8],
];
/**
 * Stands apart because the pine uses it twice: joined with the crown as the outline of the whole
 * tree, then alone in brown. The crown is painted over it afterwards.
 */
const TRUNK =
  "M-14 48C-4 38 -13 24 -7 12L-24 -8L-20 -10L-5 4C-3 -8 -9 -16 -6 -30L3 -30C0 -16 6 -8 5 2L20 -6L23 -3L6 13C2 24 8 38 18 48L5 45L0 49L-5 45Z";

/**
 * Outlines one pad as a closed path: from the left tip over the top to the right tip, then back
 * along a slightly sagging underside. The y given is that of the tips, and the height goes up from
 * there. For the top pad, 0, -32, 22, 15, the tips lie at -22 and 22 on the line -32, and the top
 * at -47. The lighter layers of the pine reuse it with smaller and shifted pads.
 */
const needles = (x: number, y: number, width: number, height: number): string =>
  `M${x - width} ${y}C${x - 1.05 * width} ${y - 1.1 * height} ${x - 0.4 * width} ${y - 1.3 * height} ${x} ${y - height}` +
  `C${x + 0.4 * width} ${y - 1.3 * height} ${x + 1.05 * width} ${y - 1.1 * height} ${x + width} ${y}` +
  `C${x + 0.6 * width} ${y + 0.35 * height} ${x - 0.6 * width} ${y + 0.35 * height} ${x - width} ${y}Z`;

/** What events put on the ground. Grey things take the colour that they are drawn with. */
const STAMPS = {
  /** Spirit stones as they grow, in a cluster of three. */
  crystals: solid(
    56,
    ["#d7e2ee", "M-4 -49L9 -33L13 -6L22 -24L33 -12L34 24L24 42L-20 44L-36 32L-38 6L-26 -8L-17 4L-16 -33Z"],
    ["#ffffff", "M-4 -49L-16 -33L-15 40L-4 44Z"],
    ["#a3b3c8", "M-4 -49L9 -33L12 41L-4 44Z"],
    ["#ffffff", "M22 -24L13 -6L13 41L20 42Z"],
    ["#b3c0d2", "M22 -24L33 -12L34 24L24 42L20 42Z"],
    ["#ffffff", "M-26 -8L-38 6L-36 32L-27 39Z"],
    ["#b7c3d4", "M-26 -8L-17 4L-17 43L-20 44L-27 39Z"],
  ),
  /** A sword of light, with its point in the ground. */
  standingSword: solid(
    96,
    [
      "#dfeaff",
      `M0 49L-7 37L-7 -18L-20 -19L-22 -27L-4 -28L-4 -41L4 -41L4 -28L22 -27L20 -19L7 -18L7 37Z${disc(0, -44, 5)}`,
    ],
    ["#9db3e0", "M0 49L7 37L7 -18L0 -18Z"],
    ["#ffffff", "M-7 -18L-4 -18L-4 40L-7 37Z"],
    ["#e0a93a", `M-22 -27L22 -27L20 -19L-20 -19Z${disc(0, -44, 5)}`],
    ["#35507e", "M-4 -28L4 -28L4 -40L-4 -40Z"],
  ),
  /** An old pine whose needles are jade. */
  spiritTree: solid(
    144,
    ["#2c8f8c", `${TRUNK}${CROWN.map((pad) => needles(...pad)).join("")}`],
    ["#5d4a44", TRUNK],
    ["#8f7568", "M-9 46C-2 36 -10 24 -5 12C0 0 -8 -12 -4 -26L-1 -26C-4 -12 4 0 0 12C-4 24 4 36 -3 46Z"],
    ["#2c8f8c", CROWN.map((pad) => needles(...pad)).join("")],
    [
      "#5fd6c4",
      CROWN.map(([x, y, width, height]) => needles(x, y - 0.16 * height, 0.86 * width, 0.7 * height)).join(
        "",
      ),
    ],
    [
      "#d6fff4",
      CROWN.map(([x, y, width, height]) =>
        needles(x - 0.3 * width, y - 0.5 * height, 0.4 * width, 0.26 * height),
      ).join(""),
    ],
  ),
  /** A place to dig, with its sign. */
  mound: solid(
    56,
    ["#8a6f52", "M-46 20C-42 2 -26 -14 -6 -17C16 -20 36 -6 46 18C30 30 -26 32 -46 20Z"],
    ["#ab8d69", "M-40 14C-34 0 -22 -10 -6 -12C6 -13 14 -10 20 -6C4 -4 -20 4 -40 14Z"],
    ["#c9b08c", "M-6 -46L3 -40L1 -10L-9 -10L-10 -40Z"],
    ["#6b5440", "M-6 -34L-1 -33L-1 -29L-6 -30ZM-6 -25L-1 -24L-1 -20L-6 -21Z"],
  ),
  /** A place that was dug in vain. */
  hole: flat(
    56,
    { fill: "#5b4a3a", path: "M-46 4C-40 -16 38 -18 46 2C42 24 -38 26 -46 4Z" },
    { fill: "#0d0a12", path: "M-34 3C-28 -10 28 -11 34 2C30 16 -28 17 -34 3Z" },
  ),
  herb: solid(
    28,
    [
      "#ffffff",
      "M-4 46C-4 26 -8 14 -20 8C-40 6 -46 -10 -44 -26C-24 -26 -8 -16 -2 0C0 -24 14 -42 42 -46C46 -18 30 2 6 10C4 20 5 32 6 46Z",
    ],
    ["#a8b8a8", "M42 -46C46 -18 30 2 6 10C10 -10 22 -30 42 -46Z"],
  ),
  flame: solid(
    28,
    [
      "#ffffff",
      "M4 -48C6 -24 34 -14 34 14C34 36 18 48 0 48C-20 48 -34 36 -34 14C-34 0 -24 -8 -22 -24C-12 -18 -10 -12 -8 -4C0 -16 6 -30 4 -48Z",
    ],
    [
      "#ffc766",
      "M4 2C8 14 18 18 18 30C18 40 10 46 0 46C-12 46 -18 38 -18 28C-18 20 -12 16 -10 8C-6 12 -4 14 -2 18C2 14 4 8 4 2Z",
    ],
  ),
  drop: solid(
    28,
    ["#ffffff", "M0 -48C14 -22 34 -4 34 18C34 36 18 48 0 48C-18 48 -34 36 -34 18C-34 -4 -14 -22 0 -48Z"],
    ["#9fd4ff", "M0 -48C14 -22 34 -4 34 18C34 36 18 48 0 48C16 36 20 0 0 -48Z"],
  ),
  rock: solid(
    28,
    ["#ffffff", "M-14 -38L18 -42L44 -12L38 28L8 44L-30 38L-46 8L-38 -22Z"],
    ["#c9b27a", "M18 -42L44 -12L38 28L8 44L10 4Z"],
    ["#e6d5a6", "M-46 8L10 4L8 44L-30 38Z"],
  ),
  /** A ring of clear air. */
  refuge: solid(28, ["#cffff0", disc(0, 0, 44)], ["#17423a", disc(0, 0, 28)], ["#ffffff", disc(0, 0, 10)]),
  gem: solid(
    28,
    ["#ffffff", "M-24 -36L24 -36L46 -8L0 46L-46 -8Z"],
    ["#a9b4d0", "M24 -36L46 -8L0 46L14 -8Z"],
    ["#d5dcf0", "M-46 -8L46 -8L0 46Z"],
  ),
} as const satisfies Record<string, Silhouette>;

/**
 * Grows by itself with each shape added above, since the keys are kept as exact names.
 */
export type EventStamp = keyof typeof STAMPS;
/**
 * Shared by the sheet and by pictureOf, which must name the same texture or its frames would not
 * be found.
 */
const SHEET = "event_stamps";

export const { paint: ensureEventStamps, stamp: stampThing } = silhouetteSheet(SHEET, STAMPS);

/** For an image of its own. */
export const pictureOf = (frame: EventStamp, color?: number): ArrowPicture => ({
  texture: SHEET,
  frame,
  ...(color !== undefined && { color }),
});
