/*
 * Plays a story between the result of a battle and the lobby. The acts are looked up by guide, the
 * camera fades to black, and the intro-story scene starts with the acts, the closing words and a
 * callback. Only that callback settles the guide, resets the battle and opens the lobby, so none
 * of this happens if the story isn't played to its end.
 */
import Phaser from "phaser";
import type { RealmId } from "../../core/config";
import { translate } from "../../core/locale";
import { SCENE_KEYS } from "../../core/screen/scene-keys";
import { gameState } from "../../core/state/game-state";
import { openLobby } from "../../scenes/open-lobby";
import { type IntroStoryParams, type StoryAct, tellStory } from "../../story/story-act";
import { endGuide } from "./guide-gifts";
import type { Guide } from "./guide-rules";

const FADE_MS = 400;

/**
 * Functions rather than finished acts, so that tellStory runs when a story is due and not when the
 * module loads.
 */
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

/** Leaves a screen for a story that is told once, and from there goes to the lobby. */
export function tellGuide(scene: Phaser.Scene, guide: Guide, realm: RealmId): void {
  const params: IntroStoryParams = {
    storyData: ACTS[guide](),
    endTitle: translate(`${guide}.endTitle`),
    endButton: translate(`${guide}.endButton`),
    onComplete: () => {
      const welcome = endGuide(guide, realm);
      gameState.resetBattle();
      // The screen before it has ended long ago: it's the story that gives way to the lobby.
      openLobby(scene.scene.get(SCENE_KEYS.INTRO_STORY), welcome);
    },
  };
  const camera = scene.cameras.main;
  camera.fadeOut(FADE_MS, 0, 0, 0);
  // Once, so that a later fade-out of the same camera can't start the story again.
  camera.once(Phaser.Cameras.Scene2D.Events.FADE_OUT_COMPLETE, () =>
    scene.scene.start(SCENE_KEYS.INTRO_STORY, params),
  );
}
