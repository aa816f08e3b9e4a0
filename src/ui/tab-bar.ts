import Phaser from "phaser";
import { SFX_KEYS } from "../core/audio/audio-assets";
import { audioSystem } from "../core/audio/audio-system";
import { addFieldShape } from "./field-shapes";
import { fitText } from "./fit-text";
import { type IconKey, IconSize } from "./icons/icon-catalogue";
import { iconManager } from "./icons/icon-manager";
import { addLabel } from "./label";
import { onClick } from "./press";
import { RoundedRectTextureCache, type StretchedBox } from "./rounded-rect-texture-cache";
import { say } from "./say";

const { GAMEOBJECT_POINTER_OVER, GAMEOBJECT_POINTER_OUT } = Phaser.Input.Events;

export interface TabLabel<Key extends string> {
  readonly key: Key;
  readonly label: string;
  /** Stands over the word, which is then small: for many narrow choices. All tabs of a bar have one, or none. */
  readonly icon?: IconKey;
  /** Whether a red dot says that something waits there. */
  readonly hasNews?: (isCurrent: boolean) => boolean;
  /** Why nobody can go there yet; nothing once it's open. */
  readonly closed?: () => string | undefined;
}

interface TabBarOptions<Key extends string> {
  /** Its middle. */
  readonly x?: number;
  readonly y: number;
  readonly width: number;
  readonly tabs: readonly TabLabel<Key>[];
  readonly current: Key;
  /** A tap on another one than the current. */
  readonly choose: (key: Key) => void;
}

interface Tab<Key extends string> {
  readonly entry: TabLabel<Key>;
  readonly x: number;
  readonly room: number;
  readonly label: Phaser.GameObjects.Text;
  readonly lock: Phaser.GameObjects.GameObject & { setVisible(visible: boolean): unknown };
  readonly dot: Phaser.GameObjects.Image;
}

export const TAB_BAR_HEIGHT = 44;
const PLATE_HEIGHT = 34;
/** Beside the words of a tab, all in all. */
const WORD_GAP = { plain: 10, underIcon: 2 };
const INSET = 3;
const COLORS = { current: "#FFFFFF", open: "#B8B8CC", closed: "#77778A", pointedAt: "#E4DCFF" };

/** A row of choices, of which one holds: the tabs of a panel, or a filter over a list. */
export class TabBar<Key extends string> {
  readonly container: Phaser.GameObjects.Container;
  private readonly tabs: Tab<Key>[];
  private readonly mark: StretchedBox;
  private chosen: Key;

  constructor(
    private readonly scene: Phaser.Scene,
    { x = 0, y, width, tabs, current, choose }: TabBarOptions<Key>,
  ) {
    const slot = (width - 2 * INSET) / tabs.length;
    const hasIcons = tabs.some(({ icon }) => icon);
    const plateHeight = hasIcons ? TAB_BAR_HEIGHT : PLATE_HEIGHT;
    const radius = hasIcons ? 12 : PLATE_HEIGHT / 2;
    const ground = RoundedRectTextureCache(scene, width, plateHeight, radius, 0x0d0d1a, 1, 0x3a3a55, 1);
    const markHeight = plateHeight - 2 * INSET;
    this.mark = RoundedRectTextureCache(
      scene,
      Math.floor(slot),
      markHeight,
      radius - INSET,
      0x7c3aed,
      1,
    ).setOrigin(0.5);
    this.container = scene.add.container(x, y, [ground.setOrigin(0.5), this.mark]);
    this.chosen = current;
    this.tabs = tabs.map((entry, i) => {
      const middle = (i + 0.5) * slot + INSET - width / 2;
      const label = addLabel(scene, middle, hasIcons ? 11 : 0, entry.label, {
        size: hasIcons ? "XXS" : "BASE",
        bold: !hasIcons,
        color: COLORS.open,
      });
      if (entry.icon)
        this.container.add(iconManager.createIcon(scene, entry.icon, middle, -7, IconSize.SMALL, 0xe8e8f4));
      const lock = iconManager.createIcon(scene, "lock", middle + slot / 2 - 14, 0, 12, 0x9999aa);
      const corner = middle + Math.min(slot / 2 - 8, label.width / 2 + 7);
      const dot = addFieldShape(scene, "disc", corner, -13, 8, 0xff3333);
      const area = scene.add.zone(middle, 0, slot, TAB_BAR_HEIGHT).setInteractive({ useHandCursor: true });
      onClick(area, () => {
        const reason = entry.closed?.();
        if (reason) say(reason, "warning");
        else if (entry.key !== this.chosen) {
          audioSystem.playSFXIfExists(SFX_KEYS.buttonClick);
          choose(entry.key);
        }
      });
      area
        .on(GAMEOBJECT_POINTER_OVER, () => {
          if (entry.key !== this.chosen) label.setColor(COLORS.pointedAt);
        })
        .on(GAMEOBJECT_POINTER_OUT, () => label.setColor(COLORS[this.lookOf(entry)]));
      this.container.add([label, lock, dot, area]);
      return { entry, x: middle, room: slot - WORD_GAP[hasIcons ? "underIcon" : "plain"], label, lock, dot };
    });
    this.mark.setX(this.tabs.find(({ entry }) => entry.key === current)?.x ?? 0);
    this.refresh();
  }

  get current(): Key {
    return this.chosen;
  }

  /** Shows another choice as the current one, and tells nobody. */
  select(key: Key): this {
    this.chosen = key;
    const x = this.tabs.find(({ entry }) => entry.key === key)?.x;
    this.scene.tweens.killTweensOf(this.mark);
    this.scene.tweens.add({ targets: this.mark, x, duration: 140, ease: "Sine.easeOut" });
    return this.refresh();
  }

  private lookOf({ key, closed }: TabLabel<Key>): "current" | "open" | "closed" {
    if (key === this.chosen) return "current";
    return closed?.() === undefined ? "open" : "closed";
  }

  /** Asks again what is open and where something waits. */
  refresh(): this {
    let scale = 1;
    for (const { entry, x, room, label, lock, dot } of this.tabs) {
      const isClosed = entry.closed?.() !== undefined;
      const lockRoom = isClosed ? 14 : 0;
      fitText(label.setColor(COLORS[this.lookOf(entry)]), room - lockRoom).setX(x - lockRoom / 2);
      scale = Math.min(scale, label.scale);
      lock.setVisible(isClosed);
      dot.setVisible(!isClosed && entry.hasNews?.(entry.key === this.chosen) === true);
    }
    // One long word must not make the others look more important.
    for (const { label } of this.tabs) label.setScale(scale);
    return this;
  }
}
