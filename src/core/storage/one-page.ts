import { storage } from "./storage";

/** Of two open pages the one that the player turns to writes. It starts anew if the other has changed what it knows. */
export function keepOnePage(): void {
  const turnTo = (): void => {
    if (!storage.takeBack() && !document.hidden) window.location.reload();
  };
  // The page that the player leaves was theirs until now: it takes the storage back, too, before it saves.
  document.addEventListener("visibilitychange", turnTo, true);
  window.addEventListener("pointerdown", turnTo, true);
}
