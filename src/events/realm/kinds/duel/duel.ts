import { placeAround } from "../../../../combat/field";
import { translate } from "../../../../core/locale";
import { EventRun } from "../../event-run";
import type { EventResult, EventSummary } from "../../event-types";
import { DuelFight, type DuelOutcome } from "./duel-rules";
import { DuelView } from "./duel-view";
import { DUELISTS } from "./duelist-catalogue";

const OWNER = "duel";
const DISTANCE = 150;
/** From this distance on an arrow points to the duelist. */
const FAR = 220;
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
export class Duel extends EventRun {
  private readonly duelist = DUELISTS[this.event.minigame?.duelist ?? "rogue"];
  private readonly view = new DuelView(this.field.scene, this.duelist);
  private readonly fight = this.createFight();
  private enteredMs = 0;
  private beatenMs = 0;
  private hasSaidFarewell = false;

  /** Never from above, where the event's name is read. */
  private createFight(): DuelFight {
    const { player } = this.field;
    const { x, y } = placeAround(player, DISTANCE, DISTANCE);
    return new DuelFight(this.duelist, x, player.y + Math.abs(y - player.y), this.view);
  }

  override start(): void {
    this.say(translate(this.duelist.firstWords));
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
    const isFar = !fight.isOver && field.distanceTo(fight) > FAR;
    field.display.pointTo(isFar ? fight : undefined, { texture: this.duelist.picture });
    if (!fight.isOver) return;
    if (!this.hasSaidFarewell) this.say(translate(this.duelist.lastWords));
    this.hasSaidFarewell = true;
    this.beatenMs += ms;
    if (this.beatenMs >= FAREWELL_MS) field.end(this.result());
  }

  private say(line: string): void {
    const { name, nameColor } = this.duelist;
    const speaker = { name: translate(name), color: nameColor, face: this.view.addFace };
    this.field.scene.words.say("talk", { line, speaker });
  }

  override result(): EventResult {
    return RESULTS[this.fight.outcome];
  }

  /** How it went; nobody has to be told of their own death. */
  override get triumph(): string | undefined {
    const { outcome } = this.fight;
    return outcome === "died" ? undefined : translate(`event.duel.${outcome}`);
  }

  override reward(result: EventResult): EventSummary {
    const { title, lines } = super.reward(result);
    if (!this.triumph) return { title, lines };
    return { title: this.triumph, lines: lines.length > 0 ? lines : [translate("eventMisc.noReward")] };
  }

  override clear(): void {
    this.field.scene.clock.release(OWNER);
    this.view.destroy();
  }
}
