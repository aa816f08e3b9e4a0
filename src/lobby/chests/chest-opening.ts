import type Phaser from "phaser";
import type { ChestConfig, ChestType } from "../../account/chests/chest-catalogue";
import { doubled } from "../../account/chests/chest-rewards";
import { chestSystem } from "../../account/chests/chest-system";
import { audioSystem } from "../../core/audio/audio-system";
import { GameConfig } from "../../core/config";
import { translate } from "../../core/locale";
import { GameLogger } from "../../core/logger";
import { colorToHex, UI_COLORS } from "../../core/screen/theme";
import { adSystem } from "../../platform/ads/ad-system";
import { hapticService } from "../../platform/haptic-service";
import { Button } from "../../ui/button";
import { addFieldShape } from "../../ui/field-shapes";
import { fitText } from "../../ui/fit-text";
import { iconManager } from "../../ui/icons/icon-manager";
import { addLabel, outline } from "../../ui/label";
import { say } from "../../ui/say";
import { type Gain, showGains } from "../../ui/show-gains";
import { gainsBy } from "../gains";
import { ChestClaim } from "./chest-claim";
import { RewardTiles } from "./reward-tiles";

const log = GameLogger.create("ChestPanel");
const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
const X = WIDTH / 2;
const Y = 0.42 * HEIGHT;
/** Over every panel, under what is said in passing. */
const DEPTH = 2000;
const CHEST = 110;
const RAYS = 12;
const SHAKES = 6;
const SHAKE_MS = 50;
const BURST_MS = 300;
const CHOICE_DELAY_MS = 800;
const DOUBLED_MS = 800;
const GAINS_MS = 800;
const SECONDS_TO_CHOOSE = 5;

export const CHEST_COLORS: Readonly<Record<ChestType, number>> = {
  copper: 0xcd7f32,
  silver: 0xc0c0c0,
  gold: 0xffd700,
};

/** The moment: the chest shakes, light breaks out of it, and what it held comes to rest before the player. */
export class ChestOpening {
  private readonly night: Phaser.GameObjects.Rectangle;
  private readonly root: Phaser.GameObjects.Container;
  private readonly light: Phaser.GameObjects.Container;
  private countdown: Phaser.Time.TimerEvent | undefined;
  private choice: Phaser.GameObjects.Container | undefined;

  constructor(
    private readonly scene: Phaser.Scene,
    private readonly chest: ChestConfig,
    private readonly onEnd: () => void,
  ) {
    audioSystem.playSFXIfExists("sfx_chest_open");
    this.night = scene.add
      .rectangle(X, HEIGHT / 2, 2 * WIDTH, 2 * HEIGHT, 0x07060f, 0.92)
      .setInteractive()
      .setDepth(DEPTH);
    this.light = this.buildLight();
    this.root = scene.add.container(0, 0, [this.light]).setDepth(DEPTH);
    scene.tweens.add({ targets: [this.night, this.root], alpha: { from: 0, to: 1 }, duration: 150 });
    this.shake(iconManager.createIcon(scene, `chest_${chest.type}`, X, Y, CHEST));
  }

  private buildLight(): Phaser.GameObjects.Container {
    const { scene, chest } = this;
    const color = CHEST_COLORS[chest.type];
    const rays = Array.from({ length: RAYS }, (_, i) =>
      addFieldShape(scene, "peak", 0, 0, i % 2 === 0 ? 70 : 44, color, 0.16, 360)
        .setOrigin(0.5, 1)
        .setFlipY(true)
        .setAngle((360 / RAYS) * i),
    );
    const turning = scene.add.container(0, 0, rays);
    scene.tweens.add({ targets: turning, angle: 360, duration: 26_000, repeat: -1 });
    const glow = addFieldShape(scene, "glow", 0, 0, 420, color, 0.5);
    return scene.add.container(X, Y, [turning, glow]).setScale(0.2).setAlpha(0.4);
  }

  private shake(chest: ReturnType<typeof iconManager.createIcon>): void {
    const { tweens } = this.scene;
    this.root.add(chest);
    const { scale } = chest;
    tweens.add({
      targets: this.light,
      scale: 0.55,
      alpha: 1,
      duration: 2 * SHAKES * SHAKE_MS,
      ease: "Quad.easeIn",
    });
    tweens.chain({
      targets: chest,
      tweens: [
        { x: { from: X - 5, to: X + 5 }, duration: SHAKE_MS, yoyo: true, repeat: SHAKES - 1 },
        { x: X, scale: 1.9 * scale, alpha: 0, duration: BURST_MS, ease: "Cubic.easeOut" },
      ],
      onComplete: () => {
        chest.destroy();
        this.showRewards();
      },
    });
    tweens.add({
      targets: this.light,
      scale: 1,
      delay: 2 * SHAKES * SHAKE_MS,
      duration: BURST_MS,
      ease: "Back.easeOut",
      onStart: () => hapticService.trigger("success"),
    });
  }

