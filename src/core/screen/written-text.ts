import Phaser from "phaser";
import { type Painting, paintSoon } from "./easel";

const { GetTextSize, GameObjectFactory, Text } = Phaser.GameObjects;

/**
 * The engine paints a text and sends its picture to the graphics chip at each change: one that gets its words, its size
 * and its spacing is painted three times over. Here a change only measures, and the text is painted once, at the
 * frame's end.
 */
class WrittenText extends Text implements Painting {
  override updateText(): this {
    const { style, input, scene } = this;
    const { left = 0, right = 0, top = 0, bottom = 0 } = this.padding;
    style.syncFont(this.canvas, this.context);
    const isWrapped = style.wordWrapWidth || style.wordWrapCallback;
    const words = isWrapped ? this.runWordWrap(this.text) : this.text;
    const size = GetTextSize(this, style.getTextMetrics(), words.split(this.splitRegExp as RegExp));
    this.width = style.fixedWidth || size.width + left + right;
    this.height = style.fixedHeight || size.height + top + bottom;
    this.updateDisplayOrigin();
    if (input && !input.customHitArea)
      Object.assign(input.hitArea, { width: this.width, height: this.height });
    paintSoon(scene.game, this);
    return this;
  }

  /** Before it was painted there is nothing to draw. */
  override willRender(camera: Phaser.Cameras.Scene2D.Camera): boolean {
    return this.frame.source.glTexture !== null && super.willRender(camera);
  }

  get texels(): number {
    return this.scene ? this.width * this.height * this.style.resolution ** 2 : 0;
  }

  paint(): void {
    if (this.scene) super.updateText();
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
