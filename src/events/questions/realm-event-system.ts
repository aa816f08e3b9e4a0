/*
 * Leads the older events along two separate paths. A question holds the battle clock and goes out
 * over the event bus; each answer that comes back is drawn, carried out and shown together with
 * the next question, until a continue button closes it and releases the clock. A trial holds
 * nothing: it joins a list that `update` moves on with the battle, so several can run at once.
 * `reset` serves a new battle, `destroy` the end of the scene.
 */
import type { BattleScene } from "../../battle/battle-scene";
import { BusListeners } from "../../core/bus/bus-listeners";
import { eventBus } from "../../core/bus/event-bus";
import { GameEvents } from "../../core/bus/game-events";
import { translate } from "../../core/locale";
import { FieldTrial } from "./field-trial";
import { bringAbout, drawResult } from "./outcome";
import type { LegacyEventChoice, LegacyEventResult, LegacyRealmEvent } from "./question-types";
import { TrialView } from "./trial-view";

const OWNER = "question";
/**
 * Must not read as a number, since the other ids are indexes into the current choices.
 */
const CONTINUE = "continue";
/** An outcome is read before the next button comes. */
const READ_MS = { NEXT: 1500, END: 1000 };

interface RealmEventSystemOptions {
  onEventStart?(event: LegacyRealmEvent): void;
  onEventEnd?(event: LegacyRealmEvent): void;
}

type AskingEvent = Extract<LegacyRealmEvent, { choices: readonly LegacyEventChoice[] }>;

/**
 * The older events: a question whose answers lead to more questions, and trials on the field. No battle opens one by
 * itself: whoever has one hands it to `showEvent`.
 */
export class RealmEventSystem {
  private readonly listeners = new BusListeners();
  /**
   * Set only while a question is open; a trial never appears here, nor in `getCurrentEvent`.
   */
  private event: AskingEvent | undefined;
  private choices: readonly LegacyEventChoice[] = [];
  private shown: string[] = [];
  private trials: { readonly field: FieldTrial; readonly view: TrialView }[] = [];

  constructor(
    private readonly scene: BattleScene,
    private readonly callbacks: RealmEventSystemOptions = {},
  ) {
    this.listeners.on("realm:choice_result", ({ eventId, choiceId }) => {
      // Choice results on the bus may belong to other events. With no question open the id is
      // undefined and nothing matches.
      if (eventId !== this.event?.id) return;
      // The id is the index that `ask` gave out as text. "continue" becomes NaN, which finds no
      // choice, and so falls through to closing.
      const choice = this.choices[Number(choiceId)];
      if (choice) this.choose(choice);
      else if (choiceId === CONTINUE) this.close();
    });
  }

  /** While it does, the fight stands still. */
  isShowingEvent(): boolean {
    return this.event !== undefined;
  }

  getCurrentEvent(): LegacyRealmEvent | undefined {
    return this.event;
  }

  getCurrentChoices(): readonly LegacyEventChoice[] {
    return this.choices;
  }

  /** Of all that were shown in this battle, in order. */
  get triggeredEventIds(): readonly string[] {
    return this.shown;
  }

  showEvent(event: LegacyRealmEvent): void {
    const { scene, callbacks } = this;
    this.shown.push(event.id);
    // A trial leaves here early: no hold on the clock, no start callback and no start event on the
    // bus.
    if ("trial" in event) {
      const field = new FieldTrial(event.trial, () => ({ x: scene.player.worldX, y: scene.player.worldY }));
      this.trials.push({ field, view: new TrialView(scene, field) });
      return;
    }
    this.event = event;
    scene.clock.hold(OWNER);
    callbacks.onEventStart?.(event);
    eventBus.emit(GameEvents.REALM_EVENT_START, event.id);
    this.ask(event, event.choices, { description: event.description.join("\n") }, event.immortalComment);
  }

  /**
   * Shows a question or an outcome, which are the same thing here: an outcome is the next question
   * with the gains of the last answer above it. Without choices it gets the continue button alone.
   */
  private ask(
    { id, name }: AskingEvent,
    choices: readonly LegacyEventChoice[],
    { description }: Pick<LegacyEventResult, "description">,
    remark: string | undefined,
    gains = "",
    waitMs = 0,
  ): void {
    // Stored before the event goes out, so that an answer given at once is looked up in the new
    // list.
    this.choices = choices;
    const options = choices.map(({ label, description: text }, i) => ({
      id: String(i),
      label,
      description: text,
    }));
    eventBus.emit("realm:choice_event", {
      id,
      name: `【${name}】`,
      choices: {
        scene_description: description,
        remark: remark && translate("realmEvent.immortalQuote", { comment: remark }),
        gains,
        waitMs,
        options:
          options.length > 0 ? options : [{ id: CONTINUE, label: translate("realmEvent.btnContinue") }],
      },
    });
  }

  private choose({ results }: LegacyEventChoice): void {
    const { event } = this;
    const drawn = drawResult(results);
    // An answer without results leads nowhere, so the question ends instead of holding the fight
    // for good.
    if (!event || !drawn) {
      this.close();
      return;
    }
    const { result, nextChoices = [] } = drawn;
    const waitMs = nextChoices.length > 0 ? READ_MS.NEXT : READ_MS.END;
    // `bringAbout` runs while the arguments are worked out, so the outcome has already taken
    // effect when it is shown.
    this.ask(event, nextChoices, result, result.immortalDialogue, bringAbout(result), waitMs);
  }

  private close(): void {
    // Kept aside because the callback comes last, when the clock is free and no event is set: it
    // may open another question without having it closed again.
    const { event } = this;
    this.event = undefined;
    this.choices = [];
    this.scene.clock.release(OWNER);
    if (event) this.callbacks.onEventEnd?.(event);
  }

  /** In each frame of running battle. */
  update(elapsedMs: number): void {
    // The trial moves before its view, so the view draws the state of this very frame, and a trial
    // that ends is called out without delay.
    this.trials = this.trials.filter(({ field, view }) => {
      field.update(elapsedMs);
      const isSeen = view.update(elapsedMs);
      if (!isSeen) view.destroy();
      return isSeen;
    });
  }

  reset(): void {
    // With a question open this also tells `onEventEnd`; without one it merely releases the clock.
    this.close();
    this.shown = [];
    this.endTrials();
  }

  private endTrials(): void {
    for (const { view } of this.trials) view.destroy();
    this.trials = [];
  }

  destroy(): void {
    this.listeners.removeAll();
    this.endTrials();
  }
}
