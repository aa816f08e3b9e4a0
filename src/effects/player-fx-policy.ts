import type Phaser from "phaser";
import { gameState } from "../core/state/game-state";

/** Set while something registered is being drawn: what lies inside it is as faint already. */
let isInside = false;

let registered = new WeakSet<Phaser.GameObjects.GameObject>();

/** While a blow is announced so much of them is left: what hurts next is seen first. */
const BESIDE_DANGER = 0.4;
/** A shot is small: so much is left while one is near the hero. */
export const BESIDE_SHOT = 0.6;
/** From full to that, and back. */
const FADE_MS = { OUT: 120, BACK: 400 };
/** What is to be left of them, as far as anybody has said in this frame. */
let wanted = 1;
/** The same of the last frame, which they are on their way to. */
let goal = 1;
let presence = 1;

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

  /** 1 for strong, 0.4 for light, 0 for off, and less while they give way. */
  static getAlpha(): number {
    return presence * gameState.getPlayerFxAlpha();
  }

  /** Whoever draws a danger on the screen says so, in each frame of it. */
  static giveWay(left = BESIDE_DANGER): void {
    wanted = Math.min(wanted, left);
  }

  /** What is left of the player's effects and numbers beside a danger, whatever the choice. */
  static get presence(): number {
    return presence;
  }

  /** A blow is announced, or was a moment ago. */
  static get isBesideDanger(): boolean {
    return Math.min(goal, presence) < BESIDE_SHOT;
  }

  /** Once a frame. */
  static update(elapsedMs: number): void {
    const step = (1 - BESIDE_DANGER) * elapsedMs;
    [goal, wanted] = [wanted, 1];
    if (presence > goal) presence = Math.max(goal, presence - step / FADE_MS.OUT);
    else presence = Math.min(goal, presence + step / FADE_MS.BACK);
  }

  /** For effects that would rather not be made than be drawn invisibly. */
  static shouldRender(): boolean {
    return gameState.playerFxIntensity !== "off";
  }
}
