/*
 * Counts hits in a row on one target and, once there are enough, sets off a dance that cuts
 * everybody in a circle round the player. Hits come in through onHit, the damage goes out through
 * the cut callback, and drawings that follow the player show it. The count and the cooldown are
 * the state that ties these together; update has to be called with the elapsed time, or the first
 * dance would also be the last.
 */
import { heal } from "../../combat/health";
import type { RememberedTarget } from "../../combat/target";
import { remember } from "../../combat/target";
import { around } from "../../effects/flicker";
import type { ShapeLayer } from "../../effects/shape-layer";
import type { SkillSystemCore } from "../skill-system-core";
import type { ImmortalSkillInstance, SkillTarget } from "../skill-types";

const BLUE = 0x87ceeb;
const PALE = 0xadd8e6;
const HEAL = 10;

/** Who strikes one enemy again and again starts to dance: all around are cut at once. */
export class SwordDance {
  private partner: RememberedTarget<SkillTarget> | undefined;
  private hits = 0;
  /**
   * May end a little below zero, so it is compared with > 0 and not with zero itself.
   */
  private cooldownMs = 0;

  constructor(
    private readonly core: SkillSystemCore,
    /** Cuts everybody in the circle. These cuts don't count for the next dance. */
    private readonly cut: (damage: number, radius: number) => readonly SkillTarget[],
  ) {}

  update(elapsedMs: number): void {
    if (this.cooldownMs > 0) this.cooldownMs -= elapsedMs;
  }

  onHit(target: SkillTarget): void {
    const skill = this.core.learnedSkills.get("sword_dance");
    // Hits during the cooldown are dropped whole: they neither raise the count nor change the
    // partner.
    if (!skill || this.cooldownMs > 0) return;
    // Object and id must both match, so an object that has since been given another id counts as a
    // new partner, starting at 1.
    if (this.partner?.target === target && this.partner.id === target.id) this.hits += 1;
    else {
      this.partner = remember(target);
      this.hits = 1;
    }
    // Levels 1 and 2 need three hits, level 3 and above two: level 5 gives 3 - 2 = 1, which the
    // lower bound lifts to 2.
    if (this.hits < Math.max(2, 3 - Math.floor((skill.level - 1) / 2))) return;
    // Count and cooldown are set before the cuts fall, so a hit reported from within the dance
    // finds the cooldown running. The partner is kept, but has to be struck the full number of
    // times again.
    this.hits = 0;
    this.cooldownMs = 1000 * skill.config.baseCooldown;
    this.dance(skill);
  }

  private dance({ config, level, isEvolved }: ImmortalSkillInstance): void {
    const { core } = this;
    this.draw(config.range, isEvolved);
    // Level 1 deals the base damage alone, since the increase is multiplied by level - 1.
    const struck = this.cut(
      config.baseDamage + config.stackEffect.damagePerLevel * (level - 1),
      config.range,
    );
    if (isEvolved)
      for (const { worldX, worldY } of struck)
        for (let i = 0; i < 5; i++)
          core.skillVisuals.emitParticle(worldX + around(10), worldY + around(10), BLUE);

    const slash = core.learnedSkills.get("wangji_slash");
    // Each dance makes this other skill ready again at once, if it is learned.
    if (slash) slash.currentCooldown = 0;
    if (isEvolved) {
      heal(HEAL);
      core.popups.showHeal(HEAL);
    }
    core.scene.shakeView(30, 0.001);
  }

  private draw(radius: number, isEvolved: boolean): void {
    const { drawings, player } = this.core;
    const lifeMs = isEvolved ? 800 : 600;
    drawings.follow(player, lifeMs, (layer, x, y, progress) => {
      const reach = radius * (0.5 + 0.5 * progress);
      // Radians, 0.15 for every 16 ms: a plain dance of 600 ms turns by 5.6, just short of a full
      // circle, an evolved one of 800 ms by 7.5.
      const spin = (0.15 * progress * lifeMs) / 16;
      // Evolved blades fly from 30 to 80 pixels out whatever the radius is; plain ones keep to 0.7
      // of the growing ring.
      const distance = isEvolved ? 30 + 50 * progress : 0.7 * reach;
      const alpha = isEvolved ? 0.7 * (1 - progress) : 1 - 0.5 * progress;
      for (let i = 0; i < 6; i++) {
        const angle = spin + (i * Math.PI) / 3;
        drawBlade(layer, x, y, angle, distance, 25, alpha);
        if (isEvolved && progress < 0.8) drawBlade(layer, x, y, angle - 0.45, distance, 20, 0.3 * alpha);
      }
      layer.ring(x, y, 0.3 * reach, 3, BLUE, 0.6 - 0.5 * progress);
      layer.ring(x, y, reach, 2, PALE, 0.4 - 0.3 * progress);
    });
    if (!isEvolved) return;
    drawings.follow(player, 400, (layer, x, y, progress) => {
      layer.line(x, y, x, y - 60, 8, BLUE, 0.8 * (1 - progress));
      layer.line(x, y, x, y - 60, 4, 0xe0f0ff, 0.8 * (1 - progress));
    });
  }
}

function drawBlade(
  layer: ShapeLayer,
  x: number,
  y: number,
  angle: number,
  distance: number,
  length: number,
  alpha: number,
): void {
  const [cos, sin] = [Math.cos(angle), Math.sin(angle)];
  const tip = distance + length;
  layer.line(x + cos * distance, y + sin * distance, x + cos * tip, y + sin * tip, 4, BLUE, alpha);
  layer.stamp("disc", x + cos * tip, y + sin * tip, 8, PALE, 0.8 * alpha);
}
