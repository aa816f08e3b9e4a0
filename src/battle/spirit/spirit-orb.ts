/*
 * Draws a spirit orb, lets it drift to a nearby player and reports when it has arrived. `reset`
 * readies a pooled orb for a new place and amount, `update` runs each frame until it returns true,
 * and `collect` then plays the end. The caller credits `restoreAmount`; the orb itself changes no
 * spirit.
 */
import { LAYER } from "../../combat/layers";
import { UI_COLORS } from "../../core/screen/theme";
import type { BattleScene } from "../battle-scene";
import { attract } from "../drops/attraction";
import { Orb } from "../drops/orb";

const SIZE = 12;
const COLLECT_RADIUS = 40;
const ATTRACTION = { reach: 80, startSpeed: 150, acceleration: 800 };

/** A drop of spirit that floats over the field until it is taken. */
export class SpiritOrb extends Orb {
  restoreAmount = 0;

  constructor(scene: BattleScene) {
    super(scene, LAYER.SPIRIT_ORBS);
  }

  reset(x: number, y: number, restoreAmount: number): void {
    this.lieAt(x, y, 0);
    this.draw();
    this.restoreAmount = restoreAmount;
  }

  private draw(): void {
    const color = UI_COLORS.BAR.SPIRIT;
    this.root.clear();
    // The glow's opacity swings between 0.3 and 0.8, about once in 1.26 seconds.
    this.root.stamp("glow", 0, 0, 6 * SIZE, color, 0.55 + 0.25 * Math.sin(0.005 * this.ageMs));
    this.root.stamp("disc", 0, 0, 2 * SIZE, color);
    this.root.stamp("thinRing", 0, 0, 2 * SIZE + 6, 0xf3e3ff, 0.8);
    this.root.stamp("disc", -3, -3, 10, 0xffffff, 0.6);
  }

  /** True when the player has it now. */
  update(elapsedMs: number, playerX: number, playerY: number, cameraX: number, cameraY: number): boolean {
    const distance = attract(this, playerX, playerY, elapsedMs, ATTRACTION);
    // Returns before any drawing, so a taken orb stays as last shown until `collect` bursts it.
    if (distance <= COLLECT_RADIUS) return true;
    this.ageMs += elapsedMs;
    const isFlying = this.speed > 0;
    // A lying orb bobs by up to 5 units. This shifts only the picture, not `worldY`, so the
    // distance to the player is unaffected.
    const float = isFlying ? 0 : 5 * Math.sin(0.003 * this.ageMs);
    this.draw();
    // A flying orb shrinks on its way: at a distance of 60 its scale is 60 / 80 = 0.75.
    this.root
      .setPosition(this.worldX - cameraX, this.worldY - cameraY + float)
      .setScale(isFlying ? Math.max(0.3, Math.min(1, distance / ATTRACTION.reach)) : 1);
    return false;
  }

  /** Bursts softly, then calls back. */
  collect(onDone: () => void): void {
    this.vanish(1.5, 200, onDone);
  }
}
