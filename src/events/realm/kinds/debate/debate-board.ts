import Phaser from "phaser";
import type { BattleScene } from "../../../../battle/battle-scene";
import { LAYER } from "../../../../combat/layers";
import { takePlace } from "../../../../combat/words/places";
import { GameConfig } from "../../../../core/config";
import { translate } from "../../../../core/locale";
import { addFieldShape } from "../../../../ui/field-shapes";
import { fitText } from "../../../../ui/fit-text";
import { addLabel, outline } from "../../../../ui/label";
import { onChange } from "../../../../ui/on-change";
import { applyButtonPressFeedback } from "../../../../ui/press";
import { RoundedRectTextureCache, type StretchedBox } from "../../../../ui/rounded-rect-texture-cache";
import { DEBATE_ROUNDS, type Debate, GAUGE_WIDTH } from "./debate-rules";

const GOLD = 0xffd700;
/** Below what the field's edge has to say, and in reach of the thumb that doesn't steer. Whoever speaks makes room. */
const GAUGE = { LEFT: 18, Y: 632, HEIGHT: 24 };
const BUTTON = { X: 345, Y: 632, RADIUS: 32, REACH: 44 };
const PLACE = { left: 0, top: GAUGE.Y - 67, right: GameConfig.GAME_WIDTH, bottom: GAUGE.Y + 40 };
const FLASH_MS = 400;

/** The gauge, the old man who sits on it, and the button that stops the needle. */
export class DebateBoard {
  private readonly root: Phaser.GameObjects.Container;
  private readonly button: Phaser.GameObjects.Container;
  private readonly sweetSpot: Phaser.GameObjects.Image;
  private readonly needle: Phaser.GameObjects.Container;
  private readonly flash: StretchedBox;
  private readonly result: Phaser.GameObjects.Text;
  private readonly writeRound: (round: number) => void;
  private readonly writeTime: (text: string) => void;
  private readonly leavePlace = takePlace(PLACE);
  private flashMs = 0;
  private ageMs = 0;

  constructor(scene: BattleScene, onLock: () => void) {
    const { LEFT, Y, HEIGHT } = GAUGE;
    const right = LEFT + GAUGE_WIDTH;
    const small = { size: 12, bold: true, ...outline(3) } as const;
    const box = (width: number, height: number, color: number, alpha: number) =>
      RoundedRectTextureCache(scene, width, height, 6, color, alpha)
        .setOrigin(0.5)
        .setPosition(LEFT + GAUGE_WIDTH / 2, Y);

    const daoist = scene.add.image(LEFT + 26, Y - 38, "stranger_daoist").setDisplaySize(58, 58);
    const name = addLabel(scene, LEFT + 58, Y - 46, translate("event.debate.daoistName"), {
      ...small,
      color: "#FFD700",
    });
    const round = addLabel(scene, LEFT + 58, Y - 31, "", { ...small, color: "#EEEEEE" });
    const time = addLabel(scene, right, Y - 31, "", { ...small, color: "#FF9999" });
    this.writeRound = onChange((current: number) =>
      round.setText(translate("event.debate.roundCounter", { current, total: DEBATE_ROUNDS.length })),
    );
    this.writeTime = onChange((text: string) => time.setText(text));
    this.sweetSpot = addFieldShape(scene, "pixel", LEFT, Y, 0, GOLD, 0.75, HEIGHT - 4).setOrigin(0, 0.5);
    this.needle = scene.add.container(LEFT, Y, [
      addFieldShape(scene, "pixel", 0, 0, 8, 0x08060f, 0.8, HEIGHT + 10),
      addFieldShape(scene, "pixel", 0, 0, 4, 0xffffff, 1, HEIGHT + 8),
      addFieldShape(scene, "diamond", 0, -HEIGHT / 2 - 5, 13, 0xffffff),
    ]);
    this.flash = box(GAUGE_WIDTH + 10, HEIGHT + 10, 0xffffff, 1).setAlpha(0);
    this.result = addLabel(scene, LEFT + GAUGE_WIDTH / 2, Y + 30, "", {
      size: 16,
      bold: true,
      ...outline(4),
    });
    this.root = scene.add
      .container(0, 0, [
        box(GAUGE_WIDTH + 4, HEIGHT + 4, 0x8888aa, 0.8),
        box(GAUGE_WIDTH, HEIGHT, 0x1b1b2e, 0.95),
        this.sweetSpot,
        this.needle,
        this.flash,
        daoist,
        name.setOrigin(0, 0.5),
        round.setOrigin(0, 0.5),
        time.setOrigin(1, 0.5),
        this.result,
      ])
      .setDepth(LAYER.HUD);
    this.button = this.addButton(scene, onLock);
  }

