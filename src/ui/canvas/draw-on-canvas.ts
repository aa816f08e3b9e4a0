import Phaser from "phaser";
import { GameConfig } from "../../core/config";
import { setDensity } from "../../core/screen/density";
import { deviceFacts, setDevice } from "../../core/screen/device";
import { Brush, Surface } from "./brush";

const { Graphics, Shape } = Phaser.GameObjects;
const { RenderNodes } = Phaser.Renderer.WebGL;
const { TextureSource } = Phaser.Textures;

type Camera = Phaser.Cameras.Scene2D.Camera;
type GameObject = Phaser.GameObjects.GameObject;
type Source = Phaser.Textures.TextureSource;
type Matrix = Phaser.GameObjects.Components.TransformMatrix;
/** What the engine's types leave out. */
type Renderer = Phaser.Renderer.Canvas.CanvasRenderer & {
  blendModes: GlobalCompositeOperation[];
  renderNodes: unknown;
  deleteTexture(): void;
};

/** The engine's own nodes that work without a graphics chip: they only reckon where something lies. */
const RECKONERS = ["SubmitterQuad", "TexturerImage", "TransformerImage", "ListCompositor"] as const;

/** By how much a piece of cloth reaches under the next one, so that no seam shows. */
const OVERLAP = 1.1;
const corners = new Float32Array(8);
const tints = new Uint32Array(8);

/**
 * Lets a device without a graphics chip show the whole game. The engine prepares each picture as it does for the chip,
 * and `Brush` draws it on the canvas: so tints, clipping and all that the game adds to the drawing work without a second
 * way of their own. Comes before any object is made, since each takes its nodes then.
 */
export function drawOnCanvas(game: Phaser.Game): void {
  // Each pixel is the processor's work.
  setDevice(deviceFacts(), "low");
  setDensity(1);
  game.scale.setGameSize(GameConfig.GAME_WIDTH, GameConfig.GAME_HEIGHT);

  const renderer = game.renderer as Renderer;
  const brush = new Brush(renderer.gameContext, renderer.blendModes);
  letSourcesBeChips(game, renderer);
  drawVectors(brush);
  const nodes = makeNodes(renderer, brush);
  renderer.renderNodes = nodes;
  const compositor = nodes.getNode("ListCompositor") as Phaser.Renderer.WebGL.RenderNodes.ListCompositor;

  renderer.render = (_scene: Phaser.Scene, objects: GameObject[], camera: Camera) => {
    const pen = renderer.gameContext;
    camera.emit(Phaser.Cameras.Scene2D.Events.PRE_RENDER, camera);
    brush.begin();
    if (!camera.transparent) {
      pen.fillStyle = camera.backgroundColor.rgba;
      pen.fillRect(camera.x, camera.y, camera.width, camera.height);
    }
    const surface = new Surface(camera) as unknown as Phaser.Renderer.WebGL.DrawingContext;
    compositor.run(surface, objects);
    brush.end();
    camera.flashEffect.postRenderCanvas(pen);
    camera.fadeEffect.postRenderCanvas(pen);
    camera.dirty = false;
    camera.emit(Phaser.Cameras.Scene2D.Events.POST_RENDER, camera);
  };
  game.events.on(Phaser.Core.Events.POST_RENDER, () => turnColors(game));
}

/**
 * The engine hands the chip's own copy of a picture over to be drawn. Without one the picture stands for it.
 */
function letSourcesBeChips({ textures }: Phaser.Game, renderer: Renderer): void {
  for (const texture of Object.values(textures.list as Record<string, Phaser.Textures.Texture>))
    for (const source of texture.source) Reflect.deleteProperty(source, "glTexture");
  Object.defineProperty(TextureSource.prototype, "glTexture", {
    get(this: Source) {
      return this;
    },
    set() {},
  });
  renderer.deleteTexture = () => {};
}

