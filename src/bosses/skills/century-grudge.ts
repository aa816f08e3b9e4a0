/*
 * Runs a turning three-armed laser as a deed on the boss's field: it charges for a second, stands
 * and burns, then fades. `update` advances the one clock, `ageMs`, fixes the centre when the
 * charge ends and deals the damage; `draw` only reads that state. Both take the angle from
 * `angleAt`, so what is seen and what hurts stay together. Breaking the lantern removes the deed
 * early, and `end` must run to let go of that listener.
 */
import { BusListeners } from "../../core/bus/bus-listeners";
import { GameEvents } from "../../core/bus/game-events";
import { GameConfig } from "../../core/config";
import { translate } from "../../core/locale";
import { chance } from "../../core/random";
import { tintOf } from "../../ui/sheet";
import type { BossEnemy } from "../boss-enemy";
import type { BossDeed, BossSheets } from "../field/boss-field";
import { drawDangerLine, getTelegraphColors } from "../field/danger-marks";
import { isSwept, LASER } from "./laser-rules";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
const ROUND = 2 * Math.PI;
const CHARGE_MS = 1000;
/** From here on in milliseconds since the laser stands. */
const STILL_MS = 500;
/**
 * The turn runs from 500 to 4500 ms of standing, so the arms are still again for the last 200 ms
 * before END_MS.
 */
const TURN_MS = 4000;
const END_MS = 4700;
const FADE_MS = 300;
const TICK_MS = 200;
/**
 * The last tick falls at 23 * 200 = 4600 ms, just before the light begins to fade at END_MS.
 */
const TICKS = 23;
const COLORS = getTelegraphColors("line_attack");
const { ARMS, LENGTH, REACH } = LASER;

/** Three arms of light that turn once around the place where she let her grudge go. */
export class CenturyGrudge implements BossDeed {
  private ageMs = 0;
  private ticks = 0;
  private centre: { x: number; y: number } | undefined;
  /**
   * Drawn once for each laser; it turns the angle and the thin leading lines the same way.
   */
  private readonly direction = chance(0.5) ? 1 : -1;
  private readonly listeners = new BusListeners();

  constructor(
    private readonly boss: BossEnemy,
    private readonly damage: number,
  ) {
    // Whoever breaks the lantern in time has interrupted her.
    this.listeners.on(GameEvents.GRUDGE_LANTERN_BROKEN, () => {
      // A lantern that breaks during the fade still removes the deed, but no longer counts as an
      // interruption. During the charge there is no centre yet, so the words appear at the boss.
      if (!this.isFading) {
        const { x: worldX, y: worldY } = this.centre ?? { x: boss.worldX, y: boss.worldY };
        const title = translate("combat.break_success");
        boss.scene.words.announce("interrupted", { title, at: { worldX, worldY } });
      }
      boss.field.remove(this);
    });
  }

  /** Its light hurts nobody any more. */
  private get isFading(): boolean {
    return this.ageMs >= CHARGE_MS + END_MS;
  }

  end(): void {
    this.listeners.removeAll();
  }

  /**
   * Gives the turn of the first arm, in radians; the others follow at equal distances. The share
   * is held between 0 and 1: at 400 ms it is 0, at 2500 ms (2500 - 500) / 4000 = 0.5, half a turn,
   * and from 4500 ms on a whole one.
   */
  private angleAt(standingMs: number): number {
    const share = Math.max(0, Math.min(1, (standingMs - STILL_MS) / TURN_MS));
    return this.direction * share * ROUND;
  }

