/*
 * Tells a story act by act and ends on a title with a button. startAct() makes a typist for the
 * act and ties its lines to the effects; a tap on the screen either completes the typing or, once
 * the act is done, goes through turn() to the next one. After the last act showEnd() takes over,
 * and both its button and the skip dialog leave through completeIntro(). Four flags tell which of
 * these phases the scene is in, and they decide what a tap or a press may still do.
 */
import Phaser from "phaser";
import { audioSystem } from "../core/audio/audio-system";
import { GameConfig } from "../core/config";
import { translate } from "../core/locale";
import { GameLogger } from "../core/logger";
import { SCENE_ENDING } from "../core/screen/scene-end";
import { SCENE_KEYS } from "../core/screen/scene-keys";
import { buildTextStyle, colorToHex, FONT_SIZES, UI_COLORS } from "../core/screen/theme";
import { isHeldSideways } from "../core/screen/upright";
import { tryWrite } from "../core/storage/storage";
import { Button } from "../ui/button";
import { keepMoving } from "../ui/keep-moving";
import { onClick, settleTap } from "../ui/press";
import { wrapAt } from "../ui/wrap-text";
import { ActBackdrop } from "./act-backdrop";
import { ActEffects } from "./act-effects";
import { ActTypist, HINT_Y } from "./act-typist";
import { addSkipButton } from "./skip-button";
import { openSkipDialog } from "./skip-dialog";
import { type IntroStoryParams, type StoryAct, tellIntroduction } from "./story-act";

const log = GameLogger.create("IntroStoryScene");
const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
const { GOLD } = UI_COLORS.THEME;
const TURN_MS = 400;

/** Tells a story in acts of typed lines, and ends on a title and one button. */
export class IntroStoryScene extends Phaser.Scene {
  private params: IntroStoryParams = {};
  private acts: readonly StoryAct[] = [];
  private act = 0;
  private typist: ActTypist | undefined;
  private backdrop!: ActBackdrop;
  private effects!: ActEffects;
  private hint!: Phaser.GameObjects.Text;
  private skipButton!: Phaser.GameObjects.Text;
  private isTurning = false;
  private isAsking = false;
  private isEnding = false;
  private isLeaving = false;

  constructor() {
    super(SCENE_KEYS.INTRO_STORY);
  }

  /**
   * Phaser calls this before create() at each start, also when the scene is used again, so the
   * flags and the typist of the last story are reset here.
   */
  init(params: IntroStoryParams = {}): void {
    this.params = params;
    this.acts = params.storyData ?? tellIntroduction();
    this.act = 0;
    this.typist = undefined;
    this.isTurning = this.isAsking = this.isEnding = this.isLeaving = false;
  }

  create(): void {
    audioSystem.setScene(this).playBGM("bgm_story");
    // Runs however the scene ends, so neither effects nor music outlast it.
    this.events.once(SCENE_ENDING, () => {
      this.effects.clear();
      audioSystem.stopBGM(false);
    });
    this.backdrop = new ActBackdrop(this);
    this.effects = new ActEffects(this);
    // Catches taps on the whole screen. At depth 10 it lies below the labels, and Phaser gives a
    // press to the topmost object, so the skip button gets its own.
    onClick(this.add.zone(0, 0, WIDTH, HEIGHT).setOrigin(0).setDepth(10).setInteractive(), () => this.tap());
    this.hint = this.addLabel(WIDTH / 2, HINT_Y, translate("story.tapContinue")).setAlpha(0);
    this.skipButton = addSkipButton(this, translate("story.skipIntro"), () => this.askToSkip());
    this.cameras.main.fadeIn(500);
    // The first picture and the typing wait for the fade-in, so no letter is missed in the dark.
    this.onCamera(Phaser.Cameras.Scene2D.Events.FADE_IN_COMPLETE, () => {
      this.backdrop.show(this.acts[0]?.picture);
      this.startAct(0);
    });
  }

  override update(_time: number, ms: number): void {
    // This is the typist's only clock: while it isn't called, the typing stands still and goes on
    // later where it was.
    if (!isHeldSideways()) this.typist?.update(ms);
  }

  private addLabel(x: number, y: number, text: string): Phaser.GameObjects.Text {
    const style = buildTextStyle({
      fontSize: FONT_SIZES.SM,
      color: "#999999",
      stroke: "#000000",
      strokeThickness: 2,
    });
    return this.add.text(x, y, text, style).setOrigin(0.5).setDepth(100);
  }

  private onCamera(event: string, callback: () => void): void {
    // Listens once. The fades follow one another, and a lasting listener would run again at the
    // next fade.
    this.cameras.main.once(event, callback);
  }

  private startAct(index: number): void {
    const act = this.acts[index];
    // Reached at once by a story without acts.
    if (!act) {
      this.showEnd();
      return;
    }
    this.act = index;
    this.showHint(false);
    const { type, triggerAtLine } = act.effect;
    // Without a line to wait for, the effect starts with the act.
    if (triggerAtLine === undefined) this.effects.play(type);
    // The typist reports its first line while it is still being built, when this.typist is not yet
    // the new one. The callbacks therefore use only this act's own values.
    this.typist = new ActTypist(this, act, {
      onLine: (line) => {
        if (line === triggerAtLine) this.effects.play(type);
      },
      onDone: () => this.showHint(true),
    });
  }

