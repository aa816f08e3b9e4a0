import { damageOf, type PlayerDamagePayload } from "../../combat/battle-events";
import { defend } from "../../combat/health";
import { eventBus } from "../../core/bus/event-bus";
import { GameEvents } from "../../core/bus/game-events";
import { GameConfig } from "../../core/config";
import { hapticService } from "../../platform/haptic-service";
import { Invulnerability } from "./invulnerability";
import { type PlayerScene, PlayerView } from "./player-view";

interface PlayerConfig {
  x: number;
  y: number;
  /** Pixels a second. */
  speed?: number;
  scale?: number;
}

export type PlayerDirection = "idle" | "up" | "down" | "left" | "right";

/** The hero: where they stand, where they go, and whether anything can hurt them. HP lives in the battle's record. */
export class Player {
  private readonly view: PlayerView;
  private readonly invulnerability: Invulnerability;
  private x: number;
  private y: number;
  private vx = 0;
  private vy = 0;
  private currentSpeed: number;
  private facing: PlayerDirection = "idle";

  constructor(scene: PlayerScene, config: PlayerConfig) {
    this.x = config.x;
    this.y = config.y;
    this.currentSpeed = config.speed ?? GameConfig.PLAYER.MOVE_SPEED;
    this.invulnerability = new Invulnerability(() => scene.clock.playTime);
    this.view = new PlayerView(scene, config.scale ?? 1);
    defend("invulnerability", () => this.isInvulnerable);
    eventBus.on(GameEvents.PLAYER_DAMAGE, this.onPlayerDamage);
  }

  get worldX(): number {
    return this.x;
  }
  get worldY(): number {
    return this.y;
  }
  get velocityX(): number {
    return this.vx;
  }
  get velocityY(): number {
    return this.vy;
  }
  get speed(): number {
    return this.currentSpeed;
  }
  get direction(): PlayerDirection {
    return this.facing;
  }
  get isInvulnerable(): boolean {
    return this.invulnerability.isActive;
  }

  update(elapsedMs: number): void {
    this.x += (this.vx * elapsedMs) / 1000;
    this.y += (this.vy * elapsedMs) / 1000;
    const facing = this.directionOf(this.vx, this.vy);
    if (facing !== this.facing) {
      this.facing = facing;
      this.view.face(facing);
    }
    this.view.update(elapsedMs, this.isInvulnerable);
  }

  private directionOf(vx: number, vy: number): PlayerDirection {
    if (vx === 0 && vy === 0) return "idle";
    if (Math.abs(vx) > Math.abs(vy)) return vx > 0 ? "right" : "left";
    return vy > 0 ? "down" : "up";
  }

  /** Any deflection moves at full speed. */
  setInput(x: number, y: number): void {
    const length = Math.hypot(x, y);
    if (length === 0) {
      this.vx = this.vy = 0;
      return;
    }
    const unitX = x / length;
    const unitY = y / length;
    this.vx = unitX * this.currentSpeed;
    this.vy = unitY * this.currentSpeed;
    eventBus.emit(GameEvents.PLAYER_MOVE, unitX, unitY);
  }

  /** Counts from the next input on. */
  setSpeed(speed: number): void {
    this.currentSpeed = speed;
  }

  setWorldPosition(x: number, y: number): void {
    this.x = x;
    this.y = y;
  }

  setScreenPosition(x: number, y: number): void {
    this.view.place(x, y);
  }

  /**
   * Nothing hurts the player while at least one reason stands. A reason given with a duration ends by itself in
   * play time; giving it again replaces its end.
   */
  addInvulnerability(reason: string, durationMs?: number): void {
    this.invulnerability.add(reason, durationMs);
    this.view.renewGuard();
  }

  removeInvulnerability(reason: string): void {
    this.invulnerability.remove(reason);
  }

  /** Mirrors the thumb. Who is confused twice is as confused as once. */
  setInvertControls(isInverted: boolean): void {
    eventBus.emit(GameEvents.PLAYER_CONTROL_INVERT, isInverted);
  }

  setSkin(skinId: string): void {
    this.view.setSkin(skinId, this.facing);
  }

  setImmortalAura(immortalClass: string, color: number): void {
    this.view.setImmortalAura(immortalClass, color);
  }

  setBodyScale(scale: number): void {
    this.view.setScale(Math.min(2, Math.max(0.5, scale)));
  }

  private readonly onPlayerDamage = (payload: PlayerDamagePayload): void => this.onDamage(damageOf(payload));

  onDamage(_amount: number): void {
    if (this.isInvulnerable) return;
    this.view.flashHurt();
    hapticService.trigger("warning");
    this.addInvulnerability("hit", GameConfig.PLAYER.INVULN_DURATION);
  }

  destroy(): void {
    eventBus.off(GameEvents.PLAYER_DAMAGE, this.onPlayerDamage);
    this.view.destroy();
  }
}
