import type Phaser from "phaser";
import type { ResultData } from "../../battle/result-data";
import { GameConfig } from "../../core/config";
import { fitText } from "../../ui/fit-text";
import { addLabel, outline } from "../../ui/label";
import type { ResultBlock } from "./result-block";
import { adviceFor } from "./result-rules";

/** One line that says what would help most the next time. */
export function buildAdvice(scene: Phaser.Scene, result: ResultData): ResultBlock | undefined {
  const text = adviceFor(result);
  if (!text) return undefined;
  const label = addLabel(scene, 0, 12, text, { size: "BASE", bold: true, color: "#FFD700", ...outline(2) });
  const root = scene.add.container(0, 0, [fitText(label, GameConfig.GAME_WIDTH - 40)]);
  return { root, height: 24, gap: 8, entrance: "fade" };
}