  private showHint(visible: boolean): void {
    // The blinking repeats without end and would overwrite the alpha set below.
    this.tweens.killTweensOf(this.hint);
    this.hint.setAlpha(0);
    if (!visible) return;
    this.tweens.add({
      targets: this.hint,
      alpha: 0.7,
      duration: 800,
      yoyo: true,
      repeat: -1,
      ease: "Sine.easeInOut",
    });
  }

  private tap(): void {
    // No tap counts during a page turn, beneath the skip question or after the end.
    if (this.isTurning || this.isEnding || this.isAsking || !this.typist) return;
    // A finished act turns the page and a line being written is completed. In the pause between
    // two lines a tap does nothing.
    if (this.typist.isComplete) this.turn();
    else if (this.typist.isWriting) {
      // Steps of the effect still to come are dropped before it is played anew, or they would run
      // twice. The effect is played here even if its line had not been reached.
      this.effects.halt();
      this.typist.complete();
      this.effects.play(this.acts[this.act]?.effect.type ?? "none");
    }
  }

  private turn(): void {
    if (this.act === this.acts.length - 1) {
      this.showEnd();
      return;
    }
    // Holds through both fades, so a second tap can't turn two pages.
    this.isTurning = true;
    this.effects.clear();
    this.cameras.main.fadeOut(TURN_MS, 0, 0, 0);
    this.onCamera(Phaser.Cameras.Scene2D.Events.FADE_OUT_COMPLETE, () => {
      // The old rows go and the picture changes while the screen is black.
      this.typist?.destroy();
      this.backdrop.show(this.acts[this.act + 1]?.picture);
      this.showHint(false);
      this.cameras.main.fadeIn(TURN_MS);
      this.onCamera(Phaser.Cameras.Scene2D.Events.FADE_IN_COMPLETE, () => {
        this.isTurning = false;
        // this.act still has the old index here; startAct() moves it on.
        this.startAct(this.act + 1);
      });
    });
  }

  private showEnd(): void {
    // One ending only: a second call would lay another title and button over the first.
    if (this.isEnding) return;
    this.isEnding = true;
    this.effects.clear();
    this.backdrop.showHill();
    this.showHint(false);
    this.typist?.fadeOut(500);
    this.tweens.add({ targets: this.skipButton, alpha: 0, duration: 300 });
    // An empty endTitle falls back to the introduction's own title, just as a missing one does.
    const title = this.add
      .text(
        WIDTH / 2,
        0.35 * HEIGHT,
        this.params.endTitle || translate("intro.endTitle"),
        buildTextStyle({
          fontSize: FONT_SIZES.XXL,
          fontStyle: "bold",
          color: colorToHex(GOLD),
          stroke: "#000000",
          strokeThickness: 4,
          align: "center",
          wordWrap: wrapAt(0.9 * WIDTH),
        }),
      )
      .setOrigin(0.5);
    const button = this.add.container(WIDTH / 2, 0.55 * HEIGHT, [this.addEndButton().container]);
    keepMoving(button, { scale: 1.03, duration: 1000 });
    // Above the labels at depth 100 and the tap zone at 10, so the button gets its own presses.
    const layer = this.add.container(0, 0, [title, button]).setDepth(400).setAlpha(0);
    this.tweens.add({ targets: layer, alpha: 1, delay: 600, duration: 500, ease: "Sine.easeIn" });
  }

  private addEndButton(): Button {
    const text = this.params.endButton || translate("intro.endButton");
    // A label made only to measure the text. The button leaves 48 px around it but is at least 220
    // px wide: a text of 200 px gives 248, one of 150 gives 220.
    const ruler = this.addLabel(0, 0, text).setFontSize(FONT_SIZES.MD_LG);
    const width = Math.max(220, ruler.width + 48);
    ruler.destroy();
    return new Button(this, {
      width,
      height: 54,
      text,
      fontSize: Number.parseInt(FONT_SIZES.MD_LG, 10),
      borderWidth: UI_COLORS.BORDER.WIDTH.THICK,
      onClick: () => this.completeIntro(),
    });
  }

  private askToSkip(): void {
    if (this.isAsking || this.isEnding) return;
    // Stops taps from turning the page, but not the typist, which writes on beneath the question.
    this.isAsking = true;
    openSkipDialog(
      this,
      { question: "story.skipConfirmIntro", stay: "story.continueReading", leave: "story.confirmSkip" },
      () => this.completeIntro(),
      () => {
        this.isAsking = false;
        // The act may have ended meanwhile: a second tap would turn a page that nobody has read.
        settleTap();
      },
    );
  }

  /** The one way out; whatever is pressed during the fade, it is taken once. */
  private completeIntro(): void {
    if (this.isLeaving) return;
    this.isLeaving = true;
    // A caller with its own onComplete decides what comes next: nothing is stored, and no battle
    // is started here.
    if (this.params.onComplete) {
      this.params.onComplete();
      return;
    }
    tryWrite("intro_completed", "true");
    log.info("劇情完成，直接進入凡人期戰鬥");
    this.cameras.main.fadeOut(TURN_MS, 0, 0, 0);
    // The battle starts only once the screen is black.
    this.onCamera(Phaser.Cameras.Scene2D.Events.FADE_OUT_COMPLETE, () =>
      this.scene.start(SCENE_KEYS.BATTLE, { realm: "fanren" }),
    );
  }
}
