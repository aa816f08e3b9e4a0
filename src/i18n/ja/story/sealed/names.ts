/*
 * Gives the sealed story's speaker names and the titles of its five arcs, without any of the
 * conversations themselves.
 */
import type { Translation } from "../../../translation";
import type { sealed as base } from "../../../zh_TW/story/sealed/names";

/**
 * The arc keys act1 to act5 match the names of the act modules that `index.ts` here merges, though
 * no type ties the two together.
 */
export const sealed = {
  speakers: {
    shadow: { name: "幡の中の影" },
    yuehua: { name: "月華" },
    suyuehua: { name: "蘇月華" },
  },
  arcs: {
    act1: { title: "契約と探り合い" },
    act2: { title: "利用と亀裂" },
    act3: { title: "浮かび上がる真実" },
    act4: { title: "悔いと選択" },
    act5: { title: "肩を並べて、新たに" },
  },
} as const satisfies Translation<typeof base>;
