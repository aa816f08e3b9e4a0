/** The screens behind the title, and what is made ready for them while the player looks at it. */
import type Phaser from "phaser";
import { BattleScene } from "./battle/battle-scene";
import { ALL_ENEMY_TEMPLATES } from "./battle/enemies/enemy-catalogue";
import { warmUpBattle } from "./battle/warm-up";
import { GameLogger } from "./core/logger";
import { SCENE_KEYS } from "./core/screen/scene-keys";
import { sceneManager } from "./core/screen/scene-manager";
import { LobbyScene } from "./lobby/lobby-scene";
import { ResultScene } from "./lobby/result-scene";
import { PET_IDS } from "./pets/pet-catalogue";
import { loadPictures } from "./pictures/load-pictures";
import { BossSimulatorMenuScene } from "./scenes/boss-simulator/boss-simulator-menu-scene";
import { BossSimulatorScene } from "./scenes/boss-simulator/boss-simulator-scene";
import { CreditsScene } from "./story/credits-scene";
import { IntroStoryScene } from "./story/intro-story-scene";
import { StoryScene } from "./story/sealed/story-scene";

const log = GameLogger.create("Preload");

const SCENES = {
  [SCENE_KEYS.INTRO_STORY]: IntroStoryScene,
  [SCENE_KEYS.STORY]: StoryScene,
  [SCENE_KEYS.LOBBY]: LobbyScene,
  [SCENE_KEYS.BATTLE]: BattleScene,
  [SCENE_KEYS.RESULT]: ResultScene,
  [SCENE_KEYS.CREDITS]: CreditsScene,
  [SCENE_KEYS.BOSS_SIMULATOR_MENU]: BossSimulatorMenuScene,
  [SCENE_KEYS.BOSS_SIMULATOR]: BossSimulatorScene,
};

/**
 * Registration comes first, so the screens are known before the slow work begins. Neither of the
 * other two calls holds up the title: the warm-up hangs its jobs on the game's steps, and the
 * pictures load in a promise that nobody awaits.
 */
export function addBehindTitle(title: Phaser.Scene): void {
  for (const [key, scene] of Object.entries(SCENES)) sceneManager.registerScene({ key, scene });
  warmUpBattle(title.game);
  void loadAllPictures(title.game);
}

/** In the order in which the player meets them. A missing file never stops it. */
async function loadAllPictures(game: Phaser.Game): Promise<void> {
  // One group is awaited before the next is asked for, so the battle's pictures don't compete with
  // those of the lobby, which is needed sooner.
  await loadPictures(game, "lobby");
  await loadPictures(game, "battle");
  await loadPictures(game, "pets");
  // This has to come after the three loads, as a picture still on its way would count as missing.
  // The texture key is the prefix and the id joined: "enemy_" and "wolf" would look for
  // "enemy_wolf".
  const report = (what: string, prefix: string, ids: readonly string[]) => {
    const missing = ids.filter((id) => !game.textures.exists(`${prefix}${id}`));
    if (missing.length > 0) log.warn(`${missing.length} ${what}沒有圖片: ${missing.join(", ")}`);
  };
  // Templates may share an id, and the set keeps such an id from being counted and listed twice.
  report("個敵人", "enemy_", [...new Set(ALL_ENEMY_TEMPLATES.map(({ id }) => id))]);
  report("隻靈寵", "pet_", PET_IDS);
}
