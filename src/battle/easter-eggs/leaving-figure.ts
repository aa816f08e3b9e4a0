/*
 * Puts a portrait near the lower right corner, unseen at first, and plays one chain of tweens on
 * it. The chain destroys the portrait when it completes, so the caller gets no handle back.
 */
import { LAYER } from "../../combat/layers";
import { GameConfig } from "../../core/config";
import type { ImmortalId } from "../../immortals/immortal-catalogue";
import { addPortrait } from "../../immortals/portrait";
import type { BattleScene } from "../battle-scene";

const { GAME_WIDTH: WIDTH, GAME_HEIGHT: HEIGHT } = GameConfig;
const SIDE = 120;

/** An immortal looks back from the corner, flickers, and is off. */
export function showLeaving(scene: BattleScene, id: ImmortalId): void {
  const figure = addPortrait(scene, id, WIDTH - 90, HEIGHT - 170, SIDE)
    .setDepth(LAYER.LEAVING_IMMORTAL)
    .setAlpha(0);
  // A yoyo ends where it began, at alpha 0, so a second step must bring the figure back before it
  // can stay and drift off. It takes 1200 + 200 + 900 = 2300 ms in all.
  scene.worldTweens.chain({
    targets: figure,
    tweens: [
      { alpha: 1, duration: 200, yoyo: true, repeat: 2 },
      { alpha: 1, duration: 200 },
      { alpha: 0, x: "+=60", delay: 500, duration: 400 },
    ],
    onComplete: () => figure.destroy(),
  });
}
