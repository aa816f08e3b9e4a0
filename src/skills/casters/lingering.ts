import type { ShapeLayer } from "../../effects/shape-layer";
import type { DrawingLayer } from "../looks/skill-drawings";
import type { SkillSystemCore } from "../skill-system-core";

/** Something that flies or lies on the field for a while and acts in even steps. */
interface Lingering {
  /** Milliseconds of the battle's time. */
  readonly stepMs: number;
  /** One step; `ageMs` is `stepMs` at the first. The effect goes on for as long as this returns true. */
  readonly step: (ageMs: number) => boolean;
  /**
   * Draws it anew in every frame. (x, y) is where the world's origin lies on the screen: add it to places of the
   * world. `ageMs` runs on smoothly between two steps.
   */
  readonly draw?: (layer: ShapeLayer, x: number, y: number, ageMs: number) => void;
  /** Where it is drawn; over the fight by itself. */
  readonly on?: DrawingLayer;
}

/**
 * Lets an effect live by the battle's clock. It waits while play is held, makes up for steps that a slow frame has
 * lost, and ends with the battle. What it returns ends it early.
 */
export function linger(core: SkillSystemCore, { stepMs, step, draw, on }: Lingering): () => void {
  let ageMs = 0;
  let isOver = false;
  const timer = core.scene.time.addEvent({
    delay: stepMs,
    loop: true,
    callback: () => {
      // A slow frame may call once more after the end.
      if (isOver) return;
      ageMs += stepMs;
      if (!step(ageMs)) end();
    },
  });
  core.pendingTimers.add(timer);
  const stopDrawing =
    draw &&
    core.drawings.add(
      0,
      0,
      Number.POSITIVE_INFINITY,
      (layer, x, y) => draw(layer, x, y, ageMs + Math.min(timer.elapsed, stepMs)),
      on,
    );

  function end(): void {
    if (isOver) return;
    isOver = true;
    timer.remove();
    core.pendingTimers.delete(timer);
    stopDrawing?.();
  }
  return end;
}
