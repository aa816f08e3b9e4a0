/*
 * Keeps the balance of spirit in a battle from two updates fed with elapsed milliseconds. One
 * charges the realm's cost each second and turns to HP when spirit is gone; the other lays out
 * orbs at intervals and credits those the player reaches. The realm's rates come from `reset`, and
 * orbs appear only after `initOrbPool`. An orb goes from the pool to the active list, then through
 * its burst and back to the pool.
 */
import { placeAround } from "../../combat/field";
import { hurt, isSafe } from "../../combat/health";
import { GameConfig, type RealmId } from "../../core/config";
import { translate } from "../../core/locale";
import { GameLogger } from "../../core/logger";
import { ObjectPool } from "../../core/performance/object-pool";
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
const WARNING_PAUSE_MS = 10_000;

/** Spirit runs out second by second; without it, life does. Orbs around the player refill it. */
export class BattleSpiritManager {
  private realm: (typeof GameConfig.REALM_SPIRIT)[RealmId] = GameConfig.REALM_SPIRIT.fanren;
  private consumeMs = 0;
  private drainMs = 0;
  private orbMs = 0;
  private warnedUntil = 0;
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
      // The excess is dropped, not carried over: with frames of 16 ms the tick comes at 1008 ms
      // and counting starts again from 0.
      this.consumeMs = 0;
      gameState.updatePlayerSpirit(battle.playerSpirit - this.consumption());
    }
    // Runs after the charge, so the frame that uses up the last spirit already counts towards the
    // first loss of HP.
    this.drainLife(elapsedMs);
  }

  /**
   * Cost of one tick. With a rate of 2, a skill bonus of 10 and a pet bonus of 0.25, relief is 0.3
   * + 0.5 and the cost 1.2. The pet's share scales with the rate, the skill's doesn't.
   */
  private consumption(): number {
    const { skillSystem, petBattleSystem } = this.scene;
    const rate = this.realm.consumeRate * skillSystem.getSpiritConsumeMultiplier();
    const relief =
      0.03 * skillSystem.getSpiritRegenBonus() +
      rate * (petBattleSystem?.getMechanicHandler()?.getSpiritRegenBonus() ?? 0);
    // However great the relief, a tick never gives spirit back.
    return Math.max(0, rate - relief);
  }

  private drainLife(elapsedMs: number): void {
    const battle = gameState.battleState;
    if (!battle || battle.playerSpirit > 0 || isSafe()) {
      // A started second is forgotten as soon as spirit returns or the player is protected: after
      // 900 ms without spirit, one orb makes the count begin anew.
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
      // Holds the places of this batch only. Orbs left from earlier batches are not compared.
      const placed: { x: number; y: number }[] = [];
      for (let i = 0; i < this.realm.orbCount; i++) this.placeOrb(placed);
    }
    const { player, cameraX, cameraY } = scene;
    // The filter also acts: `update` returns true for an orb that has reached the player, which is
    // then credited and leaves the list in the same pass.
    this.orbs = this.orbs.filter((orb) => {
      if (!orb.update(elapsedMs, player.worldX, player.worldY, cameraX, cameraY)) return true;
      this.take(orb);
      return false;
    });
  }

  private placeOrb(placed: { x: number; y: number }[]): void {
    const { player, enemySpawner } = this.scene;
    // Each try draws a new place. When all five are too near an enemy or another new orb, this orb
    // is left out until the next interval.
    for (let i = 0; i < PLACE_TRIES; i++) {
      const { x, y } = placeAround({ x: player.worldX, y: player.worldY }, ORB_WAY.min, ORB_WAY.max);
      const isCrowded = enemySpawner
        .getEnemies()
        .some((enemy) => Math.hypot(enemy.worldX - x, enemy.worldY - y) < GAP_TO_ENEMIES);
      if (isCrowded || placed.some((orb) => Math.hypot(orb.x - x, orb.y - y) < GAP_TO_ORBS)) continue;
      const orb = this.pool?.acquire();
      if (!orb) return;
      orb.reset(x, y, this.realm.orbRestore);
      this.orbs.push(orb);
      placed.push({ x, y });
      return;
    }
  }

  private take(orb: SpiritOrb): void {
    const battle = gameState.battleState;
    if (battle) {
      // Rounded down after the multiplier: 30 × 1.25 = 37.5 gives 37.
      const restored = Math.floor(orb.restoreAmount * this.scene.skillSystem.getRegenBonusMultiplier());
      gameState.updatePlayerSpirit(battle.playerSpirit + restored);
    }
    // Released only when the burst is over; sooner, the pool could hand out an orb that is still
    // vanishing. By then `destroy` may have removed the pool, hence the optional call.
    orb.collect(() => this.pool?.release(orb));
  }

  /** Told with every change of low spirit, and that is every second. */
  onSpiritLow(): void {
    const { playTime } = this.scene.clock;
    if (playTime < this.warnedUntil) return;
    // Measured in play time: a warning at 4000 keeps the next one back until 14000.
    this.warnedUntil = playTime + WARNING_PAUSE_MS;
    log.info("靈力不足");
    this.scene.words.announce("spiritLow", {
      title: translate("battle.spiritLow"),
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
