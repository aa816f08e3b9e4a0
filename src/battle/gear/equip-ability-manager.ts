import { defend, restoreHp } from "../../combat/health";
import { livingWithin } from "../../combat/target";
import { entryOf } from "../../core/entry-of";
import { GameLogger } from "../../core/logger";
import { chance } from "../../core/random";
import { gameState } from "../../core/state/game-state";
import type { HitFeedbackSystem } from "../../effects/hit-feedback-system";
import {
  EQUIP_ABILITIES,
  EQUIP_ABILITY_BY_ITEM,
  type EquipAbilityId,
} from "../../items/equip-ability-catalogue";
import { inventorySystem } from "../../items/inventory-system";
import { EQUIPMENT_SLOTS } from "../../items/item-types";
import type { BattleScene } from "../battle-scene";
import type { Enemy } from "../enemies/enemy";
import type { Player } from "../player/player";
import { AbilityLooks } from "./ability-looks";

const log = GameLogger.create("EquipAbility");
const {
  poyao,
  tiebi,
  mingxin,
  qingshen,
  juling,
  xuanwu,
  zhanhun,
  jinchan,
  tianyan,
  lingbo,
  naling,
  fumo,
  fentian,
  hanbing,
} = EQUIP_ABILITIES;

/**
 * The abilities of the worn pieces, for one battle. They act in plain attacks and touches of ordinary enemies; a kill
 * counts whoever it was. All times are the battle's own.
 */
export class EquipAbilityManager {
  private readonly looks: AbilityLooks;
  private feedback: HitFeedbackSystem | undefined;
  /** In the order in which they came. */
  private readonly active = new Set<EquipAbilityId>();
  /** Lent for this battle by a first recipe. */
  private readonly boons = new Set<EquipAbilityId>();
  private readonly cooldowns: Record<"qingshen" | "hanbing", number> = { qingshen: 0, hanbing: 0 };

  private calmMs = 0;
  private willDodge = false;
  private hardMs = 0;
  private fastMs = 0;
  private strongAttacks = 0;
  private hasBossCome = false;
  private rescues = 0;
  private kills = 0;
  private pain = 0;
  private hideShell: (() => void) | undefined;

  constructor(
    private readonly scene: BattleScene,
    private readonly player: Player,
  ) {
    this.looks = new AbilityLooks(scene);
    defend("gearDodge", () => this.tryAutoDodge());
    defend("gearArmor", (damage) => this.onHit(damage));
    defend("gearRescue", () => this.tryPreventDeath());
  }

  /** Takes up what the player wears by now. An ability is there once, however many pieces bring it. */
  initialize(): void {
    for (const slot of EQUIPMENT_SLOTS) {
      const ability = entryOf(EQUIP_ABILITY_BY_ITEM, inventorySystem.getEquippedConfigId(slot));
      if (ability) this.active.add(ability);
    }
  }

  setHitFeedback(feedback: HitFeedbackSystem): void {
    this.feedback = feedback;
  }

  update(elapsedMs: number): void {
    this.cooldowns.qingshen -= elapsedMs;
    this.cooldowns.hanbing -= elapsedMs;
    this.hardMs -= elapsedMs;
    this.fastMs -= elapsedMs;
    if (this.active.has("mingxin") && !this.willDodge) this.gatherCalm(elapsedMs);
    this.showShell(this.isWeak);
  }

  private gatherCalm(elapsedMs: number): void {
    this.calmMs += elapsedMs;
    if (this.calmMs < mingxin.interval) return;
    this.calmMs = 0;
    this.willDodge = true;
    this.looks.ready(mingxin.visualColor);
  }

  /** So weak that the shell comes up. */
  private get isWeak(): boolean {
    const battle = gameState.battleState;
    return (
      this.active.has("xuanwu") &&
      battle !== null &&
      battle.playerHp < xuanwu.hpThreshold * battle.playerMaxHp
    );
  }

  private showShell(isUp: boolean): void {
    if (isUp) this.hideShell ??= this.looks.shell(xuanwu.visualColor);
    else {
      this.hideShell?.();
      this.hideShell = undefined;
    }
  }

  // ---- What the player does

  /** By how much a plain attack strikes harder. */
  onAttack(): number {
    let factor = 1;
    if (this.active.has("poyao") && chance(poyao.chance)) {
      factor *= poyao.effectValue;
      this.looks.flash(poyao.visualColor, 80);
    }
    if (this.strongAttacks > 0) {
      this.strongAttacks -= 1;
      factor *= 1 + lingbo.effectValue;
    }
    return factor;
  }

  getAttackMultiplier(): number {
    return this.seesThrough ? 1 + tianyan.effectValue : 1;
  }

