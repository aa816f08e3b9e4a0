/** The last thing that a lost battle shows. */
import type Phaser from "phaser";
import { LAYER } from "../../combat/layers";
import { SFX_KEYS } from "../../core/audio/audio-assets";
import { audioSystem } from "../../core/audio/audio-system";
import { GameConfig } from "../../core/config";
import { type TextParams, translate, type UiKey } from "../../core/locale";
import { randomBetween } from "../../core/random";
import { setLogicalZoom } from "../../core/screen/density";
import { buildTextStyle, FONT_SIZES, type TextStyle } from "../../core/screen/theme";
import { fitText } from "../../ui/fit-text";
import type { BattleScene } from "../battle-scene";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;

/** By the interface's time: the battle's own stands still by now, so that nothing left behind strikes on. */
export function later(scene: BattleScene, delayMs: number, act: () => void): void {
  // The counter moves nothing; only its end counts. It has no target of its own here, so killing
  // the tweens of some object, as the father's farewell does, never cancels a pending step.
  scene.tweens.addCounter({ from: 0, to: 1, duration: delayMs, onComplete: act });
}

/** A centred line, `below` the middle of the screen; one that is too wide shrinks to fit. */
export function addCentredLine(
  scene: BattleScene,
  key: UiKey,
  below: number,
  style: TextStyle,
  depth: number = LAYER.DEFEAT,
  params?: TextParams,
): Phaser.GameObjects.Text {
  const label = scene.add
    .text(
      WIDTH / 2,
      HEIGHT / 2 + below,
      translate(key, params),
      buildTextStyle({ align: "center", ...style }),
    )
    .setOrigin(0.5)
    .setDepth(depth);
  // The label is centred, so this keeps 15 units free on either side.
  return fitText(label, WIDTH - 30);
}

/**
 * Starts at the top left corner and covers the whole logical screen. Things of equal depth are
 * drawn in the order they were added, so the veil has to come before the words that lie on it.
 */
export function addVeil(
  scene: BattleScene,
  color: number,
  alpha: number,
  depth: number = LAYER.DEFEAT,
): Phaser.GameObjects.Rectangle {
  return scene.add.rectangle(0, 0, WIDTH, HEIGHT, color, alpha).setOrigin(0).setDepth(depth);
}

/** Shakes a thing sideways; `swings` there and back. */
export function shakeSideways(
  scene: BattleScene,
  target: Phaser.GameObjects.Text | Phaser.GameObjects.Image,
  reach: number,
  swings: number,
): void {
  // Kept because the tween moves x at once, and the resting place could not be told from it later.
  const x = target.x;
  scene.tweens.add({
    targets: target,
    x: { from: x - reach, to: x + reach },
    duration: 50,
    yoyo: true,
    repeat: swings,
    // Each run ends where it began, at x - reach, so without this the thing would stay off centre.
    // `repeat` counts the runs after the first: with 5 swings there are six runs of 100 ms, 600 ms
    // in all.
    onComplete: () => target.setX(x),
  });
}

export function showDeathScreen(scene: BattleScene, onDone: () => void): void {
  audioSystem.playSFXIfExists(SFX_KEYS.explosion);
  // The fall has drawn the view in to 1.5. Its counter ends after 400 ms and this screen comes
  // after 600, so nothing changes the zoom again. Left closer, the camera would cut off the edges
  // of the veil.
  setLogicalZoom(scene.cameras.main, 1);
  addVeil(scene, 0x220000, 1);
  const streaks = scene.add.graphics().setDepth(LAYER.DEFEAT).fillStyle(0x440000, 0.8);
  for (let i = 0; i < 10; i++) {
    const width = randomBetween(5, 20);
    // Each ends in a drop; its upper end lies beyond the screen's edge.
    const length = width + randomBetween(50, 200);
    // The radius is half the width, so both ends are round. With a width of 10 and 100 added, the
    // streak runs from -10 to 100: the upper rounding stays hidden and 100 units are seen.
    streaks.fillRoundedRect(randomBetween(0, WIDTH), -width, width, length, width / 2);
  }
  const title = addCentredLine(scene, "battle.deathText", -30, {
    fontSize: "48px",
    fontStyle: "bold",
    color: "#FF0000",
    stroke: "#000000",
    strokeThickness: 6,
  });
  shakeSideways(scene, title, 5, 5);
  addCentredLine(scene, "battle.deathSubtitle", 40, {
    fontSize: FONT_SIZES.MD_LG,
    color: "#AA0000",
    stroke: "#000000",
    strokeThickness: 2,
  });
  // Nothing is taken down here: `onDone` ends the battle, which fades out and starts another
  // scene.
  later(scene, 1500, onDone);
}

/** Time ran out while the boss still stood. */
export function showTimeUp(scene: BattleScene, isClose: boolean, onDone: () => void): void {
  addVeil(scene, 0x1a1000, 0.9);
  const title = addCentredLine(scene, isClose ? "battle.closeDefeatTitle" : "result.timeoutTitle", -30, {
    fontSize: "42px",
    fontStyle: "bold",
    color: "#FF9944",
    stroke: "#000000",
    strokeThickness: 5,
  });
  // Fitting may already have changed the scale, so the tween returns to this value and not to 1.
  // From a fitted 0.8 the title would grow from 0.4 back to 0.8.
  const scale = title.scale;
  title.setScale(scale / 2).setAlpha(0);
  scene.tweens.add({ targets: title, scale, alpha: 1, duration: 400, ease: "Back.easeOut" });
  const words = isClose ? "battle.closeDefeatSubtitle" : "result.timeoutSubtitle";
  const subtitle = addCentredLine(scene, words, 40, {
    fontSize: FONT_SIZES.MD,
    color: "#CC8833",
    stroke: "#000000",
    strokeThickness: 2,
  }).setAlpha(0);
  // Comes in from 300 to 600 ms, while the title is settling. That leaves 1400 ms to read both
  // before `onDone`.
  scene.tweens.add({ targets: subtitle, alpha: 1, duration: 300, delay: 300 });
  later(scene, 2000, onDone);
}
