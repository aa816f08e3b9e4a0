/**
 * Everything that the screen's density touches. The game thinks in 390 by 844 logical pixels; the canvas has
 * `density()` times as many, and each camera magnifies by that much about its upper left corner. Read pointers
 * by `worldX` and `worldY`, and sizes from `GameConfig`, never from the camera or the scale manager.
 */
import Phaser from "phaser";
import { GameConfig } from "../config";
import { QUALITY_TIERS } from "../performance/quality-tiers";
import { deviceFacts, deviceTier } from "./device";

export { setTextureScale } from "./texture-scale";

let ratio: number | undefined;

/** Canvas pixels for each logical pixel. */
export function density(): number {
  ratio ??= Math.max(1, Math.min(deviceFacts().pixelRatio || 2, QUALITY_TIERS[deviceTier()].maxDensity));
  return ratio;
}

export function setDensity(next: number): void {
  ratio = next;
}

/** Has a camera show the logical screen. Runs by itself for each scene's main camera. */
function fitCamera(camera: Phaser.Cameras.Scene2D.Camera): void {
  camera.setOrigin(0, 0).setZoom(density()).setScroll(0, 0);
}

/** Magnifies the whole scene with (x, y) in the middle of the screen; 1 is the normal view. */
export function setLogicalZoom(
  camera: Phaser.Cameras.Scene2D.Camera,
  zoom: number,
  x = GameConfig.GAME_WIDTH / 2,
  y = GameConfig.GAME_HEIGHT / 2,
): void {
  camera.setZoom(density() * zoom);
  camera.setScroll(x - GameConfig.GAME_WIDTH / 2 / zoom, y - GameConfig.GAME_HEIGHT / 2 / zoom);
}

/** What the camera shows: the place in the middle of the screen, and how large. */
export function getLogicalView(camera: Phaser.Cameras.Scene2D.Camera): {
  zoom: number;
  x: number;
  y: number;
} {
  const zoom = getLogicalZoom(camera);
  const { GAME_WIDTH, GAME_HEIGHT } = GameConfig;
  return {
    zoom,
    x: camera.scrollX + GAME_WIDTH / 2 / zoom,
    y: camera.scrollY + GAME_HEIGHT / 2 / zoom,
  };
}

export const getLogicalZoom = (camera: Phaser.Cameras.Scene2D.Camera): number => camera.zoom / density();

/**
 * Where a finger is on the logical screen, whatever the camera magnifies meanwhile. For a control that follows the
 * finger itself; what lies under the finger is at its `worldX` and `worldY`.
 */
export function screenPoint(pointer: { x: number; y: number }): { x: number; y: number } {
  return { x: pointer.x / density(), y: pointer.y / density() };
}

/** The same for a touch as the page tells it, which may lie beside the picture. */
export function pagePoint(
  scene: Phaser.Scene,
  { pageX, pageY }: { pageX: number; pageY: number },
): { x: number; y: number } {
  return screenPoint(scene.scale.transformXY(pageX, pageY, { x: 0, y: 0 }));
}

/** 44 pixels of the page: a fingertip, and the least that it should have to hit. */
const FINGER = 44;

/** A finger's width in logical pixels: more than 44 where the game is drawn smaller to fit the page. */
export const fingerWidth = (scene: Phaser.Scene): number => (FINGER * scene.scale.displayScale.x) / density();

/** Shakes the view, unless a stronger shake is running. By so much of the screen's size, times the zoom. */
function startShake(
  camera: Phaser.Cameras.Scene2D.Camera,
  durationMs: number,
  x: number,
  y: number,
  onUpdate?: (camera: unknown, progress: number) => void,
): boolean {
  const { isRunning, intensity } = camera.shakeEffect;
  const reachOf = (shareX: number, shareY: number) =>
    Math.hypot(shareX * GameConfig.GAME_WIDTH, shareY * GameConfig.GAME_HEIGHT);
  if (isRunning && reachOf(intensity.x, intensity.y) > reachOf(x, y)) return false;
  camera.shake(durationMs, new Phaser.Math.Vector2(x, y), true, onUpdate);
  return true;
}

/** A shake whose intensity means the same at every density (the engine multiplies it by the zoom). */
export function shakeCamera(
  camera: Phaser.Cameras.Scene2D.Camera,
  durationMs: number,
  intensity: number,
): void {
  startShake(camera, durationMs, intensity / density(), intensity / density());
}

/** A shake that begins with so many logical pixels at most, each way, and calms down. False when a stronger one runs. */
export function shakeByPixels(
  camera: Phaser.Cameras.Scene2D.Camera,
  durationMs: number,
  x: number,
  y: number,
  onEnd?: () => void,
): boolean {
  const { GAME_WIDTH, GAME_HEIGHT } = GameConfig;
  const [shareX, shareY] = [x / GAME_WIDTH / density(), y / GAME_HEIGHT / density()];
  return startShake(camera, durationMs, shareX, shareY, (_camera, progress) => {
    camera.shakeEffect.intensity.set(shareX, shareY).scale(1 - progress);
    if (progress === 1) onEnd?.();
  });
}

/** Whether the view is shaken or magnified. */
export const isRestless = (camera: Phaser.Cameras.Scene2D.Camera): boolean =>
  camera.shakeEffect.isRunning || camera.zoom !== density();

/** Whatever is drawn from now on in this frame stands still, also while the view shakes or comes closer. */
export function steadyCamera(camera: Phaser.Cameras.Scene2D.Camera): void {
  const matrix = camera.getViewMatrix(true);
  matrix.applyITRS(0, 0, 0, density(), density());
  camera.matrixExternal.multiply(matrix, camera.matrixCombined);
}

/**
 * A container that shows its children only inside a rectangle of the screen. It takes logical pixels; its own
 * position moves the children, not the window.
 */
export function addClipped(
  scene: Phaser.Scene,
  window: { x: number; y: number; width: number; height: number },
  children: Phaser.GameObjects.GameObject[] = [],
): Phaser.GameObjects.Container {
  const r = density();
  return scene.add.customcontext(0, 0, children, (context: Phaser.Renderer.WebGL.DrawingContext) => {
    context.setScissorBox(window.x * r, window.y * r, window.width * r, window.height * r);
  });
}

/** Fits the main camera of every scene each time the scene starts. */
export class DensityPlugin extends Phaser.Plugins.ScenePlugin {
  override boot(): void {
    this.systems?.events.on(Phaser.Scenes.Events.START, () => {
      if (this.scene) fitCamera(this.scene.cameras.main);
    });
  }
}
