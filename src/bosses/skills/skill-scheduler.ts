import { foreseeLoss } from "../../combat/health";
import type { Notice } from "../../combat/words/notice";
import { eventBus } from "../../core/bus/event-bus";
import { GameEvents } from "../../core/bus/game-events";
import { translate, type UiKey } from "../../core/locale";
import { random } from "../../core/random";
import type { BossEnemy } from "../boss-enemy";
import { isInSight } from "../boss-rules";
import type { BossSkill } from "../boss-types";
import { nameOfBlow, shortNameOf } from "./blow-names";
import { castSkill } from "./boss-routines";
import { adviceBefore, bringsBoss, chooseSkill, isMarkedLater, isWorthAdvice } from "./skill-rules";
import { SkillWarning } from "./skill-warning";

/** No skill comes while the player still reads the card of the boss's coming. */
const FIRST_COOLDOWN_MS = 5000;
/** So long after the warning nothing else is asked for, if the marks have come only then. */
const ADVICE_STAYS_MS = 2600;
/** Whoever has got out of a great blow's way isn't held up: they only need a glance at what was new. */
const GLANCE_MS = 1400;
const EXHAUSTION = { DELAY_MS: 500, DURATION_MS: 3000 };

const isFelt = (skill: BossSkill): boolean => isWorthAdvice(skill, foreseeLoss(skill.damage, "bossSkill"));

/** Chooses a boss's skills, one at a time, and announces each before it strikes. */
export class SkillScheduler {
  private readonly cooldowns = new Map<string, number>();
  private caption: Notice | undefined;
  private warning: SkillWarning | undefined;
  /** What the player has been told to do isn't over yet: nobody can follow two orders. */
  private isUnfolding = false;

  constructor(private readonly boss: BossEnemy) {
    for (const { id } of boss.config.skills) this.cooldowns.set(id, FIRST_COOLDOWN_MS);
  }

  get isWarning(): boolean {
    return this.warning !== undefined;
  }

  /** The skill that is on its way. */
  get announced(): SkillWarning | undefined {
    return this.warning;
  }

  /** The player is told how to get out of the way. */
  get isAdvising(): boolean {
    return this.caption?.isBlow === true;
  }

  coolDown(elapsedMs: number): void {
    for (const [id, left] of this.cooldowns) if (left > 0) this.cooldowns.set(id, left - elapsedMs);
  }

  tryUseSkill(playerX: number, playerY: number): void {
    if (this.warning || this.isUnfolding) return;
    const { boss, cooldowns } = this;
    const skill = chooseSkill(
      boss.config.skills,
      boss.phase,
      (skill) => (cooldowns.get(skill.id) ?? 0) <= 0 && (boss.hasAppeared || bringsBoss(skill)),
      random,
    );
    if (skill) this.announce(skill, playerX, playerY);
  }

  private announce(skill: BossSkill, playerX: number, playerY: number): void {
    const { boss } = this;
    const warning = new SkillWarning(boss, skill, playerX, playerY);
    this.warning = warning;
    const isSeen = isInSight(boss.worldX - playerX, boss.worldY - playerY);
    // Nobody is told to leave a ring that they aren't in.
    const isAdvised = isFelt(skill) && (isSeen || skill.warningShape !== "area");
    const advice = isAdvised ? adviceBefore(skill) : undefined;
    // What was called off isn't on its way any more.
    this.tell(skill, advice, () => warning.isOver || warning === this.warning);
  }

  /** Its name, and what to do about it right now. Nobody reads in such a fight what asks for nothing. */
  private tell(skill: BossSkill, advice: UiKey | undefined, isTrue = () => true): void {
    const { boss } = this;
    const { words } = boss.scene;
    words.withdraw(this.caption);
    this.caption =
      advice &&
      words.announce("bossSkill", {
        title: shortNameOf(skill),
        text: translate(advice),
        isTrue: () => boss.isAlive && isTrue(),
      });
  }

  updateWarning(elapsedMs: number, playerX: number, playerY: number): void {
    const { warning } = this;
    if (!warning) return;
    warning.update(elapsedMs, playerX, playerY);
    if (warning.isOver) this.fire(warning, playerX, playerY);
  }

  private fire({ skill, isDodged, aim }: SkillWarning, playerX: number, playerY: number): void {
    const { boss } = this;
    this.endWarning();
    this.isUnfolding = isMarkedLater(skill);
    if (this.isUnfolding)
      boss.field.after(ADVICE_STAYS_MS, () => {
        this.isUnfolding = false;
      });
    if (isFelt(skill) && adviceBefore(skill) !== skill.advice) this.tell(skill, skill.advice);
    // Its name and what to do stand as long as its marks.
    const { caption } = this;
    const { skills } = boss.config;
    const least = !this.isUnfolding ? 1 : skill.isExhausting ? GLANCE_MS : ADVICE_STAYS_MS;
    boss.field.after(
      least,
      () => caption?.close(),
      () => !boss.field.isMarked((blow) => nameOfBlow(blow, skills) === shortNameOf(skill)),
    );
    if (isDodged)
      eventBus.emit(GameEvents.PERFECT_DODGE, { bossId: boss.id, skillId: skill.id, playerX, playerY });
    castSkill(boss, skill, aim.x, aim.y);
    this.cooldowns.set(skill.id, skill.cooldown);
    this.announceCast(skill);
    if (skill.isExhausting)
      boss.field.after(EXHAUSTION.DELAY_MS, () => boss.enterVulnerableState(EXHAUSTION.DURATION_MS));
  }

  private announceCast({ id, name }: BossSkill): void {
    eventBus.emit(GameEvents.BOSS_SKILL_CAST, { bossId: this.boss.id, skillId: id, skillName: name });
  }

  /** What was on its way is lost, as if it had been cast. */
  interrupt(): void {
    const { warning } = this;
    if (warning) this.cooldowns.set(warning.skill.id, warning.skill.cooldown);
    this.cancel();
  }

  /** The warning goes without a blow. */
  cancel(): void {
    this.endWarning();
    this.caption?.close();
  }

  private endWarning(): void {
    this.warning?.remove();
    this.warning = undefined;
  }

  destroy(): void {
    this.cancel();
  }
}
