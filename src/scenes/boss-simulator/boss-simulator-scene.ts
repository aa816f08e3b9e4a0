/*
 * Runs one boss against a player outside of a real battle. create enters a made-up battle state
 * and builds the clock, player, boss, display and control panel; update then moves the player, the
 * boss and the display on in turn each frame. The panel's buttons change mode and protection, hurt
 * the boss, cast a skill or start over. However the scene ends, leave gives the real state back
 * and clears up.
 */
import Phaser from "phaser";
import { BattleClock } from "../../battle/battle-clock";
import { Player } from "../../battle/player/player";
import { WorldTweens } from "../../battle/world-tweens";
import { getBossForRealm } from "../../bosses/boss-catalogue";
import { BossEnemy } from "../../bosses/boss-enemy";
import type { BossArena, BossSkill } from "../../bosses/boss-types";
import { castSkill } from "../../bosses/skills/boss-routines";
import { LAYER } from "../../combat/layers";
import { FieldWords } from "../../combat/words/field-words";
import { GameConfig } from "../../core/config";
import { GameLogger } from "../../core/logger";
import { shakeCamera } from "../../core/screen/density";
import { SCENE_ENDING } from "../../core/screen/scene-end";
import { SCENE_KEYS } from "../../core/screen/scene-keys";
import { SteadyDisplay } from "../../effects/steady-display";
import { needPictures } from "../../pictures/load-pictures";
import { ControlPanel } from "./control-panel";
import { MockBattleState } from "./mock-battle-state";
import type { SimulatorData } from "./simulator-bosses";
import { SimulatorHud } from "./simulator-hud";

const log = GameLogger.create("BossSimulator");
const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
/**
 * 20 every 500 ms makes 40 damage a second.
 */
const AUTO_ATTACK = { INTERVAL_MS: 500, DAMAGE: 20 };
const GRID = { REACH: 600, STEP: 70 };
/**
 * The key under which protection is added and removed; both have to use the same one.
 */
const SAFETY = "simulator";

type Keys = Record<"W" | "A" | "S" | "D" | "ESC", Phaser.Input.Keyboard.Key>;

/**
 * One fallen master on an empty field, to be watched, fought or made to cast any of its skills. The battle behind it is
 * made up: it leaves no trace in the game's state, however it ends.
 */
export class BossSimulatorScene extends Phaser.Scene implements BossArena {
  /** The world point in the upper left corner: the fight keeps clear of the panel on the right. */
  readonly cameraX = -Math.floor(0.32 * WIDTH);
  /**
   * Screen is world minus camera: in a view 1000 high this is -500, so world y 0 appears at 500,
   * the middle.
   */
  readonly cameraY = -Math.floor(0.5 * HEIGHT);
  clock!: BattleClock;
  worldTweens!: WorldTweens;
  words!: FieldWords;
  player!: Player;
  /** Nobody has skills here that a charm could hold back. */
  readonly skillSystem = { lendStat: (): void => {} };

  private fight: SimulatorData = { bossClass: "sword", immortalId: "su_wangji" };
  private readonly mockState = new MockBattleState();
  private boss: BossEnemy | undefined;
  private hud!: SimulatorHud;
  private keys: Keys | undefined;
  private mode: "observe" | "combat" = "observe";
  private isInvincible = true;
  private modeLabel!: Phaser.GameObjects.Text;
  private safetyLabel!: Phaser.GameObjects.Text;
  private sinceAttackMs = 0;
  private elapsedMs = 0;

  constructor() {
    super(SCENE_KEYS.BOSS_SIMULATOR);
  }

  /**
   * Phaser keeps the scene object between starts, so field initializers run only once and each
   * run's values have to be set back here.
   */
  init(data: Partial<SimulatorData>): void {
    // Fields that aren't given keep their last value, at first the default boss.
    this.fight = { ...this.fight, ...data };
    // If create finds no boss this time, update and leave mustn't meet the one from the last run.
    this.boss = undefined;
    this.mode = "observe";
    this.isInvincible = true;
    this.sinceAttackMs = 0;
    this.elapsedMs = 0;
    this.worldTweens ??= new WorldTweens(this);
  }

  preload(): void {
    needPictures(this, "battle");
  }

