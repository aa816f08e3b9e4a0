/*
 * Draws the icon catalogue onto a scene. `ICON_GALLERY` maps a page's name to the function that
 * draws it: one page holds the whole catalogue in two sizes, the numbered ones up to 24 keys in
 * the sizes of `IconSize`. The pages share `KEYS` and keep nothing between calls.
 */
import type Phaser from "phaser";
import { buildTextStyle } from "../../src/core/screen/theme";
import { ICON_CONFIGS, type IconKey, IconSize } from "../../src/ui/icons/icon-catalogue";
import { iconManager } from "../../src/ui/icons/icon-manager";

const KEYS = Object.keys(ICON_CONFIGS) as IconKey[];
const PER_PAGE = 24;

/** All icons side by side, as small as they get: those that look alike show here. */
function overview(scene: Phaser.Scene): void {
  for (const [i, key] of KEYS.entries()) {
    iconManager.createIcon(scene, key, 35 + (i % 9) * 40, 40 + Math.floor(i / 9) * 40, IconSize.MEDIUM);
    iconManager.createIcon(scene, key, 27 + (i % 15) * 24, 560 + Math.floor(i / 15) * 28, IconSize.SMALL);
  }
}

function allSizes(scene: Phaser.Scene, keys: readonly IconKey[]): void {
  const style = buildTextStyle({ fontSize: "7px", color: "#888888" });
  for (const [i, key] of keys.entries()) {
    const top = 4 + Math.floor(i / 2) * 70;
    let x = 2 + (i % 2) * 195;
    scene.add.text(x, top, key, style);
    for (const size of Object.values(IconSize)) {
      // `x` is the left edge of the free space, but an icon is placed by its middle, hence the
      // half size: one of 32 at `x` = 2 stands at 18, and the next begins at 36.
      iconManager.createIcon(scene, key, x + size / 2, top + 36, size);
      x += size + 2;
    }
  }
}

/**
 * The page count is rounded up, so a remainder gets its own page: 50 keys would make 3 pages, the
 * last with 2.
 */
export const ICON_GALLERY: Readonly<Record<string, (scene: Phaser.Scene) => void>> = {
  icons: overview,
  ...Object.fromEntries(
    Array.from({ length: Math.ceil(KEYS.length / PER_PAGE) }, (_, page) => [
      `icons-${page + 1}`,
      (scene: Phaser.Scene) => allSizes(scene, KEYS.slice(page * PER_PAGE, (page + 1) * PER_PAGE)),
    ]),
  ),
};
