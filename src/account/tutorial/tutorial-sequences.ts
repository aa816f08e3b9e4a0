import type { EventName } from "../../core/bus/event-bus";
import type { UiKey } from "../../core/locale";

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
}

const step = (id: string, text: UiKey, duration?: number): TutorialStep => ({
  id,
  type: "dialogue",
  text,
  ...(duration !== undefined && { duration }),
});

/** What is explained, and in how many breaths. A sequence without steps only marks that its moment has passed. */
export const TUTORIAL_SEQUENCES = {
  pet_hatch_tutorial: [
    step("egg_obtained", "tutorial.petHatchEggObtained", 3500),
    step("hatch_intro", "tutorial.petHatchIntro", 3000),
    step("time_hint", "tutorial.petHatchTimeHint", 3000),
    step("pet_use", "tutorial.petHatchUse", 2500),
  ],
  first_launch: [
    step("welcome", "tutorial.firstLaunchWelcome", 3000),
    step("intro_goal", "tutorial.firstLaunchGoal", 3000),
  ],
  movement_tutorial: [step("weakling_intro", "tutorial.movementIntro")],
  summon_tutorial: [],
  combat_tutorial: [],
  levelup_tutorial: [
    step("levelup_intro", "tutorial.levelUpIntro"),
    step("skill_select", "tutorial.levelUpSelect", 4000),
  ],
  victory_fanren_guide: [
    step("chest_hint", "tutorial.victoryGuideChest", 3000),
    step("pet_hint", "tutorial.victoryGuidePet", 3000),
    step("equip_hint", "tutorial.victoryGuideEquip", 3000),
    step("ready_hint", "tutorial.victoryGuideReady", 2500),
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
