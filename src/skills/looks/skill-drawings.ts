import type { BattleScene } from "../../battle/battle-scene";
import { LAYER } from "../../combat/layers";
import { easeOutSoftly } from "../../core/easing";
import { PlayerFxPolicy } from "../../effects/player-fx-policy";
import { ShapeLayer } from "../../effects/shape-layer";

/** On the ground under everybody's feet, over the fight, or as light that adds up over the one and under the other. */
export type DrawingLayer = "ground" | "above" | "light";

/** Draws one frame of a picture: `progress` runs from 0 to 1, (x, y) is its place on the screen by now. */
export type Draw = (layer: ShapeLayer, x: number, y: number, progress: number) => void;

interface Place {
  readonly worldX: number;
  readonly worldY: number;
}

interface Drawing {
  readonly at: Place;
  lifeMs: number;
  readonly draw: Draw;
  readonly layer: ShapeLayer;
  ageMs: number;
}

/**
 * Short pictures. Each is a function that draws itself anew in every frame, at its place in the world, until its time
 * is up. All of them together are three objects on the screen, however many there are.
 */
export class FieldDrawings {
  private readonly drawings: Drawing[] = [];

  constructor(
    /** For what is drawn in every frame without an end: put it down after `update`, which wipes the sheets. */
    readonly layers: Readonly<Record<DrawingLayer, ShapeLayer>>,
  ) {}

  /** At a place in the world. What it returns takes the picture away early. */
  add(x: number, y: number, lifeMs: number, draw: Draw, layer: DrawingLayer = "above"): () => void {
    return this.follow({ worldX: x, worldY: y }, lifeMs, draw, layer);
  }

  /** Wherever somebody goes: for the player. An enemy may die and stand up again elsewhere. */
  follow(at: Place, lifeMs: number, draw: Draw, layer: DrawingLayer = "above"): () => void {
    const drawing: Drawing = { at, lifeMs, draw, layer: this.layers[layer], ageMs: 0 };
    this.drawings.push(drawing);
    return () => {
      drawing.lifeMs = 0;
    };
  }

  /** A ring that grows, or shrinks, and fades. */
  addRing(
    x: number,
    y: number,
    fromRadius: number,
    toRadius: number,
    color: number,
    lifeMs = 300,
    width = 3,
  ): void {
    this.add(x, y, lifeMs, (layer, atX, atY, progress) => {
      const eased = easeOutSoftly(progress);
      layer.ring(atX, atY, fromRadius + (toRadius - fromRadius) * eased, width, color, 1 - eased);
    });
  }

  drawAll(elapsedMs: number, cameraX: number, cameraY: number): void {
    let kept = 0;
    for (const drawing of this.drawings) {
      drawing.ageMs += elapsedMs;
      if (drawing.ageMs >= drawing.lifeMs) continue;
      this.drawings[kept++] = drawing;
      const { at, draw, layer, ageMs, lifeMs } = drawing;
      draw(layer, at.worldX - cameraX, at.worldY - cameraY, ageMs / lifeMs);
    }
    this.drawings.length = kept;
  }

  forget(): void {
    this.drawings.length = 0;
  }
}

/** The pictures of the player's own skills, which follow the choice of how strong they show. */
export class SkillDrawings extends FieldDrawings {
  /**
   * On the same sheets, but always in full: whatever isn't the player's own skill or hit, and what circles the player,
   * who steers by it.
   */
  readonly others: FieldDrawings;

  constructor(scene: BattleScene) {
    const add = (depth: number) => new ShapeLayer(scene, depth);
    super({
      ground: add(LAYER.SKILL_GROUND),
      above: add(LAYER.SKILLS),
      light: add(LAYER.SKILL_LIGHT).setBlendMode("ADD"),
    });
    this.others = new FieldDrawings(this.layers);
  }

  /** Until they are drawn again. */
  wipe(): void {
    for (const layer of Object.values(this.layers)) layer.clear();
  }

  update(elapsedMs: number, cameraX: number, cameraY: number): void {
    this.wipe();
    this.drawAll(elapsedMs, cameraX, cameraY);
    for (const layer of Object.values(this.layers)) layer.dim(PlayerFxPolicy.getAlpha);
    this.others.drawAll(elapsedMs, cameraX, cameraY);
  }

  destroy(): void {
    this.forget();
    this.others.forget();
    for (const layer of Object.values(this.layers)) layer.destroy();
  }
}
