/*
 * Takes a share of the player's maximum health once a second while the ordeal lasts, and draws the
 * countdown to the next bite. The time since the last bite drives both the damage and the closing
 * ring, so what is seen matches what is about to happen.
 */
import { hurt } from "../../../combat/health";
import { gameState } from "../../../core/state/game-state";
import { drawHurtEdges } from "../looks/hurt-edges";
import { Ordeal } from "./ordeal";

const BITE_MS = 1000;
const RED = 0xff2244;
const ORBIT = 44;

/** A demon beast's gift gnaws at whoever carries it, every second, but never to death. */
export class BeastTribute extends Ordeal {
  private sinceBiteMs = 0;

  override update(ms: number): void {
    super.update(ms);
    this.sinceBiteMs += ms;
    if (this.sinceBiteMs >= BITE_MS) this.bite();
    this.draw();
  }

  private bite(): void {
    // Subtracting instead of resetting keeps the surplus: a bite at 1016 ms leaves 16 ms for the
    // next, so the rhythm doesn't drift.
    this.sinceBiteMs -= BITE_MS;
    const { hp_drain_pct = 3 } = this.event.minigame ?? {};
    const maxHp = gameState.battleState?.playerMaxHp ?? 0;
    // Rounded up, so 3 percent of 250 is 7.5 and costs 8.
    hurt(Math.ceil((maxHp * hp_drain_pct) / 100), "price");
  }

  /** The gift circles the hero, and a ring closes in until it bites. */
  private draw(): void {
    const { field, elapsedMs, sinceBiteMs } = this;
    const { x, y } = field.onScreen(field.player);
    const closeness = Math.min(1, sinceBiteMs / BITE_MS);
    // The edges flash after a bite and are gone a third of the way to the next; the first second
    // has no bite behind it.
    if (elapsedMs > BITE_MS) drawHurtEdges(field, Math.max(0, 1 - 3 * closeness));
    field.above.ring(x, y, 78 - 52 * closeness, 2 + 5 * closeness, RED, 0.25 + 0.75 * closeness);
    for (let i = 0; i < 6; i++) {
      const angle = (elapsedMs - 45 * i) / 420;
      const [atX, atY] = [x + ORBIT * Math.cos(angle), y + ORBIT * Math.sin(angle)];
      if (i > 0) field.above.stamp("dot", atX, atY, 13 - 2 * i, RED, 0.8 - 0.14 * i);
      else {
        field.above.line(atX, atY, x, y, 3, RED, 0.9, 0.1);
        field.above.stamp("glow", atX, atY, 60, RED, 0.7);
        field.above.stamp("disc", atX, atY, 22, 0xffffff);
        field.above.stamp("disc", atX, atY, 17, RED);
        field.above.stamp("spark", atX, atY, 14, 0x000000);
      }
    }
  }
}
