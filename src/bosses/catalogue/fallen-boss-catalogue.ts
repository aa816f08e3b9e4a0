/*
 * Plain data for the three classes of fallen master: their skills, their looks and the moments at
 * which they speak. Each look points at its class's block of skills, so a change to a skill
 * reaches the boss through the look. Both tables are keyed by FallenClass, and a class added to
 * that type won't compile until each table has an entry for it. The dialogue triggers stand apart
 * from the tables and aren't split by class.
 */
import type { BossDialogueRecord, BossRecord, BossSkillRecord, FallenClass } from "../boss-types";

/** The masters whom a beginner meets first, and who can come back as a boss. */
export const FALLEN_STARTER_IDS: readonly string[] = ["su_wangji", "lian_wujin", "shi_gang"];

/**
 * The key names the skill here, where the fox and fog demons keep a list with an id in each entry.
 * Each class has two skills for each phase and none spans two phases, so taking one out leaves its
 * phase with a single skill: without fallen_flame_blast, magic has only fallen_samadhi_fire_1 in
 * phase 1. A reach goes with the "area" warning shape, and isExhausting is left out rather than
 * set to false. The closing "as const satisfies" checks every entry against BossSkillRecord, yet
 * keeps the exact keys and values in the type.
 */
export const FALLEN_SKILLS = {
  sword: {
    fallen_sword_slash_1: {
      cooldown: 3000,
      damage: 20,
      phases: [1],
      warningShape: "tracking",
      telegraphType: "line_attack",
      isExhausting: true,
      caption: "boss.skill.wangjiTripleSlash",
    },
    fallen_swift_shadow: {
      cooldown: 4000,
      damage: 25,
      phases: [1],
      warningShape: "dash",
      telegraphType: "dash_path",
      isExhausting: true,
      caption: "boss.skill.shadowStep",
    },
    fallen_thousand_swords: {
      cooldown: 12000,
      damage: 15,
      phases: [2],
      warningShape: "gathering",
      telegraphType: "aoe_drop",
      isExhausting: true,
      caption: "boss.skill.allSwords",
    },
    fallen_sword_array: {
      cooldown: 15000,
      damage: 12,
      phases: [2],
      warningShape: "gathering",
      telegraphType: "persistent_zone",
      caption: "boss.skill.swordFormation",
    },
    fallen_sword_dance: {
      cooldown: 5000,
      damage: 18,
      phases: [3],
      warningShape: "gathering",
      telegraphType: "aoe_drop",
      isExhausting: true,
      caption: "boss.skill.swordDance",
    },
    fallen_sword_chaos: {
      cooldown: 20000,
      damage: 30,
      phases: [3],
      warningShape: "screen",
      telegraphType: "aoe_drop",
      isExhausting: true,
      caption: "boss.skill.swordIntentLoss",
    },
  },
  magic: {
    fallen_samadhi_fire_1: {
      cooldown: 3000,
      damage: 20,
      phases: [1],
      warningShape: "gathering",
      telegraphType: "aoe_drop",
      isExhausting: true,
      caption: "boss.skill.samadhiFire",
    },
    fallen_flame_blast: {
      cooldown: 4000,
      damage: 25,
      phases: [1],
      warningShape: "beam",
      telegraphType: "line_attack",
      isExhausting: true,
      caption: "boss.skill.flameImpact",
    },
    fallen_karma_fire: {
      cooldown: 12000,
      damage: 15,
      phases: [2],
      warningShape: "gathering",
      telegraphType: "persistent_zone",
      caption: "boss.skill.infernalBurn",
    },
    fallen_flame_shield: {
      cooldown: 15000,
      damage: 12,
      phases: [2],
      warningShape: "none",
      telegraphType: "persistent_zone",
      caption: "boss.skill.flameShield",
    },
    fallen_meteor_fall: {
      cooldown: 5000,
      damage: 18,
      phases: [3],
      warningShape: "gathering",
      telegraphType: "aoe_drop",
      isExhausting: true,
      caption: "boss.skill.meteorFall",
    },
    fallen_burn_heaven: {
      cooldown: 20000,
      damage: 30,
      phases: [3],
      warningShape: "screen",
      telegraphType: "aoe_drop",
      isExhausting: true,
      caption: "boss.skill.scorchHeaven",
    },
  },
  body: {
    fallen_iron_fist_1: {
      cooldown: 3000,
      damage: 20,
      phases: [1],
      warningShape: "area",
      reach: 120,
      telegraphType: "aoe_drop",
      isExhausting: true,
      caption: "boss.skill.ironFist",
    },
    fallen_stone_guard: {
      cooldown: 8000,
      damage: 0,
      phases: [1],
      warningShape: "gathering",
      telegraphType: "aoe_drop",
      caption: "boss.skill.rockGuard",
    },
    fallen_combo_fist: {
      cooldown: 4000,
      damage: 18,
      phases: [2],
      warningShape: "area",
      // As far as the last punch goes.
      reach: 171,
      telegraphType: "aoe_drop",
      isExhausting: true,
      caption: "boss.skill.chainFist",
    },
    fallen_earth_crack: {
      cooldown: 5000,
      damage: 22,
      phases: [2],
      warningShape: "beam",
      telegraphType: "line_attack",
      isExhausting: true,
      caption: "boss.skill.earthCrack",
    },
    fallen_iron_body_extreme: {
      cooldown: 15000,
      damage: 0,
      phases: [3],
      warningShape: "none",
      telegraphType: "persistent_zone",
      caption: "boss.skill.ironBodyExtreme",
    },
    fallen_mountain_collapse: {
      cooldown: 20000,
      damage: 30,
      phases: [3],
      warningShape: "screen",
      telegraphType: "aoe_drop",
      isExhausting: true,
      caption: "boss.skill.mountainCrack",
    },
  },
} as const satisfies Readonly<Record<FallenClass, Readonly<Record<string, BossSkillRecord>>>>;

