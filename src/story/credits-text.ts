/*
 * Builds the text of the credits as a list of sections, in the order in which they roll by.
 * tellCredits() takes the player's progress for the first chapter and the locale's data texts for
 * most of the rest. Nothing is drawn or stored here, so the result depends only on the progress,
 * the texts and the names.
 */
import { fillText, getDataText, getDataTextList, type TextParams } from "../core/locale";
import type { ProgressState } from "../core/state/progress";
import { getShownName } from "../immortals/shown-name";

/** A block of the column that rolls by. An empty line is a gap. */
export interface CreditsSection {
  readonly title: string;
  /** Only a chapter has one. Sections without one belong to the chapter before them. */
  readonly titleColor?: string;
  readonly lines: readonly string[];
}

/**
 * Each key needs a title and a list of lines in the timeline texts; the order here is the order on
 * the screen.
 */
const CREDITS_TIMELINE_KEYS = ["2025oct", "2025nov", "2025dec", "2026jan", "2026feb", "2026mar", "2026apr"];

/** What the game is made with, and the key of its part in it. */
const TECH_CREDITS = [
  ["Phaser", "phaser"],
  ["TypeScript", "typescript"],
  ["Vite", "vite"],
  ["Valibot", "valibot"],
  ["lz-string", "lzString"],
  ["Vitest", "vitest"],
  ["Playwright", "playwright"],
  ["Biome", "biome"],
  ["Node.js", "node"],
  ["FluidSynth", "fluidSynth"],
  ["LAME", "lame"],
] as const;

/** The credits thank these immortals as the game's testers. */
const TESTERS = ["su_wangji", "lian_wujin", "shi_gang"];

const getCreditsText = (group: string, key: string, params: TextParams = {}): string =>
  fillText(getDataText("credits", group, key), params);

function formatPlayTime(ms: number): string {
  // Full minutes only: 3,900,000 ms are 65 minutes, told as 1 hour and 5 minutes. Below an hour
  // the hours are left out, and 59 seconds count as 0 minutes.
  const all = Math.floor(ms / 60_000);
  const [hours, minutes] = [Math.floor(all / 60), all % 60];
  return getCreditsText("time", hours > 0 ? "hoursMinutes" : "minutesOnly", { hours, minutes });
}

function formatClearTime(ms: number): string {
  const seconds = Math.floor(ms / 1000);
  // 0 means that no time is known, and dashes stand for it. Seconds get two digits, so 65 s reads
  // 1:05; minutes aren't turned into hours, so 3,600 s reads 60:00.
  return ms > 0 ? `${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, "0")}` : "---";
}

function tellJourney(progress: ProgressState): string[] {
  const { totalGamesPlayed, totalKills, totalDeaths, totalPlayTime, bestRecords } = progress;
  const lines = [
    getCreditsText("journey", "totalGames", { count: totalGamesPlayed }),
    getCreditsText("journey", "totalKills", { count: totalKills.toLocaleString() }),
    getCreditsText("journey", "totalDeaths", { count: totalDeaths }),
    getCreditsText("journey", "playTime", { time: formatPlayTime(totalPlayTime) }),
  ];
  // A realm that isn't cleared gets no line at all. Each realm listed here needs a text under its
  // name followed by "Best".
  for (const realm of ["fanren", "lianqi"] as const) {
    const { cleared, bestTime } = bestRecords[realm];
    if (cleared) lines.push(getCreditsText("journey", `${realm}Best`, { time: formatClearTime(bestTime) }));
  }
  // Puts an empty line after each one, the last included, which the column shows as a gap.
  return lines.flatMap((line) => [line, ""]);
}

/** From the player's own way to those who helped. */
export function tellCredits(progress: ProgressState): CreditsSection[] {
  // Sets the colour that marks a section as a chapter; the months of the timeline are built
  // without it.
  const chapter = (key: string, titleColor: string, lines: readonly string[]): CreditsSection => ({
    title: getCreditsText("sections", key),
    titleColor,
    lines,
  });
  // The timeline chapter is only a heading. Its months follow as sections of their own, so they
  // have to come right after it.
  return [
    chapter("journey", "#FFD700", tellJourney(progress)),
    chapter("timeline", "#A855F7", []),
    ...CREDITS_TIMELINE_KEYS.map((month) => ({
      title: getCreditsText("timeline", `${month}.title`),
      lines: getDataTextList("credits", "timeline", `${month}.lines`),
    })),
    chapter("tech", "#60A5FA", [
      ...TECH_CREDITS.map(([name, key]) => `${name} — ${getCreditsText("tech", key)}`),
      `${getCreditsText("tech", "music")} — FluidR3 GM`,
    ]),
    chapter("tester", "#4ADE80", TESTERS.map(getShownName)),
    chapter("special", "#F472B6", ["", getCreditsText("special", "soup")]),
  ];
}
