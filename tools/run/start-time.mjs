import { resolve } from "node:path";
import { gzipSync } from "node:zlib";
import { openPhoneBrowser, PHONE, serveShippedGame, waitForTitle } from "./shipped-game.mjs";

/** A mid-range phone's processor beside this one. */
const SLOWER = 4;
const ROUNDS = 5;
/** A busy machine takes its time. */
const PATIENCE_MS = 300_000;

/** Bytes as a server sends them: texts compressed, sounds and pictures as they are. */
const sentBytes = (type, body) =>
  /text|javascript|json|svg|xml/.test(type) ? gzipSync(body).length : body.length;

async function sizeOf(answers) {
  let bytes = 0;
  for (const answer of answers)
    bytes += sentBytes(
      answer.headers()["content-type"] ?? "",
      await answer.body().catch(() => Buffer.alloc(0)),
    );
  return Math.round(bytes / 1024);
}

/** One first start on a new phone, until the title has been drawn. */
async function openOnce(browser, address) {
  const context = await browser.newContext(PHONE);
  try {
    const page = await context.newPage();
    const answers = [];
    page.on("response", (response) => answers.push(response));
    const tools = await context.newCDPSession(page);
    await tools.send("Performance.enable");
    await tools.send("Emulation.setCPUThrottlingRate", { rate: SLOWER });
    const busySeconds = async () => {
      const { metrics } = await tools.send("Performance.getMetrics");
      return metrics.find(({ name }) => name === "ThreadTime").value;
    };
    const [start, busyBefore] = [performance.now(), await busySeconds()];
    await page.goto(address, { waitUntil: "commit", timeout: PATIENCE_MS });
    await waitForTitle(page, PATIENCE_MS);
    await page.evaluate(async () => {
      for (let frame = 0; frame < 3; frame++) await new Promise(requestAnimationFrame);
    });
    const titleMs = Math.round(performance.now() - start);
    const titleBusyMs = Math.round(1000 * ((await busySeconds()) - busyBefore));
    return { titleMs, titleBusyMs, firstLoadKb: await sizeOf([...answers]) };
  } finally {
    await context.close();
  }
}

/** The calmest of several starts: what else the machine does at the time must not count. */
const calmest = (starts) =>
  Object.fromEntries(
    Object.keys(starts[0]).map((name) => [name, Math.min(...starts.map((start) => start[name]))]),
  );

/**
 * From opening to the title on a slowed processor: milliseconds, those of them in which the page's thread worked, and
 * what was loaded. With another checkout beside it both are opened in turns, and the shares are ours of theirs.
 */
export async function measureStart(beside) {
  const games = [await serveShippedGame("node_modules/.vite/shipped")];
  if (beside) games.push(await serveShippedGame("node_modules/.vite/beside", resolve(beside)));
  const browser = await openPhoneBrowser();
  try {
    const starts = games.map(() => []);
    for (let round = 0; round < ROUNDS; round++)
      for (const [i, { address }] of games.entries()) starts[i].push(await openOnce(browser, address));
    const [ours, theirs] = starts.map(calmest);
    if (!theirs) return ours;
    const share = (name) => Math.round((100 * ours[name]) / theirs[name]) / 100;
    return { ...ours, beside: theirs, share: { title: share("titleMs"), titleBusy: share("titleBusyMs") } };
  } finally {
    await browser.close();
    for (const game of games) await game.close();
  }
}
