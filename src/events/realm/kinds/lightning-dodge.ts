import { type Point, placeAround } from "../../../combat/field";
import { hurt } from "../../../combat/health";
import { audioSystem } from "../../../core/audio/audio-system";
import { gameState } from "../../../core/state/game-state";
import { EventRun } from "../event-run";
import { EventStage } from "../event-stage";
import type { EventResult } from "../event-types";
import { LightningStrike } from "../looks/lightning-strike";
import { StormySky } from "../looks/stormy-sky";

const VOLLEY_MS = 1500;
/** Each so long there is one bolt more in a volley. */
const PHASE_MS = 8000;
const PHASES = 3;
/** In each of so many volleys one bolt is meant for the player: nobody wins by standing still. */
const AIMED_EVERY = 3;
const BOLT = {
  radius: 50,
  /** How far from the player, at most. */
  distance: 200,
  /** Of the greatest HP. */
  share: 0.15,
  sparks: { count: 22, colors: [0xffffff, 0xcfd8ff, 0x6a4dff], speedMin: 80, speedMax: 320, lifespan: 500 },
};

/** Heaven tries who will one day defy it: lightning, and each time more of it. */
export class LightningDodge extends EventRun {
  private readonly stage = new EventStage(this.field.scene);
  private sinceVolleyMs = 0;
  private volleys = 0;
  private hits = 0;

  override start(): void {
    this.stage.field.add(new StormySky(() => this.phase / PHASES));
  }

  private get phase(): number {
    return Math.min(PHASES, 1 + Math.floor(this.elapsedMs / PHASE_MS));
  }

  override update(ms: number): void {
    super.update(ms);
    this.sinceVolleyMs += ms;
    if (this.sinceVolleyMs >= VOLLEY_MS) {
      this.sinceVolleyMs = 0;
      const isAimed = ++this.volleys % AIMED_EVERY === 0;
      for (let i = 0; i < this.phase; i++) this.send(i === 0, isAimed && i === 0);
    }
    this.stage.update(ms);
  }

  private send(isFirst: boolean, isAimed: boolean): void {
    const { field, stage } = this;
    const place = isAimed ? field.player : placeAround(field.player, BOLT.radius, BOLT.distance);
    stage.field.add(new LightningStrike(place, BOLT.radius, isFirst, () => this.strike(place, isFirst)));
  }

  private strike({ x, y }: Point, isFirst: boolean): void {
    const { field, stage } = this;
    // A volley falls in one instant: its thunder is one.
    if (isFirst) audioSystem.playSFXIfExists("sfx_explosion");
    stage.effects.particleBurst(x, y, BOLT.sparks);
    if (field.distanceTo({ x, y }) < BOLT.radius) {
      const maxHp = gameState.battleState?.playerMaxHp ?? 0;
      const outcome = hurt(Math.ceil(BOLT.share * maxHp), "event", { source: "heavenly_lightning" });
      // Whoever is protected doesn't even feel it.
      if (outcome !== "hurt") return;
      this.hits += 1;
    }
    field.scene.shakeView(150, 0.005);
  }

  /** How many bolts have hurt the player. */
  getDamageCount(): number {
    return this.hits;
  }

  override result(): EventResult {
    return { success: (gameState.battleState?.playerHp ?? 1) > 0 };
  }

  override clear(): void {
    this.stage.destroy();
  }
}
