import type Phaser from "phaser";
import { entryOf } from "../../core/entry-of";
import { iconManager } from "../../ui/icons/icon-manager";
import { SKILL_SIGNS, type SkillSign } from "../catalogue/skill-signs";
import { addStampImage, type SkillStamp } from "../looks/skill-stamps";

/** Long ones stand aslant, so that they fill their place. */
const SLANTED: ReadonlySet<SkillStamp> = new Set([
  "arrow",
  "sword",
  "saber",
  "icicle",
  "thorn",
  "flame",
  "hammer",
]);

/** The picture by which a skill is known on cards and in the cooldown bar, with its middle at (x, y). */
export function addSkillSign(
  scene: Phaser.Scene,
  skillId: string,
  element: string,
  x: number,
  y: number,
  size: number,
): Phaser.GameObjects.GameObject {
  // A secret among the cards is no skill: its element has to do.
  const sign: SkillSign | undefined = entryOf(SKILL_SIGNS, skillId);
  if (!sign) return iconManager.createIcon(scene, iconManager.getElementIconKey(element), x, y, size);
  if ("icon" in sign) return iconManager.createIcon(scene, sign.icon, x, y, size, 0xffffff);
  const isSlanted = SLANTED.has(sign.stamp);
  return addStampImage(scene, sign.stamp, x, y, isSlanted ? 1.15 * size : size, sign.color).setRotation(
    isSlanted ? -Math.PI / 4 : 0,
  );
}
