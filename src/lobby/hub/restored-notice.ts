/*
 * Slides a banner in from the right, lets it stand and fades it out. Two marks decide whether it
 * comes: one in storage that it has been shown, and one in the achievement system that the old
 * progress was counted. The function can be called freely, since the stored mark ends it early.
 */
import type Phaser from "phaser";
import { achievementSystem } from "../../account/achievements/achievement-system";
import { GameConfig } from "../../core/config";
import { translate } from "../../core/locale";
import { colorToHex, UI_COLORS } from "../../core/screen/theme";
import { storage, tryWrite } from "../../core/storage/storage";
import { fitText } from "../../ui/fit-text";
import { addLabel, outline } from "../../ui/label";
import { RoundedRectTextureCache } from "../../ui/rounded-rect-texture-cache";

const SHOWN_KEY = "zovavid_retroactive_notice_shown";
const DELAY_MS = 1200;
const STAY_MS = 4100;
const WIDTH = 340;

/** Says once to players of old that what they had done before achievements were counted counts now. */
export function showRestoredNotice(scene: Phaser.Scene): void {
  if (storage.getItem(SHOWN_KEY) === "1") return;
  if (achievementSystem.getMeta("retroactive_check_v130_done") !== 1) return;
  // The mark is written only after the delay. If the scene shuts down within those 1.2 seconds,
  // its timer goes with it and the notice can still come another time.
  scene.time.delayedCall(DELAY_MS, () => {
    tryWrite(SHOWN_KEY, "1");
    const { GAME_WIDTH } = GameConfig;
    const write = (y: number, text: string, style: Parameters<typeof addLabel>[4]) =>
      fitText(addLabel(scene, 0, y, text, style), WIDTH - 24);
    // The banner starts with its centre 200 past the right edge. Half its width is 170, so 30
    // pixels keep it out of sight.
    const banner = scene.add
      .container(GAME_WIDTH + 200, 120, [
        RoundedRectTextureCache(scene, WIDTH, 64, 10, 0x000000, 0.9, UI_COLORS.THEME.GOLD).setOrigin(0.5),
        write(-14, translate("notice.retroactive.title"), {
          size: "MD",
          bold: true,
          color: colorToHex(UI_COLORS.THEME.GOLD),
          ...outline(3),
        }),
        write(12, translate("notice.retroactive.body"), { size: "SM", color: "#FFFFFF", ...outline(2) }),
      ])
      .setDepth(5000);
    // The second tween's delay is the time the banner stands: 400 + 4100 + 500 ms makes five
    // seconds in all.
    scene.tweens.chain({
      targets: banner,
      tweens: [
        { x: GAME_WIDTH / 2, duration: 400, ease: "Back.easeOut" },
        { alpha: 0, delay: STAY_MS, duration: 500, ease: "Quad.easeIn" },
      ],
      onComplete: () => banner.destroy(),
    });
  });
}
