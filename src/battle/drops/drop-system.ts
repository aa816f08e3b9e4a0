import { spiritRoot } from "../../account/spirit-root/spirit-root";
import type { EnemyDeathPayload } from "../../combat/battle-events";
import { eventBus } from "../../core/bus/event-bus";
import { GameEvents } from "../../core/bus/game-events";
import { ObjectPool } from "../../core/performance/object-pool";
import type { PetBattleSystem } from "../../pets/pet-battle-system";
import type { BattleScene } from "../battle-scene";
import type { EquipAbilityManager } from "../gear/equip-ability-manager";
import { type Attracted, attract } from "./attraction";
import { applyDrop } from "./drop-effects";
import { type DropConfig, rollDrops } from "./drop-rolls";
import { DropView } from "./drop-view";

export type { DropConfig } from "./drop-rolls";
export type { DropRarity, DropType } from "./drop-tables";

const POOL_INITIAL_SIZE = 30;
const POOL_MAX_SIZE = 100;
const COLLECT_RADIUS = 30;
const ABSORB_RADIUS = 100;
const ABSORB_SPEED = 200;
const ABSORB_ACCELERATION = 800;
const FORCED_SPEED = 3 * ABSORB_SPEED;
const LIFETIME_MS = 30000;
/** A drop blinks for the last seconds of its life. */
const BLINK_FROM_MS = 25000;

interface Drop extends Attracted {
  readonly config: DropConfig;
  readonly view: DropView;
  ageMs: number;
  /** The player has it already: what still flies is only seen. */
  isClaimed: boolean;
}

/** The loot on the field: rolled at each death, drawn to the player, gone after half a minute. */
export class DropSystem {
  private readonly pool: ObjectPool<DropView>;
  private drops: Drop[] = [];
  private rangePercent = 0;
  private eggBonus = 0;
  private isForced = false;
  private pet: PetBattleSystem | undefined;
  private equipment: EquipAbilityManager | undefined;

  constructor(scene: BattleScene) {
    this.pool = new ObjectPool(
      () => new DropView(scene),
      (view) => view.hide(),
      POOL_INITIAL_SIZE,
      POOL_MAX_SIZE,
      (view) => view.destroy(),
    );
    eventBus.on(GameEvents.ENEMY_DEATH, this.onEnemyDeath);
  }

  /** In percent. */
  setPickupRangeBonus(percent: number): void {
    this.rangePercent = percent;
  }
  /** A fraction. */
  setEasterEggDropBonus(fraction: number): void {
    this.eggBonus = fraction;
  }
  setPetBattleSystem(pet: PetBattleSystem): void {
    this.pet = pet;
  }
  setEquipmentAbilityManager(abilities: EquipAbilityManager): void {
    this.equipment = abilities;
  }

  private readonly onEnemyDeath = (death: EnemyDeathPayload): void => {
    const bonuses = {
      all:
        spiritRoot.getTalentBonus("resource") +
        (this.pet?.getMechanicHandler()?.getDropBonus() ?? 0) +
        (this.equipment?.getDropBonus() ?? 0),
      tierOnly: this.eggBonus,
      finerMaterials: spiritRoot.hasSpecialEffect("resource"),
    };
    for (const drop of rollDrops(death, bonuses)) this.spawnDrop(drop);
  };

  spawnDrop(config: DropConfig): void {
    const view = this.pool.acquire();
    view.show(config);
    const speed = this.isForced ? FORCED_SPEED : 0;
    this.drops.push({ config, view, worldX: config.x, worldY: config.y, speed, ageMs: 0, isClaimed: false });
    const { type, value, rarity } = config;
    eventBus.emit(GameEvents.DROP_SPAWN, { type, value, rarity });
  }

  update(elapsedMs: number, playerX: number, playerY: number, cameraX: number, cameraY: number): void {
    const factor = 1 + this.rangePercent / 100;
    const reach = ABSORB_RADIUS * factor;
    const attraction = { reach, startSpeed: ABSORB_SPEED, acceleration: ABSORB_ACCELERATION };
    // Collecting a skill book or a recipe can change the list: the drops of this frame are walked as they were.
    for (const drop of [...this.drops].reverse()) {
      drop.ageMs += elapsedMs;
      if (drop.ageMs >= LIFETIME_MS) {
        this.remove(drop, 200, 0.5);
        continue;
      }
      if (drop.ageMs > BLINK_FROM_MS) drop.view.setAlpha(0.5 + 0.5 * Math.sin((drop.ageMs / 200) * Math.PI));
      const distance = attract(drop, playerX, playerY, elapsedMs, attraction);
      if (drop.speed > 0) drop.view.setScale(Math.min(1, Math.max(0.3, distance / reach)));
      if (distance <= COLLECT_RADIUS * factor) this.collect(drop);
      else {
        const bob = drop.speed > 0 ? 0 : 3 * Math.sin(0.003 * drop.ageMs);
        drop.view.place(drop.worldX - cameraX, drop.worldY - cameraY + bob);
      }
    }
  }

  private collect(drop: Drop): void {
    this.remove(drop, 100, 0);
    this.claim(drop);
    const { type, value, rarity } = drop.config;
    eventBus.emit(GameEvents.DROP_PICKUP, { type, value, rarity });
  }

  private claim(drop: Drop): void {
    if (drop.isClaimed) return;
    drop.isClaimed = true;
    applyDrop(drop.config);
  }

  private remove(drop: Drop, fadeMs: number, scale: number): void {
    this.drops = this.drops.filter((candidate) => candidate !== drop);
    drop.view.vanish(fadeMs, scale, () => this.pool.release(drop.view));
  }

  getDropCount(): number {
    return this.drops.length;
  }

  /** Everything flies to the player at once, also what falls from now on: the victory waits for all of it. */
  startForceAbsorb(): void {
    this.isForced = true;
    for (const drop of this.drops) drop.speed = Math.max(drop.speed, FORCED_SPEED);
  }

  /** The boss has said its last, and all that it has left is on its way. */
  get isGathering(): boolean {
    return this.isForced;
  }

  /** Whatever lies about is the player's at once, however long it may still fly to them. */
  claimAll(): void {
    for (const drop of this.drops) this.claim(drop);
  }

  /** Takes everything from the field. Nobody has it. */
  clearAll(): void {
    for (const { view } of this.drops) this.pool.release(view);
    this.drops = [];
  }

  destroy(): void {
    eventBus.off(GameEvents.ENEMY_DEATH, this.onEnemyDeath);
    this.drops = [];
    this.pool.drain((view) => view.destroy());
  }
}
