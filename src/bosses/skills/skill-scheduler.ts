/*
 * Takes a boss from a ready skill through a warning to the blow. tryUseSkill draws a skill and
 * opens its warning, updateWarning ages it, and once it is over, fire removes it, casts the skill
 * and starts the cooldown. The warning field is the lock: as long as it is set, no further skill
 * is drawn. Cooldowns run apart from it, through coolDown.
 */
import { eventBus } from "../../core/bus/event-bus";
import { GameEvents } from "../../core/bus/game-events";
import { translate } from "../../core/locale";
import { random } from "../../core/random";
import type { BossEnemy } from "../boss-enemy";
import type { BossSkill } from "../boss-types";
import { castSkill } from "./boss-routines";
import { chooseSkill, isInside } from "./skill-rules";
import { SkillWarningState } from "./skill-warning";

/** No skill comes while the player still reads the card of the boss's coming. */
const FIRST_COOLDOWN_MS = 5000;
const EXHAUSTION = { DELAY_MS: 500, DURATION_MS: 3000 };

/** Chooses a boss's skills, one at a time, and announces each before it strikes. */
export class SkillScheduler {
  private readonly cooldowns = new Map<string, number>();
  private warning: SkillWarningState | undefined;

  constructor(private readonly boss: BossEnemy) {
    for (const { id } of boss.config.skills) this.cooldowns.set(id, FIRST_COOLDOWN_MS);
  }

  get isWarning(): boolean {
    return this.warning !== undefined;
  }

  /** The skill that is on its way. */
  get announced(): SkillWarningState | undefined {
    return this.warning;
  }

  coolDown(elapsedMs: number): void {
    // May end a little below zero, such as 10 - 16 = -6, which is why a skill counts as ready at
    // <= 0.
    for (const [id, left] of this.cooldowns) if (left > 0) this.cooldowns.set(id, left - elapsedMs);
  }

  tryUseSkill(playerX: number, playerY: number): void {
    if (this.warning) return;
    const { boss, cooldowns } = this;
    const skill = chooseSkill(
      boss.config.skills,
      boss.phase,
      ({ id }) => (cooldowns.get(id) ?? 0) <= 0,
      random,
    );
    // Without a ready skill in this phase nothing changes, and the next call tries again.
    if (skill) this.announce(skill, playerX, playerY);
  }

  private announce(skill: BossSkill, playerX: number, playerY: number): void {
    const { boss } = this;
    const warning = new SkillWarningState(boss, skill, playerX, playerY);
    this.warning = warning;
    boss.scene.words.announce("bossSkill", {
      title: skill.name,
      text: translate("battle.dodge"),
      // Compares the object, not the skill, so the words of an old warning don't hold for a later
      // one of the same skill.
      isTrue: () => warning === this.warning,
    });
  }

  updateWarning(elapsedMs: number, playerX: number, playerY: number): void {
    const { warning } = this;
    if (!warning) return;
    warning.update(elapsedMs, playerX, playerY);
    if (warning.isOver) this.fire(warning, playerX, playerY);
  }

  /**
   * zones is a getter and is read here once, before the cast can move the boss, so the dodge is
   * judged by the boss's place at the end of the warning.
   */
  private fire({ skill, zones, wasInDanger }: SkillWarningState, playerX: number, playerY: number): void {
    const { boss } = this;
    this.cancel();
    // Whoever never stood in a zone gets no dodge, and a "screen" skill has no zones at all.
    if (wasInDanger && !isInside(zones, playerX, playerY))
      eventBus.emit(GameEvents.PERFECT_DODGE, { bossId: boss.id, skillId: skill.id, playerX, playerY });
    castSkill(boss, skill, playerX, playerY);
    // Counts from the blow. A cancelled warning doesn't get here, so its skill stays ready.
    this.cooldowns.set(skill.id, skill.cooldown);
    this.announceCast(skill);
    if (skill.isExhausting)
      boss.field.after(EXHAUSTION.DELAY_MS, () => boss.enterVulnerableState(EXHAUSTION.DURATION_MS));
  }

  private announceCast({ id, name }: BossSkill): void {
    eventBus.emit(GameEvents.BOSS_SKILL_CAST, { bossId: this.boss.id, skillId: id, skillName: name });
  }

  /** The warning goes without a blow. */
  cancel(): void {
    this.warning?.remove();
    this.warning = undefined;
  }

  destroy(): void {
    this.cancel();
  }
}
