/*
 * Holds the English lines of one speaker in five stages, whose tone warms from curt dismissal to
 * an open welcome.
 */
import type { Translation } from "../../translation";
import type { sealedImmortalDialogues as base } from "../../zh_TW/data/sealedImmortalDialogues";

/**
 * Formal speech carries that change: the speaker uses no contraction until "you're home" in
 * stage5, so one slipped into an earlier stage would spoil the effect. Because of "as const", each
 * lines array is a readonly tuple of three strings, and code that tries to push or sort it in
 * place won't compile.
 */
export const sealedImmortalDialogues = {
  stage1: {
    lines: [
      "What is it? Have you never seen a banner?",
      "If you have business, speak. If not, close the window.",
      "Wash your hands first. Then we shall see about touching.",
    ],
  },
  stage2: {
    lines: [
      "I was not waiting. The door opened by itself.",
      "Count the stones yourself. I nod off at ninety-nine.",
      "You reek of demon. Stand further off... too far.",
    ],
  },
  stage3: {
    lines: [
      "You are late. I happened to look outside.",
      "A bowl is on the stove. The soup called you, not I.",
      "Your knee again? Come, sit by the lamp.",
    ],
  },
  stage4: {
    lines: [
      "The wind is up. Sit on this side, it is sheltered.",
      "Three wounds. The smallest annoys me most.",
      "Eat slowly. The tenants can wait until the soup is gone.",
    ],
  },
  stage5: {
    lines: [
      "I know those footsteps. Good, you're home.",
      "The lamp is lit. The door is open.",
      "A story today, or do we sit and say nothing? Both are good.",
    ],
  },
} as const satisfies Translation<typeof base>;
