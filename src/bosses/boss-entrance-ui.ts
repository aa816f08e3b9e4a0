import Phaser from "phaser";
import type { BattleScene } from "../battle/battle-scene";
import { hudRows, LAYER } from "../combat/layers";
import { boxAbout, takePlace } from "../combat/words/places";
import { type EventArgs, eventBus } from "../core/bus/event-bus";
import { GameEvents } from "../core/bus/game-events";
import { GameConfig } from "../core/config";
import { translate } from "../core/locale";
import { readingMs } from "../core/reading-time";
import { inOwnFrame } from "../core/screen/own-frame";
import { colorToHex, UI_COLORS } from "../core/screen/theme";
import { gameState } from "../core/state/game-state";
import { quoted } from "../immortals/immortal-words";
import { hapticService } from "../platform/haptic-service";
import { addFieldShape } from "../ui/field-shapes";
import { fitText } from "../ui/fit-text";
import { addLabel, outline } from "../ui/label";
import { onChange } from "../ui/on-change";
import { frame } from "../ui/shapes";
import { wrapAt } from "../ui/wrap-text";
import type { BossId } from "./boss-types";
import { pictureOf } from "./painted-figure";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
/** A band below the boss's bar: around the hero all stays in sight, since the fight has never stopped. */
const BAND = { HEIGHT: 134, FIGURE_X: 64, TEXT_LEFT: 122, TEXT_RIGHT: WIDTH - 12 };
const TEXT_X = (BAND.TEXT_LEFT + BAND.TEXT_RIGHT) / 2;
const TEXT_WIDTH = BAND.TEXT_RIGHT - BAND.TEXT_LEFT;
const ENTRANCE_DURATION = 2500;
const FLASH_COUNT = 4;
const FLASH_MS = 150;
const DARK = 0.85;
/** Once the name has been read, whoever is behind it shows through. */
const CLEAR = 0.4;
const QUOTE_LINES = 3;
const QUOTE_AFTER_MS = 600;
const LEAVING = { alpha: 0, duration: 300, ease: "Cubic.easeOut" };
const FIGURE = { SIDE: 116, GLOW: 190 };

/** From the boss's bar down to where the card ends. */
export const entranceBottom = (): number => hudRows().panel + 24 + BAND.HEIGHT;

/** The card with which a boss comes: its figure, its name, and a word about who this was. */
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

  /** As it will stand on the field. */
  private addFigure(id: BossId, y: number): Phaser.GameObjects.Container {
    const { scene } = this;
    const layers = ["body", "eyes"].map((layer) => `${pictureOf(id)}_${layer}`);
    const figure = scene.add.container(BAND.FIGURE_X, y, [
      addFieldShape(scene, "glow", 0, 0, FIGURE.GLOW, 0xff3322, 0.6, BAND.HEIGHT),
    ]);
    // Painted looking to the left, and here it looks at its name.
    for (const key of layers.filter((layer) => scene.textures.exists(layer)))
      figure.add(scene.add.image(0, 0, key).setDisplaySize(FIGURE.SIDE, FIGURE.SIDE).setFlipX(true));
    return figure;
  }

  private show({ id, title, name, quote }: EventArgs<"boss:entrance">[0]): void {
    const { scene } = this;
    const top = entranceBottom() - BAND.HEIGHT;
    const middle = top + BAND.HEIGHT / 2;
    const ground = addFieldShape(scene, "pixel", WIDTH / 2, middle, WIDTH, 0x220000, DARK, BAND.HEIGHT);
    const edges = [top, top + BAND.HEIGHT].map((y) =>
      addFieldShape(scene, "pixel", WIDTH / 2, y, WIDTH, 0xff4444, 0.9, 2),
    );
    const label = (y: number, text: string, style: Parameters<typeof addLabel>[4]) =>
      fitText(addLabel(scene, TEXT_X, top + y, text, style), TEXT_WIDTH);
    const gold = colorToHex(UI_COLORS.THEME.GOLD);
    const small = { size: "SM", bold: true, ...outline(3) } as const;
    const warning = label(16, translate("boss.incoming"), { ...small, color: "#FF5544" });
    const timeLabel = label(16, this.timeLeft(), { ...small, color: "#FFAA44" });
    warning.setX(BAND.TEXT_LEFT + warning.width / 2);
    timeLabel.setOrigin(1, 0.5).setX(BAND.TEXT_RIGHT);
    const titleLabel = label(40, title, { size: "XL", bold: true, color: gold, ...outline(4) });
    const nameLabel = label(64, name, { size: "MD", bold: true, color: "#FF7766", ...outline(2) });
    const quoteLabel = addLabel(scene, TEXT_X, top + 102, quote && quoted(quote), {
      size: "SM",
      color: "#DDDDDD",
      fontStyle: "italic",
      align: "center",
      lineSpacing: 2,
      maxLines: QUOTE_LINES,
      wordWrap: wrapAt(TEXT_WIDTH),
      ...outline(2),
    });
    const border = scene.add.graphics();
    frame(border, 10, 10, WIDTH - 20, HEIGHT - 20, 0, 4, 0xff4444);

    const card = scene.add.container(0, 0, [
      ground,
      ...edges,
      this.addFigure(id, middle),
      border,
      warning,
      titleLabel,
      nameLabel,
      quoteLabel,
      timeLabel,
    ]);
    this.card = card.setDepth(LAYER.BOSS_CARD).setAlpha(0);
    this.quote = quoteLabel.once(Phaser.GameObjects.Events.DESTROY, () => {
      this.quote = undefined;
    });
    scene.shakeView(500, 0.01);
    hapticService.trigger("heavy");

    const play = (targets: object, config: object) => scene.worldTweens.add({ targets, ...config });
    play(card, { alpha: 1, duration: 200, ease: "Cubic.easeOut" });
    scene.worldTweens.chain({
      targets: ground,
      tweens: [
        { alpha: 0.6, delay: 200, duration: FLASH_MS, yoyo: true, repeat: FLASH_COUNT },
        { alpha: CLEAR, duration: 300 },
      ],
    });
    play(border, { alpha: 0.3, delay: 200, duration: 200, yoyo: true, repeat: FLASH_COUNT });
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
    const writeTime = onChange((time: string) => timeLabel.setText(time));
    play(timeLabel, { alpha: 1, duration: ENTRANCE_DURATION, onUpdate: () => writeTime(this.timeLeft()) });
    const rest = QUOTE_AFTER_MS + readingMs(quote) - ENTRANCE_DURATION;
    this.timer = scene.time.delayedCall(ENTRANCE_DURATION, () => {
      if (rest > 0) this.keepQuote(quoteLabel, rest);
      this.close(card);
    });
  }

  /** From now on the battle's clock counts down. */
  private timeLeft(): string {
    const { timeLimit } = GameConfig.REALMS[this.scene.currentRealm];
    const battle = gameState.battleState;
    if (timeLimit === undefined || !battle) return "";
    const seconds = Math.ceil(timeLimit - battle.elapsedTime / 1000);
    return translate("realmEventResult.remainingTime", { seconds });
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

  /** A long word about who this was stays over the fight until it could be read. */
  private keepQuote(quote: Phaser.GameObjects.Text, delay: number): void {
    const { x, y, width, height } = quote;
    this.card?.remove(quote);
    this.scene.add.existing(quote.setDepth(LAYER.BOSS_CARD));
    const leavePlace = takePlace(boxAbout(x, y, width, height));
    quote.once(Phaser.GameObjects.Events.DESTROY, leavePlace);
    this.scene.worldTweens.add({ targets: quote, ...LEAVING, delay, onComplete: () => this.removeQuote() });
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
