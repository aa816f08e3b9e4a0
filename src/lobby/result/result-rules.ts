import type { ResultType } from "../../battle/result-data";

export const isVictory = (type: ResultType): boolean => type === "victory" || type === "breakthrough";

export function formatNumber(value: number): string {
  if (value >= 1_000_000) return `${(value / 1_000_000).toFixed(1)}M`;
  if (value >= 1000) return `${(value / 1000).toFixed(1)}K`;
  return String(Math.round(value));
}

const MATERIALS_SHOWN = 4;

/** Pickups of the same material as one entry, in the order of their first; and how many kinds found no room. */
export function sumUpMaterials(pickups: readonly string[]): { shown: string[]; others: number } {
  const counts = new Map<string, number>();
  for (const name of pickups) counts.set(name, (counts.get(name) ?? 0) + 1);
  const entries = [...counts].map(([name, count]) => (count > 1 ? `${name} ×${count}` : name));
  return {
    shown: entries.slice(0, MATERIALS_SHOWN),
    others: Math.max(0, entries.length - MATERIALS_SHOWN),
  };
}
