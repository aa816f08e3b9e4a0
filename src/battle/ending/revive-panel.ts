/*
 * Shows the offer of a revive and reports the choice through two callbacks. The death manager
 * feeds it real time while the battle's clock is held, and a countdown that runs out counts as
 * giving up. Asking for the ad ends the countdown for good; a completed ad leads to the revive
 * callback, anything else to a failure that allows another try until the limit is reached. The
 * owner destroys the panel from within those callbacks, so code that resumes after the ad first
 * checks that the panel still stands.
 */
import type Phaser from "phaser";
import { LAYER } from "../../combat/layers";
import { GameConfig } from "../../core/config";
import { translate } from "../../core/locale";
import { GameLogger } from "../../core/logger";
import { buildTextStyle, FONT_SIZES } from "../../core/screen/theme";
import { adSystem } from "../../platform/ads/ad-system";
import { analytics } from "../../platform/analytics";
import { Button } from "../../ui/button";
import { onChange } from "../../ui/on-change";
import { ROUNDED_RECT_MARGIN, RoundedRectTextureCache } from "../../ui/rounded-rect-texture-cache";
import { wrapAt } from "../../ui/wrap-text";
import type { BattleScene } from "../battle-scene";

const log = GameLogger.create("BattleDeathManager");
const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
const SECONDS = 5;
const MAX_TRIES = 3;
const BOX = { width: 340, height: 320, radius: 16 } as const;

interface RevivePanelOptions {
  onRevive: () => void;
  onGiveUp: () => void;
}

/** Offers one more life for an ad. Whoever decides nothing gives up after a few seconds. */
export class RevivePanel {
  private readonly root: Phaser.GameObjects.Container;
  private readonly countdown: Phaser.GameObjects.Text;
  private readonly showSeconds: (seconds: number) => void;
  private readonly status: Phaser.GameObjects.Text;
  private readonly spinner: Phaser.GameObjects.Graphics;
  private readonly giveUp: Button;
  /**
   * Not readonly: each failure short of the limit puts a new button in its place.
   */
  private watch: Button;
  private msLeft = SECONDS * 1000;
  /**
   * Never set back to true, so after a failed ad the player may take any time to decide.
   */
  private isCounting = true;
  private failures = 0;

  constructor(
    private readonly scene: BattleScene,
    private readonly options: RevivePanelOptions,
  ) {
    // Centred on the container and twice the screen's size, since the panel opens at a scale of
    // 0.8: a veil of just the screen's size would leave the edges bare. Being interactive, it
    // takes the taps meant for what lies beneath.
    const veil = scene.add.rectangle(0, 0, 2 * WIDTH, 2 * HEIGHT, 0x000000, 0.85).setInteractive();
    const box = RoundedRectTextureCache(
      scene,
      BOX.width,
      BOX.height,
      BOX.radius,
      0x1a1a2e,
      0.95,
      0x4a4a6e,
      2,
    );
    // Placed by its corner: half of 340 by 320 is 170 by 160, and the margin goes on top of that.
    box.setPosition(-BOX.width / 2 - ROUNDED_RECT_MARGIN, -BOX.height / 2 - ROUNDED_RECT_MARGIN);
    const title = this.addText(-120, translate("revive.title"), FONT_SIZES.MD_LG, "#FFD700", true);
    this.countdown = this.addText(-50, String(SECONDS), "48px", "#FF6666", true);
    this.showSeconds = onChange((seconds: number) => this.countdown.setText(String(seconds)));
    // Shares its place with the countdown, so it stays empty until `showStatus` hides the other.
    this.status = this.addText(-50, "", FONT_SIZES.BASE, "#FFAA66");
    this.spinner = scene.add.graphics({ x: 0, y: -5 }).setVisible(false);
    // Three quarters of a circle, since a closed one would not be seen to turn. It is drawn around
    // the object's own origin and so spins on the spot.
    this.spinner
      .lineStyle(4, 0xffd700)
      .beginPath()
      .arc(0, 0, 16, 0, 1.5 * Math.PI)
      .strokePath();
    this.watch = this.addButton(30, translate("revive.watchAd"), 0x4caf50, () => this.showAd());
    this.giveUp = this.addButton(115, translate("revive.giveUp"), 0x666666, options.onGiveUp);
    this.root = scene.add
      .container(WIDTH / 2, HEIGHT / 2, [
        veil,
        box,
        title,
        this.countdown,
        this.status,
        this.spinner,
        this.watch.container,
        this.giveUp.container,
      ])
      .setDepth(LAYER.CHOICE)
      .setAlpha(0)
      .setScale(0.8);
    scene.tweens.add({ targets: this.root, alpha: 1, scale: 1, duration: 300, ease: "Back.easeOut" });
    // Runs even while the spinner is hidden, and ends only in `destroy`.
    scene.tweens.add({ targets: this.spinner, angle: 360, duration: 420, repeat: -1 });
  }

