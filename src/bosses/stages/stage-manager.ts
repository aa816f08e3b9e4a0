import type { BattleScene } from "../../battle/battle-scene";
import { BusListeners } from "../../core/bus/bus-listeners";
import { GameConfig } from "../../core/config";
import { fitText } from "../../ui/fit-text";
import { addLabel, outline } from "../../ui/label";
import { Passing } from "../../ui/passing";
import type { BossEnemy } from "../boss-enemy";
import { BOSS_LAYER } from "../boss-layers";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
const HINT_DELAY_MS = 3000;

/**
 * What the field itself does during one boss's fight. It opens around the boss soon after its coming. What stands and
 * burns on it is the boss's own: it goes with the boss, at once and without a sound.
 */
export abstract class BossStageManager {
  protected readonly scene: BattleScene;
  protected readonly passing: Passing;
  protected readonly listeners = new BusListeners();

  constructor(protected readonly boss: BossEnemy) {
    this.scene = boss.scene;
    this.passing = new Passing(this.scene, this.scene.worldTweens);
  }

  /** The first to hear of it. */
  onBossDeath(): void {}

  /** Once a frame, after everybody has moved. */
  update(): void {}

  /** A word on how to use the stage, once the boss has been looked at. */
  protected showStageHint(text: string, size: number, color: string, holdMs = 3000): void {
    this.boss.field.after(HINT_DELAY_MS, () => {
      const label = addLabel(this.scene, WIDTH / 2, 0.25 * HEIGHT, text, {
        size,
        bold: true,
        color,
        ...outline(4),
      });
      this.passing.show(fitText(label, WIDTH - 24).setAlpha(0), BOSS_LAYER.WORDS, [
        { alpha: 1, y: "-=20", duration: 500 },
        { alpha: 0, y: "+=20", delay: holdMs, duration: 500 },
      ]);
    });
  }

  destroy(): void {
    this.passing.destroy();
    this.listeners.removeAll();
  }
}
