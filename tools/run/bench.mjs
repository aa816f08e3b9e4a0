// Measures the worst horde beside a bare engine scene of as many moving images, and the start of the shipped game with
// the processor slowed four times.
//
//   npm run bench [-- --only start --beside ../another-checkout]
//   npm run bench [-- --only horde --horde crowd,skills --pet swarm_bug]
//   npm run bench [-- --only horde --horde crowd,skills --skill fallen_burn_heaven]
//
// `--beside` opens another checkout's game in turns with this one. `--horde` names what the horde consists of
// (test/driver/horde.ts); without it that's everything.
// `--skill` casts a boss's skill over the horde, in turns with the same horde without it; leave out "boss" then.
// The last line is a record in JSON. Milliseconds mean something only beside each other: this machine is no phone.
import { openBrowser, readOptions } from "./game-page.mjs";
import { measureStart } from "./start-time.mjs";

async function measureHorde(named, wishes, skill) {
  const browser = await openBrowser();
  try {
    const page = await browser.play({ seed: 1, lessons: false });
    return await page.evaluate(
      async ([names, wished, cast]) => {
        const { measureHorde } = await window.tools.horde();
        return measureHorde(window.driver, names, wished, cast);
      },
      [named, wishes, skill],
    );
  } finally {
    await browser.close();
  }
}

const { only, beside, horde, pet, skill } = readOptions({
  only: "",
  beside: "",
  horde: "",
  pet: "",
  skill: "",
});
const named = horde ? horde.split(",") : undefined;
const record = {
  ...(only !== "start" && { horde: await measureHorde(named, pet ? { pet } : {}, skill || undefined) }),
  ...(only !== "horde" && { start: await measureStart(beside) }),
};
console.log(JSON.stringify(record));
