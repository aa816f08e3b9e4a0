import Phaser from "phaser";
import { translate, type UiKey } from "../../core/locale";
import { addFieldShape } from "../../ui/field-shapes";
import { DIGITS, Figures } from "../../ui/figures";
import { fitText } from "../../ui/fit-text";
import { addLabel, outline } from "../../ui/label";
import { onChange } from "../../ui/on-change";

/** Beside the longest name that an immortal has. */
export const BUFF_CARD = { WIDTH: 110, HEIGHT: 14 };
const SIZE = 11;
/** Left of the name for the dot, right of it for the seconds. */
const ROOM = { DOT: 10, TIME: 26 };

/** What runs, in which colour, and for how long still. The middle of its right side is its origin. */
export class BuffCard extends Phaser.GameObjects.Container {
  readonly showTime: (seconds: number) => void;

  constructor(scene: Phaser.Scene, name: UiKey, color: number) {
    super(scene);
    const look = { size: SIZE, bold: true, color: "#FFE0A0", ...outline(2) };
    const label = fitText(
      addLabel(scene, -ROOM.TIME, 0, translate(name), look),
      BUFF_CARD.WIDTH - ROOM.DOT - ROOM.TIME,
    ).setOrigin(1, 0.5);
    const writeTime = (seconds: string | number) =>
      translate("opportunity.feedback.buffDurationSuffix", { seconds });
    const time = new Figures(scene, -ROOM.TIME / 2, 0, { alphabet: writeTime(DIGITS), size: SIZE });
    const dot = addFieldShape(scene, "disc", -ROOM.TIME - label.displayWidth - ROOM.DOT / 2, 0, 7, color);
    this.add([dot, label, time]);
    this.showTime = onChange((seconds: number) => time.setText(writeTime(seconds)));
  }
}
