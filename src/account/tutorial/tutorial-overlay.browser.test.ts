/*
 * Drives the shared tutorialSystem and its overlay on a running stage, with taps and bus events as
 * the player's input. Lessons are swapped in by writing into TUTORIAL_SEQUENCES, which both tests
 * share. Each test ends with resetAll, because a lesson once completed refuses to start again.
 */
import { afterAll, beforeAll, expect, test } from "vitest";
import { type Stage, startStage } from "../../../test/stage";
import { eventBus } from "../../core/bus/event-bus";
import { translate } from "../../core/locale";
import { TUTORIAL_SEQUENCES, type TutorialStep } from "./tutorial-sequences";
import { tutorialSystem } from "./tutorial-system";

let stage: Stage;
beforeAll(async () => {
  stage = await startStage();
});
afterAll(() => stage.destroy());

/** All that a step can do, and no lesson does yet. */
const STEPS: readonly TutorialStep[] = [
  {
    id: "words",
    type: "note",
    text: "tutorial.movementIntro",
    target: { x: 50, y: 60, width: 80, height: 40 },
  },
  { id: "never", type: "dialogue", condition: () => false },
  { id: "deed", type: "wait_event", waitEvent: "ui:openStoryReview", arrowDirection: "up" },
  { id: "end", type: "dialogue" },
];

/**
 * Goes down through nested lists, since the overlay's label sits inside a container.
 */
function textsIn({ list = [], text }: { list?: object[]; text?: string }): string[] {
  return [...(text ? [text] : []), ...list.flatMap(textsIn)];
}

test("a lesson holds the battle, points, waits for a deed and passes over what doesn't apply", () => {
  const holds = new Set<string>();
  const clock = { hold: (name: string) => holds.add(name), release: (name: string) => holds.delete(name) };
  const seen: [step: string, isHeld: boolean][] = [];
  // showStep holds or releases the clock before it emits, so isHeld belongs to the step just
  // shown.
  eventBus.on("tutorial:step", ({ stepId }) => seen.push([stepId, holds.size > 0]));
  Object.assign(TUTORIAL_SEQUENCES, { combat_tutorial: STEPS });
  tutorialSystem.bindScene(Object.assign(stage.scene, { clock }) as never);
  tutorialSystem.startSequence("combat_tutorial");
  stage.run();
  stage.tap(200, 400);
  stage.run();
  // The first tap left "words" and passed over "never"; this one changes nothing, as "deed" waits
  // for its event.
  stage.tap(200, 400);
  expect(seen).toEqual([
    ["words", false],
    ["deed", false],
  ]);
  eventBus.emit("ui:openStoryReview");
  expect(seen.at(-1)).toEqual(["end", true]);
  // A step without words leaves those before.
  expect(textsIn(stage.scene.children)).toContain(translate("tutorial.movementIntro"));
  tutorialSystem.forceSkip();
  expect([holds.size, tutorialSystem.isCompleted("combat_tutorial")]).toEqual([0, true]);
  tutorialSystem.resetAll();
  expect(tutorialSystem.getState()).toEqual({
    completedSequences: [],
    currentSequence: undefined,
    currentStep: 0,
  });
});

test("a lesson that takes another's place waits for none of its deeds", () => {
  const [words, , deed, end] = STEPS;
  Object.assign(TUTORIAL_SEQUENCES, { combat_tutorial: [deed], summon_tutorial: [words, end] });
  tutorialSystem.bindScene(stage.scene as never);
  tutorialSystem.startSequence("combat_tutorial");
  tutorialSystem.startSequence("summon_tutorial");
  stage.run();
  stage.tap(200, 400);
  expect(tutorialSystem.getState()).toMatchObject({ currentSequence: "summon_tutorial", currentStep: 1 });
  // A listener left from the combat lesson would move the index from 1 to 2, past the last step,
  // ending the lesson and making currentStep 0.
  eventBus.emit("ui:openStoryReview");
  expect(tutorialSystem.getState().currentStep).toBe(1);
  tutorialSystem.resetAll();
});
