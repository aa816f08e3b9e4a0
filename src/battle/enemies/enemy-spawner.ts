/*
 * Decides when enemies come, keeps the list of the living and moves them each frame. `update`
 * first advances the wave, surge and spawn clocks and then moves everybody; each spawn takes a
 * body from the pool and resets it from a template. Deaths arrive over the event bus: the fallen
 * one goes from the list to the fading set, and its `onDeathComplete` brings it back to the pool.
 * The realm's own boss stands outside list and pool and needs its own update call. `destroy` must
 * end the battle, or the bus would go on calling this object.
 */
import { getBossForRealm } from "../../bosses/boss-catalogue";
import { BossEnemy } from "../../bosses/boss-enemy";
import { DEFAULT_THRESHOLDS } from "../../bosses/boss-rules";
import type { EnemyDeathPayload } from "../../combat/battle-events";
import { placeAround } from "../../combat/field";
import { eventBus } from "../../core/bus/event-bus";
import { GameEvents } from "../../core/bus/game-events";
import { GameConfig, type RealmId } from "../../core/config";
import { getDataText } from "../../core/locale";
import { GameLogger } from "../../core/logger";
import { ObjectPool } from "../../core/performance/object-pool";
import { performanceManager } from "../../core/performance/performance-manager";
import { QUALITY_TIERS, type QualityLimits, type QualityTier } from "../../core/performance/quality-tiers";
import { random } from "../../core/random";
import { gameManager } from "../../core/state/game-manager";
import { gameState } from "../../core/state/game-state";
import type { BattleScene } from "../battle-scene";
import { makeRoom } from "./crowd";
import { Enemy, type EnemyConfig } from "./enemy";
import {
  type EnemyTemplate,
  FANREN_ENEMY_TEMPLATES,
  LEGACY_FANREN_BOSS_TEMPLATE,
  LEGACY_UPPER_BOSS_TEMPLATE,
  UPPER_REALM_ENEMY_TEMPLATES,
} from "./enemy-catalogue";
import { emptyShotPool, setShotLimit } from "./enemy-shots";
import {
  drawTemplate,
  ELITE_SPAWN_INTERVAL,
  SPAWN_DEPTH,
  SURGE_DURATION_MS,
  SURGE_TIMES,
  SURGE_WARNING_MS,
  scaledStats,
  spawnDistance,
  spawnInterval,
  spawnPoint,
  surgeElites,
  surgeSize,
  WAVE_INTERVAL,
  waveConfig,
} from "./spawn-rules";

const log = GameLogger.create("EnemySpawner");

const POOL_INITIAL_SIZE = 20;
const POOL_MAX_SIZE = 120;
/** Enemies farther outside the screen than this are hidden and only come nearer. */
const CULL_MARGIN = 600;
/** How far behind the summon's shield enemies are held. */
const HOLD_GAP = 15;

interface EnemySpawnerConfig {
  realm: RealmId;
  /**
   * Functions instead of numbers, because the player walks on after the spawner is built; each
   * spawn and each frame asks anew.
   */
  playerX: () => number;
  playerY: () => number;
}

/** The enemies of one battle: when they come, where they stand, who is still alive. */
export class EnemySpawner {
  private enemies: readonly Enemy[] = [];
  /** Fallen ones whose picture is still fading. */
  private readonly fading = new Set<Enemy>();
  private readonly pool: ObjectPool<Enemy>;
  private readonly templates: readonly EnemyTemplate[];
  private readonly bossTemplate: EnemyTemplate;
  private limits: QualityLimits;
  /**
   * Never set back, so a body that served before gets a new id at each spawn. `onEnemyDeath` finds
   * the fallen by that id.
   */
  private idCounter = 0;
  private spawnTimer = 0;
  private eliteTimer = 0;
  private waveTimer = 0;
  /**
   * 0 until the first `update`, which announces wave 1.
   */
  private wave = 0;
  /**
   * Counted by hand: `spawnElite` adds, the death of an elite subtracts, `clearAllEnemies` starts
   * over. Only the elites that come by timer are held back by it.
   */
  private eliteCount = 0;
  private surgeTimer = 0;
  /**
   * Surges begun so far, which is also the index of the next one in `SURGE_TIMES`.
   */
  private surgeCount = 0;
  private surging = false;
  private surgeWarned = false;
  private paused = false;
  private bossSpawned = false;
  private boss: Enemy | null = null;
  private advancedBoss: BossEnemy | null = null;

