/*
 * Gives the reroll button its colours and words for each state of the battle's rerolls. Each entry
 * is a function, called with the number left, so the words are translated when the button is
 * painted and not when the module loads.
 */
import { translate } from "../../core/locale";
import type { ChoiceButtonLook } from "./choice-button";
import type { RerollState } from "./rerolls";

/** How the button shows what is left of the battle's rerolls. */
export const REROLL_LOOKS: Readonly<Record<RerollState, (left: number) => ChoiceButtonLook>> = {
  free: (count) => ({
    fill: 0x3366aa,
    border: 0x6699ff,
    hover: 0x4488cc,
    text: translate("skillSelect.rerollCount", { count }),
    color: "#FFFFFF",
  }),
  extra: (count) => ({
    fill: 0xcc6600,
    border: 0xffaa00,
    hover: 0xff9900,
    text: translate("skillSelect.rerollAd"),
    color: "#FFDD00",
    note: { text: translate("skillSelect.rerollRemaining", { count }), color: "#FFAA00" },
  }),
  // No count is needed and no hover colour given, as nothing is left to spend.
  none: () => ({
    fill: 0x444444,
    border: 0x666666,
    text: translate("skillSelect.rerollDisabled"),
    color: "#666666",
  }),
};
