/**
 * Schemas for the fields of stored records. A value that doesn't fit counts as missing: one damaged field must
 * never cost the player the whole record.
 */
import * as v from "valibot";

export type PlainRecord = Record<string, unknown>;

export const isRecord = (value: unknown): value is PlainRecord =>
  typeof value === "object" && value !== null && !Array.isArray(value);

export const plainRecord = v.custom<PlainRecord>(isRecord);

/** Names, ids and dates are short. A long text would only fill the screen. */
const LONGEST_TEXT = 200;
const text = v.pipe(v.string(), v.maxLength(LONGEST_TEXT));

/** A number, brought between two bounds. */
export const between = (min: number, max: number) =>
  v.pipe(
    v.number(),
    v.transform((value) => Math.min(Math.max(value, min), max)),
  );

/** A whole number, brought between two bounds. */
export const wholeBetween = (min: number, max: number) => v.pipe(between(min, max), v.transform(Math.floor));

/** How many there are of something: as many as the screen has room for. */
export const count = wholeBetween(0, 999_999_999);

export function storedField<const Schema extends v.GenericSchema>(schema: Schema) {
  return v.fallback(v.optional(schema), undefined);
}

/** A list without the entries that don't fit. */
export function storedList<const Schema extends v.GenericSchema>(entry: Schema) {
  return storedField(
    v.pipe(
      v.array(v.unknown()),
      v.transform((list) =>
        list.flatMap((value): v.InferOutput<Schema>[] => {
          const result = v.safeParse(entry, value);
          return result.success ? [result.output] : [];
        }),
      ),
    ),
  );
}

/** A record without the values that don't fit. */
export function storedMap<const Schema extends v.GenericSchema>(entry: Schema) {
  return storedField(
    v.pipe(
      plainRecord,
      v.transform((map) => {
        const fitting = Object.entries(map).flatMap(([key, value]) => {
          const result = v.safeParse(entry, value);
          return result.success ? [[key, result.output] as const] : [];
        });
        return Object.fromEntries(fitting) as Record<string, v.InferOutput<Schema>>;
      }),
    ),
  );
}

export const storedCount = storedField(count);
/** Milliseconds: a moment since the epoch, or how long something took. */
export const storedTime = storedField(between(0, 1e13));
export const storedText = storedField(text);
export const storedTexts = storedList(text);
export const storedFlag = storedField(v.boolean());

/** The record without its undefined fields, ready to be laid over a complete one: those would hide what is there. */
export function onlyDefined<Fields extends object>(record: Fields): Fields {
  return Object.fromEntries(Object.entries(record).filter(([, value]) => value !== undefined)) as Fields;
}
