import type { BattleScene } from "../../battle/battle-scene";
import type { Point } from "../../combat/field";
import { fillText, getDataText } from "../../core/locale";
import type { ParticleBurstConfig } from "../../effects/particle-catalogue";
import type { ShapeLayer } from "../../effects/shape-layer";
import type { EventDisplay } from "./event-display";
import type { EventEffects } from "./event-effects";
import type { EventRewards } from "./event-rewards";
import type { EventRun } from "./event-run";
import { getEventDescription } from "./event-tasks";
import type { EventResult, EventSummary, RealmEventDefinition } from "./event-types";

const SPARKLE: ParticleBurstConfig = {
  scale: { start: 0.6, end: 0 },
  speed: { min: 60, max: 230 },
  lifespan: { min: 350, max: 800 },
  quantity: 22,
  gravityY: -60,
  blendMode: "ADD",
};
/** Two sheets on which marks are drawn anew in each frame, at `onScreen` positions. */
export interface EventSheets {
  /** Under everybody on the field. */
  readonly ground: ShapeLayer;
  /** Over the crowd and the light of skills, under warnings and the hero: what has to be found in any turmoil. */
  readonly above: ShapeLayer;
}

/** What an event may use of the battle around it. */
export class EventField implements EventSheets {
  readonly ground: ShapeLayer;
  readonly above: ShapeLayer;

  constructor(
    readonly scene: BattleScene,
    { ground, above }: EventSheets,
    readonly display: EventDisplay,
    readonly rewards: EventRewards,
    readonly effects: EventEffects,
    /** Ends the event that runs before its time. */
    readonly end: (result: EventResult) => void,
    /** Ends it as neither won nor lost: its rewards are handed out, and only the summary is shown. */
    readonly conclude: (summary: EventSummary) => void = () => {},
  ) {
    this.ground = ground;
    this.above = above;
  }

  /** Takes away all marks. */
  wipe(): void {
    this.ground.clear();
    this.above.clear();
  }

  get player(): Point {
    const { worldX: x, worldY: y } = this.scene.player;
    return { x, y };
  }

  onScreen({ x, y }: Point): Point {
    return this.scene.hooks.worldToScreen(x, y);
  }

  /** Light that flies up where something is done or found. */
  sparkle(place: Point, color: number): void {
    const { x, y } = this.onScreen(place);
    this.scene.visualEffects.emitParticles(x, y, { ...SPARKLE, color: [color, 0xffffff] });
  }

  distanceTo({ x, y }: Point): number {
    return Math.hypot(x - this.player.x, y - this.player.y);
  }

  /** To the player; nothing when there is none. */
  nearestOf<Place extends Point>(places: readonly Place[]): Place | undefined {
    let nearest = places[0];
    for (const place of places) if (this.distanceTo(place) < this.distanceTo(nearest!)) nearest = place;
    return nearest;
  }

  nameOf({ id }: RealmEventDefinition): string {
    return this.word(id, "name");
  }

  word(id: string, path: string): string {
    return getDataText("realmEvents", id, path);
  }

  /** The event's own line with its numbers. Without one: what such events ask for, and how far it is. */
  fillTask({ event, progress, count, secondsLeft }: EventRun, state = ""): string {
    const { target_count, zone_count } = event.objective ?? {};
    const own = this.word(event.id, "ui_objective");
    if (!own) return [getEventDescription(event), state].filter(Boolean).join("\n");
    return fillText(own, {
      progress: Math.floor(100 * progress),
      current: count,
      total: target_count ?? zone_count ?? 0,
      countdown: secondsLeft,
    });
  }

  destroy(): void {
    this.ground.destroy();
    this.above.destroy();
  }
}
