import { getDataText, translate, type UiKey } from "../../core/locale";
import { EQUIP_ABILITY_BY_ITEM, type EquipAbilityId } from "../../items/equip-ability-catalogue";
import { getSkillEvolution } from "../../skills/catalogue/skill-evolutions";
import { describeSkill } from "../../skills/catalogue/skill-figures";
import type { OwnedSkill } from "../../skills/skill-types";
import type { BattleScene } from "../battle-scene";

interface PauseItem {
  readonly name: string;
  /** What it does, where that is written anywhere. */
  readonly text?: string;
}

export interface PauseSection {
  readonly title: string;
  readonly color: string;
  readonly items: readonly PauseItem[];
}

interface PauseLine {
  readonly text: string;
  readonly color: string;
  readonly kind: "title" | "name" | "text";
}

const MAX_ITEMS = 3;

/** What the player has gathered in this battle; groups without anything are left out. */
export function gatherSections(scene: BattleScene): PauseSection[] {
  const { currentRealm, skillSystem, equipAbilityManager, opportunityBuffHUD } = scene;
  const { activeImmortalPassiveId, appliedImmortalId } = skillSystem;
  const tellSkill = ({ config: { id }, level, isEvolved }: OwnedSkill): PauseItem => {
    const name = getDataText("skills", id, "name") || id;
    const mark = isEvolved ? ` ${translate("pause.skillEvolved")}` : "";
    const form = isEvolved ? getSkillEvolution(id, currentRealm)?.evolvedSkillId : undefined;
    return {
      name: `${name}${level > 1 ? ` Lv.${level}` : ""}${mark}`,
      text: (form && getDataText("skillEvolution", form, "description")) || describeSkill(id, level),
    };
  };
  const tellAbility = (id: EquipAbilityId): PauseItem => {
    const [piece = ""] = Object.entries(EQUIP_ABILITY_BY_ITEM).find(([, ability]) => ability === id) ?? [];
    return {
      name: translate(`equipment.ability.${id}`),
      text: getDataText("equipment", piece, "specialEffect"),
    };
  };
  const section = (key: UiKey, color: string, items: readonly PauseItem[]): PauseSection => ({
    title: translate(key),
    color,
    items,
  });
  const [immortalSkills, publicSkills] = [skillSystem.getLearnedSkills(), skillSystem.getPublicSkills()];
  const spared = scene.enemySpawner.getAdvancedBoss()?.isAlive
    ? [...immortalSkills, ...publicSkills].filter(({ config }) => config.sparesBoss)
    : [];
  return [
    section("pause.section.sparesBoss", "#FF8877", spared.map(tellSkill)),
    section("pause.section.immortalSkills", "#FFD700", immortalSkills.map(tellSkill)),
    section("pause.section.publicSkills", "#88CCFF", publicSkills.map(tellSkill)),
    section(
      "pause.section.combos",
      "#FF99FF",
      skillSystem.getActiveCombos().map(({ combo: { id } }) => {
        const word = (field: string) => getDataText("skillCombos", id, field);
        return { name: word("name") || id, text: word("effect") || word("description") };
      }),
    ),
    section(
      "pause.section.immortalPassive",
      "#FFAA66",
      activeImmortalPassiveId === null
        ? []
        : [
            {
              name:
                getDataText("immortals", appliedImmortalId ?? "", "passiveTalent.name") ||
                activeImmortalPassiveId,
            },
          ],
    ),
    section(
      "pause.section.equipAbilities",
      "#88FFAA",
      equipAbilityManager.getActiveAbilityIds().map(tellAbility),
    ),
    section(
      "pause.section.revealedBoons",
      "#FFD700",
      equipAbilityManager.getBoonAbilityIds().map(tellAbility),
    ),
    section(
      "pause.section.opportunities",
      "#CCAA77",
      opportunityBuffHUD.getActiveBuffNameKeys().map((key) => ({ name: translate(key) })),
    ),
  ].filter(({ items }) => items.length > 0);
}

/** A touch on it tells more. */
export const canOpen = ({ items }: PauseSection): boolean =>
  items.length > MAX_ITEMS || items.some(({ text }) => text);

/** At first up to three names. An open section has all of them, each with what it does. */
export function linesOf(section: PauseSection, isOpen: boolean): PauseLine[] {
  const { title, color, items } = section;
  const mark = canOpen(section) ? ` ${isOpen ? "▴" : "▾"}` : "";
  const shown = isOpen ? items : items.slice(0, MAX_ITEMS);
  const rest = items.length - shown.length;
  return [
    { text: title + mark, color, kind: "title" },
    ...shown.flatMap(({ name, text }): PauseLine[] => [
      { text: name, color: isOpen ? "#FFFFFF" : "#CCCCCC", kind: "name" },
      ...(isOpen && text ? [{ text, color: "#BBBBCC", kind: "text" } as const] : []),
    ]),
    ...(rest > 0
      ? [{ text: translate("pause.moreSkills", { count: rest }), color: "#999999", kind: "name" } as const]
      : []),
  ];
}
