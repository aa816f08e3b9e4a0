// Measures the worst horde beside a bare engine scene of as many moving images, the longest frames of a new player's
// first battle, the pictures in memory after some evenings, and the start of the shipped game with the processor slowed
// four times.
//
//   npm run bench [-- --only frames]
//   npm run bench [-- --only pictures --evenings 40]
//   npm run bench [-- --only start --beside ../another-checkout]
//   npm run bench [-- --only horde --horde crowd,skills --pet swarm_bug]
//   npm run bench [-- --only horde --horde crowd,skills --skill fallen_burn_heaven]
//
// `--beside` opens another checkout's game in turns with this one. `--horde` names what the horde consists of
// (test/driver/horde.ts); without it that's everything.
// `--skill` casts a boss's skill over the horde, in turns with the same horde without it; leave out "boss" then.
// The last line is a record in JSON. Milliseconds mean something only beside each other: this machine is no phone.
import { openBrowser, readOptions } from "./game-page.mjs";
import { measurePictures } from "./kept-pictures.mjs";
import { measureFrames } from "./longest-frames.mjs";
import { measureStart } from "./start-time.mjs";

async function measureHorde(browser, named, wishes, skill) {
  const page = await browser.play({ seed: 1, lessons: false });
  return page.evaluate(
    async ([names, wished, cast]) => {
      const { measureHorde } = await window.tools.horde();
      return measureHorde(window.driver, names, wished, cast);
    },
    [named, wishes, skill],
  );
}

const { only, evenings, beside, horde, pet, skill } = readOptions({
  only: "",
  evenings: 12,
  beside: "",
  horde: "",
  pet: "",
  skill: "",
});
const named = horde ? horde.split(",") : undefined;
/** Each opens the game anew. */
const PARTS = {
  horde: (browser) => measureHorde(browser, named, pet ? { pet } : {}, skill || undefined),
  frames: measureFrames,
  pictures: (browser) => measurePictures(browser, evenings),
};

const record = {};
for (const [name, measure] of Object.entries(PARTS)) {
  if (only && only !== name) continue;
  const browser = await openBrowser();
  try {
    record[name] = await measure(browser);
  } finally {
    await browser.close();
  }
}
if (!only || only === "start") record.start = await measureStart(beside);
console.log(JSON.stringify(record));
