/*
 * Paints one flight for one frame, with a picture chosen by its kind. `drawFlight` turns the world
 * place into a screen place and works out the fade, then hands both to the entry in `LOOKS`. The
 * looks keep no state of their own: wobble, spin, swing and rings come from the flight's `life`
 * and `turn`, and tails from its `trail`, flat x, y pairs with the oldest first.
 */
import type { ShapeLayer } from "../../effects/shape-layer";
import type { FlightKind, SkillProjectile } from "../hits/skill-flights";
import type { SkillDrawings } from "./skill-drawings";
import { stamp } from "./skill-stamps";

type Look = (
  flight: SkillProjectile,
  layers: SkillDrawings["layers"],
  x: number,
  y: number,
  fade: number,
) => void;

/** Flights don't vanish, they thin out in their last steps. */
const THIN_OUT = 8;

/** The ground cracks where an evolved stone comes down. */
export const isLanding = ({
  kind,
  isEvolved,
  life,
}: Pick<SkillProjectile, "kind" | "isEvolved" | "life">): boolean =>
  kind === "stone" && isEvolved && life >= 3 && life <= 5;

export function drawFlight(
  flight: SkillProjectile,
  layers: SkillDrawings["layers"],
  originX: number,
  originY: number,
): void {
  // Life 7 or more gives full strength, 3 gives a half, and 0 still shows an eighth.
  const fade = Math.min(1, (flight.life + 1) / THIN_OUT);
  LOOKS[flight.kind](flight, layers, flight.x + originX, flight.y + originY, fade);
}

/** Joins where it was into a tail that swells towards the head; `sway` bends it to the sides. */
function drawTail(
  layer: ShapeLayer,
  { trail, x: headX, y: headY, angle }: SkillProjectile,
  x: number,
  y: number,
  width: number,
  color: number,
  alpha: number,
  sway: (share: number) => number = () => 0,
): void {
  const points = trail.length / 2;
  const sideX = -Math.sin(angle);
  const sideY = Math.cos(angle);
  let lastX = 0;
  let lastY = 0;
  for (let i = 0; i < points; i++) {
    const to = i / points;
    const off = sway(to);
    // Trail points share the flight's coordinates, so taking off the head and adding its screen
    // place shifts them by the same origin as the head.
    const atX = trail[2 * i]! - headX + x + off * sideX;
    const atY = trail[2 * i + 1]! - headY + y + off * sideY;
    const from = (i - 1) / points;
    // The first point has no predecessor to join. With 10 points, width and alpha climb from 0 at
    // the oldest to 0.9 of the full value at the newest.
    if (i > 0) layer.line(lastX, lastY, atX, atY, width * from, color, alpha * from, alpha * to, width * to);
    lastX = atX;
    lastY = atY;
  }
}

