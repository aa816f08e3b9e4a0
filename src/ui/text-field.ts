import Phaser from "phaser";
import { GameConfig } from "../core/config";
import { holdPage } from "./hold-page";
import { UIComponent, type UIComponentOptions } from "./ui-component";

export interface TextFieldOptions extends UIComponentOptions {
  readonly text?: string;
  readonly placeholder?: string;
  /** To be taken along, not to be written. */
  readonly isReadOnly?: boolean;
  /** Logical pixels. Codes of thousands of characters are written small. */
  readonly fontSize?: number;
  /** One line, which the keyboard's own key ends. */
  readonly onEnter?: () => void;
}

const LOOK = `
  position: absolute; left: 0; top: 0; z-index: 1; margin: 0; padding: 8px; box-sizing: border-box;
  transform-origin: 0 0; resize: none; outline: none; overflow: auto; overscroll-behavior: contain;
  border: 1px solid #6a6a96; border-radius: 8px; background: #0c0b18; color: #ffffff;
  font-family: monospace; line-height: 1.35; word-break: break-all; white-space: pre-wrap;
  touch-action: pan-y; user-select: text; -webkit-user-select: text; -webkit-touch-callout: default;
`;
const { POST_UPDATE } = Phaser.Scenes.Events;
const { DESTROY } = Phaser.GameObjects.Events;

/**
 * A field of the page itself, laid over the canvas: the phone's keyboard, its selection and its clipboard work in it.
 * It follows its container, whatever the size of the game on the page.
 */
export class TextField extends UIComponent {
  private readonly node = document.createElement("textarea");
  private letGo: (() => void) | undefined;

  constructor(
    scene: Phaser.Scene,
    { text = "", placeholder = "", isReadOnly = false, fontSize = 11, onEnter, ...place }: TextFieldOptions,
  ) {
    super(scene, place);
    const { node, width, height } = this;
    node.style.cssText = `${LOOK} width: ${width}px; height: ${height}px; font-size: ${fontSize}px;`;
    Object.assign(node, { value: text, placeholder, readOnly: isReadOnly, spellcheck: false });
    node.autocapitalize = "off";
    node.setAttribute("autocomplete", "off");
    node.setAttribute("autocorrect", "off");
    if (onEnter) node.enterKeyHint = "done";
    for (const type of ["keydown", "keyup"] as const)
      node.addEventListener(type, (event) => {
        // The game steers by letters, and would keep them for itself.
        event.stopPropagation();
        if (!onEnter || event.key !== "Enter" || event.isComposing) return;
        event.preventDefault();
        if (type === "keyup") return;
        node.blur();
        onEnter();
      });
    node.addEventListener("focus", () => {
      this.letGo ??= holdPage();
    });
    node.addEventListener("blur", () => this.release());
    document.body.append(node);

    // The canvas takes no focus: a touch on it closes the keyboard, after it has done what it was for.
    window.addEventListener("pointerup", this.leave);
    scene.events.on(POST_UPDATE, this.place, this);
    this.container.once(DESTROY, () => {
      window.removeEventListener("pointerup", this.leave);
      scene.events.off(POST_UPDATE, this.place, this);
      this.release();
      node.remove();
    });
    this.place();
  }

  get text(): string {
    return this.node.value;
  }

  focus(): void {
    this.node.focus({ preventScroll: true });
  }

  /** Marks all of it. True when the page has also copied it. */
  copyAll(): boolean {
    this.node.focus({ preventScroll: true });
    this.node.setSelectionRange(0, this.text.length);
    return document.execCommand("copy");
  }

  private readonly leave = ({ target }: Event): void => {
    if (target !== this.node) this.node.blur();
  };

  private release(): void {
    this.letGo?.();
    this.letGo = undefined;
  }

  private place(): void {
    const { container, node, width, height, scene } = this;
    const page = scene.game.canvas.getBoundingClientRect();
    const unit = page.width / GameConfig.GAME_WIDTH;
    const { tx, ty, scaleX } = container.getWorldTransformMatrix();
    const scale = unit * scaleX;
    const x = window.scrollX + page.left + unit * tx - (scale * width) / 2;
    const y = window.scrollY + page.top + unit * ty - (scale * height) / 2;
    node.style.transform = `translate(${x}px, ${y}px) scale(${scale})`;
    let alpha = 1;
    let isVisible = true;
    for (let part: Phaser.GameObjects.Container | null = container; part; part = part.parentContainer) {
      alpha *= part.alpha;
      isVisible &&= part.visible;
    }
    node.style.opacity = String(alpha);
    node.style.visibility = isVisible ? "visible" : "hidden";
  }
}
