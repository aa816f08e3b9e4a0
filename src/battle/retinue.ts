/*
 * Prepares a battle for what the player brings along: the worn gear and the active pet. Each
 * function reads the inventory or the pet roster, builds the objects that carry the effects,
 * stores them on the scene and hands them to the combat and drop systems. The player and the
 * combat, drop and skill systems must therefore be on the scene before either function runs. Worn
 * defence and pet armour are registered as callbacks under their own names.
 */
import { defend, heal, raiseMaxHp, restoreHp } from "../combat/health";
import { wornStat } from "../combat/stats";
import { GameLogger } from "../core/logger";
import { gameState } from "../core/state/game-state";
import { inventorySystem } from "../items/inventory-system";
import type { PetPlayerRef } from "../pets/mechanics/pet-mechanic-handler";
import { PetBattleSystem } from "../pets/pet-battle-system";
import { PetFollower } from "../pets/pet-follower";
import { petManager } from "../pets/pet-manager";
import type { BattleScene } from "./battle-scene";
import { EquipAbilityManager } from "./gear/equip-ability-manager";
import { Regeneration } from "./gear/regeneration";
import { attackOf, defenceShare, raisedMaximum } from "./gear/worn-stat-rules";

const log = GameLogger.create("BattleScene");

/** What the player wears. However much HP and spirit it adds, the battle begins with all of them. */
export function applyEquipment(scene: BattleScene): void {
  const { skillSystem, combatSystem, dropSystem } = scene;
  const bonuses = inventorySystem.calculateEquipmentBonuses();
  skillSystem.setEquipmentBonuses(bonuses);
  combatSystem.setPlayerDamage(attackOf(scene.currentRealm, bonuses));
  scene.regeneration = new Regeneration(wornStat(bonuses, "hpRegen"));
  defend("wornDefence", () => defenceShare(wornStat(bonuses, "defense")));

  const battle = gameState.battleState;
  if (battle) {
    const { playerMaxHp, playerMaxSpirit } = battle;
    // The call takes the increase and not the new total, hence the subtraction: a maximum raised
    // from 100 to 130 passes 30.
    raiseMaxHp(raisedMaximum(playerMaxHp, bonuses.hp, bonuses.hp_percent) - playerMaxHp);
    // Without either spirit bonus the spirit is left untouched. With one, the new maximum is
    // passed twice, as current value and as maximum, so the bar begins full.
    if (bonuses.spirit || bonuses.spirit_percent) {
      const spirit = raisedMaximum(playerMaxSpirit, bonuses.spirit, bonuses.spirit_percent);
      gameState.updatePlayerSpirit(spirit, spirit);
    }
  }

  const abilities = new EquipAbilityManager(scene, scene.player);
  abilities.initialize();
  abilities.setHitFeedback(skillSystem.getHitFeedbackSystem());
  combatSystem.setEquipmentAbilityManager(abilities);
  dropSystem.setEquipmentAbilityManager(abilities);
  scene.equipAbilityManager = abilities;
}

/** The pet at the player's side, if one is out. */
export function bringPet(scene: BattleScene): void {
  const petData = petManager.getActivePet();
  log.info("[PetInit]", petManager.getActivePetId(), petManager.getAllPets().length);
  // Having no pet out is a normal case: both pet fields stay unset, and their users have to allow
  // for that.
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

/**
 * Builds the pet mechanics' access to the player. The getters read the player, the battle state
 * and the combat system at each call, so a later change of HP or attack is seen.
 */
function handleFor(scene: BattleScene): PetPlayerRef {
  const { player, combatSystem, skillSystem } = scene;
  let damageReduction = 0;
  // The callback and `setDamageReduction` share this one variable. A new fraction replaces the
  // last one, so reductions set one after the other don't add up.
  defend("petArmor", () => damageReduction);
  return {
    heal,
    restoreHp,
    getPosition: () => ({ x: player.worldX, y: player.worldY }),
    setDamageReduction: (fraction) => {
      damageReduction = fraction;
    },
    setInvulnerable: (invulnerable) => {
      if (invulnerable) player.addInvulnerability("pet");
      else player.removeInvulnerability("pet");
    },
    // Without a battle state the pet is told 0 HP out of 100, which keeps a division by the
    // maximum valid.
    getHp: () => gameState.battleState?.playerHp ?? 0,
    getMaxHp: () => gameState.battleState?.playerMaxHp ?? 100,
    getAttack: () => combatSystem.attackDamage,
    setAttackSpeedBonus: (percent) => skillSystem.setPetAttackSpeedBonus(percent),
  };
}
