import type Phaser from "phaser";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { type Stage, startStage } from "../../test/stage";
import { BattleClock } from "../battle/battle-clock";
import type { BattleScene } from "../battle/battle-scene";
import { LAYER } from "../combat/layers";
import { GameConfig } from "../core/config";
import { setLogicalZoom, shakeCamera } from "../core/screen/density";
import { gameState } from "../core/state/game-state";
import { hapticService } from "../platform/haptic-service";
import { addFieldShape } from "../ui/field-shapes";
import { CameraEffects } from "./camera-effects";
import { HitFeedbackSystem } from "./hit-feedback-system";
import { HitStrokes } from "./hit-strokes";
import { PlayerFxPolicy } from "./player-fx-policy";
import { Pseudo3DRenderer } from "./pseudo-3d-renderer";
import { ShapeLayer } from "./shape-layer";
import { SteadyDisplay } from "./steady-display";
import { VisualEffectsSystem } from "./visual-effects-system";

const MIDDLE = { x: GameConfig.GAME_WIDTH / 2, y: GameConfig.GAME_HEIGHT / 2 };

let stage: Stage;
let scene: BattleScene;

beforeEach(async () => {
  stage = await startStage();
  scene = stage.scene as BattleScene;
  Object.assign(scene, {
    cameraX: 0,
    cameraY: 0,
    worldTweens: { paused: false },
    words: { isFree: () => true },
  });
  scene.clock = new BattleClock(scene);
});
afterEach(() => {
  gameState.setPlayerFxIntensity("strong");
  stage.destroy();
});

/** How bright the next picture is at a place, from 0 to 255. */
const brightness = (x: number, y: number): Promise<number> =>
  new Promise((done) => {
    const { renderer } = stage.game as unknown as { renderer: Phaser.Renderer.WebGL.WebGLRenderer };
    renderer.snapshotPixel(x, y, (color) => done((color as Phaser.Display.Color).v * 255));
  });

/** Lets so much time of a battle pass, in frames. */
function play(ms: number, ...systems: { update(ms: number): void }[]): void {
  for (let time = 0; time < ms; time += 10) for (const part of [scene.clock, ...systems]) part.update(10);
}

test("an effect shows by its own fade times the player's choice, also after it was off", async () => {
  const box = scene.add.container(0, 0, [addFieldShape(scene, "pixel", 50, 50, 40)]);
  PlayerFxPolicy.register(box).setAlpha(0.5);
  const seen: number[] = [];
  for (const intensity of ["strong", "light", "off", "strong"] as const) {
    gameState.setPlayerFxIntensity(intensity);
    if (intensity === "off") box.setAlpha(1);
    seen.push(Math.round((await brightness(50, 50)) / 10));
  }
  // The empty screen has a brightness of 10.
  expect(seen).toEqual([13, 6, 1, 26]);
});

test("of a sheet, only what was put down before it was dimmed follows the player's choice", async () => {
  const sheet = new ShapeLayer(scene, 1);
  sheet.stamp("pixel", 50, 50, 40, 0xffffff);
  sheet.dim(PlayerFxPolicy.getAlpha);
  sheet.stamp("pixel", 150, 50, 40, 0xffffff);
  gameState.setPlayerFxIntensity("off");
  expect([(await brightness(50, 50)) > 200, (await brightness(150, 50)) > 200]).toEqual([false, true]);
});

test("the light stands on the player in the first picture", async () => {
  const ground = new Pseudo3DRenderer(scene, "huashen", 0x0a0a0a, 0x252535);
  const [lit, dark] = [await brightness(MIDDLE.x + 8, MIDDLE.y + 8), await brightness(8, 8)];
  expect(lit).toBeGreaterThan(dark + 25);
  ground.destroy();
  expect(scene.children.length).toBe(0);
});

