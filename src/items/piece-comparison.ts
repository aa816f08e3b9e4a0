import type { WornStat } from "../combat/stats";
import { entryOf } from "../core/entry-of";
import { EQUIP_ABILITY_BY_ITEM } from "./equip-ability-catalogue";
import { sumBonuses } from "./equipment-bonuses";
import type { EquipmentItemConfig } from "./equipment-catalogue";
import type { EquipmentInstanceData } from "./inventory-record";

/** Without a copy's record it is as it comes from the forge, its luck still unknown. */
export interface WearablePiece {
  readonly piece: EquipmentItemConfig;
  readonly copy?: EquipmentInstanceData | undefined;
}

/** What one point or percent is worth to a fighter: the best rolls of each stat are worth about as much. */
const STAT_WORTH: Readonly<Record<WornStat, number>> = {
  attack: 0.9,
  skillDamage: 2,
  critRate: 1.5,
  critDamage: 0.7,
  cooldownReduction: 2,
  lifeSteal: 5,
  hp: 0.33,
  hpRegen: 5,
  defense: 1,
  damageReduction: 2,
  dodge: 2.5,
  blockChance: 0,
  spirit: 0.6,
  spiritRegen: 1.3,
  spiritCostReduction: 2,
  moveSpeed: 1.5,
};
const ABILITY_WORTH = 10;
/** Less than this nobody feels. */
const NOTABLE = 0.5;
/** By so much a piece must win, with both at their highest level, to be worth the metal. */
const PROMISING = 5;

export interface StatChange {
  readonly stat: WornStat;
  readonly isPercent: boolean;
  /** 0 where a piece lacks it. */
  readonly before: number;
  readonly after: number;
}

/** What is promising loses now, and wins once it's enhanced. */
type Verdict = "better" | "promising";

const worthOf = (stat: string): number => entryOf(STAT_WORTH, stat) ?? 0;

const totalsOf = (wearable: WearablePiece | undefined): Readonly<Record<string, number>> =>
  wearable ? { ...sumBonuses([{ piece: wearable.piece, copy: wearable.copy }]) } : {};

const statOf = (key: string) => key.replace(/_percent$/, "") as WornStat;

/**
 * What changes for whoever wears `next` in place of `worn`: first its own stats, then what only the worn one has.
 * Enhancement and rolled stats count like all others.
 */
export function comparePieces(next: WearablePiece, worn?: WearablePiece): StatChange[] {
  const [before, after] = [totalsOf(worn), totalsOf(next)];
  return Object.keys({ ...after, ...before }).map((key) => ({
    stat: statOf(key),
    isPercent: key.endsWith("_percent"),
    before: before[key] ?? 0,
    after: after[key] ?? 0,
  }));
}

/** One figure for all that a piece does. */
const totalWorth = (wearable: WearablePiece): number =>
  Object.entries(totalsOf(wearable)).reduce(
    (sum, [key, amount]) => sum + amount * worthOf(statOf(key)),
    entryOf(EQUIP_ABILITY_BY_ITEM, wearable.piece.id) ? ABILITY_WORTH : 0,
  );

const asForged: EquipmentInstanceData = { bonusStats: [], enhanceLevel: 0, locked: false };

const enhanced = ({ piece, copy }: WearablePiece): WearablePiece => ({
  piece,
  copy: { ...asForged, ...copy, enhanceLevel: piece.maxEnhanceLevel },
});

/** Whether `next` is worth more than what is worn. */
export function judge(next: WearablePiece, worn: WearablePiece | undefined): Verdict | undefined {
  if (!worn) return "better";
  const gain = totalWorth(next) - totalWorth(worn);
  if (gain >= NOTABLE) return "better";
  // What isn't made yet will have its own luck.
  const rival = next.copy
    ? worn
    : { ...worn, copy: { ...asForged, enhanceLevel: worn.copy?.enhanceLevel ?? 0 } };
  return totalWorth(enhanced(next)) - totalWorth(enhanced(rival)) >= PROMISING ? "promising" : undefined;
}
