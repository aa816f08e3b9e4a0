/*
 * Keeps a turning sword on the field until it is taken in or bursts. Each update may find the
 * player within 60 and absorb it; burst is called from outside, since no time limit is counted
 * here. Both ways mark it as spent, which makes update return false, and leave their effects to
 * the field, which plays them on without it. The enraged state changes nothing but the colour.
 */
import type { FieldShape } from "../../ui/field-shapes";
import type { BossEnemy } from "../boss-enemy";
import type { BossDeed, BossSheets } from "../field/boss-field";
import { pictureOf } from "../painted-figure";
import { cut, flare } from "../skills/fallen-sword/sword";

const CHECK_MS = 150;
const ABSORB_RADIUS = 60;
const TURN_MS = 6000;
const FLIGHT_MS = 300;
const COMES_MS = 400;
const CALM = 0x66ddcc;
const ENRAGED = 0xff3344;
const INK = 0x08060f;

/**
 * What a great art has left of the master: a sword that still turns, and he behind it. Whoever walks into it takes it
 * in; left alone it bursts.
 */
export class SwordEcho implements BossDeed {
  isSpent = false;
  ageMs = 0;
  private isEnraged = false;
  private sinceCheckMs = 0;
  private readonly figure;

  constructor(
    private readonly boss: BossEnemy,
    readonly worldX: number,
    readonly worldY: number,
    private readonly onAbsorbed: (echo: SwordEcho) => void,
  ) {
    const { textures } = boss.scene;
    const key = `${pictureOf(boss.id)}_body`;
    // Without a body texture the figure is undefined, and draw shows the sword alone.
    this.figure = textures.exists(key) ? textures.getFrame(key) : undefined;
  }

  setEnraged(): void {
    this.isEnraged = true;
  }

  private get color(): number {
    return this.isEnraged ? ENRAGED : CALM;
  }

  update(elapsedMs: number): boolean {
    this.ageMs += elapsedMs;
    this.sinceCheckMs += elapsedMs;
    // Between checks it only ages. Once spent it never looks for the player again, so it can't be
    // absorbed twice.
    if (this.isSpent || this.sinceCheckMs < CHECK_MS) return !this.isSpent;
    // The remainder is kept and whole intervals are dropped: 400 ms give one check and leave 100.
    // Repeating the check in the same update would only find the player in the same place.
    this.sinceCheckMs %= CHECK_MS;
    const { player } = this.boss.scene;
    if ((player.worldX - this.worldX) ** 2 + (player.worldY - this.worldY) ** 2 <= ABSORB_RADIUS ** 2)
      this.absorb();
    return !this.isSpent;
  }

  private absorb(): void {
    // Set before the owner is called, who thus finds it already spent.
    this.isSpent = true;
    const { boss, worldX, worldY } = this;
    boss.field.show(FLIGHT_MS, (sheets, x, y, progress) => {
      // Slow at first, then fast: at half the time it has gone an eighth of the way. The player's
      // place is read anew each frame, so the sword still arrives when the player runs.
      const eased = progress ** 3;
      const { player } = boss.scene;
      const [atX, atY] = [
        worldX + (player.worldX - worldX) * eased,
        worldY + (player.worldY - worldY) * eased,
      ];
      this.drawSword(sheets, x + atX, y + atY, 1 - 0.7 * eased, 1 - 0.6 * eased);
    });
    this.onAbsorbed(this);
  }

  /** Its cuts reach as far as was shown. */
  burst(radius: number): void {
    this.isSpent = true;
    // The colour is read once here, so the whole burst keeps it even if the echo is enraged
    // afterwards.
    const { boss, worldX, worldY, color } = this;
    for (let k = 0; k < 3; k++)
      cut(boss, { x: worldX, y: worldY }, (k * Math.PI) / 3 + 0.3, 2 * radius, { color, width: 7 });
    flare(boss, { x: worldX, y: worldY }, 8, { glowColor: color });
    boss.field.show(500, ({ below, above }, x, y, progress) => {
      const [atX, atY] = [x + worldX, y + worldY];
      // Starts at 0.4 of the radius and is full at a progress of 0.4, 200 ms in; the rest of the
      // time it only fades.
      const reach = radius * Math.min(1, 0.4 + 1.5 * progress);
      below.stamp("disc", atX, atY, 2 * reach, color, 0.3 * (1 - progress));
      above.ring(atX, atY, reach, 4, color, 1 - progress);
    });
  }

  draw(sheets: BossSheets, x: number, y: number): void {
    const [atX, atY] = [x + this.worldX, y + this.worldY];
    const shown = Math.min(1, this.ageMs / COMES_MS);
    const breath = 0.5 + 0.5 * Math.sin(this.ageMs / 500);
    const { ground, below } = sheets;
    ground.stamp("disc", atX, atY, 80, this.color, 0.15 * shown);
    ground.stamp("glow", atX, atY, 130, this.color, 0.5 * shown);
    below.stamp("glow", atX, atY - 8, 130, INK, 0.55 * shown);
    const side = 1.9 * this.boss.size;
    const alpha = (0.45 + 0.2 * breath) * shown;
    if (this.figure) below.stampFrame(this.figure, atX, atY - 14, side, side, this.color, alpha);
    this.drawSword(sheets, atX, atY - 4 * breath, shown, shown);
  }

  /** Point down, it turns about itself: nobody has told it yet that the fight is over. */
  private drawSword({ below, light }: BossSheets, x: number, y: number, scale: number, alpha: number): void {
    const { color } = this;
    // Turning is feigned by width, which swings between 1 and 0.3 and repeats every 3000 ms. At
    // 1500 ms the blade is 20 * 0.3 = 6 wide; without the 0.3 it would vanish there.
    const turn = 0.3 + 0.7 * Math.abs(Math.cos((this.ageMs / TURN_MS) * 2 * Math.PI));
    light.stamp("gleam", x, y, 100 * scale, color, 0.35 * alpha, Math.PI / 2, 44 * scale);
    // The rise shrinks with the scale, so the parts stay joined in flight. A negative rise lies
    // below the middle: the blade hangs down and the hilt sits above it.
    const part = (shape: FieldShape, rise: number, width: number, height: number, tint: number) =>
      below.stamp(shape, x, y - rise * scale, width * scale, tint, alpha, 0, height * scale);
    // First all of it in ink, a little larger.
    for (const [rim, blade, hilt] of [
      [4, INK, INK],
      [0, color, 0xffffff],
    ] as const) {
      part("diamond", -8, 20 * turn + 1.5 * rim, 60 + 2 * rim, blade);
      part("pixel", 26, 4 + rim, 14 + rim, hilt);
      part("pixel", 18, 24 * turn + rim, 4 + rim, hilt);
    }
    part("diamond", -8, 6 * turn, 50, 0xffffff);
  }
}
