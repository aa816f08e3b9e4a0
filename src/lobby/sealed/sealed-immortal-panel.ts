/*
 * Builds the lobby panel where the player collects a reward and goes on to the next part of the
 * story. The constructor lays out the labels and buttons once; onOpen fills them from
 * storyProgressSystem and starts a timer that refreshes the claim button every second until
 * onClose removes it. A claim first waits for the story's words, then takes the reward, shows the
 * gains and leaves for the story scene. The field awaited ties these steps together: refreshClaim
 * shows it as loading, and onClose clears it so that a pending claim is dropped.
 */
import type Phaser from "phaser";
import { eventBus } from "../../core/bus/event-bus";
import { getDataTextList, translate } from "../../core/locale";
import { GameLogger } from "../../core/logger";
import { pick } from "../../core/random";
import { SCENE_KEYS } from "../../core/screen/scene-keys";
import { colorToHex, UI_COLORS } from "../../core/screen/theme";
import { formatDuration, now } from "../../core/time";
import { experience, stones } from "../../items/prices";
import { isSealedStoryThere, loadSealedStory } from "../../story/sealed/segments";
import { getCurrentSpeakerName } from "../../story/sealed/speakers";
import { claimReward, watchAdToEndWait } from "../../story/sealed/story-deeds";
import { loadStorySounds } from "../../story/sealed/story-music";
import { type FavorabilityStage, storyProgressSystem } from "../../story/sealed/story-progress-system";
import { Button } from "../../ui/button";
import { addFieldShape } from "../../ui/field-shapes";
import { fitText } from "../../ui/fit-text";
import { addLabel } from "../../ui/label";
import { ModalPanel } from "../../ui/modal-panel";
import type { PanelFactory } from "../../ui/panel-manager";
import { ProgressBar } from "../../ui/progress-bar";
import { RoundedRectTextureCache } from "../../ui/rounded-rect-texture-cache";
import { say } from "../../ui/say";
import { showGains } from "../../ui/show-gains";
import { wrapAt } from "../../ui/wrap-text";
import type { LobbyScene } from "../lobby-scene";
import { describeAbsence } from "./absence";
import { PLATE, PLATE_END, PlateButton } from "./plate-button";

const log = GameLogger.create("SealedImmortalPanel");
const { GOLD, ORANGE } = UI_COLORS.THEME;
const { width: WIDTH } = PLATE;
const SECOND_MS = 1000;
/** What was claimed is seen arriving before she begins to speak. */
const ENTER_MS = 800;

/**
 * Keyed by the level of the favorability stage. Text takes its color as a string and the bar as a
 * number, so each level has both.
 */
const STAGE_COLORS: Readonly<Record<FavorabilityStage["level"], { text: string; bar: number }>> = {
  1: { text: "#888888", bar: 0x888888 },
  2: { text: "#66aaee", bar: 0x4488cc },
  3: { text: "#66eea8", bar: 0x44cc88 },
  4: { text: "#cc88ff", bar: 0xaa66dd },
  5: { text: "#ffd700", bar: 0xffd700 },
};

/** "01:02:03", always so long that the words around it stay where they are. */
function formatWait(ms: number): string {
  // Rounds up to whole seconds, so 1 ms left still counts as a second and zero appears only when
  // the wait is over. A time in the past counts as zero. The next line fills up from the left:
  // "02:03" has five characters, so "00:" is kept in front of it and "00:02:03" comes out.
  const time = formatDuration(Math.ceil(Math.max(0, ms) / SECOND_MS) * SECOND_MS);
  return "00:00:00".slice(0, -time.length) + time;
}

