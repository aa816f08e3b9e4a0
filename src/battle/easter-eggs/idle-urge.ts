import { BattleSecret } from "./battle-secret";
import { showLeaving } from "./leaving-figure";

/** Milliseconds of standing still. */
const URGES = [
  { afterMs: 60_000, line: 1, color: 0xffeeaa },
  { afterMs: 70_000, line: 2, color: 0xffeeaa },
  { afterMs: 80_000, line: 3, color: 0xff6666 },
] as const;
const SPEAKERS = [
  ...(["shi_gang", "qin_wuyou", "ling_shuangyue"] as const),
  ...(["zhong_daniu", "zhuge_yunzhou", "ayuan"] as const),
];

/** The immortal has waited long enough for somebody to move, and goes ahead alone. */
export class IdleUrgeEasterEgg extends BattleSecret {
  private stillMs = 0;
  private urged = 0;

  override update(ms: number): void {
    const urge = URGES[this.urged];
    if (!urge) return;
    this.stillMs = this.scene.controls.isSteering ? 0 : this.stillMs + ms;
    if (this.stillMs < urge.afterMs) return;
    this.urged += 1;
    const speaker = SPEAKERS.find((id) => this.isWith(id));
    this.talk(`easterEgg.idleUrge.${speaker ?? "default"}.${urge.line}`, urge.color);
    if (speaker && this.urged === URGES.length) showLeaving(this.scene, speaker);
  }
}
