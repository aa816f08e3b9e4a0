import type { Notice } from "../../combat/words/notice";
import type { Speech } from "../../combat/words/speech";
import { BusListeners } from "../../core/bus/bus-listeners";
import { eventBus } from "../../core/bus/event-bus";
import { GameEvents } from "../../core/bus/game-events";
import { translate, type UiKey } from "../../core/locale";
import { gameState } from "../../core/state/game-state";
import type { ImmortalId } from "../../immortals/immortal-catalogue";
import { inKnownWords } from "../../immortals/shown-name";
import type { SkillOption } from "../../skills/skill-types";
import type { BattleScene } from "../battle-scene";

const TALK_MS = 2000;

/** One surprise of a battle, made anew for each. Whatever it doesn't care about it leaves as it is here. */
export abstract class BattleSecret {
  /** What it hears until the battle ends. */
  protected readonly heard = new BusListeners();

  constructor(protected readonly scene: BattleScene) {}

  /** Each frame, by the player's time, also while play stands still. */
  updateAlways(_realMs: number): void {}
  /** Each frame of running play, by the battle's time, after the player has moved. */
  update(_ms: number): void {}
  /** What it makes of the player's pace. */
  get pace(): number {
    return 1;
  }

  /** Something of it is still on its way to the player, who has won meanwhile. */
  get delaysVictory(): boolean {
    return false;
  }

  /** The player has reached the remains. */
  onSummonStart(): void {}
  /** May put itself in the place of a card, and tells of which. */
  onChoiceOpened(_options: SkillOption[]): number | undefined {
    return undefined;
  }
  /** True when the card was its own, and has taken effect. */
  onChoiceMade(_cardId: string): boolean {
    return false;
  }

  destroy(): void {
    this.heard.removeAll();
  }

  protected isWith(immortal: ImmortalId): boolean {
    return gameState.battleState?.currentImmortal === immortal;
  }

  /** A step of its show, by the battle's clock; the battle's end calls it off. */
  protected later(ms: number, step: () => void): void {
    this.scene.time.delayedCall(ms, step);
  }

  protected announce(title: UiKey, color: number): Notice {
    return this.scene.words.announce("secret", { title: translate(title), color });
  }

  protected say(line: UiKey, color: number, size?: number): Speech {
    return this.scene.words.say("secret", { line: this.wordsOf(line), color, size });
  }

  /** The immortal at the player's side says it. */
  protected talk(line: UiKey, color: number, size?: number): void {
    this.say(line, color, size);
    eventBus.emit(GameEvents.IMMORTAL_TALK, { text: this.wordsOf(line), duration: TALK_MS });
  }

  private wordsOf(line: UiKey): string {
    return inKnownWords(gameState.battleState?.currentImmortal ?? "", translate(line));
  }
}
