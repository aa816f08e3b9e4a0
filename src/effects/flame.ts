import { silhouetteSheet, solid } from "./silhouettes";

/** Its tongues lick to the left: turned by a quarter they rise. */
export const FLAME = solid(
  40,
  [
    "#ff5420",
    "M47 2C46 24 22 32 0 27C-16 24 -28 34 -49 27C-34 20 -34 12 -47 3C-32 2 -30 -8 -44 -20C-26 -16 -20 -26 -28 -40C0 -36 46 -30 47 2Z",
  ],
  [
    "#ffa52e",
    "M40 3C38 18 18 22 0 17C-12 14 -20 18 -32 16C-20 8 -20 -4 -26 -12C-8 -10 -4 -18 -10 -26C14 -24 40 -18 40 3Z",
  ],
  ["#fff3bd", "M33 3C30 12 14 12 4 6C-2 4 -8 4 -14 4C-6 -2 2 -4 4 -12C18 -10 33 -8 33 3Z"],
);

/** For whoever burns without a skill's help. */
export const { paint: ensureFlame, stamp: stampFlame } = silhouetteSheet("flame", { flame: FLAME });
