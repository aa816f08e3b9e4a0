/*
 * Shows one skill with its sign, level and remaining cooldown. `show` is called again and again
 * with the present state: it has `cooldownOf` work out share and seconds, passes sign and figures
 * through `onChange` writers, which act only on a new value, and then stamps shade, rim and plate
 * afresh. The stamps use ready textures, so a moving shade needs no new painting.
 */
import Phaser from "phaser";
import { UI_COLORS } from "../../core/screen/theme";
import { ShapeLayer } from "../../effects/shape-layer";
import { DIGITS, Figures } from "../../ui/figures";
import { IconSize } from "../../ui/icons/icon-catalogue";
import { onChange } from "../../ui/on-change";
import { paintTexture } from "../../ui/paint-texture";
import { RoundedRectTextureCache } from "../../ui/rounded-rect-texture-cache";
import { frame } from "../../ui/shapes";
import { elementColor } from "../catalogue/skill-element-colors";
import { addSkillSign } from "../choice/skill-sign";
import type { CooldownEntry } from "../skill-types";
import { cooldownOf } from "./cooldown-of";

/**
 * The bar reckons its steps from this too: 38 and a gap of 4 put the slots 42 apart.
 */
export const SLOT_SIZE = 38;
const CORNER = 6;
const MIDDLE = SLOT_SIZE / 2;
/** Where the level stands. */
const PLATE = SLOT_SIZE - 6;
const COOLING = 0x666666;
const RIM = "skill-slot-rim";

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
    // Painted in white so that the tint given in `draw` becomes its colour. One texture serves
    // every slot.
    paintTexture(scene, RIM, SLOT_SIZE + 4, SLOT_SIZE + 4, (pen) =>
      frame(pen, 2, 2, SLOT_SIZE, SLOT_SIZE, CORNER, 2, 0xffffff),
    );
    const ground = RoundedRectTextureCache(scene, SLOT_SIZE, SLOT_SIZE, CORNER, 0x000000, 0.7);
    this.marks = new ShapeLayer(scene, 0);
    this.seconds = new Figures(scene, MIDDLE, MIDDLE, { alphabet: DIGITS, size: 12, bold: true });
    this.level = new Figures(scene, PLATE, PLATE, {
      alphabet: DIGITS,
      size: 9,
      bold: true,
      color: 0x000000,
    });
    // The order is the depth: the plate is among the marks, so the level has to come after them.
    this.add([ground.setPosition(-2, -2), this.marks, this.level, this.seconds]);

    this.writeSkill = onChange((skillId) => {
      this.sign?.destroy();
      this.sign = addSkillSign(scene, skillId, this.element, MIDDLE, MIDDLE, IconSize.MEDIUM);
      // Index 1 is right above the ground and below the marks. The old sign is destroyed first and
      // has left the container by then.
      this.addAt(this.sign, 1);
    });
    this.writeSeconds = onChange((left) => this.seconds.setVisible(left > 0).setText(String(left)));
    this.writeLevel = onChange((level) => this.level.setText(String(level)));
  }

  show(skill: CooldownEntry): void {
    const { id, element } = skill.config;
    const { share, seconds } = cooldownOf(skill);
    // Must come before `writeSkill`, whose writer gets only the id and reads the element from this
    // field.
    this.element = element;
    this.writeSkill(id);
    this.writeLevel(skill.level);
    this.writeSeconds(seconds);
    this.draw(share, seconds > 0 ? COOLING : elementColor(element));
  }

  private draw(share: number, rim: number): void {
    // Inside the rim, which hides its corners.
    const side = SLOT_SIZE - 2;
    // The shade sinks towards the lower edge. With a share of 0.5 it is 18 high, centred at 28,
    // and covers 19 to 37.
    const height = side * share;
    this.marks.clear();
    // A share can round to 0 with a few milliseconds left. The shade is gone then, while the rim
    // stays grey until the seconds are 0.
    if (share > 0)
      this.marks.stamp("pixel", MIDDLE, SLOT_SIZE - 1 - height / 2, side, 0x000000, 0.7, 0, height);
    const rimFrame = this.scene.textures.getFrame(RIM);
    this.marks.stampFrame(rimFrame, MIDDLE, MIDDLE, SLOT_SIZE + 4, SLOT_SIZE + 4, rim);
    this.marks.stamp("pixel", PLATE, PLATE, 10, UI_COLORS.THEME.GOLD, 1, 0, 11);
  }
}
