/*
 * Scatters three or four places to dig around the player and hides a treasure in one of them. Each
 * frame adds time to the spot the player stands in, settles it after two seconds, and draws it.
 * Wrong spots are counted, and that count decides the result when the treasure comes up.
 */
import { type Point, placeAround } from "../../../combat/field";
import { randomInt } from "../../../core/random";
import { EventRun } from "../event-run";
import { drawDigSpot } from "../looks/dig-spot";
import { pictureOf } from "../looks/event-stamps";
import { spread } from "../spread";

interface Spot extends Point {
  dugMs: number;
  isEmpty: boolean;
}

const SPOTS = [3, 4] as const;
const DISTANCE = [200, 500] as const;
const GAP = 150;
const RADIUS = 45;
const DIG_MS = 2000;
const GOLD = 0xffd700;

/** Several places to dig, and a treasure in one of them. Each wrong one makes it worth less. */
export class TreasureDig extends EventRun {
  private readonly spots = this.placeSpots();
  /**
   * Needs the spots above it, since fields are filled in the order they are written.
   */
  private readonly treasure = this.spots[randomInt(0, this.spots.length - 1)];
  private wrongSpots = 0;

  private placeSpots(): readonly Spot[] {
    const { field } = this;
    const { player } = field;
    return spread(randomInt(...SPOTS), GAP, () => placeAround(player, ...DISTANCE)).map((point) => ({
      ...point,
      dugMs: 0,
      isEmpty: false,
    }));
  }

  override update(ms: number): void {
    super.update(ms);
    const { field } = this;
    for (const spot of this.spots) {
      const isInside = field.distanceTo(spot) <= RADIUS;
      // Stepping out loses all progress: 1900 ms of digging falls back to 0.
      if (!spot.isEmpty) spot.dugMs = isInside ? spot.dugMs + ms : 0;
      if (spot.dugMs >= DIG_MS) {
        if (spot === this.treasure) {
          field.sparkle(spot, GOLD);
          // No wrong spot is a full success, one a partial success, two or more a failure.
          field.end({ success: this.wrongSpots < 2, usePartial: this.wrongSpots === 1 });
          return;
        }
        spot.isEmpty = true;
        spot.dugMs = 0;
        this.wrongSpots += 1;
      }
      drawDigSpot(field, field.onScreen(spot), RADIUS, spot.dugMs / DIG_MS, spot.isEmpty, this.elapsedMs);
    }
    // Never empty, because the treasure's spot isn't marked as empty.
    const left = this.spots.filter(({ isEmpty }) => !isEmpty);
    field.display.pointTo(field.nearestOf(left), pictureOf("mound"));
  }

  override task(): string {
    return this.taskWith("realmEventResult.treasureDig", { seconds: this.secondsLeft });
  }
}
