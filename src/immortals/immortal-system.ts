/*
 * Leads the immortal through a battle, from the call at the remains to its words over the fallen
 * boss. `startSummon` chooses it and makes its rite, voice and choice of lines; `update` then
 * drives the rite until it's complete, and after that the timers for chatter, hints and reactions.
 * Events of the battle and direct calls bring further lines, which are dropped unless the immortal
 * is active. `initContextualDialogues` has to be called before kills and close calls can have an
 * effect.
 */
import type { BattleScene } from "../battle/battle-scene";
import { raiseMaxHp } from "../combat/health";
import { eventBus } from "../core/bus/event-bus";
import { GameEvents } from "../core/bus/game-events";
import { GameConfig, type RealmId } from "../core/config";
import { GameLogger } from "../core/logger";
import { chance } from "../core/random";
import { gameManager } from "../core/state/game-manager";
import { gameState } from "../core/state/game-state";
import { BattleReactions } from "./battle-reactions";
import { CompanionVoice } from "./companion-voice";
import { findImmortal, type ImmortalDefinition, STARTER_IDS } from "./immortal-catalogue";
import { type DialogueKey, immortalLines } from "./immortal-words";
import { lastWishSystem } from "./last-wish-system";
import { LineChoice } from "./line-choice";
import { pickRandomImmortal } from "./random-immortal";
import { getShownName } from "./shown-name";
import { SummonRite } from "./summon-rite";

const log = GameLogger.create("ImmortalSystem");
const SUMMON_DURATION = GameConfig.SUMMON.SHIELD_DURATION;
/**
 * A roll every 8 seconds that succeeds three times in ten: a line about every 27 seconds.
 */
const DIALOGUE = { INTERVAL_MS: 8000, CHANCE: 0.3 };
const MISSION_HINT_INTERVAL_MS = 60_000;

/** The dead master who is called at the remains and then fights along. */
export class ImmortalSystem {
  private immortal: ImmortalDefinition | null = null;
  /**
   * `startSummon` leads to summoning and `completeSummon` to active. Nothing here leads back to
   * inactive.
   */
  private state: "inactive" | "summoning" | "active" = "inactive";
  private progress = 0;
  private dialogueMs = 0;
  private hintMs = 0;
  /**
   * There while the rite is under way, and let go once it's complete.
   */
  private rite: SummonRite | undefined;
  private voice: CompanionVoice | undefined;
  private choice: LineChoice | undefined;
  private reactions: BattleReactions | undefined;
  /**
   * Words kept for the boss's death scene instead of being said at once.
   */
  private epitaph: string | undefined;

  constructor(private readonly scene: BattleScene) {
    // The handlers are arrow functions kept in fields, so `destroy` can hand the very same ones to
    // `off`.
    eventBus.on(GameEvents.SPIRIT_EMPTY, this.onSpiritEmpty);
    eventBus.on(GameEvents.PLAYER_LEVEL_UP, this.onLevelUp);
    eventBus.on(GameEvents.BOSS_SPAWN, this.onBossSpawn);
  }

  /** Somebody known by name answers if called so; otherwise whoever lies in this realm. */
  startSummon(realm: RealmId, immortalId?: string): void {
    // A name that is found wins over the realm; an unknown or absent one falls back to a random
    // choice.
    const called = findImmortal(immortalId);
    const immortal = called ?? pickRandomImmortal(realm);
    if (!immortal) {
      log.warn("沒有可用的仙人:", realm);
      // Nothing has been changed yet, so `update` stays idle if no summoning came before.
      return;
    }
    const { id } = immortal;
    this.immortal = immortal;
    this.state = "summoning";
    this.progress = 0;
    this.rite = new SummonRite(this.scene, immortal);
    this.voice = new CompanionVoice(this.scene, immortal);
    this.choice = new LineChoice(id);

    // The special greeting needs two things: no first summoning on record, and lines written for
    // it. Otherwise the usual one is said.
    const isFirst =
      !lastWishSystem.getStats(id)?.firstSummoned && immortalLines(id, "summonFirst").length > 0;
    this.say(this.choice.choose(isFirst ? "summonFirst" : "summon"));
    if (realm === "fanren") rememberFirst(id);
    // Sent when state, voice and rite are in place, so a listener that asks for the current
    // immortal gets this one.
    eventBus.emit(GameEvents.IMMORTAL_SUMMON, id);
  }

  update(elapsedMs: number): void {
    if (this.state === "summoning") this.summon(elapsedMs);
    else if (this.state === "active") this.accompany(elapsedMs);
  }

  private summon(elapsedMs: number): void {
    // Held at 1, so a long frame can't overshoot; the same tick then completes the summoning.
    this.progress = Math.min(1, this.progress + elapsedMs / SUMMON_DURATION);
    if (this.progress < 1) this.rite?.update(this.progress);
    else this.completeSummon();
  }

  private completeSummon(): void {
    const { immortal } = this;
    if (!immortal) return;
    // Set before the event below goes out, so its listeners find the immortal active and its lines
    // aren't dropped.
    this.state = "active";
    gameState.summonImmortal(immortal.id);
    this.rite?.release();
    this.rite = undefined;
    lendStrength(immortal);
    this.scene.hud.showCompanion(getShownName(immortal.id), immortal.appearance.color);
    // Last: the whole start of play runs inside it.
    eventBus.emit(GameEvents.IMMORTAL_SUMMON_COMPLETE, immortal.id);
  }

