import type { Translation } from "../../translation";
import type { skillEvolution as base } from "../../zh_TW/data/skillEvolution";

export const skillEvolution = {} as const satisfies Translation<typeof base>;
