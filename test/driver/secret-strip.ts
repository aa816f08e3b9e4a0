/*
 * Sets off one hidden event of a battle on purpose and turns it into a row of pictures. A table
 * holds for each secret the battle it needs, its trigger and the moments to look at; some triggers
 * build on another's. `forceSecret` starts the battle, prepares it, walks to the remains unless
 * the secret comes earlier, and awaits the trigger; `takeSecretStrip` then photographs what
 * follows. Chance has one shared source, so an entry that rigs it puts the seeded dice back before
 * its trigger ends.
 */
import { achievementSystem } from "../../src/account/achievements/achievement-system";
import type { RealmId } from "../../src/core/config";
import { seededDice, setRandom } from "../../src/core/random";
import { lastWishSystem } from "../../src/immortals/last-wish-system";
import type { BattleDriver } from "./battle-driver";
import { takeStrip } from "./skill-strip";

interface Film {
  readonly realm?: RealmId;
  readonly immortal?: string;
  readonly master?: string;
  /** Before the first step of the battle. */
  readonly prepare?: () => void;
  /** Begins while the remains are still looked for. */
  readonly isEarly?: boolean;
  /**
   * A returned promise is awaited, so the moments count from its end and not from its start.
   */
  readonly begin: (game: BattleDriver) => unknown;
  /** Seconds after it began. */
  readonly moments: readonly number[];
}

const LUCK = () => 0;
const VIEW = { width: 390, height: 844 };
const MINUTE = 60_000;

/** Whatever happens by chance happens, for a frame. */
async function luckily(game: BattleDriver, deed: () => unknown): Promise<void> {
  // The extra frame also gives luck to what the deed merely sets going for the next update. The
  // deed isn't awaited, so its rolls have to fall at once or in that frame. Afterwards the same
  // seed makes the rest repeatable.
  setRandom(LUCK);
  deed();
  await game.frame();
  setRandom(seededDice(1));
}

/**
 * Lets go for 0.3 seconds after each push: without that, two equal ways in a row, such as [0, -1]
 * twice, would be one long push.
 */
async function walk(game: BattleDriver, ...ways: readonly (readonly [number, number])[]): Promise<void> {
  for (const [x, y] of ways) {
    game.hold(x, y);
    await game.run(0.3);
    game.release();
    await game.run(0.3);
  }
}

const openChoice = ({ view }: BattleDriver) => view.scene.skillChoice.showLevelUpSelection();

/**
 * Nobody dies here: just the report of a death is sent, 80 to the right of the player, which is
 * why `easter_one_ring_found` holds (1, 0).
 */
function dropRing({ events, view }: BattleDriver): void {
  const { x, y } = view.player;
  const death = { id: "elite", type: "elite", exp: 0, isElite: true, isBoss: false } as const;
  events.emit("enemy:death", { ...death, x: x + 80, y });
}

