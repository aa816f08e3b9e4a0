import { heal } from "../../combat/health";
import { eventBus } from "../../core/bus/event-bus";
import type { RealmId } from "../../core/config";
import { translate } from "../../core/locale";
import { chance, pick, randomInt } from "../../core/random";
import { gameState } from "../../core/state/game-state";
import { gainItem } from "../../items/gain-item";
import { inventorySystem } from "../../items/inventory-system";
import { nameOfItem } from "../../items/item-names";
import { findRecipe } from "../../items/item-registry";
import type { EventEffects } from "./event-effects";
import type { Amount, EventBonus, EventResult, RealmEventReward, RealmEventRewards } from "./event-types";

const EXP_OF_ORB = 10;

const drawn = (amount: Amount): number => (typeof amount === "number" ? amount : randomInt(...amount));

/** Which list an event pays: where there is none for how it has gone, whoever has tried gets something for it. */
function listFor(
  { success, partial, failure }: RealmEventRewards,
  { success: hasWon, usePartial }: EventResult,
  progress: number,
): readonly RealmEventReward[] {
  if (hasWon && usePartial && partial) return partial;
  const own = hasWon ? success : failure;
  if (own) return own;
  return progress > 0 && partial ? partial.map((reward) => scaled(reward, progress)) : [];
}

/** Some pay by how much was done. */
function scaled(reward: RealmEventReward, progress: number): RealmEventReward {
  const { count_per, amount_per } = reward;
  const worth = (per: number) => Math.floor(10 * progress * per);
  return {
    ...reward,
    ...(count_per !== undefined && { count: worth(count_per) }),
    ...(amount_per !== undefined && { amount: worth(amount_per) }),
  } as RealmEventReward;
}

type RewardOf<Type extends RealmEventReward["type"]> = Extract<RealmEventReward, { type: Type }>;
type Grants = {
  readonly [Type in RealmEventReward["type"]]: (reward: RewardOf<Type>) => string | undefined;
};

/** What a battle's events have brought so far. */
export interface EarnedInEvents {
  lingshi: number;
  exp: number;
  /** Ids, one for each gift. */
  items: string[];
}

/** Gives what events have promised, and tells what it was. */
export class EventRewards {
  earned: EarnedInEvents = { lingshi: 0, exp: 0, items: [] };

  constructor(
    private readonly effects: EventEffects,
    private readonly onResourceGain?: (type: "lingshi" | "exp", amount: number) => void,
  ) {}

  /** The lines that tell what was given. */
  give(rewards: RealmEventRewards, result: EventResult, progress: number): string[] {
    return listFor(rewards, result, progress).flatMap((reward) => this.grant(reward) || []);
  }

  /** One reward, and the line that tells it if there is something to tell. */
  grant(reward: RealmEventReward): string | undefined {
    return (this.grants[reward.type] as (reward: RealmEventReward) => string | undefined)(reward);
  }

  giveStones(amount: Amount): number {
    const stones = drawn(amount);
    inventorySystem.addSpiritStones(stones);
    gameState.recordLingshiGained(stones);
    this.count("lingshi", stones);
    return stones;
  }

  private giveExp(amount: number): void {
    gameState.addExp(amount);
    this.count("exp", amount);
  }

  private count(type: "lingshi" | "exp", amount: number): void {
    this.earned[type] += amount;
    this.onResourceGain?.(type, amount);
  }

  /** The line that `tell` makes of how many have come into the bag, or that there is no room for any. */
  giveMaterial({ id, count }: RewardOf<"rare_material">, tell: (gained: number) => string): string {
    const gained = gainItem(id, count);
    if (gained > 0) this.earned.items.push(id);
    return gained > 0 ? tell(gained) : translate("rewardDesc.noRoom", { name: nameOfItem(id) });
  }

  /** One that the player lacks: its name, or nothing when all are found. */
  giveRecipe(realm?: RealmId): string | undefined {
    const missing = inventorySystem.getUnobtainedRecipes(realm);
    if (missing.length === 0) return undefined;
    const id = pick(missing);
    inventorySystem.giveRecipe(id);
    this.earned.items.push(id);
    const name = nameOfItem(id);
    gameState.recordSpecialReward(translate("rewardDesc.recipePrefix") + name);
    return name;
  }

  private readonly grants: Grants = {
    lingshi: ({ amount }) => translate("rewardDesc.lingshi", { amount: this.giveStones(amount) }),
    exp: ({ amount }) => {
      this.giveExp(amount);
      return translate("rewardDesc.exp", { amount });
    },
    exp_orb: ({ count }) => {
      this.giveExp(EXP_OF_ORB * count);
      return translate("rewardDesc.expOrb", { count });
    },
    skill_upgrade_chance: ({ probability }) => {
      eventBus.emit("skill:upgrade_choice", { probability });
      return translate("rewardDesc.skillUpgrade");
    },
    spirit_restore: ({ amount }) => {
      const battle = gameState.battleState;
      if (!battle) return undefined;
      const { playerSpirit, playerMaxSpirit } = battle;
      const points =
        typeof amount === "number"
          ? amount
          : Math.floor((playerMaxSpirit * Number.parseInt(amount, 10)) / 100);
      gameState.updatePlayerSpirit(playerSpirit + points);
      return translate("rewardDesc.spiritRestore");
    },
    hp_restore: ({ amount }) => {
      heal(amount);
      return translate("rewardDesc.hpRestore", { amount });
    },
    rare_material: (reward) => {
      const name =
        (findRecipe(reward.id) ? translate("rewardDesc.recipePrefix") : "") + nameOfItem(reward.id);
      return this.giveMaterial(reward, (count) => translate("rewardDesc.getMaterialCount", { name, count }));
    },
    recipe_random: ({ probability, realm }) => {
      if (!chance(probability)) return undefined;
      const name = this.giveRecipe(realm);
      return name ? translate("rewardDesc.recipePrefix") + name : translate("rewardDesc.allRecipesCollected");
    },
    buff: ({ duration, effect = {} }) => {
      for (const [bonus, percent] of Object.entries(effect))
        this.effects.lend(bonus as EventBonus, percent, duration);
      return translate("rewardDesc.buff");
    },
    // No immortal remembers favour yet: nothing is given, and nothing told.
    immortal_favor: () => undefined,
  };
}
