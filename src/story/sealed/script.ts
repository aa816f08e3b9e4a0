/*
 * Holds how each of the fifty segments is told, as plain data keyed by segment number and free of
 * any language's words. Lists of line numbers give the common traits, cues add what single lines
 * need, and replies do the same for the answers. The segments module joins this with the words,
 * and the playback engine acts on speed, silence, sound, music and light, while it hands the
 * effect and the narration mark on untouched. The counts bind the dictionaries: whoever inserts a
 * line must raise the count, shift the numbers after it and add the words.
 */
import type { StoryMusicTag, StorySoundTag } from "../../core/audio/audio-assets";
import type { StoryBackgroundKey } from "./backgrounds";

/**
 * Just names; the engine maps them to 18, 45, 8 and 0 ms a character. Its table needs an entry for
 * each name, so a new speed won't compile until it has a time there.
 */
export type TypingSpeed = "normal" | "slow" | "fast" | "instant";

/** What comes with a line besides its words. */
export interface LineCues {
  /**
   * The table writes it only in replies; a segment's own lines get theirs from the slow and
   * instant lists. Written in a segment's cues it would win over both. A reply without one is
   * typed at normal speed, the engine's fallback.
   */
  readonly speed?: TypingSpeed;
  /**
   * Called for in this order before pauseBefore begins, so a sound leads in its line: in segment 1
   * SFX-01 comes first, 1200 ms pass, then the first letter appears.
   */
  readonly sfx?: readonly StorySoundTag[];
  /** Milliseconds of silence before and after it. */
  readonly pauseBefore?: number;
  readonly pauseAfter?: number;
  /** Light over the whole screen. */
  readonly fxTag?: "burst" | "aura";
  /** What happens to the line itself. */
  readonly effect?: "grow" | "fade" | "shake" | "fadein";
  readonly bgChange?: StoryBackgroundKey;
  readonly bgmChange?: StoryMusicTag | "stop";
  readonly screenShake?: true;
  /**
   * For a segment's own lines the narration list sets it, so the table writes it only in a reply,
   * the first of segment 37. The engine doesn't look at it; it arrives with the line in
   * onLineStart.
   */
  readonly isNarration?: true;
}

/**
 * Line numbers must lie between 1 and lines, and nothing here checks it: localizeSegment builds
 * just as many lines as are counted, so a cue beyond them is never told, though soundsOf would
 * still list its sounds. Replies stand in the order of the answers, which is also that of the
 * dictionaries and of CHOICE_FAVOR, so the three must change together.
 */
export interface SegmentCues {
  /**
   * The engine tells of a background only when a line changes it, so whoever shows the segment has
   * to take the opening one from here.
   */
  readonly bgColor: StoryBackgroundKey;
  /** Without one the music goes on. */
  readonly bgm?: StoryMusicTag;
  /** Sounds of the place, once, as it opens. */
  readonly ambience?: readonly StorySoundTag[];
  /** How many there are. All that follows counts them from 1. */
  readonly lines: number;
  readonly slow?: readonly number[];
  readonly instant?: readonly number[];
  readonly narration?: readonly number[];
  readonly cues?: Readonly<Record<number, LineCues>>;
  /** How the reply to each of the player's answers is told. */
  readonly replies?: readonly (readonly LineCues[])[];
}

