import { randomBetween } from "../../../core/random";
import { anyAngle } from "../../../effects/flicker";
import { stamp } from "../../looks/skill-stamps";
import type { CasterKit, CastRoutine } from "../cast";
import { explodeFor } from "./area-explosion";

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
  const effect = engine.elementToHitEffectType(config.element, config.id);
  const explode = explodeFor(core);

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
  });
}
