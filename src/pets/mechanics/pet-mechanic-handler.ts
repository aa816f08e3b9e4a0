import type { BattleScene } from "../../battle/battle-scene";
import type { Enemy } from "../../battle/enemies/enemy";
import type { ShapeLayer } from "../../effects/shape-layer";
import type { DrawingLayer } from "../../skills/looks/skill-drawings";
import { petArmour } from "../pet-battle-rules";
import type { PetConfig } from "../pet-catalogue";
import type { PetFollower } from "../pet-follower";

/** How a pet reaches its master. */
export interface PetPlayerRef {
  heal(amount: number): void;
  /** Raises who has fallen, to a share of all HP. */
  restoreHp(share: number): void;
  getPosition(): { x: number; y: number };
  /** One value: whoever writes it last counts. */
  setDamageReduction(fraction: number): void;
  setInvulnerable(invulnerable: boolean): void;
  getHp(): number;
  getMaxHp(): number;
  getAttack(): number;
  setAttackSpeedBonus(percent: number): void;
}

export interface PetEnemyDeathInfo {
  x: number;
  y: number;
  /** 0 when nobody knows it. */
  maxHp: number;
  type: "normal" | "elite" | "boss";
  isElite: boolean;
}

export interface Place {
  readonly worldX: number;
  readonly worldY: number;
}

/** Asked thousands of times a second in a great crowd: `Math.hypot` would take far longer. */
export const distanceBetween = (a: Place, b: Place): number =>
  Math.sqrt((a.worldX - b.worldX) ** 2 + (a.worldY - b.worldY) ** 2);

/**
 * What only one kind of pet does in battle. Whatever it isn't asked for or doesn't care about keeps the answer given
 * here. An enemy that it kills is told to it inside that very blow.
 */
export abstract class PetMechanicHandler {
  protected playerRef: PetPlayerRef | undefined;

  constructor(
    protected readonly scene: BattleScene,
    protected readonly petFollower: PetFollower,
    protected readonly petConfig: PetConfig,
  ) {}

  setPlayerRef(player: PetPlayerRef): void {
    this.playerRef = player;
  }

  /** `elapsedMs` is the battle's own time. */
  abstract update(elapsedMs: number, enemies: readonly Enemy[]): void;

  onEnemyDeath(_death: PetEnemyDeathInfo): void {}
  /** Of plain attacks alone, the pet's and its master's: `from` is whoever struck. */
  onEnemyDamaged(_enemy: Enemy, _damage: number, _from: Place): void {}
  /** `hp` is what the blow has left. */
  onPlayerDamaged(_damage: number, _hp: number, _maxHp: number): void {}

  /** The share of spirit's slow loss that it saves. */
  getSpiritRegenBonus(): number {
    return 0;
  }
  /** A fraction on top of each chance that something drops. */
  getDropBonus(): number {
    return 0;
  }
  /** Whether it hides from everybody's eyes. */
  get isInvisible(): boolean {
    return false;
  }
  /** While true the player strikes nobody. */
  isAttackDisabled(): boolean {
    return false;
  }
  /** Whether it would keep its master from a death. */
  isArmorActive(): boolean {
    return false;
  }

  destroy(): void {}

  protected get isPerfectStage(): boolean {
    return this.petFollower.getPetData().stage === "perfect";
  }

  /** True when it killed the enemy. */
  protected strike(
    enemy: Enemy,
    damage: number,
    push: number,
    effect?: string,
    from: Place = this.petFollower,
  ): boolean {
    return enemy.takeDamage(damage, from.worldX, from.worldY, push, effect);
  }

  /** What it has given its master for a while is over: its usual defence counts again. */
  protected restoreDefence(): void {
    this.playerRef?.setDamageReduction(petArmour(this.petFollower.getPetData()));
  }

  protected get drawings() {
    return this.scene.skillSystem.fieldDrawings;
  }

  /** In every frame of the battle. (x, y) is where the world's own 0, 0 lies on the screen. */
  protected drawAlways(draw: (sheet: ShapeLayer, x: number, y: number) => void, layer?: DrawingLayer): void {
    this.drawings.add(0, 0, Number.POSITIVE_INFINITY, draw, layer);
  }
}
