import type Phaser from "phaser";
import type { BattleScene } from "../../battle/battle-scene";
import { hudRows, LAYER } from "../../combat/layers";
import { isOn } from "../../combat/words/places";
import { GameConfig } from "../../core/config";
import { COMBO_BOX } from "../../effects/combo-counter";
import { ShapeLayer } from "../../effects/shape-layer";
import { pictureKey } from "../../pictures/picture-catalogue";
import { OPPORTUNITY_VISUALS, type OpportunityType } from "./opportunity-catalogue";
import { OpportunityLabel } from "./opportunity-label";
import type { OpportunityObject } from "./opportunity-object";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
/** Above the crowd, under whatever warns of a blow. */
const DEPTH = 55;
const APPEAR_MS = 400;
/** The pictures have some air around them. */
const PICTURE_SHARE = 1.6;
const PILLAR = 150;

/** The mark at the edge of the screen: clear of the bars above, the skills below and the rim of the glass. */
const MARK = { TOP: 28, SIDE: 30, BOTTOM: 150, RADIUS: 20, RIPPLES_MS: 2400 };

/** Things that lie on the field, in their own light, and a mark at the edge of the screen for those farther off. */
export class OpportunityView {
  private readonly field: ShapeLayer;
  private readonly marks: ShapeLayer;
  private readonly label: OpportunityLabel;
  private readonly markTop = hudRows().fieldTop + MARK.TOP;
  private readonly markBottom = HEIGHT - MARK.BOTTOM - GameConfig.SAFE_AREA.BOTTOM;

  constructor(private readonly scene: BattleScene) {
    this.field = new ShapeLayer(scene, DEPTH);
    this.marks = new ShapeLayer(scene, LAYER.BOSS_POINTER - 1);
    this.label = new OpportunityLabel(scene);
  }

  /** Once a frame, when the camera has followed the player. */
  draw(objects: readonly OpportunityObject[]): void {
    const { scene, field, marks, label } = this;
    field.clear();
    marks.clear();
    for (const object of objects) {
      const { x, y } = scene.hooks.worldToScreen(object.worldX, object.worldY);
      this.drawObject(object, x, y);
      if (object.isActive && !scene.isFightWon) this.drawMark(object, x, y);
    }
    label.show(objects.find(({ isActive, nearness }) => isActive && nearness > 0));
  }

  private pictureOf(type: OpportunityType): Phaser.Textures.Frame {
    return this.scene.textures.getFrame(pictureKey(`opportunities/${type}.svg`))!;
  }

  private drawObject(object: OpportunityObject, x: number, y: number): void {
    const { field } = this;
    const { type, ageMs, vanished, nearness } = object;
    const { size, glowColor } = OPPORTUNITY_VISUALS[type];
    const there = Math.min(1, ageMs / APPEAR_MS) * (1 - vanished);
    const scale = (0.5 + 0.5 * Math.min(1, ageMs / APPEAR_MS)) * (1 + 0.5 * vanished);
    const pulse = Math.sin(0.003 * ageMs);
    const light = there * (0.55 + 0.2 * pulse);
    const reach = size * scale * (1 + 0.1 * pulse);

    field.stamp("disc", x, y + 0.55 * size, 1.2 * size, 0x000000, 0.35 * there, 0, 0.4 * size);
    field.line(x, y + 0.3 * size, x, y - PILLAR, 0.9 * size, glowColor, 0.6 * light, 0, 0.5 * size);
    field.stamp("glow", x, y, 4.6 * reach, glowColor, light);
    if (nearness > 0) field.stamp("thinRing", x, y, 2.4 * reach, 0xffffff, 0.6 * there * nearness);
    const side = PICTURE_SHARE * size * scale;
    const bob = 5 * Math.sin(0.002 * ageMs);
    field.stampFrame(this.pictureOf(type), x, y + bob, side, side, 0xffffff, there);
    for (let i = 0; i < 3; i++) {
      const risen = (ageMs / 1800 + i / 3) % 1;
      const away = 0.7 * size * Math.cos(2.4 * i + Math.floor(ageMs / 1800 + i / 3));
      field.stamp("spark", x + away, y + size * (0.4 - 1.8 * risen), 12, 0xffffff, there * (1 - risen));
    }
  }

  /** Where the thing lies that can't be seen from here, and what it is. */
  private drawMark({ type, ageMs }: OpportunityObject, x: number, y: number): void {
    const { marks, markTop, markBottom } = this;
    if (x > 0 && x < WIDTH && y > markTop - MARK.TOP && y < HEIGHT) return;
    const [dx, dy] = [x - WIDTH / 2, y - HEIGHT / 2];
    const { color, glowColor } = OPPORTUNITY_VISUALS[type];
    const towards = (edge: number, way: number) => (way === 0 ? Number.POSITIVE_INFINITY : edge / way);
    const share = Math.min(
      towards(WIDTH / 2 - MARK.SIDE, Math.abs(dx)),
      towards(dy < 0 ? HEIGHT / 2 - markTop : markBottom - HEIGHT / 2, Math.abs(dy)),
    );
    const atY = HEIGHT / 2 + dy * share;
    const edgeX = WIDTH / 2 + dx * share;
    const isOnCombo = isOn(COMBO_BOX, edgeX, atY, 2 * MARK.RADIUS, 2 * MARK.RADIUS);
    const atX = isOnCombo ? COMBO_BOX.left - MARK.RADIUS : edgeX;
    const distance = Math.hypot(dx, dy);
    const [toX, toY] = [dx / distance, dy / distance];
    const beat = Math.sin(0.005 * ageMs);
    const { RADIUS } = MARK;

    // Who has just appeared calls for a look.
    if (ageMs < MARK.RIPPLES_MS) {
      const wave = (ageMs / 800) % 1;
      marks.ring(atX, atY, RADIUS * (1 + 2.2 * wave), 3, glowColor, 1 - wave);
    }
    marks.stamp("glow", atX, atY, (5 + 0.6 * beat) * RADIUS, glowColor, 0.75 + 0.2 * beat);
    marks.stampAlong(
      "diamond",
      atX + toX * (RADIUS + 3),
      atY + toY * (RADIUS + 3),
      toX,
      toY,
      16,
      20,
      0xffffff,
    );
    marks.stamp("disc", atX, atY, 2 * RADIUS, 0x0a0a1a, 0.9);
    marks.stamp("disc", atX, atY, 2 * RADIUS, color, 0.45);
    marks.ring(atX, atY, RADIUS, 2, 0xffffff, 0.9);
    marks.stampFrame(this.pictureOf(type), atX, atY, 30, 30, 0xffffff);
  }

  destroy(): void {
    this.field.destroy();
    this.marks.destroy();
    this.label.destroy();
  }
}
