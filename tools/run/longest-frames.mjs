/** Of these rounds the smallest time counts for each frame: with one seed all have the same frames. */
const ROUNDS = 3;
/** What takes less by the clock on the wall isn't looked at closer. */
const SUSPICIOUS_MS = 8;
const SHOWN = 12;

async function play(browser, title, lobby, isWhole, suspects) {
  const page = await browser.open(3);
  const tools = await page.context().newCDPSession(page);
  await tools.send("Performance.enable");
  await page.exposeFunction("busyMs", async () => {
    const { metrics } = await tools.send("Performance.getMetrics");
    return 1000 * metrics.find(({ name }) => name === "ThreadTime").value;
  });
  await page.evaluate(() => window.driveGame({ seed: 1, density: 3, locale: "en" }).then(() => {}));
  const frames = await page.evaluate(
    async (wishes) => (await window.tools.frames()).watchFirstBattle(window.driver, ...wishes),
    [title, lobby, isWhole, suspects],
  );
  await page.close();
  return frames;
}

async function measure(browser, title, lobby, isWhole) {
  const first = await play(browser, title, lobby, isWhole, []);
  const suspects = first.flatMap(({ ms }, i) => (ms > SUSPICIOUS_MS ? [i] : []));
  const rounds = [];
  for (let round = 0; round < ROUNDS; round++)
    rounds.push(await play(browser, title, lobby, isWhole, suspects));
  return suspects.map((i) => ({
    ...first[i],
    ms: Math.round(10 * Math.min(...rounds.map((frames) => frames[i].ms))) / 10,
  }));
}

/**
 * The longest frames of a new player's first battle after 4 s of title, with what happened in them; and how long the
 * battle takes to open for somebody who has left the title at once. The page's own work, without the drawing.
 */
export async function measureFrames(browser) {
  const isOpening = ({ second }) => second === null;
  const hurried = await measure(browser, 0, 5, false);
  const battle = (await measure(browser, 4, 0, true)).filter((frame) => !isOpening(frame));
  const longest = battle.sort((a, b) => b.ms - a.ms).slice(0, SHOWN);
  return {
    openingMs: Math.max(0, ...hurried.filter(isOpening).map(({ ms }) => ms)),
    longestMs: longest[0]?.ms ?? 0,
    longest,
  };
}
