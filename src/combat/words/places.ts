import { GameConfig } from "../../core/config";
import { hudRows, PANEL_ROW } from "../layers";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;

export interface Box {
  readonly left: number;
  readonly top: number;
  readonly right: number;
  readonly bottom: number;
}

export interface Size {
  readonly width: number;
  readonly height: number;
}

/** What something of this size takes about (x, y). */
export const boxAbout = (x: number, y: number, width: number, height: number): Box => ({
  left: x - width / 2,
  top: y - height / 2,
  right: x + width / 2,
  bottom: y + height / 2,
});

/** The hero always stands in the middle of the screen. No word lies on them. */
export const HERO: Box = {
  left: WIDTH / 2 - 28,
  top: HEIGHT / 2 - 46,
  right: WIDTH / 2 + 28,
  bottom: HEIGHT / 2 + 30,
};

interface TakenPlace extends Box {
  /** The player has to see it at every moment: even news wait until there is room beside it. */
  readonly isForemost?: true;
}

const taken = new Set<TakenPlace>();

/** Something of the display stands on the field for a while. What this returns gives the place back. */
export function takePlace(place: TakenPlace): () => void {
  taken.add(place);
  return () => void taken.delete(place);
}

/** The place of something that moves or comes and goes: told anew in each frame. */
export class MovingPlace {
  private leave: (() => void) | undefined;

  take(place: TakenPlace): void {
    this.free();
    this.leave = takePlace(place);
  }

  free(): void {
    this.leave?.();
    this.leave = undefined;
  }
}

export const takenPlaces = (): ReadonlySet<TakenPlace> => taken;

/** Above the hero's head, below the bars. */
export function announcementPlace(): Box {
  return { left: 10, top: hudRows().fieldTop, right: WIDTH - 10, bottom: HERO.top - 20 };
}

/** The field's edge kills: nothing else is ever written here, so its warning never has to wait. */
const EDGE: Box = { left: 10, top: HERO.bottom + 46, right: WIDTH - 10, bottom: HERO.bottom + 110 };

/** What is said to the player begins here or lower: a line that stands alone is read above the thumb, a face just above the skills. */
export const SPEECH = { TOP: EDGE.bottom + 4, FACE_Y: HEIGHT - 150 };

/** Where the immortal comments on the fight. */
export const commentPlace = (): Box => boxAbout(WIDTH / 2, hudRows().comment, WIDTH - 20, PANEL_ROW - 3);

/** Around the hero and whatever stands near. */
const aroundHero = (): Box => ({ left: 10, top: hudRows().fieldTop, right: WIDTH - 10, bottom: EDGE.top });

/** In the boss's own panel, over its bar, where its name stands otherwise. */
function bossRow(): Box {
  const { panel } = hudRows();
  return { left: WIDTH / 2 - 176, top: panel - 19, right: WIDTH / 2 + 176, bottom: panel + 3 };
}

/** Where each kind of words has its home. They don't compete: each home has a word of its own at the same time. */
export const HOMES = {
  /** What has happened, above the fight. */
  news: announcementPlace,
  /** What a boss does. */
  boss: bossRow,
  /** At something on the field that it is about. */
  thing: aroundHero,
  /** What happens to the hero, by their side. */
  hero: aroundHero,
  edge: (): Box => EDGE,
} as const satisfies Record<string, () => Box>;

export type Home = keyof typeof HOMES;

/** Whether something of this size about (x, y) lies on the box. */
export const isOn = (box: Box, x: number, y: number, width: number, height: number): boolean =>
  x + width / 2 > box.left &&
  x - width / 2 < box.right &&
  y + height / 2 > box.top &&
  y - height / 2 < box.bottom;

/** The room in an area that is nearest to where something should stand, beside all that is taken. */
export function findRoom(
  { width, height }: Size,
  area: Box,
  wish: { readonly x: number; readonly y: number },
  taken: readonly Box[],
): Box | undefined {
  const [halfWidth, halfHeight] = [width / 2, height / 2];
  const within = (value: number, from: number, to: number) =>
    Math.min(Math.max(value, from), Math.max(from, to));
  const xs = [wish.x, ...taken.flatMap(({ left, right }) => [left - halfWidth, right + halfWidth])].map((x) =>
    within(x, area.left + halfWidth, area.right - halfWidth),
  );
  const ys = [wish.y, ...taken.flatMap(({ top, bottom }) => [top - halfHeight, bottom + halfHeight])].map(
    (y) => within(y, area.top + halfHeight, area.bottom - halfHeight),
  );
  let best: { x: number; y: number } | undefined;
  const wayTo = ({ x, y }: { x: number; y: number }) => Math.hypot(x - wish.x, y - wish.y);
  for (const x of xs)
    for (const y of ys)
      if (!taken.some((box) => isOn(box, x, y, width, height)) && (!best || wayTo({ x, y }) < wayTo(best)))
        best = { x, y };
  return best && boxAbout(best.x, best.y, width, height);
}
