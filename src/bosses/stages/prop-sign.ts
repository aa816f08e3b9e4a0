import type Phaser from "phaser";
import { hudRows, LAYER } from "../../combat/layers";
import { GameConfig } from "../../core/config";
import { translate, type UiKey } from "../../core/locale";
import { addLabel, outline } from "../../ui/label";
import { onChange } from "../../ui/on-change";
import type { BossEnemy } from "../boss-enemy";
import { isInSight } from "../boss-rules";
import type { StageProp } from "./stage-prop";

/** From a prop's middle to the middle of the words: over its bar, or below it where the display hides that. */
const ABOVE = 88;
const BELOW = 74;
/** Between the words and the edge of the screen. */
const MARGIN = 6;

/** What to do with a stage's prop, written over the nearest that can be seen: whoever fights reads no line for that. */
export class PropSign {
  private readonly label: Phaser.GameObjects.Text;
  private readonly write = onChange((seconds: number) =>
    this.label.setText(translate(this.text, { seconds })),
  );

  constructor(
    private readonly boss: BossEnemy,
    private readonly text: UiKey,
  ) {
    const look = { size: 14, bold: true, color: "#A8FFD0", align: "center", ...outline(3) };
    this.label = addLabel(boss.scene, 0, 0, "", look)
      .setDepth(LAYER.STEADY - 3)
      .setVisible(false);
  }

  showOver(props: readonly StageProp[]): void {
    const { label } = this;
    const { cameraX, cameraY, player, words } = this.boss.scene;
    const [nearest] = props
      .filter((prop) => !prop.isBroken)
      .map(({ worldX, worldY, secondsLeft }) => ({
        x: worldX - player.worldX,
        y: worldY - player.worldY,
        secondsLeft,
      }))
      .filter(({ x, y }) => isInSight(x, y))
      .sort((a, b) => Math.hypot(a.x, a.y) - Math.hypot(b.x, b.y));
    // Whoever is told to step back, or to strike, can't be told to stand there.
    if (!nearest || words.isTellingBlow || this.boss.isInviting) {
      this.hide();
      return;
    }
    this.write(nearest.secondsLeft);
    const edge = label.width / 2 + MARGIN;
    // A prop at the side of the screen has its words beside it rather than cut off.
    const x = Math.min(Math.max(nearest.x + player.worldX - cameraX, edge), GameConfig.GAME_WIDTH - edge);
    const propY = nearest.y + player.worldY - cameraY;
    const hasRoomAbove = propY - ABOVE - label.height / 2 >= hudRows().fieldTop;
    const y = hasRoomAbove ? propY - ABOVE : propY + BELOW;
    label.setPosition(x, y).setVisible(words.takeName(x, y, label.width, label.height));
  }

  hide(): void {
    this.label.setVisible(false);
  }

  destroy(): void {
    this.label.destroy();
  }
}
