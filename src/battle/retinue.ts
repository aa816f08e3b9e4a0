import { defend, heal, raiseMaxHp } from "../combat/health";
import { GameLogger } from "../core/logger";
import { gameState } from "../core/state/game-state";
import { EquipAbilityManager } from "../items/equip-ability-manager";
import { inventorySystem } from "../items/inventory-system";
import { PetBattleSystem, type PetPlayerRef } from "../pets/pet-battle-system";
import { PetFollower } from "../pets/pet-follower";
import { petManager } from "../pets/pet-manager";
import type { BattleScene } from "./battle-scene";
import { attackOf, raisedMaximum } from "./equipment-rules";

const log = GameLogger.create("BattleScene");

/** What the player wears. It raises the maximum of HP and spirit, not what there is of them at the start. */
export function applyEquipment(scene: BattleScene): void {
  const { skillSystem, combatSystem, dropSystem } = scene;
  const bonuses = inventorySystem.calculateEquipmentBonuses();
  skillSystem.setEquipmentBonuses(bonuses);
  combatSystem.setPlayerDamage(attackOf(scene.currentRealm, bonuses));

  const battle = gameState.battleState;
  if (battle) {
    const { playerMaxHp } = battle;
    raiseMaxHp(raisedMaximum(playerMaxHp, bonuses.hp, bonuses.hp_percent) - playerMaxHp, true);
    if (bonuses.spirit || bonuses.spirit_percent)
      gameState.updatePlayerSpirit(
        battle.playerSpirit,
        raisedMaximum(battle.playerMaxSpirit, bonuses.spirit, bonuses.spirit_percent),
      );
  }

  const abilities = new EquipAbilityManager(scene, scene.player);
  abilities.initialize();
  const feedback = skillSystem.getHitFeedbackSystem();
  if (feedback) abilities.setHitFeedback(feedback);
  combatSystem.setEquipmentAbilityManager(abilities);
  dropSystem.setEquipmentAbilityManager(abilities);
  scene.equipAbilityManager = abilities;
}

/** The pet at the player's side, if one is out. */
export function bringPet(scene: BattleScene): void {
  const petData = petManager.getActivePet();
  log.info("[PetInit]", petManager.getActivePetId(), petManager.getAllPets().length);
  if (!petData) {
    log.warn("[PetInit] 沒有出戰中的靈寵！");
    return;
  }
  const { player, combatSystem, dropSystem } = scene;
  scene.petFollower = new PetFollower(scene, { petData, x: player.worldX + 40, y: player.worldY });
  scene.petBattleSystem = new PetBattleSystem(scene, scene.petFollower);
  scene.petBattleSystem.setPlayerRef(handleFor(scene));
  combatSystem.setPetBattleSystem(scene.petBattleSystem);
  dropSystem.setPetBattleSystem(scene.petBattleSystem);
}

function handleFor(scene: BattleScene): PetPlayerRef {
  const { player, combatSystem, skillSystem } = scene;
  let damageReduction = 0;
  defend("petArmor", () => damageReduction);
  return {
    heal,
    addShield: (amount) => log.debug("靈寵護盾", amount),
    getPosition: () => ({ x: player.worldX, y: player.worldY }),
    setDamageReduction: (fraction) => {
      damageReduction = fraction;
    },
    setInvulnerable: (invulnerable) => {
      if (invulnerable) player.addInvulnerability("pet");
      else player.removeInvulnerability("pet");
    },
    getHp: () => gameState.battleState?.playerHp ?? 0,
    getMaxHp: () => gameState.battleState?.playerMaxHp ?? 100,
    getAttack: () => combatSystem.attackDamage,
    setSpeed: (speed) => player.setSpeed(speed),
    getSpeed: () => player.speed,
    setAttackSpeedBonus: (percent) => skillSystem.setPetAttackSpeedBonus(percent),
  };
}
