import type Phaser from "phaser";
import type { ResultData } from "../../battle/result-data";
import { GameConfig } from "../../core/config";
import { fitText } from "../../ui/fit-text";
import { addLabel, outline } from "../../ui/label";
import { applyButtonPressFeedback, onClick, settleTap } from "../../ui/press";
import type { Goal } from "../hub/goals";
import type { ResultBlock } from "./result-block";
import { adviceFor } from "./result-rules";

/** One line that says what would help most the next time, and leads there if `follow` may. */
export function buildAdvice(
  scene: Phaser.Scene,
  result: ResultData,
  follow?: (goal: Goal) => void,
): ResultBlock | undefined {
  const { text, goal } = adviceFor(result) ?? {};
  if (!text) return undefined;
  const isWay = follow && goal?.place;
  const label = addLabel(scene, 0, 12, isWay ? `${text} ›` : text, {
    size: "BASE",
    bold: true,
    color: "#FFD700",
    ...outline(2),
  });
  const root = scene.add.container(0, 0, [fitText(label, GameConfig.GAME_WIDTH - 40)]);
  if (isWay) {
    const touched = scene.add.zone(0, 12, label.displayWidth + 20, 44).setInteractive();
    applyButtonPressFeedback(touched, label);
    onClick(touched, () => {
      // Something else may lie in the same place at home.
      settleTap();
      follow(goal);
    });
    root.add(touched);
  }
  return { root, height: 24, gap: 8, entrance: "fade" };
}
