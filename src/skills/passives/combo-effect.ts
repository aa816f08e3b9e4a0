/*
 * Adds extra damage, frost, poison, protection and particles to skills while certain combinations
 * are active. The public methods are hooks: each is told of one moment in battle, asks the core
 * whether its combinations are active, in some cases rolls a chance, and then draws and strikes
 * through the private helpers. Nearly everything is decided anew in each call; the one thing
 * remembered between calls is until when the last kill protects the player. Places come in as
 * world coordinates and are turned into screen coordinates only for particles.
 */
import type { Enemy } from "../../battle/enemies/enemy";
import { isNear } from "../../combat/target";
import { chance } from "../../core/random";
import type { ParticleBurstConfig } from "../../effects/particle-catalogue";
import { hitOf } from "../casters/public/public-skill-damage";
import { strike } from "../hits/strike";
import { stamp } from "../looks/skill-stamps";
import type { SkillSystemCore } from "../skill-system-core";
import type { AoeExplosion, PublicSkillId, SkillTarget } from "../skill-types";

const POISON = [0x44cc44, 0x66dd66] as const;
const ICE = 0x88ddff;
const UNTOUCHABLE_MS = 500;

/**
 * A target may lack the frozen field altogether; such a one counts as not frozen. The check also
 * narrows the type, which is what permits applyFreeze on a chain's target.
 */
const isFrozen = (target: SkillTarget): target is Enemy => "frozen" in target && target.frozen;

/**
 * Returns a new array, so callers can strike or freeze while they walk through it, even if the
 * list of enemies changes meanwhile.
 */
const near = (enemies: readonly Enemy[], x: number, y: number, distance: number): Enemy[] =>
  enemies.filter((enemy) => enemy.isAlive && isNear(enemy, x, y, distance));

/** What active combinations add at the moments that skills tell of. Places are the world's. */
export class ComboEffect {
  /**
   * Measured in playTime. Starting at 0, it lets the very first kill protect.
   */
  private untouchableUntil = 0;

  constructor(
    private readonly core: SkillSystemCore,
    private readonly explode: AoeExplosion,
  ) {}

  private burst(
    x: number,
    y: number,
    color: readonly number[],
    quantity: number,
    rest?: ParticleBurstConfig,
  ): void {
    // Particles want screen coordinates, hence the camera is subtracted here. What comes in rest
    // replaces a default as a whole: a lifespan given there must bring both its min and its max.
    this.core.visualEffects?.emitParticles(x - this.core.cameraX, y - this.core.cameraY, {
      color,
      quantity,
      scale: { start: 0.4, end: 0 },
      alpha: { start: 0.8, end: 0 },
      speed: { min: 30, max: 80 },
      lifespan: { min: 300, max: 500 },
      blendMode: "ADD",
      ...rest,
    });
  }

  private burstOf(x: number, y: number, preset: "FIRE" | "ICE"): void {
    this.core.visualEffects?.emitParticles(x - this.core.cameraX, y - this.core.cameraY, preset);
  }

  /** A blade of light. Away from the player, unless it comes back to them. */
  private drawCrescent(x: number, y: number, radius: number, color: number, isReturning = false): void {
    const { drawings, player } = this.core;
    // The angle runs from the player to the blade. For a blade straight to the right it is 0; when
    // returning, half a turn is added and it points left, back at the player.
    const away = Math.atan2(y - player.worldY, x - player.worldX);
    const angle = isReturning ? away + Math.PI : away;
    drawings.add(x, y, 300, (_, atX, atY, progress) =>
      stamp(drawings.layers.light, "slash", atX, atY, 2 * radius, color, 0.9 * (1 - progress), angle),
    );
  }

  private hurtNear(
    enemies: readonly Enemy[],
    x: number,
    y: number,
    radius: number,
    damage: number,
    knockback: number,
    effect: "sword" | "poison",
    except?: SkillTarget,
  ): void {
    // The one passed as except is spared, so that a side effect doesn't hit again whoever took the
    // blow that caused it.
    for (const enemy of near(enemies, x, y, radius))
      if (enemy !== except) strike(this.core, enemy, hitOf(damage), x, y, knockback, effect);
  }

