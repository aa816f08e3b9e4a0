/*
 * Runs one frame of the battle as tables of named steps, each table from top to bottom. Some steps
 * run whatever happens; an open skill panel or a held clock ends the frame after them. Otherwise
 * the steps for the player's place and the companions follow, and then one table chosen by the
 * stage the battle has reached. Steps pass data on through the scene and the game state, the
 * camera's offset above all, so their order matters. Each gets both the battle's time and the real
 * time, and a step that throws doesn't stop the next.
 */
import { chestSystem } from "../account/chests/chest-system";
import { GameConfig } from "../core/config";
import { GameLogger } from "../core/logger";
import { performanceManager } from "../core/performance/performance-manager";
import { getLogicalView, setLogicalZoom } from "../core/screen/density";
import { gameState } from "../core/state/game-state";
import type { BattleScene } from "./battle-scene";
import { hitByShots } from "./enemy-shot-hits";
import { trailGoldenBeast } from "./golden-beast";
import { waitForPlayer } from "./pause";

const log = GameLogger.create("BattleScene");
const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT, SUMMON } = GameConfig;

/** `ms` is the battle's own time, slow when the battle is slow; `realMs` the player's. */
export type Step = (scene: BattleScene, ms: number, realMs: number, time: number) => void;
/**
 * The order of the entries is the order of the frame, as names like these are walked in the order
 * they were written. Moving an entry changes what its step sees.
 */
type Steps = Readonly<Record<string, Step>>;

/** Something else than the fight is to be read now. */
const isFieldCovered = (scene: BattleScene): boolean =>
  !scene.clock.isWatched ||
  scene.skillSelectPanel.visible ||
  scene.immortalIntroOverlay.isVisible() ||
  scene.bossEntranceUI.isShowing ||
  scene.bossDeathUI.isSpeaking ||
  scene.deathManager.isDying;

/** Runs in every frame, whatever else stands still. */
const ALWAYS: Steps = {
  presence: waitForPlayer,
  clock: (scene, _, realMs) => scene.clock.update(realMs),
  frameRate: (scene, _, realMs, time) => scene.dynamicFpsSystem.update(time, realMs),
  bossHpHud: (scene) => scene.bossHPHUD.update(),
  words: (scene, _, realMs) => {
    const isCovered = isFieldCovered(scene);
    scene.words.update(realMs, isCovered);
    // A held clock hides the combo even where nothing covers the field; the words above go by
    // `isCovered` alone.
    scene.skillSystem.getHitFeedbackSystem().setComboVisible(!isCovered && !scene.clock.isHeld);
    scene.opportunityBuffHUD.update();
    scene.bossEntranceUI.setVisible(!scene.clock.isHeld);
  },
  eggs: (scene, _, realMs) => scene.eggs.updateAlways(realMs),
  /** A touch is taken where the view has it, and while play is held there is something to touch. */
  zoom: (scene, ms, realMs) => {
    // The same condition ends the frame in `runFrame` before `COMPANION` can ease the view. So the
    // view is eased once a frame, here or there; the two conditions must change together.
    if (!scene.skillSelectPanel.visible && !scene.clock.isHeld) return;
    // `easeZoomBack` leaves a running zoom alone, so that has to be stopped first.
    scene.visualEffects.stopZoom();
    easeZoomBack(scene, ms, realMs);
  },
};

/** What reads the player's place before any of the gates below. */
const POSITION: Steps = {
  record: (scene) => {
    const battle = gameState.battleState;
    if (!battle) return;
    // The stage's steps come later, so this is the place from before the movement of this frame.
    battle.playerX = scene.player.worldX;
    battle.playerY = scene.player.worldY;
  },
  bossIndicator: (scene) => scene.hud.updateBossIndicator(),
};

