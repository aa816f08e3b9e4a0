/*
 * Builds a modal question with a title, a wrapped message and two buttons beneath it, cancel on
 * the left and confirm on the right. The constructor measures the message first, because the panel
 * needs its height before anything is placed in it. Both buttons come from one method, so they
 * share one rule: act if there is something to call, then close.
 */
import type Phaser from "phaser";
import { GameConfig } from "../core/config";
import { translate } from "../core/locale";
import { TEXT_STYLES, UI_COLORS } from "../core/screen/theme";
import { fitText } from "./fit-text";
import { addLabel, type LabelStyle, measureHeight } from "./label";
import { DIALOG_DEPTH, ModalPanel } from "./modal-panel";
import { applyButtonPressFeedback, onClick } from "./press";
import { ROUNDED_RECT_MARGIN, RoundedRectTextureCache } from "./rounded-rect-texture-cache";
import { wrapAt } from "./wrap-text";

interface ConfirmDialogOptions {
  message: string;
  title?: string;
  confirmText?: string;
  cancelText?: string;
  /** What can't be undone is confirmed in red. */
  isFinal?: boolean;
  /** Both are called before the dialog closes; a tap beside it calls neither. */
  onConfirm?: () => void;
  onCancel?: () => void;
}

const WIDTH = Math.min(400, Math.max(300, Math.floor(0.85 * GameConfig.GAME_WIDTH)));
const MESSAGE_Y = -20;
const BUTTON_HEIGHT = 36;
const FINAL = 0xb03a3a;

/**
 * Serves both for measuring and for the label itself, so the height reserved is that of the text
 * shown.
 */
const MESSAGE: LabelStyle = { ...TEXT_STYLES.BODY, align: "center", wordWrap: wrapAt(WIDTH - 50) };

/** Asks before something that can't be undone. */
export class ConfirmDialog extends ModalPanel {
  constructor(scene: Phaser.Scene, options: ConfirmDialogOptions) {
    super(scene, {
      width: WIDTH,
      height: Math.max(220, 50 + measureHeight(scene, options.message, MESSAGE) + 30 + 60 + 30),
      title: options.title ?? translate("popup.confirm"),
      showCloseButton: false,
      overlayAlpha: 0.8,
    });
    this.setDepth(DIALOG_DEPTH);
    const message = addLabel(scene, 0, MESSAGE_Y, options.message, MESSAGE);
    this.addContent(message);

    // Follows the message's lower edge: a text 20 high gives -20 + 10 + 30 = 20, so the button's
    // top at 2 leaves 12 pixels under the text.
    const y = MESSAGE_Y + message.height / 2 + 30;
    const { cancelText, confirmText, isFinal, onCancel, onConfirm } = options;
    const color = isFinal ? FINAL : UI_COLORS.THEME.PURPLE;
    this.addButton(-70, y, cancelText ?? translate("popup.cancel"), 0x666666, onCancel);
    this.addButton(70, y, confirmText ?? translate("popup.confirm"), color, onConfirm);
  }

  private addButton(x: number, y: number, text: string, color: number, act?: () => void): void {
    const { scene } = this;
    const label = addLabel(scene, 0, 0, text, TEXT_STYLES.PANEL_LABEL);
    // Stays between 100 and 130: a label of 60 gets 100, while one of 120 would need 144, gets 130
    // and is fitted into 118.
    const width = Math.min(130, Math.max(100, Math.ceil(label.width) + 24));
    fitText(label, width - 12);

    const background = RoundedRectTextureCache(scene, width, BUTTON_HEIGHT, 8, color, 1).setPosition(
      -width / 2 - ROUNDED_RECT_MARGIN,
      -BUTTON_HEIGHT / 2 - ROUNDED_RECT_MARGIN,
    );
    const hitArea = scene.add.zone(0, 0, width, BUTTON_HEIGHT).setInteractive({ useHandCursor: true });
    const button = scene.add.container(x, y, [background, label, hitArea]);
    this.addContent(button);

    applyButtonPressFeedback(hitArea, button);
    onClick(hitArea, () => {
      // The buttons can still be tapped while a closed dialog fades, and a second tap must not act
      // again.
      if (!this.opened) return;
      act?.();
      this.close();
    });
  }
}
