import type Phaser from "phaser";
import { colorToHex, UI_COLORS } from "../core/screen/theme";
import { ACTION_HEIGHT, type Action, addActionRow } from "./action-row";
import { fitText } from "./fit-text";
import { IconSize } from "./icons/icon-catalogue";
import { iconManager } from "./icons/icon-manager";
import { addLabel } from "./label";
import { limitTouches } from "./limit-touches";
import type { ModalPanel } from "./modal-panel";
import { applyButtonPressFeedback, onClick } from "./press";
import { RoundedRectTextureCache } from "./rounded-rect-texture-cache";
import { ScrollList } from "./scroll-list";
import { box, frame } from "./shapes";

export interface SheetAction extends Action {
  /** The sheet shows what has become of it, and stays. */
  readonly stays?: boolean;
}

interface SheetOptions {
  readonly title: string;
  readonly titleColor?: number;
  /** Puts what there is to say on the face, from its upper left corner, and returns how high that is. */
  readonly draw: (face: Phaser.GameObjects.Container, width: number) => number;
  readonly actions?: readonly SheetAction[];
  /** Has a row of its own, beneath the others. */
  readonly lastAction?: SheetAction | undefined;
  /** So much of the panel's upper end stays bright and in reach, as its tabs; else all of it is covered. */
  readonly top?: number;
  /** It covers the whole screen: a tap beside the panel is one beside the sheet, and doesn't close the panel. */
  readonly isDialog?: boolean;
  /** Only one of its actions ends it. */
  readonly mustAnswer?: boolean;
  /** Told of every end, whoever wished for it. */
  readonly onClose?: () => void;
}

const EDGE = 8;
const PADDING = 16;
const TITLE_HEIGHT = 48;
/** Room for frames that end where the face does. */
const OUTLINE = 3;
const GROUND = 0x24243e;

/**
 * Tells more about one thing of a panel and offers what can be done with it. It comes up from the panel's lower edge;
 * a tap beside it ends it, and so does every action that doesn't say otherwise. A panel has one sheet at a time. One
 * that changes while it's open takes a function, and is told to `refresh`.
 */
export class DetailSheet {
  private readonly container: Phaser.GameObjects.Container;
  private sheet: Phaser.GameObjects.Container;
  private list: ScrollList | undefined;
  private shown!: SheetOptions;

  constructor(
    private readonly panel: ModalPanel,
    private readonly options: SheetOptions | (() => SheetOptions),
  ) {
    panel.sheet?.close();
    panel.sheet = this;
    const { scene, config } = panel;
    this.sheet = this.build();

    const { top = 0 } = this.shown;
    const dim = scene.add.zone(0, top / 2, config.width, config.height - top).setInteractive();
    onClick(dim, () => this.turnAway());
    const shade = RoundedRectTextureCache(
      scene,
      config.width,
      config.height - top,
      config.cornerRadius,
      0x000000,
      0.6,
    );
    this.container = scene.add.container(0, 0, [shade.setOrigin(0.5).setY(top / 2), dim, this.sheet]);
    limitTouches(this.container, () => panel.sheet === this);
    panel.addContent(this.container);
    scene.tweens.add({ targets: shade.setAlpha(0), alpha: 1, duration: 160 });
    scene.tweens.add({
      targets: this.sheet,
      y: { from: this.sheet.y + 60, to: this.sheet.y },
      duration: 200,
      ease: "Cubic.easeOut",
    });
  }

  get isDialog(): boolean {
    return this.shown.isDialog ?? false;
  }

  /** After a tap beside it. */
  turnAway(): void {
    if (!this.shown.mustAnswer) this.close();
  }

  /** Shows how things are by now, and stays where it is scrolled. */
  refresh(): void {
    if (this.panel.sheet !== this) return;
    const offset = this.list?.offset ?? 0;
    this.panel.scene.tweens.killTweensOf(this.sheet);
    this.sheet.destroy();
    this.sheet = this.build();
    this.container.add(this.sheet);
    this.list?.scrollTo(offset);
  }

  private build(): Phaser.GameObjects.Container {
    const { scene, config } = this.panel;
    this.shown = typeof this.options === "function" ? this.options() : this.options;
    const {
      title,
      titleColor = UI_COLORS.THEME.GOLD,
      draw,
      actions = [],
      lastAction,
      top = 0,
      mustAnswer,
    } = this.shown;
    const width = config.width - 2 * EDGE;
    const inner = width - 2 * PADDING;
    const rows = [actions, lastAction ? [lastAction] : []].filter(({ length }) => length > 0);
    const foot = PADDING + rows.length * (ACTION_HEIGHT + PADDING);

    const face = scene.add.container(OUTLINE, OUTLINE);
    const length = draw(face, inner);
    const room = Math.min(length, config.height - Math.max(100, top + 2 * EDGE) - TITLE_HEIGHT - foot);
    const height = TITLE_HEIGHT + room + foot;

    const plate = scene.add.graphics();
    box(plate, 0, 0, width, height, 14, GROUND);
    frame(plate, 0, 0, width, height, 14, 2, 0x6a6a96);
    const ground = scene.add.zone(0, 0, width, height).setOrigin(0).setInteractive();
    const heading = addLabel(scene, PADDING, TITLE_HEIGHT / 2 + 2, title, {
      size: "MD_LG",
      bold: true,
      color: colorToHex(titleColor),
    }).setOrigin(0, 0.5);
    const list = new ScrollList(scene, {
      x: PADDING - OUTLINE,
      y: TITLE_HEIGHT - OUTLINE,
      width: inner + 2 * OUTLINE,
      height: room + 2 * OUTLINE,
      ground: GROUND,
    }).lay(face, length + 2 * OUTLINE);
    this.list = list;
    const sheet = scene.add.container(-width / 2, config.height / 2 - EDGE - height, [
      plate,
      ground,
      fitText(heading, inner - 40),
      list.container,
      ...(mustAnswer ? [] : [this.buildCloseMark(width - 26, TITLE_HEIGHT / 2 + 2)]),
    ]);
    rows.forEach((row, i) => {
      const y = height - foot + PADDING + ACTION_HEIGHT / 2 + i * (ACTION_HEIGHT + PADDING);
      const buttons = row.map((action) => this.withEnd(action));
      sheet.add(addActionRow(scene, PADDING, y, inner, buttons));
    });
    return sheet;
  }

  close(): void {
    const { panel, container } = this;
    if (panel.sheet !== this) return;
    panel.sheet = undefined;
    const { tweens } = panel.scene;
    tweens.add({ targets: container, alpha: 0, duration: 120, onComplete: () => container.destroy() });
    this.shown.onClose?.();
  }

  private buildCloseMark(x: number, y: number): Phaser.GameObjects.Container {
    const { scene } = this.panel;
    const look = scene.add.container(0, 0, [
      iconManager.createIcon(scene, "close", 0, 0, IconSize.SMALL, 0xffffff),
    ]);
    const area = scene.add.zone(0, 0, 44, 44).setInteractive({ useHandCursor: true });
    applyButtonPressFeedback(area, look);
    onClick(area, () => this.close());
    return scene.add.container(x, y, [look, area]);
  }

  private withEnd({ stays, act, ...look }: SheetAction): Action {
    if (!act) return look;
    return {
      ...look,
      act: () => {
        if (!stays) this.close();
        act();
        if (stays) this.refresh();
      },
    };
  }
}
