import Phaser from "phaser";
import { askAgain } from "./core/ask-again";
import { GameConfig } from "./core/config";
import { frameLimit, keepPace } from "./core/performance/frame-rate";
import { registerBehindTitle } from "./core/screen/behind-title";
import { DensityPlugin, density } from "./core/screen/density";
import { SceneEndPlugin } from "./core/screen/scene-end";
import { WITHOUT_CHIP } from "./core/screen/without-chip";
import "./core/screen/vector-images";
import "./core/screen/written-text";
import { BootScene } from "./scenes/boot-scene";
import { PreloadScene } from "./scenes/preload-scene";
import { TitleScene } from "./scenes/title-scene";

/** What the engine shows in place of a picture that hasn't come: a plain disc. */
const STAND_IN = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" width="64" height="64"><circle cx="32" cy="32" r="22" fill="#c8c4d4" stroke="#08060f" stroke-width="4"/></svg>',
)}`;

class SteadyGame extends Phaser.Game {
  /** A frame that fails is reported and the next one comes all the same; the engine would stop for good. */
  override step(time: number, delta: number): void {
    try {
      super.step(time, delta);
    } catch (error) {
      reportError(error);
    }
  }
}

registerBehindTitle(async (title) => {
  const { addBehindTitle } = await askAgain(() => import("./behind-title"));
  addBehindTitle(title);
});

/** The engine's game with its first scenes; the very first starts by itself. */
export function createGame(onBooted: (game: Phaser.Game) => void): Phaser.Game {
  const { GAME_WIDTH, GAME_HEIGHT, BG_COLOR, DEBUG_MODE, PERFORMANCE } = GameConfig;
  const game = new SteadyGame({
    type: location.hash === WITHOUT_CHIP ? Phaser.CANVAS : Phaser.AUTO,
    parent: "game-container",
    width: Math.round(GAME_WIDTH * density()),
    height: Math.round(GAME_HEIGHT * density()),
    backgroundColor: BG_COLOR,
    images: { missing: STAND_IN },
    scale: { mode: Phaser.Scale.FIT, autoCenter: Phaser.Scale.CENTER_BOTH },
    physics: { default: "arcade", arcade: { gravity: { x: 0, y: 0 }, debug: DEBUG_MODE } },
    render: {
      pixelArt: false,
      antialias: true,
      powerPreference: "high-performance",
      // Of itself the engine draws each texture apart on a phone: three hundred draw calls in a horde instead of
      // thirty. With more than four at once, each is slower, and there are more shaders to build.
      autoMobileTextures: false,
      maxTextures: 4,
    },
    input: { activePointers: 2 },
    fps: {
      target: PERFORMANCE.TARGET_FPS,
      min: 30,
      limit: frameLimit(PERFORMANCE.TARGET_FPS),
      smoothStep: true,
    },
    banner: false,
    plugins: {
      scene: [
        { key: "DensityPlugin", plugin: DensityPlugin },
        { key: "SceneEndPlugin", plugin: SceneEndPlugin },
      ],
    },
    // The others stand in `behind-title.ts`.
    scene: [BootScene, PreloadScene, TitleScene],
    callbacks: { postBoot: onBooted },
  });
  keepPace(game.loop);
  return game;
}
