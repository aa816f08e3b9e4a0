/**
 * Schemas for the fields of stored records. A value that doesn't fit counts as missing: one damaged field must
 * never cost the player the whole record.
 */
import * as v from "valibot";

export type PlainRecord = Record<string, unknown>;

export const isRecord = (value: unknown): value is PlainRecord =>
  typeof value === "object" && value !== null && !Array.isArray(value);

export const plainRecord = v.custom<PlainRecord>(isRecord);

export function storedField<const Schema extends v.GenericSchema>(schema: Schema) {
  return v.fallback(v.optional(schema), undefined);
}

/** A list without the entries that don't fit. */
export function storedList<const Schema extends v.GenericSchema>(entry: Schema) {
  return storedField(
    v.pipe(
      v.array(v.unknown()),
      v.transform((list) => list.filter((value): value is v.InferOutput<Schema> => v.is(entry, value))),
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

export const storedNumber = storedField(v.number());
export const storedText = storedField(v.string());
export const storedTexts = storedList(v.string());
export const storedFlag = storedField(v.boolean());

/** The record without its undefined fields, ready to be laid over a complete one: those would hide what is there. */
export function onlyDefined<Fields extends object>(record: Fields): Fields {
  return Object.fromEntries(Object.entries(record).filter(([, value]) => value !== undefined)) as Fields;
}
