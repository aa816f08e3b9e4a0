import type Phaser from "phaser";
import { getDataText, translate } from "../../core/locale";
import { colorToHex, UI_COLORS } from "../../core/screen/theme";
import type { ImmortalDefinition } from "../../immortals/immortal-catalogue";
import { IMMORTAL_EXCLUSIVE_SKILLS, IMMORTAL_SKILLS } from "../../skills/catalogue/immortal-skills";
import { getSkillDisplayName } from "../../skills/catalogue/skill-lookup";
import type { ImmortalSkillId } from "../../skills/skill-types";
import { fitText } from "../../ui/fit-text";
import { addLabel } from "../../ui/label";
import { ScrollList } from "../../ui/scroll-list";
import { wrapAt } from "../../ui/wrap-text";
import { addBackButton, addHeading, buildRow, type LayerFrame } from "./codex-layer";

const { THEME } = UI_COLORS;
/** A range that covers every screen isn't worth a number. */
const EVERYWHERE = 9999;
const TYPES = {
  active: { label: "immortal.skillTypeActive", color: THEME.PURPLE },
  passive: { label: "immortal.skillTypePassive", color: UI_COLORS.TEXT.SECONDARY },
  ultimate: { label: "immortal.skillTypeUltimate", color: THEME.GOLD },
} as const;

/** What only this immortal teaches. */
export function buildCodexSkills(
  scene: Phaser.Scene,
  frame: LayerFrame,
  { id }: ImmortalDefinition,
  back: () => void,
): Phaser.GameObjects.GameObject[] {
  const { left, top, bottom, width } = frame;
  const title = translate("immortal.exclusiveSkills");
  const inner = width - 40;
  const y = top + 64;
  const list = new ScrollList(scene, { x: left + 20, y, width: inner, height: bottom - y, gap: 10 });
  for (const skillId of IMMORTAL_EXCLUSIVE_SKILLS[id]) {
    const { card, height } = buildSkill(scene, inner, skillId);
    list.addRow(card, height);
  }
  return [
    addBackButton(scene, frame, translate("immortal.backToDetail"), back),
    addHeading(scene, left + 20, top + 46, "sparkle", title, THEME.PURPLE),
    list.container,
  ];
}

function statsOf(id: ImmortalSkillId): string {
  const { baseDamage, baseCooldown, range } = IMMORTAL_SKILLS[id];
  return [
    baseDamage > 0 && translate("immortal.skillStatDamage", { value: baseDamage }),
    baseCooldown > 0 && translate("immortal.skillStatCooldown", { value: baseCooldown }),
    range > 0 && range < EVERYWHERE && translate("immortal.skillStatRange", { value: range }),
  ]
    .filter(Boolean)
    .join(" | ");
}

function buildSkill(scene: Phaser.Scene, width: number, id: ImmortalSkillId) {
  const { label, color } = TYPES[IMMORTAL_SKILLS[id].type];
  const start = 14 - width / 2;
  const type = addLabel(scene, -start, 0, translate(label), { size: "XS", color: colorToHex(color) });
  const name = addLabel(scene, start, 0, getSkillDisplayName(id), {
    size: "SM_MD",
    bold: true,
    color: "#FFFFFF",
  });
  fitText(name.setOrigin(0, 0), width - 40 - type.width);

  const lines = [name];
  const stats = statsOf(id);
  if (stats) lines.push(addLabel(scene, start, 0, stats, { size: "XS", color: "#999999" }).setOrigin(0, 0));
  const description = getDataText("skills", id, "description");
  if (description)
    lines.push(
      addLabel(scene, start, 0, description, {
        size: "SM",
        color: "#CCCCCC",
        lineSpacing: 2,
        wordWrap: wrapAt(width - 28),
      }).setOrigin(0, 0),
    );
  const height = 20 + lines.reduce((sum, line) => sum + line.height + 5, -5);
  let y = 10 - height / 2;
  for (const line of lines) {
    line.setY(y);
    y += line.height + 5;
  }
  type.setOrigin(1, 0).setY(name.y + 2);
  const ground = { fill: 0x2a2a4a, border: color, borderAlpha: 0.6 };
  return { card: buildRow(scene, width, height, ground, [...lines, type]), height };
}
