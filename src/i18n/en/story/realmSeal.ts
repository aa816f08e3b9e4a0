/*
 * Provides the English scene in which a tribulation strikes and the way to the next realm is
 * sealed. Its three acts move from the storm, to the seal, to what the player can still do
 * meanwhile.
 */
import type { Translation } from "../../translation";
import type { realmSeal as base } from "../../zh_TW/story/realmSeal";

/**
 * Quoted speech opens and closes within a single line here, so a line can be reworded without
 * touching its neighbours. Narration has no quotation marks, and that is the only thing that tells
 * the reader who is speaking.
 */
export const realmSeal = {
  act1: {
    lines: [
      "",
      "The sky darkens over the road.",
      "",
      "Violet lightning splits the clouds.",
      "The tribulation has come.",
    ],
  },
  act2: {
    lines: [
      "It strikes the banner, not you.",
      "The Sealed Immortal took it.",
      "",
      '"...A tribulation seal."',
      "",
      '"The way up is closed, for now."',
      '"Do not glare. I did not close it."',
    ],
  },
  act3: {
    lines: [
      '"Do not stand here waiting."',
      "",
      '"Your Artifacts can be better."',
      '"Your pets can grow."',
      '"The dead have more to tell you."',
      "",
      '"The seal will lift one day."',
      "",
      '"I have waited longer."',
      '"This time I have company."',
    ],
  },
} as const satisfies Translation<typeof base>;
