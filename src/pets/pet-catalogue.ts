/*
 * Holds the fixed facts of each kind of pet under its id, together with the skills, ultimates and
 * fusions that neighbouring tables keep under the same id. `CATALOGUE` is checked against
 * `PetConfig` but keeps its literal keys, and from these come the id type, the widened lookup
 * table and the ordered list of ids. `pet-growth.ts` finds a pet's entry here and multiplies its
 * base stats, while `pet-follower.ts` takes size and colour from it. Each entry gives either
 * `quality` or `qualityRange`, a rule that the types don't enforce, so a new entry has to keep it
 * by hand.
 */
import { PET_SKILLS, type PetSkills } from "./pet-skill-catalogue";
import type { PetFunctions, PetQuality } from "./pet-types";
import { PET_FUSIONS, PET_ULTIMATES, type PetFusion, type PetUltimate } from "./pet-ultimate-catalogue";

/** What only one kind of pet does in battle. */
export type PetMechanic =
  | "disguise_steal"
  | "fire_spread"
  | "parasitic_burst"
  | "swarm_evolve"
  | "soul_summon"
  | "growing_healer"
  | "web_lifesteal"
  | "ink_domain"
  | "ice_cocoon"
  | "mirror_illusion";

/** One kind of pet. Its words stand in the dictionary: `pet-words.ts` reads them. */
export interface PetConfig {
  /**
   * Nearly every kind has one task; `thunder_fox` and `jade_butterfly` have two. The matching stat
   * below has to be given by hand, since the compiler doesn't ask for it: `pickupRange` for
   * "pickup", `supportPower` for "support" and so on. The follower reads the tasks from the pet's
   * own `PetData`, not from here.
   */
  readonly functions: PetFunctions;
  /** The only quality that it is born with… */
  readonly quality?: PetQuality;
  /** …or the lowest and the highest. */
  readonly qualityRange?: readonly [lowest: PetQuality, highest: PetQuality];
  /**
   * The colour is 0xRRGGBB. The follower derives all its measures from the size: at 28 a picture
   * is 2.5 * 28 = 70 wide and its glow 3.8 * 28 = 106.4. Level and quality don't change it.
   */
  readonly appearance: { readonly color: number; readonly size: number };
  /**
   * Values before any growth. `pet-growth.ts` multiplies them by level and stage, some by quality
   * as well, and rounds down once at the end; a stat that it looks for and doesn't find counts as
   * 0.
   */
  readonly baseStats: {
    /**
     * Grows with quality, level and stage. A `flame_spirit` has 15: at level 11 in the "growth"
     * stage that is 15 * 1.2 * 1.2 = 21.6, times the multiplier of its quality, then rounded down.
     */
    readonly attack: number;
    /**
     * Grows by the same three factors as attack.
     */
    readonly defense: number;
    /**
     * Quality doesn't count here, only level and stage: 18 at level 10 in the "growth" stage gives
     * 18 * 1.18 * 1.2 = 25.488, so 25.
     */
    readonly speed: number;
    /**
     * Quality doesn't multiply this one either, so a better kind reaches further only because its
     * number here is larger. The 70 of `gold_devourer` becomes 70 * 1.58 * 1.4 = 154.84, so 154,
     * at level 30 in the "perfect" stage.
     */
    readonly pickupRange?: number;
    /**
     * Quality does multiply this one, unlike the pickup range. In a pet with both, such as
     * `jade_butterfly`, a better quality therefore raises the support but not the reach.
     */
    readonly supportPower?: number;
    /**
     * `pet-growth.ts` has no function that scales this, so whoever reads it here gets the bare
     * base number, or undefined for a kind that doesn't shield.
     */
    readonly shieldPower?: number;
    /** Pixels. */
    readonly tauntRange?: number;
    /**
     * Like `shieldPower`, a bare number that `pet-growth.ts` doesn't scale, and undefined for
     * kinds without the "enhance" task.
     */
    readonly enhancePower?: number;
  };
  /**
   * The very object from `PET_SKILLS`, not a copy. It is required, so a new kind needs its skills
   * there before it compiles here.
   */
  readonly skills: PetSkills;
  /**
   * Look for the field itself and don't infer it from the quality: the kinds born as "earth" have
   * one, but `zhuque` of "heaven" has none, nor has `fire_dragon`, whose range goes up to "earth".
   */
  readonly ultimateSkill?: PetUltimate;
  /**
   * Independent of the ultimate: `zhuque` has a fusion without one, and `gold_devourer` an
   * ultimate without a fusion.
   */
  readonly fusionConfig?: PetFusion;
  /**
   * No two kinds share one at present, though the type would let them. A new mechanic has to be
   * named in `PetMechanic` first, or the entry fails to compile.
   */
  readonly mechanic?: PetMechanic;
  /**
   * Only `false` can be written, and a missing field means that nothing is forbidden. Compare with
   * `=== false`, because `!canBreakthrough` would also be true for the kinds that leave it out.
   */
  readonly canBreakthrough?: false;
}

