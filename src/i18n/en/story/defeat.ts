/*
 * Provides the English scene shown around a defeat, split into four acts that hold their text as
 * ordered arrays of lines. The acts run from the fall, through waking in the Soul Banner, to
 * advice and a send-off.
 */
import type { Translation } from "../../translation";
import type { defeat as base } from "../../zh_TW/story/defeat";

/**
 * One array element is one displayed line, so a long sentence is broken by hand. Speech can span
 * elements: in act3 the quote opened before "Craft an Artifact" closes only after "Geng Jing Ore",
 * and the leading space lines the second half up under the first letter. Move or cut such lines as
 * a pair.
 */
export const defeat = {
  act1: {
    lines: [
      "Your knees go first.",
      "",
      "The noise fades. So does the pain.",
      "One thin line of light is left.",
      "",
      "The dark comes up",
      "and takes that, too.",
    ],
  },
  act2: {
    lines: [
      "You wake inside the Soul Banner.",
      "",
      "Old cloth all around, glowing.",
      "A thread of Spirit sews you up.",
      "",
      '"There. You held together."',
      "",
      '"The last one did not."',
    ],
  },
  act3: {
    lines: [
      '"Do you know why you lost?"',
      "",
      '"Not for want of courage."',
      '"For want of a decent coat."',
      "",
      '"Do not die with full pockets."',
      '"Craft an Artifact from the scraps,',
      ' then enhance it with Geng Jing Ore."',
      "",
      '"A little each time will do."',
      '"I know a mountain',
      ' that was built that way."',
    ],
  },
  act4: {
    lines: [
      '"Rest. There is no hurry."',
      "",
      '"Then go. I will keep a light on."',
      "",
      '"And do come back later this time."',
    ],
  },
} as const satisfies Translation<typeof base>;
