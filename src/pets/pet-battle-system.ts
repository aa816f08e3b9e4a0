import type { BattleScene } from "../battle/battle-scene";
import type { Enemy } from "../battle/enemies/enemy";
import { livingWithin } from "../combat/target";
import { BusListeners } from "../core/bus/bus-listeners";
import { eventBus } from "../core/bus/event-bus";
import { GameLogger } from "../core/logger";
import type {
  PetEnemyDeathInfo,
  PetMechanicHandler,
  PetPlayerRef,
  Place,
} from "./mechanics/pet-mechanic-handler";
import { PET_MECHANIC_HANDLERS } from "./mechanics/pet-mechanics";
import {
  featherShield,
  petArmour,
  petAttack,
  petAttackInterval,
  petBlow,
  petHaste,
  petHeal,
  petPickupBonus,
  petShield,
  petSkillDamage,
} from "./pet-battle-rules";
import { PetBuffs, type PetBuffType } from "./pet-buffs";
import type { PetFollower } from "./pet-follower";
import { PetShield } from "./pet-shield";
import { type PetSkillConfig, readSupport } from "./pet-skill-catalogue";
import { PET_FUNCTIONS, PET_STAGES, type PetData, type PetFunction } from "./pet-types";

const log = GameLogger.create("PetBattleSystem");

const ATTACK = { RANGE: 120, TARGETS: 5, PUSH: 15 };
const PICKUP_MS = 500;
const HEAL_MS = 1000;
const SHIELD_MS = 15_000;
const TAUNT = { EVERY_MS: 12_000, MS: 3000, RANGE: 150 };
/** A skill that shields, of a pet that heals. */
const FEATHER = { SKILL: "protection_feather", MS: 30_000 };
const REFLECTED = 0.1;
/** What a cast skill does: so far it reaches, and so long it supports. */
const CAST = { RADIUS: 60, BUFF_MS: 10_000 };

declare module "../core/bus/event-payloads" {
  interface EventPayloads {
    /** A pet fetches, now and again, or has cast a skill that does: whoever lets drops fly may answer. */
    "petBattle:pickupAttract": [
      fetched:
        | { petId: string; rangeBonus: number }
        | { petId: string; skillId: string; effect: string | undefined },
    ];
  }
}

/** What a pet has done in a battle. */
interface PetDeeds {
  totalDamage: number;
  totalHealing: number;
  /** Drops that came while it widened the range. */
  totalPickups: number;
}

/** Those who follow a roar to where it came from. */
interface Roar {
  readonly heardBy: ReadonlySet<string>;
  readonly x: number;
  readonly y: number;
  leftMs: number;
}

/** The pet's part in one battle: what its functions do, and what only its kind does. */
export class PetBattleSystem {
  private readonly pet: PetData;
  private readonly mechanic: PetMechanicHandler | null;
  private readonly buffs: PetBuffs;
  private readonly listeners = new BusListeners();
  private player: PetPlayerRef | undefined;
  private enemies: readonly Enemy[] = [];
  private hasBegun = false;
  private shield: PetShield | undefined;
  private roar: Roar | undefined;
  private deeds: PetDeeds = { totalDamage: 0, totalHealing: 0, totalPickups: 0 };
  /** Until each comes next. */
  private readonly waits = { attack: 0, pickup: PICKUP_MS, heal: HEAL_MS, feather: 0, shield: 0, taunt: 0 };
  /** Until each skill that was cast can be cast again. */
  private readonly skillCooldowns = new Map<string, number>();

  constructor(
    private readonly scene: BattleScene,
    private readonly follower: PetFollower,
  ) {
    this.pet = follower.getPetData();
    this.buffs = new PetBuffs((stat, amount) => scene.skillSystem.lend(stat, amount));
    this.mechanic = this.createMechanic();
    if (this.follower.hasFunction("pickup"))
      this.listeners.on("drop:pickup", () => {
        this.deeds.totalPickups += 1;
      });
  }

  private createMechanic(): PetMechanicHandler | null {
    const config = this.follower.getPetConfig();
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
    this.enemies = enemies;
    this.passTime(elapsedMs);
    if (!this.hasBegun) {
      this.hasBegun = true;
      this.begin();
    }
    for (const task of PET_FUNCTIONS) if (this.follower.hasFunction(task)) this.acts[task]?.();
    this.mechanic?.update(elapsedMs, enemies);
  }

