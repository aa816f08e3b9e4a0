/*
 * Builds a clickable row for each entry of `LanguageTable` and tells how high they are together.
 * The height and the rows' places come from the same `ROW`, so callers can make room before
 * anything is built.
 */
import type Phaser from "phaser";
import { LanguageTable } from "../core/config";
import { getLocale, type Locale, setLocale } from "../core/locale";
import { colorToHex, UI_COLORS } from "../core/screen/theme";
import { addLabel } from "./label";
import { onClick } from "./press";
import { RoundedRectTextureCache } from "./rounded-rect-texture-cache";

const LANGUAGES = Object.values(LanguageTable);
const ROW = { HEIGHT: 40, STEP: 44 };
const { THEME, TEXT } = UI_COLORS;

/**
 * The last row needs no gap below it: three languages would take 44 × 3 - 4 = 128.
 */
export const LANGUAGE_ROWS_HEIGHT = ROW.STEP * LANGUAGES.length - (ROW.STEP - ROW.HEIGHT);

/** All languages, the current one marked, from the upper left corner. Another one starts the game anew. */
export function addLanguageRows(
  scene: Phaser.Scene,
  x: number,
  y: number,
  width: number,
  close: () => void,
): Phaser.GameObjects.Container {
  const choose = (key: Locale) => {
    // Comes before the check, so a click on the current language just closes the list, without a
    // reload.
    close();
    if (key === getLocale()) return;
    setLocale(key);
    location.reload();
  };
  const rows = LANGUAGES.flatMap(({ key, label }, i) => {
    const isCurrent = key === getLocale();
    const middle = ROW.STEP * i + ROW.HEIGHT / 2;
    const write = (at: number, text: string) =>
      addLabel(scene, at, middle, text, {
        size: "SM_MD",
        color: colorToHex(isCurrent ? TEXT.PRIMARY : TEXT.SECONDARY),
      });
    const plate = RoundedRectTextureCache(
      scene,
      width,
      ROW.HEIGHT,
      6,
      isCurrent ? THEME.PURPLE : 0x333344,
      1,
    );
    // As high as a whole step, so neighbouring zones meet and the gaps between plates react too.
    const touch = scene.add.zone(width / 2, middle, width, ROW.STEP).setInteractive({ useHandCursor: true });
    onClick(touch, () => choose(key));
    const mark = isCurrent ? [write(width - 14, "✓").setOrigin(1, 0.5)] : [];
    return [
      plate.setOrigin(0.5).setPosition(width / 2, middle),
      write(14, label).setOrigin(0, 0.5),
      ...mark,
      touch,
    ];
  });
  return scene.add.container(x, y, rows);
}
