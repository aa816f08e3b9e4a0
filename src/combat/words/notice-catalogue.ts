import type { IconKey } from "../../ui/icons/icon-catalogue";
import type { LineLook } from "./add-line";
import type { Home } from "./places";
import type { WordsLook } from "./shown-words";

/** Where there isn't room for all of them, what matters more comes first. */
const RANK = {
  /** Nice to know. */
  ASIDE: 0,
  NEWS: 1,
  /** How an event or a choice of skills has ended. */
  OUTCOME: 2,
  /** An event that asks something has begun. */
  TASK: 3,
  ALARM: 4,
} as const;

export interface NoticeLook extends WordsLook {
  /** "news" where nothing is said. */
  readonly home?: Home;
  /** How far down the screen its middle belongs, from 0 to 1; in the middle of its home where nothing is said. */
  readonly height?: number;
  /** So far below the thing that it is about its middle belongs; above it where nothing is said. */
  readonly below?: number;
  /** Goes along with the thing that it is about. Else it stays where that was on the screen. */
  readonly follows?: true;
  /** Tells of a state, and must be told how to know that it's over. */
  readonly isState?: true;
  readonly title: LineLook;
  /** Of the line beneath, if there is one. */
  readonly text?: LineLook;
  /** A board behind the words: black with a golden edge, or in colours of its own. */
  readonly board?: {
    readonly width: number;
    readonly fill: number;
    readonly edge: number;
    readonly colors?: readonly [ground: number, edge: number];
  };
  /** To both sides of the title. */
  readonly icon?: { readonly key: IconKey; readonly size: number; readonly color: number };
}

const GOLD = "#FFD700";
const WHITE = "#FFFFFF";
const GREY = "#888888";
const STRIP = { width: 332, edge: 0.9 };
const SLIDE = { comesMs: 400, staysMs: 2000, goesMs: 500, by: "sliding" } as const;
/** Stays until it is taken away. */
const STAND = { comesMs: 120, staysMs: Number.POSITIVE_INFINITY, goesMs: 0 };

/** How a round of a duel has ended. */
const verdict = (color: string) =>
  ({
    rank: RANK.ALARM,
    height: 0.35,
    title: { size: 24, color, bold: true, outline: 4 },
    text: { size: 13, color: "#CCCCCC", outline: 3 },
    motion: { comesMs: 300, staysMs: 1500, goesMs: 300, by: "growing" },
  }) as const;
/** How to use what stands on a boss's field, in the boss's colour. */
const bossHint = (size: number, staysMs: number) =>
  ({
    rank: RANK.NEWS,
    height: 0.25,
    isState: true,
    title: { size, color: WHITE, bold: true, outline: 4 },
    motion: { comesMs: 500, staysMs, goesMs: 500 },
  }) as const;
/** What all its rounds were worth. */
const grade = (color: string) =>
  ({
    rank: RANK.OUTCOME,
    height: 0.35,
    title: { size: 12, color: GREY },
    text: { size: 28, color, bold: true, outline: 4 },
    board: { width: 240, fill: 0.8, edge: 0.6 },
    motion: { comesMs: 400, staysMs: 3000, goesMs: 400, by: "growing" },
  }) as const;

