/*
 * English wording for the tutorial prompts: pet hatching, the first launch, levelling up, the
 * guide after a victory, the duel and the recipe boon. Nothing runs here but the building of one
 * constant object. The base locale comes in as a type only, so its texts are not loaded through
 * this import, yet its keys decide which keys may stand here. A text left out is shown in the base
 * language.
 */
import type { Translation } from "../../translation";
import type { tutorialTexts as base } from "../../zh_TW/ui/tutorial";

/**
 * `as const` keeps each string as its literal type, and `satisfies` checks the shape without
 * widening it. The `\n` marks are line breaks chosen by hand, so a longer wording needs its breaks
 * placed again. Some prompts name things on screen, such as the Pets panel, Artifacts and Surprise
 * Me; if such a label is reworded, the prompt has to follow, as nothing links the two. Figures are
 * plain text too: "your damage doubles" tells the player that a hit of 40 becomes 80, and "Five
 * rounds" sets no limit by itself.
 */
export const tutorialTexts = {
  tutorial: {
    tapContinue: "Tap to continue",
    petHatchEggObtained: "【A New Bond】\nYou obtained a pet egg!\nA gift of fate — nurture it carefully.",
    petHatchIntro: "【How to Hatch】\nOpen the Pets panel\nand place the egg in an incubator.",
    petHatchTimeHint: "Hatching takes time.\nYou can watch an ad to speed it up.",
    petHatchUse: "Once hatched,\nyour pet will fight alongside you!",
    firstLaunchWelcome: "I see potential in you...\nNo spirit root, yet fate smiles upon you.",
    firstLaunchGoal: "This is the ancient Soul Banner.\nIt can channel an immortal's remnant spirit!",
    movementIntro: "You are powerless on your own.\nOnly an immortal's spirit can grant you strength!",
    levelUpIntro: "【Moment of Insight】\nYour bond with the immortal deepens.\nChoose a skill to advance.",
    levelUpSelect: "Tap a skill to learn it.\nCan't decide? Press Surprise Me.",
    victoryGuideChest: "Claim your battle chests first!\nTap the chest area above.",
    victoryGuidePet: "Any pet eggs inside?\nLook in the Pets panel.",
    victoryGuideEquip: "Forge and enhance under Artifacts.\nIt makes you stronger.",
    victoryGuideReady: "Ready? Let's go!\nEnter the Qi Refining stage.",
    duelIntro: "【One Incense Stick】\nFive rounds before it burns out.",
    duelWeakness: "When the demon speaks, a weakness shows.\nDo as the hint says: your damage doubles.",
    duelTrap: "But it lies.\nFollow a lie and it heals.",
    duelDodge: "If the tone is off, do something else.\nWhat you ignore can't fool you.",
    duelStart: "The stick is lit. Begin.",
    recipeBoon: {
      title: "Revealed Boon",
      body1: "A new recipe reveals its artifact's power for a while",
      body2: "It lasts for this battle only",
      body3: "Craft the artifact to keep it",
      dismiss: "Tap to close",
    },
  },
} as const satisfies Translation<typeof base>;
