import { GameConfig } from "../../../../core/config";
import type { UiKey } from "../../../../core/locale";

const HERO_ATTACK = GameConfig.PLAYER.BASE_ATTACK;

/** A cultivator who comes to fight the player. Times in milliseconds, speeds in pixels a second. */
export interface DuelNpcConfig {
  readonly picture: string;
  readonly name: UiKey;
  readonly nameColor: string;
  /** Of the body, the light of its shots and its blade. */
  readonly radius: number;
  readonly color: number;
  readonly hp: number;
  readonly chaseSpeed: number;
  /** After each hit. */
  readonly dodgeChance: number;
  readonly shotSpeed: number;
  readonly shotInterval: number;
  /** So long a shot follows the player. */
  readonly shotTracking: number;
  readonly slashInterval: number;
  /** Only who has this lets blood burst from the ground, and raises a shield of it when badly hurt. */
  readonly burstInterval?: number;
}

export const DUELISTS = {
  rogue: {
    picture: "stranger_rogue",
    name: "event.duel.rogue",
    nameColor: "#FFAA44",
    radius: 22,
    color: 0x88aaff,
    hp: 15 * HERO_ATTACK,
    chaseSpeed: 140,
    dodgeChance: 0.3,
    shotSpeed: 150,
    shotInterval: 2000,
    shotTracking: 1500,
    slashInterval: 5000,
  },
  bloodFiend: {
    picture: "stranger_blood_fiend",
    name: "event.duel.bloodFiend",
    nameColor: "#FF4444",
    radius: 25,
    color: 0xff2222,
    hp: 20 * HERO_ATTACK,
    chaseSpeed: 160,
    dodgeChance: 0.2,
    shotSpeed: 180,
    shotInterval: 1800,
    shotTracking: 2000,
    slashInterval: 4000,
    burstInterval: 3000,
  },
} as const satisfies Record<string, DuelNpcConfig>;
export type DuelistId = keyof typeof DUELISTS;
