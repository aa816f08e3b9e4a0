/*
 * Casts the skills that leap from target to target. One shared loop picks the targets, first the
 * nearest in range of the caster, then the nearest within chainRange that hasn't been struck, and
 * calls back for each link. The two kinds of chain supply what a link does: its damage and its
 * drawing. The loop's count decides the outcome: at zero the cast returns false before any shake
 * or bonus.
 */
import { nearestOf } from "../../../combat/target";
import type { SkillDamageEngine } from "../../hits/skill-damage-engine";
import { isEnemy, strike, withBoss } from "../../hits/strike";
import type { SkillBonusManager } from "../../passives/bonus-stats";
import type { SkillSystemCore } from "../../skill-system-core";
import type { SkillTarget } from "../../skill-types";
import type { Cast, CasterKit } from "../cast";
import { flashField } from "../flash-field";
import { effectOf } from "./area-strike";
import { drawBolt, drawSkyBolt } from "./lightning";
import { drawSpiritStrands, drawSpiritThread, leaveResidue } from "./spirit-chain";

const KNOCKBACK = 20;
/** The evolved spirit chain leaves something where its fifth strike lands. */
const RESIDUE_STRIKE = 4;

/**
 * A leap starts at the caster for index 0, and after that where the previous target stood when it
 * was struck.
 */
interface Link {
  readonly target: SkillTarget;
  readonly fromX: number;
  readonly fromY: number;
  readonly index: number;
}

/** The public skills that leap from one to the next. */
export class SkillChainHandler implements CasterKit {
  constructor(
    readonly core: SkillSystemCore,
    readonly damage: SkillDamageEngine,
    readonly bonus: SkillBonusManager,
  ) {}

  /**
   * The spirit chain is told by its id; whatever else comes here is cast as lightning.
   */
  useChainSkill(cast: Cast): boolean {
    return cast.skill.config.id === "spirit_chain" ? this.useSpiritChain(cast) : this.useLightning(cast);
  }

  /** Each leap costs a tenth of the damage. */
  private useLightning(cast: Cast): boolean {
    const { core } = this;
    const { skill, enemies, damage } = cast;
    // Every second level adds a strike: from four at level 1 it stays at four for level 2 and
    // becomes five at level 3.
    const strikes = (skill.config.chainCount ?? 4) + Math.floor((skill.level - 1) / 2);
    const struck = this.chain(cast, strikes, ({ target, fromX, fromY, index }) => {
      const { worldX, worldY } = target;
      // The tenth is taken off the full damage, not off the previous strike: 100, 90, 80, 70, and
      // down to 0 at index 10.
      const share = damage * (1 - 0.1 * index);
      this.strike(cast, target, share);
      core.comboEffects.onChainHit(target, share, enemies, worldX, worldY);
      drawBolt(core, fromX, fromY, worldX, worldY, skill.isEvolved);
      if (skill.isEvolved) drawSkyBolt(core, worldX, worldY);
    });
    if (struck === 0) return false;
    if (skill.isEvolved) flashField(core, 0xffffff, 80, 0.3);
    core.scene.shakeView(skill.isEvolved ? 120 : 80, skill.isEvolved ? 0.005 : 0.002);
    return true;
  }

  /** Each leap adds a fifth to the damage. */
  private useSpiritChain(cast: Cast): boolean {
    const { core } = this;
    const { skill, enemies, damage } = cast;
    // With a chainCount of 1, level 5 gives five strikes, the fewest that reach RESIDUE_STRIKE.
    const strikes = (skill.config.chainCount ?? 1) + skill.level - 1;
    const drawLink = skill.isEvolved ? drawSpiritStrands : drawSpiritThread;
    const struck = this.chain(cast, strikes, ({ target, fromX, fromY, index }) => {
      const { worldX, worldY } = target;
      // This one compounds: 100, 120, 144, 172.8.
      this.strike(cast, target, damage * 1.2 ** index);
      drawLink(core, fromX, fromY, worldX, worldY);
      if (skill.isEvolved && index === RESIDUE_STRIKE)
        leaveResidue(this, worldX, worldY, 0.3 * damage, enemies);
    });
    // Past this point somebody was struck, so the reduction below runs from 0.05 for one target to
    // its cap of 0.2 for four or more.
    if (struck === 0) return false;
    // The earth shield feeds on the souls that the chain has touched.
    if (core.publicSkills.has("earth_shield"))
      this.bonus.applyTemporaryDamageReduction(Math.min(0.2, 0.05 * struck), 3000);
    core.scene.shakeView(80, 0.002);
    return true;
  }

  /**
   * The strike counts from the caster's place, not from the previous link. The boss takes the
   * damage without a push.
   */
  private strike({ skill, x, y }: Cast, target: SkillTarget, damage: number): void {
    strike(this.core, target, damage, x, y, isEnemy(target) ? KNOCKBACK : 0, effectOf(this, skill));
  }

  /** Calls back for each link and tells how many there were. */
  private chain({ skill, enemies, x, y }: Cast, most: number, onStrike: (link: Link) => void): number {
    const { range, chainRange = 100 } = skill.config;
    // With nobody in range the target is undefined, the loop doesn't start and the count is 0.
    let [target] = this.damage.getNearestEnemies(enemies, x, y, range, 1);
    let [fromX, fromY] = [x, y];
    // Keeps anybody from being struck twice and serves as the counter too: its size less one is
    // the index of the link.
    const struck = new Set<SkillTarget>();
    while (target && struck.size < most) {
      struck.add(target);
      // Where it stood when it was struck: the strike pushes it away.
      const { worldX, worldY } = target;
      onStrike({ target, fromX, fromY, index: struck.size - 1 });
      [fromX, fromY] = [worldX, worldY];
      // The search starts from the target's position read after the strike, while the next link is
      // drawn from the one kept before it. Without the struck set, the target itself would be the
      // nearest.
      target = nearestOf(withBoss(this.core, enemies), target.worldX, target.worldY, chainRange, struck);
    }
    return struck.size;
  }
}
