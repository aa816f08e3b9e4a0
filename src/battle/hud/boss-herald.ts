import type Phaser from "phaser";
import type { BossConfig } from "../../bosses/boss-types";
import { pictureOf } from "../../bosses/painted-figure";
import { hudRows, LAYER } from "../../combat/layers";
import { HERO, isOn, SPEECH } from "../../combat/words/places";
import { GameConfig } from "../../core/config";
import { COMBO_BOX } from "../../effects/combo-counter";
import { addFieldShape } from "../../ui/field-shapes";
import type { BattleScene } from "../battle-scene";

const WIDTH = GameConfig.GAME_WIDTH;
export const BOSS_ARROW = "bossPointer";
const RED = 0xff3333;
/** A sign, not a foe: the face is small, and the arrow as large as the face. */
const RADIUS = 18;
const ARROW = { AT: RADIUS + 13, SCALE: 2 };
const MARGIN = ARROW.AT + 24;
const WAVE = { MS: 900, REACH: 50 };
/** So near to the middle the boss changes sides without its sign. */
const SWAY = 30;

/** As near to a height as the bars, the combo count and the thumb let something stand that reaches so far. */
export function freeHeight(x: number, y: number, reach: number): number {
  const free = Math.min(Math.max(y, hudRows().fieldTop + reach), SPEECH.TOP - reach);
  return isOn(COMBO_BOX, x, free, 2 * reach, 2 * reach) ? COMBO_BOX.bottom + reach : free;
}

/** A sign with the face of a boss that is on its way: nobody looks for it in vain. */
export class BossHerald {
  private readonly root: Phaser.GameObjects.Container;
  private readonly wave: Phaser.GameObjects.Image;
  private readonly arrow: Phaser.GameObjects.Image;

  constructor(
    private readonly scene: BattleScene,
    { id }: BossConfig,
  ) {
    this.wave = addFieldShape(scene, "ring", 0, 0, 2 * RADIUS, RED);
    this.arrow = scene.add.image(0, 0, BOSS_ARROW).setScale(ARROW.SCALE);
    const face = ["body", "eyes"]
      .map((layer) => `${pictureOf(id)}_${layer}`)
      .filter((key) => scene.textures.exists(key))
      .map((key) => scene.add.image(0, 0, key).setDisplaySize(1.7 * RADIUS, 1.7 * RADIUS));
    this.root = scene.add
      .container(0, 0, [
        addFieldShape(scene, "glow", 0, 0, 110, RED, 0.7),
        this.wave,
        addFieldShape(scene, "disc", 0, 0, 2 * RADIUS, 0x1a0508, 0.9),
        ...face,
        addFieldShape(scene, "ring", 0, 0, 2 * RADIUS, RED),
        this.arrow,
      ])
      .setDepth(LAYER.BOSS_POINTER);
  }

  /** At the side of the screen, as near to (x, y) as the rest of the display allows. */
  point(x: number, y: number, angle: number): void {
    const { root, wave, arrow, scene } = this;
    const { x: atX, y: atY } = this.findPlace(x, y);
    root.setVisible(true).setPosition(atX, atY);
    arrow.setPosition(Math.cos(angle) * ARROW.AT, Math.sin(angle) * ARROW.AT).setRotation(angle);
    const share = (scene.clock.playTime % WAVE.MS) / WAVE.MS;
    wave.setDisplaySize(2 * RADIUS + share * WAVE.REACH, 2 * RADIUS + share * WAVE.REACH).setAlpha(1 - share);
  }

  /** Between the bars and the thumb. Where it would hide news it stands at the hero's height. */
  private findPlace(x: number, y: number): { x: number; y: number } {
    const { words } = this.scene;
    const isRight = (Math.abs(x - WIDTH / 2) < SWAY ? this.root.x : x) > WIDTH / 2;
    const atX = isRight ? WIDTH - MARGIN : MARGIN;
    const atY = freeHeight(atX, y, MARGIN);
    if (words.isFree(atX, atY, 2 * MARGIN, 2 * MARGIN)) return { x: atX, y: atY };
    return { x: atX, y: freeHeight(atX, (HERO.top + HERO.bottom) / 2, MARGIN) };
  }

  hide(): void {
    this.root.setVisible(false);
  }

  destroy(): void {
    this.root.destroy();
  }
}
