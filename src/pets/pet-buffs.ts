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

interface PetBuff {
  /** Percent points. */
  readonly value: number;
  leftMs: number;
}

/** The master's bonuses from a pet: one of each type, and a new one takes the old one's place. */
export class PetBuffs {
  private readonly active = new Map<PetBuffType, PetBuff>();

  constructor(private readonly lend: (stat: BonusStat, difference: number) => void) {}

  add(type: PetBuffType, value: number, durationMs: number): void {
    this.lend(STATS[type], value - this.valueOf(type));
    this.active.set(type, { value, leftMs: durationMs });
  }

  /** 0 without one. */
  valueOf(type: PetBuffType): number {
    return this.active.get(type)?.value ?? 0;
  }

  update(elapsedMs: number): void {
    for (const [type, buff] of this.active) {
      buff.leftMs -= elapsedMs;
      if (buff.leftMs > 0) continue;
      this.lend(STATS[type], -buff.value);
      this.active.delete(type);
    }
  }
}
