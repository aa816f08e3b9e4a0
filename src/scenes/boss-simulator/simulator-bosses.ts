import type { FallenClass } from "../../bosses/boss-types";
import type { ImmortalId } from "../../immortals/immortal-catalogue";

export interface SimulatorBoss {
  readonly classKey: FallenClass;
  readonly immortalId: ImmortalId;
  readonly label: string;
  readonly subtitle: string;
  readonly color: number;
}

/** Who can be fought in the simulator, from top to bottom. */
export const SIMULATOR_BOSSES: readonly SimulatorBoss[] = [
  {
    classKey: "sword",
    immortalId: "su_wangji",
    label: "劍修墮落",
    subtitle: "蘇忘機墮落版",
    color: 0x90ee90,
  },
  {
    classKey: "magic",
    immortalId: "lian_wujin",
    label: "法修墮落",
    subtitle: "煉無燼墮落版",
    color: 0xdda0dd,
  },
  { classKey: "body", immortalId: "shi_gang", label: "體修墮落", subtitle: "石鋼墮落版", color: 0x888888 },
];

/** What the menu hands to the fight. */
export interface SimulatorData {
  readonly bossClass: FallenClass;
  readonly immortalId: string;
}