  constructor(
    private readonly scene: BattleScene,
    private readonly config: EnemySpawnerConfig,
  ) {
    const isFirstRealm = config.realm === "fanren";
    this.templates = isFirstRealm ? FANREN_ENEMY_TEMPLATES : UPPER_REALM_ENEMY_TEMPLATES;
    this.bossTemplate = isFirstRealm ? LEGACY_FANREN_BOSS_TEMPLATE : LEGACY_UPPER_BOSS_TEMPLATE;
    this.limits = performanceManager.getQualitySettings();
    // The shot limit belongs to the whole module, so each battle sets it at the start instead of
    // waiting for a change of quality.
    this.applyLimits(this.limits);
    this.pool = new ObjectPool(
      () => this.makeIdleEnemy(),
      (enemy) => enemy.deactivate(),
      POOL_INITIAL_SIZE,
      POOL_MAX_SIZE,
      (enemy) => enemy.destroy(),
    );
    // Both handlers are arrow functions kept in fields: `this` stays bound, and `destroy` can take
    // off the very same function.
    eventBus.on(GameEvents.ENEMY_DEATH, this.onEnemyDeath);
    eventBus.on("performance:qualityChanged", this.onQualityChanged);
  }

  private readonly onQualityChanged = (tier: QualityTier): void => this.applyLimits(QUALITY_TIERS[tier]);

  private applyLimits(limits: QualityLimits): void {
    this.limits = limits;
    setShotLimit(limits.maxEnemyProjectiles);
    log.info("品質設定", limits);
  }

  private makeIdleEnemy(): Enemy {
    // Placeholder numbers, far off the field. The body gets its real ones from `reset` in
    // `createEnemy`.
    const enemy = new Enemy(this.scene, {
      id: `pool_${this.idCounter++}`,
      type: "normal",
      x: -9999,
      y: -9999,
      hp: 1,
      damage: 0,
      speed: 0,
      exp: 0,
    });
    enemy.deactivate();
    return enemy;
  }

  /** One frame of play. */
  update(elapsedMs: number, cameraX: number, cameraY: number): void {
    // The timers stand still too, so no spawns are made up for after a pause. Surges begin by the
    // battle's own elapsed time, which isn't kept here.
    if (this.paused) return;
    this.spawnTimer += elapsedMs;
    this.eliteTimer += elapsedMs;
    this.waveTimer += elapsedMs;
    // Must come before `spawnByTimer`, which asks for the limits of the current wave: in the first
    // frame that would still be wave 0.
    this.advanceWaves();
    this.advanceSurges(elapsedMs);
    this.spawnByTimer();
    this.moveEnemies(elapsedMs, cameraX, cameraY);
  }

  /** During the summon enemies gather around the shield, and none come. */
  updateSummoningEnemies(elapsedMs: number, cameraX: number, cameraY: number, holdRadius: number): void {
    this.moveEnemies(elapsedMs, cameraX, cameraY, holdRadius + HOLD_GAP);
  }

  updateAdvancedBoss(
    elapsedMs: number,
    playerX: number,
    playerY: number,
    cameraX: number,
    cameraY: number,
  ): void {
    if (!this.advancedBoss?.isAlive) return;
    this.advancedBoss.update(elapsedMs, playerX, playerY, cameraX, cameraY);
    this.advancedBoss.setScreenPosition(cameraX, cameraY);
  }

  private advanceWaves(): void {
    // Waves count from 1. If one frame leaps over several intervals, only the last wave is
    // announced.
    const wave = Math.floor(this.waveTimer / WAVE_INTERVAL) + 1;
    if (wave <= this.wave) return;
    this.wave = wave;
    eventBus.emit(GameEvents.WAVE_START, { wave, multiplier: waveConfig(wave).spawnMultiplier });
    // This elite comes on top of those by timer, and without a look at the limit.
    if (wave > 1) this.spawnElite();
  }

  private advanceSurges(elapsedMs: number): void {
    // One surge at a time. If the next one falls due meanwhile, it starts in the frame after this
    // one's end, without a warning.
    if (this.surging) {
      this.surgeTimer += elapsedMs;
      if (this.surgeTimer < SURGE_DURATION_MS) return;
      this.surging = false;
      eventBus.emit(GameEvents.SURGE_END, { surgeNumber: this.surgeCount });
      return;
    }
    const battle = gameState.battleState;
    // Undefined once the last surge has begun, and then no more come.
    const next = SURGE_TIMES[this.surgeCount];
    if (!battle || next === undefined) return;
    // The table is in seconds, the battle's time in milliseconds: an entry of 60 at 55000 ms
    // leaves 5000.
    const left = next * 1000 - battle.elapsedTime;
    if (left <= 0) this.startSurge();
    else if (left <= SURGE_WARNING_MS) this.prepareSurge();
  }