  private accompany(elapsedMs: number): void {
    this.dialogueMs += elapsedMs;
    if (this.dialogueMs >= DIALOGUE.INTERVAL_MS) {
      // Starts anew whether or not the roll succeeds, so a failed one costs another 8 seconds.
      this.dialogueMs = 0;
      if (chance(DIALOGUE.CHANCE)) this.say(this.choice?.choose("battle"));
    }
    this.hintMs += elapsedMs;
    // While it speaks the time isn't set back, so the hint comes on the first tick after the line
    // and not a minute later.
    if (this.hintMs >= MISSION_HINT_INTERVAL_MS && !this.voice?.isSpeaking) {
      this.hintMs = 0;
      this.hintAtWish();
    }
    this.reactions?.update(elapsedMs);
  }

  private hintAtWish(): void {
    // Without a next mission nothing is shown, and the next try is a minute away.
    const hint = this.immortal && lastWishSystem.getNextMissionHint(this.immortal.id);
    if (hint) this.voice?.hint(hint);
  }

  private say(line: string | undefined): void {
    // A choice may yield no line; then whatever is being said goes on.
    if (line) this.voice?.comment(line);
  }

  /** Told every second while spirit is gone. A farewell is heard to its end before the next one. */
  private readonly onSpiritEmpty = (): void => {
    if (!this.isActive() || this.voice?.isSpeaking) return;
    this.say(this.choice?.choose("spiritEmpty"));
  };
  private readonly onLevelUp = (): void => {
    if (!this.immortal || !this.isActive()) return;
    // Recorded before a line is chosen, so the level counts even if there is nothing to say.
    lastWishSystem.recordLevelUp(this.immortal.id);
    this.say(this.choice?.choose("levelUp"));
  };
  private readonly onBossSpawn = (): void => {
    // Part of the meeting: it speaks first, as soon as the boss's card is read.
    const line = this.isActive() && this.choice?.choose("bossAppear");
    if (line) this.voice?.talk(line);
  };

  isSummoning(): boolean {
    return this.state === "summoning";
  }
  isActive(): boolean {
    return this.state === "active";
  }
  getCurrentImmortal(): ImmortalDefinition | null {
    return this.immortal;
  }
  /** As the player knows it by now. */
  getCurrentImmortalName(): string | undefined {
    return this.immortal ? getShownName(this.immortal.id) : undefined;
  }

  initContextualDialogues(immortalId: string): void {
    // The answer matters: on `false` the reactions don't start their ten seconds of rest, so a
    // dropped line doesn't hold back the next.
    const sayIfSilent = (line: string): boolean => {
      if (!this.isActive() || !this.voice || this.voice.isSpeaking) return false;
      this.voice.comment(line);
      return true;
    };
    this.reactions = new BattleReactions(immortalId, sayIfSilent);
  }
  recordKillForContext(): void {
    // Before `initContextualDialogues` kills go uncounted.
    this.reactions?.recordKill();
  }
  notifyCloseCall(): void {
    this.reactions?.reactTo("closeCall");
  }

  /** A word on what has just happened. */
  comment(line: string): void {
    if (this.isActive()) this.say(line);
  }

  showNearDeathDialogue(): void {
    this.say(this.lineAtMoment("spiritLow"));
  }
  /** Over a boss's last words nobody talks: the immortal has the word before them. */
  showBossKillDialogue(): void {
    const line = this.lineAtMoment("victory");
    // During the death scene the line is stored for `lastWord`, with its wording already fitted to
    // what the player knows. Without a line the epitaph becomes undefined, so none from an earlier
    // boss is left.
    if (this.scene.bossDeathUI.isPlaying) this.epitaph = line && this.voice?.inItsWords(line);
    else this.say(line);
  }
  showMilestoneDialogue(): void {
    this.say(this.lineAtMoment("battle"));
  }
  private lineAtMoment(fallback: DialogueKey): string | undefined {
    // The key is what `chooseForMoment` gets to fall back on. An immortal that isn't active yields
    // no line, so the callers stay silent.
    return this.isActive() ? this.choice?.chooseForMoment(fallback) : undefined;
  }

  /** What it says over the fallen boss, and by which name. */
  get lastWord(): { readonly speaker: string; readonly line: string } | undefined {
    const { epitaph } = this;
    const speaker = this.getCurrentImmortalName();
    // Needs both a stored line and a name; before any boss has fallen there is neither speaker nor
    // line to show.
    return epitaph && speaker ? { speaker, line: epitaph } : undefined;
  }

  destroy(): void {
    eventBus.off(GameEvents.SPIRIT_EMPTY, this.onSpiritEmpty);
    eventBus.off(GameEvents.PLAYER_LEVEL_UP, this.onLevelUp);
    eventBus.off(GameEvents.BOSS_SPAWN, this.onBossSpawn);
    // Still there if the battle ends in the middle of the summoning.
    this.rite?.destroy();
  }
}

/** The realm after the first is guarded by the master whom the player met first. */
function rememberFirst(id: string): void {
  // Once a starter is stored it stays. With no id, or that of somebody else, the place is still
  // open.
  if (STARTER_IDS.includes(gameManager.playerData.firstImmortalId ?? "")) return;
  if (STARTER_IDS.includes(id)) gameManager.updatePlayerData({ firstImmortalId: id });
  else log.warn("首位仙人不是御三家:", id);
}

/** Only what helps is lent. HP and spirit grow together with their limits. */
function lendStrength({ baseStats: { hpBonus, spiritBonus } }: ImmortalDefinition): void {
  const battle = gameState.battleState;
  if (!battle) return;
  // Read before the change, so that both grow by the same amount: 60 of 100 with a bonus of 10
  // becomes 70 of 110.
  const { playerSpirit, playerMaxSpirit } = battle;
  // A negative bonus is passed over: with -5 HP and 3 spirit, the player gains the spirit and
  // loses nothing.
  if (hpBonus > 0) raiseMaxHp(hpBonus);
  if (spiritBonus > 0)
    gameState.updatePlayerSpirit(playerSpirit + spiritBonus, playerMaxSpirit + spiritBonus);
}
