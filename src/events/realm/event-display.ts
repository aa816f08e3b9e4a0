import type Phaser from "phaser";
import type { BattleScene } from "../../battle/battle-scene";
import type { Point } from "../../combat/field";
import { ARROW_REACH, type ArrowPicture, HeroArrow, isOnScreen } from "../../combat/hero-arrow";
import { hudRows, LAYER, lowerField, PANEL_ROW } from "../../combat/layers";
import { GameConfig } from "../../core/config";
import { UI_COLORS } from "../../core/screen/theme";
import { addFieldShape } from "../../ui/field-shapes";
import { EventPanel } from "./event-panel";
import type { EventRun } from "./event-run";
import type { EventSummary, RealmEventDefinition } from "./event-types";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
/** Milliseconds for reading what an event has brought. */
const SUMMARY_MS = 2500;
const FADE_MS = 300;
const ARROW_DISTANCE = 0.35 * WIDTH - ARROW_REACH;

/** What a player sees of an event besides its marks in the world: what to do, how long, what it has brought. */
export class EventDisplay {
  private panel: EventPanel | undefined;
  private tint: Phaser.GameObjects.Image | undefined;
  private readonly arrow: HeroArrow;
  private aim: Point | undefined;
  private sign: ArrowPicture | undefined;
  private isArrowSteady = false;

  constructor(private readonly scene: BattleScene) {
    this.arrow = new HeroArrow(scene, UI_COLORS.THEME.GOLD, LAYER.HUD);
  }

  /** A tint as long as the event lasts, and a shake at its start. */
  applyVisualEffects({ visuals = {} }: RealmEventDefinition): void {
    const { screen_tint, tint_alpha = 0.2, screen_shake, shake_intensity = 0.005 } = visuals;
    if (screen_tint !== undefined)
      this.tint = addFieldShape(
        this.scene,
        "pixel",
        WIDTH / 2,
        HEIGHT / 2,
        WIDTH,
        screen_tint,
        tint_alpha,
        HEIGHT,
      ).setDepth(LAYER.EVENT_TINT);
    if (screen_shake) this.scene.shakeView(500, shake_intensity);
  }

  /** In each frame of an event. */
  show(run: EventRun): void {
    this.panel ??= this.open(run);
    this.panel.setY(hudRows().eventPanel);
    this.panel.show(run);
    this.turnArrow();
  }

  private open(run: EventRun): EventPanel {
    const panel = new EventPanel(this.scene, run).setAlpha(0);
    lowerField("event", PANEL_ROW + panel.excess);
    this.scene.tweens.add({ targets: panel, alpha: 1, duration: FADE_MS });
    return panel;
  }

  /**
   * Tells where something waits, and its picture. While the place isn't on the screen an arrow around the hero leads
   * there; a steady one always does.
   */
  pointTo(
    place: Point | undefined,
    picture?: ArrowPicture,
    { color = UI_COLORS.THEME.GOLD, isSteady = false }: { color?: number; isSteady?: boolean } = {},
  ): void {
    this.aim = place;
    this.sign = picture;
    this.isArrowSteady = isSteady;
    this.arrow.setColor(color);
    if (!place) this.arrow.hide();
  }

  private turnArrow(): void {
    const { aim, sign, arrow, scene } = this;
    if (!aim || !sign) return;
    const { worldX, worldY } = scene.player;
    const [dx, dy] = [aim.x - worldX, aim.y - worldY];
    if (isOnScreen(dx, dy) && !this.isArrowSteady) arrow.hide();
    else arrow.point(Math.atan2(dy, dx), ARROW_DISTANCE, { far: Math.hypot(dx, dy), ...sign });
  }

  setVisible(isVisible: boolean): void {
    this.panel?.setVisible(isVisible);
    // The next frame of the event brings it back.
    if (!isVisible) this.arrow.hide();
  }

  hide(): void {
    const { panel, scene } = this;
    this.pointTo(undefined);
    this.panel = undefined;
    this.tint?.destroy();
    this.tint = undefined;
    if (!panel) return;
    scene.tweens.killTweensOf(panel);
    scene.tweens.add({
      targets: panel,
      alpha: 0,
      duration: FADE_MS,
      onComplete: () => {
        panel.destroy();
        // Until then nothing is written over it, and the next one may stand there already.
        if (!this.panel) lowerField("event", 0);
      },
    });
  }

  /** `onRead` is called when it has been read. */
  summarize({ title, lines }: EventSummary, onRead: () => void): void {
    this.scene.words.announce("eventGains", { title, text: lines.join("\n") });
    this.scene.time.delayedCall(SUMMARY_MS, onRead);
  }

  destroy(): void {
    lowerField("event", 0);
    this.panel?.destroy();
    this.tint?.destroy();
    this.arrow.destroy();
  }
}
