/*
 * Supplies the light part of the sealed story in English: speaker names and the titles of its five
 * arcs. story/index.ts includes this table, so names and titles can be shown without loading the
 * story segments.
 */
import type { Translation } from "../../../translation";
import type { sealed as base } from "../../../zh_TW/story/sealed/names";

/**
 * Arc titles are keyed act1 to act5, and a title must stay with its number, since nothing else
 * here marks which arc it belongs to.
 */
export const sealed = {
  speakers: {
    shadow: { name: "Shadow in the Banner" },
    yuehua: { name: "Yuehua" },
    suyuehua: { name: "Su Yuehua" },
  },
  arcs: {
    act1: { title: "A Pact on Trial" },
    act2: { title: "Cracks in the Pact" },
    act3: { title: "What Comes to Light" },
    act4: { title: "Guilt and Choice" },
    act5: { title: "New Life, Side by Side" },
  },
} as const satisfies Translation<typeof base>;
