import Phaser from "phaser";
import type { BattleScene } from "../battle/battle-scene";
import { hudRows, LAYER } from "../combat/layers";
import { type Box, boxAbout, takePlace, talkPlace } from "../combat/words/places";
import { type EventArgs, eventBus } from "../core/bus/event-bus";
import { GameEvents } from "../core/bus/game-events";
import { GameConfig } from "../core/config";
import { translate } from "../core/locale";
import { readingMs } from "../core/reading-time";
import { inOwnFrame } from "../core/screen/own-frame";
import { colorToHex, UI_COLORS } from "../core/screen/theme";
import { quoted } from "../immortals/immortal-words";
import { hapticService } from "../platform/haptic-service";
import { addFieldShape } from "../ui/field-shapes";
import { fitText } from "../ui/fit-text";
import { addLabel, outline } from "../ui/label";
import { RoundedRectTextureCache } from "../ui/rounded-rect-texture-cache";
import { frame } from "../ui/shapes";
import { wrapAt } from "../ui/wrap-text";
import type { BossId } from "./boss-types";
import { pictureOf } from "./painted-figure";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
/**
 * From where the immortal speaks to the foot of the boss's bar, which nobody reads before the boss is there: the whole
 * field stays in sight, since the fight has never stopped.
 */
const bandPlace = (): Box => ({ left: 0, right: WIDTH, top: talkPlace().top, bottom: hudRows().panel + 21 });
const BAND = { FIGURE_X: 50, TEXT_LEFT: 102, TEXT_RIGHT: WIDTH - 12 };
const TEXT_X = (BAND.TEXT_LEFT + BAND.TEXT_RIGHT) / 2;
const TEXT_WIDTH = BAND.TEXT_RIGHT - BAND.TEXT_LEFT;
const ENTRANCE_DURATION = 2500;
const FLASH_COUNT = 4;
const FLASH_MS = 150;
const DARK = 0.7;
/** Once the name has been read, whoever is behind it shows through. */
const CLEAR = 0.4;
/** It has a ground of its own, and a moment to sink in. */
const QUOTE = { LINES: 3, ROOM: 50, AFTER_MS: 600, SINKS_MS: 1000, EDGE: 8, DARK: 0.75 };
const LEAVING = { alpha: 0, duration: 300, ease: "Cubic.easeOut" };
const FIGURE = { SIDE: 86, GLOW: 150 };

/** The card with which a boss comes: its figure, its name, and a word about who this was. */
export class BossEntranceUI {
  private card: Phaser.GameObjects.Container | undefined;
  /** It may take longer to be read than the card stands. */
  private quote: Phaser.GameObjects.Container | undefined;
  private timer: Phaser.Time.TimerEvent | undefined;
  private isComing = false;

  constructor(private readonly scene: BattleScene) {
    eventBus.on(GameEvents.BOSS_ENTRANCE, this.onEntrance);
  }

  get isShowing(): boolean {
    return this.isComing || this.card !== undefined;
  }

  /** A word about who this was is still being read. */
  get isQuoting(): boolean {
    return this.quote !== undefined;
  }

  /** A choice or a pause comes before it; news, and the boss itself, before the word about who this was. */
  setVisible(isVisible: boolean): void {
    const { card, quote, scene } = this;
    card?.setVisible(isVisible);
    if (!quote) return;
    const { x, y, displayWidth, displayHeight } = quote;
    const { words } = scene;
    const isFree = !words.isWritten(x, y, displayWidth, displayHeight);
    quote.setVisible(isVisible && isFree && !words.isOnBoss(boxAbout(x, y, displayWidth, displayHeight)));
  }

  /** One at a time. */
  private readonly onEntrance = (boss: EventArgs<"boss:entrance">[0]): void => {
    if (this.isShowing) return;
    this.isComing = true;
    inOwnFrame(this.scene, () => {
      this.isComing = false;
      this.show(boss);
    });
  };

  /** As it will stand on the field. */
  private addFigure(id: BossId, y: number, height: number): Phaser.GameObjects.Container {
    const { scene } = this;
    const layers = ["body", "eyes"].map((layer) => `${pictureOf(id)}_${layer}`);
    const figure = scene.add.container(BAND.FIGURE_X, y, [
      addFieldShape(scene, "glow", 0, 0, FIGURE.GLOW, 0xff3322, 0.6, height),
    ]);
    // Painted looking to the left, and here it looks at its name.
    for (const key of layers.filter((layer) => scene.textures.exists(layer)))
      figure.add(scene.add.image(0, 0, key).setDisplaySize(FIGURE.SIDE, FIGURE.SIDE).setFlipX(true));
    return figure;
  }

