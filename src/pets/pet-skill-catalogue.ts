/*
 * Lists the skills of each kind of pet, three to a kind, and reads numbers out of the notes of
 * those that support. The place of a skill in its row is the stage at which it is learnt, and
 * PetManager picks by that place when a pet evolves. The notes are plain text, yet readSupport
 * searches them with patterns, so for supporting skills their wording decides what happens.
 * Nothing here changes while the game runs.
 */
import type { PetFunction } from "./pet-types";

/** What a skill of a pet is. What players read about it stands in the dictionary, and tells what the pet does in battle. */
export interface PetSkillConfig {
  /**
   * Pushed onto a pet's own list of skills when it evolves, and so written into the player's
   * record; after a renaming, saved pets still carry the old id. It isn't unique across kinds:
   * "qilin_blessing" is the third skill of auspicious_qilin and the first of qilin, with different
   * types and notes. Look a skill up within its kind, not by id alone.
   */
  readonly id: string;
  /**
   * What this one skill does, which needn't be the same for all three of a kind: thunder_fox has
   * an attack, a support and another attack. "passive" exists only for skills and is no function
   * of a pet, so it has no entry in tables keyed by PetFunction, such as the icons.
   */
  readonly type: PetFunction | "passive";
  /**
   * In each row the numbers rise from 1, to 10 and 20 for some kinds and to 12 and 25 for others.
   * evolvePet doesn't read them; it goes by stage alone, so a change here doesn't move the moment
   * at which evolving teaches a skill.
   */
  readonly unlockLevel: number;
  /** Seconds. */
  readonly cooldown?: number;
  /**
   * In the table each skill of type "attack" has one and no other type does. It doesn't imply a
   * cooldown: fire_spread has a damage of 14 and no cooldown, so a reader of both has to cope with
   * either being absent.
   */
  readonly baseDamage?: number;
  /** A note, never shown. Whoever casts a skill that supports acts by it. */
  readonly effect?: string;
}

/** One for each stage. */
export type PetSkills = readonly [baby: PetSkillConfig, growth: PetSkillConfig, perfect: PetSkillConfig];

/**
 * The order within a row is baby, growth, perfect. The compiler checks that there are three and
 * that their fields fit, but not that they stand in the right order; two swapped skills would
 * compile and be learnt at each other's stage. "as const" keeps ids and kinds as literal types
 * while "satisfies" checks the shape without widening them. A field that an entry leaves out is
 * then missing from that entry's type as well, so code that handles any skill should take it as a
 * PetSkillConfig. The first skill of each kind is never a passive.
 */
