/*
 * Lists each owned piece with its level and the price of the next one, and enhances a piece at a
 * tap. An attempt leaves a note in `tried`, which the next refresh turns into a flash on that
 * piece's card and then clears. `order` remembers the sequence last shown, so that refreshes
 * within a visit keep the cards in place, while a new visit takes the order that `ownedPieces`
 * gives.
 */
import { SFX_KEYS } from "../../core/audio/audio-assets";
import { audioSystem } from "../../core/audio/audio-system";
import { translate } from "../../core/locale";
import { UI_COLORS } from "../../core/screen/theme";
import { formatAmount } from "../../ui/amount";
import { type Card, CardList } from "../../ui/card-list";
import { IconSize } from "../../ui/icons/icon-catalogue";
import { iconManager } from "../../ui/icons/icon-manager";
import { addLabel } from "../../ui/label";
import { settleTap } from "../../ui/press";
import { say } from "../../ui/say";
import { ENHANCE_COSTS } from "../crafting-catalogue";
import { craftingSystem } from "../crafting-system";
import { type OwnedPiece, ownedPieces } from "../gear-choice";
import { inventorySystem } from "../inventory-system";
import type { ItemQuality } from "../item-types";
import { itemsOf, stones } from "../prices";
import type { BuildPage } from "./equipment-panel";
import { addAction, addNote, addPieceIcon, addPieceName, statLabel, statValue } from "./piece-parts";

const HEAD_HEIGHT = 32;
const BUTTON = 76;

/** Every copy, what enhancing has given it, and what the next level takes. */
export const buildEnhancePage: BuildPage = (panel, page, room) => {
  const { scene } = panel;
  const metal = addLabel(scene, room.x + 26, room.y + HEAD_HEIGHT / 2 - 2, "", { size: "MD", bold: true });
  const list = new CardList(scene, {
    x: room.x,
    y: room.y + HEAD_HEIGHT,
    width: room.width,
    height: room.height - HEAD_HEIGHT,
    cardHeight: 78,
    gap: 4,
    empty: { icon: "equipment", text: translate("equipment.noEnhanceEquip") },
  });
  page.add([
    iconManager.createIcon(scene, "gem_purple", room.x + 12, metal.y, IconSize.MEDIUM),
    metal.setOrigin(0, 0.5),
    list.container,
  ]);

  // A failed check only warns and leaves no flash. Once the check has passed, the attempt can
  // still fail, and that has its own sound and a red flash.
  const enhance = ({ inventoryId }: OwnedPiece) => {
    const check = craftingSystem.canEnhance(inventoryId);
    if (!check.success) {
      say(check.reason, "warning");
      return;
    }
    settleTap();
    const result = craftingSystem.enhance(inventoryId);
    audioSystem.playSFXIfExists(result.success ? SFX_KEYS.enhanceSuccess : SFX_KEYS.enhanceFail);
    if (result.success)
      say(translate("equipment.enhanceSuccessFormat", { level: result.newLevel }), "success");
    else say(result.reason, "error");
    tried = { inventoryId, light: result.success ? UI_COLORS.THEME.GOLD : UI_COLORS.THEME.RED };
  };
  // Declared below `enhance`, which is fine because that function runs only at a tap, when both
  // variables exist.
  let tried: { inventoryId: string; light: number } | undefined;
  let order: readonly string[] = [];

  return (isNewVisit) => {
    metal.setText(translate("equipment.enhanceStone", { count: inventorySystem.getItemCount("geng_jing") }));
    const pieces = ownedPieces();
    // No other piece may slide under a finger that has just enhanced one to its last level.
    if (!isNewVisit) pieces.sort((a, b) => order.indexOf(a.inventoryId) - order.indexOf(b.inventoryId));
    // Stored at every call, so that the next refresh compares with what is on screen now. A piece
    // that was not in the last order gets index -1 and therefore comes first.
    order = pieces.map(({ inventoryId }) => inventoryId);
    list.show(pieces.map((owned) => cardOf(owned, () => enhance(owned))));
    // Must follow `list.show`, so that the light falls on the card just built. Clearing `tried`
    // afterwards keeps later refreshes from repeating it.
    if (tried) list.flash(tried.inventoryId, tried.light);
    tried = undefined;
  };
};

/** What the next level takes; what is short is red. `x` is its right end, `y` its middle. */
function addPrice(scene: Phaser.Scene, x: number, y: number, quality: ItemQuality) {
  // The price depends on the quality alone, not on the level already reached.
  const { items, spiritStones } = ENHANCE_COSTS[quality];
  const line = scene.add.container(x, y);
  // The line is laid out from right to left, and `end` is the right end of the next amount. An
  // amount 20 wide puts its icon at -31 and the next amount's end at -48. Spirit stones come first
  // and so stand furthest right.
  let end = 0;
  for (const cost of [stones(spiritStones), itemsOf("geng_jing", items.geng_jing ?? 0)]) {
    const { icon, color, amount, owned } = cost;
    // Owning exactly the amount is enough and is not red. A quality that lists no `geng_jing`
    // shows an amount of 0.
    const text = addNote(scene, end, 0, 60, formatAmount(amount), owned < amount ? 0xff9090 : 0xd8d8e4);
    line.add([
      text.setOrigin(1, 0.5),
      iconManager.createIcon(scene, icon, end - text.width - 11, 0, IconSize.SMALL, color),
    ]);
    end -= text.width + 28;
  }
  return line;
}

function cardOf(owned: OwnedPiece, enhance: () => void): Card {
  const { piece, copy, inventoryId } = owned;
  const { enhanceBonus, maxEnhanceLevel, quality } = piece;
  // A piece without a stored copy counts as level 0.
  const level = copy?.enhanceLevel ?? 0;
  const isFull = level >= maxEnhanceLevel;
  return {
    key: inventoryId,
    draw: (face, width) => {
      const { scene } = face;
      // Leaves out the button's column even on a full piece, so the text keeps its width when the
      // button goes.
      const room = width - 64 - BUTTON - 18;
      const steps = isFull
        ? translate("equipment.maxEnhanceLevel")
        : translate("equipment.enhanceLevelFormat", { current: level, max: maxEnhanceLevel });
      face.add([
        addPieceIcon(scene, 10, 10, piece),
        addPieceName(scene, 64, 9, room, owned),
        addNote(scene, 64, 34, room, steps, isFull ? 0x6fe89a : 0xb8b8cc),
      ]);
      if (level > 0) {
        // The bonus grows evenly: 3 for each level gives 12 at level 4. The spread keeps the other
        // fields, so the value is still written in the bonus's own manner.
        const gained = statValue({ ...enhanceBonus, value: enhanceBonus.value * level });
        face.add(addNote(scene, 64, 53, room, `${statLabel(enhanceBonus.stat)} ${gained}`, 0x6fe89a));
      }
      // At the last level there is nothing more to buy, so the price and the button are left out.
      if (isFull) return;
      // Asked while drawing, so a card shows whether the next level was possible at that moment;
      // `enhance` asks again at the tap.
      const kind = craftingSystem.canEnhance(inventoryId).success ? "work" : "closed";
      face.add([
        addPrice(scene, width - 12, 15, quality),
        addAction(scene, width - BUTTON / 2 - 8, 50, BUTTON, translate("equipment.enhance"), kind, enhance),
      ]);
    },
  };
}
