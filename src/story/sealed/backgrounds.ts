/** The grounds on which the sealed immortal's story is written. */
export interface StoryBackground {
  readonly color: number;
  /** How long it takes to turn into this one. */
  readonly transitionMs: number;
  readonly textColor: string;
  /** Of narration, and of what isn't part of the story. */
  readonly subTextColor: string;
  readonly symbolColor: string;
  /** The name and the skip button are written in dark letters there. */
  readonly isBright?: true;
}

const ground = (
  color: number,
  transitionMs: number,
  textColor: string,
  subTextColor: string,
  symbolColor: string,
): StoryBackground => ({ color, transitionMs, textColor, subTextColor, symbolColor });

export const STORY_BACKGROUNDS = {
  "dark-purple": ground(0x1a0a2e, 500, "#c8b8d8", "#8a7a9a", "#d4a8ff"),
  "dark-purple-2": ground(0x2d1b4e, 1500, "#d4c4e4", "#9a8aaa", "#d4a8ff"),
  "warm-brown": ground(0x3d2b1f, 1500, "#e8d8c8", "#a89880", "#ffd700"),
  "dark-red": ground(0x3d0c02, 800, "#ffcccc", "#cc8888", "#ff4444"),
  "pure-black": ground(0x000000, 800, "#ffffff", "#888888", "#ffffff"),
  "black-to-white": ground(0x000000, 3000, "#ffffff", "#888888", "#ffffff"),
  "sky-blue": { ...ground(0x87ceeb, 2000, "#2a3a4a", "#5a6a7a", "#1a5a8a"), isBright: true },
  "deep-cyan": ground(0x0a1628, 1500, "#b8c8d8", "#7888a8", "#88aacc"),
  "dark-gold": ground(0x2a1f0a, 1500, "#f0e0c0", "#b0a080", "#ffd700"),
  "dark-blue": ground(0x0a1a3d, 1000, "#b8d0f0", "#7090c0", "#6699ff"),
  "dark-green": ground(0x0a2a1a, 1000, "#b8e8c8", "#70a888", "#44cc66"),
  black: ground(0x0a0a0a, 600, "#e0e0e0", "#808080", "#cccccc"),
} as const satisfies Record<string, StoryBackground>;

export type StoryBackgroundKey = keyof typeof STORY_BACKGROUNDS;
