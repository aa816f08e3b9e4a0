/*
 * Plays the opening of one chest over the whole screen and hands out what it held. The constructor
 * starts the shaking; its end leads to the roll, the reward tiles and, a moment later, the choice
 * between an ad and the plain reward. A tap on either button or the end of the countdown settles
 * one shared claim, and close then shows the gains, fades everything out and tells the owner
 * through onEnd. Nothing is granted before that choice, so the tiles at first show rewards that
 * are rolled but not yet owned.
 */
import Phaser from "phaser";
import type { ChestConfig } from "../../account/chests/chest-catalogue";
import { doubled } from "../../account/chests/chest-rewards";
import { chestSystem } from "../../account/chests/chest-system";
import { audioSystem } from "../../core/audio/audio-system";
import { GameConfig } from "../../core/config";
import { translate } from "../../core/locale";
import { GameLogger } from "../../core/logger";
import { TEXT_STYLES } from "../../core/screen/theme";
import { isHeldSideways } from "../../core/screen/upright";
import { adSystem } from "../../platform/ads/ad-system";
import { hapticService } from "../../platform/haptic-service";
import { Button } from "../../ui/button";
import { fitText } from "../../ui/fit-text";
import { iconManager } from "../../ui/icons/icon-manager";
import { addLabel, outline } from "../../ui/label";
import { settleTap } from "../../ui/press";
import { say } from "../../ui/say";
import { type Gain, showGains } from "../../ui/show-gains";
import { gainsBy } from "../gains";
import { BurstLight } from "./burst-light";
import { ChestClaim } from "./chest-claim";
import { CHEST_COLORS } from "./chest-looks";
import { RewardTiles } from "./reward-tiles";

const log = GameLogger.create("ChestPanel");
const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
const { DESTROY } = Phaser.GameObjects.Events;
const X = WIDTH / 2;
const Y = 0.42 * HEIGHT;
/** Over every panel, under what is said in passing. */
const DEPTH = 2000;
const CHEST = 110;
const SPARKS = [0xffd700, 0xfff6cf, 0xffffff];
/**
 * One shake goes there and back, so the shaking lasts 2 × 6 × 50 = 600 ms.
 */
const SHAKES = 6;
const SHAKE_MS = 50;
const BURST_MS = 300;
const CHOICE_DELAY_MS = 800;
const DOUBLED_MS = 800;
/** Warmer than the chest itself. */
const GOLDEN_RAYS = 0xffb545;
const GAINS_MS = 800;
const SECONDS_TO_CHOOSE = 5;
/** Below as many rewards as there can be: a thumb that opens several chests finds the same button in the same place. */
const CHOICE_Y = Y + 196;

/** Opens a chest: it shakes, bursts into light, and shows its rewards, which an ad can double. */
export class ChestOpening {
  private readonly night: Phaser.GameObjects.Rectangle;
  private readonly root: Phaser.GameObjects.Container;
  private readonly light: BurstLight;
  private countdown: Phaser.Time.TimerEvent | undefined;
  private choice: Phaser.GameObjects.Container | undefined;

  constructor(
    private readonly scene: Phaser.Scene,
    private readonly chest: ChestConfig,
    private readonly onEnd: () => void,
  ) {
    audioSystem.playSFXIfExists("sfx_chest_open");
    // Twice the screen in both directions, so no edge shows. Being interactive, it catches the
    // taps meant for what lies beneath.
    this.night = scene.add
      .rectangle(X, HEIGHT / 2, 2 * WIDTH, 2 * HEIGHT, 0x07060f, 0.92)
      .setInteractive()
      .setDepth(DEPTH);
    this.light = new BurstLight(
      scene,
      DEPTH + 2,
      X,
      Y,
      chest.type === "gold" ? GOLDEN_RAYS : CHEST_COLORS[chest.type],
    );
    this.root = scene.add.container(0, 0).setDepth(DEPTH + 2);
    // The light is no child of root, so it has to be destroyed along with it by hand.
    this.root.once(DESTROY, () => this.light.destroy());
    scene.tweens.add({ targets: [this.night, this.root], alpha: { from: 0, to: 1 }, duration: 150 });
    this.shake(iconManager.createIcon(scene, `chest_${chest.type}`, X, Y, CHEST));
  }

  private shake(chest: ReturnType<typeof iconManager.createIcon>): void {
    const { scene } = this;
    const { tweens } = scene;
    this.root.add(chest);
    const { scale } = chest;
    tweens.add({ targets: this.light, strength: 0.45, duration: 2 * SHAKES * SHAKE_MS, ease: "Quad.easeIn" });
    // The first step runs 50 ms out and 50 ms back, six times in all; the second carries the chest
    // back to the middle while it grows and vanishes. The rewards wait for the end of both, about
    // 900 ms after the start.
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
    // Timed to the end of the shaking, so the light bursts just as the chest begins to grow and
    // fade.
    scene.time.delayedCall(2 * SHAKES * SHAKE_MS, () => this.burst());
  }

  private burst(): void {
    hapticService.trigger("success");
    this.light.scatter(36, 340, ["diamond", "star"], SPARKS, 260);
    this.scene.tweens.add({ targets: this.light, strength: 1, duration: BURST_MS, ease: "Cubic.easeOut" });
  }

