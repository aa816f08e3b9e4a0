/*
 * Draws one incubator as the hatch system describes it at that moment: locked, empty, or warming
 * an egg. Its taps go to the caller's callbacks, and nothing here lays, buys or speeds up by
 * itself. A warm one keeps its time, its bar and the egg's movements going through a countdown. A
 * change from one state to another shows when the caller draws the incubator again.
 */
import type Phaser from "phaser";
import { translate } from "../../core/locale";
import { UI_COLORS } from "../../core/screen/theme";
import { around } from "../../effects/flicker";
import { type HatchingSlot, petHatchSystem } from "../../pets/pet-hatch-system";
import { EGG_LOOKS, getEggColor, getEggLabel } from "../../pets/pet-looks";
import { formatAmount } from "../../ui/amount";
import { Button } from "../../ui/button";
import { countDown } from "../../ui/count-down";
import { addFieldShape } from "../../ui/field-shapes";
import { fitText } from "../../ui/fit-text";
import { IconSize } from "../../ui/icons/icon-catalogue";
import { iconManager } from "../../ui/icons/icon-manager";
import { keepMoving } from "../../ui/keep-moving";
import { addLabel } from "../../ui/label";
import { Pill } from "../../ui/pill";
import { applyButtonPressFeedback, onClick } from "../../ui/press";
import { RoundedRectTextureCache } from "../../ui/rounded-rect-texture-cache";
import { wrapAt } from "../../ui/wrap-text";

/**
 * Exported because the hatchery places the eggs beneath by it; the parts' fixed heights have to
 * fit within it.
 */
export const INCUBATOR_HEIGHT = 236;
const EGG = 92;
/**
 * The egg's middle: 92 high, it reaches from 20 down to 112.
 */
const EGG_Y = 66;
const LAMP_Y = 118;
const WARM = 0xffb347;

/**
 * A tap sets off one of these by state: `lay` when empty, `speedUp` when warm, `unlock` when
 * locked.
 */
interface IncubatorDeeds {
  /** Lays an egg into it. */
  readonly lay: (slotIndex: number) => void;
  readonly speedUp: (slotIndex: number) => void;
  readonly unlock: () => void;
}

type Parts = Phaser.GameObjects.GameObject[];

/** A lamp with an egg over it, a cold one, or one that still has to be bought. `x` and `y` are its upper left corner. */
export function addIncubator(
  scene: Phaser.Scene,
  x: number,
  y: number,
  width: number,
  slotIndex: number,
  deeds: IncubatorDeeds,
): Phaser.GameObjects.Container {
  // Past the end of the list this is `undefined`, which stands for locked; `null` is a place that
  // is bought but empty.
  const slot = petHatchSystem.getHatchingSlots()[slotIndex];
  const ground = RoundedRectTextureCache(
    scene,
    width,
    INCUBATOR_HEIGHT,
    14,
    slot ? 0x2c2030 : 0x1c1c30,
    1,
    slot ? 0x9a6a3a : 0x45455f,
    1,
  ).setOrigin(0.5, 0);
  // Both states without an egg are falsy, so they have to be told apart by strict comparison. The
  // ground above needs no such care, as it looks the same for both.
  const parts =
    slot === undefined
      ? drawLocked(scene, width, deeds.unlock)
      : slot === null
        ? drawCold(scene, width, () => deeds.lay(slotIndex))
        : drawWarm(scene, width, slot, () => deeds.speedUp(slotIndex));
  // The parts are centred on 0 across and count down from the top, hence the half width added to
  // `x`.
  return scene.add.container(x + width / 2, y, [ground, ...parts]);
}

/**
 * Wraps 24 short of the full width, which leaves 12 free on either side of the centred text.
 */
function write(scene: Phaser.Scene, width: number, y: number, text: string, color: string) {
  const style = { size: "SM", color, align: "center", lineSpacing: 3, wordWrap: wrapAt(width - 24) } as const;
  return addLabel(scene, 0, y, text, style);
}

function drawLocked(scene: Phaser.Scene, width: number, unlock: () => void): Parts {
  // Shown as 0 if the hatch system names no cost.
  const cost = petHatchSystem.getNextSlotCost() ?? 0;
  return asButton(scene, width, unlock, [
    scene.add.image(0, LAMP_Y, "egg_lamp").setTint(0x3c3c55).setAlpha(0.7),
    iconManager.createIcon(scene, "lock", 0, 64, IconSize.XLARGE, 0x9999aa),
    write(scene, width, 180, translate("pet.unlockCost", { cost: formatAmount(cost) }), "#D8D8E8"),
  ]);
}

/**
 * Hangs from the middle of its lower edge, so that it rocks on its foot when `stir` turns it.
 */