/** Everything that is announced over the field. Whoever has something new to tell adds a line. */
export const NOTICES = {
  /** How to walk, for whoever never has. */
  walk: {
    home: "edge",
    height: 0.595,
    rank: RANK.ASIDE,
    title: { size: 20, color: GOLD, bold: true, outline: 3 },
    motion: { ...STAND, goesMs: 800, beatMs: 1600, faintest: 0.5 },
  },
  wave: {
    rank: RANK.ASIDE,
    height: 0.25,
    isState: true,
    title: { size: 29, color: "#4488FF", bold: true, outline: 4 },
    motion: { comesMs: 300, staysMs: 500, goesMs: 800, by: "growing", rises: 20 },
  },
  /** The pet has wrapped its master in ice. */
  cocoon: {
    home: "hero",
    isState: true,
    title: { size: 12, color: "#88CCFF", outline: 2 },
    motion: STAND,
  },
  surgeWarning: {
    rank: RANK.ALARM,
    height: 0.14,
    isState: true,
    title: { size: 20, color: "#FF6644", bold: true, outline: 3 },
    icon: { key: "warning", size: 24, color: 0xff6644 },
    motion: { comesMs: 100, staysMs: 2700, goesMs: 0, beatMs: 400 },
  },
  surge: {
    rank: RANK.ALARM,
    height: 0.33,
    title: { size: 36, color: "#FF4444", bold: true, outline: 6 },
    icon: { key: "skull", size: 42, color: 0xff4444 },
    motion: { comesMs: 300, staysMs: 500, goesMs: 1000, by: "growing", rises: 30 },
  },
  surgeOver: {
    rank: RANK.ASIDE,
    height: 0.33,
    isState: true,
    title: { size: 22, color: "#44FF88", bold: true, outline: 3 },
    icon: { key: "sparkle", size: 24, color: 0x44ff88 },
    motion: { comesMs: 100, staysMs: 900, goesMs: 1000, rises: 30 },
  },
  spiritLow: {
    rank: RANK.ALARM,
    height: 0.33,
    isState: true,
    title: { size: 20, color: "#FFAA00", bold: true, outline: 3 },
    icon: { key: "warning", size: 24, color: 0xffaa00 },
    motion: { comesMs: 0, staysMs: 0, goesMs: 1500, rises: 30 },
  },
  /** The spirit root has held on to a life. */
  revival: {
    home: "hero",
    title: { size: 36, color: GOLD, bold: true, outline: 4 },
    text: { size: 18, color: WHITE, outline: 2 },
    motion: { comesMs: 100, staysMs: 1200, goesMs: 800, rises: 30 },
  },
  stones: {
    home: "hero",
    title: { size: 26, color: GOLD, bold: true, outline: 3 },
    motion: { comesMs: 220, staysMs: 980, goesMs: 500, by: "growing", rises: 30 },
  },
  /** What a vein pays while it's mined. */
  minedStones: {
    home: "hero",
    title: { size: 22, color: GOLD, bold: true, outline: 4 },
    motion: { comesMs: 200, staysMs: 1000, goesMs: 500, by: "growing", rises: 40 },
  },
  /** What the immortal has made of a thing on the field. */
  opportunity: {
    rank: RANK.NEWS,
    height: 0.35,
    title: { size: 22, color: "#FFE066", bold: true, outline: 2 },
    text: { size: 14, color: WHITE, outline: 1 },
    board: { ...STRIP, fill: 0.72 },
    motion: { comesMs: 250, staysMs: 1250, goesMs: 400, by: "growing", rises: 20 },
  },
  evolution: {
    rank: RANK.OUTCOME,
    height: 0.32,
    title: { size: 24, color: GOLD, bold: true, outline: 4 },
    text: { size: 16, color: WHITE, outline: 2 },
    motion: { comesMs: 300, staysMs: 2700, goesMs: 2000, rises: 20 },
  },
  combination: {
    rank: RANK.OUTCOME,
    height: 0.32,
    title: { size: 20, color: GOLD, bold: true, outline: 3 },
    text: { size: 13, color: WHITE },
    board: { ...STRIP, fill: 0.75, edge: 0.8 },
    motion: SLIDE,
  },
  boon: {
    rank: RANK.NEWS,
    height: 0.28,
    title: { size: 13, color: GOLD },
    text: { size: 16, color: WHITE, bold: true },
    board: { ...STRIP, fill: 0.78 },
    motion: SLIDE,
  },
  /** What a boon is, for whoever never had one. */
  boonLesson: {
    rank: RANK.NEWS,
    height: 0.38,
    title: { size: 22, color: GOLD, bold: true, outline: 3 },
    text: { size: 14, color: WHITE },
    board: { ...STRIP, width: 330, fill: 0.88 },
    motion: { comesMs: 280, staysMs: 7500, goesMs: 220, by: "growing" },
  },
  /** The immortal's next chapter. */
  wish: {
    home: "gains",
    height: 0.85,
    title: { size: 13, color: GOLD, bold: true },
    text: { size: 12, color: "#CCCCCC", italic: true },
    board: { width: 360, fill: 0.75, edge: 0.9 },
    motion: { comesMs: 400, staysMs: 3000, goesMs: 400 },
  },
  /** A surprise gives its name, in a colour of its own. */
  secret: {
    rank: RANK.OUTCOME,
    title: { size: 26, color: WHITE, bold: true, outline: 4 },
    motion: { comesMs: 300, staysMs: 1700, goesMs: 400, by: "growing" },
  },
  /** What the heavy sword stands for. */
  motto: {
    rank: RANK.OUTCOME,
    title: { size: 28, color: "#2F2F2F", bold: true, outline: 5, edge: "#C0C0C0" },
    motion: { comesMs: 500, staysMs: 1200, goesMs: 400, by: "growing" },
  },
  /** One of several who speak together: each stands below the one before. */
  voice: {
    rank: RANK.OUTCOME,
    height: 0.15,
    title: { size: 15, color: WHITE, bold: true, outline: 3 },
    motion: { comesMs: 200, staysMs: 2000, goesMs: 300 },
  },
  resonance: {
    rank: RANK.NEWS,
    height: 0.55,
    title: { size: 22, color: "#FFE066", bold: true, outline: 2 },
    text: { size: 13, color: WHITE, outline: 1 },
    board: { width: 320, fill: 0.82, edge: 0.95 },
    motion: { comesMs: 260, staysMs: 2240, goesMs: 500, by: "growing", rises: 20 },
  },
  eventTitle: {
    rank: RANK.TASK,
    height: 0.25,
    isState: true,
    title: { size: 18, color: "#EEDD88", outline: 2 },
    motion: { comesMs: 0, staysMs: 400, goesMs: 1800 },
  },
  eventWon: {
    rank: RANK.OUTCOME,
    height: 0.35,
    title: { size: 34, color: "#44FF44", bold: true, outline: 6 },
    motion: { comesMs: 300, staysMs: 800, goesMs: 600, by: "growing" },
  },
  eventLost: {
    rank: RANK.OUTCOME,
    height: 0.35,
    title: { size: 34, color: "#FF4444", bold: true, outline: 6 },
    motion: { comesMs: 300, staysMs: 800, goesMs: 600, by: "growing" },
  },
  eventGains: {
    home: "gains",
    title: { size: 18, color: GOLD, bold: true },
    text: { size: 14, color: WHITE, spacing: 4 },
    board: { width: 320, fill: 0.92, edge: 1 },
    motion: { comesMs: 200, staysMs: 2000, goesMs: 300 },
  },
  /** What simply happens, or where an event may lead. */
  eventHint: {
    rank: RANK.NEWS,
    height: 0.25,
    title: { size: 20, color: GOLD, bold: true, outline: 4 },
    text: { size: 14, color: WHITE, bold: true, outline: 3 },
    motion: { comesMs: 300, staysMs: 2000, goesMs: 500, by: "growing", rises: 20 },
  },
  /** What an older event calls out, in a colour of its own. */
  trial: {
    rank: RANK.ALARM,
    height: 0.3,
    title: { size: 24, color: WHITE, bold: true, outline: 4 },
    motion: { comesMs: 100, staysMs: 2200, goesMs: 700, rises: 30 },
  },
  trialOfSwords: {
    rank: RANK.ALARM,
    height: 0.3,
    title: { size: 18, color: WHITE, bold: true, outline: 4 },
    icon: { key: "element_sword", size: 24, color: 0xffd700 },
    motion: { comesMs: 100, staysMs: 2200, goesMs: 700, rises: 30 },
  },
  bossNear: {
    rank: RANK.ALARM,
    height: 0.5,
    isState: true,
    title: { size: 28, color: "#FF4444", bold: true, outline: 4 },
    icon: { key: "warning", size: 32, color: 0xff4444 },
    motion: { comesMs: 0, staysMs: 2400, goesMs: 0, beatMs: 600 },
  },
  bossPhase: {
    rank: RANK.ALARM,
    height: 0.5,
    title: { size: 48, color: GOLD, bold: true, outline: 6 },
    motion: { comesMs: 400, staysMs: 800, goesMs: 400, by: "growing" },
  },
  foxHint: bossHint(22, 3000),
  fogHint: bossHint(20, 3500),
  fallenHint: bossHint(20, 3000),
  /** How to stop a boss, at the lantern that does it. */
  grudgeHint: {
    home: "thing",
    below: 50,
    follows: true,
    isState: true,
    title: { size: 14, color: "#DDAAFF", bold: true, outline: 2 },
    motion: { comesMs: 400, staysMs: 2500, goesMs: 400 },
  },
  /** Somebody who was kept in a lantern, and their last thought. */
  soulFreed: {
    home: "thing",
    rank: RANK.OUTCOME,
    title: { size: 28, color: "#FFDD88", bold: true, outline: 4 },
    text: { size: 18, color: "#EEEEEE", bold: true, outline: 4 },
    motion: { comesMs: 200, staysMs: 2200, goesMs: 400, rises: 20 },
  },
  lanternBroken: {
    home: "thing",
    title: { size: 22, color: GOLD, bold: true, outline: 4 },
    motion: { comesMs: 100, staysMs: 1000, goesMs: 400, rises: 20 },
  },
  /** What a broken lantern has taken from the fox. */
  attackDown: {
    rank: RANK.NEWS,
    height: 0.35,
    title: { size: 26, color: "#44DDFF", bold: true, outline: 4 },
    motion: { comesMs: 100, staysMs: 1000, goesMs: 400, by: "growing", rises: 40 },
  },
  pillarBroken: {
    home: "thing",
    title: { size: 22, color: "#FFDD66", bold: true, outline: 4 },
    motion: { comesMs: 100, staysMs: 1000, goesMs: 400, rises: 20 },
  },
  /** What a boss has done, or that it's open to blows. */
  bossCall: {
    home: "thing",
    isState: true,
    title: { size: 14, color: "#FFAAFF", bold: true, outline: 2 },
    motion: { comesMs: 100, staysMs: 1000, goesMs: 400, rises: 30 },
  },
  shellBroken: {
    rank: RANK.NEWS,
    height: 0.3,
    title: { size: 36, color: "#FF6633", bold: true, outline: 5 },
    motion: { comesMs: 200, staysMs: 900, goesMs: 400, by: "growing" },
  },
  springFreed: {
    home: "thing",
    title: { size: 22, color: "#66DDFF", bold: true, outline: 4 },
    motion: { comesMs: 100, staysMs: 1000, goesMs: 400, rises: 20 },
  },
  /** What the sword master has left behind strikes out, in the colour of his mood. */
  echoBurst: {
    rank: RANK.NEWS,
    height: 0.2,
    title: { size: 28, color: WHITE, bold: true, outline: 4 },
    motion: { comesMs: 80, staysMs: 420, goesMs: 400, by: "growing" },
  },
  /** The player has taken one in. */
  echoAbsorbed: {
    home: "thing",
    title: { size: 18, color: "#88FFDD", bold: true, outline: 3 },
    motion: { comesMs: 100, staysMs: 600, goesMs: 300, rises: 40 },
  },
  /** The fog demon can't be seen any more, and then again. */
  bossVanished: {
    rank: RANK.NEWS,
    height: 0.18,
    title: { size: 22, color: "#BB99FF", bold: true, outline: 4 },
    motion: { comesMs: 100, staysMs: 900, goesMs: 500, rises: 30 },
  },
  bossRevealed: {
    rank: RANK.NEWS,
    height: 0.18,
    title: { size: 22, color: "#FFAA66", bold: true, outline: 4 },
    motion: { comesMs: 100, staysMs: 700, goesMs: 400, rises: 30 },
  },
  fogCleared: {
    rank: RANK.NEWS,
    height: 0.2,
    title: { size: 24, color: WHITE, bold: true, outline: 4 },
    motion: { comesMs: 100, staysMs: 700, goesMs: 400, by: "growing" },
  },
  duelHit: verdict(GOLD),
  duelStreak: { ...verdict(GOLD), text: { size: 13, color: GOLD, outline: 3 } },
  duelTrapped: verdict("#FF4444"),
  duelDodged: verdict("#4ADE80"),
  duelMissed: verdict(GREY),
  duelS: grade(GOLD),
  duelA: grade("#4ADE80"),
  duelB: grade("#60A5FA"),
  duelC: grade(GREY),
  perfectDodge: {
    home: "hero",
    title: { size: 28, color: GOLD, bold: true, outline: 4 },
    motion: { comesMs: 120, staysMs: 300, goesMs: 380, by: "growing", rises: 20 },
  },
  interrupted: {
    home: "thing",
    title: { size: 36, color: GOLD, bold: true, outline: 5 },
    motion: { comesMs: 200, staysMs: 600, goesMs: 400, by: "growing", rises: 30 },
  },
  /** The player has gone too far from the banner. */
  tooFar: {
    home: "edge",
    isState: true,
    title: { size: 13, color: "#FF6666", bold: true },
    board: { width: 130, fill: 0.9, edge: 1, colors: [0x1a0033, 0xa855f7] },
    motion: { ...STAND, comesMs: 300, shakes: 3 },
  },
  /** Its name, and what to do about it. */
  bossSkill: {
    home: "blow",
    isState: true,
    title: {
      size: 24,
      color: "#FF4444",
      bold: true,
      outline: 4,
      flash: { halfMs: 200, faintest: 0.5, scales: [0.8, 1.2] },
    },
    text: { size: 13, color: WHITE, bold: true, outline: 3, flash: { halfMs: 400, faintest: 0.6 } },
    motion: STAND,
  },
} as const satisfies Record<string, NoticeLook>;

export type NoticeKind = keyof typeof NOTICES;
/** The kinds that are about a thing on the field, and those that tell of a state. */
export type ThingNotice = KindsWith<{ home: "thing" }>;
export type StateNotice = KindsWith<{ isState: true }>;
type KindsWith<Trait> = {
  [Kind in NoticeKind]: (typeof NOTICES)[Kind] extends Trait ? Kind : never;
}[NoticeKind];