  private show({ id, title, name, quote }: EventArgs<"boss:entrance">[0]): void {
    const { scene } = this;
    const band = bandPlace();
    const { top, bottom } = band;
    const middle = (top + bottom) / 2;
    const ground = addFieldShape(scene, "pixel", WIDTH / 2, middle, WIDTH, 0x220000, DARK, bottom - top);
    const edges = [top, bottom].map((y) =>
      addFieldShape(scene, "pixel", WIDTH / 2, y, WIDTH, 0xff4444, 0.9, 2),
    );
    const label = (y: number, text: string, style: Parameters<typeof addLabel>[4]) =>
      fitText(addLabel(scene, TEXT_X, top + y, text, style), TEXT_WIDTH);
    const gold = colorToHex(UI_COLORS.THEME.GOLD);
    const small = { size: "SM", bold: true, color: "#FF5544", ...outline(3) } as const;
    const warning = fitText(
      addLabel(scene, BAND.FIGURE_X, bottom - 9, translate("boss.incoming"), small),
      2 * BAND.FIGURE_X - 16,
    );
    const titleLabel = label(12, title, { size: "LG", bold: true, color: gold, ...outline(4) });
    const nameLabel = label(29, name, { size: "SM", bold: true, color: "#FF7766", ...outline(2) });
    const quoteLabel = addLabel(scene, 0, 0, quote && quoted(quote), {
      size: "SM",
      color: "#FFFFFF",
      fontStyle: "italic",
      align: "center",
      maxLines: QUOTE.LINES,
      wordWrap: wrapAt(TEXT_WIDTH),
      ...outline(2),
    });
    const [width, height] = [quoteLabel.width + 2 * QUOTE.EDGE, quoteLabel.height + QUOTE.EDGE];
    const quoteGround = RoundedRectTextureCache(
      scene,
      width,
      height,
      QUOTE.EDGE,
      0x110000,
      quote ? QUOTE.DARK : 0,
    );
    const quoteBox = scene.add
      .container(TEXT_X, bottom - QUOTE.ROOM / 2, [quoteGround.setOrigin(0.5), quoteLabel])
      .setSize(width, height)
      .setScale(Math.min(1, QUOTE.ROOM / height));
    const border = scene.add.graphics();
    frame(border, 10, 10, WIDTH - 20, HEIGHT - 20, 0, 4, 0xff4444);

    const card = scene.add.container(0, 0, [
      ground,
      ...edges,
      this.addFigure(id, middle, bottom - top),
      border,
      warning,
      titleLabel,
      nameLabel,
      quoteBox,
    ]);
    this.card = card.setDepth(LAYER.BOSS_CARD).setAlpha(0);
    card.once(Phaser.GameObjects.Events.DESTROY, takePlace(band));
    this.quote = quoteBox.once(Phaser.GameObjects.Events.DESTROY, () => {
      this.quote = undefined;
    });
    scene.shakeView(500, 0.01);
    hapticService.trigger("heavy");

    const play = (targets: object, config: object) => scene.worldTweens.add({ targets, ...config });
    play(card, { alpha: 1, duration: 200, ease: "Cubic.easeOut" });
    scene.worldTweens.chain({
      targets: ground,
      tweens: [
        { alpha: CLEAR, delay: 200, duration: FLASH_MS, yoyo: true, repeat: FLASH_COUNT },
        { alpha: CLEAR, duration: 300 },
      ],
    });
    play(border, { alpha: 0.3, delay: 200, duration: 200, yoyo: true, repeat: FLASH_COUNT });
    play(warning, {
      alpha: 0.5,
      scale: 1.1 * warning.scale,
      duration: 200,
      yoyo: true,
      repeat: 2 * FLASH_COUNT,
    });
    const titleScale = titleLabel.scale;
    play(titleLabel.setAlpha(0).setScale(0.5 * titleScale), {
      alpha: 1,
      scale: titleScale,
      delay: 200,
      duration: 400,
      ease: "Back.easeOut",
    });
    play(nameLabel.setAlpha(0), { alpha: 1, delay: 400, duration: 300 });
    play(quoteBox.setAlpha(0), { alpha: 1, delay: QUOTE.AFTER_MS, duration: 300 });
    const rest = QUOTE.AFTER_MS + readingMs(quote) + QUOTE.SINKS_MS - ENTRANCE_DURATION;
    this.timer = scene.time.delayedCall(ENTRANCE_DURATION, () => {
      if (rest > 0) this.keepQuote(quoteBox, rest);
      this.close(card);
    });
  }

  private close(card: Phaser.GameObjects.Container): void {
    this.scene.worldTweens.add({
      targets: card,
      ...LEAVING,
      onComplete: () => {
        this.removeCard();
        eventBus.emit(GameEvents.BOSS_ENTRANCE_COMPLETE);
      },
    });
  }

  /** A long word about who this was stays until it could be read, where others speak. */
  private keepQuote(quote: Phaser.GameObjects.Container, delay: number): void {
    const [width, height] = [quote.displayWidth, quote.displayHeight];
    const [x, y] = [WIDTH / 2, talkPlace().top + height / 2];
    this.card?.remove(quote);
    this.scene.add.existing(quote.setDepth(LAYER.BOSS_CARD));
    const leavePlace = takePlace(boxAbout(x, y, width, height));
    quote.once(Phaser.GameObjects.Events.DESTROY, leavePlace);
    // It goes with the card and comes again: on its way it would cross the name.
    this.scene.worldTweens.chain({
      targets: quote,
      tweens: [
        LEAVING,
        { x, y, duration: 1 },
        { alpha: 1, duration: LEAVING.duration },
        { ...LEAVING, delay },
      ],
      onComplete: () => this.removeQuote(),
    });
  }

  private removeQuote(): void {
    this.quote?.destroy();
  }

  private removeCard(): void {
    const { card, scene } = this;
    if (!card) return;
    scene.worldTweens.killTweensOf([card, ...card.list]);
    card.destroy();
    this.card = undefined;
  }

  destroy(): void {
    eventBus.off(GameEvents.BOSS_ENTRANCE, this.onEntrance);
    this.timer?.remove();
    this.removeCard();
    this.removeQuote();
  }
}
