import type Phaser from "phaser";
import { entranceBottom } from "../../bosses/boss-entrance-ui";
import type { BossConfig } from "../../bosses/boss-types";
import { pictureOf } from "../../bosses/painted-figure";
import { hudRows, LAYER } from "../../combat/layers";
import { SPEECH } from "../../combat/words/places";
import { GameConfig } from "../../core/config";
import { addFieldShape } from "../../ui/field-shapes";
import { addLabel, outline } from "../../ui/label";
import type { BattleScene } from "../battle-scene";

const WIDTH = GameConfig.GAME_WIDTH;
export const BOSS_ARROW = "bossPointer";
const RED = 0xff3333;
const RADIUS = 30;
/** From the middle to the arrow around it. */
const ARROW_AT = RADIUS + 11;
const MARGIN = ARROW_AT + 12;
const NAME_BELOW = RADIUS + 12;
const WAVE = { MS: 900, REACH: 74 };

/** The face of a boss that is on its way, at the edge where it will appear: nobody looks for it in vain. */
export class BossHerald {
  private readonly root: Phaser.GameObjects.Container;
  private readonly wave: Phaser.GameObjects.Image;
  private readonly arrow: Phaser.GameObjects.Image;
  private readonly name: Phaser.GameObjects.Text;

  constructor(
    private readonly scene: BattleScene,
    { id, name }: BossConfig,
  ) {
    this.wave = addFieldShape(scene, "ring", 0, 0, 2 * RADIUS, RED);
    this.arrow = scene.add.image(0, 0, BOSS_ARROW).setScale(1.5);
    const style = { size: "SM", bold: true, color: "#FF8877", ...outline(3) } as const;
    this.name = addLabel(scene, 0, NAME_BELOW, name, style);
    const face = ["body", "eyes"]
      .map((layer) => `${pictureOf(id)}_${layer}`)
      .filter((key) => scene.textures.exists(key))
      .map((key) => scene.add.image(0, 0, key).setDisplaySize(1.7 * RADIUS, 1.7 * RADIUS));
    this.root = scene.add
      .container(0, 0, [
        addFieldShape(scene, "glow", 0, 0, 170, RED, 0.7),
        this.wave,
        addFieldShape(scene, "disc", 0, 0, 2 * RADIUS, 0x1a0508, 0.9),
        ...face,
        addFieldShape(scene, "ring", 0, 0, 2 * RADIUS, RED),
        this.arrow,
        this.name,
      ])
      .setDepth(LAYER.BOSS_POINTER);
  }

  /** At the edge about (x, y), as near as the bars, the card of its coming and the thumb allow. */
  point(x: number, y: number, angle: number): void {
    const { scene, root, wave, arrow, name } = this;
    const top = scene.bossEntranceUI.isShowing ? entranceBottom() : hudRows().fieldTop;
    const atX = Math.min(Math.max(x, MARGIN), WIDTH - MARGIN);
    root.setVisible(true).setPosition(atX, Math.min(Math.max(y, top + MARGIN), SPEECH.TOP - MARGIN));
    arrow.setPosition(Math.cos(angle) * ARROW_AT, Math.sin(angle) * ARROW_AT).setRotation(angle);
    const share = (scene.clock.playTime % WAVE.MS) / WAVE.MS;
    wave.setDisplaySize(2 * RADIUS + share * WAVE.REACH, 2 * RADIUS + share * WAVE.REACH).setAlpha(1 - share);
    // A long name stays on the screen.
    const room = name.width / 2 + 6;
    name.setX(Math.min(Math.max(atX, room), WIDTH - room) - atX);
  }

  hide(): void {
    this.root.setVisible(false);
  }

  destroy(): void {
    this.root.destroy();
  }
}
