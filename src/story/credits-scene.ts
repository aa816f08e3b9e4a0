import Phaser from "phaser";
import { GameConfig } from "../core/config";
import { translate } from "../core/locale";
import { SCENE_KEYS } from "../core/screen/scene-keys";
import { buildTextStyle, colorToHex, FONT_SIZES, UI_COLORS } from "../core/screen/theme";
import { openLobby } from "../scenes/open-lobby";
import { addTitleBackdrop } from "../scenes/title-backdrop";
import { Button } from "../ui/button";
import { wrapAt } from "../ui/wrap-text";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
const FADE_MS = 500;

/** The end of the open world, until the credits are written: a word of thanks, and the way back. */
export class CreditsScene extends Phaser.Scene {
  constructor() {
    super(SCENE_KEYS.CREDITS);
  }

  create(): void {
    addTitleBackdrop(this);
    this.cameras.main.fadeIn(FADE_MS);
    const style = buildTextStyle({
      fontSize: FONT_SIZES.MD_LG,
      color: colorToHex(UI_COLORS.THEME.GOLD),
      align: "center",
      lineSpacing: 10,
      wordWrap: wrapAt(0.84 * WIDTH),
    });
    this.add.text(WIDTH / 2, 0.4 * HEIGHT, translate("devProgress.thanks"), style).setOrigin(0.5);
    new Button(this, {
      x: WIDTH / 2,
      y: 0.6 * HEIGHT,
      width: 180,
      height: 50,
      text: translate("result.returnToLobby"),
      onClick: () => openLobby(this),
    });
  }
}
