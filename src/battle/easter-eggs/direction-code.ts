/*
 * Turns joystick pushes and arrow keys into one common row of steps and compares its end with a
 * fixed code. Keys arrive as events, while the joystick is read in `update`; both end in `push`.
 * The first success changes the joystick and completes the secret, later ones only light the
 * ground.
 */
import { completeSecret } from "../../account/achievements/complete-secret";
import type { BattleScene } from "../battle-scene";
import { BattleSecret } from "./battle-secret";
import { drawCrossPad } from "./cross-pad";
import { lightGround } from "./secret-looks";

type Direction = "up" | "down" | "left" | "right";

const CODE: readonly Direction[] = ["up", "up", "down", "down", "left", "right", "left", "right"];
const KEYS: Readonly<Partial<Record<string, Direction>>> = {
  ArrowUp: "up",
  ArrowDown: "down",
  ArrowLeft: "left",
  ArrowRight: "right",
};
/** The thumb has to mean it. */
const PUSHED = 0.5;
/**
 * After a step the joystick isn't read for this long, so a wobbling thumb doesn't add steps.
 */
const PAUSE_MS = 200;

function directionOf({ x, y }: { x: number; y: number }): Direction | undefined {
  if (Math.abs(x) < PUSHED && Math.abs(y) < PUSHED) return undefined;
  // A tie counts as vertical: (0.6, -0.6) is "up".
  if (Math.abs(y) >= Math.abs(x)) return y < 0 ? "up" : "down";
  return x < 0 ? "left" : "right";
}

/** Eight directions in a row, by thumb or arrow keys, give the joystick an old look. Steering goes on meanwhile. */
export class DirectionCodeEasterEgg extends BattleSecret {
  private steps: Direction[] = [];
  private last: Direction | undefined;
  private pauseMs = 0;
  private isKnown = false;

  constructor(scene: BattleScene) {
    super(scene);
    scene.input.keyboard?.on("keydown", ({ key, repeat }: KeyboardEvent) => {
      const direction = KEYS[key];
      // A key held down sends repeats, which would otherwise count as further steps.
      if (direction && !repeat) this.push(direction);
    });
  }

  override update(ms: number): void {
    this.pauseMs -= ms;
    if (this.pauseMs > 0) return;
    const direction = directionOf(this.scene.controls.joystick);
    if (direction && direction !== this.last) {
      this.push(direction);
      this.pauseMs = PAUSE_MS;
    }
    // The middle is remembered as undefined, which lets the same direction count again.
    this.last = direction;
  }

  private push(direction: Direction): void {
    // Wrong steps at the front simply drop out, so nobody has to start over.
    this.steps = [...this.steps, direction].slice(-CODE.length);
    if (this.steps.join() !== CODE.join()) return;
    this.steps = [];
    const { scene } = this;
    lightGround(scene, 0xffd700, 0.6, 800);
    if (this.isKnown) return;
    this.isKnown = true;
    scene.controls.dress(drawCrossPad);
    completeSecret("easter_konami");
  }
}
