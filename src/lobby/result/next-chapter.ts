/*
 * Builds the single line that names the next chapter of the immortal's wish and the way to it.
 * After a lost battle, or when no chapter is left to name, there is no block, and the caller has
 * to expect undefined.
 */
import type Phaser from "phaser";
import type { ResultData } from "../../battle/result-data";
import { GameConfig } from "../../core/config";
import { translate } from "../../core/locale";
import { fitText } from "../../ui/fit-text";
import { addLabel } from "../../ui/label";
import { describeWay, getNextChapter } from "../codex/codex-rules";
import type { ResultBlock } from "./result-block";
import { isVictory } from "./result-rules";

/** After a victory: how the wish of whoever rode along goes on, and what opens it. */
export function buildNextChapter(
  scene: Phaser.Scene,
  { type, immortalId = "" }: ResultData,
): ResultBlock | undefined {
  const next = isVictory(type) ? getNextChapter(immortalId) : undefined;
  if (!next) return undefined;
  const text = translate("result.nextChapter", { title: next.title, way: describeWay(immortalId, next) });
  const label = addLabel(scene, 0, 8, text, { size: "SM", color: "#D8C890" });
  // The text is fitted to the screen less 20 on each side. Its y of 8 is the middle of the block's
  // height of 16.
  const root = scene.add.container(0, 0, [fitText(label, GameConfig.GAME_WIDTH - 40)]);
  return { root, height: 16, gap: 10, entrance: "fade" };
}
