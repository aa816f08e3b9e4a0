import type { BossDialogueRecord, BossRecord, FallenClass } from "../boss-types";

/** The masters whom a beginner meets first, and who can come back as a boss. */
export const FALLEN_STARTER_IDS: readonly string[] = ["su_wangji", "lian_wujin", "shi_gang"];

/** What a fallen master has of his own; the rest is the fog demon's, which wears him. */
export const FALLEN_LOOKS: Readonly<Record<FallenClass, Pick<BossRecord, "color" | "size" | "skills">>> = {
  sword: {
    color: 0x90ee90,
    size: 46,
    skills: [
      { id: "fallen_sword_slash_1", cooldown: 3000, damage: 20, phases: [1] },
      { id: "fallen_swift_shadow", cooldown: 4000, damage: 25, phases: [1] },
      { id: "fallen_thousand_swords", cooldown: 12000, damage: 15, phases: [2] },
      { id: "fallen_sword_array", cooldown: 15000, damage: 12, phases: [2] },
      { id: "fallen_sword_dance", cooldown: 5000, damage: 18, phases: [3] },
      { id: "fallen_sword_chaos", cooldown: 20000, damage: 30, phases: [3] },
    ],
  },
  magic: {
    color: 0xdda0dd,
    size: 44,
    skills: [
      { id: "fallen_samadhi_fire_1", cooldown: 3000, damage: 20, phases: [1] },
      { id: "fallen_flame_blast", cooldown: 4000, damage: 25, phases: [1] },
      { id: "fallen_karma_fire", cooldown: 12000, damage: 15, phases: [2] },
      { id: "fallen_flame_shield", cooldown: 15000, damage: 12, phases: [2] },
      { id: "fallen_meteor_fall", cooldown: 5000, damage: 18, phases: [3] },
      { id: "fallen_burn_heaven", cooldown: 20000, damage: 30, phases: [3] },
    ],
  },
  body: {
    color: 0x4a4a4a,
    size: 56,
    skills: [
      { id: "fallen_iron_fist_1", cooldown: 3000, damage: 20, phases: [1] },
      { id: "fallen_stone_guard", cooldown: 8000, damage: 0, phases: [1] },
      { id: "fallen_combo_fist", cooldown: 4000, damage: 18, phases: [2] },
      { id: "fallen_earth_crack", cooldown: 5000, damage: 22, phases: [2] },
      { id: "fallen_iron_body_extreme", cooldown: 15000, damage: 0, phases: [3] },
      { id: "fallen_mountain_collapse", cooldown: 20000, damage: 30, phases: [3] },
    ],
  },
};

export const FALLEN_DIALOGUES: readonly BossDialogueRecord[] = [
  { trigger: "start" },
  { trigger: "phase2" },
  { trigger: "phase3" },
  { trigger: "nearDeath" },
  { trigger: "charge" },
  { trigger: "exhaust" },
  { trigger: "charge_break" },
];
