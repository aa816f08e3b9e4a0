import type { ReincarnationTalents } from "../core/state/player-data";

export type TalentId = keyof ReincarnationTalents;

/** The talents that reincarnation leaves. */
export class SpiritRoot {
  getTalentBonus(_talent: TalentId): number {
    return 0;
  }
  /** True at the talent's last level. */
  hasSpecialEffect(_talent: TalentId): boolean {
    return false;
  }
}

export const spiritRoot = new SpiritRoot();
