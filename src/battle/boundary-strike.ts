/** Heaven's answer to whoever leaves the field. */

import type Phaser from "phaser";
import { completeSecret } from "../account/achievements/complete-secret";
import { hurt } from "../combat/health";
import { LAYER } from "../combat/layers";
import { GameConfig } from "../core/config";
import { random, randomBetween, randomInt } from "../core/random";
import { FONT_SIZES } from "../core/screen/theme";
import { gameState } from "../core/state/game-state";
import { line } from "../ui/shapes";
import type { BattleScene } from "./battle-scene";
import { addCentredLine, addVeil, later, shakeSideways } from "./ending/end-screens";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
const VIOLET = [180, 100, 255] as const;
/**
 * Y is the banner's resting centre, 80 pixels above the middle of the screen; SIDE is both its
 * width and its height.
 */
const BANNER = { Y: HEIGHT / 2 - 80, SIDE: 84 };
const WORDS_BELOW = -20;

/**
 * Each stage starts the next from its own delay: 300 ms of stillness, 400 ms of falling, 800 ms of
 * anger, 700 ms of lightning and 1500 ms of judgement. So the battle ends about 3.7 seconds after
 * this call, and a change to one delay moves everything behind it.
 */
export function playBoundaryStrike(scene: BattleScene): void {
  later(scene, 300, () => dropBanner(scene));
}

/**
 * The banner starts with its centre at -42, half its side above the screen, so that it drops in
 * from just out of sight. It stays up through the lightning, and throwLightning destroys it.
 */
function dropBanner(scene: BattleScene): void {
  const banner = scene.add
    .image(WIDTH / 2, -BANNER.SIDE / 2, "stranger_banner")
    .setDisplaySize(BANNER.SIDE, BANNER.SIDE)
    .setDepth(LAYER.DEFEAT);
  scene.tweens.add({
    targets: banner,
    y: BANNER.Y,
    duration: 400,
    ease: "Bounce.easeOut",
    // The anger waits for the end of the bounce, so the shaking doesn't begin while the fall is
    // still moving the banner.
    onComplete: () => {
      const anger = addCentredLine(scene, "battle.bannerAngry", WORDS_BELOW, {
        fontSize: FONT_SIZES.LG,
        fontStyle: "bold",
        color: "#FF4444",
        stroke: "#000000",
        strokeThickness: 4,
      });
      shakeSideways(scene, banner, 5, 8);
      shakeSideways(scene, anger, 5, 8);
      later(scene, 800, () => {
        anger.destroy();
        throwLightning(scene, banner);
      });
    },
  });
}

/**
 * One graphics object serves both strokes. It's cleared at 150 ms for a second, slanted stroke and
 * destroyed at 300 ms; the banner stands alone until 700 ms.
 */
function throwLightning(scene: BattleScene, banner: Phaser.GameObjects.Image): void {
  const bolt = scene.add.graphics().setDepth(LAYER.DEFEAT);
  const camera = scene.cameras.main;
  drawBolt(bolt, WIDTH / 2, WIDTH / 2);
  camera.flash(200, ...VIOLET);
  scene.visualEffects.shake("HEAVY");
  later(scene, 150, () => {
    bolt.clear();
    drawBolt(bolt, WIDTH / 2 + 15, WIDTH / 2 - 10);
    camera.flash(100, ...VIOLET);
  });
  later(scene, 300, () => bolt.destroy());
  later(scene, 700, () => {
    banner.destroy();
    showJudgement(scene);
  });
}

/** A jagged stroke from the sky to just below the middle, its glow, and three branches. */
function drawBolt(pen: Phaser.GameObjects.Graphics, fromX: number, toX: number): void {
  const steps = 12;
  const stepX = (toX - fromX) / steps;
  const stepY = (HEIGHT / 2 + 50) / steps;
  // A flat list of x and y in turn, as line takes it.
  const stroke = [fromX, 0];
  let wayX = fromX;
  // Each of the 11 inner points strays up to 20 pixels sideways from the last one, and the strays
  // add up.
  for (let i = 1; i < steps; i++) {
    wayX += stepX + 40 * (random() - 0.5);
    stroke.push(wayX, i * stepY);
  }
  // The last point is set outright, so the stroke ends at toX however far it has wandered.
  stroke.push(toX, steps * stepY);
  // The wide, faint glow goes down first, and the thin core is drawn over it.
  line(pen, stroke, 12, 0xa855f7, 0.4);
  line(pen, stroke, 4, 0xc084fc);
  for (let i = 0; i < 3; i++) {
    // A branch spans two steps, so a start of 10 ends at step 12, level with the tip of the
    // stroke.
    const start = randomInt(1, 10);
    const x = fromX + start * stepX + 30 * (random() - 0.5);
    const endX = x + 60 * (random() - 0.5);
    const middleX = (x + endX) / 2 + 15 * (random() - 0.5);
    line(pen, [x, start * stepY, middleX, (start + 1) * stepY, endX, (start + 2) * stepY], 2, 0xe9d5ff, 0.6);
  }
}

function showJudgement(scene: BattleScene): void {
  // The wound is as large as the player's full health, but the defeat doesn't depend on its
  // outcome: endBattle(false) follows in any case.
  hurt(gameState.battleState?.playerMaxHp ?? 0, "judgement");
  // The veil has to be added first: cracks and words share its layer, and Phaser draws equal
  // depths in the order they were added.
  addVeil(scene, 0x0d001a, 1, LAYER.JUDGEMENT);
  const cracks = scene.add.graphics().setDepth(LAYER.JUDGEMENT);
  for (let i = 0; i < 8; i++) {
    const x = randomBetween(0, WIDTH);
    const y = randomBetween(0, 0.3 * HEIGHT);
    line(cracks, [x, y, x + 30 * (random() - 0.5), y + randomBetween(20, 60)], 1, 0xc084fc, 0.5);
  }
  const title = addCentredLine(
    scene,
    "battle.bannerDeathText",
    -50,
    { fontSize: "48px", fontStyle: "bold", color: "#C084FC", stroke: "#000000", strokeThickness: 6 },
    LAYER.JUDGEMENT,
  );
  shakeSideways(scene, title, 5, 5);
  addCentredLine(
    scene,
    "battle.bannerDeathSubtitle",
    20,
    { fontSize: FONT_SIZES.MD_LG, color: "#A855F7", stroke: "#000000", strokeThickness: 2 },
    LAYER.JUDGEMENT,
  );
  addCentredLine(
    scene,
    "battle.bannerDeathNote",
    70,
    { fontSize: FONT_SIZES.SM, fontStyle: "italic", color: "#8B5CF6" },
    LAYER.JUDGEMENT,
  );
  completeSecret("boundary_death");
  later(scene, 1500, () => scene.endBattle(false));
}
