import { getLocale, type Locale, translate } from "../../core/locale";

/** The minutes of each language's units: Chinese counts in quarters and in double hours. */
const UNITS: Readonly<Record<Locale, { readonly short: number; readonly long: number }>> = {
  zh_TW: { short: 15, long: 120 },
  en: { short: 1, long: 60 },
  ja: { short: 1, long: 60 },
};

/** How long the player was away, as she would say it. */
export function describeAbsence(minutes: number): string {
  const { short, long } = UNITS[getLocale()];
  if (minutes < short) return translate("sealedImmortal.offlineTimeShort", { minutes });
  if (minutes < 60)
    return translate("sealedImmortal.offlineTimeMinutes", { minutes: Math.floor(minutes / short) });
  if (minutes < 120) return translate("sealedImmortal.offlineTimeHalf");
  return translate("sealedImmortal.offlineTimeHours", { hours: Math.floor(minutes / long) });
}
