// Takes a picture of every screen at density 3 in all languages, into tools/out/shots/.
//
//   npm run shots [-- --screen title --locale ja --size 360x640 --notch 59,34 --canvas]
//
// The screens stand in test/driver/screens.ts. `--screen battle` takes all whose name begins with that word.
// `--canvas` draws them as on a device without a graphics chip; their names end with that word.
import { mkdirSync, rmSync } from "node:fs";
import { join } from "node:path";
import { root } from "../setup/packages.mjs";
import { openBrowser, readOptions } from "./game-page.mjs";

const DENSITY = 3;
const LOCALES = ["zh_TW", "en", "ja"];

const { screen, locale, size, notch, canvas } = readOptions({
  screen: "",
  locale: "",
  size: "390x844",
  notch: "0,0",
  canvas: false,
});
const [width, height] = size.split("x").map(Number);
const [top, bottom] = notch.split(",").map(Number);
const folder = join(root, "tools/out/shots");
mkdirSync(folder, { recursive: true });

const browser = await openBrowser();
const record = { folder: "tools/out/shots", pictures: [], skipped: {} };

async function takeAll(language) {
  const page = await browser.play({
    viewport: { width, height },
    notch: { top, bottom },
    density: DENSITY,
    locale: language,
    seed: 1,
    lessons: false,
    canvas,
  });
  const names = await page.evaluate(async () => Object.keys((await window.tools.screens()).SCREENS));
  for (const name of names.filter((known) => known.startsWith(screen))) {
    const file = `${name}-${language}${canvas ? "-canvas" : ""}.png`;
    rmSync(join(folder, file), { force: true });
    const reason = await page.evaluate(async (wanted) => {
      const { SCREENS } = await window.tools.screens();
      try {
        await SCREENS[wanted](window.driver);
        await window.driver.run(1);
        await window.driver.frame(true);
        return window.driver.isBlank ? "shows nothing yet" : undefined;
      } catch (error) {
        return String(error.message ?? error).slice(0, 300);
      }
    }, name);
    if (reason) {
      console.log(`${file} skipped: ${reason}`);
      record.skipped[name] = reason;
      continue;
    }
    await page.screenshot({ path: join(folder, file) });
    console.log(file);
    record.pictures.push(file);
  }
  await page.close();
}

try {
  await Promise.all(LOCALES.filter((known) => !locale || known === locale).map(takeAll));
} finally {
  await browser.close();
}
console.log(JSON.stringify({ ...record, pictures: record.pictures.sort() }));
