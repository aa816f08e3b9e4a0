/*
 * Answers what happens in a battle with sounds, flashes, shakes, particles and texts handed to
 * `scene.words`. Two things are remembered between calls. The close call moves from a hard blow to
 * the recovery that a later look at the HP finds. Combinations gather in a list while one
 * inspiration effect plays, and its end tells them all together. Once the fight is won, wishes and
 * boons are passed over here, because the result names them.
 */
import { LAYER } from "../../combat/layers";
import { audioSystem } from "../../core/audio/audio-system";
import { eventBus } from "../../core/bus/event-bus";
import type { EventPayloads } from "../../core/bus/event-payloads";
import { GameEvents } from "../../core/bus/game-events";
import { GameConfig } from "../../core/config";
import { entryOf } from "../../core/entry-of";
import { getDataText, translate } from "../../core/locale";
import { GameLogger } from "../../core/logger";
import { UI_COLORS } from "../../core/screen/theme";
import { gameState } from "../../core/state/game-state";
import { msSince, now } from "../../core/time";
import { lastWishSystem } from "../../immortals/last-wish-system";
import { EQUIP_ABILITY_BY_ITEM } from "../../items/equip-ability-catalogue";
import { nameOfItem } from "../../items/item-names";
import { analytics } from "../../platform/analytics";
import type { SkillCombo } from "../../skills/skill-types";
import { addFieldShape } from "../../ui/field-shapes";
import type { BattleScene } from "../battle-scene";
import { RecipeBoonTutorial } from "../gear/recipe-boon-tutorial";
import { ComboInspirationEffect } from "../hud/combo-inspiration";

const log = GameLogger.create("BattleScene");
const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
const GOLD = [255, 215, 0] as const;
/**
 * Counted from the last sound played, not the last blow: of blows at 0, 200 and 350 ms the first
 * and the third are heard.
 */
const HURT_SOUND_PAUSE_MS = 300;
/** The share of all HP from which on a blow is seen all over the screen. */
const HEAVY_BLOW = 0.15;
/** HP below the first is a brush with death, above the second it is survived. */
const CLOSE_CALL = { BELOW: 0.2, ABOVE: 0.5 };
const COMBO = "combo";

/** What the battle shows when a skill evolves, skills combine, a boon is found or an event begins and ends. */
export class BattleAnnouncements {
  /**
   * There only while the effect plays, which is the sign that `celebrate` is still to come and
   * will empty the list.
   */
  private inspiration: ComboInspirationEffect | undefined;
  /** Found, but not yet told: one pair of skills may complete two at once. */
  private readonly combinations: SkillCombo[] = [];
  /**
   * Infinitely long ago, so the first blow isn't held back by the pause.
   */
  private lastHurtSound = Number.NEGATIVE_INFINITY;
  /**
   * Only moves forward, so each of the two reactions comes at most once.
   */
  private closeCall: "none" | "near-death" | "survived" = "none";
  private readonly boonTutorial: RecipeBoonTutorial;

  constructor(private readonly scene: BattleScene) {
    this.boonTutorial = new RecipeBoonTutorial(scene);
  }

  onPlayerDamage(damage: number): void {
    const { scene } = this;
    if (msSince(this.lastHurtSound) > HURT_SOUND_PAUSE_MS) {
      this.lastHurtSound = now();
      audioSystem.playSFXIfExists("sfx_player_hit");
    }
    scene.visualEffects.hitEffect(WIDTH / 2, HEIGHT / 2);
    const battle = gameState.battleState;
    if (!battle) return;
    const { playerHp, playerMaxHp } = battle;
    const share = damage / playerMaxHp;
    // A blow of 30 on a maximum of 100 is a share of 0.3 and hits with 0.6; from half the maximum
    // on the strength stays at 1.
    if (share >= HEAVY_BLOW) scene.advancedEffects.hitEffect(Math.min(1, 2 * share));
    scene.petBattleSystem?.notifyPlayerDamaged(damage, playerHp, playerMaxHp);
    // HP of 0 is death, not a close call. Of a maximum of 100, 19 HP count and 20 don't.
    if (this.closeCall !== "none" || playerHp <= 0 || playerHp / playerMaxHp >= CLOSE_CALL.BELOW) return;
    this.closeCall = "near-death";
    scene.immortalSystem.showNearDeathDialogue();
  }

  /** Told with every look at the HP: who comes back from the edge hears a word about it, once a battle. */
  onHpShown(ratio: number): void {
    // Nothing happens unless `onPlayerDamage` has marked the brush with death before. At exactly
    // half the HP the hero isn't through yet.
    if (this.closeCall !== "near-death" || ratio <= CLOSE_CALL.ABOVE) return;
    this.closeCall = "survived";
    this.scene.immortalSystem.notifyCloseCall();
  }

  onSkillEvolved(skill: EventPayloads["skill:evolved"][0]): void {
    const { scene } = this;
    const word = (field: string) => getDataText("skillEvolution", skill.evolvedSkillId, field);
    // An empty name gives way to the id, so the title is never left blank.
    const name = word("name") || skill.evolvedSkillId;
    log.info("技能進化: ", skill.skillId, "→", name);
    scene.words.announce("evolution", {
      title: translate("battle.skillEvolved", { name }),
      text: word("description"),
    });
    scene.cameras.main.flash(300, ...GOLD);
    scene.shakeView(300, 0.01);
    scene.visualEffects.shake("MEDIUM");
    scene.visualEffects.emitParticles(WIDTH / 2, 0.3 * HEIGHT, "MAGIC");
  }

