import type { SkillDrawings } from "../../looks/skill-drawings";
import { stamp } from "../../looks/skill-stamps";
import type { SkillSystemCore } from "../../skill-system-core";
import type { PublicSkillId, PublicSkillInstance } from "../../skill-types";
import type { Orb } from "./orbit-rings";

/** Metal, water, wood, fire, earth: each feeds the next, and masters the next but one. */
const FIVE_ELEMENTS = [0xffd700, 0x22b4ff, 0x3fdc4a, 0xff5a26, 0xc08048];

type Look = (
  layers: SkillDrawings["layers"],
  orb: Orb,
  x: number,
  y: number,
  skill: PublicSkillInstance,
) => void;

const drawWuxing: Look = ({ above, light }, { index }, x, y, { level, isEvolved }) => {
  const color = FIVE_ELEMENTS[index % 5]!;
  const size = 21 * (1 + 0.2 * (level - 1));
  light.stamp("glow", x, y, (isEvolved ? 3.2 : 2.6) * size, color, 0.8);
  stamp(above, "orb", x, y, size, color);
};

const LOOKS: Partial<Record<PublicSkillId, Look>> = {
  wuxing_orb: drawWuxing,
  lianqi_wuxing_orb: drawWuxing,

  lianqi_iron_thorns: ({ above, light }, { angle }, x, y, { isEvolved }) => {
    const size = isEvolved ? 44 : 34;
    if (isEvolved) light.stamp("glow", x, y, 1.5 * size, 0xff2a2a, 0.6);
    stamp(above, "thorn", x, y, size, isEvolved ? 0xffb0a8 : 0xffffff, 1, angle + 0.15 * Math.sin(9 * angle));
  },
};

/** What has another shape once it has evolved. */
const EVOLVED_LOOKS: typeof LOOKS = {
  /** Paper that hangs upright and sways, whatever side of the circle it is on. */
  protection_talisman: ({ above, light }, { angle }, x, y) => {
    light.stamp("glow", x, y, 60, 0xffb52e, 0.6);
    stamp(above, "talisman", x, y, 40, 0xffffff, 1, 0.22 * Math.sin(2 * angle));
  },

  /** Fireballs that chase each other, each with its burning wake. */
  flame_ring: ({ above, light }, { angle }, x, y) => {
    const size = 42;
    light.stamp("glow", x, y, 2 * size, 0xff5a10, 0.7);
    stamp(above, "flame", x, y, size, 0xffffff, 1, angle + Math.PI / 2);
    light.stamp("spark", x, y, 0.9 * size, 0xfff0b0, 0.8, -2 * angle);
    above.stamp("dot", x, y, 0.38 * size, 0xffffff, 0.9);
    // Three tongues lick out of each, and turn.
    for (let i = 0; i < 3; i++) {
      const turned = 3 * angle + (i * 2 * Math.PI) / 3;
      const [atX, atY] = [x + 0.55 * size * Math.cos(turned), y + 0.55 * size * Math.sin(turned)];
      light.stamp("stroke", atX, atY, 0.5 * size, 0xffb040, 1, turned, 0.22 * size);
    }
  },
};

/** A ball of light in the skill's own colour. */
const drawOrb: Look = ({ above, light }, _, x, y, { config: { visualEffect } }) => {
  const { color, size } = visualEffect;
  light.stamp("glow", x, y, 9 * size, color, 0.8);
  above.stamp("dot", x, y, 4 * size, color);
  above.stamp("dot", x, y, 1.6 * size, 0xffffff, 0.8);
};

/** What the five elements are to each other, and the way of the one that strikes out. */
function bindElements(
  { drawings, player }: SkillSystemCore,
  { config, isEvolved }: PublicSkillInstance,
  orbs: readonly Orb[],
  originX: number,
  originY: number,
): void {
  const { ground, light } = drawings.layers;
  const { range } = config;
  const [playerX, playerY] = [player.worldX + originX, player.worldY + originY];
  orbs.forEach(({ x, y, angle, isLaunched }, i) => {
    const color = FIVE_ELEMENTS[i % 5]!;
    if (isLaunched) {
      const [homeX, homeY] = [playerX + range * Math.cos(angle), playerY + range * Math.sin(angle)];
      light.line(homeX, homeY, x + originX, y + originY, 2, color, 0, 0.9, 16);
      return;
    }
    for (let k = 0; k < 4; k++)
      light.ring(
        playerX,
        playerY,
        range,
        9 - 2 * k,
        color,
        0.5 - 0.11 * k,
        angle - 0.13 * (k + 1),
        angle - 0.13 * k,
      );
    // Whom it masters: the lines make a star.
    const next = orbs[(i + 2) % orbs.length]!;
    if (!next.isLaunched)
      ground.line(
        x + originX,
        y + originY,
        next.x + originX,
        next.y + originY,
        isEvolved ? 3 : 1.5,
        color,
        isEvolved ? 0.6 : 0.4,
      );
    if (!isEvolved) return;
    // Whom it feeds: sparks run ahead to the next orb.
    light.ring(playerX, playerY, range, 2, color, 0.6, angle, angle + (2 * Math.PI) / orbs.length);
    for (const lead of [0, 0.5]) {
      const way = (((1.5 * angle + lead) % 1) + 1) % 1;
      const at = angle + (2 * Math.PI * way) / orbs.length;
      const [sparkX, sparkY] = [playerX + range * Math.cos(at), playerY + range * Math.sin(at)];
      light.stamp("spark", sparkX, sparkY, 18, color, 1 - 0.5 * way);
    }
  });
}

/** All orbs of one skill, and what binds them. (originX, originY) is where the world's origin lies on the screen. */
export function drawOrbit(
  core: SkillSystemCore,
  skill: PublicSkillInstance,
  orbs: readonly Orb[],
  originX: number,
  originY: number,
): void {
  const { layers } = core.drawings;
  const { config, isEvolved } = skill;
  const [playerX, playerY] = [core.player.worldX + originX, core.player.worldY + originY];
  if (config.element === "fire" && isEvolved)
    for (const { angle } of orbs)
      for (let k = 0; k < 4; k++)
        layers.light.ring(
          playerX,
          playerY,
          config.range,
          13 - 3 * k,
          0xff6a18,
          0.24 - 0.05 * k,
          angle - 0.14 * (k + 1),
          angle - 0.14 * k,
        );
  else if (config.element === "wuxing") bindElements(core, skill, orbs, originX, originY);
  else if (config.id === "protection_talisman" && isEvolved)
    stamp(
      layers.ground,
      "trigrams",
      playerX,
      playerY,
      2.9 * config.range,
      0xffc850,
      0.28,
      orbs[0]?.angle ?? 0,
    );
  const look = (isEvolved && EVOLVED_LOOKS[config.id]) || (LOOKS[config.id] ?? drawOrb);
  for (const orb of orbs) look(layers, orb, orb.x + originX, orb.y + originY, skill);
}
