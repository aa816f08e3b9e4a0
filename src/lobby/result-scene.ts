/*
 * Shows how a battle ended, reports it, has the slot saved and leads on to the lobby or a story.
 * After the report, three things can come before the result: the honours for a hundred defeats, a
 * defeat story that replaces the result altogether, and the telling of a wish. The result itself
 * is a stack of blocks between title and button, revealed one after another by timers. Two flags,
 * cleared for each battle, keep the slot from being saved twice and a second call from leaving
 * again.
 */
import Phaser from "phaser";
import { defeatTracker } from "../account/defeat-tracker";
import type { ResultData } from "../battle/result-data";
import { SFX_KEYS } from "../core/audio/audio-assets";
import { audioSystem } from "../core/audio/audio-system";
import { GameConfig, nextRealm } from "../core/config";
import { translate } from "../core/locale";
import { GameLogger } from "../core/logger";
import { saveSystem } from "../core/save/save-system";
import { SCENE_ENDING } from "../core/screen/scene-end";
import { SCENE_KEYS } from "../core/screen/scene-keys";
import { TEXT_STYLES } from "../core/screen/theme";
import { gameState } from "../core/state/game-state";
import { analytics } from "../platform/analytics";
import { Button } from "../ui/button";
import { fitText } from "../ui/fit-text";
import { addLabel } from "../ui/label";
import { settleTap } from "../ui/press";
import { buildChestBand } from "./result/chest-band";
import { type Guide, guideOnReturn, isDefeatGuideDue } from "./result/guide-rules";
import { tellGuide } from "./result/guide-stories";
import { HundredDeathsEasterEgg } from "./result/hundred-deaths";
import { buildComment } from "./result/immortal-comment";
import { addResultBackdrop } from "./result/result-backdrop";
import { type ResultBlock, revealBlock, stackBlocks } from "./result/result-block";
import { RESULT_LOOKS } from "./result/result-looks";
import { buildRewards, buildStats } from "./result/result-panels";
import { isVictory } from "./result/result-rules";
import { addResultTitle } from "./result/result-title";
import { WishTelling } from "./result/wish-telling";

const log = GameLogger.create("ResultScene");
const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT, SAFE_AREA } = GameConfig;

/** When each part of the result comes, in milliseconds; whoever has a companion waits for their word. */
const TIMES = { comment: 200, stats: 300, rewards: 600, chests: 800, button: 1000, companion: 300 };
const SAVE_DELAY_MS = 600;
const BUTTON = { width: 130, height: 45, color: 0xff9800 };

/** What the battle has brought. It writes the slot once, soon after the result is shown or when the player leaves. */
export class ResultScene extends Phaser.Scene {
  /**
   * Filled by init(), which Phaser runs before create(); nothing may read it earlier.
   */
  private result!: ResultData;
  private hasSaved = false;
  private isLeaving = false;

  constructor() {
    super(SCENE_KEYS.RESULT);
  }

  init(result: ResultData): void {
    this.result = result;
    // Phaser reuses the scene object for the next battle. With the flags of the last one still
    // set, the new result would be neither saved nor left.
    this.hasSaved = this.isLeaving = false;
  }

  create(): void {
    audioSystem.setScene(this).stopBGM(false);
    this.events.once(SCENE_ENDING, () => audioSystem.stopBGM(false));
    // Done before any branch, because a defeat story skips showResult() and the battle must be
    // counted all the same.
    this.book();
    // The honours for a hundred defeats come first. After them the slot is written only when the player leaves.
    const isHonoured =
      !isVictory(this.result.type) &&
      HundredDeathsEasterEgg.checkAndTrigger(this, () => this.consoleOrTell(false));
    // When the honours are shown, they get the way on as a callback. Otherwise it has to be taken
    // here, or the scene would stay empty.
    if (!isHonoured) this.consoleOrTell(true);
  }

  /** Reports the battle, and counts defeats in a row: after some of them the foster father helps. */
  private book(): void {
    // "unknown" is for the report alone. `this.result.immortalId` stays undefined without a
    // companion, and showResult() relies on that for its timing.
    const { type, realm, duration, killCount, levelAfter: level, immortalId = "unknown" } = this.result;
    analytics.setScreen(SCENE_KEYS.RESULT);
    const report = { realm, duration, immortalId, wave: 0, killCount, level };
    if (isVictory(type)) {
      analytics.gameComplete(report);
      return;
    }
    analytics.gameOver(report);
    // Recorded before shouldTrigger() is asked, so the log tells of the state with this defeat
    // included.
    const streak = defeatTracker.recordDefeat(realm);
    log.info(`連敗 ${streak}，養父 ${defeatTracker.shouldTrigger() ? "將至" : "未至"}`);
  }

  private consoleOrTell(savesSoon: boolean): void {
    // Comes before the backdrop, so nothing of the result is built when the story takes over.
    if (isDefeatGuideDue(this.result)) {
      log.info("攔截結算，直接進入惜敗教學劇情");
      this.leaveForStory("defeat");
      return;
    }
    addResultBackdrop(this, this.result.type);
    const show = () => this.showResult(savesSoon);
    // A wish that starts is given `show` to go on with; without one the result comes at once.
    if (!new WishTelling(this, show).start()) show();
  }

