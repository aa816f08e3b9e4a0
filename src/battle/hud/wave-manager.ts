import type Phaser from "phaser";
import { hudRows, LAYER } from "../../combat/layers";
import type { EventPayloads } from "../../core/bus/event-payloads";
import { translate } from "../../core/locale";
import { GameLogger } from "../../core/logger";
import { addIconLine } from "../../ui/icon-line";
import { IconSize } from "../../ui/icons/icon-catalogue";
import { addLabel, outline } from "../../ui/label";
import { Passing } from "../../ui/passing";
import type { BattleScene } from "../battle-scene";
import { ScreenFrame } from "./screen-frame";

const log = GameLogger.create("BattleWaveManager");
const CALM = "#88AAFF";
const SURGE = "#FF4444";
const WARNING = { color: "#FF6644", tint: 0xff6644 };
const BLINK_MS = 400;

/** Which wave it is, and everything that announces a surge. */
export class BattleWaveManager {
  private readonly passing: Passing;
  private width = 0;
  private height = 0;
  private label: Phaser.GameObjects.Text | undefined;
  private warning: Phaser.GameObjects.Container | undefined;
  private warningFrame: ScreenFrame | undefined;
  private surgeFrame: ScreenFrame | undefined;

  constructor(private readonly scene: BattleScene) {
    this.passing = new Passing(scene);
  }

  createWaveUI(width: number, height: number): void {
    const { scene } = this;
    this.width = width;
    this.height = height;
    const rows = hudRows();
    this.label = addLabel(scene, width - 65, rows.hp, "", { size: "XXS", color: CALM, ...outline(2) })
      .setOrigin(1, 0.5)
      .setDepth(LAYER.HUD_ICONS)
      .setVisible(false);

    const text = addLabel(scene, 0, 0, translate("battle.surgeWarning"), {
      size: "LG",
      bold: true,
      color: WARNING.color,
      ...outline(3),
    });
    const icon = { key: "warning", size: IconSize.MEDIUM, color: WARNING.tint, distance: 100 };
    this.warning = addIconLine(scene, width / 2, rows.warning, text, icon)
      .setDepth(LAYER.SURGE_WARNING)
      .setVisible(false);

    const frame = (lines: number, alpha: number, color: number) =>
      new ScreenFrame(scene, { lines, lineWidth: 1, alpha }, color)
        .setDepth(LAYER.SURGE_FRAME)
        .setVisible(false);
    this.warningFrame = frame(30, 0.4, 0xff4444);
    this.surgeFrame = frame(20, 0.3, 0xff2222);
  }

  setVisible(isVisible: boolean): void {
    this.label?.setVisible(isVisible && this.label.text !== "");
  }

  onWaveStart({ wave, multiplier }: EventPayloads["wave:start"][0]): void {
    log.info("波次開始:", wave, multiplier);
    const text = translate("battle.wave", { wave });
    this.label?.setText(text).setVisible(true);
    if (wave < 2) return;
    const notice = addLabel(this.scene, this.width / 2, this.height / 4, text, {
      size: "XL",
      bold: true,
      color: "#4488FF",
      ...outline(3),
    });
    this.passing.show(notice.setAlpha(0).setScale(0.5), LAYER.WAVE_NOTICE, [
      { alpha: 1, scale: 1.2, duration: 300, ease: "Back.easeOut" },
      { alpha: 0, y: "-=20", delay: 500, duration: 800, ease: "Sine.easeOut" },
    ]);
  }

  onSurgeWarning({ surgeNumber, timeUntilSurge }: EventPayloads["surge:warning"][0]): void {
    log.info("怪潮警告:", surgeNumber, timeUntilSurge);
    this.blink(this.warning, 0, 1, BLINK_MS / 2, Math.floor(timeUntilSurge / BLINK_MS));
    this.blink(this.warningFrame, 1, 0.3, 300, 5);
  }

  /** There and back again, so many times, and hidden at the end. By the battle's time: a pause doesn't use it up. */
  private blink(
    object: Phaser.GameObjects.Container | undefined,
    from: number,
    to: number,
    halfMs: number,
    times: number,
  ): void {
    if (!object) return;
    this.scene.worldTweens.killTweensOf(object);
    this.scene.worldTweens.add({
      targets: object.setVisible(true).setAlpha(from),
      alpha: to,
      duration: halfMs,
      yoyo: true,
      repeat: times - 1,
      onComplete: () => object.setVisible(false),
    });
  }

  onSurgeStart({ surgeNumber, duration, enemyCount }: EventPayloads["surge:start"][0]): void {
    log.info("怪潮開始:", surgeNumber, duration, enemyCount);
    const { scene, label, warning, surgeFrame } = this;
    label?.setColor(SURGE).setText(translate("battle.surgeOngoing"));
    warning?.setVisible(false);
    if (surgeFrame) {
      scene.worldTweens.killTweensOf(surgeFrame);
      scene.worldTweens.add({
        targets: surgeFrame.setVisible(true).setAlpha(0.6),
        alpha: 0.3,
        duration: 500,
        yoyo: true,
        repeat: Math.floor(duration / 1000),
      });
    }

    const text = addLabel(scene, 0, 0, translate("battle.surgeStart"), {
      size: "XXL",
      bold: true,
      color: SURGE,
      ...outline(4),
    });
    const icon = { key: "skull", size: IconSize.LARGE, color: 0xff4444, distance: 100 };
    const banner = addIconLine(scene, this.width / 2, this.height / 3, text, icon);
    this.passing.show(banner.setAlpha(0).setScale(0.5), LAYER.SURGE_BANNER, [
      { alpha: 1, scale: 1.3, duration: 300, ease: "Back.easeOut" },
      { alpha: 0, y: "-=30", delay: 500, duration: 1000 },
    ]);
  }

  onSurgeEnd({ surgeNumber }: EventPayloads["surge:end"][0]): void {
    log.info("怪潮結束:", surgeNumber);
    const { scene, label, surgeFrame } = this;
    const wave = scene.enemySpawner.getCurrentWave();
    label?.setColor(CALM).setText(translate("battle.wave", { wave }));
    if (surgeFrame) {
      scene.worldTweens.killTweensOf(surgeFrame);
      surgeFrame.setVisible(false);
    }
    const text = addLabel(scene, 0, 0, translate("battle.surgeEnd"), {
      size: 22,
      bold: true,
      color: "#44FF88",
      ...outline(3),
    });
    const icon = { key: "sparkle", size: IconSize.MEDIUM, color: 0x44ff88, distance: 90 };
    const banner = addIconLine(scene, this.width / 2, this.height / 3, text, icon);
    this.passing.show(banner, LAYER.SURGE_BANNER, [{ alpha: 0, y: "-=30", delay: 500, duration: 1500 }]);
  }

  destroy(): void {
    this.passing.destroy();
    for (const part of [this.label, this.warning, this.warningFrame, this.surgeFrame]) part?.destroy();
  }
}
