import type Phaser from "phaser";

/**
 * All that lies behind the title comes while the player looks at it: what is added to a later screen must not delay
 * the start. Who joins the game tells how it comes.
 */
let bring: (title: Phaser.Scene) => Promise<void> = () => Promise.resolve();
let arrival: Promise<void> | undefined;

export function registerBehindTitle(how: typeof bring): void {
  bring = how;
}

/** Resolves when the other screens can be opened. After a failure the next call tries again. */
export function openBehindTitle(title: Phaser.Scene): Promise<void> {
  arrival ??= bring(title).catch((error: unknown) => {
    arrival = undefined;
    throw error;
  });
  return arrival;
}
