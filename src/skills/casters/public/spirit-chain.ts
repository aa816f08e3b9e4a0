/*
 * Draws the links of a spirit chain and leaves pools on the ground. Both kinds of link are mere
 * pictures that vanish after a fraction of a second and touch no enemy. Only the pool deals
 * damage: it lingers for two seconds and strikes once, halfway through, using the enemies handed
 * over when it was left.
 */
import type { Enemy } from "../../../battle/enemies/enemy";
import { Witnesses } from "../../hits/strike";
import { stamp } from "../../looks/skill-stamps";
import type { SkillSystemCore } from "../../skill-system-core";
import type { CasterKit } from "../cast";
import { linger } from "../lingering";
import { strikeArea } from "./area-strike";

const TEAL = 0x00ced1;
const PALE = 0x7fffd4;
const RESIDUE_MS = 2000;
const RESIDUE_RADIUS = 60;

/** A plain thread of spirit, which fades. */
export function drawSpiritThread(
  { drawings }: SkillSystemCore,
  x: number,
  y: number,
  toX: number,
  toY: number,
): void {
  drawings.add(x, y, 300, (layer, atX, atY, progress) =>
    layer.line(atX, atY, atX + toX - x, atY + toY - y, 4, TEAL, 0.9 * (1 - progress)),
  );
}

/** Two strands that wind about each other, with beads that run along them: soft where lightning is jagged. */
export function drawSpiritStrands(
  { drawings }: SkillSystemCore,
  x: number,
  y: number,
  toX: number,
  toY: number,
): void {
  const { above, light } = drawings.layers;
  const [dx, dy] = [toX - x, toY - y];
  // At least 1, because it divides the side vector and both ends may lie on the same spot.
  const length = Math.max(1, Math.hypot(dx, dy));
  // A vector of length 1 at right angles to the link: for (30, 40) it is (-0.8, 0.6). The strands
  // swing out along it.
  const [sideX, sideY] = [-dy / length, dx / length];
  // Pieces of about 9 units keep the curve smooth: a link of 200 gets 23, and a very short one
  // still gets 6.
  const pieces = Math.max(6, Math.ceil(length / 9));
  drawings.add(x, y, 400, (_, atX, atY, progress) => {
    const fade = Math.min(1, 2 * (1 - progress));
    // It reaches out first, and only then holds.
    const reach = Math.min(1, 6 * progress);
    const spot = (share: number, sign: number): readonly [number, number] => {
      // The first sine is zero at both ends, so the strands meet there, and the second winds them
      // and moves with time. A sign of 0 gives the straight middle line, on which the beads run.
      const off = sign * 10 * Math.sin(Math.PI * share) * Math.sin(4 * Math.PI * share - 14 * progress);
      return [atX + dx * share + sideX * off, atY + dy * share + sideY * off];
    };
    light.line(atX, atY, atX + dx * reach, atY + dy * reach, 22, TEAL, 0.22 * fade);
    for (const sign of [1, -1]) {
      let [fromX, fromY] = spot(0, sign);
      for (let i = 1; i <= pieces; i++) {
        // The pieces are spread over the part reached so far, which is the whole link after a
        // sixth of the time, about 67 ms.
        const [nextX, nextY] = spot((reach * i) / pieces, sign);
        above.line(fromX, fromY, nextX, nextY, 4, sign > 0 ? TEAL : PALE, fade);
        [fromX, fromY] = [nextX, nextY];
      }
    }
    for (let bead = 0; bead < 3; bead++) {
      const share = (1.6 * progress + bead / 3) % 1;
      // A bead further along than the strands have reached would hang in the air.
      if (share > reach) continue;
      const [beadX, beadY] = spot(share, 0);
      light.stamp("glow", beadX, beadY, 30, PALE, fade);
      above.stamp("dot", beadX, beadY, 9, 0xffffff, fade);
    }
    if (reach === 1) {
      const size = 76 * (1 - 0.5 * progress);
      stamp(light, "swirl", atX + dx, atY + dy, size, TEAL, 0.8 * fade, 9 * progress);
    }
  });
}

/** A pool that pulses once before it dries up. */
export function leaveResidue(
  kit: CasterKit,
  x: number,
  y: number,
  damage: number,
  enemies: readonly Enemy[],
): void {
  const witnesses = new Witnesses(enemies);
  linger(kit.core, {
    stepMs: 100,
    step: (ageMs) => {
      // Waits for an age of exactly 1000, so the step must divide it evenly. Steps of 300 would go
      // from 900 to 1200, and the pool would never strike.
      if (ageMs === 1000) strikeArea(kit, witnesses.alive, x, y, RESIDUE_RADIUS, damage, "spirit", false);
      return ageMs < RESIDUE_MS;
    },
    on: "ground",
    draw: (ground, originX, originY, ageMs) => {
      const [atX, atY] = [x + originX, y + originY];
      const fade = 1 - ageMs / RESIDUE_MS;
      // Swells from 800 ms, peaks with the strike at 1000 and is gone by 1200; at 900 it is 0.5.
      const pulse = Math.max(0, 1 - Math.abs(ageMs - 1000) / 200);
      ground.stamp("glow", atX, atY, 2.2 * RESIDUE_RADIUS, TEAL, (0.5 + pulse) * fade);
      stamp(ground, "swirl", atX, atY, 1.7 * RESIDUE_RADIUS, PALE, 0.5 * fade, 0.002 * ageMs);
      ground.ring(atX, atY, RESIDUE_RADIUS, 2 + 4 * pulse, PALE, fade);
    },
  });
}
