import { guardWrites, storage, tryWrite } from "./storage";

const KEY = "zovavid_open_page";

/**
 * Two open pages of the game would write over each other's records. The one that was opened last keeps them; an older
 * one writes nothing more, and starts anew as soon as the player turns to it.
 */
export function keepOnePage(): void {
  // Not by the game's dice: a replayed game throws the same in both pages.
  const page = crypto.getRandomValues(new Uint32Array(2)).join("-");
  const isLast = (): boolean => (storage.getItem(KEY) ?? page) === page;
  if (!tryWrite(KEY, page)) {
    // A full store still forgets the other's name: then nobody is held back.
    try {
      storage.removeItem(KEY);
    } catch {
      return;
    }
  }
  guardWrites(isLast);

  const startAnew = (): void => {
    if (!document.hidden && !isLast()) window.location.reload();
  };
  document.addEventListener("visibilitychange", startAnew);
  window.addEventListener("pointerdown", startAnew, true);
}
