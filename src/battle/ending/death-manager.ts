import { completeSecret } from "../../account/achievements/complete-secret";
import { defeatTracker } from "../../account/defeat-tracker";
import { spiritRoot } from "../../account/spirit-root/spirit-root";
import { raiseMaxHp, restoreHp } from "../../combat/health";
import { eventBus } from "../../core/bus/event-bus";
import { GameEvents } from "../../core/bus/game-events";
import { GameConfig } from "../../core/config";
import { translate } from "../../core/locale";
import { GameLogger } from "../../core/logger";
import { setLogicalZoom } from "../../core/screen/density";
import { gameState } from "../../core/state/game-state";
import type { BattleScene } from "../battle-scene";
import { showRealmEvents } from "../realm-event-links";
import { later, showDeathScreen, showTimeUp } from "./end-screens";
import { FatherSpirit } from "./father-spirit";
import { RevivePanel } from "./revive-panel";

const log = GameLogger.create("BattleDeathManager");
const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
const OWNER = "death";
/** With no more HP left than this share a boss has nearly been beaten. */
const NEARLY_DOWN = 0.2;
const GOLD = [255, 215, 0] as const;

/** Decides at the end of each frame whether the battle goes on, meets its boss, or ends, and who still gets up. */
export class BattleDeathManager {
  private dying = false;
  private falling = false;
  private hasUsedTalent = false;
  private hasUsedFather = false;
  private hasUsedAd = false;
  private panel: RevivePanel | undefined;

  constructor(private readonly scene: BattleScene) {}

  /** A death, a revive or the end by time is playing. */
  get isDying(): boolean {
    return this.dying;
  }

  /** The last fall brings the view closer by itself. */
  get isFalling(): boolean {
    return this.falling;
  }

  reset(): void {
    this.dying = this.falling = this.hasUsedTalent = this.hasUsedFather = this.hasUsedAd = false;
  }

  checkBattleEnd(): void {
    const battle = gameState.battleState;
    if (!battle?.isActive || this.dying) return;
    if (this.scene.isFightWon) this.endAfterLegacyBoss();
    else if (battle.playerHp <= 0) this.fall();
    else this.watchTheTime(battle.elapsedTime);
  }

  private watchTheTime(elapsedMs: number): void {
    const { bossManager, currentRealm } = this.scene;
    const { duration, timeLimit } = GameConfig.REALMS[currentRealm];
    if (!bossManager.isBossFight) {
      if (elapsedMs >= duration * 1000) bossManager.startBossFight();
    } else if (timeLimit !== undefined && elapsedMs >= timeLimit * 1000) this.loseByTime();
  }

  /**
   * Once all that the boss has dropped is in the player's hands. A boss with a death of its own ends the battle
   * through the boss manager.
   */
  private endAfterLegacyBoss(): void {
    const { scene } = this;
    if (!scene.enemySpawner.getAdvancedBoss() && scene.isLootGathered) scene.endBattle(true);
  }

  /** Whoever can still help is asked in this order. */
  private fall(): void {
    if (this.tryPetArmor()) return;
    if (!this.hasUsedTalent && spiritRoot.hasSpecialEffect("survival")) this.reviveByTalent();
    else if (!this.hasUsedFather && defeatTracker.shouldTrigger()) this.reviveByFather();
    else if (this.hasUsedAd) this.die();
    else this.offerRevive();
  }

  /** A pet's armour also helps when HP run out without a blow. That is no revive, so it may still be a perfect clear. */
  private tryPetArmor(): boolean {
    const battle = gameState.battleState;
    const mechanic = this.scene.petBattleSystem?.getMechanicHandler();
    if (!battle || !mechanic?.isArmorActive()) return false;
    mechanic.onPlayerDamaged(0, 0, battle.playerMaxHp);
    if (battle.playerHp <= 0) restoreHp(0.5);
    this.scene.hud.update();
    this.scene.cameras.main.flash(300, ...GOLD);
    return true;
  }

  /** Whatever comes now is seen in its own colours. */
  stopPlay(): void {
    this.dying = true;
    this.scene.screenFilter.setVisible(false);
    this.scene.clock.hold(OWNER, { update: (realMs) => this.panel?.update(realMs) });
  }

