// How a fight sounds: plays one, mixes it from its log of sounds into tools/out/mixes/ and measures it.
//
//   npm run mix -- --realm fanren --seed 7 [--minutes 12] [--god]
//   npm run mix -- --event LQ-010          a realm event alone
//
// Loudness is in LUFS; "phone" leaves out what a small speaker can't play. A fight is meant to lie at -18 ± 1 with no
// peak above -1 dB, and no three seconds of it more than 6 dB above the median.
import { mkdirSync } from "node:fs";
import { join } from "node:path";
import { RATE } from "../audio/lib/dsp.mjs";
import { writeWav } from "../audio/lib/files.mjs";
import { course, loudness, onPhone, truePeak } from "../audio/lib/loudness.mjs";
import { root } from "../setup/packages.mjs";
import { openBrowser, readOptions } from "./game-page.mjs";

const { realm, seed, minutes, god, event } = readOptions({
  realm: "fanren",
  seed: 1,
  minutes: 12,
  god: false,
  event: "",
});
const STRETCH = 3;
const MINUTE = 60 * RATE;

const browser = await openBrowser();
const page = await browser.play({ seed, lessons: false });
const { outcome, samples, heard } = await page.evaluate(
  async (order) => (await window.tools.sounds()).mixBattle(window.driver, order),
  { realm, god, seconds: minutes * 60, ...(event && { event }) },
);
const mix = new Float32Array(samples);
for (let from = 0; from < samples; from += MINUTE) {
  const part = await page.evaluate(
    async ([start, end]) => (await window.tools.sounds()).takeMix(start, end),
    [from, Math.min(samples, from + MINUTE)],
  );
  const bytes = Buffer.from(part, "base64");
  mix.set(new Float32Array(bytes.buffer, bytes.byteOffset, bytes.length / 4), from);
}
await browser.close();

const folder = join(root, "tools/out/mixes");
const name = event || `${realm}-${seed}`;
mkdirSync(folder, { recursive: true });
await writeWav(join(folder, `${name}.wav`), [mix]);

const stretches = course([mix], STRETCH).map((loud, i) => ({ loud, at: i * STRETCH }));
const sorted = stretches.filter(({ loud }) => loud > -60).sort((a, b) => b.loud - a.loud);
const median = sorted[sorted.length >> 1].loud;
const counted = (from, to) => {
  const keys = heard.filter(({ at }) => at >= from && at < to).map(({ key }) => key.replace("sfx_", ""));
  return [...new Set(keys)].map((key) => `${keys.filter((other) => other === key).length} ${key}`).join(", ");
};
const round = (value) => Math.round(10 * value) / 10;
console.log(
  JSON.stringify({
    name,
    outcome,
    seconds: Math.round(samples / RATE),
    loudness: round(loudness([mix])),
    phone: round(loudness(onPhone([mix]))),
    peakDb: round(truePeak(mix)),
    samplesCutOff: mix.filter((sample) => Math.abs(sample) > 1).length,
    median: round(median),
    loudest: sorted
      .slice(0, 5)
      .map(({ loud, at }) => ({ at, aboveMedian: round(loud - median), heard: counted(at, at + STRETCH) })),
    heard: counted(0, Number.POSITIVE_INFINITY),
  }),
);
