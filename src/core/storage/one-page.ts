import { storage } from "./storage";

/** A page that a newer one has followed writes nothing more. It starts anew as soon as the player turns to it. */
export function keepOnePage(): void {
  const startAnew = (): void => {
    if (!document.hidden && !storage.isOurs()) window.location.reload();
  };
  document.addEventListener("visibilitychange", startAnew);
  window.addEventListener("pointerdown", startAnew, true);
}
