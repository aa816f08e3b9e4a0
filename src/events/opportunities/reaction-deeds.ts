/*
 * Turns a reaction's params into calls on the battle scene. `react` finds where the player stands,
 * picks the deed by `kind` and hands it the occasion together with the params. The deeds keep no
 * state: whatever lasts, such as a lent stat or a zone, is passed to the scene along with its
 * duration.
 */
import type { BattleScene } from "../../battle/battle-scene";
import type { Point } from "../../combat/field";
import type { BonusStat } from "../../combat/stats";
import type { UiKey } from "../../core/locale";
import { chance, pick } from "../../core/random";
import type { ReactionKind, ReactionParams } from "./reaction-catalogue";

interface Occasion {
  readonly scene: BattleScene;
  /** Where the thing lay. */
  readonly thing: Point;
  /**
   * The thing's own place when the player's isn't known.
   */
  readonly player: Point;
  readonly name: UiKey;
}

type ParamsOf<Kind extends ReactionKind> = Extract<ReactionParams, { kind: Kind }>;
type Deeds = {
  readonly [Kind in ReactionKind]: (occasion: Occasion, params: ParamsOf<Kind>) => void;
};

/**
 * A stat missing here gets the grey that `lend` falls back to.
 */
const LENT_COLORS: Readonly<Partial<Record<BonusStat, number>>> = {
  damageBonus: 0xff4444,
  treasure_damageBonus: 0xff4444,
  critChance: 0xffd700,
  damageReduction: 0x4488ff,
};

/**
 * Both calls get the same duration, which keeps the registered buff in step with the stat.
 */
function lend({ scene, name }: Occasion, stat: BonusStat, amount: number, durationMs: number): void {
  scene.hooks.opportunityLendBonusStat(stat, amount, durationMs);
  scene.hooks.opportunityRegisterBuff(name, LENT_COLORS[stat] ?? 0xaaaaaa, durationMs);
}

const DEEDS: Deeds = {
  // Centred on the thing, whereas projectiles and areas are given the player's place.
  aoe: ({ scene, thing }, { radius, damage }) =>
    scene.hooks.opportunityDealAOEDamage(thing.x, thing.y, radius, damage),
  projectile: ({ scene, player }, beams) => scene.hooks.opportunityFireProjectiles(player, beams),
  buff: (occasion, { stat, amount, durationMs }) => lend(occasion, stat, amount, durationMs),
  shield: ({ scene }, { amount, durationMs }) => scene.hooks.opportunityApplyShield(amount, durationMs),
  heal_spirit: ({ scene }, { amount }) => {
    scene.hooks.opportunityRestoreSpirit(amount);
    scene.skillSystem.popups.showSpirit(amount);
  },
  expand_spirit: ({ scene }, { amount }) => scene.hooks.opportunityExpandSpiritMax(amount, true),
  item_drop: ({ scene }, { from, count }) => scene.hooks.opportunityAddInventoryItem(pick(from), count),
  area_effect: ({ scene, player }, area) => scene.hooks.opportunitySpawnAreaEffect(player, area),
  teleport: ({ scene, player }, passage) => scene.hooks.opportunityTeleport(passage, player),
  // With a double chance of 0.3, 80 stones become 160 about three times in ten; a gift without one
  // passes 0. Pickup range is lent directly, so unlike a `buff` it registers no name or colour.
  chest_modifier: ({ scene: { hooks } }, { gift }) => {
    if ("itemId" in gift) hooks.opportunityAddInventoryItem(gift.itemId, gift.count);
    else if ("stones" in gift)
      hooks.opportunityGrantLingshi(gift.stones * (chance(gift.doubleChance ?? 0) ? 2 : 1));
    else hooks.opportunityLendBonusStat("pickupRange", gift.pickupRange, gift.durationMs);
  },
  run_stat: ({ scene }, { stat, amount }) => scene.hooks.opportunityAddBonusStat(stat, amount),
};

/** Does what the immortal does with the thing. `name` is what it is called. */
export function react(scene: BattleScene, params: ReactionParams, thing: Point, name: UiKey): void {
  const player = scene.hooks.getPlayerWorldPosition() ?? thing;
  // TypeScript can't link the deed it looks up to the kind of these params, hence the cast.
  // `Deeds` ties each key to its own params, so the pair matches.
  const deed = DEEDS[params.kind] as (occasion: Occasion, params: ReactionParams) => void;
  deed({ scene, thing, player, name }, params);
}
