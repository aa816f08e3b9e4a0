// A simple player fights whole battles in the real game, one for each seed from the first one on.
//
//   npm run battle -- --realm fanren --seed 7 [--battles 20] [--minutes 5] [--immortal shi_gang] [--god]
//                    [--gear fanren] [--pet flame_spirit] [--pet-level 10] [--locale ja] [--read]
//   npm run battle -- --realm lianqi --account lianqi --master su_wangji     with what a player has by then
//
// `--gear` takes an outfit of test/driver/wardrobe.ts, or pieces: "weapon_poyao_sword+3 hat_yinqi_cloth".
// `--account` takes gear, a pet and talents of test/driver/accounts.ts. `--master` is the player's first immortal,
// who may come back as a boss; with `--fresh` the player reaches the boss unhurt. With `--read` the record also names
// the words that lay on others or on the hero, and tells for each kind of word how many could be read.
// Each line is a battle's record in JSON. `outcome` is "none" when the battle didn't end within the minutes.
import { openBrowser, readOptions } from "./game-page.mjs";

const {
  realm,
  seed: firstSeed,
  battles,
  minutes,
  pet,
  "pet-level": petLevel,
  locale,
  ...wishes
} = readOptions({
  realm: "fanren",
  seed: 1,
  battles: 1,
  minutes: 15,
  immortal: "",
  god: false,
  fresh: false,
  account: "",
  master: "",
  gear: "",
  pet: "",
  "pet-level": 1,
  locale: "",
  read: false,
});

const given = Object.fromEntries(Object.entries(wishes).filter(([, wish]) => wish));
const browser = await openBrowser();

async function fight(seed) {
  const start = performance.now();
  const page = await browser.play({ seed, lessons: false, locale: locale || undefined });
  const record = await page.evaluate((order) => window.driver.fight(order), {
    ...given,
    realm,
    seconds: minutes * 60,
    ...(pet && { pet: `${pet}+${petLevel}` }),
  });
  await page.close();
  const realSeconds = Math.round((performance.now() - start) / 100) / 10;
  console.log(JSON.stringify({ realm, seed, ...(pet && { pet, petLevel }), ...record, realSeconds }));
}

for (let seed = firstSeed; seed < firstSeed + battles; seed++) await fight(seed);
await browser.close();
