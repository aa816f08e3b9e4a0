/*
 * Turns what the player has gathered into plain data for the pause panel, in two steps.
 * `gatherSections` asks the scene's systems and makes titled, coloured lists of names from their
 * answers; `layOutSections` gives the lines of these lists fixed places between two heights. The
 * second step needs no scene, so it can be tested with made-up sections.
 */
import { getDataText, translate, type UiKey } from "../../core/locale";
import type { EquipAbilityId } from "../../items/equip-ability-catalogue";
import type { OwnedSkill } from "../../skills/skill-types";
import type { BattleScene } from "../battle-scene";

interface PauseSection {
  title: string;
  color: string;
  items: readonly string[];
}

interface PauseLine {
  text: string;
  y: number;
  color: string;
  kind: "title" | "item" | "more";
}

const MAX_ITEMS = 3;
const TITLE_HEIGHT = 22;
const LINE_HEIGHT = 18;
const GAP = 8;

/**
 * A level shows only from 2 on: level 1 gives the bare name, level 3 adds " Lv.3", and an evolved
 * skill gets its mark after that. Where the data has no name, the id stands in.
 */
function nameSkill({ config, level, isEvolved }: OwnedSkill): string {
  const name = getDataText("skills", config.id, "name") || config.id;
  const mark = isEvolved ? ` ${translate("pause.skillEvolved")}` : "";
  return `${name}${level > 1 ? ` Lv.${level}` : ""}${mark}`;
}

/** What the player has gathered in this battle; groups without anything are left out. */
export function gatherSections(scene: BattleScene): PauseSection[] {
  const { skillSystem, equipAbilityManager, opportunityBuffHUD } = scene;
  // The first decides whether there is a passive to show at all, the second under which immortal
  // its name is looked up. If no name is found, the passive's own id is shown.
  const { activeImmortalPassiveId, appliedImmortalId } = skillSystem;
  const nameAbility = (id: EquipAbilityId) => translate(`equipment.ability.${id}`);
  const section = (key: UiKey, color: string, items: readonly string[]): PauseSection => ({
    title: translate(key),
    color,
    items,
  });
  // The order here is the order on the screen and also the priority: where space runs out, the
  // later sections are the ones that go missing.
  return [
    section("pause.section.immortalSkills", "#FFD700", skillSystem.getLearnedSkills().map(nameSkill)),
    section("pause.section.publicSkills", "#88CCFF", skillSystem.getPublicSkills().map(nameSkill)),
    section(
      "pause.section.combos",
      "#FF99FF",
      skillSystem
        .getActiveCombos()
        .map(({ combo }) => getDataText("skillCombos", combo.id, "name") || combo.id),
    ),
    section(
      "pause.section.immortalPassive",
      "#FFAA66",
      activeImmortalPassiveId === null
        ? []
        : [
            getDataText("immortals", appliedImmortalId ?? "", "passiveTalent.name") ||
              activeImmortalPassiveId,
          ],
    ),
    section(
      "pause.section.equipAbilities",
      "#88FFAA",
      equipAbilityManager.getActiveAbilityIds().map(nameAbility),
    ),
    section(
      "pause.section.revealedBoons",
      "#FFD700",
      equipAbilityManager.getBoonAbilityIds().map(nameAbility),
    ),
    section(
      "pause.section.opportunities",
      "#CCAA77",
      opportunityBuffHUD.getActiveBuffNameKeys().map((key) => translate(key)),
    ),
  ].filter(({ items }) => items.length > 0);
}

/** Up to three lines of each section. From the first one on that doesn't fit, the rest stays away. */
export function layOutSections(sections: readonly PauseSection[], top: number, bottom: number): PauseLine[] {
  const lines: PauseLine[] = [];
  let y = top;
  for (const { title, color, items } of sections) {
    const shown = items.slice(0, MAX_ITEMS);
    const rest = items.length - shown.length;
    // `Math.sign(rest)` is 1 when items are left over and 0 when not, which makes room for the
    // line that counts them. Five items need 22 + 18 * (3 + 1) = 94, two need 22 + 18 * 2 = 58.
    const height = TITLE_HEIGHT + LINE_HEIGHT * (shown.length + Math.sign(rest));
    // Checked before the first line is pushed, so a section appears whole or not at all; one that
    // ends exactly at `bottom` still fits. With `continue` instead, a shorter section further down
    // could take the place of one left out.
    if (y + height > bottom) break;
    lines.push({ text: title, y, color, kind: "title" });
    y += TITLE_HEIGHT;
    for (const text of shown) {
      lines.push({ text, y, color: "#CCCCCC", kind: "item" });
      y += LINE_HEIGHT;
    }
    if (rest > 0) {
      lines.push({ text: translate("pause.moreSkills", { count: rest }), y, color: "#666666", kind: "more" });
      y += LINE_HEIGHT;
    }
    // Not part of `height`, as the last section needs no room for a gap after it.
    y += GAP;
  }
  return lines;
}
