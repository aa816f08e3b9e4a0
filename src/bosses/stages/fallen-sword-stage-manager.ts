/*
 * Scatters echoes around the boss after two of his skills and makes them burst on a steady beat,
 * or all together after a third skill. The player can take an echo for spirit before that. A deed
 * on the boss's field drives it: its update counts down to the next burst, and its draw marks the
 * circles that are about to hurt. Phase 3 swaps the mood, which makes the beat faster and the
 * damage higher.
 */
import { placeAround } from "../../combat/field";
import { GameEvents } from "../../core/bus/game-events";
import { translate } from "../../core/locale";
import { gameState } from "../../core/state/game-state";
import type { BossEnemy } from "../boss-enemy";
import type { BossSkillId } from "../boss-types";
import type { BossSheets } from "../field/boss-field";
import { drawDangerCircle, getTelegraphColors } from "../field/danger-marks";
import { hitTestShape } from "../field/hit-shape-rules";
import { openArcs } from "../field/open-arcs";
import { BossStageManager } from "./stage-manager";
import { SwordEcho } from "./sword-echo";

const MOST_ECHOES = 5;
/** From the master's place. */
const DISTANCE = { NEAREST: 80, FARTHEST: 260 };
const SPIRIT = 3;
const BURST_RADIUS = 110;
/** Between two bursts, and how much of the master's own damage they do. */
const CALM = { BEAT_MS: 6000, DAMAGE: 0.4, WORDS: 0x88ffdd };
const ENRAGED = { BEAT_MS: 3000, DAMAGE: 0.6, WORDS: 0xff5566 };
/** So long their reach is shown before. An echo that came later isn't part of it yet. */
const NOTICE_MS = 1500;
const COLORS = getTelegraphColors("aoe_drop");

/** How many echoes an art leaves. */
const ECHOES: Readonly<Partial<Record<BossSkillId, number>>> = {
  fallen_thousand_swords: 3,
  fallen_sword_dance: 2,
};
const UNLEASHING: BossSkillId = "fallen_sword_chaos";

/**
 * Both the marks and the hit test are built from this, so the circle that is shown is the one that
 * hurts.
 */
const reachOf = ({ worldX: x, worldY: y }: SwordEcho) =>
  ({ kind: "circle", x, y, radius: BURST_RADIUS }) as const;

/** What the sword master's great arts leave behind gives spirit to whoever dares to take it, and bursts otherwise. */
export class FallenSwordStageManager extends BossStageManager {
  private echoes: readonly SwordEcho[] = [];
  /**
   * Compared by identity with ENRAGED, so it has to be one of the two constants and never a copy.
   */
  private mood = CALM;
  private untilBurstMs = CALM.BEAT_MS;

  constructor(boss: BossEnemy) {
    super(boss);
    boss.field.add({
      update: (elapsedMs) => this.beat(elapsedMs),
      draw: (...args) => this.drawThreat(...args),
    });
    this.listeners.on(GameEvents.BOSS_SKILL_CAST, ({ skillId }) => {
      // Takes even the echoes too young for the beat, since drawThreat() marks all that live while
      // this skill is announced.
      if (skillId === UNLEASHING) this.burst(this.live);
      else this.spawnEcho(ECHOES[skillId] ?? 0);
    });
    this.listeners.on(GameEvents.BOSS_PHASE_CHANGE, ({ newPhase }) => {
      if (newPhase === 3) this.enterEnraged();
    });
  }

  private get live(): readonly SwordEcho[] {
    return this.echoes.filter(({ isSpent }) => !isSpent);
  }

  private spawnEcho(count: number): void {
    // Spent ones go first, so that they don't count towards the limit. With 4 alive, an art that
    // leaves 3 adds just 1; any other skill comes with 0 and only tidies the list.
    this.echoes = this.live;
    const master = { x: this.boss.worldX, y: this.boss.worldY };
    for (let k = 0; k < count && this.echoes.length < MOST_ECHOES; k++) {
      const { x, y } = placeAround(master, DISTANCE.NEAREST, DISTANCE.FARTHEST);
      const echo = new SwordEcho(this.boss, x, y, (absorbed) => this.giveSpirit(absorbed));
      if (this.mood === ENRAGED) echo.setEnraged();
      this.echoes = [...this.echoes, this.boss.field.add(echo)];
    }
  }

