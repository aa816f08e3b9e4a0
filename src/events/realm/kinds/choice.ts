/*
 * Puts a question to the player over the event bus and plays out one randomly drawn outcome of the
 * option chosen. Control goes from start to choose when the answer arrives, then through a
 * dialogue to happen, which applies the damage, effects, elites and rewards and concludes the
 * event. The outcome is settled before the dialogue begins, but nothing of it takes effect until
 * the dialogue is done.
 */
import { hurt } from "../../../combat/health";
import { BusListeners } from "../../../core/bus/bus-listeners";
import { eventBus } from "../../../core/bus/event-bus";
import { translate } from "../../../core/locale";
import { GameLogger } from "../../../core/logger";
import { pickWeighted } from "../../../core/random";
import { gameState } from "../../../core/state/game-state";
import { DialogueSequence } from "../dialogue-sequence";
import { EventRun } from "../event-run";
import type { ChoiceOutcome, RealmEventReward } from "../event-types";

const log = GameLogger.create("RealmEvents");
const ELITES = 3;
/** Of an outcome's story. */
const MOST_LINES = 6;

/** A question that stops the battle. The answer draws an outcome, which is told before it happens. */
export class Choice extends EventRun {
  private readonly answer = new BusListeners();
  private dialogue: DialogueSequence | undefined;

  override start(): void {
    const { event, field } = this;
    const word = (path: string) => field.word(event.id, `choices.${path}`);
    // Listening starts before the question is sent, so an answer given during the emit itself
    // isn't lost. Answers to other events are ignored.
    this.answer.on("realm:choice_result", ({ eventId, choiceId }) => {
      if (eventId === event.id) this.choose(choiceId);
    });
    eventBus.emit("realm:choice_event", {
      id: event.id,
      name: field.nameOf(event),
      choices: {
        scene_description: word("scene_description"),
        remark: this.task(),
        options: event.choices!.options.map(({ id }, i) => ({
          id,
          label: word(`options[${i}].label`),
          description: word(`options[${i}].description`),
        })),
      },
    });
  }

  private choose(choiceId: string): void {
    // Only the first answer counts; a second one would draw another outcome and pay twice.
    this.answer.removeAll();
    const { event, field } = this;
    const { options } = event.choices!;
    const option = options.findIndex(({ id }) => id === choiceId);
    const outcomes = options[option]?.outcomes;
    // The probabilities serve as weights: with 0.7 and 0.3, the first comes up about seven times
    // in ten.
    const outcome = outcomes && pickWeighted(outcomes, ({ probability }) => probability);
    if (!outcome) {
      log.warn("找不到選項:", choiceId);
      return;
    }
    // The texts are found by position, not by id, so the order of options and outcomes has to
    // match the locale's. The second outcome of the second option reads from
    // choices.options[1].outcomes[1].
    const path = `choices.options[${option}].outcomes[${outcomes.indexOf(outcome)}]`;
    log.info("選擇事件", event.id, choiceId, path);
    const word = (part: string) => field.word(event.id, `${path}.${part}`);
    // The number of lines isn't stored anywhere, so all six places are tried and the empty ones
    // dropped.
    const lines = Array.from({ length: MOST_LINES }, (_, i) => word(`dialogue[${i}]`)).filter(Boolean);
    this.dialogue = new DialogueSequence(field.scene, lines, () => this.happen(outcome, word("description")));
  }

  private happen(outcome: ChoiceOutcome, description: string): void {
    // The dialogue has run its course, so clear must not destroy it again.
    this.dialogue = undefined;
    const { event, field } = this;
    const { hpDamagePercent = 0, effects = [], effectDuration = 0, rewards, spawnEliteWave } = outcome;
    const maxHp = gameState.battleState?.playerMaxHp ?? 0;
    hurt(Math.ceil((maxHp * hpDamagePercent) / 100), "price");
    for (const effect of effects) field.effects.inflict(effect, effectDuration);
    if (spawnEliteWave) field.scene.enemySpawner.sendElites(ELITES);
    // A reward without a note returns undefined, which becomes an empty list and leaves no stray
    // separator.
    const notes = rewards
      .flatMap((reward) => this.give(reward) ?? [])
      .join(translate("realmEventResult.listSeparator"));
    field.conclude({ title: field.nameOf(event), lines: notes ? [description, notes] : [description] });
  }

  /** Hands it over. Stones, materials and skills are named in the summary; the outcome's own words tell the rest. */
  private give(reward: RealmEventReward): string | undefined {
    const { rewards } = this.field;
    if (reward.type === "lingshi")
      return translate("realmEventResult.noteLingshi", { amount: rewards.giveStones(reward.amount) });
    if (reward.type === "rare_material")
      return rewards.giveMaterial(reward, (amount) => translate("realmEventResult.noteMaterial", { amount }));
    // The reward is granted whatever its type; only the line about it is held back.
    const line = rewards.grant(reward);
    return reward.type === "skill_upgrade_chance" ? line : undefined;
  }

  /**
   * Covers both stages at which the event can be broken off: waiting for an answer, and telling
   * the story.
   */
  override clear(): void {
    this.answer.removeAll();
    this.dialogue?.destroy();
  }
}
