/*
 * Tells one story segment and returns to the scene that asked for it. `init` resets the state,
 * `preload` fetches words and sounds, and `create` builds the page, backdrop and engine, which
 * starts once the fade-in is over. From then on `update` gives the engine its time, and the
 * engine's callbacks write to the page, change the backdrop and play sounds. Taps drive the engine
 * until it is complete; after that a tap leads out through `leave`. Flags for asking, leaving and
 * recording keep late taps and repeated calls from doing things twice.
 */
import Phaser from "phaser";
import { type StorySoundTag, storyMusicKey, storySoundKey } from "../../core/audio/audio-assets";
import { audioSystem } from "../../core/audio/audio-system";
import { GameConfig } from "../../core/config";
import { translate } from "../../core/locale";
import { GameLogger } from "../../core/logger";
import { awaitArrival } from "../../core/screen/await-arrival";
import { shakeCamera } from "../../core/screen/density";
import { SCENE_ENDING } from "../../core/screen/scene-end";
import { SCENE_KEYS } from "../../core/screen/scene-keys";
import { isHeldSideways } from "../../core/screen/upright";
import { msSince, now } from "../../core/time";
import { addFieldShape } from "../../ui/field-shapes";
import { fitText } from "../../ui/fit-text";
import { addLabel } from "../../ui/label";
import { onClick, settleTap } from "../../ui/press";
import { addSkipButton } from "../skip-button";
import { openSkipDialog } from "../skip-dialog";
import { STORY_BACKGROUNDS, type StoryBackground } from "./backgrounds";
import { StoryPlaybackEngine } from "./playback-engine";
import { loadSealedStory, localizeSegment, type StoryLine, type StorySegment } from "./segments";
import { getSpeakerName, STORY_SPEAKERS } from "./speakers";
import { StoryBackdrop } from "./story-backdrop";
import { heightOfChoices, StoryChoices } from "./story-choices";
import { finishSegment } from "./story-deeds";
import { loadStorySounds, StoryMusic } from "./story-music";
import { StoryPage } from "./story-page";

const log = GameLogger.create("StoryScene");
const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT, SAFE_AREA } = GameConfig;
const FADE_MS = 500;
/** Her words are worth a wait, her sounds a short one. */
const SOUNDS_MS = 2000;
/** Two taps within this time are one wish: to go on. */
const HASTE_MS = 300;
/**
 * 55% of the width, but at most 260: a width of 400 gives 220.
 */
const DIVIDER = { color: 0xc8aa6e, width: Math.min(0.55 * WIDTH, 260) };

interface StorySceneParams {
  segmentId?: number;
  returnScene?: string;
  returnData?: object;
  /** Told again: nothing is recorded. */
  reviewMode?: boolean;
}

/** One conversation with the sealed immortal: her lines appear letter by letter, and a tap goes on. */
export class StoryScene extends Phaser.Scene {
  /**
   * `complete` stands below the class. That works because fields are set when a scene is
   * constructed, not when the class is declared.
   */
  private params: Required<StorySceneParams> = complete({});
  private segment: StorySegment | undefined;
  engine: StoryPlaybackEngine | undefined;
  page!: StoryPage;
  private backdrop!: StoryBackdrop;
  private music!: StoryMusic;
  private background: StoryBackground = STORY_BACKGROUNDS["dark-purple"];
  private hint!: Phaser.GameObjects.Text;
  private divider: Phaser.GameObjects.Image | undefined;
  private hasSpoken = false;
  /**
   * The index of the answer picked, undefined until there is one. It goes into the record together
   * with the segment's id.
   */
  private choice: number | undefined;
  private lastTap = 0;
  /**
   * True while the skip dialog is open, not while answers are on offer. It stops both `update` and
   * taps.
   */
  private isAsking = false;
  private isLeaving = false;
  private isRecorded = false;

  constructor() {
    super(SCENE_KEYS.STORY);
  }

  /**
   * Phaser keeps one scene object for all starts, and field initialisers run only once. Whatever a
   * former conversation left behind has to be reset here, so a new field with state needs its line
   * too.
   */
  init(params: StorySceneParams = {}): void {
    this.params = complete(params);
    this.segment = this.engine = this.choice = this.divider = undefined;
    this.hasSpoken = this.isAsking = this.isLeaving = this.isRecorded = false;
    this.lastTap = 0;
    // The engine would hand it to every later start that brings nothing of its own.
    this.sys.settings.data = {};
  }

  preload(): void {
    awaitArrival(this, "story words", loadSealedStory());
    awaitArrival(this, "story sounds", loadStorySounds(this.game, this.params.segmentId), SOUNDS_MS);
  }