  /** Each strike of a chain. */
  onChainHit(target: SkillTarget, damage: number, enemies: readonly Enemy[], x: number, y: number): void {
    const { core } = this;
    // The roll comes after the check for the combination, so no chance is drawn without it. This
    // burst doesn't depend on frost and must stay above the early return below.
    if (core.hasCombo("leihuo_jiaojia") && chance(0.25)) {
      this.explode(x, y, 55, 0.8 * damage, 0xff4500, enemies, "fire");
      this.burstOf(x, y, "FIRE");
    }
    if (!core.hasCombo("shuanglei_jiaozhi") || !isFrozen(target)) return;
    // The struck one, already frozen, gets a new freeze of 1000 ms; its neighbours get only 800.
    target.applyFreeze(1000);
    for (const enemy of near(enemies, x, y, 80)) {
      // Neighbours already frozen are passed over, so the shorter freeze is never applied on top
      // of theirs.
      if (enemy === target || enemy.frozen) continue;
      enemy.applyFreeze(800);
      this.burst(enemy.worldX, enemy.worldY, [ICE, 0x9966ff], 6);
    }
    this.burst(x, y, [ICE, 0x9966ff, 0xaaeeff], 10);
  }

  /** Each strike of a flying sword. */
  onSwordHit(target: SkillTarget, damage: number, enemies: readonly Enemy[], x: number, y: number): void {
    const { core } = this;
    if (core.hasCombo("jianqi_zongheng") && chance(0.3)) {
      this.drawCrescent(x, y, 40, 0x00ffff);
      // Half the damage goes to the others within 60: a sword hit of 50 passes on 25. The target
      // itself is left out.
      this.hurtNear(enemies, x, y, 60, 0.5 * damage, 15, "sword", target);
    }
    if (core.hasCombo("wuxing_jianzhen"))
      this.burst(x, y, [0xff4400, 0x00aaff, 0xffcc00, 0x44ff44, 0x8844ff], 8, {
        speed: { min: 40, max: 100 },
      });
  }

  /** Each fireball from the sky, each phantom that bursts. */
  onProjectileExplosion(
    skillId: PublicSkillId,
    x: number,
    y: number,
    damage: number,
    enemies: readonly Enemy[],
  ): void {
    const { core } = this;
    if (skillId === "sky_fire" && core.hasCombo("duhuo_liantian") && chance(0.5)) {
      this.drawCloud(x, y, 45, 0.25);
      this.burst(x, y, [0x44cc44, 0x88ff44], 10, { gravityY: -30, lifespan: { min: 500, max: 1000 } });
      // A fireball of 50 adds 12.5 as poison before hitOf makes a hit of it; the phantom below,
      // with its 0.2, adds 10.
      this.hurtNear(enemies, x, y, 50, 0.25 * damage, 0, "poison");
    }
    if (skillId === "lianqi_phantom_dash" && core.hasCombo("huanying_duluo")) {
      this.burst(x, y, POISON, 12, { gravityY: -20, lifespan: { min: 400, max: 800 } });
      this.hurtNear(enemies, x, y, 60, 0.2 * damage, 0, "poison");
    }
  }

  private drawCloud(x: number, y: number, radius: number, alpha: number): void {
    this.core.drawings.add(
      x,
      y,
      2000,
      (layer, atX, atY, progress) => {
        // The cloud widens by half while it fades: with a radius of 45 its diameter goes from 90
        // to 135.
        const size = 2 * radius * (1 + progress / 2);
        layer.stamp("disc", atX, atY, size, 0x44cc44, alpha * (1 - progress));
        layer.stamp("disc", atX + 5, atY - 3, size / 1.5, 0x22aa22, 0.6 * alpha * (1 - progress));
      },
      "ground",
    );
  }

  /** Each step on its way back in which a wind blade has struck somebody. */
  onWindBladeReturn(x: number, y: number, damage: number, enemies: readonly Enemy[]): void {
    const { core } = this;
    if (core.hasCombo("fenghuo_lunzhuan"))
      this.burst(x, y, [0xff4400, 0xff8800], 6, { speed: { min: 20, max: 50 } });
    if (!core.hasCombo("jianzhen_fengbao") || !chance(0.4)) return;
    this.drawCrescent(x, y, 35, 0x87ceeb, true);
    // Nobody is excepted here, so an enemy whom the returning blade has just struck can be hit
    // once more.
    this.hurtNear(enemies, x, y, 50, 0.25 * damage, 10, "sword");
  }

  /** Each contact with what circles the player. */
  onOrbitHit(skillId: PublicSkillId, target: Enemy, damage: number, x: number, y: number): void {
    const { core } = this;
    const isFire = skillId === "flame_ring";
    const isThorn = skillId === "lianqi_iron_thorns";
    // Other circling skills stop here. Below, the extra bite on frozen enemies holds for both fire
    // and thorns, while the sparks belong to one skill each.
    if (!isFire && !isThorn) return;
    if (core.hasCombo("binghuoliangtian") && target.frozen) {
      strike(core, target, hitOf(damage, 0.5), x, y, 20, "fire");
      core.drawings.addRing(x, y, 5, 50, 0xff6688, 400);
      this.burst(x, y, [ICE, 0xff4400, 0xffffff], 12, { speed: { min: 40, max: 100 } });
    }
    const speed = { min: 15, max: 40 };
    if (isFire && core.hasCombo("tiehuo_ronglu")) this.burst(x, y, [0x888888, 0xff4400], 4, { speed });
    if (isThorn && core.hasCombo("gangji_rongliu")) this.burst(x, y, [0x888888, 0xff6600], 4, { speed });
  }

