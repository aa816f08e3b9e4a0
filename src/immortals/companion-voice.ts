import type { BattleScene } from "../battle/battle-scene";
import type { Speech } from "../combat/words/speech";
import { readable } from "../core/screen/theme";
import type { ImmortalDefinition } from "./immortal-catalogue";
import { inKnownWords } from "./shown-name";

/** What the immortal says over the fight, one line at a time. */
export class CompanionVoice {
  private line: Speech | undefined;

  constructor(
    private readonly scene: BattleScene,
    private readonly immortal: ImmortalDefinition,
  ) {}

  /** Also while a panel hides the line: it's read on after it. */
  get isSpeaking(): boolean {
    return this.line !== undefined && this.scene.words.isSaying(this.line);
  }

  /** Takes the place of whatever it was saying. */
  say(kind: "answer" | "remark", line: string): void {
    const { words } = this.scene;
    words.withdraw(this.line);
    this.line = words.say(kind, inKnownWords(this.immortal.id, line));
  }

  hint(line: string): void {
    this.scene.words.say("hint", { line, color: readable(this.immortal.appearance.color) });
  }
}