  create(): void {
    const { segmentId } = this.params;
    const segment = localizeSegment(segmentId);
    audioSystem.setScene(this).playBGM(segment?.bgm ? storyMusicKey(segment.bgm) : "bgm_story");
    // Registered before the check for a segment, so the music also stops when there is nothing to
    // tell. `once` matters because `create` runs at each start, and lasting listeners would pile
    // up.
    this.events.once(SCENE_ENDING, () => audioSystem.stopBGM(false).stopAllSFX());
    if (!segment) {
      log.error(`找不到段落 ${segmentId}`);
      this.leave();
      return;
    }
    this.segment = segment;
    this.background = STORY_BACKGROUNDS[segment.bgColor];
    this.backdrop = new StoryBackdrop(this, this.background);
    this.music = new StoryMusic();
    // Covers the whole screen at depth 0. The skip button's zone (300) and the dialog's cover
    // (500) lie above it, and by default Phaser gives a press to the topmost object only.
    onClick(this.add.zone(0, 0, WIDTH, HEIGHT).setOrigin(0).setInteractive(), () => this.tap());
    const top = SAFE_AREA.TOP + 68;
    const room = HEIGHT - top - (SAFE_AREA.BOTTOM + 60);
    const layer = this.add.container(0, 0).setDepth(10);
    // The page begins 5% of the free room below the top bar, 30 for a room of 600, and ends 40
    // above the hint.
    this.page = new StoryPage(this, layer, top + 0.05 * room, this.hintY - 40);
    this.addTopBar(segment);
    this.hint = addLabel(this, WIDTH / 2, this.hintY, "", { size: "SM" })
      .setDepth(10)
      .setAlpha(0);
    this.engine = this.createEngine(segment);
    this.cameras.main.fadeIn(FADE_MS);
    this.cameras.main.once(Phaser.Cameras.Scene2D.Events.FADE_IN_COMPLETE, () => {
      if (!this.isLeaving) this.engine?.playSegment(segment);
    });
  }

  override update(_time: number, ms: number): void {
    // Time stands still while the skip dialog is open or the device is held sideways. The engine
    // is missing if no segment was found; once it exists, the page does too, so this check covers
    // both.
    if (this.isAsking || isHeldSideways() || !this.engine) return;
    this.page.read(ms);
    // The pause between lines doesn't run down while the page is held, but `read` above goes on in
    // each frame. In its other states the engine always gets its time.
    if (this.engine.state !== "pausing" || !this.page.isHeld) this.engine.update(ms);
  }

  private get hintY(): number {
    return HEIGHT - SAFE_AREA.BOTTOM - 70;
  }

  private addTopBar({ speakerKey }: StorySegment): void {
    const { color, alpha } = STORY_SPEAKERS[speakerKey];
    const { isBright, symbolColor, textColor } = this.background;
    // On a bright background the speaker's own colour and alpha give way to the background's
    // symbol colour at full strength.
    const name = addLabel(this, WIDTH / 2, SAFE_AREA.TOP + 22, getSpeakerName(speakerKey), {
      size: "BASE",
      color: isBright ? symbolColor : color,
    });
    // The name is centred, so this leaves at least 100 free on either side, where the skip button
    // needs its corner.
    fitText(name, WIDTH - 200)
      .setAlpha(isBright ? 1 : alpha)
      .setDepth(30);
    const skip = addSkipButton(this, translate("story.skip"), () => this.askToSkip());
    if (isBright) skip.setColor(textColor).setAlpha(1);
  }

  private createEngine({ speakerKey }: StorySegment): StoryPlaybackEngine {
    const playSound = (tag: StorySoundTag) => void audioSystem.playSFXIfExists(storySoundKey(tag));
    return new StoryPlaybackEngine({
      onPlayBgm: (tag) => this.music.play(tag),
      onPlayAmb: playSound,
      onPlaySfx: playSound,
      onPlayFx: (light) => this.backdrop.play(light),
      onBgChange: (key) => {
        // Later lines, hints and answers take their colours from this field, so it has to change
        // together with the backdrop.
        this.background = STORY_BACKGROUNDS[key];
        this.backdrop.turnTo(this.background);
      },
      onScreenShake: () => shakeCamera(this.cameras.main, 200, 0.01),
      onLineStart: (line) => this.startLine(line, STORY_SPEAKERS[speakerKey].symbol),
      // The last line on the page is the one that `startLine` added, so typing and completion
      // always concern that one.
      onCharTyped: (count) => this.page.last?.write(count),
      onLineComplete: ({ effect }) => this.page.last?.end(effect),
      onChoicesShow: (choices) => this.ask(choices.map(({ text }) => text)),
      onSegmentComplete: () => this.showEnd(),
    });
  }

  private startLine({ text, isNarration, effect }: StoryLine, symbol: string): void {
    const { textColor, subTextColor, symbolColor } = this.background;
    this.showHint("");
    // Her symbol stands only at the first spoken line. With narration, speech, speech, the
    // narration leaves `hasSpoken` false, the second line gets the symbol, and the third finds it
    // used up.
    const isFirst = !this.hasSpoken && !isNarration;
    this.hasSpoken ||= isFirst;
    const line = this.page.add(text, {
      color: isNarration ? subTextColor : textColor,
      fontSize: isNarration ? 18 : 20,
      ...(isFirst && { sign: { text: symbol, color: symbolColor } }),
    });
    line.begin(effect);
  }

  // ---- What the player does