/** The order counts: the collection lists them so. */
const CATALOGUE = {
  shapeshifter_cat: {
    functions: ["pickup"],
    quality: "common",
    appearance: { color: 0x8b7355, size: 15 },
    baseStats: { attack: 5, defense: 5, speed: 18, pickupRange: 30 },
    skills: PET_SKILLS.shapeshifter_cat,
    mechanic: "disguise_steal",
  },
  fortune_cat: {
    functions: ["pickup"],
    quality: "spirit",
    appearance: { color: 0xffe4b5, size: 18 },
    baseStats: { attack: 8, defense: 8, speed: 16, pickupRange: 40 },
    skills: PET_SKILLS.fortune_cat,
  },
  pixiu: {
    functions: ["pickup"],
    quality: "profound",
    appearance: { color: 0xdaa520, size: 22 },
    baseStats: { attack: 12, defense: 15, speed: 14, pickupRange: 55 },
    skills: PET_SKILLS.pixiu,
  },
  gold_devourer: {
    functions: ["pickup"],
    quality: "earth",
    appearance: { color: 0xffd700, size: 28 },
    baseStats: { attack: 15, defense: 20, speed: 12, pickupRange: 70 },
    skills: PET_SKILLS.gold_devourer,
    ultimateSkill: PET_ULTIMATES.gold_devourer,
  },
  flame_spirit: {
    functions: ["attack"],
    quality: "common",
    appearance: { color: 0xff6600, size: 16 },
    baseStats: { attack: 15, defense: 8, speed: 20 },
    skills: PET_SKILLS.flame_spirit,
    mechanic: "fire_spread",
  },
  parasitic_worm: {
    functions: ["attack"],
    quality: "spirit",
    appearance: { color: 0x66cc33, size: 18 },
    baseStats: { attack: 20, defense: 8, speed: 18 },
    skills: PET_SKILLS.parasitic_worm,
    mechanic: "parasitic_burst",
  },
  swarm_bug: {
    functions: ["attack"],
    quality: "profound",
    appearance: { color: 0xdaa520, size: 22 },
    baseStats: { attack: 28, defense: 12, speed: 22 },
    skills: PET_SKILLS.swarm_bug,
    mechanic: "swarm_evolve",
  },
  soul_banner: {
    functions: ["attack"],
    quality: "earth",
    appearance: { color: 0x4b0082, size: 26 },
    baseStats: { attack: 35, defense: 15, speed: 20 },
    skills: PET_SKILLS.soul_banner,
    ultimateSkill: PET_ULTIMATES.soul_banner,
    mechanic: "soul_summon",
    fusionConfig: PET_FUSIONS.soul_banner,
  },
  lingzhi_child: {
    functions: ["support"],
    quality: "common",
    appearance: { color: 0xcd853f, size: 14 },
    baseStats: { attack: 3, defense: 10, speed: 16, supportPower: 15 },
    skills: PET_SKILLS.lingzhi_child,
    mechanic: "growing_healer",
  },
  blood_jade_spider: {
    functions: ["support"],
    quality: "spirit",
    appearance: { color: 0x8b0000, size: 20 },
    baseStats: { attack: 5, defense: 15, speed: 14, supportPower: 22 },
    skills: PET_SKILLS.blood_jade_spider,
    mechanic: "web_lifesteal",
  },
  auspicious_qilin: {
    functions: ["support"],
    quality: "profound",
    appearance: { color: 0xffd700, size: 24 },
    baseStats: { attack: 10, defense: 20, speed: 15, supportPower: 30 },
    skills: PET_SKILLS.auspicious_qilin,
  },
  ink_qilin: {
    functions: ["support"],
    quality: "earth",
    appearance: { color: 0x1c1c1c, size: 28 },
    baseStats: { attack: 12, defense: 25, speed: 14, supportPower: 40 },
    skills: PET_SKILLS.ink_qilin,
    ultimateSkill: PET_ULTIMATES.ink_qilin,
    mechanic: "ink_domain",
    fusionConfig: PET_FUSIONS.ink_qilin,
  },
  mystic_turtle: {
    functions: ["shield"],
    quality: "common",
    appearance: { color: 0x2f4f4f, size: 18 },
    baseStats: { attack: 5, defense: 20, speed: 8, shieldPower: 15 },
    skills: PET_SKILLS.mystic_turtle,
  },
  ice_silkworm: {
    functions: ["shield"],
    quality: "spirit",
    appearance: { color: 0xadd8e6, size: 16 },
    baseStats: { attack: 10, defense: 25, speed: 10, shieldPower: 22 },
    skills: PET_SKILLS.ice_silkworm,
    mechanic: "ice_cocoon",
  },
  mountain_turtle: {
    functions: ["shield"],
    quality: "profound",
    appearance: { color: 0x556b2f, size: 26 },
    baseStats: { attack: 8, defense: 35, speed: 6, shieldPower: 35 },
    skills: PET_SKILLS.mountain_turtle,
  },
  xuanwu: {
    functions: ["shield"],
    quality: "earth",
    appearance: { color: 0x000080, size: 30 },
    baseStats: { attack: 12, defense: 45, speed: 8, shieldPower: 50 },
    skills: PET_SKILLS.xuanwu,
    ultimateSkill: PET_ULTIMATES.xuanwu,
    fusionConfig: PET_FUSIONS.xuanwu,
  },
  stone_golem: {
    functions: ["taunt"],
    quality: "common",
    appearance: { color: 0x808080, size: 22 },
    baseStats: { attack: 8, defense: 25, speed: 6, tauntRange: 80 },
    skills: PET_SKILLS.stone_golem,
  },
  ghost_ape: {
    functions: ["taunt"],
    quality: "spirit",
    appearance: { color: 0x8b0000, size: 20 },
    baseStats: { attack: 15, defense: 20, speed: 14, tauntRange: 100 },
    skills: PET_SKILLS.ghost_ape,
  },
  bronze_ape: {
    functions: ["taunt"],
    quality: "profound",
    appearance: { color: 0xb87333, size: 28 },
    baseStats: { attack: 20, defense: 35, speed: 10, tauntRange: 120 },
    skills: PET_SKILLS.bronze_ape,
  },
  mirror_illusion: {
    functions: ["taunt"],
    quality: "earth",
    appearance: { color: 0xc0c0c0, size: 32 },
    baseStats: { attack: 25, defense: 50, speed: 8, tauntRange: 150 },
    skills: PET_SKILLS.mirror_illusion,
    ultimateSkill: PET_ULTIMATES.mirror_illusion,
    mechanic: "mirror_illusion",
  },
  spirit_butterfly: {
    functions: ["enhance"],
    quality: "common",
    appearance: { color: 0xe6e6fa, size: 12 },
    baseStats: { attack: 5, defense: 5, speed: 20, enhancePower: 10 },
    skills: PET_SKILLS.spirit_butterfly,
  },
  mystic_silkworm: {
    functions: ["enhance"],
    quality: "spirit",
    appearance: { color: 0xf5f5dc, size: 14 },
    baseStats: { attack: 8, defense: 10, speed: 12, enhancePower: 18 },
    skills: PET_SKILLS.mystic_silkworm,
  },
  yinglong: {
    functions: ["enhance"],
    quality: "profound",
    appearance: { color: 0x4682b4, size: 24 },
    baseStats: { attack: 15, defense: 15, speed: 16, enhancePower: 28 },
    skills: PET_SKILLS.yinglong,
  },
  qilin: {
    functions: ["enhance"],
    quality: "earth",
    appearance: { color: 0xffd700, size: 28 },
    baseStats: { attack: 20, defense: 20, speed: 18, enhancePower: 40 },
    skills: PET_SKILLS.qilin,
    ultimateSkill: PET_ULTIMATES.qilin,
  },
  zhuque: {
    functions: ["attack"],
    quality: "heaven",
    appearance: { color: 0xff4500, size: 32 },
    baseStats: { attack: 45, defense: 20, speed: 25 },
    skills: PET_SKILLS.zhuque,
    canBreakthrough: false,
    fusionConfig: PET_FUSIONS.zhuque,
  },
  fire_dragon: {
    functions: ["attack"],
    qualityRange: ["common", "earth"],
    appearance: { color: 0xff4500, size: 20 },
    baseStats: { attack: 15, defense: 8, speed: 12 },
    skills: PET_SKILLS.fire_dragon,
  },
  treasure_rat: {
    functions: ["pickup"],
    qualityRange: ["common", "profound"],
    appearance: { color: 0xffd700, size: 15 },
    baseStats: { attack: 5, defense: 5, speed: 18, pickupRange: 30 },
    skills: PET_SKILLS.treasure_rat,
  },
  spirit_crane: {
    functions: ["support"],
    qualityRange: ["spirit", "earth"],
    appearance: { color: 0xffffff, size: 25 },
    baseStats: { attack: 3, defense: 10, speed: 15, supportPower: 20 },
    skills: PET_SKILLS.spirit_crane,
  },
  thunder_fox: {
    functions: ["attack", "support"],
    qualityRange: ["spirit", "heaven"],
    appearance: { color: 0x9370db, size: 18 },
    baseStats: { attack: 12, defense: 6, speed: 20, supportPower: 10 },
    skills: PET_SKILLS.thunder_fox,
  },
  fog_fox: {
    functions: ["attack"],
    qualityRange: ["spirit", "earth"],
    appearance: { color: 0x88aa88, size: 20 },
    baseStats: { attack: 18, defense: 10, speed: 16 },
    skills: PET_SKILLS.fog_fox,
  },
  spirit_toad: {
    functions: ["pickup"],
    qualityRange: ["common", "profound"],
    appearance: { color: 0xddcc44, size: 22 },
    baseStats: { attack: 8, defense: 12, speed: 10, pickupRange: 45 },
    skills: PET_SKILLS.spirit_toad,
  },
  vine_sprite: {
    functions: ["support"],
    qualityRange: ["spirit", "profound"],
    appearance: { color: 0x228b22, size: 18 },
    baseStats: { attack: 5, defense: 15, speed: 12, supportPower: 25 },
    skills: PET_SKILLS.vine_sprite,
  },
  ghost_lantern: {
    functions: ["attack"],
    qualityRange: ["profound", "earth"],
    appearance: { color: 0x8888ff, size: 16 },
    baseStats: { attack: 22, defense: 5, speed: 18 },
    skills: PET_SKILLS.ghost_lantern,
  },
  jade_butterfly: {
    functions: ["support", "pickup"],
    qualityRange: ["spirit", "heaven"],
    appearance: { color: 0x98fb98, size: 14 },
    baseStats: { attack: 3, defense: 8, speed: 22, pickupRange: 25, supportPower: 30 },
    skills: PET_SKILLS.jade_butterfly,
  },
} as const satisfies Record<string, PetConfig>;

/**
 * A union of the literal keys, which `satisfies` preserves; a plain `Record<string, PetConfig>`
 * annotation on `CATALOGUE` would widen it to string. A pet's `configId` is matched against these
 * keys, so renaming one leaves pets with the old id to be found by name, if at all.
 */
export type PetId = keyof typeof CATALOGUE;
/**
 * The same object under a wider type. With it the optional fields can be read from any entry,
 * where the literal type would reject `mechanic` on a kind that lacks it.
 */
export const PET_CATALOGUE: Readonly<Record<PetId, PetConfig>> = CATALOGUE;
/**
 * `Object.keys` is typed as string[], hence the cast. Keys that aren't whole numbers come in the
 * order of writing, which the collection relies on. `petIdOf` takes the first id whose name fits,
 * so the order also decides between kinds of the same name.
 */
export const PET_IDS = Object.keys(CATALOGUE) as PetId[];
