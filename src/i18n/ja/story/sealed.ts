/*
 * Names the three speakers of the sealed story in Japanese.
 */
import type { Translation } from "../../translation";
import type { sealed as base } from "../../zh_TW/story/sealed";

/**
 * The same three names stand in `sealed/names.ts`, so a renaming has to be made in both.
 */
export const sealed = {
  speakers: {
    shadow: { name: "幡の中の影" },
    yuehua: { name: "月華" },
    suyuehua: { name: "蘇月華" },
  },
} as const satisfies Translation<typeof base>;
