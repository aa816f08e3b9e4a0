import { GameConfig } from "../../core/config";
import { hudRows } from "../layers";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;

export interface Box {
  readonly left: number;
  readonly top: number;
  readonly right: number;
  readonly bottom: number;
}

/** The hero always stands in the middle of the screen. No word lies on them. */
export const HERO: Box = {
  left: WIDTH / 2 - 28,
  top: HEIGHT / 2 - 46,
  right: WIDTH / 2 + 28,
  bottom: HEIGHT / 2 + 30,
};

const taken = new Set<Box>();

/** Something of the display stands on the field for a while. What this returns gives the place back. */
export function takePlace(place: Box): () => void {
  taken.add(place);
  return () => void taken.delete(place);
}

export const takenPlaces = (): ReadonlySet<Box> => taken;

/** Above the hero's head, below the bars. */
export function announcementPlace(): Box {
  return { left: 10, top: hudRows().fieldTop, right: WIDTH - 10, bottom: HERO.top - 20 };
}

/** Below the fight: a line that stands alone is read above the thumb, a face and its words just above the skills. */
export const SPEECH_Y = { LINE: 0.7 * HEIGHT, FACE: HEIGHT - 150 };

/** Whether something of this size about (x, y) lies on the box. */
export const isOn = (box: Box, x: number, y: number, width: number, height: number): boolean =>
  x + width / 2 > box.left &&
  x - width / 2 < box.right &&
  y + height / 2 > box.top &&
  y - height / 2 < box.bottom;
