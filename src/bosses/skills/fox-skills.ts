/*
 * Carries out a boss's skills as methods on one object that holds the boss and the clones of the
 * latest illusion. Fires, clones and beams are handed to the boss's field, which runs them from
 * then on. The charm instead judges its target on the spot and slows through the event bus and the
 * skill system. Only the clones are kept between casts, because the next illusion has to remove
 * them.
 */
import { eventBus } from "../../core/bus/event-bus";
import { GameEvents } from "../../core/bus/game-events";
import { translate } from "../../core/locale";
import { random } from "../../core/random";
import type { BossEnemy } from "../boss-enemy";
import { CenturyGrudge } from "./century-grudge";
import { FoxClone } from "./fox-clone";
import { FoxFire } from "./fox-fire";
import { GroundFoxFire } from "./ground-fox-fire";
import { dashTo } from "./phantom-dash";
import { SoulDrain } from "./soul-drain";

const FIRE_GAP_MS = 200;
const CLONE_DISTANCE = 100;
/**
 * REACH bounds both the wave and the test for a hit. SLOW is a share: it goes into the buff as 0.3
 * and into the move speed as 30 points.
 */
const CHARM = { REACH: 200, WAVE_MS: 800, SLOW: 0.3, DURATION_MS: 3000, COLOR: 0xff88dd };

/** The fox demon's arts. Some of them the fog demon has learned from her. Places are the world's. */
export class FoxSkills {
  /** They can't be killed; they go with the next ones, or with her. */
  clones: readonly FoxClone[] = [];

  constructor(private readonly boss: BossEnemy) {}

  /** Fires that fly to one place, one after the other. */
  castFoxFire(targetX: number, targetY: number, count: number, damage: number): void {
    const { field } = this.boss;
    for (let k = 0; k < count; k++)
      field.after(FIRE_GAP_MS * k, () => field.add(new FoxFire(this.boss, targetX, targetY, damage)));
  }

  /** Circles around a place, each of which draws a fire from the sky once it is full. */
  castFoxFireGround(x: number, y: number, count: number, damage: number, fillMs: number): void {
    const { boss } = this;
    for (let k = 0; k < count; k++) {
      // Even shares of the circle, each turned by less than 0.3 radians: with a count of 4, the
      // second lies between 1.57 and 1.87.
      const angle = (k / count) * 2 * Math.PI + 0.3 * random();
      // Between 60 and 100 from the middle, so no circle is centred on the aimed place itself.
      const distance = 100 * (0.6 + 0.4 * random());
      const [atX, atY] = [x + Math.cos(angle) * distance, y + Math.sin(angle) * distance];
      boss.field.add(new GroundFoxFire(boss, atX, atY, damage, fillMs));
    }
    boss.showSkillEffect(translate("boss.skill.foxFire"));
  }

  castIllusion(count: number, cloneHp: number): void {
    const { boss } = this;
    // The old clones must leave the field before the list is replaced, as nothing here could reach
    // them afterwards. On the first cast the list is empty.
    for (const clone of this.clones) boss.field.remove(clone);
    this.clones = Array.from({ length: count }, (_, k) => {
      // No chance here: three clones stand at 0, 120 and 240 degrees around the boss's present
      // place.
      const angle = (k / count) * 2 * Math.PI;
      const x = boss.worldX + Math.cos(angle) * CLONE_DISTANCE;
      const y = boss.worldY + Math.sin(angle) * CLONE_DISTANCE;
      return boss.field.add(new FoxClone(boss, x, y, cloneHp));
    });
    boss.showSkillEffect(translate("boss.skill.shadowClone"));
  }

  /** Whoever stands near drags their feet for a while. */
  castCharm(targetX: number, targetY: number): void {
    const { boss } = this;
    const { REACH, WAVE_MS, SLOW, DURATION_MS, COLOR } = CHARM;
    // Taken once: the wave stays where it began even if the boss moves on, and the hit is measured
    // from the same middle.
    const { worldX, worldY } = boss;
    boss.field.show(WAVE_MS, ({ below, above }, x, y, progress) => {
      const radius = REACH * progress;
      const [atX, atY] = [x + worldX, y + worldY];
      below.stamp("glow", atX, atY, 2.2 * radius, COLOR, 0.5 * (1 - progress));
      for (const lag of [0, 24, 48])
        above.ring(atX, atY, radius - lag, 4, COLOR, (1 - progress) * (1 - lag / 72));
    });
    // Judged at the cast, not when the wave arrives, and the wave shows either way. The edge
    // counts as outside: an offset of (120, 160) gives 40000 and escapes.
    if ((targetX - worldX) ** 2 + (targetY - worldY) ** 2 >= REACH ** 2) return;
    eventBus.emit(GameEvents.APPLY_BUFF, {
      type: "slow",
      value: SLOW,
      duration: DURATION_MS,
      source: "charm",
    });
    const { skillSystem } = boss.scene;
    skillSystem.addBonusStat("moveSpeed", -100 * SLOW);
    // Has to give back just what was taken above: -30 at the cast, +30 after 3000 ms, in step with
    // the buff's duration.
    boss.addTimer(DURATION_MS, () => skillSystem.addBonusStat("moveSpeed", 100 * SLOW));
    boss.showSkillEffect(translate("boss.skill.charm"));
  }

  castSoulDrain(targetX: number, targetY: number, damage: number, beamMs: number): void {
    this.boss.field.add(new SoulDrain(this.boss, targetX, targetY, damage, beamMs));
    this.boss.showSkillEffect(translate("boss.skill.soulDrain"));
  }

  castPhantomDash(targetX: number, targetY: number, damage: number): void {
    dashTo(this.boss, targetX, targetY, damage);
    this.boss.showSkillEffect(translate("boss.skill.phantomStrike"));
  }

  castCenturyGrudge(damage: number): void {
    this.boss.field.add(new CenturyGrudge(this.boss, damage));
    this.boss.showSkillEffect(translate("boss.skill.centuryGrudge"));
  }
}
