/*
 * Gives the English display names of three speakers in the sealed story, keyed by speaker id.
 */
import type { Translation } from "../../translation";
import type { sealed as base } from "../../zh_TW/story/sealed";

/**
 * yuehua and suyuehua are separate ids with separate labels, so dialogue chooses the short or the
 * full name by id.
 */
export const sealed = {
  speakers: {
    shadow: { name: "Shadow in the Banner" },
    yuehua: { name: "Yuehua" },
    suyuehua: { name: "Su Yuehua" },
  },
} as const satisfies Translation<typeof base>;
