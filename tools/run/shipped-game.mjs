import { join } from "node:path";
import { ensurePackages, root } from "../setup/packages.mjs";
import { ensureBrowser } from "../setup/system.mjs";

/** What a mid-range phone tells of itself. */
export const PHONE = {
  viewport: { width: 390, height: 844 },
  deviceScaleFactor: 2,
  hasTouch: true,
  isMobile: true,
  locale: "zh-TW",
};

/** Builds the game as it ships, from this checkout or another one, and serves it. */
export async function serveShippedGame(outDir, from = root) {
  ensurePackages();
  const { build, preview } = await import("vite");
  const folder = join(root, outDir);
  await build({
    root: from,
    configFile: join(root, "vite.config.ts"),
    logLevel: "warn",
    build: { outDir: folder, emptyOutDir: true },
  });
  const server = await preview({
    root,
    // A missing file is missing: no page is sent in its place.
    appType: "mpa",
    build: { outDir: folder },
    preview: { host: "127.0.0.1", port: 0 },
    logLevel: "error",
  });
  return {
    address: `http://127.0.0.1:${server.httpServer.address().port}/`,
    close: () => server.close(),
  };
}

export async function openPhoneBrowser() {
  ensurePackages();
  ensureBrowser();
  const { chromium } = await import("playwright");
  const { browserLaunchOptions } = await import("../setup/browser.mjs");
  return chromium.launch(browserLaunchOptions());
}

/**
 * The built game in a browser like a phone's. Nothing of the game can be reached from here but its screen, its storage
 * and its messages.
 */
export async function openShippedGame(outDir = "dist") {
  const game = await serveShippedGame(outDir);
  const browser = await openPhoneBrowser();
  const context = await browser.newContext(PHONE);
  return {
    address: game.address,
    context,
    page: await context.newPage(),
    async close() {
      await browser.close();
      await game.close();
    },
  };
}

/** The title stands when the loading layer has gone. */
export async function waitForTitle(page, timeout = 60_000) {
  await page.locator("#loading").waitFor({ state: "hidden", timeout });
}
