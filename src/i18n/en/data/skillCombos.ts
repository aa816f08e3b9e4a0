import type { Translation } from "../../translation";
import type { skillCombos as base } from "../../zh_TW/data/skillCombos";

export const skillCombos = {} as const satisfies Translation<typeof base>;
