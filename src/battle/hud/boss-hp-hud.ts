/*
 * Shows a boss's health from the moment it spawns until its death begins. Spawn and death events
 * open and close the panel; in between, update reads the boss from the spawner and sends lengths,
 * colours and texts through onChange wrappers, which spare the display values that have not
 * changed. A flag says whether a boss is being shown, and it turns false as soon as hiding starts,
 * while the panel is still fading. The panel also claims a row of the field under the key "boss",
 * and that claim has to be given back when it goes.
 */
import type Phaser from "phaser";
import { DAMAGE_MULTIPLIER } from "../../bosses/vulnerability";
import { hudRows, LAYER, lowerField, PANEL_ROW } from "../../combat/layers";
import { type EventArgs, eventBus } from "../../core/bus/event-bus";
import { GameEvents } from "../../core/bus/game-events";
import { GameConfig } from "../../core/config";
import { translate } from "../../core/locale";
import { GameLogger } from "../../core/logger";
import { inOwnFrame } from "../../core/screen/own-frame";
import { colorToHex, UI_COLORS } from "../../core/screen/theme";
import { addFieldShape } from "../../ui/field-shapes";
import { DIGITS, Figures } from "../../ui/figures";
import { fitText } from "../../ui/fit-text";
import { addLabel, outline } from "../../ui/label";
import { onChange } from "../../ui/on-change";
import { Pill } from "../../ui/pill";
import { RoundedRectTextureCache } from "../../ui/rounded-rect-texture-cache";
import type { BattleScene } from "../battle-scene";

const log = GameLogger.create("BossHPHUD");
const { GOLD, RED } = UI_COLORS.THEME;
const PANEL = { WIDTH: 360, HEIGHT: 38 };
const BAR = { WIDTH: 320, HEIGHT: 12, TOP: 4 };
/** A phase's mark notches the bar's edges from outside, short of the figures in its middle. */
const NOTCH = { LENGTH: 4, OUTSIDE: 1 };
/**
 * Measured from the panel's middle, like the other heights here: 4 + 6 = 10.
 */
const BAR_MIDDLE = BAR.TOP + BAR.HEIGHT / 2;

const STONE = 0x8f8270;
/**
 * The glow changes between COLOR and LIGHT, each for half of BEAT_MS, that is 210 ms.
 */
const OPEN = { COLOR: 0xd9481f, LIGHT: 0xff8a3c, LINE: 2, BEAT_MS: 420 };

/**
 * The borders belong to the lower step: exactly 0.6 already gives the second colour, and exactly
 * 0.3 the darkest.
 */
const colorOf = (ratio: number): number => (ratio > 0.6 ? 0xf59e0b : ratio > 0.3 ? 0xef4444 : 0x991b1b);

/**
 * The boss's name and how much is left of it, with a mark where each of its phases begins. A shell lies over its HP,
 * and while it is open to blows the bar glows and says what they are worth.
 */
export class BossHPHUD {
  private readonly panel: Phaser.GameObjects.Container;
  /**
   * A container of its own, so that one boss's marks can be cleared without touching the rest of
   * the panel.
   */
  private readonly marks: Phaser.GameObjects.Container;
  private readonly name: Phaser.GameObjects.Text;
  private readonly hp: Figures;
  /**
   * This setter and those for shell, opening and colour are made in the constructor, because they
   * close over shapes that are created there.
   */
  private readonly setLength;
  private readonly setShell;
  private readonly setOpen;
  private readonly openLine: Phaser.GameObjects.Image;
  private readonly setColor;
  /**
   * Can be set up before the constructor has made the figures, since hp is looked up only when the
   * function runs.
   */
  private readonly writeFigures = onChange((text: string) => this.hp.setText(text));
  private readonly writeName = onChange((state: string) => this.nameIt(state));
  private bossName = "";
  private isShowing = false;
  private maxHp = 1;

