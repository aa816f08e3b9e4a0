import Phaser from "phaser";
import { translate } from "../../core/locale";
import { SCENE_KEYS } from "../../core/screen/scene-keys";
import { gameState } from "../../core/state/game-state";
import { openLobby } from "../../scenes/open-lobby";
import { type IntroStoryParams, type StoryAct, tellStory } from "../../story/story-act";
import { endGuide } from "./guide-gifts";
import type { BattleEnd, Guide } from "./guide-rules";
import { lackOf } from "./lack-of";

const FADE_MS = 400;

const DEFEAT_EFFECTS = {
  act1: { type: "shake_flash", triggerAtLine: 0 },
  timeUp: { type: "glow_pulse", triggerAtLine: 3 },
  act2: { type: "glow_pulse", triggerAtLine: 3 },
  act3: { type: "none" },
  guard: { type: "none" },
  blows: { type: "none" },
  spirit: { type: "none" },
  craft: { type: "none" },
  act4: { type: "glow_pulse", triggerAtLine: 2 },
} as const;

/** The voice in the banner names what was lacking, and so sends the player where home does. */
function tellDefeat(end: BattleEnd): StoryAct[] {
  const acts = tellStory("defeat", DEFEAT_EFFECTS);
  const act = (name: keyof typeof DEFEAT_EFFECTS) => acts.find(({ id }) => id === `defeat_${name}`)!;
  const lines = [act("act3"), act(lackOf(end)), act("craft")].flatMap((part) => part.lines);
  const inside = [act("act2"), { ...act("act3"), lines }, act("act4")];
  // Whoever had HP left didn't fall.
  return [
    act(end.type === "defeat" ? "act1" : "timeUp"),
    ...inside.map((one) => ({ ...one, picture: "inside_banner" })),
  ];
}

/** Short acts needn't be turned one by one. */
function onOnePage(acts: readonly StoryAct[]): StoryAct[] {
  const [first] = acts;
  return first
    ? [{ ...first, lines: acts.flatMap(({ lines }, at) => (at > 0 ? ["", ...lines] : lines)) }]
    : [];
}

const ACTS: Readonly<Record<Guide, (end: BattleEnd) => StoryAct[]>> = {
  defeat: tellDefeat,
  victory: () =>
    onOnePage(
      tellStory("victory", {
        act1: { type: "glow_pulse", triggerAtLine: 0 },
        act2: { type: "none" },
        act3: { type: "none" },
      }),
    ),
  realmSeal: () =>
    tellStory("realmSeal", {
      act1: { type: "shake_flash", triggerAtLine: 3 },
      act2: { type: "glow_pulse", triggerAtLine: 3 },
      act3: { type: "glow_pulse", triggerAtLine: 6 },
    }),
};

/** Leaves a screen for a story that is told once, and from there goes to the lobby. */
export function tellGuide(scene: Phaser.Scene, guide: Guide, end: BattleEnd): void {
  const params: IntroStoryParams = {
    storyData: ACTS[guide](end),
    endTitle: translate(`${guide}.endTitle`),
    endButton: translate(`${guide}.endButton`),
    onComplete: () => {
      const welcome = endGuide(guide, end);
      gameState.resetBattle();
      // The screen before it has ended long ago: it's the story that gives way to the lobby.
      openLobby(scene.scene.get(SCENE_KEYS.INTRO_STORY), welcome);
    },
  };
  const camera = scene.cameras.main;
  camera.fadeOut(FADE_MS, 0, 0, 0);
  camera.once(Phaser.Cameras.Scene2D.Events.FADE_OUT_COMPLETE, () =>
    scene.scene.start(SCENE_KEYS.INTRO_STORY, params),
  );
}
