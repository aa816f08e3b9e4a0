import Phaser from "phaser";
import { UI_COLORS } from "../../core/screen/theme";
import { ShapeLayer } from "../../effects/shape-layer";
import { DIGITS, Figures } from "../../ui/figures";
import { onChange } from "../../ui/on-change";
import { paintTexture } from "../../ui/paint-texture";
import { RoundedRectTextureCache } from "../../ui/rounded-rect-texture-cache";
import { disc, frame, line, type Pen, polygon, ring } from "../../ui/shapes";
import { elementColor } from "../catalogue/skill-element-colors";
import { addSkillSign } from "../choice/skill-sign";
import type { CooldownEntry } from "../skill-types";
import { cooldownOf } from "./cooldown-of";

export const SLOT_SIZE = 38;
const CORNER = 6;
const MIDDLE = SLOT_SIZE / 2;
/** Where the level stands. */
const PLATE = SLOT_SIZE - 6;
const COOLING = 0x666666;
const RIM = "skill-slot-rim";
/** On the skills that a boss doesn't feel. */
const SPARED = { KEY: "skill-spares-boss", SIDE: 30, SHOWN: 24, AT: 12, SHADE: 0.5 };

/** A horned head, crossed out. */
function paintSpared(pen: Pen): void {
  const [bone, dark, red] = [0xf2e6d8, 0x1a0508, 0xff4444];
  polygon(pen, [6, 4, 13, 10, 8, 15], bone);
  polygon(pen, [24, 4, 17, 10, 22, 15], bone);
  disc(pen, 15, 16, 7.5, bone);
  polygon(pen, [10, 14, 14, 16, 11, 18], dark);
  polygon(pen, [20, 14, 16, 16, 19, 18], dark);
  line(pen, [6, 24, 24, 6], 5, dark);
  line(pen, [6, 24, 24, 6], 2.5, red);
  ring(pen, 15, 15, 13, 2.5, red);
}

/** One skill of the bar. Its origin is its upper left corner. Nothing in it is painted anew while it cools down. */
export class CooldownSlot extends Phaser.GameObjects.Container {
  /** Shade, rim and the level's plate, over the sign. */
  private readonly marks: ShapeLayer;
  private readonly seconds: Figures;
  private readonly level: Figures;
  private readonly writeSkill: (skillId: string) => void;
  private readonly writeSeconds: (seconds: number) => void;
  private readonly writeLevel: (level: number) => void;
  private sign: Phaser.GameObjects.GameObject | undefined;
  private element = "";

  constructor(scene: Phaser.Scene) {
    super(scene);
    scene.add.existing(this);
    paintTexture(scene, RIM, SLOT_SIZE + 4, SLOT_SIZE + 4, (pen) =>
      frame(pen, 2, 2, SLOT_SIZE, SLOT_SIZE, CORNER, 2, 0xffffff),
    );
    paintTexture(scene, SPARED.KEY, SPARED.SIDE, SPARED.SIDE, paintSpared);
    const ground = RoundedRectTextureCache(scene, SLOT_SIZE, SLOT_SIZE, CORNER, 0x000000, 0.7);
    this.marks = new ShapeLayer(scene, 0);
    this.seconds = new Figures(scene, MIDDLE, MIDDLE, { alphabet: DIGITS, size: 12, bold: true });
    this.level = new Figures(scene, PLATE, PLATE, {
      alphabet: DIGITS,
      size: 11,
      bold: true,
      color: 0x000000,
    });
    this.add([ground.setPosition(-2, -2), this.marks, this.level, this.seconds]);

    this.writeSkill = onChange((skillId) => {
      this.sign?.destroy();
      this.sign = addSkillSign(scene, skillId, this.element, MIDDLE, MIDDLE - 1, 26);
      this.addAt(this.sign, 1);
    });
    this.writeSeconds = onChange((left) => this.seconds.setVisible(left > 0).setText(String(left)));
    this.writeLevel = onChange((level) => this.level.setText(String(level)));
  }

  /** Before a boss, blows that it doesn't feel say so. */
  show(skill: CooldownEntry, isBossFight = false): void {
    const { id, element, sparesBoss } = skill.config;
    const { share, seconds } = cooldownOf(skill);
    this.element = element;
    this.writeSkill(id);
    this.writeLevel(skill.level);
    const isSpared = isBossFight && sparesBoss === true;
    this.writeSeconds(isSpared ? 0 : seconds);
    this.draw(
      isSpared ? 0 : share,
      isSpared || seconds > 0 ? COOLING : elementColor(element),
      skill.isEvolved,
      isSpared,
    );
  }

  private draw(share: number, rim: number, isEvolved: boolean, isSpared: boolean): void {
    // Inside the rim, which hides its corners.
    const side = SLOT_SIZE - 2;
    const height = side * share;
    this.marks.clear();
    if (share > 0)
      this.marks.stamp("pixel", MIDDLE, SLOT_SIZE - 1 - height / 2, side, 0x000000, 0.7, 0, height);
    if (isSpared) this.marks.stamp("pixel", MIDDLE, MIDDLE, side, 0x000000, SPARED.SHADE);
    const rimFrame = this.scene.textures.getFrame(RIM);
    this.marks.stampFrame(rimFrame, MIDDLE, MIDDLE, SLOT_SIZE + 4, SLOT_SIZE + 4, rim);
    if (isSpared) {
      const { KEY, AT, SHOWN } = SPARED;
      this.marks.stampFrame(this.scene.textures.getFrame(KEY), AT, AT, SHOWN, SHOWN, 0xffffff);
    }
    this.marks.stamp("pixel", PLATE, PLATE, 10, isEvolved ? 0xff8c00 : UI_COLORS.THEME.GOLD, 1, 0, 11);
  }
}