  private prepareSurge(): void {
    // The horde arrives at once, so its bodies are built during the warning, one a frame.
    if (this.pool.size < surgeSize(this.surgeCount + 1) + 2) this.pool.warmup(this.pool.size + 1);
    // The building above goes on in each frame of the warning time, but the event is sent once.
    // `startSurge` clears the flag for the next surge.
    if (this.surgeWarned) return;
    this.surgeWarned = true;
    eventBus.emit(GameEvents.SURGE_WARNING, {
      surgeNumber: this.surgeCount + 1,
      timeUntilSurge: SURGE_WARNING_MS,
    });
  }

  private startSurge(): void {
    this.surging = true;
    this.surgeTimer = 0;
    this.surgeWarned = false;
    // Raised before the sizes are asked for, so that they match the `surgeCount + 1` for which the
    // warning built bodies.
    this.surgeCount += 1;
    const planned = surgeSize(this.surgeCount);
    // Stops early when the field is full; the event below still tells the planned number.
    for (let i = 0; i < planned && this.hasRoom; i++) this.spawnNormal();
    this.sendElites(surgeElites(this.surgeCount));
    eventBus.emit(GameEvents.SURGE_START, {
      surgeNumber: this.surgeCount,
      duration: SURGE_DURATION_MS,
      enemyCount: planned,
    });
  }

  private spawnByTimer(): void {
    const interval = spawnInterval(gameState.battleState?.elapsedTime ?? 0, this.wave, this.surging);
    const most = Math.min(waveConfig(this.wave).maxEnemies, this.limits.maxEnemiesCap);
    // On a full field the timer runs on, so the next one comes as soon as there is room. Setting
    // it to 0 drops the surplus, and a long wait yields a single spawn.
    if (this.spawnTimer >= interval && this.enemies.length < most) {
      this.spawnTimer = 0;
      this.spawnNormal();
      // In a surge about every second spawn brings a companion. The limit isn't asked again, so it
      // may be passed by one.
      if (this.surging && random() < 0.5) this.spawnNormal();
    }
    const mostElites = this.surging ? this.limits.maxElitesSurge : this.limits.maxElites;
    if (this.eliteTimer >= ELITE_SPAWN_INTERVAL && this.eliteCount < mostElites) {
      this.eliteTimer = 0;
      this.spawnElite();
    }
  }

  private pointAround(factor: number): { x: number; y: number } {
    return spawnPoint(this.config.playerX(), this.config.playerY(), factor);
  }

  private spawnNormal(): void {
    const template = drawTemplate(this.templates, "normal");
    if (template) this.createEnemy(template, this.pointAround(1));
  }

  private spawnElite(): void {
    const template = drawTemplate(this.templates, "elite");
    if (!template) return;
    this.createEnemy(template, this.pointAround(1.2));
    this.eliteCount += 1;
    eventBus.emit(GameEvents.ENEMY_SPAWN, {
      type: "elite",
      name: getDataText("enemies", template.id, "name"),
    });
  }

  /** So many elites at once, whatever the limit. */
  sendElites(count: number): void {
    for (let i = 0; i < count; i++) this.spawnElite();
  }

  /** For a surge: the device may not bear more. */
  private get hasRoom(): boolean {
    // With a cap of 80 a surge may fill the field up to 85, while spawns by timer stop at 80 or
    // sooner.
    return this.enemies.length < this.limits.maxEnemiesCap + 5;
  }

  /**
   * For callers that choose the place themselves, in world coordinates. Neither timers nor limits
   * apply.
   */
  spawnEnemyAt(x: number, y: number): Enemy | null {
    const template = drawTemplate(this.templates, "normal");
    return template ? this.createEnemy(template, { x, y }) : null;
  }

  /**
   * Makes an event beast out of the realm's first normal template. Its HP replaces the realm's
   * scaled value, while its damage stays scaled: green_wolf gives 40 * 15 = 600 HP at an `hpScale`
   * of 1, and a size of 1.5 * 20 = 30.
   */
  spawnGoldenBeastAt(
    x: number,
    y: number,
    speedMultiplier = 1,
    hpScale = 1,
    beastVisual = "golden",
    color = 0xffd700,
  ): Enemy | null {
    const template = this.templates.find((candidate) => candidate.type === "normal");
    if (!template) return null;
    return this.createEnemy(
      template,
      { x, y },
      {
        isGoldenBeast: true,
        beastVisual,
        templateId: beastVisual === "golden" ? "golden_beast" : `event_${beastVisual}`,
        size: 1.5 * (template.size ?? 20),
        hp: template.baseHp * 15 * hpScale,
        speed: template.baseSpeed * speedMultiplier,
        color,
      },
    );
  }

