/*
 * Lets a pet help in two separate ways. Resonance is settled by one call: if class and pet match,
 * the stats are raised at once and the factors are kept for others to read. Gifts come later and
 * don't depend on it: when an opportunity is resolved, the pet of that moment is looked up and its
 * gift goes to the scene, to the bus, or into a factor that waits for the next area.
 */
import type { BattleScene } from "../../battle/battle-scene";
import type { BonusStat } from "../../combat/stats";
import { BusListeners } from "../../core/bus/bus-listeners";
import { eventBus } from "../../core/bus/event-bus";
import { GameEvents } from "../../core/bus/game-events";
import { entryOf } from "../../core/entry-of";
import { GameLogger } from "../../core/logger";
import {
  PET_CLASS_RESONANCE,
  PET_OPPORTUNITY_SYNERGY,
  type PetClassResonance,
} from "./pet-synergy-catalogue";

const log = GameLogger.create("PetSynergy");

/** What an immortal's class and the pet at the player's side give each other. */
export class PetSynergy {
  private readonly listeners = new BusListeners();
  /**
   * While it's undefined, the three getters below answer 1, which changes nothing in a product.
   */
  private resonance: PetClassResonance | undefined;
  private nextAreaDuration = 1;

  constructor(private readonly scene: BattleScene) {
    this.listeners.on(GameEvents.OPPORTUNITY_RESOLVED, () => this.onOpportunityResolved());
  }

  /** Once a battle, when the immortal has come. */
  detectAndApplyResonance(): void {
    const { hooks } = this.scene;
    const immortalClass = hooks.getCurrentImmortalClass();
    const resonance = immortalClass && PET_CLASS_RESONANCE[immortalClass];
    if (!resonance || resonance.pet !== hooks.getActivePetConfigId()) return;
    this.resonance = resonance;
    // A second call would ask for the same stats again, hence one call a battle.
    for (const [stat, amount] of Object.entries(resonance.bonusStats ?? {}))
      hooks.opportunityAddBonusStat(stat as BonusStat, amount);
    const { name } = resonance;
    hooks.petSynergyShowResonanceBanner(`petSynergy.h.${name}.name`, `petSynergy.h.${name}.desc`);
    log.info("共鳴:", name);
  }

  getAreaEffectRadiusMul(): number {
    return this.resonance?.areaEffectRadiusMul ?? 1;
  }
  getAreaEffectDurationMul(): number {
    return this.resonance?.areaEffectDurationMul ?? 1;
  }
  getLingshiBonusMul(): number {
    return this.resonance?.lingshiBonusMul ?? 1;
  }
  /** A factor for the next area effect alone. */
  consumeNextAreaEffectDurationBoost(): number {
    // Read before the reset: the first area takes the factor, and the one after it gets 1.
    const boost = this.nextAreaDuration;
    this.nextAreaDuration = 1;
    return boost;
  }

  private onOpportunityResolved(): void {
    const { hooks } = this.scene;
    const gift = entryOf(PET_OPPORTUNITY_SYNERGY, hooks.getActivePetConfigId() ?? "");
    const player = hooks.getPlayerWorldPosition();
    // Without a player position even the gifts that need no place are dropped.
    if (!gift || !player) return;
    switch (gift.kind) {
      case "bonus_lingshi":
        hooks.opportunityGrantLingshi(gift.value);
        break;
      case "bonus_heal":
        hooks.petSynergyHealPlayer(gift.value);
        this.scene.skillSystem.popups.showHeal(gift.value);
        break;
      case "apply_burn_nearby":
        hooks.petSynergyApplyBurnToNearby(player.x, player.y, gift.radius, gift.value, gift.durationSec);
        break;
      case "area_effect_duration_mul":
        // The area that this answer may have laid is there already: the factor is for the next one.
        this.nextAreaDuration = gift.value;
        break;
      case "reduce_spawn_interval":
        // Reaches the schedule through the spawner's listener. With 30 s left, a share of 0.8
        // leaves 24 s; the waits after that have their full length again.
        eventBus.emit("petSynergy:reduceSpawnInterval", { mul: gift.value });
    }
  }

  destroy(): void {
    this.listeners.removeAll();
  }
}