/** The lobby's window onto her who is sealed in the banner: what she says, what she has kept, and the way to her. */
class SealedImmortalPanel extends ModalPanel {
  private readonly line: Phaser.GameObjects.Text;
  private readonly watch: Phaser.GameObjects.Text;
  private readonly kept: Phaser.GameObjects.Text;
  private readonly favor: Phaser.GameObjects.Text;
  private readonly stage: Phaser.GameObjects.Text;
  private readonly bar: ProgressBar;
  private readonly claim: PlateButton;
  private readonly ad: Button;
  private readonly returned: Phaser.GameObjects.Container;
  private countdownTimer: Phaser.Time.TimerEvent | undefined;
  /**
   * Set from a successful claim that leads into the story until the panel is next opened;
   * claimReward does nothing meanwhile.
   */
  private isEntering = false;
  /** What a tap waits for, until the panel closes. */
  private awaited: Promise<void> | undefined;

  constructor(scene: Phaser.Scene) {
    super(scene, {
      width: UI_COLORS.PANEL_DIMENSIONS.STANDARD_WIDTH,
      height: 520,
      title: translate("sealedImmortal.panelTitle"),
      titleIcon: "scroll",
    });
    const { y: top } = this.room;
    const left = -WIDTH / 2;
    // Adds an empty label to the panel and returns it, so that onOpen can fill it later. An
    // originX of 1 makes x the right edge of the text, as the stage name needs.
    const write = (x: number, y: number, style: Parameters<typeof addLabel>[4], originX = 0) => {
      const label = addLabel(scene, x, y, "", style).setOrigin(originX, 0.5);
      this.addContent(label);
      return label;
    };
    const plate = RoundedRectTextureCache(scene, WIDTH, 72, 10, 0x1a0a2e, 0.9, 0xd4a8ff, 1, 0.4);
    this.addContent(plate.setOrigin(0.5).setPosition(0, top + 44));
    write(left + 14, top + 44, { size: "LG", color: "#d4a8ff" }).setText("◈");
    this.line = write(left + 44, top + 44, {
      size: "SM_MD",
      color: "#e4d8f0",
      lineSpacing: 4,
      wordWrap: wrapAt(WIDTH - 60, true),
    });
    this.watch = write(left, top + 106, { size: "SM", color: "#c8b8d8" });
    this.kept = write(left, top + 128, { size: "XS", color: colorToHex(GOLD) });

    this.favor = write(left, top + 158, { size: "SM", bold: true, color: colorToHex(GOLD) });
    this.stage = write(-left, top + 158, { size: "SM" }, 1);
    this.bar = new ProgressBar(scene, {
      x: 0,
      y: top + 178,
      width: WIDTH,
      height: 10,
      maxValue: 1,
      currentValue: 0,
      bgColor: 0x333344,
      showText: false,
    });
    this.addContent(this.bar.container);

    this.claim = new PlateButton(scene, top + 231, "gem", () => void this.claimReward());
    const review = new PlateButton(scene, top + 295, "book", () => this.openReview());
    review.show({
      label: translate("sealedImmortal.review"),
      hint: translate("sealedImmortal.reviewDesc"),
    });
    // Lies on the free right end of the claim plate. Its middle is at 154 - 42 = 112 and it is 76
    // wide, so it reaches from 74 to 150, while the plate's text ends at 62. Changing PLATE_END
    // moves both together.
    this.ad = new Button(scene, {
      x: -left - PLATE_END / 2,
      y: top + 231,
      width: PLATE_END - 8,
      height: 44,
      text: translate("sealedImmortal.watchAd"),
      fontSize: 13,
      bold: true,
      bgColor: 0x2a2418,
      textColor: 0xffaa44,
      borderColor: ORANGE,
      borderWidth: 1,
      onClick: () => void this.endWait(),
    });
    this.returned = this.buildReturned(top + 359);
    // The order matters: the ad button is added after the claim plate, on whose right end it lies.
    for (const part of [this.claim, review, this.ad, { container: this.returned }])
      this.addContent(part.container);
    write(0, top + 424, { size: "XS", bold: true, color: colorToHex(GOLD) }, 0.5).setText(
      translate("sealedImmortal.supporterBadge"),
    );
  }

