import type { Translation } from "../../translation";
import type { frames as base } from "../../zh_TW/data/frames";

export const frames = {} as const satisfies Translation<typeof base>;
