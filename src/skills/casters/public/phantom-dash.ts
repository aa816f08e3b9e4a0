import { randomBetween } from "../../../core/random";
import { anyAngle, around } from "../../../effects/flicker";
import type { Draw } from "../../looks/skill-drawings";
import { stamp } from "../../looks/skill-stamps";
import type { CasterKit, CastRoutine } from "../cast";
import { explodeFor } from "./area-explosion";
import { effectOf } from "./area-strike";

const BLUE = 0x87ceeb;
const PURPLE = 0x9933ff;
const SIGHT = 300;

/** The player stays; images of them run ahead, and burst where they come to a stop. */
export const castPhantomDash: CastRoutine = (kit, { skill, enemies, x, y, damage }) => {
  const { core, damage: engine } = kit;
  const { config, level, isEvolved } = skill;
  const [target] = engine.getNearestEnemies(enemies, x, y, SIGHT, 1);
  const angle = target ? Math.atan2(target.worldY - y, target.worldX - x) : randomBetween(0, 2 * Math.PI);
  const dash = config.range;
  const radius = (config.areaRadius ?? 70) * (1 + 0.1 * (level - 1));
  const effect = effectOf(kit, skill);
  const explode = explodeFor(core);

  drawPath(kit, x, y, angle, dash, isEvolved);
  (isEvolved ? [0, 0.5, 1] : [0.5]).forEach((share, i) => {
    const atX = x + share * dash * Math.cos(angle);
    const atY = y + share * dash * Math.sin(angle);
    const fuseMs = 800 + 300 * i;
    drawPhantom(kit, x, y, atX, atY, angle, fuseMs, isEvolved);
    core.scheduleTimer(fuseMs, () => {
      // Whoever is there by now: phantoms have eyes of their own.
      explode(atX, atY, radius, damage, BLUE, core.enemies, effect);
      core.comboEffects.onProjectileExplosion("lianqi_phantom_dash", atX, atY, damage, core.enemies);
    });
  });
  return true;
};

/** Where they run: four dashes, or two lines side by side with motes that stray from them. */
function drawPath(
  { core: { drawings } }: CasterKit,
  x: number,
  y: number,
  angle: number,
  length: number,
  isEvolved: boolean,
): void {
  const [cos, sin] = [Math.cos(angle), Math.sin(angle)];
  const motes = Array.from({ length: isEvolved ? 6 : 0 }, (_, i) => ({
    far: (length * (i + 0.5)) / 6,
    strayX: around(5),
    strayY: around(5),
  }));
  const draw: Draw = (ground, atX, atY, progress) => {
    const fade = Math.min(1, 3 * (1 - progress));
    const put = (from: number, to: number, aside: number, width: number, color: number, alpha: number) =>
      ground.line(
        atX + from * cos - aside * sin,
        atY + from * sin + aside * cos,
        atX + to * cos - aside * sin,
        atY + to * sin + aside * cos,
        width,
        color,
        alpha * fade,
      );
    if (isEvolved) {
      put(0, length, -4, 3, PURPLE, 0.8);
      put(0, length, 4, 1.5, 0xdd88ff, 0.6);
    } else for (let i = 0; i < 4; i++) put((length * i) / 4, (length * (i + 0.6)) / 4, 0, 2, BLUE, 0.5);
    for (const { far, strayX, strayY } of motes)
      ground.stamp("dot", atX + far * cos + strayX, atY + far * sin + strayY, 7, 0xbb66ff, 0.8 * fade);
  };
  drawings.add(x, y, isEvolved ? 800 : 500, draw, "ground");
}

/** It runs from the player to its place, then stands there and flickers. */
function drawPhantom(
  { core: { drawings } }: CasterKit,
  fromX: number,
  fromY: number,
  toX: number,
  toY: number,
  angle: number,
  fuseMs: number,
  isEvolved: boolean,
): void {
  const color = isEvolved ? 0xd9a8ff : 0xbfeaff;
  const glow = isEvolved ? PURPLE : BLUE;
  // The silhouette runs to the right; a negative width has it run to the left.
  const size = isEvolved ? 58 : 50;
  const width = Math.cos(angle) < 0 ? -size : size;
  const phase = anyAngle();
  const { light } = drawings.layers;
  const lifeMs = fuseMs + 200;
  drawings.add(toX, toY, lifeMs, (layer, atX, atY, progress) => {
    const ageMs = lifeMs * progress;
    const arrived = Math.min(1, ageMs / 200);
    const fuse = Math.max(0, 1 - ageMs / fuseMs);
    const fade = 1 - progress;
    for (let lag = 4; lag >= 0; lag--) {
      const way = 1 - Math.max(0, arrived - 0.16 * lag);
      if (lag > 0 && way === 0) continue;
      const [x, y] = [atX + (fromX - toX) * way, atY + (fromY - toY) * way];
      // Strong up to its burst, then it blows away with it.
      const alpha = (lag === 0 ? 1 : 0.35 / lag) * Math.min(1, (lifeMs - ageMs) / 200);
      stamp(lag === 0 ? layer : light, "runner", x, y, width, color, alpha, 0, size);
    }
    light.stamp("glow", atX, atY, 90, glow, (0.35 + 0.35 * (1 - fuse)) * arrived * Math.min(1, 5 * fade));
    // The ring closes like a fuse: when it is gone, the phantom bursts.
    const pulse = 0.15 * Math.sin(0.02 * ageMs + phase);
    if (fuse > 0) light.ring(atX, atY, 10 + 44 * fuse, 2.5, glow, arrived * (0.7 + pulse));
    for (let i = 0; isEvolved && fuse > 0 && i < 3; i++) {
      const angle = phase + 0.006 * ageMs + (i * 2 * Math.PI) / 3;
      const [offX, offY] = [30 * Math.cos(angle), 14 * Math.sin(angle)];
      light.stamp("spark", atX + offX, atY + offY, 18, 0xdd88ff, arrived);
    }
  });
}
