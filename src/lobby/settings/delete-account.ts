/*
 * Asks for confirmation, then erases the account and reloads the page. The reload has to come
 * second, so that the game starts anew from the emptied storage instead of going on with what it
 * holds in memory.
 */
import type Phaser from "phaser";
import { eraseAccount } from "../../account/erase-account";
import { translate } from "../../core/locale";
import { ConfirmDialog } from "../../ui/confirm-dialog";

export function askToDeleteAccount(scene: Phaser.Scene): void {
  new ConfirmDialog(scene, {
    title: translate("settings.deleteAccountTitle"),
    message: translate("settings.deleteAccountMsg"),
    confirmText: translate("settings.deleteAccountConfirm"),
    isFinal: true,
    onConfirm: () => {
      eraseAccount();
      location.reload();
    },
  }).openOnce();
}