const LOOKS: Readonly<Record<FlightKind, Look>> = {
  /** A comet of slate blue; the evolved one of gold. */
  arrow: (arrow, { above, light }, x, y, fade) => {
    const { isEvolved, angle } = arrow;
    const size = isEvolved ? 60 : 50;
    const glow = isEvolved ? 0xffd700 : 0x6a5acd;
    drawTail(light, arrow, x, y, isEvolved ? 22 : 18, glow, fade);
    drawTail(light, arrow, x, y, isEvolved ? 6 : 5, 0xffffff, 0.8 * fade);
    light.stamp("glow", x, y, 1.5 * size, glow, 0.9 * fade);
    stamp(above, "arrow", x, y, size, isEvolved ? 0xffd700 : 0x87ceeb, fade, angle);
    if (!isEvolved) return;
    const points = arrow.trail.length / 2;
    // Counts back from the newest point: with 10 points, 3 back is the pair at index 12. Callers
    // keep `back` below `points`, or the index would turn negative.
    const at = (back: number) => {
      const i = 2 * (points - 1 - back);
      return [arrow.trail[i]! - arrow.x + x, arrow.trail[i + 1]! - arrow.y + y] as const;
    };
    // Its own image follows three times, and stars once it has tasted somebody.
    for (let i = 1; i <= 3 && 3 * i < points; i++)
      stamp(light, "arrow", ...at(3 * i), size * (1 - 0.12 * i), 0xffd700, (0.6 / i) * fade, angle);
    if (arrow.struck.size > 0)
      for (let back = 2; back < points; back += 3)
        light.stamp("spark", ...at(back), 20, 0xffffff, 0.8 * fade, back);
  },

  /** It crawls through the air, and its tail with it. */
  beetle: (beetle, { above, light }, x, y, fade) => {
    const { isEvolved, life, angle } = beetle;
    const width = isEvolved ? 8 : 6;
    // One and a half waves lie along the tail, and `life` shifts their phase so that they travel.
    const wave = (share: number) => (isEvolved ? 8 : 6) * Math.sin(3 * Math.PI * share - 0.5 * life);
    drawTail(above, beetle, x, y, width, isEvolved ? 0x2e7d32 : 0x32cd32, 0.8 * fade, wave);
    light.stamp("glow", x, y, isEvolved ? 60 : 40, 0x2fd04a, 0.5 * fade);
    // Its brood swarms about its head.
    for (let i = 0; isEvolved && i < 3; i++) {
      // 2.1 radians is about a third of a turn, which spreads the three evenly; the factor 1.3 on
      // the height keeps them off one fixed ellipse.
      const turned = 0.21 * life + 2.1 * i;
      const [atX, atY] = [x + 22 * Math.cos(turned), y + 15 * Math.sin(1.3 * turned)];
      above.stamp("dot", atX, atY, 15, 0xe0ff5a, fade, turned, 9);
    }
    stamp(above, "beetle", x, y, isEvolved ? 44 : 27, 0x8df06a, fade, angle + 0.2 * Math.sin(0.9 * life));
  },

  stone: (stone, { ground, above }, x, y, fade) => {
    const { isEvolved, turn, angle, speed, life, maxLife } = stone;
    // It shrinks as it goes.
    const size = (isEvolved ? 18 : 12) * (1 + life / maxLife);
    if (isEvolved) ground.stamp("glow", x, y + 0.8 * size, 1.6 * size, 0x000000, 0.7 * fade, 0, 0.6 * size);
    for (let i = 0; isLanding(stone) && i < 3; i++) {
      const [cos, sin] = [Math.cos(turn + 2.1 * i), Math.sin(turn + 2.1 * i)];
      const far = 8 + 6 * i;
      ground.line(x, y, x + far * cos, y + far * sin, 3, 0xe8a860, 1, 0.2, 1);
    }
    // Straight speed lines say "thrown", where the arrow's curve says "seeks".
    const back = 3.2 * speed;
    for (const side of [-0.3, 0.3]) {
      const [offX, offY] = [-Math.sin(angle) * side * size, Math.cos(angle) * side * size];
      // The lines lengthen with the speed, and start thin and clear at the far end.
      const [endX, endY] = [x + offX - back * Math.cos(angle), y + offY - back * Math.sin(angle)];
      above.line(endX, endY, x + offX, y + offY, 1, 0xc9b48a, 0, 0.6 * fade, 0.25 * size);
    }
    stamp(above, "rock", x, y, size, isEvolved ? 0x696969 : 0x808080, fade, turn);
  },

  /** It swings as it goes, and every swing sends out a ring. */
  bell: (bell, { above, light }, x, y, fade) => {
    const { isEvolved, turn, trail } = bell;
    const color = isEvolved ? 0xbb86fc : 0xffd700;
    const size = isEvolved ? 46 : 35;
    const swing = 0.35 * Math.sin(5 * turn);
    for (const lag of [0, 0.5]) {
      // Two rings half a cycle apart: each grows from radius 14 to 46, or 60 when evolved, while
      // it thins from 3.5 to 1.5 and fades out.
      const wave = (1.1 * turn + lag) % 1;
      light.ring(x, y, 14 + (isEvolved ? 46 : 32) * wave, 3.5 - 2 * wave, color, 0.85 * (1 - wave) * fade);
    }
    if (isEvolved)
      for (let i = 0; i + 1 < trail.length; i += 2) {
        const [ghostX, ghostY] = [trail[i]! - bell.x + x, trail[i + 1]! - bell.y + y];
        // Alpha rises with the index, so the oldest ghost at 0 is invisible and later ones are
        // stronger: the third point, index 4, gets 0.32.
        stamp(above, "bell", ghostX, ghostY, size, color, 0.08 * i * fade, swing);
      }
    light.stamp("glow", x, y, 1.7 * size, color, 0.45 * fade);
    stamp(above, "bell", x, y, size, isEvolved ? 0x6a0dad : 0xffd700, fade, swing);
  },
};
