/*
 * Builds the title screen and leads from it into the story or the lobby. `create` puts up the
 * picture, the words and the buttons, and once the logo has faded in it begins to load what lies
 * behind the title. A tap on the start button runs `startGame`, which picks the next scene from
 * the stored record, waits for its files, fades out and changes over. If loading fails, the player
 * stays here and the button can be tapped again.
 */
import Phaser from "phaser";
import { SFX_KEYS } from "../core/audio/audio-assets";
import { audioSystem } from "../core/audio/audio-system";
import { GAME, GameConfig } from "../core/config";
import { translate } from "../core/locale";
import { GameLogger } from "../core/logger";
import { whenArrived } from "../core/screen/await-arrival";
import { openBehindTitle } from "../core/screen/behind-title";
import { SCENE_KEYS } from "../core/screen/scene-keys";
import { buildTextStyle, colorToHex, FONT_SIZES, type TextStyle, UI_COLORS } from "../core/screen/theme";
import { storage } from "../core/storage/storage";
import { after } from "../core/time";
import { loadPictures } from "../pictures/load-pictures";
import { LOBBY_PICTURES } from "../pictures/picture-catalogue";
import { Button } from "../ui/button";
import { outline } from "../ui/label";
import { paintTexture } from "../ui/paint-texture";
import { disc, ring } from "../ui/shapes";
import { LanguageMenu } from "./language-menu";
import { addLegalLinks } from "./legal-links";
import { needFile } from "./needed-file";
import { addTitleBackdrop } from "./title-backdrop";

const log = GameLogger.create("TitleScene");

const { GAME_WIDTH: W, GAME_HEIGHT: H } = GameConfig;
const { THEME, TEXT } = UI_COLORS;
const FADE_MS = 300;
const LOGO_MS = 800;
const SEAL = { KEY: "title_seal", RADIUS: 50, BORDER: 3 };

/** The first screen: who we are, and the way in. */
export class TitleScene extends Phaser.Scene {
  constructor() {
    super(SCENE_KEYS.TITLE);
  }

  create(): void {
    audioSystem.setScene(this).playBGM("bgm_title");
    // `once`, because `create` runs anew on every visit, and lasting listeners would pile up.
    this.events.once(Phaser.Scenes.Events.SHUTDOWN, () => audioSystem.stopBGM(false));

    addTitleBackdrop(this);
    this.addLogo();
    this.addWords();
    this.addStartButton();
    addLegalLinks(this, 0.75 * H);
    new LanguageMenu(this);
    // First the title itself comes up, without a stutter.
    this.time.delayedCall(LOGO_MS, () => {
      void audioSystem.preloadBGM();
      // A failure here is only logged: `startGame` calls `openBehindTitle` again and deals with
      // the outcome itself.
      openBehindTitle(this).catch((error) => log.warn("後續畫面載入失敗", error));
    });
  }

  private addLogo(): void {
    const circle = this.addSeal().setAlpha(0.2);
    const sign = this.addLettering("title_sign", 0, 0, "仙", {
      fontSize: "48px",
      fontStyle: "bold",
      ...outline(4),
    });
    // The fade-in works on the container and the breath on the circle, so no two tweens pull at
    // the same alpha. The two multiply: the circle ends up between 0.2 and 0.4.
    const logo = this.add.container(W / 2, 0.2 * H, [circle, sign]).setAlpha(0);
    this.breathe(circle, 2000, { alpha: 0.4, scale: 1.1 });
    this.tweens.add({ targets: logo, alpha: 1, duration: LOGO_MS, ease: "Power2" });
  }

  private addSeal(): Phaser.GameObjects.Image {
    // 2 * 50 + 3 + 2 = 105 pixels. A border centred on the radius reaches 51.5 from the middle,
    // which leaves a pixel before the edge at 52.5.
    const side = 2 * SEAL.RADIUS + SEAL.BORDER + 2;
    paintTexture(this, SEAL.KEY, side, side, (pen) => {
      disc(pen, side / 2, side / 2, SEAL.RADIUS, THEME.GOLD, 0.2);
      ring(pen, side / 2, side / 2, SEAL.RADIUS, SEAL.BORDER, THEME.GOLD, 0.6);
    });
    return this.add.image(0, 0, SEAL.KEY);
  }

