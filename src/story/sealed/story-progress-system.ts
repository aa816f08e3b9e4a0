import * as v from "valibot";
import { translate } from "../../core/locale";
import { GameLogger } from "../../core/logger";
import { gameState } from "../../core/state/game-state";
import { keepRecord } from "../../core/storage/kept-records";
import { readRecord } from "../../core/storage/read-record";
import { storage, tryWrite } from "../../core/storage/storage";
import {
  storedCount,
  storedField,
  storedList,
  storedText,
  storedTime,
  wholeBetween,
} from "../../core/storage/stored-values";
import { localDate, now } from "../../core/time";
import { CHOICE_FAVOR, isSegment, LAST_SEGMENT } from "./outline";
import { getCurrentSpeakerName } from "./speakers";

const log = GameLogger.create("StoryProgressSystem");
const STORAGE_KEY = "zovavid_story_progress";
const NEXT_REWARD_KEY = "zovavid_next_reward_time";
const LAST_CLAIM_KEY = "zovavid_offline_last_claim";

const DIALOGUES_A_DAY = 5;
const REWARD_INTERVAL_MS = 2 * 3_600_000;
/** Longer absences bring no more stones than this one. */
const MOST_MINUTES = 360;
const STONES_A_MINUTE = 2;
const EXP_A_MINUTE = 0.2;
/** The least that any claim brings, however soon it comes. */
const LEAST = { lingshi: 30, exp: 5 };

/** The favour at which each stage begins. */
const STAGE_BOUNDS: readonly number[] = [0, 21, 51, 101, 171];

export interface FavorabilityStage {
  readonly level: 1 | 2 | 3 | 4 | 5;
  readonly label: string;
  readonly description: string;
  /** Where the next one begins; nothing after the last. */
  readonly next?: number;
}

/** What gathers while the player is away. */
interface OfflineReward {
  readonly minutes: number;
  readonly lingshi: number;
  readonly exp: number;
}

export interface StoryClaimResult {
  readonly lingshi: number;
  readonly exp: number;
  /** What she tells now; nothing once all is told. */
  readonly segmentId?: number;
}

const isChoice = (segmentId: number, index: number): boolean =>
  CHOICE_FAVOR[segmentId]?.[index] !== undefined;

const segment = v.pipe(v.number(), v.check(isSegment));
const StoredChoice = v.pipe(
  v.object({ segmentId: segment, choiceIndex: v.number(), timestamp: v.number() }),
  v.check(({ segmentId, choiceIndex }) => isChoice(segmentId, choiceIndex)),
);
type StoryChoiceRecord = v.InferOutput<typeof StoredChoice>;

const StoryProgressState = v.object({
  unlockedSegments: storedList(segment),
  favorability: storedCount,
  choices: storedList(StoredChoice),
  lastUnlockDate: storedText,
  dailyDialogueCount: storedField(wholeBetween(0, DIALOGUES_A_DAY)),
  dailyDialogueDate: storedText,
});

const newState = () => ({
  unlockedSegments: [] as number[],
  favorability: 0,
  choices: [] as StoryChoiceRecord[],
  lastUnlockDate: "",
  dailyDialogueCount: 0,
  dailyDialogueDate: "",
});

/** A moment that was never, or can't be read, counts as missing. */
function readMoment(key: string): number | undefined {
  const text = storage.getItem(key);
  return text ? v.parse(storedTime, Number.parseInt(text, 10)) || undefined : undefined;
}

/** How the player stands with her who is sealed in the banner, what she has told, and what she keeps for them. */
class StoryProgressSystem {
  static readonly SUYUEHUA_KEY = "zovavid_suyuehua_unlocked";
  private state = newState();

  constructor() {
    this.loadFromStorage();
  }

  // ---- Favour

  getFavorability(): number {
    return this.state.favorability;
  }

  getFavorabilityStage(): FavorabilityStage {
    const level = STAGE_BOUNDS.filter((bound) => this.state.favorability >= bound)
      .length as FavorabilityStage["level"];
    const next = STAGE_BOUNDS[level];
    return {
      level,
      label: translate(`favorability.stage${level}`),
      description: translate(`favorability.stage${level}Desc`, { name: getCurrentSpeakerName() }),
      ...(next !== undefined && { next }),
    };
  }

  /** The part of the way from this stage to the next. */
  getFavorabilityProgress(): number {
    const { level, next } = this.getFavorabilityStage();
    const start = STAGE_BOUNDS[level - 1] ?? 0;
    return next === undefined ? 1 : (this.state.favorability - start) / (next - start);
  }

  addFavorability(change: number): void {
    this.state.favorability = Math.max(0, this.state.favorability + change);
    this.saveToStorage();
  }

