import type { BonusStat } from "../combat/stats";

/** What a pet lends its master, and the stat that it is. */
const STATS = {
  skillDamage: "damageBonus",
  cooldownReduction: "cooldownReduction",
  attack: "attack",
  defense: "damageReduction",
  speed: "moveSpeed",
} as const satisfies Record<string, BonusStat>;

export type PetBuffType = keyof typeof STATS;

interface PetBattleBuff {
  /** Percent points. */
  readonly value: number;
  leftMs: number;
  readonly takeBack: () => void;
}

/** The master's bonuses from a pet: one of each type, and a new one takes the old one's place. */
export class PetBuffs {
  private readonly active = new Map<PetBuffType, PetBattleBuff>();

  constructor(private readonly lend: (stat: BonusStat, amount: number) => () => void) {}

  add(type: PetBuffType, value: number, durationMs: number): void {
    this.active.get(type)?.takeBack();
    this.active.set(type, { value, leftMs: durationMs, takeBack: this.lend(STATS[type], value) });
  }

  /** 0 without one. */
  valueOf(type: PetBuffType): number {
    return this.active.get(type)?.value ?? 0;
  }

  update(elapsedMs: number): void {
    for (const [type, buff] of this.active) {
      buff.leftMs -= elapsedMs;
      if (buff.leftMs > 0) continue;
      buff.takeBack();
      this.active.delete(type);
    }
  }
}
