import Phaser from "phaser";
import { LAYER } from "../combat/layers";
import { isRestless, steadyCamera } from "../core/screen/density";

/**
 * A blow shakes the field or brings it closer, never the display: what lies above this object is drawn as ever, so that
 * bars and buttons stay where eye and thumb have left them.
 */
export class SteadyDisplay extends Phaser.GameObjects.Image {
  constructor(scene: Phaser.Scene) {
    super(scene, 0, 0, "__DEFAULT");
    scene.add.existing(this.setDepth(LAYER.STEADY));
  }

  override willRender(camera: Phaser.Cameras.Scene2D.Camera): boolean {
    return isRestless(camera);
  }

  /** The engine calls this for each drawn frame, without `this`. */
  protected renderWebGL(
    _renderer: Phaser.Renderer.WebGL.WebGLRenderer,
    _display: SteadyDisplay,
    context: Phaser.Renderer.WebGL.DrawingContext,
  ): void {
    steadyCamera(context.camera as Phaser.Cameras.Scene2D.Camera);
  }
}
