import type Phaser from "phaser";
import { GameConfig } from "../core/config";
import { addFieldShape } from "../ui/field-shapes";
import type { RealmGround } from "./ground-catalogue";

export interface DepthEntity {
  readonly gameObject: { setDepth(depth: number): unknown; setScale?(scale: number): unknown };
  readonly screenY: number;
  readonly baseDepth: number;
}

/** Whoever stands lower on the screen stands nearer: in front, and a little larger. */
export function sortByDepth(entities: readonly DepthEntity[], scale: RealmGround["depthScale"]): void {
  if (!scale) return;
  const [min, max] = scale;
  for (const { gameObject, screenY, baseDepth } of entities) {
    const share = screenY / GameConfig.GAME_HEIGHT;
    gameObject.setDepth(baseDepth + share * 10);
    gameObject.setScale?.(min + (max - min) * Math.max(0, Math.min(1, share)));
  }
}

/** A soft shadow to lie under an actor of this size, in the actor's own container. */
export function addActorShadow(
  scene: Phaser.Scene,
  { alpha, offsetY, width, height }: RealmGround["shadow"],
  size: number,
): Phaser.GameObjects.Image {
  return addFieldShape(
    scene,
    "glow",
    0,
    offsetY,
    2 * size * width,
    0x000000,
    alpha,
    2 * size * height,
  ).setDepth(-1);
}
