import type Phaser from "phaser";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { type Stage, startStage } from "../../test/stage";
import { BattleClock } from "../battle/battle-clock";
import type { BattleScene } from "../battle/battle-scene";
import { LAYER } from "../combat/layers";
import { takenPlaces } from "../combat/words/places";
import { GameConfig } from "../core/config";
import { getLogicalView, setLogicalZoom, shakeCamera } from "../core/screen/density";
import { paintOnce } from "../core/screen/painted-texture";
import { gameState } from "../core/state/game-state";
import { hapticService } from "../platform/haptic-service";
import { addFieldShape } from "../ui/field-shapes";
import { AdvancedParticleSystem } from "./advanced-particle-system";
import { AmbientParticleSystem } from "./ambient-particle-system";
import { BurstParticles } from "./burst-particles";
import { CameraEffects } from "./camera-effects";
import { COMBO_BOX } from "./combo-counter";
import { HitFeedbackSystem } from "./hit-feedback-system";
import { HitStrokes } from "./hit-strokes";
import { PlayerFxPolicy } from "./player-fx-policy";
import { Pseudo3DRenderer } from "./pseudo-3d-renderer";
import { ShapeDrawer } from "./shape-drawer";
import { ShapeLayer } from "./shape-layer";
import { SkillEffectSequencer } from "./skill-effect-sequencer";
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

/** Plays on and tells how `look` changes from frame to frame, for so long. */
async function watch<T>(ms: number, look: () => T): Promise<T[]> {
  const seen: T[] = [];
  for (let time = 0; time < ms; time += 1000 / 60) {
    stage.run();
    scene.clock.update(1000 / 60);
    // What follows a step waits for it.
    await Promise.resolve();
    await new Promise((done) => setTimeout(done));
    seen.push(look());
  }
  return seen;
}

test.each<[string, (camera: CameraEffects) => unknown, closest: number, end: [number, number, number]]>([
  ["impactZoom", (camera) => camera.impactZoom(1.2, 300), 1.2, [1, MIDDLE.x, MIDDLE.y]],
  ["focusZoom", (camera) => camera.focusZoom(100, 300, 1.5, 200), 1.5, [1.5, 100, 300]],
  ["setTrackTarget", (camera) => camera.setTrackTarget({ x: 100, y: 300 }, 0.5), 1, [1, 100, 300]],
  [
    "stopPulseZoom",
    (camera) => {
      camera.pulseZoom(0.9, 1.1, 200);
      scene.time.delayedCall(400, () => void camera.stopPulseZoom(100));
    },
    1.1,
    [1, MIDDLE.x, MIDDLE.y],
  ],
])("the view after %s", async (_, begin, closest, end) => {
  const camera = new CameraEffects(scene);
  begin(camera);
  const views = await watch(1500, () => {
    camera.update();
    return getLogicalView(scene.cameras.main);
  });
  expect(Math.max(...views.map(({ zoom }) => zoom))).toBeCloseTo(closest, 1);
  const { zoom, x, y } = views.at(-1)!;
  expect([zoom, x, y].map((value) => Math.round(value * 10) / 10)).toEqual(end);
  camera.destroy();
});

test.each<[string, (camera: CameraEffects) => unknown, slowest: number]>([
  ["slowMotion", (camera) => camera.slowMotion(0.3, 200, 100, 100), 0.3],
  ["timeFreeze", (camera) => camera.timeFreeze(200), 0],
  ["hitStop", (camera) => camera.hitStop(50), 0.1],
  [
    "slowMotion while off",
    (camera) => {
      camera.setEnabled(false);
      return camera.slowMotion();
    },
    1,
  ],
])("time gets its pace back after %s, also when the battle ends meanwhile", async (_, begin, slowest) => {
  const camera = new CameraEffects(scene);
  begin(camera);
  const speeds = await watch(700, () => scene.clock.speed);
  expect(Math.min(...speeds)).toBeCloseTo(slowest);
  expect(speeds.at(-1)).toBe(1);
  begin(camera);
  await watch(30, () => {});
  camera.destroy();
  expect(scene.clock.speed).toBe(1);
});

test("a stream throws one particle after the other until it's ended", () => {
  const effects = new VisualEffectsSystem(scene);
  const bursts = vi.spyOn(BurstParticles.prototype, "burst");
  const end = effects.createEmitter(50, 60, { color: 0xff0000, frequency: 50 });
  play(200, effects);
  end();
  play(200, effects);
  expect(bursts.mock.calls.map(([x, y, { quantity }]) => [x, y, quantity])).toEqual(
    Array.from({ length: 5 }, () => [50, 60, 1]),
  );
  bursts.mockRestore();
  effects.destroy();
});

