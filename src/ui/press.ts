import Phaser from "phaser";
import { screenPoint } from "../core/screen/density";
import { msSince, now } from "../core/time";
import { reachByThumb } from "./thumb-reach";

const { GAMEOBJECT_POINTER_DOWN, GAMEOBJECT_POINTER_UP, GAMEOBJECT_POINTER_OVER, GAMEOBJECT_POINTER_OUT } =
  Phaser.Input.Events;

/** Sent to a pressed object when a drag takes its press away: it looks at rest again, and the release is no click. */
export const PRESS_TAKEN = "presstaken";

type HitArea = Phaser.GameObjects.GameObject & { setScale?(scale: number): unknown };

/** Anything that can shrink and fade under a thumb; usually the container that holds the hit area. */
interface Visual {
  setScale(scale: number): unknown;
  setAlpha(alpha: number): unknown;
}

/** How everything pressable answers a finger: at once, without tweens. Where `fades` says no, only the size changes. */
export function applyButtonPressFeedback(hitArea: HitArea, visual: Visual, fades = () => true): void {
  let held = false;
  const resize = (scale: number) => {
    visual.setScale(scale);
    // What shrinks under a finger at its edge must still be there when the finger lifts.
    if (hitArea.parentContainer === visual) hitArea.setScale?.(1 / scale);
  };
  const look = (scale: number, alpha: number) => {
    resize(scale);
    if (fades()) visual.setAlpha(alpha);
  };

  hitArea.on(GAMEOBJECT_POINTER_OVER, () => {
    // A touch arrives as "down" and then "over", and must still look pressed.
    if (!held) resize(1.05);
  });
  hitArea.on(GAMEOBJECT_POINTER_DOWN, () => {
    held = true;
    look(0.93, 0.9);
  });
  hitArea.on(GAMEOBJECT_POINTER_UP, () => {
    // A finger that came down elsewhere, or too early, leaves no trace.
    if (!held) return;
    held = false;
    look(1.05, 1);
  });
  hitArea.on(GAMEOBJECT_POINTER_OUT, () => {
    held = false;
    look(1, 1);
  });
  hitArea.on(PRESS_TAKEN, () => look(1, 1));
}

/** A second tap so soon belongs to the first, whatever has come under the finger meanwhile. */
const SAME_TAP_MS = 400;
let settled = Number.NEGATIVE_INFINITY;
/** A thumb that comes down again lands so near to where it was. */
const SAME_PLACE = 80;
let awaitsRest = false;
let settledAt: { readonly x: number; readonly y: number } | undefined;

/**
 * What was tapped is done and must not be done twice: the next tap of a quick finger presses nothing. With `untilRest`
 * none of them does, however many follow, before the finger has rested. With `at` only a tap near there is meant:
 * whoever reaches for something else wants it.
 */
export function settleTap(untilRest = false, at?: { readonly x: number; readonly y: number }): void {
  settled = now();
  awaitsRest = untilRest;
  settledAt = at;
}

function isSameTap(pointer: Phaser.Input.Pointer): boolean {
  if (msSince(settled) >= SAME_TAP_MS) return false;
  const { x, y } = screenPoint(pointer);
  return !settledAt || Math.hypot(x - settledAt.x, y - settledAt.y) < SAME_PLACE;
}

/**
 * Calls back after a press and a release of the same finger on the object. Sliding off calls the press off;
 * with `mayReturn` only a release elsewhere does.
 */
export function onClick(
  hitArea: HitArea,
  act: (pointer: Phaser.Input.Pointer) => void,
  mayReturn = false,
): void {
  reachByThumb(hitArea);
  let press: { finger: number; time: number } | undefined;
  const forget = () => {
    press = undefined;
  };
  /** Of several fingers the one that came down last presses. */
  const isMine = (pointer: Phaser.Input.Pointer) => press?.finger === pointer.id;

  hitArea.on(GAMEOBJECT_POINTER_DOWN, (pointer: Phaser.Input.Pointer) => {
    if (!isSameTap(pointer)) press = { finger: pointer.id, time: pointer.downTime };
    else if (awaitsRest) settled = now();
  });
  hitArea.on(GAMEOBJECT_POINTER_UP, (pointer: Phaser.Input.Pointer) => {
    if (!isMine(pointer)) return;
    // The time tells this press from a later one that began elsewhere.
    const isClick = press?.time === pointer.downTime && !pointer.wasCanceled;
    forget();
    if (isClick) act(pointer);
  });
  if (!mayReturn)
    hitArea.on(GAMEOBJECT_POINTER_OUT, (pointer: Phaser.Input.Pointer) => {
      if (isMine(pointer)) forget();
    });
  hitArea.on(PRESS_TAKEN, forget);
}
