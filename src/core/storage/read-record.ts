import * as v from "valibot";
import { storage } from "./storage";
import { isRecord, onlyDefined } from "./stored-values";

/** What a service keeps under a key. Nothing when there is none, or none that can be read: then `complain` hears why. */
export function readRecord<const Schema extends v.GenericSchema>(
  key: string,
  schema: Schema,
  complain: (error: unknown) => void,
): v.InferOutput<Schema> | undefined {
  const text = storage.getItem(key);
  if (!text) return undefined;
  try {
    const record = v.parse(schema, JSON.parse(text));
    return isRecord(record) ? onlyDefined(record) : record;
  } catch (error) {
    complain(error);
    return undefined;
  }
}
