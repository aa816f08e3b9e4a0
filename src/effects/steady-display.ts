import Phaser from "phaser";
import { LAYER } from "../combat/layers";
import { steadyCamera } from "../core/screen/density";

/**
 * A blow shakes the field, never the display: what lies above this object is drawn without the shake, so that bars and
 * buttons stay where eye and thumb have left them.
 */
export class SteadyDisplay extends Phaser.GameObjects.Image {
  constructor(scene: Phaser.Scene) {
    super(scene, 0, 0, "__DEFAULT");
    scene.add.existing(this.setDepth(LAYER.STEADY));
  }

  override willRender(camera: Phaser.Cameras.Scene2D.Camera): boolean {
    return camera.shakeEffect.isRunning;
  }

  /** The engine calls this for each drawn frame, without `this`. */
  protected renderWebGL(
    _renderer: Phaser.Renderer.WebGL.WebGLRenderer,
    _display: SteadyDisplay,
    context: Phaser.Renderer.WebGL.DrawingContext,
  ): void {
    steadyCamera(context.camera as Phaser.Cameras.Scene2D.Camera);
  }

  protected renderCanvas(): void {}
}
