/*
 * Turns two battle events, a blow to the player and the death of an enemy, into the effects of
 * owned skills and combos. Each event runs through a fixed row of private steps, and those that
 * belong to a skill return early when it isn't owned. Counters for cooldown, stored damage, kills
 * and pillars live in the instance, while the strength gained goes to the bonus manager and
 * tempering stacks to the core. Update has to be fed the passing time, or the flame shield would
 * flare up only once.
 */
import type { Enemy } from "../../battle/enemies/enemy";
import { damageOf, type EnemyDeathPayload, type PlayerDamagePayload } from "../../combat/battle-events";
import { heal } from "../../combat/health";
import { isStillAlive, nearestOf, remember } from "../../combat/target";
import { translate } from "../../core/locale";
import { chance } from "../../core/random";
import { gameState } from "../../core/state/game-state";
import { linger } from "../casters/lingering";
import { SKILL_FIGURES } from "../catalogue/skill-figures";
import type { SkillDamageEngine } from "../hits/skill-damage-engine";
import { isEnemy, strike, withBoss } from "../hits/strike";
import { stamp } from "../looks/skill-stamps";
import type { SkillSystemCore } from "../skill-system-core";
import type { SkillInstance, SkillTarget } from "../skill-types";
import type { SkillBonusManager } from "./bonus-stats";

const FLAME_SHIELD = { COOLDOWN_MS: 5000, RADIUS: 100 };
/** Tempered by blows: each so many points of damage make the body a little stronger, and larger. */
const MOST_TEMPERING = 12;
const BOILING_BLOOD = { MOST: 8, ATTACK: 2 };
const PILLARS = { MOST: 10, ATTACK: 3, FADE_MS: 500 };
/**
 * SPEED is the way flown per STEP_MS, so 8 in 16 ms makes the full RANGE of 300 last 600 ms.
 */
const SPIKE = { REACH: 200, SPEED: 8, STEP_MS: 16, RANGE: 300, RADIUS: 30, SLOW: 0.3, SLOW_MS: 1000 };
const FLAME = 0xff4500;
const GOLD = 0xffd700;

/** Its own heat alone, however strong the player is. */
export const flameShieldDamage = ({ config, level }: SkillInstance): number =>
  config.baseDamage + config.stackEffect.damagePerLevel * (level - 1);

/** What owned skills do when the player is hurt and when an enemy dies. */
export class ReactiveEffects {
  /**
   * Time left until the shield may flare again; zero or less means ready.
   */
  private flameShieldMs = 0;
  /**
   * Damage taken towards the next stack. What exceeds a threshold stays here for later blows.
   */
  private temperingDamage = 0;
  private boilingBlood = 0;
  /**
   * Pillars standing now, which is also how many loans of wanjianAttack are running.
   */
  private pillars = 0;
  private thirstKills = 0;

  constructor(
    private readonly core: SkillSystemCore,
    private readonly damage: SkillDamageEngine,
    private readonly bonus: SkillBonusManager,
  ) {}

  /** How many kills have fed the thirst for blood since its last meal. */
  get bloodThirstStacks(): number {
    return this.thirstKills;
  }

  /** Cooldown time, which a pet may hasten. */
  update(elapsedMs: number): void {
    if (this.flameShieldMs > 0) this.flameShieldMs -= elapsedMs;
  }

  onPlayerDamage(payload: PlayerDamagePayload): void {
    const { core } = this;
    const damage = damageOf(payload);
    // A bare number names no attacker, and a dead one is dropped here, so the steps below needn't
    // ask again.
    const attacker = typeof payload === "object" && payload.attacker?.isAlive ? payload.attacker : undefined;
    if (core.publicSkills.get("iron_shirt")?.isEvolved) core.skillVisuals.triggerIronShirtHitFlash();
    this.raiseFlameShield(damage, attacker);
    this.temper(damage);
    if (attacker) this.freezeAttacker(attacker);
    // The combo is asked first, so no random number is drawn without it.
    if (core.hasCombo("ice_armor") && chance(0.15)) this.throwIceSpike();
  }

  private raiseFlameShield(damage: number, attacker: Enemy | undefined): void {
    const { core } = this;
    const skill = core.learnedSkills.get("flame_shield");
    if (!skill || this.flameShieldMs > 0) return;
    // The cooldown starts with any blow that finds the shield ready, even if there is no attacker
    // or nothing to reflect.
    this.flameShieldMs = FLAME_SHIELD.COOLDOWN_MS;
    const { worldX, worldY } = core.player;

    // Level 3 reflects 0.3 + 0.05 * 2 = 40 percent, so a blow of 52 sends back 20. A tiny blow
    // rounds down to 0 and is skipped.
    const reflected = Math.floor(damage * (0.3 + 0.05 * (skill.level - 1)));
    if (attacker && reflected > 0) {
      core.drawings.add(attacker.worldX, attacker.worldY, 300, (layer, x, y, progress) => {
        layer.stamp("disc", x, y, 40 * (1 + progress / 2), FLAME, 0.8 * (1 - progress));
        layer.stamp("disc", x, y, 24 * (1 + progress / 2), GOLD, 0.6 * (1 - progress));
      });
      attacker.takeDamage(reflected);
      core.popups.showPassiveTrigger("flame_shield", translate("passive.flameShield"), 0xff4400);
    }

    core.drawings.addRing(worldX, worldY, 20, FLAME_SHIELD.RADIUS, FLAME, 160, 6);
    core.drawings.addRing(worldX, worldY, 16, 0.8 * FLAME_SHIELD.RADIUS, GOLD, 160, 3);
    const amount = flameShieldDamage(skill);
    // The ring strikes around the player whoever dealt the blow, so an attacker standing inside
    // can take this on top of the reflected part.
    for (const target of this.damage.getEnemiesInRange(core.enemies, worldX, worldY, FLAME_SHIELD.RADIUS))
      this.damage.applyDamageToTarget(target, amount, worldX, worldY, 20, "fire");
    core.scene.shakeView(100, 0.003);
  }

