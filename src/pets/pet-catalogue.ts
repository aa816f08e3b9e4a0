import type { PetFunctions, PetQuality } from "./pet-types";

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
  readonly functions: PetFunctions;
  /** The only quality that it is born with… */
  readonly quality?: PetQuality;
  /** …or the lowest and the highest. */
  readonly qualityRange?: readonly [lowest: PetQuality, highest: PetQuality];
  readonly appearance: { readonly color: number; readonly size: number };
  readonly baseStats: {
    readonly attack: number;
    readonly defense: number;
    readonly speed: number;
    readonly pickupRange?: number;
    readonly supportPower?: number;
    /** Pixels. */
    readonly tauntRange?: number;
  };
  /** One for each stage. */
  readonly skills: readonly [baby: string, growth: string, perfect: string];
  readonly mechanic?: PetMechanic;
  readonly canBreakthrough?: false;
}

/** The order counts: the collection lists them so. */
const CATALOGUE = {
  shapeshifter_cat: {
    functions: ["pickup"],
    quality: "common",
    appearance: { color: 0x8b7355, size: 15 },
    baseStats: { attack: 5, defense: 5, speed: 18, pickupRange: 30 },
    skills: ["disguise", "smoke_bomb", "rare_steal"],
    mechanic: "disguise_steal",
  },
  fortune_cat: {
    functions: ["pickup"],
    quality: "spirit",
    appearance: { color: 0xffe4b5, size: 18 },
    baseStats: { attack: 8, defense: 8, speed: 16, pickupRange: 40 },
    skills: ["lucky_paw", "golden_bell", "fortune_aura"],
  },
  pixiu: {
    functions: ["pickup"],
    quality: "profound",
    appearance: { color: 0xdaa520, size: 22 },
    baseStats: { attack: 12, defense: 15, speed: 14, pickupRange: 55 },
    skills: ["devour_gold", "treasure_vault", "golden_domain"],
  },
  gold_devourer: {
    functions: ["pickup"],
    quality: "earth",
    appearance: { color: 0xffd700, size: 28 },
    baseStats: { attack: 15, defense: 20, speed: 12, pickupRange: 70 },
    skills: ["transmute", "golden_vortex", "midas_touch"],
  },
  flame_spirit: {
    functions: ["attack"],
    quality: "common",
    appearance: { color: 0xff6600, size: 16 },
    baseStats: { attack: 15, defense: 8, speed: 20 },
    skills: ["fire_strike", "fire_spread", "fire_explosion"],
    mechanic: "fire_spread",
  },
  parasitic_worm: {
    functions: ["attack"],
    quality: "spirit",
    appearance: { color: 0x66cc33, size: 18 },
    baseStats: { attack: 20, defense: 8, speed: 18 },
    skills: ["parasitic_bite", "burst_spawn", "chain_parasitism"],
    mechanic: "parasitic_burst",
  },
  swarm_bug: {
    functions: ["attack"],
    quality: "profound",
    appearance: { color: 0xdaa520, size: 22 },
    baseStats: { attack: 28, defense: 12, speed: 22 },
    skills: ["swarm_bite", "swarm_split", "golden_plague"],
    mechanic: "swarm_evolve",
  },
  soul_banner: {
    functions: ["attack"],
    quality: "earth",
    appearance: { color: 0x4b0082, size: 26 },
    baseStats: { attack: 35, defense: 15, speed: 20 },
    skills: ["soul_strike", "soul_harvest", "soul_explosion"],
    mechanic: "soul_summon",
  },
  lingzhi_child: {
    functions: ["support"],
    quality: "common",
    appearance: { color: 0xcd853f, size: 14 },
    baseStats: { attack: 3, defense: 10, speed: 16, supportPower: 15 },
    skills: ["growing_heal", "spirit_nourish", "sacrifice_save"],
    mechanic: "growing_healer",
  },
  blood_jade_spider: {
    functions: ["support"],
    quality: "spirit",
    appearance: { color: 0x8b0000, size: 20 },
    baseStats: { attack: 5, defense: 15, speed: 14, supportPower: 22 },
    skills: ["spirit_web", "blood_drain", "web_bleed"],
    mechanic: "web_lifesteal",
  },
  auspicious_qilin: {
    functions: ["support"],
    quality: "profound",
    appearance: { color: 0xffd700, size: 24 },
    baseStats: { attack: 10, defense: 20, speed: 15, supportPower: 30 },
    skills: ["auspicious_aura", "ward_evil", "qilin_blessing"],
  },
  ink_qilin: {
    functions: ["support"],
    quality: "earth",
    appearance: { color: 0x1c1c1c, size: 28 },
    baseStats: { attack: 12, defense: 25, speed: 14, supportPower: 40 },
    skills: ["ink_splash", "ink_shield", "ink_explosion"],
    mechanic: "ink_domain",
  },
  mystic_turtle: {
    functions: ["shield"],
    quality: "common",
    appearance: { color: 0x2f4f4f, size: 18 },
    baseStats: { attack: 5, defense: 20, speed: 8 },
    skills: ["shell_shield", "turtle_defense", "iron_shell"],
  },
  ice_silkworm: {
    functions: ["shield"],
    quality: "spirit",
    appearance: { color: 0xadd8e6, size: 16 },
    baseStats: { attack: 10, defense: 25, speed: 10 },
    skills: ["ice_cocoon", "frost_aura", "ice_burst"],
    mechanic: "ice_cocoon",
  },
  mountain_turtle: {
    functions: ["shield"],
    quality: "profound",
    appearance: { color: 0x556b2f, size: 26 },
    baseStats: { attack: 8, defense: 35, speed: 6 },
    skills: ["mountain_shield", "earth_blessing", "turtle_fortress"],
  },
  xuanwu: {
    functions: ["shield"],
    quality: "earth",
    appearance: { color: 0x000080, size: 30 },
    baseStats: { attack: 12, defense: 45, speed: 8 },
    skills: ["xuanwu_shield", "turtle_snake", "xuanwu_domain"],
  },
  stone_golem: {
    functions: ["taunt"],
    quality: "common",
    appearance: { color: 0x808080, size: 22 },
    baseStats: { attack: 8, defense: 25, speed: 6, tauntRange: 80 },
    skills: ["stone_taunt", "rock_body", "stone_fortress"],
  },
  ghost_ape: {
    functions: ["taunt"],
    quality: "spirit",
    appearance: { color: 0x8b0000, size: 20 },
    baseStats: { attack: 15, defense: 20, speed: 14, tauntRange: 100 },
    skills: ["terrifying_roar", "ghost_mask", "ape_fury"],
  },
  bronze_ape: {
    functions: ["taunt"],
    quality: "profound",
    appearance: { color: 0xb87333, size: 28 },
    baseStats: { attack: 20, defense: 35, speed: 10, tauntRange: 120 },
    skills: ["bronze_roar", "bronze_armor", "ape_smash"],
  },
  mirror_illusion: {
    functions: ["taunt"],
    quality: "earth",
    appearance: { color: 0xc0c0c0, size: 32 },
    baseStats: { attack: 25, defense: 50, speed: 8, tauntRange: 150 },
    skills: ["mirror_clone", "phantom_dodge", "mirror_shatter"],
    mechanic: "mirror_illusion",
  },
  spirit_butterfly: {
    functions: ["enhance"],
    quality: "common",
    appearance: { color: 0xe6e6fa, size: 12 },
    baseStats: { attack: 5, defense: 5, speed: 20 },
    skills: ["skill_boost", "spirit_dust", "butterfly_blessing"],
  },
  mystic_silkworm: {
    functions: ["enhance"],
    quality: "spirit",
    appearance: { color: 0xf5f5dc, size: 14 },
    baseStats: { attack: 8, defense: 10, speed: 12 },
    skills: ["silk_enhance", "cocoon_shield", "golden_silk"],
  },
  yinglong: {
    functions: ["enhance"],
    quality: "profound",
    appearance: { color: 0x4682b4, size: 24 },
    baseStats: { attack: 15, defense: 15, speed: 16 },
    skills: ["dragon_breath", "dragon_scales", "dragon_might"],
  },
  qilin: {
    functions: ["enhance"],
    quality: "earth",
    appearance: { color: 0xffd700, size: 28 },
    baseStats: { attack: 20, defense: 20, speed: 18 },
    skills: ["qilin_blessing", "holy_flame", "qilin_domain"],
  },
  zhuque: {
    functions: ["attack"],
    quality: "heaven",
    appearance: { color: 0xff4500, size: 32 },
    baseStats: { attack: 45, defense: 20, speed: 25 },
    skills: ["phoenix_fire", "fire_wings", "nirvana"],
    canBreakthrough: false,
  },
  fire_dragon: {
    functions: ["attack"],
    qualityRange: ["common", "earth"],
    appearance: { color: 0xff4500, size: 20 },
    baseStats: { attack: 15, defense: 8, speed: 12 },
    skills: ["fire_breath", "flame_aura", "dragon_fury"],
  },
  treasure_rat: {
    functions: ["pickup"],
    qualityRange: ["common", "profound"],
    appearance: { color: 0xffd700, size: 15 },
    baseStats: { attack: 5, defense: 5, speed: 18, pickupRange: 30 },
    skills: ["treasure_sense", "gold_rush", "treasure_magnet"],
  },
  spirit_crane: {
    functions: ["support"],
    qualityRange: ["spirit", "earth"],
    appearance: { color: 0xffffff, size: 25 },
    baseStats: { attack: 3, defense: 10, speed: 15, supportPower: 20 },
    skills: ["healing_wind", "protection_feather", "divine_blessing"],
  },
  thunder_fox: {
    functions: ["attack", "support"],
    qualityRange: ["spirit", "heaven"],
    appearance: { color: 0x9370db, size: 18 },
    baseStats: { attack: 12, defense: 6, speed: 20, supportPower: 10 },
    skills: ["thunder_bite", "lightning_speed", "thunder_domain_old"],
  },
  fog_fox: {
    functions: ["attack"],
    qualityRange: ["spirit", "earth"],
    appearance: { color: 0x88aa88, size: 20 },
    baseStats: { attack: 18, defense: 10, speed: 16 },
    skills: ["fog_claw", "mist_shroud", "phantom_fog"],
  },
  spirit_toad: {
    functions: ["pickup"],
    qualityRange: ["common", "profound"],
    appearance: { color: 0xddcc44, size: 22 },
    baseStats: { attack: 8, defense: 12, speed: 10, pickupRange: 45 },
    skills: ["gold_tongue", "fortune_belly", "golden_rain"],
  },
  vine_sprite: {
    functions: ["support"],
    qualityRange: ["spirit", "profound"],
    appearance: { color: 0x228b22, size: 18 },
    baseStats: { attack: 5, defense: 15, speed: 12, supportPower: 25 },
    skills: ["vine_bind", "nature_heal", "thorn_forest"],
  },
  ghost_lantern: {
    functions: ["attack"],
    qualityRange: ["profound", "earth"],
    appearance: { color: 0x8888ff, size: 16 },
    baseStats: { attack: 22, defense: 5, speed: 18 },
    skills: ["ghost_fire", "soul_burn", "netherworld_explosion"],
  },
  jade_butterfly: {
    functions: ["support", "pickup"],
    qualityRange: ["spirit", "heaven"],
    appearance: { color: 0x98fb98, size: 14 },
    baseStats: { attack: 3, defense: 8, speed: 22, pickupRange: 25, supportPower: 30 },
    skills: ["spirit_dust_old", "jade_attraction", "butterfly_dance"],
  },
} as const satisfies Record<string, PetConfig>;

export type PetId = keyof typeof CATALOGUE;
export const PET_CATALOGUE: Readonly<Record<PetId, PetConfig>> = CATALOGUE;
export const PET_IDS = Object.keys(CATALOGUE) as PetId[];
