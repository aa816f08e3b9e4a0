import type { ResultType } from "../../battle/result-data";

export const isVictory = (type: ResultType): boolean => type === "victory" || type === "breakthrough";

export function formatNumber(value: number): string {
  if (value >= 1_000_000) return `${(value / 1_000_000).toFixed(1)}M`;
  if (value >= 1000) return `${(value / 1000).toFixed(1)}K`;
  return String(Math.round(value));
}

/** Pickups of the same material as one entry, in the order of their first. */
export function sumUpMaterials(pickups: readonly string[]): string[] {
  const counts = new Map<string, number>();
  for (const name of pickups) counts.set(name, (counts.get(name) ?? 0) + 1);
  return [...counts].map(([name, count]) => (count > 1 ? `${name} ×${count}` : name));
}
