import type { Translation } from "../../translation";
import type { weakness as base } from "../../zh_TW/data/weakness";

export const weakness = {} as const satisfies Translation<typeof base>;
