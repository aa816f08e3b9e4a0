import Phaser from "phaser";
import type { BattleScene } from "../battle/battle-scene";
import { LAYER } from "../combat/layers";
import { boxAbout, HERO, takePlace } from "../combat/words/places";
import { type EventArgs, eventBus } from "../core/bus/event-bus";
import { GameEvents } from "../core/bus/game-events";
import { GameConfig } from "../core/config";
import { translate } from "../core/locale";
import { readingMs } from "../core/reading-time";
import { inOwnFrame } from "../core/screen/own-frame";
import { colorToHex, UI_COLORS } from "../core/screen/theme";
import { hapticService } from "../platform/haptic-service";
import { addFieldShape } from "../ui/field-shapes";
import { fitText } from "../ui/fit-text";
import { addLabel, outline } from "../ui/label";
import { frame } from "../ui/shapes";
import { wrapAt } from "../ui/wrap-text";
import type { BossId } from "./boss-types";
import { pictureOf } from "./painted-figure";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
const ENTRANCE_DURATION = 2500;
const FLASH_COUNT = 4;
const DARK = 0.85;
const QUOTE_LINES = 3;
const QUOTE_AFTER_MS = 600;
const LEAVING = { alpha: 0, duration: 300, ease: "Cubic.easeOut" };
/** Its eyes burn above the words. */
const LOOMING = { Y: 242, SIDE: 360, GLOW: 520 };

/** The card with which a boss comes: the warning, the name, and a word about who this was. */
export class BossEntranceUI {
  private card: Phaser.GameObjects.Container | undefined;
  /** It may take longer to be read than the card stands. */
  private quote: Phaser.GameObjects.Text | undefined;
  private timer: Phaser.Time.TimerEvent | undefined;
  private isComing = false;

  constructor(private readonly scene: BattleScene) {
    eventBus.on(GameEvents.BOSS_ENTRANCE, this.onEntrance);
  }

  get isShowing(): boolean {
    return this.isComing || this.card !== undefined;
  }

  /** A choice or a pause comes before it, and news before the word about who this was. */
  setVisible(isVisible: boolean): void {
    const { card, quote, scene } = this;
    card?.setVisible(isVisible);
    if (!quote) return;
    const { x, y, width, height } = quote;
    quote.setVisible(isVisible && !scene.words.isToldAt(x, y, width, height));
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

  /** Its own body as a black shape with burning eyes, behind all words. */
  private addLooming(id: BossId): Phaser.GameObjects.Container {
    const { scene } = this;
    const layers = ["body", "eyes"].map((layer) => `${pictureOf(id)}_${layer}`);
    const looming = scene.add.container(WIDTH / 2, LOOMING.Y);
    if (!layers.every((key) => scene.textures.exists(key))) return looming;
    const [body, eyes] = layers.map((key) =>
      scene.add.image(0, 0, key).setDisplaySize(LOOMING.SIDE, LOOMING.SIDE),
    ) as [Phaser.GameObjects.Image, Phaser.GameObjects.Image];
    body.setTint(0x120008).setTintMode(Phaser.TintModes.FILL);
    eyes.setTint(0xff8a70);
    return looming.add([addFieldShape(scene, "glow", 0, 0, LOOMING.GLOW, 0xff3322, 0.5), body, eyes]);
  }

  private show({ id, title, name, quote }: EventArgs<"boss:entrance">[0]): void {
    const { scene } = this;
    const middle = WIDTH / 2;
    const veil = addFieldShape(scene, "pixel", middle, HEIGHT / 2, WIDTH + 40, 0x220000, DARK, HEIGHT + 40);
    const label = (y: number, text: string, style: Parameters<typeof addLabel>[4]) =>
      fitText(addLabel(scene, middle, HEIGHT / 2 + y, text, style), WIDTH - 40);
    const gold = colorToHex(UI_COLORS.THEME.GOLD);
    const red = { color: "#FF4444", ...outline(3) };
    const warning = label(-120, translate("boss.incoming"), { size: "LG", bold: true, ...red });
    const titleLabel = label(-60, title, { size: "XXL", bold: true, color: gold, ...outline(4) });
    const nameLabel = label(-20, name, { size: "MD_LG", color: "#FF6666", ...outline(2) });
    const quoteLabel = addLabel(scene, middle, HEIGHT / 2 + 40, quote && `"${quote}"`, {
      size: "BASE",
      color: "#CCCCCC",
      fontStyle: "italic",
      align: "center",
      lineSpacing: 4,
      maxLines: QUOTE_LINES,
      wordWrap: wrapAt(0.85 * WIDTH),
      ...outline(2),
    });

    const looming = this.addLooming(id);
    const card = scene.add.container(0, 0, [veil, looming, warning, titleLabel, nameLabel, quoteLabel]);
    this.card = card.setDepth(LAYER.BOSS_CARD).setAlpha(0);
    this.quote = quoteLabel.once(Phaser.GameObjects.Events.DESTROY, () => {
      this.quote = undefined;
    });
    scene.shakeView(500, 0.01);
    hapticService.trigger("heavy");

    const play = (targets: object, config: object) => scene.worldTweens.add({ targets, ...config });
    play(card, { alpha: 1, duration: 200, ease: "Cubic.easeOut", onComplete: () => this.flash(card, veil) });
    play(warning, { alpha: 0.5, scale: 1.1, duration: 200, yoyo: true, repeat: 2 * FLASH_COUNT });
    const titleScale = titleLabel.scale;
    play(titleLabel.setAlpha(0).setScale(0.5 * titleScale), {
      alpha: 1,
      scale: titleScale,
      delay: 200,
      duration: 400,
      ease: "Back.easeOut",
    });
    play(nameLabel.setAlpha(0), { alpha: 1, delay: 400, duration: 300 });
    play(quoteLabel.setAlpha(0), { alpha: 1, delay: QUOTE_AFTER_MS, duration: 300 });
    const rest = QUOTE_AFTER_MS + readingMs(quote) - ENTRANCE_DURATION;
    this.timer = scene.time.delayedCall(ENTRANCE_DURATION, () => {
      if (rest > 0) this.keepQuote(quoteLabel, rest);
      this.close(card);
    });
  }

  private flash(card: Phaser.GameObjects.Container, veil: Phaser.GameObjects.Image): void {
    const { worldTweens, add } = this.scene;
    const border = add.graphics();
    frame(border, 10, 10, WIDTH - 20, HEIGHT - 20, 0, 4, 0xff4444);
    card.add(border);
    const beat = { yoyo: true, repeat: FLASH_COUNT };
    worldTweens.add({ targets: veil, alpha: 0.6, duration: 150, ...beat });
    worldTweens.add({
      targets: border,
      alpha: 0.3,
      duration: 200,
      ...beat,
      onComplete: () => border.destroy(),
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

  /** A long word about who this was stays over the fight until it could be read, and lets the hero be seen. */
  private keepQuote(quote: Phaser.GameObjects.Text, delay: number): void {
    const { worldTweens, add } = this.scene;
    const { x, width, height } = quote;
    const y = HERO.bottom + 8 + height / 2;
    this.card?.remove(quote);
    add.existing(quote.setDepth(LAYER.BOSS_CARD));
    const leavePlace = takePlace(boxAbout(x, y, width, height));
    quote.once(Phaser.GameObjects.Events.DESTROY, leavePlace);
    worldTweens.add({ targets: quote, y, duration: LEAVING.duration, ease: LEAVING.ease });
    worldTweens.add({ targets: quote, ...LEAVING, delay, onComplete: () => this.removeQuote() });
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
