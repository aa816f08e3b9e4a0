/*
 * Joins the rules of a duel to what the player sees of it. In each frame the rounds are moved on
 * with the hero's position, and the incense, the hint and the arrow then follow their state. The
 * rounds answer through the DuelShow methods when a round turns, begins or ends and when the duel
 * is over. Rounds and display share one BossWeaknessSystem, whose current trial decides what is
 * drawn on the field. Nothing starts before the lesson is completed, and the fall of the demon
 * ends it all.
 */
import { tutorialSystem } from "../../account/tutorial/tutorial-system";
import { HeroArrow, isOnScreen } from "../../combat/hero-arrow";
import { LAYER } from "../../combat/layers";
import type { NoticeKind } from "../../combat/words/notice-catalogue";
import { getLocale, translate, type UiKey } from "../../core/locale";
import { colorToHex } from "../../core/screen/theme";
import { gameManager } from "../../core/state/game-manager";
import { findImmortal } from "../../immortals/immortal-catalogue";
import type { BossEnemy } from "../boss-enemy";
import type { DuelConfig, DuelSettings } from "../boss-types";
import { BossWeaknessSystem, type RoundResult } from "./boss-weakness-system";
import { type DuelGrade, DuelRounds, type DuelShow, INCENSE_DEFAULTS } from "./duel-rounds";
import { IncenseTimerUI } from "./incense-timer-ui";
import { WeaknessHintUI } from "./weakness-hint-ui";
import { drawWeaknessMark, signOf } from "./weakness-marks";
import type { WeaknessTrial } from "./weakness-trial";

const LESSON = "duel_tutorial";
const LESSON_DELAY_MS = 500;
/** Until the first round: a moment less for whoever has just been reading. */
const FIRST_ROUND_MS = { KNOWN: 1000, TAUGHT: 500 };
const GOLD = 0xffd700;
const ARROW_DISTANCE = 72;

/**
 * The notice and words announce a round when it ends. Sign and colour come back in the row of
 * marks at the end of the duel.
 */
interface Verdict {
  readonly notice: NoticeKind;
  readonly title: UiKey;
  readonly text: UiKey;
  readonly sign: string;
  readonly color: number;
}

/**
 * A record over all results, so a new kind of result doesn't compile until it has its verdict
 * here.
 */
const VERDICTS: Readonly<Record<RoundResult, Verdict>> = {
  hit: { notice: "duelHit", title: "weakness.hit", text: "weakness.doubleDamage", sign: "✓", color: GOLD },
  trapped: {
    notice: "duelTrapped",
    title: "weakness.trapped",
    text: "weakness.bossHeals",
    sign: "✗",
    color: 0xff4444,
  },
  dodged: {
    notice: "duelDodged",
    title: "weakness.exposed",
    text: "weakness.noFall",
    sign: "○",
    color: 0x4ade80,
  },
  missed: {
    notice: "duelMissed",
    title: "weakness.missed",
    text: "weakness.missedWeakness",
    sign: "−",
    color: 0x888888,
  },
};

const GRADES: Readonly<Record<DuelGrade, { readonly notice: NoticeKind; readonly word: UiKey }>> = {
  S: { notice: "duelS", word: "weakness.gradeS" },
  A: { notice: "duelA", word: "weakness.gradeA" },
  B: { notice: "duelB", word: "weakness.gradeB" },
  C: { notice: "duelC", word: "weakness.gradeC" },
};

/** A duel in rounds, as long as a stick of incense burns. In each the demon names a weakness, and it may lie. */
export class IncenseDuel implements DuelShow {
  private readonly weaknesses: BossWeaknessSystem;
  private readonly rounds: DuelRounds;
  private readonly incense: IncenseTimerUI;
  private readonly hint: WeaknessHintUI;
  private readonly arrow: HeroArrow;
  private untilLessonMs = LESSON_DELAY_MS;
  /**
   * Age of the running round's mark, by which it pulses and turns. It grows with the field's
   * updates, not with those of this class.
   */
  private roundMs = 0;
  /**
   * Keeps the farewell to a single time, since update() goes on calling end() in each frame after
   * the demon's fall.
   */
  private isOver = false;

  constructor(
    private readonly boss: BossEnemy,
    settings: DuelSettings,
  ) {
    // Spread last, the demon's own settings win over the defaults.
    const config: DuelConfig = { ...INCENSE_DEFAULTS, ...settings };
    const { scene } = boss;
    const master = findImmortal(gameManager.playerData.firstImmortalId ?? "");
    // Asked once here for the length of the first wait. isTaught() asks again in each frame,
    // because the lesson may be completed in between.
    const isKnown = tutorialSystem.isCompleted(LESSON);
    // If no master is found, the player meets the sword's weaknesses.
    this.weaknesses = new BossWeaknessSystem(master?.class ?? "sword", config.roundCount);
    // The rounds get this object before the incense and the hint exist, so they may call the show
    // only from their updates, not while they are being constructed.
    this.rounds = new DuelRounds(
      boss,
      config,
      this.weaknesses,
      this,
      isKnown ? FIRST_ROUND_MS.KNOWN : FIRST_ROUND_MS.TAUGHT,
    );
    this.incense = new IncenseTimerUI(scene, config);
    this.hint = new WeaknessHintUI(scene);
    this.arrow = new HeroArrow(scene, GOLD, LAYER.HUD);
    boss.field.add({
      update: (elapsedMs) => {
        this.roundMs += elapsedMs;
        return true;
      },
      draw: (sheets, x, y) => {
        // Read anew for each drawing, since the trial changes from round to round and may be
        // absent.
        const { trial } = this.weaknesses;
        if (trial) drawWeaknessMark(sheets, x, y, boss, trial, this.roundMs);
      },
    });
  }

