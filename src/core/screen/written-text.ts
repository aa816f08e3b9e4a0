import Phaser from "phaser";
import { type Painting, paintSoon } from "./easel";

const { GetTextSize, GameObjectFactory, Text } = Phaser.GameObjects;

/**
 * For all texts: each would have to find its fonts anew. Nobody reads it, so the graphics chip paints it: a phone's
 * processor would take much longer.
 */
let sketchpad: CanvasRenderingContext2D | undefined;

function openSketchpad(): CanvasRenderingContext2D {
  sketchpad ??= document.createElement("canvas").getContext("2d")!;
  return sketchpad;
}

/** Of each running game all that is written on its screens. */
const written = new WeakMap<Phaser.Game, Set<WrittenText>>();

function textsOf(game: Phaser.Game): Set<WrittenText> {
  let texts = written.get(game);
  if (!texts) {
    const all = new Set<WrittenText>();
    texts = all;
    written.set(game, all);
    // A phone may drop its graphics contexts whenever it likes, and only the graphics chip keeps what was painted.
    game.renderer.on("restorewebgl", () => {
      sketchpad = undefined;
      for (const text of all) text.paint();
    });
  }
  return texts;
}

/**
 * The engine paints a text and sends its picture to the graphics chip at each change: one that gets its words, its size
 * and its spacing is painted three times over. Here a change only measures, and the text is painted once, at the
 * frame's end.
 */
class WrittenText extends Text implements Painting {
  override updateText(): this {
    const { style, input, scene } = this;
    const { left = 0, right = 0, top = 0, bottom = 0 } = this.padding;
    const size = this.onSketchpad(() => {
      style.syncFont(this.canvas, this.context);
      const isWrapped = style.wordWrapWidth || style.wordWrapCallback;
      const words = isWrapped ? this.runWordWrap(this.text) : this.text;
      return GetTextSize(this, style.getTextMetrics(), words.split(this.splitRegExp as RegExp));
    });
    // For whoever measures a part of it.
    style.syncFont(this.canvas, this.context);
    this.width = style.fixedWidth || size.width + left + right;
    this.height = style.fixedHeight || size.height + top + bottom;
    this.updateDisplayOrigin();
    if (input && !input.customHitArea)
      Object.assign(input.hitArea, { width: this.width, height: this.height });
    paintSoon(scene.game, this);
    return this;
  }

  private onSketchpad<Result>(work: () => Result): Result {
    const { canvas, context } = this;
    this.context = openSketchpad();
    this.canvas = this.context.canvas;
    const result = work();
    this.canvas = canvas;
    this.context = context;
    return result;
  }

  /** Before it was painted there is nothing to draw. */
  override willRender(camera: Phaser.Cameras.Scene2D.Camera): boolean {
    return this.frame.source.glTexture !== null && super.willRender(camera);
  }

  get texels(): number {
    return this.scene ? this.width * this.height * this.style.resolution ** 2 : 0;
  }

  paint(): void {
    if (!this.scene) return;
    textsOf(this.scene.game).add(this);
    if (this.scene.game.renderer.type === Phaser.CANVAS) {
      super.updateText();
      return;
    }
    this.onSketchpad(() => {
      // Whatever was painted last had a size of its own.
      this.canvas.width = 0;
      super.updateText();
    });
    const chip = this.frame.source.glTexture;
    if (chip) chip.pixels = null;
  }

  override preDestroy(): void {
    textsOf(this.scene.game).delete(this);
    super.preDestroy();
  }
}

GameObjectFactory.remove("text");
GameObjectFactory.register(
  "text",
  function (
    this: Phaser.GameObjects.GameObjectFactory,
    ...[x, y, text, style]: Parameters<Phaser.GameObjects.GameObjectFactory["text"]>
  ) {
    const written = new WrittenText(this.scene, x, y, text, style ?? {});
    this.displayList.add(written);
    return written;
  },
);