  constructor(private readonly scene: BattleScene) {
    const { WIDTH, HEIGHT } = PANEL;
    const box = RoundedRectTextureCache(scene, WIDTH, HEIGHT, 6, 0x1a1a2e, 0.85, RED, 1, 0.5).setOrigin(0.5);
    const track = RoundedRectTextureCache(scene, BAR.WIDTH, BAR.HEIGHT, BAR.HEIGHT / 2, 0x333333, 0.9);
    const fill = new Pill(scene, -BAR.WIDTH / 2, BAR_MIDDLE, BAR.HEIGHT, 0xffffff);
    // Starts at the same left end as the fill and comes after it in the panel, so the shell covers
    // the HP beneath.
    const shell = new Pill(scene, -BAR.WIDTH / 2, BAR_MIDDLE, BAR.HEIGHT, STONE);
    this.openLine = addFieldShape(
      scene,
      "pixel",
      -BAR.WIDTH / 2,
      BAR.TOP + BAR.HEIGHT + 2,
      1,
      OPEN.COLOR,
      1,
      OPEN.LINE,
    )
      .setOrigin(0, 0.5)
      .setVisible(false);
    this.hp = new Figures(scene, 0, BAR_MIDDLE, { alphabet: `${DIGITS} /`, size: 11, bold: true });
    this.name = addLabel(scene, 0, -10, "", {
      size: "XS",
      bold: true,
      color: colorToHex(GOLD),
      ...outline(2),
    });
    this.marks = scene.add.container(0, 0);
    this.panel = scene.add
      .container(GameConfig.GAME_WIDTH / 2, hudRows().panel, [
        box,
        track.setOrigin(0.5).setPosition(0, BAR_MIDDLE),
        fill,
        shell,
        this.openLine,
        this.marks,
        this.name,
        this.hp,
      ])
      .setDepth(LAYER.BOSS_HP)
      .setAlpha(0)
      .setVisible(false);

    this.setLength = onChange((length: number) => fill.setLength(length));
    this.setShell = onChange((length: number) => shell.setLength(length));
    // A length of 0 hides the line; the size is still kept at 1 or more.
    this.setOpen = onChange((length: number) =>
      this.openLine.setVisible(length > 0).setDisplaySize(Math.max(1, length), OPEN.LINE),
    );
    this.setColor = onChange((color: number) => fill.setColor(color));
    // The handlers are arrow functions held in fields: they keep their this, and destroy can pass
    // the very same references to off.
    eventBus.on(GameEvents.BOSS_SPAWN, this.onSpawn);
    eventBus.on(GameEvents.BOSS_DEATH_START, this.onDeath);
  }

  private readonly onSpawn = ({ name, hp, phaseThresholds }: EventArgs<"boss:spawn">[0]): void =>
    inOwnFrame(this.scene, () => this.show(name, hp, phaseThresholds));
  private readonly onDeath = (): void => {
    // The frame that would show its last blow comes too late.
    this.update();
    this.hide();
  };

  show(name: string, maxHp: number, phaseThresholds: readonly number[] = []): void {
    log.info("BOSS HUD 顯示:", name, maxHp);
    this.isShowing = true;
    lowerField("boss", PANEL_ROW);
    this.maxHp = maxHp;
    this.bossName = name;
    // Called directly, not through writeName: a new boss changes the name but not necessarily the
    // state, which is all that writeName compares.
    this.nameIt("");
    this.marks.removeAll(true);
    for (const threshold of phaseThresholds) {
      // Thresholds are shares of full HP, and x counts from the bar's middle. 0.7 gives 0.2 * 320
      // = 64, just where the fill ends at 70 percent.
      const x = (threshold - 0.5) * BAR.WIDTH;
      // The marks are centred at 3 and 17, while the bar runs from 4 to 16. Being 4 long, each
      // stands 3 outside the bar and reaches 1 into it.
      for (const y of [BAR.TOP - NOTCH.OUTSIDE, BAR.TOP + BAR.HEIGHT + NOTCH.OUTSIDE])
        this.marks.add(addFieldShape(this.scene, "pixel", x, y, 2, 0xffffff, 0.9, NOTCH.LENGTH));
    }
    this.showHp(maxHp);
    this.writeFigures(`${maxHp} / ${maxHp}`);
    this.fade(1, 400);
  }

