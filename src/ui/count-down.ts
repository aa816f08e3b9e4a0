import Phaser from "phaser";
import { formatDuration, now } from "../core/time";
import { onChange } from "./on-change";

interface CountDownOptions {
  /** The words around the time. */
  readonly write?: (time: string) => string;
  /** Once each time it's over. */
  readonly onEnd?: () => void;
}

const { UPDATE } = Phaser.Scenes.Events;

/** Has a label say how long it is until a moment of the wall clock: "1:02:03", down to "0:00". */
export function countDown<Label extends Phaser.GameObjects.Text>(
  label: Label,
  until: () => number,
  { write = (time) => time, onEnd }: CountDownOptions = {},
): Label {
  const show = onChange((seconds: number) => {
    label.setText(write(formatDuration(seconds * 1000)));
    if (seconds === 0) onEnd?.();
  });
  // A begun second is still to be waited for.
  const tick = () => {
    // Whatever has destroyed it in this very frame: the frame still calls everybody who listened when it began.
    if (label.scene) show(Math.max(0, Math.ceil((until() - now()) / 1000)));
  };
  const { events } = label.scene;
  events.on(UPDATE, tick);
  label.once(Phaser.GameObjects.Events.DESTROY, () => events.off(UPDATE, tick));
  tick();
  return label;
}
