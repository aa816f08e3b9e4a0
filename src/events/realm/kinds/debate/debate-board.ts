/*
 * Draws the debate's gauge with its moving needle, the sweet spot, the round, the time left and
 * the lock button. It holds no rules: update reads the needle, the sweet spot and the clock from
 * the Debate, and a press goes straight to the onLock callback. The owner calls update in each
 * frame and showResult after a try. All parts hang in one container whose height on the screen
 * settle adjusts, while the places it takes are kept in step.
 */
import Phaser from "phaser";
import type { BattleScene } from "../../../../battle/battle-scene";
import { hudRows, LAYER } from "../../../../combat/layers";
import { MovingPlace } from "../../../../combat/words/places";
import { GameConfig } from "../../../../core/config";
import { translate } from "../../../../core/locale";
import { addFieldShape } from "../../../../ui/field-shapes";
import { fitText } from "../../../../ui/fit-text";
import { addLabel, outline } from "../../../../ui/label";
import { onChange } from "../../../../ui/on-change";
import { RoundedRectTextureCache, type StretchedBox } from "../../../../ui/rounded-rect-texture-cache";
import { DEBATE_ROUNDS, type Debate, GAUGE_WIDTH } from "./debate-rules";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
const GOLD = 0xffd700;
/** Above the fight, where no thumb hides it. */
const GAUGE = { LEFT: (WIDTH - GAUGE_WIDTH) / 2, Y: 0.32 * HEIGHT, HEIGHT: 24 };
/** What follows is seen from the gauge's middle line. */
const BUTTON = { X: 331, Y: 51, RADIUS: 30, REACH: 40 };
/** Between the round and its time. */
const NAME_X = 216;
/** The gauge between its lines, and the button. */
const PARTS = [
  { left: 0, right: WIDTH, top: -29, bottom: 42 },
  { left: BUTTON.X - BUTTON.RADIUS - 3, right: WIDTH, top: 42, bottom: 84 },
] as const;
const FLASH_MS = 400;

/** The gauge, the old man who sits on it, and the button that stops the needle. */
export class DebateBoard {
  private readonly root: Phaser.GameObjects.Container;
  private readonly button: Phaser.GameObjects.Container;
  private readonly sweetSpot: Phaser.GameObjects.Image;
  private readonly needle: Phaser.GameObjects.Container;
  private readonly flash: StretchedBox;
  private readonly result: Phaser.GameObjects.Text;
  /**
   * Both writers are called in every frame of a round; onChange stands between them and the costly
   * redrawing of a text.
   */
  private readonly writeRound: (round: number) => void;
  private readonly writeTime: (text: string) => void;
  private readonly places = PARTS.map(() => new MovingPlace());
  private flashMs = 0;
  private ageMs = 0;

  constructor(
    private readonly scene: BattleScene,
    onLock: () => void,
  ) {
    // The root stays at x 0, so x values here are those of the screen, while y values count from
    // the gauge's middle line.
    const { LEFT, HEIGHT: height } = GAUGE;
    const right = LEFT + GAUGE_WIDTH;
    const small = { size: 12, bold: true, ...outline(3) } as const;
    const box = (width: number, boxHeight: number, color: number, alpha: number) =>
      RoundedRectTextureCache(scene, width, boxHeight, 6, color, alpha)
        .setOrigin(0.5)
        .setPosition(LEFT + GAUGE_WIDTH / 2, 0);

    const daoist = scene.add.image(28, 8, "stranger_daoist").setDisplaySize(52, 52);
    const nameStyle = { ...small, color: "#FFD700" };
    const name = addLabel(scene, NAME_X, -22, translate("event.debate.daoistName"), nameStyle);
    const round = addLabel(scene, LEFT, -22, "", { ...small, color: "#CCCCCC" });
    const time = addLabel(scene, right, -22, "", { ...small, color: "#FF8888" });
    this.writeRound = onChange((current: number) =>
      round.setText(translate("event.debate.roundCounter", { current, total: DEBATE_ROUNDS.length })),
    );
    this.writeTime = onChange((text: string) => time.setText(text));
    // Its origin is the left edge, so update can set its start and its width separately.
    this.sweetSpot = addFieldShape(scene, "pixel", LEFT, 0, 0, GOLD, 0.75, height - 4).setOrigin(0, 0.5);
    this.needle = scene.add.container(LEFT, 0, [
      addFieldShape(scene, "pixel", 0, 0, 8, 0x08060f, 0.8, height + 10),
      addFieldShape(scene, "pixel", 0, 0, 4, 0xffffff, 1, height + 8),
      addFieldShape(scene, "diamond", 0, -height / 2 - 5, 13, 0xffffff),
    ]);
    this.flash = box(GAUGE_WIDTH + 10, height + 10, 0xffffff, 1).setAlpha(0);
    this.result = addLabel(scene, LEFT + GAUGE_WIDTH / 2, 30, "", {
      size: 16,
      bold: true,
      color: "#FFD700",
      ...outline(4),
    });
    this.button = this.addButton(onLock);
    // Later children cover earlier ones: the needle passes over the sweet spot, and the flash lies
    // over both.
    this.root = scene.add
      .container(0, 0, [
        box(GAUGE_WIDTH + 4, height + 4, 0x8888aa, 0.8),
        box(GAUGE_WIDTH, height, 0x1b1b2e, 0.95),
        this.sweetSpot,
        this.needle,
        this.flash,
        daoist,
        name,
        round.setOrigin(0, 0.5),
        time.setOrigin(1, 0.5),
        this.result,
        this.button,
      ])
      .setDepth(LAYER.DEBATE);
    // Has to come last, as it moves the root.
    this.settle();
  }

