import type Phaser from "phaser";
import { LAYER } from "../../combat/layers";
import { ShapeLayer } from "../../effects/shape-layer";

/**
 * What a boss has set going on the field: a shot, a circle that fills, a beam, or only a moment to wait for. It
 * moves by the boss's time, waits whenever the boss isn't moved, and ends with it.
 */
export interface BossDeed {
  /** So many milliseconds later. False when it is over. */
  update(elapsedMs: number): boolean;
  /** Add (x, y) to places of the world: there they lie on the screen. */
  draw?(sheets: BossSheets, x: number, y: number): void;
  /** However it ended: takes away what it had beside its drawing. */
  end?(): void;
}

/** Where deeds are drawn anew in each frame. */
export interface BossSheets {
  /** Under everybody's feet. */
  readonly ground: ShapeLayer;
  /** Over the crowd, under the boss: what fills a place. */
  readonly below: ShapeLayer;
  /** Over the light of the player's own skills too: whoever can be hurt has to see by what. Only the player is higher. */
  readonly above: ShapeLayer;
  /** As `above`, but light that adds up. */
  readonly light: ShapeLayer;
}

/** Everything of a boss beside its body. */
export class BossField {
  private readonly sheets: BossSheets;
  private readonly deeds = new Set<BossDeed>();

  constructor(scene: Phaser.Scene) {
    this.sheets = {
      ground: new ShapeLayer(scene, LAYER.BOSS_GROUND),
      below: new ShapeLayer(scene, LAYER.BOSS_ZONES),
      above: new ShapeLayer(scene, LAYER.BOSS_BLOWS),
      light: new ShapeLayer(scene, LAYER.BOSS_LIGHT).setBlendMode("ADD"),
    };
  }

  add<Deed extends BossDeed>(deed: Deed): Deed {
    this.deeds.add(deed);
    return deed;
  }

  remove(deed: BossDeed): void {
    if (this.deeds.delete(deed)) deed.end?.();
  }

  /** Once, so much later, if the boss still lives. */
  after(delayMs: number, callback: () => void): void {
    let left = delayMs;
    this.add({
      update: (elapsedMs) => {
        left -= elapsedMs;
        if (left > 0) return true;
        callback();
        return false;
      },
    });
  }

  /** So many times, evenly: a slow frame makes up for the steps that it has lost. */
  repeat(stepMs: number, times: number, callback: (index: number) => void): void {
    let passed = 0;
    let index = 0;
    this.add({
      update: (elapsedMs) => {
        passed += elapsedMs;
        while (index < times && passed >= stepMs * (index + 1)) callback(index++);
        return index < times;
      },
    });
  }

  /** Draws something for a while; `progress` runs from 0 to 1. */
  show(
    lifeMs: number,
    draw: (sheets: BossSheets, x: number, y: number, progress: number, ageMs: number) => void,
  ): BossDeed {
    let age = 0;
    return this.add({
      update: (elapsedMs) => {
        age += elapsedMs;
        return age < lifeMs;
      },
      draw: (sheets, x, y) => draw(sheets, x, y, Math.min(1, age / lifeMs), age),
    });
  }

  update(elapsedMs: number): void {
    // What a deed begins, begins with the next frame; and a deed may end everything.
    for (const deed of [...this.deeds])
      if (this.deeds.has(deed) && !deed.update(elapsedMs)) this.remove(deed);
  }

  draw(cameraX: number, cameraY: number): void {
    const { sheets } = this;
    for (const sheet of Object.values(sheets)) sheet.clear();
    for (const deed of this.deeds) deed.draw?.(sheets, -cameraX, -cameraY);
  }

  clear(): void {
    for (const deed of this.deeds) this.remove(deed);
    for (const sheet of Object.values(this.sheets)) sheet.clear();
  }

  destroy(): void {
    this.clear();
    for (const sheet of Object.values(this.sheets)) sheet.destroy();
  }
}