  hide(): void {
    // A second call must not start the fade again.
    if (!this.isShowing) return;
    this.isShowing = false;
    this.fade(0, 500);
  }

  setVisible(isVisible: boolean): void {
    // Showing the HUD again after a pause does not bring back a panel whose boss is gone.
    this.panel.setVisible(isVisible && this.isShowing);
  }

  private fade(alpha: number, duration: number): void {
    const { panel, scene } = this;
    // Ends a fade that is still running. If a boss spawned during the last one's fade-out, that
    // fade would otherwise finish by hiding the new panel and giving up its row.
    scene.tweens.killTweensOf(panel.setVisible(true));
    scene.tweens.add({
      targets: panel,
      alpha,
      duration,
      ease: "Power2",
      onComplete: () => {
        panel.setVisible(alpha > 0);
        // The row is returned only once the panel has vanished, so the field does not move up
        // beneath it.
        if (alpha === 0) lowerField("boss", 0);
      },
    });
  }

  update(): void {
    if (!this.isShowing) return;
    const boss = this.scene.enemySpawner.getAdvancedBoss();
    // With no boss to read, the last values stay until hide is called.
    if (!boss) return;
    const { shellRatio } = boss;
    // A shell outranks an opening: while any of it is left, neither the glow nor the open line
    // appears.
    const openRatio = shellRatio > 0 ? 0 : boss.openRatio;
    this.showHp(boss.hp, openRatio > 0);
    this.setShell(Math.round(BAR.WIDTH * shellRatio));
    this.setOpen(Math.round(BAR.WIDTH * openRatio));
    if (shellRatio > 0) {
      // Rounded up, so that a remainder of 0.4 reads as 1 and not as 0 while something is left.
      this.writeFigures(`${Math.ceil(boss.shellHp)} / ${boss.shellMaxHp}`);
      this.writeName(translate("boss.shell"));
    } else {
      // The maximum is the one announced at the spawn, which also measures the bar.
      this.writeFigures(`${Math.ceil(boss.hp)} / ${this.maxHp}`);
      this.writeName(openRatio > 0 ? translate("boss.open", { factor: DAMAGE_MULTIPLIER }) : "");
    }
  }

  /** The name, and what a player has to know of the boss right now. */
  private nameIt(state: string): void {
    this.name.setText(state ? `${this.bossName} · ${state}` : this.bossName);
    // The width differs with each state, so the fit is made anew after every change of text.
    fitText(this.name, BAR.WIDTH);
  }

  private showHp(hp: number, isOpen = false): void {
    // Held between 0 and 1, so that a last blow below zero or HP above the maximum cannot carry
    // the fill beyond the bar.
    const ratio = Math.min(1, Math.max(0, hp / this.maxHp));
    this.setLength(BAR.WIDTH * ratio);
    // Lit during the first half of each beat: at a play time of 500 the remainder is 80 and the
    // bar is light, at 700 it is 280 and the bar is darker.
    const isLit = isOpen && this.scene.clock.playTime % OPEN.BEAT_MS < OPEN.BEAT_MS / 2;
    this.setColor(isLit ? OPEN.LIGHT : isOpen ? OPEN.COLOR : colorOf(ratio));
  }

  destroy(): void {
    eventBus.off(GameEvents.BOSS_SPAWN, this.onSpawn);
    eventBus.off(GameEvents.BOSS_DEATH_START, this.onDeath);
    // Given back here as well, since the fade that would do so may not have run or finished.
    lowerField("boss", 0);
    this.panel.destroy();
    log.info("BOSS HUD 已銷毀");
  }
}
