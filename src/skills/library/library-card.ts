import Phaser from "phaser";
import { getDataText, translate } from "../../core/locale";
import { colorToHex, UI_COLORS } from "../../core/screen/theme";
import { addFieldShape } from "../../ui/field-shapes";
import { fitText } from "../../ui/fit-text";
import { IconSize } from "../../ui/icons/icon-catalogue";
import { iconManager } from "../../ui/icons/icon-manager";
import { addLabel } from "../../ui/label";
import { applyButtonPressFeedback, onClick } from "../../ui/press";
import { ROUNDED_RECT_MARGIN, RoundedRectTextureCache } from "../../ui/rounded-rect-texture-cache";
import { wrapAt } from "../../ui/wrap-text";
import { PUBLIC_SKILLS } from "../catalogue/public-skills";
import { elementColor } from "../catalogue/skill-element-colors";
import { getSkillUnlockPrice } from "../catalogue/skill-pools";
import { addSkillSign } from "../choice/skill-sign";
import type { PublicSkillId, SkillRarity } from "../skill-types";
import { isAffordable, isOwned, isSealed } from "./skill-library";

const RARITIES = {
  common: { color: 0x888888, label: "skillLibrary.rarityGray" },
  rare: { color: 0x4488ff, label: "skillLibrary.rarityBlue" },
  legendary: { color: 0xaa44ff, label: "skillLibrary.rarityPurple" },
  exclusive: { color: 0xff8800, label: "skillLibrary.rarityOrange" },
} as const satisfies Record<SkillRarity, object>;

const LEAST_HEIGHT = 72;
const SIGN = { x: 34, radius: 23, size: 32 };
const TEXT_X = 66;
const BUTTON = { width: 72, height: 30, touchHeight: 48 };

export interface LibraryCardActions {
  readonly unlock: () => void;
  readonly seal: () => void;
  readonly unseal: () => void;
}

/** One skill of the library: what it is, and what can be done with it now. Its origin is its upper left corner. */
export class LibraryCard extends Phaser.GameObjects.Container {
  readonly cardHeight: number;
  private readonly words: Phaser.GameObjects.Text;

  constructor(
    scene: Phaser.Scene,
    private readonly cardWidth: number,
    private readonly skillId: PublicSkillId,
    private readonly actions: LibraryCardActions,
  ) {
    super(scene);
    scene.add.existing(this);
    const room = cardWidth - TEXT_X - BUTTON.width - 18;
    this.words = addLabel(scene, TEXT_X, 33, getDataText("skills", skillId, "description"), {
      size: "XS",
      color: "#B4B4C0",
      wordWrap: wrapAt(room),
      lineSpacing: 2,
    }).setOrigin(0);
    this.cardHeight = Math.max(LEAST_HEIGHT, Math.ceil(this.words.y + this.words.height + 10));
    this.refresh();
  }

  /** Draws it as the player's record has it by now. */
  refresh(): this {
    const { scene, skillId, words, cardWidth: width, cardHeight: height } = this;
    const { element, rarity } = PUBLIC_SKILLS[skillId];
    const sealed = isSealed(skillId);
    const { color, label } = RARITIES[rarity];
    this.remove(words).removeAll(true);

    const ground = RoundedRectTextureCache(
      scene,
      width,
      height,
      8,
      sealed ? 0x1a0a0a : 0x11111f,
      0.9,
      sealed ? 0x664444 : color,
      2,
    ).setPosition(-ROUNDED_RECT_MARGIN, -ROUNDED_RECT_MARGIN);
    const middle = height / 2;
    const sign = scene.add.container(SIGN.x, middle, [
      addFieldShape(scene, "glow", 0, 0, 3 * SIGN.radius, elementColor(element), 0.35),
      addFieldShape(scene, "disc", 0, 0, 2 * SIGN.radius, 0x0c0b18, 0.8),
      addFieldShape(scene, "thinRing", 0, 0, 2 * SIGN.radius, color, 0.8),
      addSkillSign(scene, skillId, element, 0, 0, SIGN.size),
    ]);
    const rank = addLabel(scene, width - 10, 18, `[${translate(label)}]`, {
      size: "XXS",
      color: colorToHex(color),
    }).setOrigin(1, 0.5);
    const name = addLabel(scene, TEXT_X, 18, getDataText("skills", skillId, "name"), {
      size: "MD",
      bold: true,
      color: sealed ? "#8A7070" : "#FFFFFF",
    }).setOrigin(0, 0.5);
    fitText(name, width - TEXT_X - rank.width - 18);
    this.add([ground, sign, name, rank, words]);
    if (sealed) {
      sign.setAlpha(0.35);
      this.add(iconManager.createIcon(scene, "lock", SIGN.x, middle, IconSize.MEDIUM, 0xffffff));
    }
    this.add(this.createAction(sealed).setPosition(width - 10 - BUTTON.width / 2, height - 25));
    return this;
  }

  private createAction(sealed: boolean): Phaser.GameObjects.Container {
    const { skillId, actions } = this;
    if (!isOwned(skillId)) return this.createPrice();
    return sealed
      ? this.createButton(0x2f7d36, translate("skillLibrary.unseal"), "#FFFFFF", actions.unseal)
      : this.createButton(0x5c3038, translate("skillLibrary.seal"), "#FFFFFF", actions.seal);
  }

  private createPrice(): Phaser.GameObjects.Container {
    const { scene, skillId, actions } = this;
    const canPay = isAffordable(skillId);
    const button = this.createButton(
      canPay ? 0xff9800 : 0x444450,
      String(getSkillUnlockPrice(skillId)),
      canPay ? "#FFFFFF" : "#FF8080",
      actions.unlock,
      9,
    );
    return button.add(iconManager.createIcon(scene, "gem", -22, 0, IconSize.SMALL, UI_COLORS.THEME.GOLD));
  }

  private createButton(
    color: number,
    text: string,
    textColor: string,
    act: () => void,
    textX = 0,
  ): Phaser.GameObjects.Container {
    const { scene } = this;
    const { width, height, touchHeight } = BUTTON;
    const plate = RoundedRectTextureCache(scene, width, height, 6, color, 1).setOrigin(0.5);
    const label = addLabel(scene, textX, 0, text, { size: "SM", bold: true, color: textColor });
    const hitArea = scene.add.zone(0, 0, width, touchHeight).setInteractive({ useHandCursor: true });
    const button = scene.add.container(0, 0, [plate, fitText(label, width - 10), hitArea]);
    applyButtonPressFeedback(hitArea, button);
    onClick(hitArea, act);
    return button;
  }
}