export const PET_SKILLS = {
  shapeshifter_cat: [
    { id: "disguise", type: "pickup", unlockLevel: 1, effect: "隱身 +5%/秒掉落率" },
    { id: "smoke_bomb", type: "pickup", unlockLevel: 10, cooldown: 10, effect: "致盲 2 秒" },
    { id: "rare_steal", type: "passive", unlockLevel: 20, effect: "5% 稀有偷取" },
  ],
  fortune_cat: [
    { id: "lucky_paw", type: "pickup", unlockLevel: 1, effect: "15% 雙倍拾取" },
    { id: "golden_bell", type: "pickup", unlockLevel: 10, cooldown: 8 },
    { id: "fortune_aura", type: "passive", unlockLevel: 20, effect: "+25% 靈石掉落" },
  ],
  pixiu: [
    { id: "devour_gold", type: "pickup", unlockLevel: 1, effect: "+20% 靈石" },
    { id: "treasure_vault", type: "pickup", unlockLevel: 10, effect: "10 次後雙倍" },
    { id: "golden_domain", type: "pickup", unlockLevel: 20, cooldown: 30 },
  ],
  gold_devourer: [
    { id: "transmute", type: "pickup", unlockLevel: 1, effect: "擊殺掉落 +50%" },
    { id: "golden_vortex", type: "pickup", unlockLevel: 10, cooldown: 20 },
    { id: "midas_touch", type: "passive", unlockLevel: 20, effect: "+50% 結算獎勵" },
  ],
  flame_spirit: [
    { id: "fire_strike", type: "attack", unlockLevel: 1, cooldown: 2.5, baseDamage: 18, effect: "100% 燃燒" },
    { id: "fire_spread", type: "attack", unlockLevel: 10, baseDamage: 14, effect: "最多傳播 5 次" },
    { id: "fire_explosion", type: "passive", unlockLevel: 20, effect: "燃燒死亡爆炸 + 傳播不衰減" },
  ],
  parasitic_worm: [
    {
      id: "parasitic_bite",
      type: "attack",
      unlockLevel: 1,
      cooldown: 2.5,
      baseDamage: 22,
      effect: "20% 產卵",
    },
    { id: "burst_spawn", type: "attack", unlockLevel: 10, baseDamage: 15, effect: "30% 最大 HP AOE" },
    { id: "chain_parasitism", type: "passive", unlockLevel: 20, effect: "產卵率 30% + 爆體 40%" },
  ],
  swarm_bug: [
    {
      id: "swarm_bite",
      type: "attack",
      unlockLevel: 1,
      cooldown: 2,
      baseDamage: 30,
      effect: "每隻蟲 +12% 傷害",
    },
    { id: "swarm_split", type: "attack", unlockLevel: 10, baseDamage: 20, effect: "每 50 殺增 1 蟲" },
    {
      id: "golden_plague",
      type: "attack",
      unlockLevel: 20,
      cooldown: 18,
      baseDamage: 50,
      effect: "蟲數 × 100% AOE",
    },
  ],
  soul_banner: [
    {
      id: "soul_strike",
      type: "attack",
      unlockLevel: 1,
      cooldown: 2,
      baseDamage: 35,
      effect: "每魂 +10% 傷害",
    },
    { id: "soul_harvest", type: "attack", unlockLevel: 10, baseDamage: 25, effect: "最多 10 魂" },
    {
      id: "soul_explosion",
      type: "attack",
      unlockLevel: 20,
      cooldown: 20,
      baseDamage: 100,
      effect: "每魂 +50% 爆發",
    },
  ],
  lingzhi_child: [
    { id: "growing_heal", type: "support", unlockLevel: 1, effect: "1~8 HP/秒（隨時間成長）" },
    { id: "spirit_nourish", type: "passive", unlockLevel: 10, effect: "靈力回復 +10~20%" },
    { id: "sacrifice_save", type: "support", unlockLevel: 20, cooldown: 9999, effect: "單局一次救命" },
  ],
  blood_jade_spider: [
    { id: "spirit_web", type: "support", unlockLevel: 1, effect: "減速 50%，最多 3 張" },
    { id: "blood_drain", type: "passive", unlockLevel: 10, effect: "30% 傷害吸血" },
    { id: "web_bleed", type: "support", unlockLevel: 20, effect: "每秒 5 出血傷害" },
  ],
  auspicious_qilin: [
    { id: "auspicious_aura", type: "support", unlockLevel: 1, effect: "每秒 5 HP" },
    { id: "ward_evil", type: "passive", unlockLevel: 10, effect: "-15% 受傷" },
    { id: "qilin_blessing", type: "support", unlockLevel: 20, cooldown: 50, effect: "20 秒全屬性 +25%" },
  ],
  ink_qilin: [
    { id: "ink_splash", type: "support", unlockLevel: 1, effect: "敵人減速 30%，友方 +20% 傷害" },
    { id: "ink_shield", type: "passive", unlockLevel: 10, effect: "領域內減傷 15%" },
    { id: "ink_explosion", type: "support", unlockLevel: 20, cooldown: 30, effect: "AOE 爆炸 + 定身 2 秒" },
  ],
  mystic_turtle: [
    { id: "shell_shield", type: "shield", unlockLevel: 1, cooldown: 15, effect: "護盾 20" },
    { id: "turtle_defense", type: "passive", unlockLevel: 10, effect: "-5% 受傷" },
    { id: "iron_shell", type: "shield", unlockLevel: 20, cooldown: 30, effect: "護盾 50" },
  ],
  ice_silkworm: [
    { id: "ice_cocoon", type: "shield", unlockLevel: 1, cooldown: 30, effect: "護盾 30 + 破碎凍結" },
    { id: "frost_aura", type: "passive", unlockLevel: 10, effect: "減速 20%" },
    { id: "ice_burst", type: "shield", unlockLevel: 20, cooldown: 30, effect: "凍結 2 秒 + AOE" },
  ],
  mountain_turtle: [
    { id: "mountain_shield", type: "shield", unlockLevel: 1, cooldown: 15, effect: "護盾 60" },
    { id: "earth_blessing", type: "passive", unlockLevel: 10, effect: "靜止護盾 x2" },
    { id: "turtle_fortress", type: "shield", unlockLevel: 20, cooldown: 60, effect: "3 秒無敵" },
  ],
  xuanwu: [
    { id: "xuanwu_shield", type: "shield", unlockLevel: 1, cooldown: 12, effect: "護盾 80 + 回復" },
    { id: "turtle_snake", type: "passive", unlockLevel: 10, effect: "反彈 20%" },
    { id: "xuanwu_domain", type: "shield", unlockLevel: 20, cooldown: 90, effect: "5 秒無敵" },
  ],
  stone_golem: [
    { id: "stone_taunt", type: "taunt", unlockLevel: 1, cooldown: 15, effect: "嘲諷 3 秒" },
    { id: "rock_body", type: "passive", unlockLevel: 10, effect: "敵人攻擊 -10%" },
    { id: "stone_fortress", type: "taunt", unlockLevel: 20, cooldown: 30, effect: "阻擋 5 秒" },
  ],
  ghost_ape: [
    { id: "terrifying_roar", type: "taunt", unlockLevel: 1, cooldown: 12, effect: "嘲諷 4 秒" },
    { id: "ghost_mask", type: "passive", unlockLevel: 10, effect: "敵人減速 15%" },
    { id: "ape_fury", type: "taunt", unlockLevel: 20, cooldown: 25, effect: "嘲諷 + 反擊" },
  ],
  bronze_ape: [
    { id: "bronze_roar", type: "taunt", unlockLevel: 1, cooldown: 10, effect: "嘲諷 5 秒" },
    { id: "bronze_armor", type: "passive", unlockLevel: 10, effect: "20% 格擋" },
    { id: "ape_smash", type: "taunt", unlockLevel: 20, cooldown: 20, effect: "震暈 2 秒" },
  ],
  mirror_illusion: [
    { id: "mirror_clone", type: "taunt", unlockLevel: 1, cooldown: 15, effect: "分身嘲諷 5 秒" },
    { id: "phantom_dodge", type: "passive", unlockLevel: 10, effect: "+25% 閃避" },
    { id: "mirror_shatter", type: "taunt", unlockLevel: 20, cooldown: 15, effect: "AOE + 定身 2 秒" },
  ],
  spirit_butterfly: [
    { id: "skill_boost", type: "enhance", unlockLevel: 1, effect: "+10% 技能傷害" },
    { id: "spirit_dust", type: "passive", unlockLevel: 10, effect: "+10% 靈力恢復" },
    { id: "butterfly_blessing", type: "enhance", unlockLevel: 20, cooldown: 45, effect: "15 秒技能 +30%" },
  ],
  mystic_silkworm: [
    { id: "silk_enhance", type: "enhance", unlockLevel: 1, effect: "+15% 武器傷害" },
    { id: "cocoon_shield", type: "passive", unlockLevel: 10, effect: "10% 觸發護盾" },
    { id: "golden_silk", type: "enhance", unlockLevel: 20, cooldown: 60, effect: "20 秒裝備 +25%" },
  ],
  yinglong: [
    { id: "dragon_breath", type: "enhance", unlockLevel: 1, effect: "+20 元素傷害" },
    { id: "dragon_scales", type: "passive", unlockLevel: 10, effect: "+15% 防禦" },
    { id: "dragon_might", type: "enhance", unlockLevel: 20, cooldown: 50, effect: "15 秒傷害 +40%" },
  ],
  qilin: [
    { id: "qilin_blessing", type: "enhance", unlockLevel: 1, effect: "+25% 技能傷害" },
    { id: "holy_flame", type: "passive", unlockLevel: 10, effect: "聖焰灼燒" },
    { id: "qilin_domain", type: "enhance", unlockLevel: 20, cooldown: 60, effect: "領域全屬性 +50%" },
  ],
  zhuque: [
    { id: "phoenix_fire", type: "attack", unlockLevel: 1, cooldown: 2, baseDamage: 50 },
    { id: "fire_wings", type: "attack", unlockLevel: 10, cooldown: 8, baseDamage: 80 },
    { id: "nirvana", type: "passive", unlockLevel: 20, effect: "免死一次" },
  ],
  fire_dragon: [
    { id: "fire_breath", type: "attack", unlockLevel: 1, cooldown: 3, baseDamage: 20 },
    { id: "flame_aura", type: "attack", unlockLevel: 10, baseDamage: 8 },
    { id: "dragon_fury", type: "attack", unlockLevel: 20, cooldown: 15, baseDamage: 50 },
  ],
  treasure_rat: [
    { id: "treasure_sense", type: "pickup", unlockLevel: 1, effect: "+30% 拾取範圍" },
    { id: "gold_rush", type: "pickup", unlockLevel: 10, cooldown: 10 },
    { id: "treasure_magnet", type: "passive", unlockLevel: 20 },
  ],
  spirit_crane: [
    { id: "healing_wind", type: "support", unlockLevel: 1, effect: "每秒回復 2 HP" },
    { id: "protection_feather", type: "support", unlockLevel: 10, cooldown: 20, effect: "吸收 30 傷害" },
    {
      id: "divine_blessing",
      type: "support",
      unlockLevel: 20,
      cooldown: 60,
      effect: "回復 50 HP，攻擊 +20% 持續 30 秒",
    },
  ],
  thunder_fox: [
    { id: "thunder_bite", type: "attack", unlockLevel: 1, cooldown: 2.5, baseDamage: 18 },
    { id: "lightning_speed", type: "support", unlockLevel: 10, effect: "+15% 移速" },
    { id: "thunder_domain_old", type: "attack", unlockLevel: 20, baseDamage: 15 },
  ],
  fog_fox: [
    { id: "fog_claw", type: "attack", unlockLevel: 1, cooldown: 2.5, baseDamage: 25 },
    {
      id: "mist_shroud",
      type: "attack",
      unlockLevel: 12,
      cooldown: 8,
      baseDamage: 10,
      effect: "敵人減速 30%",
    },
    { id: "phantom_fog", type: "attack", unlockLevel: 25, cooldown: 18, baseDamage: 60 },
  ],
  spirit_toad: [
    { id: "gold_tongue", type: "pickup", unlockLevel: 1, effect: "+50% 拾取範圍" },
    { id: "fortune_belly", type: "passive", unlockLevel: 12, effect: "+15% 靈石獲得" },
    { id: "golden_rain", type: "pickup", unlockLevel: 25, cooldown: 60, effect: "20 秒內掉落物 x2" },
  ],
  vine_sprite: [
    { id: "vine_bind", type: "support", unlockLevel: 1, cooldown: 10, effect: "定身 1 秒" },
    { id: "nature_heal", type: "support", unlockLevel: 12, effect: "每秒回復 3 HP" },
    { id: "thorn_forest", type: "support", unlockLevel: 25, cooldown: 25, effect: "範圍減速區域" },
  ],
  ghost_lantern: [
    {
      id: "ghost_fire",
      type: "attack",
      unlockLevel: 1,
      cooldown: 2,
      baseDamage: 28,
      effect: "穿透 20% 防禦",
    },
    { id: "soul_burn", type: "attack", unlockLevel: 12, baseDamage: 8, effect: "每秒 8 傷害持續 3 秒" },
    {
      id: "netherworld_explosion",
      type: "attack",
      unlockLevel: 25,
      cooldown: 20,
      baseDamage: 80,
      effect: "穿透 50% 防禦",
    },
  ],
  jade_butterfly: [
    { id: "spirit_dust_old", type: "support", unlockLevel: 1, effect: "靈力恢復 +25%" },
    { id: "jade_attraction", type: "pickup", unlockLevel: 12, effect: "靈氣球拾取範圍 +40%" },
    {
      id: "butterfly_dance",
      type: "support",
      unlockLevel: 25,
      cooldown: 45,
      effect: "回復 50 靈力，上限 +20 持續 30 秒",
    },
  ],
} as const satisfies Record<string, PetSkills>;