  /**
   * Built once with the panel, so the speaker's name is the one that held at that time. onOpen
   * merely shows or hides the whole container.
   */
  private buildReturned(y: number): Phaser.GameObjects.Container {
    const { scene } = this;
    const name = addLabel(scene, 0, -9, "", { size: "SM", bold: true, color: colorToHex(GOLD) });
    name.setText(translate("sealedImmortal.suYueHuaReturned", { name: getCurrentSpeakerName() }));
    return scene.add.container(0, y, [
      RoundedRectTextureCache(scene, WIDTH, 48, 10, 0x2a2418, 0.9, GOLD, 1.5, 0.8).setOrigin(0.5),
      fitText(name, WIDTH - 20),
      addLabel(scene, 0, 11, translate("sealedImmortal.ssrLabel"), { size: "XXS", color: "#E0D0B0" }),
    ]);
  }

  /**
   * The panel object is used again each time it opens, so everything that may have changed is read
   * anew here. The stage is fetched once and serves both her line and the favorability display.
   */
  protected override onOpen(): void {
    this.isEntering = false;
    // Her words are on their way while the player still reads this.
    void loadSealedStory();
    const stage = storyProgressSystem.getFavorabilityStage();
    this.line.setText(pick(getDataTextList("sealedImmortalDialogues", `stage${stage.level}`, "lines")));
    this.showOfflineRewards();
    this.showFavorability(stage);
    this.refreshClaim();
    this.returned.setVisible(storyProgressSystem.isSuYuehuaUnlocked());
    // Keeps the countdown running, and also turns the button to ready when the wait ends with the
    // panel open.
    this.countdownTimer = this.scene.time.addEvent({
      delay: SECOND_MS,
      loop: true,
      callback: () => this.refreshClaim(),
    });
  }

  /**
   * Clearing awaited is what cancels a waiting claim: the load itself runs on, but claimReward
   * finds its promise gone and stops before taking anything. The timer must go too, since onOpen
   * starts a new one.
   */
  protected override onClose(): void {
    this.awaited = undefined;
    this.countdownTimer?.remove();
  }

  private tell(watch: string, kept: string): void {
    fitText(this.watch.setText(watch), WIDTH);
    this.kept.setText(kept);
  }

  /**
   * With no reward both lines are emptied, or the words of an earlier opening or claim would still
   * stand there.
   */
  private showOfflineRewards(): void {
    const reward = storyProgressSystem.getOfflineRewards();
    if (!reward) {
      this.tell("", "");
      return;
    }
    const time = describeAbsence(reward.minutes);
    this.tell(
      translate("sealedImmortal.offlineGuardText", { time }),
      translate("sealedImmortal.rewardLingshi", { amount: reward.lingshi, amount2: reward.exp }),
    );
  }

  private showFavorability({ level, label, next }: FavorabilityStage): void {
    const value = storyProgressSystem.getFavorability();
    const { text, bar } = STAGE_COLORS[level];
    // The last stage has no next threshold, so 120 points read "120 / 200" below a threshold of
    // 200 but "120 MAX" without one.
    this.favor.setText(next === undefined ? `${value} MAX` : `${value} / ${next}`);
    this.stage.setText(label).setColor(text);
    this.bar.setFillColor(bar).setValue(storyProgressSystem.getFavorabilityProgress());
  }

  /**
   * Runs every second as well as after each change, so it works out the whole button from the
   * current state. The order of the cases counts: a pending load comes first, or the next tick
   * would offer the claim again while one is waiting. A used-up day comes before readiness, so a
   * ready reward isn't offered with no conversations left.
   */
  private refreshClaim(): void {
    const max = storyProgressSystem.getMaxDailyDialogues();
    const remaining = storyProgressSystem.getRemainingDialogues();
    const isReady = storyProgressSystem.isRewardReady();
    // Shown just while there is a wait worth ending. The claim plate isn't pressable then, so its
    // right end is free for this button.
    this.ad.container.setVisible(remaining > 0 && !isReady);
    const hint = translate("sealedImmortal.dailyRemaining", { remaining, max });
    if (this.awaited) {
      this.claim.show({ label: translate("preload.loading"), hint, color: 0x888888, isReady: false });
    } else if (remaining === 0) {
      const label = translate("sealedImmortal.dailyUsed", { used: max, max });
      this.claim.show({ label, hint: "", color: 0xff6666, isReady: false });
    } else if (isReady) {
      this.claim.show({ label: translate("sealedImmortal.claimReward"), hint });
    } else {
      const countdown = formatWait(storyProgressSystem.getNextRewardTime() - now());
      const label = translate("sealedImmortal.nextReward", { countdown });
      this.claim.show({ label, hint, color: 0x888888, isReady: false });
    }
  }

