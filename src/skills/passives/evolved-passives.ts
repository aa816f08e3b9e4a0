/*
 * Gives back spirit and life over time for two evolved passives and tells the visuals which
 * evolved passives to show. update does its work only during a battle and with at least one
 * evolved passive; it first runs the two timers, then passes on the player's place with the flags.
 * The timers carry what is left over from one round to the next.
 */
import { heal } from "../../combat/health";
import { gameState } from "../../core/state/game-state";
import type { SkillSystemCore } from "../skill-system-core";
import type { PublicSkillId } from "../skill-types";

const SPIRIT = { BELOW: 0.2, EVERY_MS: 1000, AMOUNT: 2 };
const HEAL = { EVERY_MS: 30_000, SHARE: 0.1 };
const LOW_HP = 0.3;

/** What some passives go on giving once they have evolved, and how they show around the player. */
export class EvolvedPassives {
  private spiritMs = 0;
  private healMs = 0;

  constructor(private readonly core: SkillSystemCore) {}

  private has(id: PublicSkillId): boolean {
    // A skill that the player doesn't have counts as not evolved.
    return this.core.publicSkills.get(id)?.isEvolved ?? false;
  }

  private hasAny(): boolean {
    for (const { config, isEvolved } of this.core.publicSkills.values())
      if (isEvolved && config.type === "passive") return true;
    return false;
  }

  update(elapsedMs: number, bloodThirstStacks: number): void {
    const battle = gameState.battleState;
    if (!battle || !this.hasAny()) return;
    if (this.has("spirit_gathering")) this.gatherSpirit(elapsedMs);
    if (this.has("turtle_breath")) this.healSlowly(elapsedMs);

    const flags = {
      ironShirt: this.has("iron_shirt"),
      lightnessSkill: this.has("lightness_skill"),
      spiritGathering: this.has("spirit_gathering"),
      bloodThirst: this.has("blood_thirst"),
      starAbsorption: this.has("star_absorption"),
      turtleBreath: this.has("turtle_breath"),
      skillMastery: this.has("skill_mastery"),
    };
    const { skillVisuals, player } = this.core;
    skillVisuals.updatePassiveEvolvedVFX(player.worldX, player.worldY, elapsedMs, {
      ...flags,
      bloodThirstStacks,
      turtleBreathLowHp: flags.turtleBreath && battle.playerHp < LOW_HP * battle.playerMaxHp,
    });
  }

  /** Spirit that runs low comes back by itself. */
  private gatherSpirit(elapsedMs: number): void {
    const battle = gameState.battleState;
    if (!battle || battle.playerSpirit >= SPIRIT.BELOW * battle.playerMaxSpirit) {
      // At a fifth of the maximum or more, the count starts over. Spirit must therefore stay low
      // for a whole second before the first 2 points come.
      this.spiritMs = 0;
      return;
    }
    this.spiritMs += elapsedMs;
    if (this.spiritMs < SPIRIT.EVERY_MS) return;
    // Time beyond the second is kept: 1016 ms leave 16 for the next round. A single call gives at
    // most one portion.
    this.spiritMs -= SPIRIT.EVERY_MS;
    gameState.updatePlayerSpirit(battle.playerSpirit + SPIRIT.AMOUNT);
    this.core.popups.showSpirit(SPIRIT.AMOUNT);
  }

  private healSlowly(elapsedMs: number): void {
    const battle = gameState.battleState;
    // Counts whatever the player's life is, so the heal comes every 30 seconds and not 30 seconds
    // after a wound.
    this.healMs += elapsedMs;
    if (!battle || this.healMs < HEAL.EVERY_MS) return;
    this.healMs -= HEAL.EVERY_MS;
    // Rounded down to whole points: a maximum of 155 gives 15.
    const amount = Math.floor(HEAL.SHARE * battle.playerMaxHp);
    heal(amount);
    const { popups, skillVisuals, player } = this.core;
    popups.showHeal(amount);
    skillVisuals.triggerTurtleHealParticles(player.worldX, player.worldY);
  }
}