  private showRewards(): void {
    const { scene, chest } = this;
    const rewards = chestSystem.rollChestRewards(chest.id);
    if (!rewards?.length) {
      say(translate(rewards ? "chest.cannotGetReward" : "chest.notAchievedHint"), "warning");
      this.close();
      return;
    }
    const title = addLabel(scene, X, Y - 190, translate("chest.rewardTitle"), {
      size: "XL",
      bold: true,
      color: colorToHex(UI_COLORS.THEME.GOLD),
      ...outline(4),
    });
    const tiles = new RewardTiles(scene, X, Y, rewards);
    this.root.add([title, tiles.container]);
    scene.tweens.add({
      targets: fitText(title, WIDTH - 40),
      y: { from: title.y + 10, to: title.y },
      duration: 300,
    });
    const claim = new ChestClaim(chest, rewards);
    scene.time.delayedCall(CHOICE_DELAY_MS, () => this.offerChoice(claim, title, tiles));
  }

  /** Twice as much for an ad; whoever does nothing has it as it lies there. */
  private offerChoice(claim: ChestClaim, title: Phaser.GameObjects.Text, tiles: RewardTiles): void {
    const { scene } = this;
    const write = (seconds: number) => translate("chest.autoCloseCountdown", { seconds });
    const time = addLabel(scene, 0, -44, write(SECONDS_TO_CHOOSE), { size: "SM", color: "#AAAAAA" });
    const ad = new Button(scene, {
      y: 0,
      width: 220,
      height: 50,
      text: translate("chest.watchAdDouble"),
      bgColor: 0x2f8f4e,
      borderColor: 0x6fdc92,
      textColor: 0xffffff,
      cornerRadius: 12,
      onClick: () => this.watchAd(claim, title, tiles),
    });
    const skip = new Button(scene, {
      y: 56,
      width: 140,
      height: 44,
      text: translate("chest.skipBtn"),
      bgColor: 0x2a2a3e,
      borderWidth: 0,
      textColor: 0xb8b8cc,
      onClick: () => this.take(claim),
    });
    this.choice = scene.add.container(X, tiles.bottom + 72, [time, ad.container, skip.container]);
    this.root.add(this.choice);
    scene.tweens.add({ targets: this.choice.setAlpha(0), alpha: 1, duration: 200 });
    this.countdown = scene.time.addEvent({
      delay: 1000,
      repeat: SECONDS_TO_CHOOSE - 1,
      callback: () => {
        const left = this.countdown?.getRepeatCount() ?? 0;
        time.setText(write(left));
        if (left === 0) this.take(claim);
      },
    });
  }

  private endChoice(): void {
    this.countdown?.remove();
    this.choice?.destroy();
  }

  private take(claim: ChestClaim): void {
    this.endChoice();
    let gains: Gain[] = [];
    try {
      gains = gainsBy(() => claim.take());
    } catch (error) {
      log.error(`領取失敗: ${this.chest.id}`, error);
      say(translate("chest.rewardError"), "error");
    }
    this.close(gains);
  }

  /** However long the ad takes, nothing is claimed meanwhile. */
  private async watchAd(
    claim: ChestClaim,
    title: Phaser.GameObjects.Text,
    tiles: RewardTiles,
  ): Promise<void> {
    this.endChoice();
    const ad = await adSystem.showDoubleRewardAd().catch((error: unknown) => {
      log.warn("廣告播放錯誤", error);
      return { success: false, error: translate("chest.adError"), sessionId: undefined };
    });
    if (!ad.success) {
      say(ad.error ?? translate("chest.adFailNormal"), "warning");
      this.take(claim);
      return;
    }
    let isDoubled = false;
    const gains = gainsBy(() => {
      isDoubled = claim.takeDoubled(ad.sessionId);
    });
    if (!this.root.active) return;
    if (isDoubled) {
      title.setText(translate("chest.rewardDoubled")).setColor("#88FF88");
      tiles.show(doubled(claim.rewards));
    } else say(translate("chest.adError"), "warning");
    this.scene.time.delayedCall(isDoubled ? DOUBLED_MS : 0, () => this.close(gains));
  }

  private close(gains: readonly Gain[] = []): void {
    const { scene, root, night } = this;
    if (!root.active) return;
    showGains(scene, { x: X, y: Y }, gains);
    const fade = (part: typeof root | typeof night, delay: number) =>
      scene.tweens.add({ targets: part, alpha: 0, delay, duration: 250, onComplete: () => part.destroy() });
    fade(root, 0);
    // What flies can be read for as long as it's dark; whoever knows it already taps through.
    fade(night.disableInteractive(), gains.length > 0 ? GAINS_MS : 0);
    this.onEnd();
  }
}
