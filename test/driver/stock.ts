/*
 * Counts the listeners, timers, tweens and display objects that a running Phaser game holds, over
 * its shared emitters and all its scenes. Two such counts, taken before and after something, can
 * be subtracted to show what it left behind.
 */
import Phaser from "phaser";

/** How much of everything there is. */
export interface Stock {
  listeners: number;
  timers: number;
  tweens: number;
  objects: number;
}

function engineListeners(emitter: Phaser.Events.EventEmitter): number {
  return emitter.eventNames().reduce((sum, name) => sum + emitter.listenerCount(name), 0);
}

/**
 * Phaser announces each added texture by an event whose name is this prefix and the texture's key,
 * so a listener to such a name is still waiting for a picture.
 */
export const awaitsPictures = ({ textures }: Phaser.Game): boolean =>
  textures.eventNames().some((name) => String(name).startsWith(Phaser.Textures.Events.ADD_KEY));

export function countStock(game: Phaser.Game): Stock {
  const stock: Stock = { listeners: 0, timers: 0, tweens: 0, objects: 0 };
  for (const emitter of [game.events, game.scale, game.input.events, game.sound, game.textures])
    stock.listeners += engineListeners(emitter);
  for (const scene of game.scene.scenes) {
    const { time, tweens, children, worldTweens } = scene as Phaser.Scene & {
      worldTweens?: Phaser.Tweens.TweenManager;
    };
    // A new timer waits in the pending list until the clock's next update, so both lists are
    // summed.
    const clock = time as unknown as { _active: unknown[]; _pendingInsertion: unknown[] } | undefined;
    stock.timers += (clock?._active.length ?? 0) + (clock?._pendingInsertion.length ?? 0);
    // The set keeps a manager that appears under both names from being counted twice.
    for (const manager of new Set([tweens, worldTweens])) stock.tweens += manager?.tweens?.length ?? 0;
    stock.objects += children?.length ?? 0;
    stock.listeners += engineListeners(scene.events);
  }
  return stock;
}

/**
 * Positive numbers mean growth: 12 listeners before and 15 after give 3.
 */
export const compareStocks = (before: Stock, after: Stock): Stock => ({
  listeners: after.listeners - before.listeners,
  timers: after.timers - before.timers,
  tweens: after.tweens - before.tweens,
  objects: after.objects - before.objects,
});