  private passTime(elapsedMs: number): void {
    for (const key in this.waits) this.waits[key as keyof typeof this.waits] -= elapsedMs;
    for (const [id, leftMs] of this.skillCooldowns) this.skillCooldowns.set(id, leftMs - elapsedMs);
    this.buffs.update(elapsedMs);
    this.shield?.update(elapsedMs);
    if (!this.roar) return;
    this.roar.leftMs -= elapsedMs;
    if (this.roar.leftMs <= 0) this.roar = undefined;
  }

  /** What it gives for the whole battle. */
  private begin(): void {
    const { pet } = this;
    this.player?.setDamageReduction(petArmour(pet));
    if (!this.follower.hasFunction("enhance")) return;
    this.addBuff("skillDamage", petSkillDamage(pet), Number.POSITIVE_INFINITY);
    this.addBuff("cooldownReduction", petHaste(pet), Number.POSITIVE_INFINITY);
  }

  /** What those that enhance give holds from the beginning. */
  private readonly acts: Readonly<Partial<Record<PetFunction, () => void>>> = {
    attack: () => this.attack(),
    pickup: () => this.attract(),
    support: () => this.support(),
    shield: () => this.raiseShields(),
    taunt: () => this.taunt(),
  };

  private attack(): void {
    const { follower, waits, pet, mechanic } = this;
    if (waits.attack > 0) return;
    const targets = this.within(ATTACK.RANGE).slice(0, ATTACK.TARGETS);
    const [first] = targets;
    if (!first) return;
    waits.attack = petAttackInterval(pet);
    follower.playAttackAnimation(first.worldX, first.worldY);
    const damage = petAttack(pet);
    for (const enemy of targets) {
      // One that was struck before may have taken this one along.
      if (!enemy.isAlive) continue;
      follower.showBlow(enemy.worldX, enemy.worldY);
      this.strike(enemy, damage, follower);
      mechanic?.onEnemyDamaged(enemy, damage, follower);
    }
  }

  private strike(enemy: Enemy, damage: number, from: Place): void {
    enemy.takeDamage(damage, from.worldX, from.worldY, ATTACK.PUSH);
    this.deeds.totalDamage += damage;
  }

  private within(range: number, place: Place = this.follower): Enemy[] {
    return livingWithin(this.enemies, place.worldX, place.worldY, range);
  }

  /** The range is wide all the time; this only tells so. */
  private attract(): void {
    if (this.waits.pickup > 0) return;
    this.waits.pickup = PICKUP_MS;
    const rangeBonus = this.calculatePickupRangeBonus();
    eventBus.emit("petBattle:pickupAttract", { petId: this.pet.id, rangeBonus });
  }

  private support(): void {
    const { waits, pet } = this;
    if (waits.heal <= 0) {
      waits.heal = HEAL_MS;
      this.heal(petHeal(pet));
    }
    if (waits.feather > 0 || !this.hasSkill(FEATHER.SKILL)) return;
    waits.feather = FEATHER.MS;
    this.raiseShield(featherShield(pet), FEATHER.MS);
  }

  private heal(amount: number): void {
    if (amount <= 0) return;
    this.player?.heal(amount);
    this.deeds.totalHealing += amount;
    this.follower.playHealAnimation();
  }

  private raiseShields(): void {
    if (this.waits.shield > 0) return;
    this.waits.shield = SHIELD_MS;
    this.raiseShield(petShield(this.pet), SHIELD_MS);
  }

  private raiseShield(amount: number, durationMs: number): void {
    this.shield ??= new PetShield(this.scene);
    this.shield.raise(amount, durationMs);
  }

  /** Whoever hears it goes to where it came from. */
  private taunt(): void {
    if (this.waits.taunt > 0) return;
    this.waits.taunt = TAUNT.EVERY_MS;
    const range = this.follower.getPetConfig()?.baseStats.tauntRange ?? TAUNT.RANGE;
    const near = this.within(range);
    if (near.length === 0) return;
    const { x, y } = this.follower.getPosition();
    for (const enemy of near) enemy.setOverrideTarget(x, y, TAUNT.MS);
    this.roar = { heardBy: new Set(near.map(({ id }) => id)), x, y, leftMs: TAUNT.MS };
    this.follower.showRoar(range);
  }

