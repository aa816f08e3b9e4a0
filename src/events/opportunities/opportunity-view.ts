/*
 * Paints the things afresh on every `draw`: the shape layer is cleared, each thing is stamped at
 * its place on the screen, then edge marks and a single label are set for those still untouched.
 * The view itself remembers nothing about a thing between frames; age, fading and nearness come
 * from the objects, and the pulse, the bob and the sparks are worked out from the age.
 */
import type { BattleScene } from "../../battle/battle-scene";
import { LAYER } from "../../combat/layers";
import { ShapeLayer } from "../../effects/shape-layer";
import { EdgeMarks } from "./edge-marks";
import { OPPORTUNITY_VISUALS } from "./opportunity-catalogue";
import { OpportunityLabel } from "./opportunity-label";
import type { OpportunityObject } from "./opportunity-object";
import { pictureOf } from "./opportunity-picture";

const APPEAR_MS = 400;
/** The pictures have some air around them. */
const PICTURE_SHARE = 1.6;
const PILLAR = 150;
const SPARKS = { COUNT: 3, RISE_MS: 1800 };

/** Things that lie on the field, each in a light of its own, and the way to those farther off. */
export class OpportunityView {
  private readonly field: ShapeLayer;
  private readonly marks: EdgeMarks;
  private readonly label: OpportunityLabel;

  constructor(private readonly scene: BattleScene) {
    this.field = new ShapeLayer(scene, LAYER.OPPORTUNITIES);
    this.marks = new EdgeMarks(scene);
    this.label = new OpportunityLabel(scene);
  }

  /** Once a frame, when the camera has followed the player. */
  draw(objects: readonly OpportunityObject[]): void {
    this.field.clear();
    for (const object of objects) this.drawObject(object);
    const waiting = objects.filter(({ isActive }) => isActive);
    this.marks.draw(this.scene.isFightWon ? [] : waiting);
    // `filter` made a new array, so sorting in place leaves the caller's order alone. A nearness
    // of 0 gets no label.
    const nearest = waiting.sort((one, other) => other.nearness - one.nearness)[0];
    this.label.show(nearest?.nearness ? nearest : undefined);
  }

  private drawObject({ type, ageMs, vanished, nearness, worldX, worldY }: OpportunityObject): void {
    const { field, scene } = this;
    const { size, glowColor } = OPPORTUNITY_VISUALS[type];
    const { x, y } = scene.hooks.worldToScreen(worldX, worldY);
    // A thing grows in from half its size and swells to one and a half as it goes. At 200 ms
    // `come` is 0.5, which gives half the opacity at 0.75 of the size; half vanished later on, it
    // has half the opacity at 1.25.
    const come = Math.min(1, ageMs / APPEAR_MS);
    const there = come * (1 - vanished);
    const scale = (0.5 + 0.5 * come) * (1 + 0.5 * vanished);
    const pulse = Math.sin(0.003 * ageMs);
    const light = there * (0.55 + 0.2 * pulse);
    const reach = size * scale * (1 + 0.1 * pulse);

    // Neither scale nor bob enters here, so the shadow stays put while the picture moves.
    field.stamp("disc", x, y + 0.55 * size, 1.2 * size, 0x000000, 0.35 * there, 0, 0.4 * size);
    field.line(x, y + 0.3 * size, x, y - PILLAR, 0.9 * size, glowColor, 0.6 * light, 0, 0.5 * size);
    field.stamp("glow", x, y, 4.6 * reach, glowColor, light);
    field.stamp("thinRing", x, y, 2.4 * reach, 0xffffff, 0.6 * there * nearness);
    const side = PICTURE_SHARE * size * scale;
    const bob = 5 * Math.sin(0.002 * ageMs);
    field.stampFrame(pictureOf(scene, type), x, y + bob, side, side, 0xffffff, there);
    for (let i = 0; i < SPARKS.COUNT; i++) {
      // The sparks run a third of a rise apart: at 900 ms they are 0.5, 0.83 and 0.17 of the way
      // up. The whole part of `flown` goes up with each new rise and shifts the spark sideways, so
      // it doesn't climb the same path again.
      const flown = ageMs / SPARKS.RISE_MS + i / SPARKS.COUNT;
      const risen = flown % 1;
      const away = 0.7 * size * Math.cos(2.4 * i + Math.floor(flown));
      field.stamp("spark", x + away, y + size * (0.4 - 1.8 * risen), 12, 0xffffff, there * (1 - risen));
    }
  }

  /** Only the things themselves stay, until the next frame is drawn. */
  hideWords(): void {
    this.marks.draw([]);
    this.label.show(undefined);
  }

  destroy(): void {
    this.field.destroy();
    this.marks.destroy();
    this.label.destroy();
  }
}
