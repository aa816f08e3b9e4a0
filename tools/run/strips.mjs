// A film strip for each skill of the player and of the bosses, into tools/out/strips/: can a player tell them apart?
//
//   npm run strips [-- --skills flame_ring,frost_nova] [--level 5]
//   npm run strips -- --skills fallen_flame_shield --at 2,8.5,9.6   a boss's skill so many seconds after its warning began
//   npm run strips -- --gear all|zhanhun,fumo     the abilities of worn pieces instead
//   npm run strips -- --pets all|flame_spirit|ink_qilin+25   what each pet does that no other does, also at a level
//   npm run strips -- --events all|FR-013,LQ-009 [--locale en|all --size 360x640 --notch 59,34]
//                                                 realm events at their start, in their middle and at their end
//   npm run strips -- --events question,madness   the older events, which no battle opens by itself
//   npm run strips -- --things all|treasure_chest-sword     what each immortal makes of what lies on the field
//   npm run strips -- --secrets all|vajra_flame [--locale en|all --size 360x640 --notch 59,34]
//                                                 the secrets of the field
//   npm run strips -- --effects all|slowMotion,coneBurst     what the toolbox of src/effects can do, in one picture
import { mkdirSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { root } from "../setup/packages.mjs";
import { openBrowser, readOptions } from "./game-page.mjs";

const { skills, level, at, gear, pets, things, events, secrets, effects, locale, size, notch } = readOptions({
  skills: "",
  level: 3,
  at: "",
  gear: "",
  pets: "",
  things: "",
  events: "",
  secrets: "",
  effects: "",
  locale: "zh_TW",
  size: "390x844",
  notch: "0,0",
});
const moments = at ? String(at).split(",").map(Number) : undefined;
const folder = join(root, "tools/out/strips");
mkdirSync(folder, { recursive: true });

const browser = await openBrowser();
const pictures = [];
const keep = (file, strip) => {
  writeFileSync(join(folder, file), Buffer.from(strip.split(",")[1], "base64"));
  console.log(file);
  pictures.push(file);
};

async function filmSkills(page) {
  const { casts, bosses } = await page.evaluate(async () => {
    const { CAST_SKILLS, BOSS_SKILLS } = await window.tools.skills();
    return { casts: CAST_SKILLS, bosses: BOSS_SKILLS };
  });
  for (const id of skills ? skills.split(",") : [...casts, ...bosses]) {
    const strip = await page.evaluate(
      async ([skill, height, times]) => {
        const { takeSkillStrip, takeBossStrip } = await window.tools.skills();
        return height
          ? takeSkillStrip(window.driver, skill, height)
          : takeBossStrip(window.driver, skill, times);
      },
      [id, bosses.includes(id) ? 0 : level, moments],
    );
    keep(bosses.includes(id) ? `${id}.png` : `${id}-${level}.png`, strip);
  }
}

async function filmGear(page) {
  const seen = await page.evaluate(async () => (await window.tools.gear()).SEEN_ABILITIES);
  for (const id of gear === "all" ? seen : gear.split(",")) {
    const strip = await page.evaluate(async (ability) => {
      const { takeAbilityStrip } = await window.tools.gear();
      return takeAbilityStrip(window.driver, ability);
    }, id);
    keep(`gear-${id}.png`, strip);
  }
}

async function filmPets(page) {
  const all = await page.evaluate(async () => (await window.tools.pets()).SPECIAL_PETS);
  for (const id of pets === "all" ? all : pets.split(",")) {
    const strip = await page.evaluate(async (pet) => {
      const { takePetStrip } = await window.tools.pets();
      return takePetStrip(window.driver, pet);
    }, id);
    keep(`pet-${id}.png`, strip);
  }
}

async function filmThings(page) {
  const all = await page.evaluate(async () => (await window.tools.things()).REACTIONS);
  for (const id of things === "all" ? all : things.split(",")) {
    const strip = await page.evaluate(async (reaction) => {
      const { takeReactionStrip } = await window.tools.things();
      return takeReactionStrip(window.driver, reaction);
    }, id);
    keep(`thing-${id}.png`, strip);
  }
}

async function filmEffects(page) {
  const strips = await page.evaluate(async (wish) => {
    const { EFFECTS, takeEffectStrips } = await window.tools.effects();
    return takeEffectStrips(window.driver, wish === "all" ? EFFECTS : wish.split(","));
  }, effects);
  keep("effects.png", strips);
}

async function openIn(language) {
  const [width, height] = size.split("x").map(Number);
  const [top, bottom] = notch.split(",").map(Number);
  return browser.play({
    viewport: { width, height },
    notch: { top, bottom },
    locale: language,
    density: 3,
    seed: 1,
    lessons: false,
  });
}

async function filmEvents(language) {
  const page = await openIn(language);
  const all = await page.evaluate(async () => (await window.tools.events()).EVENT_IDS);
  for (const id of events === "all" ? all : events.split(",")) {
    const strip = await page.evaluate(async (event) => {
      const { takeEventStrip } = await window.tools.events();
      return takeEventStrip(window.driver, event);
    }, id);
    keep(`event-${id}-${language}.png`, strip);
  }
}

async function filmSecrets(language) {
  const page = await openIn(language);
  const all = await page.evaluate(async () => (await window.tools.secrets()).SECRETS);
  for (const id of secrets === "all" ? all : secrets.split(",")) {
    const strip = await page.evaluate(async (secret) => {
      const { takeSecretStrip } = await window.tools.secrets();
      return takeSecretStrip(window.driver, secret);
    }, id);
    keep(`secret-${id}-${language}.png`, strip);
  }
}

async function filmOthers() {
  const film =
    (effects && filmEffects) ||
    (things && filmThings) ||
    (pets && filmPets) ||
    (gear && filmGear) ||
    filmSkills;
  await film(await openIn(locale));
}

try {
  const languages = locale === "all" ? ["zh_TW", "en", "ja"] : [locale];
  const film = events ? filmEvents : secrets && filmSecrets;
  await (film ? Promise.all(languages.map(film)) : filmOthers());
} finally {
  await browser.close();
}
console.log(JSON.stringify({ folder: "tools/out/strips", pictures }));
