import type Phaser from "phaser";
import { eraseAccount } from "../../account/erase-account";
import { translate } from "../../core/locale";
import { gameManager } from "../../core/state/game-manager";
import { inventorySystem } from "../../items/inventory-system";
import { petManager } from "../../pets/pet-manager";
import { formatAmount } from "../../ui/amount";
import { ConfirmDialog } from "../../ui/confirm-dialog";
import { settleTap } from "../../ui/press";
import type { LobbyScene } from "../lobby-scene";

/** Asks twice: first what it means for anybody, then what it costs this player. */
export function askToDeleteAccount(scene: Phaser.Scene): void {
  new ConfirmDialog(scene, {
    title: translate("settings.deleteAccountTitle"),
    message: translate("settings.deleteAccountMsg"),
    confirmText: translate("settings.deleteAccountConfirm"),
    isFinal: true,
    onConfirm: () => askAgain(scene),
  }).openOnce();
}

function askAgain(scene: Phaser.Scene): void {
  settleTap(true);
  const { level } = gameManager.playerData;
  new ConfirmDialog(scene, {
    title: translate("settings.deleteAccountLastTitle"),
    message: translate("settings.deleteAccountLastMsg", {
      realm: translate(`realms.${(scene as LobbyScene).selectedRealm}`),
      level,
      stones: formatAmount(inventorySystem.getCurrency("spiritStones")),
      pets: petManager.getAllPets().length,
    }),
    confirmText: translate("settings.deleteAccountForever"),
    isFinal: true,
    onConfirm: deleteAccount,
  }).openOnce();
}

function deleteAccount(): void {
  eraseAccount();
  location.reload();
}
