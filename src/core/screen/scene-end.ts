import Phaser from "phaser";

/**
 * A scene emits this when it is about to stop, while its objects, timers and tweens still exist. At the engine's
 * own "shutdown" they are gone already for whoever subscribed after the scene had started.
 */
export const SCENE_ENDING = "ending";

export class SceneEndPlugin extends Phaser.Plugins.ScenePlugin {
  override boot(): void {
    const events = this.systems?.events;
    events?.on(Phaser.Scenes.Events.SHUTDOWN, () => events.emit(SCENE_ENDING));
  }
}
