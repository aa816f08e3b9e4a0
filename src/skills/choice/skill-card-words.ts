import type { RealmId } from "../../core/config";
import { fillText, getDataText, translate } from "../../core/locale";
import { SKILL_COMBOS } from "../catalogue/skill-combos";
import { getSkillEvolution, UNCHANGING_SKILLS } from "../catalogue/skill-evolutions";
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
  /** How hard the hero hits without any skill. */
  readonly attack?: number;
  /** Whether this battle may still offer a skill. */
  readonly canCome?: (id: SkillId) => boolean;
}

/** Whoever hits so many times as hard by themselves won't take a skill for its blows. */
const WEAK = 10;

/** What two skills give together is more than a card has room for. */
const FIRST_CLAUSE = /^.*?(?=[.,] |[。，、]|$)/;

function levelMark({ config, currentLevel }: SkillOption): CardWords["level"] {
  if (currentLevel >= config.maxLevel) return { text: "MAX", color: "#888888" };
  if (currentLevel > 0) return { text: `Lv.${currentLevel} → ${currentLevel + 1}`, color: "#FFAA00" };
  return { text: "NEW", color: "#44FF44" };
}

function damageOf(
  { config, currentLevel }: SkillOption,
  { hitAt }: CardContext,
): Pick<CardWords, "damage" | "newDamage"> {
  const label = hitAt(config.id, 1)?.perSecond ? "skillSelect.touch" : "skillSelect.damage";
  const write = (level: number) => {
    const { damage, strikes, perSecond } = hitAt(config.id, level) ?? {};
    return damage && strikes ? `${damage}×${strikes}` : `${perSecond ?? damage ?? ""}`;
  };
  const after = write(currentLevel + 1);
  if (!after) return { damage: "", newDamage: "" };
  const before = write(currentLevel);
  const newDamage = translate(label, { value: after });
  if (currentLevel === 0 || before === after) return { damage: newDamage, newDamage };
  return { damage: translate(label, { value: `${before} → ${after}` }), newDamage };
}

/** The new form that this very pick brings. */
function evolutionOf(
  { config: { id }, currentLevel }: SkillOption,
  { realm }: CardContext,
): string | undefined {
  if ((!isPublicSkillId(id) && !isImmortalSkillId(id)) || UNCHANGING_SKILLS.has(id)) return undefined;
  const evolution = getSkillEvolution(id, realm);
  return evolution && currentLevel + 1 === evolution.requiredLevel ? evolution.evolvedSkillId : undefined;
}

/** What a skill gives together with the first partner that is `here`. */
function combinationOf(
  id: SkillId,
  words: "skillSelect.combines" | "skillSelect.couldCombine",
  isHere: (partner: SkillId) => boolean,
): string {
  for (const { id: combo, requiredSkills } of SKILL_COMBOS) {
    const partner = requiredSkills.includes(id) && requiredSkills.find((one) => one !== id);
    const gain =
      partner && isHere(partner) && getDataText("skillCombos", combo, "effect").match(FIRST_CLAUSE)?.[0];
    if (gain) return translate(words, { skill: getDataText("skills", partner, "name"), gain });
  }
  return "";
}

function promiseOf(option: SkillOption, context: CardContext): string {
  const { id } = option.config;
  const { owned } = context;
  if (!isPublicSkillId(id) && !isImmortalSkillId(id)) return "";
  const form = evolutionOf(option, context);
  if (form) return translate("skillSelect.evolves", { name: getDataText("skillEvolution", form, "name") });
  if (option.currentLevel > 0) return "";
  return (
    combinationOf(id, "skillSelect.combines", (partner) => owned.includes(partner)) ||
    (hurtsBosses(id) ? translate("skillSelect.hurtsBosses") : "")
  );
}

/** A new skill whose blows are nothing beside the hero's own is worth what it can be joined to. */
function worthOf(
  { config: { id }, currentLevel }: SkillOption,
  { hitAt, attack = 0, canCome }: CardContext,
): string {
  if (currentLevel > 0 || !canCome || (!isPublicSkillId(id) && !isImmortalSkillId(id))) return "";
  const { damage = attack, perSecond = damage } = hitAt(id, 1) ?? {};
  return WEAK * perSecond < attack ? combinationOf(id, "skillSelect.couldCombine", canCome) : "";
}

export function wordsOfCard(option: SkillOption, context: CardContext): CardWords {
  const { config, currentLevel } = option;
  const { id, maxLevel, name = "", description = "", extraEffect = "" } = config;
  const word = (field: string) => getDataText("skills", id, field);
  const form = evolutionOf(option, context);
  const left = maxLevel - currentLevel - 1;
  return {
    name: word("name") || name,
    description: form
      ? getDataText("skillEvolution", form, "description")
      : describeSkill(id, Math.min(currentLevel + 1, maxLevel), currentLevel) || description,
    level: levelMark(option),
    ...damageOf(option, context),
    extra:
      worthOf(option, context) ||
      fillText(word("extraEffect"), { evolved: translate("skillSelect.evolvesAfter", { left }) }) ||
      extraEffect,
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
