/*
 * Builds the block of the result that names the newly opened chests beside the icon of the best
 * one. Ids become types, types become one sentence, and the height of that sentence once wrapped
 * decides how tall the band is. The result scene asks for it only when there are chests to name.
 */
import type Phaser from "phaser";
import { CHEST_TYPES, type ChestType, getChestConfig } from "../../account/chests/chest-catalogue";
import { translate, type UiKey } from "../../core/locale";
import { buildTextStyle, colorToHex, FONT_SIZES, UI_COLORS } from "../../core/screen/theme";
import { IconSize } from "../../ui/icons/icon-catalogue";
import { iconManager } from "../../ui/icons/icon-manager";
import { addLabel } from "../../ui/label";
import { RoundedRectTextureCache } from "../../ui/rounded-rect-texture-cache";
import { wrapAt } from "../../ui/wrap-text";
import type { ResultBlock } from "./result-block";

const WIDTH = 350;
/**
 * x counts from the band's middle: its left edge is -175, the icon's centre -147 and the words
 * begin at -121.
 */
const TEXT_X = -WIDTH / 2 + 54;
const NAMES: Readonly<Record<ChestType, UiKey>> = {
  copper: "result.chestCopper",
  silver: "result.chestSilver",
  gold: "result.chestGold",
};

/** The chests that this battle has opened for the first time. */
export function buildChestBand(scene: Phaser.Scene, chests: readonly string[]): ResultBlock {
  // An id without a config becomes undefined here and matches no type below.
  const earned = chests.map((id) => getChestConfig(id)?.type);
  // Going through CHEST_TYPES gives each type once and in that list's order, whatever the order of
  // the ids. The last match counts as the best, so that list has to rise in worth.
  const types = CHEST_TYPES.filter((type) => earned.includes(type));
  const best = types.at(-1) ?? "copper";
  const names = types.map((type) => translate(NAMES[type]));
  const style = buildTextStyle({
    fontSize: FONT_SIZES.BASE,
    fontStyle: "bold",
    color: colorToHex(UI_COLORS.THEME.GOLD),
    wordWrap: wrapAt(WIDTH - 70),
  });
  const separator = translate("realmEventResult.listSeparator");
  const text = translate("result.firstAchieved", { names: names.join(separator) });
  const list = scene.add.text(TEXT_X, 8, text, style);
  const hintY = 8 + list.height + 9;
  const hint = addLabel(scene, TEXT_X, hintY, translate("result.chestHint"), {
    size: "XXS",
    color: "#AAAAAA",
  });
  // Words 20 high put the hint at 37 and make the band 51 tall; at 40 high it is 57 and 71. It is
  // never lower than 50.
  const height = Math.max(50, hintY + 14);
  const root = scene.add.container(0, 0, [
    RoundedRectTextureCache(scene, WIDTH, height, 10, 0x1a2a1a, 0.95, 0x44aa44, 2).setOrigin(0.5, 0),
    iconManager.createIcon(scene, `chest_${best}`, -WIDTH / 2 + 28, height / 2, IconSize.LARGE),
    list,
    hint.setOrigin(0, 0.5),
  ]);
  return { root, height, gap: 15, entrance: "grow" };
}
