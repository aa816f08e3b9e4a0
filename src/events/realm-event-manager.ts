import type { BattleScene } from "../battle/battle-scene";
import type { Point } from "../combat/field";
import { BusListeners } from "../core/bus/bus-listeners";
import { eventBus } from "../core/bus/event-bus";
import { GameEvents } from "../core/bus/game-events";
import { translate } from "../core/locale";
import { GameLogger } from "../core/logger";
import { chance } from "../core/random";
import { gameState, MERIT } from "../core/state/game-state";
import { ShapeLayer } from "../effects/shape-layer";
import { EventCalendar } from "./realm/event-calendar";
import { EventDisplay } from "./realm/event-display";
import { EventEffects } from "./realm/event-effects";
import { EventField } from "./realm/event-field";
import { kindOf } from "./realm/event-kinds";
import { EventRewards } from "./realm/event-rewards";
import type { EventRun } from "./realm/event-run";
import type { EventResult, EventSummary, RealmEvent } from "./realm/event-types";
import { ensureEventStamps } from "./realm/looks/event-stamps";

const log = GameLogger.create("RealmEvents");
/** Of an event's marks. */
const DEPTH = { GROUND: 30, ABOVE: 96 };

/** Begins a battle's events, leads each from its title to its reward, one at a time. */
export class NewRealmEventManager {
  private readonly calendar: EventCalendar;
  /** For all who strengthen or confuse the player for a while: two of them don't end each other. */
  readonly effects: EventEffects;
  private readonly field: EventField;
  private readonly listeners = new BusListeners();
  /** Its title waits until nothing else is to be read. */
  private coming: RealmEvent | undefined;
  private run: EventRun | undefined;
  /** The player reads what it has brought. */
  private isOver = false;
  /** The boss is on the field: what runs goes on, nothing new begins. */
  private isPaused = false;

  constructor(
    scene: BattleScene,
    private readonly pool: readonly RealmEvent[],
  ) {
    ensureEventStamps(scene);
    this.calendar = new EventCalendar(pool.filter(kindOf));
    const effects = new EventEffects(scene);
    this.effects = effects;
    this.field = new EventField(
      scene,
      { ground: new ShapeLayer(scene, DEPTH.GROUND), above: new ShapeLayer(scene, DEPTH.ABOVE) },
      new EventDisplay(scene),
      new EventRewards(effects),
      effects,
      (result) => this.end(result),
      (summary) => this.conclude(summary),
    );
    this.listeners.on(GameEvents.BOSS_SPAWN, () => {
      this.isPaused = true;
    });
    this.listeners.on(GameEvents.BOSS_DEATH, () => {
      this.isPaused = false;
    });
    // The fight is won: nothing may hurt or hinder any more.
    this.listeners.on(GameEvents.BOSS_DEATH_START, () => this.breakOff());
  }

  get running(): EventRun | undefined {
    return this.run;
  }

  /** Where the running event sends the player. */
  get place(): Point | undefined {
    return this.field.display.place;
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

  private begin(event: RealmEvent): boolean {
    const Kind = kindOf(event);
    if (!Kind) return false;
    const { field } = this;
    log.info("開始事件:", event.id);
    this.calendar.crossOff(event);
    this.coming = event;
    eventBus.emit("realmEvent:introRequest", {
      eventName: field.nameOf(event),
      eventTheme: event.theme,
      immortalLine: field.word(event.id, "dialogue.trigger_line"),
      onComplete: () => {
        if (this.coming !== event) return;
        this.coming = undefined;
        // Only now: its places lie around the player, who may have run on.
        this.run = new Kind(event, field);
        this.isOver = false;
        this.run.start();
        eventBus.emit(GameEvents.REALM_EVENT_START, event.id);
      },
    });
    return true;
  }

  private advance(run: EventRun, ms: number): void {
    if (this.isOver) return;
    this.field.wipe();
    run.remainingMs -= ms;
    if (run.remainingMs <= 0) this.end(run.result());
    else {
      run.update(ms);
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
    if (result.success && event.structure.startsWith("minigame"))
      gameState.recordGongdeGained(MERIT.MINIGAME_SUCCESS);

    const immortalLine = field.word(event.id, `dialogue.${result.success ? "success_line" : "failure_line"}`);
    if (immortalLine)
      eventBus.emit("realmEvent:outroRequest", {
        eventName: field.nameOf(event),
        success: result.success,
        immortalLine,
        triumph: run.triumph,
      });
    this.conclude(run.reward(result));
    if (result.success && event.hint_probability && chance(event.hint_probability))
      field.scene.words.announce("eventHint", `【${translate("realmEventResult.chainHint")}】`);
  }

  private conclude(summary: EventSummary): void {
    const { run, field } = this;
    if (!run) return;
    this.isOver = true;
    this.clear(run);
    if (summary.lines.length > 0) field.display.summarize(summary, () => this.finish());
    else this.finish();
  }

  private clear(run: EventRun): void {
    const { field } = this;
    run.clear();
    field.effects.clear();
    field.wipe();
    field.display.hide();
  }

  private finish(): void {
    this.run = undefined;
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
