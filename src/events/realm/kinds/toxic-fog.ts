import { placeAround } from "../../../combat/field";
import { hurt } from "../../../combat/health";
import { gameState } from "../../../core/state/game-state";
import { EventRun } from "../event-run";
import type { EventResult } from "../event-types";
import { pictureOf } from "../looks/event-stamps";
import { drawHurtEdges } from "../looks/hurt-edges";
import { PoisonFog } from "../looks/poison-fog";
import { drawRefuge } from "../looks/refuge";

const RADII = [400, 200, 80] as const;
const TICK_MS = 1000;
/** Of the greatest HP. */
const TICK_SHARE = 0.05;
const FLASH_MS = 300;
/** The fog takes so long to come, and so long to go. */
const COMES_MS = 1800;
const GOES_MS = 700;

/** Poisonous fog closes in around one clear place. Time spent in it adds up, and hurts by the second. */
export class ToxicFog extends EventRun {
  private readonly refuge = placeAround(this.field.player, 250, 350);
  private readonly fog = new PoisonFog(this.field.scene);
  /** Spent in the fog since it last hurt. What is left of it at the end makes the victory a partial one. */
  private breathedMs = 0;
  private flashMs = 0;

  /** It shrinks slowly at first, then faster and faster. */
  private get radius(): number {
    const radii = this.event.minigame?.safe_zone_radius_by_phase ?? RADII;
    const [first, last] = [radii[0]!, radii.at(-1)!];
    return Math.max(last, first - (this.elapsedMs / this.event.duration) ** 2 * (first - last));
  }

  override update(ms: number): void {
    super.update(ms);
    const { field, refuge, radius, elapsedMs } = this;
    const isInside = field.distanceTo(refuge) <= radius;
    this.flashMs = Math.max(0, this.flashMs - ms);
    if (!isInside) this.breathe(ms);

    field.display.pointTo(refuge, pictureOf("refuge"));
    const at = field.onScreen(refuge);
    const strength = Math.min(1, elapsedMs / COMES_MS, this.remainingMs / GOES_MS);
    this.fog.draw(field, at, radius, field.onScreen({ x: 0, y: 0 }), strength, elapsedMs);
    drawRefuge(field, at, radius, isInside, elapsedMs);
    drawHurtEdges(field, this.flashMs / FLASH_MS);
  }

  private breathe(ms: number): void {
    this.breathedMs += ms;
    if (this.breathedMs < TICK_MS) return;
    this.breathedMs = 0;
    const damage = Math.max(1, Math.round(TICK_SHARE * (gameState.battleState?.playerMaxHp ?? 0)));
    if (hurt(damage, "drain") === "hurt") this.flashMs = FLASH_MS;
  }

  override result(): EventResult {
    const isAlive = (gameState.battleState?.playerHp ?? 1) > 0;
    return { success: isAlive, usePartial: isAlive && this.breathedMs > 0 };
  }
}
