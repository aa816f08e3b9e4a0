/*
 * Breeds bugs from kills, lets them bite the nearest enemy in rounds, and for a perfect pet turns
 * them into armour for the player once there are five. `update` ages the bugs first, then bites,
 * runs the armour down and may form a new one, so bugs can still bite in the update that uses them
 * up. Deaths add bugs and change their elements, and a deadly blow trades the armour for life. The
 * player's damage reduction is borrowed: each way out of the armour goes through `endArmour`,
 * which gives it back.
 */
import type { Enemy } from "../../battle/enemies/enemy";
import { nearestOf } from "../../combat/target";
import { pick, randomBetween } from "../../core/random";
import type { ShapeLayer } from "../../effects/shape-layer";
import { onChange } from "../../ui/on-change";
import { type PetEnemyDeathInfo, PetMechanicHandler, type Place } from "./pet-mechanic-handler";

const SWARM = { MOST: 8, KILLS_PER_BUG: 50, LIFE_MS: 30_000 };
/**
 * A bite is worth attack × (0.5 + 0.15 × bugs), rounded down: for an attack of 28 that is 22 with
 * two bugs and 47 with eight.
 */
const BITE = { INTERVAL_MS: 600, RANGE: 150, PUSH: 10, BASE: 0.5, PER_BUG: 0.15 };
/** Radians each millisecond. */
const ORBIT_SPEED = 0.003;
/** Of a grown-up's swarm. `REST_MS` is how long it lies still after it has stopped a death. */
const ARMOUR = { BUGS: 5, MS: 10_000, SHARE: 0.5, HEAL: 0.5, YOUNG: 3, REST_MS: 5000 };
const GOLD = 0xffcc00;
/** Of a count too small for armour. */
const FEW = 0xccaa00;

interface Element {
  readonly color: number;
  /** What follows a bite of so much damage. */
  readonly follow?: (enemy: Enemy, damage: number) => void;
}

const NORMAL: Element = { color: 0xccaa00 };
/**
 * Has a name because `bite` compares with it to mark the blow itself as poison. After a bite of 20
 * the poison is 3, for 3000 ms.
 */
const POISON: Element = {
  color: 0x44cc22,
  follow: (enemy, damage) => enemy.applyPoison(0.15 * damage, 3000),
};
/** What an elite's death may turn a bug into. */
const ELEMENTS: readonly Element[] = [
  POISON,
  { color: 0xff6600, follow: (enemy, damage) => enemy.applyBurn(0.2 * damage, 2000) },
  { color: 0x44bbff, follow: (enemy) => enemy.applyFreeze(500) },
  { color: 0xffff00, follow: (enemy) => enemy.applyStun(300) },
];

interface Bug {
  element: Element;
  leftMs: number;
  restMs: number;
  /** Its place on the orbit, in radians. */
  readonly angle: number;
}

/** Kills breed bugs that bite together. Of a grown-up pet five of them become its master's armour. */
export class SwarmEvolveMechanic extends PetMechanicHandler {
  private bugs: Bug[] = [];
  /**
   * Kills since the last bug they bred. With eight bugs it counts on past 50, so the first death
   * after one has gone breeds at once.
   */
  private kills = 0;
  private biteMs = 0;
  private orbit = 0;
  /** What is left of the armour. */
  private armourMs = 0;
  private readonly showCount = onChange((count: number) =>
    this.petFollower.showCount(`×${count}`, count < ARMOUR.BUGS ? FEW : GOLD),
  );
  private readonly showShield = onChange((isOn: boolean) => this.petFollower.showShield(isOn));

  constructor(...args: ConstructorParameters<typeof PetMechanicHandler>) {
    super(...args);
    this.breed();
    this.drawAlways((sheet, x, y) => this.draw(sheet, x, y));
  }

