/*
 * Draws a circle that a skill has struck, in a look chosen by the skill's element. showArea
 * gathers place, radius, colour and evolution into one record, hands it to the look, then adds a
 * burst of particles and a light shake. Sword, illusion, earth and the plain fallback are
 * functions for one frame, wrapped by a helper that adds the glow and the rim. Fire and ice go to
 * drawings of their own, and lightning puts bolts on top of the plain look.
 */
import { anyAngle } from "../../../effects/flicker";
import type { SkillDrawings } from "../../looks/skill-drawings";
import { stamp } from "../../looks/skill-stamps";
import type { SkillSystemCore } from "../../skill-system-core";
import type { PublicSkillInstance } from "../../skill-types";
import type { CasterKit } from "../cast";
import { getParticleConfigFromElement } from "../particle-presets";
import { drawFireRain } from "./fire-rain";
import { drawNova } from "./frost-looks";
import { drawBolt, drawSkyBolt } from "./lightning";

const LIFE_MS = 380;

/**
 * The centre is in world coordinates. A frame is handed its screen position separately and must
 * draw there, not at these.
 */
interface Area {
  readonly x: number;
  readonly y: number;
  readonly radius: number;
  readonly color: number;
  readonly isEvolved: boolean;
}

type AreaLook = (kit: CasterKit, area: Area) => void;

/** One frame of a circle, at its place on the screen. */
type Frame = (layers: SkillDrawings["layers"], area: Area, x: number, y: number, progress: number) => void;

/**
 * Makes a look out of a frame by registering one drawing. Glow and rim are painted before the
 * frame's own shapes. The rim stays at the struck radius throughout while its line thins from 5 to
 * 1.
 */
const draw =
  (frame: Frame): AreaLook =>
  ({ core: { drawings } }, area) =>
    drawings.add(area.x, area.y, LIFE_MS, (_, x, y, progress) => {
      const fade = 1 - progress;
      drawings.layers.ground.stamp("glow", x, y, 2.2 * area.radius, area.color, 0.5 * fade);
      drawings.layers.light.ring(x, y, area.radius, 1 + 4 * fade, area.color, 0.9 * fade);
      frame(drawings.layers, area, x, y, progress);
    });

const plain = draw(({ ground }, { radius, color }, x, y, progress) =>
  ground.stamp("disc", x, y, 2 * radius, color, 0.5 * (1 - progress)),
);

/** How a struck circle looks, by the skill's element. */
const LOOKS: Readonly<Record<string, AreaLook>> = {
  fire: (kit, { x, y, radius, isEvolved }) => drawFireRain(kit, x, y, radius, isEvolved),
  ice: (kit, { x, y, radius }) => drawNova(kit, x, y, radius),

  /** From above on some places, and from the middle to all sides. */
  lightning: (kit, area) => {
    plain(kit, area);
    const { x, y, radius, isEvolved } = area;
    const spot = (angle: number, share: number) =>
      [x + share * radius * Math.cos(angle), y + share * radius * Math.sin(angle)] as const;
    // Steps of 2.4 radians scatter the spots without lining them up: four bolts fall at 0, 2.4,
    // 4.8 and 7.2, the last being 0.92 past a full turn.
    for (let i = 0; i < (isEvolved ? 8 : 4); i++) drawSkyBolt(kit.core, ...spot(2.4 * i, 0.7));
    // One random turn for the whole star keeps its rays evenly apart, 60 degrees for six and 40
    // for nine, while the star itself points differently from cast to cast.
    const turned = anyAngle();
    for (let i = 0; i < (isEvolved ? 9 : 6); i++)
      drawBolt(kit.core, x, y, ...spot(turned + (i * 2 * Math.PI) / (isEvolved ? 9 : 6), 1), isEvolved);
  },

  sword: draw(({ light }, { radius, color, isEvolved }, x, y, progress) => {
    const cuts = isEvolved ? 8 : 4;
    for (let i = 0; i < cuts; i++) {
      // Four cuts stand 90 degrees apart, eight 45, and all turn together by one radian over the
      // life of the drawing.
      const angle = (i * 2 * Math.PI) / cuts + progress;
      stamp(light, "slash", x, y, 2 * radius * (0.75 + 0.25 * progress), color, 1 - progress, angle);
    }
  }),

  illusion: draw(({ ground, light }, { radius, color, isEvolved }, x, y, progress) => {
    for (let i = 0; i < (isEvolved ? 5 : 3); i++) {
      // Each swirl is smaller by 0.18 of the full size: 1, 0.82, 0.64, and 0.28 for the fifth.
      // Neighbours turn against each other.
      const size = 2 * radius * (1 - 0.18 * i);
      const turned = (i % 2 === 0 ? 3 : -3) * progress;
      stamp(i === 0 ? light : ground, "swirl", x, y, size, color, 0.7 * (1 - progress), turned);
    }
  }),

  earth: draw(({ ground, above }, { radius, color, isEvolved }, x, y, progress) => {
    const fade = 1 - progress;
    stamp(ground, "fissures", x, y, 2 * radius, 0xc08a50, 0.9 * fade);
    for (let i = 0; i < (isEvolved ? 10 : 6); i++) {
      const angle = (i * 2 * Math.PI) / (isEvolved ? 10 : 6);
      // Half a sine wave: the rocks rise, are 20 up at half time and are down again when they have
      // faded out. The hop is subtracted below because y grows downwards.
      const hop = 20 * Math.sin(Math.PI * progress);
      const [offX, offY] = [0.8 * radius * Math.cos(angle), 0.8 * radius * Math.sin(angle)];
      stamp(above, "rock", x + offX, y + offY - hop, isEvolved ? 26 : 20, color, fade, angle);
    }
  }),
};

/** A bit of the skill's element flies up. */
export function burst(
  { visualEffects, cameraX, cameraY }: SkillSystemCore,
  { config }: PublicSkillInstance,
  x: number,
  y: number,
): void {
  // Particles are placed on the screen, so the camera's offset comes off: a world x of 500 with
  // cameraX at 300 gives 200. Without visualEffects on the core nothing is emitted.
  const { element, visualEffect } = config;
  visualEffects?.emitParticles(
    x - cameraX,
    y - cameraY,
    getParticleConfigFromElement(element, visualEffect.color),
  );
}

/** What is seen and felt of a circle that was struck. */
export function showArea(
  kit: CasterKit,
  skill: PublicSkillInstance,
  x: number,
  y: number,
  radius: number,
): void {
  const { element, visualEffect } = skill.config;
  // An element that isn't listed, such as wind, gets the plain disc.
  const look = LOOKS[element] ?? plain;
  look(kit, { x, y, radius, color: visualEffect.color, isEvolved: skill.isEvolved });
  burst(kit.core, skill, x, y);
  kit.core.visualEffects?.shake("LIGHT");
}
