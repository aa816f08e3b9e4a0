/*
 * Surrounds a real pet battle system with a simulated scene, player and follower, and with enemies
 * that record what is done to them. The battle stands still until a test lets seconds pass, which
 * are cut into frames of a sixtieth of a second. A dying enemy reports straight back to the pet.
 * The returned objects are the live ones, so a test can move the pet or read the player's HP
 * between runs.
 */
import type { BattleScene } from "../battle/battle-scene";
import type { Enemy } from "../battle/enemies/enemy";
import type { BonusStat } from "../combat/stats";
import { seededDice, setRandom } from "../core/random";
import { petOf } from "./pet.fixture";
import { PetBattleSystem } from "./pet-battle-system";
import type { PetId } from "./pet-catalogue";
import type { PetFollower } from "./pet-follower";
import { getPetConfig } from "./pet-growth";
import type { PetData, PetFunction } from "./pet-types";

/** Whatever is asked of it, it does nothing. */
const silent = <T>(): T => new Proxy({}, { get: () => () => undefined }) as T;

const FRAME_MS = 1000 / 60;

/** A pet at (0, 0) among enemies that stand still, and a player with 100 HP, all without a screen. */
export function startPetBattle(kind: PetId, changes?: Partial<PetData>) {
  // The dice start anew with each battle, so its throws don't depend on the cases before it.
  setRandom(seededDice(1));
  // Half of the HP is missing, so that healing shows as well as harm.
  const player = { hp: 50, maxHp: 100, armour: 0, isSafe: false, haste: 0 };
  let enemies: Enemy[] = [];
  const drawings = silent();
  const bonuses: Partial<Record<BonusStat, number>> = {};
  const skillSystem = {
    fieldDrawings: drawings,
    popups: silent(),
    // Adds up instead of replacing, so a bonus that is lent twice or not taken back shows in the
    // sum.
    lend: (stat: BonusStat, amount: number) => {
      bonuses[stat] = (bonuses[stat] ?? 0) + amount;
      return () => {
        bonuses[stat] = (bonuses[stat] ?? 0) - amount;
      };
    },
  };
  const scene = { skillSystem, words: silent(), player: { worldX: 0, worldY: 0 } } as unknown as BattleScene;
  const petData = petOf(kind, changes);
  const body = {
    worldX: 0,
    worldY: 0,
    getPosition: () => ({ x: body.worldX, y: body.worldY }),
    getPetData: () => petData,
    getPetConfig: () => getPetConfig(petData),
    hasFunction: (task: PetFunction) => petData.functions.includes(task),
  };
  // What body has is read live, so moving body moves the pet. Other calls, such as showBlow, end
  // in a function that does nothing.
  const follower = new Proxy(body, {
    get: (target, key) => (key in target ? target[key as keyof typeof body] : () => undefined),
  }) as unknown as PetFollower;
  const pet = new PetBattleSystem(scene, follower);
  pet.setPlayerRef({
    ...silent<Parameters<PetBattleSystem["setPlayerRef"]>[0]>(),
    heal: (amount) => {
      if (player.hp > 0) player.hp = Math.min(player.maxHp, player.hp + amount);
    },
    restoreHp: (share) => {
      player.hp = share * player.maxHp;
    },
    getHp: () => player.hp,
    getMaxHp: () => player.maxHp,
    getPosition: () => ({ x: 0, y: 0 }),
    getAttack: () => 20,
    setInvulnerable: (isSafe) => {
      player.isSafe = isSafe;
    },
    setAttackSpeedBonus: (percent) => {
      player.haste = percent;
    },
    // Called on the first update, so armour is still 0 before the first run.
    setDamageReduction: (share) => {
      player.armour = share;
    },
  });

  return {
    pet,
    player,
    body,
    bonuses,
    /** One that remembers each blow and each status, and whose death the pet hears of at once. */
    addEnemy(worldX: number, hp = 1000, isElite = false) {
      // The id comes from the place, so each enemy needs its own worldX: a death removes whoever
      // has that id.
      const enemy = {
        id: `enemy_${worldX}`,
        worldX,
        worldY: 0,
        size: 12,
        maxHp: hp,
        hp,
        isAlive: true,
        blows: [] as number[],
        statuses: [] as string[],
        takeDamage(amount: number) {
          if (!enemy.isAlive) return false;
          enemy.blows.push(amount);
          enemy.hp -= amount;
          if (enemy.hp > 0) return false;
          enemy.isAlive = false;
          // A new list rather than a changed one, as the pet may still be going through the old
          // one, where isAlive marks the dead.
          enemies = enemies.filter((other) => other.id !== enemy.id);
          pet.notifyEnemyDeath({ x: worldX, y: 0, maxHp: hp, type: isElite ? "elite" : "normal", isElite });
          return true;
        },
        setOverrideTarget: (x: number, _y: number, ms: number) =>
          enemy.statuses.push(`lured to ${x} for ${ms}`),
        applySlow: () => enemy.statuses.push("slow"),
        applyBlind: () => enemy.statuses.push("blind"),
        applyBurn: (damage: number) => enemy.statuses.push(`burn ${damage}`),
        applyPoison: () => enemy.statuses.push("poison"),
        applyFreeze: () => enemy.statuses.push("freeze"),
        applyStun: () => enemy.statuses.push("stun"),
      };
      enemies = [...enemies, enemy as unknown as Enemy];
      return enemy;
    },
    /** The player's own plain blow. */
    strike(enemy: { worldX: number; takeDamage(amount: number): boolean }, damage: number) {
      // With a deadly blow the pet hears of the death first, and of the damage after it.
      enemy.takeDamage(damage);
      pet.notifyEnemyDamaged(enemy as unknown as Enemy, damage);
    },
    hurt(damage: number) {
      // HP falls first, so the pet is told what is left: 40 from 50 tells it 10. Armour takes
      // nothing off here.
      player.hp = Math.max(0, player.hp - damage);
      pet.notifyPlayerDamaged(damage, player.hp, player.maxHp);
    },
    run(seconds: number) {
      // Rounded to whole frames: 0.02 seconds are one, 0 are none. The list is read anew for each,
      // so the dead drop out.
      for (let frames = Math.round(seconds * 60); frames > 0; frames--) pet.update(FRAME_MS, enemies);
    },
  };
}
