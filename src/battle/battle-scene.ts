import Phaser from "phaser";
import { chestSystem } from "../account/chests/chest-system";
import type { BossDeathUI } from "../bosses/boss-death-ui";
import type { BossDialogueUI } from "../bosses/boss-dialogue-ui";
import type { BossEntranceUI } from "../bosses/boss-entrance-ui";
import type { BattleBossManager } from "../bosses/boss-manager";
import type { BossStages } from "../bosses/stages/boss-stages";
import { defend } from "../combat/health";
import type { FieldWords } from "../combat/words/field-words";
import { audioSystem } from "../core/audio/audio-system";
import { eventBus } from "../core/bus/event-bus";
import { GameEvents } from "../core/bus/game-events";
import { GameConfig, isRealmId, type RealmId } from "../core/config";
import { GameLogger } from "../core/logger";
import { shakeCamera } from "../core/screen/density";
import { limitPainting } from "../core/screen/easel";
import { SCENE_ENDING } from "../core/screen/scene-end";
import { SCENE_KEYS } from "../core/screen/scene-keys";
import { gameManager } from "../core/state/game-manager";
import { gameState } from "../core/state/game-state";
import type { AdvancedEffects } from "../effects/advanced-effects";
import type { DynamicFPSSystem } from "../effects/dynamic-fps-system";
import type { Pseudo3DRenderer } from "../effects/pseudo-3d-renderer";
import { TextureGenerator } from "../effects/texture-generator";
import type { VisualEffectsSystem } from "../effects/visual-effects-system";
import type { OpportunityBuffHUD } from "../events/opportunities/opportunity-buff-hud";
import type { OpportunityHandler } from "../events/opportunities/opportunity-handler";
import type { OpportunitySpawner } from "../events/opportunities/opportunity-spawner";
import type { OpportunityTutorial } from "../events/opportunities/opportunity-tutorial";
import type { PetSynergy } from "../events/opportunities/pet-synergy";
import type { RealmEventSystem } from "../events/questions/realm-event-system";
import type { NewRealmEventManager } from "../events/realm-event-manager";
import type { BarrageSystem } from "../immortals/barrage-system";
import type { ImmortalIntroOverlay } from "../immortals/immortal-intro-overlay";
import type { ImmortalSystem } from "../immortals/immortal-system";
import { lastWishSystem } from "../immortals/last-wish-system";
import type { PetBattleSystem } from "../pets/pet-battle-system";
import type { PetFollower } from "../pets/pet-follower";
import { needPictures } from "../pictures/load-pictures";
import { analytics } from "../platform/analytics";
import type { SkillCDBar } from "../skills/bar/skill-cd-bar";
import type { SkillSelectPanel } from "../skills/choice/skill-select-panel";
import type { SkillSystem } from "../skills/skill-system";
import { BattleClock } from "./battle-clock";
import type { BoundaryWarning } from "./boundary-warning";
import type { CombatSystem } from "./combat-system";
import type { DropSystem } from "./drops/drop-system";
import type { ExpOrbs } from "./drops/exp-orbs";
import type { BattleEggs } from "./easter-eggs/battle-eggs";
import { endBattle, settleBattle } from "./ending";
import type { BattleDeathManager } from "./ending/death-manager";
import type { EnemySpawner } from "./enemies/enemy-spawner";
import type { BattleAnnouncements } from "./flow/announcements";
import type { SkillChoiceFlow } from "./flow/skill-choice";
import { runFrame, type Step } from "./frame";
import type { EquipAbilityManager } from "./gear/equip-ability-manager";
import type { Regeneration } from "./gear/regeneration";
import { BattleHooks } from "./hooks";
import type { BattleHud } from "./hud/battle-hud";
import type { BossHPHUD } from "./hud/boss-hp-hud";
import type { PassiveBuffBar } from "./hud/passive-buff-bar";
import type { PausePanel } from "./hud/pause-panel";
import type { BattleWaveManager } from "./hud/wave-manager";
import type { BattleInput } from "./input";
import { listenToBattle } from "./listeners";
import { togglePause } from "./pause";
import type { Player } from "./player/player";
import type { ResultType } from "./result-data";
import type { ScreenFilter } from "./screen-filter";
import type { BattleSpiritManager } from "./spirit/spirit-manager";
import type { SummonFlow } from "./summon-flow";
import { createFieldAndHud, createManagers, createSystems, destroySystems } from "./systems";
import { finishWarmUp } from "./warm-up";
import { WorldTweens } from "./world-tweens";

const log = GameLogger.create("BattleScene");
/** Texels of words and new pictures that a frame of battle has time to paint: a line or two. */
const PAINTED_IN_FRAME = 40_000;

/** One battle, from the search for the remains to its result. The same instance serves every battle. */
export class BattleScene extends Phaser.Scene {
  currentRealm: RealmId = "fanren";
  /** The world point in the upper left corner of the screen. */
  cameraX = 0;
  cameraY = 0;
  remainsFound = false;
  /** Play proper has begun: the intro card is closed. */
  gameStarted = false;

  clock!: BattleClock;
  worldTweens!: WorldTweens;

  player!: Player;
  enemySpawner!: EnemySpawner;
  combatSystem!: CombatSystem;
  dropSystem!: DropSystem;
  expOrbs!: ExpOrbs;
  spiritManager!: BattleSpiritManager;
  deathManager!: BattleDeathManager;
  boundaryWarning!: BoundaryWarning;

  skillSystem!: SkillSystem;
  skillSelectPanel!: SkillSelectPanel;
  skillCDBar!: SkillCDBar;