  onComboActivated(combo: SkillCombo): void {
    const { scene } = this;
    log.info("技能組合:", combo.id);
    analytics.skillCombo({ comboId: combo.id, skills: getDataText("skillCombos", combo.id, "name") });
    scene.passiveBuffBar.addCombo(combo);
    this.combinations.push(combo);
    // The effect under way will tell this one too, as it's already in the list; a second effect or
    // slowdown would only overlap the first.
    if (this.inspiration) return;
    // What a choice of skills has led to doesn't slow the fight that goes on after it.
    if (!scene.clock.isHeld) scene.clock.slow(COMBO, 0.05);
    this.inspiration = new ComboInspirationEffect(scene);
    this.inspiration.play(WIDTH / 2, 0.15 * HEIGHT, () => this.celebrate());
  }

  /** The idea has come, with a blow that time itself feels. */
  private celebrate(): void {
    const { scene } = this;
    const { clock, time, visualEffects } = scene;
    // Cleared first, so that a combination found from now on starts an effect of its own instead
    // of waiting for one that has ended.
    this.inspiration = undefined;
    // Goes by the same key as the slowdown in `onComboActivated`, but this one is given an end.
    clock.slow(COMBO, 0.1, 150);
    // `splice(0)` empties the list as it hands it over, so the next celebration doesn't tell these
    // again.
    for (const { id } of this.combinations.splice(0)) {
      const word = (field: string) => getDataText("skillCombos", id, field);
      const title = `★ ${word("name") || id} ★`;
      scene.words.announce("combination", { title, text: word("effect") || word("description") });
    }
    scene.cameras.main.flash(200, ...GOLD);
    visualEffects.shake("HEAVY");
    time.delayedCall(50, () => this.addRing());
    time.delayedCall(200, () => {
      visualEffects.emitParticles(WIDTH / 2, 0.35 * HEIGHT, "MAGIC");
      visualEffects.emitParticles(WIDTH / 2, 0.35 * HEIGHT, "ELECTRIC");
    });
  }

  private addRing(): void {
    const { scene } = this;
    // Read once, when the ring starts; the tween below changes size and opacity but doesn't move
    // it along with the player.
    const { x, y } = scene.hooks.worldToScreen(scene.player.worldX, scene.player.worldY);
    const ring = addFieldShape(scene, "ring", x, y, 20, UI_COLORS.THEME.GOLD).setDepth(LAYER.COMBO_RING);
    // Grows to eight times the scale the shape came with, which needn't be 1.
    scene.tweens.add({
      targets: ring,
      scale: 8 * ring.scale,
      alpha: 0,
      duration: 600,
      ease: "Quad.easeOut",
      // Faded out, the ring would otherwise stay in the scene unseen.
      onComplete: () => ring.destroy(),
    });
  }

  onWishUnlocked({ immortalId, stage, title }: EventPayloads["lastwish:unlocked"][0]): void {
    // The result tells all of what the victory itself has unlocked.
    if (this.scene.isFightWon) return;
    // The stage is part of the key: the title of stage 2 is looked up as `stage2.title`.
    const word = (field: string) => getDataText("wishes", immortalId, `stage${stage}.${field}`);
    // A total of 4 is shown when no config is found for the immortal.
    const total = lastWishSystem.getConfig(immortalId)?.stages.length ?? 4;
    const progress = translate("immortalIntro.wishProgress", { current: stage, total });
    this.scene.words.announce("wish", {
      title: `${progress} — ${word("title") || title}`,
      text: word("chapterIntro") || lastWishSystem.getWishContent(immortalId, stage)?.chapterIntro,
    });
  }

  /**
   * An item without an entry in the catalogue is logged and dropped. Otherwise the ability is
   * switched on first, then announced, and the tutorial comes last.
   */
  onRecipeBoonAcquired(recipeId: string, equipmentId: string): void {
    const { scene } = this;
    const ability = entryOf(EQUIP_ABILITY_BY_ITEM, equipmentId);
    if (!ability) {
      log.info("配方的裝備沒有能力:", recipeId, equipmentId);
      return;
    }
    // A fight that is won needs no boon, and the result names what was found.
    if (scene.isFightWon) return;
    scene.equipAbilityManager.activateBoon(ability);
    scene.words.announce("boon", {
      title: `✦ ${translate("boon.title")} ✦`,
      text: nameOfItem(equipmentId),
    });
    this.boonTutorial.showIfNeeded();
  }

  playEventIntro(name: string, immortalLine: string, onComplete?: () => void): void {
    log.info("境界事件開場:", name);
    audioSystem.playSFXIfExists("sfx_realm_event");
    eventBus.emit(GameEvents.IMMORTAL_TALK, { text: immortalLine, duration: 500, type: "trigger_line" });
    onComplete?.();
    const { newEventManager, words } = this.scene;
    // Read after `onComplete`, so an event that the callback sets going is the one seen here.
    const run = newEventManager.underWay;
    // An event that asks a question names itself there.
    if (!run || run.event.choices) return;
    // `isTrue` compares with this very run: once the event is over or another has taken its place,
    // it answers false and the title no longer holds.
    words.announce("eventTitle", { title: name, isTrue: () => newEventManager.underWay === run });
  }

  showEventOutro(name: string, success: boolean, immortalLine: string): void {
    log.info("境界事件結果:", name, success);
    const type = success ? "success_line" : "failure_line";
    eventBus.emit(GameEvents.IMMORTAL_TALK, { text: immortalLine, duration: 3000, type });
    const { words } = this.scene;
    if (success) words.announce("eventWon", translate("battle.eventComplete"));
    else words.announce("eventLost", translate("battle.eventFail"));
  }

  destroy(): void {
    this.boonTutorial.destroy();
    this.inspiration?.destroy();
    this.inspiration = undefined;
  }
}
