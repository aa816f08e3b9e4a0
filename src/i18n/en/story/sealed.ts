import type { Translation } from "../../translation";
import type { sealed as base } from "../../zh_TW/story/sealed";

export const sealed = {} as const satisfies Translation<typeof base>;
