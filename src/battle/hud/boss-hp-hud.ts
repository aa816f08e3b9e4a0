import type Phaser from "phaser";
import { BOSS_HP_COLORS, SHELL_COLOR } from "../../bosses/boss-bars";
import { DAMAGE_MULTIPLIER } from "../../bosses/vulnerability";
import { hudRows, LAYER } from "../../combat/layers";
import { shineThrough } from "../../combat/shine-through";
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
/** What lies over its HP, in a bar of its own above it. */
const SHELL = { HEIGHT: 6, MIDDLE: -1 };
/** A phase's mark notches the bar's edges from outside, short of the figures in its middle. */
const NOTCH = { LENGTH: 4, OUTSIDE: 1 };
const BAR_MIDDLE = BAR.TOP + BAR.HEIGHT / 2;

/** Out of reach behind a shell. */
const SHUT = 0x5a4a44;
const OPEN = { COLOR: 0xd9481f, LIGHT: 0xff8a3c, LINE: 2, BEAT_MS: 420 };

/**
 * The boss's name and how much is left of it, with a mark where each of its phases begins. A shell has a bar of its own
 * above the HP, which lies dark until it breaks. While the boss is open to blows its bar glows and says what they are
 * worth.
 */
export class BossHPHUD {
  private readonly panel: Phaser.GameObjects.Container;
  private readonly ground;
  private readonly marks: Phaser.GameObjects.Container;
  private readonly name: Phaser.GameObjects.Text;
  private readonly hp: Figures;
  private readonly setLength;
  private readonly setShell;
  private readonly setOpen;
  private readonly openLine: Phaser.GameObjects.Image;
  private readonly shellTrack;
  private readonly setColor;
  private readonly writeFigures = onChange((text: string) => this.hp.setText(text));
  private readonly writeName = onChange((state: string) => this.nameIt(state));
  private bossName = "";
  /** A boss is there. */
  isShowing = false;
  private maxHp = 1;

