// Su Yuehua's theme, in three beats: a name called out over the fields, three times and each time from higher up,
// with room for an answer after each; then the way home, down to the last G.
// Nobody hears it whole before she gives her name. What plays earlier breaks off, or ends somewhere else.

export const FIRST = "D5q B4h | _h.";
export const SECOND = "E5q. D5e B4q | A4h.";
export const THIRD = "G5q. E5e D5q | B4h.";
export const HOME = "A4q. B4e A4q | G4h.";

export const WHOLE = [FIRST, SECOND, THIRD, HOME].join(" | ");

/** The same tune in another octave. */
export const octaves = (tune, steps) =>
  tune.replace(/([A-G][#b]?)(\d)/g, (_, name, octave) => `${name}${Number(octave) + steps}`);
