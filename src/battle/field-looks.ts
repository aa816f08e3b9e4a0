/** How it looks when something other than a skill acts on the field. */

import type { Point } from "../combat/field";
import { easeOutSoftly } from "../core/easing";
import { anyAngle } from "../effects/flicker";
import { stamp } from "../skills/looks/skill-stamps";
import type { BattleScene } from "./battle-scene";

const PALE = 0xdff4ff;
const GOLD = 0xffd700;
/** Far enough to leave every screen. */
const SCREEN = 620;

/** A ring of light runs outwards, and blades with it. */
export function drawSweep({ skillSystem }: BattleScene, x: number, y: number, reach: number): void {
  const { fieldDrawings: drawings } = skillSystem;
  const radius = Math.min(reach, SCREEN);
  drawings.add(x, y, 500, (layer, atX, atY, progress) => {
    const grown = radius * easeOutSoftly(progress);
    layer.ring(atX, atY, grown, 10 * (1 - progress) + 2, PALE, 1 - progress);
    for (let i = 0; i < 8; i++) {
      const angle = (i * Math.PI) / 4 + 0.4;
      const [tipX, tipY] = [atX + grown * Math.cos(angle), atY + grown * Math.sin(angle)];
      stamp(layer, "crescent", tipX, tipY, 30 + 60 * progress, 0xffffff, 1 - progress ** 2, angle);
    }
  });
}

/** A sword of light that finds its mark, or a bolt that flies out to one side. */
export function drawBeam({ skillSystem }: BattleScene, from: Point, to: Point, isHoming: boolean): void {
  const angle = Math.atan2(to.y - from.y, to.x - from.x);
  const [wayX, wayY] = [to.x - from.x, to.y - from.y];
  skillSystem.fieldDrawings.add(from.x, from.y, 350, (layer, x, y, progress) => {
    const flown = Math.min(1, 0.3 + 1.2 * progress);
    const [tipX, tipY] = [x + wayX * flown, y + wayY * flown];
    const color = isHoming ? PALE : GOLD;
    layer.line(x, y, tipX, tipY, 2, color, 0, 0.9 * (1 - progress), 8);
    stamp(
      layer,
      isHoming ? "sword" : "orb",
      tipX,
      tipY,
      isHoming ? 40 : 22,
      0xffffff,
      1 - progress ** 3,
      angle,
    );
  });
}

/** Somebody is gone from here, or has come here. */
export function drawPassage({ skillSystem }: BattleScene, { x, y }: Point, color = 0xc9a0ff): void {
  const turn = anyAngle();
  skillSystem.fieldDrawings.add(x, y, 600, (layer, atX, atY, progress) => {
    stamp(layer, "swirl", atX, atY, 120 * (1 - progress), color, 1 - progress ** 2, turn + 6 * progress);
    layer.ring(atX, atY, 70 * progress, 5 * (1 - progress), 0xffffff, 1 - progress);
  });
}