  /**
   * Waits for the words if need be, then takes the reward and starts the way into the story. The
   * bare claimReward called below is the imported function, not this method.
   */
  private async claimReward(): Promise<void> {
    if (this.isEntering) return;
    // Once there is no next segment, no words are needed and the reward can be claimed without
    // them.
    const canTell = () => isSealedStoryThere() || storyProgressSystem.getNextSegmentId() === undefined;
    if (!canTell()) {
      const words = loadSealedStory();
      // Set before refreshClaim, which then shows the button as loading and not pressable, so a
      // second tap can't start another wait.
      this.awaited = words;
      this.refreshClaim();
      await words;
      // The panel was closed meanwhile, and perhaps opened and tapped again. If both taps wait for
      // one promise, the first to resume clears the field and the second stops here, so one claim
      // goes on.
      if (this.awaited !== words) return;
      this.awaited = undefined;
    }
    // Loading can end without the words, so this asks again. If they are still not there,
    // claimReward isn't called and the reward stays for another try.
    const result = canTell() && claimReward();
    this.refreshClaim();
    if (!result) {
      say(translate("sealedImmortal.cannotClaim"), "warning");
      return;
    }
    const { lingshi, exp, segmentId } = result;
    log.info(`領取收益: 靈石 ${lingshi}, 經驗 ${exp}`);
    this.tell(
      translate("sealedImmortal.rewardClaimed"),
      translate("sealedImmortal.rewardDetail", { lingshi, exp }),
    );
    const { x, y } = this.config;
    this.shine();
    showGains(this.scene, { x, y }, [
      { ...stones(lingshi), words: translate("sealedImmortal.floatLingshi", { amount: lingshi }) },
      { ...experience(exp), words: translate("sealedImmortal.floatExp", { amount: exp }) },
    ]);
    // With the story told to its end, the reward is still paid but there is nowhere to go, so the
    // panel stays open and usable.
    if (segmentId === undefined) {
      log.info("劇情已完結");
      return;
    }
    this.isEntering = true;
    // Started without waiting, so that the sounds can load during the delay before the scene
    // changes.
    void loadStorySounds(this.scene.game, segmentId);
    // Nothing else can be begun meanwhile.
    this.scene.input.enabled = false;
    this.scene.time.delayedCall(ENTER_MS, () =>
      (this.scene as LobbyScene).leaveFor(SCENE_KEYS.STORY, { segmentId }),
    );
  }

  /** A gold band across the panel, where the gains come up. */
  private shine(): void {
    const { scene } = this;
    const band = addFieldShape(scene, "pixel", 0, 0, this.config.width, GOLD, 0.3, 40);
    this.addContent(band);
    // Each claim adds a new band, so it has to be destroyed once it has faded.
    scene.tweens.add({ targets: band, alpha: 0, duration: 600, onComplete: () => band.destroy() });
  }

  private async endWait(): Promise<void> {
    // Gives a translation key when the wait could not be ended, and something falsy when there is
    // nothing to tell.
    const refusal = await watchAdToEndWait();
    if (refusal) say(translate(refusal), "error");
    // The player may have left the panel, or the lobby, meanwhile.
    if (this.opened) this.refreshClaim();
  }

  private openReview(): void {
    // Closing first also runs onClose, so a claim still waiting can't pull the player out of the
    // review.
    this.close();
    eventBus.emit("ui:openStoryReview");
  }
}

export const createSealedImmortalPanel: PanelFactory = (scene) => new SealedImmortalPanel(scene);