  private goOn(): void {
    this.dying = false;
    this.scene.screenFilter.setVisible(true);
    this.scene.clock.release(OWNER);
  }

  /** However somebody got up again, it wasn't a perfect clear. */
  private noteRevive(): void {
    this.scene.advancedEffects.reviveEffect();
    if (gameState.battleState) gameState.battleState.hasRevived = true;
    this.scene.hud.update();
  }

  private reviveByTalent(): void {
    const { scene } = this;
    this.hasUsedTalent = true;
    restoreHp(0.5);
    this.noteRevive();
    scene.cameras.main.flash(400, 255, 255, 255);
    scene.visualEffects.shake("LIGHT");
    scene.visualEffects.emitParticles(WIDTH / 2, HEIGHT / 2, "SPARK");
    scene.words.announce("revival", {
      title: translate("battle.talentRevive"),
      text: translate("battle.reincarnationProtection"),
    });
    scene.skillSystem.lendStat("invincible", 1, 2000);
  }

  private reviveByFather(): void {
    const { scene } = this;
    this.hasUsedFather = true;
    this.stopPlay();
    showRealmEvents(scene, false);
    new FatherSpirit(scene).show(() => {
      showRealmEvents(scene, true);
      raiseMaxHp(Math.ceil(0.2 * (gameState.battleState?.playerMaxHp ?? 0)));
      restoreHp(1);
      scene.combatSystem.addPlayerDamage(Math.ceil(0.15 * scene.combatSystem.attackDamage));
      this.noteRevive();
      scene.cameras.main.flash(500, ...GOLD);
      scene.visualEffects.emitParticles(WIDTH / 2, HEIGHT / 2, "SPARK");
      scene.skillSystem.lendStat("invincible", 1, 3000);
      defeatTracker.setBuffPending();
      completeSecret("father_spirit");
      this.goOn();
    });
  }

  private offerRevive(): void {
    this.stopPlay();
    this.scene.hud.update();
    this.panel = new RevivePanel(this.scene, {
      onRevive: () => this.reviveByAd(),
      onGiveUp: () => {
        this.closePanel();
        this.die();
      },
    });
  }

  private closePanel(): void {
    this.panel?.destroy();
    this.panel = undefined;
  }

  private reviveByAd(): void {
    const { scene } = this;
    const battle = gameState.battleState;
    if (!battle) return;
    this.hasUsedAd = true;
    eventBus.emit(GameEvents.PLAYER_REVIVE);
    restoreHp(0.5);
    battle.playerSpirit = Math.floor(battle.playerMaxSpirit / 2);
    this.noteRevive();
    scene.skillSystem.lendStat("invincible", 1, 3000);
    this.closePanel();
    this.goOn();
    scene.controls.stop();
    scene.cameras.main.flash(400, 255, 255, 255);
    scene.visualEffects.emitParticles(WIDTH / 2, HEIGHT / 2, "SPARK");
  }

  private die(): void {
    const { scene } = this;
    this.stopPlay();
    this.falling = true;
    scene.hud.update();
    scene.visualEffects.shake("HEAVY");
    scene.tweens.addCounter({
      from: 1,
      to: 1.5,
      duration: 400,
      ease: "Quad.easeOut",
      onUpdate: (counter) => setLogicalZoom(scene.cameras.main, counter.getValue() ?? 1),
    });
    later(scene, 600, () => showDeathScreen(scene, () => scene.endBattle(false)));
    log.info("玩家死亡");
  }

  private loseByTime(): void {
    const { scene } = this;
    this.stopPlay();
    const boss = scene.enemySpawner.getAdvancedBoss() ?? scene.enemySpawner.getBoss();
    const isClose = boss !== null && boss.hp <= NEARLY_DOWN * boss.maxHp;
    showTimeUp(scene, isClose, () => scene.endBattle(false, isClose ? "close_defeat" : "timeout"));
  }

  destroy(): void {
    this.panel?.destroy();
    this.panel = undefined;
  }
}
