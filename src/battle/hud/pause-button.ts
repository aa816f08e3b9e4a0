/*
 * Puts a pause icon, a play icon and one shared touch zone into a container at the right end of
 * the HUD's counter row. A tap only asks the scene to toggle the pause; it doesn't swap the icons
 * itself. That takes a call of `setIcon`, which also moves the button to the depth that fits the
 * icon.
 */
import type Phaser from "phaser";
import { hudRows, LAYER } from "../../combat/layers";
import { GameConfig } from "../../core/config";
import { IconSize } from "../../ui/icons/icon-catalogue";
import { iconManager } from "../../ui/icons/icon-manager";
import { applyButtonPressFeedback, onClick } from "../../ui/press";
import type { BattleScene } from "../battle-scene";

/** The icon is small, what a thumb has to hit isn't. */
const TOUCH_SIZE = 44;
const MARGIN = 15;

/** Stops the battle, and from above the pause panel lets it go on. */
export class PauseButton {
  private readonly button: Phaser.GameObjects.Container;
  private readonly icons;

  constructor(scene: BattleScene) {
    const icon = (key: string) => iconManager.createIcon(scene, key, 0, 0, IconSize.MEDIUM, 0xffffff);
    this.icons = { pause: icon("pause"), play: icon("play") };
    // Relative to the container, which stands 15 from the screen's right edge: centred at 15 - 22
    // = -7, the zone reaches from -29 to 15 and so ends exactly at that edge.
    const hitArea = scene.add
      .zone(MARGIN - TOUCH_SIZE / 2, 0, TOUCH_SIZE, TOUCH_SIZE)
      .setInteractive({ useHandCursor: true });
    const { pause, play } = this.icons;
    this.button = scene.add.container(GameConfig.GAME_WIDTH - MARGIN, hudRows().counters, [
      pause,
      play,
      hitArea,
    ]);
    applyButtonPressFeedback(hitArea, this.button);
    onClick(hitArea, () => scene.togglePause());
    this.setIcon("pause");
  }

  setIcon(icon: "pause" | "play"): void {
    this.icons.pause.setVisible(icon === "pause");
    this.icons.play.setVisible(icon === "play");
    this.button.setDepth(icon === "play" ? LAYER.PLAY_BUTTON : LAYER.HUD);
  }

  destroy(): void {
    // A container destroys its children with it, so the icons and the zone need no call of their
    // own.
    this.button.destroy();
  }
}