  private temper(damage: number): void {
    const { core } = this;
    const skill = core.learnedSkills.get("zhong_bailian_chenggang");
    // At the cap nothing is stored any more, so the counter can't grow without end.
    if (!skill || core.bailianStacks >= MOST_TEMPERING) return;
    // Read anew for each blow, so a level gained in between also applies to damage stored before
    // it.
    const threshold = SKILL_FIGURES.zhong_bailian_chenggang(skill.level);
    this.temperingDamage += damage;
    if (this.temperingDamage < threshold) return;
    // One threshold is taken off per blow, however large. With a threshold of 60, a blow of 150
    // gives one stack and leaves 90, enough for another at the next blow, even one of 0 damage.
    this.temperingDamage -= threshold;
    core.bailianStacks += 1;
    this.bonus.addBonusStat("bailianAttack", 1);
    // While jingangBianActive is set the body's scale is left alone; the stack and its bonus count
    // all the same.
    if (!core.jingangBianActive) core.player.setBodyScale(core.temperedScale);
    core.popups.showStack(translate("passive.bailian"), core.bailianStacks, 0xb87333);
  }

  private freezeAttacker(attacker: Enemy): void {
    const { core } = this;
    const skill = core.learnedSkills.get("ling_shuanghan_huti");
    // A fifth of the blows freeze for 1000 ms; evolved, it is two fifths and 1500 ms.
    if (!skill || !chance(skill.isEvolved ? 0.4 : 0.2)) return;
    attacker.applyFreeze(skill.isEvolved ? 1500 : 1000);
    core.skillVisuals.emitParticle(attacker.worldX, attacker.worldY, 0x88ddff, "ice");
    core.popups.showPassiveTrigger("shuanghan_huti", translate("passive.shuanghanTrigger"), 0x88ddff);
  }

  /** Flies straight at the place where the nearest target stands now. */
  private throwIceSpike(): void {
    const { core } = this;
    const { worldX: startX, worldY: startY } = core.player;
    // The boss is a candidate too. With nobody within 200 no spike is thrown, and the roll that
    // led here is spent.
    const target = nearestOf(withBoss(core, core.enemies), startX, startY, SPIKE.REACH);
    if (!target) return;
    // Taken at the throw, so that each step can ask whether that same target still lives.
    const aimed = remember(target);
    const angle = Math.atan2(target.worldY - startY, target.worldX - startX);
    const [cos, sin] = [Math.cos(angle), Math.sin(angle)];
    // Fixed at the throw, so attack gained during the flight doesn't count. An attack bonus of 25
    // gives 0.3 * 35 = 10.5, thus 10.
    const amount = Math.floor(0.3 * (10 + (core.bonusStats.get("attack") ?? 0)));
    // Worked out from the age, not summed up step by step, so that step and draw agree on the
    // place: 48 ms make 24 units.
    const flownAt = (ageMs: number) => (SPIKE.SPEED * ageMs) / SPIKE.STEP_MS;
    linger(core, {
      stepMs: SPIKE.STEP_MS,
      step: (ageMs) => {
        const flown = flownAt(ageMs);
        const [x, y] = [startX + cos * flown, startY + sin * flown];
        // The path is fixed but the target's place is read live, so one that moves more than 30
        // away from the path is missed. Others along the way aren't hit.
        const isHit = isStillAlive(aimed) && Math.hypot(target.worldX - x, target.worldY - y) <= SPIKE.RADIUS;
        if (isHit) this.hitBySpike(target, amount, x, y);
        // The flight goes on until it hits or has covered its range; a target that dies on the way
        // doesn't end it.
        return !isHit && flown < SPIKE.RANGE;
      },
      // The x and y given here are added to the world position, so they work as a shift, not as
      // the icicle's own place.
      draw: (layer, x, y, ageMs) => {
        const flown = flownAt(ageMs);
        stamp(layer, "icicle", x + startX + cos * flown, y + startY + sin * flown, 30, 0x9fe8ff, 1, angle);
      },
    });
  }