  create(): void {
    // Registered before the made-up state is entered, so that there is no way out that would leave
    // it in place.
    this.events.once(SCENE_ENDING, this.leave, this);
    const { bossClass, immortalId } = this.fight;
    log.info("開始模擬:", bossClass, immortalId);
    this.mockState.enter("lianqi", immortalId);
    this.clock = new BattleClock(this);
    this.createBackground();
    new SteadyDisplay(this);
    this.words = new FieldWords(this);
    this.player = new Player(this, { x: 0, y: 150 });
    // Matches `isInvincible` as init sets it and the text the panel's button starts with.
    this.player.addInvulnerability(SAFETY);

    const config = getBossForRealm("lianqi", immortalId);
    if (!config) {
      log.error("無法取得 BOSS 配置");
      this.scene.start(SCENE_KEYS.BOSS_SIMULATOR_MENU);
      // Asking for another scene doesn't end this method. With no boss set, update does nothing
      // until the change.
      return;
    }
    // The fog demon would come with its duel, which only a battle leads.
    this.boss = new BossEnemy(this, { ...config, duelMode: false }, 0, -100);
    this.setupInput();
    this.hud = new SimulatorHud(this, config.name, () => this.returnToMenu());
    // Comes after the boss, whose skills become buttons.
    this.createControlPanel(this.boss);
  }

  private createBackground(): void {
    this.cameras.main.setBackgroundColor("#0a0a14");
    // Shifted by the camera, so the lines below can be given in world coordinates.
    const lines = this.add.graphics({ x: -this.cameraX, y: -this.cameraY }).setDepth(LAYER.SIMULATOR_GRID);
    lines.lineStyle(1, 0x1a1a2a, 0.6);
    for (let at = -GRID.REACH; at < GRID.REACH; at += GRID.STEP) {
      lines.lineBetween(at, -GRID.REACH, at, GRID.REACH);
      lines.lineBetween(-GRID.REACH, at, GRID.REACH, at);
    }
  }

  private setupInput(): void {
    this.keys = this.input.keyboard?.addKeys("W,A,S,D,ESC") as Keys | undefined;
    if (!this.keys) log.warn("鍵盤 plugin 不可用（手機環境？）");
  }

  private createControlPanel(boss: BossEnemy): void {
    const { skills } = boss.config;
    // The count is that of the buttons added below: mode, protection, three for damage and the
    // reset make 6, plus one for each skill. The divider isn't in it; a further button would have
    // to be.
    const panel = new ControlPanel(this, "控制面板", 6 + skills.length);
    this.modeLabel = panel.addButton("模式: 觀察", 0x44aa44, () => this.toggleMode());
    this.safetyLabel = panel.addButton("玩家: 無敵", 0xffd700, () => this.setInvincible(!this.isInvincible));
    for (const percent of [10, 30, 50])
      panel.addButton(`BOSS -${percent}% HP`, 0xaa4444, () => this.damageBoss(percent / 100));
    panel.addButton("重置戰鬥", 0x6688cc, () => this.resetBattle());
    panel.addDivider("── 強制觸發 ──");
    for (const skill of skills) {
      const { name } = skill;
      // A name of 12 characters becomes 9 and an ellipsis; one of 10 stays whole.
      const text = name.length > 10 ? `${name.slice(0, 9)}…` : name;
      panel.addButton(text, 0x884488, () => this.forceTriggerSkill(skill));
    }
  }

  override update(_time: number, elapsedMs: number): void {
    const { boss, player, keys, cameraX, cameraY } = this;
    if (!boss) return;
    if (keys && Phaser.Input.Keyboard.JustDown(keys.ESC)) {
      // Leaves before anything moves on in this frame.
      this.returnToMenu();
      return;
    }
    this.elapsedMs += elapsedMs;
    this.clock.update(elapsedMs);
    this.words.update(elapsedMs, false);
    if (keys)
      player.setInput(
        Number(keys.D.isDown) - Number(keys.A.isDown),
        Number(keys.S.isDown) - Number(keys.W.isDown),
      );
    // The player goes first, so that the boss is given this frame's position and not the last
    // one's.
    player.update(elapsedMs);
    const { worldX, worldY } = player;
    player.setScreenPosition(worldX - cameraX, worldY - cameraY);
    this.mockState.updatePlayerPosition(worldX, worldY);
    this.mockState.advanceElapsed(elapsedMs);

    boss.update(elapsedMs, worldX, worldY, cameraX, cameraY);
    // What a dead boss is made to cast can still be looked at.
    if (!boss.isAlive) boss.field.update(elapsedMs);
    boss.setScreenPosition(cameraX, cameraY);
    this.fightBack(boss, elapsedMs);
    this.hud.update(elapsedMs, boss, this.elapsedMs);
  }

