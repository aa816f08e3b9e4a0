/*
 * Settles each frame what the player's plain attack hits and which enemies, boss or clones hurt
 * the player by touch. Cooldowns and the shield run down first, then the player strikes, then the
 * touches are taken. Damage to the player goes through hurt, whose outcome decides whether the
 * attacker has spent its attack. Skills, equipment, pet and hit feedback are handed in by setters,
 * and without them the attack falls back to neutral values.
 */
import { spiritRoot } from "../account/spirit-root/spirit-root";
import type { BossEnemy } from "../bosses/boss-enemy";
import { defend, hurt, isSafe } from "../combat/health";
import { Shield } from "../combat/shield";
import type { WornStat } from "../combat/stats";
import { nearestOf } from "../combat/target";
import { GameConfig } from "../core/config";
import { random } from "../core/random";
import { gameState } from "../core/state/game-state";
import type { HitFeedbackSystem } from "../effects/hit-feedback-system";
import type { PetBattleSystem } from "../pets/pet-battle-system";
import { SKILL_FIGURES } from "../skills/catalogue/skill-figures";
import type { SkillSystem } from "../skills/skill-system";
import type { Enemy } from "./enemies/enemy";
import type { EquipAbilityManager } from "./gear/equip-ability-manager";
import type { Player } from "./player/player";

const { STAT_CAPS } = GameConfig;
const ATTACK_INTERVAL_MS = 500;
const ATTACK_RANGE = 80;
const PLAYER_RADIUS = 18;
const CLONE_RADIUS = 30;
const BOSS_TOUCH_COOLDOWN_MS = 3000;
/** Wounds elites and bosses more, the more it has grown. */
const FERVOUR = "ayuan_tongxin_wuwei";

/**
 * Compared with squared ranges, which spares a square root for every enemy in every frame.
 */
const squaredDistance = (
  a: { worldX: number; worldY: number },
  b: { worldX: number; worldY: number },
): number => (a.worldX - b.worldX) ** 2 + (a.worldY - b.worldY) ** 2;

/** The player's own fighting: the plain attack, and who touches the player. */
export class CombatSystem {
  private damage: number = GameConfig.PLAYER.BASE_ATTACK;
  private readonly shield = new Shield();
  private attackCooldown = 0;
  private bossCooldown = 0;
  private isAttackDisabled = false;
  private skills: SkillSystem | undefined;
  private feedback: HitFeedbackSystem | undefined;
  private pet: PetBattleSystem | undefined;
  private equipment: EquipAbilityManager | undefined;

  constructor(private readonly player: Player) {
    // Registered once and bound to this.shield, so applyShield has to raise that same object
    // rather than make a new one.
    defend("shield", (amount) => this.shield.absorb(amount));
  }

  /** Base damage of one plain attack. */
  get attackDamage(): number {
    return this.damage;
  }
  setPlayerDamage(damage: number): void {
    this.damage = damage;
  }
  addPlayerDamage(amount: number): void {
    this.damage += amount;
  }
  setSkillSystem(skills: SkillSystem): void {
    this.skills = skills;
  }
  setHitFeedbackSystem(feedback: HitFeedbackSystem): void {
    this.feedback = feedback;
  }
  setPetBattleSystem(pet: PetBattleSystem): void {
    this.pet = pet;
  }
  setEquipmentAbilityManager(abilities: EquipAbilityManager): void {
    this.equipment = abilities;
  }
  setPlayerAttackDisabled(disabled: boolean): void {
    this.isAttackDisabled = disabled;
  }
  /** Replaces the shield that is there. */
  applyShield(value: number, durationMs: number): void {
    this.shield.raise(value, durationMs);
  }

  update(elapsedMs: number, enemies: readonly Enemy[], boss: BossEnemy | null): void {
    // Runs on below zero while nothing is in reach, so the first target to come near is struck at
    // once.
    this.attackCooldown -= elapsedMs;
    this.bossCooldown -= elapsedMs;
    this.shield.update(elapsedMs);
    if (this.attackCooldown <= 0 && !this.isAttackDisabled) this.attackNearest(enemies, boss);
    for (const enemy of enemies) if (this.touches(enemy)) this.takeTouch(enemy);
    // Asked after the player's attack: a boss that this frame's blow has felled no longer touches.
    if (boss?.isAlive) this.takeBossTouch(boss);
  }

  private attackNearest(enemies: readonly Enemy[], boss: BossEnemy | null): void {
    const { worldX, worldY } = this.player;
    const nearest = nearestOf(enemies, worldX, worldY, Number.POSITIVE_INFINITY);
    // A missing target is infinitely far away, so the comparisons below need no case of their own
    // for it.
    const distance = nearest ? squaredDistance(this.player, nearest) : Number.POSITIVE_INFINITY;
    const bossDistance = boss?.isAlive ? squaredDistance(this.player, boss) : Number.POSITIVE_INFINITY;
    // Leaves without starting the cooldown: a blow at nothing costs no time.
    if (Math.min(distance, bossDistance) > ATTACK_RANGE ** 2) return;
    // At equal distance the boss is struck. A dead boss is at infinity and so never comes before
    // an enemy in reach.
    if (boss && bossDistance <= distance) this.attackBoss(boss);
    else if (nearest) this.attackEnemy(nearest);
    this.attackCooldown = ATTACK_INTERVAL_MS;
  }

