/*
 * Lays out things of given kinds and hands back, frame by frame, the kinds the player has just
 * come near enough to take. A thing goes from lying there, with goneMs at 0, to vanishing, with
 * goneMs above 0, and is then dropped. The caller runs update in each frame, counts what it
 * returns, and reads left for what still lies about.
 */
import type { Point } from "../../combat/field";
import { SFX_KEYS } from "../../core/audio/audio-assets";
import { audioSystem } from "../../core/audio/audio-system";
import type { EventField } from "./event-field";
import { drawFoundThing, type ThingLook } from "./looks/found-thing";

const GOES_MS = 200;

interface Thing<Kind> extends Point {
  readonly kind: Kind;
  /** Since it was picked up. */
  goneMs: number;
}

/** What lies about and is picked up by whoever comes near. */
export class FoundThings<Kind extends string> {
  private things: readonly Thing<Kind>[];

  constructor(
    private readonly field: EventField,
    placed: readonly (readonly [Kind, Point])[],
    private readonly reach: number,
    private readonly lookOf: (kind: Kind) => ThingLook,
  ) {
    this.things = placed.map(([kind, { x, y }]) => ({ kind, x, y, goneMs: 0 }));
  }

  get left(): readonly (Point & { readonly kind: Kind })[] {
    return this.things.filter(({ goneMs }) => goneMs === 0);
  }

  /** In each frame: draws them, and tells what was picked up now. */
  update(ms: number, ageMs: number): Kind[] {
    const { field, reach, lookOf } = this;
    const picked: Kind[] = [];
    for (const thing of this.things) {
      if (thing.goneMs > 0) thing.goneMs += ms;
      else if (field.distanceTo(thing) < reach) {
        // Above 0 means taken: it drops out of left at once and can't be picked twice during its
        // last 200 ms on screen.
        thing.goneMs = 1;
        picked.push(thing.kind);
        field.sparkle(thing, lookOf(thing.kind).color);
        audioSystem.playSFXIfExists(SFX_KEYS.pickup);
      }
      drawFoundThing(field, field.onScreen(thing), lookOf(thing.kind), thing.goneMs / GOES_MS, ageMs);
    }
    this.things = this.things.filter(({ goneMs }) => goneMs < GOES_MS);
    return picked;
  }
}