  /** A wish's rewards count for achievements, so the slot is written only once they are handed out. */
  private showResult(savesSoon: boolean): void {
    // A player who leaves within 600 ms is saved on the way out instead. Whichever comes second
    // finds the flag set and does nothing.
    if (savesSoon) this.time.delayedCall(SAVE_DELAY_MS, () => this.saveOnce());
    const { result } = this;
    const top = this.showTitle();
    const stats = buildStats(this, result);
    const rewards = buildRewards(this, result);
    const comment = buildComment(this, result);
    const chests = result.achievedChests.length > 0 ? buildChestBand(this, result.achievedChests) : undefined;
    // The button's middle is 60 above the lower edge, or higher if the safe area asks for it: an
    // inset of 40 gives 40 + 22.5 + 6 = 68.5.
    const buttonY = Math.min(HEIGHT - 60, HEIGHT - SAFE_AREA.BOTTOM - BUTTON.height / 2 - 6);
    // Listed from top to bottom. Comment and chests can be missing and are dropped before
    // stacking, so they leave no hole.
    const blocks = [comment, stats, rewards, chests].filter((block): block is ResultBlock => !!block);
    stackBlocks(blocks, comment ? top + 4 : top, buttonY - BUTTON.height / 2 - 4);

    // With a companion, all but the comment comes 300 ms later: the stats at 600 instead of 300,
    // the button at 1300 instead of 1000.
    const pause = result.immortalId ? TIMES.companion : 0;
    if (comment) revealBlock(comment, TIMES.comment);
    revealBlock(stats, TIMES.stats + pause);
    revealBlock(rewards, TIMES.rewards + pause);
    if (chests) {
      revealBlock(chests, TIMES.chests + pause);
      this.time.delayedCall(TIMES.chests + pause, () => audioSystem.playSFXIfExists("sfx_chest_open"));
    }
    this.time.delayedCall(TIMES.button + pause, () => this.showButton(buttonY));
  }

  /** Returns where the space below it begins. */
  private showTitle(): number {
    const { type, realm } = this.result;
    const { title, subtitle, color } = RESULT_LOOKS[type];
    const y = Math.max(0.06 * HEIGHT, SAFE_AREA.TOP + 10);
    const heading = addResultTitle(this, WIDTH / 2, y, translate(title), color);
    // Read before setScale(0), so the heading grows back to the scale it came with, which need not
    // be 1.
    const { scale } = heading;
    this.tweens.add({ targets: heading.setScale(0), scale, duration: 500, ease: "Back.easeOut" });

    // The last realm has no next one, so its own name is used.
    const next = translate(`realms.${nextRealm(realm) ?? realm}`);
    const told = translate(subtitle, { realm: next });
    const line = addLabel(this, WIDTH / 2, y + 50, told, TEXT_STYLES.PANEL_LABEL_MD);
    this.tweens.add({ targets: fitText(line, WIDTH - 30).setAlpha(0), alpha: 1, delay: 300, duration: 300 });
    return y + 75;
  }

  private showButton(y: number): void {
    const button = new Button(this, {
      x: WIDTH / 2,
      y: y + 30,
      width: BUTTON.width,
      height: BUTTON.height,
      text: translate("result.returnToLobby"),
      fontSize: 18,
      bgColor: BUTTON.color,
      textColor: 0xffffff,
      borderWidth: 0,
      onClick: () => {
        // The lobby has a button of its own in the same place.
        settleTap();
        audioSystem.playSFXIfExists(SFX_KEYS.buttonClick);
        this.returnToLobby();
      },
    }).setAlpha(0);
    // The button was made 30 lower and invisible; it rises to its place while it fades in.
    this.tweens.add({ targets: button.container, alpha: 1, y, duration: 400, ease: "Cubic.easeOut" });
  }

  returnToLobby(): void {
    // A second call while the scene is already leaving must not save, reset or start anything
    // again.
    if (this.isLeaving) return;
    const guide = guideOnReturn(this.result);
    if (guide) {
      this.leaveForStory(guide);
      return;
    }
    this.isLeaving = true;
    // Before resetBattle(), so that the slot is written while the battle's state is still there.
    this.saveOnce();
    gameState.resetBattle();
    this.scene.start(SCENE_KEYS.LOBBY);
  }

  private leaveForStory(guide: Guide): void {
    this.isLeaving = true;
    log.info(`劇情: ${guide}`);
    // Saved before the story begins, so what the battle brought doesn't depend on the story being
    // seen to its end.
    this.saveOnce();
    tellGuide(this, guide, this.result.realm);
  }

  private saveOnce(): void {
    if (this.hasSaved) return;
    // One attempt for each result: the flag is set before save() and doesn't wait for its answer,
    // which only decides about the log.
    this.hasSaved = true;
    if (saveSystem.save()) log.info("結算數據已保存");
  }
}
