import type { Translation } from "../../translation";
import type { materials as base } from "../../zh_TW/data/materials";

export const materials = {} as const satisfies Translation<typeof base>;
