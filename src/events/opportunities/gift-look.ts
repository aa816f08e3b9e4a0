/*
 * Draws a gift in two overlapping drawings: ten motes that fly from the touched place to the
 * player, and a ring that opens around the player as they arrive.
 */
import type { BattleScene } from "../../battle/battle-scene";
import type { Point } from "../../combat/field";
import { between } from "../../effects/flicker";

/** Light that flies from a touched thing into the player. */
export function drawGift({ skillSystem, player }: BattleScene, from: Point, color: number): void {
  const { fieldDrawings: drawings } = skillSystem;
  const motes = Array.from({ length: 10 }, () => ({ late: between(0, 0.35), side: between(-40, 40) }));
  const { light } = drawings.layers;
  drawings.add(from.x, from.y, 650, (_, x, y, progress) => {
    // Read anew at each drawing, so the motes still reach a player who walks on.
    const [wayX, wayY] = [player.worldX - from.x, player.worldY - from.y];
    for (const { late, side } of motes) {
      // The latest mote starts at 0.35 and needs 0.65, so it arrives just at the end. At progress
      // 0.675 it has flown 0.5 and, squared, covered a quarter of the way.
      const flown = (progress - late) / 0.65;
      if (flown <= 0 || flown >= 1) continue;
      const share = flown ** 2;
      const off = side * Math.sin(Math.PI * flown);
      light.stamp("glow", x + wayX * share + off, y + wayY * share - Math.abs(off), 26 - 10 * flown, color);
    }
  });
  drawings.follow(player, 900, (layer, x, y, progress) => {
    if (progress < 0.5) return;
    const grown = 2 * progress - 1;
    layer.ring(x, y, 20 + 40 * grown, 5 * (1 - grown), color, 1 - grown);
  });
}
