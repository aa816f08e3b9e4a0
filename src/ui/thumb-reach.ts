import Phaser from "phaser";
import { fingerWidth } from "../core/screen/density";
import { isReached } from "./limit-touches";

type Target = Phaser.GameObjects.GameObject & { getBounds(): Phaser.Geom.Rectangle };

/** What takes clicks in each scene. */
const targets = new WeakMap<Phaser.Input.InputPlugin, Set<Target>>();

function isShown(target: Target, camera: Phaser.Cameras.Scene2D.Camera): boolean {
  let part: Phaser.GameObjects.GameObject | null = target;
  while (part?.willRender(camera)) part = part.parentContainer;
  return part === null && target.input?.enabled === true;
}

/** How far a finger is from a target; infinitely when it doesn't cover any of it. */
function distance(bounds: Phaser.Geom.Rectangle, x: number, y: number, finger: number): number {
  const dx = Math.max(bounds.left - x, x - bounds.right, 0);
  const dy = Math.max(bounds.top - y, y - bounds.bottom, 0);
  const isCovered =
    dx <= Math.max(0, (finger - bounds.width) / 2) && dy <= Math.max(0, (finger - bounds.height) / 2);
  return isCovered ? Math.hypot(dx, dy) : Number.POSITIVE_INFINITY;
}

/** The target that a finger beside it means. Whoever touches another one means that, unless the small one lies on it. */
function findNear(
  input: Phaser.Input.InputPlugin,
  pointer: Phaser.Input.Pointer,
  touched: readonly Phaser.GameObjects.GameObject[],
): Target | undefined {
  const known = targets.get(input)!;
  const { worldX: x, worldY: y, camera } = pointer;
  if (!camera) return undefined;
  const finger = fingerWidth(input.scene);
  const top = input.sortGameObjects([...touched], pointer)[0];
  const ground = known.has(top as Target) ? (top as Target).getBounds() : undefined;
  let nearest: Target | undefined;
  let least = Number.POSITIVE_INFINITY;
  for (const target of known) {
    if (target === top || !isShown(target, camera) || !isReached(target, x, y)) continue;
    const bounds = target.getBounds();
    const way = distance(bounds, x, y, finger);
    if (way === 0 || way >= least) continue;
    if (ground && !Phaser.Geom.Rectangle.ContainsRect(ground, bounds)) continue;
    if (top && input.sortGameObjects([top, target], pointer)[0] === top) continue;
    nearest = target;
    least = way;
  }
  return nearest;
}

/**
 * Lets a finger that comes down just beside a small target reach it. The game is drawn smaller on a small phone, and
 * fingers aren't: whatever its size on the screen, a target has at least a finger's width.
 */
export function reachByThumb(target: Phaser.GameObjects.GameObject): void {
  if (!("getBounds" in target)) return;
  const { input } = target.scene;
  const known = targets.get(input) ?? new Set();
  known.add(target as Target);
  target.once(Phaser.GameObjects.Events.DESTROY, () => known.delete(target as Target));
  if (targets.has(input)) return;
  targets.set(input, known);
  const hitTest = input.hitTestPointer.bind(input);
  input.hitTestPointer = (pointer) => {
    const touched = hitTest(pointer);
    const near = findNear(input, pointer, touched);
    return near ? [near] : touched;
  };
}