  private fightBack(boss: BossEnemy, elapsedMs: number): void {
    if (this.mode !== "combat" || !boss.isAlive) return;
    this.sinceAttackMs += elapsedMs;
    if (this.sinceAttackMs < AUTO_ATTACK.INTERVAL_MS) return;
    // Starts from zero instead of keeping the rest, so a long frame brings one hit only. In frames
    // of 16 ms a hit falls on every 32nd, at 512 ms.
    this.sinceAttackMs = 0;
    const { worldX, worldY } = this.player;
    boss.takeDamage(AUTO_ATTACK.DAMAGE, worldX, worldY, 0);
    boss.field.show(200, ({ above }, x, y, progress) => {
      // The line starts where the player stood at the hit, but the boss's place is read anew at
      // each drawing, so its end follows the boss. Adding x and y turns world into screen
      // coordinates.
      const ends = [x + worldX, y + worldY, x + boss.worldX, y + boss.worldY] as const;
      // Fades out: at a progress of 0.5 the opacity is 0.45.
      above.line(...ends, 3, 0x88ddff, 0.9 * (1 - progress));
    });
  }

  private toggleMode(): void {
    this.mode = this.mode === "observe" ? "combat" : "observe";
    this.modeLabel.setText(this.mode === "observe" ? "模式: 觀察" : "模式: 戰鬥");
    // Watching brings protection back; going over to combat leaves it as it was, so the player
    // can't be hurt until it's switched off by its own button.
    if (this.mode === "observe") this.setInvincible(true);
  }

  /**
   * Flag, protection and label change together here, so that the button never tells something else
   * than what holds.
   */
  private setInvincible(isInvincible: boolean): void {
    this.isInvincible = isInvincible;
    if (isInvincible) this.player.addInvulnerability(SAFETY);
    else this.player.removeInvulnerability(SAFETY);
    this.safetyLabel.setText(isInvincible ? "玩家: 無敵" : "玩家: 可受傷");
  }

  private damageBoss(fraction: number): void {
    if (!this.boss) return;
    // A share of the full hit points, not of those left, rounded down: 10% of 1255 takes 125 each
    // time.
    const amount = Math.floor(this.boss.maxHp * fraction);
    log.info(`BOSS -${100 * fraction}%:`, amount);
    this.boss.takeDamage(amount, 0, 0, 0);
  }

  /** At once, whatever its phase and cooldown say, and with nothing after it. */
  private forceTriggerSkill(skill: BossSkill): void {
    if (!this.boss) return;
    const { worldX, worldY } = this.player;
    try {
      castSkill(this.boss, skill, worldX, worldY);
      // Reached only when the cast didn't throw, so the display keeps the last skill that worked.
      this.hud.setLastSkillName(skill.name);
    } catch (error) {
      log.warn(`技能執行失敗: ${skill.name}`, error);
    }
  }

  private resetBattle(): void {
    // Handing over the fight keeps the same boss; init sets the rest back, so it starts again in
    // observe mode with protection on.
    this.scene.restart(this.fight);
  }

  private returnToMenu(): void {
    this.scene.start(SCENE_KEYS.BOSS_SIMULATOR_MENU);
  }

  shakeView(durationMs: number, intensity: number): void {
    shakeCamera(this.cameras.main, durationMs, intensity);
  }

  /** Whatever led out of here. The real state comes first: nothing that fails may keep it away. */
  private leave(): void {
    this.mockState.exit();
    // There is none when create found no configuration. The player and the words were made before
    // that check.
    this.boss?.destroy();
    this.player.destroy();
    this.words.destroy();
    // The tweens end but their holder stays, as init makes one only when there is none.
    this.worldTweens.killAll();
  }
}
