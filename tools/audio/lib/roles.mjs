/**
 * How loud a sound is by its part in the game, in LUFS: effects by their loudest 200 ms, music as a whole.
 * Music lies 5 dB below the effects that carry news; the dying horde stays down beside the music.
 * What is heard while somebody tells a story takes no word from her: its places lie below the music.
 */
export const ROLES = {
  wound: -13,
  story: -13,
  news: -14,
  interface: -15,
  hush: -18,
  music: -19,
  crowd: -20,
  place: -21,
};

/** Highest peak of any file, so that encoding doesn't clip. */
export const CEILING = -2;
