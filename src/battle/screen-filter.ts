import type Phaser from "phaser";
import type { EventArgs } from "../core/bus/event-bus";
import { GameConfig } from "../core/config";
import { GameLogger } from "../core/logger";
import { blendColors } from "../core/screen/blend-colors";
import { SCREEN_MARGIN } from "../effects/shape-layer";
import { addFieldShape } from "../ui/field-shapes";

const log = GameLogger.create("BattleScene");
const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
/** Over the earth and its mist, under all who stand on it and every warning. */
const DEPTH = -40;
const TURN = { FROM: 0xffe6fa, TO: 0x5c0f52, ALPHA: 0.6, MS: 700 };

/** The field as an inner demon shows it: the earth flares up pale, then lies there in colours that no night has. */
export class ScreenFilter {
  private cover: Phaser.GameObjects.Image | undefined;

  constructor(private readonly scene: Phaser.Scene) {}

  get isOn(): boolean {
    return this.cover !== undefined;
  }

  set({ filter_type, enabled }: EventArgs<"player:screen_filter">[0]): void {
    if (enabled && filter_type === "negative") this.applyNegative();
    else if (enabled === false || filter_type === "negative") this.clear();
  }

  private applyNegative(): void {
    this.clear();
    const { scene } = this;
    const [width, height] = [WIDTH + 2 * SCREEN_MARGIN, HEIGHT + 2 * SCREEN_MARGIN];
    const cover = addFieldShape(scene, "pixel", WIDTH / 2, HEIGHT / 2, width, TURN.FROM, TURN.ALPHA, height);
    this.cover = cover.setDepth(DEPTH);
    scene.tweens.add({
      targets: cover,
      alpha: { from: 0.8, to: TURN.ALPHA },
      duration: TURN.MS,
      ease: "Quad.easeOut",
      onUpdate: ({ progress }) => cover.setTint(blendColors(TURN.FROM, TURN.TO, Math.sqrt(progress))),
    });
    log.info("走火入魔：負片效果已啟用");
  }

  /** Also when the battle ends: its last screens are seen as they are. */
  clear(): void {
    if (!this.cover) return;
    this.scene.tweens.killTweensOf(this.cover);
    this.cover.destroy();
    this.cover = undefined;
    log.info("走火入魔：負片效果已移除");
  }
}
