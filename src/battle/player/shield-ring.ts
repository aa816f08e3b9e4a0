import { SHIELD_COLOR, Shield } from "../../combat/shield";
import type { BattleScene } from "../battle-scene";

/** Around the player while any shield stands before them: as long as what is left of it. */
export function drawShieldRing({ skillSystem, player }: BattleScene): void {
  skillSystem.fieldDrawings.follow(player, Number.POSITIVE_INFINITY, (layer, x, y) => {
    const { share } = Shield.all;
    if (share > 0) layer.ring(x, y, 32, 3, SHIELD_COLOR, 0.8, -Math.PI / 2, (2 * share - 0.5) * Math.PI);
  });
}