  /**
   * The one way from template to living enemy, for the legacy boss too. `overrides` are spread
   * last and so win over the template and the scaling for the realm.
   */
  private createEnemy(
    template: EnemyTemplate,
    position: { x: number; y: number },
    overrides: Partial<EnemyConfig> = {},
  ): Enemy {
    // The body may have lived before, so `reset` is handed the optional fields as well, even where
    // the template leaves them undefined.
    const enemy = this.pool.acquire();
    enemy.reset({
      id: `enemy_${this.idCounter++}`,
      templateId: template.id,
      type: template.type,
      ...position,
      ...scaledStats(template, this.config.realm),
      speed: template.baseSpeed,
      exp: template.baseExp,
      size: template.size,
      color: template.color,
      behaviorType: template.behaviorType,
      attackRange: template.attackRange,
      projectileSpeed: template.projectileSpeed,
      attackInterval: template.attackInterval,
      ...overrides,
    });
    enemy.setHitFeedbackSystem(this.scene.skillSystem.getHitFeedbackSystem());
    enemy.onDeathComplete = this.releaseFaded;
    this.enemies = [...this.enemies, enemy];
    return enemy;
  }

  /**
   * Taken from the set first: once back in the pool the body may be handed out again, and
   * `moveEnemies` must not place it twice.
   */
  private readonly releaseFaded = (enemy: Enemy): void => {
    this.fading.delete(enemy);
    this.releaseEnemy(enemy);
  };

  /**
   * Only gives the body back. It doesn't take the enemy from the list, so that must have happened
   * before.
   */
  releaseEnemy(enemy: Enemy): void {
    this.pool.release(enemy);
  }

  /** The realm's boss, once a battle. A realm without one of its own gets the enemies' boss, and none is returned. */
  spawnBoss(): BossEnemy | null {
    if (this.bossSpawned) return null;
    // Never set back, not even by `clearAll`, so no second boss comes after the first has fallen.
    this.bossSpawned = true;
    const boss = getBossForRealm(this.config.realm, gameManager.playerData.firstImmortalId);
    log.debug("spawnBoss", this.config.realm, boss?.id);
    if (!boss) {
      // This boss joins the common list and is moved with the rest. The event reads `maxHp` from
      // the enemy because the template's HP isn't yet scaled for the realm.
      this.boss = this.createEnemy(this.bossTemplate, this.pointAround(1.5));
      eventBus.emit(GameEvents.BOSS_SPAWN, {
        name: getDataText("enemies", this.bossTemplate.id, "name"),
        hp: this.boss.maxHp,
        isAdvanced: false,
      });
      return null;
    }
    // Its stage is laid around it: nobody has to leave the field for that.
    const nearest = spawnDistance(2);
    const player = { x: this.config.playerX(), y: this.config.playerY() };
    const { x, y } = placeAround(player, nearest, nearest + SPAWN_DEPTH);
    this.advancedBoss = new BossEnemy(this.scene, boss, x, y);
    this.advancedBoss.setHitFeedbackSystem(this.scene.skillSystem.getHitFeedbackSystem());
    eventBus.emit(GameEvents.BOSS_SPAWN, {
      name: boss.name,
      title: boss.title,
      hp: boss.hp,
      isAdvanced: true,
      phaseThresholds: boss.phaseThresholds ?? DEFAULT_THRESHOLDS,
    });
    return this.advancedBoss;
  }

  /**
   * Does nothing while no boss of the realm's own has come.
   */
  setBossImmortal(immortalId: string): void {
    this.advancedBoss?.setCurrentImmortal(immortalId);
  }

