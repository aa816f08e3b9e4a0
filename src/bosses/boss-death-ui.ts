/*
 * Plays the end of a boss as a chain of timed phases laid over the battle. A death event starts
 * it; from then on each update adds the elapsed time to the current phase, draws the sheet and the
 * camera zoom, and moves on once the phase is over: slow motion, last words, the drops coming
 * home, then idle. The battle's speed, its freeze and the pick-up are asked for by events on the
 * bus, and whatever is switched on early in the chain is switched off again when the words end.
 */
import type { BattleScene } from "../battle/battle-scene";
import { LAYER } from "../combat/layers";
import { eventBus } from "../core/bus/event-bus";
import { GameEvents } from "../core/bus/game-events";
import { GameConfig } from "../core/config";
import { easeOutSoftly } from "../core/easing";
import { GameLogger } from "../core/logger";
import { getLogicalZoom, setLogicalZoom } from "../core/screen/density";
import { between } from "../effects/flicker";
import { ShapeLayer } from "../effects/shape-layer";
import { hapticService } from "../platform/haptic-service";
import { tintOf } from "../ui/sheet";
import type { BossDeathStart } from "./boss-events";
import { entriesOf } from "./dialogue-rules";
import { LastWords } from "./last-words";

const log = GameLogger.create("BossDeathUI");
const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;

type BossDeathPhase = "idle" | "slowMotion" | "freezeDialogue" | "resumeAbsorb";

const SLOW_MS = 800;
const SLOW_SPEED = 0.2;
const SILENCE_MS = 500;
const ABSORB_MS = 1500;
const DARKNESS = 0.7;
const ZOOM = 1.15;
/** How long the view takes to come near, and to go back. */
const NEAR_MS = 600;
const BACK_MS = 500;
const CLEAR_MS = 800;
const FLASH_MS = 400;
const MOTES = 25;
const MOTE_GAP_MS = 25;

/**
 * Half a cosine wave, clamped to 0 to 1 so that a time past the end stays at 1: 300 of 600 ms
 * gives 0.5.
 */
const easeInOut = (share: number): number => (1 - Math.cos(Math.min(1, Math.max(0, share)) * Math.PI)) / 2;

/**
 * The end of a boss: time slows, the field darkens, it says what was left to say, and everything it has dropped
 * comes home. It goes by the player's time, since it slows the battle's own.
 */
export class BossDeathUI {
  private readonly sheet: ShapeLayer;
  private phase: BossDeathPhase = "idle";
  private sinceMs = 0;
  private boss: BossDeathStart | undefined;
  private words: LastWords | undefined;
  private motes: readonly { dx: number; dy: number; size: number; life: number }[] = [];

  constructor(private readonly scene: BattleScene) {
    this.sheet = new ShapeLayer(scene, LAYER.BOSS_DEATH).setVisible(false);
    eventBus.on(GameEvents.BOSS_DEATH_START, this.onDeathStart);
  }

  get isPlaying(): boolean {
    return this.phase !== "idle";
  }

  /** Only the end itself is to be seen and heard: not yet what everything comes home with. */
  get isSpeaking(): boolean {
    return this.isPlaying && this.phase !== "resumeAbsorb";
  }

  /**
   * Each phase counts from its own zero; time that overshot the previous one is dropped.
   */
  private enter(phase: BossDeathPhase): void {
    log.info("死亡演出:", phase);
    this.phase = phase;
    this.sinceMs = 0;
  }

  /**
   * An arrow field, so that `destroy` can hand the bus the very function the constructor
   * registered. A second death during the show is ignored and leaves the running one untouched.
   */
  private readonly onDeathStart = (boss: BossDeathStart): void => {
    if (this.isPlaying) return;
    this.boss = boss;
    this.enter("slowMotion");
    this.sheet.setVisible(true);
    this.motes = Array.from({ length: MOTES }, () => {
      const angle = between(0, 2 * Math.PI);
      const way = between(60, 180);
      return {
        dx: Math.cos(angle) * way,
        dy: Math.sin(angle) * way,
        size: between(10, 26),
        life: between(500, 800),
      };
    });
    this.scene.shakeView(500, 0.03);
    hapticService.trigger("heavy");
    eventBus.emit(GameEvents.BOSS_SLOW_MOTION_START, { timeScale: SLOW_SPEED });
    eventBus.emit(GameEvents.BOSS_CLEAR_MINIONS);
  };

  update(elapsedMs: number): void {
    if (!this.isPlaying) return;
    this.sinceMs += elapsedMs;
    // Drawn before the phase can change, so the last frame of a phase still shows that phase.
    this.draw();
    const { sinceMs, phase, words } = this;
    if (phase === "slowMotion") {
      if (sinceMs >= SLOW_MS) this.freeze();
    } else if (phase === "freezeDialogue") {
      words?.update(elapsedMs);
      // With words on screen they alone decide when to go on; without them, SILENCE_MS keeps the
      // pause from ending at once.
      if (words ? words.isOver : sinceMs >= SILENCE_MS) this.resume();
    } else if (sinceMs >= ABSORB_MS) this.complete();
  }

