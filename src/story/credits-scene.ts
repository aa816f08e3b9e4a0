/*
 * Rolls the credits up the screen and closes with a word of thanks and a button to the lobby.
 * create() builds one tall column from the sections of tellCredits(), and after the fade-in roll()
 * starts the music and the tween that moves it. The end of the song, the end of the tween and the
 * skip dialog all lead to end(), which lets only the first of them through. leave() fades to black
 * before it resets the battle and opens the lobby.
 */
import Phaser from "phaser";
import { audioSystem } from "../core/audio/audio-system";
import { eventBus } from "../core/bus/event-bus";
import { GameConfig } from "../core/config";
import { getDataText, translate } from "../core/locale";
import { SCENE_ENDING } from "../core/screen/scene-end";
import { SCENE_KEYS } from "../core/screen/scene-keys";
import { gameState } from "../core/state/game-state";
import { ShapeLayer } from "../effects/shape-layer";
import { openLobby } from "../scenes/open-lobby";
import { Button } from "../ui/button";
import { ConfirmDialog } from "../ui/confirm-dialog";
import { fitText } from "../ui/fit-text";
import { addLabel, type LabelStyle } from "../ui/label";
import { tintOf } from "../ui/sheet";
import { wrapAt } from "../ui/wrap-text";
import { type CreditsSection, tellCredits } from "./credits-text";
import { addSkipButton } from "./skip-button";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
const ROOM = 0.85 * WIDTH;
/** A little longer than the song: its end ends the credits, unless music is off. */
const ROLL_MS = 142_000;

/** The end of the open world: what the player has done, who made it, and a word of thanks. */
export class CreditsScene extends Phaser.Scene {
  private column!: Phaser.GameObjects.Container;
  /**
   * While the column is written, the y at which the next line goes; afterwards, how far above the
   * screen's top the column has to rise.
   */
  private height = 0;
  private skipButton!: Phaser.GameObjects.Text;
  private dialog: ConfirmDialog | undefined;
  private hasEnded = false;

  constructor() {
    super(SCENE_KEYS.CREDITS);
  }

  create(): void {
    // Phaser keeps the scene object between visits, so what the last visit left has to be reset
    // here.
    this.hasEnded = false;
    this.dialog = undefined;
    this.cameras.main.setBackgroundColor(0x000000);
    // The column begins just below the screen's lower edge.
    this.column = this.add.container(0, HEIGHT).setDepth(10);
    this.addMist();
    this.height = 20;
    for (const section of tellCredits(gameState.progressState)) this.write(section);
    // Extra way to go, so the last line is well above the screen when the roll is over.
    this.height += 0.3 * HEIGHT;
    this.skipButton = addSkipButton(this, `${translate("buttons.skip")} ▸`, () => this.askToSkip());

    const onSongEnd = ({ key }: { key: string }) => {
      // The bus reports the end of other tracks too; only this song ends the credits.
      if (key === "bgm_credits") this.end();
    };
    eventBus.on("audio:bgmEnd", onSongEnd);
    this.events.once(SCENE_ENDING, () => {
      // The bus is shared beyond this scene. A listener left on it would call end() on a scene
      // that is gone.
      eventBus.off("audio:bgmEnd", onSongEnd);
      audioSystem.stopBGM(false);
    });
    this.cameras.main.fadeIn(1000);
    this.cameras.main.once(Phaser.Cameras.Scene2D.Events.FADE_IN_COMPLETE, () => this.roll());
  }

  /** The lines fade out before they reach the skip button. */
  private addMist(): void {
    const [dark, clear] = [tintOf(0x000000, 1), tintOf(0x000000, 0)];
    const end = GameConfig.SAFE_AREA.TOP + 44;
    const mist = new ShapeLayer(this, 20);
    // Solid black down to 44 px below the safe area's top, then 50 px in which it thins out to
    // nothing.
    mist.shade(0, 0, WIDTH, end, dark);
    mist.shade(0, end, WIDTH, 50, dark, clear);
  }

