/*
 * Turns a skill and its current level into the words on its card, always told for the level that
 * this pick would bring. The caller hands in how hits are foreseen, so nothing here needs a
 * battle. The dictionary's words come first, and the catalogue's own are the fallback.
 */
import { getDataText, translate } from "../../core/locale";
import { describeSkill } from "../catalogue/skill-figures";
import type { ForeseenHit } from "../hits/foresee-hit";
import type { SkillOption, SkillRarity } from "../skill-types";

export interface CardWords {
  readonly name: string;
  readonly description: string;
  readonly level: { readonly text: string; readonly color: string };
  /** How hard it will hit after this pick. */
  readonly damage: string;
  /** What else the next level brings. */
  readonly extra: string;
}

/** How a skill hits at a level; nothing for what doesn't strike. */
type HitAtLevel = (skillId: string, level: number) => ForeseenHit | undefined;

/**
 * The maximum is asked first, since a complete skill is also above 0. Level 2 of 5 gives "Lv.2 →
 * 3".
 */
function levelMark({ config, currentLevel }: SkillOption): CardWords["level"] {
  if (currentLevel >= config.maxLevel) return { text: "MAX", color: "#888888" };
  if (currentLevel > 0) return { text: `Lv.${currentLevel} → ${currentLevel + 1}`, color: "#FFAA00" };
  return { text: "NEW", color: "#44FF44" };
}

/**
 * Damage per second wins over single strikes. A hit of 75 with 3 strikes reads "75×3"; no hit, or
 * one of 0, gives an empty string, which the card leaves out.
 */
function damageOf({ config, currentLevel }: SkillOption, hitAt: HitAtLevel): string {
  const { damage, strikes, perSecond } = hitAt(config.id, currentLevel + 1) ?? {};
  if (perSecond) return translate("skillSelect.touch", { value: perSecond });
  return damage ? translate("skillSelect.damage", { value: strikes ? `${damage}×${strikes}` : damage }) : "";
}

/**
 * The described level stops at the last one: of 5 levels, both 4 and 5 are told as 5.
 */
export function wordsOfCard(option: SkillOption, hitAt: HitAtLevel): CardWords {
  const { config, currentLevel } = option;
  const { id, maxLevel, name = "", description = "", extraEffect = "" } = config;
  const word = (field: string) => getDataText("skills", id, field);
  return {
    name: word("name") || name,
    description: describeSkill(id, Math.min(currentLevel + 1, maxLevel)) || description,
    level: levelMark(option),
    damage: damageOf(option, hitAt),
    extra: word("extraEffect") || extraEffect,
  };
}

const RARITY_COLORS: Readonly<Record<SkillRarity, number>> = {
  common: 0x888888,
  rare: 0x4488ff,
  legendary: 0x9932cc,
  exclusive: 0xff8c00,
};

/** An immortal's own skills have no rarity: there is one of each. */
export const rarityColor = (rarity: SkillRarity = "exclusive"): number => RARITY_COLORS[rarity];
