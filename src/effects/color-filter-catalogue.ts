/** How much of red, green and blue a mood lets through. */
const COLOR_FILTER_PRESETS = {
  normal: [1, 1, 1],
  hurt: [1.3, 0.7, 0.7],
  poison: [0.7, 1.2, 0.7],
  ice: [0.8, 0.9, 1.3],
  fire: [1.2, 0.9, 0.7],
  dark: [0.9, 0.7, 1.1],
  holy: [1.1, 1.1, 0.8],
  grayscale: [0.8, 0.8, 0.8],
  sepia: [1.1, 0.9, 0.7],
  boss: [0.9, 0.8, 0.85],
} as const satisfies Record<string, readonly [red: number, green: number, blue: number]>;

export type ColorFilterName = keyof typeof COLOR_FILTER_PRESETS;

/** The colour with which the screen is multiplied on the way from one filter to another. */
export function filterColor(from: ColorFilterName, to: ColorFilterName, share: number): number {
  return COLOR_FILTER_PRESETS[from].reduce<number>((color, start, channel) => {
    const multiplier = start + (COLOR_FILTER_PRESETS[to][channel]! - start) * share;
    const value = Math.round(128 * (multiplier - 1) + 128);
    return (color << 8) | Math.max(0, Math.min(255, value));
  }, 0);
}
