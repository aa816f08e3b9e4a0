import Phaser from "phaser";
import { LAYER } from "../../combat/layers";
import { Figures } from "../../ui/figures";

type Shown = Phaser.GameObjects.GameObject & Phaser.GameObjects.Components.Visible;

function wordsIn(object: Phaser.GameObjects.GameObject): Shown[] {
  if (object instanceof Phaser.GameObjects.Text || object instanceof Figures)
    return object.visible ? [object] : [];
  return object instanceof Phaser.GameObjects.Container ? object.list.flatMap(wordsIn) : [];
}

/**
 * Takes out of sight whatever is written below a panel, wherever it comes from: a board with all that it holds, a name
 * alone. What it returns shows it all again.
 */
export function hideWords(scene: Phaser.Scene): () => void {
  const hidden = (scene.children.list as (Shown & Phaser.GameObjects.Components.Depth)[]).flatMap(
    (object): Shown[] => {
      if (!object.visible || object.depth >= LAYER.PAUSE) return [];
      const words = wordsIn(object);
      return words.length > 0 && object.depth >= LAYER.STEADY ? [object] : words;
    },
  );
  for (const object of hidden) object.setVisible(false);
  return () => {
    for (const object of hidden) if (object.active) object.setVisible(true);
  };
}
