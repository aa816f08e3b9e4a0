/*
 * Stores the father's English speeches as five interchangeable sets of four lines, plus one
 * caption naming the bonus that goes with them. Choosing a set and granting the bonus are left to
 * the code that reads this table.
 */
import type { Translation } from "../../translation";
import type { fatherSpirit as base } from "../../zh_TW/story/fatherSpirit";

/**
 * The caption sits beside the sets and is a plain string without a lines array, so code that walks
 * the keys has to treat it apart. Its +15% and +20% are typed text: changing the real bonus means
 * changing them too. The father's words carry no quotation marks, unlike the speech in the defeat
 * scene.
 */
export const fatherSpirit = {
  set1: {
    lines: [
      "Three times now. You getting a taste for dying, kid?",
      "I've nailed a thousand coffins. Not one in your size.",
      "There's soup on the stove. Who said you could lie down?",
      "Give me your hand. What strength I've got left, take it.",
    ],
  },
  set2: {
    lines: [
      "Get up. The ground's cold.",
      "I taught you to carry coffins, not to sleep in one.",
      "Losing's no shame. Skipping supper over it is.",
      "This last bit of strength was always yours.",
    ],
  },
  set3: {
    lines: [
      "Don't be scared, it's me. One arm short. Still know me?",
      "I didn't carry you home through the snow for this.",
      "Things like these? I chased them off with a broom.",
      "You're better than a broom. Go on.",
    ],
  },
  set4: {
    lines: [
      "House rule: when a guest leaves, we walk them to the gate.",
      "You're no guest.",
      "Door's open. Lamp's lit. You can still come home.",
      "Back straight, now. Here's a push from your dad.",
    ],
  },
  set5: {
    lines: [
      "Blood all over you again. Who's going to wash that?",
      "It's a good banner. But it won't do your hurting for you.",
      "If it hurts, yell. Then hit back.",
      "I'm right behind you. Always was.",
    ],
  },
  caption: "Father's Legacy: Attack +15%, HP +20%",
} as const satisfies Translation<typeof base>;
