/** Fourteen small shapes, each painted in the current colour into a square of the given side. */

type Context = CanvasRenderingContext2D;
/**
 * The middle serves for both x and y. A painter may leave out trailing arguments it has no use
 * for.
 */
type Painter = (context: Context, middle: number, radius: number, height: number) => void;

/**
 * On an empty path the first lineTo only sets the starting point, so no moveTo is needed.
 */
function fill(context: Context, points: readonly (readonly [x: number, y: number])[]): void {
  context.beginPath();
  for (const [x, y] of points) context.lineTo(x, y);
  context.closePath();
  context.fill();
}

/**
 * Corners at equal angles about the middle, clockwise on the screen since y grows downwards. The
 * radius is asked for by corner, so alternating two radii turns a polygon into a star.
 */
function around(
  middle: number,
  corners: number,
  radiusOf: (corner: number) => number,
  start: number,
): (readonly [number, number])[] {
  return Array.from({ length: corners }, (_, k) => {
    const angle = start + (k / corners) * 2 * Math.PI;
    return [middle + Math.cos(angle) * radiusOf(k), middle + Math.sin(angle) * radiusOf(k)] as const;
  });
}

function disc(context: Context, middle: number, radius: number): void {
  context.beginPath();
  context.arc(middle, middle, radius, 0, 2 * Math.PI);
  context.fill();
}

/**
 * Uses the stroke style where fill uses the fill style, so the current colour has to be set in
 * both before a shape is painted. The line width stays changed afterwards.
 */
function stroke(context: Context, width: number, ...points: readonly (readonly [number, number])[]): void {
  context.lineWidth = width;
  context.beginPath();
  for (const [x, y] of points) context.lineTo(x, y);
  context.stroke();
}

/**
 * Minus a quarter turn, because y grows downwards on a canvas.
 */
const UP = -Math.PI / 2;

export const PARTICLE_SHAPES = {
  circle: (context, c) => disc(context, c, c - 1),
  // Ten corners make five points: with a middle of 8, tips at 7 alternate with notches at 4.
  star: (context, c) =>
    fill(
      context,
      around(c, 10, (k) => (k % 2 === 0 ? c - 1 : c / 2), UP),
    ),
  diamond: (context, c, r) =>
    fill(context, [
      [c, 1],
      [c + r, c],
      [c, 2 * c - 1],
      [c - r, c],
    ]),
  // Goes by the corner, not the middle: it is centred only when the height is twice the middle
  // less 4, such as 12 for a middle of 8.
  square: (context, _c, _r, h) => context.fillRect(2, 2, h, h),
  triangle: (context, c, r) =>
    fill(
      context,
      around(c, 3, () => r, UP),
    ),
  hexagon: (context, c, r) =>
    fill(
      context,
      around(c, 6, () => r, UP),
    ),
  slash(context, c, _r, h) {
    // Half the height measured along the diagonal, so the whole stroke is as long as the height:
    // 12 gives a reach of about 4.24 each way.
    const reach = (h / 2) * Math.SQRT1_2;
    stroke(context, 3, [c - reach, c + reach], [c + reach, c - reach]);
  },
  spark: (context, c, r) =>
    fill(
      context,
      around(c, 16, (k) => (k % 2 === 0 ? r : 0.3 * r), 0),
    ),
  flame: (context, c, r, h) =>
    fill(context, [
      [c, c - h / 2],
      [c + 0.6 * r, c - h / 4],
      [c + r / 2, c + h / 2],
      [c, c + h / 4],
      [c - r / 2, c + h / 2],
      [c - 0.6 * r, c - h / 4],
    ]),
  snowflake(context, c, r) {
    for (let k = 0; k < 6; k++) {
      const angle = (k * Math.PI) / 3;
      // A point at a distance from `from`, along this arm's direction or turned away from it.
      const at = (distance: number, turn = 0, from: readonly [number, number] = [c, c]) =>
        [from[0] + Math.cos(angle + turn) * distance, from[1] + Math.sin(angle + turn) * distance] as const;
      const fork = at(0.6 * r);
      stroke(context, 1.5, [c, c], at(r));
      // One stroke through the fork draws both barbs. Their ends lie about 0.95 of the radius out
      // along the arm, just short of its tip.
      stroke(context, 1.5, at(0.4 * r, Math.PI / 6, fork), fork, at(0.4 * r, -Math.PI / 6, fork));
    }
    disc(context, c, 2);
  },
  // The middle comes twice, which makes two triangles that meet there in a point.
  lightning: (context, c, r) =>
    fill(context, [
      [c + 0.3 * r, c - r],
      [c - 0.5 * r, c],
      [c, c],
      [c - 0.3 * r, c + r],
      [c + 0.5 * r, c],
      [c, c],
    ]),
  leaf: (context, c, r, h) =>
    fill(context, [
      [c, c - h / 2],
      [c + 0.7 * r, c - h / 4],
      [c + r, c],
      [c + 0.7 * r, c + h / 4],
      [c, c + h / 2],
      [c - 0.7 * r, c + h / 4],
      [c - r, c],
      [c - 0.7 * r, c - h / 4],
    ]),
  // Reaches 1.5 radii to each side and 1.2 upwards, further than the radius itself.
  heart: (context, c, r) =>
    fill(context, [
      [c, c + r],
      [c - 1.2 * r, c],
      [c - 1.5 * r, c - 0.8 * r],
      [c - 0.8 * r, c - 1.2 * r],
      [c, c - 0.5 * r],
      [c + 0.8 * r, c - 1.2 * r],
      [c + 1.5 * r, c - 0.8 * r],
      [c + 1.2 * r, c],
    ]),
  cross(context, c, r) {
    stroke(context, 3, [c - r, c], [c + r, c]);
    stroke(context, 3, [c, c - r], [c, c + r]);
  },
} satisfies Record<string, Painter>;

export type ParticleShape = keyof typeof PARTICLE_SHAPES;

/**
 * Keyed by any string, so a lookup may find nothing; shapeOfElement then falls back to the circle.
 */
const OF_ELEMENTS: Readonly<Record<string, ParticleShape>> = {
  fire: "flame",
  ice: "snowflake",
  lightning: "lightning",
  thunder: "lightning",
  wind: "leaf",
  earth: "hexagon",
  poison: "diamond",
  dark: "star",
  holy: "cross",
  light: "star",
  sword: "slash",
  spirit: "spark",
  heal: "heart",
  magic: "star",
};

export const shapeOfElement = (element: string): ParticleShape => OF_ELEMENTS[element] ?? "circle";
