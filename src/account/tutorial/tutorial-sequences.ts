import type { EventName } from "../../core/bus/event-bus";
import type { UiKey } from "../../core/locale";
import { gameManager } from "../../core/state/game-manager";
import type { PanelType } from "../../ui/panel-type";

export type Side = "up" | "down" | "left" | "right";

/** A part of the screen. */
export interface Target {
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
}

export interface TutorialStep {
  readonly id: string;
  /** Words that are read while the battle waits. Of "wait_event" and "note" it runs on. */
  readonly type: "dialogue" | "wait_event" | "note";
  /** Without it the words before stay. */
  readonly text?: UiKey;
  /** Goes on by itself after this time; without one it waits for a tap. */
  readonly duration?: number;
  /** What a "wait_event" step waits for, and no tap. */
  readonly waitEvent?: EventName;
  /** The step is passed over while this is false. */
  readonly condition?: () => boolean;
  /** What it speaks of: outlined, until a later step outlines something else. */
  readonly target?: Target;
  /** Where an arrow stands that points at the target. */
  readonly arrowDirection?: Side;
  /** Where it sends the player: left out while there is nothing yet. */
  readonly place?: PanelType;
}

const step = (id: string, text: UiKey, duration?: number, place?: PanelType): TutorialStep => ({
  id,
  type: "dialogue",
  text,
  ...(duration !== undefined && { duration }),
  ...(place && { place }),
});

/** At home nobody is hurried: whoever has read it taps, or does what it says. Left alone, it goes in the end. */
const FORGOTTEN_MS = 60_000;

/** What is explained, and in how many breaths. A sequence without steps only marks that its moment has passed. */
export const TUTORIAL_SEQUENCES = {
  pet_hatch_tutorial: [
    step("egg_obtained", "tutorial.petHatchEggObtained", FORGOTTEN_MS),
    step("hatch_intro", "tutorial.petHatchIntro", FORGOTTEN_MS, "pet"),
    step("time_hint", "tutorial.petHatchTimeHint", FORGOTTEN_MS),
    step("pet_use", "tutorial.petHatchUse", FORGOTTEN_MS),
  ],
  first_launch: [
    step("welcome", "tutorial.firstLaunchWelcome", 3000),
    step("intro_goal", "tutorial.firstLaunchGoal", 3000),
  ],
  movement_tutorial: [step("weakling_intro", "tutorial.movementIntro")],
  summon_tutorial: [],
  combat_tutorial: [],
  spirit_tutorial: [],
  levelup_tutorial: [
    step("levelup_intro", "tutorial.levelUpIntro"),
    step("skill_select", "tutorial.levelUpSelect", 4000),
  ],
  victory_fanren_guide: [
    step("chest_hint", "tutorial.victoryGuideChest", FORGOTTEN_MS, "chest"),
    step("pet_hint", "tutorial.victoryGuidePet", FORGOTTEN_MS, "pet"),
    step("equip_hint", "tutorial.victoryGuideEquip", FORGOTTEN_MS, "equipment"),
    {
      ...step("ready_hint", "tutorial.victoryGuideReady", FORGOTTEN_MS),
      // Not for whoever has gone there without being told.
      condition: () => gameManager.playerData.realm === "fanren",
    },
  ],
  duel_tutorial: [
    step("duel_intro", "tutorial.duelIntro"),
    step("duel_weakness", "tutorial.duelWeakness"),
    step("duel_trap", "tutorial.duelTrap"),
    step("duel_dodge", "tutorial.duelDodge"),
    step("duel_start", "tutorial.duelStart", 2000),
  ],
} satisfies Record<string, readonly TutorialStep[]>;

export type TutorialId = keyof typeof TUTORIAL_SEQUENCES;

/**
 * What a lesson still has to teach: nothing that was shown before, or that leads to a place where nobody can go yet.
 * Whoever has learned it gets only such places as were left out then.
 */
export function stepsOf(
  id: TutorialId,
  isOpen: (place: PanelType) => boolean,
  shown: ReadonlySet<string>,
  isLearned: boolean,
): readonly TutorialStep[] {
  const steps: readonly TutorialStep[] = TUTORIAL_SEQUENCES[id];
  return steps.filter(({ id: step, place }) => !shown.has(step) && (place ? isOpen(place) : !isLearned));
}
