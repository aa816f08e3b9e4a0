import type { IconKey } from "../../ui/icons/icon-catalogue";
import type { LineLook } from "./add-line";
import type { Home } from "./places";
import type { WordsLook } from "./shown-words";

/** What matters more is read first. */
export const RANK = {
  /** Nice to know. */
  ASIDE: 0,
  NEWS: 1,
  /** How an event has ended, and what it has brought. */
  OUTCOME: 2,
  /** What a choice of skills has led to: read before the next cards come. */
  DEED: 3,
  /** An event that asks something has begun. */
  TASK: 4,
  ALARM: 5,
  /** What has become of the boss: it's told at once, whatever is being read. */
  TURN: 6,
  /** A blow is on its way. */
  WARNING: 7,
} as const;

export interface NoticeLook extends WordsLook {
  /** "news" where nothing is said. */
  readonly home?: Home;
  /** Tells of a state, and must be told how to know that it's over. */
  readonly isState?: true;
  /** For newcomers: it waits until the one before has sunk in. */
  readonly isLesson?: true;
  /** Nobody learns while a blow is on its way or somebody speaks: it waits for both, and the speakers then for it. */
  readonly isAdvice?: true;
  /** Once its second line could be read so many times in a battle, the title is enough. */
  readonly explains?: number;
  /** Once it could be read so many times in a battle, it isn't told any more: the player knows what it looks like. */
  readonly times?: number;
  /** Words that are wider than this take several lines. */
  readonly width?: number;
  readonly title: LineLook;
  /** Of the line beneath, if there is one. */
  readonly text?: LineLook;
  /** Stands in a slim line at the field's upper edge, where it hides nobody. All else is large, short, and rare. */
  readonly isLine?: true;
  /** Says what the panel of an event will say, and stands in its place until it has been read. */
  readonly isForPanel?: true;
  /** To both sides of the title. */
  readonly icon?: { readonly key: IconKey; readonly size: number; readonly color: number };
  /** An alarm that doesn't hush the immortal's thoughts: they are what it warns of. */
  readonly isHeardWithThoughts?: true;
}

const GOLD = "#FFD700";
const WHITE = "#FFFFFF";
/** No word is larger that stands beside others. */
export const NOTE_SIZE = 16;
export const TEXT_SIZE = 14;
/** Stays until it is taken away. */
const STAND = { comesMs: 120, staysMs: Number.POSITIVE_INFINITY, goesMs: 0 };
const ALWAYS = Number.POSITIVE_INFINITY;
/** What is told of a blow later than this would be taken for the next one's. */
const MOMENT_MS = 600;

const inLine = (color: string, staysMs = 1200) =>
  ({
    rank: RANK.NEWS,
    isLine: true,
    title: { size: NOTE_SIZE, color, bold: true, outline: 2 },
    text: { size: TEXT_SIZE, color: WHITE, bold: true, outline: 2 },
    motion: { comesMs: 80, staysMs, goesMs: 200 },
  }) as const;

/** A turn in a boss's fight. */
const turn = (color: string) => ({ ...inLine(color), rank: RANK.TURN }) as const;

/** How a round of a duel has ended, and what all of them were worth. */
const verdict = (color: string) => ({ ...inLine(color, 1500), rank: RANK.ALARM }) as const;
const grade = (color: string) => ({ ...inLine(color, 3000), rank: RANK.OUTCOME }) as const;

/** Beside the hero: short and small, since the one large word of the moment stands above. */
const note = (color: string) => ({ size: NOTE_SIZE, color, bold: true, outline: 3 }) as const;

/**
 * Everything that is announced over the field. Whoever has something new to tell adds a line. Most news are slim, and
 * one of them is read at a time.
 */
