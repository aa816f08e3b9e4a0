/*
 * Scatters a number of like things near the player and ends in success once enough are picked up.
 * Pickups are counted in two ways: those FoundThings reports in update, and those announced from
 * outside through pickUp. Both feed the same tally, which update turns into progress and checks
 * against the target.
 */
import { keepOnField, type Point, placeAround } from "../../../combat/field";
import { entryOf } from "../../../core/entry-of";
import { randomBetween } from "../../../core/random";
import { EventRun } from "../event-run";
import { FoundThings } from "../found-things";
import { pictureOf } from "../looks/event-stamps";
import type { ThingLook } from "../looks/found-thing";

const TREASURE: ThingLook = { stamp: "gem", color: 0xffd700 };
const LOOKS: Readonly<Record<string, ThingLook>> = {
  spirit_herb: { stamp: "herb", color: 0x44ff44 },
  rare_herb: { stamp: "herb", color: 0x44ffaa },
  meteor_fragment: { stamp: "rock", color: 0xff8844 },
  spirit_essence: { stamp: "drop", color: 0x44aaff },
  relic: { stamp: "gem", color: 0xaa44ff },
};

/**
 * A kind without a look of its own appears as a golden gem.
 */
const lookOf = (kind: string): ThingLook => entryOf(LOOKS, kind) ?? TREASURE;
const REACH = 30;

/** Things to pick up, as many as the event names. */
export class Collect extends EventRun {
  private picked = 0;
  private readonly things = this.placeThings();

  private placeThings(): FoundThings<string> {
    const { target_count = 1, spawn_type = "", collect_radius } = this.event.objective!;
    const placed = Array.from({ length: target_count }, () => [spawn_type, this.draw()] as const);
    // The || also turns a radius of 0 into the default, as nothing could be picked up at 0.
    return new FoundThings(this.field, placed, collect_radius || REACH, lookOf);
  }

  private draw(): Point {
    const { field } = this;
    const { player } = field;
    const way = this.event.objective?.spawn_positions;
    if (way === "random_spread") return placeAround(player, 100, 300);
    if (way === "cluster") return placeAround(player, 0, 120);
    // Without a named way, a thing lands in a square of 300 by 300 around the player, moved onto
    // the field if need be.
    return keepOnField({ x: player.x + randomBetween(-150, 150), y: player.y + randomBetween(-150, 150) });
  }

  /**
   * Counts only the kind the event asks for. It doesn't end the event itself: the next update sees
   * the new tally.
   */
  override pickUp(kind: string): void {
    if (kind === this.event.objective?.spawn_type) this.picked += 1;
  }

  override get count(): number {
    return this.picked;
  }

  override update(ms: number): void {
    const { field, things } = this;
    const { target_count = 1 } = this.event.objective!;
    for (const _ of things.update(ms, this.elapsedMs)) {
      this.picked += 1;
      field.scene.skillSystem.popups.showGain(`+1 (${this.picked}/${target_count})`, 0x44ff44);
    }
    // Two of three give 0.67 and the event goes on; the third ends it.
    this.progress = this.picked / target_count;
    const next = field.nearestOf(things.left);
    field.display.pointTo(next, next && pictureOf(lookOf(next.kind).stamp));
    if (this.progress >= 1) field.end({ success: true });
  }
}
