/** Which words a stored title is shown with. */
import { entryOf } from "../core/entry-of";
import { getDataText, translate, type UiKey } from "../core/locale";
import { LocaleDictionaries } from "../i18n";

/** Shown for whoever has chosen none. */
export const DEFAULT_TITLE = "修仙者";

/** Everybody holds these from the start. */
export const PRESET_TITLES = ["開荒先驅", "仙緣道友", "聚寶仙童", "除錯道友"] as const;

/** Stored titles never change; these words may. */
const LABELS: Readonly<Record<string, UiKey>> = {
  慈悲修士: "achievements.compassion_cultivator.name",
  山林淨化者: "achievements.wuyin_purified.name",
  開荒先驅: "lobby.pioneer",
  仙緣道友: "lobby.spiritFriend",
  聚寶仙童: "lobby.fortuneBoy",
  除錯道友: "lobby.bugHunter",
};

/** Wishes' titles that have been reworded since, as older saves hold them, and what they are called in Chinese. */
const REWORDED: Readonly<Record<string, string>> = { とりいれ: "豐收", 烈焔の心: "烈焰之心" };

interface WishStage {
  readonly immortal: string;
  readonly stage: string;
}

let wishTitles: Map<string, WishStage> | undefined;

/** The title of a wish's stage, in whatever language it was earned, leads back to that stage. */
function findWishTitle(title: string): WishStage | undefined {
  if (!wishTitles) {
    wishTitles = new Map();
    for (const { data } of Object.values(LocaleDictionaries))
      for (const [immortal, stages] of Object.entries<Record<string, unknown>>(data.wishes))
        for (const [stage, words] of Object.entries(stages)) {
          const text = /^stage\d+$/.test(stage) && (words as { title?: unknown }).title;
          if (typeof text === "string" && text) wishTitles.set(text, { immortal, stage });
        }
  }
  return wishTitles.get(entryOf(REWORDED, title) ?? title);
}

export function translateTitle(title: string): string {
  const label = entryOf(LABELS, title);
  if (label) return translate(label);
  const wish = findWishTitle(title);
  return (wish && getDataText("wishes", wish.immortal, `${wish.stage}.title`)) || title;
}