  /** In each frame of running battle. */
  update(elapsedMs: number): void {
    const { boss, rounds, weaknesses } = this;
    if (!boss.isAlive) {
      this.end();
      return;
    }
    // Until then neither rounds nor incense move, so the time spent reading costs nothing.
    if (!this.isTaught(elapsedMs)) return;
    const { worldX: x, worldY: y } = boss.scene.player;
    // The rounds go first: the incense, the hint and the arrow below read the state they have just
    // reached.
    rounds.update(elapsedMs, { x, y });
    this.incense.update(elapsedMs, rounds.burntMs);
    // Nobody could get behind a demon that turns round to them.
    boss.view.looksAhead = weaknesses.trial?.type === "approach_from_behind";
    // Without a trial nothing is passed on, so the panel fades out with its last words.
    if (weaknesses.trial) this.hint.updateProgress(weaknesses.progress);
    this.showWay(weaknesses.trial, x, y);
  }

  /** An arrow to what the round asks for, as long as that lies outside the screen. */
  private showWay(trial: WeaknessTrial | undefined, x: number, y: number): void {
    // The offset from the hero. A trial without a place gives (0, 0), the hero's own spot, so
    // there is no way to show.
    const [dx, dy] = trial?.isPlaced ? [trial.place.x - x, trial.place.y - y] : [0, 0];
    if (!trial || trial.isDone || isOnScreen(dx, dy)) this.arrow.hide();
    else
      this.arrow.point(Math.atan2(dy, dx), ARROW_DISTANCE, {
        far: Math.hypot(dx, dy),
        ...signOf(this.boss.scene, trial.type),
      });
  }

  /** The incense isn't lit before the player knows what it is for. Whoever skips the lesson knows enough. */
  private isTaught(elapsedMs: number): boolean {
    if (tutorialSystem.isCompleted(LESSON)) return true;
    // Runs on below zero, so if another lesson is running when the delay is over, this one is
    // tried again in each frame until it can start. In frames of 16 ms the delay is over at the
    // 32nd, after 512 ms.
    this.untilLessonMs -= elapsedMs;
    if (this.untilLessonMs <= 0 && !tutorialSystem.isRunning()) tutorialSystem.startSequence(LESSON);
    // False even in the frame that starts the lesson. Only its completion, seen by the first line,
    // lets the duel go on.
    return false;
  }

  turnIncense(round: number): void {
    this.incense.turnTo(round);
    this.boss.scene.shakeView(100, 0.003);
    this.boss.effects.veil(0x000000, 0.3, 200);
  }

  beginRound(action: string): void {
    // At age 0 the pulse of a mark is at its strongest, so each new one appears in full.
    this.roundMs = 0;
    this.hint.showHint(action);
  }

  /**
   * The streak already counts the round that has just ended. From the second hit in a row on, the
   * streak's notice and text replace those of a single hit, while the title stays.
   */
  endRound(result: RoundResult, hitStreak: number): void {
    const { boss } = this;
    const { notice, title, text, color } = VERDICTS[result];
    this.hint.hideHint();
    const mark = getLocale() === "en" ? "!" : "！";
    // One mark less than the streak and at most three: a streak of 3 gives two, 4 and 5 give
    // three.
    const cheer = hitStreak > 2 ? mark.repeat(Math.min(3, hitStreak - 1)) : "";
    boss.scene.words.announce(hitStreak > 1 ? "duelStreak" : notice, {
      title: translate(title),
      text: hitStreak > 1 ? translate("weakness.streak", { count: hitStreak }) + cheer : translate(text),
      // Over a fallen demon no round matters any more.
      isTrue: () => boss.isAlive,
    });
    if (result === "trapped") boss.effects.veil(color, 0.25, 1200, 2);
    // Bursts and shaking are for hits alone.
    if (result !== "hit") return;
    this.cheer(color);
    boss.scene.shakeView(200, 0.008);
    // From the third hit in a row on, a second burst and a harder shake come on top: 0.016 at a
    // streak of 3, 0.02 at 5.
    if (hitStreak < 3) return;
    this.cheer(color);
    boss.scene.shakeView(300, 0.01 + 0.002 * hitStreak);
  }

  /**
   * The results come in the order of the rounds, and each becomes one mark. The burnt-out incense
   * stays on the screen until the demon falls.
   */
  endDuel(results: readonly RoundResult[], grade: DuelGrade): void {
    const { notice, word } = GRADES[grade];
    const { scene } = this.boss;
    scene.words.announce(notice, {
      title: translate("weakness.duelComplete"),
      text: `${grade} · ${translate(word)}`,
      marks: results.map((result) => {
        const { sign, color } = VERDICTS[result];
        return { sign, color: colorToHex(color) };
      }),
    });
    if (grade === "S") this.cheer(GOLD);
  }

  private cheer(color: number): void {
    const { effects, worldX, worldY } = this.boss;
    effects.particleBurst(worldX, worldY, { count: 24, colors: [color, 0xffffff], scaleStart: 2.5 });
    effects.rayBurst(worldX, worldY, { glowColor: color });
  }

  /**
   * Only fades things out. The objects live on until destroy().
   */
  private end(): void {
    if (this.isOver) return;
    this.isOver = true;
    this.incense.hide();
    this.hint.hideHint();
    this.arrow.hide();
  }

  destroy(): void {
    this.incense.destroy();
    this.hint.destroy();
    this.arrow.destroy();
  }
}
