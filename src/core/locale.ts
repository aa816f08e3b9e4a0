import { type BaseDictionary, type Locale, LocaleDictionaries, type UiKey } from "../i18n";
import { storage, tryWrite } from "./storage/storage";

const STORAGE_KEY = "game_locale";
/** What another language lacks is shown in this one. */
export const BASE_LOCALE: Locale = "zh_TW";

let current: Locale = BASE_LOCALE;

export type { Locale, UiKey };

type ContentCategory = keyof BaseDictionary["data"] | "story";
export type TextParams = Readonly<Record<string, string | number>>;

const isLocale = (value: string | null): value is Locale =>
  value !== null && Object.hasOwn(LocaleDictionaries, value);

/** Takes up the stored language. One that the game doesn't speak gives the base, and stays stored as it is. */
export function initLocale(): void {
  const stored = storage.getItem(STORAGE_KEY);
  current = isLocale(stored) ? stored : BASE_LOCALE;
}

export const getLocale = (): Locale => current;

/** Stores another language. Texts already on the screen stay, so callers reload the page. */
export function setLocale(key: string): void {
  if (!isLocale(key)) return;
  current = key;
  tryWrite(STORAGE_KEY, key);
}

/** The steps of each path: a battle asks for the same ones in every frame. */
const paths = new Map<string, readonly string[]>();

function stepsOf(path: string): readonly string[] {
  let steps = paths.get(path);
  if (!steps) {
    steps = path.replace(/\[(\d+)\]/g, ".$1").split(".");
    paths.set(path, steps);
  }
  return steps;
}

function lookUp(dictionary: unknown, path: string): unknown {
  let value = dictionary;
  for (const step of stepsOf(path)) {
    if (typeof value !== "object" || value === null || !Object.hasOwn(value, step)) return undefined;
    value = (value as Record<string, unknown>)[step];
  }
  return value;
}

/**
 * Fills "{name}" by the parameter of that name, and "{count|time|times}" by the first word for 1 and the second for
 * all else; a placeholder without a parameter stays as written.
 */
export function fillText(text: string, params: TextParams): string {
  const pattern = /\{(\w+)(?:\|([^|{}]*)\|([^|{}]*))?\}/g;
  return text.replace(pattern, (placeholder, name: string, one?: string, many?: string) => {
    if (!Object.hasOwn(params, name)) return placeholder;
    const value = String(params[name]);
    return (value === "1" ? one : many) ?? value;
  });
}

/** An interface text. A key that leads to no text gives itself, so a gap shows on the screen. */
export function translate(key: UiKey, params?: TextParams): string {
  const text = lookUp(LocaleDictionaries[current].ui, key) ?? lookUp(LocaleDictionaries[BASE_LOCALE].ui, key);
  if (typeof text !== "string") return key;
  return params ? fillText(text, params) : text;
}

function contentOf(category: ContentCategory, id: string, field: string): unknown {
  const path = `${id}.${field}`;
  const section = (locale: Locale) => {
    const words = LocaleDictionaries[locale];
    return category === "story" ? words.story : lookUp(words.data, category);
  };
  return lookUp(section(current), path) ?? lookUp(section(BASE_LOCALE), path);
}

/** A text of the content dictionary, or "" when there is none: callers then use their catalogue's own. */
export function getDataText(category: ContentCategory, id: string, field: string): string {
  const text = contentOf(category, id, field);
  return typeof text === "string" ? text : "";
}

/** A list of lines of the content dictionary, or an empty one. */
export function getDataTextList(category: ContentCategory, id: string, field: string): readonly string[] {
  const list = contentOf(category, id, field);
  return Array.isArray(list) ? list : [];
}
