import Phaser from "phaser";
import { addClipped } from "../core/screen/density";
import { UI_COLORS } from "../core/screen/theme";
import { limitTouches } from "./limit-touches";
import { paintTexture } from "./paint-texture";
import { Pill } from "./pill";
import { onClick, PRESS_TAKEN } from "./press";
import { ScrollMotion } from "./scroll-motion";

interface ScrollListOptions {
  /** The window's upper left corner, in the container that the list is added to. */
  x: number;
  y: number;
  width: number;
  height: number;
  /** Free space between two rows. */
  gap?: number;
  /** The colour behind the rows, into which they fade at the window's ends. */
  ground?: number;
  /** A tap on the list itself, beside whatever the rows do. */
  onClick?: () => void;
  /** Told whenever what the window shows has changed, with the offset. */
  onMove?: (offset: number) => void;
  /** Whether a thin mark on the right shows where the window stands while the list moves. */
  showMark?: boolean;
}

type ScrollRow = Phaser.GameObjects.Container | Phaser.GameObjects.Image | Phaser.GameObjects.Text;

const { POINTER_DOWN, POINTER_MOVE, POINTER_WHEEL } = Phaser.Input.Events;
const { UPDATE } = Phaser.Scenes.Events;

/** A press that moves this far scrolls and is no click any more. */
const SLOP = 8;
const MARK_WIDTH = 3;
const SHORTEST_MARK = 24;

const FADE = 16;

/** Rows that end in a mist say that there is more of them. */
function addFade(scene: Phaser.Scene, width: number, ground: number): Phaser.GameObjects.Image {
  const key = "scroll-list-fade";
  paintTexture(scene, key, 4, FADE, (pen) => {
    pen.fillLinearGradient(0, 0, 0, FADE, [0xffffff, { color: 0xffffff, alpha: 0 }]).fillRect(0, 0, 4, FADE);
  });
  return scene.add
    .image(0, 0, key)
    .setOrigin(0)
    .setScale(width / 4, 1)
    .setTint(ground);
}

interface Hold {
  pointer: Phaser.Input.Pointer;
  pressed: Phaser.GameObjects.GameObject;
  startX: number;
  startY: number;
  lastY: number;
  isDrag: boolean;
}

/**
 * Rows one below the other in a window that a thumb moves. Add `container` to a panel's content. Buttons in the rows
 * take their clicks from `onClick` (as `Button` does): so a drag that starts on them scrolls and clicks nothing. A
 * row that stops the propagation of a press can't be dragged.
 */
export class ScrollList {
  readonly container: Phaser.GameObjects.Container;
  private readonly rows: Phaser.GameObjects.Container;
  private readonly places: { row: ScrollRow; top: number; bottom: number }[] = [];
  private readonly window: Phaser.Geom.Rectangle;
  private readonly motion: ScrollMotion;
  private readonly mark: Pill | undefined;
  private readonly fades: { top: Phaser.GameObjects.Image; bottom: Phaser.GameObjects.Image };
  private readonly matrix = new Phaser.GameObjects.Components.TransformMatrix();
  private length = 0;
  private shownOffset = Number.NaN;
  private hold: Hold | undefined;

  constructor(
    scene: Phaser.Scene,
    private readonly options: ScrollListOptions,
  ) {
    const { x, y, width, height, ground = 0x1a1a2e, showMark = true } = options;
    this.window = new Phaser.Geom.Rectangle(x, y, width, height);
    this.motion = new ScrollMotion(height);

    // Takes the touches between the rows.
    const touched = scene.add.zone(width / 2, height / 2, width, height).setInteractive();
    if (options.onClick) onClick(touched, options.onClick);
    this.rows = scene.add.container(0, 0);
    const clip = addClipped(scene, this.window, [this.rows]);
    limitTouches(clip, (touchX, touchY) => this.window.contains(touchX, touchY));
    const top = addFade(scene, width, ground);
    const bottom = addFade(scene, width, ground)
      .setFlipY(true)
      .setY(height - FADE);
    this.fades = { top, bottom };
    this.container = scene.add.container(x, y, [touched, clip, top, bottom]);
    if (showMark) {
      this.mark = new Pill(scene, width - MARK_WIDTH, 0, MARK_WIDTH, UI_COLORS.THEME.PURPLE);
      this.container.add(this.mark.setAngle(90).setAlpha(0));
    }

    scene.input.on(POINTER_DOWN, this.press, this).on(POINTER_MOVE, this.follow, this);
    scene.input.on(POINTER_WHEEL, this.turn, this);
    scene.events.on(UPDATE, this.update, this);
    this.container.once(Phaser.GameObjects.Events.DESTROY, () => {
      scene.input.off(POINTER_DOWN, this.press, this).off(POINTER_MOVE, this.follow, this);
      scene.input.off(POINTER_WHEEL, this.turn, this);
      scene.events.off(UPDATE, this.update, this);
    });
  }

