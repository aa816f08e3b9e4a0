import { audioSystem } from "../../../../core/audio/audio-system";
import { EventRun } from "../../event-run";
import type { EventBonus, EventResult, EventSummary } from "../../event-types";
import { DebateBoard } from "./debate-board";
import { Debate } from "./debate-rules";

const LOST = { result: { success: false }, mood: ["speed", -20, 15_000] } as const;
/** By how often the player was right. What a debate leaves behind is felt, and not told. */
const ENDS: readonly {
  readonly result: EventResult;
  readonly mood?: readonly [EventBonus, number, number];
}[] = [
  LOST,
  LOST,
  { result: { success: true, usePartial: true }, mood: ["attack", 15, 30_000] },
  { result: { success: true } },
];

/** An old daoist tests the player's wits: a needle has to be stopped three times while the fight goes on. */
export class DebateEvent extends EventRun {
  private readonly debate = new Debate((isHit) => this.answer(isHit));
  private board: DebateBoard | undefined;

  override start(): void {
    this.board = new DebateBoard(this.field.scene, () => this.debate.lock());
  }

  override update(ms: number): void {
    super.update(ms);
    this.debate.update(ms);
    this.board?.update(ms, this.debate);
    if (this.debate.isOver) this.field.end(this.result());
  }

  private answer(isHit: boolean): void {
    audioSystem.playSFXIfExists(isHit ? "sfx_enhance_success" : "sfx_enhance_fail");
    this.board?.showResult(isHit);
  }

  override result(): EventResult {
    return ENDS[this.debate.hits]!.result;
  }

  override reward(result: EventResult): EventSummary {
    const { mood } = ENDS[this.debate.hits]!;
    if (mood) this.field.effects.lend(...mood);
    return super.reward(result);
  }

  override setVisible(isVisible: boolean): void {
    this.board?.setVisible(isVisible);
  }

  override clear(): void {
    this.board?.destroy();
  }
}
