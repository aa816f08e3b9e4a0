import { keepOnField, type Point, placeAround } from "../../../combat/field";
import { hurt } from "../../../combat/health";
import { translate, type UiKey } from "../../../core/locale";
import { EventRun } from "../event-run";
import { drawCrystals } from "../looks/crystals";
import { pictureOf } from "../looks/event-stamps";
import { drawStandMark } from "../looks/stand-mark";

const RADIUS = 60;
const DECAY = 0.5;
const LIGHT = 0x7fe9ff;

/** How full a circle is after another frame, from 0 to 1: `share` is a frame's part of its whole time. */
export const fillOn = (fill: number, share: number, isInside: boolean, decay: number): number =>
  isInside ? Math.min(1, fill + share) : Math.max(0, fill - share * decay);

/** A circle to stand in until it is full. Outside it runs dry again. */
export class StayInZone extends EventRun {
  protected readonly words: UiKey = "realmEventResult.progressPercent";
  private readonly zone = this.placeZone();

  protected placeZone(): Point {
    return placeAround(this.field.player, 50, 150);
  }

  protected get fullMs(): number {
    return this.event.objective?.required_time ?? 10_000;
  }

  override update(ms: number): void {
    const { field, zone, fullMs, elapsedMs } = this;
    const { zone_radius = RADIUS, progress_decay, decay_rate } = this.event.objective!;
    const isInside = field.distanceTo(zone) <= zone_radius;
    this.progress = fillOn(this.progress, ms / fullMs, isInside, progress_decay ? decay_rate || DECAY : 0);
    if (isInside) this.stay(ms);
    field.display.pointTo(zone, pictureOf("crystals"));
    const at = field.onScreen(zone);
    drawCrystals(field, at, zone_radius, LIGHT, isInside, elapsedMs);
    drawStandMark(field, at, zone_radius, this.progress, isInside);
    if (this.progress < 1) return;
    field.sparkle(zone, LIGHT);
    field.end({ success: true });
  }

  /** In each frame inside. */
  protected stay(_ms: number): void {}

  override task(): string {
    const percent = Math.floor(100 * this.progress);
    return this.field.fillTask(this, translate(this.words, { percent }));
  }
}

/** What is drawn from this ground costs life. */
export class AbsorbInZone extends StayInZone {
  protected override stay(ms: number): void {
    hurt(((this.event.objective?.damage_per_second ?? 0) * ms) / 1000, "drain");
  }
}

/** The ground under the player's feet is to be held. */
export class DefendZone extends StayInZone {
  protected override readonly words = "realmEventResult.defendProgress";

  protected override placeZone(): Point {
    return keepOnField(this.field.player);
  }

  protected override get fullMs(): number {
    return this.event.objective?.defend_time ?? 10_000;
  }
}
