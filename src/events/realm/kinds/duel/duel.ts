/*
 * Plays a duel in two stages. At first the scene's clock is held under this event's name, and
 * `enter` adds up real milliseconds while the view shows the stranger coming in. Then the clock is
 * released, and each `update` moves the fight on before the view that shows it. Once the fight is
 * over a short farewell runs, and the field is told the result looked up from the fight's outcome.
 */
import { placeAround } from "../../../../combat/field";
import { translate } from "../../../../core/locale";
import { EventRun } from "../../event-run";
import type { EventResult, EventSummary } from "../../event-types";
import { DuelFight, type DuelOutcome } from "./duel-rules";
import { DuelView } from "./duel-view";
import { DUELISTS } from "./duelist-catalogue";

const OWNER = "duel";
const DISTANCE = 150;
const ENTRANCE_MS = 2000;
/** Between the duelist's fall and the event's end. */
const FAREWELL_MS = 800;

const RESULTS: Readonly<Record<DuelOutcome, EventResult>> = {
  counterKill: { success: true },
  unscathed: { success: true, usePartial: true },
  survived: { success: false, usePartial: true },
  died: { success: false },
};

/** A stranger steps out of the crowd, and the fight waits until they have been seen. */
export class DuelEvent extends EventRun {
  private readonly duelist = DUELISTS[this.event.minigame?.duelist ?? "rogue"];
  private readonly view = new DuelView(this.field.scene, this.duelist);
  /**
   * Has to stand below `duelist` and `view`: fields are set from top to bottom, and `createFight`
   * reads both.
   */
  private readonly fight = this.createFight();
  private enteredMs = 0;
  private beatenMs = 0;

  private createFight(): DuelFight {
    const { x, y } = placeAround(this.field.player, DISTANCE, DISTANCE);
    return new DuelFight(this.duelist, x, y, this.view);
  }

  override start(): void {
    this.field.scene.clock.hold(OWNER, { isWatched: true, update: (realMs) => this.enter(realMs) });
  }

  private enter(realMs: number): void {
    this.enteredMs += realMs;
    this.view.enter(this.fight, this.field.player, this.enteredMs);
    if (this.enteredMs < ENTRANCE_MS) return;
    this.view.beginFight();
    this.field.scene.clock.release(OWNER);
  }

  override update(ms: number): void {
    super.update(ms);
    const { field, fight, view } = this;
    fight.update(ms, field.player);
    view.update(ms, fight, field.player);
    field.display.pointTo(fight.isOver ? undefined : fight, { texture: this.duelist.picture });
    if (!fight.isOver) return;
    // Counts only frames in which the fight is already over: at 16 ms a frame, the 50th of them
    // reaches 800 and ends the event.
    this.beatenMs += ms;
    if (this.beatenMs >= FAREWELL_MS) field.end(this.result());
  }

  override result(): EventResult {
    return RESULTS[this.fight.outcome];
  }

  /** Tells how it went; nobody has to be told of their own death. */
  override reward(result: EventResult): EventSummary {
    const summary = super.reward(result);
    const { outcome } = this.fight;
    if (outcome === "died") return summary;
    const lines = summary.lines.length > 0 ? summary.lines : [translate("eventMisc.noReward")];
    return { title: translate(`event.duel.${outcome}`), lines };
  }

  override clear(): void {
    // If the event is cleared during the entrance, `enter` hasn't let go of the clock yet, and
    // nothing else in this class would.
    this.field.scene.clock.release(OWNER);
    this.view.destroy();
  }
}
