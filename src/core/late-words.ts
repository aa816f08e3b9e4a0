import { BASE_LOCALE, getLocale, type Locale } from "./locale";

/** Words that are fetched for the language in force alone, and for the base, which has what another lacks. */
export class LateWords<Words> {
  private readonly fetched = new Map<Locale, Words>();

  constructor(private readonly sources: Readonly<Record<Locale, () => Promise<Words>>>) {}

  async load(locale = getLocale()): Promise<void> {
    await Promise.all(
      [locale, BASE_LOCALE].map(async (each) => {
        if (!this.fetched.has(each)) this.fetched.set(each, await this.sources[each]());
      }),
    );
  }

  isThere(locale = getLocale()): boolean {
    return this.fetched.has(locale) && this.fetched.has(BASE_LOCALE);
  }

  in(locale = getLocale()): Words | undefined {
    return this.fetched.get(locale);
  }
}
