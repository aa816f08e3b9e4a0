import type Phaser from "phaser";
import { GameConfig } from "../core/config";
import { colorToHex, UI_COLORS } from "../core/screen/theme";
import { type Amount, formatAmount } from "./amount";
import { Counter } from "./counter";
import { fitText } from "./fit-text";
import { type IconKey, IconSize } from "./icons/icon-catalogue";
import { iconManager } from "./icons/icon-manager";
import { addLabel, outline } from "./label";
import { RoundedRectTextureCache } from "./rounded-rect-texture-cache";

/** Over panels, under the short words of `say`. */
const DEPTH = 15_000;
const LINE = 28;
const ICON_ROOM = 28;
const MOST_WORDS = 280;
const PURSE = { width: 126, height: 34, gap: 6, stayMs: 1300 };
/** The first lies over the lobby's own count, the next left of it. On the right a panel has its way out. */
const PURSE_COLUMNS = 2;
/** The first place is theirs alone: nobody sees two counts of them. */
const STONES: IconKey = "gem";

interface Purse {
  readonly holds: string;
  readonly place: number;
  readonly plate: Phaser.GameObjects.Container;
  readonly counter: Counter;
  /** Gains that are still on their way to it. */
  expected: number;
}

let purses: Purse[] = [];

/** A counter comes up at the top of the screen for as long as something flies to it. */
function openPurse(scene: Phaser.Scene, gain: Gain): Purse {
  purses = purses.filter(({ plate }) => plate.active);
  const holds = gain.purse ?? gain.label ?? gain.icon;
  const open = purses.find((purse) => purse.holds === holds && purse.plate.scene === scene);
  if (open) return open;
  let place = holds === STONES ? 0 : 1;
  while (purses.some((purse) => purse.place === place)) place++;
  const { width, height, gap } = PURSE;
  const counter = new Counter(scene, 20 - width / 2, 0, { ...gain, owned: gain.owned - gain.amount });
  const plate = scene.add
    .container(
      12 + width / 2 + (PURSE_COLUMNS - 1 - (place % PURSE_COLUMNS)) * (width + gap),
      GameConfig.SAFE_AREA.TOP + 2 + height / 2 + Math.floor(place / PURSE_COLUMNS) * (height + gap),
      [
        RoundedRectTextureCache(
          scene,
          width,
          height,
          height / 2,
          0x14142a,
          1,
          UI_COLORS.THEME.GOLD,
          1,
        ).setOrigin(0.5),
        counter,
      ],
    )
    .setDepth(DEPTH)
    .setAlpha(0);
  scene.tweens.add({ targets: plate, alpha: 1, duration: 150 });
  const purse: Purse = { holds, place, plate, counter, expected: 0 };
  purses.push(purse);
  return purse;
}

function closePurse({ plate }: Purse): void {
  plate.scene.tweens.add({
    targets: plate,
    // It folds up: fading, its figures would mix with those of the screen below.
    scaleY: 0,
    delay: PURSE.stayMs,
    duration: 180,
    onComplete: () => plate.destroy(),
  });
}

export interface Gain extends Amount {
  /** What it is, where its icon doesn't tell. */
  readonly label?: string;
  /** What it says on its way, where amount and label aren't enough. */
  readonly words?: string;
  /** Where several labels are counted together. */
  readonly purse?: string;
}

/**
 * Shows what the player has just received: it comes up at a place of the screen, flies to its counter, and the
 * counter grows. Call it after the gift, so that `owned` holds it.
 */
export function showGains(
  scene: Phaser.Scene,
  from: { readonly x: number; readonly y: number },
  gains: readonly Gain[],
): void {
  gains.forEach((gain, i) => {
    fly(scene, from.x, from.y + LINE * (i - (gains.length - 1) / 2), gain, 280 + 110 * i);
  });
}

function fly(scene: Phaser.Scene, startX: number, startY: number, gain: Gain, readMs: number): void {
  const purse = openPurse(scene, gain);
  const target = purse.counter;
  purse.expected++;
  scene.tweens.killTweensOf(purse.plate.setAlpha(1).setScale(1));
  const words = gain.words ?? `+${formatAmount(gain.amount)}${gain.label ? ` ${gain.label}` : ""}`;
  const label = addLabel(scene, 0, 0, words, {
    size: "MD_LG",
    bold: true,
    color: colorToHex(UI_COLORS.THEME.GOLD),
    ...outline(3),
  }).setOrigin(0, 0.5);
  const start = (ICON_ROOM - fitText(label, MOST_WORDS).displayWidth) / 2;
  const icon = iconManager.createIcon(scene, gain.icon, start - 16, 0, IconSize.MEDIUM, gain.color);
  label.setX(start);
  // Whatever was tapped at the edge: the words stay on the screen.
  const reach = (ICON_ROOM + label.displayWidth) / 2 + 10;
  const line = scene.add
    .container(Math.min(Math.max(startX, reach), GameConfig.GAME_WIDTH - reach), startY, [icon, label])
    .setDepth(DEPTH + 1)
    .setScale(0.6);
  const { tx: x, ty: y } = target.getWorldTransformMatrix();
  scene.tweens.chain({
    targets: line,
    tweens: [
      { scale: 1, y: startY - LINE, duration: 260, ease: "Back.easeOut" },
      { x, y, scale: 0.5, delay: readMs, duration: 420, ease: "Cubic.easeIn" },
    ],
    onComplete: () => {
      line.destroy();
      if (target.active) target.show(gain.owned);
      if (--purse.expected === 0) closePurse(purse);
    },
  });
}
