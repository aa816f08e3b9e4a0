/*
 * Gives other systems one narrow door to a running battle: they call a method here, and it passes
 * the request to the scene's own systems, to the shared game state or to a field action. Hardly
 * any state lives here; the scene is the one thing held, and battle figures are read afresh on
 * each call. Where a reward depends on the pet, the factor is applied here before the result goes
 * on. Questions about the player, immortal or pet answer null when there is none, and spirit
 * changes do nothing without a battle state.
 */
import type { Point } from "../combat/field";
import { heal, raiseMaxHp } from "../combat/health";
import type { BonusStat } from "../combat/stats";
import { eventBus } from "../core/bus/event-bus";
import { GameEvents } from "../core/bus/game-events";
import { translate, type UiKey } from "../core/locale";
import { GameLogger } from "../core/logger";
import { getLogicalZoom, setLogicalZoom } from "../core/screen/density";
import { gameState } from "../core/state/game-state";
import type { ShakeName } from "../effects/camera-catalogue";
import type { ParticlePresetName } from "../effects/particle-catalogue";
import type { ImmortalClass } from "../immortals/immortal-catalogue";
import { gainItem } from "../items/gain-item";
import { inventorySystem } from "../items/inventory-system";
import { nameOfItem } from "../items/item-names";
import type { ItemId } from "../items/item-registry";
import { petManager } from "../pets/pet-manager";
import { type AreaEffect, spawnArea } from "./area-effects";
import type { BattleScene } from "./battle-scene";
import { type Beams, burnNearby, fireBeams, strikeArea, stunNearest } from "./field-actions";
import { raisedMaximum } from "./gear/worn-stat-rules";
import { oncePlaying } from "./once-playing";
import { type Passage, teleport } from "./teleport";

const log = GameLogger.create("BattleScene");

/** What realm events, opportunities and pets may ask of the battle: any of them, whatever a name begins with. */
export class BattleHooks {
  constructor(private readonly scene: BattleScene) {}

  /**
   * Builds a new point on each call, so a caller that keeps it holds the position of that moment
   * and must ask again to follow the player.
   */
  getPlayerWorldPosition(): Point | null {
    const { player } = this.scene;
    return player ? { x: player.worldX, y: player.worldY } : null;
  }
  /**
   * Takes the camera's corner off a world position: with the camera at 300, 100, world point 340,
   * 180 lies at 40, 80 on the screen. Zoom plays no part.
   */
  worldToScreen(x: number, y: number): Point {
    return { x: x - this.scene.cameraX, y: y - this.scene.cameraY };
  }
  getCurrentImmortalClass(): ImmortalClass | null {
    return this.scene.immortalSystem.getCurrentImmortal()?.class ?? null;
  }
  getActivePetConfigId(): string | null {
    return petManager.getActivePet()?.configId ?? null;
  }

  /** Stats change by a difference only: what is written back would count the equipment twice. */
  opportunityAddBonusStat(key: BonusStat, delta: number): void {
    this.scene.skillSystem.addBonusStat(key, delta);
    // Without a battle state the maximum counts as 0 instead of throwing.
    const { playerMaxHp = 0 } = gameState.battleState ?? {};
    // Only this stat has a stored maximum that must follow it. What goes to raiseMaxHp is the gap
    // between the raised and the present maximum, not the new maximum itself.
    if (key === "maxHpPct") raiseMaxHp(raisedMaximum(playerMaxHp, 0, delta) - playerMaxHp);
  }
  opportunityRestoreSpirit(amount: number): void {
    const battle = gameState.battleState;
    // Adds to what is there now; the sum is not limited here to the maximum spirit.
    if (battle) gameState.updatePlayerSpirit(battle.playerSpirit + amount);
  }
  opportunityExpandSpiritMax(amount: number, isFilled: boolean): void {
    const battle = gameState.battleState;
    if (!battle) return;
    const maximum = battle.playerMaxSpirit + amount;
    // At 40 of 100 spirit, an amount of 20 leads to 120 of 120 when filled and to 40 of 120
    // otherwise. Both values go in one call, so the new maximum arrives together with the spirit
    // it has to hold.
    gameState.updatePlayerSpirit(isFilled ? maximum : battle.playerSpirit, maximum);
  }
  petSynergyHealPlayer(amount: number): void {
    heal(amount);
  }
  opportunityApplyShield(value: number, durationMs: number): void {
    this.scene.combatSystem.applyShield(value, durationMs);
  }
  /** Gives a stat for a while, and takes back exactly that. */
  opportunityLendBonusStat(key: BonusStat, amount: number, durationMs: number): void {
    this.scene.skillSystem.lendStat(key, amount, durationMs);
  }