  isEnemyTaunted(enemyId: string): boolean {
    return this.roar?.heardBy.has(enemyId) ?? false;
  }

  /** Where those who have heard it go; nowhere when nobody does. */
  getTauntTargetPosition(): { x: number; y: number } | undefined {
    return this.roar && { x: this.roar.x, y: this.roar.y };
  }

  /** Lends the player so many percent points; a second bonus of a type takes the first one's place. */
  addBuff(type: PetBuffType, value: number, durationMs: number): void {
    this.buffs.add(type, value, durationMs);
  }
  getSkillDamageBonus(): number {
    return this.buffs.valueOf("skillDamage");
  }
  getCooldownReduction(): number {
    return this.buffs.valueOf("cooldownReduction");
  }

  /** What a pet that shields would give back of a blow. */
  processShieldReflect(damage: number): number {
    return this.follower.hasFunction("shield") ? Math.floor(REFLECTED * damage) : 0;
  }

  hasSkill(skillId: string): boolean {
    return this.pet.skills.includes(skillId);
  }

  /** The skills that its level and its stage have reached. */
  getAvailableSkills(): readonly PetSkillConfig[] {
    const { level, stage } = this.pet;
    const skills = this.follower.getPetConfig()?.skills ?? [];
    return skills.filter((skill, i) => skill.unlockLevel <= level && i <= PET_STAGES.indexOf(stage));
  }

  /** Casts one of its kind's skills at a place, or where it stands. False when there's no such skill, or it isn't ready. */
  castSkill(skillId: string, at: Place = this.follower): boolean {
    const skill = this.follower.getPetConfig()?.skills.find(({ id }) => id === skillId);
    if (!skill || (this.skillCooldowns.get(skillId) ?? 0) > 0) return false;
    const { type, baseDamage, effect, cooldown } = skill;
    if (type === "attack" && baseDamage) this.blast(petBlow(baseDamage, this.pet), at);
    else if (type === "support") {
      const { heals, buffs } = readSupport(effect);
      this.heal(heals);
      for (const [buff, percent] of buffs) this.addBuff(buff, percent, CAST.BUFF_MS);
    } else if (type === "pickup")
      eventBus.emit("petBattle:pickupAttract", { petId: this.pet.id, skillId, effect });
    if (cooldown) this.skillCooldowns.set(skillId, 1000 * cooldown);
    return true;
  }

  private blast(damage: number, place: Place): void {
    this.follower.showBlast(place, CAST.RADIUS);
    for (const enemy of this.within(CAST.RADIUS, place)) if (enemy.isAlive) this.strike(enemy, damage, place);
  }

  /** What it has done so far, without what only its kind does. */
  getStats(): Readonly<PetDeeds> {
    return { ...this.deeds };
  }
  resetStats(): void {
    this.deeds = { totalDamage: 0, totalHealing: 0, totalPickups: 0 };
  }

  getPetData(): PetData {
    return this.pet;
  }
  getPetFollower(): PetFollower {
    return this.follower;
  }
  getMechanicHandler(): PetMechanicHandler | null {
    return this.mechanic;
  }

  /** A fraction: 0.6 is 60 percent points of pickup range. */
  calculatePickupRangeBonus(): number {
    return this.follower.hasFunction("pickup") ? petPickupBonus(this.pet) : 0;
  }

  notifyEnemyDeath(death: PetEnemyDeathInfo): void {
    this.mechanic?.onEnemyDeath(death);
  }

  /** Of the player's plain attacks. */
  notifyEnemyDamaged(enemy: Enemy, damage: number): void {
    this.mechanic?.onEnemyDamaged(enemy, damage, this.scene.player);
  }

  notifyPlayerDamaged(damage: number, hp: number, maxHp: number): void {
    this.mechanic?.onPlayerDamaged(damage, hp, maxHp);
  }

  destroy(): void {
    this.listeners.removeAll();
    this.mechanic?.destroy();
  }
}
