/*
 * Keeps three learned passives going: ground that slows enemies, a mark on one target that raises
 * damage, and a stance that strengthens a player who stands still. update settles the rules for
 * all three from the elapsed time and the enemies; a drawing without end, added in the
 * constructor, shows the state that update left. The mark and the stance change shared bonus
 * stats, so the class remembers what it has given in order to take back exactly that much.
 */
import type { Enemy } from "../../battle/enemies/enemy";
import { isStillAlive, type RememberedTarget, remember } from "../../combat/target";
import { translate } from "../../core/locale";
import type { ShapeLayer } from "../../effects/shape-layer";
import { SKILL_FIGURES } from "../catalogue/skill-figures";
import { stamp } from "../looks/skill-stamps";
import type { SkillSystemCore } from "../skill-system-core";
import type { SkillTarget } from "../skill-types";
import type { SkillBonusManager } from "./bonus-stats";

const GOLD = 0xffd700;
const ICE_SLOW_MS = 500;
const FULL = 2 * Math.PI;

/** What the vow to stand unmoved gives to the blows for as long as it is kept. */
const STANCE_ATTACK = 20;

/** Three passives that surround the player in every frame: the ice field, the fatal mark, the unmoved stance. */
export class PassiveAuras {
  /**
   * The ids of those who stood on the ice at the last update.
   */
  private readonly inIce = new Set<string>();
  private mark: RememberedTarget<SkillTarget> | undefined;
  private markMs = 0;
  /**
   * The part of the shared stat that comes from the mark at present.
   */
  private markBonus = 0;
  private stillMs = 0;
  private lastX = 0;
  private lastY = 0;
  /** What the stance has given: each takes its stat back. */
  private stance: readonly (() => void)[] | undefined;

  constructor(
    private readonly core: SkillSystemCore,
    private readonly bonus: SkillBonusManager,
  ) {
    core.drawings.add(0, 0, Number.POSITIVE_INFINITY, () => this.draw());
  }

  update(elapsedMs: number, enemies: readonly Enemy[]): void {
    this.freezeGround(enemies);
    this.markTarget(elapsedMs, enemies);
    this.standStill(elapsedMs);
  }

  private draw(): void {
    const { core } = this;
    const { ground, above } = core.drawings.layers;
    const x = core.player.worldX - core.cameraX;
    const y = core.player.worldY - core.cameraY;
    const seconds = core.scene.clock.playTime / 1000;
    const iceRadius = this.iceRadius;
    if (iceRadius > 0) drawIceField(ground, x, y, iceRadius, seconds);
    // Asked again here, because the target may have died since the last update.
    if (this.mark && isStillAlive(this.mark)) {
      const { worldX, worldY } = this.mark.target;
      drawMark(above, worldX - core.cameraX, worldY - core.cameraY - 20, x, y, seconds);
    }
    if (this.stance) drawHalo(above, x, y, seconds);
  }

  private get iceRadius(): number {
    const level = this.core.learnedSkills.get("ling_bingfeng_lingyu")?.level ?? 0;
    // Level 1 reaches 80, level 3 reaches 100. Without the skill the radius is 0 and no ice is
    // drawn.
    return level > 0 ? 80 + 10 * (level - 1) : 0;
  }

  /** Whoever steps onto the ice is slowed once, and again only after having left it. */
  private freezeGround(enemies: readonly Enemy[]): void {
    const { core, inIce } = this;
    const skill = core.learnedSkills.get("ling_bingfeng_lingyu");
    if (!skill) return;
    // The catalogue holds percent, while applySlow is given a fraction: 30 would become 0.3.
    const slow = SKILL_FIGURES.ling_bingfeng_lingyu(skill.level) / 100;
    // Squared, to compare with squared distances and spare a root for each enemy. Someone exactly
    // on the edge still stands on the ice.
    const reach = this.iceRadius ** 2;
    const { worldX, worldY } = core.player;
    // The copy must be made before the set is cleared. Without it nobody would be known from the
    // last update, and everyone on the ice would be slowed again each time.
    const before = new Set(inIce);
    inIce.clear();
    for (const enemy of enemies) {
      const distance = (enemy.worldX - worldX) ** 2 + (enemy.worldY - worldY) ** 2;
      if (!enemy.isAlive || distance > reach) continue;
      inIce.add(enemy.id);
      if (before.has(enemy.id)) continue;
      enemy.applySlow(slow, ICE_SLOW_MS);
      core.skillVisuals.emitParticle(enemy.worldX, enemy.worldY, 0xaaeeff, "ice");
    }
  }

