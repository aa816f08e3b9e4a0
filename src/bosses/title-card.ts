/*
 * Shows a text once as a label that swells in, stands, fades and then destroys itself, so the
 * caller has nothing to keep or clear.
 */
import type { BattleScene } from "../battle/battle-scene";
import { GameConfig } from "../core/config";
import { colorToHex, UI_COLORS } from "../core/screen/theme";
import { addLabel, outline } from "../ui/label";
import { BOSS_LAYER } from "./boss-layers";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;

/** Great golden words in the middle of the screen. */
export function fixedCard(scene: BattleScene, text: string): void {
  const label = addLabel(scene, WIDTH / 2, HEIGHT / 2, text, {
    size: 48,
    bold: true,
    color: colorToHex(UI_COLORS.THEME.GOLD),
    ...outline(6),
  }).setDepth(BOSS_LAYER.WORDS);
  // At its largest it still fits.
  const scale = Math.min(1, (WIDTH - 16) / (1.3 * label.width));
  // It lasts 1600 ms: 400 to come, 800 of delay, 400 to go. The last step's 1.3 is the one that
  // the fit above divides by, so both must change together.
  scene.worldTweens.chain({
    targets: label.setAlpha(0).setScale(0.6 * scale),
    tweens: [
      { alpha: 1, scale: 1.2 * scale, duration: 400, ease: "Back.easeOut" },
      { alpha: 0, scale: 1.3 * scale, delay: 800, duration: 400, ease: "Cubic.easeIn" },
    ],
    onComplete: () => label.destroy(),
  });
}
