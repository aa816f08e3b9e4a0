/*
 * Holds the player's favour and the day's number of talks as storage has them, and derives from
 * these the stage and whether she still talks today. The time of the next reward isn't held but
 * read from storage at each question. The class itself never writes. One shared instance is made
 * as the module loads, and the record registered for it reloads that instance.
 */
import * as v from "valibot";
import { translate } from "../core/locale";
import { GameLogger } from "../core/logger";
import { keepRecord } from "../core/storage/kept-records";
import { storage } from "../core/storage/storage";
import { onlyDefined, storedCount, storedText } from "../core/storage/stored-values";
import { localDate, now } from "../core/time";
import { getCurrentSpeakerName } from "./sealed-speakers";

const log = GameLogger.create("StoryProgressSystem");
const STORAGE_KEY = "zovavid_story_progress";
const NEXT_REWARD_KEY = "zovavid_next_reward_time";
const DIALOGUES_A_DAY = 5;

/** The favour at which each stage after the first begins. */
const STAGE_BOUNDS = [21, 51, 101, 171] as const;

export interface FavorabilityStage {
  readonly level: 1 | 2 | 3 | 4 | 5;
  readonly label: string;
  readonly description: string;
}

const StoredProgress = v.object({
  favorability: storedCount,
  dailyDialogueCount: storedCount,
  dailyDialogueDate: storedText,
});

/**
 * A function, so that each reset gets an object of its own.
 */
const newState = () => ({ favorability: 0, dailyDialogueCount: 0, dailyDialogueDate: "" });

/** How the player stands with her who is sealed in the banner, and when she has something for them. */
export class StoryProgressSystem {
  private state = newState();

  constructor() {
    this.loadFromStorage();
  }

  getFavorabilityStage(): FavorabilityStage {
    // A favour of 60 has passed 21 and 51, so two bounds make it stage 3.
    const passed = STAGE_BOUNDS.filter((bound) => this.state.favorability >= bound).length;
    const level = (passed + 1) as FavorabilityStage["level"];
    return {
      level,
      label: translate(`favorability.stage${level}`),
      description: translate(`favorability.stage${level}Desc`, { name: getCurrentSpeakerName() }),
    };
  }

  canDialogueToday(): boolean {
    const { dailyDialogueDate, dailyDialogueCount } = this.state;
    // The count holds only for its own date. Five talks from yesterday block nothing, and no reset
    // at midnight is needed.
    return dailyDialogueDate !== localDate() || dailyDialogueCount < DIALOGUES_A_DAY;
  }

  /** 0 before the first. */
  getNextRewardTime(): number {
    // A missing or unreadable time gives NaN and so 0, which makes the reward ready at once.
    return Number.parseInt(storage.getItem(NEXT_REWARD_KEY) ?? "", 10) || 0;
  }

  isRewardReady(): boolean {
    return now() >= this.getNextRewardTime();
  }

  /** Takes over what the storage holds. What isn't there is a new player's. */
  reload(): void {
    // Needed first, because loading returns early when there is no record and would leave the old
    // values standing.
    this.state = newState();
    this.loadFromStorage();
  }

  loadFromStorage(): void {
    const text = storage.getItem(STORAGE_KEY);
    if (!text) return;
    try {
      // Defaults come first, so a field that is missing keeps its initial value. A record that
      // fails to parse is dropped as a whole.
      this.state = { ...newState(), ...onlyDefined(v.parse(StoredProgress, JSON.parse(text))) };
    } catch (error) {
      log.warn("載入失敗，使用初始狀態", error);
      this.state = newState();
    }
  }
}

export const storyProgressSystem = new StoryProgressSystem();
keepRecord({
  service: "StoryProgressSystem",
  key: STORAGE_KEY,
  read: () => storyProgressSystem.reload(),
});
