import type Phaser from "phaser";
import { LAYER } from "../../combat/layers";
import { GameConfig } from "../../core/config";
import { colorToHex } from "../../core/screen/theme";
import { between } from "../../effects/flicker";
import { addLabel, outline } from "../../ui/label";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
const FIRST_ROW = 100;
/** Five rows fill the upper third. */
const ROW = (0.33 * HEIGHT - FIRST_ROW) / 4;

/** A line crosses the screen in front of everything, and nothing stops it. Rows count from 0. */
export function crossScreen(scene: Phaser.Scene, line: string, color: number, row: number): void {
  const style = { size: "LG", bold: true, color: colorToHex(color), ...outline(3) } as const;
  const text = addLabel(scene, WIDTH + 10, FIRST_ROW + ROW * row, line, style);
  text.setOrigin(0, 0.5).setAlpha(0.9).setDepth(LAYER.SONG);
  const end = -50 - text.width;
  scene.tweens.add({
    targets: text,
    x: end,
    duration: (1000 * (text.x - end)) / between(65, 80),
    onComplete: () => text.destroy(),
  });
}
