/*
 * Plays a beam in three stages on one age: a wait with a marked circle, the burning, in which the
 * end follows the player and strikes at fixed intervals, and a short fade without blows. update
 * moves the end and counts the blows, and draw reads the same position and age. The end of the
 * beam is thus also the middle of each blow.
 */
import { GameConfig } from "../../core/config";
import type { BossEnemy } from "../boss-enemy";
import type { BossDeed, BossSheets } from "../field/boss-field";
import { drawDangerCircle, getTelegraphColors } from "../field/danger-marks";

const WAIT_MS = 1000;
const FADE_MS = 300;
/**
 * A beam of 3000 ms holds at most 5 ticks, the last one due at 2560.
 */
const TICK_MS = 512;
const REACH = 40;
/** Slower than the player: whoever walks away escapes it. */
const SPEED = 120;
const NEAR = 5;
const VIOLET = 0xaa44ff;
/** On whoever is meant, in the middle of the screen. */
const MARK = { RADIUS: 30, BEAT_MS: 800, MS: 1600 };
const COLORS = getTelegraphColors("persistent_zone");

/** A beam whose end creeps after the player and drinks from whoever it reaches. */
export class SoulDrain implements BossDeed {
  private ageMs = 0;
  /**
   * Ticks struck so far. They are held against the burning time, so uneven steps don't shift the
   * rhythm.
   */
  private ticks = 0;

  constructor(
    private readonly boss: BossEnemy,
    private x: number,
    private y: number,
    private readonly damage: number,
    private readonly beamMs: number,
  ) {}

  update(elapsedMs: number): boolean {
    this.ageMs += elapsedMs;
    const burning = this.ageMs - WAIT_MS;
    if (burning <= 0) return true;
    // With a beam of 3000 the fade lasts until an age of 4300, without following or striking.
    if (burning >= this.beamMs) return burning < this.beamMs + FADE_MS;
    this.follow(elapsedMs);
    // A long step catches up: if burning is 1100 and no tick has struck yet, two blows fall at
    // once, both where the end is now.
    while (burning >= (this.ticks + 1) * TICK_MS) {
      this.ticks += 1;
      this.boss.strike(this.x, this.y, REACH, this.damage, "soul_drain");
    }
    return true;
  }

  private follow(elapsedMs: number): void {
    const { player } = this.boss.scene;
    const dx = player.worldX - this.x;
    const dy = player.worldY - this.y;
    const distance = Math.hypot(dx, dy);
    // Also keeps a distance of 0 from the division below.
    if (distance <= NEAR) return;
    // A step of 16 ms gives 1.92, and never more than the distance, so the end doesn't jump past
    // the player.
    const step = Math.min(distance, (SPEED * elapsedMs) / 1000);
    this.x += (dx / distance) * step;
    this.y += (dy / distance) * step;
  }

  private drawMark({ above }: BossSheets): void {
    const { RADIUS, BEAT_MS } = MARK;
    const alpha = 0.5 + 0.3 * Math.cos((this.ageMs / BEAT_MS) * 2 * Math.PI);
    // Places on the screen, so this mark doesn't need the x and y that draw gets.
    const [x, y] = [GameConfig.GAME_WIDTH / 2, GameConfig.GAME_HEIGHT / 2];
    above.stamp("disc", x, y, 2 * RADIUS, VIOLET, 0.15 * alpha);
    above.ring(x, y, RADIUS, 3, VIOLET, alpha);
  }

  draw(sheets: BossSheets, x: number, y: number): void {
    const { boss, ageMs, beamMs } = this;
    const [atX, atY] = [x + this.x, y + this.y];
    // Outlasts the wait by 600 ms and shows two full beats in all.
    if (ageMs < MARK.MS) this.drawMark(sheets);
    if (ageMs < WAIT_MS) {
      drawDangerCircle(sheets, atX, atY, REACH, COLORS, { ageMs, progress: ageMs / WAIT_MS });
      return;
    }
    const burning = ageMs - WAIT_MS;
    // Stays 1 while the beam burns; 150 ms into the fade, 150 / 300 gives 0.5.
    const fade = Math.min(1, (beamMs + FADE_MS - burning) / FADE_MS);
    const width = 12 + 3 * Math.sin(burning / 50);
    const ends = [x + boss.worldX, y + boss.worldY, atX, atY] as const;
    const { above, light } = sheets;
    light.line(...ends, 3 * width, VIOLET, 0.5 * fade);
    above.line(...ends, width, VIOLET, 0.9 * fade);
    above.line(...ends, 0.35 * width, 0xffffff, 0.9 * fade);
    const pulse = 1 + 0.12 * Math.sin(burning / 90);
    above.ring(atX, atY, REACH, 7, 0x08060f, 0.5 * fade);
    above.ring(atX, atY, REACH, 3, 0xdd88ff, fade);
    light.stamp("glow", atX, atY, 2.4 * REACH * pulse, VIOLET, 0.9 * fade);
    above.stamp("disc", atX, atY, 26 * pulse, 0xeebbff, 0.9 * fade);
    // What is drunk runs back along the beam.
    for (let k = 0; k < 4; k++) {
      // 0 at the beam's end and 1 at the boss: four drops a quarter of the way apart, each taking
      // 900 ms for the whole of it.
      const share = (burning / 900 + k / 4) % 1;
      const dropX = atX + (ends[0] - atX) * share;
      const dropY = atY + (ends[1] - atY) * share;
      above.stamp("disc", dropX, dropY, 12 * (1 - 0.5 * share), 0xffe0ff, fade);
    }
  }
}
