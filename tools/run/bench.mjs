// Measures the worst horde beside a bare engine scene of as many moving images, and the start of the shipped game with
// the processor slowed four times.
//
//   npm run bench [-- --only start --beside ../another-checkout]
//   npm run bench [-- --only horde --horde crowd,skills --pet swarm_bug]
//
// `--beside` opens another checkout's game in turns with this one. `--horde` names what the horde consists of
// (test/driver/horde.ts); without it that's everything.
// The last line is a record in JSON. Milliseconds mean something only beside each other: this machine is no phone.
import { openBrowser, readOptions } from "./game-page.mjs";
import { measureStart } from "./start-time.mjs";

async function measureHorde(named, wishes) {
  const browser = await openBrowser();
  try {
    const page = await browser.play({ seed: 1, lessons: false });
    return await page.evaluate(
      async ([names, wished]) => {
        const { measureHorde } = await window.tools.horde();
        return measureHorde(window.driver, names, wished);
      },
      [named, wishes],
    );
  } finally {
    await browser.close();
  }
}

const { only, beside, horde, pet } = readOptions({ only: "", beside: "", horde: "", pet: "" });
const named = horde ? horde.split(",") : undefined;
const record = {
  ...(only !== "start" && { horde: await measureHorde(named, pet ? { pet } : {}) }),
  ...(only !== "horde" && { start: await measureStart(beside) }),
};
console.log(JSON.stringify(record));
