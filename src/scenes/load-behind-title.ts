import type Phaser from "phaser";
import { ALL_ENEMY_TEMPLATES } from "../battle/enemies/enemy-catalogue";
import { GameLogger } from "../core/logger";
import { PET_IDS } from "../pets/pet-catalogue";
import { loadPictures } from "../pictures/load-pictures";

const log = GameLogger.create("Preload");

/** Brings what comes after the title, in the order in which the player meets it. A missing file never stops it. */
export async function loadBehindTitle(game: Phaser.Game): Promise<void> {
  await loadPictures(game, "lobby");
  await loadPictures(game, "battle");
  await loadPictures(game, "pets");
  const report = (what: string, prefix: string, ids: readonly string[]) => {
    const missing = ids.filter((id) => !game.textures.exists(`${prefix}${id}`));
    if (missing.length > 0) log.warn(`${missing.length} ${what}沒有圖片: ${missing.join(", ")}`);
  };
  report("個敵人", "enemy_", [...new Set(ALL_ENEMY_TEMPLATES.map(({ id }) => id))]);
  report("隻靈寵", "pet_", PET_IDS);
}
