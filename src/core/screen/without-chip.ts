import Phaser from "phaser";

/** At the end of the page's address it has the game draw without the graphics chip. */
export const WITHOUT_CHIP = "#canvas";
/** A phone that takes the chip away for a moment gives it back sooner. */
const PATIENCE_MS = 5000;

/** Some phones have WebGL and can't draw with it. The page starts anew without it, until the app is opened again. */
export function giveUpChip(): void {
  history.replaceState(null, "", location.href.replace(/#.*|$/, WITHOUT_CHIP));
  location.reload();
}

/** Gives the chip up if it has gone for good. */
export function watchChip({ renderer, events }: Phaser.Game): void {
  const { gl } = renderer as Phaser.Renderer.WebGL.WebGLRenderer;
  renderer.on(Phaser.Renderer.Events.LOSE_WEBGL, () => {
    let lostMs = 0;
    // Frames come only while the game is looked at: from a hidden one the chip may stay away for hours.
    const wait = (_time: number, ms: number) => {
      lostMs += ms;
      const isLost = gl.isContextLost();
      if (isLost && lostMs < PATIENCE_MS) return;
      events.off(Phaser.Core.Events.STEP, wait);
      if (isLost) giveUpChip();
    };
    events.on(Phaser.Core.Events.STEP, wait);
  });
}
