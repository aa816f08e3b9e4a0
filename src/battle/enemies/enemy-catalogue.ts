/** Every kind of enemy that the spawner knows. HP and damage are those of the first realm; the others multiply them. */

export type EnemyType = "normal" | "elite" | "boss";

/**
 * The spawner reads an entry at each spawn and passes its numbers on to a pooled enemy, so one
 * object is shared by all enemies drawn from it.
 */
export interface EnemyTemplate {
  readonly id: EnemyId;
  readonly type: EnemyType;
  readonly baseHp: number;
  readonly baseDamage: number;
  /** Pixels a second. */
  readonly baseSpeed: number;
  readonly baseExp: number;
  readonly color: number;
  /** Body radius; without one that of its type. */
  readonly size?: number;
  /** How often it is drawn among those of its type. */
  readonly weight?: number;
  /**
   * These four belong together, and of the entries below only wind_crow sets them. The spawner
   * passes them on for the others too, as undefined.
   */
  readonly behaviorType?: "ranged";
  readonly attackRange?: number;
  readonly projectileSpeed?: number;
  readonly attackInterval?: number;
}

/**
 * A closed union, so a misspelt id in the lists below fails to compile. The spawner also looks up
 * the shown names of elites and bosses by these ids.
 */
export type EnemyId =
  | "monster_wild_wolf"
  | "monster_zombie"
  | "monster_ghost"
  | "monster_scorpion"
  | "monster_bone_crow"
  | "elite_yaksha"
  | "elite_wind_mage"
  | "elite_poison_queen"
  | "green_wolf"
  | "xuanjia_turtle"
  | "red_snake"
  | "wind_crow"
  | "gu_swarm"
  | "stone_golem"
  | "fox_phantom"
  | "blue_dragon"
  | "black_tiger"
  | "poison_toad"
  | "talisman_puppet"
  | "fox_demon"
  | "fallen_immortal";

/**
 * One row of the tables below. The compiler catches a missing number, but not two that are
 * swapped, since all six are plain numbers.
 */
type Numbers = readonly [
  hp: number,
  damage: number,
  speed: number,
  exp: number,
  color: number,
  weight: number,
];

const normal = (
  id: EnemyId,
  [baseHp, baseDamage, baseSpeed, baseExp, color, weight]: Numbers,
): EnemyTemplate => ({
  id,
  type: "normal",
  baseHp,
  baseDamage,
  baseSpeed,
  baseExp,
  color,
  weight,
});

/**
 * The spread must come before `type`, or the entry would stay "normal" and never be drawn as an
 * elite.
 */
const elite = (id: EnemyId, size: number, numbers: Numbers): EnemyTemplate => ({
  ...normal(id, numbers),
  type: "elite",
  size,
});

/**
 * The order matters in one place: `spawnGoldenBeastAt` builds on the first normal entry, here the
 * wolf with 25 * 15 = 375 HP before its `hpScale`. The weights of the five normal ones add up to
 * 100, so the wolf's 30 is 30 draws in 100.
 */
export const FANREN_ENEMY_TEMPLATES: readonly EnemyTemplate[] = [
  //                            HP  dmg speed exp  colour    weight
  normal("monster_wild_wolf", [25, 8, 100, 8, 0x666666, 30]),
  normal("monster_zombie", [40, 10, 60, 10, 0x556644, 25]),
  normal("monster_ghost", [18, 13, 90, 12, 0x8888cc, 20]),
  normal("monster_scorpion", [22, 7, 50, 12, 0x886644, 15]),
  normal("monster_bone_crow", [12, 15, 150, 15, 0x333344, 10]),
  elite("elite_yaksha", 22, [180, 20, 100, 150, 0x882244, 10]),
  elite("elite_wind_mage", 20, [120, 23, 70, 130, 0x446688, 8]),
  elite("elite_poison_queen", 26, [250, 16, 40, 180, 0x448844, 6]),
];

/** For every realm above the first. */
export const UPPER_REALM_ENEMY_TEMPLATES: readonly EnemyTemplate[] = [
  normal("green_wolf", [40, 10, 120, 22, 0x4a7a4a, 25]),
  normal("xuanjia_turtle", [70, 12, 45, 28, 0x2f4f4f, 15]),
  normal("red_snake", [28, 15, 70, 25, 0xcd5c5c, 20]),
  {
    ...normal("wind_crow", [20, 16, 180, 30, 0x483d8b, 12]),
    behaviorType: "ranged",
    attackRange: 150,
    projectileSpeed: 200,
    attackInterval: 2000,
  },
  normal("gu_swarm", [45, 6, 50, 24, 0x556b2f, 18]),
  normal("stone_golem", [55, 18, 40, 32, 0x808080, 12]),
  normal("fox_phantom", [25, 18, 100, 28, 0xdda0dd, 15]),
  elite("blue_dragon", 28, [300, 22, 80, 280, 0x4682b4, 6]),
  elite("black_tiger", 26, [280, 25, 100, 260, 0x2f2f2f, 6]),
  elite("poison_toad", 30, [350, 15, 35, 320, 0x228b22, 5]),
  elite("talisman_puppet", 27, [320, 20, 50, 300, 0xdaa520, 5]),
];

export const ALL_ENEMY_TEMPLATES: readonly EnemyTemplate[] = [
  ...FANREN_ENEMY_TEMPLATES,
  ...UPPER_REALM_ENEMY_TEMPLATES,
];

/** The bosses of realms that have none of their own. */
export const LEGACY_FANREN_BOSS_TEMPLATE: EnemyTemplate = {
  id: "fox_demon",
  type: "boss",
  baseHp: 4000,
  baseDamage: 35,
  baseSpeed: 60,
  baseExp: 500,
  color: 0xeeddee,
  size: 40,
};

/**
 * It has no weight because the spawner takes it directly instead of drawing it. Its 3000 HP are
 * still to be multiplied for the realm.
 */
export const LEGACY_UPPER_BOSS_TEMPLATE: EnemyTemplate = {
  id: "fallen_immortal",
  type: "boss",
  baseHp: 3000,
  baseDamage: 45,
  baseSpeed: 65,
  baseExp: 1500,
  color: 0x8b0000,
  size: 55,
};