/** How each secret is set off, and when it's worth a look. */
const FILMS = {
  grass_shoes: {
    begin: async (game) => {
      openChoice(game);
      await game.run(1);
      game.clock.advance(3 * MINUTE);
      await game.run(1);
    },
    moments: [0, 0.5],
  },
  grass_shoes_worn: {
    begin: async (game) => {
      await FILMS.grass_shoes.begin(game);
      await game.tapText(game.word("battle.grassShoesTag"));
      await game.run(0.5);
      game.hold(1, -0.5);
    },
    moments: [0.5, 1.2],
  },
  memorial_lyrics: {
    isEarly: true,
    begin: async (game) => {
      // Luck has to last for the whole search here, longer than the single frame of `luckily`.
      setRandom(LUCK);
      await game.findRemains();
      setRandom(seededDice(1));
    },
    moments: [1.5, 3, 4.8],
  },
  producer_immortal: {
    isEarly: true,
    begin: (game) => game.clock.advance(3 * MINUTE),
    moments: [0.5, 3, 7],
  },
  vajra_flame: {
    realm: "lianqi",
    immortal: "ayuan",
    begin: ({ events }) => {
      for (let i = 0; i < 10; i++) events.emit("player:damage", 1000);
    },
    moments: [1, 4, 7, 15],
  },
  xuantie_sword: {
    realm: "lianqi",
    immortal: "qin_wuyou",
    begin: async (game) => {
      // The short run lets the battle go on with the low health before the clock jumps 15 seconds.
      game.state.updatePlayerHp(5);
      await game.run(0.1);
      game.clock.advance(15_000);
    },
    moments: [1, 2.5, 4.5, 9.5],
  },
  ice_bloom: {
    realm: "lianqi",
    immortal: "ling_shuangyue",
    begin: async (game) => {
      game.state.updateBattleTime(4 * MINUTE);
      await game.run(0.1);
      game.clock.advance(8000);
    },
    moments: [1, 6, 9, 12, 14.5],
  },
  five_immortals: {
    realm: "lianqi",
    immortal: "ayuan",
    prepare: () =>
      achievementSystem.setMeta("five_immortals_met", [
        ...["qin_wuyou", "ling_shuangyue", "zhong_daniu", "zhuge_yunzhou"],
      ]),
    // Nothing is left to trigger: `prepare` has noted four as met, and the battle's own immortal
    // makes five.
    begin: () => {},
    moments: [0.4, 1.5, 3.2, 4.3, 6.8],
  },
  reincarnation: {
    realm: "lianqi",
    // Whose shell is up when he lets go.
    master: "shi_gang",
    begin: async (game) => {
      const { view } = game;
      view.summonBoss();
      await game.waitFor(() => view.boss, "the boss", 5);
      await game.run(10);
      await luckily(game, () => view.woundBoss(0.3));
    },
    moments: [2, 9, 15.5, 17.5, 21.5, 24],
  },
  easter_plus_ultra: {
    immortal: "shi_gang",
    prepare: () => {
      lastWishSystem.claimStageRewards("shi_gang", 2);
      setRandom(LUCK);
    },
    // The luck set in `prepare` has lasted through the walk to the remains and ends here.
    begin: () => setRandom(seededDice(1)),
    moments: [0.8, 2.4, 4],
  },
  idle_urge: {
    immortal: "ayuan",
    begin: ({ view }) => {
      // Hands over 80 seconds in three portions, without a frame in between.
      for (const ms of [MINUTE, 10_000, 10_000]) view.scene.eggs.update(ms);
    },
    moments: [0.6, 1.5, 4, 7],
  },
  easter_one_ring: {
    begin: async (game) => {
      await luckily(game, () => dropRing(game));
    },
    moments: [0.5],
  },
  easter_one_ring_found: {
    begin: async (game) => {
      await luckily(game, () => dropRing(game));
      game.hold(1, 0);
      await game.waitFor(() => game.shows(game.word("easterEgg.oneRing.choiceWear")), "the ring's question");
      game.release();
    },
    moments: [0.6],
  },
  easter_one_ring_worn: {
    begin: async (game) => {
      await FILMS.easter_one_ring_found.begin(game);
      await game.run(0.6);
      await game.tapText(game.word("easterEgg.oneRing.choiceWear"));
    },
    moments: [0.7, 2.5, 5, 15],
  },
  easter_one_ring_thrown: {
    begin: async (game) => {
      await FILMS.easter_one_ring_found.begin(game);
      await game.run(0.6);
      await game.tapText(game.word("easterEgg.oneRing.choiceDiscard"));
    },
    moments: [0.7],
  },
  easter_expelliarmus: {
    begin: async (game) => {
      await luckily(game, () => openChoice(game));
      await game.run(1);
    },
    moments: [0],
  },
  easter_expelliarmus_cast: {
    begin: async (game) => {
      await FILMS.easter_expelliarmus.begin(game);
      await game.tapText(game.word("easterEgg.expelliarmus.skillName"));
    },
    moments: [0.2, 1.2],
  },
  easter_konami: {
    begin: (game) =>
      walk(
        game,
        ...([
          [0, -1],
          [0, -1],
          [0, 1],
          [0, 1],
          [-1, 0],
          [1, 0],
          [-1, 0],
          [1, 0],
        ] as const),
      ),
    moments: [0, 0.4],
  },
} satisfies Record<string, Film>;

export type SecretFilm = keyof typeof FILMS;
export const SECRETS = Object.keys(FILMS) as SecretFilm[];

/** Sets a secret of the field off in a battle of its own. */
export async function forceSecret(game: BattleDriver, id: SecretFilm): Promise<void> {
  const { realm = "fanren", immortal, master, prepare, isEarly, begin }: Film = FILMS[id];
  await game.startBattle(realm, { god: true, immortal, master });
  prepare?.();
  if (!isEarly) {
    await game.walkToRemains();
    // A choice of skills would stand before it.
    game.state.addExp = () => {};
    // A prepared secret may start on its own, so its moments count from the end of the walk. The
    // others get four seconds of battle first.
    if (!prepare) await game.run(4);
  }
  await begin(game);
}

export async function takeSecretStrip(game: BattleDriver, id: SecretFilm): Promise<string> {
  await forceSecret(game, id);
  // The full height makes each picture show 390 by 844 logical pixels instead of a square.
  // `takeStrip` also removes the silenced `addExp`, which `forceSecret` alone leaves in place.
  return takeStrip(game, id, VIEW.width, FILMS[id].moments, VIEW.height);
}
