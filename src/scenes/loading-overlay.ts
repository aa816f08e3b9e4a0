/** The page's own loading layer: it stands before the engine does, and looks like the preload scene beneath it. */
import { translate } from "../core/locale";
import { after } from "../core/time";

/** How long the layer takes to fade; the page's style says the same. */
const FADE_MS = 500;

export const loadingText = (progress: number): string =>
  `${translate("preload.loading")} ${Math.floor(progress * 100)}%`;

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
