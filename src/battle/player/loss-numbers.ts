import type Phaser from "phaser";
import type { HpLoss } from "../../combat/battle-events";
import { HARMS } from "../../combat/harms";
import { LAYER } from "../../combat/layers";
import { type Box, HERO, MovingPlace } from "../../combat/words/places";
import { GameConfig } from "../../core/config";
import { getDataText, translate } from "../../core/locale";
import { gameState } from "../../core/state/game-state";
import { GlyphFont } from "../../effects/glyph-font";
import { ShapeLayer } from "../../effects/shape-layer";
import { addLabel, outline } from "../../ui/label";
import type { BattleScene } from "../battle-scene";
import { Downfall } from "./downfall";
import { type Loss, Losses } from "./losses";

const X = GameConfig.GAME_WIDTH / 2;
/** Under the hero's feet, where nothing is announced, said or thought. */
const ROWS = [11, 34];
const PLACE: Box = {
  left: X - 95,
  right: X + 95,
  get top() {
    return HERO.bottom;
  },
  get bottom() {
    return HERO.bottom + 46;
  },
};
/** Over all that fights, with the other numbers. */
const DEPTH = LAYER.STEADY - 3;
const RED = 0xff4a3d;
const SIZE = { LEAST: 20, MORE: 7, HEAVY_SHARE: 0.3 };
const GAP = 5;
const COMES_MS = 160;
const GOES_MS = 300;
/** How much larger a number is as it comes. */
const LEAP = 0.35;

/** What the player knows it by. */
function causeOf({ harm, by }: HpLoss): string {
  const name =
    by && ("attacker" in by ? getDataText("enemies", by.attacker.templateId ?? "", "name") : by.name);
  return name || translate(HARMS[harm].word);
}

const write = (amount: number): string => `−${Math.max(1, Math.round(amount))}`;

/**
 * What the hero has lost, and to what, always in the same place. It never fades for a danger, and no choice of effects
 * hides it.
 */
export class LossNumbers {
  private readonly losses = new Losses();
  private readonly downfall = new Downfall();
  private readonly layer: ShapeLayer;
  private readonly font: GlyphFont;
  private readonly words: readonly Phaser.GameObjects.Text[];
  private readonly place = new MovingPlace();
  /** HP that no blow has taken, in this battle. */
  drained = 0;

  constructor(private readonly scene: BattleScene) {
    this.font = new GlyphFont(scene);
    this.layer = new ShapeLayer(scene, DEPTH);
    this.words = ROWS.map(() =>
      addLabel(scene, X, 0, "", { size: 13, bold: true, color: "#FFD0CA", ...outline(3) })
        .setOrigin(0, 0.5)
        .setDepth(DEPTH)
        .setVisible(false),
    );
  }

  add(loss: HpLoss): void {
    const { playerHp = 0, playerMaxHp = 1 } = gameState.battleState ?? {};
    const { amount, harm, taken } = loss;
    if (!HARMS[harm].isBlow) this.drained += taken;
    const [cause, isDeadly] = [causeOf(loss), playerHp <= 0];
    this.losses.add(cause, amount, playerMaxHp, isDeadly);
    this.downfall.add({ cause, amount, taken, time: this.scene.clock.playTime, isDeadly });
  }

  get isShowing(): boolean {
    return this.losses.rows.some(Boolean);
  }

  /** For whoever has fallen: what it was, and how much that took. */
  get lastBlow(): string | undefined {
    const { worst } = this.downfall;
    return worst && `${worst.cause} ${write(worst.amount)}`;
  }

  /** Whether it was the lack of spirit. */
  get hasRunDry(): boolean {
    return this.downfall.worst?.cause === translate(HARMS.drain.word);
  }

  /** By the player's time. */
  update(elapsedMs: number, isVisible: boolean): void {
    const { layer, losses, words } = this;
    losses.update(elapsedMs);
    layer.clear();
    losses.rows.forEach((loss, row) => {
      words[row]!.setVisible(isVisible && loss?.isExplained === true);
      if (loss && isVisible) this.draw(loss, HERO.bottom + ROWS[row]!, words[row]!);
    });
    if (isVisible && this.isShowing) this.place.take(PLACE);
    else this.place.free();
  }

  private draw(loss: Loss, y: number, word: Phaser.GameObjects.Text): void {
    const { font, layer } = this;
    const leap = 1 + LEAP * Math.max(0, 1 - loss.ageMs / COMES_MS);
    const size = leap * (SIZE.LEAST + SIZE.MORE * Math.min(1, loss.share / SIZE.HEAVY_SHARE));
    const alpha = Math.min(1, loss.leftMs / GOES_MS);
    const number = font.spell(write(loss.amount));
    const width = font.widthOf(number, size);
    if (loss.isExplained && word.text !== loss.cause) word.setText(loss.cause);
    const left = X - (width + (loss.isExplained ? GAP + word.width : 0)) / 2;
    font.write(layer, number, left + width / 2, y, size, RED, alpha);
    word.setPosition(left + width + GAP, y - 1).setAlpha(alpha);
  }

  destroy(): void {
    this.place.free();
    this.layer.destroy();
    for (const word of this.words) word.destroy();
  }
}