  private addWords(): void {
    const plain = { fontSize: FONT_SIZES.XXL, ...outline(3) };
    const name = this.addLettering("title_name", W / 2, 0.35 * H, translate("game.title"), plain);
    // The alpha is set first, since the tween takes the present value as its lower end.
    this.breathe(name.setAlpha(0.8), 1500, { alpha: 1 });
    this.label(W / 2, 0.45 * H, `${translate("game.subtitle")}\n${translate("game.tagline")}`, {
      fontSize: FONT_SIZES.BASE,
      color: colorToHex(TEXT.SECONDARY),
      align: "center",
      lineSpacing: 8,
    });
    const version = { fontSize: FONT_SIZES.XS, color: colorToHex(TEXT.HINT) };
    // Replaces the centred origin of `label` by the lower right corner, so a longer version grows
    // to the left.
    this.label(W - 10, H - 70, GAME.VERSION, version).setOrigin(1);
  }

  private addStartButton(): void {
    const text = translate("buttons.start");
    const fontSize = Number.parseInt(FONT_SIZES.MD_LG, 10);
    // A label made only to be measured, and gone before the button is built. A text 130 wide keeps
    // the minimum of 200, one of 190 gives 230.
    const measure = this.label(0, 0, text, { fontSize: FONT_SIZES.MD_LG });
    const width = Math.max(200, measure.width + 40);
    measure.destroy();

    const button = new Button(this, {
      text,
      fontSize,
      width,
      height: 50,
      borderWidth: UI_COLORS.BORDER.WIDTH.THICK,
      onClick: () => {
        audioSystem.playSFXIfExists(SFX_KEYS.buttonClick);
        void this.startGame(button);
      },
    });
    // The button answers the finger by its own size, so its breath belongs to a frame around it.
    this.breathe(this.add.container(W / 2, 0.65 * H, button.container), 1000, { scale: 1.02 });
  }

  private async startGame(button: Button): Promise<void> {
    // Only a missing entry leads to the story. Whatever value is stored, the lobby comes next.
    const next = storage.getItem("intro_completed") === null ? SCENE_KEYS.INTRO_STORY : SCENE_KEYS.LOBBY;
    log.info(`開始遊戲: ${next}`);
    // Told by a timer, so that files which are already there don't make the button flicker:
    // `finally` calls the timer off if it hasn't run yet.
    const stopTelling = after(0, () => button.setText(translate("preload.loading")).setEnabled(false));
    try {
      await needFile(() => openBehindTitle(this));
      if (next === SCENE_KEYS.LOBBY) await this.awaitLobbyPictures();
    } catch (error) {
      log.warn("後續畫面載入失敗", error);
      // The `return` still passes through `finally`, so a timer that is left over can't write
      // "loading" over the restored text.
      button.setText(button.config.text).setEnabled(true);
      return;
    } finally {
      stopTelling();
    }
    // From here on nothing may be tapped, or a second start could run into the fade.
    this.input.enabled = false;
    this.cameras.main.fadeOut(FADE_MS);
    this.cameras.main.once(Phaser.Cameras.Scene2D.Events.FADE_OUT_COMPLETE, () => this.scene.start(next));
  }

  /** The lobby itself would wait for them in the dark. */
  private async awaitLobbyPictures(): Promise<void> {
    // All sets begin to load at once. The promises around them have no way to reject, and
    // `whenArrived` also reports after a time limit, as the test with pending pictures shows, so
    // one slow set can't hold the player here.
    const arrivals = LOBBY_PICTURES.map((set) => loadPictures(this.game, set));
    await Promise.all(arrivals.map((arrival) => new Promise<void>((done) => whenArrived(arrival, done))));
  }

  /** Words that are drawn with the same brush as the rest. If their picture hasn't come, they are written. */
  private addLettering(key: string, x: number, y: number, text: string, style: TextStyle) {
    if (this.textures.exists(key)) return this.add.image(x, y, key);
    // Gold stands before the spread, so a colour in `style` would win over it.
    return this.label(x, y, text, { color: colorToHex(THEME.GOLD), ...style });
  }

  private label(x: number, y: number, text: string, style: TextStyle): Phaser.GameObjects.Text {
    return this.add.text(x, y, text, buildTextStyle(style)).setOrigin(0.5);
  }

  /** There and back, for ever. */
  private breathe(target: object, duration: number, to: { alpha?: number; scale?: number }): void {
    // `duration` is one way only: 2000 ms make a breath of four seconds.
    this.tweens.add({ targets: target, ...to, duration, yoyo: true, repeat: -1, ease: "Sine.easeInOut" });
  }
}
