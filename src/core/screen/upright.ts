import { LanguageTable } from "../config";
import { getLocale, translate } from "../locale";

/** Wider than high, under a finger. Not by the window's height: a keyboard takes half of that. */
const WIDE = "(pointer: coarse) and (min-aspect-ratio: 3/2)";
/** A screen's shorter side in pixels: whatever has more can be played in any way it is held. */
const PHONE = 500;

let wide: MediaQueryList | undefined;
/** Asked in every frame of a battle. */
const wideScreen = (): MediaQueryList => {
  wide ??= matchMedia(WIDE);
  return wide;
};

/** Whether this is a phone held sideways: the game would be a stamp in the middle of it. */
export const isHeldSideways = (): boolean =>
  Math.min(screen.width, screen.height) <= PHONE && wideScreen().matches;

/** Covers the page with a request while the phone is held sideways. */
export function askToTurnUpright(): void {
  const request = document.createElement("div");
  request.id = "turn-upright";
  request.textContent = translate("preload.turnUpright");
  request.style.fontFamily = LanguageTable[getLocale()].fontFamily;
  document.body.append(request);
  const update = () => {
    request.hidden = !isHeldSideways();
  };
  wideScreen().addEventListener("change", update);
  update();
}
