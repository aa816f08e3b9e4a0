import { GameConfig } from "../../core/config";
import { gameState } from "../../core/state/game-state";
import { BattleSecret } from "./battle-secret";
import { presence } from "./secret-looks";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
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
const FIGURE = { MS: 2100, BLINK_MS: 400, BLINKS: 3, GOES_MS: 400, BODY: 0xffaa44, SKIN: 0xffcc99 };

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
    const speaker = SPEAKERS.find((id) => id === gameState.battleState?.currentImmortal) ?? "default";
    this.talk(`easterEgg.idleUrge.${speaker}.${urge.line}`, urge.color);
    if (this.urged === URGES.length) this.sendFigure();
  }

  /** Somebody looks back from the corner, and is gone. */
  private sendFigure(): void {
    const { player, skillSystem } = this.scene;
    const [x, y] = [WIDTH - 90, HEIGHT - 160];
    skillSystem.drawings.follow(
      player,
      FIGURE.MS,
      (layer, _x, _y, progress) => {
        const ageMs = progress * FIGURE.MS;
        const isBlinking = ageMs < FIGURE.BLINKS * FIGURE.BLINK_MS;
        const blink = isBlinking ? Math.abs(Math.sin((Math.PI * ageMs) / FIGURE.BLINK_MS)) : 1;
        const alpha = blink * presence(ageMs, FIGURE.MS, 1, FIGURE.GOES_MS);
        layer.stamp("disc", x, y, 60, FIGURE.BODY, 0.85 * alpha, 0, 80);
        layer.stamp("disc", x, y - 46, 28, FIGURE.SKIN, alpha);
        layer.stamp("pixel", x + 34, y - 14, 26, FIGURE.SKIN, alpha, -0.5, 7);
      },
      "ground",
    );
  }
}
