import type Phaser from "phaser";
import { addLatePicture } from "../ui/late-picture";
import type { ImmortalId } from "./immortal-catalogue";

/** An immortal's portrait, `side` logical pixels wide and high. It shows as soon as it has been loaded. */
export const addPortrait = (
  scene: Phaser.Scene,
  id: ImmortalId,
  x: number,
  y: number,
  side: number,
): Phaser.GameObjects.Image => addLatePicture(scene, `immortals/${id}`, x, y, side);
