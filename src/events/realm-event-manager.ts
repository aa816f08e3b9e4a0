import type { BattleScene } from "../battle/battle-scene";
import { LAYER } from "../combat/layers";
import { BusListeners } from "../core/bus/bus-listeners";
import { eventBus } from "../core/bus/event-bus";
import { GameEvents } from "../core/bus/game-events";
import { GameLogger } from "../core/logger";
import { gameState, MERIT_VALUES } from "../core/state/game-state";
import { now } from "../core/time";
import { ShapeLayer } from "../effects/shape-layer";
import { ChainEvents } from "./realm/chain-events";
import { DEFAULT_EVENT_MANAGER_CONFIG, EventCalendar, type EventManagerConfig } from "./realm/event-calendar";
import type { RealmEventManagerCallbacks } from "./realm/event-callbacks";
import { EventDisplay } from "./realm/event-display";
import { EventEffects } from "./realm/event-effects";
import { EventField } from "./realm/event-field";
import { type EventKind, kindOf } from "./realm/event-kinds";
import { EventRewards } from "./realm/event-rewards";
import type { EventRun } from "./realm/event-run";
import { countEvent, noEvents, type RealmEventStatistics } from "./realm/event-statistics";
import { EVENT_THEMES } from "./realm/event-themes";
import type {
  ChainEventDefinition,
  EventResult,
  EventSummary,
  RealmEventDefinition,
} from "./realm/event-types";
import { ensureEventStamps } from "./realm/looks/event-stamps";

const log = GameLogger.create("RealmEvents");

type RealmEventState =
  "idle" | "pending" | "active" | "showing_result" | "chain_active" | "completed" | "failed" | "cancelled";

/** Begins a battle's events, leads each from its title to its reward, one at a time. */
export class NewRealmEventManager {
  private readonly config: EventManagerConfig;
  private readonly calendar: EventCalendar;
  private readonly chains: ChainEvents;
  /** For all who strengthen or confuse the player for a while: two of them don't end each other. */
  readonly effects: EventEffects;
  private readonly field: EventField;
  private readonly listeners = new BusListeners();
  /** Its title waits until nothing else is to be read. */
  private coming: RealmEventDefinition | undefined;
  private run: EventRun | undefined;
  /** The player reads what it has brought. */
  private isOver = false;
  private hasWon = false;
  private startTime = 0;
  private counts = noEvents();
  /** The boss is on the field: what runs goes on, nothing new begins. */
  private isPaused = false;

  constructor(
    scene: BattleScene,
    private readonly pool: readonly RealmEventDefinition[],
    config: Partial<EventManagerConfig> = {},
    private readonly callbacks: RealmEventManagerCallbacks = {},
  ) {
    ensureEventStamps(scene);
    this.config = { ...DEFAULT_EVENT_MANAGER_CONFIG, ...config };
    this.calendar = new EventCalendar(pool.filter(kindOf), this.config);
    const effects = new EventEffects(scene);
    this.effects = effects;
    this.field = new EventField(
      scene,
      { ground: new ShapeLayer(scene, LAYER.EVENT_GROUND), above: new ShapeLayer(scene, LAYER.EVENT_MARKS) },
      new EventDisplay(scene),
      new EventRewards(effects, (type, amount) => callbacks.onResourceGain?.(type, amount)),
      effects,
      (result) => this.end(result),
      (summary) => this.conclude(summary),
    );
    this.chains = new ChainEvents(this.field, this.config.chainEventProbabilityModifier, callbacks);
    this.listeners.on(GameEvents.BOSS_SPAWN, () => this.pause());
    this.listeners.on(GameEvents.BOSS_DEATH, () => this.resume());
    // The fight is won: nothing may hurt or hinder any more.
    this.listeners.on(GameEvents.BOSS_DEATH_START, () => this.breakOff());
  }

  /** What runs goes on, but nothing new begins. */
  pause(): void {
    this.isPaused = true;
  }

  resume(): void {
    this.isPaused = false;
  }

  /** What an event may lead to is only looked for among these. */
  registerChainEvents(chains: readonly ChainEventDefinition[]): void {
    this.chains.register(chains);
  }

  get running(): EventRun | undefined {
    return this.run;
  }

  /** Also while its title waits, and while the player reads what it has brought. */
  getActiveEvent() {
    const event = this.run?.event ?? this.coming;
    if (!event) return undefined;
    const state: RealmEventState = !this.run
      ? "pending"
      : !this.isOver
        ? "active"
        : this.hasWon
          ? "completed"
          : "failed";
    return { event, state, startTime: this.startTime, progress: this.run?.progress ?? 0 };
  }

  getStatistics(): RealmEventStatistics {
    return structuredClone({ ...this.counts, rewards: this.field.rewards.earned });
  }

  /** Something that the running event asks for was picked up elsewhere. */
  collectItem(kind: string): void {
    if (!this.isOver) this.run?.pickUp(kind);
  }

  /** Whoever was to be seen off has arrived, or never will. */
  escortComplete(success: boolean): void {
    if (this.run?.event.objective?.type === "escort") this.end({ success });
  }

  /** As if the battle had just begun. */
  reset(): void {
    this.breakOff();
    this.calendar.reset();
    this.counts = noEvents();
    this.field.rewards.earned = { lingshi: 0, exp: 0, items: [] };
    this.resume();
  }

