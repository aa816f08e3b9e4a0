import type { EquipAbilityManager } from "../../items/equip-ability-manager";
import type { PetBattleSystem } from "../../pets/pet-battle-system";
import type { BattleScene } from "../battle-scene";

export type DropType = "spirit_stone" | "material" | "equipment" | "skill_book" | "health_orb" | "spirit_orb";
export type DropRarity = "common" | "rare" | "epic" | "legendary";

export interface DropConfig {
  type: DropType;
  x: number;
  y: number;
  value: number;
  rarity?: DropRarity;
  materialId?: string;
}

export class DropSystem {
  constructor(protected readonly scene: BattleScene) {}

  update(_elapsedMs: number, _playerX: number, _playerY: number, _cameraX: number, _cameraY: number): void {}
  setPickupRangeBonus(_percent: number): void {}
  setEasterEggDropBonus(_fraction: number): void {}
  setPetBattleSystem(_pet: PetBattleSystem): void {}
  setEquipmentAbilityManager(_abilities: EquipAbilityManager): void {}
  spawnDrop(_drop: DropConfig): void {}
  getDropCount(): number {
    return 0;
  }
  startForceAbsorb(): void {}
  clearAll(): void {}
  destroy(): void {}
}
