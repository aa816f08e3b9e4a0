import { GameConfig } from "../../core/config";
import { hudRows } from "../layers";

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

/** Where the hero stands on the screen: in its middle, and lower while the view looks up to a boss. */
export const heroSpot = { x: WIDTH / 2, y: HEIGHT / 2 };

/** What the hero takes of the screen by now. No word lies on them. */
export const HERO: Box = {
  left: heroSpot.x - 28,
  right: heroSpot.x + 28,
  get top() {
    return heroSpot.y - 46;
  },
  get bottom() {
    return heroSpot.y + 30;
  },
};

const taken = new Set<Box>();

/** Something of the display stands on the field for a while. What this returns gives the place back. */
export function takePlace(place: Box): () => void {
  taken.add(place);
  return () => void taken.delete(place);
}

/** The place of something that moves or comes and goes: told anew in each frame. */
export class MovingPlace {
  private leave: (() => void) | undefined;

  take(place: Box): void {
    this.free();
    this.leave = takePlace(place);
  }

  free(): void {
    this.leave?.();
    this.leave = undefined;
  }
}

export const takenPlaces = (): ReadonlySet<Box> => taken;

/** Above the hero's head, below the bars. */
export function announcementPlace(): Box {
  return { left: 10, top: hudRows().fieldTop, right: WIDTH - 10, bottom: HERO.top - 20 };
}

/** The immortal's thoughts cross here, below the fight and above the thumb. Nothing that is told comes so low. */
export const thoughtsPlace = () => ({ top: HERO.bottom + 46, bottom: HERO.bottom + 176 });

/** A line that stands alone begins here. What is left to say over a fallen boss is read just above the skills. */
export const SPEECH = {
  get TOP() {
    return Math.max(HEIGHT / 2 + 144, HERO.bottom + 14);
  },
  FACE_Y: HEIGHT - 150,
};

/** From the middle of a panel's first row to what stands above it. */
const PANEL_ROOM = 19;

/** Between the immortal's name and a boss's panel: whoever speaks there hides none of the fight. */
export function commentPlace(): Box {
  const { companion, panel } = hudRows();
  return { left: 10, top: companion + 8, right: WIDTH - 10, bottom: panel - PANEL_ROOM };
}

/** Whoever speaks by name may need the immortal's row as well. */
export const talkPlace = (): Box => ({ ...commentPlace(), top: hudRows().companion - 8 });

/** Around the hero and whatever stands near. */
export const aroundHero = (): Box => ({
  left: 10,
  top: hudRows().fieldTop,
  right: WIDTH - 10,
  bottom: thoughtsPlace().top,
});

const LINE = { WIDTH: 368, ROOM: 90 };

/** The slim line at the field's upper edge, or above it in the row of an event's panel. */
export function linePlace(isForPanel = false): Box {
  const { fieldTop, panel } = hudRows();
  const top = isForPanel ? panel - PANEL_ROOM : fieldTop;
  return {
    left: (WIDTH - LINE.WIDTH) / 2,
    top,
    right: (WIDTH + LINE.WIDTH) / 2,
    bottom: top + LINE.ROOM,
  };
}

/**
 * Where each kind of words has its home. Each home shows one word at a time, and only news are large: so there is never
 * more than one large word over the fight, and a short note beside the hero.
 */
export const HOMES = {
  /** What has happened, above the fight. */
  news: announcementPlace,
  /** What a boss does. */
  boss: linePlace,
  /** What happens to the hero, by their side. */
  hero: aroundHero,
  /** The way out of the field, on the side where it kills. */
  edge: aroundHero,
} as const satisfies Record<string, () => Box>;

export type Home = keyof typeof HOMES;

/** Whether something of this size about (x, y) lies on the box. */
export const isOn = (box: Box, x: number, y: number, width: number, height: number): boolean =>
  x + width / 2 > box.left &&
  x - width / 2 < box.right &&
  y + height / 2 > box.top &&
  y - height / 2 < box.bottom;

/** Whether something of the display stands there. */
export const isTaken = (x: number, y: number, width: number, height: number): boolean =>
  [...taken].some((place) => isOn(place, x, y, width, height));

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
