/*
 * Builds the list card for one library skill: its height and colours at once, its contents when
 * the list calls draw. What the card offers follows from the skill's state: a price while it isn't
 * owned, then sealing or unsealing, or a mere check mark just after the purchase. The card changes
 * nothing itself but hands each tap to the caller's actions, and the caller has to build a new
 * card to show the result.
 */
import type Phaser from "phaser";
import { getDataText, translate } from "../../core/locale";
import { colorToHex } from "../../core/screen/theme";
import { stones } from "../../items/prices";
import { Button } from "../../ui/button";
import type { Card } from "../../ui/card-list";
import { addFieldShape } from "../../ui/field-shapes";
import { fitText } from "../../ui/fit-text";
import { IconSize } from "../../ui/icons/icon-catalogue";
import { iconManager } from "../../ui/icons/icon-manager";
import { addLabel, measureHeight } from "../../ui/label";
import { PriceButton } from "../../ui/price-button";
import { wrapAt } from "../../ui/wrap-text";
import { PUBLIC_SKILLS } from "../catalogue/public-skills";
import { elementColor } from "../catalogue/skill-element-colors";
import { describeSkill } from "../catalogue/skill-figures";
import { getSkillUnlockPrice } from "../catalogue/skill-pools";
import { addSkillSign } from "../choice/skill-sign";
import type { PublicSkillId, SkillRarity } from "../skill-types";
import { isOwned, isSealed } from "./skill-library";

/**
 * The satisfies clause makes the compiler demand an entry here for every rarity.
 */
const RARITIES = {
  common: { color: 0x888888, label: "skillLibrary.rarityGray" },
  rare: { color: 0x4488ff, label: "skillLibrary.rarityBlue" },
  legendary: { color: 0xaa44ff, label: "skillLibrary.rarityPurple" },
  exclusive: { color: 0xff8800, label: "skillLibrary.rarityOrange" },
} as const satisfies Record<SkillRarity, object>;

const LEAST_HEIGHT = 78;
const SIGN = { x: 34, radius: 23, size: 32 };
const TEXT = { x: 66, y: 33 };
const BUTTON = { width: 78, height: 34 };

interface LibraryCardActions {
  /** Nobody wants to seal what they have just paid for, and a second tap would. */
  readonly isNew: boolean;
  readonly unlock: () => void;
  readonly seal: () => void;
  readonly unseal: () => void;
}

/**
 * Shared by measuring and drawing, so that the measured height fits the words as drawn. The wrap
 * leaves the button's column free: a card 320 wide has 320 - 66 - 78 - 18 = 158 for the words.
 */
const wordsStyle = (width: number) => ({
  size: "XS" as const,
  color: "#999999",
  wordWrap: wrapAt(width - TEXT.x - BUTTON.width - 18, true),
  lineSpacing: 2,
});

/** One skill of the library: what it is, and what can be done with it now. */
export function libraryCard(
  scene: Phaser.Scene,
  width: number,
  skillId: PublicSkillId,
  actions: LibraryCardActions,
): Card {
  const { element, rarity } = PUBLIC_SKILLS[skillId];
  const { color, label } = RARITIES[rarity];
  // Read once, when the card is built, for the fill, the border and the dimmed look alike.
  const sealed = isSealed(skillId);
  const description = describeSkill(skillId);

  const draw = (face: Phaser.GameObjects.Container, _width: number, height: number) => {
    const middle = height / 2;
    const sign = scene.add.container(SIGN.x, middle, [
      addFieldShape(scene, "glow", 0, 0, 3 * SIGN.radius, elementColor(element), 0.35),
      addFieldShape(scene, "disc", 0, 0, 2 * SIGN.radius, 0x0c0b18, 0.8),
      addFieldShape(scene, "thinRing", 0, 0, 2 * SIGN.radius, color, 0.8),
      addSkillSign(scene, skillId, element, 0, 0, SIGN.size),
    ]);
    // Made before the name, because the name is fitted into the width that the rank leaves over.
    const rank = addLabel(scene, width - 10, 18, `[${translate(label)}]`, {
      size: "XXS",
      color: colorToHex(color),
    });
    const name = addLabel(scene, TEXT.x, 18, getDataText("skills", skillId, "name"), {
      size: "MD",
      bold: true,
      color: sealed ? "#666666" : "#FFFFFF",
    });
    fitText(name.setOrigin(0, 0.5), width - TEXT.x - rank.width - 18);
    const words = addLabel(scene, TEXT.x, TEXT.y, description, wordsStyle(width)).setOrigin(0);
    face.add([sign, name, rank.setOrigin(1, 0.5), words]);
    // The lock joins the face after the sign and not inside it, so it lies on top and keeps its
    // full strength while the sign fades.
    if (sealed) {
      sign.setAlpha(0.35);
      face.add(iconManager.createIcon(scene, "lock", SIGN.x, middle, IconSize.MEDIUM, 0xffffff));
    }
    // The button's centre: half its height is 17, so 27 from the bottom leaves a margin of 10, as
    // on the right.
    const [x, y] = [width - 10 - BUTTON.width / 2, height - 27];
    face.add(
      actions.isNew
        ? iconManager.createIcon(scene, "check", x, y, IconSize.MEDIUM, 0x44aa44)
        : addAction(scene, x, y, skillId, actions).container,
    );
  };
  // The list needs the height before anything is drawn, hence the measuring here. Words up to 35
  // high still fit the least height: 33 + 35 + 10 = 78.
  const height = Math.ceil(TEXT.y + measureHeight(scene, description, wordsStyle(width)) + 10);
  return {
    key: skillId,
    draw,
    height: Math.max(LEAST_HEIGHT, height),
    fill: sealed ? 0x1a0a0a : 0x0a0a1a,
    border: sealed ? 0x664444 : color,
  };
}

function addAction(
  scene: Phaser.Scene,
  x: number,
  y: number,
  skillId: PublicSkillId,
  { unlock, seal, unseal }: LibraryCardActions,
) {
  const place = { ...BUTTON, x, y };
  // Ownership is asked before the seal, so a skill that isn't owned gets the price button in
  // either case.
  if (!isOwned(skillId))
    return new PriceButton(scene, {
      ...place,
      costs: () => [stones(getSkillUnlockPrice(skillId))],
      buy: unlock,
    });
  const [text, bgColor, onClick] = isSealed(skillId)
    ? [translate("skillLibrary.unseal"), 0x44aa44, unseal]
    : [translate("skillLibrary.seal"), 0x884444, seal];
  return new Button(scene, {
    ...place,
    text,
    bgColor,
    onClick,
    textColor: 0xffffff,
    fontSize: 14,
    borderWidth: 0,
  });
}
