import { SFX_KEYS } from "../../core/audio/audio-assets";
import { audioSystem } from "../../core/audio/audio-system";
import { translate } from "../../core/locale";
import { UI_COLORS } from "../../core/screen/theme";
import { type Card, CardList } from "../../ui/card-list";
import { addValueLine } from "../../ui/card-parts";
import { IconSize } from "../../ui/icons/icon-catalogue";
import { iconManager } from "../../ui/icons/icon-manager";
import { addLabel } from "../../ui/label";
import { PriceButton } from "../../ui/price-button";
import { say } from "../../ui/say";
import { ENHANCE_COSTS } from "../crafting-catalogue";
import { craftingSystem, enhanceRate } from "../crafting-system";
import { type OwnedPiece, ownedPieces, wornPiece } from "../gear-choice";
import { inventorySystem } from "../inventory-system";
import { judge } from "../piece-comparison";
import { itemsOf, stones } from "../prices";
import type { BuildPage } from "./equipment-panel";
import { addNote, addPieceIcon, addPieceName, addVerdict, statLabel, WORK_COLOR } from "./piece-parts";

const HEAD_HEIGHT = 32;
const BUTTON = 112;

/** Every copy, and what its next level takes and gives. */
export const buildEnhancePage: BuildPage = (panel, page, room) => {
  const { scene } = panel;
  const metal = addLabel(scene, room.x + 26, room.y + HEAD_HEIGHT / 2 - 2, "", { size: "MD", bold: true });
  const list = new CardList(scene, {
    x: room.x,
    y: room.y + HEAD_HEIGHT,
    width: room.width,
    height: room.height - HEAD_HEIGHT,
    cardHeight: 84,
    empty: { icon: "equipment", text: translate("equipment.noEnhanceEquip") },
  });
  page.add([
    iconManager.createIcon(scene, "gem_purple", room.x + 12, metal.y, IconSize.MEDIUM),
    metal.setOrigin(0, 0.5),
    list.container,
  ]);

  const enhance = ({ inventoryId }: OwnedPiece) => {
    const result = craftingSystem.enhance(inventoryId);
    audioSystem.playSFXIfExists(result.success ? SFX_KEYS.enhanceSuccess : SFX_KEYS.enhanceFail);
    if (result.success)
      say(translate("equipment.enhanceSuccessFormat", { level: result.newLevel }), "success");
    else say(result.reason, "error");
    tried = { inventoryId, light: result.success ? UI_COLORS.THEME.GOLD : UI_COLORS.THEME.RED };
  };
  let tried: { inventoryId: string; light: number } | undefined;
  let order: readonly string[] = [];

  return (isNewVisit) => {
    metal.setText(translate("equipment.enhanceStone", { count: inventorySystem.getItemCount("geng_jing") }));
    const pieces = ownedPieces();
    // No other piece may slide under a finger that has just enhanced one to its last level.
    if (!isNewVisit) pieces.sort((a, b) => order.indexOf(a.inventoryId) - order.indexOf(b.inventoryId));
    order = pieces.map(({ inventoryId }) => inventoryId);
    list.show(pieces.map((owned) => cardOf(owned, () => enhance(owned))));
    if (tried) list.flash(tried.inventoryId, tried.light);
    tried = undefined;
  };
};

function cardOf(owned: OwnedPiece, enhance: () => void): Card {
  const { piece, copy, inventoryId } = owned;
  const { enhanceBonus, maxEnhanceLevel, quality, realm } = piece;
  const level = copy?.enhanceLevel ?? 0;
  const isFull = level >= maxEnhanceLevel;
  return {
    key: inventoryId,
    draw: (face, width) => {
      const { scene } = face;
      const unit = enhanceBonus.isPercent ? "%" : "";
      const next = isFull ? undefined : enhanceBonus.value * (level + 1);
      const rate = enhanceRate(realm, level + 1);
      const steps = isFull
        ? translate("equipment.maxEnhanceLevel")
        : translate("equipment.enhanceLevelFormat", { current: level, max: maxEnhanceLevel });
      const chance = isFull || rate === 100 ? "" : `   ${translate("equipment.enhanceRate", { rate })}`;
      const worn = wornPiece(piece.slot);
      const tag =
        !worn || worn.inventoryId === inventoryId
          ? addNote(scene, width - 10, 12, 90, worn ? translate("equipment.tabEquipped") : "", 0x6fe89a)
          : addVerdict(scene, width - 10, 10, judge(owned, worn));
      const room = width - 64 - (isFull ? 10 : BUTTON + 18);
      face.add([
        addPieceIcon(scene, 10, 10, piece),
        addPieceName(scene, 64, 9, width - 64 - 20 - tag.width, owned),
        tag.setOrigin(1, 0),
        addNote(scene, 64, 34, room, steps + chance, isFull ? 0x6fe89a : 0xb8b8cc),
        // Below the icon, too: names of stats can be long.
        addValueLine(
          scene,
          12,
          68,
          room + 52,
          statLabel(enhanceBonus.stat),
          `+${enhanceBonus.value * level}`,
          next,
          unit,
        ),
      ]);
      if (isFull) return;
      const { items, spiritStones } = ENHANCE_COSTS[quality];
      face.add(
        new PriceButton(scene, {
          x: width - BUTTON / 2 - 8,
          y: 58,
          width: BUTTON,
          color: WORK_COLOR,
          costs: () => [itemsOf("geng_jing", items.geng_jing ?? 0), stones(spiritStones)],
          buy: enhance,
        }).container,
      );
    },
  };
}
