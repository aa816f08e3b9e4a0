import Phaser from "phaser";
import { translate, type UiKey } from "../../core/locale";
import { addFieldShape } from "../../ui/field-shapes";
import { DIGITS, Figures } from "../../ui/figures";
import { addLabel } from "../../ui/label";
import { onChange } from "../../ui/on-change";
import { RoundedRectTextureCache } from "../../ui/rounded-rect-texture-cache";

export const BUFF_CARD = { HEIGHT: 26, LEAST_WIDTH: 128 };
const MIDDLE = BUFF_CARD.HEIGHT / 2;
/** Of a name. The pause panel has all of it. */
const MOST_LETTERS = 7;
/** Left of the name for the dot, right of it for the seconds. */
const ROOM = { DOT: 22, TIME: 52 };

/** What runs, in which colour, and for how long still. Its upper right corner is its origin. */
export class BuffCard extends Phaser.GameObjects.Container {
  readonly showTime: (seconds: number) => void;

  constructor(scene: Phaser.Scene, name: UiKey, color: number) {
    super(scene);
    const shortName = translate(name).slice(0, MOST_LETTERS);
    const label = addLabel(scene, 0, MIDDLE, shortName, { size: 13, bold: true, color: "#FFE0A0" });
    const width = Math.max(BUFF_CARD.LEAST_WIDTH, Math.ceil(label.width) + ROOM.DOT + ROOM.TIME);
    const box = RoundedRectTextureCache(scene, width, BUFF_CARD.HEIGHT, 6, 0x000000, 0.75, color, 1, 0.8);
    const writeTime = (seconds: string | number) =>
      translate("opportunity.feedback.buffDurationSuffix", { seconds });
    const time = new Figures(scene, -ROOM.TIME / 2 - 2, MIDDLE, { alphabet: writeTime(DIGITS), size: 13 });
    this.setSize(width, BUFF_CARD.HEIGHT);
    this.add([
      box.setOrigin(0.5).setPosition(-width / 2, MIDDLE),
      addFieldShape(scene, "disc", 12 - width, MIDDLE, 10, color),
      label.setOrigin(0, 0.5).setX(ROOM.DOT - width),
      time,
    ]);
    this.showTime = onChange((seconds: number) => time.setText(writeTime(seconds)));
  }
}