  /** A plain attack has struck. Fire and frost are for those who still stand. */
  onAttackHit(enemy: Enemy, attackDamage: number): void {
    if (!enemy.isAlive) return;
    if (this.active.has("fentian")) {
      enemy.applyBurn(attackDamage * fentian.effectValue, fentian.duration);
      this.looks.flash(fentian.visualColor, 80);
      this.feedback?.createHitEffect(enemy.worldX, enemy.worldY, "fire");
    }
    if (this.active.has("hanbing") && this.cooldowns.hanbing <= 0 && chance(hanbing.chance)) {
      enemy.applyFreeze(hanbing.effectValue);
      this.cooldowns.hanbing = hanbing.cooldown;
      this.looks.flash(hanbing.visualColor, 100);
      this.feedback?.createHitEffect(enemy.worldX, enemy.worldY, "ice");
    }
  }

  onKill(_x: number, _y: number, enemies: readonly Enemy[], attackDamage = 50): void {
    if (this.active.has("qingshen") && this.cooldowns.qingshen <= 0) {
      this.fastMs = qingshen.duration;
      this.cooldowns.qingshen = qingshen.cooldown;
      this.looks.trail(qingshen.visualColor);
    }
    if (!this.active.has("zhanhun") || ++this.kills < zhanhun.killsRequired) return;
    // Whom the wave kills counts towards the next one.
    this.kills = 0;
    this.strikeAround(
      enemies,
      zhanhun.radius,
      Math.floor(attackDamage * zhanhun.effectValue),
      30,
      zhanhun.maxTargets,
    );
    this.looks.slashWave(zhanhun.visualColor);
  }

  /** The nearest first. */
  private strikeAround(
    enemies: readonly Enemy[],
    radius: number,
    damage: number,
    knockback: number,
    most = Number.POSITIVE_INFINITY,
  ): void {
    const { worldX, worldY } = this.player;
    const distance = (enemy: Enemy) => Math.hypot(enemy.worldX - worldX, enemy.worldY - worldY);
    const near = livingWithin(enemies, worldX, worldY, radius);
    near.sort((a, b) => distance(a) - distance(b));
    for (const enemy of near.slice(0, most)) enemy.takeDamage(damage, worldX, worldY, knockback);
  }

  // ---- What is done to the player

  private tryAutoDodge(): boolean {
    if (!this.willDodge) return false;
    this.willDodge = false;
    this.looks.flash(mingxin.visualColor, 120);
    return true;
  }

  /** A skill or light armour has dodged a touch. */
  onDodge(): void {
    if (!this.active.has("lingbo")) return;
    this.strongAttacks = lingbo.attacks;
    this.looks.ripple(lingbo.visualColor);
  }

  /** The share that the strongest protection takes off a touch. */
  private onHit(damage: number): number {
    if (this.active.has("tiebi") && this.hardMs <= 0 && chance(tiebi.chance)) {
      this.hardMs = tiebi.duration;
      this.looks.shield(tiebi.visualColor, tiebi.duration);
    }
    if (this.active.has("fumo")) this.gatherPain(damage);
    return Math.max(
      this.hardMs > 0 ? tiebi.effectValue : 0,
      this.isWeak ? xuanwu.effectValue : 0,
      this.seesThrough ? tianyan.effectValue : 0,
    );
  }

  private gatherPain(damage: number): void {
    this.pain += damage;
    if (this.pain < fumo.damageRequired) return;
    this.pain = 0;
    this.strikeAround(this.scene.enemySpawner.getEnemies(), fumo.radius, fumo.effectValue, 15);
    this.looks.shockwave(fumo.visualColor);
  }

  private tryPreventDeath(): boolean {
    if (!this.active.has("jinchan") || this.rescues >= jinchan.maxPerBattle) return false;
    this.rescues += 1;
    restoreHp(jinchan.effectValue);
    this.looks.burst(jinchan.visualColor);
    return true;
  }

  // ---- The rest of the battle

  onBossStart(): void {
    this.hasBossCome = true;
    if (this.seesThrough) this.looks.aura(tianyan.visualColor);
  }

  /** Whoever is lent the eye in the middle of a boss's fight has it at once. */
  private get seesThrough(): boolean {
    return this.hasBossCome && this.active.has("tianyan");
  }

  getSpeedMultiplier(): number {
    return this.fastMs > 0 ? 1 + qingshen.effectValue : 1;
  }

  /** In percent. */
  getPickupRangeBonus(): number {
    return this.active.has("naling") ? 100 * naling.effectValue : 0;
  }

  getDropBonus(): number {
    return this.active.has("juling") ? juling.effectValue : 0;
  }

  /** What is worn anyway is no boon. */
  activateBoon(ability: EquipAbilityId): void {
    if (this.active.has(ability)) {
      log.info("能力已生效:", ability);
      return;
    }
    this.active.add(ability);
    this.boons.add(ability);
  }

  getActiveAbilityIds(): readonly EquipAbilityId[] {
    return [...this.active].filter((id) => !this.boons.has(id));
  }

  getBoonAbilityIds(): readonly EquipAbilityId[] {
    return [...this.boons];
  }

  cleanup(): void {
    this.showShell(false);
    this.active.clear();
    this.boons.clear();
  }
}
