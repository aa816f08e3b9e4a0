import Phaser from "phaser";
import { defeatTracker } from "../../src/account/defeat-tracker";
import { getDataText } from "../../src/core/locale";
import { SIMULATOR_BOSSES } from "../../src/scenes/boss-simulator/simulator-bosses";
import { ICON_GALLERY } from "../gallery/icons";
import { WIDGET_GALLERY } from "../gallery/widgets";
import type { BattleDriver } from "./battle-driver";
import { BOSS_SCREENS } from "./boss-screens";
import { EVENT_SCREENS } from "./event-strip";
import { GEAR_SCREENS } from "./gear-screens";
import { IMMORTAL_SCREENS } from "./immortal-screens";
import { LOBBY_SCREENS } from "./lobby-screens";
import { PET_SCREENS } from "./pet-screens";
import { playOn } from "./simple-player";
import { STORY_SCREENS } from "./story-screens";
import { WORD_SCREENS } from "./word-screens";

/** Brings a screen up, as it should be looked at. */
type Screen = (game: BattleDriver) => Promise<unknown>;

/** Deep in a battle, with a field full of enemies. */
async function fight(game: BattleDriver): Promise<void> {
  await game.startBattle("fanren", { god: true });
  await game.walkToRemains();
  await game.run(1);
  game.view.crowd(60);
  await game.run(0.5);
}

/** Every widget in all its states, every icon in all its sizes. */
const GALLERY = Object.entries({ ...WIDGET_GALLERY, ...ICON_GALLERY }).map(
  ([name, show]): [string, Screen] => [
    `gallery-${name}`,
    async (game) => {
      const scene = new Phaser.Scene(`gallery-${name}`);
      await game.openForeign(scene.sys.config as string, scene);
      show(scene);
      await game.run(1);
    },
  ],
);

/** Up to an act of the introduction, all of it on the screen. */
async function readAct(game: BattleDriver, act: number): Promise<void> {
  await game.open("IntroStoryScene");
  for (let read = 1; read < act; read++) {
    await game.run(40);
    await game.tap(195, 300);
  }
  await game.run(40);
}

/**
 * Every screen that `npm run shots` takes a picture of, by its file's name. Whoever builds a screen adds a line. One
 * that shows nothing yet is skipped.
 */
export const SCREENS: Readonly<Record<string, Screen>> = {
  title: (game) => game.openTitle(),
  languages: async (game) => {
    await game.openTitle();
    await game.tap(350, 50);
  },
  "story-1": (game) => readAct(game, 1),
  "story-2": (game) => readAct(game, 2),
  "story-3": (game) => readAct(game, 3),
  "story-4": (game) => readAct(game, 4),
  "story-end": (game) => readAct(game, 5),
  "story-skip": async (game) => {
    await readAct(game, 1);
    await game.tap(345, 60);
  },
  // Before any battle: what the dead tell after one would cover the result.
  ...LOBBY_SCREENS,
  ...STORY_SCREENS,
  ...PET_SCREENS,
  ...GEAR_SCREENS,
  "battle-search": (game) => game.startBattle("fanren"),
  "battle-summon": async (game) => {
    await game.startBattle("fanren");
    await game.findRemains();
    await game.run(3);
  },
  "battle-horde": fight,
  "battle-choice": async (game) => {
    await fight(game);
    game.state.addExp(100);
    await game.waitFor(() => game.view.cardAt(0), "a choice of skills");
    await game.run(1);
  },
  "battle-pause": async (game) => {
    await fight(game);
    game.view.scene.togglePause();
    await game.run(1);
  },
  "battle-too-far": async (game) => {
    await fight(game);
    game.view.scene.player.setWorldPosition(1700, -1200);
    await game.run(1);
  },
  /** By the lightning at the field's edge. */
  "battle-struck": async (game) => {
    await fight(game);
    game.view.scene.player.setWorldPosition(2600, 0);
    await game.run(0.2);
  },
  "battle-death": async (game) => {
    await game.startBattle("fanren");
    await game.walkToRemains();
    game.state.updatePlayerHp(0);
    await game.run(1);
    await game.tapText(game.word("revive.giveUp"));
    await game.run(0.7);
  },
  "battle-time-up": async (game) => {
    await fight(game);
    game.view.summonBoss();
    game.state.updateBattleTime(300_000);
    await game.run(0.5);
  },
  "battle-boss": async (game) => {
    await fight(game);
    game.view.summonBoss();
    // Until she strikes: she comes from afar and waits for a while.
    await playOn(game, () => false, 14);
  },
  "battle-revive": async (game) => {
    await game.startBattle("fanren");
    await game.walkToRemains();
    game.state.updatePlayerHp(0);
    await game.run(1);
  },
  "battle-revived": async (game) => {
    await game.startBattle("fanren", { talents: { survival: 5 } });
    await game.walkToRemains();
    game.state.updatePlayerHp(0);
  },
  /** After three lost battles in a row, up to his last line. */
  "battle-father": async (game) => {
    // A grown spirit root would get the hero up before him.
    await game.startBattle("fanren", { talents: { survival: 0 } });
    await game.walkToRemains();
    for (let lost = 0; lost < 3; lost++) defeatTracker.recordDefeat("fanren");
    game.state.updatePlayerHp(0);
    const caption = getDataText("story", "fatherSpirit", "caption");
    // A choice of skills may have come before him.
    await playOn(game, () => game.shows(caption), 60);
  },
  "simulator-menu": (game) => game.open("BossSimulatorMenuScene"),
  ...Object.fromEntries(
    SIMULATOR_BOSSES.map((boss): [string, Screen] => [
      `simulator-${boss.classKey}`,
      async (game) => {
        await game.open("BossSimulatorScene", { bossClass: boss.classKey, immortalId: boss.immortalId });
        await game.run(6);
      },
    ]),
  ),
  ...BOSS_SCREENS,
  ...IMMORTAL_SCREENS,
  ...WORD_SCREENS,
  ...EVENT_SCREENS,
  ...Object.fromEntries(GALLERY),
};
