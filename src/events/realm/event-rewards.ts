import { translate } from "../../core/locale";
import { randomInt } from "../../core/random";
import { gameState } from "../../core/state/game-state";
import { inventorySystem } from "../../items/inventory-system";
import type { Amount, EventResult, EventReward, EventRewards as Rewards } from "./event-types";

const drawn = (amount: Amount): number => (typeof amount === "number" ? amount : randomInt(...amount));

/** Gives what events have promised. */
export class EventRewards {
  /** The lines that tell what was given. */
  give(rewards: Rewards, { success, usePartial }: EventResult, _progress: number): string[] {
    const list = success ? ((usePartial && rewards.partial) ?? rewards.success) : rewards.failure;
    return (list || []).flatMap((reward) => this.grant(reward) ?? []);
  }

  giveStones(amount: Amount): number {
    const stones = drawn(amount);
    inventorySystem.addSpiritStones(stones);
    gameState.recordLingshiGained(stones);
    return stones;
  }

  private grant(reward: EventReward): string | undefined {
    if (reward.type === "lingshi")
      return translate("rewardDesc.lingshi", { amount: this.giveStones(reward.amount) });
    return undefined;
  }
}
