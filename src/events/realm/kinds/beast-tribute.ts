import { hurt } from "../../../combat/health";
import { gameState } from "../../../core/state/game-state";
import { Ordeal } from "./ordeal";

const BITE_MS = 1000;

/** A demon beast's gift gnaws at whoever carries it, every second, but never to death. */
export class BeastTribute extends Ordeal {
  private sinceBiteMs = 0;

  override update(ms: number): void {
    super.update(ms);
    this.sinceBiteMs += ms;
    if (this.sinceBiteMs < BITE_MS) return;
    this.sinceBiteMs -= BITE_MS;
    const { hp_drain_pct = 3 } = this.event.minigame ?? {};
    const maxHp = gameState.battleState?.playerMaxHp ?? 0;
    hurt(Math.ceil((maxHp * hp_drain_pct) / 100), "price");
  }
}
