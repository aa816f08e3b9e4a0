import Phaser from "phaser";
import type { ResultData } from "../../battle/result-data";
import { getDataText, translate } from "../../core/locale";
import { GameLogger } from "../../core/logger";
import { SCENE_KEYS } from "../../core/screen/scene-keys";
import { gameState } from "../../core/state/game-state";
import { holdForSave, tryWrite } from "../../core/storage/storage";
import { inventorySystem } from "../../items/inventory-system";
import { openLobby } from "../../scenes/open-lobby";
import { type IntroStoryParams, type StoryAct, tellStory } from "../../story/story-act";
import type { LobbyParams } from "../lobby-scene";
import { type Guide, guideKey } from "./guide-rules";

const log = GameLogger.create("ResultScene");
const FADE_MS = 400;
const CONSOLATION = { item: "geng_jing", amount: 3 };

const ACTS: Readonly<Record<Guide, () => StoryAct[]>> = {
  defeat: () =>
    tellStory("defeat", {
      act1: { type: "shake_flash", triggerAtLine: 0 },
      act2: { type: "glow_pulse", triggerAtLine: 3 },
      act3: { type: "none" },
      act4: { type: "glow_pulse", triggerAtLine: 2 },
    }),
  victory: () =>
    tellStory("victory", {
      act1: { type: "glow_pulse", triggerAtLine: 0 },
      act2: { type: "glow_pulse", triggerAtLine: 0 },
      act3: { type: "none" },
    }),
  realmSeal: () =>
    tellStory("realmSeal", {
      act1: { type: "shake_flash", triggerAtLine: 3 },
      act2: { type: "glow_pulse", triggerAtLine: 3 },
      act3: { type: "glow_pulse", triggerAtLine: 6 },
    }),
};

function consolePlayer(): string {
  const { item, amount } = CONSOLATION;
  inventorySystem.addItem(item, amount);
  log.info(`惜敗劇情完成，贈送 ${amount} 個庚精`);
  return `${getDataText("materials", item, "name")} +${amount}`;
}

/** What the story leaves the player with, and what the lobby says about it. */
const GIFTS: Readonly<Record<Guide, () => LobbyParams>> = {
  defeat: () => ({ news: consolePlayer() }),
  victory: () => ({ showVictoryTutorial: true }),
  realmSeal: () => ({}),
};

/** Leaves the result for a story that is told once, and from there goes to the lobby. */
export function tellGuide(scene: Phaser.Scene, guide: Guide, { realm }: ResultData): void {
  const params: IntroStoryParams = {
    storyData: ACTS[guide](),
    endTitle: translate(`${guide}.endTitle`),
    endButton: translate(`${guide}.endButton`),
    onComplete: () => {
      const welcome = holdForSave(() => {
        tryWrite(guideKey(guide, realm), "true");
        return GIFTS[guide]();
      });
      gameState.resetBattle();
      // The result has ended long ago: it's the story that gives way to the lobby.
      openLobby(scene.scene.get(SCENE_KEYS.INTRO_STORY), welcome);
    },
  };
  const camera = scene.cameras.main;
  camera.fadeOut(FADE_MS, 0, 0, 0);
  camera.once(Phaser.Cameras.Scene2D.Events.FADE_OUT_COMPLETE, () =>
    scene.scene.start(SCENE_KEYS.INTRO_STORY, params),
  );
}