  private freeze(): void {
    this.enter("freezeDialogue");
    eventBus.emit(GameEvents.BOSS_FREEZE_GAME, { freeze: true });
    const { bossName, nearDeathDialogue = [], epilogue } = this.boss ?? {};
    const speaker = bossName || "???";
    const { lastWord } = this.scene.immortalSystem;
    const own = entriesOf({ speaker, lines: nearDeathDialogue, isImmortal: false });
    const lines = [
      // Whoever has helped to fell it sees it fall. What follows belongs to the boss.
      ...(lastWord ? [lastWord] : []),
      ...own.map(({ line }) => ({ speaker, line })),
      // In nobody's voice.
      ...(epilogue ? [{ speaker: "", line: epilogue }] : []),
    ];
    // With nothing to say, `words` stays undefined, and `update` then waits out the silence
    // instead.
    if (lines.length > 0) this.words = new LastWords(this.scene, lines);
  }

  private resume(): void {
    this.enter("resumeAbsorb");
    this.closeWords();
    // Lifts both the freeze and the slow motion before the drops are called home.
    eventBus.emit(GameEvents.BOSS_FREEZE_GAME, { freeze: false });
    eventBus.emit(GameEvents.BOSS_SLOW_MOTION_END);
    eventBus.emit(GameEvents.BOSS_START_FORCE_ABSORB);
  }

  private complete(): void {
    this.enter("idle");
    this.boss = undefined;
    this.sheet.clear().setVisible(false);
    // Sent last, when the phase is already idle, so whoever listens finds `isPlaying` false and a
    // new death can start.
    eventBus.emit(GameEvents.BOSS_DEATH_COMPLETE);
  }

  private draw(): void {
    const { sheet, phase, sinceMs, scene } = this;
    const isLeaving = phase === "resumeAbsorb";
    const near = phase === "slowMotion" ? easeInOut(sinceMs / NEAR_MS) : 1;
    // Reads back how near the view is at this moment, from 0 at zoom 1 to 1 at full zoom: 1.075
    // gives 0.5.
    const before = (getLogicalZoom(scene.cameras.main) - 1) / (ZOOM - 1);
    // On the way out the smaller value wins, so a view that is already further back is never
    // pulled near again.
    const closeness = isLeaving ? Math.min(before, 1 - easeInOut(sinceMs / BACK_MS)) : near;
    const darkness = isLeaving ? Math.max(0, 1 - sinceMs / CLEAR_MS) : Math.min(1, near);
    setLogicalZoom(scene.cameras.main, 1 + (ZOOM - 1) * closeness);

    sheet.clear();
    sheet.shade(-20, -20, WIDTH + 40, HEIGHT + 40, tintOf(0x000000, DARKNESS * darkness));
    if (phase !== "slowMotion") return;
    this.drawMotes();
    // Fades evenly: 0.8 opaque at the start, 0.4 after 200 ms, gone after 400 ms.
    const flash = Math.max(0, 1 - sinceMs / FLASH_MS);
    sheet.shade(-20, -20, WIDTH + 40, HEIGHT + 40, tintOf(0xffffff, 0.8 * flash));
  }

  /** The boss's light flies apart. */
  private drawMotes(): void {
    this.motes.forEach(({ dx, dy, size, life }, index) => {
      // Each mote starts 25 ms after the one before. Number 10 sets out at 250 ms, and with a life
      // of 500 ms it is halfway at 500 ms. Below 0 it hasn't started, above 1 it has burnt out.
      const share = (this.sinceMs - index * MOTE_GAP_MS) / life;
      if (share < 0 || share > 1) return;
      const eased = easeOutSoftly(share);
      const [x, y] = [WIDTH / 2 + dx * eased, HEIGHT / 2 + dy * eased];
      this.sheet.stamp("glow", x, y, 3 * size * (1 - 0.7 * share), 0xa855f7, 0.5 * (1 - share));
      this.sheet.stamp("dot", x, y, size * (1 - 0.7 * share), 0xeeddee, 0.9 * (1 - share));
    });
  }

  /**
   * Clearing the field matters as much as destroying the box: finished words left here would end
   * the next boss's silence at once.
   */
  private closeWords(): void {
    this.words?.destroy();
    this.words = undefined;
  }

  destroy(): void {
    eventBus.off(GameEvents.BOSS_DEATH_START, this.onDeathStart);
    this.closeWords();
    // Torn down in the middle of the show, the camera would otherwise keep its nearer zoom, since
    // no further `draw` brings it back.
    if (this.isPlaying && getLogicalZoom(this.scene.cameras.main) !== 1)
      setLogicalZoom(this.scene.cameras.main, 1);
    this.phase = "idle";
    this.sheet.destroy();
  }
}
