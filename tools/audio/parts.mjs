// Shows how loud every part of a piece is in every bar, as a phone's small speaker plays it.
//   node tools/audio/parts.mjs bgm_lobby
// Around 0 leads, -10 accompanies, below -20 nobody hears it there.

import { course, onPhone } from "./lib/loudness.mjs";
import { mix } from "./lib/music.mjs";
import { ROLES } from "./lib/roles.mjs";

for (const key of process.argv.slice(2)) {
  const { default: score } = await import(`./music/${key}.mjs`);
  const bar = ((score.beatsPerBar ?? 4) * 60) / score.bpm;
  console.log(key);
  for (const [name, part] of Object.entries(score.parts)) {
    const alone = await mix({ ...score, parts: { [name]: { ...part, room: 0 } } });
    const bars = course(onPhone([alone]), bar - 0.001).map((loud) => loud - ROLES.music + part.level);
    const shown = bars.map((loud) => (loud < -30 ? "." : loud.toFixed(0)).padStart(4));
    console.log(name.padEnd(10) + shown.join(""));
  }
}
