import { after } from "../../src/core/time";
import type {
  AnalyticsPlugin,
  CrashReportPlugin,
  DocumentPlugin,
  HapticsPlugin,
  NativeBridge,
  RewardedVideoPlugin,
  SignInPlugin,
  VideoListener,
} from "../../src/platform/native-bridge";

export type Mood = "willing" | "refusing" | "silent" | "late";

export const LATE_MS = 3000;

/** What the phone tells of a video, each so many milliseconds after it was asked for. */
export type Telling = readonly (readonly [
  ms: number,
  notice: "shown" | "rewarded" | "closed" | "notShown",
])[];

export const WATCHED: Telling = [
  [100, "shown"],
  [20_000, "rewarded"],
  [25_000, "closed"],
];

type Deeds<Plugin> = { [Name in keyof Plugin]?: (...args: never[]) => unknown };

/** Plays a phone's shell with all its plugins, in whatever mood. */
export class StandInPhone {
  /** What it was asked, and with what. */
  readonly calls: unknown[][] = [];
  mood: Mood = "willing";
  /** Calls that find it in another mood. */
  moods: Partial<Record<string, Mood>> = {};
  telling = WATCHED;
  private listener: VideoListener | undefined;

  readonly bridge: NativeBridge = {
    isNative: true,
    system: "android",
    onBackButton: () => {},
    minimizeApp: () => void this.calls.push(["minimizeApp"]),
    hideStartOverlay: () => void this.calls.push(["hideStartOverlay"]),
    writeClipboard: (text) => this.answer("writeClipboard", [text]),
    loadHaptics: () => this.load<HapticsPlugin>("loadHaptics"),
    loadAnalytics: () => this.load<AnalyticsPlugin>("loadAnalytics"),
    loadCrashReports: () => this.load<CrashReportPlugin>("loadCrashReports"),
    loadDocuments: () => this.load<DocumentPlugin>("loadDocuments"),
    loadSignIn: () => this.load<SignInPlugin>("loadSignIn", { signInAnonymously: () => ({ uid: "me" }) }),
    loadRewardedVideos: () =>
      this.load<RewardedVideoPlugin>("loadRewardedVideos", {
        getTrackingStatus: () => "notDetermined",
        getConsent: () => ({ status: "REQUIRED", hasForm: true }),
        listen: (listener: VideoListener) => {
          this.listener = listener;
        },
        prepareVideo: () => this.listener?.prepared(),
        showVideo: (video: string) => {
          for (const [ms, notice] of this.telling) after(ms, () => this.listener?.[notice](video));
        },
      }),
  };

  /** The names of its calls. */
  get asked(): unknown[] {
    return this.calls.map(([name]) => name);
  }

  private answer<Answer>(name: string, args: readonly unknown[] = [], act?: () => Answer): Promise<Answer> {
    this.calls.push([name, ...args]);
    const mood = this.moods[name] ?? this.mood;
    if (mood === "refusing") return Promise.reject({ code: "refused", message: `${name} was refused` });
    return new Promise((done) => {
      const tell = () => done(act?.() as Answer);
      if (mood === "late") after(LATE_MS, tell);
      else if (mood === "willing") tell();
    });
  }

  /** Whatever has no deed is done without a word. */
  private load<Plugin extends object>(name: string, deeds: Deeds<Plugin> = {}): Promise<Plugin> {
    const plugin = new Proxy(deeds, {
      get: (_, call) => {
        // The promise that brings the plugin asks whether it's another promise.
        if (typeof call === "symbol" || call === "then") return undefined;
        const deed = deeds[call as keyof Plugin];
        return (...args: never[]) => this.answer(call, args, () => deed?.(...args));
      },
    });
    return this.answer(name, [], () => plugin as Plugin);
  }
}
