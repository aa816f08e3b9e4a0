import type Phaser from "phaser";
import { gameState } from "../core/state/game-state";

/** Set while something registered is being drawn: what lies inside it is as faint already. */
let isInside = false;

let registered = new WeakSet<Phaser.GameObjects.GameObject>();

const drawFainter: Phaser.Types.GameObjects.RenderWebGLStep = (
  renderer,
  object,
  context,
  parentMatrix,
  step = 0,
  displayList,
  index,
) => {
  const effect = object as Phaser.GameObjects.GameObject & { alpha?: number };
  const drawOn = () =>
    effect.renderWebGLStep(renderer, effect, context, parentMatrix, step + 1, displayList, index);
  const intensity = isInside || !registered.has(effect) ? 1 : PlayerFxPolicy.getAlpha();
  if (intensity === 0) return;
  if (intensity === 1 || effect.alpha === undefined) {
    drawOn();
    return;
  }
  const fade = effect.alpha;
  isInside = true;
  effect.alpha = fade * intensity;
  drawOn();
  effect.alpha = fade;
  isInside = false;
};

/**
 * How strongly the player's own effects show, by the choice in the pause panel. It acts while they are drawn: an
 * effect keeps its own alpha to fade in and out with, and a change of the choice shows at once in both directions.
 */
export class PlayerFxPolicy {
  static register<T extends Phaser.GameObjects.GameObject>(effect: T): T {
    registered.add(effect);
    effect.addRenderStep(drawFainter, 0);
    return effect;
  }

  /** What was registered up to now no longer follows the choice. */
  static clear(): void {
    registered = new WeakSet();
  }

  /** 1 for strong, 0.4 for light, 0 for off. */
  static getAlpha(): number {
    return gameState.getPlayerFxAlpha();
  }

  /** For effects that would rather not be made than be drawn invisibly. */
  static shouldRender(): boolean {
    return gameState.playerFxIntensity !== "off";
  }
}
