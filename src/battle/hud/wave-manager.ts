/*
 * Keeps a small label and two glowing frames in step with the waves and surges, and hands the
 * large announcements to `scene.words`. `createWaveUI` has to come first: until then label and
 * frames are undefined, and the handlers pass over them. The label's text is also shared state,
 * since the announcements of a surge's warning and end hold only while it reads as it did when
 * they were made. The frames pulse by tweens in `worldTweens`, which are killed before a frame is
 * hidden or pulses anew.
 */
import type Phaser from "phaser";
import { hudRows, LAYER, REALM_LABEL } from "../../combat/layers";
import type { Notice } from "../../combat/words/notice";
import type { EventPayloads } from "../../core/bus/event-payloads";
import { translate } from "../../core/locale";
import { GameLogger } from "../../core/logger";
import { addLabel, outline } from "../../ui/label";
import type { BattleScene } from "../battle-scene";
import { ScreenFrame } from "./screen-frame";

const log = GameLogger.create("BattleWaveManager");
const { RIGHT, WIDTH } = REALM_LABEL;
const CALM = "#88AAFF";
const SURGE = "#FF4444";

/** Which wave it is, and everything that announces a surge. */
export class BattleWaveManager {
  private label: Phaser.GameObjects.Text | undefined;
  private warning: Notice | undefined;
  private warningFrame: ScreenFrame | undefined;
  private surgeFrame: ScreenFrame | undefined;

  constructor(private readonly scene: BattleScene) {}

  createWaveUI(): void {
    const { scene } = this;
    this.label = addLabel(scene, RIGHT - WIDTH - 2, hudRows().hp, "", {
      size: "XXS",
      color: CALM,
      ...outline(2),
    })
      .setOrigin(1, 0.5)
      .setDepth(LAYER.HUD_ICONS)
      .setVisible(false);

    const frame = (lines: number, alpha: number, color: number) =>
      new ScreenFrame(scene, { lines, lineWidth: 1, alpha }, color)
        .setDepth(LAYER.SURGE_FRAME)
        .setVisible(false);
    this.warningFrame = frame(30, 0.4, 0xff4444);
    this.surgeFrame = frame(20, 0.3, 0xff2222);
  }

  setVisible(isVisible: boolean): void {
    // An empty label stays hidden even when the rest of the HUD comes back, as it does before the
    // first wave.
    this.label?.setVisible(isVisible && this.label.text !== "");
  }

  onWaveStart({ wave, multiplier }: EventPayloads["wave:start"][0]): void {
    log.info("波次開始:", wave, multiplier);
    const text = translate("battle.wave", { wave });
    this.label?.setText(text).setVisible(true);
    // The first wave only sets the label; large announcements begin with the second.
    if (wave < 2) return;
    const { scene } = this;
    const { enemySpawner, words } = scene;
    words.announce("wave", {
      title: text,
      // Asks the spawner and not the label, because a surge changes the label's text within the
      // same wave.
      isTrue: () => enemySpawner.getCurrentWave() === wave && !scene.isFightWon,
    });
  }

  /** What is announced of the waves stays true for as long as the small label says the same, and the fight goes on. */
  private whileLabelReads(text: string): () => boolean {
    // Without a label this compares `undefined` with the "" handed in by the callers, so such an
    // announcement never counts as true.
    return () => this.label?.text === text && !this.scene.isFightWon;
  }

  onSurgeWarning({ surgeNumber, timeUntilSurge }: EventPayloads["surge:warning"][0]): void {
    log.info("怪潮警告:", surgeNumber, timeUntilSurge);
    // Kept so that `onSurgeStart` can withdraw it.
    this.warning = this.scene.words.announce("surgeWarning", {
      title: translate("battle.surgeWarning"),
      isTrue: this.whileLabelReads(this.label?.text ?? ""),
    });
    // There and back takes 600 ms, and with four repeats that makes five runs or 3 seconds.
    // Afterwards the frame stands still at full alpha until the surge starts or `calm` hides it.
    this.pulse(this.warningFrame, 1, 300, 4);
  }

  /** There and back again, and so many times more. By the battle's time: a pause doesn't use it up. */
  private pulse(frame: ScreenFrame | undefined, from: number, halfMs: number, repeat: number): void {
    if (!frame) return;
    const { worldTweens } = this.scene;
    // A pulse still running would pull at the same alpha as the new one.
    worldTweens.killTweensOf(frame);
    worldTweens.add({
      targets: frame.setVisible(true).setAlpha(from),
      alpha: 0.3,
      duration: halfMs,
      yoyo: true,
      repeat,
    });
  }

  onSurgeStart({ surgeNumber, duration, enemyCount }: EventPayloads["surge:start"][0]): void {
    log.info("怪潮開始:", surgeNumber, duration, enemyCount);
    const { words } = this.scene;
    this.label?.setColor(SURGE).setText(translate("battle.surgeOngoing"));
    this.hide(this.warningFrame);
    // One run there and back lasts 1000 ms. A surge of 8500 gives 8 repeats, so 9 runs and 9
    // seconds: the pulse always outlasts the surge a little, and `onSurgeEnd` cuts it off.
    this.pulse(this.surgeFrame, 0.6, 500, Math.floor(duration / 1000));
    words.withdraw(this.warning);
    words.announce("surge", translate("battle.surgeStart"));
  }

  onSurgeEnd({ surgeNumber }: EventPayloads["surge:end"][0]): void {
    log.info("怪潮結束:", surgeNumber);
    // Has to come before the announcement, which is tied to the label's text. Taken earlier, that
    // would be the text of the surge, and the announcement would be untrue as soon as the label
    // changed.
    this.calm();
    this.scene.words.announce("surgeOver", {
      title: translate("battle.surgeEnd"),
      isTrue: this.whileLabelReads(this.label?.text ?? ""),
    });
  }

  /** No surge threatens: it is over, or the fight is won. */
  calm(): void {
    // The surge has overwritten the label, so the number of the wave has to come from the spawner.
    const wave = this.scene.enemySpawner.getCurrentWave();
    this.label?.setColor(CALM).setText(translate("battle.wave", { wave }));
    this.hide(this.warningFrame);
    this.hide(this.surgeFrame);
  }

  private hide(frame: ScreenFrame | undefined): void {
    if (!frame) return;
    // The tween doesn't care whether its target is visible and would go on changing the alpha of a
    // hidden frame.
    this.scene.worldTweens.killTweensOf(frame);
    frame.setVisible(false);
  }

  destroy(): void {
    for (const part of [this.label, this.warningFrame, this.surgeFrame]) part?.destroy();
  }
}
