const GROWTH_RATE = 0.2;
const EVOLVE_MULTIPLIER = 1.5;

/** How much more there is to see of a skill the higher its level is, and once it has evolved. */
export const SkillVisualScale = {
  getMultiplier: (level: number, isEvolved: boolean): number =>
    (1 + (level - 1) * GROWTH_RATE) * (isEvolved ? EVOLVE_MULTIPLIER : 1),

  scaleFloat(base: number, level: number, isEvolved: boolean): number {
    return base * this.getMultiplier(level, isEvolved);
  },
  /** For counts. */
  scaleInt(base: number, level: number, isEvolved: boolean): number {
    return Math.trunc(this.scaleFloat(base, level, isEvolved));
  },
  scaleAlpha(base: number, level: number, isEvolved: boolean): number {
    return Math.max(0, Math.min(1, this.scaleFloat(base, level, isEvolved)));
  },

  /** From one colour to another by level; the evolved form has its own. */
  getColor(
    base: number,
    maximum: number,
    evolved: number,
    level: number,
    maxLevel: number,
    isEvolved: boolean,
  ): number {
    if (isEvolved) return evolved;
    if (maxLevel <= 1) return base;
    const share = (level - 1) / (maxLevel - 1);
    return [16, 8, 0].reduce((color, shift) => {
      const [from, to] = [(base >> shift) & 0xff, (maximum >> shift) & 0xff];
      return color | (Math.trunc(from + (to - from) * share) << shift);
    }, 0);
  },
};
