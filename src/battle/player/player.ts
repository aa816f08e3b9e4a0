import { GameConfig } from "../../core/config";
import type { BattleScene } from "../battle-scene";

export interface PlayerConfig {
  x: number;
  y: number;
  speed?: number;
  scale?: number;
}

export type PlayerState = "idle" | "moving" | "hurt";
export type PlayerDirection = "idle" | "up" | "down" | "left" | "right";

export class Player {
  worldX: number;
  worldY: number;
  velocityX = 0;
  velocityY = 0;
  speed: number;
  readonly state: PlayerState = "idle";
  readonly direction: PlayerDirection = "idle";

  constructor(
    protected readonly scene: BattleScene,
    config: PlayerConfig,
  ) {
    this.worldX = config.x;
    this.worldY = config.y;
    this.speed = config.speed ?? GameConfig.PLAYER.MOVE_SPEED;
  }

  get isInvulnerable(): boolean {
    return false;
  }

  update(elapsedMs: number): void {
    this.worldX += (this.velocityX * elapsedMs) / 1000;
    this.worldY += (this.velocityY * elapsedMs) / 1000;
  }
  setInput(x: number, y: number): void {
    const length = Math.hypot(x, y);
    this.velocityX = length > 0 ? (x / length) * this.speed : 0;
    this.velocityY = length > 0 ? (y / length) * this.speed : 0;
  }
  setSpeed(speed: number): void {
    this.speed = speed;
  }
  setWorldPosition(x: number, y: number): void {
    this.worldX = x;
    this.worldY = y;
  }
  setScreenPosition(_x: number, _y: number): void {}

  /**
   * Nothing hurts the player while at least one reason stands. A reason given with a duration ends by itself in
   * play time; giving it again replaces its end.
   */
  addInvulnerability(_reason: string, _durationMs?: number): void {}
  removeInvulnerability(_reason: string): void {}

  setInvertControls(_inverted: boolean): void {}
  setAttackBonus(_percent: number): void {}
  setSkin(_skinId: string): void {}
  setImmortalAura(_immortalClass: string, _color: number): void {}
  setBodyScale(_scale: number): void {}
  onDamage(_amount: number): void {}
  destroy(): void {}
}
