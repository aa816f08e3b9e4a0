/*
 * Moves a save between devices as text. One path saves the game, exports it as a code and shows
 * that for copying; the other takes a pasted code, asks once more and imports it. Both start from
 * the same sheet and end early with a message when a step fails. After a successful import the
 * page has to reload, because the running game was built from the former save.
 */
import type Phaser from "phaser";
import { translate } from "../../core/locale";
import { saveSystem } from "../../core/save/save-system";
import { colorToHex, UI_COLORS } from "../../core/screen/theme";
import { after, msSince, now } from "../../core/time";
import { copyText } from "../../platform/clipboard";
import { ConfirmDialog } from "../../ui/confirm-dialog";
import { DetailSheet } from "../../ui/detail-sheet";
import { addLabel } from "../../ui/label";
import type { ModalPanel } from "../../ui/modal-panel";
import { say } from "../../ui/say";
import { TextDialog } from "../../ui/text-dialog";

const COPY_REST_MS = 1500;
const RELOAD_MS = 1500;

/** The save leaves the phone as a code, and comes back from one. */
export function openBackup(panel: ModalPanel): void {
  const { scene } = panel;
  new DetailSheet(panel, {
    title: translate("settings.saveBackup"),
    isDialog: true,
    draw(face, width) {
      const words = addLabel(scene, width / 2, 4, translate("settings.backupDesc"), {
        size: "BASE",
        color: "#C8C8D4",
        align: "center",
        lineSpacing: 4,
      });
      face.add(words.setOrigin(0.5, 0));
      return words.height + 8;
    },
    actions: [
      { label: translate("settings.restore"), act: () => askForCode(scene) },
      { label: translate("settings.backup"), kind: "main", act: () => showCode(scene) },
    ],
    lastAction: { label: translate("settings.close"), act: () => {} },
  });
}

function showCode(scene: Phaser.Scene): void {
  // Without it the code would hold an older save, and nobody would notice.
  if (!saveSystem.save()) {
    say(translate("saveCode.deviceFull"), "error");
    return;
  }
  // Must follow the save above, since the exported code is meant to hold the present state.
  const result = saveSystem.exportSaveCode();
  if (!result.success) {
    say(result.error || translate("settings.backupFailed"), "error");
    return;
  }
  const { code } = result;
  // Minus infinity lies endlessly far back, so the first tap on copy is never too soon.
  let copied = Number.NEGATIVE_INFINITY;
  const copy = async (dialog: TextDialog) => {
    if (msSince(copied) < COPY_REST_MS) return;
    // Set before the wait for the clipboard, so a second tap within 1500 ms is dropped even while
    // the first is still under way.
    copied = now();
    // If the clipboard refuses, the field itself tries to copy, but only while the dialog is still
    // open. If that fails too, the player is asked to select the text by hand.
    if ((await copyText(code)) || (dialog.opened && dialog.field.copyAll()))
      say(translate("settings.copiedToClipboard"), "success");
    else say(translate("settings.selectAndCopy"), "warning");
  };
  new TextDialog(scene, {
    title: translate("settings.backupCodeTitle"),
    notes: [{ text: translate("settings.backupCodeDesc") }],
    field: { height: 150, text: code, isReadOnly: true },
    footnote: translate("settings.charCount", { count: code.length }),
    actions: (dialog) => [
      { label: translate("settings.close"), act: () => dialog.close() },
      { label: translate("settings.copy"), kind: "main", act: () => void copy(dialog) },
    ],
  }).openOnce();
}

function askForCode(scene: Phaser.Scene): void {
  const restore = (dialog: TextDialog) => {
    // Spaces and line breaks around a pasted code are cut off. If nothing remains, the dialog
    // stays open for another try.
    const code = dialog.field.text.trim();
    if (!code) {
      say(translate("settings.pasteCodeFirst"), "warning");
      return;
    }
    // Closes the input before the question appears. The code lives on in the constant, so the
    // confirmation does not need the field any more.
    dialog.close();
    new ConfirmDialog(scene, {
      title: translate("settings.confirmRestore"),
      message: translate("settings.confirmRestoreMsg"),
      confirmText: translate("settings.confirmRestoreBtn"),
      isFinal: true,
      onConfirm: () => takeOver(scene, code),
    }).openOnce();
  };
  new TextDialog(scene, {
    title: translate("settings.restoreTitle"),
    notes: [
      { text: translate("settings.restoreWarning"), color: colorToHex(UI_COLORS.TEXT.WARNING) },
      { text: translate("settings.restoreDesc") },
    ],
    field: { height: 120, placeholder: translate("settings.restorePlaceholder") },
    actions: (dialog) => [
      { label: translate("popup.cancel"), act: () => dialog.close() },
      { label: translate("settings.restoreBtn"), kind: "main", act: () => restore(dialog) },
    ],
  }).ask();
}

/**
 * Runs only after the confirmation. A refused code leaves the scene usable and the page as it is.
 */
function takeOver(scene: Phaser.Scene, code: string): void {
  const result = saveSystem.importSaveCode(code);
  if (!result.success) {
    say(result.error || translate("settings.restoreFailed"), "error");
    return;
  }
  say(translate("settings.restoreSuccessReload"), "success");
  // The screen still shows the player of before.
  scene.input.enabled = false;
  // Leaves the success message 1.5 seconds to be read. Input is off during that time, so no tap
  // can act on the old state.
  after(RELOAD_MS, () => location.reload());
}
