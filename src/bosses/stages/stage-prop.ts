/*
 * Gives a stage prop its age, its wear, its flash and its bar, and leaves the look and the last
 * moment to subclasses. Time passed to update is cut into ticks of 200 ms; each tick tests the
 * player's distance and may take points. Points lost don't come back when the player leaves. Once
 * they are gone, onBreak runs and update returns false.
 */
import type { BossEnemy } from "../boss-enemy";
import type { BossDeed, BossSheets } from "../field/boss-field";

const TICK_MS = 200;
const FLASH_MS = 150;

interface StagePropConfig {
  readonly worldX: number;
  readonly worldY: number;
  readonly hp: number;
  /** The player wears it down by standing this near. */
  readonly radius: number;
  readonly damagePerTick: number;
  readonly color: number;
  /** Its middle, above the prop's. */
  readonly bar: { readonly width: number; readonly height: number; readonly y: number };
}

/** Something that stands on a boss's stage and breaks when the player stays near it for long enough. */
export abstract class StageProp implements BossDeed {
  readonly worldX: number;
  readonly worldY: number;
  protected ageMs = 0;
  private hp: number;
  private sinceTick = 0;
  private flashMs = 0;

  constructor(
    protected readonly boss: BossEnemy,
    private readonly config: StagePropConfig,
  ) {
    this.worldX = config.worldX;
    this.worldY = config.worldY;
    this.hp = config.hp;
  }

  get isBroken(): boolean {
    return this.hp <= 0;
  }

  /** Its last moment. */
  protected abstract onBreak(): void;
  protected abstract drawBody(sheets: BossSheets, x: number, y: number, alpha: number): void;

  update(elapsedMs: number): boolean {
    this.ageMs += elapsedMs;
    // Lowered before the ticks, so a hit in this update starts with its full flash.
    this.flashMs = Math.max(0, this.flashMs - elapsedMs);
    this.sinceTick += elapsedMs;
    // A long frame is caught up: 450 ms make two ticks and leave 50. The test for isBroken ends
    // the loop, so onBreak can't run twice.
    while (this.sinceTick >= TICK_MS && !this.isBroken) {
      this.sinceTick -= TICK_MS;
      this.check();
    }
    return !this.isBroken;
  }

  private check(): void {
    const { player } = this.boss.scene;
    const { radius, damagePerTick } = this.config;
    // Squares are compared, which needs no root; exactly on the radius still counts as near.
    if ((player.worldX - this.worldX) ** 2 + (player.worldY - this.worldY) ** 2 > radius ** 2) return;
    this.hp = Math.max(0, this.hp - damagePerTick);
    this.flashMs = FLASH_MS;
    if (this.isBroken) this.onBreak();
  }

  draw(sheets: BossSheets, x: number, y: number): void {
    const [atX, atY] = [x + this.worldX, y + this.worldY];
    // Half transparent right after a hit, solid again 150 ms later. As ticks are 200 ms apart,
    // steady wear shows as blinking.
    this.drawBody(sheets, atX, atY, 1 - 0.5 * (this.flashMs / FLASH_MS));
    this.drawBar(sheets, atX, atY);
  }

  private drawBar({ below }: BossSheets, x: number, y: number): void {
    const { bar, color, hp: maxHp } = this.config;
    const { width, height } = bar;
    const share = this.hp / maxHp;
    const atY = y - bar.y;
    below.stamp("pixel", x, atY, width + 2, 0xffffff, 0.6, 0, height + 2);
    below.stamp("pixel", x, atY, width, 0x222222, 1, 0, height);
    // Stamps are placed by their middle, so the fill moves left by half of what is missing. At
    // half of a width of 40 it is 20 wide and 10 to the left, and its left end stays put.
    below.stamp("pixel", x - (width * (1 - share)) / 2, atY, width * share, color, 1, 0, height);
  }
}