/**
 * Keeps a look to these four fields: the compiler rejects an hp or a speed written into
 * FALLEN_LOOKS. To let classes differ in another field, add its name here first, then its value to
 * the three looks.
 */
type FallenLook = Pick<BossRecord, "color" | "size" | "skills" | "hint">;

/** What a fallen master has of his own; the rest is the fog demon's, which wears him. */
export const FALLEN_LOOKS: Readonly<Record<FallenClass, FallenLook>> = {
  sword: {
    color: 0x90ee90,
    size: 46,
    skills: FALLEN_SKILLS.sword,
    hint: { notice: "fallenHint", text: "boss.stage.sword_hint", color: 0x88ffdd },
  },
  magic: {
    color: 0xdda0dd,
    size: 44,
    skills: FALLEN_SKILLS.magic,
    hint: { notice: "fallenHint", text: "boss.stage.magic_hint", color: 0xffaa44 },
  },
  body: {
    color: 0x4a4a4a,
    size: 56,
    skills: FALLEN_SKILLS.body,
    hint: { notice: "fallenHint", text: "boss.stage.body_hint", color: 0xddbb88 },
  },
};

/**
 * The entries carry triggers but no lines. BossVoice reads the lines of an entry it finds without
 * checking that they exist, so they have to be filled in before a boss speaks from its config. It
 * also takes the first entry that matches, so a second one for the same trigger would never be
 * heard. With no "immortal" entry in the list, BossVoice.answer finds nothing here and stays
 * silent.
 */
export const FALLEN_DIALOGUES: readonly BossDialogueRecord[] = [
  { trigger: "start" },
  { trigger: "phase2" },
  { trigger: "phase3" },
  { trigger: "nearDeath" },
  { trigger: "charge" },
  { trigger: "exhaust" },
  { trigger: "charge_break" },
];
