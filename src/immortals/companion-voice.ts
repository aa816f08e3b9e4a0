import type { BattleScene } from "../battle/battle-scene";
import { colorToHex, UI_COLORS } from "../core/screen/theme";
import type { ImmortalDefinition } from "./immortal-catalogue";
import { addSpeakingFace } from "./portrait";
import { getShownName, inKnownWords } from "./shown-name";

const { GOLD } = UI_COLORS.THEME;

/** What the immortal says over the fight. */
export class CompanionVoice {
  constructor(
    private readonly scene: BattleScene,
    private readonly immortal: ImmortalDefinition,
  ) {}

  private get name(): string {
    return getShownName(this.immortal.id);
  }

  /** Also while a panel hides the line: it's read on after it. */
  get isSpeaking(): boolean {
    return this.scene.words.isCommenting;
  }

  /** In place of whatever it was saying. */
  comment(line: string): void {
    this.scene.words.say("comment", { line: this.inItsWords(line) });
  }

  hint(line: string): void {
    this.scene.words.say("hint", { line, color: this.immortal.appearance.color });
  }

  /** To somebody, face to face. */
  talk(line: string): void {
    const face = () => addSpeakingFace(this.scene, this.immortal.id);
    const speaker = { name: this.name, color: colorToHex(GOLD), face };
    this.scene.words.say("talk", { line: this.inItsWords(line), color: GOLD, speaker });
  }

  inItsWords(line: string): string {
    return inKnownWords(this.immortal.id, line);
  }
}
