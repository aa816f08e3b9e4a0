/*
 * Puts a glowing stone at the left of the lobby while its conditions hold, and calls back when it
 * is pressed. The conditions are read only in `update`, which takes the selected realm, so it has
 * to be called when the realm or the player's progress changes.
 */
import type Phaser from "phaser";
import { GameConfig, type RealmId } from "../../core/config";
import { gameManager } from "../../core/state/game-manager";
import { addFieldShape } from "../../ui/field-shapes";
import { keepMoving } from "../../ui/keep-moving";
import { applyButtonPressFeedback, onClick } from "../../ui/press";
import { lobbyLayout } from "./layout";

const SIZE = 64;
const GLOW = 0xf2c14e;
const SPARKS = 3;

/** It waits in the second realm for whoever has cleared the first, and until they have been to the store once. */
function isWaiting(realm: RealmId): boolean {
  const { clearedRealms, steleReviewClicked } = gameManager.playerData;
  return (
    GameConfig.EXTERNAL_LINKS.STORE !== "" &&
    realm === "lianqi" &&
    clearedRealms.includes("fanren") &&
    !steleReviewClicked
  );
}

/** A glowing stone in the lobby: it opens the question for a review. */
export class SeekersStele {
  /**
   * Undefined before the first `update` and whenever the stone isn't wanted.
   */
  private stone: Phaser.GameObjects.Container | undefined;

  constructor(
    private readonly scene: Phaser.Scene,
    private readonly onPress: () => void,
  ) {}

  /**
   * The old stone goes before a new one is built, so repeated calls leave one at most.
   */
  update(realm: RealmId): void {
    this.stone?.destroy();
    this.stone = isWaiting(realm) ? this.build() : undefined;
  }

  private build(): Phaser.GameObjects.Container {
    const { scene } = this;
    const { heroY } = lobbyLayout();
    const outer = addFieldShape(scene, "glow", 0, 0, 130, GLOW, 0.5);
    const inner = addFieldShape(scene, "glow", 0, 0, 84, GLOW, 0.8);
    const picture = scene.add.image(0, 0, "object_seek_immortal_stele").setDisplaySize(SIZE, SIZE);
    // Three sparks stand 120 degrees apart on a circle of 38. The second lands at about (-19, 33).
    const sparks = Array.from({ length: SPARKS }, (_, i) => {
      const angle = (i / SPARKS) * 2 * Math.PI;
      return addFieldShape(scene, "glow", 38 * Math.cos(angle), 38 * Math.sin(angle), 12, 0xffefb0);
    });
    // The sparks have a container of their own, so that turning it leaves the picture upright.
    const ring = scene.add.container(0, 0, sparks);
    keepMoving(outer, { alpha: 0.18, scale: outer.scale * 1.18, duration: 2400 });
    // It starts 600 ms after the outer glow, so the two breathe out of step. The target is a
    // multiple of the present scale, which already holds the shape's size.
    keepMoving(inner, { alpha: 0.45, scale: inner.scale * 1.12, delay: 600, duration: 2400 });
    keepMoving(ring, { angle: 360, duration: 4000, yoyo: false, ease: "Linear" });
    // Somewhat larger than the picture of 64, for fingers. The press feedback goes to the whole
    // stone, not to this unseen zone.
    const touched = scene.add.zone(0, 0, 76, 80).setInteractive({ useHandCursor: true });
    const stone = scene.add.container(55, heroY, [outer, inner, picture, ring, touched]).setDepth(20);
    applyButtonPressFeedback(touched, stone);
    onClick(touched, this.onPress);
    return stone;
  }
}