  constructor(private readonly scene: BattleScene) {
    const { WIDTH, HEIGHT } = PANEL;
    this.ground = RoundedRectTextureCache(scene, WIDTH, HEIGHT, 6, 0x1a1a2e, 0.85, RED, 1, 0.5).setOrigin(
      0.5,
    );
    const track = RoundedRectTextureCache(scene, BAR.WIDTH, BAR.HEIGHT, BAR.HEIGHT / 2, 0x333333, 0.9);
    const fill = new Pill(scene, -BAR.WIDTH / 2, BAR_MIDDLE, BAR.HEIGHT, 0xffffff);
    const shell = new Pill(scene, -BAR.WIDTH / 2, SHELL.MIDDLE, SHELL.HEIGHT, SHELL_COLOR);
    this.shellTrack = RoundedRectTextureCache(
      scene,
      BAR.WIDTH,
      SHELL.HEIGHT,
      SHELL.HEIGHT / 2,
      0x333333,
      0.9,
    );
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
    this.name = addLabel(scene, 0, -11, "", {
      size: "XS",
      bold: true,
      color: colorToHex(GOLD),
      ...outline(2),
    });
    this.marks = scene.add.container(0, 0);
    this.panel = scene.add
      .container(GameConfig.GAME_WIDTH / 2, hudRows().panel, [
        this.ground,
        track.setOrigin(0.5).setPosition(0, BAR_MIDDLE),
        fill,
        this.shellTrack.setOrigin(0.5).setPosition(0, SHELL.MIDDLE).setVisible(false),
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
    this.setShell = onChange((length: number) => {
      shell.setLength(length);
      this.shellTrack.setVisible(length > 0);
    });
    this.setOpen = onChange((length: number) =>
      this.openLine.setVisible(length > 0).setDisplaySize(Math.max(1, length), OPEN.LINE),
    );
    this.setColor = onChange((color: number) => fill.setColor(color));
    eventBus.on(GameEvents.BOSS_SPAWN, this.onSpawn);
    eventBus.on(GameEvents.BOSS_DEATH_START, this.onDeath);
  }

  private readonly onSpawn = ({ name, hp, phaseThresholds }: EventArgs<"boss:spawn">[0]): void =>
    inOwnFrame(this.scene, () => this.show(name, hp, phaseThresholds));
  private readonly onDeath = (): void => this.hide();

  show(name: string, maxHp: number, phaseThresholds: readonly number[] = []): void {
    log.info("BOSS HUD 顯示:", name, maxHp);
    this.isShowing = true;
    this.maxHp = maxHp;
    this.bossName = name;
    this.nameIt("");
    this.marks.removeAll(true);
    for (const threshold of phaseThresholds) {
      const x = (threshold - 0.5) * BAR.WIDTH;
      for (const y of [BAR.TOP - NOTCH.OUTSIDE, BAR.TOP + BAR.HEIGHT + NOTCH.OUTSIDE])
        this.marks.add(addFieldShape(this.scene, "pixel", x, y, 2, 0xffffff, 0.9, NOTCH.LENGTH));
    }
    this.setLength(BAR.WIDTH);
    this.setColor(BOSS_HP_COLORS[1]);
    this.writeFigures(`${maxHp} / ${maxHp}`);
    this.panel.setVisible(true);
  }

  hide(): void {
    this.isShowing = false;
  }

  setVisible(isVisible: boolean): void {
    this.panel.setVisible(isVisible && this.isShowing);
  }

  /**
   * Comes and goes softly, and not before the boss has been announced in its place. A boss behind it shines through,
   * and the bar is read all the same.
   */
  private fade(): void {
    const { panel, scene, isShowing } = this;
    const isOverBoss =
      scene.enemySpawner
        .getAdvancedBoss()
        ?.isBehind(panel.y - PANEL.HEIGHT / 2, panel.y + PANEL.HEIGHT / 2) === true;
    shineThrough(panel, isShowing && !scene.bossEntranceUI.isShowing ? 1 : 0);
    shineThrough(this.ground, 1, isOverBoss);
    if (!isShowing && panel.alpha < 0.02) panel.setVisible(false);
  }

  update(): void {
    if (!this.panel.visible) return;
    this.fade();
    if (!this.isShowing) return;
    const boss = this.scene.enemySpawner.getAdvancedBoss();
    if (!boss?.isAlive) return;
    const { shellRatio } = boss;
    const openRatio = shellRatio > 0 ? 0 : boss.openRatio;
    this.setLength(BAR.WIDTH * Math.min(1, boss.hp / this.maxHp));
    this.setColor(shellRatio > 0 ? SHUT : openRatio > 0 ? this.openColor : BOSS_HP_COLORS[boss.phase]);
    this.setShell(Math.round(BAR.WIDTH * shellRatio));
    this.setOpen(Math.round(BAR.WIDTH * openRatio));
    this.writeFigures(`${Math.ceil(boss.hp)} / ${this.maxHp}`);
    if (shellRatio > 0) this.writeName(translate("boss.shell"));
    else this.writeName(openRatio > 0 ? translate("boss.open", { factor: DAMAGE_MULTIPLIER }) : "");
  }

  /** The name, and what a player has to know of the boss right now. */
  private nameIt(state: string): void {
    this.name.setText(state ? `${this.bossName} · ${state}` : this.bossName);
    fitText(this.name, BAR.WIDTH);
  }

  /** It beats as long as the boss is open to blows. */
  private get openColor(): number {
    return this.scene.clock.playTime % OPEN.BEAT_MS < OPEN.BEAT_MS / 2 ? OPEN.LIGHT : OPEN.COLOR;
  }

  destroy(): void {
    eventBus.off(GameEvents.BOSS_SPAWN, this.onSpawn);
    eventBus.off(GameEvents.BOSS_DEATH_START, this.onDeath);
    this.panel.destroy();
    log.info("BOSS HUD 已銷毀");
  }
}
