import type { WornStat } from "../combat/stats";
import { entryOf } from "../core/entry-of";
import { EQUIP_ABILITY_BY_ITEM } from "./equip-ability-catalogue";
import { sumBonuses } from "./equipment-bonuses";
import type { EquipmentItem } from "./equipment-catalogue";
import type { EquipmentInstanceData } from "./inventory-record";

/** Without a copy's record it is as it comes from the forge, its luck still unknown. */
export interface WearablePiece {
  readonly piece: EquipmentItem;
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

export interface StatChange {
  readonly stat: WornStat;
  readonly isPercent: boolean;
  /** 0 where a piece lacks it. */
  readonly before: number;
  readonly after: number;
}

export type Verdict = "better" | "weaker" | "equal";

export interface Comparison {
  readonly verdict: Verdict;
  /** All stats of both; what decides most stands first. */
  readonly changes: readonly StatChange[];
}

const worthOf = ({ stat, before, after }: StatChange): number =>
  (after - before) * (entryOf(STAT_WORTH, stat) ?? 0);

const abilityWorth = (wearable: WearablePiece | undefined): number =>
  entryOf(EQUIP_ABILITY_BY_ITEM, wearable?.piece.id) ? ABILITY_WORTH : 0;

const totalsOf = (wearable: WearablePiece | undefined): Readonly<Record<string, number>> =>
  wearable ? { ...sumBonuses([{ piece: wearable.piece, copy: wearable.copy }]) } : {};

/** What changes for whoever wears `next` in place of `worn`: enhancement and rolled stats count like all others. */
export function comparePieces(next: WearablePiece, worn?: WearablePiece): Comparison {
  const [before, after] = [totalsOf(worn), totalsOf(next)];
  const changes = Object.keys({ ...after, ...before })
    .map((key) => ({
      stat: key.replace(/_percent$/, "") as WornStat,
      isPercent: key.endsWith("_percent"),
      before: before[key] ?? 0,
      after: after[key] ?? 0,
    }))
    .sort((a, b) => Math.abs(worthOf(b)) - Math.abs(worthOf(a)));
  const gain =
    changes.reduce((sum, change) => sum + worthOf(change), 0) + abilityWorth(next) - abilityWorth(worn);
  const verdict = !worn || gain >= NOTABLE ? "better" : gain <= -NOTABLE ? "weaker" : "equal";
  return { verdict, changes };
}
