import Phaser from "phaser";
import type { BossDeathUI } from "../bosses/boss-death-ui";
import type { BossDialogueUI } from "../bosses/boss-dialogue-ui";
import type { BossEntranceUI } from "../bosses/boss-entrance-ui";
import type { BattleBossManager } from "../bosses/boss-manager";
import type { BaijiStageManager } from "../bosses/stages/baiji-stage-manager";
import type { FallenBodyStageManager } from "../bosses/stages/fallen-body-stage-manager";
import type { FallenMagicStageManager } from "../bosses/stages/fallen-magic-stage-manager";
import type { FallenSwordStageManager } from "../bosses/stages/fallen-sword-stage-manager";
import type { WuyinStageManager } from "../bosses/stages/wuyin-stage-manager";
import type { RealmId } from "../core/config";
import type { AdvancedEffects } from "../effects/advanced-effects";
import type { DynamicFPSSystem } from "../effects/dynamic-fps-system";
import type { Pseudo3DRenderer } from "../effects/pseudo-3d-renderer";
import type { VisualEffectsSystem } from "../effects/visual-effects-system";
import type { OpportunityBuffHUD } from "../events/opportunity-buff-hud";
import type { OpportunityHandler } from "../events/opportunity-handler";
import type { OpportunitySpawner } from "../events/opportunity-spawner";
import type { OpportunityTutorial } from "../events/opportunity-tutorial";
import type { PetSynergy } from "../events/pet-synergy";
import type { NewRealmEventManager } from "../events/realm-event-manager";
import type { RealmEventSystem } from "../events/realm-event-system";
import type { BarrageSystem } from "../immortals/barrage-system";
import type { ImmortalIntroOverlay } from "../immortals/immortal-intro-overlay";
import type { ImmortalSystem } from "../immortals/immortal-system";
import type { EquipAbilityManager } from "../items/equip-ability-manager";
import type { BattleEggs } from "../lobby/easter-eggs/battle-eggs";
import type { PetBattleSystem } from "../pets/pet-battle-system";
import type { PetFollower } from "../pets/pet-follower";
import { SCENE_KEYS } from "../scenes/scene-keys";
import type { SkillCDBar } from "../skills/skill-cd-bar";
import type { SkillSelectPanel } from "../skills/skill-select-panel";
import type { SkillSystem } from "../skills/skill-system";
import type { BattleClock } from "./battle-clock";
import type { BoundaryWarning } from "./boundary-warning";
import type { CombatSystem } from "./combat-system";
import type { DropSystem } from "./drops/drop-system";
import type { ExpOrbs } from "./drops/exp-orbs";
import type { BattleDeathManager } from "./ending/death-manager";
import type { EnemySpawner } from "./enemies/enemy-spawner";
import type { BattleAnnouncements } from "./flow/announcements";
import type { SkillChoiceFlow } from "./flow/skill-choice";
import type { BattleHooks } from "./hooks";
import type { BattleBanners } from "./hud/banners";
import type { BattleHud } from "./hud/battle-hud";
import type { BossHPHUD } from "./hud/boss-hp-hud";
import type { PassiveBuffBar } from "./hud/passive-buff-bar";
import type { PausePanel } from "./hud/pause-panel";
import type { BattleWaveManager } from "./hud/wave-manager";
import type { Player } from "./player/player";
import type { BattleSpiritManager } from "./spirit/spirit-manager";
import type { WorldTweens } from "./world-tweens";

/** How a battle can end. */
export type ResultType = "victory" | "defeat" | "timeout" | "close_defeat" | "breakthrough";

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
  baijiStageManager!: BaijiStageManager;
  fallenSwordStageManager!: FallenSwordStageManager;
  fallenMagicStageManager!: FallenMagicStageManager;
  fallenBodyStageManager!: FallenBodyStageManager;
  wuyinStageManager!: WuyinStageManager;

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

  visualEffects!: VisualEffectsSystem;
  advancedEffects!: AdvancedEffects;
  dynamicFpsSystem!: DynamicFPSSystem;
  pseudo3d!: Pseudo3DRenderer;

  hud!: BattleHud;
  waveManager!: BattleWaveManager;
  passiveBuffBar!: PassiveBuffBar;
  bossHPHUD!: BossHPHUD;
  pausePanel!: PausePanel;
  banners!: BattleBanners;

  skillChoice!: SkillChoiceFlow;
  announcements!: BattleAnnouncements;
  hooks!: BattleHooks;
  eggs!: BattleEggs;
  /** The golden beast that an event asked for, by its enemy id. */
  activeGoldenBeastId: string | null = null;

  constructor() {
    super(SCENE_KEYS.BATTLE);
  }

  /** Ends the battle once; later calls do nothing. */
  endBattle(_victory: boolean, _type?: ResultType): void {}

  /** Opens or closes the pause panel of a running battle, and nothing else. */
  togglePause(): void {}
}