test("a shake moves the view and leaves it in place", () => {
  const effects = new VisualEffectsSystem(scene);
  const { matrixCombined, shakeEffect } = scene.cameras.main as Phaser.Cameras.Scene2D.Camera & {
    matrixCombined: Phaser.GameObjects.Components.TransformMatrix;
  };
  effects.shake("EXPLOSION");
  stage.run(50);
  expect(Math.abs(matrixCombined.tx) + Math.abs(matrixCombined.ty)).toBeGreaterThan(0);
  // The stronger one wins, wherever the others come from.
  effects.shake("LIGHT");
  shakeCamera(scene.cameras.main, 100, 0.005);
  expect(shakeEffect.duration).toBe(400);
  shakeCamera(scene.cameras.main, 100, 0.1);
  expect(shakeEffect.duration).toBe(100);
  effects.destroy();
  stage.run(50);
  expect([matrixCombined.tx, matrixCombined.ty]).toEqual([0, 0]);
});

test.each([
  ["shake", () => shakeCamera(scene.cameras.main, 5000, 0.2)],
  ["zoom", () => setLogicalZoom(scene.cameras.main, 1.5)],
])("a %s moves the field, and the display stays where it is", async (_, begin) => {
  new SteadyDisplay(scene);
  addFieldShape(scene, "pixel", 100, 100, 8);
  addFieldShape(scene, "pixel", 200, 100, 8).setDepth(LAYER.HUD);
  begin();
  const seen: [field: boolean, display: boolean][] = [];
  for (let frame = 0; frame < 10; frame++)
    seen.push([(await brightness(100, 100)) > 200, (await brightness(200, 100)) > 200]);
  expect(seen.every(([field]) => field)).toBe(false);
  expect(seen.every(([, display]) => display)).toBe(true);
});

test("an effect of several steps ends with its scene", async () => {
  const effects = new CameraEffects(scene);
  const steps = vi.spyOn(scene.tweens, "addCounter");
  void effects.reviveEffect();
  const begun = steps.mock.calls.length;
  effects.destroy();
  await new Promise((done) => setTimeout(done));
  expect(steps).toHaveBeenCalledTimes(begun);
});

test("blows within two seconds of play make a combo, and a pause doesn't break it", () => {
  const feedback = new HitFeedbackSystem(scene);
  const hit = (type: "normal" | "poison" | "heal" = "normal") => {
    feedback.addDamageNumber(0, 0, 5, type);
    return feedback.getComboCount();
  };
  expect([hit(), hit("heal"), hit("poison")]).toEqual([1, 1, 2]);
  scene.clock.hold("pause");
  play(5000);
  scene.clock.release("pause");
  play(1900, feedback);
  expect(hit()).toBe(3);
  play(2100, feedback);
  expect([feedback.getComboCount(), hit()]).toEqual([0, 1]);
  feedback.destroy();
  expect(scene.children.length).toBe(0);
});

test("lightning is slowed once: whoever moves it gives it the battle's own time", () => {
  const feedback = new HitFeedbackSystem(scene);
  const strokes = vi.spyOn(HitStrokes.prototype, "update");
  scene.clock.slow("test", 0.5);
  feedback.update(8);
  expect(strokes.mock.lastCall?.[0]).toBe(8);
  feedback.destroy();
});

test("a critical hit slows the clock for a moment, one at a time, and never for good", () => {
  const feedback = new HitFeedbackSystem(scene);
  const critical = () => feedback.addDamageNumber(0, 0, 5, "crit");
  critical();
  expect(scene.time.timeScale).toBe(0.9);
  play(40, feedback);
  critical();
  play(20, feedback);
  expect(scene.time.timeScale).toBe(1);
  critical();
  feedback.destroy();
  expect(scene.time.timeScale).toBe(1);
});

test("however many hits are critical, the phone buzzes three times a second at most", () => {
  const feedback = new HitFeedbackSystem(scene);
  const buzz = vi.spyOn(hapticService, "trigger");
  for (let hits = 0; hits < 20; hits++) {
    feedback.addDamageNumber(0, 0, 5, "crit");
    play(50, feedback);
  }
  expect(buzz).toHaveBeenCalledTimes(3);
  feedback.destroy();
});
