import type { BattleScene } from "../../battle/battle-scene";
import { heal, hurt } from "../../combat/health";
import { eventBus } from "../../core/bus/event-bus";
import { GameEvents } from "../../core/bus/game-events";
import { random } from "../../core/random";
import { gameState } from "../../core/state/game-state";
import { inventorySystem } from "../../items/inventory-system";
import { FieldTrial } from "./field-trials";
import type { QuestionChoice, QuestionEvent, QuestionOutcome } from "./question-types";

const OWNER = "question";

/**
 * Events that ask something and wait for the answer, and trials on the field. Nobody has written one yet: whoever does
 * hands it to `showEvent`, and shows `choices` and `outcome` to the player.
 */
export class RealmEventSystem {
  choices: readonly QuestionChoice[] = [];
  /** What the last answer has led to, until the event is closed. */
  outcome: QuestionOutcome | undefined;
  private trials: FieldTrial[] = [];

  constructor(private readonly scene: BattleScene) {}

  get isShowingEvent(): boolean {
    return this.choices.length > 0 || this.outcome !== undefined;
  }

  /** The fight waits for an answer, but not for a trial. */
  showEvent(event: QuestionEvent): void {
    if ("trial" in event) {
      const { player } = this.scene;
      this.trials.push(new FieldTrial(event.trial, () => ({ x: player.worldX, y: player.worldY })));
      return;
    }
    this.choices = event.choices;
    this.scene.clock.hold(OWNER);
    eventBus.emit(GameEvents.REALM_EVENT_START, event.id);
  }

  choose({ results }: QuestionChoice): void {
    if (!this.choices.some((choice) => choice.results === results)) return;
    const drawn = draw(results);
    this.choices = drawn?.nextChoices ?? [];
    this.outcome = drawn?.result;
    if (drawn) apply(drawn.result);
  }

  close(): void {
    this.choices = [];
    this.outcome = undefined;
    this.scene.clock.release(OWNER);
  }

  update(elapsedMs: number): void {
    if (this.trials.length === 0) return;
    for (const trial of this.trials) trial.update(elapsedMs);
    this.trials = this.trials.filter(({ isOver }) => !isOver);
  }
}

/** What the probabilities leave over belongs to the last. */
function draw(results: QuestionChoice["results"]): QuestionChoice["results"][number] | undefined {
  let left = 100 * random();
  for (const result of results) {
    left -= result.probability;
    if (left <= 0) return result;
  }
  return results.at(-1);
}

function apply({ exp = 0, hpChange = 0, spiritChange = 0, ...more }: QuestionOutcome): void {
  const battle = gameState.battleState;
  if (!battle) return;
  if (exp > 0) gameState.addExp(exp);
  if (hpChange < 0) hurt(-hpChange, "drain");
  else heal(hpChange);
  if (spiritChange !== 0) gameState.updatePlayerSpirit(battle.playerSpirit + spiritChange);
  for (const { id, quantity } of more.items ?? []) inventorySystem.addItem(id, quantity);
  if (more.easterEggAchievement)
    eventBus.emit("easterEgg:achievement", { achievementId: more.easterEggAchievement });
}
