import { translate } from "../../../core/locale";
import { EventRun } from "../event-run";
import type { EventResult, EventReward, EventSummary } from "../event-types";

/** This vein pays while it is mined, at each fifth once. */
const VEIN = "FR-013";
const VEIN_PAYS = [10, 20] as const;
const FIFTHS = 5;

/** A circle to stand in until it is full. Outside it runs dry again. */
export class StayInZone extends EventRun {
  private readonly zone = this.field.placeAround(this.field.player, 50, 150);
  private paidFifths = 0;
  private minedStones = 0;

  override update(ms: number): void {
    const { field, zone } = this;
    const {
      zone_radius = 60,
      required_time = 10_000,
      progress_decay,
      decay_rate = 0.5,
    } = this.event.objective!;
    const isInside = field.distanceTo(zone) <= zone_radius;
    if (isInside) this.progress = Math.min(1, this.progress + ms / required_time);
    else if (progress_decay) this.progress = Math.max(0, this.progress - (ms * decay_rate) / required_time);

    if (isInside && this.event.id === VEIN) this.mine();
    this.draw(zone_radius, isInside);
    if (this.progress >= 1) field.end({ success: true });
  }

  private mine(): void {
    const fifths = Math.floor(this.progress * FIFTHS);
    if (fifths <= this.paidFifths) return;
    this.paidFifths = fifths;
    const amount = this.field.rewards.giveStones(VEIN_PAYS);
    this.minedStones += amount;
    this.field.scene.words.announce("stones", translate("realmEventResult.gainLingshi", { amount }));
  }

  private draw(radius: number, isInside: boolean): void {
    const { ground } = this.field;
    const { x, y } = this.field.onScreen(this.zone);
    const color = isInside ? 0x44ff44 : 0xffd700;
    ground.stamp("disc", x, y, 2 * radius, color, isInside ? 0.2 : 0.15);
    ground.ring(x, y, radius, 3, color, 0.8);
    ground.ring(x, y, radius + 8, 4, 0xffd700, 0.9, -Math.PI / 2, (2 * this.progress - 0.5) * Math.PI);
  }

  override result(): EventResult {
    return { success: false };
  }

  override reward(result: EventResult): EventSummary {
    if (this.event.id !== VEIN) return super.reward(result);
    const { event, field, progress, minedStones: total } = this;
    const others = (list: readonly EventReward[] | undefined) =>
      list?.filter(({ type }) => type !== "lingshi");
    const { success, partial, failure } = event.rewards;
    const rewards = { success: others(success), partial: others(partial), failure: others(failure) };
    return {
      title: translate("realmEventResult.lingshiVeinTitle"),
      lines: [
        translate("realmEventResult.lingshiVeinTotal", { total }),
        ...field.rewards.give(rewards, result, progress),
      ],
    };
  }
}