  override update(elapsedMs: number, enemies: readonly Enemy[]): void {
    this.orbit += ORBIT_SPEED * elapsedMs;
    this.biteMs -= elapsedMs;
    for (const bug of this.bugs) {
      bug.leftMs -= elapsedMs;
      bug.restMs -= elapsedMs;
    }
    this.bugs = this.bugs.filter(({ leftMs }) => leftMs > 0);
    if (this.biteMs <= 0) this.bite(enemies);
    if (this.isArmorActive()) {
      this.armourMs -= elapsedMs;
      if (this.armourMs <= 0) this.endArmour();
    }
    // Resting bugs count too. As this comes after the countdown, armour that has just run out can
    // be renewed in the same update.
    if (this.isPerfectStage && !this.isArmorActive() && this.bugs.length >= ARMOUR.BUGS) this.formArmour();
    this.showCount(this.bugs.length);
    this.showShield(this.isArmorActive());
  }

  override onEnemyDeath({ isElite }: PetEnemyDeathInfo): void {
    this.kills += 1;
    if (this.kills >= SWARM.KILLS_PER_BUG && this.bugs.length < SWARM.MOST) {
      this.kills = 0;
      this.breed();
    }
    if (isElite && this.bugs.length > 0) pick(this.bugs).element = pick(ELEMENTS);
  }

  /** The armour breaks on the one blow that would have killed. */
  override onPlayerDamaged(_damage: number, hp: number): void {
    // `hp` is what the blow has left; above 0 the armour holds, however hard the blow was.
    if (hp > 0 || !this.isArmorActive()) return;
    this.playerRef?.restoreHp(ARMOUR.HEAL);
    this.endArmour();
    for (let i = 0; i < ARMOUR.YOUNG; i++) this.breed();
    // Covers bugs bred while the armour was on as well, not just the new ones.
    for (const bug of this.bugs) bug.restMs = ARMOUR.REST_MS;
    this.drawings.follow(this.scene.player, 500, (sheet, x, y, progress) => {
      sheet.stamp("glow", x, y, 110 * (1 + progress), 0xffdd00, 1 - progress);
      sheet.ring(x, y, 40 * (1 + progress), 4, 0xffdd00, 1 - progress);
    });
  }

  override isArmorActive(): boolean {
    return this.armourMs > 0;
  }

  override destroy(): void {
    // Otherwise the player would keep the armour's damage reduction after the pet is gone.
    if (this.isArmorActive()) this.endArmour();
  }

  private breed(): void {
    // Eighths of a circle by the present count, plus up to 0.5 radians of scatter: the third bug
    // starts at a quarter turn or a little past it. Eighths are 0.785 apart, so bugs bred in a row
    // don't meet.
    const angle = (this.bugs.length / SWARM.MOST) * 2 * Math.PI + randomBetween(0, 0.5);
    this.bugs.push({ element: NORMAL, leftMs: SWARM.LIFE_MS, restMs: 0, angle });
  }

  /** All who are awake bite the same enemy, and those who rest still make the others bolder. */
  private bite(enemies: readonly Enemy[]): void {
    // A new array, so a bug bred by a death during this round doesn't join it.
    const biters = this.bugs.filter(({ restMs }) => restMs <= 0);
    const target =
      biters.length > 0 && nearestOf(enemies, this.petFollower.worldX, this.petFollower.worldY, BITE.RANGE);
    // Without a target `biteMs` stays run out, so whoever comes into range is bitten in the next
    // update.
    if (!target) return;
    this.biteMs = BITE.INTERVAL_MS;
    const { attack } = this.petConfig.baseStats;
    const damage = Math.max(1, Math.floor(attack * (BITE.BASE + BITE.PER_BUG * this.bugs.length)));
    this.showBite(biters, target);
    for (const { element } of biters) {
      // Once `strike` answers true, the bites still to come and this bug's after-effect are
      // skipped.
      if (this.strike(target, damage, BITE.PUSH, element === POISON ? "poison" : undefined)) break;
      element.follow?.(target, damage);
    }
  }

  private formArmour(): void {
    this.armourMs = ARMOUR.MS;
    // The bugs are the price of the armour; later kills breed new ones while it lasts.
    this.bugs = [];
    this.playerRef?.setDamageReduction(ARMOUR.SHARE);
  }

