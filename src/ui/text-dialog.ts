import type Phaser from "phaser";
import { GameConfig } from "../core/config";
import { ACTION_HEIGHT, type Action, addActionRow } from "./action-row";
import { addLabel, type LabelStyle, measureHeight } from "./label";
import { DIALOG_DEPTH, ModalPanel } from "./modal-panel";
import { TextField, type TextFieldOptions } from "./text-field";
import { wrapAt } from "./wrap-text";

interface Note {
  readonly text: string;
  readonly color?: string;
}

interface TextDialogOptions {
  readonly title: string;
  /** Above the field. */
  readonly notes?: readonly Note[];
  readonly field: Omit<TextFieldOptions, "x" | "y" | "width"> & { readonly height: number };
  /** Below it. */
  readonly footnote?: string;
  /** The dialog stays until one of them closes it. */
  readonly actions: (dialog: TextDialog) => readonly Action[];
}

const WIDTH = 344;
const INNER = WIDTH - 36;
const TOP = 72;
const GAP = 12;
const FOOTNOTE = 18;
const FOCUS_MS = 100;

const styleOf = ({ color = "#C8C8D4" }: Note): LabelStyle => ({
  size: "BASE",
  color,
  align: "center",
  wordWrap: wrapAt(INNER),
});

/** A text to be written, or one to be taken along. It stands high up, where no keyboard covers it. */
export class TextDialog extends ModalPanel {
  readonly field: TextField;

  constructor(scene: Phaser.Scene, { title, notes = [], field, footnote, actions }: TextDialogOptions) {
    const lengths = notes.map((note) => measureHeight(scene, note.text, styleOf(note)) + GAP);
    const above = TOP + lengths.reduce((sum, length) => sum + length, 0);
    const height = above + field.height + (footnote ? FOOTNOTE : 0) + GAP + ACTION_HEIGHT + GAP + 4;
    const { GAME_WIDTH, SAFE_AREA } = GameConfig;
    super(scene, {
      title,
      width: WIDTH,
      height,
      x: GAME_WIDTH / 2,
      y: SAFE_AREA.TOP + 16 + height / 2,
      overlayAlpha: 0.8,
    });
    this.setDepth(DIALOG_DEPTH);
    const top = -height / 2;
    let y = top + TOP;
    notes.forEach((note, i) => {
      this.addContent(addLabel(scene, 0, y, note.text, styleOf(note)).setOrigin(0.5, 0));
      y += lengths[i]!;
    });
    this.field = new TextField(scene, { ...field, y: y + field.height / 2, width: INNER });
    this.addContent(this.field.container);
    y += field.height + FOOTNOTE / 2 + 4;
    if (footnote) this.addContent(addLabel(scene, 0, y, footnote, { size: "XS", color: "#9A9AAC" }));
    const row = -top - GAP - 4 - ACTION_HEIGHT / 2;
    this.addContent(addActionRow(scene, -INNER / 2, row, INNER, actions(this)));
  }

  /** Opens with the field ready to be written in. */
  ask(): this {
    this.scene.time.delayedCall(FOCUS_MS, () => this.opened && this.field.focus());
    return this.openOnce();
  }

  /** The page's field goes at once, the rest fades. */
  protected override onClose(): void {
    this.field.destroy();
  }
}