  private write({ title, titleColor, lines }: CreditsSection): void {
    const isFirst = this.column.length === 0;
    const add = (text: string, gap: number, style: LabelStyle) => {
      const label = addLabel(this, WIDTH / 2, this.height, text, {
        align: "center",
        lineSpacing: 4,
        ...style,
      });
      // Fitted before its height is read: displayHeight then includes any shrinking, and the next
      // line follows without a hole.
      this.column.add(fitText(label, ROOM).setOrigin(0.5, 0));
      this.height += label.displayHeight + gap;
    };
    if (titleColor) {
      // The first chapter needs no wide gap above it: its title stands at 20 + 20 = 40 px, while
      // later chapters keep 45 px from what is before them.
      this.height += isFirst ? 20 : 45;
      add(title, 16, { size: "XL", bold: true, color: titleColor });
    } else {
      this.height += 30;
      add(title, 10, { size: "MD_LG", bold: true, color: "#C084FC" });
    }
    for (const line of lines) {
      // An empty line adds 16 px and no label.
      if (line) add(line, 8, { size: "BASE", color: "#E0D0B0", wordWrap: wrapAt(ROOM) });
      else this.height += 16;
    }
  }

  private roll(): void {
    audioSystem.setScene(this).playBGM("bgm_credits");
    // The time is fixed and the way isn't: more text makes the column roll faster, so it still
    // keeps pace with the song.
    this.tweens.add({
      targets: this.column,
      y: -this.height,
      duration: ROLL_MS,
      onComplete: () => this.end(),
    });
  }

  private askToSkip(): void {
    // The skip button may be pressed again while its question is open, or while it fades out after
    // the end.
    if (this.hasEnded || this.dialog?.opened) return;
    this.dialog = new ConfirmDialog(this, {
      message: translate("story.skipConfirm"),
      confirmText: translate("buttons.confirm"),
      cancelText: translate("buttons.cancel"),
      onConfirm: () => {
        audioSystem.stopBGM();
        // The delay holds the ending back for 600 ms while the column fades.
        this.end(600);
      },
    }).openOnce();
  }

  /** Whatever comes first ends it: the song, the last line, or the player. */
  private end(delay = 0): void {
    if (this.hasEnded) return;
    this.hasEnded = true;
    // The question may still be open when the song or the last line ends the credits; there is
    // nothing left to skip then.
    this.dialog?.close();
    // Only alpha changes here. The column goes on rolling while it fades, and when its tween calls
    // end() later, the guard above stops it.
    this.tweens.add({ targets: [this.column, this.skipButton], alpha: 0, duration: 800 });
    const write = (y: number, key: string, style: LabelStyle) =>
      addLabel(this, 0, y, getDataText("credits", "ending", key), style);
    const button = new Button(this, {
      x: 0,
      y: 130,
      width: 170,
      height: 48,
      text: translate("result.returnToLobby"),
      onClick: () => this.leave(),
    });
    const ending = this.add
      .container(WIDTH / 2, HEIGHT / 2, [
        write(-80, "thanks", { size: "LG", color: "#E0D0B0" }),
        addLabel(this, 0, -40, "───────", { size: "SM", color: "#555555" }),
        write(10, "title", { size: "XXL", bold: true, color: "#FFD700" }),
        write(55, "subtitle", { size: "BASE", color: "#AAAAAA" }),
        button.container,
      ])
      .setDepth(50)
      .setAlpha(0);
    this.tweens.add({ targets: ending, alpha: 1, delay, duration: 1500, ease: "Cubic.easeOut" });
  }

  private leave(): void {
    // Without input the button can't be pressed a second time during the fade.
    this.input.enabled = false;
    audioSystem.stopBGM();
    this.cameras.main.fadeOut(400, 0, 0, 0);
    this.cameras.main.once(Phaser.Cameras.Scene2D.Events.FADE_OUT_COMPLETE, () => {
      // The reset and the change of scene wait until the screen is black.
      gameState.resetBattle();
      openLobby(this);
    });
  }
}
