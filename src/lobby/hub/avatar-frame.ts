/*
 * Draws what surrounds a portrait, with its middle at the given point and its measures scaled from
 * one size. The frame's id is looked up in a table of looks; a look gives two rings of nearly the
 * same size and a circle of gems, and no look gives one thin golden ring. All pieces sit in a
 * single container, so the caller can move, scale or destroy the frame as a whole.
 */
import type Phaser from "phaser";
import { entryOf } from "../../core/entry-of";
import { UI_COLORS } from "../../core/screen/theme";
import type { frames } from "../../i18n/zh_TW/data/frames";
import { addFieldShape, type FieldShape } from "../../ui/field-shapes";

interface FrameLook {
  readonly color: number;
  /** What is set into the ring, the first piece at its top. */
  readonly gem: FieldShape;
  readonly count: number;
  readonly gemColor: number;
}

/**
 * The keys come from the frames' text data, so a frame added there doesn't compile until it has a
 * look here.
 */
const FRAMES: Readonly<Record<keyof typeof frames, FrameLook>> = {
  elite_slayer: { color: 0xc23b3b, gem: "peak", count: 7, gemColor: 0xff7a5c },
  craft_master: { color: 0xb8733a, gem: "diamond", count: 4, gemColor: 0xffc27a },
  recipe_mogul: { color: 0x3d9c7c, gem: "diamond", count: 6, gemColor: 0xb8ffdf },
  pet_master: { color: 0x6aa84f, gem: "disc", count: 5, gemColor: 0xffe08a },
  reborn: { color: 0x8a5cf0, gem: "spark", count: 3, gemColor: 0xe6d4ff },
  undying: { color: 0x4fa3d8, gem: "spark", count: 8, gemColor: 0xe8fbff },
  immortal_collector: { color: 0xd8a93a, gem: "disc", count: 9, gemColor: 0xfff3c4 },
  seal_breaker: { color: 0x9a3fc0, gem: "diamond", count: 8, gemColor: 0xffb0f0 },
  omniscient: { color: 0xffd700, gem: "star", count: 7, gemColor: 0xffffff },
};

/** What lies around the player's portrait: a frame that was earned, or a plain ring. */
export function addAvatarFrame(
  scene: Phaser.Scene,
  x: number,
  y: number,
  size: number,
  frameId: string | null,
): Phaser.GameObjects.Container {
  const look = entryOf(FRAMES, frameId);
  if (!look)
    return scene.add.container(x, y, [addFieldShape(scene, "thinRing", 0, 0, size, UI_COLORS.THEME.GOLD)]);
  const { color, gem, count, gemColor } = look;
  const radius = 0.47 * size;
  const gems = Array.from({ length: count }, (_, i) => {
    // Sine for x and minus cosine for y put angle 0 at the top and go clockwise, since y grows
    // downwards. With size 100 and four gems the places are (0, -47), (47, 0), (0, 47) and (-47,
    // 0). The same angle turns each gem, so its upper side points outwards.
    const angle = (2 * Math.PI * i) / count;
    return addFieldShape(
      scene,
      gem,
      radius * Math.sin(angle),
      -radius * Math.cos(angle),
      0.2 * size,
      gemColor,
    ).setRotation(angle);
  });
  return scene.add.container(x, y, [
    addFieldShape(scene, "ring", 0, 0, 1.04 * size, color),
    addFieldShape(scene, "ring", 0, 0, 0.97 * size, color),
    ...gems,
  ]);
}
