import { tutorialSystem } from "../../account/tutorial/tutorial-system";
import { BusListeners } from "../../core/bus/bus-listeners";
import { GameEvents } from "../../core/bus/game-events";
import { GameLogger } from "../../core/logger";
import { PanelType } from "../../ui/panel-type";
import type { LobbyScene } from "../lobby-scene";

const log = GameLogger.create("LobbyScene");
/** The lesson's last words fade before the panel opens. */
const AFTER_LESSON_MS = 300;

declare module "../../core/bus/event-payloads" {
  interface EventPayloads {
    "ui:openStoryReview": [];
  }
}

function teachHatching(lobby: LobbyScene): void {
  if (tutorialSystem.isCompleted("pet_hatch_tutorial") || tutorialSystem.isRunning()) return;
  tutorialSystem.bindScene(lobby);
  tutorialSystem.startSequence("pet_hatch_tutorial");
}

/** Everything that the lobby hears on the bus. Returns what takes exactly these listeners away again. */
export function listenToLobby(lobby: LobbyScene): () => void {
  const listeners = new BusListeners();
  const on: BusListeners["on"] = (event, callback) => listeners.on(event, callback);
  /** The slot is loaded while the lobby is still being built: what that changes is shown anyway. */
  const onceOpen = (show: () => void) => () => {
    if (!lobby.scene.isActive()) return;
    show();
    lobby.scheduleBadgeUpdate();
  };

  on(GameEvents.SAVE_COMPLETE, (success) => {
    if (success) log.info("存檔完成");
  });
  on(GameEvents.UI_OPEN, (key) => lobby.onNavButtonClick(key));
  on("ui:openStoryReview", () => lobby.panelManager.open(PanelType.STORY_REVIEW));
  on(
    "inventory:currencyChanged",
    onceOpen(() => lobby.updateCurrencyDisplay()),
  );
  on(
    "stamina:changed",
    onceOpen(() => lobby.updateStaminaDisplay()),
  );
  for (const event of ["chest:claimed", "chest:unlocked"] as const) on(event, () => lobby.updateChests());
  on("panel:closed", () => {
    lobby.updateAvatar();
    lobby.updateStaminaDisplay();
    lobby.updateGoal();
    lobby.scheduleBadgeUpdate();
  });
  for (const event of ["achievement:rewardClaimed", "achievement:unlocked", "stamina:adRecovery"] as const)
    on(event, () => lobby.scheduleBadgeUpdate());

  on("pet:egg_obtained", () => teachHatching(lobby));
  on("tutorial:complete", ({ sequenceId }) => {
    if (sequenceId !== "pet_hatch_tutorial") return;
    lobby.time.delayedCall(AFTER_LESSON_MS, () => {
      // The egg came out of a chest: its panel is still open.
      lobby.panelManager.closeAll();
      lobby.openPetPanelWithTab("hatching");
    });
  });

  return () => listeners.removeAll();
}
