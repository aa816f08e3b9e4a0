import type Phaser from "phaser";

type Container = Phaser.GameObjects.Container;
/** Takes the place of the touch on the logical screen. */
type Allows = (x: number, y: number) => boolean;

const limits = new WeakMap<Container, Allows>();
const prepared = new WeakSet<Phaser.Input.InputPlugin>();

/** Whether all that the object lies in lets a touch at this place through. */
export function isReached(object: Phaser.GameObjects.GameObject, x: number, y: number): boolean {
  for (let parent = object.parentContainer; parent; parent = parent.parentContainer) {
    if (limits.get(parent)?.(x, y) === false) return false;
  }
  return true;
}

/**
 * Lets touches reach what lies in a container only where and while `allows` says so. The engine knows no such
 * limit: it touches what a scissor has cut away, and what a closing panel still shows.
 */
export function limitTouches(container: Container, allows: Allows): void {
  limits.set(container, allows);
  const { input } = container.scene;
  if (prepared.has(input)) return;
  prepared.add(input);
  const hitTest = input.hitTestPointer.bind(input);
  input.hitTestPointer = (pointer) =>
    hitTest(pointer).filter((object) => isReached(object, pointer.worldX, pointer.worldY));
}