export const NOTICES = {
  /** How to walk, for whoever never has. */
  walk: {
    rank: RANK.ASIDE,
    patienceMs: ALWAYS,
    title: { size: 20, color: GOLD, bold: true, outline: 3 },
    motion: { ...STAND, beatMs: 1600 },
  },
  wave: { ...inLine("#7AAEFF", 800), rank: RANK.ASIDE, isState: true, patienceMs: 1000 },
  /** The pet has wrapped its master in ice. */
  cocoon: {
    rank: RANK.ALARM,
    home: "hero",
    title: note("#88CCFF"),
    motion: { comesMs: 150, staysMs: 1500, goesMs: 300 },
  },
  /** The whole screen's edges glow red with it: the crowd that comes is to be seen. */
  surgeWarning: { ...inLine("#FF8866", 2400), rank: RANK.ALARM, isState: true },
  surge: { ...inLine("#FF6655", 1300), rank: RANK.ALARM, patienceMs: 2500 },
  surgeOver: { ...inLine("#44FF88"), rank: RANK.ASIDE, isState: true, patienceMs: 1000 },

  /** After that the blinking bar says it, and an arrow where to go. */
  spiritLow: {
    ...inLine("#FFAA00", 2000),
    rank: RANK.ALARM,
    isState: true,
    isHeardWithThoughts: true,
    explains: 2,
  },
  /** What spirit is for, for whoever sees it sink for the first time. */
  spiritLesson: { ...inLine("#D9A8FF", 5000), rank: RANK.TASK, isLesson: true },

  /** The spirit root has held on to a life. */
  revival: {
    rank: RANK.ALARM,
    title: { size: 32, color: GOLD, bold: true, outline: 4 },
    text: { size: 16, color: WHITE, outline: 2 },
    motion: { comesMs: 100, staysMs: 1200, goesMs: 800, rises: 30 },
  },
  stones: { ...inLine(GOLD), rank: RANK.ASIDE },

  /** What the immortal has made of a thing on the field. Most of it soon ends: later it would be a lie. */
  opportunity: { ...inLine("#FFE066", 1800), patienceMs: 2500 },

  evolution: {
    rank: RANK.DEED,
    title: { size: 24, color: GOLD, bold: true, outline: 4 },
    text: { size: 16, color: WHITE, outline: 2 },
    motion: { comesMs: 300, staysMs: 2700, goesMs: 2000, rises: 20 },
  },
  /** A skill does at its highest level what it has always done. */
  growth: { ...inLine(GOLD, 2000), rank: RANK.DEED },
  combination: { ...inLine(GOLD, 2000), rank: RANK.DEED },

  /** The skill that chance has brought, which the player hasn't seen on a card. */
  fate: inLine(GOLD, 2600),

  /** It stays for the whole battle, so it can wait for the news of the event that has brought it. */
  boon: { ...inLine(GOLD, 2000), patienceMs: 10_000 },

  /** What a boon is, for whoever never had one. */
  boonLesson: { ...inLine(GOLD, 5000), isLesson: true },

  /** The immortal's next chapter. */
  wish: inLine(GOLD, 3000),

  /** A surprise gives its name, in a colour of its own. */
  secret: { ...inLine(WHITE, 2000), rank: RANK.OUTCOME },
  /** Several speak at once. */
  voices: {
    rank: RANK.OUTCOME,
    title: { size: 15, color: WHITE, bold: true, outline: 3 },
    motion: { comesMs: 200, staysMs: 3000, goesMs: 300 },
  },
  resonance: inLine("#FFE066", 2200),

  /** With the immortal's advice. */
  eventTitle: { ...inLine("#EEDD88", 2600), rank: RANK.TASK, isState: true, isForPanel: true },

  /** With what it has brought. */
  eventWon: { ...inLine("#66FF66", 1000), rank: RANK.OUTCOME },
  /** With what went wrong. Later nobody knows any more what it was about. */
  eventLost: { ...inLine("#FF8877", 2000), rank: RANK.OUTCOME, patienceMs: 1500 },
  /** Of an event that is neither won nor lost. */
  eventGains: { ...inLine(GOLD, 2500), rank: RANK.OUTCOME },

  /** What simply happens, or where an event may lead. */
  eventHint: inLine(GOLD, 2000),

  /** What an older event calls out, in a colour of its own. */
  trial: {
    rank: RANK.ALARM,
    title: { size: 24, color: WHITE, bold: true, outline: 4 },
    motion: { comesMs: 100, staysMs: 2200, goesMs: 700, rises: 30 },
  },
  trialOfSwords: {
    rank: RANK.ALARM,
    title: { size: 18, color: WHITE, bold: true, outline: 4 },
    icon: { key: "element_sword", size: 24, color: 0xffd700 },
    motion: { comesMs: 100, staysMs: 2200, goesMs: 700, rises: 30 },
  },
  /** Half a minute before a boss comes. */
  foeNear: { ...inLine("#FF9977", 2600), isState: true, patienceMs: 5000 },
  bossNear: { ...inLine("#FF6655", 2300), rank: RANK.ALARM, isState: true },
  /** The boss will soon have outlasted the clock. */
  timeShort: { ...inLine("#FF9944", 2400), rank: RANK.ALARM, isState: true },
  bossPhase: { ...turn(GOLD), isState: true },
  /** How to use what stands on a boss's field, in the boss's colour. */
  bossHint: { ...inLine(WHITE, 3000), isState: true, isAdvice: true },
  /** Of what stands there only for some seconds. */
  bossHintAtOnce: { ...turn(WHITE), isState: true },
  /** How to fight a boss, for whoever never has. */
  firstFight: { ...inLine(GOLD, 4000), rank: RANK.ALARM, isState: true, isAdvice: true },
  /** What would hurt a boss more than what the player does. */
  hardlyHurt: { ...inLine(GOLD, 4000), isState: true, isAdvice: true },
  /** Only from near by it can be hurt. */
  bossFar: { ...inLine("#FFE066", 2500), isState: true, isAdvice: true, times: 3 },
  lanternBroken: { ...turn(GOLD), times: 2 },
  pillarBroken: { ...turn("#FFDD66"), times: 2 },
  /** After the first time the bar says enough of both. */
  shellBroken: { ...turn("#FF9966"), isState: true, times: 1 },
  shellBack: { ...turn("#DDBB88"), isState: true, times: 1 },
  springFreed: { ...turn("#66DDFF"), times: 2 },
  /** What the sword master has left behind strikes out, in the colour of his mood. */
  echoBurst: { ...inLine(WHITE), patienceMs: 300, times: 1 },
  /** The player has taken one in. After that the spirit is seen rising. */
  echoAbsorbed: { ...inLine("#88FFDD"), patienceMs: 3000, times: 1 },
  /** The fog demon can't be seen any more, and then again. */
  bossVanished: { ...turn("#BB99FF"), patienceMs: 500, times: 2 },
  bossRevealed: { ...turn("#FFAA66"), patienceMs: 500, times: 2 },
  fogCleared: { ...inLine(WHITE), times: 2 },
  duelHit: verdict(GOLD),
  duelTrapped: verdict("#FF4444"),
  duelDodged: verdict("#4ADE80"),
  duelMissed: verdict("#AAAAAA"),
  duelS: grade(GOLD),
  duelA: grade("#4ADE80"),
  duelB: grade("#60A5FA"),
  duelC: grade("#AAAAAA"),
  /** A gate has taken the player elsewhere. */
  passage: {
    rank: RANK.ALARM,
    patienceMs: 600,
    home: "hero",
    title: note("#D9B8FF"),
    motion: { comesMs: 80, staysMs: 1200, goesMs: 300 },
  },
  /** A gate will take the player back to where they came from. */
  calledBack: {
    rank: RANK.ALARM,
    patienceMs: 1000,
    home: "hero",
    title: note("#D9B8FF"),
    motion: { comesMs: 100, staysMs: 2400, goesMs: 300, beatMs: 500 },
  },
  /** The body doesn't obey as usual for a while: how, and how long. */
  burden: {
    rank: RANK.ALARM,
    home: "hero",
    isState: true,
    title: note("#D9A8FF"),
    text: { size: 13, color: WHITE, bold: true, outline: 3 },
    motion: { comesMs: 100, staysMs: 4000, goesMs: 300 },
  },
  /** What was announced has fallen on the hero, and something has kept it off. */
  unhurt: {
    rank: RANK.NEWS,
    patienceMs: 300,
    home: "hero",
    title: note("#9FD8FF"),
    motion: { comesMs: 80, staysMs: 600, goesMs: 300, rises: 16 },
  },
  perfectDodge: {
    rank: RANK.OUTCOME,
    patienceMs: MOMENT_MS,
    home: "hero",
    isState: true,
    explains: 2,
    title: note(GOLD),
    text: { size: 13, color: WHITE, bold: true, outline: 3 },
    motion: { comesMs: 120, staysMs: 300, goesMs: 380, grows: true, rises: 20 },
  },
  /** Nothing flies and nothing is announced when a boss's body hurts whoever stands in it. */
  bossTouch: { ...inLine("#FF9988", 2000), times: 2 },
  interrupted: turn(GOLD),
  /** What the house beside the hero means. */
  wayBack: { ...inLine("#7CFFB0", 2400), rank: RANK.TASK, isState: true, patienceMs: 5000 },
  /** The player has gone too far from the banner: said where the storm is. Storm and arrow go on telling it. */
  tooFar: {
    rank: RANK.ALARM,
    home: "edge",
    isState: true,
    width: 170,
    title: { ...note("#BFE8FF"), size: 14 },
    text: { size: 12, color: WHITE, bold: true, outline: 3 },
    motion: { comesMs: 120, staysMs: 3000, goesMs: 400 },
  },
  /** What a boss throws between its skills: soon the player knows what its marks look like. */
  bossBasic: { ...inLine("#FF8877", 1300), home: "boss", patienceMs: 900, times: 4 },
  /** A boss's skill is on its way. */
  bossSkill: {
    ...inLine("#FF8877"),
    home: "boss",
    rank: RANK.WARNING,
    motion: { ...STAND, comesMs: 60 },
  },
} as const satisfies Record<string, NoticeLook>;

export type NoticeKind = keyof typeof NOTICES;
/** The kinds that are about a place on the field, and those that tell of a state. */
export type PlacedNotice = KindsWith<{ home: "edge" }>;
export type StateNotice = KindsWith<{ isState: true }>;
type KindsWith<Trait> = {
  [Kind in NoticeKind]: (typeof NOTICES)[Kind] extends Trait ? Kind : never;
}[NoticeKind];