  immortalSystem!: ImmortalSystem;
  immortalIntroOverlay!: ImmortalIntroOverlay;
  barrageSystem!: BarrageSystem;

  bossManager!: BattleBossManager;
  bossDialogueUI!: BossDialogueUI;
  bossEntranceUI!: BossEntranceUI;
  bossDeathUI!: BossDeathUI;
  bossStages!: BossStages;

  realmEventSystem!: RealmEventSystem;
  newEventManager!: NewRealmEventManager;
  opportunityTutorial!: OpportunityTutorial;
  opportunityBuffHUD!: OpportunityBuffHUD;
  opportunitySpawner!: OpportunitySpawner;
  opportunityHandler!: OpportunityHandler;
  petSynergy!: PetSynergy;

  /** Both only while a pet is out. */
  petFollower: PetFollower | null = null;
  petBattleSystem: PetBattleSystem | null = null;
  equipAbilityManager!: EquipAbilityManager;
  regeneration!: Regeneration;

  visualEffects!: VisualEffectsSystem;
  advancedEffects!: AdvancedEffects;
  dynamicFpsSystem!: DynamicFPSSystem;
  pseudo3d!: Pseudo3DRenderer;

  hud!: BattleHud;
  waveManager!: BattleWaveManager;
  passiveBuffBar!: PassiveBuffBar;
  bossHPHUD!: BossHPHUD;
  pausePanel!: PausePanel;
  words!: FieldWords;

  skillChoice!: SkillChoiceFlow;
  announcements!: BattleAnnouncements;
  hooks!: BattleHooks;
  controls!: BattleInput;
  screenFilter!: ScreenFilter;
  summonFlow!: SummonFlow;
  eggs!: BattleEggs;
  /** The golden beast that an event asked for, by its enemy id. */
  activeGoldenBeastId: string | null = null;

  /** From the boss's death on nothing can take the victory away. */
  isFightWon = false;
  /** Steps of the frame that have failed and been told of. */
  readonly failedSteps = new Set<Step>();
  private stopListening: () => void = () => {};

  constructor() {
    super(SCENE_KEYS.BATTLE);
  }

  init(data: { realm?: unknown } = {}): void {
    this.currentRealm = isRealmId(data.realm) ? data.realm : "fanren";
    this.cameraX = -GameConfig.GAME_WIDTH / 2;
    this.cameraY = -GameConfig.GAME_HEIGHT / 2;
    this.remainsFound = false;
    this.gameStarted = false;
    this.isFightWon = false;
    this.activeGoldenBeastId = null;
    this.failedSteps.clear();

    // Made once: the engine starts it again with the scene.
    this.worldTweens ??= new WorldTweens(this);
    this.clock = new BattleClock(this);
    this.hooks = new BattleHooks(this);
    createManagers(this);
  }

  preload(): void {
    needPictures(this, "battle", "pets");
    finishWarmUp(this);
  }

  create(): void {
    const realm = this.currentRealm;
    log.info("進入戰鬥");
    this.events.once(SCENE_ENDING, this.leave, this);
    audioSystem.setScene(this).playBGMForRealm(realm);
    TextureGenerator.generateAll(this);

    gameManager.updatePlayerData({ evolvedSkills: [] });
    gameState.startBattle(realm);
    lastWishSystem.resetBattleUnlockFlag();
    chestSystem.startBattleTracking(realm);
    this.cameras.main.fadeIn(300);

    createFieldAndHud(this);
    createSystems(this);
    this.stopListening = listenToBattle(this);
    this.bossManager.setupBossDeathEvents();

    limitPainting(PAINTED_IN_FRAME);
    analytics.setScreen(SCENE_KEYS.BATTLE);
    analytics.gameStart({ realm });
    eventBus.emit(GameEvents.SCENE_READY, SCENE_KEYS.BATTLE);
  }

  override update(time: number, frameMs: number): void {
    runFrame(this, time, frameMs);
  }

  /** Opens or closes the pause panel of a running battle, and nothing else. */
  togglePause(): void {
    togglePause(this);
  }

  /** The boss has fallen: the battle is won, whatever still flies about. */
  winFight(): void {
    if (this.isFightWon || !this.bossManager.isBossFight) return;
    this.isFightWon = true;
    settleBattle(this, true);
    defend("invincibility", () => true);
    // No spell outlives the fight: the boss's last words are seen in their own colours.
    this.screenFilter.clear();
    this.controls.isInverted = false;
    this.waveManager.calm();
    this.advancedEffects.setSpiritFaintAmbient();
    // A boss with a death of its own has the drops come when it is over.
    if (!this.enemySpawner.getAdvancedBoss()) this.gatherLoot();
  }

  /** Whatever lies about flies to the player, and the victory waits for it. */
  gatherLoot(): void {
    this.dropSystem.startForceAbsorb();
    this.expOrbs.startForceAbsorb();
  }
  get isLootGathered(): boolean {
    return this.dropSystem.getDropCount() === 0 && this.expOrbs.count === 0 && !this.eggs.delaysVictory;
  }

  /** Ends the battle once; later calls do nothing. */
  endBattle(victory: boolean, type?: ResultType): void {
    endBattle(this, victory, type);
  }

  shakeView(durationMs: number, intensity: number): void {
    shakeCamera(this.cameras.main, durationMs, intensity);
  }

  /** Nothing of this battle reaches the next one. */
  private leave(): void {
    limitPainting();
    audioSystem.stopBGM(false);
    this.tweens.killAll();
    this.worldTweens.killAll();
    this.time.removeAllEvents();
    this.stopListening();
    destroySystems(this);
  }
}
