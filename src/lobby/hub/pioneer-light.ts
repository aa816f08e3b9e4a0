/*
 * Surrounds a figure with golden light by putting new parts into its container, so they move,
 * scale and vanish with it. The parts fall into two groups: glows and a wheel go in beneath what
 * the figure already holds, while signs, sparks and a title go on top.
 */
import type Phaser from "phaser";
import { translate } from "../../core/locale";
import { deviceTier } from "../../core/screen/device";
import { colorToHex, UI_COLORS } from "../../core/screen/theme";
import { addFieldShape, fieldShapeFrame } from "../../ui/field-shapes";
import { iconManager } from "../../ui/icons/icon-manager";
import { keepMoving } from "../../ui/keep-moving";
import { addLabel, outline } from "../../ui/label";

const { GOLD } = UI_COLORS.THEME;
const TRIGRAMS = ["☰", "☲", "☵", "☳", "☴", "☷"];
const RING = 66;

/** What the pioneer's skin has around it: a pillar of light, a turning wheel, trigrams and sparks. */
export function addPioneerLight(scene: Phaser.Scene, figure: Phaser.GameObjects.Container): void {
  // A full turn with linear ease and no yoyo ends where it began, so starting over shows no jump.
  const turn = <Kind extends Phaser.GameObjects.Container>(target: Kind, angle: number, duration: number) =>
    keepMoving(target, { angle, duration, yoyo: false, ease: "Linear" });
  const wheel = iconManager.createIcon(scene, "element_wuxing", 0, 0, 110).setAlpha(0.35);
  const behind = [
    addFieldShape(scene, "glow", 0, -40, 70, GOLD, 0.28, 240),
    addFieldShape(scene, "glow", 0, -40, 26, GOLD, 0.4, 220),
    turn(scene.add.container(0, 0, [wheel]), 360, 10_000),
  ];

  const signs = TRIGRAMS.map((sign, i) => {
    // Six signs stand 60 degrees apart on a circle of 66. The second, with i = 1, lands at about
    // (33, 57).
    const angle = (i / TRIGRAMS.length) * 2 * Math.PI;
    const style = { size: "BASE", bold: true, color: colorToHex(GOLD) } as const;
    return addLabel(scene, RING * Math.cos(angle), RING * Math.sin(angle), sign, style).setAlpha(0.6);
  });
  const title = addLabel(scene, 0, -80, translate("lobby.pioneer"), {
    size: "XS",
    bold: true,
    color: colorToHex(GOLD),
    ...outline(2),
  }).setAlpha(0.9);
  const { texture, name: frame } = fieldShapeFrame(scene, "glow");
  // A spark leaves every 210 ms, or every 420 ms on a weak device, which halves the number alive.
  // `advance` runs the emitter two seconds ahead, so that the air is already full when the figure
  // appears.
  const sparkles = scene.add.particles(0, 0, texture.key, {
    frame,
    tint: GOLD,
    x: { min: -60, max: 60 },
    y: { min: -40, max: 60 },
    lifespan: { min: 1800, max: 3200 },
    speedY: { min: -18, max: -8 },
    scale: { min: 0.05, max: 0.11 },
    alpha: { values: [0, 0.8, 0], interpolation: "linear" },
    frequency: deviceTier() === "low" ? 420 : 210,
    advance: 2000,
    blendMode: "ADD",
  });
  // Each part goes in at its own index, so the wide glow ends up lowest, then the small one, then
  // the wheel. A plain `add` would lay them over the figure.
  behind.forEach((part, i) => void figure.addAt(part, i));
  figure.add([
    turn(scene.add.container(0, 0, signs), -360, 12_000),
    sparkles,
    keepMoving(title, { alpha: 0.5, duration: 2000 }),
  ]);
}
