import type { BattleScene } from "../battle/battle-scene";
import type { Speech } from "../combat/words/speech";
import { readable } from "../core/screen/theme";
import { msSince, now } from "../core/time";

/** So long a line takes, heard or not. */
const LINE_MS = 3500;

/** What the immortal says over the fight, one line at a time. */
export class CompanionVoice {
  private line: Speech | undefined;
  private saidAt = Number.NEGATIVE_INFINITY;

  constructor(
    private readonly scene: BattleScene,
    private readonly color: number,
  ) {}

  get isSpeaking(): boolean {
    return msSince(this.saidAt) < LINE_MS;
  }

  /** Takes the place of whatever it was saying. */
  say(kind: "answer" | "remark", line: string): void {
    const { words } = this.scene;
    words.withdraw(this.line);
    this.line = words.say(kind, line);
    this.saidAt = now();
  }

  hint(line: string): void {
    this.scene.words.say("hint", { line, color: readable(this.color) });
  }
}
