import type Phaser from "phaser";
import { buildTextStyle } from "../../src/core/theme";
import { ICON_CONFIGS, type IconKey, IconSize } from "../../src/ui/icons/icon-catalogue";
import { iconManager } from "../../src/ui/icons/icon-manager";

const KEYS = Object.keys(ICON_CONFIGS) as IconKey[];
const SIZES = Object.values(IconSize);
const PER_PAGE = 24;

/** Page 0 has every icon at 24 pixels, each other page two dozen of them at all sizes. */
export const ICON_GALLERY_PAGES = 1 + Math.ceil(KEYS.length / PER_PAGE);

export function drawIconGallery(scene: Phaser.Scene, page: number): void {
  if (page === 0) {
    for (const [i, key] of KEYS.entries()) {
      iconManager.createIcon(scene, key, 35 + (i % 9) * 40, 40 + Math.floor(i / 9) * 40, IconSize.MEDIUM);
    }
    return;
  }
  const style = buildTextStyle({ fontSize: "7px", color: "#888888" });
  for (const [i, key] of KEYS.slice((page - 1) * PER_PAGE, page * PER_PAGE).entries()) {
    const top = 4 + Math.floor(i / 2) * 70;
    let x = 2 + (i % 2) * 195;
    scene.add.text(x, top, key, style);
    for (const size of SIZES) {
      iconManager.createIcon(scene, key, x + size / 2, top + 36, size);
      x += size + 2;
    }
  }
}
