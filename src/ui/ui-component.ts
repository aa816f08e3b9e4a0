/*
 * Wraps a Phaser container, so that widgets share one way of being placed, shown and destroyed.
 * The position, visibility and depth live in the container alone; the accessors and the chainable
 * setters pass straight through to it, so changing the container directly is just as good.
 */
import type Phaser from "phaser";

export interface UIComponentOptions {
  x?: number;
  y?: number;
  width?: number;
  height?: number;
  visible?: boolean;
  depth?: number;
}

/** A widget that a scene places directly: a container about the widget's centre, with a nominal size. */
export class UIComponent {
  readonly container: Phaser.GameObjects.Container;
  /**
   * Fixed at construction: scaling the container later doesn't change it.
   */
  readonly width: number;
  readonly height: number;

  constructor(
    readonly scene: Phaser.Scene,
    { x = 0, y = 0, width = 100, height = 50, visible, depth }: UIComponentOptions = {},
  ) {
    this.width = width;
    this.height = height;
    // The size is a number for layout and input; it neither scales nor clips what is put inside.
    this.container = scene.add.container(x, y).setSize(width, height);
    if (visible === false) this.container.setVisible(false);
    if (depth !== undefined) this.container.setDepth(depth);
  }

  get x(): number {
    return this.container.x;
  }

  set x(x: number) {
    this.container.x = x;
  }

  get y(): number {
    return this.container.y;
  }

  set y(y: number) {
    this.container.y = y;
  }

  get visible(): boolean {
    return this.container.visible;
  }

  set visible(visible: boolean) {
    this.container.setVisible(visible);
  }

  setPosition(x: number, y: number): this {
    this.container.setPosition(x, y);
    return this;
  }

  setAlpha(alpha: number): this {
    this.container.setAlpha(alpha);
    return this;
  }

  setDepth(depth: number): this {
    this.container.setDepth(depth);
    return this;
  }

  show(): this {
    this.container.setVisible(true);
    return this;
  }

  hide(): this {
    this.container.setVisible(false);
    return this;
  }

  destroy(): void {
    // Phaser destroys a container's children along with it.
    this.container.destroy();
  }
}
