import type Phaser from "phaser";
import { Button } from "./button";

export interface Action {
  readonly label: string;
  /**
   * The one thing that most come for is green, what can't be undone red, the rest dark. Pets have colours of their own.
   * What can't be done now is grey.
   */
  readonly kind?: "main" | "danger" | "deploy" | "evolve" | "grey";
  /** Without it a press does nothing. */
  readonly act?: () => void;
}

export const ACTION_HEIGHT = 44;
const GAP = 8;
const KINDS = {
  main: 0x2f8f4e,
  danger: 0x9c3535,
  deploy: 0x7c3aed,
  evolve: 0xa8780c,
  plain: 0x4a4a62,
  grey: 0x35354a,
} as const;

/** What can be done, side by side over a whole width. `x` is its left end, `y` the buttons' middle. */
export function addActionRow(
  scene: Phaser.Scene,
  x: number,
  y: number,
  width: number,
  actions: readonly Action[],
): Phaser.GameObjects.Container {
  const slot = (width + GAP) / Math.max(1, actions.length);
  const buttons = actions.map(
    ({ label, kind, act }, i) =>
      new Button(scene, {
        x: slot * (i + 0.5) - GAP / 2,
        width: slot - GAP,
        height: ACTION_HEIGHT,
        text: label,
        bgColor: KINDS[kind ?? "plain"],
        textColor: kind === "grey" ? 0xa8a8b8 : 0xffffff,
        borderWidth: 0,
        cornerRadius: 10,
        ...(act && { onClick: act }),
      }).container,
  );
  return scene.add.container(x, y, buttons);
}
