import { GameConfig } from "../../core/config";
import { hudRows, isBossShown, PANEL_ROW } from "../layers";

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
  /** The player has to see it at every moment: even news make room for it. */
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

export const foremostPlaces = (): readonly Box[] => [...taken].filter(({ isForemost }) => isForemost);

/** Right above the hero's head: what a boss is about to do. */
const blowPlace = (): Box => ({ left: 10, top: HERO.top - 56, right: WIDTH - 10, bottom: HERO.top });

/** Here nothing else is written. */
export const keptFree = (): readonly Box[] => (isBossShown() ? [HERO, blowPlace()] : [HERO]);

/** Above the hero's head, below the bars. */
export function announcementPlace(): Box {
  const bottom = isBossShown() ? blowPlace().top : HERO.top - 20;
  return { left: 10, top: hudRows().fieldTop, right: WIDTH - 10, bottom };
}

const EDGE: Box = { left: 10, top: HERO.bottom + 32, right: WIDTH - 10, bottom: HERO.bottom + 110 };

/** What is said to the player begins here or lower: a line that stands alone is read above the thumb, a face just above the skills. */
export const SPEECH = { TOP: EDGE.bottom + 4, FACE_Y: HEIGHT - 150 };

/** What finds no room above the fight stands here. */
export const BELOW_FIGHT: Box = { left: 10, top: SPEECH.TOP, right: WIDTH - 10, bottom: SPEECH.FACE_Y - 42 };

/** How large words may be there that stand beside a sign at the edge: the first that fits. */
const BESIDE_SIGNS = [1, 0.95, 0.85];

/** Where the immortal comments on the fight. */
export const commentPlace = (): Box => boxAbout(WIDTH / 2, hudRows().comment, WIDTH - 20, PANEL_ROW - 3);

/** Around the hero and whatever stands near. */
const aroundHero = (): Box => ({ left: 10, top: hudRows().fieldTop, right: WIDTH - 10, bottom: EDGE.top });

const GAINS_BOTTOM = HEIGHT - 40;
/** At the lower edge of the screen. */
const GAINS: Box = { left: 10, top: GAINS_BOTTOM - 0.4 * HEIGHT, right: WIDTH - 10, bottom: GAINS_BOTTOM };

interface HomeLook {
  area(): Box;
  /** Nobody else writes there: whatever else is told, it stands at once. */
  readonly isReserved?: true;
}

/** Where each kind of words has its home. Whoever needs another place adds a line. */
export const HOMES = {
  /** What has happened, above the fight. */
  news: { area: announcementPlace },
  /** At something on the field that it is about. */
  thing: { area: aroundHero },
  /** What happens to the hero, by their side. */
  hero: { area: aroundHero },
  /** What a boss is about to do. */
  blow: { area: blowPlace, isReserved: true },
  /** What the player has come by, as low as there is room. */
  gains: { area: () => GAINS },
  /** Below the hero: how to walk, and that the field's edge kills. */
  edge: { area: () => EDGE, isReserved: true },
} as const satisfies Record<string, HomeLook>;

export type Home = keyof typeof HOMES;

export const isReserved = (home: Home): boolean => "isReserved" in HOMES[home];

/** Whether something of this size about (x, y) lies on the box. */
export const isOn = (box: Box, x: number, y: number, width: number, height: number): boolean =>
  x + width / 2 > box.left &&
  x - width / 2 < box.right &&
  y + height / 2 > box.top &&
  y - height / 2 < box.bottom;

export const areOn = (one: Box, { left, top, right, bottom }: Box): boolean =>
  isOn(one, (left + right) / 2, (top + bottom) / 2, right - left, bottom - top);

/** As much of an area as words of this size take that stand above each other. */
export function middleOf(area: Box, { width }: Size): Box {
  const middle = (area.left + area.right) / 2;
  return { ...area, left: middle - width / 2, right: middle + width / 2 };
}

/** The room in an area that is nearest to where something should stand, beside all that is taken. */
export function findRoom(
  { width, height }: Size,
  area: Box,
  wish: { readonly x: number; readonly y: number },
  taken: readonly Box[],
): Box | undefined {
  if (width > area.right - area.left + 1 || height > area.bottom - area.top + 1) return undefined;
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

/**
 * Below the fight none of the display's signs makes room. What may shrink is written smaller there, or beside them,
 * rather than too late.
 */
export function findRoomBelowFight(
  size: Size,
  wish: { readonly x: number; readonly y: number },
  taken: readonly Box[],
  mayShrink: boolean,
): Box | undefined {
  const fit = mayShrink ? Math.min(1, (BELOW_FIGHT.bottom - BELOW_FIGHT.top) / size.height) : 1;
  const below = { width: fit * size.width, height: fit * size.height };
  const beside = [...taken, ...takenPlaces()];
  let room = findRoom(below, middleOf(BELOW_FIGHT, below), wish, beside);
  for (const share of mayShrink ? BESIDE_SIGNS : [])
    room ??= findRoom(
      { width: share * below.width, height: share * below.height },
      BELOW_FIGHT,
      wish,
      beside,
    );
  return room;
}

/** Above the fight, or else below it. */
export function findRoomByFight(
  size: Size,
  above: Box,
  wish: { readonly x: number; readonly y: number },
  taken: readonly Box[],
  mayShrink = false,
): Box | undefined {
  return (
    findRoom(size, middleOf(above, size), wish, taken) ?? findRoomBelowFight(size, wish, taken, mayShrink)
  );
}
