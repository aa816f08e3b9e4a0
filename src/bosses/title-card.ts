import type { BattleScene } from "../battle/battle-scene";
import { GameConfig } from "../core/config";
import { translate } from "../core/locale";
import { colorToHex, UI_COLORS } from "../core/screen/theme";
import { fitText } from "../ui/fit-text";
import { addLabel, outline } from "../ui/label";
import type { Passing } from "../ui/passing";
import { BOSS_LAYER } from "./boss-layers";
import type { BossHint } from "./boss-types";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;

/** Great golden words in the middle of the screen. */
export function fixedCard(scene: BattleScene, passing: Passing, text: string): void {
  const label = addLabel(scene, WIDTH / 2, HEIGHT / 2, text, {
    size: 48,
    bold: true,
    color: colorToHex(UI_COLORS.THEME.GOLD),
    ...outline(6),
  });
  // At its largest it still fits.
  const scale = Math.min(1, (WIDTH - 16) / (1.3 * label.width));
  passing.show(label.setAlpha(0).setScale(0.6 * scale), BOSS_LAYER.WORDS, [
    { alpha: 1, scale: 1.2 * scale, duration: 400, ease: "Back.easeOut" },
    { alpha: 0, scale: 1.3 * scale, delay: 800, duration: 400, ease: "Cubic.easeIn" },
  ]);
}

/** A line above the fight that tells how to use what is on the field. */
export function hintLine(scene: BattleScene, passing: Passing, { text, color }: BossHint): void {
  const label = addLabel(scene, WIDTH / 2, 0.25 * HEIGHT, translate(text), {
    size: 22,
    bold: true,
    color,
    ...outline(4),
  });
  passing.show(fitText(label, WIDTH - 24).setAlpha(0), BOSS_LAYER.WORDS, [
    { alpha: 1, y: "-=20", duration: 500 },
    { alpha: 0, y: "+=20", delay: 3000, duration: 500 },
  ]);
}
