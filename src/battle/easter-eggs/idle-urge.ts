import { gameState } from "../../core/state/game-state";
import { isImmortalId } from "../../immortals/immortal-catalogue";
import { BattleSecret } from "./battle-secret";
import { showLeaving } from "./leaving-figure";

/** Milliseconds of standing still. */
const URGES = [
  { afterMs: 60_000, line: 1, color: 0xffeeaa, size: 16 },
  { afterMs: 70_000, line: 2, color: 0xffeeaa, size: 16 },
  { afterMs: 80_000, line: 3, color: 0xff6666, size: 20 },
] as const;
/** Those with words of their own for it. */
const SPEAKERS = [
  ...(["shi_gang", "qin_wuyou", "ling_shuangyue"] as const),
  ...(["zhong_daniu", "zhuge_yunzhou", "ayuan"] as const),
];

/** Whoever stands still for a minute is urged on by the immortal, who in the end seems to leave. */
export class IdleUrgeEasterEgg extends BattleSecret {
  private stillMs = 0;
  private urged = 0;

  override update(ms: number): void {
    const urge = URGES[this.urged];
    if (!urge) return;
    this.stillMs = this.scene.controls.isSteering ? 0 : this.stillMs + ms;
    if (this.stillMs < urge.afterMs) return;
    this.urged += 1;
    const { currentImmortal: immortal = null } = gameState.battleState ?? {};
    const speaker = SPEAKERS.find((id) => id === immortal) ?? "default";
    this.talk(`easterEgg.idleUrge.${speaker}.${urge.line}`, urge.color, urge.size);
    if (this.urged === URGES.length && immortal && isImmortalId(immortal)) showLeaving(this.scene, immortal);
  }
}
