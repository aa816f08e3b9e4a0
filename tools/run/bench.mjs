// Measures the worst horde beside a bare engine scene of as many moving images, then the start of the shipped game.
//
//   npm run bench [-- --pet flame_spirit]
//
// The last line is a record in JSON. Milliseconds mean something only beside each other: this machine is no phone.
import { gzipSync } from "node:zlib";
import { openBrowser, readOptions } from "./game-page.mjs";
import { openShippedGame, waitForTitle } from "./shipped-game.mjs";

const { pet } = readOptions({ pet: "" });

async function measureHorde() {
  const browser = await openBrowser();
  try {
    const page = await browser.play({ seed: 1, lessons: false });
    return await page.evaluate(async (companion) => {
      const { measureHorde } = await window.tools.horde();
      return measureHorde(window.driver, companion || undefined);
    }, pet);
  } finally {
    await browser.close();
  }
}

/** Bytes as a server sends them: texts compressed, sounds and pictures as they are. */
const sentBytes = (type, body) =>
  /text|javascript|json|svg|xml/.test(type) ? gzipSync(body).length : body.length;

async function measureStart() {
  const { address, page, close } = await openShippedGame("node_modules/.vite/shipped");
  try {
    const answers = [];
    page.on("response", (response) => answers.push(response));
    const start = performance.now();
    await page.goto(address);
    await waitForTitle(page);
    const titleMs = Math.round(performance.now() - start);
    let bytes = 0;
    for (const answer of [...answers])
      bytes += sentBytes(
        answer.headers()["content-type"] ?? "",
        await answer.body().catch(() => Buffer.alloc(0)),
      );
    return { firstLoadKb: Math.round(bytes / 1024), titleMs };
  } finally {
    await close();
  }
}

const { decodedAudioMb, ...horde } = await measureHorde();
console.log(JSON.stringify({ ...horde, ...(await measureStart()), decodedAudioMb }));
