import type { Translation } from "../../translation";
import type { sealedImmortalDialogues as base } from "../../zh_TW/data/sealedImmortalDialogues";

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
      "So soon? I was not waiting. The door opened by itself.",
      "The stones are over there. Count them yourself. I nod off at ninety-nine.",
      "You reek of demon. Stand further off... Too far.",
    ],
  },
  stage3: {
    lines: [
      "Later than yesterday. I happened to be looking at the sky.",
      "There is a bowl on the stove. I did not call you. The soup did.",
      "Your knee again? Come here. Sit by the lamp.",
    ],
  },
  stage4: {
    lines: [
      "The wind is up. Sit on this side, it is sheltered.",
      "Three wounds today. The smallest one is the one that annoys me.",
      "Eat slowly. The lodgers can wait until the soup is gone.",
    ],
  },
  stage5: {
    lines: [
      "I know those footsteps. Good. You are home.",
      "The lamp is lit. The door is open.",
      "A story today? Or we sit and say nothing. Both are good.",
    ],
  },
} as const satisfies Translation<typeof base>;
