/** The places of the hub that open as a panel. */
export const PanelType = {
  IMMORTAL: "immortal",
  EQUIPMENT: "equipment",
  SHOP: "shop",
  ACHIEVEMENT: "achievement",
  DAILY_TASK: "dailyTask",
  WEEKLY_TASK: "weeklyTask",
  DIVINATION: "divination",
  GIFT_PACK: "giftPack",
  PET: "pet",
  SETTINGS: "settings",
  FORGE: "forge",
  ENHANCE: "enhance",
  CHEST: "chest",
  SEALED_IMMORTAL: "sealedImmortal",
  STORY_REVIEW: "storyReview",
  SKILL_LIBRARY: "skillLibrary",
  SPIRIT_ROOT: "spiritRoot",
  DEV_PROGRESS: "devProgress",
} as const;

/**
 * The union of the values above, so a new entry there widens it by itself. It shares the
 * constant's name: one import serves as both value and type.
 */
export type PanelType = (typeof PanelType)[keyof typeof PanelType];
