import type { Translation } from "../../translation";
import type { skills as base } from "../../zh_TW/data/skills";

export const skills = {} as const satisfies Translation<typeof base>;
