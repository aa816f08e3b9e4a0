import Phaser from "phaser";
import { entryOf } from "../../core/entry-of";
import { GameLogger } from "../../core/logger";
import { buildTextStyle } from "../../core/screen/theme";
import { getIconKeyForEmoji, ICON_CONFIGS, type IconKey, IconSize } from "./icon-catalogue";
import { ProceduralIconRenderer } from "./procedural-icon-renderer";

const log = GameLogger.create("IconManager");

/** An image, or the grey box with a question mark that stands for an unknown key. */
type Icon = Phaser.GameObjects.Image | Phaser.GameObjects.Container;

const ELEMENT_ICONS: Readonly<Record<string, IconKey>> = {
  sword: "element_sword",
  fire: "element_fire",
  earth: "element_earth",
  lightning: "element_lightning",
  wind: "element_wind",
  ice: "element_ice",
  poison: "element_poison",
  dark: "element_dark",
  water: "element_water",
  spirit: "element_spirit",
  wuxing: "element_wuxing",
  multi: "element_wuxing",
  illusion: "element_illusion",
  dragon: "element_dragon",
  neutral: "element_neutral",
};

/** Every screen gets its icons here, by key, size and colour. */
class IconManager {
  private static instance: IconManager | undefined;

  static getInstance(): IconManager {
    IconManager.instance ??= new IconManager();
    return IconManager.instance;
  }

  private constructor() {}

  /** The icon about (x, y). Without a size it has the catalogue's, without a colour it is purple. */
  createIcon(scene: Phaser.Scene, key: string, x: number, y: number, size?: number, color?: number): Icon {
    if (!this.isIconAvailable(key)) {
      log.warn(`未知圖標: ${key}`);
      return this.createFallbackIcon(scene, x, y, size || IconSize.MEDIUM);
    }
    return ProceduralIconRenderer.draw(scene, key, x, y, size || ICON_CONFIGS[key][1], color);
  }

  createIcons(
    scene: Phaser.Scene,
    icons: readonly { key: string; x: number; y: number; size?: number; color?: number }[],
  ): Icon[] {
    return icons.map(({ key, x, y, size, color }) => this.createIcon(scene, key, x, y, size, color));
  }

  createIconFromEmoji(
    scene: Phaser.Scene,
    emoji: string,
    x: number,
    y: number,
    size?: number,
    color?: number,
  ): Icon | null {
    const key = getIconKeyForEmoji(emoji);
    if (key) return this.createIcon(scene, key, x, y, size, color);
    log.warn(`未知 Emoji 映射: ${emoji}`);
    return null;
  }

  createFallbackIcon(scene: Phaser.Scene, x: number, y: number, size: number): Phaser.GameObjects.Container {
    const square = scene.add.rectangle(0, 0, size, size, 0x666666);
    const style = buildTextStyle({ fontSize: `${0.6 * size}px`, color: "#FFFFFF" });
    return scene.add.container(x, y, [square, scene.add.text(0, 0, "?", style).setOrigin(0.5)]);
  }

  isIconAvailable(key: string): key is IconKey {
    return Object.hasOwn(ICON_CONFIGS, key);
  }

  hasEmojiMapping(emoji: string): boolean {
    return getIconKeyForEmoji(emoji) !== undefined;
  }

  /** Tells the drawn parts of an icon which colour they should take. One that is an image has to be made anew. */
  updateIconColor(icon: Phaser.GameObjects.GameObject, color: number): void {
    if (!(icon instanceof Phaser.GameObjects.Container)) return;
    for (const part of icon.list)
      if (part instanceof Phaser.GameObjects.Graphics) part.setData({ needsRedraw: true, newColor: color });
  }

  /** The icon of a skill's or an item's element; what no element names gets a sparkle. */
  getElementIconKey(element: string): IconKey {
    return entryOf(ELEMENT_ICONS, element) ?? "sparkle";
  }
}

export const iconManager = IconManager.getInstance();