test("particles leave in an even ring or within their cone", () => {
  const particles = new AdvancedParticleSystem(scene);
  const emit = vi.spyOn(particles, "emit");
  const angles = () => emit.mock.calls.splice(0).map(([, , way]) => Math.atan2(way!.vy!, way!.vx!));
  particles.burst(0, 0, 4);
  expect(angles().map((angle) => Math.round((2 * angle) / Math.PI))).toEqual([0, 1, 2, -1]);
  particles.coneBurst(0, 0, 30, 1, 0.5, 1, 2);
  expect(Math.max(...angles().map((angle) => Math.abs(angle - 1)))).toBeLessThanOrEqual(0.25);
  particles.destroy();
});

test("motes that were cleared stay away until they are called back", () => {
  const motes = new AmbientParticleSystem(scene, "rain");
  const stamp = vi.spyOn(ShapeLayer.prototype, "stamp");
  const areSeen = () => {
    stamp.mockClear();
    for (let frame = 0; frame < 30; frame++) motes.update(0, 0);
    return stamp.mock.calls.length > 0;
  };
  const seen = [areSeen()];
  motes.clear();
  expect(motes.particleCount).toBe(0);
  motes.setConfig("snow");
  seen.push(areSeen());
  motes.setActive(true);
  seen.push(areSeen());
  expect(seen).toEqual([true, false, true]);
  stamp.mockRestore();
  motes.destroy();
});

test("a shape has a texture for each size and colour, and its painter takes all of them away", () => {
  const shapes = new ShapeDrawer(scene);
  const keys = [
    shapes.generateShapeTexture("star"),
    shapes.generateShapeTexture("star", 32),
    shapes.generateShapeTexture("star", 16, 0xff0000),
  ].map(({ key }) => key);
  expect(keys).toEqual(["particle_star_16", "particle_star_32", "particle_star_16_ff0000"]);
  const beside = paintOnce(scene, "beside", 8, 8, 1, () => {});
  shapes.destroy();
  expect(keys.some((key) => scene.textures.exists(key))).toBe(false);
  expect(beside.source[0]?.glTexture?.webGLTexture).toBeTruthy();
});

test("a sequence can do anything at its place, too", async () => {
  const camera = new CameraEffects(scene);
  const sequencer = new SkillEffectSequencer(scene, camera);
  const callback = vi.fn();
  const step = { type: "custom", delay: 50, duration: 0 } as const;
  const steps = [
    { ...step, config: { callback } },
    { ...step, config: { callback, x: 7 } },
  ];
  const isOver = sequencer.play({ steps }, 30, 40);
  for (let frame = 0; frame < 20; frame++) sequencer.update(10);
  await isOver;
  expect(callback.mock.calls).toEqual([
    [30, 40],
    [7, 40],
  ]);
  sequencer.destroy();
  camera.destroy();
});

test("where the ground has depth, who stands further down is larger and lies over the others", () => {
  const ground = new Pseudo3DRenderer(scene, "fanren", 0, 0);
  const places = [0, GameConfig.GAME_HEIGHT].map((screenY) => ({
    gameObject: addFieldShape(scene, "disc", 0, screenY, 20).setScale(1),
    screenY,
    baseDepth: 100,
  }));
  const sizes = () => {
    ground.updateEntities(places);
    return places.map(({ gameObject: { depth, scale } }) => [depth, scale]);
  };
  expect(sizes()).toEqual([
    [0, 1],
    [0, 1],
  ]);
  ground.setRealm("huashen", 0, 0);
  expect(sizes()).toEqual([
    [100, 0.8],
    [110, 1.2],
  ]);
  const shadow = ground.shadows.createShadow();
  ground.shadows.updateShadow(shadow, 16);
  expect([shadow.y, shadow.alpha, shadow.displayWidth]).toEqual([16, 0.3, 0.95 * 32]);
  ground.destroy();
});

test("an effect that the policy has forgotten shows whatever the player chooses", async () => {
  PlayerFxPolicy.register(addFieldShape(scene, "pixel", 50, 50, 40));
  gameState.setPlayerFxIntensity("off");
  expect(await brightness(50, 50)).toBeLessThan(20);
  PlayerFxPolicy.clear();
  expect(await brightness(50, 50)).toBeGreaterThan(200);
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
  // Words keep off it.
  expect(takenPlaces().has(COMBO_BOX)).toBe(true);
  play(2100, feedback);
  expect([feedback.getComboCount(), hit()]).toEqual([0, 1]);
  // A blow that falls into the old count's fading doesn't keep it on the screen.
  play(400, feedback);
  expect(takenPlaces().has(COMBO_BOX)).toBe(false);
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
