import { join } from "node:path";
import { ensurePackages, root } from "../setup/packages.mjs";
import { ensureBrowser } from "../setup/system.mjs";

/** What a mid-range phone tells of itself. */
const PHONE = {
  viewport: { width: 390, height: 844 },
  deviceScaleFactor: 2,
  hasTouch: true,
  isMobile: true,
  locale: "zh-TW",
};

/**
 * Builds the game as it ships, serves it and opens a browser like a phone's. Nothing of the game can be reached from
 * here but its screen, its storage and its messages.
 */
export async function openShippedGame(outDir = "dist") {
  ensurePackages();
  ensureBrowser();
  const { build, preview } = await import("vite");
  const { chromium } = await import("playwright-core");
  const { browserLaunchOptions } = await import("../setup/browser.mjs");
  await build({ root, logLevel: "warn", build: { outDir: join(root, outDir), emptyOutDir: true } });
  const server = await preview({
    root,
    // A missing file is missing: no page is sent in its place.
    appType: "mpa",
    build: { outDir: join(root, outDir) },
    preview: { host: "127.0.0.1", port: 0 },
    logLevel: "error",
  });
  const browser = await chromium.launch(browserLaunchOptions());
  const context = await browser.newContext(PHONE);
  return {
    address: `http://127.0.0.1:${server.httpServer.address().port}/`,
    context,
    page: await context.newPage(),
    async close() {
      await browser.close();
      await server.close();
    },
  };
}

/** The title stands when the loading layer has gone. */
export async function waitForTitle(page, timeout = 60_000) {
  await page.locator("#loading").waitFor({ state: "hidden", timeout });
}