  private hitBySpike(target: SkillTarget, amount: number, x: number, y: number): void {
    const { core } = this;
    strike(core, target, amount, x, y, 30, "ice");
    // Slowing, and the word for it, are for those that pass isEnemy; any other target takes the
    // damage alone.
    if (isEnemy(target)) {
      target.applySlow(SPIKE.SLOW, SPIKE.SLOW_MS);
      core.popups.showAt(target.worldX, target.worldY, translate("battle.slow"), 0x00ffff);
    }
    core.visualEffects?.emitParticles(target.worldX - core.cameraX, target.worldY - core.cameraY, "ICE");
  }

  onEnemyDeath({ type, x, y, isPoisoned }: EnemyDeathPayload): void {
    // The boss is left out of the thirst only; its death still feeds the steps below.
    if (type !== "boss") this.feedThirst(x, y);
    if (isPoisoned && this.core.hasCombo("poison_master")) this.drinkPoison(x, y);
    this.core.comboEffects.onEnemyDeath(x, y);
    this.heatBlood();
    this.raisePillar(x, y);
  }

  /** Every second kill heals. */
  private feedThirst(x: number, y: number): void {
    const { core } = this;
    const skill = core.publicSkills.get("blood_thirst");
    if (!skill) return;
    // The burst shows at each counted kill, also at one that doesn't heal.
    if (skill.isEvolved) core.skillVisuals.triggerBloodBurst(x, y);
    this.thirstKills += 1;
    if (this.thirstKills < 2) return;
    this.thirstKills = 0;
    // Rounded down after multiplying: level 3 with a multiplier of 1.5 heals 4.
    const amount = Math.floor(skill.level * this.bonus.getRegenBonusMultiplier());
    heal(amount);
    core.popups.showPassiveTrigger("blood_thirst", translate("passive.bloodThirst", { amount }), 0xff2222);
    if (skill.isEvolved) core.skillVisuals.triggerBloodHealGlow();
  }

  private drinkPoison(x: number, y: number): void {
    const { core } = this;
    const battle = gameState.battleState;
    if (!battle) return;
    const factor = this.bonus.getRegenBonusMultiplier();
    // A factor of 1.5 gives 7 hit points and 4 spirit.
    const [hp, spirit] = [Math.floor(5 * factor), Math.floor(3 * factor)];
    heal(hp);
    // This takes the new total, not the gain, hence the sum.
    gameState.updatePlayerSpirit(battle.playerSpirit + spirit);
    core.popups.showHeal(hp);
    core.popups.showSpirit(spirit);
    core.visualEffects?.emitParticles(x - core.cameraX, y - core.cameraY, {
      color: [0x44cc44, 0x88ff44],
      quantity: 8,
      scale: { start: 0.4, end: 0 },
      alpha: { start: 0.7, end: 0 },
      speed: { min: 15, max: 40 },
      lifespan: { min: 400, max: 700 },
      gravityY: -60,
    });
  }

  private heatBlood(): void {
    const { core } = this;
    // Eight kills fill it, for 16 attack in all. Nothing in this class lowers the count or takes
    // the bonus back.
    if (!core.learnedSkills.has("rexue_feiteng") || this.boilingBlood >= BOILING_BLOOD.MOST) return;
    this.boilingBlood += 1;
    this.bonus.addBonusStat("rexueFeitengAttack", BOILING_BLOOD.ATTACK);
    core.popups.showStack(translate("passive.rexue"), this.boilingBlood, FLAME);
  }

  /** A sword of light stands where an enemy fell, and lends its strength while it stands. */
  private raisePillar(x: number, y: number): void {
    const { core } = this;
    const skill = core.learnedSkills.get("qin_wanjian_guizong");
    // With ten standing a further kill is ignored; it neither replaces a pillar nor prolongs one.
    if (!skill || this.pillars >= PILLARS.MOST) return;
    // The figure is in seconds. It is read once per pillar, so a later level doesn't change those
    // already standing.
    const lifeMs = 1000 * SKILL_FIGURES.qin_wanjian_guizong(skill.level);
    this.pillars += 1;
    this.bonus.lendStat("wanjianAttack", PILLARS.ATTACK, lifeMs);
    // The place is freed after the same time as the loan, so count and bonus stay in step. Both
    // need the same lifeMs.
    core.scheduleTimer(lifeMs, () => {
      this.pillars -= 1;
    });
    core.popups.showStack(translate("passive.wanjian"), this.pillars, 0x4488ff);

    // The picture outlasts the strength by the fade of 500 ms.
    const totalMs = lifeMs + PILLARS.FADE_MS;
    core.drawings.add(x, y, totalMs, (layer, atX, atY, progress) => {
      // Full until the last 500 ms, then falling evenly: with 250 ms left it is 0.5.
      const alpha = Math.min(1, ((1 - progress) * totalMs) / PILLARS.FADE_MS);
      layer.stamp("glow", atX, atY - 4, 44, 0x88bbff, 0.5 * alpha);
      stamp(layer, "sword", atX, atY - 4, 36, 0x9fd4ff, 0.85 * alpha, Math.PI / 2);
    });
  }
}
