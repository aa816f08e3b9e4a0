/*
 * Opens a small sheet with the game's name and version, and hides a switch for the developer mode
 * under the version text. The tap count lives in the closure of one opening, so closing the sheet
 * forgets it. Once the mode is on, the version line is written again with its mark and further
 * taps do nothing.
 */
import { redemptionSystem } from "../../account/codes/redemption-system";
import { GAME } from "../../core/config";
import { translate } from "../../core/locale";
import { TEXT_STYLES } from "../../core/screen/theme";
import { msSince, now } from "../../core/time";
import { DetailSheet } from "../../ui/detail-sheet";
import { addLabel } from "../../ui/label";
import type { ModalPanel } from "../../ui/modal-panel";
import { onClick } from "../../ui/press";
import { say } from "../../ui/say";

const TAPS = 5;
const MOST_BETWEEN_MS = 2000;

const versionText = (): string => (redemptionSystem.devModeEnabled ? `${GAME.VERSION} [DEV]` : GAME.VERSION);

/** The game's name and version. Five quick taps on the version switch the developer mode on. */
export function openAbout(panel: ModalPanel): void {
  const { scene } = panel;
  let taps = 0;
  let last = 0;
  new DetailSheet(panel, {
    title: translate("settings.about"),
    isDialog: true,
    draw(face, width) {
      const middle = width / 2;
      const version = addLabel(scene, middle, 22, versionText(), { size: "MD", color: "#FFFFFF" });
      const title = addLabel(scene, middle, 64, translate("game.title"), TEXT_STYLES.TITLE);
      // An unseen area around the version text, 200 by 44, so that a small label is easy to hit.
      const touch = scene.add.zone(middle, 22, 200, 44).setInteractive();
      onClick(touch, () => {
        if (redemptionSystem.devModeEnabled) return;
        // Each tap must come less than two seconds after the one before. A slower one counts as
        // the first of a new series, and so does the very first tap.
        taps = msSince(last) < MOST_BETWEEN_MS ? taps + 1 : 1;
        last = now();
        if (taps < TAPS) return;
        redemptionSystem.enableDevMode();
        version.setText(versionText());
        say(translate("redemption.devModeOn"), "success");
      });
      face.add([version, title, touch]);
      return 92;
    },
  });
}
