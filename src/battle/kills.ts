/*
 * Turns one enemy's death into its consequences: sound, experience, particles, stains, and records
 * for chests, pets, equipment and the current immortal. createKillHandler is called once for a
 * battle, and the function it returns then runs for each death, keeping the time of the last sound
 * and the stains between calls. Drawing and record keeping are left to two helpers, which take
 * what they need from the scene and the global battle state.
 */
import { chestSystem } from "../account/chests/chest-system";
import type { EnemyDeathPayload } from "../combat/battle-events";
import { livingWithin } from "../combat/target";
import { audioSystem, pickEnemyDeathSfx } from "../core/audio/audio-system";
import { eventBus } from "../core/bus/event-bus";
import { GameEvents } from "../core/bus/game-events";
import { gameState } from "../core/state/game-state";
import { msSince, now } from "../core/time";
import { PARTICLE_PRESETS } from "../effects/particle-catalogue";
import { lastWishSystem } from "../immortals/last-wish-system";
import type { BattleScene } from "./battle-scene";
import { InkStains } from "./ink-stains";

const SOUND_PAUSE_MS = 150;
const MILESTONES: readonly number[] = [50, 100, 200];
/** Who is so near to the player helps to surround them. */
const SURROUNDED_WITHIN = 150;
/** Killed with less than this share of HP, an enemy counts as killed at death's door. */
const LOW_HP = 0.2;
const WHITE = 0xffffff;
const DEFAULT_COLOR = 0x448844;

/** What every death on the field brings: sound, orb, burst, and a note for all who count kills. */
export function createKillHandler(scene: BattleScene): (death: EnemyDeathPayload) => void {
  // Minus infinity lets the first death sound at once, whatever the clock says.
  let lastSoundAt = Number.NEGATIVE_INFINITY;
  const stains = new InkStains(scene);

  return (death) => {
    // The time is noted only when a sound is played, so silent deaths don't prolong the pause: of
    // deaths at 0, 100 and 200 ms the first and third are heard.
    if (msSince(lastSoundAt) > SOUND_PAUSE_MS) {
      lastSoundAt = now();
      audioSystem.playSFXIfExists(pickEnemyDeathSfx());
    }
    if (death.id === scene.activeGoldenBeastId) {
      // Cleared before the event goes out, so listeners already find no beast active, and the same
      // id can't be announced twice.
      scene.activeGoldenBeastId = null;
      eventBus.emit(GameEvents.MINIGAME_GOLDEN_BEAST_KILLED);
    }
    scene.expOrbs.spawn(death.x, death.y, death.exp);
    showBurst(scene, death);
    stains.add(death);
    recordForImmortal(scene, death);

    if (death.isElite) chestSystem.recordEliteKill();
    // Elite is asked first: a death marked as both elite and boss is passed on as "elite".
    scene.petBattleSystem?.notifyEnemyDeath({
      x: death.x,
      y: death.y,
      maxHp: death.maxHp ?? 0,
      type: death.isElite ? "elite" : death.isBoss ? "boss" : "normal",
      isElite: death.isElite ?? false,
    });
    const { enemySpawner, combatSystem, equipAbilityManager } = scene;
    equipAbilityManager.onKill(death.x, death.y, enemySpawner.getEnemies(), combatSystem.attackDamage);
  };
}

function showBurst(scene: BattleScene, death: EnemyDeathPayload): void {
  const color = death.color ?? DEFAULT_COLOR;
  // The spread makes a new object, so the colour of this enemy doesn't stay behind in the shared
  // preset.
  const burst = death.isElite
    ? { ...PARTICLE_PRESETS.DEATH_ELITE, color: [color, WHITE] }
    : { ...PARTICLE_PRESETS.DEATH_NORMAL, color: [color] };
  const { x, y } = scene.hooks.worldToScreen(death.x, death.y);
  scene.visualEffects.emitParticles(x, y, burst);
}

function recordForImmortal(scene: BattleScene, death: EnemyDeathPayload): void {
  const { immortalSystem } = scene;
  const battle = gameState.battleState;
  const immortal = battle?.currentImmortal;
  if (immortal) {
    lastWishSystem.recordKill(immortal);
    // Strictly less: with 1000 HP at most, 199 counts and 200 doesn't.
    if (battle.playerHp < LOW_HP * battle.playerMaxHp) lastWishSystem.recordLowHpKill(immortal);
    if (death.isElite) lastWishSystem.recordEliteKill(immortal);
    const { worldX, worldY } = scene.player;
    // Measured from the player, not from the fallen enemy, and how many are needed depends on the
    // immortal.
    const around = livingWithin(scene.enemySpawner.getEnemies(), worldX, worldY, SURROUNDED_WITHIN);
    if (around.length >= lastWishSystem.getEnemiesAround(immortal))
      lastWishSystem.recordSurroundedKill(immortal);
  }
  // Outside the condition above, so it is also told of kills made while there is no current
  // immortal.
  immortalSystem.recordKillForContext();
  if (death.isBoss) immortalSystem.showBossKillDialogue();
  // The spawner has heard of this death before us, so it is counted already.
  if (MILESTONES.includes(battle?.killCount ?? 0)) immortalSystem.showMilestoneDialogue();
}