  /** How far the list is scrolled. */
  get offset(): number {
    return this.motion.offset;
  }

  /** Places a row under the last one. Its origin is its upper left corner; it may hold several cards. */
  addRow(row: ScrollRow, height: number): this {
    const top = this.length + (this.places.length ? (this.options.gap ?? 0) : 0);
    this.length = top + height;
    this.places.push({ row, top, bottom: this.length });
    this.rows.add(row.setY(top));
    this.shownOffset = Number.NaN;
    return this;
  }

  /** Instead of rows: one thing of so many pixels, whose owner places its parts as `onMove` tells. */
  lay(content: Phaser.GameObjects.Container, length: number): this {
    if (content.parentContainer !== this.rows) this.rows.add(content);
    this.length = length;
    this.shownOffset = Number.NaN;
    return this;
  }

  /** Destroys the rows. The list stays where it is scrolled, as far as the next rows reach. */
  clear(): this {
    this.rows.removeAll(true);
    this.places.length = 0;
    this.length = 0;
    this.shownOffset = Number.NaN;
    return this;
  }

  scrollTo(offset: number): this {
    this.motion.setLength(this.length);
    this.motion.jump(offset);
    return this;
  }

  destroy(): void {
    this.container.destroy();
  }

  private holds(object: Phaser.GameObjects.GameObject | undefined): boolean {
    for (let parent = object?.parentContainer; parent; parent = parent.parentContainer) {
      if (parent === this.container) return true;
    }
    return false;
  }

  private press(pointer: Phaser.Input.Pointer, [pressed]: Phaser.GameObjects.GameObject[]): void {
    if (this.hold || !pressed || !this.holds(pressed)) return;
    const { worldX: startX, worldY: startY } = pointer;
    // A thumb that catches a gliding list wants it to stop, and no more.
    if (this.motion.isGliding) pressed.emit(PRESS_TAKEN);
    this.motion.grab();
    this.hold = { pointer, pressed, startX, startY, lastY: startY, isDrag: false };
  }

  private follow(pointer: Phaser.Input.Pointer): void {
    const { hold } = this;
    if (hold?.pointer !== pointer || !pointer.isDown) return;
    const { worldX, worldY } = pointer;
    if (hold.isDrag) {
      this.motion.drag(worldY - hold.lastY);
    } else {
      if (Math.hypot(worldX - hold.startX, worldY - hold.startY) < SLOP) return;
      hold.isDrag = true;
      hold.pressed.emit(PRESS_TAKEN);
    }
    hold.lastY = worldY;
  }

  private turn(_pointer: unknown, [over]: Phaser.GameObjects.GameObject[], _dx: number, dy: number): void {
    if (this.holds(over)) this.scrollTo(this.motion.offset + dy / 2);
  }

  private update(_time: number, ms: number): void {
    this.placeWindow();
    // Asked here and not heard of: a panel keeps releases over its ground to itself.
    if (this.hold && !this.hold.pointer.isDown) {
      this.hold = undefined;
      this.motion.letGo();
    }
    this.motion.setLength(this.length);
    this.motion.step(ms);
    this.showMark(ms);
    if (this.motion.offset !== this.shownOffset) this.placeRows();
  }

  /** The scissor works on the screen, so it has to follow the panel that opens, closes or moves. */
  private placeWindow(): void {
    const { tx, ty, scaleX, scaleY } = this.container.getWorldTransformMatrix(this.matrix);
    this.window.x = tx;
    this.window.y = ty;
    this.window.width = this.options.width * scaleX;
    this.window.height = this.options.height * scaleY;
  }

  /** Rows outside the window cost nothing and take no touches. */
  private placeRows(): void {
    const { offset } = this.motion;
    this.shownOffset = offset;
    this.rows.setY(-offset);
    this.fades.top.setAlpha(Math.min(Math.max(offset / FADE, 0), 1));
    this.fades.bottom.setAlpha(Math.min(Math.max((this.motion.furthest - offset) / FADE, 0), 1));
    for (const { row, top, bottom } of this.places)
      row.setVisible(bottom > offset && top < offset + this.options.height);
    this.options.onMove?.(offset);
  }

  private showMark(ms: number): void {
    const { mark, motion } = this;
    if (!mark) return;
    const { height } = this.options;
    const isWanted = motion.furthest > 0 && (motion.isMoving || this.hold?.isDrag === true);
    mark.setAlpha(isWanted ? 0.7 : Math.max(0, mark.alpha - ms / 500));
    if (!isWanted) return;
    const length = Math.max(SHORTEST_MARK, (height * height) / this.length);
    const share = Math.min(Math.max(motion.offset / motion.furthest, 0), 1);
    mark.setLength(length).setY(share * (height - length));
  }
}
