/*
 * Builds the page of skills that belong to one immortal, as a scrolling list of cards below a back
 * button and a heading. The cards differ in height, so each skill's texts are gathered and
 * measured before its card exists, and the drawing then steps down by those same measurements.
 * Figures come from the skill tables and from bareHit(), and nothing is stored here.
 */
import type Phaser from "phaser";
import { translate } from "../../core/locale";
import { colorToHex, TEXT_STYLES, UI_COLORS } from "../../core/screen/theme";
import type { ImmortalDefinition } from "../../immortals/immortal-catalogue";
import { IMMORTAL_EXCLUSIVE_SKILLS, IMMORTAL_SKILLS } from "../../skills/catalogue/immortal-skills";
import { describeSkill } from "../../skills/catalogue/skill-figures";
import { getSkillDisplayName } from "../../skills/catalogue/skill-lookup";
import { bareHit } from "../../skills/hits/foresee-hit";
import type { ImmortalSkillId } from "../../skills/skill-types";
import { type Card, CardList } from "../../ui/card-list";
import { fitText } from "../../ui/fit-text";
import { addLabel, type LabelStyle, measureHeight } from "../../ui/label";
import { wrapAt } from "../../ui/wrap-text";
import { addBackButton, addHeading, type LayerFrame } from "./codex-layer";

const { THEME } = UI_COLORS;
/** A range that covers every screen isn't worth a number. */
const EVERYWHERE = 9999;
const PADDING = 14;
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
  const y = top + 64;
  // The list and the cards must agree on this width, since descriptions are wrapped and measured
  // for it before they are drawn.
  const inner = width - 40;
  const place = { x: left + 20, y, width: inner, height: bottom - y };
  // The default height of 0 is never used, because buildSkill() gives each card its own.
  const list = new CardList(scene, { ...place, cardHeight: 0, gap: 10 });
  list.show(IMMORTAL_EXCLUSIVE_SKILLS[id].map((skillId) => buildSkill(scene, inner, skillId)));
  return [
    addBackButton(scene, frame, translate("immortal.backToDetail"), back),
    addHeading(scene, left + 20, top + 46, "sparkle", title, THEME.PURPLE),
    list.container,
  ];
}

/**
 * Joins the figures worth showing. A value of 0 is left out, so a skill with damage 120, cooldown
 * 0 and range 9999 shows its damage alone, without a stray separator. With nothing to show the
 * result is empty, and buildSkill() drops the line.
 */
function statsOf(id: ImmortalSkillId): string {
  const { baseCooldown, range } = IMMORTAL_SKILLS[id];
  const damage = bareHit(id);
  return [
    damage > 0 && translate("immortal.skillStatDamage", { value: damage }),
    baseCooldown > 0 && translate("immortal.skillStatCooldown", { value: baseCooldown }),
    range > 0 && range < EVERYWHERE && translate("immortal.skillStatRange", { value: range }),
  ]
    .filter(Boolean)
    .join(" | ");
}

function buildSkill(scene: Phaser.Scene, width: number, id: ImmortalSkillId): Card {
  const { label, color } = TYPES[IMMORTAL_SKILLS[id].type];
  const lines: [text: string, style: LabelStyle][] = [
    [`• ${getSkillDisplayName(id)}`, { size: "SM_MD", bold: true, color: "#FFFFFF" }],
    [statsOf(id), { size: "XS", color: "#999999" }],
    [
      describeSkill(id),
      { ...TEXT_STYLES.SKILL_DESC, lineSpacing: 2, wordWrap: wrapAt(width - 2 * PADDING, true) },
    ],
  ];
  // Filtered once, before measuring, so that heights and texts keep the same indexes and an empty
  // line takes no room.
  const written = lines.filter(([text]) => text);
  // Each line takes its height and 5 more, on top of 15 for the edges. Heights of 18, 14 and 30
  // make a card of 92: drawing starts at 10, the last line ends at 82, and 10 are left below.
  const heights = written.map(([text, style]) => measureHeight(scene, text, style));
  return {
    key: id,
    height: Math.ceil(heights.reduce((sum, height) => sum + height + 5, 15)),
    fill: 0x2a2a4a,
    border: color,
    draw: (face) => {
      const type = addLabel(scene, width - PADDING, 12, `[${translate(label)}]`, {
        size: "XS",
        color: colorToHex(color),
      });
      face.add(type.setOrigin(1, 0));
      let y = 10;
      written.forEach(([text, style], i) => {
        const line = addLabel(scene, PADDING, y, text, style).setOrigin(0);
        // Only the name shares its row with the type tag. With a width of 360 and a tag of 50 it
        // gets 270, ending at 284 where the tag starts at 296.
        if (i === 0) fitText(line, width - 40 - type.width);
        face.add(line);
        // Moves on by the measured height, so a name that was shrunk doesn't pull the other lines
        // up.
        y += heights[i]! + 5;
      });
    },
  };
}
