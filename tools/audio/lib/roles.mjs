/**
 * How loud a sound is by its part in the game, in LUFS: effects by their loudest 200 ms, music as a whole.
 * Music lies 12 dB below the effects that carry news; the dying horde stays down beside the music.
 * What is heard while somebody tells a story takes no word from her: its places lie below the music.
 */
export const ROLES = {
  reward: -12,
  battle: -12,
  interface: -15,
  story: -18,
  hush: -23,
  crowd: -23,
  music: -24,
  place: -26,
};

/** Highest peak of any file, so that encoding doesn't clip. */
export const CEILING = -2;
