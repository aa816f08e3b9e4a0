// A simple player lives through many battles in a row on one account, with a sensible person's errands between them.
//
//   npm run career -- [--battles 40] [--seed 7] [--first su_wangji] [--locale ja]
//
// `--first` answers the first summon. Each line is a battle's record in JSON: what was done and bought before it, the
// account's strength, how it went, what it brought, and what is wrong: errors, texts that nobody has written, leftovers
// since the first battle, a save that a fresh start reads otherwise (`misread`). The last line sums up.
import { isDeepStrictEqual } from "node:util";
import { openBrowser, readOptions } from "./game-page.mjs";

/** What makes a player stronger for good, by the first word of the errand. */
const PURCHASES = ["craft", "enhance", "skill", "talent", "evolve"];

const { battles, seed, first, locale } = readOptions({ battles: 40, seed: 1, first: "", locale: "" });
const browser = await openBrowser();
const start = performance.now();
const page = await browser.open();
await page.evaluate(
  async ([seed, first, locale]) => {
    await window.driveGame({ seed, lessons: false, storage: localStorage, ...(locale && { locale }) });
    const { Career } = await window.tools.career();
    window.career = new Career(window.driver, first || undefined);
  },
  [seed, first, locale],
);
const inspector = await page.context().newCDPSession(page);

/** Megabytes that the page's script holds for good. */
async function measureHeap() {
  await inspector.send("HeapProfiler.collectGarbage");
  const { usedSize } = await inspector.send("Runtime.getHeapUsage");
  return Math.round((usedSize / 1024 / 1024) * 10) / 10;
}

/** What a new page makes of all that the device holds. */
async function readAnew(account) {
  const device = await page.evaluate(() => ({
    storage: { ...localStorage },
    time: window.driver.clock.now(),
  }));
  const fresh = await browser.play(device);
  const read = await fresh.evaluate(async () => ({
    account: (await window.tools.belongings()).describeAccount(),
    errors: [...window.driver.errors],
  }));
  await fresh.close();
  return isDeepStrictEqual(read.account, account) && read.errors.length === 0 ? undefined : read;
}

const records = [];
for (let battle = 1; battle <= battles; battle++) {
  const before = await page.evaluate(() => window.career.prepare());
  const [misread, fought] = await Promise.all([
    readAnew(before.account),
    page.evaluate(() => window.career.fight()),
  ]);
  const record = { ...before, ...fought, ...(misread && { misread }), heapMb: await measureHeap() };
  records.push(record);
  console.log(JSON.stringify(record));
}
await browser.close();

const isWon = ({ outcome }) => outcome === "victory" || outcome === "breakthrough";
const isFaulty = ({ errors, oddTexts, leftovers, misread }) =>
  errors.length > 0 || oddTexts.length > 0 || misread || Object.values(leftovers).some((count) => count > 0);
const realms = [...new Set(records.map(({ realm }) => realm))];
/** "talent combat" is a purchase of talents: before which battle the last one of each kind was made. */
const lastOfEach = {};
for (const { battle, errands } of records)
  for (const errand of errands) {
    const [kind] = errand.split(" ");
    if (PURCHASES.includes(kind)) lastOfEach[kind] = battle;
  }
const memory = (name) => [records[0]?.[name], records.at(-1)?.[name]];
console.log(
  JSON.stringify({
    seed,
    battles: records.length,
    victories: Object.fromEntries(
      realms.map((realm) => {
        const there = records.filter((record) => record.realm === realm);
        const firstVictory = there.find(isWon)?.battle ?? null;
        return [realm, { battles: there.length, won: there.filter(isWon).length, firstVictory }];
      }),
    ),
    lastPurchases: lastOfEach,
    /** Battles before which nothing had changed: no errand at home, no new chapter of a last wish. */
    idle: records
      .filter(
        ({ errands, account }, i) =>
          errands.length === 0 && account.chapters === records[i - 1]?.account.chapters,
      )
      .map(({ battle }) => battle),
    faulty: records.filter(isFaulty).map(({ battle }) => battle),
    memory: { audioMb: memory("audioMb"), picturesMb: memory("picturesMb"), heapMb: memory("heapMb") },
    realMinutes: Math.round((performance.now() - start) / 6000) / 10,
  }),
);
