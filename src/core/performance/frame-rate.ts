/**
 * The engine's frame limit for so many frames a second. It counts the display's intervals against the limit's: were
 * both equal, the least unevenness of a 60 Hz display would cost a frame, up to five a second. One percent more
 * leaves room for that.
 */
export const frameLimit = (framesPerSecond: number): number => framesPerSecond * 1.01;
