import type { Translation } from "../../translation";
import type { defeat as base } from "../../zh_TW/story/defeat";

export const defeat = {} as const satisfies Translation<typeof base>;
