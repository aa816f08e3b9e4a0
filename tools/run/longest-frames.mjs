/** With one seed every run has the same frames: the smallest time of each is the game's own, the rest the machine's. */
const RUNS = 3;
const SHOWN = 12;

const round = (ms) => Math.round(10 * ms) / 10;

async function watch(browser, waits) {
  const runs = [];
  for (let run = 0; run < RUNS; run++) {
    const page = await browser.play({ seed: 1, density: 3 });
    runs.push(
      await page.evaluate(async ([title, lobby, isWhole]) => {
        const { watchFirstBattle } = await window.tools.frames();
        return watchFirstBattle(window.driver, title, lobby, isWhole);
      }, waits),
    );
    await page.close();
  }
  return runs[0].map((frame, i) => ({
    ...frame,
    ms: round(Math.min(...runs.map((frames) => frames[i]?.ms ?? Number.POSITIVE_INFINITY))),
  }));
}

/**
 * The longest frames of a new player's first battle after 4 s of title, with what happened in them; and how long the
 * battle takes to open for somebody who has left the title at once. Script time, without the drawing.
 */
export async function measureFrames(browser) {
  const isOpening = ({ second }) => second === null;
  const hurried = await watch(browser, [0, 5, false]);
  const battle = (await watch(browser, [4, 0, true])).filter((frame) => !isOpening(frame));
  const longest = battle.sort((a, b) => b.ms - a.ms).slice(0, SHOWN);
  return {
    openingMs: Math.max(...hurried.filter(isOpening).map(({ ms }) => ms)),
    longestMs: longest[0].ms,
    longest,
  };
}