  private giveSpirit(echo: SwordEcho): void {
    const battle = gameState.battleState;
    if (battle) gameState.updatePlayerSpirit(battle.playerSpirit + SPIRIT);
    this.scene.words.announce("echoAbsorbed", {
      title: translate("boss.stage.sword_echo_absorbed"),
      at: echo,
    });
  }

  private enterEnraged(): void {
    this.mood = ENRAGED;
    // The countdown starts over at the shorter beat, however near the next burst was: with 200 ms
    // to go it is set back to 3000, so the new beat gets its whole notice.
    this.untilBurstMs = ENRAGED.BEAT_MS;
    for (const echo of this.live) echo.setEnraged();
  }

  private beat(elapsedMs: number): boolean {
    this.untilBurstMs -= elapsedMs;
    if (this.untilBurstMs <= 0) {
      this.burst(this.seenAfter(0));
      // Added and not set, so the overshoot isn't lost: 10 ms left and a frame of 16 give -6, and
      // the next burst is due in 5994. The countdown also runs on while no echo is there.
      this.untilBurstMs += this.mood.BEAT_MS;
    }
    return true;
  }

  /** Those whose reach will have been shown long enough by then. */
  private seenAfter(ms: number): readonly SwordEcho[] {
    // With 600 ms to go, an echo aged 1000 will be 1600 and takes part; one aged 800 will be only
    // 1400 and waits for the next beat. With 0 it picks those that burst right now.
    return this.live.filter(({ ageMs }) => ageMs + ms >= NOTICE_MS);
  }

  private burst(echoes: readonly SwordEcho[]): void {
    if (echoes.length === 0) return;
    const { boss, mood, scene } = this;
    scene.words.announce("echoBurst", {
      title: translate("boss.stage.sword_echo_burst"),
      color: mood.WORDS,
    });
    for (const echo of echoes) echo.burst(BURST_RADIUS);
    const { worldX, worldY } = scene.player;
    // One hit at most, however many circles the player stands in. The damage is rounded down: 0.4
    // of 33 gives 13.
    if (echoes.some((echo) => hitTestShape(worldX, worldY, reachOf(echo))))
      boss.dealDamageToPlayer(Math.floor(mood.DAMAGE * boss.damage), "sword_echo_burst");
  }

  private drawThreat(sheets: BossSheets, x: number, y: number): void {
    const { announced } = this.boss;
    // Either their own time is near, or the master is about to unleash them all: whichever comes first.
    const unleashed = announced?.skill.id === UNLEASHING ? announced : undefined;
    // Negative until the last 1500 ms before the beat, so nothing is shown for it earlier. With
    // 500 ms to go it is 1000, a progress of about 0.67.
    const ageMs = NOTICE_MS - this.untilBurstMs;
    const beat = { ageMs, progress: ageMs / NOTICE_MS };
    // The one further along counts as the one that comes first: at 0.67 the beat wins over a skill
    // that stands at 0.4. Without such a skill any progress above 0 will do.
    const isBeatNext = ageMs > 0 && beat.progress >= (unleashed?.progress ?? 0);
    if (!unleashed && !isBeatNext) return;
    const time = unleashed && !isBeatNext ? unleashed : beat;
    // Mapped once into a list, as reachOf() makes a new object on each call and the comparison
    // below tells a circle from the others by identity.
    const reaches = (isBeatNext ? this.seenAfter(this.untilBurstMs) : this.live).map(reachOf);
    for (const reach of reaches) {
      const edge = openArcs(
        reach,
        reaches.filter((other) => other !== reach),
      );
      drawDangerCircle(sheets, x + reach.x, y + reach.y, reach.radius, COLORS, time, edge);
    }
  }
}
