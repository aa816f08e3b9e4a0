import Phaser from "phaser";
import { UI_COLORS } from "../../core/screen/theme";
import { addFieldShape } from "../../ui/field-shapes";
import { DIGITS, Figures } from "../../ui/figures";
import { onChange } from "../../ui/on-change";
import { paintTexture } from "../../ui/paint-texture";
import { RoundedRectTextureCache } from "../../ui/rounded-rect-texture-cache";
import { frame } from "../../ui/shapes";
import { elementColor } from "../catalogue/skill-element-colors";
import { addSkillSign } from "../choice/skill-sign";
import type { CooldownEntry } from "../skill-types";
import { cooldownOf } from "./cooldown-of";

export const SLOT_SIZE = 38;
const CORNER = 6;
const MIDDLE = SLOT_SIZE / 2;
const COOLING = 0x666666;
const RIM = "skill-slot-rim";

/** One skill of the bar. Its origin is its upper left corner. Nothing in it is painted anew while it cools down. */
export class CooldownSlot extends Phaser.GameObjects.Container {
  private readonly rim: Phaser.GameObjects.Image;
  private readonly holder: Phaser.GameObjects.Container;
  private readonly shade: Phaser.GameObjects.Image;
  private readonly seconds: Figures;
  private readonly level: Figures;
  private readonly writeSkill: (skillId: string) => void;
  private readonly writeRim: (color: number) => void;
  private readonly writeShade: (share: number) => void;
  private readonly writeSeconds: (seconds: number) => void;
  private readonly writeLevel: (level: number) => void;
  private readonly writeEvolved: (isEvolved: boolean) => void;
  private element = "";

  constructor(scene: Phaser.Scene) {
    super(scene);
    scene.add.existing(this);
    paintTexture(scene, RIM, SLOT_SIZE + 4, SLOT_SIZE + 4, (pen) =>
      frame(pen, 2, 2, SLOT_SIZE, SLOT_SIZE, CORNER, 2, 0xffffff),
    );
    const ground = RoundedRectTextureCache(scene, SLOT_SIZE, SLOT_SIZE, CORNER, 0x000000, 0.7);
    this.holder = scene.add.container(MIDDLE, MIDDLE - 1);
    // Inside the rim, which hides its corners.
    this.shade = addFieldShape(scene, "pixel", MIDDLE, SLOT_SIZE - 1, SLOT_SIZE - 2, 0x000000, 0.7);
    this.shade.setOrigin(0.5, 1);
    this.rim = scene.add.image(-2, -2, RIM).setOrigin(0);
    this.seconds = new Figures(scene, MIDDLE, MIDDLE, { alphabet: DIGITS, size: 12, bold: true });
    const plate = addFieldShape(
      scene,
      "pixel",
      SLOT_SIZE - 6,
      SLOT_SIZE - 6,
      10,
      UI_COLORS.THEME.GOLD,
      1,
      11,
    );
    this.level = new Figures(scene, SLOT_SIZE - 6, SLOT_SIZE - 6, {
      alphabet: DIGITS,
      size: 10,
      bold: true,
      color: 0x000000,
    });
    this.add([
      ground.setPosition(-2, -2),
      this.holder,
      this.shade,
      this.rim,
      plate,
      this.level,
      this.seconds,
    ]);

    this.writeSkill = onChange((skillId) => {
      this.holder.removeAll(true);
      this.holder.add(addSkillSign(scene, skillId, this.element, 0, 0, 26));
    });
    this.writeRim = onChange((color) => this.rim.setTint(color));
    this.writeShade = onChange((share) =>
      this.shade.setVisible(share > 0).setDisplaySize(SLOT_SIZE - 2, (SLOT_SIZE - 2) * share),
    );
    this.writeSeconds = onChange((left) => this.seconds.setVisible(left > 0).setText(String(left)));
    this.writeLevel = onChange((level) => this.level.setText(String(level)));
    this.writeEvolved = onChange((isEvolved) => plate.setTint(isEvolved ? 0xff8c00 : UI_COLORS.THEME.GOLD));
  }

  show(skill: CooldownEntry): void {
    const { id, element } = skill.config;
    const { share, seconds } = cooldownOf(skill);
    this.element = element;
    this.writeSkill(id);
    this.writeLevel(skill.level);
    this.writeEvolved(skill.isEvolved);
    this.writeShade(share);
    this.writeSeconds(seconds);
    this.writeRim(seconds > 0 ? COOLING : elementColor(element));
  }
}
