import { eventBus } from "../../core/bus/event-bus";
import { GameEvents } from "../../core/bus/game-events";
import { GameLogger } from "../../core/logger";
import { saveSystem } from "../../core/save/save-system";
import { gameManager } from "../../core/state/game-manager";
import { inventorySystem } from "../../items/inventory-system";
import { TALENT_IDS, TALENT_LEVELS, type TalentId, type TalentLevel } from "./talent-catalogue";

const log = GameLogger.create("SpiritRoot");

/** The talents that the player refines for good. Their levels stand in the player's record. */
class SpiritRoot {
  getTalentLevel(talent: TalentId): number {
    return gameManager.playerData.reincarnationTalents[talent];
  }

  /** A share: 0.03 makes it 3 % more. */
  getTalentBonus(talent: TalentId): number {
    return this.getTalentLevelConfig(talent, this.getTalentLevel(talent) - 1)?.value ?? 0;
  }

  /** True at the talent's last level. */
  hasSpecialEffect(talent: TalentId): boolean {
    return this.getTalentLevel(talent) >= TALENT_LEVELS[talent].length;
  }

  /** The first level has the index 0. */
  getTalentLevelConfig(talent: TalentId, index: number): TalentLevel | undefined {
    return TALENT_LEVELS[talent][index];
  }

  /** What the next level costs; nothing after the last. */
  getUpgradeCost(talent: TalentId): number | undefined {
    return this.getTalentLevelConfig(talent, this.getTalentLevel(talent))?.cost;
  }

  canUpgradeTalent(talent: TalentId): boolean {
    const cost = this.getUpgradeCost(talent);
    return cost !== undefined && inventorySystem.getCurrency("spiritStones") >= cost;
  }

  hasUpgradeAvailable(): boolean {
    return TALENT_IDS.some((talent) => this.canUpgradeTalent(talent));
  }

  /** Buys the next level. False when there is none, or when the stones don't suffice. */
  upgradeTalent(talent: TalentId): boolean {
    const cost = this.getUpgradeCost(talent);
    if (cost === undefined) return false;
    if (!this.canUpgradeTalent(talent)) {
      log.warn(`靈石不足，需要 ${cost}`);
      return false;
    }
    const level = this.getTalentLevel(talent) + 1;
    saveSystem.together(() => {
      inventorySystem.removeCurrency("spiritStones", cost);
      const { reincarnationTalents } = gameManager.playerData;
      gameManager.updatePlayerData({ reincarnationTalents: { ...reincarnationTalents, [talent]: level } });
      eventBus.emit(GameEvents.REINCARNATE);
    });
    log.info(`${talent} 升至 Lv.${level}，消耗 ${cost} 靈石`);
    return true;
  }

  /** Nothing: a battle's merit ends with it. */
  settleGongde(): number {
    return 0;
  }

  /** None: no skill outlives its battle. */
  consumeRetainedSkill(): string | null {
    return null;
  }
}

export const spiritRoot = new SpiritRoot();
