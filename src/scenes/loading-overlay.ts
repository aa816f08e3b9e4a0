/** The page's own loading layer: it stands before the engine does, and looks like the preload scene beneath it. */
import { LanguageTable } from "../core/config";
import { getLocale, translate } from "../core/locale";
import { after } from "../core/time";

/** How long the layer takes to fade; the page's style says the same. */
const FADE_MS = 500;

export const loadingText = (progress: number): string =>
  `${translate("preload.loading")} ${Math.floor(progress * 100)}%`;

/** The page wrote its layer before it knew the player: now it speaks the player's language, in its font. */
export function greetInLoadingOverlay(): void {
  const overlay = document.getElementById("loading");
  const title = overlay?.querySelector("h1");
  if (overlay) overlay.style.fontFamily = LanguageTable[getLocale()].fontFamily;
  if (title) title.textContent = translate("game.title");
  showLoadingProgress(0);
}

export function showLoadingProgress(progress: number): void {
  const fill = document.getElementById("loading-fill");
  const text = document.getElementById("loading-text");
  if (fill) fill.style.width = `${100 * progress}%`;
  if (text) text.textContent = loadingText(progress);
}

export function hideLoadingOverlay(): void {
  const overlay = document.getElementById("loading");
  overlay?.classList.add("hidden");
  after(FADE_MS, () => overlay?.remove());
}
