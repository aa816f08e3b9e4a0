/*
 * Draws beating fog around the place where the boss stood at the cast, and announces a change of
 * speed for the same time. The fog doesn't follow him, since worldX and worldY are read once.
 */
import { eventBus } from "../../../core/bus/event-bus";
import { GameEvents } from "../../../core/bus/game-events";
import type { BossEnemy } from "../../boss-enemy";
import { addPuffs, drawPuffs, MIST, shownAt } from "./fog";

const PUFFS = 16;

/** Fog wells up around the demon. It hides, and does no more. */
export function castMistSpread(
  { field, worldX, worldY }: BossEnemy,
  radius: number,
  durationMs: number,
): void {
  const puffs = addPuffs(PUFFS, 0.8 * radius, 0.7 * radius, radius);
  field.show(durationMs, ({ below }, x, y, _progress, ageMs) => {
    const alpha = shownAt(ageMs, durationMs);
    const pulse = 0.4 - 0.1 * Math.cos((ageMs / 500) * Math.PI);
    drawPuffs(below, puffs, x + worldX, y + worldY, ageMs, MIST, pulse * alpha);
  });
  // Sent once, at the cast. It carries no place or radius, so it says nothing of who stands in the
  // fog.
  eventBus.emit(GameEvents.APPLY_BUFF, { type: "speed", value: -30, duration: durationMs });
}
