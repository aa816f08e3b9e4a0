/*
 * Builds the parts of a battle, stores them on the scene and ends them again. Building goes in
 * three steps: managers first, then the field with the player and HUD, then the systems, which
 * read the player and managers from the scene. Links between systems are set by hand once both
 * sides exist. `destroySystems` undoes this from one list of closures, each guarded on its own.
 */
import { getCurrentSkinId } from "../account/skin-resolver";
import { tutorialSystem } from "../account/tutorial/tutorial-system";
import { BossDeathUI } from "../bosses/boss-death-ui";
import { BossDialogueUI } from "../bosses/boss-dialogue-ui";
import { BossEntranceUI } from "../bosses/boss-entrance-ui";
import { BattleBossManager } from "../bosses/boss-manager";
import { BossStages } from "../bosses/stages/boss-stages";
import { FieldWords } from "../combat/words/field-words";
import { GameConfig, type RealmId } from "../core/config";
import { GameLogger } from "../core/logger";
import { performanceManager } from "../core/performance/performance-manager";
import { UI_COLORS } from "../core/screen/theme";
import { AdvancedEffects } from "../effects/advanced-effects";
import { DynamicFPSSystem } from "../effects/dynamic-fps-system";
import { Pseudo3DRenderer } from "../effects/pseudo-3d-renderer";
import { SteadyDisplay } from "../effects/steady-display";
import { VisualEffectsSystem } from "../effects/visual-effects-system";
import { BarrageSystem } from "../immortals/barrage-system";
import { ImmortalIntroOverlay } from "../immortals/immortal-intro-overlay";
import { ImmortalSystem } from "../immortals/immortal-system";
import { SkillCDBar } from "../skills/bar/skill-cd-bar";
import { SkillSelectPanel } from "../skills/choice/skill-select-panel";
import { SkillSystem } from "../skills/skill-system";
import type { BattleScene } from "./battle-scene";
import { BoundaryWarning } from "./boundary-warning";
import { CombatSystem } from "./combat-system";
import { DropSystem } from "./drops/drop-system";
import { ExpOrbs } from "./drops/exp-orbs";
import { BattleEggs } from "./easter-eggs/battle-eggs";
import { BattleDeathManager } from "./ending/death-manager";
import { EnemySpawner } from "./enemies/enemy-spawner";
import { BattleAnnouncements } from "./flow/announcements";
import { SkillChoiceFlow } from "./flow/skill-choice";
import { BattleHud } from "./hud/battle-hud";
import { BossHPHUD } from "./hud/boss-hp-hud";
import { PassiveBuffBar } from "./hud/passive-buff-bar";
import { PausePanel } from "./hud/pause-panel";
import { BattleWaveManager } from "./hud/wave-manager";
import { BattleInput } from "./input";
import { Player } from "./player/player";
import { createRealmEvents, destroyRealmEvents } from "./realm-event-links";
import { applyEquipment, bringPet } from "./retinue";
import { ScreenFilter } from "./screen-filter";
import { BattleSpiritManager } from "./spirit/spirit-manager";
import { SummonFlow } from "./summon-flow";

const log = GameLogger.create("BattleScene");
const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
const { BG } = UI_COLORS;

/** Background and grid. */
const GROUND_COLORS: Readonly<Record<RealmId, readonly [number, number]>> = {
  fanren: [BG.REALM_FANREN, BG.GRID_FANREN],
  lianqi: [BG.REALM_LIANQI, BG.GRID_LIANQI],
  zhuji: [BG.BATTLE, BG.GRID],
  jiedan: [BG.REALM_JIEDAN, BG.GRID_JIEDAN],
  yuanying: [BG.REALM_YUANYING, BG.GRID_YUANYING],
  huashen: [BG.BATTLE, BG.GRID],
};