  private tap(): void {
    if (this.isAsking || this.isLeaving) return;
    if (this.engine?.state === "complete") {
      this.leave();
      return;
    }
    // With taps at 1000, 1200 and 1600 ms, the first is handled normally, the second hurries (200
    // < 300) and the third is normal again (400). Every tap renews the time, so a quick series
    // goes on hurrying. After `init` the time is 0, so a first tap is never hasty.
    const isHasty = msSince(this.lastTap) < HASTE_MS;
    this.lastTap = now();
    // Who wants to go on has read what stands there.
    this.page.read(Number.POSITIVE_INFINITY);
    if (isHasty) this.engine?.hurry();
    else this.engine?.handleTap();
  }

  private ask(texts: readonly string[]): void {
    // Taps that only wanted to go on must not answer, however many there are.
    settleTap(true);
    const bottom = HEIGHT - SAFE_AREA.BOTTOM - 60;
    // The answers end at `bottom`, and the page has to end 24 above their top. If they are 150
    // high, that is 174 above `bottom`.
    this.page.makeRoom(bottom - heightOfChoices(texts.length) - 24);
    // Heard again, every answer may be tried.
    this.showHint(this.params.reviewMode ? "" : translate("story.choiceNoUndo"), bottom + 26);
    this.tweens.add({ targets: this.hint, alpha: 0.5, duration: 600 });
    new StoryChoices(this, bottom, texts, this.background.textColor, {
      // The answer is kept at once, but the engine learns of it only in `heard`. An end recorded
      // in between already includes it.
      now: (index) => {
        this.choice = index;
      },
      heard: () => {
        this.showHint("");
        // Once the fade-out has begun, the conversation must not go on behind it.
        if (!this.isLeaving) this.engine?.selectChoice(this.choice ?? 0);
      },
    });
  }

  private askToSkip(): void {
    if (this.isAsking || this.isLeaving) return;
    this.isAsking = true;
    openSkipDialog(
      this,
      {
        question: "story.skipConfirm",
        hint: "story.skipHint",
        stay: "buttons.cancel",
        leave: "story.skipButton",
      },
      () => {
        // This has to come before `leave`, which records nothing itself: `record` is reached only
        // through the engine's `onSegmentComplete`.
        this.engine?.skipSegment();
        this.leave();
      },
      () => {
        this.isAsking = false;
      },
    );
  }

  // ---- Its end

  private showHint(text: string, y = this.hintY): void {
    // The end hint pulses without end, so its tween has to be killed before the alpha is set, or
    // it would go on changing it. The divider belongs to the end alone and goes with each new
    // hint, which is why `showEnd` adds it after calling this.
    this.tweens.killTweensOf([this.hint, this.divider]);
    this.divider?.destroy();
    this.divider = undefined;
    const { isBright, textColor, subTextColor } = this.background;
    // The hint starts invisible; a caller that wants it seen adds a tween for its alpha.
    fitText(this.hint.setText(text), WIDTH - 40)
      .setColor(isBright ? textColor : subTextColor)
      .setAlpha(0)
      .setY(y);
  }

  /** Once it has been told, or skipped: whoever closes the app at her last words has heard them. */
  private record(): void {
    // Nothing is written for a conversation heard again, and a second call for the same one does
    // nothing.
    if (!this.segment || this.params.reviewMode || this.isRecorded) return;
    this.isRecorded = true;
    finishSegment(this.segment.id, this.choice);
  }

  private showEnd(): void {
    this.record();
    // Her last words stand for a moment, however fast somebody taps.
    settleTap();
    this.showHint(translate("story.segmentEnd"));
    this.divider = addFieldShape(
      this,
      "pixel",
      WIDTH / 2,
      this.hintY - 22,
      DIVIDER.width,
      DIVIDER.color,
      0,
      1,
    );
    this.tweens.add({ targets: this.divider, alpha: 0.6, duration: 600, ease: "Sine.easeOut" });
    // Pulses between 0 and 0.85 until `showHint` kills it or the scene ends.
    this.tweens.add({
      targets: this.hint,
      alpha: 0.85,
      delay: 400,
      duration: 1000,
      yoyo: true,
      repeat: -1,
      ease: "Sine.easeInOut",
    });
  }

  /** The one way out; whatever is pressed during the fade, it is taken once. */
  private leave(): void {
    if (this.isLeaving) return;
    this.isLeaving = true;
    // Without a segment nothing was built that could fade, so the way back is immediate.
    if (!this.segment) {
      this.returnToPreviousScene();
      return;
    }
    this.cameras.main.fadeOut(FADE_MS, 0, 0, 0);
    this.cameras.main.once(Phaser.Cameras.Scene2D.Events.FADE_OUT_COMPLETE, () =>
      this.returnToPreviousScene(),
    );
  }

  private returnToPreviousScene(): void {
    const { returnScene, returnData } = this.params;
    this.scene.start(returnScene, returnData);
  }
}

/**
 * Fills in the defaults. Leave a key out to get its default: one that is present replaces it, even
 * with undefined.
 */
const complete = (params: StorySceneParams): Required<StorySceneParams> => ({
  segmentId: 1,
  returnScene: SCENE_KEYS.LOBBY,
  returnData: {},
  reviewMode: false,
  ...params,
});
