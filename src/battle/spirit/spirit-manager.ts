import { tutorialSystem } from "../../account/tutorial/tutorial-system";
import { type Point, placeAround } from "../../combat/field";
import { hurt, isSafe } from "../../combat/health";
import { hudRows } from "../../combat/layers";
import type { Notice } from "../../combat/words/notice";
import type { Box } from "../../combat/words/places";
import { GameConfig, type RealmId } from "../../core/config";
import { translate } from "../../core/locale";
import { GameLogger } from "../../core/logger";
import { ObjectPool } from "../../core/performance/object-pool";
import { gameManager } from "../../core/state/game-manager";
import { gameState } from "../../core/state/game-state";
import type { BattleScene } from "../battle-scene";
import { SpiritOrb } from "./spirit-orb";

const log = GameLogger.create("BattleSpiritManager");

const TICK_MS = 1000;
const POOL_INITIAL_SIZE = 5;
const POOL_MAX_SIZE = 30;
const PLACE_TRIES = 5;
/** So far from the player an orb appears. */
const ORB_WAY = { min: 150, max: 300 };
const GAP_TO_ENEMIES = 50;
const GAP_TO_ORBS = 100;
/** From an orb's middle to where its light ends. */
const ORB_SIZE = 18;
/** About two screens wide: an orb farther away is too far for whoever runs dry. */
const IN_REACH = 800;
/** Meanwhile the bar blinks. */
const WARNING_PAUSE_MS = 20_000;
const LESSON = "spirit_tutorial";
/** From here on everybody sees that it sinks. */
const LESSON_SHARE = 0.8;

/** Spirit runs out second by second; without it, life does. Orbs around the player refill it. */
export class BattleSpiritManager {
  private realm: (typeof GameConfig.REALM_SPIRIT)[RealmId] = GameConfig.REALM_SPIRIT.fanren;
  private consumeMs = 0;
  private drainMs = 0;
  private orbMs = 0;
  private warnedUntil = 0;
  private lesson: Notice | undefined;
  private orbs: SpiritOrb[] = [];
  private pool: ObjectPool<SpiritOrb> | undefined;

  constructor(private readonly scene: BattleScene) {}

  reset(realm: RealmId): void {
    this.realm = GameConfig.REALM_SPIRIT[realm];
    this.consumeMs = this.drainMs = this.orbMs = 0;
  }

  initOrbPool(): void {
    this.pool = new ObjectPool(
      () => new SpiritOrb(this.scene),
      (orb) => orb.deactivate(),
      POOL_INITIAL_SIZE,
      POOL_MAX_SIZE,
      (orb) => orb.destroy(),
    );
  }

  /** Only the fight costs spirit: whoever has won is neither warned nor drained any more. */
  updateSpirit(elapsedMs: number): void {
    const { gameStarted, isFightWon } = this.scene;
    const battle = gameState.battleState;
    if (!gameStarted || isFightWon || !battle) return;
    this.consumeMs += elapsedMs;
    if (this.consumeMs >= TICK_MS) {
      this.consumeMs = 0;
      const before = battle.playerSpirit;
      gameState.updatePlayerSpirit(before - this.consumption());
      const noticed = LESSON_SHARE * battle.playerMaxSpirit;
      if (before > noticed && battle.playerSpirit <= noticed) this.teach();
    }
    this.drainLife(elapsedMs);
  }

  private consumption(): number {
    const { skillSystem, petBattleSystem } = this.scene;
    const rate = this.realm.consumeRate * skillSystem.getSpiritConsumeMultiplier();
    const relief =
      0.03 * skillSystem.getSpiritRegenBonus() +
      rate * (petBattleSystem?.getMechanicHandler()?.getSpiritRegenBonus() ?? 0);
    return Math.max(0, rate - relief);
  }

  private drainLife(elapsedMs: number): void {
    const battle = gameState.battleState;
    if (!battle || battle.playerSpirit > 0 || isSafe()) {
      this.drainMs = 0;
      return;
    }
    this.drainMs += elapsedMs;
    if (this.drainMs < TICK_MS) return;
    this.drainMs = 0;
    hurt(this.realm.hpDrainRate, "drain");
  }

  updateSpiritOrbs(elapsedMs: number): void {
    const { scene } = this;
    if (!scene.gameStarted) return;
    this.orbMs += elapsedMs;
    if (this.orbMs >= this.realm.orbInterval) {
      this.orbMs = 0;
      const placed: Point[] = [];
      for (let i = 0; i < this.realm.orbCount; i++) this.placeOrb(placed);
    }
    scene.hud.outlineSpirit(gameState.isSpiritLow || this.lesson?.box !== undefined);
    const { player, cameraX, cameraY } = scene;
    this.orbs = this.orbs.filter((orb) => {
      if (!orb.update(elapsedMs, player.worldX, player.worldY, cameraX, cameraY)) return true;
      this.take(orb);
      return false;
    });
  }

  /** Of those that can be fetched. */
  private get nearestOrb(): SpiritOrb | undefined {
    let nearest: SpiritOrb | undefined;
    for (const orb of this.orbs)
      if (this.mayLure(orb.worldX, orb.worldY) && (!nearest || this.wayTo(orb) < this.wayTo(nearest)))
        nearest = orb;
    return nearest;
  }

