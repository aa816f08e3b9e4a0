import { gameState } from "../core/game-state";
import type { ImmortalClass } from "../immortals/immortal-catalogue";
import { inventorySystem } from "../items/inventory-system";
import { petManager } from "../pets/pet-manager";
import type { BattleScene } from "./battle-scene";

export interface Point {
  x: number;
  y: number;
}

/** How a volley of an opportunity finds its way. */
export type ProjectileMode = "nearest" | "homing" | "spread";
export type AreaEffectKind = "fire" | "ice" | "poison" | "lightning" | "healing";

/** What realm events, opportunities and pets may ask of the battle. */
export class BattleHooks {
  constructor(protected readonly scene: BattleScene) {}

  getPlayerWorldPosition(): Point | null {
    const { player } = this.scene;
    return player ? { x: player.worldX, y: player.worldY } : null;
  }
  /** The world point in the upper left corner of the screen. */
  getCameraWorldPosition(): Point {
    return { x: this.scene.cameraX, y: this.scene.cameraY };
  }
  worldToScreen(x: number, y: number): Point {
    return { x: x - this.scene.cameraX, y: y - this.scene.cameraY };
  }
  getCurrentImmortalClass(): ImmortalClass | null {
    return this.scene.immortalSystem?.getCurrentImmortal()?.class ?? null;
  }
  getActivePetConfigId(): string | null {
    return petManager.getActivePet()?.configId ?? null;
  }
  opportunityGetPlayerResources(): { hp: number; maxHp: number; spirit: number; maxSpirit: number } | null {
    const battle = gameState.battleState;
    if (!battle) return null;
    const { playerHp, playerMaxHp, playerSpirit, playerMaxSpirit } = battle;
    return { hp: playerHp, maxHp: playerMaxHp, spirit: playerSpirit, maxSpirit: playerMaxSpirit };
  }

  opportunityGetBonusStat(key: string): number {
    return this.scene.skillSystem?.getBonusStat(key) ?? 0;
  }
  /** Stats change by a difference only: what is written back would count the equipment twice. */
  opportunityAddBonusStat(key: string, delta: number): void {
    this.scene.skillSystem?.addBonusStat(key, delta);
  }
  opportunityRestoreSpirit(_amount: number): void {}
  opportunityExpandSpiritMax(_amount: number, _fill: boolean): void {}
  opportunityExpandMaxHpPct(_fraction: number): void {}
  petSynergyHealPlayer(_amount: number): void {}
  opportunityApplyShield(value: number, durationMs: number): void {
    this.scene.combatSystem?.applyShield(value, durationMs);
  }
  opportunityExpandPickupRange(_percent: number, _durationMs: number): void {}

  opportunityAddInventoryItem(itemId: string, count: number): void {
    inventorySystem.addItem(itemId, count);
  }
  opportunityGrantLingshi(_baseAmount: number): void {}

  opportunityDealAOEDamage(_x: number, _y: number, _radius: number, _damage: number): void {}
  opportunityFireProjectiles(
    _x: number,
    _y: number,
    _count: number,
    _mode: string,
    _damage: number,
    _reach: number,
  ): void {}
  opportunitySpawnAreaEffect(
    _x: number,
    _y: number,
    _kind: string,
    _radius: number,
    _durationMs: number,
    _strength: number,
  ): void {}
  opportunityTeleport(_params: unknown, _playerX: number, _playerY: number): void {}
  petSynergyApplyBurnToNearby(
    _x: number,
    _y: number,
    _radius: number,
    _damagePerTick: number,
    _seconds: number,
  ): void {}

  opportunityPlayVfx(_x: number, _y: number, _particles: string, _shake?: string): void {}
  opportunityPlayCameraFx(_kind: string): void {}
  opportunityTryShowTutorial(): void {
    this.scene.opportunityTutorial?.showIfNeeded();
  }
  opportunityRegisterBuff(id: string, nameKey: string, color: number, durationMs: number): void {
    this.scene.opportunityBuffHUD?.addBuff(id, nameKey, color, durationMs);
  }
  opportunityUnregisterBuff(id: string): void {
    this.scene.opportunityBuffHUD?.removeBuff(id);
  }
  petSynergyShowResonanceBanner(nameKey: string, descriptionKey: string): void {
    this.scene.banners?.showResonanceBanner(nameKey, descriptionKey);
  }
  tryApplyPetClassResonance(): void {
    this.scene.petSynergy?.detectAndApplyResonance();
  }
}
