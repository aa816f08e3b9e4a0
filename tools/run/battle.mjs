// A simple player fights one whole battle in the real game.
//
//   npm run battle -- --realm fanren --seed 7 [--minutes 5] [--immortal shi_gang] [--god] [--gear fanren]
//
// `--gear` takes an outfit of test/driver/wardrobe.ts, or pieces: "weapon_poyao_sword+3 hat_yinqi_cloth".
// The last line is a record in JSON. `outcome` is "none" when the battle didn't end within the minutes.
import { openBrowser, readOptions } from "./game-page.mjs";

const { realm, seed, minutes, immortal, god, gear } = readOptions({
  realm: "fanren",
  seed: 1,
  minutes: 15,
  immortal: "",
  god: false,
  gear: "",
});

const start = performance.now();
const browser = await openBrowser();
const page = await browser.play({ seed, lessons: false });
const record = await page.evaluate((wishes) => window.driver.fight(wishes), {
  realm,
  seconds: minutes * 60,
  immortal: immortal || undefined,
  god,
  gear: gear || undefined,
});
await browser.close();
const realSeconds = Math.round((performance.now() - start) / 100) / 10;
console.log(JSON.stringify({ realm, seed, ...record, realSeconds }));