  private showRewards(): void {
    const { scene, chest } = this;
    // Rolled once and kept: tiles, doubling and claim all work from this same list, so what is
    // granted matches what was shown.
    const rewards = chestSystem.rollChestRewards(chest.id);
    // No list at all and an empty list both end the opening without a claim, but with different
    // messages.
    if (!rewards?.length) {
      say(translate(rewards ? "chest.cannotGetReward" : "chest.notAchievedHint"), "warning");
      this.close();
      return;
    }
    const title = addLabel(scene, X, Y - 190, translate("chest.rewardTitle"), {
      ...TEXT_STYLES.TITLE,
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
    // The pause lets the tiles fly in before the buttons appear and the countdown starts.
    scene.time.delayedCall(CHOICE_DELAY_MS, () => this.offerChoice(claim, title, tiles));
  }

  /** Twice as much for an ad; whoever does nothing has it as it lies there. */
  private offerChoice(claim: ChestClaim, title: Phaser.GameObjects.Text, tiles: RewardTiles): void {
    const { scene } = this;
    const write = (seconds: number) => translate("chest.autoCloseCountdown", { seconds });
    const time = addLabel(scene, 0, -44, write(SECONDS_TO_CHOOSE), {
      size: "SM",
      color: "#CCCCCC",
      ...outline(3),
    });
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
    this.choice = scene.add.container(X, CHOICE_Y, [time, ad.container, skip.container]);
    this.root.add(this.choice);
    scene.tweens.add({ targets: this.choice.setAlpha(0), alpha: 1, duration: 200 });
    let left = SECONDS_TO_CHOOSE;
    // Ticks once a second from 5, so an upright screen takes the plain reward after five ticks. A
    // tick while held sideways doesn't count; the countdown goes on where it stood.
    this.countdown = scene.time.addEvent({
      delay: 1000,
      loop: true,
      callback: () => {
        // Nobody chooses what can't be seen.
        if (isHeldSideways()) return;
        left -= 1;
        time.setText(write(left));
        if (left === 0) this.take(claim);
      },
    });
  }

  /**
   * Has to come before any claim or ad: it stops the countdown, which would otherwise take the
   * plain reward while the ad is still playing, and removes both buttons.
   */
  private endChoice(): void {
    settleTap();
    this.countdown?.remove();
    this.choice?.destroy();
  }

  private take(claim: ChestClaim): void {
    this.endChoice();
    this.close(this.claimBy(() => claim.take()));
  }

  /** What the player has got by it. Nothing when it broke off: the chest then waits as before. */
  private claimBy(claim: () => void): Gain[] | undefined {
    // gainsBy runs the claim and reports what it brought. An error ends here with a message, and
    // undefined tells the caller that nothing was gained.
    try {
      return gainsBy(claim);
    } catch (error) {
      log.error(`領取失敗: ${this.chest.id}`, error);
      say(translate("chest.rewardError"), "error");
      return undefined;
    }
  }

  /** However long the ad takes, nothing is claimed meanwhile. */
  private async watchAd(
    claim: ChestClaim,
    title: Phaser.GameObjects.Text,
    tiles: RewardTiles,
  ): Promise<void> {
    this.endChoice();
    // A rejected ad is turned into an unsuccessful result, so both kinds of failure go the same
    // way: a message, then the plain reward.
    const ad = await adSystem.showDoubleRewardAd().catch((error: unknown) => {
      log.warn("廣告播放錯誤", error);
      return { success: false, error: translate("chest.adError"), sessionId: undefined };
    });
    if (!ad.success) {
      say(ad.error ?? translate("chest.adFailNormal"), "warning");
      this.take(claim);
      return;
    }
    // Set from inside the callback, because claimBy hands back the gains and not the outcome of
    // takeDoubled.
    let isDoubled = false;
    const gains = this.claimBy(() => {
      isDoubled = claim.takeDoubled(ad.sessionId);
    });
    // The scene may have gone during the ad. The claim is already made by then, so just the
    // display is skipped.
    if (!this.root.active) return;
    // Three outcomes: doubled, where the tiles show the new amounts; plain, where gains exist and
    // a message explains it; and broken off, where claimBy has already spoken.
    if (isDoubled) {
      title.setText(translate("chest.rewardDoubled")).setColor("#88FF88");
      tiles.show(doubled(claim.rewards));
    } else if (gains) say(translate("chest.adError"), "warning");
    // Doubled amounts stay for 800 ms to be read; otherwise the closing starts without a pause.
    this.scene.time.delayedCall(isDoubled ? DOUBLED_MS : 0, () => this.close(gains));
  }

  private close(gains: readonly Gain[] = []): void {
    const { scene, root, night } = this;
    // Once root is destroyed there is nothing left to fade, and onEnd isn't called either.
    if (!root.active) return;
    showGains(scene, { x: X, y: Y }, gains);
    const fade = (part: typeof root | typeof night, delay: number) =>
      scene.tweens.add({ targets: part, alpha: 0, delay, duration: 250, onComplete: () => part.destroy() });
    // The light lies outside root and doesn't share its alpha, so its strength is faded separately
    // over the same 250 ms.
    scene.tweens.add({ targets: this.light, strength: 0, duration: 250 });
    fade(root, 0);
    // It stays dark until the flying gains can be read. Taps go through it already.
    fade(night.disableInteractive(), gains.length > 0 ? GAINS_MS : 0);
    // Called while the fade is still running, so the owner can refresh what lies beneath before it
    // comes into view.
    this.onEnd();
  }
}