  recordChoice(segmentId: number, choiceIndex: number): void {
    if (!isChoice(segmentId, choiceIndex)) {
      const missing = CHOICE_FAVOR[segmentId] ? `無索引 ${choiceIndex} 的選擇` : "無選擇題";
      log.warn(`段落 ${segmentId} ${missing}`);
      return;
    }
    this.state.choices.push({ segmentId, choiceIndex, timestamp: now() });
    this.addFavorability(CHOICE_FAVOR[segmentId]?.[choiceIndex] ?? 0);
  }

  // ---- The story

  isUnlocked(segmentId: number): boolean {
    return this.state.unlockedSegments.includes(segmentId);
  }

  ensureSegmentUnlocked(segmentId: number): void {
    if (this.isUnlocked(segmentId) || !isSegment(segmentId)) return;
    this.state.unlockedSegments.push(segmentId);
    this.saveToStorage();
  }

  /** The first that wasn't told to its end; nothing once all were. */
  getNextSegmentId(): number | undefined {
    // Should the progress have lost it: what was opened last.
    const { storySegmentId = Math.max(1, ...this.state.unlockedSegments) } = gameState.progressState;
    return storySegmentId > LAST_SEGMENT ? undefined : storySegmentId;
  }

  isSuYuehuaUnlocked(): boolean {
    return storage.getItem(StoryProgressSystem.SUYUEHUA_KEY) === "true";
  }

  unlockSuYuehua(): void {
    tryWrite(StoryProgressSystem.SUYUEHUA_KEY, "true");
  }

  // ---- Once every two hours, five times a day

  getMaxDailyDialogues(): number {
    return DIALOGUES_A_DAY;
  }

  getRemainingDialogues(): number {
    const { dailyDialogueDate, dailyDialogueCount } = this.state;
    return dailyDialogueDate === localDate() ? DIALOGUES_A_DAY - dailyDialogueCount : DIALOGUES_A_DAY;
  }

  canDialogueToday(): boolean {
    return this.getRemainingDialogues() > 0;
  }

  /** 0 before the first. */
  getNextRewardTime(): number {
    const moment = readMoment(NEXT_REWARD_KEY) ?? 0;
    const latest = now() + REWARD_INTERVAL_MS;
    // The clock was set back since: nobody waits for the old time to return.
    if (moment > latest) this.setNextRewardTime(latest);
    return Math.min(moment, latest);
  }

  /** 0 makes it ready at once. */
  setNextRewardTime(moment: number): void {
    tryWrite(NEXT_REWARD_KEY, String(moment));
  }

  isRewardReady(): boolean {
    return now() >= this.getNextRewardTime();
  }

  getOfflineRewards(): OfflineReward | undefined {
    const last = readMoment(LAST_CLAIM_KEY);
    if (last === undefined || last > now()) {
      this.startWatch();
      return undefined;
    }
    const minutes = Math.min(Math.floor((now() - last) / 60_000), MOST_MINUTES);
    if (minutes <= 0) return undefined;
    return {
      minutes,
      lingshi: Math.max(LEAST.lingshi, STONES_A_MINUTE * minutes),
      exp: Math.max(LEAST.exp, Math.floor(EXP_A_MINUTE * minutes)),
    };
  }

  /** Stones gather from now on. */
  private startWatch(): void {
    tryWrite(LAST_CLAIM_KEY, String(now()));
  }

  /** Takes what she has kept, and asks her to go on. Nothing while the player has to wait. The caller hands it out. */
  claimRewardAndStartDialogue(): StoryClaimResult | undefined {
    if (!this.isRewardReady() || !this.canDialogueToday()) return undefined;
    const offline = this.getOfflineRewards();
    if (offline) this.startWatch();
    const today = localDate();
    this.state.dailyDialogueCount = DIALOGUES_A_DAY - this.getRemainingDialogues() + 1;
    this.state.dailyDialogueDate = today;
    const segmentId = this.getNextSegmentId();
    if (segmentId !== undefined && this.state.lastUnlockDate !== today) {
      this.state.lastUnlockDate = today;
      this.ensureSegmentUnlocked(segmentId);
    }
    this.saveToStorage();
    this.setNextRewardTime(now() + REWARD_INTERVAL_MS);
    const { lingshi, exp } = offline ?? LEAST;
    return { lingshi, exp, ...(segmentId !== undefined && { segmentId }) };
  }

  // ---- Its record

  private saveToStorage(): void {
    tryWrite(STORAGE_KEY, JSON.stringify(this.state));
  }

  /** Takes over what the storage holds. What isn't there is a new player's. */
  loadFromStorage(): void {
    const stored = readRecord(STORAGE_KEY, StoryProgressState, (error) =>
      log.warn("載入失敗，使用初始狀態", error),
    );
    this.state = { ...newState(), ...stored };
    this.state.unlockedSegments = [...new Set(this.state.unlockedSegments)];
  }
}

export const storyProgressSystem = new StoryProgressSystem();
keepRecord({
  service: "StoryProgressSystem",
  key: STORAGE_KEY,
  read: () => storyProgressSystem.loadFromStorage(),
});
