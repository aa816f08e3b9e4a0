import Phaser from "phaser";

type Mover = Phaser.GameObjects.Image | Phaser.GameObjects.Text | Phaser.GameObjects.Container;

/** Lets something move to and fro for as long as it exists. */
export function keepMoving<Kind extends Mover>(
  target: Kind,
  motion: Omit<Phaser.Types.Tweens.TweenBuilderConfig, "targets">,
): Kind {
  const { tweens } = target.scene;
  const tween = tweens.add({ targets: target, yoyo: true, repeat: -1, ease: "Sine.easeInOut", ...motion });
  target.once(Phaser.GameObjects.Events.DESTROY, () => tween.remove());
  return target;
}