  /** While somebody bears the mark, every skill hits harder. The boss comes first, then the sturdiest. */
  private markTarget(elapsedMs: number, enemies: readonly Enemy[]): void {
    const skill = this.core.learnedSkills.get("zhuge_tianji_tuiyan");
    if (!skill) return;
    this.markMs += elapsedMs;
    // Dropping a dead target here lets the next lines choose a new one in the same update.
    if (this.mark && !isStillAlive(this.mark)) this.mark = undefined;
    // The mark is chosen anew after 20 seconds at level 1 and 2 seconds less for each further
    // level, so 16 at level 3. If nobody can be marked, the search is repeated at every update.
    if (!this.mark || this.markMs >= 1000 * (20 - 2 * (skill.level - 1))) {
      this.markMs = 0;
      const target = this.chooseMark(enemies);
      this.mark = target && remember(target);
    }
    const bonus = this.mark ? SKILL_FIGURES.zhuge_tianji_tuiyan(skill.level) : 0;
    // Only the difference is added, since the stat is shared: if the figure rises from 10 to 12 it
    // adds 2, and when the mark is lost it adds minus 12. Adding the whole bonus would pile it up
    // with every update.
    if (bonus !== this.markBonus) this.bonus.addBonusStat("tianjiDamageBonus", bonus - this.markBonus);
    this.markBonus = bonus;
  }

  private chooseMark(enemies: readonly Enemy[]): SkillTarget | undefined {
    if (this.core.boss?.isAlive) return this.core.boss;
    let sturdiest: Enemy | undefined;
    // Goes by the life an enemy has left, not by its maximum. Among equals the first in the list
    // stays, and an empty list gives undefined.
    for (const enemy of enemies) if (enemy.isAlive && enemy.hp > (sturdiest?.hp ?? 0)) sturdiest = enemy;
    return sturdiest;
  }

  private standStill(elapsedMs: number): void {
    const { core } = this;
    const skill = core.learnedSkills.get("ayuan_budong_mingwang");
    if (!skill) return;
    const { worldX, worldY } = core.player;
    // Measured from one update to the next, with up to 1 unit allowed on each axis. The first
    // comparison is with 0, 0, so a player who starts elsewhere counts as having moved.
    const hasMoved = Math.abs(worldX - this.lastX) > 1 || Math.abs(worldY - this.lastY) > 1;
    this.lastX = worldX;
    this.lastY = worldY;
    if (hasMoved) {
      this.stillMs = 0;
      this.endStance();
      return;
    }
    this.stillMs += elapsedMs;
    // Level 1 needs 2000 ms of standing, level 3 needs 1600. A stance already taken ends the
    // method here; otherwise the bonuses would be lent again and again.
    if (this.stance || this.stillMs < 1000 * (2 - 0.2 * (skill.level - 1))) return;
    // The figure is that of the level at this moment; a higher level counts from the next stance
    // on.
    this.stance = [
      this.bonus.lend("damageReduction", SKILL_FIGURES.ayuan_budong_mingwang(skill.level)),
      this.bonus.lend("attack", STANCE_ATTACK),
    ];
    core.popups.showPassiveTrigger("ayuan_budong_mingwang", translate("passive.budong"), GOLD);
  }

  private endStance(): void {
    for (const takeBack of this.stance ?? []) takeBack();
    // Cleared so that the same bonuses are never taken back twice, as this runs at every update in
    // which the player moves.
    this.stance = undefined;
  }
}

