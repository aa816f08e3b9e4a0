import type Phaser from "phaser";
import { ensureFlame } from "../effects/flame";
import { GroundInk } from "../effects/ground-ink";
import { TextureGenerator } from "../effects/texture-generator";
import { ensureEventStamps } from "../events/realm/looks/event-stamps";
import { ensurePoisonFog } from "../events/realm/looks/poison-fog";
import { ensureSkillStamps } from "../skills/looks/skill-stamps";
import { ensureFieldShapes } from "../ui/field-shapes";

const PAUSE_MS = 400;
const FAINT = 0.004;

/** The inner demon turns all colours round in the thick of a fight. */
function addFiltered(scene: Phaser.Scene): Phaser.GameObjects.Image {
  const image = scene.add.image(0, 0, "__WHITE").setAlpha(FAINT).enableFilters();
  image.filters?.internal.addColorMatrix().colorMatrix.negative();
  return image;
}

/**
 * The engine builds a shader when something first asks for it, which holds up a screen in the middle. A fade needs one,
 * a round shape another, a waving cloth a third, changed colours one more: here each is shown for a moment, too faint to be seen.
 */
function buildShaders(scene: Phaser.Scene): void {
  const askers = [
    scene.add.rectangle(0, 0, 2, 2, 0, FAINT),
    scene.add.circle(0, 0, 2, 0, FAINT),
    scene.add
      .rope(0, 0, "__WHITE", undefined, [
        { x: 0, y: 0 },
        { x: 2, y: 0 },
      ])
      .setAlphas(FAINT),
    addFiltered(scene),
  ];
  scene.time.delayedCall(PAUSE_MS / 2, () => {
    for (const asker of askers) asker.destroy();
  });
}

/** The sheets that take longest to paint. Each is painted once; a battle paints what is still missing. */
const PAINTERS: readonly ((scene: Phaser.Scene) => void)[] = [
  buildShaders,
  (scene) => new GroundInk(scene, "pavement"),
  (scene) => new GroundInk(scene, "earth"),
  ensureSkillStamps,
  ensureFlame,
  ensureEventStamps,
  ensurePoisonFog,
  ensureFieldShapes,
  (scene) => TextureGenerator.generateAll(scene),
];

/** Paints for the first battle while the player looks at a quiet screen, so that the fight begins at once. */
export function warmUpBattle(scene: Phaser.Scene): void {
  PAINTERS.forEach((paint, index) => {
    scene.time.delayedCall(PAUSE_MS * (index + 1), () => paint(scene));
  });
}
