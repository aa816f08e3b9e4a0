import type { ChestConfig, ChestReward } from "../../account/chests/chest-catalogue";
import { doubled } from "../../account/chests/chest-rewards";
import { type ChestSystem, chestSystem } from "../../account/chests/chest-system";
import { GameLogger } from "../../core/logger";
import { analytics } from "../../platform/analytics";

const log = GameLogger.create("ChestPanel");

/** An opened chest on its way to the player: what was rolled is granted exactly so, and once. */
export class ChestClaim {
  private isSettled = false;

  constructor(
    readonly chest: ChestConfig,
    readonly rewards: readonly ChestReward[],
    private readonly chests: ChestSystem = chestSystem,
  ) {}

  /** Throws when nothing could be granted: the chest then waits as it did before. */
  take(): void {
    if (this.settle(false)) this.chests.confirmChestClaim(this.chest.id, this.rewards);
  }

  /** For an ad that was watched. False when it came to the plain reward. */
  takeDoubled(session?: string): boolean {
    if (!this.settle(true)) return false;
    const { id } = this.chest;
    try {
      analytics.grantForAd(
        "chest_double",
        session,
        () => void this.chests.confirmChestClaim(id, doubled(this.rewards), true),
      );
      return true;
    } catch (error) {
      log.error(`雙倍領取失敗，發放普通獎勵: ${id}`, error);
      this.chests.confirmChestClaim(id, this.rewards);
      return false;
    }
  }

  private settle(isDoubled: boolean): boolean {
    if (this.isSettled) {
      log.warn(`寶箱 ${this.chest.id} 已領取，跳過重複領取 (doubled=${isDoubled})`);
      return false;
    }
    this.isSettled = true;
    log.info(`領取寶箱 ${this.chest.id} (doubled=${isDoubled})`, this.rewards);
    return true;
  }
}
