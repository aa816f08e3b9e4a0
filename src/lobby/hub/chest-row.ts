/*
 * Draws a realm's chests in a row and answers taps on them. `update` must be called whenever the
 * realm or a chest's state may have changed; it sums up what is to be seen in one string and hands
 * it to `draw`, which clears the row and builds it anew. Each node keeps the state it was built
 * with, for its look as well as for its taps. A tap leads either to the panel given by the caller
 * or to the one condition box that all nodes share.
 */
import type Phaser from "phaser";
import { CHESTS_BY_REALM, type ChestConfig } from "../../account/chests/chest-catalogue";
import { type ChestState, chestSystem } from "../../account/chests/chest-system";
import type { RealmId } from "../../core/config";
import { translate } from "../../core/locale";
import { colorToHex, UI_COLORS } from "../../core/screen/theme";
import { addFieldShape } from "../../ui/field-shapes";
import { IconSize } from "../../ui/icons/icon-catalogue";
import { iconManager } from "../../ui/icons/icon-manager";
import { keepMoving } from "../../ui/keep-moving";
import { addLabel, outline } from "../../ui/label";
import { onChange } from "../../ui/on-change";
import { applyButtonPressFeedback, onClick } from "../../ui/press";
import { RoundedRectTextureCache } from "../../ui/rounded-rect-texture-cache";
import { CHEST_COLORS } from "../chests/chest-looks";
import { ChestCondition } from "./chest-condition";
import { lobbyLayout } from "./layout";

const STEP = 100;
const DEPTH = 8;
const ALPHAS: Readonly<Record<ChestState, number>> = {
  locked: 0.4,
  not_achieved: 0.7,
  unlocked: 1,
  claimed: 0.5,
};

/** The three chests of the chosen realm. An earned one shines until it's opened; the others say what earns them. */
export class ChestRow {
  private readonly nodes: Phaser.GameObjects.Container;
  private readonly condition: ChestCondition;
  /**
   * `draw` reads the realm from here, because its argument is only the summary of states.
   */
  private realm: RealmId = "fanren";

  constructor(
    private readonly scene: Phaser.Scene,
    private readonly openPanel: () => void,
  ) {
    const { center, chestY } = lobbyLayout();
    this.condition = new ChestCondition(scene);
    // Holds just the chests, so a redraw can empty it while track and caption stay.
    this.nodes = scene.add.container(0, 0);
    const caption = addLabel(scene, 0, 55, translate("lobby.completeToUnlock"), {
      size: "XS",
      color: colorToHex(UI_COLORS.TEXT.SECONDARY),
      ...outline(2),
    });
    const track = RoundedRectTextureCache(scene, 250, 8, 4, 0x333344, 0.8).setOrigin(0.5);
    scene.add.container(center, chestY, [track, this.nodes, caption]).setDepth(DEPTH);
  }

  update(realm: RealmId): void {
    this.realm = realm;
    // The realm must be set before this. The string holds each id with its state, such as
    // `a:locked|b:claimed`, so it differs after a change of realm as well as after a claim.
    this.draw(CHESTS_BY_REALM[realm].map(({ id }) => `${id}:${chestSystem.getChestStatus(id)}`).join("|"));
  }

  /**
   * The callback doesn't use the string itself; it's there for `onChange`. The open box is closed
   * first, since it belongs to a chest that is about to be destroyed.
   */
  private readonly draw = onChange((_states: string) => {
    this.condition.close();
    this.nodes.removeAll(true);
    CHESTS_BY_REALM[this.realm].forEach((chest, i) => {
      // Three chests stand at -100, 0 and 100, around the middle of the row.
      this.nodes.add(this.buildNode(chest, (i - 1) * STEP));
    });
  });

  private buildNode(chest: ChestConfig, x: number): Phaser.GameObjects.Container {
    const { scene } = this;
    const color = CHEST_COLORS[chest.type];
    const state = chestSystem.getChestStatus(chest.id);
    // The face is a container of its own, so that dimming and pulsing leave the touch zone and the
    // signs on the node alone.
    const face = scene.add.container(0, 0, [
      addFieldShape(scene, "disc", 0, 0, 72, 0x1a1a2e, 0.9),
      addFieldShape(scene, "thinRing", 0, 0, 74, color),
      iconManager.createIcon(scene, `chest_${chest.type}`, 0, 0, IconSize.XLARGE),
    ]);
    face.setAlpha(ALPHAS[state]);
    const node = scene.add.container(x, 0, [face]);
    if (state === "unlocked") {
      const light = addFieldShape(scene, "glow", 0, 0, 150, color, 0.65);
      // Index 0 puts the light behind the face.
      node.addAt(keepMoving(light, { alpha: 0.25, duration: 600 }), 0);
      keepMoving(face, { scale: 1.1, alpha: 0.8, duration: 600 });
      // Being part of the face, the red dot pulses with it.
      face.add(addFieldShape(scene, "disc", 18, -18, 12, 0xff4444));
    }
    // Added to the node and not to the face, so the lock stays at full strength over a chest
    // dimmed to 0.4.
    if (state === "locked") node.add(iconManager.createIcon(scene, "lock", 0, 0, IconSize.SMALL));
    if (state === "claimed")
      node.add(iconManager.createIcon(scene, "check", 12, -12, IconSize.SMALL, 0x44cc66));

    const tell = () => this.condition.show(chest, x);
    const touched = scene.add.zone(0, 0, 76, 76).setInteractive({ useHandCursor: true });
    applyButtonPressFeedback(touched, node, () => false);
    onClick(touched, () => {
      // The state is the one from building. A locked chest doesn't react here; only its question
      // mark tells the condition.
      if (state === "unlocked") this.openPanel();
      else if (state !== "locked") tell();
    });
    // The question mark comes last and so lies above the chest's own zone; by default Phaser gives
    // a touch to the topmost object only, so one tap doesn't set off both.
    return node.add([touched, this.buildQuestion(tell)]);
  }

  private buildQuestion(tell: () => void): Phaser.GameObjects.Container {
    const { scene } = this;
    const face = scene.add.container(0, 0, [
      addFieldShape(scene, "disc", 0, 0, 24, 0x333344),
      addFieldShape(scene, "thinRing", 0, 0, 25, 0x8888aa),
      addLabel(scene, 0, 0, "?", { size: "BASE", bold: true, color: "#DDDDDD" }),
    ]);
    // Larger than the disc of 24, for fingers, and shifted outwards. With the container's place it
    // covers x from 9 to 53 beside the chest's middle, while the next chest's zone begins at 100 -
    // 38 = 62.
    const touched = scene.add.zone(5, 5, 44, 44).setInteractive({ useHandCursor: true });
    applyButtonPressFeedback(touched, face);
    onClick(touched, tell);
    return scene.add.container(26, 22, [face, touched]);
  }
}
