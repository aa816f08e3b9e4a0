import type { Translation } from "../../translation";
import type { sealedImmortalDialogues as base } from "../../zh_TW/data/sealedImmortalDialogues";

export const sealedImmortalDialogues = {} as const satisfies Translation<typeof base>;