  /** The event that still asks something of the player. */
  get underWay(): EventRun | undefined {
    return this.isOver ? undefined : this.run;
  }

  /** Its words; the marks in the world stay. */
  setVisible(isVisible: boolean): void {
    this.field.display.setVisible(isVisible);
    this.run?.setVisible(isVisible);
  }

  /** In each frame of running battle. */
  update(ms: number): void {
    if (this.run) {
      this.advance(this.run, ms);
      return;
    }
    if (this.coming) return;
    const battle = gameState.battleState;
    const event = battle && !this.isPaused && this.calendar.next(ms, battle);
    if (event) this.begin(event);
  }

  /** Begins an event at once, whatever has been before. */
  triggerEvent(id: string): boolean {
    const event = this.pool.find((one) => one.id === id);
    if (!event) log.warn("找不到事件:", id);
    else if (this.run || this.coming) log.warn("已有活動事件，無法觸發新事件");
    else return this.begin(event);
    return false;
  }

  private begin(event: RealmEventDefinition): boolean {
    const Kind = kindOf(event);
    const { field } = this;
    // Over a fallen boss nobody could answer.
    if (!Kind || field.scene.isFightWon) return false;
    log.info("開始事件:", event.id);
    this.calendar.crossOff(event);
    countEvent(this.counts, event);
    this.startTime = now();
    if (event.structure.startsWith("passive")) {
      this.play(event, Kind);
      field.scene.words.announce("eventHint", {
        title: `【${field.nameOf(event)}】`,
        text: field.word(event.id, "dialogue.trigger_line"),
        color: EVENT_THEMES[event.theme].color,
      });
      return true;
    }
    this.coming = event;
    eventBus.emit("realmEvent:introRequest", {
      eventName: field.nameOf(event),
      eventTheme: event.theme,
      immortalLine: field.word(event.id, "dialogue.trigger_line"),
      onComplete: () => {
        if (this.coming !== event) return;
        this.coming = undefined;
        this.startTime = now();
        // Only now: its places lie around the player, who may have run on.
        this.play(event, Kind);
      },
    });
    return true;
  }

  private play(event: RealmEventDefinition, Kind: EventKind): void {
    const { field } = this;
    this.run = new Kind(event, field);
    this.isOver = false;
    if (/^(passive|minigame)/.test(event.structure)) field.display.applyVisualEffects(event);
    this.run.start();
    this.callbacks.onEventStart?.(event);
    eventBus.emit(GameEvents.REALM_EVENT_START, event.id);
  }

  private advance(run: EventRun, ms: number): void {
    if (this.isOver) return;
    this.field.wipe();
    run.remainingMs -= ms;
    if (run.remainingMs <= 0) this.end(run.result());
    else {
      run.update(ms);
      this.callbacks.onEventProgress?.(run.event, run.progress);
      // It may have ended itself.
      if (!this.isOver) this.field.display.show(run);
    }
  }

  /** Its word of farewell, what was earned, clearing up, time to read, and a hint at more. */
  private end(result: EventResult): void {
    const { run, field } = this;
    if (!run || this.isOver) return;
    this.isOver = true;
    const { event } = run;
    log.info("結束事件:", event.id, result.success ? "成功" : "失敗");
    this.hasWon = result.success;
    this.counts[result.success ? "completed" : "failed"] += 1;
    if (result.success && event.structure.startsWith("minigame"))
      gameState.recordGongdeGained(MERIT_VALUES.MINIGAME_SUCCESS);

    const immortalLine =
      field.word(event.id, `dialogue.${result.success ? "success_line" : "failure_line"}`) ||
      field.word(event.id, "dialogue.end_line");
    if (immortalLine)
      eventBus.emit("realmEvent:outroRequest", {
        eventName: field.nameOf(event),
        success: result.success,
        immortalLine,
      });
    const summary = run.reward(result);
    this.callbacks.onRewardGiven?.(event, summary.lines);
    this.leave(summary);
    if (result.success && this.config.enableChainEvents && this.chains.checkChainEvent(event))
      this.counts.chainTriggered += 1;
  }

  /** Neither won nor lost: it has led somewhere. */
  private conclude(summary: EventSummary): void {
    this.hasWon = true;
    this.counts.completed += 1;
    this.leave(summary);
  }

  private leave(summary: EventSummary): void {
    const { run, field } = this;
    if (!run) return;
    this.isOver = true;
    this.clear(run);
    if (summary.lines.length > 0) field.display.summarize(summary, () => this.finish(run));
    else this.finish(run);
  }

  private clear(run: EventRun): void {
    const { field } = this;
    run.clear();
    field.effects.clear();
    field.wipe();
    field.display.hide();
  }

  private finish(run: EventRun): void {
    // It may have been broken off meanwhile.
    if (run !== this.run) return;
    this.run = undefined;
    this.callbacks.onEventEnd?.(run.event, this.hasWon);
  }

  private breakOff(): void {
    if (this.run && !this.isOver) this.clear(this.run);
    this.run = this.coming = undefined;
  }

  destroy(): void {
    this.listeners.removeAll();
    this.breakOff();
    this.field.display.destroy();
    this.field.destroy();
  }
}