const hud: Step = (scene) => scene.hud.update();
const input: Step = (scene) => scene.controls.apply();
const player: Step = (scene, ms) => scene.player.update(ms);
const camera: Step = (scene) => {
  // Keeps the player in the middle of the screen. It has to stand after `player` and before
  // whatever reads the offset, or the field would be drawn one frame behind the hero.
  scene.cameraX = scene.player.worldX - WIDTH / 2;
  scene.cameraY = scene.player.worldY - HEIGHT / 2;
};
const ground: Step = (scene, ms) => scene.pseudo3d.drawGround(ms, scene.cameraX, scene.cameraY);
const light: Step = (scene, ms) =>
  scene.pseudo3d.update(ms, scene.cameraX, scene.cameraY, WIDTH / 2, HEIGHT / 2);
/**
 * Real time, unlike the finer effects below: these don't slow down with the battle.
 */
const effects: Step = (scene, _, realMs) => scene.visualEffects.update(realMs);
const finerEffects: Step = (scene, ms) => {
  scene.advancedEffects.setCameraOffset(scene.cameraX, scene.cameraY);
  scene.advancedEffects.update(ms);
};
/** During play the skills move the damage numbers; before it nobody else would. */
const damageNumbers: Step = (scene, ms) => {
  const feedback = scene.skillSystem.getHitFeedbackSystem();
  feedback.setCameraOffset(scene.cameraX, scene.cameraY);
  feedback.update(ms);
};
const pet: Step = (scene, ms) => {
  const { petFollower, petBattleSystem, player } = scene;
  // Without a pet there is nothing to move.
  if (!petFollower || !petBattleSystem) return;
  petFollower.followPlayer(player.worldX, player.worldY, ms);
  petBattleSystem.update(ms, scene.enemySpawner.getEnemies());
  petFollower.update(ms);
  petFollower.setScreenPosition(scene.cameraX, scene.cameraY);
};
/** The pet acts before play too, when no skill moves the drawings. */
const drawings: Step = (scene, ms) => scene.skillSystem.drawings.update(ms, scene.cameraX, scene.cameraY);

const COMPANION: Steps = {
  zoom: easeZoomBack,
  immortal: (scene, _, realMs) => scene.immortalSystem.update(realMs),
};

/**
 * Has neither `input` nor `player`, so the controls don't move the hero during the summoning.
 */
const DURING_SUMMON: Steps = {
  camera,
  ground,
  light,
  enemies: (scene, ms) =>
    scene.enemySpawner.updateSummoningEnemies(ms, scene.cameraX, scene.cameraY, SUMMON.SHIELD_RADIUS),
  effects,
  finerEffects,
  damageNumbers,
  pet,
  drawings,
  hud,
};

/**
 * The hero walks already, but no step here counts battle time or updates combat and skills.
 */
const WHILE_EXPLORING: Steps = {
  input,
  player,
  camera,
  ground,
  light,
  effects,
  finerEffects,
  damageNumbers,
  pet,
  drawings,
  hud,
  remains: (scene) => scene.summonFlow.updateExploring(),
};

/**
 * Without `camera`, the offset stays as the last stage left it, and the steps here go on using it.
 */
const BEFORE_PLAY: Steps = {
  effects,
  finerEffects,
  damageNumbers,
  pet,
  drawings,
  hud,
  summon: (scene, ms) => scene.summonFlow.awaitPlay(ms),
};

const bossDeath: Step = (scene, _, realMs) => scene.bossDeathUI.update(realMs);

/**
 * `bossDeath` stands in `PLAY` too, so the scene of the boss's death goes on whether or not the
 * game is frozen.
 */
const WHILE_FROZEN: Steps = {
  bossDeath,
  hud,
};

