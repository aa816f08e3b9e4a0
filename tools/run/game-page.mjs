import { ensurePackages, root } from "../setup/packages.mjs";
import { ensureBrowser } from "../setup/system.mjs";

/** Reads "--realm fanren --god" into the given defaults; a default of false marks a switch. */
export function readOptions(defaults) {
  const options = { ...defaults };
  const words = process.argv.slice(2);
  while (words.length > 0) {
    const word = words.shift();
    const [name, joined] = word.replace(/^--/, "").split("=", 2);
    if (!word.startsWith("--") || !(name in defaults)) {
      const known = Object.keys(defaults).map((key) => `--${key}`);
      console.error(`${word} isn't known here. There are ${known.join(", ")}.`);
      process.exit(2);
    }
    if (defaults[name] === false) options[name] = joined !== "false";
    else {
      const value = joined ?? words.shift();
      options[name] = typeof defaults[name] === "number" ? Number(value) : value;
    }
  }
  return options;
}

/**
 * Serves the driver's page and opens it in a browser. `open` gives a fresh page in which `window.driveGame` waits;
 * `play` also starts the game there.
 */
export async function openBrowser() {
  ensurePackages();
  ensureBrowser();
  const { createServer } = await import("vite");
  const { chromium } = await import("playwright");
  const { driverPage } = await import("./driver-page.mjs");
  const { browserLaunchOptions } = await import("../setup/browser.mjs");
  const server = await createServer({
    root,
    configFile: false,
    // A missing file is missing: no page is sent in its place.
    appType: "mpa",
    plugins: [driverPage()],
    // The game that is measured is the one from the start, whatever somebody saves meanwhile.
    server: { hmr: false, watch: null, host: "127.0.0.1", port: 0 },
    cacheDir: "node_modules/.vite/tools",
    optimizeDeps: { noDiscovery: true },
    logLevel: "error",
  });
  await server.listen();
  const { port } = server.httpServer.address();
  const browser = await chromium.launch(browserLaunchOptions());

  const open = async (density = 1, viewport = { width: 390, height: 844 }) => {
    const page = await browser.newPage({
      viewport,
      deviceScaleFactor: density,
    });
    page.on("pageerror", (error) => console.error(error));
    await page.goto(`http://127.0.0.1:${port}/play/`, { timeout: 180_000 });
    if (await page.evaluate(() => !window.driveGame)) throw new Error(await page.innerText("body"));
    return page;
  };
  const play = async ({ viewport, ...options }) => {
    const page = await open(options.density, viewport);
    await page.evaluate((wishes) => window.driveGame(wishes).then(() => {}), options);
    return page;
  };
  const close = async () => {
    await browser.close();
    await server.close();
  };
  return { open, play, close };
}
