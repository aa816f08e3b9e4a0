/*
 * Sets out several circles around the player and fills each one while the player stands in it. The
 * fill of each zone is the only state kept: what is left, the count and the progress follow from
 * it. The event ends in success in the frame in which the last circle becomes full.
 */
import { type Point, placeAround } from "../../../combat/field";
import { translate } from "../../../core/locale";
import { EventRun } from "../event-run";
import { pictureOf } from "../looks/event-stamps";
import { drawSwordQi, SWORD_QI } from "../looks/sword-qi";
import { spread } from "../spread";
import { fillOn } from "./stay-in-zone";

interface Zone extends Point {
  fill: number;
}

const DISTANCE = 200;
/** How much further than the least distance a zone may lie. */
const BAND = 250;
const GAP = 150;
const RADIUS = 55;
const DECAY = 0.4;

/** Several circles, each to be filled by standing in it. What is full stays full. */
export class CollectZones extends EventRun {
  private readonly zones = this.placeZones();

  private placeZones(): readonly Zone[] {
    // The event may set the least distance: with 425, the zones are sought between 425 and 675
    // from the player.
    const { zone_count = 3, spread_min_distance: least = DISTANCE } = this.event.objective!;
    const { field } = this;
    const { player } = field;
    const points = spread(zone_count, GAP, () => placeAround(player, least, least + BAND));
    return points.map((point) => ({ ...point, fill: 0 }));
  }

  /**
   * Worked out afresh at each reading, so after the loop in update it already leaves out a zone
   * filled in that frame.
   */
  private get left(): readonly Zone[] {
    return this.zones.filter(({ fill }) => fill < 1);
  }

  override get count(): number {
    return this.zones.length - this.left.length;
  }

  protected get fullMs(): number {
    return this.event.objective?.time_per_zone ?? 5000;
  }

  override update(ms: number): void {
    const { field, zones, fullMs, elapsedMs } = this;
    const { zone_radius = RADIUS, progress_decay, decay_rate = DECAY } = this.event.objective!;
    for (const zone of zones) {
      const isInside = field.distanceTo(zone) <= zone_radius;
      // A full zone is no longer touched, so it can't decay and sparkles just once.
      if (zone.fill < 1) {
        // A frame adds its share of the full time: 16 ms of 5000 is 0.0032. Without progress_decay
        // the rate is 0.
        zone.fill = fillOn(zone.fill, ms / fullMs, isInside, progress_decay ? decay_rate : 0);
        if (zone.fill >= 1) field.sparkle(zone, SWORD_QI);
      }
      drawSwordQi(field, field.onScreen(zone), zone_radius, zone.fill, isInside, elapsedMs);
    }
    this.progress = this.count / zones.length;
    field.display.pointTo(field.nearestOf(this.left), pictureOf("standingSword"), { isSteady: true });
    if (this.left.length === 0) field.end({ success: true });
  }

  override task(): string {
    const seconds = Math.round(this.fullMs / 1000);
    return `${super.task()}\n${translate("realmEventResult.zoneStayHint", { seconds })}`;
  }
}
