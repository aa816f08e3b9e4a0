// A simple player fights one whole battle in the real game.
//
//   npm run battle -- --realm fanren --seed 7 [--minutes 5] [--immortal shi_gang] [--god] [--gear fanren]
//                    [--pet flame_spirit] [--pet-level 10] [--locale ja] [--read]
//
// `--gear` takes an outfit of test/driver/wardrobe.ts, or pieces: "weapon_poyao_sword+3 hat_yinqi_cloth".
// With `--read` the record also names the words that lay on others or on the hero.
// The last line is a record in JSON. `outcome` is "none" when the battle didn't end within the minutes.
import { openBrowser, readOptions } from "./game-page.mjs";

const {
  realm,
  seed,
  minutes,
  immortal,
  god,
  gear,
  pet,
  "pet-level": petLevel,
  locale,
  read,
} = readOptions({
  realm: "fanren",
  seed: 1,
  minutes: 15,
  immortal: "",
  god: false,
  gear: "",
  pet: "",
  "pet-level": 1,
  locale: "",
  read: false,
});

const start = performance.now();
const browser = await openBrowser();
const page = await browser.play({ seed, lessons: false, locale: locale || undefined });
const record = await page.evaluate((wishes) => window.driver.fight(wishes), {
  realm,
  seconds: minutes * 60,
  immortal: immortal || undefined,
  god,
  gear: gear || undefined,
  pet: pet ? `${pet}+${petLevel}` : undefined,
  read,
});
await browser.close();
const realSeconds = Math.round((performance.now() - start) / 100) / 10;
console.log(JSON.stringify({ realm, seed, ...(pet && { pet, petLevel }), ...record, realSeconds }));
