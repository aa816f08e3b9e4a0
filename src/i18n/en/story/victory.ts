import type { Translation } from "../../translation";
import type { victory as base } from "../../zh_TW/story/victory";

export const victory = {} as const satisfies Translation<typeof base>;
