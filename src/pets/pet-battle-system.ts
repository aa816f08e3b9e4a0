import type { BattleScene } from "../battle/battle-scene";
import type { Enemy } from "../battle/enemies/enemy";
import { GameLogger } from "../core/logger";
import {
  distanceBetween,
  type PetEnemyDeathInfo,
  type PetMechanicHandler,
  type PetPlayerRef,
} from "./mechanics/pet-mechanic-handler";
import { PET_MECHANIC_HANDLERS } from "./mechanics/pet-mechanics";
import { petArmour, petAttack, petAttackInterval, petHeal, petPickupBonus } from "./pet-battle-rules";
import type { PetFollower } from "./pet-follower";
import { getPetConfig } from "./pet-growth";
import { PET_FUNCTIONS, type PetData, type PetFunction } from "./pet-types";

const log = GameLogger.create("PetBattleSystem");

const ATTACK = { RANGE: 120, TARGETS: 5, PUSH: 15 };
const HEAL_MS = 1000;
const SHIELD_MS = 15_000;
const TAUNT = { MS: 12_000, RANGE: 150 };
/** A skill that shields, of a pet that heals. */
const FEATHER = { SKILL: "protection_feather", MS: 30_000 };

/** The pet's part in one battle: what its functions do, and what only its kind does. */
export class PetBattleSystem {
  private readonly pet: PetData;
  private readonly mechanic: PetMechanicHandler | null;
  private player: PetPlayerRef | undefined;
  private isArmourOn = false;
  /** Until each comes next. */
  private readonly waits = { attack: 0, heal: HEAL_MS, feather: 0, shield: 0, taunt: 0 };

  constructor(
    private readonly scene: BattleScene,
    private readonly follower: PetFollower,
  ) {
    this.pet = follower.petData;
    this.mechanic = this.createMechanic();
  }

  private createMechanic(): PetMechanicHandler | null {
    const config = getPetConfig(this.pet);
    const Mechanic = config?.mechanic && PET_MECHANIC_HANDLERS[config.mechanic];
    if (Mechanic) return new Mechanic(this.scene, this.follower, config);
    log.debug("靈寵無特殊機制", this.pet.name);
    return null;
  }

  setPlayerRef(player: PetPlayerRef): void {
    this.player = player;
    this.mechanic?.setPlayerRef(player);
  }

  /** `elapsedMs` is the battle's own time. */
  update(elapsedMs: number, enemies: readonly Enemy[]): void {
    for (const key in this.waits) this.waits[key as keyof typeof this.waits] -= elapsedMs;
    for (const task of PET_FUNCTIONS) if (this.pet.functions.includes(task)) this.acts[task]?.(enemies);
    if (!this.isArmourOn) {
      this.isArmourOn = true;
      const armour = petArmour(this.pet);
      if (armour > 0) this.player?.setDamageReduction(armour);
    }
    this.mechanic?.update(elapsedMs, enemies);
  }

  /** Pickup pets widen the range all the time, and those that enhance protect by their defence alone. */
  private readonly acts: Readonly<Partial<Record<PetFunction, (enemies: readonly Enemy[]) => void>>> = {
    attack: (enemies) => this.attack(enemies),
    support: () => this.support(),
    shield: () => this.shield(),
    taunt: (enemies) => this.taunt(enemies),
  };

  private attack(enemies: readonly Enemy[]): void {
    const { follower, waits, pet, mechanic } = this;
    if (waits.attack > 0) return;
    const targets = this.within(enemies, ATTACK.RANGE).slice(0, ATTACK.TARGETS);
    const [first] = targets;
    if (!first) return;
    waits.attack = petAttackInterval(pet);
    follower.playAttackAnimation(first.worldX, first.worldY);
    const damage = petAttack(pet);
    for (const enemy of targets) {
      // One that was struck before may have taken this one along.
      if (!enemy.isAlive) continue;
      follower.showBlow(enemy.worldX, enemy.worldY);
      enemy.setHitFeedbackSystem(this.scene.skillSystem.getHitFeedbackSystem());
      enemy.takeDamage(damage, follower.worldX, follower.worldY, ATTACK.PUSH);
      mechanic?.onEnemyDamaged(enemy, damage);
    }
  }

  private within(enemies: readonly Enemy[], range: number): Enemy[] {
    return enemies.filter((enemy) => enemy.isAlive && distanceBetween(enemy, this.follower) <= range);
  }

  private support(): void {
    const { waits, pet, follower } = this;
    if (waits.heal <= 0) {
      waits.heal = HEAL_MS;
      const amount = petHeal(pet);
      if (amount > 0) {
        this.player?.heal(amount);
        follower.playHealAnimation();
      }
    }
    if (waits.feather > 0 || !pet.skills.includes(FEATHER.SKILL)) return;
    waits.feather = FEATHER.MS;
    this.showShield();
  }

  private shield(): void {
    if (this.waits.shield > 0) return;
    this.waits.shield = SHIELD_MS;
    this.showShield();
  }

  /** Its master sees who stands before them. What it keeps off is its defence, all the time. */
  private showShield(): void {
    const { drawings } = this.scene.skillSystem;
    drawings.follow(this.scene.player, 500, (layer, x, y, progress) => {
      const radius = 40 * (1 + 0.5 * progress);
      layer.stamp("glow", x, y, 2.6 * radius, 0x44aaff, 0.4 * (1 - progress));
      layer.ring(x, y, radius, 2, 0x44aaff, 0.8 * (1 - progress));
    });
  }

  private taunt(enemies: readonly Enemy[]): void {
    if (this.waits.taunt > 0) return;
    this.waits.taunt = TAUNT.MS;
    const range = getPetConfig(this.pet)?.baseStats.tauntRange ?? TAUNT.RANGE;
    if (this.within(enemies, range).length > 0) this.follower.showRoar(range);
  }

  getMechanicHandler(): PetMechanicHandler | null {
    return this.mechanic;
  }

  /** A fraction: 0.6 is 60 percent points of pickup range. */
  calculatePickupRangeBonus(): number {
    return this.pet.functions.includes("pickup") ? petPickupBonus(this.pet) : 0;
  }

  notifyEnemyDeath(death: PetEnemyDeathInfo): void {
    this.mechanic?.onEnemyDeath(death);
  }

  notifyEnemyDamaged(enemy: Enemy, damage: number): void {
    this.mechanic?.onEnemyDamaged(enemy, damage);
  }

  notifyPlayerDamaged(damage: number, hp: number, maxHp: number): void {
    this.mechanic?.onPlayerDamaged(damage, hp, maxHp);
  }

  destroy(): void {
    this.mechanic?.destroy();
  }
}