/** The engine has a way of its own to draw vectors on a canvas. */
function drawVectors(brush: Brush): void {
  const kinds = Object.values(Phaser.GameObjects) as { prototype?: object }[];
  for (const { prototype } of kinds) {
    if (!(prototype instanceof Shape) && prototype !== Graphics.prototype) continue;
    const vectors = prototype as unknown as {
      renderCanvas(renderer: Renderer, object: GameObject, camera: Camera, parent?: Matrix): void;
      renderWebGL(renderer: Renderer, object: GameObject, surface: Surface, parent?: Matrix): void;
    };
    vectors.renderWebGL = (renderer, object, surface, parent) => {
      brush.lend(surface);
      vectors.renderCanvas(renderer, object, surface.camera, parent);
    };
  }
  // Only a colour for each corner is beyond it. The upper two have to do, from one side of the screen to the other.
  Graphics.prototype.fillGradientStyle = function (
    color,
    endColor,
    _lower,
    _lowerEnd,
    alpha = 1,
    endAlpha = alpha,
  ) {
    const colors = [
      { color, alpha },
      { color: endColor, alpha: endAlpha },
    ];
    return this.fillLinearGradient(0, 0, GameConfig.GAME_WIDTH, 0, colors);
  };
}

/** What each object asks for as it is made. All that the engine draws with them ends in one of these three calls. */
function makeNodes(renderer: Renderer, brush: Brush) {
  const quads = RenderNodes.BatchHandlerQuad.prototype as unknown as { batch: typeof batch };
  // The engine compares, and calls `batchQuad` only beside the usual `batch`.
  quads.batch = batch;
  const nodes = new Map<string, unknown>([
    ["BatchHandlerQuad", { batch, batchQuad: brush.quad.bind(brush) }],
    ["BatchHandlerStrip", { batchStrip }],
  ]);
  const manager = { renderer, getNode: (name: string) => nodes.get(name) ?? null };
  for (const name of RECKONERS)
    nodes.set(
      name,
      new RenderNodes[name](manager as unknown as Phaser.Renderer.WebGL.RenderNodes.RenderNodeManager),
    );
  return manager;

  /** A piece of a stretched box, from its lower left corner on. */
  function batch(
    surface: Surface,
    source: Source,
    x1: number,
    y1: number,
    x0: number,
    y0: number,
    x2: number,
    y2: number,
    x3: number,
    y3: number,
    u: number,
    v: number,
    width: number,
    height: number,
    mode: number,
    tint: number,
  ): void {
    corners.set([x0, y0, x1, y1, x2, y2, x3, y3]);
    brush.piece(surface, source, corners, { u0: u, v0: v + height, u1: u + width, v1: v }, tint, mode);
  }

  /** A cloth: two points for each of its joints. */
  function batchStrip(
    surface: Surface,
    _cloth: GameObject,
    { a, b, c, d, e, f }: Matrix,
    source: Source,
    points: Float32Array,
    shares: Float32Array,
    colors: Uint32Array,
    alphas: Float32Array,
    alpha: number,
    mode: number,
  ): void {
    tints.fill(mode << 24, 4);
    for (let i = 0; i + 7 < points.length; i += 4) {
      // Between two joints: the sides of the upper one, and those of the lower one, which reaches a bit under the next.
      const isLast = i + 11 >= points.length;
      const reach = isLast ? 1 : OVERLAP;
      const at = (list: Float32Array, side: number) =>
        list[i + side]! + (list[i + side + 4]! - list[i + side]!) * reach;
      const [right, left] = shares[i]! > shares[i + 2]! ? [0, 2] : [2, 0];
      const place = (corner: number, x: number, y: number) => {
        corners[corner] = x * a + y * c + e;
        corners[corner + 1] = x * b + y * d + f;
      };
      place(0, points[i + left]!, points[i + left + 1]!);
      place(2, at(points, left), at(points, left + 1));
      place(4, at(points, right), at(points, right + 1));
      place(6, points[i + right]!, points[i + right + 1]!);
      const joint = i / 2;
      tints.fill(((alphas[joint]! * alpha * 255) << 24) | colors[joint]!, 0, 4);
      const part = {
        u0: shares[i + left]!,
        v0: shares[i + 1]!,
        u1: shares[i + right]!,
        v1: at(shares, 1),
      };
      brush.quad(surface, source, corners, part, tints);
    }
  }
}

/** Colours turned to their opposites while a camera asks for it. */
function turnColors(game: Phaser.Game): void {
  const isTurned = game.scene
    .getScenes(true)
    .some(({ cameras }) => cameras.cameras.some(({ filters }) => filters.internal.getActive().length > 0));
  const filter = isTurned ? "invert(1) hue-rotate(180deg)" : "";
  if (game.canvas.style.filter !== filter) game.canvas.style.filter = filter;
}
