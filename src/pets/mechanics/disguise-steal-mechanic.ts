import type { Enemy } from "../../battle/enemies/enemy";
import { nearestOf } from "../../combat/target";
import { easeOut } from "../../core/easing";
import { anyAngle, between } from "../../effects/flicker";
import type { PetStage } from "../pet-types";
import { distanceBetween, PetMechanicHandler } from "./pet-mechanic-handler";

/** So long it shows itself before it hides, at first and whenever it has been found out. */
const SEEN_MS = 5000;
/** A blow at an enemy so near to it gives it away, and so far it reaches into pockets. */
const REACH = 80;
const HIDDEN_ALPHA = 0.3;
const LOOT = { PER_SECOND: 0.05, MOST: 0.5, MOST_OF_PERFECT: 0.55 };
const SMOKE = { RADIUS: 100, BLIND_MS: 2000 };
const ARMOUR: Readonly<Record<PetStage, number>> = { baby: 0.2, growth: 0.3, perfect: 0.4 };
/** Of seeing it steal, in each sixtieth of a second. */
const GLINT_CHANCE = 0.02;

/** Hides among the enemies and empties their pockets, until a blow beside it gives it away. */
export class DisguiseStealMechanic extends PetMechanicHandler {
  private isHiding = false;
  private seenMs = SEEN_MS;
  private loot = 0;
  private hasThrownSmoke = false;

  override update(elapsedMs: number, enemies: readonly Enemy[]): void {
    this.seenMs -= elapsedMs;
    if (this.hasThrownSmoke) {
      this.hasThrownSmoke = false;
      for (const enemy of enemies)
        if (enemy.isAlive && distanceBetween(enemy, this.petFollower) < SMOKE.RADIUS)
          enemy.applyBlind(SMOKE.BLIND_MS);
    }
    if (!this.isHiding) {
      if (this.seenMs <= 0) this.hide();
      return;
    }
    const most = this.isPerfectStage ? LOOT.MOST_OF_PERFECT : LOOT.MOST;
    this.loot = Math.min(most, this.loot + (LOOT.PER_SECOND * elapsedMs) / 1000);
    const isGlinting = between(0, 1) < 1 - (1 - GLINT_CHANCE) ** ((elapsedMs * 60) / 1000);
    const victim = isGlinting && nearestOf(enemies, this.petFollower.worldX, this.petFollower.worldY, REACH);
    if (victim) this.showTheft(victim);
  }

  override onEnemyDamaged(enemy: Enemy): void {
    if (!this.isHiding || distanceBetween(enemy, this.petFollower) > REACH) return;
    this.isHiding = false;
    this.seenMs = SEEN_MS;
    this.hasThrownSmoke = true;
    this.petFollower.setAlpha(1);
    this.restoreDefence();
    this.showSmoke();
  }

  override get isInvisible(): boolean {
    return this.isHiding;
  }

  override getDropBonus(): number {
    return this.isHiding ? this.loot : 0;
  }

  private hide(): void {
    this.isHiding = true;
    this.loot = 0;
    this.petFollower.setAlpha(HIDDEN_ALPHA);
    this.playerRef?.setDamageReduction(ARMOUR[this.petFollower.getPetData().stage]);
  }

  private showSmoke(): void {
    const puffs = Array.from({ length: 12 }, () => ({
      angle: anyAngle(),
      reach: between(20, SMOKE.RADIUS - 15),
      width: between(34, 62),
    }));
    const { worldX, worldY } = this.petFollower;
    this.drawings.add(worldX, worldY, 1200, (sheet, x, y, progress) => {
      const way = easeOut(progress);
      for (const { angle, reach, width } of puffs)
        sheet.stamp(
          "glow",
          x + Math.cos(angle) * reach * way,
          y + Math.sin(angle) * reach * way,
          width * (1 + way),
          0xaaaaaa,
          0.7 * (1 - progress),
        );
    });
  }

  /** A coin on its way to the thief. */
  private showTheft({ worldX, worldY }: Enemy): void {
    const { petFollower } = this;
    this.drawings.add(worldX, worldY, 500, (sheet, x, y, progress) => {
      const atX = x + (petFollower.worldX - worldX) * progress;
      const atY = y + (petFollower.worldY - worldY) * progress - 18 * Math.sin(Math.PI * progress);
      sheet.stamp("glow", atX, atY, 22, 0xffd700, 0.7 * (1 - progress));
      sheet.stamp("dot", atX, atY, 7, 0xffe680, 1 - 0.6 * progress);
    });
  }
}
