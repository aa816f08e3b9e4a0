import type { BattleScene } from "../../battle/battle-scene";
import { hudRows, LAYER } from "../../combat/layers";
import { isOn } from "../../combat/words/places";
import { GameConfig } from "../../core/config";
import { COMBO_BOX } from "../../effects/combo-counter";
import { ShapeLayer } from "../../effects/shape-layer";
import { OPPORTUNITY_VISUALS } from "./opportunity-catalogue";
import type { OpportunityObject } from "./opportunity-object";
import { pictureOf } from "./opportunity-picture";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT, SAFE_AREA } = GameConfig;
const [MIDDLE_X, MIDDLE_Y] = [WIDTH / 2, HEIGHT / 2];
const RADIUS = 20;
/** From a mark's middle to the tip that points the way. */
const REACH = RADIUS + 12;
/** From the bars above, the skills below and the rim of the glass to a mark's middle. */
const AWAY = { TOP: 28, BOTTOM: 150, SIDE: 30 };
/** The mark of a new thing sends out rings for so long, one after the other. */
const RIPPLES = { MS: 2400, EACH_MS: 800 };

/** At the edge of the screen: where things lie that can't be seen from here, and what they are. */
export class EdgeMarks {
  private readonly layer: ShapeLayer;
  private readonly fieldTop = hudRows().fieldTop;

  constructor(private readonly scene: BattleScene) {
    // Under whatever has to be read or pressed there.
    this.layer = new ShapeLayer(scene, LAYER.EDGE_MARKS);
  }

  draw(objects: readonly OpportunityObject[]): void {
    this.layer.clear();
    for (const object of objects) {
      const { x, y } = this.scene.hooks.worldToScreen(object.worldX, object.worldY);
      const isSeen = x > 0 && x < WIDTH && y > this.fieldTop && y < HEIGHT;
      if (!isSeen) this.drawMark(object, x - MIDDLE_X, y - MIDDLE_Y);
    }
  }

  /** Where the way to the thing meets the edge, but below the figures that count hits. */
  private placeOf(wayX: number, wayY: number): readonly [x: number, y: number] {
    const height = wayY < 0 ? MIDDLE_Y - this.fieldTop - AWAY.TOP : MIDDLE_Y - AWAY.BOTTOM - SAFE_AREA.BOTTOM;
    // Only what lies off the screen has a mark, so the two ways are never both 0.
    const share = Math.min((MIDDLE_X - AWAY.SIDE) / Math.abs(wayX), height / Math.abs(wayY));
    const [x, y] = [MIDDLE_X + wayX * share, MIDDLE_Y + wayY * share];
    return [x, isOn(COMBO_BOX, x, y, 2 * REACH, 2 * REACH) ? COMBO_BOX.bottom + REACH : y];
  }

  private drawMark({ type, ageMs }: OpportunityObject, wayX: number, wayY: number): void {
    const { layer, scene } = this;
    const { color, glowColor } = OPPORTUNITY_VISUALS[type];
    const [x, y] = this.placeOf(wayX, wayY);
    const distance = Math.hypot(wayX, wayY);
    const [toX, toY] = [wayX / distance, wayY / distance];
    const beat = Math.sin(0.005 * ageMs);
    if (ageMs < RIPPLES.MS) {
      const wave = (ageMs / RIPPLES.EACH_MS) % 1;
      layer.ring(x, y, RADIUS * (1 + 2.2 * wave), 3, glowColor, 1 - wave);
    }
    layer.stamp("glow", x, y, (5 + 0.6 * beat) * RADIUS, glowColor, 0.75 + 0.2 * beat);
    const [tipX, tipY] = [x + toX * (RADIUS + 3), y + toY * (RADIUS + 3)];
    layer.stampAlong("diamond", tipX, tipY, toX, toY, 16, 20, 0xffffff);
    layer.stamp("disc", x, y, 2 * RADIUS, 0x0a0a1a, 0.9);
    layer.stamp("disc", x, y, 2 * RADIUS, color, 0.45);
    layer.ring(x, y, RADIUS, 2, 0xffffff, 0.9);
    layer.stampFrame(pictureOf(scene, type), x, y, 30, 30, 0xffffff);
  }

  destroy(): void {
    this.layer.destroy();
  }
}