  /** It lies inside the joystick's ground: a second finger presses it while the first one steers. */
  private addButton(scene: BattleScene, onLock: () => void): Phaser.GameObjects.Container {
    const { X, Y, RADIUS, REACH } = BUTTON;
    const label = addLabel(scene, 0, 0, translate("event.debate.btnLock"), {
      size: 20,
      bold: true,
      color: "#FFFFFF",
      ...outline(3),
    });
    const touch = scene.add
      .zone(0, 0, 2 * REACH, 2 * REACH)
      .setInteractive(new Phaser.Geom.Circle(REACH, REACH, REACH), Phaser.Geom.Circle.Contains)
      // The needle doesn't wait until the finger is lifted.
      .on(Phaser.Input.Events.GAMEOBJECT_POINTER_DOWN, onLock);
    const button = scene.add
      .container(X, Y, [
        addFieldShape(scene, "disc", 0, 0, 2 * RADIUS + 6, 0x08060f, 0.8),
        addFieldShape(scene, "disc", 0, 0, 2 * RADIUS, 0xffaa00),
        addFieldShape(scene, "disc", 0, 0, 2 * RADIUS - 6, GOLD),
        addFieldShape(scene, "disc", 0, 0, 2 * RADIUS - 16, 0xb87400, 0.55),
        fitText(label, 2 * RADIUS - 12),
        touch,
      ])
      .setDepth(LAYER.HUD);
    applyButtonPressFeedback(touch, button, () => false);
    return button;
  }

  update(ms: number, debate: Debate): void {
    const { needle, sweetSpot, isRunning, remainingMs, round } = debate;
    this.ageMs += ms;
    this.flashMs = Math.max(0, this.flashMs - ms);
    this.flash.setAlpha((0.5 * this.flashMs) / FLASH_MS);
    this.needle.setX(GAUGE.LEFT + GAUGE_WIDTH * needle);
    this.button.setAlpha(isRunning ? 0.9 + 0.1 * Math.sin(this.ageMs / 120) : 0.35);
    if (!isRunning) return;
    this.result.setVisible(false);
    this.sweetSpot
      .setX(GAUGE.LEFT + GAUGE_WIDTH * sweetSpot.from)
      .setDisplaySize(GAUGE_WIDTH * (sweetSpot.to - sweetSpot.from), GAUGE.HEIGHT - 4);
    this.writeRound(round + 1);
    this.writeTime(`${(remainingMs / 1000).toFixed(1)}s`);
  }

  showResult(isHit: boolean, remark: string): void {
    const color = isHit ? GOLD : 0xff4444;
    const word = translate(isHit ? "event.debate.hit" : "event.debate.miss");
    this.flashMs = FLASH_MS;
    this.flash.setTint(color);
    this.result
      .setText(`${word} · ${remark}`)
      .setColor(isHit ? "#FFD700" : "#FF7777")
      .setVisible(true);
    fitText(this.result, GAUGE_WIDTH);
    this.writeTime("");
  }

  setVisible(isVisible: boolean): void {
    for (const part of [this.root, this.button]) part.setVisible(isVisible);
  }

  destroy(): void {
    this.leavePlace();
    this.root.destroy();
    this.button.destroy();
  }
}
