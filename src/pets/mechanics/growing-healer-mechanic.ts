import { PetMechanicHandler } from "./pet-mechanic-handler";

/** From seedling to herb of the immortals, in the time of one battle. */
const AGES = [
  { from: 0, heal: 1, relief: 0, scale: 0.6 },
  { from: 60_000, heal: 3, relief: 0.1, scale: 0.8 },
  { from: 180_000, heal: 5, relief: 0.2, scale: 1 },
  { from: 300_000, heal: 8, relief: 0.2, scale: 1.2 },
] as const;
/** A grown-up pet reaches each age so much sooner than the one before. */
const HEAD_START_MS = 30_000;
const HEAL_MS = 1000;
const EMERGENCY = { BELOW: 0.2, TIMES: 3 };
const GREEN = 0x44ff44;
const GOLD = 0xffd700;

/** Grows while its master lives: it heals more and more, and at last gives itself for them. */
export class GrowingHealerMechanic extends PetMechanicHandler {
  private age = 0;
  private ageMs = 0;
  private healMs = 0;
  private hasSacrificed = false;

  constructor(...args: ConstructorParameters<typeof PetMechanicHandler>) {
    super(...args);
    this.petFollower.setScale(AGES[0].scale);
  }

  override update(elapsedMs: number): void {
    this.ageMs += elapsedMs;
    const headStart = this.isPerfectStage ? HEAD_START_MS : 0;
    const age = AGES.findLastIndex(({ from }, i) => this.ageMs >= from - i * headStart);
    if (age > this.age) this.grow(age);
    this.healMs += elapsedMs;
    if (this.healMs < HEAL_MS) return;
    this.healMs = 0;
    this.heal();
  }

  /** Asked before anybody looks who has fallen. */
  override onPlayerDamaged(_damage: number, hp: number, maxHp: number): void {
    if (hp > 0 && hp / maxHp < EMERGENCY.BELOW) this.heal(EMERGENCY.TIMES);
    if (hp <= 0 && !this.hasSacrificed && this.age === AGES.length - 1) this.sacrifice();
  }

  override getSpiritRegenBonus(): number {
    return AGES[this.age]!.relief;
  }

  /** The number that rises is what it gives each second. */
  private heal(times = 1): void {
    const { heal } = AGES[this.age]!;
    this.playerRef?.heal(times * heal);
    this.scene.skillSystem.popups.showHeal(heal);
  }

  private grow(age: number): void {
    this.age = age;
    this.petFollower.setScale(AGES[age]!.scale);
    this.drawings.follow(this.petFollower, 700, (sheet, x, y, progress) => {
      const radius = 15 * (1 + 2 * progress);
      sheet.stamp("glow", x, y, 3 * radius, GREEN, 0.6 * (1 - progress));
      sheet.ring(x, y, radius, 3, GREEN, 1 - progress);
    });
  }

  /** Once a battle. What is left of it goes on healing. */
  private sacrifice(): void {
    this.hasSacrificed = true;
    this.playerRef?.restoreHp(1);
    this.petFollower.setAlpha(0.2);
    this.drawings.follow(this.petFollower, 800, (sheet, x, y, progress) => {
      const radius = 20 + 80 * progress;
      sheet.stamp("glow", x, y, 2.4 * radius, GOLD, 0.8 * (1 - progress));
      sheet.ring(x, y, radius, 4, GOLD, 1 - progress);
    });
  }
}
