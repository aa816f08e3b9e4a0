import type Phaser from "phaser";
import { GameConfig } from "../../core/config";
import { translate } from "../../core/locale";
import { fitText } from "../../ui/fit-text";
import { addLabel, outline } from "../../ui/label";
import { nextHelp } from "../hub/goals";
import type { ResultBlock } from "./result-block";

/** What to do at home with all that: what would help most the next time. Nothing when the player can do nothing at home. */
export function buildAdvice(scene: Phaser.Scene): ResultBlock | undefined {
  const help = nextHelp();
  if (!help) return undefined;
  const text = translate("result.advice", { what: help.text });
  const label = addLabel(scene, 0, 12, text, { size: "BASE", bold: true, color: "#FFD700", ...outline(2) });
  const root = scene.add.container(0, 0, [fitText(label, GameConfig.GAME_WIDTH - 40)]);
  return { root, height: 24, gap: 8, entrance: "fade" };
}
