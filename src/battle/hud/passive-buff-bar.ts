import type Phaser from "phaser";
import { hudRows, LAYER } from "../../combat/layers";
import { GameConfig } from "../../core/config";
import { entryOf } from "../../core/entry-of";
import { getDataText, getLocale } from "../../core/locale";
import { GameLogger } from "../../core/logger";
import { addSkillSign } from "../../skills/choice/skill-sign";
import type { SkillCombo } from "../../skills/skill-types";
import type { BattleScene } from "../battle-scene";
import { ICON_SIZE, PassiveIcon, type PassiveIconLook } from "./passive-icon";
import { PASSIVE_ICON_COLORS } from "./passive-icon-catalogue";

const log = GameLogger.create("PassiveBuffBar");
const STEP = ICON_SIZE + 3;
const MAX_ICONS = 12;
const COMBO_COLOR = 0xffd700;
const UNKNOWN_COLOR = 0x888888;

/** The passive skills and the combinations of this battle, in a row below the bars. */
export class PassiveBuffBar {
  private readonly container: Phaser.GameObjects.Container;
  private readonly buffs = new Map<string, PassiveIcon>();
  private readonly combos = new Map<string, PassiveIcon>();

  constructor(private readonly scene: BattleScene) {
    this.container = scene.add
      .container(GameConfig.GAME_WIDTH / 2, hudRows().icons)
      .setDepth(LAYER.HUD_ICONS);
  }

  addBuff(skillId: string, level = 1): void {
    if (this.buffs.has(skillId)) {
      this.updateBuffLevel(skillId, level);
      return;
    }
    const color = entryOf(PASSIVE_ICON_COLORS, skillId);
    if (color === undefined) log.debug("未知的被動技能", skillId);
    this.addIcon(this.buffs, skillId, {
      face: this.faceOf(skillId),
      color: color ?? UNKNOWN_COLOR,
      level,
    });
  }

  /** Two characters can be read in so small a box; a longer word gives way to the skill's picture. */
  private faceOf(skillId: string): PassiveIconLook["face"] {
    const label = getDataText("passiveLabels", skillId, "label");
    return label.length === 2 ? label : () => addSkillSign(this.scene, skillId, "neutral", 0, -1, 18);
  }

  addCombo(combo: SkillCombo): void {
    const { id } = combo;
    if (!this.combos.has(id))
      this.addIcon(this.combos, id, { face: this.comboFaceOf(combo), color: COMBO_COLOR });
  }

  /** The beginning of its name. In English that is no word: there the two skills show that have found each other. */
  private comboFaceOf({ id, requiredSkills }: SkillCombo): PassiveIconLook["face"] {
    if (getLocale() !== "en") return getDataText("skillCombos", id, "name").slice(0, 2);
    const { scene } = this;
    const signs = () =>
      requiredSkills.map((skillId, i) => addSkillSign(scene, skillId, "neutral", 8 * i - 4, 6 * i - 3, 14));
    return () => scene.add.container(0, 0, signs());
  }

  updateBuffLevel(skillId: string, level: number): void {
    this.buffs.get(skillId)?.setLevel(level);
  }

  private addIcon(icons: Map<string, PassiveIcon>, id: string, look: PassiveIconLook): void {
    const count = this.buffs.size + this.combos.size;
    if (count >= MAX_ICONS) return;
    const icon = new PassiveIcon(this.scene, 0, 0, look);
    icons.set(id, icon);
    this.container.add(icon);
    this.layOut(icon);
  }

  /** Skills first, then combinations. The new icon appears in its place, the others make room. */
  private layOut(newcomer: PassiveIcon): void {
    const icons = [...this.buffs.values(), ...this.combos.values()];
    icons.forEach((icon, i) => {
      const x = (i - (icons.length - 1) / 2) * STEP;
      if (icon === newcomer) icon.setX(x);
      else this.scene.tweens.add({ targets: icon, x, duration: 200, ease: "Quad.easeOut" });
    });
  }

  setVisible(visible: boolean): void {
    this.container.setVisible(visible);
  }

  destroy(): void {
    this.container.destroy();
  }
}
