/*
 * Asks over the event bus for a golden beast near the player, and waits for the bus to tell of its
 * death. The handler only sets `isCaught`; the next `update` sees it and ends the event, and
 * `result` reads the same flag. Until then each update looks the beast up among the enemies and
 * draws its light.
 */
import { placeAround } from "../../../combat/field";
import { BusListeners } from "../../../core/bus/bus-listeners";
import { eventBus } from "../../../core/bus/event-bus";
import { GameEvents } from "../../../core/bus/game-events";
import { EventRun } from "../event-run";
import type { EventResult } from "../event-types";

const GOLD = 0xffd700;

/** A beast of gold comes onto the field, and pays whoever kills it in time. */
export class GoldenBeastChase extends EventRun {
  private readonly listeners = new BusListeners();
  private isCaught = false;

  override start(): void {
    const { field, event } = this;
    // Listens before it asks, so that no kill can come too early to be heard.
    this.listeners.on(GameEvents.MINIGAME_GOLDEN_BEAST_KILLED, () => {
      this.isCaught = true;
    });
    eventBus.emit(GameEvents.MINIGAME_REQUEST_GOLDEN_BEAST, {
      ...placeAround(field.player, 220, 280),
      speedMultiplier: event.minigame?.beast_speed_multiplier ?? 1,
      hpScale: event.minigame?.beast_hp_scale ?? 1,
      beastVisual: event.minigame?.beast_visual,
      beastColor: event.minigame?.beast_color,
    });
  }

  override update(ms: number): void {
    super.update(ms);
    if (this.isCaught) this.field.end(this.result());
    else this.drawShine();
  }

  /** Gold is seen from afar, in any crowd. */
  private drawShine(): void {
    const { field, elapsedMs } = this;
    const { activeGoldenBeastId: id, enemySpawner } = field.scene;
    const beast = enemySpawner.getEnemies().find((enemy) => enemy.id === id);
    // No enemy may bear the active id at the moment; then there is nothing to light up.
    if (!beast) return;
    const { x, y } = field.onScreen({ x: beast.worldX, y: beast.worldY });
    field.ground.stamp("glow", x, y, 200, GOLD, 0.55);
    for (let i = 0; i < 8; i++) {
      // Eight rays, an eighth of a turn apart. A whole turn takes 1500 · 2π ms, about 9.4 s.
      const angle = elapsedMs / 1500 + (i * Math.PI) / 4;
      // From 62 to 86 long; `2 * i` keeps the rays from pulsing in step.
      const length = 74 + 12 * Math.sin(elapsedMs / 200 + 2 * i);
      const [endX, endY] = [x + length * Math.cos(angle), y + length * Math.sin(angle)];
      field.ground.line(x, y, endX, endY, 4, GOLD, 0.6, 0, 22);
    }
  }

  override result(): EventResult {
    return { success: this.isCaught };
  }

  /** Its arrow comes back with the next frame of play. */
  override setVisible(isVisible: boolean): void {
    if (!isVisible) this.field.scene.hud.hideGoldenBeastArrow();
  }

  override clear(): void {
    this.listeners.removeAll();
    eventBus.emit(GameEvents.MINIGAME_GOLDEN_BEAST_EVENT_ENDED);
  }
}
