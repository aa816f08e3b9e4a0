import type { BattleScene } from "../../battle/battle-scene";
import { BusListeners } from "../../core/bus/bus-listeners";
import { GameEvents } from "../../core/bus/game-events";
import { GameConfig } from "../../core/config";
import { fitText } from "../../ui/fit-text";
import { addLabel, outline } from "../../ui/label";
import { Passing } from "../../ui/passing";
import type { BossEnemy } from "../boss-enemy";
import { BOSS_LAYER } from "../boss-layers";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
const HINT_DELAY_MS = 3000;

export type PlayerPositionProvider = () => { x: number; y: number } | null;

/**
 * What the field itself does during one boss's fight. What stands and burns on it is the boss's own: it goes with
 * her, at once and without a sound.
 */
export class BossStageManager {
  protected getPlayerPosition: PlayerPositionProvider = () => null;
  protected readonly passing: Passing;
  /** While the stage is open. */
  protected boss: BossEnemy | undefined;
  protected readonly listeners = new BusListeners();

  constructor(protected readonly scene: BattleScene) {
    this.passing = new Passing(scene, scene.worldTweens);
    // Before anybody else hears of the death: what the player has done on this stage still stands.
    this.listeners.on(GameEvents.BOSS_DEATH_START, () => {
      if (!this.boss) return;
      this.onBossDeath();
      this.teardown();
    });
  }

  setPlayerPositionProvider(provider: PlayerPositionProvider): void {
    this.getPlayerPosition = provider;
  }

  /** Whether this is the stage of the boss with this id. */
  protected belongsTo(_bossId: string): boolean {
    return false;
  }
  /** The stage opens around (x, y). */
  protected onOpen(_boss: BossEnemy, _x: number, _y: number): void {}
  protected onBossDeath(): void {}

  /** Once a fight, and only for its own boss. */
  spawn(boss: BossEnemy, x: number, y: number): void {
    if (this.boss || !this.belongsTo(boss.id)) return;
    this.boss = boss;
    this.onOpen(boss, x, y);
  }

  update(_cameraX: number, _cameraY: number): void {}

  /** A word on how to use the stage, once the boss has been looked at. */
  protected showStageHint(text: string, size: number, color: string, holdMs = 3000): void {
    this.boss?.field.after(HINT_DELAY_MS, () => {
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

  teardown(): void {
    this.boss = undefined;
  }

  destroy(): void {
    this.teardown();
    this.passing.destroy();
    this.listeners.removeAll();
  }
}
