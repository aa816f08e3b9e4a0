/*
 * Supplies the English name and flavor text of the crafting materials, keyed by material id. Both
 * imports are type-only and vanish when compiled, so the zh_TW table serves here purely as a
 * compile-time shape to check against and is not loaded by this module. The result is one constant
 * object with no logic or mutable state.
 */
import type { Translation } from "../../translation";
import type { materials as base } from "../../zh_TW/data/materials";

/**
 * The keys are ids rather than display text, so renaming "Star Iron" is harmless while renaming
 * mat_tianwai_xuantie breaks the match with the base table. Don't assume a common prefix:
 * geng_jing has no mat_. The closing "as const" keeps the entries readonly with literal types, and
 * "satisfies" checks them against Translation<typeof base> without widening those types.
 */
export const materials = {
  mat_lingmian: {
    name: "Spirit Cotton",
    description: "Picked out of a dead man's burial coat. It's been washed. Probably.",
  },
  mat_yaoshoupi: {
    name: "Beast Hide",
    description: "Its hair still stands up at night, as if somebody were coming.",
  },
  mat_yaogu: {
    name: "Demon Bone Shard",
    description: "Don't collect a full set. Somebody did once, and it walked off.",
  },
  mat_yuanqi: {
    name: "Grudge Crystal",
    description: "A curse that nobody lived to finish. Hold it to your ear: it's still going.",
  },
  mat_judu: { name: "Venom Sac", description: "An alchemist could tell its age by taste. Once." },
  mat_yinhun: {
    name: "Yin Soul Pearl",
    description: "Somebody in there keeps asking if it's morning. Don't answer.",
  },
  mat_huyao: {
    name: "Fox Core",
    description: "Still warm. It's where she kept whatever she couldn't let go.",
  },
  geng_jing: {
    name: "Geng Jing Ore",
    description: "Frost from the coldest night of autumn. It fell on an anvil and never melted.",
  },
  mat_zhaohun: {
    name: "Soul Banner Scrap",
    description: "It feels like an old bed sheet, and smells faintly of egg flower soup.",
  },
  mat_wuxing_jinghua: {
    name: "Five-Element Essence",
    description: "Five things that can't stand each other. Bottled together, they behave.",
  },
  mat_yaodan: {
    name: "Demon Core",
    description: "A lifetime of training comes down to this. How heavy will yours be?",
  },
  mat_tiancan_si: {
    name: "Sky Silk",
    description: "The worms spin it to shut the world out. One can see why.",
  },
  mat_hanyu_sui: {
    name: "Cold Jade Marrow",
    description: "The man who dug it up said he wasn't cold anymore. Nobody could wake him.",
  },
  mat_yanjing_shi: {
    name: "Flame Crystal",
    description:
      "Wrap it in three wet cloths before you pocket it. So says the man who came home without pants.",
  },
  mat_ziling_jing: {
    name: "Violet Spirit Crystal",
    description: "The great beasts keep it under their tongues, and only death makes them spit it out.",
  },
  mat_tianwai_xuantie: {
    name: "Star Iron",
    description: "It fell through a mountain, and through the man below who was making a wish.",
  },
} as const satisfies Translation<typeof base>;