const PLAY: Steps = {
  // Stands before `chests`, which reads the elapsed time.
  time: (_scene, ms) => gameState.updateBattleTime(ms),
  chests: () => {
    const battle = gameState.battleState;
    if (!battle) return;
    // Whole seconds: 61,900 ms count as 61.
    chestSystem.updateSurvivalTime(Math.floor(battle.elapsedTime / 1000));
    chestSystem.updateKillCount(battle.killCount);
    chestSystem.updateDamageTaken(battle.damageTaken);
  },

  // Starts from the fixed base speed in every frame, so bonuses don't pile up and one that ends is
  // gone at once. It must come before `player`, which moves with the result.
  speed: (scene) =>
    scene.player.setSpeed(
      GameConfig.PLAYER.MOVE_SPEED *
        scene.skillSystem.getMoveSpeedMultiplier() *
        scene.equipAbilityManager.getSpeedMultiplier() *
        scene.eggs.pace,
    ),
  input,
  player,
  boundary: (scene, ms) => scene.boundaryWarning.update(ms, scene.player.worldX, scene.player.worldY),
  eggs: (scene, ms) => scene.eggs.update(ms),
  camera,
  olderEvents: (scene, ms) => scene.realmEventSystem.update(ms),
  realmEvents: (scene, ms) => scene.newEventManager.update(ms),
  opportunities: (scene, ms) => scene.opportunitySpawner.update(ms),

  enemies: (scene, ms) => scene.enemySpawner.update(ms, scene.cameraX, scene.cameraY),
  boss: (scene, ms) => {
    const { player, cameraX, cameraY } = scene;
    scene.enemySpawner.updateAdvancedBoss(ms, player.worldX, player.worldY, cameraX, cameraY);
  },
  combat: (scene, ms) => {
    const { enemySpawner } = scene;
    scene.combatSystem.update(ms, enemySpawner.getEnemies(), enemySpawner.getAdvancedBoss());
  },
  enemyShots: (scene) => hitByShots(scene),
  // Stands before `skills`, so a lock stops them in the same frame; `combat` has already run and
  // meets it in the next. Without a pet the answer is false, which also lifts a lock set earlier.
  attackLock: (scene) => {
    const locked = scene.petBattleSystem?.getMechanicHandler()?.isAttackDisabled() ?? false;
    scene.skillSystem.setFrozen(locked);
    scene.combatSystem.setPlayerAttackDisabled(locked);
  },
  skills: (scene, ms) => {
    const { enemySpawner, cameraX, cameraY } = scene;
    scene.skillSystem.update(ms, enemySpawner.getEnemies(), cameraX, cameraY, enemySpawner.getAdvancedBoss());
  },
  skillBar: (scene) => scene.skillCDBar.update(scene.skillSystem.getAllSkillsForCDBar()),

  ground,
  light,
  hud,
  goldenBeastArrow: (scene) => scene.hud.updateGoldenBeastArrow(),
  goldenBeastTrail: trailGoldenBeast,

  spirit: (scene, ms) => scene.spiritManager.updateSpirit(ms),
  barrage: (scene, _, realMs) => scene.barrageSystem.update(realMs),
  spiritOrbs: (scene, ms) => scene.spiritManager.updateSpiritOrbs(ms),
  expOrbs: (scene, ms) => scene.expOrbs.update(ms),
  drops: (scene, ms) => {
    const { player, cameraX, cameraY } = scene;
    // Worked out anew before each update, so the drops go by the bonuses of this frame.
    scene.dropSystem.setPickupRangeBonus(pickupRangeOf(scene));
    scene.dropSystem.update(ms, player.worldX, player.worldY, cameraX, cameraY);
  },
  equipment: (scene, ms) => scene.equipAbilityManager.update(ms),
  regeneration: (scene, ms) => scene.regeneration.update(ms),

  effects,
  finerEffects,
  performance: (_scene, _, realMs) => performanceManager.update(realMs),
  pet,

  bossDeath,
  duel: (scene, ms) => scene.bossManager.updateDuelSystem(ms),
  stages: (scene) => scene.bossStages.current?.update(),
  dropsAbsorbed: (scene) => scene.bossManager.checkDropAbsorbComplete(),
  // Last: whoever fell in this frame falls now.
  end: (scene) => scene.deathManager.checkBattleEnd(),
};

/** How much of the battle runs in this frame. */
export function runFrame(scene: BattleScene, time: number, realMs: number): void {
  const run = (steps: Steps) => runSteps(steps, scene, realMs, time);

  run(ALWAYS);
  // Asked only after `ALWAYS`, so a hold that begins or ends there counts in this frame already.
  if (scene.skillSelectPanel.visible || scene.clock.isHeld) return;
  run(POSITION);
  run(COMPANION);
  run(stepsOfStage(scene));
}

