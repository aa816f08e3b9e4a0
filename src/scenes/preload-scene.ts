/*
 * Fetches the title's pictures while a bar shows how far they are, then moves on to the title
 * after a short pause. Phaser calls `preload`, runs the loader and calls `create` when it is done.
 * Progress goes both to the bar in the scene and to the page's own layer above it, which fades
 * once loading is complete. Shaders and sound effects are begun in `create`, but nothing waits for
 * them.
 */
import Phaser from "phaser";
import { loadEffects } from "../core/audio/load-effects";
import { GameConfig } from "../core/config";
import { translate } from "../core/locale";
import { GameLogger } from "../core/logger";
import { buildImageShaders } from "../core/screen/image-shaders";
import { SCENE_KEYS } from "../core/screen/scene-keys";
import { buildTextStyle, colorToHex, FONT_SIZES, UI_COLORS } from "../core/screen/theme";
import { gameManager } from "../core/state/game-manager";
import { after } from "../core/time";
import { inventorySystem } from "../items/inventory-system";
import { needPictures } from "../pictures/load-pictures";
import { hideLoadingOverlay, loadingText, shareLoaded, showLoadingProgress } from "./loading-overlay";
import { addNightSky } from "./title-backdrop";

const log = GameLogger.create("PreloadScene");

const BAR = { WIDTH: 200, HEIGHT: 8, COLOR: 0x333333 };
/** The full bar stays long enough to be seen. */
const LAST_LOOK_MS = 500;

/** Loads what the title shows. All else comes while the player looks at it: the start must not grow with the game. */
export class PreloadScene extends Phaser.Scene {
  constructor() {
    super(SCENE_KEYS.PRELOAD);
  }

  preload(): void {
    addNightSky(this);
    // Comes before the loader starts, so that its listener hears the progress from the beginning.
    this.showProgress();
    needPictures(this, "title");
    this.load.once(Phaser.Loader.Events.COMPLETE, hideLoadingOverlay);
  }

  create(): void {
    log.info("載入完成");
    // Neither promise is awaited here, so slow shaders or sounds can't hold the title back.
    void buildImageShaders(this.game);
    void loadEffects(this.game);
    inventorySystem.ensureBaseRecipesUnlocked(gameManager.playerData.clearedRealms);
    // The timer knows nothing of the scene and would fire even after it had been left, hence the
    // question whether it is still active.
    after(LAST_LOOK_MS, () => {
      if (this.scene.isActive()) this.scene.start(SCENE_KEYS.TITLE);
    });
  }

  private showProgress(): void {
    const x = GameConfig.GAME_WIDTH / 2;
    const y = GameConfig.GAME_HEIGHT / 2;
    const titleStyle = buildTextStyle({
      fontSize: FONT_SIZES.XXL,
      color: colorToHex(UI_COLORS.THEME.GOLD),
    });
    const hintStyle = buildTextStyle({
      fontSize: FONT_SIZES.BASE,
      color: colorToHex(UI_COLORS.TEXT.HINT),
    });
    this.add.text(x, y - 60, translate("game.title"), titleStyle).setOrigin(0.5);
    // Images, since the engine would build a shader for rectangles.
    const addBar = (width: number, color: number) =>
      this.add
        .image(x - BAR.WIDTH / 2, y, "__WHITE")
        .setOrigin(0)
        .setDisplaySize(width, BAR.HEIGHT)
        .setTint(color);
    addBar(BAR.WIDTH, BAR.COLOR);
    // Added after the grey bar and therefore drawn over it. It begins with no width and grows to
    // the right from its left edge.
    const fill = addBar(0, UI_COLORS.THEME.PURPLE);
    const text = this.add.text(x, y + 30, "", hintStyle).setOrigin(0.5);
    // Bar, text and page layer get the same share, so nothing jumps when the layer fades and
    // uncovers the scene.
    const show = (share: number): void => {
      fill.setDisplaySize(share * BAR.WIDTH, BAR.HEIGHT);
      text.setText(loadingText(share));
      showLoadingProgress(share);
    };
    // The bar begins at what the page had already fetched, not at zero. If that was 0.4, half of
    // the pictures bring it to 0.7 and the fill to 140 of 200.
    show(shareLoaded(0));
    this.load.on(Phaser.Loader.Events.PROGRESS, (progress: number) => show(shareLoaded(progress)));
  }
}
