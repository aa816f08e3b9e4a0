import { eventBus } from "../core/bus/event-bus";
import { GameEvents } from "../core/bus/game-events";
import type { BossEnemy } from "./boss-enemy";
import type { BossTrigger } from "./boss-types";

const LINE_MS = 2000;
const ANSWER_DELAY_MS = 2000;

/** What a boss says, and when. */
export class BossVoice {
  constructor(private readonly boss: BossEnemy) {}

  /** The card of its coming; once that has closed, the first words. */
  announce(): void {
    const { title, name, backstory } = this.boss.config;
    const quote = backstory || (this.linesFor("start")?.[0] ?? "");
    eventBus.emit(GameEvents.BOSS_ENTRANCE, { id: this.boss.id, title, name, quote });
    eventBus.once(GameEvents.BOSS_ENTRANCE_COMPLETE, this.begin);
  }

  private readonly begin = (): void => this.say("start");

  /** Whoever falls or leaves before the card has closed doesn't answer the next one. */
  fallSilent(): void {
    eventBus.off(GameEvents.BOSS_ENTRANCE_COMPLETE, this.begin);
  }

  linesFor(trigger: BossTrigger): readonly string[] | undefined {
    return this.boss.config.dialogues.find((entry) => entry.trigger === trigger)?.lines;
  }

  say(trigger: BossTrigger): void {
    const { boss } = this;
    const entry = boss.config.dialogues.find((candidate) => candidate.trigger === trigger);
    const speaker = entry?.speaker ?? boss.config.name;
    entry?.lines.forEach((line, index) => {
      boss.addTimer(index * LINE_MS, () =>
        eventBus.emit(GameEvents.BOSS_DIALOGUE, { speaker, line, isImmortal: false }),
      );
    });
  }

  /** Old acquaintances have something to say to each other. */
  answer(immortalId: string): void {
    const { boss } = this;
    const entry = boss.config.dialogues.find(
      (candidate) => candidate.trigger === "immortal" && candidate.immortalId === immortalId,
    );
    if (!entry || entry.lines.length === 0) return;
    const { lines } = entry;
    boss.addTimer(ANSWER_DELAY_MS, () =>
      eventBus.emit(GameEvents.BOSS_DIALOGUE, {
        speaker: boss.config.name,
        lines,
        immortalId,
        isImmortal: true,
      }),
    );
  }
}
