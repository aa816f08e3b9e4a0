import { randomBetween } from "../core/random";

export interface Point {
  readonly x: number;
  readonly y: number;
}

/** From the middle to the field's end. Nothing is laid beyond it, and lightning kills a little farther out. */
const FIELD_RADIUS = 2000;
/** So far out the screen's edges begin to glow. */
export const GLOW_FROM = 1500;
const ANY_WAY = Math.PI;
/** Near enough to the way home that it never leads out. */
const HOMEWARDS = Math.PI / 4;

/** The same place, or the nearest one on the field. */
export function keepOnField({ x, y }: Point): Point {
  const share = Math.min(1, FIELD_RADIUS / Math.hypot(x, y));
  return { x: x * share, y: y * share };
}

/** Some place on the field so far from another: to any side, or homewards when that would lead to the edge. */
export function placeAround({ x, y }: Point, nearest: number, farthest = nearest): Point {
  const home = Math.atan2(-y, -x);
  const distance = randomBetween(nearest, farthest);
  const towards = (spread: number): Point => {
    const angle = home + randomBetween(-spread, spread);
    return { x: x + distance * Math.cos(angle), y: y + distance * Math.sin(angle) };
  };
  const place = towards(ANY_WAY);
  return keepOnField(Math.hypot(place.x, place.y) > GLOW_FROM ? towards(HOMEWARDS) : place);
}