/** How the sealed immortal's story is told: its pace, its silence and its light. The words stand in the dictionaries. */
export const SEALED_STORY_SEGMENTS: Readonly<Record<number, SegmentCues>> = {
  1: {
    bgColor: "dark-purple",
    bgm: "BGM-01",
    ambience: ["SFX-03"],
    lines: 12,
    slow: [1, 12],
    instant: [7],
    cues: {
      1: { sfx: ["SFX-01"], pauseBefore: 1200, effect: "fadein" },
      2: { fxTag: "aura", pauseBefore: 800 },
      4: { pauseBefore: 1000 },
      7: { bgChange: "dark-red", pauseBefore: 600, effect: "grow" },
      9: { bgChange: "dark-purple" },
      12: { pauseAfter: 1500 },
    },
  },
  2: {
    bgColor: "dark-purple",
    bgm: "BGM-01",
    ambience: ["SFX-03"],
    lines: 14,
    slow: [5, 13, 14],
    cues: { 14: { pauseAfter: 1000 } },
  },
  3: {
    bgColor: "dark-purple",
    bgm: "BGM-01",
    lines: 14,
    slow: [11, 14],
    cues: { 9: { effect: "grow" }, 11: { sfx: ["SFX-07"], pauseAfter: 1500, effect: "fade" } },
  },
  4: {
    bgColor: "dark-purple",
    bgm: "BGM-01",
    lines: 12,
    slow: [12],
    cues: { 10: { effect: "grow" }, 12: { pauseAfter: 800 } },
  },
  5: { bgColor: "dark-purple", bgm: "BGM-01", lines: 10, slow: [9], instant: [6] },
  6: { bgColor: "dark-purple", bgm: "BGM-01", ambience: ["SFX-03"], lines: 12, slow: [11, 12], instant: [6] },
  7: {
    bgColor: "dark-red",
    bgm: "BGM-01",
    lines: 14,
    slow: [9, 13, 14],
    instant: [1],
    cues: { 1: { sfx: ["SFX-06"] }, 12: { effect: "grow" }, 14: { bgmChange: "BGM-02" } },
  },
  8: {
    bgColor: "dark-purple",
    bgm: "BGM-01",
    lines: 4,
    slow: [4],
    cues: { 4: { sfx: ["SFX-09"], pauseAfter: 500 } },
    replies: [
      [{}, { speed: "slow" }, {}],
      [{ speed: "slow" }, {}, {}],
      [{ speed: "slow", effect: "fade" }, { speed: "slow" }, { speed: "slow" }],
    ],
  },
  9: {
    bgColor: "pure-black",
    bgm: "BGM-03",
    ambience: ["SFX-04"],
    lines: 11,
    slow: [2, 3, 6, 7, 9],
    instant: [10],
    cues: {
      1: { bgChange: "dark-blue" },
      3: { sfx: ["SFX-07"], pauseAfter: 1200 },
      4: { bgChange: "black" },
      9: { pauseAfter: 2000, effect: "fade" },
    },
  },
  10: {
    bgColor: "dark-purple",
    bgm: "BGM-01",
    lines: 13,
    slow: [8, 12, 13],
    instant: [4],
    narration: [1, 9],
    cues: {
      4: { fxTag: "burst", sfx: ["SFX-01", "SFX-06"], effect: "shake" },
      5: { effect: "fade" },
      8: { sfx: ["SFX-07"], pauseAfter: 2000, effect: "fade" },
      12: { bgmChange: "stop" },
      13: { pauseAfter: 3000 },
    },
  },
  11: { bgColor: "dark-purple", bgm: "BGM-01", ambience: ["SFX-03"], lines: 13, slow: [8, 12, 13] },
  12: {
    bgColor: "dark-red",
    bgm: "BGM-02",
    lines: 10,
    slow: [10],
    instant: [1, 3],
    cues: { 1: { sfx: ["SFX-06", "SFX-10"] }, 3: { effect: "grow" } },
  },
  13: { bgColor: "dark-purple", bgm: "BGM-01", lines: 14, slow: [7, 14], instant: [2, 8] },
  14: {
    bgColor: "dark-purple",
    bgm: "BGM-01",
    lines: 17,
    slow: [8, 10, 16, 17],
    cues: {
      1: { sfx: ["SFX-06"] },
      10: { sfx: ["SFX-07"], pauseAfter: 1500 },
      11: { bgmChange: "BGM-04" },
      16: { effect: "fade" },
    },
  },
  15: {
    bgColor: "dark-purple",
    bgm: "BGM-04",
    ambience: ["SFX-08"],
    lines: 15,
    slow: [11, 13, 15],
    instant: [3, 9],
    cues: { 11: { sfx: ["SFX-07"], pauseAfter: 2000 }, 14: { effect: "fade" } },
  },
  16: {
    bgColor: "dark-purple",
    bgm: "BGM-01",
    lines: 15,
    slow: [14, 15],
    instant: [7],
    cues: { 7: { effect: "grow" } },
  },
  17: {
    bgColor: "dark-red",
    bgm: "BGM-02",
    lines: 15,
    slow: [3, 8, 12, 14, 15],
    instant: [1],
    narration: [2],
    cues: { 1: { sfx: ["SFX-01", "SFX-06", "SFX-12"], effect: "shake" }, 8: { pauseAfter: 1200 } },
  },
  18: {
    bgColor: "pure-black",
    bgm: "BGM-03",
    ambience: ["SFX-04"],
    lines: 13,
    slow: [1, 5, 10, 12, 13],
    instant: [11],
    cues: { 10: { sfx: ["SFX-07"], pauseAfter: 2000, effect: "fade" }, 12: { effect: "fade" } },
  },
  19: {
    bgColor: "dark-purple",
    bgm: "BGM-01",
    lines: 10,
    slow: [5, 7, 10],
    instant: [8],
    cues: { 7: { pauseAfter: 1200 }, 8: { effect: "grow" } },
  },
  20: {
    bgColor: "dark-purple",
    bgm: "BGM-04",
    lines: 17,
    slow: [5, 8, 11, 12, 15, 16, 17],
    cues: {
      11: { bgmChange: "stop", sfx: ["SFX-13"], pauseBefore: 2000, effect: "grow" },
      12: { pauseBefore: 1000 },
      15: { sfx: ["SFX-07"], pauseAfter: 2000 },
      16: { effect: "fade" },
      17: { pauseAfter: 3000 },
    },
  },
  21: {
    bgColor: "dark-red",
    bgm: "BGM-01",
    lines: 20,
    slow: [14, 20],
    instant: [1],
    cues: { 1: { sfx: ["SFX-06", "SFX-10"] }, 19: { effect: "grow" } },
  },
  22: { bgColor: "dark-purple", bgm: "BGM-01", lines: 20, slow: [4, 13, 17, 19, 20], instant: [6] },
  23: {
    bgColor: "dark-purple",
    bgm: "BGM-04",
    ambience: ["SFX-08"],
    lines: 15,
    slow: [6, 9, 10, 13, 14, 15],
    cues: { 9: { pauseAfter: 1200 } },
  },
  24: {
    bgColor: "dark-red",
    bgm: "BGM-02",
    lines: 13,
    slow: [9, 10, 13],
    instant: [6],
    cues: { 1: { sfx: ["SFX-06"] }, 9: { sfx: ["SFX-14"], pauseBefore: 1500 } },
  },
  25: {
    bgColor: "dark-red",
    bgm: "BGM-02",
    lines: 15,
    slow: [11, 12, 13],
    instant: [14],
    cues: { 1: { sfx: ["SFX-06"] } },
  },
  26: { bgColor: "dark-purple", bgm: "BGM-01", lines: 14, slow: [11, 14] },
  27: {
    bgColor: "dark-purple",
    bgm: "BGM-01",
    lines: 15,
    slow: [3, 13, 14, 15],
    cues: { 3: { sfx: ["SFX-07"], pauseAfter: 800 } },
  },
  28: {
    bgColor: "dark-purple",
    bgm: "BGM-01",
    lines: 8,
    slow: [8],
    cues: { 8: { sfx: ["SFX-09"], pauseAfter: 500 } },
    replies: [
      [{}, { speed: "slow" }, {}, { speed: "instant" }],
      [{ speed: "slow" }, {}, { speed: "slow" }, {}],
      [{}, {}, { speed: "slow" }],
    ],
  },
  29: {
    bgColor: "pure-black",
    bgm: "BGM-03",
    ambience: ["SFX-04"],
    lines: 13,
    slow: [9, 11, 12, 13],
    cues: {
      2: { sfx: ["SFX-07"], pauseAfter: 1000, effect: "fade" },
      3: { pauseAfter: 800, effect: "fade" },
      4: { effect: "fade" },
    },
  },
  30: {
    bgColor: "dark-purple",
    bgm: "BGM-04",
    lines: 15,
    slow: [3, 6, 7, 14, 15],
    cues: {
      7: { bgmChange: "stop", sfx: ["SFX-13", "SFX-14"], pauseBefore: 2000, effect: "grow" },
      8: { pauseBefore: 1500 },
      14: { pauseAfter: 2000 },
      15: { pauseAfter: 3000 },
    },
  },
  31: {
    bgColor: "warm-brown",
    bgm: "BGM-04",
    ambience: ["SFX-08"],
    lines: 12,
    slow: [3, 7, 10, 11, 12],
    cues: { 3: { pauseAfter: 1200 }, 6: { effect: "grow" } },
  },
  32: {
    bgColor: "warm-brown",
    bgm: "BGM-05",
    ambience: ["SFX-08"],
    lines: 18,
    slow: [6, 10, 14, 15, 18],
    cues: { 13: { effect: "fade" }, 15: { effect: "fade" } },
  },
  33: {
    bgColor: "dark-red",
    bgm: "BGM-04",
    lines: 17,
    slow: [9, 16, 17],
    instant: [1, 8],
    cues: {
      1: { sfx: ["SFX-06", "SFX-12"] },
      9: { bgmChange: "stop", sfx: ["SFX-07"], pauseBefore: 2000, pauseAfter: 2000 },
    },
  },
  34: {
    bgColor: "pure-black",
    lines: 15,
    slow: [1, 5, 7, 8, 11, 12, 14, 15],
    instant: [13],
    cues: {
      1: { sfx: ["SFX-07"], pauseAfter: 3000 },
      8: { pauseAfter: 2000, effect: "fade" },
      12: { sfx: ["SFX-07"], pauseAfter: 3000, effect: "fade" },
      13: { effect: "shake" },
      14: { effect: "fade" },
    },
  },
  35: {
    bgColor: "warm-brown",
    bgm: "BGM-05",
    ambience: ["SFX-08", "SFX-03"],
    lines: 16,
    slow: [11, 15, 16],
    cues: { 14: { effect: "fade" }, 15: { pauseAfter: 2000, effect: "grow" }, 16: { pauseAfter: 2000 } },
  },
  36: {
    bgColor: "dark-red",
    bgm: "BGM-02",
    lines: 23,
    slow: [13, 20, 22, 23],
    instant: [1, 8, 17, 21],
    cues: { 1: { sfx: ["SFX-06", "SFX-14"] } },
  },
  37: {
    bgColor: "dark-red",
    bgm: "BGM-02",
    lines: 13,
    slow: [12, 13],
    instant: [1],
    cues: { 1: { sfx: ["SFX-06"] }, 7: { effect: "grow" }, 13: { sfx: ["SFX-09"], pauseAfter: 500 } },
    replies: [
      [{ speed: "slow" }, {}, { isNarration: true, effect: "fade" }],
      [{ speed: "slow" }, { effect: "fade" }, { speed: "slow" }],
      [{ speed: "slow" }, {}, { speed: "slow" }],
    ],
  },
  38: {
    bgColor: "dark-purple",
    bgm: "BGM-01",
    lines: 20,
    slow: [6, 19, 20],
    instant: [14, 16],
    cues: { 1: { sfx: ["SFX-12"] } },
  },
  39: {
    bgColor: "pure-black",
    bgm: "BGM-04",
    lines: 19,
    slow: [5, 6, 9, 11, 12, 15, 17, 18, 19],
    cues: {
      6: { sfx: ["SFX-07"], pauseAfter: 2000 },
      12: { effect: "fade" },
      15: { effect: "fade" },
      18: { sfx: ["SFX-07"], pauseAfter: 2000 },
      19: { pauseAfter: 3000 },
    },
  },
  40: {
    bgColor: "pure-black",
    bgm: "BGM-03",
    ambience: ["SFX-04"],
    lines: 15,
    slow: [1, 5, 8, 9, 13, 14, 15],
    instant: [7],
    cues: {
      1: { pauseAfter: 1500 },
      3: { effect: "fade" },
      9: { sfx: ["SFX-07"], pauseAfter: 2000 },
      14: { effect: "fade" },
      15: { pauseAfter: 3000 },
    },
  },
  41: {
    bgColor: "dark-purple",
    bgm: "BGM-03",
    ambience: ["SFX-03", "SFX-04"],
    lines: 20,
    slow: [8, 14, 17, 18, 20],
    cues: { 14: { pauseAfter: 1500 }, 16: { effect: "grow" } },
  },
  42: {
    bgColor: "dark-red",
    bgm: "BGM-02",
    lines: 23,
    slow: [18, 20, 22, 23],
    instant: [1, 8, 14],
    cues: { 1: { sfx: ["SFX-06", "SFX-12"], effect: "shake" }, 23: { pauseAfter: 2000 } },
  },
  43: {
    bgColor: "dark-purple",
    bgm: "BGM-01",
    lines: 13,
    slow: [5, 7, 12, 13],
    instant: [9],
    cues: { 10: { effect: "grow" } },
  },
  44: { bgColor: "dark-purple", bgm: "BGM-01", lines: 20, slow: [20], cues: { 15: { effect: "grow" } } },
  45: {
    bgColor: "dark-red",
    bgm: "BGM-02",
    lines: 19,
    slow: [11, 18, 19],
    instant: [14],
    cues: { 1: { sfx: ["SFX-06", "SFX-10"] } },
  },
  46: {
    bgColor: "dark-purple",
    bgm: "BGM-03",
    ambience: ["SFX-04"],
    lines: 15,
    slow: [2, 15],
    cues: { 2: { sfx: ["SFX-07"], pauseAfter: 1500 }, 7: { effect: "fade" }, 15: { effect: "grow" } },
  },
  47: {
    bgColor: "pure-black",
    bgm: "BGM-05",
    ambience: ["SFX-04"],
    lines: 10,
    slow: [1, 3, 6, 7, 8, 10],
    cues: {
      3: { pauseAfter: 1500 },
      7: { effect: "fade" },
      9: { bgmChange: "BGM-06", pauseBefore: 2000 },
      10: { fxTag: "burst", pauseAfter: 3000, effect: "grow" },
    },
  },
  48: {
    bgColor: "dark-purple",
    bgm: "BGM-06",
    ambience: ["SFX-03"],
    lines: 15,
    slow: [1, 2, 3, 4, 6, 7, 8, 10, 11, 12, 13, 14, 15],
    instant: [5, 9],
    narration: [1, 2, 4, 6, 8, 10, 11, 13],
    cues: {
      1: { fxTag: "aura", sfx: ["SFX-15"] },
      3: { effect: "fade" },
      4: { bgChange: "pure-black", pauseBefore: 800 },
      5: { screenShake: true, effect: "shake" },
      6: { fxTag: "burst", sfx: ["SFX-16"] },
      8: { bgChange: "black-to-white", pauseBefore: 1200 },
      9: { effect: "shake" },
      10: { pauseAfter: 2000, effect: "grow" },
      11: { bgChange: "dark-purple" },
      12: { pauseBefore: 1500 },
      13: { pauseAfter: 1500 },
      14: { pauseAfter: 1000 },
      15: { fxTag: "burst", pauseAfter: 3000, effect: "grow" },
    },
  },
  49: {
    bgColor: "sky-blue",
    bgm: "BGM-06",
    ambience: ["SFX-03", "SFX-17"],
    lines: 13,
    slow: [13],
    instant: [1, 5],
    cues: { 1: { effect: "grow" } },
  },
  50: {
    bgColor: "sky-blue",
    bgm: "BGM-06",
    ambience: ["SFX-17"],
    lines: 13,
    slow: [7, 9, 11, 12, 13],
    instant: [10],
    cues: {
      9: { pauseAfter: 2000 },
      10: { bgmChange: "BGM-07", fxTag: "burst", effect: "grow" },
      11: { pauseAfter: 1500 },
      13: { pauseAfter: 5000 },
    },
  },
};

/** Every sound that is heard in a segment. */
export function soundsOf(segment: number): StorySoundTag[] {
  // A number without a segment, such as 51, gives an empty list instead of an error. Replies
  // aren't read, so a sound written there would be missing.
  const { ambience = [], cues = {} } = SEALED_STORY_SEGMENTS[segment] ?? {};
  return [...ambience, ...Object.values(cues).flatMap(({ sfx = [] }) => sfx)];
}