/**
 * The order of the questions decides: summoning goes before all else, and a freeze is asked about
 * only when play has begun. Nothing is stored, so a stage can change from one frame to the next.
 */
function stepsOfStage(scene: BattleScene): Steps {
  if (scene.immortalSystem.isSummoning()) return DURING_SUMMON;
  if (!scene.remainsFound) return WHILE_EXPLORING;
  if (!scene.gameStarted) return BEFORE_PLAY;
  return scene.bossManager.isGameFrozen ? WHILE_FROZEN : PLAY;
}

/** A step that fails is told once a battle and doesn't take the others with it. */
function runSteps(steps: Steps, scene: BattleScene, realMs: number, time: number): void {
  // Worked out for each table, so a speed that the `clock` step changes already counts for the
  // tables after `ALWAYS`. At half speed, 16 real ms give 8.
  const ms = realMs * scene.clock.speed;
  for (const name in steps) {
    const step = steps[name]!;
    try {
      step(scene, ms, realMs, time);
    } catch (error) {
      // Two stages may give the same name to different steps.
      if (scene.failedSteps.has(step)) continue;
      // Remembers the function, not the name: `effects` is shared by several tables and is told
      // once for all of them. The step is still tried again in the next frame; only the message
      // isn't repeated.
      scene.failedSteps.add(step);
      log.error(`戰鬥步驟失敗: ${name}`, error);
    }
  }
}

/** In percent points; a pet counts in fractions. */
function pickupRangeOf(scene: BattleScene): number {
  // With 10 from the skills, 5 from the equipment and 0.2 from the pet the sum is 10 + 5 + 20 =
  // 35.
  return (
    scene.skillSystem.getPickupRangeBonus() +
    scene.equipAbilityManager.getPickupRangeBonus() +
    100 * (scene.petBattleSystem?.calculatePickupRangeBonus() ?? 0)
  );
}

/** Wherever the view has been drawn to, it comes back to normal: a tenth of the way each 1/60 s. */
function easeZoomBack(scene: BattleScene, _ms: number, realMs: number): void {
  const { bossDeathUI, deathManager, visualEffects, advancedEffects, clock } = scene;
  const isMoved = visualEffects.getIsZooming() || advancedEffects.camera.isMovingView;
  // After a boss's last words something may be asked before the view has gone back.
  const isNearBoss = clock.isHeld ? bossDeathUI.isSpeaking : bossDeathUI.isPlaying;
  // Whoever moves the view at the moment keeps it; easing back at the same time would pull against
  // that.
  if (isNearBoss || deathManager.isFalling || isMoved) return;
  const { baseZoom } = visualEffects;
  const { zoom, x, y } = getLogicalView(scene.cameras.main);
  const [asideX, asideY] = [x - WIDTH / 2, y - HEIGHT / 2];
  if (zoom === baseZoom && asideX === 0 && asideY === 0) return;
  // The part of the way still left after this frame. A frame of 1/60 s leaves 0.9 and one of 1/30
  // s leaves 0.81, as two short ones would, so the pace doesn't hang on the frame rate.
  const left = 0.9 ** ((realMs * 60) / 1000);
  // From 1.5 towards a base of 1, a frame of 1/60 s gives 1 + 0.5 × 0.9 = 1.45.
  const next = baseZoom + (zoom - baseZoom) * left;
  // Easing alone comes ever closer without arriving. So once the zoom is within 0.005 and the view
  // within 0.5 of the middle, it's set to the base outright.
  if (Math.max(Math.abs(next - baseZoom), Math.hypot(asideX, asideY) / 100) <= 0.005)
    setLogicalZoom(scene.cameras.main, baseZoom);
  else setLogicalZoom(scene.cameras.main, next, WIDTH / 2 + asideX * left, HEIGHT / 2 + asideY * left);
}