  private addText(
    y: number,
    text: string,
    fontSize: string,
    color: string,
    isBold = false,
  ): Phaser.GameObjects.Text {
    const style = buildTextStyle({
      fontSize,
      color,
      fontStyle: isBold ? "bold" : "normal",
      align: "center",
      wordWrap: wrapAt(300),
    });
    return this.scene.add.text(0, y, text, style).setOrigin(0.5);
  }

  private addButton(y: number, text: string, bgColor: number, onClick: () => void): Button {
    return new Button(this.scene, {
      x: 0,
      y,
      width: 240,
      height: 45,
      text,
      fontSize: 14,
      bgColor,
      textColor: 0xffffff,
      borderWidth: 0,
      onClick,
    });
  }

  /** Each frame, while the player can see it. */
  update(realMs: number): void {
    if (!this.isCounting) return;
    this.msLeft -= realMs;
    // Rounded up, so 4984 ms left still reads 5, and 0 shows only when time is up.
    this.showSeconds(Math.ceil(this.msLeft / 1000));
    if (this.msLeft > 0) return;
    // Cleared before the callback, so a further frame cannot give up a second time.
    this.isCounting = false;
    this.options.onGiveUp();
  }

  private async showAd(): Promise<void> {
    this.isCounting = false;
    this.showStatus(translate("revive.adLoading"), "#FFD700");
    this.spinner.setVisible(true);
    // With both buttons off, no second ad can be asked for and nobody gives up while one is
    // loading or playing.
    this.watch.setEnabled(false);
    this.giveUp.setEnabled(false);
    try {
      const result = await adSystem.showReviveAd();
      // The panel may have been destroyed during the wait; its texts and buttons could then no
      // longer be touched.
      if (!this.root.active) return;
      // Success alone is not enough: the ad must also have been completed. The callback is handed
      // over together with the ad's session.
      if (result.success && result.status === "completed")
        analytics.grantForAd("battle_revive", result.sessionId, this.options.onRevive);
      else {
        log.warn("復活廣告未完成", result);
        this.fail();
      }
    } catch (error) {
      log.error("復活廣告失敗", error);
      if (this.root.active) this.fail();
    }
  }

  private showStatus(text: string, color: string): void {
    this.countdown.setVisible(false);
    this.status.setText(text).setColor(color);
  }

  private fail(): void {
    this.failures += 1;
    this.spinner.setVisible(false);
    // Comes before the check of the limit, so giving up stays possible after the last failure,
    // when the button for the ad remains disabled.
    this.giveUp.setEnabled(true);
    if (this.failures >= MAX_TRIES) {
      this.showStatus(translate("revive.retryLimit"), "#FF6666");
      return;
    }
    this.showStatus(`${translate("revive.adFailed")} (${this.failures}/${MAX_TRIES})`, "#FF8866");
    // The old button was disabled by `showAd`; the new one brings the other label and colour.
    // After the first failure the status ends in (1/3).
    this.watch.destroy();
    this.watch = this.addButton(30, translate("revive.retry"), 0xff8c00, () => this.showAd());
    // Button positions are relative to the panel's centre, and only what is in the container is
    // destroyed along with it.
    this.root.add(this.watch.container);
  }

  destroy(): void {
    // The spinner's tween has no end, and the opening one may still be running; neither may go on
    // with destroyed targets.
    this.scene.tweens.killTweensOf([this.root, this.spinner]);
    this.root.destroy();
  }
}