  onIcePrisonShatter(x: number, y: number, enemies: readonly Enemy[]): void {
    if (!this.core.hasCombo("bingyu_tianlao")) return;
    this.core.drawings.addRing(x, y, 10, 80, ICE, 500);
    this.burstOf(x, y, "ICE");
    // Unlike the spread of a chain, this freezes everyone in reach, including those already
    // frozen.
    for (const enemy of near(enemies, x, y, 100)) enemy.applyFreeze(1500);
  }

  /** Each time a gravity well hurts: its victims are tied to each other. */
  onGravityWellTick(x: number, y: number, enemies: readonly Enemy[]): void {
    if (!this.core.hasCombo("yinli_kunzhen")) return;
    // Places are kept relative to the well and as they were at this tick, so the lines don't
    // follow enemies who move during the 300 ms.
    const places = near(enemies, x, y, 80).map(({ worldX, worldY }) => [worldX - x, worldY - y] as const);
    this.core.drawings.add(
      x,
      y,
      300,
      (layer, atX, atY, progress) => {
        // Each line joins an enemy to the one before in the list: four victims give three lines, a
        // single one gives none.
        for (let i = 1; i < places.length; i++) {
          const [[fromX, fromY], [toX, toY]] = [places[i - 1]!, places[i]!];
          layer.line(atX + fromX, atY + fromY, atX + toX, atY + toY, 1.5, 0x9966ff, 0.4 * (1 - progress));
        }
      },
      "ground",
    );
  }

  onEnemyDeath(x: number, y: number): void {
    const { core } = this;
    if (!core.hasCombo("xixue_yingwu")) return;
    // With a kill at 1000 the player is protected until 1500. A kill at 1300 changes nothing, and
    // one at 1500 or later starts a new span. The particles and the ring below appear for every
    // kill all the same.
    const { playTime } = core.scene.clock;
    // A kill doesn't prolong what the last one gave: in a horde nothing could ever hurt the player again.
    if (playTime >= this.untouchableUntil) {
      this.untouchableUntil = playTime + UNTOUCHABLE_MS;
      core.player.addInvulnerability("xixue_yingwu", UNTOUCHABLE_MS);
    }
    this.burst(x, y, [0x6622aa, 0x9944cc, 0x442266], 10, { speed: { min: 30, max: 70 } });
    core.drawings.addRing(x, y, 5, 30, 0x6622aa);
  }

  onDodge(): void {
    const { core } = this;
    // The numbers are read out at this moment, since the player moves on while the cloud stays.
    const { worldX, worldY } = core.player;
    if (core.hasCombo("yingdu_wuzong")) this.leavePoison(worldX, worldY);
    if (!core.hasCombo("shanbi_fangong")) return;
    core.drawings.add(worldX, worldY, 200, (layer, x, y, progress) => {
      for (const [dx, dy] of [
        [40, 0],
        [0, 40],
        [-40, 0],
        [0, -40],
      ] as const)
        layer.line(x, y, x + dx, y + dy, 2, 0xffffff, 0.8 * (1 - progress));
    });
    this.burst(worldX, worldY, [0xffffff, 0xccddff], 6, { speed: { min: 40, max: 80 } });
  }

  /** Where the player was, a cloud stays behind and stings whoever is in it. */
  private leavePoison(x: number, y: number): void {
    const { core } = this;
    this.drawCloud(x, y, 30, 0.35);
    this.burst(x, y, [...POISON, 0x22aa22], 6, {
      speed: { min: 10, max: 30 },
      gravityY: -15,
      lifespan: { min: 600, max: 1200 },
    });
    const sting = () => {
      // The list of enemies is read again at each sting: whoever has walked in is hurt, whoever
      // has left isn't. One who stays throughout is dealt 3 three times.
      for (const enemy of near(core.enemies, x, y, 40)) enemy.takeDamage(3, x, y, 0);
    };
    sting();
    // Both later stings fall within the 2000 ms for which the cloud is drawn.
    core.scheduleTimer(700, sting);
    core.scheduleTimer(1400, sting);
  }
}
