/** The page's own loading layer: it stands before the engine does, and looks like the preload scene beneath it. */
import { LanguageTable } from "../core/config";
import { getLocale, translate } from "../core/locale";
import { after } from "../core/time";

/** How long the layer takes to fade; the page's style says the same. */
const FADE_MS = 500;

/** What the page had waited for when the game began to run. The title's pictures are the rest. */
let alreadyCome = 0;

/** Of all that the title needs, once this share of its pictures is there. */
export const shareLoaded = (ofPictures: number): number => alreadyCome + (1 - alreadyCome) * ofPictures;

export const loadingText = (share: number): string =>
  `${translate("preload.loading")} ${Math.floor(share * 100)}%`;

/**
 * The page has followed what came, and wrote its layer before it knew the player: now the game goes on from there, in
 * the player's language and its font.
 */
export function greetInLoadingOverlay(): void {
  window.dispatchEvent(new Event("game-runs"));
  const overlay = document.getElementById("loading");
  const fill = document.getElementById("loading-fill");
  alreadyCome = Number.parseFloat(fill?.style.width || "0") / 100;
  const title = overlay?.querySelector("h1");
  if (overlay) overlay.style.fontFamily = LanguageTable[getLocale()].fontFamily;
  if (title) title.textContent = translate("game.title");
  showLoadingProgress(alreadyCome);
}

export function showLoadingProgress(share: number): void {
  const fill = document.getElementById("loading-fill");
  const text = document.getElementById("loading-text");
  if (fill) fill.style.width = `${100 * share}%`;
  if (text) text.textContent = loadingText(share);
}

export function hideLoadingOverlay(): void {
  const overlay = document.getElementById("loading");
  overlay?.classList.add("hidden");
  after(FADE_MS, () => overlay?.remove());
}
