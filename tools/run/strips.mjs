// A film strip for each skill, into tools/out/strips/: can a player tell them apart?
//
//   npm run strips [-- --skills flame_ring,frost_nova] [--level 5]
import { mkdirSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { root } from "../setup/packages.mjs";
import { openBrowser, readOptions } from "./game-page.mjs";

const { skills, level } = readOptions({ skills: "", level: 3 });
const folder = join(root, "tools/out/strips");
mkdirSync(folder, { recursive: true });

const browser = await openBrowser();
const pictures = [];
try {
  const page = await browser.play({ density: 3, seed: 1 });
  const active = await page.evaluate(async () => {
    const { PUBLIC_SKILLS } = await import("/src/skills/catalogue/public-skills.ts");
    const { IMMORTAL_SKILLS } = await import("/src/skills/catalogue/immortal-skills.ts");
    return [...Object.values(PUBLIC_SKILLS), ...Object.values(IMMORTAL_SKILLS)]
      .filter(({ type }) => type !== "passive")
      .map(({ id }) => id);
  });
  for (const id of skills ? skills.split(",") : active) {
    const strip = await page.evaluate(
      async ([skill, height]) => {
        const { takeSkillStrip } = await import("/test/driver/skill-strip.ts");
        return takeSkillStrip(window.driver, skill, height);
      },
      [id, level],
    );
    const file = `${id}-${level}.png`;
    writeFileSync(join(folder, file), Buffer.from(strip.split(",")[1], "base64"));
    console.log(file);
    pictures.push(file);
  }
} finally {
  await browser.close();
}
console.log(JSON.stringify({ folder: "tools/out/strips", pictures }));