function addEgg(scene: Phaser.Scene, quality: HatchingSlot["quality"]): Phaser.GameObjects.Image {
  return scene.add
    .image(0, EGG_Y + EGG / 2, `egg_${quality}`)
    .setOrigin(0.5, 1)
    .setDisplaySize(EGG, EGG);
}

function drawCold(scene: Phaser.Scene, width: number, lay: () => void): Parts {
  return asButton(scene, width, lay, [
    scene.add.image(0, LAMP_Y, "egg_lamp").setTint(0x8a8a9c),
    // The shadow of an egg: a picture of one would say that it's taken.
    addEgg(scene, "common").setTint(0x000000).setAlpha(0.35),
    write(scene, width, 180, translate("pet.emptySlot").replace(" · ", "\n"), "#D8D8E8"),
  ]);
}

/** All of the place can be pressed. */
function asButton(scene: Phaser.Scene, width: number, act: () => void, parts: Parts): Parts {
  const look = scene.add.container(0, 0, parts);
  const area = scene.add
    .zone(0, INCUBATOR_HEIGHT / 2, width, INCUBATOR_HEIGHT)
    .setInteractive({ useHandCursor: true });
  // The zone has no look of its own, so the fading is passed to the parts; the scaling is dropped
  // and they keep their size.
  applyButtonPressFeedback(area, { setScale: () => {}, setAlpha: (alpha) => look.setAlpha(alpha) });
  onClick(area, act);
  // The zone comes last and so lies over the parts it answers for.
  return [look, area];
}

function drawWarm(scene: Phaser.Scene, width: number, slot: HatchingSlot, speedUp: () => void): Parts {
  const { color } = EGG_LOOKS[slot.quality];
  const egg = addEgg(scene, slot.quality);
  const light = keepMoving(addFieldShape(scene, "glow", 0, EGG_Y + 16, 170, WARM, 0.55), {
    alpha: 0.3,
    duration: 900,
  });
  const room = width - 36;
  const bar = new Pill(scene, -room / 2, 176, 8, color);
  const time = addLabel(scene, 0, 158, "", { size: "MD", bold: true });
  // The countdown drives more than its text: whenever it writes the time, the progress is asked
  // for anew, the bar is set and the egg may stir. The text itself is passed through unchanged.
  countDown(time, () => slot.startTime + slot.duration, {
    write: (left) => {
      const share = petHatchSystem.getHatchProgress(slot.slotIndex);
      // With 129 of room, half the progress makes the bar 64.5 long.
      bar.setLength(room * share);
      stir(egg, share);
      return left;
    },
  });
  // Its own text stays empty, because an icon and a label are put in as a pair.
  const button = new Button(scene, {
    y: 208,
    width: room,
    height: 40,
    text: "",
    bgColor: 0x2274b8,
    textColor: 0xffffff,
    borderWidth: 0,
    onClick: speedUp,
  });
  const saved = fitText(addLabel(scene, 0, 0, translate("pet.speedupLabel"), { size: "MD" }), room - 36);
  // Centres the pair: a label 78 wide makes 100 in all, so it starts at -50, with the icon's
  // middle at -42 and the label from -28 to 50.
  const start = -(saved.displayWidth + 22) / 2;
  button.container.add([
    iconManager.createIcon(scene, "video", start + 8, 0, IconSize.SMALL, 0xffffff),
    saved.setOrigin(0, 0.5).setX(start + 22),
  ]);
  const name = { size: "XS", bold: true, color: getEggColor(slot.quality) } as const;
  // Later parts cover earlier ones: the light is behind the lamp, the egg before it, and the
  // coloured bar lies on its dark track.
  return [
    light,
    scene.add.image(0, LAMP_Y, "egg_lamp"),
    egg,
    fitText(addLabel(scene, 0, 14, getEggLabel(slot.quality), name), room),
    time,
    new Pill(scene, -room / 2, 176, 8, UI_COLORS.BG.BATTLE).setLength(room),
    bar,
    button.container,
  ];
}

/** The nearer its time, the more often something moves inside. */
function stir(egg: Phaser.GameObjects.Image, share: number): void {
  // The limit is 0.12 at the start, 0.195 halfway and 0.72 at the end. The cube keeps the egg
  // quiet for long and lets it grow restless late.
  if (Math.abs(around(1)) > 0.12 + 0.6 * share ** 3) return;
  const reach = 3 + 5 * share;
  // Rocks by 3 degrees at first and by 8 at the end. The last of the four moves returns to 0, so
  // the egg stands upright after 280 ms.
  egg.scene.tweens.chain({
    targets: egg,
    tweens: [-reach, reach, -reach / 2, 0].map((angle) => ({ angle, duration: 70, ease: "Sine.easeInOut" })),
  });
}
