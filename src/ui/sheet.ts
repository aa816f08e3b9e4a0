import Phaser from "phaser";

type Frame = Phaser.Textures.Frame;
type BatchHandler = Phaser.Renderer.WebGL.RenderNodes.BatchHandlerQuad;

const view = new Phaser.GameObjects.Components.TransformMatrix();
const own = new Phaser.GameObjects.Components.TransformMatrix();
const corners = new Float32Array(8);
/** Four colours, and four more that only other ways of tinting use; these say in their highest byte which way it is. */
const tints = new Uint32Array(8);
const FILLED = Phaser.TintModes.FILL << 24;
const options = {
  multiTexturing: true,
} as Phaser.Types.Renderer.WebGL.RenderNodes.BatchHandlerQuadRenderOptions;

/** A colour with an opacity, as a corner takes it. */
export const tintOf = (color: number, alpha: number): number =>
  ((Math.max(0, Math.min(255, alpha * 255)) << 24) | color) >>> 0;

const fade = (tint: number, alpha: number): number =>
  alpha === 1 ? tint : (((tint >>> 24) * alpha) << 24) | (tint & 0xffffff);

/** Several pictures that are one object on the screen: the engine takes much longer for a container of images. */
export class Sheet extends Phaser.GameObjects.Image {
  private frames: Frame[] = [];
  protected corners = new Float32Array(8 * 8);
  protected tints = new Uint32Array(4 * 8);
  private count = 0;
  /** How strongly the first pictures show, and how many those are. */
  private dimmed = { count: 0, strength: () => 1 };
  /** From which picture to which only the shape counts, in the colour of its tint. */
  private filled = { from: 0, to: 0 };

  clear(): this {
    this.count = this.dimmed.count = this.filled.to = 0;
    return this;
  }

  /** What is laid on the sheet by `draw` shows as a shape of one colour. */
  fill(draw: () => void): void {
    const from = this.count;
    draw();
    this.filled = { from, to: this.count };
  }

  /** What lies on the sheet by now shows as strongly as this says while it is drawn; what comes later shows in full. */
  dim(strength: () => number): void {
    this.dimmed = { count: this.count, strength };
  }

  /** A picture with its upper left corner at (x, y). */
  protected lay(frame: Frame, x: number, y: number, width: number, height: number, tint: number): void {
    const at = this.take(frame, tint, tint);
    this.corner(at, x, y);
    this.corner(at + 2, x, y + height);
    this.corner(at + 4, x + width, y + height);
    this.corner(at + 6, x + width, y);
  }

  /** Room for one more picture: its left side has one tint, its right side another. */
  protected take(frame: Frame, left: number, right: number): number {
    const index = this.count++;
    if (index * 4 === this.tints.length) this.grow();
    this.frames[index] = frame;
    this.tints[index * 4] = left;
    this.tints[index * 4 + 1] = left;
    this.tints[index * 4 + 2] = right;
    this.tints[index * 4 + 3] = right;
    return index * 8;
  }

  protected corner(at: number, x: number, y: number): void {
    this.corners[at] = x;
    this.corners[at + 1] = y;
  }

  private grow(): void {
    const { corners, tints } = this;
    this.corners = new Float32Array(corners.length * 2);
    this.corners.set(corners);
    this.tints = new Uint32Array(tints.length * 2);
    this.tints.set(tints);
  }

  /** An empty sheet is no reason to end a batch. */
  override willRender(camera: Phaser.Cameras.Scene2D.Camera): boolean {
    return this.count > 0 && super.willRender(camera);
  }

  /** The engine calls this for each drawn frame, without `this`. */
  protected renderWebGL(
    _renderer: Phaser.Renderer.WebGL.WebGLRenderer,
    layer: Sheet,
    context: Phaser.Renderer.WebGL.DrawingContext,
    parent?: Phaser.GameObjects.Components.TransformMatrix,
  ): void {
    const camera = context.camera as Phaser.Cameras.Scene2D.Camera;
    view.copyWithScrollFactorFrom(
      camera.getViewMatrix(!context.useCanvas),
      camera.scrollX,
      camera.scrollY,
      layer.scrollFactorX,
      layer.scrollFactorY,
    );
    if (parent) view.multiply(parent);
    view.multiply(own.applyITRS(layer.x, layer.y, layer.rotation, layer.scaleX, layer.scaleY));

    const { a, b, c, d, e, f } = view;
    const { count, strength } = layer.dimmed;
    // A container lends its own opacity to the corners alone.
    const full = layer.alphaTopLeft;
    const dimmedAlpha = full * strength();
    const { from, to } = layer.filled;
    const { frames, corners: laid, tints: colors } = layer;
    const { BatchHandler: handler } = layer.defaultRenderNodes as { BatchHandler: BatchHandler };
    // Written out: a full field has two thousand pictures in each frame.
    for (let i = dimmedAlpha === 0 ? count : 0; i < layer.count; i++) {
      const mode = i >= from && i < to ? FILLED : 0;
      if (tints[4] !== mode) tints.fill(mode, 4);
      const at = i * 8;
      for (let k = 0; k < 8; k += 2) {
        const x = laid[at + k]!;
        const y = laid[at + k + 1]!;
        corners[k] = x * a + y * c + e;
        corners[k + 1] = x * b + y * d + f;
      }
      const alpha = i < count ? dimmedAlpha : full;
      const first = i * 4;
      // The batch takes the upper right corner's tint before the lower right one's.
      tints[0] = fade(colors[first]!, alpha);
      tints[1] = fade(colors[first + 1]!, alpha);
      tints[2] = fade(colors[first + 3]!, alpha);
      tints[3] = fade(colors[first + 2]!, alpha);
      const frame = frames[i]!;
      handler.batchQuad(context, frame.source.glTexture!, corners, frame, tints, options);
    }
  }
}