/** The stats that a note may speak of. */
const BUFFS = { 攻擊: "attack", 防禦: "defense", 移速: "speed" } as const;

/** What a skill that supports does by its note: "回復 50 HP", "+15% 移速". */
export function readSupport(effect = "") {
  // Takes the first match only, and the spaces around the number have to be there. "每秒回復 2 HP"
  // gives 2 and "回復 50 HP" gives 50, so the result doesn't tell healing per second from healing at
  // once; the caller has to know which it is. "回復 50 靈力" gives 0, because HP must follow the
  // number. A skill without a note is read as an empty text and heals 0 as well.
  const heals = Number(/回復 (\d+) HP/.exec(effect)?.[1] ?? 0);
  // Finds each signed whole percentage directly followed by a stat, with or without a space
  // between: "+15% 移速" becomes ["speed", 15], and a minus sign is kept. The number has to come
  // before the stat, and "+20% 傷害" gives nothing since 傷害 is not among the stats. The names in the
  // pattern and the keys of BUFFS must be changed together: a name only in the pattern would yield
  // an undefined stat, hidden by the cast, and one only in BUFFS would never be found. matchAll
  // throws without the g flag.
  const buffs = [...effect.matchAll(/([+-]\d+)% ?(攻擊|防禦|移速)/g)].map(
    ([, percent, stat]) => [BUFFS[stat as keyof typeof BUFFS], Number(percent)] as const,
  );
  // Percentages are returned as written, 15 and not 0.15, so the caller divides. A note without a
  // match gives 0 and an empty list, never undefined. How long a buff lasts is not part of the
  // result.
  return { heals, buffs };
}
