/*
 * Asks for a gift code, has it redeemed and shows what it brought. The dialog stays open during
 * the request: a refusal is explained over it, and success closes it and lists the gains in the
 * middle of the screen. The rewards are not handed out here; this code only turns them into
 * amounts to display.
 */
import type Phaser from "phaser";
import { type CodeReward, giftOf } from "../../account/codes/code-rewards";
import { type RedeemError, redemptionSystem } from "../../account/codes/redemption-system";
import { GameConfig } from "../../core/config";
import { translate, type UiKey } from "../../core/locale";
import { inventorySystem } from "../../items/inventory-system";
import { itemsOf, jade, stones } from "../../items/prices";
import type { Amount } from "../../ui/amount";
import { say } from "../../ui/say";
import { showGains } from "../../ui/show-gains";
import { TextDialog } from "../../ui/text-dialog";

/**
 * The record type demands an entry for each `RedeemError`, so a new error without a text does not
 * compile.
 */
const REFUSALS: Readonly<Record<RedeemError, UiKey>> = {
  already_redeemed: "redemption.alreadyRedeemed",
  invalid_code: "redemption.invalidCode",
  expired: "redemption.expired",
  offline: "redemption.offline",
  used_by_others: "redemption.usedByOthers",
  auth_required: "redemption.authRequired",
  not_stored: "saveCode.deviceFull",
  bag_full: "equipment.reasonBagFull",
  needs_update: "redemption.needsUpdate",
};

function shownGain(reward: CodeReward): Amount[] {
  const gift = giftOf(reward);
  // A reward without a gift, or with an amount of zero, adds nothing to the list.
  if (!gift?.amount) return [];
  if ("currency" in gift) return [{ spiritStones: stones, yuanbao: jade }[gift.currency](gift.amount)];
  // An item id without a configuration is left out, as there would be nothing to draw for it.
  return inventorySystem.getItemConfig(gift.itemId) ? [itemsOf(gift.itemId, gift.amount)] : [];
}

/** The dialog waits for the answer. A code that is refused can be mended in it. */
export function askForRedeemCode(scene: Phaser.Scene): void {
  let isAsking = false;
  const redeem = async (dialog: TextDialog) => {
    const { text } = dialog.field;
    // The Enter key and the button both lead here. The flag keeps a second press from sending the
    // code again while the first answer is pending.
    if (isAsking || !text.trim()) return;
    isAsking = true;
    const result = await redemptionSystem.redeemCode(text);
    isAsking = false;
    if (!result.success) {
      const { error, errorDetails } = result;
      say(translate(REFUSALS[error]) + (errorDetails ? `\n[${errorDetails}]` : ""), "error");
      return;
    }
    say(`${translate("redemption.success")} ${result.message ?? ""}`.trim(), "success");
    // Whoever closed the dialog while waiting still gets the success message, but no display of
    // the gains.
    if (!dialog.opened) return;
    dialog.close();
    const { GAME_WIDTH, GAME_HEIGHT } = GameConfig;
    showGains(scene, { x: GAME_WIDTH / 2, y: GAME_HEIGHT / 2 }, (result.rewards ?? []).flatMap(shownGain));
  };
  // The handlers read `dialog` only when they are pressed, and by then the constant has been
  // assigned.
  const dialog = new TextDialog(scene, {
    title: translate("redemption.inputTitle"),
    field: { height: 44, fontSize: 18, onEnter: () => void redeem(dialog) },
    actions: () => [
      { label: translate("popup.cancel"), act: () => dialog.close() },
      { label: translate("popup.confirm"), kind: "main", act: () => void redeem(dialog) },
    ],
  }).ask();
}
