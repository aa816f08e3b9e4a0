import Phaser from "phaser";
import { SFX_ASSETS } from "../core/audio/audio-assets";
import { GameConfig } from "../core/config";
import { translate } from "../core/locale";
import { GameLogger } from "../core/logger";
import { density, setTextureScale } from "../core/screen/density";
import { SCENE_KEYS } from "../core/screen/scene-keys";
import { buildTextStyle, colorToHex, FONT_SIZES, UI_COLORS } from "../core/screen/theme";
import { gameManager } from "../core/state/game-manager";
import { after } from "../core/time";
import { inventorySystem } from "../items/inventory-system";
import { PET_IDS } from "../pets/pet-catalogue";
import { iconManager } from "../ui/icons/icon-manager";
import { hideLoadingOverlay, loadingText, showLoadingProgress } from "./loading-overlay";
import { ENEMY_IDS, PICTURES } from "./preload-assets";
import { addNightSky } from "./title-backdrop";

const log = GameLogger.create("PreloadScene");

const BAR = { WIDTH: 200, HEIGHT: 8, COLOR: 0x333333 };
/** The full bar stays long enough to be seen. */
const LAST_LOOK_MS = 500;

/** Loads every picture and sound that the game needs from the start. A missing file never stops it. */
export class PreloadScene extends Phaser.Scene {
  constructor() {
    super(SCENE_KEYS.PRELOAD);
  }

  preload(): void {
    addNightSky(this);
    this.showProgress();
    this.queueFiles();
    this.load.once(Phaser.Loader.Events.COMPLETE, () => {
      hideLoadingOverlay();
      this.finishPictures();
      this.reportMissing();
    });
  }

  create(): void {
    log.info("載入完成");
    iconManager.preloadAll(this);
    inventorySystem.ensureBaseRecipesUnlocked(gameManager.playerData.clearedRealms);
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
      fontStyle: "bold",
    });
    const hintStyle = buildTextStyle({
      fontSize: FONT_SIZES.BASE,
      color: colorToHex(UI_COLORS.TEXT.HINT),
    });
    this.add.text(x, y - 60, translate("game.title"), titleStyle).setOrigin(0.5);
    this.add.rectangle(x - BAR.WIDTH / 2, y, BAR.WIDTH, BAR.HEIGHT, BAR.COLOR).setOrigin(0);
    const fill = this.add
      .rectangle(x - BAR.WIDTH / 2, y, BAR.WIDTH, BAR.HEIGHT, UI_COLORS.THEME.PURPLE)
      .setOrigin(0)
      .setScale(0, 1);
    const text = this.add.text(x, y + 30, loadingText(0), hintStyle).setOrigin(0.5);

    this.load.on(Phaser.Loader.Events.PROGRESS, (progress: number) => {
      fill.setScale(progress, 1);
      text.setText(loadingText(progress));
      showLoadingProgress(progress);
    });
  }

  /** Music isn't among them: decoding it takes longer than everything else, and the title needn't wait for it. */
  private queueFiles(): void {
    const scale = density();
    for (const { key, path, side } of PICTURES)
      this.load.svg(key, path, side ? { width: side * scale, height: side * scale } : { scale });
    for (const { key, path } of SFX_ASSETS) this.load.audio(key, path);
    log.info(`已排入 ${PICTURES.length} 張圖片、${SFX_ASSETS.length} 個音檔`);
  }

  /** The pictures were painted for this screen's density: their images keep the logical size. */
  private finishPictures(): void {
    for (const { key } of PICTURES)
      if (this.textures.exists(key)) setTextureScale(this.textures.get(key), density());
  }

  private reportMissing(): void {
    const report = (what: string, missing: readonly string[]) => {
      if (missing.length > 0) log.warn(`${missing.length} ${what}: ${missing.join(", ")}`);
    };
    report(
      "個音檔載入失敗",
      SFX_ASSETS.map(({ key }) => key).filter((key) => !this.cache.audio.exists(key)),
    );
    report(
      "個敵人沒有圖片",
      ENEMY_IDS.filter((id) => !this.textures.exists(`enemy_${id}`)),
    );
    report(
      "隻靈寵沒有圖片",
      PET_IDS.filter((id) => !this.textures.exists(`pet_${id}`)),
    );
  }
}