  private endArmour(): void {
    this.armourMs = 0;
    this.restoreDefence();
  }

  private spotOf({ angle }: Bug, index: number): [x: number, y: number] {
    // The radius goes by index, 20 for the first and 48 for the eighth, so two bugs with the same
    // angle still have separate places. When an older one goes, those behind it move inwards.
    const radius = 20 + 4 * index;
    const { worldX, worldY } = this.petFollower;
    return [worldX + Math.cos(this.orbit + angle) * radius, worldY + Math.sin(this.orbit + angle) * radius];
  }

  /** Each dives at the target from its own place and comes back. */
  private showBite(biters: readonly Bug[], { worldX, worldY }: Place): void {
    // Starting places are taken now, since a bug may have moved or gone before the 260 ms are
    // over.
    const dives = biters.map((bug) => ({
      color: bug.element.color,
      from: this.spotOf(bug, this.bugs.indexOf(bug)),
    }));
    this.drawings.add(worldX, worldY, 260, (sheet, x, y, progress) => {
      for (const { color, from } of dives) {
        const [startX, startY] = [x + from[0] - worldX, y + from[1] - worldY];
        const way = Math.sin(Math.PI * progress);
        const [atX, atY] = [startX + (x - startX) * way, startY + (y - startY) * way];
        sheet.line(startX, startY, atX, atY, 1, color, 0, 0.8 * (1 - progress), 4);
        sheet.stamp("glow", atX, atY, 16, color, 0.8);
      }
    });
  }

  private draw(sheet: ShapeLayer, x: number, y: number): void {
    this.bugs.forEach((bug, i) => {
      const [atX, atY] = this.spotOf(bug, i);
      const isResting = bug.restMs > 0;
      const isFading = !isResting && bug.leftMs < 3000 && Math.sin(0.01 * bug.leftMs) <= 0;
      drawBug(sheet, x + atX, y + atY, isResting ? 0x666666 : bug.element.color, {
        alpha: isResting ? 0.5 : isFading ? 0.3 : 1,
        heading: this.orbit + bug.angle + Math.PI / 2,
        flap: isResting ? 0 : Math.sin(16 * this.orbit + i),
      });
    });
    if (!this.isArmorActive()) return;
    const { worldX, worldY } = this.scene.player;
    const alpha = this.armourMs < 2000 && Math.sin(0.01 * this.armourMs) <= 0 ? 0.4 : 1;
    sheet.stamp("glow", x + worldX, y + worldY, 100, GOLD, 0.3 * alpha);
    // Six arcs start 1.047 radians apart and are 0.8 long, which leaves gaps of about 0.25.
    for (let plate = 0; plate < 6; plate++) {
      const from = this.orbit + (plate * Math.PI) / 3;
      sheet.ring(x + worldX, y + worldY, 32, 4, GOLD, 0.9 * alpha, from, from + 0.8);
    }
  }
}

function drawBug(
  sheet: ShapeLayer,
  x: number,
  y: number,
  color: number,
  { alpha, heading, flap }: { alpha: number; heading: number; flap: number },
): void {
  const [cos, sin] = [Math.cos(heading), Math.sin(heading)];
  // (-sin, cos) is the heading turned by a right angle, which puts one wing 4 to each side.
  for (const side of [-1, 1])
    sheet.stamp(
      "dot",
      x - sin * 4 * side,
      y + cos * 4 * side,
      8,
      0xfff4c0,
      (0.45 + 0.25 * flap) * alpha,
      heading,
      4,
    );
  // The dark disc must come before the smaller coloured one, which covers all but its rim.
  sheet.stamp("disc", x, y, 12, 0x332200, alpha, heading, 8);
  sheet.stamp("disc", x, y, 9, color, alpha, heading, 6);
  sheet.stamp("dot", x + cos * 2, y + sin * 2, 3, 0xffffff, 0.7 * alpha);
}
