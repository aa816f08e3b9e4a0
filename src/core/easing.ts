/** Quick at first, then slower and slower. Takes and gives shares from 0 to 1. */
export const easeOut = (share: number): number => 1 - (1 - share) ** 3;
/** The same, less sudden. */
export const easeOutSoftly = (share: number): number => 1 - (1 - share) ** 2;
