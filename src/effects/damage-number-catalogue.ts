import type { UiKey } from "../core/locale";

export interface DamageNumberStyle {
  readonly color: number;
  /** Of a 16-pixel font. */
  readonly scale: number;
  /** Words before and after the number. */
  readonly prefix?: UiKey;
  readonly suffix?: UiKey;
  readonly sign?: "+" | "◆";
  /** Stands behind the number in every language. */
  readonly unit?: string;
}

export const DAMAGE_NUMBER_STYLES = {
  normal: { color: 0xffffff, scale: 1 },
  crit: { color: 0xffff00, scale: 1.4, prefix: "battle.critPrefix" },
  heal: { color: 0x44ff44, scale: 1.1, sign: "+" },
  /** Taken by a shell, and not by who wears it. */
  shell: { color: 0xb5a48c, scale: 0.9, sign: "◆" },
  poison: { color: 0x32cd32, scale: 1 },
  burn: { color: 0xff6600, scale: 1 },
  fire: { color: 0xff4400, scale: 1 },
  ice: { color: 0x88ffff, scale: 1 },
  lightning: { color: 0xffff88, scale: 1.1 },
  exp: { color: 0x88ff88, scale: 0.9, sign: "+", unit: " EXP" },
  spirit: { color: 0x4488ff, scale: 0.9, sign: "+", suffix: "battle.spiritSuffix" },
} as const satisfies Record<string, DamageNumberStyle>;

export type DamageNumberType = keyof typeof DAMAGE_NUMBER_STYLES;