function drawIceField(layer: ShapeLayer, x: number, y: number, radius: number, seconds: number): void {
  const pulse = 0.8 + 0.2 * Math.sin(2.5 * seconds);
  layer.stamp("disc", x, y, 2 * radius, 0x88ccff, 0.15);
  layer.stamp("disc", x, y, 1.3 * radius, 0xaaeeff, 0.1);
  stamp(layer, "snowflake", x, y, 1.7 * radius, 0xbfe6ff, 0.35, 0.3 * seconds);
  layer.ring(x, y, radius, 2, 0x88ddff, 0.3 * pulse);
  layer.ring(x, y, 0.9 * radius, 1, 0xbbeeff, 0.2 * pulse);
  for (let i = 0; i < 8; i++) {
    const angle = (i * FULL) / 8 + 0.3;
    // The eight sparks lie at 0.3, 0.5 or 0.7 of the radius in turn, so they don't form a single
    // circle.
    const away = radius * (0.3 + 0.2 * (i % 3));
    const twinkle = 0.55 + 0.45 * Math.sin(3 * seconds + 1.7 * i);
    layer.stamp("spark", x + away * Math.cos(angle), y + away * Math.sin(angle), 14, 0xffffff, twinkle);
  }
}

function drawMark(
  layer: ShapeLayer,
  x: number,
  y: number,
  playerX: number,
  playerY: number,
  seconds: number,
): void {
  layer.ring(x, y, 22 + 3 * Math.sin(4 * seconds), 2, 0xff4444, 0.5 * (0.7 + 0.3 * Math.sin(5 * seconds)));
  for (let i = 0; i < 4; i++) {
    const angle = 3 * seconds + (i * FULL) / 4;
    const [cos, sin] = [Math.cos(angle), Math.sin(angle)];
    // Four strokes from 7 to 18 away from the centre turn around it and leave the middle free for
    // the disc.
    layer.line(x + 7 * cos, y + 7 * sin, x + 18 * cos, y + 18 * sin, 2, GOLD, 0.8);
  }
  layer.stamp("disc", x, y, 8, GOLD, 0.7);
  const [dx, dy] = [playerX - x, playerY - y];
  const distance = Math.hypot(dx, dy);
  if (distance <= 40) return;
  // Pieces of about 12, of which every second is drawn: a distance of 120 gives 10 pieces and 5
  // dashes, and the piece next to the mark stays empty.
  const dashes = Math.floor(distance / 12);
  for (let i = 1; i < dashes; i += 2) {
    const [from, to] = [i / dashes, (i + 1) / dashes];
    layer.line(x + dx * from, y + dy * from, x + dx * to, y + dy * to, 1, GOLD, 0.25);
  }
}

function drawHalo(layer: ShapeLayer, x: number, playerY: number, seconds: number): void {
  // The halo lies 15 below the player's place; only the small ring keeps to the place itself.
  const y = playerY + 15;
  const pulse = 0.85 + 0.15 * Math.sin(3 * seconds);
  layer.stamp("disc", x, y, 64, GOLD, 0.08 * pulse);
  layer.ring(x, y, 35, 2.5, GOLD, 0.5 * pulse);
  layer.ring(x, y, 28, 1.5, 0xffaa00, 0.4 * pulse);
  layer.ring(x, playerY, 24, 1, GOLD, 0.25 * pulse);
  for (let i = 0; i < 6; i++) {
    const angle = 0.8 * seconds + (i * FULL) / 6;
    // Each arc spans about 32 of the 60 degrees that lie between two starts, so gaps remain. The
    // sparks run the other way on a flattened path, 30 wide and 18 high from the centre.
    layer.ring(x, y, 32, 2, GOLD, 0.55 * pulse, angle, angle + 0.18 * Math.PI);
    const back = -0.48 * seconds + (i * FULL) / 6;
    layer.stamp("spark", x + 30 * Math.cos(back), y + 18 * Math.sin(back), 10, 0xffff00, 0.7 * pulse);
  }
}
