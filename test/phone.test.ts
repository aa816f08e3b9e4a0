import { afterEach, beforeEach, describe, expect, it, vi } from "vitest";
import { audioSystem } from "../src/core/audio/audio-system";
import { EventBus } from "../src/core/bus/event-bus";
import { GAME } from "../src/core/config";
import { GameLogger } from "../src/core/logger";
import { memoryStore, setStore } from "../src/core/storage/storage";
import { AdSystem } from "../src/platform/ads/ad-system";
import { createAdPlatform } from "../src/platform/ads/create-ad-platform";
import { analytics } from "../src/platform/analytics";
import { type Mood, StandInPhone, type Telling, WATCHED } from "./driver/stand-in-phone";

const MINUTE = 60_000;

let phone: StandInPhone;
beforeEach(() => {
  // At noon: the day's count of videos starts anew at midnight.
  vi.useFakeTimers({ now: new Date(2026, 2, 4, 12) });
  GameLogger.setLevel(0);
  // The store is replaced for each test, so the videos counted in one don't use up the day's
  // allowance of the next.
  setStore(memoryStore());
  phone = new StandInPhone();
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

describe("videos", () => {
  let ads: AdSystem;
  // Follows only the last call of `pauseBGM` or `resumeBGM`, both replaced below, so no sound has
  // to play.
  let isMusicOn = true;
  let rewards = 0;
  const pay = () => {
    rewards += 1;
  };
  const watch = () => ads.watchFor("lingshi", pay, true);

  beforeEach(async () => {
    isMusicOn = true;
    rewards = 0;
    vi.spyOn(audioSystem, "pauseBGM").mockImplementation(() => {
      isMusicOn = false;
      return audioSystem;
    });
    vi.spyOn(audioSystem, "resumeBGM").mockImplementation(() => {
      isMusicOn = true;
      return audioSystem;
    });
    ads = new AdSystem(new EventBus());
    const platform = await createAdPlatform(phone.bridge, { android: "unit", ios: "" });
    if (platform) ads.setPlatform(platform);
    await ads.init();
  });

  // The second and third pairs of times mark the limit for a reward that follows its close: with a
  // close at 9000, a reward at 9249 still counts (249 ms) and one at 9251 doesn't (251 ms).
  it.each<[string, Telling, string]>([
    ["watched", WATCHED, "completed"],
    [
      "told of twice",
      [...WATCHED, ...WATCHED.map(([ms, notice]) => [ms + 50, notice] as const)],
      "completed",
    ],
    [
      "rewarded right after its close",
      [
        [100, "shown"],
        [9000, "closed"],
        [9249, "rewarded"],
      ],
      "completed",
    ],
    [
      "rewarded too late",
      [
        [100, "shown"],
        [9000, "closed"],
        [9251, "rewarded"],
      ],
      "skipped",
    ],
    [
      "closed early, and told of in the wrong order",
      [
        [9000, "closed"],
        [9100, "shown"],
      ],
      "skipped",
    ],
    ["never told of", [], "skipped"],
    ["never closed", [[100, "shown"]], "skipped"],
    [
      "rewarded and never closed",
      [
        [100, "shown"],
        [20_000, "rewarded"],
      ],
      "completed",
    ],
    ["refused", [[100, "notShown"]], "failed"],
  ])("a video that is %s ends, pays once at most, and gives the music back", async (_, telling, status) => {
    phone.telling = telling;
    const ad = watch();
    // Long enough for the tellings without a close, where no notice from the phone ends the video.
    await vi.advanceTimersByTimeAsync(4 * MINUTE);
    const paid = status === "completed" ? 1 : 0;
    expect([(await ad).status, rewards, isMusicOn]).toEqual([status, paid, true]);
    // A normal video afterwards proves that the first left nothing stuck. Only completed videos
    // use up the day's count: after a paid first one 4 - 1 = 3 remain, after a skipped or failed
    // one 4.
    phone.telling = WATCHED;
    const next = watch();
    await vi.advanceTimersByTimeAsync(MINUTE);
    expect([(await next).status, rewards, ads.getRemainingCount("lingshi")]).toEqual([
      "completed",
      paid + 1,
      4 - paid,
    ]);
  });

  it("reports each step of a video under one name", async () => {
    const report = vi.spyOn(analytics, "logEvent");
    const ad = watch();
    await vi.advanceTimersByTimeAsync(MINUTE);
    const about = { session_id: (await ad).sessionId, ad_type: "lingshi" };
    expect(about.session_id).toMatch(/^ad_\d+_[\da-z]{6}$/);
    const asked = { ms_since_attempt_start: 20_000 };
    // The times follow from the telling: shown at 100, earned at 20,000 (19,900 later), closed at
    // 25,000 (24,900 after showing). The session is resolved at the reward, before the close, and
    // the loading of a video belongs to no session, hence "none".
    expect(report.mock.calls).toEqual([
      ["ad_showed", { ...about, ms_since_attempt_start: 100 }],
      [
        "ad_user_earned",
        { ...about, source: "event", reward_type: "unknown", reward_amount: 0, ms_since_showed: 19_900 },
      ],
      ["ad_session_resolved", { ...about, outcome: "success", ...asked }],
      ["ad_loaded", { session_id: "none", ad_type: "none" }],
      ["ad_dismissed", { ...about, ms_since_showed: 24_900, has_earned: true }],
    ]);
  });

  it("a late notice of one video pays for no other", async () => {
    phone.telling = [
      [100, "shown"],
      [1000, "closed"],
      [5000, "rewarded"],
      [5000, "closed"],
    ];
    const first = watch();
    // The close at 1000 plus the wait of about 250 ms for a reward is over at 1300, so the first
    // video is already settled as skipped.
    await vi.advanceTimersByTimeAsync(1300);
    expect(await first).toMatchObject({ status: "skipped" });
    phone.telling = [[100, "shown"]];
    void watch();
    // The first video's notices for 5000 fall due while the second is open. Taken for the second,
    // they would raise `rewards` or bring the music back.
    await vi.advanceTimersByTimeAsync(5000);
    expect([rewards, isMusicOn]).toEqual([0, false]);
  });

  it("while one runs, a second request is refused at once, and the music stays away until the end", async () => {
    const first = watch();
    await vi.advanceTimersByTimeAsync(200);
    expect(await watch()).toMatchObject({ success: false, status: "failed" });
    expect(isMusicOn).toBe(false);
    await vi.advanceTimersByTimeAsync(20_000);
    // At 20,200 ms the reward has settled the promise, but the close is still to come, so the
    // music must stay away although the caller has its answer.
    expect([(await first).success, rewards, isMusicOn]).toEqual([true, 1, false]);
  });

  it.each<[string, Mood, number]>([
    ["prepareVideo", "silent", 10_000],
    ["prepareVideo", "refusing", 0],
    ["showVideo", "refusing", 0],
  ])("a phone whose %s is %s costs nobody more than %i ms", async (call, mood, ms) => {
    // What was prepared at the start is used up.
    void watch();
    // Set after the first `watch()` has begun, so that video still pays, which is the 1 expected
    // of `rewards` below. The mood meets the calls that come later.
    phone.moods = { [call]: mood };
    await vi.advanceTimersByTimeAsync(MINUTE);
    const ad = watch();
    // A silent phone is given up after ten seconds at most. For a refusal, advancing by 0 only
    // lets pending promises run.
    await vi.advanceTimersByTimeAsync(ms);
    expect(await ad).toMatchObject({ success: false, status: "failed" });
    expect(rewards).toBe(1);
  });
});

describe("the start", () => {
  const page = new EventTarget();

  /** The services of a game that runs on this phone. */
  async function start() {
    vi.stubGlobal("varoshtNative", phone.bridge);
    vi.stubGlobal("window", page);
    // Gives the imports below fresh module instances. The logger has to be silenced again for that
    // reason, and the ad unit must be set on the new `GameConfig` before the start reads it.
    vi.resetModules();
    const { GameLogger: logger } = await import("../src/core/logger");
    logger.setLevel(0);
    const { GameConfig } = await import("../src/core/config");
    GameConfig.AD_UNITS.android = "unit";
    const { startOnPhone } = await import("../src/platform/phone-start");
    startOnPhone();
    // Lets the start reach its dynamic imports, waits until they have loaded, then gives slow or
    // silent services a minute.
    await vi.advanceTimersByTimeAsync(0);
    await vi.dynamicImportSettled();
    await vi.advanceTimersByTimeAsync(MINUTE);
    return import("../src/platform/crash-reports");
  }

  it.each<Mood>(["willing", "refusing", "silent", "late"])(
    "asks a %s phone for each service, and signs in before it opens the documents",
    async (mood) => {
      phone.mood = mood;
      await start();
      const { asked } = phone;
      expect(asked[0]).toBe("hideStartOverlay");
      expect(asked).toEqual(
        expect.arrayContaining(["loadRewardedVideos", "loadAnalytics", "loadCrashReports", "loadDocuments"]),
      );
      // `indexOf` gives -1 for a call that wasn't made, so the maximum is the later of those that
      // were. Above 0 means that at least one came after the overlay was hidden.
      const signIn = Math.max(...["loadSignIn", "signInAnonymously"].map((name) => asked.indexOf(name)));
      expect(signIn).toBeGreaterThan(0);
      expect(signIn).toBeLessThan(asked.indexOf("loadDocuments"));
    },
  );

  it("reports errors with the game's version, and without a save or a player in them", async () => {
    await start();
    expect(phone.calls).toContainEqual(["setUserProperty", "app_version", GAME.VERSION]);
    expect(phone.calls).toContainEqual(["setCustomKey", "app_version", GAME.VERSION, "string"]);

    phone.calls.length = 0;
    const tell = (type: string, about: object) => page.dispatchEvent(Object.assign(new Event(type), about));
    // The payload has 8 * 20 = 160 characters. In the report it shrinks to "…", while the prefix,
    // the version and the check stay readable.
    const code = `XXGM1|1.4.0|${"N4Ig-D+$".repeat(20)} |a1b2`;
    tell("unhandledrejection", { reason: "offline" });
    tell("error", { message: `Bad: ${code}`, filename: "index.js", lineno: 3, colno: 7 });
    tell("error", { message: "", error: { stack: `at ${crypto.randomUUID()}` } });
    await vi.advanceTimersByTimeAsync(0);
    // Sorted, because the order in which the reports arrive isn't part of the rule. The empty
    // message becomes "Unknown error", and the UUID in the stack is cut out like the payload.
    expect(phone.calls.toSorted()).toEqual([
      ["addLog", "at …"],
      ["addLog", "index.js:3:7"],
      ["recordException", "Bad: XXGM1|1.4.0|… |a1b2"],
      ["recordException", "Unhandled rejection: offline"],
      ["recordException", "Unknown error"],
    ]);
  });

  it("doesn't try a failed start of the reports again, and goes on without them", async () => {
    phone.moods = { loadCrashReports: "refusing" };
    const { crashReportService } = await start();
    // The phone is willing again, so a second try would show up as another `loadCrashReports`.
    phone.moods = {};
    await crashReportService.init();
    crashReportService.recordError("lost");
    expect(phone.asked.filter((name) => name === "loadCrashReports")).toHaveLength(1);
    expect(phone.asked).not.toContain("recordException");
  });
});
