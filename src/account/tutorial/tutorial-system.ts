import type Phaser from "phaser";
import * as v from "valibot";
import { type EventBus, type EventName, eventBus } from "../../core/bus/event-bus";
import { GameLogger } from "../../core/logger";
import { keepRecord } from "../../core/storage/kept-records";
import { readRecord } from "../../core/storage/read-record";
import { tryWrite } from "../../core/storage/storage";
import { storedTexts } from "../../core/storage/stored-values";
import { analytics } from "../../platform/analytics";
import { TutorialOverlay } from "./tutorial-overlay";
import { TUTORIAL_SEQUENCES, type TutorialId, type TutorialStep } from "./tutorial-sequences";

const log = GameLogger.create("TutorialSystem");
const STORAGE_KEY = "zovavid_tutorial";
const OWNER = "tutorial";

const StoredTutorials = v.object({ completedSequences: storedTexts });

const TutorialEvents = {
  TUTORIAL_START: "tutorial:start",
  TUTORIAL_STEP: "tutorial:step",
  TUTORIAL_COMPLETE: "tutorial:complete",
  TUTORIAL_SKIP: "tutorial:skip",
} as const;

declare module "../../core/bus/event-payloads" {
  interface EventPayloads {
    "tutorial:start": [sequence: { sequenceId: TutorialId }];
    "tutorial:step": [step: { sequenceId: TutorialId; stepId: string; stepIndex: number }];
    "tutorial:complete": [sequence: { sequenceId: TutorialId }];
    "tutorial:skip": [sequence: { sequenceId: TutorialId }];
  }
}

/** A battle can be held while somebody reads; the lobby needn't be. */
type TaughtScene = Phaser.Scene & {
  clock?: { hold(owner: string): void; release(owner: string): void };
};

interface TutorialState {
  readonly completedSequences: readonly string[];
  readonly currentSequence: TutorialId | undefined;
  readonly currentStep: number;
}

interface Lesson {
  readonly id: TutorialId;
  readonly steps: readonly TutorialStep[];
  index: number;
}

/** Short lessons that the player taps through, each once. Whoever knows that its moment has come starts it. */
class TutorialSystem {
  private completed = new Set<string>();
  private scene: TaughtScene | undefined;
  private overlay: TutorialOverlay | undefined;
  private lesson: Lesson | undefined;
  private cancelTimer: () => void = () => {};
  private stopWaiting: (() => void) | undefined;

  constructor(private readonly bus: EventBus) {
    this.loadFromStorage();
  }

  bindScene(scene: TaughtScene): void {
    this.destroy();
    this.scene = scene;
  }

  isCompleted(id: TutorialId): boolean {
    return this.completed.has(id);
  }

  isRunning(): boolean {
    return this.lesson !== undefined;
  }

  startSequence(id: TutorialId): boolean {
    if (this.completed.has(id)) {
      log.info(`教學序列已完成，跳過: ${id}`);
      return false;
    }
    if (!this.scene) {
      log.warn("尚未綁定場景");
      return false;
    }
    // One that still runs gives way, and isn't learned.
    this.stop();
    this.lesson = { id, steps: TUTORIAL_SEQUENCES[id], index: 0 };
    this.bus.emit(TutorialEvents.TUTORIAL_START, { sequenceId: id });
    this.showStep();
    return true;
  }

  private showStep(): void {
    this.cancelTimer();
    const { lesson, scene } = this;
    if (!lesson || !scene) return;
    const step = lesson.steps[lesson.index];
    if (!step) {
      this.end(TutorialEvents.TUTORIAL_COMPLETE);
      return;
    }
    if (step.condition?.() === false) {
      this.goOn();
      return;
    }
    if (step.type === "dialogue") scene.clock?.hold(OWNER);
    else scene.clock?.release(OWNER);
    this.overlay ??= new TutorialOverlay(scene, () => this.advance());
    this.overlay.show(step);
    if (step.type === "wait_event" && step.waitEvent) this.waitFor(step.waitEvent);
    if (step.duration !== undefined) this.cancelTimer = this.goOnAfter(step.duration, scene);
    this.bus.emit(TutorialEvents.TUTORIAL_STEP, {
      sequenceId: lesson.id,
      stepId: step.id,
      stepIndex: lesson.index,
    });
  }

  /** By the interface's time: a battle's own is held, and nobody reads while the page is hidden. */
  private goOnAfter(duration: number, { tweens }: TaughtScene): () => void {
    const timer = tweens.addCounter({ from: 0, to: 1, duration, onComplete: () => this.goOn() });
    return () => void timer.stop();
  }

  private waitFor(event: EventName): void {
    const heard = () => this.goOn();
    this.bus.on(event, heard);
    this.stopWaiting = () => this.bus.off(event, heard);
  }

  /** By a tap: the next step, unless this one waits for something else. */
  advance(): void {
    if (!this.stopWaiting) this.goOn();
  }

  private goOn(): void {
    this.stopWaiting?.();
    this.stopWaiting = undefined;
    if (!this.lesson) return;
    this.lesson.index += 1;
    this.showStep();
  }

  /** Ends the running lesson; it counts as learned. */
  skip(): void {
    if (this.lesson) this.end(TutorialEvents.TUTORIAL_SKIP);
  }

  /** For whoever expects a lesson to run. */
  forceSkip(): void {
    if (this.lesson) this.skip();
    else log.warn("沒有進行中的教學");
  }

  getState(): TutorialState {
    return {
      completedSequences: [...this.completed],
      currentSequence: this.lesson?.id,
      currentStep: this.lesson?.index ?? 0,
    };
  }

  /** What is given replaces what was; a lesson that runs is only moved, by `currentStep`. */
  setState({ completedSequences, currentStep }: Partial<Omit<TutorialState, "currentSequence">>): void {
    if (completedSequences) this.completed = new Set(completedSequences);
    if (this.lesson && currentStep !== undefined) this.lesson.index = currentStep;
  }

  /** Everything can be taught again. */
  resetAll(): void {
    this.stop();
    this.completed.clear();
    this.store();
  }

  private store(): void {
    tryWrite(STORAGE_KEY, JSON.stringify({ completedSequences: [...this.completed] }));
  }

  private end(event: "tutorial:complete" | "tutorial:skip"): void {
    const { lesson } = this;
    if (!lesson) return;
    this.stop();
    this.completed.add(lesson.id);
    this.store();
    this.bus.emit(event, { sequenceId: lesson.id });
    if (event === TutorialEvents.TUTORIAL_SKIP) analytics.tutorialSkip({ step: lesson.id });
    else analytics.tutorialComplete();
  }

  private stop(): void {
    this.cancelTimer();
    this.stopWaiting?.();
    this.stopWaiting = undefined;
    this.lesson = undefined;
    this.overlay?.hide();
    this.scene?.clock?.release(OWNER);
  }

  /** Takes over what the storage holds. What isn't there is a new player's. */
  loadFromStorage(): void {
    const stored = readRecord(STORAGE_KEY, StoredTutorials, (error) => log.warn("載入教學記錄失敗", error));
    this.completed = new Set(stored?.completedSequences);
  }

  /** Leaves the scene; a lesson that was running there isn't learned. */
  destroy(): void {
    this.stop();
    this.overlay?.destroy();
    this.overlay = undefined;
    this.scene = undefined;
  }
}

export const tutorialSystem = new TutorialSystem(eventBus);
keepRecord({
  service: "TutorialSystem",
  key: STORAGE_KEY,
  read: () => tutorialSystem.loadFromStorage(),
});
