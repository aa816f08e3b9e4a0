/*
 * Keeps a trail of fading blots behind the pet and lets it act on whoever stands there. `update`
 * drips, ages and removes blots first, and only then tests enemies and the player against what is
 * left. Effects on the player hang on `isPlayerOnInk`, which also decides the spirit bonus, the
 * glow at the player's feet and what `destroy` takes back. `blots` stays in order from oldest to
 * newest, and `draw` relies on that to join neighbours into one stroke.
 */
import type { Enemy } from "../../battle/enemies/enemy";
import { anyAngle, between } from "../../effects/flicker";
import type { ShapeLayer } from "../../effects/shape-layer";
import { distanceBetween, PetMechanicHandler, type Place } from "./pet-mechanic-handler";

/**
 * `STEP` is how far the pet must get from its last blot, `RADIUS` how near a blot's centre counts
 * as standing on it, and `STROKE` the gap from which two blots are no longer joined.
 */
const INK = { MOST: 30, EVERY_MS: 300, STEP: 5, RADIUS: 20, LIFE_MS: 8000, FADE_MS: 2000, STROKE: 100 };
const SLOW = { SHARE: 0.15, MS: 500 };
/** Percent. */
const HASTE = 20;
/** What a grown-up's ink saves of spirit's slow loss. */
const RELIEF = 0.5;
const GOLD = 0xffdd66;

interface Blot extends Place {
  leftMs: number;
  /** Where it has splashed to, so that no two are alike. */
  readonly turn: number;
  readonly width: number;
}

/** Leaves ink wherever it walks: enemies wade, and its master's skills come back sooner. */
export class InkDomainMechanic extends PetMechanicHandler {
  private blots: Blot[] = [];
  private inkMs = 0;
  /**
   * Starts at the pet's own place, so a pet that hasn't moved yet leaves no ink.
   */
  private last: Place = { worldX: this.petFollower.worldX, worldY: this.petFollower.worldY };
  private isPlayerOnInk = false;

  constructor(...args: ConstructorParameters<typeof PetMechanicHandler>) {
    super(...args);
    this.drawAlways((sheet, x, y) => this.draw(sheet, x, y), "ground");
  }

  override update(elapsedMs: number, enemies: readonly Enemy[]): void {
    this.inkMs -= elapsedMs;
    if (this.inkMs <= 0 && this.hasWalked()) this.drip();
    for (const blot of this.blots) blot.leftMs -= elapsedMs;
    // Spent blots go before anything is tested or drawn, so the fading alpha stays above 0.
    this.blots = this.blots.filter(({ leftMs }) => leftMs > 0);
    // Whoever is held back already may be held harder by others.
    for (const enemy of enemies)
      if (enemy.isAlive && !enemy.blinded && !enemy.slowed && this.isOnInk(enemy))
        enemy.applySlow(SLOW.SHARE, SLOW.MS);
    const isOnInk = this.isOnInk(this.scene.player);
    // The bonus is written only when the player steps on or off. Written in each frame, it would
    // keep overwriting whatever else sets the same value. Code for every frame belongs above this
    // line.
    if (isOnInk === this.isPlayerOnInk) return;
    this.isPlayerOnInk = isOnInk;
    this.playerRef?.setAttackSpeedBonus(isOnInk ? HASTE : 0);
  }

  override getSpiritRegenBonus(): number {
    return this.isPerfectStage && this.isPlayerOnInk ? RELIEF : 0;
  }

  override destroy(): void {
    // Takes the bonus back only if it is on at the moment.
    if (this.isPlayerOnInk) this.playerRef?.setAttackSpeedBonus(0);
  }

  private isOnInk(who: Place): boolean {
    return this.blots.some((blot) => distanceBetween(blot, who) < INK.RADIUS);
  }

  private hasWalked(): boolean {
    const { worldX, worldY } = this.petFollower;
    // The larger of the two axes counts, not the straight line: 4 across and 4 down is still 4, so
    // no drip, though the way is about 5.7.
    return Math.max(Math.abs(worldX - this.last.worldX), Math.abs(worldY - this.last.worldY)) > INK.STEP;
  }

  private drip(): void {
    this.inkMs = INK.EVERY_MS;
    const { worldX, worldY } = this.petFollower;
    // Copies the numbers, since the follower itself moves on.
    this.last = { worldX, worldY };
    const look = { turn: anyAngle(), width: between(36, 44) };
    // `slice(-29)` keeps the newest 29, and the new blot makes 30 at most. It goes last to keep
    // the order by age.
    this.blots = [...this.blots.slice(1 - INK.MOST), { worldX, worldY, leftMs: INK.LIFE_MS, ...look }];
  }

  /** A grown-up signs its ink. */
  private drawCross(sheet: ShapeLayer, x: number, y: number, { worldX, worldY, leftMs }: Blot): void {
    const [atX, atY, alpha] = [x + worldX, y + worldY, 0.6 * Math.min(1, leftMs / INK.FADE_MS)];
    sheet.line(atX - 8, atY, atX + 8, atY, 2, GOLD, alpha);
    sheet.line(atX, atY - 8, atX, atY + 8, 2, GOLD, alpha);
  }

  private draw(sheet: ShapeLayer, x: number, y: number): void {
    const [ink, shine] = this.isPerfectStage ? [0x7a5a10, GOLD] : [0x222b4a, 0x9fb8e0];
    const paint = (color: number, alpha: number, rim: number) => {
      let before: Blot | undefined;
      for (const blot of this.blots) {
        const [atX, atY] = [x + blot.worldX, y + blot.worldY];
        // Full strength until 2000 ms are left, then fading evenly: half of it at 1000 ms.
        const shown = alpha * Math.min(1, blot.leftMs / INK.FADE_MS);
        // A fresh blot starts at 0.3 of its width and is full after 175 ms, as 0.3 + 175 / 250 =
        // 1.
        const width = blot.width * Math.min(1, 0.3 + (INK.LIFE_MS - blot.leftMs) / 250);
        sheet.stamp("disc", atX, atY, width + rim, color, shown, 0, 0.85 * width + rim);
        sheet.stamp(
          "dot",
          atX + 28 * Math.cos(blot.turn),
          atY + 24 * Math.sin(blot.turn),
          7 + rim,
          color,
          shown,
        );
        // A larger gap, as after a sudden jump of the pet, stays open instead of being bridged by
        // a long bar.
        if (before && distanceBetween(before, blot) < INK.STROKE)
          sheet.line(x + before.worldX, y + before.worldY, atX, atY, 18 + rim, color, shown);
        before = blot;
      }
    };
    // The moon lies on the wet edges. All of it comes first, so that the trail reads as one stroke.
    paint(shine, 0.5, 4);
    paint(ink, 1, 0);
    if (this.isPerfectStage) for (const blot of this.blots) this.drawCross(sheet, x, y, blot);
    if (!this.isPlayerOnInk) return;
    const { worldX, worldY } = this.scene.player;
    sheet.stamp("glow", x + worldX, y + worldY + 22, 90, shine, 0.8, 0, 40);
  }
}
