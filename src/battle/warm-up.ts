import Phaser from "phaser";
import { awaitArrival } from "../core/screen/await-arrival";
import { buildTextStyle } from "../core/screen/theme";
import { nextTurn } from "../core/time";
import { ensureFlame } from "../effects/flame";
import { GroundInk } from "../effects/ground-ink";
import { TextureGenerator } from "../effects/texture-generator";
import { ensureEventStamps } from "../events/realm/looks/event-stamps";
import { ensurePoisonFog } from "../events/realm/looks/poison-fog";
import { ensureSkillStamps } from "../skills/looks/skill-stamps";
import { ensureFieldShapes } from "../ui/field-shapes";

const PAUSE_MS = 400;
const FAINT = 0.004;
/** In pixels, as words over a field have them. */
const FONTS = { SMALLEST: 10, LARGEST: 28 };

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
    scene.add.graphics().fillStyle(0, FAINT).fillRect(0, 0, 2, 2),
    addFiltered(scene),
  ];
  scene.time.delayedCall(PAUSE_MS / 2, () => {
    for (const asker of askers) asker.destroy();
  });
}

/** A font in a new size takes some milliseconds until its first word is measured. */
function measureFonts(fontStyle: string): void {
  for (let size = FONTS.SMALLEST; size <= FONTS.LARGEST; size++)
    buildTextStyle({ fontSize: `${size}px`, fontStyle });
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
  () => measureFonts(""),
  () => measureFonts("bold"),
  () => measureFonts("italic"),
];

/** What each running game still has to make. */
const unmade = new WeakMap<Phaser.Game, ((scene: Phaser.Scene) => void)[]>();

/** Paints for the first battle while the player looks at quiet screens, one thing at a time, so that the fight begins at once. */
export function warmUpBattle(game: Phaser.Game): void {
  const jobs = [...PAINTERS];
  unmade.set(game, jobs);
  let waitedMs = 0;
  game.events.on(Phaser.Core.Events.STEP, (_time: number, ms: number) => {
    if (jobs.length === 0) return;
    waitedMs += ms;
    const [scene] = game.scene.getScenes(true);
    if (waitedMs < PAUSE_MS || !scene) return;
    waitedMs = 0;
    jobs.shift()!(scene);
  });
}

/** For the battle's `preload`: for whoever was too quick, the rest is made before the field opens and not on it. */
export function finishWarmUp(scene: Phaser.Scene): void {
  const jobs = unmade.get(scene.game);
  if (!jobs?.length) return;
  const finish = async () => {
    while (jobs.length > 0) {
      await nextTurn();
      jobs.shift()?.(scene);
    }
  };
  awaitArrival(scene, "warm-up", finish());
}
