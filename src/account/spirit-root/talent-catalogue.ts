import type { UiKey } from "../../core/locale";
import type { ReincarnationTalents } from "../../core/state/player-data";
import type { IconKey } from "../../ui/icons/icon-catalogue";

export type TalentId = keyof ReincarnationTalents;

export interface TalentLevel {
  /** Spirit stones for the step up to this level. */
  readonly cost: number;
  /** What it adds, as a share: to the attack, to the HP, to every chance of a drop. */
  readonly value: number;
}

const levels = (...values: readonly [number, number, number, number, number]): readonly TalentLevel[] =>
  [500, 1000, 2000, 4000, 8000].map((cost, i) => ({ cost, value: values[i]! }));

/** The last level of each brings something special besides; whoever reads the bonus acts for that, too. */
export const TALENT_LEVELS: Readonly<Record<TalentId, readonly TalentLevel[]>> = {
  combat: levels(0.03, 0.05, 0.08, 0.12, 0.15),
  survival: levels(0.05, 0.1, 0.15, 0.2, 0.25),
  resource: levels(0.1, 0.2, 0.3, 0.4, 0.5),
};

export const TALENT_IDS = Object.keys(TALENT_LEVELS) as TalentId[];

export const TALENT_DISPLAY: Readonly<Record<TalentId, { readonly label: UiKey; readonly icon: IconKey }>> = {
  combat: { label: "talent.combat", icon: "sword" },
  survival: { label: "talent.survival", icon: "shield" },
  resource: { label: "talent.resource", icon: "gem" },
};