  /** One plain hit before equipment, and whether it is a critical one. */
  private rollAttack(isSturdy: boolean): { amount: number; isCritical: boolean } {
    // Level 0 stands for a skill not owned, and then the factor stays 1.
    const level = isSturdy ? (this.skills?.getSkillLevel(FERVOUR) ?? 0) : 0;
    const fervour = level > 0 ? 1 + SKILL_FIGURES[FERVOUR](level) / 100 : 1;
    // Worn and lent figures are whole percents: 10 becomes 0.1.
    const worn = (stat: WornStat) => (this.skills?.getWornStat(stat) ?? 0) / 100;
    const lent = (this.skills?.getBonusStat("critChance") ?? 0) / 100;
    const rate = (spiritRoot.hasSpecialEffect("combat") ? 0.15 : 0.1) + worn("critRate") + lent;
    // The cap holds for the sum of all sources, not for each one.
    const isCritical = random() < Math.min(rate, STAT_CAPS.CRIT_RATE);
    // The factors multiply: a base of 20 with a talent bonus of 0.03 and a plain critical hit
    // gives 20 × 1.03 × 2 = 41.2, if the rest are 1 and the cap allows 2.
    const amount =
      this.damage *
      (1 + spiritRoot.getTalentBonus("combat")) *
      (this.skills?.getImmortalDamageMultiplier() ?? 1) *
      fervour *
      (isCritical ? Math.min(2 + worn("critDamage"), STAT_CAPS.CRIT_DAMAGE) : 1);
    return { amount, isCritical };
  }

  private attackEnemy(enemy: Enemy): void {
    const { player, equipment } = this;
    const roll = this.rollAttack(enemy.type === "elite");
    // onAttack is asked once for each blow, before it lands, and its factor multiplies with the
    // standing one.
    const amount = roll.amount * (equipment?.onAttack() ?? 1) * (equipment?.getAttackMultiplier() ?? 1);
    enemy.takeDamage(amount, player.worldX, player.worldY, 25, "default", roll.isCritical);
    gameState.recordDamage(amount);
    // Equipment gets the base damage, while the record, the pet and life steal get the full amount
    // of the blow.
    equipment?.onAttackHit(enemy, this.damage);
    this.pet?.notifyEnemyDamaged(enemy, amount);
    this.skills?.processLifeSteal(amount);
  }

  /**
   * A boss always counts as sturdy. Equipment and pet have no part in this blow.
   */
  private attackBoss(boss: BossEnemy): void {
    const { amount, isCritical } = this.rollAttack(true);
    if (this.feedback) boss.setHitFeedbackSystem(this.feedback);
    boss.takeDamage(amount, this.player.worldX, this.player.worldY, 0, "default", isCritical);
    gameState.recordDamage(amount);
    this.skills?.processLifeSteal(amount);
  }

  private touches(enemy: Enemy): boolean {
    // Touching means that the circles meet: an enemy of size 12 reaches the player from 30 pixels.
    return enemy.canAttack() && squaredDistance(this.player, enemy) <= (PLAYER_RADIUS + enemy.size) ** 2;
  }

  /** While the player is invulnerable the enemy keeps its attack; every other outcome spends it. */
  private takeTouch(enemy: Enemy): void {
    const outcome = hurt(enemy.damage, "touch", { attacker: enemy });
    // Returning before performAttack lets the enemy strike as soon as the protection ends. In a
    // crowd one touch thus doesn't use up the attacks of the others.
    if (outcome === "invulnerability") return;
    if (outcome === "skillDodge") this.equipment?.onDodge();
    enemy.performAttack();
  }

  private takeBossTouch(boss: BossEnemy): void {
    const { player } = this;
    // The rest also covers the clones: until it's over neither they nor the boss strike.
    if (isSafe() || this.bossCooldown > 0) return;
    if (squaredDistance(player, boss) <= (PLAYER_RADIUS + boss.size) ** 2) {
      const outcome = hurt(boss.damage, "bossTouch");
      // No rest begins here, so the boss tries again in the next frame and one dodge doesn't buy
      // three seconds.
      if (outcome === "skillDodge" || outcome === "skillIgnore") return;
      this.bossCooldown = BOSS_TOUCH_COOLDOWN_MS;
      // A blow that the shield took whole does start the rest, but the clones are left out of it.
      if (outcome === "shield") return;
    }
    // However many clones touch, they deal one blow together, half the boss's damage rounded down:
    // 25 becomes 12.
    const isTouched = boss
      .getClones()
      .some((clone) => squaredDistance(player, clone) <= (PLAYER_RADIUS + CLONE_RADIUS) ** 2);
    if (isTouched) hurt(Math.floor(0.5 * boss.damage), "cloneTouch");
  }
}
