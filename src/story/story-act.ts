import { getDataTextList } from "../core/locale";
import type { BaseDictionary } from "../i18n";

export type ActEffectType = "none" | "particles_gather_fade" | "shake_flash" | "glow_pulse";

export interface StoryAct {
  readonly id: string;
  /** An empty line is a pause. */
  readonly lines: readonly string[];
  /** Without a line it comes as the act begins. */
  readonly effect: { readonly type: ActEffectType; readonly triggerAtLine?: number };
  /** Its file in `assets/scenery`. Without one the title's hill stands behind the act. */
  readonly picture?: string;
}

/** What a story needs to be told. */
export interface IntroStoryParams {
  storyData?: readonly StoryAct[];
  endTitle?: string;
  endButton?: string;
  /** Called once, in place of the way into the first battle. */
  onComplete?: () => void;
}

type ToldStory = "intro" | "defeat" | "victory" | "realmSeal";
type ActEffects<Story extends ToldStory> = Readonly<
  Record<keyof BaseDictionary["story"][Story] & string, StoryAct["effect"]>
>;

/** A story's acts in the player's language, each with the effect that goes with it. */
export function tellStory<Story extends ToldStory>(story: Story, effects: ActEffects<Story>): StoryAct[] {
  return Object.entries<StoryAct["effect"]>(effects).map(([act, effect]) => ({
    id: `${story}_${act}`,
    lines: getDataTextList("story", `${story}.${act}`, "lines"),
    effect,
  }));
}

export const tellIntroduction = (): StoryAct[] =>
  tellStory("intro", {
    act1: { type: "none" },
    act2: { type: "particles_gather_fade", triggerAtLine: 3 },
    act3: { type: "shake_flash", triggerAtLine: 10 },
    act4: { type: "glow_pulse", triggerAtLine: 8 },
  }).map((act) => ({ ...act, picture: act.id }));
