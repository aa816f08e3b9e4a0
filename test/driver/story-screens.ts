/*
 * Maps names to moments of the sealed immortal's story and takes a driven game to each. Panel and
 * review moments write the progress records into storage, have the game take them in and then open
 * the lobby with the panel on top. The others have a segment told up to a certain line, a choice
 * or the end. Some go on with a tap and a short run, so that its result is on screen.
 */
import { saveSystem } from "../../src/core/save/save-system";
import { localDate, now } from "../../src/core/time";
import type { LobbyScene } from "../../src/lobby/lobby-scene";
import { storyProgressSystem } from "../../src/story/sealed/story-progress-system";
import type { BattleDriver } from "./battle-driver";
import { tellSegment } from "./story-teller";

type Screen = (game: BattleDriver) => Promise<unknown>;

const MINUTE = 60_000;

interface SealedWishes {
  favor?: number;
  /** The segment that comes next. */
  next?: number;
  /** Dialogues that the day has seen. */
  used?: number;
  /** Since the last claim, in minutes. Without it there was none. */
  since?: number;
}

/** The lobby, for somebody who stands so with the one in the banner, with her panel or the review open. */
async function visitSealed(
  game: BattleDriver,
  { favor = 0, next = 1, used = 0, since }: SealedWishes,
  panel: "sealedImmortal" | "storyReview" = "sealedImmortal",
): Promise<void> {
  // All segments before the next one count as told: 13 gives 1 to 12, and 1 gives an empty list.
  const told = Array.from({ length: next - 1 }, (_, k) => k + 1);
  const record = {
    unlockedSegments: told,
    favorability: favor,
    dailyDialogueCount: used,
    dailyDialogueDate: localDate(),
  };
  const { storage } = game;
  storage.setItem("zovavid_story_progress", JSON.stringify(record));
  storage.setItem("zovavid_suyuehua_unlocked", String(next > 50));
  // With 47 minutes since the claim, the next reward lies 73 minutes ahead; with 365 it has been
  // due for 245. Without a claim the reward time is "0", whatever the claim's time says.
  const claimed = now() - (since ?? 0) * MINUTE;
  storage.setItem("zovavid_offline_last_claim", String(claimed));
  storage.setItem("zovavid_next_reward_time", since === undefined ? "0" : String(claimed + 120 * MINUTE));
  // The system may hold older progress in memory, so it reads the records again, after they are
  // written and before the lobby opens.
  storyProgressSystem.loadFromStorage();
  game.state.progressState.storySegmentId = next;
  saveSystem.save();
  await game.open("LobbyScene");
  game.game.scene.getScene<LobbyScene>("LobbyScene").panelManager.open(panel);
  await game.run(1);
}

const panel =
  (wishes: SealedWishes): Screen =>
  (game) =>
    visitSealed(game, wishes);

const segment =
  (id: number, line?: number): Screen =>
  async (game) => {
    await tellSegment(game, id, { ...(line && { line }) });
    await game.run(2);
  };

export const STORY_SCREENS: Readonly<Record<string, Screen>> = {
  "sealed-panel": panel({}),
  "sealed-panel-waits": panel({ favor: 73, next: 13, used: 2, since: 47 }),
  "sealed-panel-tired": panel({ favor: 105, next: 20, used: 5, since: 100 }),
  "sealed-panel-returned": panel({ favor: 290, next: 51, since: 400 }),
  "sealed-panel-claimed": async (game) => {
    await visitSealed(game, { favor: 25, next: 6, since: 365 });
    await game.tapText(game.word("sealedImmortal.claimReward"));
  },
  "sealed-review": async (game) => {
    await visitSealed(game, { next: 14 }, "storyReview");
    await game.tapText(game.word("storyReview.actLabel", { act: 2 }));
    await game.run(0.5);
  },
  "sealed-begins": segment(1, 3),
  "sealed-page": segment(14),
  "sealed-asks": segment(8),
  "sealed-answered": async (game) => {
    await tellSegment(game, 28);
    await game.run(1);
    // Touches a point instead of a word; 195 is the middle of a page 390 wide.
    await game.tap(195, 725);
    await game.run(3);
  },
  "sealed-seal-breaks": segment(48, 8),
  "sealed-sky": segment(50),
  "sealed-skip": async (game) => {
    await tellSegment(game, 31, { line: 4 });
    await game.tapText(game.word("story.skip"));
    await game.run(0.5);
  },
};