/** What the others ask for from their very beginning. */
export function createManagers(scene: BattleScene): void {
  scene.deathManager = new BattleDeathManager(scene);
  scene.bossManager = new BattleBossManager(scene);
  scene.waveManager = new BattleWaveManager(scene);
  scene.spiritManager = new BattleSpiritManager(scene);
  scene.bossStages = new BossStages();
  // The resets come once all managers are on the scene. The spirit manager also needs the realm
  // here, since its rates for cost, drain and orbs depend on it.
  scene.deathManager.reset();
  scene.bossManager.reset();
  scene.spiritManager.reset(scene.currentRealm);
}

/** The ground, the player on it, and what lies over them. */
export function createFieldAndHud(scene: BattleScene): void {
  // The realm's pair of colours is spread into the last two arguments, background before grid.
  scene.pseudo3d = new Pseudo3DRenderer(scene, scene.currentRealm, ...GROUND_COLORS[scene.currentRealm]);
  // The world's origin is the start. The summon flow puts the remains at (0, -200) and reacts
  // within 80, so the player has at least 120 units to walk.
  scene.player = new Player(scene, { x: 0, y: 0 });
  // Screen and world positions are separate: world (0, 0) is shown at the middle of the screen.
  scene.player.setScreenPosition(WIDTH / 2, HEIGHT / 2);
  scene.player.setSkin(getCurrentSkinId());

  new SteadyDisplay(scene);
  scene.words = new FieldWords(scene);
  scene.hud = new BattleHud(scene);
  scene.passiveBuffBar = new PassiveBuffBar(scene);
  scene.bossHPHUD = new BossHPHUD(scene);
  scene.pausePanel = new PausePanel(scene);
  scene.announcements = new BattleAnnouncements(scene);
  scene.controls = new BattleInput(scene);
  scene.screenFilter = new ScreenFilter(scene);
}

/**
 * The order matters: it is also the order in which they hear of an enemy's death, first the spawner, then the
 * drops, then the skills, and the scene last.
 */
export function createSystems(scene: BattleScene): void {
  const realm = scene.currentRealm;
  const { player } = scene;

  scene.enemySpawner = new EnemySpawner(scene, {
    realm,
    // Passed as functions, so the spawner can ask for the position of the moment and not just the
    // one at its creation.
    playerX: () => player.worldX,
    playerY: () => player.worldY,
  });
  scene.combatSystem = new CombatSystem(player);
  scene.dropSystem = new DropSystem(scene);
  scene.skillSystem = new SkillSystem(scene, player);
  // Combat is built before the skills to keep the order of hearing, so it can't receive them in
  // its constructor and gets them here.
  scene.combatSystem.setSkillSystem(scene.skillSystem);
  scene.combatSystem.setHitFeedbackSystem(scene.skillSystem.getHitFeedbackSystem());
  scene.immortalSystem = new ImmortalSystem(scene);

  scene.skillChoice = new SkillChoiceFlow(scene);
  scene.skillSelectPanel = new SkillSelectPanel(scene, {
    x: WIDTH / 2,
    y: HEIGHT / 2,
    width: WIDTH,
    height: HEIGHT,
    // The three callbacks look up `skillChoice` on the scene when the player chooses, not when the
    // panel is built.
    onSelect: (skillId) => scene.skillChoice.onSkillSelected(skillId),
    onRandom: () => scene.skillChoice.onRandomSkill(),
    onReroll: () => scene.skillChoice.onRerollSkills(),
  });
  scene.skillCDBar = new SkillCDBar(scene, { x: WIDTH / 2, y: HEIGHT - 55 });

  createRealmEvents(scene);
  // Needs the skill system, whose hit feedback receives the visual effects here. `applyEquipment`
  // then passes that same feedback to the gear's abilities.
  createEffects(scene);
  // Reads the skill, combat and drop systems from the scene, so it can't move above their
  // creation.
  applyEquipment(scene);

  scene.bossDialogueUI = new BossDialogueUI(scene);
  scene.bossEntranceUI = new BossEntranceUI(scene);
  scene.bossDeathUI = new BossDeathUI(scene);
  scene.immortalIntroOverlay = new ImmortalIntroOverlay(scene);
  // Bound before the summon flow is made, because that one may start the walking tutorial half a
  // second later.
  tutorialSystem.bindScene(scene);

  // Uses `expOrbs`, `eggs` and `barrageSystem`, which are created further down, only once a summon
  // begins. The search must not be updated before this function has finished.
  scene.summonFlow = new SummonFlow(scene);
  // The manager dates from `createManagers`, but without a pool it places no orbs, so this has to
  // come before the first interval ends.
  scene.spiritManager.initOrbPool();
  scene.expOrbs = new ExpOrbs(scene);
  // Comes after the combat, drop and skill systems, which the pet is linked to. Without an active
  // pet it leaves both pet fields as they are.
  bringPet(scene);

  scene.waveManager.createWaveUI();
  scene.dynamicFpsSystem = new DynamicFPSSystem(scene);
  scene.boundaryWarning = new BoundaryWarning(scene);
  scene.eggs = new BattleEggs(scene);
  scene.barrageSystem = new BarrageSystem(scene);
}

