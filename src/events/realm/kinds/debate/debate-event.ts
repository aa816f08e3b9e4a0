import { audioSystem } from "../../../../core/audio/audio-system";
import { translate, type UiKey } from "../../../../core/locale";
import { EventRun } from "../../event-run";
import type { EventResult, EventReward, EventSummary } from "../../event-types";
import { DebateBoard } from "./debate-board";
import { Debate } from "./debate-rules";

const ANSWERS = {
  hit: ["debate.hitLine1", "debate.hitLine2", "debate.hitLine3"],
  miss: ["debate.missLine1", "debate.missLine2", "debate.missLine3"],
} as const;

interface End {
  readonly result: EventResult;
  readonly line: UiKey;
  /** What stays of it for a while. */
  readonly mood?: EventReward;
}

const LOST: End = {
  result: { success: false },
  line: "debate.loseLine",
  mood: { type: "buff", duration: 15_000, effect: { speed: -20 } },
};
const DRAWN: End = {
  result: { success: true, usePartial: true },
  line: "debate.drawLine",
  mood: { type: "buff", duration: 30_000, effect: { attack: 15 } },
};
const WON: End = { result: { success: true }, line: "debate.winLine" };
const ENDS_BY_HITS: readonly End[] = [LOST, LOST, DRAWN, WON];

/** An old daoist tests the player's wits: a needle has to be stopped three times while the fight goes on. */
export class DebateEvent extends EventRun {
  private readonly debate = new Debate((round, isHit) => this.answer(round, isHit));
  private board: DebateBoard | undefined;
  override readonly givesAdvice = true;

  override start(): void {
    const { event, field } = this;
    this.board = new DebateBoard(field.scene, () => this.debate.lock());
    field.scene.words.say("talk", { line: field.word(event.id, "dialogue.trigger_line") });
  }

  override update(ms: number): void {
    super.update(ms);
    if (!this.board?.settle()) return;
    this.debate.update(ms);
    this.board.update(ms, this.debate);
    if (this.debate.isOver) this.field.end(this.result());
  }

  private answer(round: number, isHit: boolean): void {
    audioSystem.playSFXIfExists(isHit ? "sfx_enhance_success" : "sfx_enhance_fail");
    this.board?.showResult(isHit, translate(ANSWERS[isHit ? "hit" : "miss"][round]!));
  }

  private say(line: UiKey): void {
    const { scene } = this.field;
    const face = () => scene.add.image(0, 0, "stranger_daoist").setDisplaySize(60, 60);
    const speaker = { name: translate("event.debate.daoistName"), color: "#FFD700", face };
    scene.words.say("talk", { line: translate(line), speaker });
  }

  override result(): EventResult {
    return ENDS_BY_HITS[this.debate.hits]!.result;
  }

  override reward(result: EventResult): EventSummary {
    const { line, mood } = ENDS_BY_HITS[this.debate.hits]!;
    this.say(line);
    const { title, lines } = super.reward(result);
    const effect = mood && this.field.rewards.grant(mood);
    return { title, lines: effect ? [...lines, effect] : lines };
  }

  override setVisible(isVisible: boolean): void {
    this.board?.setVisible(isVisible);
  }

  override clear(): void {
    this.board?.destroy();
  }
}
