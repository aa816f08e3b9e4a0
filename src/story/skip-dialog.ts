/*
 * Lays a question with two buttons over a story. Cover, words and buttons share one container, so
 * destroying it removes everything at once. Both buttons close the dialog and report `onClose`;
 * only the one for leaving goes on to `onSkip`.
 */
import type Phaser from "phaser";
import { GameConfig } from "../core/config";
import { translate, type UiKey } from "../core/locale";
import { buildTextStyle, TEXT_STYLES, UI_COLORS } from "../core/screen/theme";
import { Button } from "../ui/button";
import { addLabel } from "../ui/label";
import { wrapAt } from "../ui/wrap-text";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
const DEPTH = 500;

interface SkipWords {
  readonly question: UiKey;
  readonly hint?: UiKey;
  readonly stay: UiKey;
  readonly leave: UiKey;
}

/** Asks whether to leave the story. Its scene decides whether it waits meanwhile. */
export function openSkipDialog(
  scene: Phaser.Scene,
  { question: asked, hint, stay, leave }: SkipWords,
  onSkip: () => void,
  onClose: () => void,
): void {
  // Interactive, so that it takes the presses meant for what lies beneath.
  const cover = scene.add.rectangle(0, 0, WIDTH, HEIGHT, 0x000000, 0.95).setOrigin(0).setInteractive();
  const question = scene.add
    .text(
      WIDTH / 2,
      0.4 * HEIGHT,
      translate(asked),
      buildTextStyle({ ...TEXT_STYLES.PANEL_TITLE, align: "center", wordWrap: wrapAt(WIDTH - 60) }),
    )
    .setOrigin(0.5);
  const dialog = scene.add.container(0, 0, [cover, question]).setDepth(DEPTH);
  // Placed by the question's painted height, since its number of rows depends on the language.
  if (hint)
    dialog.add(
      addLabel(scene, WIDTH / 2, question.y + question.height / 2 + 18, translate(hint), {
        size: "SM",
        color: "#999999",
      }),
    );
  const addButton = (x: number, key: UiKey, act: () => void) => {
    const button = new Button(scene, {
      x,
      y: 0.5 * HEIGHT,
      width: 128,
      height: 46,
      text: translate(key),
      fontSize: 14,
      bgColor: 0x333333,
      textColor: UI_COLORS.THEME.GOLD,
      cornerRadius: 6,
      // `onClose` comes before the button's own act, so the scene has stopped waiting by the time
      // `onSkip` runs.
      onClick: () => {
        dialog.destroy();
        onClose();
        act();
      },
    });
    dialog.add(button.container);
  };
  // Centres 148 apart and widths of 128 leave a gap of 20.
  addButton(WIDTH / 2 - 74, stay, () => {});
  addButton(WIDTH / 2 + 74, leave, onSkip);
}
