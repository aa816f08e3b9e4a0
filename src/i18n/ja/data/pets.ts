import type { Translation } from "../../translation";
import type { pets as base } from "../../zh_TW/data/pets";

export const pets = {} as const satisfies Translation<typeof base>;
