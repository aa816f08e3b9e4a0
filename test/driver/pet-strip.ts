/*
 * Films what a pet does in a fight, as a strip of pictures at set moments. takePetStrip finds the
 * film for the pet's mechanic, places the player among sturdy enemies, starts whatever sets the
 * deed off and hands the moments to takeStrip. Pets without a mechanic, or whose mechanic has no
 * film, get the usual moments.
 */
import { nearestOf } from "../../src/combat/target";
import { PET_CATALOGUE, PET_IDS, type PetId, type PetMechanic } from "../../src/pets/pet-catalogue";
import type { BattleDriver } from "./battle-driver";
import { standAmongSturdy, takeStrip } from "./skill-strip";

interface Film {
  /** Seconds after it began. */
  moments: readonly number[];
  /** How many pixels around the player are to be seen. */
  view?: number;
  /** Of each enemy around. */
  hp?: number;
  /**
   * Sets off the deed just before the strip is taken; it may be async and is waited for.
   */
  begin?: (game: BattleDriver) => unknown;
}

/** Far away, as in a long fight: some of them elites. */
function killMany({ view }: BattleDriver): void {
  // Every fiftieth is an elite, which makes four of the 200: those at 49, 99, 149 and 199.
  for (let i = 0; i < 200; i++)
    view.scene.petBattleSystem?.notifyEnemyDeath({
      x: 2000,
      y: 2000,
      maxHp: 50,
      type: "normal",
      isElite: i % 50 === 49,
    });
}

function raiseReflection({ view }: BattleDriver): void {
  const { enemySpawner, petBattleSystem } = view.scene;
  // The mechanic is moved 20 seconds on with no enemies given to it, and only then does a new
  // crowd of 20 arrive.
  enemySpawner.clearAllEnemies();
  petBattleSystem?.getMechanicHandler()?.update(20_000, []);
  view.crowd(20);
}

/** When the deed of each kind is to be seen. */
const FILMS: Readonly<Partial<Record<PetMechanic, Film>>> = {
  fire_spread: { moments: [0.1, 0.7, 1.3, 2, 3, 4.2] },
  parasitic_burst: { moments: [0.1, 1.5, 2.7, 3.1, 3.6, 5] },
  web_lifesteal: { moments: [0.1, 0.5, 1, 2, 3, 4], begin: ({ state }) => state.updatePlayerHp(40) },
  growing_healer: {
    moments: [0.5, 1, 1.5, 2, 2.3, 2.6],
    begin: ({ view, state }) => {
      view.scene.petBattleSystem?.getMechanicHandler()?.update(299_000, []);
      state.updatePlayerHp(40);
    },
  },
  disguise_steal: {
    moments: [0.1, 0.3, 0.6, 1, 3, 5.5],
    begin: async (game) => {
      await game.run(5);
      const { enemySpawner, petFollower, petBattleSystem } = game.view.scene;
      // Only an enemy within 80 of the pet will do; if none is that near, no damage is reported.
      const beside = nearestOf(enemySpawner.getEnemies(), petFollower!.worldX, petFollower!.worldY, 80);
      if (beside) petBattleSystem?.notifyEnemyDamaged(beside, 1);
    },
  },
  swarm_evolve: { moments: [0.1, 0.3, 0.5, 1, 2, 3], begin: killMany },
  soul_summon: { moments: [0.1, 0.5, 1.2, 2.5, 4, 6], begin: killMany },
  ice_cocoon: { moments: [0.1, 0.5, 1.5, 2.05, 2.2, 2.5], begin: ({ state }) => state.updatePlayerHp(20) },
  ink_domain: {
    moments: [0.1, 0.4, 0.8, 1.2, 1.6, 2],
    view: 390,
    begin: async (game) => {
      // Walks one way for a second and then turns back, so the strip begins at the turn.
      game.hold(1, 0.4);
      await game.run(1);
      game.hold(-1, 0);
    },
  },
  mirror_illusion: { moments: [0.1, 0.5, 1, 1.5, 2, 3], begin: raiseReflection },
};
const USUAL: Film = { moments: [0.1, 0.5, 1, 2, 3, 4] };

export const SPECIAL_PETS = PET_IDS.filter((id) => PET_CATALOGUE[id].mechanic);

/** What only this pet does, or how another fights. */
export async function takePetStrip(game: BattleDriver, words: string): Promise<string> {
  // Only the kind counts for the lookup, so a level such as "+10" is cut off; the whole words
  // still go to standAmongSturdy.
  const { mechanic } = PET_CATALOGUE[words.split("+")[0] as PetId];
  const { moments, view = 260, hp = 2000, begin } = (mechanic && FILMS[mechanic]) ?? USUAL;
  const surround = await standAmongSturdy(game, { pet: words }, hp);
  await game.run(1);
  surround();
  // Comes after the enemies have closed in, as some of these need one nearby or replace them with
  // a crowd of their own.
  await begin?.(game);
  return takeStrip(game, words, view, moments);
}
