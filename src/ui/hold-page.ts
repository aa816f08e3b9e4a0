import { after } from "../core/time";

/** As long as a phone's keyboard takes to leave. */
const KEYBOARD_MS = 400;

let holders = 0;

/**
 * A phone's keyboard may take half of the page, and the game would shrink to fit the rest. Keeps it at its size until
 * the returned function is called, which also brings back a page that was pushed up.
 */
export function holdPage(): () => void {
  const ground = document.getElementById("game-container");
  if (!ground) return () => {};
  if (holders === 0) ground.style.height = `${ground.clientHeight}px`;
  holders += 1;
  return () => {
    after(KEYBOARD_MS, () => {
      holders -= 1;
      if (holders > 0) return;
      ground.style.height = "";
      window.scrollTo(0, 0);
    });
  };
}
