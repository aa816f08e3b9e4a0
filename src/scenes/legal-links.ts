/*
 * Places two links in a row, centred as one block, and opens the address of the one that is
 * clicked in a new tab. Both are first made at x = 0, because their widths depend on the
 * translated text and are known only once the text exists. Then they are measured and moved to
 * their places.
 */
import Phaser from "phaser";
import { GameConfig } from "../core/config";
import { getLocale, translate } from "../core/locale";
import { GameLogger } from "../core/logger";
import { buildTextStyle, colorToHex, FONT_SIZES, UI_COLORS } from "../core/screen/theme";
import { onClick } from "../ui/press";

const log = GameLogger.create("TitleScene");
const GAP = 20;
const TOUCH_HEIGHT = 44;
const { GAMEOBJECT_POINTER_DOWN, GAMEOBJECT_POINTER_OUT, GAMEOBJECT_POINTER_UP } = Phaser.Input.Events;

/** The terms and the privacy policy side by side, centred at a height. */
export function addLegalLinks(scene: Phaser.Scene, y: number): void {
  const { TERMS_OF_SERVICE, PRIVACY_POLICY } = GameConfig.EXTERNAL_LINKS;
  const links = [
    addLink(scene, y, translate("settings.termsOfService"), TERMS_OF_SERVICE),
    addLink(scene, y, translate("settings.privacyPolicy"), PRIVACY_POLICY),
  ];
  // Starts from the gaps between the links: widths of 60 and 80 with one gap of 20 make 160.
  const total = links.reduce((sum, link) => sum + link.width, GAP * (links.length - 1));
  let x = (GameConfig.GAME_WIDTH - total) / 2;
  for (const link of links) {
    link.setX(x);
    x += link.width + GAP;
  }
}

function addLink(scene: Phaser.Scene, y: number, text: string, address: string): Phaser.GameObjects.Text {
  const style = buildTextStyle({ fontSize: FONT_SIZES.SM, color: colorToHex(UI_COLORS.TEXT.LINK) });
  const link = scene.add.text(0, y, text, style).setOrigin(0, 0.5);
  // What is missing above and below the text to reach the touch height: a text 16 high gets 14 on
  // either side.
  const margin = (TOUCH_HEIGHT - link.height) / 2;
  // The area counts from the text's own upper left corner, so it moves along when the link is
  // placed later. Half a gap on each side lets the two areas meet without overlapping.
  link.setInteractive({
    hitArea: new Phaser.Geom.Rectangle(-GAP / 2, -margin, link.width + GAP, TOUCH_HEIGHT),
    hitAreaCallback: Phaser.Geom.Rectangle.Contains,
    useHandCursor: true,
  });
  link.on(GAMEOBJECT_POINTER_DOWN, () => link.setAlpha(0.7));
  // A pointer that slides off before it is released would otherwise leave the link dimmed.
  link.on(GAMEOBJECT_POINTER_OUT, () => link.setAlpha(1));
  link.on(GAMEOBJECT_POINTER_UP, () => link.setAlpha(1));
  onClick(link, () => {
    log.info(`開啟連結: ${address}`);
    // Our own documents hold all languages and open at the player's.
    window.open(`${address}#${getLocale()}`, "_blank", "noopener,noreferrer");
  });
  return link;
}
