/*
 * Turns low life into a short shelter: `update` forms the cocoon once HP falls under the
 * threshold, then runs `shelter` until the time is up and `burst` strikes the enemies near.
 * `cocoonMs` is the state behind it: above 0 it blocks the player's attacks, keeps the drawing on
 * and sends `update` down the other branch. Invulnerability is switched on in `form` and has to be
 * switched off again by `burst` or, when the mechanic ends early, by `destroy`.
 */
import type { Enemy } from "../../battle/enemies/enemy";
import { easeOut } from "../../core/easing";
import { translate } from "../../core/locale";
import { anyAngle, around, between } from "../../effects/flicker";
import type { ShapeLayer } from "../../effects/shape-layer";
import { distanceBetween, PetMechanicHandler } from "./pet-mechanic-handler";

/** Below this share of life the cocoon forms. */
const NEED = 0.3;
/** From one cocoon's beginning to the next. */
const EVERY_MS = 30_000;
const HEAL_MS = 1000;
/**
 * `HEAL` is a share of max HP for each heal, not for the whole cocoon. In frames of 20 ms the
 * heals fall in frames 1 and 51 of 100, so a master with 1000 max HP gets 50 twice.
 */
const YOUNG = { MS: 2000, HEAL: 0.05, RADIUS: 100 };
const PERFECT = { MS: 3000, HEAL: 0.08, RADIUS: 150 };
const BURST = { PUSH: 25, FREEZE_MS: 1000 };
const ICE = 0x88ccff;
const FROST = 0xddf4ff;
const DROP = 0x88ddff;

/** Wraps its master in ice when life runs short: nobody gets in, and no blow gets out. */
export class IceCocoonMechanic extends PetMechanicHandler {
  /**
   * Initialisers run after `super`, so the pet's stage can be read here. It is read once: a later
   * change of stage doesn't reach this object.
   */
  private readonly nature = this.isPerfectStage ? PERFECT : YOUNG;
  private waitMs = 0;
  /** What is left of the cocoon. */
  private cocoonMs = 0;
  private healMs = 0;

  constructor(...args: ConstructorParameters<typeof PetMechanicHandler>) {
    super(...args);
    this.drawAlways((sheet, x, y) => {
      const { worldX, worldY } = this.scene.player;
      if (this.isAttackDisabled()) this.drawCocoon(sheet, x + worldX, y + worldY);
    });
  }

  override update(elapsedMs: number, enemies: readonly Enemy[]): void {
    // Counted before the branch, so it also runs inside the cocoon: when one of 2000 ms ends,
    // about 28 s are left.
    this.waitMs -= elapsedMs;
    if (this.isAttackDisabled()) this.shelter(elapsedMs, enemies);
    else if (this.waitMs <= 0 && this.isNeeded()) this.form();
  }

  override isAttackDisabled(): boolean {
    return this.cocoonMs > 0;
  }

  override destroy(): void {
    // Asked first, so that invulnerability which this cocoon didn't give isn't taken away.
    if (this.isAttackDisabled()) this.playerRef?.setInvulnerable(false);
  }

  private isNeeded(): boolean {
    const { playerRef } = this;
    // Of 1000 max HP, 299 is low enough and 300 isn't. At 0 the master has fallen, and no cocoon
    // forms.
    return (
      playerRef !== undefined && playerRef.getHp() > 0 && playerRef.getHp() < NEED * playerRef.getMaxHp()
    );
  }

  private form(): void {
    this.cocoonMs = this.nature.MS;
    this.waitMs = EVERY_MS;
    // Zero brings the first heal with the next update instead of a second later.
    this.healMs = 0;
    this.playerRef?.setInvulnerable(true);
    this.scene.words.announce("cocoon", {
      title: translate("pets.ice_cocoon_active"),
      isTrue: () => this.isAttackDisabled(),
    });
  }

