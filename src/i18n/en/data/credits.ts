/*
 * Holds the English text of the credits: section headings, play statistics, a timeline, technology
 * roles and the closing words. The statistics are templates whose braces mark values to be filled
 * in, while the rest is finished text. Headings sit apart from the groups they introduce, so a new
 * section can need an entry in both places.
 */
import type { Translation } from "../../translation";
import type { credits as base } from "../../zh_TW/data/credits";

/**
 * Placeholder names such as count, time, hours and minutes must stay as spelled, since the filling
 * code matches on them. A form like {count|cycle|cycles} carries singular then plural: 1 reads "1
 * cycle", 3 reads "3 cycles". Timeline keys start with a digit, so they need quotes; as they
 * aren't plain integers, JavaScript lists them in the order written, which is chronological here.
 * Each lines list becomes a readonly tuple of its own length, from one to five.
 */
export const credits = {
  sections: {
    journey: "── Journey of Cultivation ──",
    timeline: "── Development Timeline ──",
    tech: "── Technology Credits ──",
    tester: "── Playtest & Feedback ──",
    special: "── Special Thanks ──",
  },
  journey: {
    totalGames: "Survived {count} {count|cycle|cycles} of reincarnation",
    totalKills: "Slain {count} {count|beast|beasts}",
    totalDeaths: "Fell {count} {count|time|times}, stood up every time",
    playTime: "Total cultivation time: {time}",
    fanrenBest: "Mortal Realm best time: {time}",
    lianqiBest: "Qi Refining Realm best time: {time}",
  },
  time: {
    hoursMinutes: "{hours}h {minutes}m",
    minutesOnly: "{minutes} min",
  },
  timeline: {
    "2025oct": {
      title: "October 2025",
      lines: ["The first remains lay on the plain", "Somebody bent down and picked them up"],
    },
    "2025nov": {
      title: "November 2025",
      lines: ["The first horde gave chase", "The first immortal opened his mouth"],
    },
    "2025dec": { title: "December 2025", lines: ["He said: lend me the hand"] },
    "2026jan": {
      title: "January 2026",
      lines: ["Bai Ji lit her lanterns", "Nobody had the heart to blow them out"],
    },
    "2026feb": {
      title: "February 2026",
      lines: [
        "Eight immortals, eight last wishes",
        "The first egg cracked",
        "The first sword left the furnace",
        "The chests finally had something to hold",
        "The story learned three languages",
      ],
    },
    "2026mar": {
      title: "March 2026",
      lines: [
        "Wuyin stood guard over his forest",
        "Things began to happen on the plain",
        "A voice in the banner said: not that corner",
      ],
    },
    "2026apr": { title: "April 2026", lines: ["You came this far"] },
  },
  tech: {
    phaser: "game engine",
    typescript: "language",
    vite: "bundler",
    valibot: "data checks",
    lzString: "save compression",
    vitest: "automated tests",
    playwright: "thumbs for the tests",
    biome: "tidy code",
    node: "tooling",
    fluidSynth: "turns scores into sound",
    lame: "audio compression",
    music: "Musical instruments",
  },
  special: { soup: "For whoever keeps your soup warm" },
  ending: {
    thanks: "Thank you for playing",
    title: "Varosht",
    subtitle: "The story continues...",
  },
} as const satisfies Translation<typeof base>;
