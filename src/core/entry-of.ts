/**
 * What a table holds under a name that may come from anywhere. Names in a save can be foreign ones, and a plain
 * `table[name]` finds something under "constructor" in every table.
 */
export function entryOf<Entry>(
  table: Readonly<Record<string, Entry>>,
  name: string | null | undefined,
): Entry | undefined {
  return typeof name === "string" && Object.hasOwn(table, name) ? table[name] : undefined;
}
