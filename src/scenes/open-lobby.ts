import type Phaser from "phaser";
import { saveSystem } from "../core/save/save-system";
import { SCENE_KEYS } from "../core/screen/scene-keys";
import type { LobbyParams } from "../lobby/lobby-scene";

/** Leaves a scene for the lobby, or opens the lobby anew. It will load the slot: what is new is written first. */
export function openLobby(from: Phaser.Scene, params?: LobbyParams): void {
  saveSystem.save();
  from.scene.start(SCENE_KEYS.LOBBY, params);
}