  /**
   * Returns true until the fade is over, which is 1000 + 4700 + 300 = 6000 ms after the start.
   */
  update(elapsedMs: number): boolean {
    this.ageMs += elapsedMs;
    const standing = this.ageMs - CHARGE_MS;
    if (standing < 0) return true;
    const { boss } = this;
    // Set once, on the first update after the charge. From then on the laser stays there even if
    // the boss moves.
    this.centre ??= { x: boss.worldX, y: boss.worldY };
    // A long frame catches up on the ticks it skipped: if standing jumps from 0 to 650, the ticks
    // at 200, 400 and 600 ms all run. Each uses the angle of its own time, but the player's
    // present position.
    while (this.ticks < TICKS && standing >= (this.ticks + 1) * TICK_MS) {
      this.ticks += 1;
      const { player } = boss.scene;
      const [dx, dy] = [player.worldX - this.centre.x, player.worldY - this.centre.y];
      if (isSwept(dx, dy, this.angleAt(this.ticks * TICK_MS)))
        boss.dealDamageToPlayer(this.damage, "century_grudge");
    }
    return standing < END_MS + FADE_MS;
  }

  draw(sheets: BossSheets, x: number, y: number): void {
    const { boss, centre, ageMs } = this;
    const [atX, atY] = [x + (centre?.x ?? boss.worldX), y + (centre?.y ?? boss.worldY)];
    const standing = ageMs - CHARGE_MS;
    if (standing < 0) this.drawCharge(sheets, atX, atY);
    else this.drawArms(sheets, atX, atY, standing);
  }

  /** The arms are seen before they burn. */
  private drawCharge(sheets: BossSheets, atX: number, atY: number): void {
    const time = { ageMs: this.ageMs, progress: this.ageMs / CHARGE_MS };
    // The red veil is strongest at the start and the end of the charge and gone at 500 ms.
    const veil = 0.3 * Math.abs(Math.cos((this.ageMs / 1000) * Math.PI));
    sheets.below.shade(0, 0, WIDTH, HEIGHT, tintOf(0xff0000, veil));
    for (let arm = 0; arm < ARMS; arm++) {
      const angle = (arm * ROUND) / ARMS;
      const [endX, endY] = [atX + Math.cos(angle) * LENGTH, atY + Math.sin(angle) * LENGTH];
      drawDangerLine(sheets, atX, atY, endX, endY, 2 * REACH, COLORS, time);
    }
    sheets.above.ring(atX, atY, 60 * (1 - time.progress) + 10, 4, 0xffaaaa, 0.9);
  }

  private drawArms({ above, light }: BossSheets, atX: number, atY: number, standing: number): void {
    // Stays at 1 until END_MS and then falls to 0 within FADE_MS; at 4850 ms it is 0.5.
    const fade = Math.max(0, Math.min(1, (END_MS + FADE_MS - standing) / FADE_MS));
    const angle = this.angleAt(standing);
    const flicker = 1 + 0.15 * Math.sin(standing / 40);
    for (let arm = 0; arm < ARMS; arm++) {
      const at = angle + (arm * ROUND) / ARMS;
      const endX = atX + Math.cos(at) * LENGTH;
      const endY = atY + Math.sin(at) * LENGTH;
      light.line(atX, atY, endX, endY, 54, 0xff2222, 0.5 * fade, 0.25 * fade);
      above.line(atX, atY, endX, endY, 18 * flicker, 0xff2222, 0.9 * fade);
      above.line(atX, atY, endX, endY, 5, 0xffeeee, fade);
      // Thin lines run ahead and show which way it turns.
      for (const lead of [0.16, 0.28]) {
        const ahead = at + this.direction * lead;
        above.line(
          atX + Math.cos(ahead) * 60,
          atY + Math.sin(ahead) * 60,
          atX + Math.cos(ahead) * (LENGTH - 30),
          atY + Math.sin(ahead) * (LENGTH - 30),
          2,
          0xffaaaa,
          (0.7 - 1.5 * lead) * fade,
        );
      }
    }
    light.stamp("glow", atX, atY, 90, 0xff4444, 0.9 * fade);
    above.stamp("disc", atX, atY, 30 * flicker, 0xff4444, 0.8 * fade);
    above.stamp("disc", atX, atY, 13, 0xffeeee, fade);
  }
}
