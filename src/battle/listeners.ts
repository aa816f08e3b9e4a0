/*
 * Connects the battle's events with the parts of the scene that answer them. listenToBattle
 * registers its callbacks through one BusListeners and returns the function that ends them, which
 * the caller has to keep and call when the battle is over. Most callbacks only pass the payload
 * on; a few supply defaults, wait until play goes on, or set something back after a delay.
 */
import { getCurrentSkinId } from "../account/skin-resolver";
import { damageOf } from "../combat/battle-events";
import { BusListeners } from "../core/bus/bus-listeners";
import { GameEvents } from "../core/bus/game-events";
import { GameLogger } from "../core/logger";
import { chance } from "../core/random";
import { getSkillConfig } from "../skills/catalogue/skill-lookup";
import type { BattleScene } from "./battle-scene";
import { rewardPerfectDodge } from "./dodge-reward";
import { endGoldenBeast, sendGoldenBeast } from "./golden-beast";
import { ChoicePanel } from "./hud/choice-panel";
import { createKillHandler } from "./kills";
import { oncePlaying } from "./once-playing";

const log = GameLogger.create("BattleScene");

/** Everything that the scene hears on the bus. Returns what takes exactly these listeners away again. */
export function listenToBattle(scene: BattleScene): () => void {
  const listeners = new BusListeners();
  // Goes through the collection instead of straight to the bus, because removeAll can only take
  // away what was registered there. The borrowed type keeps each payload tied to its event.
  const on: BusListeners["on"] = (event, callback) => listeners.on(event, callback);
  // Taken from the scene once, so these must exist before listenToBattle is called, and one
  // replaced later would not be heard of here. What is written as scene.something inside a
  // callback is looked up when the event comes.
  const { skillChoice, announcements, spiritManager, waveManager, bossManager, controls } = scene;

  on(GameEvents.PLAYER_LEVEL_UP, (level) => skillChoice.onLevelUp(level));
  on(GameEvents.IMMORTAL_SUMMON_COMPLETE, (id) => scene.summonFlow.onSummonComplete(id));
  // Made once, not for each death: the pause between sounds and the stains live in this one
  // handler.
  on(GameEvents.ENEMY_DEATH, createKillHandler(scene));
  // After all others have heard of it: the victory takes along what the boss has left.
  on(GameEvents.ENEMY_DEATH, ({ isBoss }) => {
    if (isBoss) scene.winFight();
  });
  on(GameEvents.DROP_SKILL_BOOK, () => skillChoice.onSkillBookUsed());
  // An event without a payload, or without a probability, counts as 1. With 0.3, about three in
  // ten open the selection.
  on(GameEvents.SKILL_UPGRADE_CHOICE, ({ probability = 1 } = {}) => {
    const isLucky = chance(probability);
    log.info(isLucky ? "技能升級機率觸發" : "技能升級機率未觸發", probability);
    if (isLucky) skillChoice.showLevelUpSelection();
  });
  on(GameEvents.RECIPE_BOON_ACQUIRED, ({ recipeId, equipmentId }) =>
    announcements.onRecipeBoonAcquired(recipeId, equipmentId),
  );
  on("supporter:titleChanged", () => scene.player.setSkin(getCurrentSkinId()));

  on(GameEvents.MINIGAME_REQUEST_GOLDEN_BEAST, (beast) => sendGoldenBeast(scene, beast));
  on(GameEvents.MINIGAME_GOLDEN_BEAST_EVENT_ENDED, () => endGoldenBeast(scene));
  // The panel is built for what its constructor does; nothing here keeps hold of it.
  on(GameEvents.REALM_CHOICE_EVENT, (event) => void new ChoicePanel(scene, event));

  on(GameEvents.SPIRIT_LOW, () => spiritManager.onSpiritLow());
  on(GameEvents.PLAYER_DAMAGE, (damage) => announcements.onPlayerDamage(damageOf(damage)));
  on(GameEvents.WAVE_START, (wave) => waveManager.onWaveStart(wave));
  on(GameEvents.SURGE_WARNING, (surge) => waveManager.onSurgeWarning(surge));
  on(GameEvents.SURGE_START, (surge) => waveManager.onSurgeStart(surge));
  on(GameEvents.SURGE_END, (surge) => waveManager.onSurgeEnd(surge));
  on(GameEvents.BOSS_SPAWN, () => bossManager.onBossSpawn());
  on(GameEvents.BOSS_DEATH_START, () => skillChoice.onBossDeathStart());

  on(GameEvents.WISH_UNLOCKED, (wish) => announcements.onWishUnlocked(wish));
  on("skill:evolved", (skill) => announcements.onSkillEvolved(skill));
  on("combo:activated", (combo) => announcements.onComboActivated(combo));
  // The icon is for passive skills alone, while the burst in the skill's element comes with
  // whatever skill is acquired.
  on("skill:acquired", ({ skillId }) => {
    showPassive(scene, skillId);
    const { player, advancedEffects } = scene;
    advancedEffects.emitElementBurst(getSkillConfig(skillId).element, player.worldX, player.worldY);
  });
  on("skill:upgraded", ({ skillId }) => showPassive(scene, skillId, true));
  on(GameEvents.UPGRADE_SELECT, (skillId) => showPassive(scene, skillId));

  // The intro is put off while play is held, so it doesn't start over a pause or a choice. The
  // outro below is shown at once.
  on(GameEvents.REALM_EVENT_INTRO_REQUEST, (intro) =>
    oncePlaying(scene, () =>
      announcements.playEventIntro(intro.eventName, intro.immortalLine, intro.onComplete),
    ),
  );
  on(GameEvents.REALM_EVENT_OUTRO_REQUEST, ({ eventName, success, immortalLine }) =>
    announcements.showEventOutro(eventName, success, immortalLine),
  );

  on(GameEvents.PLAYER_CONTROL_INVERT, (isInverted) => {
    controls.isInverted = isInverted;
  });
  on(GameEvents.PLAYER_SCREEN_FILTER, (filter) => scene.screenFilter.set(filter));
  on(GameEvents.SHIELD_CREATE, ({ value, duration, source = "unknown" }) => {
    // A missing value and a zero are treated alike: without strength or without duration no shield
    // is applied.
    if (!value || !duration) return;
    scene.combatSystem.applyShield(value, duration);
    log.debug("護盾", source);
  });
  on(GameEvents.PERFECT_DODGE, () => rewardPerfectDodge(scene));

  on("easterEgg:healPlayer", ({ amount = 30 }) => scene.hooks.petSynergyHealPlayer(amount));
  on("easterEgg:stunNearest", ({ duration = 4000 }) => scene.hooks.stunNearest(duration));
  on("easterEgg:dropBoost", ({ bonus = 30, duration = 10000 }) => {
    // The bonus arrives in percent and is handed on as a share: the default 30 becomes 0.3. It is
    // set back to 0 by the scene's own timer, after 10 seconds unless the event names another
    // duration.
    scene.dropSystem.setEasterEggDropBonus(bonus / 100);
    scene.time.delayedCall(duration, () => scene.dropSystem.setEasterEggDropBonus(0));
  });

  // removeAll covers what was registered through on above; bossManager is asked separately to
  // clean up its own events.
  return () => {
    listeners.removeAll();
    bossManager.cleanupEvents();
  };
}

/** Passive skills have no cooldown to show: they get an icon of their own. */
function showPassive(scene: BattleScene, skillId: string, isUpgrade = false): void {
  // The level is read from the skill system, not from the event. A skill that isn't in the list,
  // or isn't passive, leaves the bar as it is.
  const skill = scene.skillSystem.getAllSkillsForCDBar().find(({ config }) => config.id === skillId);
  if (skill?.config.type !== "passive") return;
  if (isUpgrade) scene.passiveBuffBar.updateBuffLevel(skill.config.id, skill.level);
  else scene.passiveBuffBar.addBuff(skill.config.id, skill.level);
}
