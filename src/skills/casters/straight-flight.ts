import type { SkillDrawings } from "../looks/skill-drawings";
import type { SkillSystemCore } from "../skill-system-core";
import { linger } from "./lingering";

const STEP_MS = 16;
/** It thins out over its last pixels. */
const THIN_OUT = 60;

interface StraightFlight {
  readonly x: number;
  readonly y: number;
  readonly angle: number;
  /** Pixels for each step of 16 ms. */
  readonly speed: number;
  /** How far it flies when nothing stops it. */
  readonly distance: number;
  /** Called at each step with its place in the world. `isOver` says that it's the last; false makes it so. */
  readonly touch: (x: number, y: number, isOver: boolean) => boolean;
  /** Draws it at its place on the screen; `flown` counts pixels, `fade` falls from 1 to 0 at the end of its way. */
  readonly draw: (layers: SkillDrawings["layers"], x: number, y: number, flown: number, fade: number) => void;
}

/** A shot that flies where it was aimed at. */
export function flyStraight(core: SkillSystemCore, flight: StraightFlight): void {
  const { x, y, angle, speed, distance, touch, draw } = flight;
  const [toX, toY] = [Math.cos(angle), Math.sin(angle)];
  const flownAt = (ageMs: number) => (speed * ageMs) / STEP_MS;
  linger(core, {
    stepMs: STEP_MS,
    step: (ageMs) => {
      const flown = flownAt(ageMs);
      const isOver = flown >= distance;
      return touch(x + flown * toX, y + flown * toY, isOver) && !isOver;
    },
    draw: (_, originX, originY, ageMs) => {
      const flown = flownAt(ageMs);
      const fade = Math.max(0, Math.min(1, (distance - flown) / THIN_OUT));
      draw(core.drawings.layers, originX + x + flown * toX, originY + y + flown * toY, flown, fade);
    },
  });
}