  /** Whoever is to stay somewhere for an event isn't sent away from there. */
  private mayLure(x: number, y: number): boolean {
    const bounds = this.scene.newEventManager.underWay?.bounds;
    return !bounds || Math.hypot(bounds.x - x, bounds.y - y) <= bounds.radius;
  }

  /** Where an arrow leads whoever runs dry. Nothing else is worth the way then, and no other mark shows one. */
  get goal(): SpiritOrb | undefined {
    const orb = gameState.isSpiritLow && !this.scene.isFightWon ? this.nearestOrb : undefined;
    return orb && !this.isOnScreen(orb) ? orb : undefined;
  }

  /** What lies behind the bars isn't seen there. */
  private isOnScreen(orb: SpiritOrb): boolean {
    const { GAME_WIDTH: width, GAME_HEIGHT: height } = GameConfig;
    const { x, y } = this.scene.hooks.worldToScreen(orb.worldX, orb.worldY);
    return x > 0 && x < width && y > hudRows().fieldTop && y < height;
  }

  /** Whether an orb that is badly needed lies there: the display lets it shine through. */
  isNeededBehind({ left, right, top, bottom }: Box): boolean {
    if (!gameState.isSpiritLow) return false;
    return this.orbs.some(({ worldX, worldY }) => {
      const { x, y } = this.scene.hooks.worldToScreen(worldX, worldY);
      return x > left - ORB_SIZE && x < right + ORB_SIZE && y > top - ORB_SIZE && y < bottom + ORB_SIZE;
    });
  }

  private wayTo({ worldX, worldY }: SpiritOrb): number {
    const { player } = this.scene;
    return Math.hypot(worldX - player.worldX, worldY - player.worldY);
  }

  /** Whoever runs dry with no orb in reach gets the next one early: not more of them, but when it counts. */
  private helpOut(): void {
    if (this.orbMs < 0) return;
    const { nearestOrb } = this;
    if (nearestOrb && this.wayTo(nearestOrb) <= IN_REACH) return;
    if (this.placeOrb([])) this.orbMs -= this.realm.orbInterval;
  }

  /** False where enemies stand everywhere. */
  private placeOrb(placed: Point[]): boolean {
    const place = this.findPlace(placed);
    const orb = place && this.pool?.acquire();
    if (!orb) return false;
    orb.reset(place.x, place.y, this.realm.orbRestore);
    this.orbs.push(orb);
    placed.push(place);
    this.teach();
    return true;
  }

  private findPlace(placed: readonly Point[]): Point | undefined {
    const { player, enemySpawner, newEventManager } = this.scene;
    for (let i = 0; i < PLACE_TRIES; i++) {
      const { x, y } = placeAround({ x: player.worldX, y: player.worldY }, ORB_WAY.min, ORB_WAY.max);
      const isCrowded = enemySpawner
        .getEnemies()
        .some((enemy) => Math.hypot(enemy.worldX - x, enemy.worldY - y) < GAP_TO_ENEMIES);
      const isTaken = placed.some((orb) => Math.hypot(orb.x - x, orb.y - y) < GAP_TO_ORBS);
      if (!isCrowded && !isTaken && this.mayLure(x, y)) return { x, y };
    }
    // A small circle has no place so far from the player.
    const bounds = newEventManager.underWay?.bounds;
    return bounds && placeAround(bounds, 0, bounds.radius / 2);
  }

  /**
   * When it has visibly sunk, or with the first orb, long before spirit is low: what sinks there, and what for. Whoever
   * has won once knows it.
   */
  private teach(): void {
    if (
      gameManager.playerData.clearedRealms.length > 0 ||
      tutorialSystem.isRunning() ||
      !tutorialSystem.startSequence(LESSON)
    )
      return;
    this.lesson = this.scene.words.announce("spiritLesson", translate("battle.spiritSinks"));
  }

  private take(orb: SpiritOrb): void {
    const battle = gameState.battleState;
    if (battle) {
      const restored = Math.floor(orb.restoreAmount * this.scene.skillSystem.getRegenBonusMultiplier());
      gameState.updatePlayerSpirit(battle.playerSpirit + restored);
    }
    orb.collect(() => this.pool?.release(orb));
  }

  onSpiritEmpty(): void {
    this.onSpiritLow();
  }

  /** Called with every change of low spirit, and that is every second. */
  onSpiritLow(): void {
    this.helpOut();
    const { playTime } = this.scene.clock;
    if (playTime < this.warnedUntil) return;
    this.warnedUntil = playTime + WARNING_PAUSE_MS;
    log.info("靈力不足");
    this.scene.words.announce("spiritLow", {
      title: translate("battle.spiritLow"),
      text: translate(this.goal ? "battle.spiritWay" : "pause.spirit"),
      isTrue: () => gameState.isSpiritLow,
    });
  }

  /** Takes the orbs off the field and frees the pooled ones. */
  destroy(): void {
    this.orbs = [];
    this.pool?.drain((orb) => orb.destroy());
    this.pool = undefined;
  }
}