  opportunityAddInventoryItem(itemId: ItemId, count: number): void {
    const gained = gainItem(itemId, count);
    // Words and count follow what gainItem reports, not what was asked for, so a result of 0 tells
    // the player that there was no room.
    const words = gained > 0 ? "opportunity.feedback.itemGain" : "rewardDesc.noRoom";
    const text = translate(words, { name: nameOfItem(itemId), count: gained });
    this.scene.skillSystem.popups.showGain(text, 0x66ff99);
  }
  opportunityGrantLingshi(baseAmount: number): void {
    const multiplier = this.scene.petSynergy.getLingshiBonusMul();
    // Rounded once, before anything is told: a base of 50 at a factor of 1.25 makes 62.5, hence
    // 63. Inventory, record, event and announcement all get this same number and cannot drift
    // apart.
    const amount = Math.round(baseAmount * multiplier);
    inventorySystem.addSpiritStones(amount);
    gameState.recordLingshiGained(amount);
    eventBus.emit(GameEvents.REWARD_GAINED, { type: "lingshi", amount });
    this.scene.words.announce("stones", translate("rewardDesc.lingshi", { amount }));
    log.info("靈石獲得", amount, baseAmount, multiplier);
  }

  opportunityDealAOEDamage(x: number, y: number, radius: number, damage: number): void {
    strikeArea(this.scene, x, y, radius, damage);
  }
  opportunityFireProjectiles(from: Point, beams: Beams): void {
    fireBeams(this.scene, from, beams);
  }
  /** An area is as wide, and lasts as long, as the pet at the player's side makes it. */
  opportunitySpawnAreaEffect(place: Point, area: AreaEffect): void {
    const { petSynergy } = this.scene;
    // Both factors multiply. The boost is asked for exactly once per spawned area, as its name
    // speaks of using it up; a second call for the same area could give another answer.
    const longer = petSynergy.getAreaEffectDurationMul() * petSynergy.consumeNextAreaEffectDurationBoost();
    // The rounded radius and duration must stand after the spread, or the area's own values would
    // overwrite them. A radius of 75 at 1.5 becomes 113.
    spawnArea(this.scene, place, {
      ...area,
      radius: Math.round(area.radius * petSynergy.getAreaEffectRadiusMul()),
      durationMs: Math.round(area.durationMs * longer),
    });
  }
  opportunityTeleport(passage: Passage, from: Point): void {
    teleport(this.scene, passage, from);
  }
  petSynergyApplyBurnToNearby(
    x: number,
    y: number,
    radius: number,
    damagePerTick: number,
    seconds: number,
  ): void {
    burnNearby(this.scene, x, y, radius, damagePerTick, seconds);
  }
  stunNearest(durationMs: number): void {
    stunNearest(this.scene, durationMs);
  }

  opportunityPlayVfx(x: number, y: number, particles: ParticlePresetName, shake?: ShakeName): void {
    // Callers give world coordinates, but the particles are placed on the screen, so the camera is
    // taken off first.
    const at = this.worldToScreen(x, y);
    this.scene.visualEffects.emitParticles(at.x, at.y, particles);
    if (shake) this.scene.visualEffects.shake(shake);
  }
  opportunityPlayCameraFx(kind: string): void {
    const camera = this.scene.cameras.main;
    // The numbers are a duration in milliseconds, then red, green and blue. A kind that none of
    // the branches knows has no effect.
    if (kind === "aoe" || kind === "projectile") camera.flash(180, 255, 245, 180);
    else if (kind === "area_effect") camera.flash(150, 200, 150, 255);
    else if (kind === "teleport") {
      camera.flash(200, 180, 180, 255);
      const zoom = getLogicalZoom(camera);
      // Swells the view by 15 percent in 120 ms and, through yoyo, returns in another 120 to the
      // zoom read just before: from 1 to 1.15 and back to 1.
      this.scene.tweens.addCounter({
        from: zoom,
        to: zoom * 1.15,
        duration: 120,
        ease: "Quad.easeOut",
        yoyo: true,
        onUpdate: (tween) => setLogicalZoom(camera, tween.getValue() ?? 1),
      });
    }
  }
  opportunityTryShowTutorial(): void {
    oncePlaying(this.scene, () => this.scene.opportunityTutorial.showIfNeeded());
  }
  /** Two of the same name run side by side, unless they share an id. */
  opportunityRegisterBuff(name: UiKey, color: number, durationMs: number, id?: string): void {
    const { clock, opportunityBuffHUD } = this.scene;
    // Without an id, the name joined to the play time serves as one. It is not returned, so a
    // caller that wants to end the buff early through opportunityUnregisterBuff has to pass its
    // own.
    opportunityBuffHUD.addBuff(id ?? `${name}_${clock.playTime}`, name, color, durationMs);
  }
  opportunityUnregisterBuff(id: string): void {
    this.scene.opportunityBuffHUD.removeBuff(id);
  }
  /**
   * The keys come in as plain strings; the casts satisfy the compiler and check nothing at run
   * time.
   */
  petSynergyShowResonanceBanner(nameKey: string, descriptionKey: string): void {
    this.scene.words.announce("resonance", {
      title: translate(nameKey as UiKey),
      text: translate(descriptionKey as UiKey),
    });
  }
  tryApplyPetClassResonance(): void {
    this.scene.petSynergy.detectAndApplyResonance();
  }
}
