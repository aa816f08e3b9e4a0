import { askAgain } from "./ask-again";
import { BASE_LOCALE, getLocale, type Locale } from "./locale";
import { GameLogger } from "./logger";

const log = GameLogger.create("LateWords");

/** Words that are fetched for the language in force alone, and for the base, which has what another lacks. */
export class LateWords<Words> {
  private readonly fetched = new Map<Locale, Words>();

  constructor(private readonly sources: Readonly<Record<Locale, () => Promise<Words>>>) {}

  /** Resolves when they are there, or when that has failed: then the next call tries again. */
  async load(locale = getLocale()): Promise<void> {
    const arrivals = [locale, BASE_LOCALE].map(async (each) => {
      if (!this.fetched.has(each)) this.fetched.set(each, await askAgain(this.sources[each]));
    });
    await Promise.all(arrivals).catch((error: unknown) => log.warn("文字載入失敗", error));
  }

  isThere(locale = getLocale()): boolean {
    return this.fetched.has(locale) && this.fetched.has(BASE_LOCALE);
  }

  in(locale = getLocale()): Words | undefined {
    return this.fetched.get(locale);
  }
}
