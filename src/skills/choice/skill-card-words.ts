import type { RealmId } from "../../core/config";
import { getDataText, translate } from "../../core/locale";
import { SKILL_COMBOS } from "../catalogue/skill-combos";
import { getSkillEvolution } from "../catalogue/skill-evolutions";
import { describeSkill } from "../catalogue/skill-figures";
import { hurtsBosses, isImmortalSkillId, isPublicSkillId } from "../catalogue/skill-lookup";
import type { ForeseenHit } from "../hits/foresee-hit";
import type { SkillId, SkillOption, SkillRarity } from "../skill-types";

export interface CardWords {
  readonly name: string;
  readonly description: string;
  readonly level: { readonly text: string; readonly color: string };
  /** How hard it will hit, before and after. */
  readonly damage: string;
  /** Only after, where there is no room for both. */
  readonly newDamage: string;
  /** What else the next level brings. */
  readonly extra: string;
  /** This very pick lets the skill evolve, joins it to another, or is the first that a boss feels: worth a second look. */
  readonly promise: string;
}

/** What the player is in the middle of, as far as a card asks. */
interface CardContext {
  readonly realm?: RealmId;
  readonly owned: readonly SkillId[];
  /** How a skill hits at a level; nothing for what doesn't strike. */
  readonly hitAt: (skillId: string, level: number) => ForeseenHit | undefined;
}

function levelMark({ config, currentLevel }: SkillOption): CardWords["level"] {
  if (currentLevel >= config.maxLevel) return { text: "MAX", color: "#888888" };
  if (currentLevel > 0) return { text: `Lv.${currentLevel} → ${currentLevel + 1}`, color: "#FFAA00" };
  return { text: "NEW", color: "#44FF44" };
}

function damageOf(
  { config, currentLevel }: SkillOption,
  { hitAt }: CardContext,
): Pick<CardWords, "damage" | "newDamage"> {
  const write = (level: number) => {
    const { damage, strikes } = hitAt(config.id, level) ?? {};
    return damage && strikes ? `${damage}×${strikes}` : `${damage ?? ""}`;
  };
  const after = write(currentLevel + 1);
  if (!after) return { damage: "", newDamage: "" };
  const before = write(currentLevel);
  const newDamage = translate("skillSelect.damage", { value: after });
  if (currentLevel === 0 || before === after) return { damage: newDamage, newDamage };
  return { damage: translate("skillSelect.damage", { value: `${before} → ${after}` }), newDamage };
}

function promiseOf({ config: { id }, currentLevel }: SkillOption, { realm, owned }: CardContext): string {
  if (!isPublicSkillId(id) && !isImmortalSkillId(id)) return "";
  const evolution = getSkillEvolution(id, realm);
  if (evolution && currentLevel + 1 === evolution.requiredLevel) {
    const name = getDataText("skillEvolution", evolution.evolvedSkillId, "name");
    return name && translate("skillSelect.evolves", { name });
  }
  if (currentLevel > 0) return "";
  const combo = SKILL_COMBOS.find(
    ({ requiredSkills: [first, second] }) =>
      (first === id && owned.includes(second)) || (second === id && owned.includes(first)),
  );
  const name = combo && getDataText("skillCombos", combo.id, "name");
  if (name) return translate("skillSelect.combines", { name });
  return hurtsBosses(id) && !owned.some(hurtsBosses) ? translate("skillSelect.hurtsBosses") : "";
}

export function wordsOfCard(option: SkillOption, context: CardContext): CardWords {
  const { config, currentLevel } = option;
  const { id, maxLevel, name = "", description = "", extraEffect = "" } = config;
  const word = (field: string) => getDataText("skills", id, field);
  return {
    name: word("name") || name,
    description: describeSkill(id, Math.min(currentLevel + 1, maxLevel), currentLevel) || description,
    level: levelMark(option),
    ...damageOf(option, context),
    extra: word("extraEffect") || extraEffect,
    promise: promiseOf(option, context),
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