  /**
   * Enemies first act in world coordinates, then `makeRoom` gets the near ones together, and the
   * screen positions come last, so that pictures show where everybody ended up. A `holdRadius` of
   * 0 holds nobody, as no distance is below 0.
   */
  private moveEnemies(elapsedMs: number, cameraX: number, cameraY: number, holdRadius = 0): void {
    const playerX = this.config.playerX();
    const playerY = this.config.playerY();
    const { GAME_WIDTH, GAME_HEIGHT } = GameConfig;
    const crowd: Enemy[] = [];
    // A status can kill in the middle of this walk; the list itself is replaced then, never changed.
    for (const enemy of this.enemies) {
      const screenX = enemy.worldX - cameraX;
      const screenY = enemy.worldY - cameraY;
      const isNear =
        screenX > -CULL_MARGIN &&
        screenX < GAME_WIDTH + CULL_MARGIN &&
        screenY > -CULL_MARGIN &&
        screenY < GAME_HEIGHT + CULL_MARGIN;
      // One that was pushed back gets no update of its own in this frame, but its shots still fly.
      if (!this.holdOff(enemy, playerX, playerY, holdRadius)) {
        if (isNear) enemy.update(elapsedMs, playerX, playerY);
        else enemy.updateMinimal(elapsedMs, playerX, playerY);
      }
      enemy.setCulled(!isNear);
      // The shots of a far one stand still on the field, which isn't the same as on the screen.
      enemy.updateProjectiles(isNear ? elapsedMs : 0, cameraX, cameraY);
      // Asked after the update, which may have killed it.
      if (isNear && enemy.isAlive) crowd.push(enemy);
    }
    makeRoom(crowd, playerX, playerY, elapsedMs);
    // Reads the list anew: whoever died during the walk is now among the fading and is placed by
    // the next loop.
    for (const enemy of this.enemies) enemy.setScreenPosition(cameraX, cameraY);
    for (const enemy of this.fading) enemy.setScreenPosition(cameraX, cameraY);
  }

  /**
   * Moves an enemy within the radius straight out to its edge and tells whether it did. One
   * standing 30 to the right of the player, with a radius of 100, lands 100 to the right. One
   * exactly on the player has no direction to go and is left alone.
   */
  private holdOff(enemy: Enemy, playerX: number, playerY: number, radius: number): boolean {
    const dx = enemy.worldX - playerX;
    const dy = enemy.worldY - playerY;
    const distance = Math.hypot(dx, dy);
    if (distance >= radius || distance === 0) return false;
    enemy.setWorldPosition(playerX + (dx / distance) * radius, playerY + (dy / distance) * radius);
    return true;
  }

  private readonly onEnemyDeath = (death: EnemyDeathPayload): void => {
    // Stops at 0, because an elite may die after `clearAllEnemies` has already reset the count.
    if (death.isElite) this.eliteCount = Math.max(0, this.eliteCount - 1);
    // An id that isn't in the list moves nobody, but the kill is recorded all the same.
    const fallen = this.enemies.find((enemy) => enemy.id === death.id);
    if (fallen) {
      this.fading.add(fallen);
      this.enemies = this.enemies.filter((enemy) => enemy !== fallen);
    }
    if (death.isBoss) this.boss = null;
    gameState.recordKill(death.isElite, death.isBoss);
  };

  /** The living enemies, the legacy boss among them. The list never changes: each spawn and death makes a new one. */
  getEnemies(): readonly Enemy[] {
    return this.enemies;
  }

  /** The enemies' boss while it lives. It only comes to realms without one of their own: see `getAdvancedBoss`. */
  getBoss(): Enemy | null {
    return this.boss;
  }

  /** The realm's own boss once it has come, also after its death. */
  getAdvancedBoss(): BossEnemy | null {
    return this.advancedBoss;
  }

  isBossSpawned(): boolean {
    return this.bossSpawned;
  }

  getCurrentWave(): number {
    return this.wave;
  }

  /**
   * Holds back `update` alone; `updateSummoningEnemies` and `updateAdvancedBoss` don't look at it.
   */
  setPaused(paused: boolean): void {
    this.paused = paused;
    log.info(paused ? "暫停" : "繼續");
  }

  /** Takes every enemy but the legacy boss from the field, without a death. */
  clearAllEnemies(): void {
    // These go to the pool at once. Those already fading aren't touched and return by
    // `releaseFaded`.
    for (const enemy of this.enemies) if (enemy !== this.boss) this.pool.release(enemy);
    this.enemies = this.boss ? [this.boss] : [];
    this.eliteCount = 0;
  }

  /** Takes everybody from the field, whatever kind of boss among them. */
  clearAll(): void {
    // Forgotten first, because `clearAllEnemies` spares whomever this field points to.
    this.boss = null;
    this.clearAllEnemies();
    this.advancedBoss?.destroy();
    this.advancedBoss = null;
  }

  destroy(): void {
    eventBus.off(GameEvents.ENEMY_DEATH, this.onEnemyDeath);
    eventBus.off("performance:qualityChanged", this.onQualityChanged);
    this.enemies = [];
    this.fading.clear();
    this.boss = null;
    this.advancedBoss?.destroy();
    this.advancedBoss = null;
    this.pool.drain((enemy) => enemy.destroy());
    // The idle pictures lie in a pool of the whole module, which outlives this object. Left there,
    // they would be handed to the next battle although their scene is over.
    emptyShotPool();
  }
}
