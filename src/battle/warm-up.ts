import type Phaser from "phaser";
import { GroundInk } from "../effects/ground-ink";
import { TextureGenerator } from "../effects/texture-generator";
import { ensureSkillStamps } from "../skills/looks/skill-stamps";
import { ensureFieldShapes } from "../ui/field-shapes";

/** The sheets that take longest to paint. Each is painted once; a battle paints what is still missing. */
const PAINTERS: readonly ((scene: Phaser.Scene) => void)[] = [
  (scene) => new GroundInk(scene),
  ensureSkillStamps,
  ensureFieldShapes,
  (scene) => TextureGenerator.generateAll(scene),
];
const PAUSE_MS = 400;

/** Paints for the first battle while the player looks at a quiet screen, so that the fight begins at once. */
export function warmUpBattle(scene: Phaser.Scene): void {
  PAINTERS.forEach((paint, index) => {
    scene.time.delayedCall(PAUSE_MS * (index + 1), () => paint(scene));
  });
}