  private shelter(elapsedMs: number, enemies: readonly Enemy[]): void {
    this.cocoonMs -= elapsedMs;
    this.healMs -= elapsedMs;
    if (this.healMs <= 0) {
      this.healMs = HEAL_MS;
      this.playerRef?.heal(Math.floor(this.nature.HEAL * this.playerRef.getMaxHp()));
      this.showDrop();
    }
    // `cocoonMs` is 0 or less by now, so attacks count as enabled again while the burst strikes.
    if (this.cocoonMs <= 0) this.burst(enemies);
  }

  /** What heals rises over their head. */
  private showDrop(): void {
    // Rolled once, outside the callback; inside it the drop would jump sideways from frame to
    // frame.
    const aside = around(10);
    this.drawings.follow(this.scene.player, 600, (sheet, x, y, progress) => {
      const top = y - 46 - 20 * progress;
      sheet.stamp("glow", x + aside, top, 26, DROP, 0.7 * (1 - progress));
      sheet.stamp("disc", x + aside, top, 10, DROP, 0.9 * (1 - progress), 0, 13);
    });
  }

  private burst(enemies: readonly Enemy[]): void {
    const { playerRef, nature } = this;
    if (!playerRef) return;
    playerRef.setInvulnerable(false);
    const { x, y } = playerRef.getPosition();
    const centre = { worldX: x, worldY: y };
    this.showBurst(x, y);
    for (const enemy of enemies) {
      if (!enemy.isAlive || distanceBetween(enemy, centre) >= nature.RADIUS) continue;
      // `strike` is true for a kill, so the freeze is for survivors alone.
      if (!this.strike(enemy, playerRef.getAttack(), BURST.PUSH, "ice", centre))
        enemy.applyFreeze(BURST.FREEZE_MS);
    }
  }

  private drawCocoon(sheet: ShapeLayer, x: number, y: number): void {
    const age = this.nature.MS - this.cocoonMs;
    // Full size after 150 ms, then a swell of 4% either way. At 75 ms it is about half grown.
    const size = Math.min(1, age / 150) * (1 + 0.04 * Math.sin(0.005 * age));
    sheet.stamp("glow", x, y - 6, 130 * size, ICE, 0.6);
    sheet.stamp("disc", x, y - 6, 64 * size, ICE, 0.3, 0, 88 * size);
    for (let side = 0; side < 6; side++) {
      const [from, to] = [(side * Math.PI) / 3, ((side + 1) * Math.PI) / 3];
      // Angles start at the top and go clockwise, because x takes the sine and y the negative
      // cosine.
      const corner = (angle: number): [number, number] => [
        x + 34 * size * Math.sin(angle),
        y - 6 - 46 * size * Math.cos(angle),
      ];
      sheet.line(...corner(from), ...corner(to), 4, FROST, 0.95);
      sheet.line(x, y - 6, ...corner(from), 1, FROST, 0.15, 0.6);
    }
  }

  private showBurst(worldX: number, worldY: number): void {
    const { RADIUS } = this.nature;
    // Sixteen shards stand 22.5° apart, and the extra 0.3 rad is about 17°, so they spread
    // unevenly without overtaking a neighbour.
    const shards = Array.from({ length: 16 }, (_, i) => ({
      angle: (i / 16) * 2 * Math.PI + between(0, 0.3),
      reach: between(0.5, 1) * RADIUS,
      width: between(6, 12),
      turn: anyAngle(),
    }));
    this.drawings.add(worldX, worldY, 650, (sheet, x, y, progress) => {
      const way = easeOut(progress);
      sheet.stamp("glow", x, y, 60 + 2 * RADIUS * way, 0xffffff, 0.7 * (1 - progress) ** 2);
      sheet.ring(x, y, RADIUS * way, 4, ICE, 1 - progress);
      for (const { angle, reach, width, turn } of shards) {
        const [atX, atY] = [x + Math.cos(angle) * reach * way, y + Math.sin(angle) * reach * way];
        sheet.stamp("diamond", atX, atY, width, FROST, 1 - progress, turn + 3 * progress, 2 * width);
      }
    });
  }
}
