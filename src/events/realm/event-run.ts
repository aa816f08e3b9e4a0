import { fillText, type TextParams, translate, type UiKey } from "../../core/locale";
import type { EventField } from "./event-field";
import { EVENT_THEMES } from "./event-themes";
import type { EventResult, EventSummary, RealmEventDefinition } from "./event-types";

/** From here on time is short. */
const LAST_SECONDS = 10;

/**
 * One event while it runs. Each kind of event is a class of its own in `kinds`, which tells what it does from its
 * start to its end; when it comes, its title, its time and its reward are seen to by `NewRealmEventManager`.
 */
export abstract class EventRun {
  /** From 0 to 1: what the player has done, or else the time that has passed. */
  progress = 0;
  remainingMs: number;

  constructor(
    readonly event: RealmEventDefinition,
    protected readonly field: EventField,
  ) {
    this.remainingMs = event.duration;
  }

  get elapsedMs(): number {
    return this.event.duration - this.remainingMs;
  }

  get secondsLeft(): number {
    return Math.ceil(this.remainingMs / 1000);
  }

  /** Its title has been announced, and the battle goes on. */
  start(): void {}

  /** In each frame of running battle, until its time is up. The sheets of `field` are clean. */
  update(_ms: number): void {
    this.progress = this.elapsedMs / this.event.duration;
  }

  /** What comes over the player, and its name. */
  get title(): string {
    const { event, field } = this;
    return `【${translate(EVENT_THEMES[event.theme].name)}】${field.nameOf(event)}`;
  }

  /** How much time there is still, in a colour that warns of the last seconds. */
  time(): { readonly text: string; readonly color: number } {
    const { secondsLeft: seconds } = this;
    const color = seconds <= LAST_SECONDS ? 0xff4444 : 0xff8800;
    return { text: translate("realmEventResult.remainingTime", { seconds }), color };
  }

  /** What the player reads about it now: what to do, and how far it is. A second line may tell how. */
  task(): string {
    return this.field.fillTask(this);
  }

  /** The task, and how far it is beneath: in the event's own words, or in those of its kind. */
  protected taskWith(state: UiKey, numbers: TextParams): string {
    const { event, field } = this;
    const own = field.word(event.id, "ui_progress");
    return `${field.fillTask(this)}\n${own ? fillText(own, numbers) : translate(state, numbers)}`;
  }

  /** Something was picked up elsewhere on the field. */
  pickUp(_kind: string): void {}

  /** For the `{current}` of the task. */
  get count(): number {
    return 0;
  }

  /** How it has gone when its time is up: lost, unless there is more to it than to be done in time. */
  result(): EventResult {
    return { success: false };
  }

  /** Gives what has been earned, and tells it. Without a line nothing is shown. */
  reward(result: EventResult): EventSummary {
    const { event, field, progress } = this;
    return { title: field.nameOf(event), lines: field.rewards.give(event.rewards, result, progress) };
  }

  /** For those with more to read than the panel: a pause hides it. */
  setVisible(_isVisible: boolean): void {}

  /** However it ends: takes with it whatever hurts, hinders or is only seen. What was granted stays. */
  clear(): void {}
}
