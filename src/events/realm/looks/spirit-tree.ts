import type { Point } from "../../../combat/field";
import type { EventSheets } from "../event-field";
import { stampThing } from "./event-stamps";

const INK = 0x08060f;
const JADE = 0x7fe9ff;
const AMBER = 0xffaa00;
const RED = 0xff4444;
const SIZE = 100;
const BAR = { width: 80, height: 8 };
const LEAVES = 8;
const DASHES = 36;

const colorOf = (health: number): number => (health > 0.5 ? 0x44ff44 : health > 0.3 ? AMBER : RED);

/** The tree, its HP, and the circle within which it is guarded. `shock` runs from 1 to 0 after each bite. */
export function drawSpiritTree(
  { ground, above }: EventSheets,
  { x, y }: Point,
  reach: number,
  health: number,
  shock: number,
  isGuarded: boolean,
  ageMs: number,
): void {
  const edge = isGuarded ? JADE : AMBER;
  const step = (2 * Math.PI) / DASHES;
  for (let i = 0; i < DASHES; i++) {
    const from = i * step + ageMs / 6000;
    above.ring(x, y, reach, 6, INK, 0.35, from, from + 0.55 * step);
    above.ring(x, y, reach, 3, edge, isGuarded ? 0.55 : 0.95, from, from + 0.55 * step);
  }
  ground.stamp("glow", x, y, 2.2 * SIZE, JADE, 0.5 * health);
  ground.stamp("disc", x, y + 4, 0.8 * SIZE, INK, 0.4, 0, 0.24 * SIZE);

  const tremble = shock * 4 * Math.sin(ageMs / 18);
  const top = y - 0.42 * SIZE;
  const color = shock > 0.5 ? 0xff9a9a : 0xffffff;
  stampThing(ground, "spiritTree", x + tremble, top, SIZE, color);
  // Drawn once more over the crowd, so faintly that it hides nobody.
  stampThing(above, "spiritTree", x + tremble, top, SIZE, color, 0.3);
  for (let i = 0; i < LEAVES; i++) {
    const fall = (ageMs / 2600 + i / LEAVES) % 1;
    const atX = x + 38 * Math.sin(2.4 * i) + 10 * Math.sin(ageMs / 400 + i);
    above.stamp(
      "diamond",
      atX,
      top + 10 + fall * 48,
      7,
      JADE,
      0.9 * Math.sin(Math.PI * fall),
      ageMs / 500 + i,
    );
  }

  // No bar while it's unhurt: the event's title is read there at first.
  if (health === 1) return;
  const [left, barY] = [x - BAR.width / 2, top - SIZE / 2 - 8];
  above.stamp("pixel", x, barY, BAR.width + 4, INK, 0.9, 0, BAR.height + 4);
  const filled = BAR.width * health;
  above.stamp(
    "pixel",
    left + filled / 2,
    barY,
    filled,
    shock > 0.5 ? 0xffffff : colorOf(health),
    1,
    0,
    BAR.height,
  );
}
