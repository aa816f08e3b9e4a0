/** Writes a value into a widget only when it differs from the last one: a steady HUD costs comparisons alone. */
export function onChange<Value>(write: (value: Value) => void): (value: Value) => void {
  let last: Value | undefined;
  return (value) => {
    if (value === last) return;
    last = value;
    write(value);
  };
}