/**
 * Creates the effects and hands the same `visualEffects` to the skill system and to its hit
 * feedback, so that both draw through one object.
 */
function createEffects(scene: BattleScene): void {
  const { skillSystem } = scene;
  scene.visualEffects = new VisualEffectsSystem(scene);
  scene.advancedEffects = new AdvancedEffects(scene);
  performanceManager.init();
  skillSystem.setVisualEffects(scene.visualEffects);
  skillSystem.getHitFeedbackSystem().setVisualEffects(scene.visualEffects);
}

/** Ends every system of the battle. One that fails doesn't keep the others from their end. */
export function destroySystems(scene: BattleScene): void {
  // Each entry is a closure that reads its field only when called. If building broke off halfway,
  // a field that was never set throws inside its own `try` and the rest still runs. A new system
  // with a `destroy` needs its entry here. The player comes last, after the systems that were
  // given it.
  const ends: readonly (() => void)[] = [
    () => destroyRealmEvents(scene),
    () => scene.pseudo3d.destroy(),
    () => scene.controls.destroy(),
    () => scene.screenFilter.clear(),
    () => scene.summonFlow.destroy(),
    () => scene.equipAbilityManager.cleanup(),
    () => scene.boundaryWarning.destroy(),
    () => scene.eggs.destroy(),
    () => scene.enemySpawner.destroy(),
    () => scene.dropSystem.destroy(),
    () => scene.skillChoice.destroy(),
    () => scene.skillSystem.destroy(),
    () => scene.immortalSystem.destroy(),
    () => scene.immortalIntroOverlay.destroy(),
    () => scene.visualEffects.destroy(),
    () => scene.advancedEffects.destroy(),
    () => scene.dynamicFpsSystem.destroy(),
    () => tutorialSystem.destroy(),
    () => scene.barrageSystem.destroy(),
    () => scene.announcements.destroy(),
    () => scene.words.destroy(),
    () => scene.waveManager.destroy(),
    () => scene.pausePanel.destroy(),
    () => scene.passiveBuffBar.destroy(),
    () => scene.bossHPHUD.destroy(),
    () => scene.hud.destroy(),
    () => scene.bossStages.destroy(),
    () => scene.deathManager.destroy(),
    () => scene.spiritManager.destroy(),
    () => scene.expOrbs.destroy(),
    () => scene.skillSelectPanel.destroy(),
    () => scene.skillCDBar.destroy(),
    () => scene.bossDialogueUI.destroy(),
    () => scene.bossEntranceUI.destroy(),
    () => scene.bossDeathUI.destroy(),
    () => scene.petBattleSystem?.destroy(),
    () => scene.petFollower?.destroy(),
    () => scene.player.destroy(),
  ];
  for (const end of ends) {
    // The `try` stands inside the loop: around it, the first error would skip all the ends that
    // follow.
    try {
      end();
    } catch (error) {
      log.error("戰鬥系統結束失敗:", error);
    }
  }
  // The pet fields may be null at any time, and readers such as the spirit cost use `?.` on them.
  // Clearing them keeps a late reader from reaching a destroyed pet.
  scene.petBattleSystem = null;
  scene.petFollower = null;
}