  /** It lies inside the joystick's ground: a second finger presses it while the first one steers. */
  private addButton(onLock: () => void): Phaser.GameObjects.Container {
    const { scene } = this;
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
    return scene.add.container(X, Y, [
      addFieldShape(scene, "disc", 0, 0, 2 * RADIUS + 6, 0x08060f, 0.8),
      addFieldShape(scene, "disc", 0, 0, 2 * RADIUS, 0xffaa00),
      addFieldShape(scene, "disc", 0, 0, 2 * RADIUS - 6, GOLD),
      addFieldShape(scene, "disc", 0, 0, 2 * RADIUS - 16, 0xb87400, 0.55),
      fitText(label, 2 * RADIUS - 12),
      touch,
    ]);
  }

  /** Below the display, whatever has joined it. */
  private settle(): void {
    // The top part begins 29 above the middle line, so the line stays at least that far below the
    // field's top. With a field top of 300, y is no less than 329.
    const y = Math.max(GAUGE.Y, hudRows().fieldTop - PARTS[0].top);
    this.root.setY(y);
    PARTS.forEach(({ top, bottom, ...sides }, i) => {
      this.places[i]!.take({ ...sides, top: y + top, bottom: y + bottom, isForemost: true });
    });
  }

  update(ms: number, debate: Debate): void {
    // Repeated in each frame because the rows of the display can change during the debate.
    this.settle();
    const { needle, sweetSpot, isRunning, remainingMs, round } = debate;
    this.ageMs += ms;
    this.flashMs = Math.max(0, this.flashMs - ms);
    // Fades evenly from 0.3 to nothing: 200 ms after the result it stands at 0.15.
    this.flash.setAlpha((0.3 * this.flashMs) / FLASH_MS);
    // The needle's position is a fraction of the gauge: 0 is its left end, 0.5 its middle.
    this.needle.setX(GAUGE.LEFT + GAUGE_WIDTH * needle);
    // Phaser sends no pointer events to the children of a hidden container, so hiding the button
    // also blocks presses between rounds.
    this.button.setVisible(isRunning).setAlpha(0.9 + 0.1 * Math.sin(this.ageMs / 120));
    // Between rounds the sweet spot and the round stay as they were, so the player can see how the
    // try went.
    if (!isRunning) return;
    // A running round clears the last result, so one shown while the debate still runs would
    // vanish at the next update.
    this.result.setVisible(false);
    this.sweetSpot
      .setX(GAUGE.LEFT + GAUGE_WIDTH * sweetSpot.from)
      .setDisplaySize(GAUGE_WIDTH * (sweetSpot.to - sweetSpot.from), GAUGE.HEIGHT - 4);
    // Rounds are counted from 0 but shown from 1.
    this.writeRound(round + 1);
    this.writeTime(`${(remainingMs / 1000).toFixed(1)}s`);
  }

  showResult(isHit: boolean): void {
    const color = isHit ? GOLD : 0xff2222;
    this.flashMs = FLASH_MS;
    this.flash.setTint(color);
    this.result
      .setText(translate(isHit ? "event.debate.hit" : "event.debate.miss"))
      .setColor(isHit ? "#FFD700" : "#FF4444")
      .setVisible(true);
    this.writeTime("");
  }

  setVisible(isVisible: boolean): void {
    this.root.setVisible(isVisible);
  }

  destroy(): void {
    // The places aren't children of the root, so destroying it wouldn't free them.
    for (const place of this.places) place.free();
    this.root.destroy();
  }
}
