import type { RealmId } from "../core/config";
import { entryOf } from "../core/entry-of";

export type ImmortalId =
  | "su_wangji"
  | "lian_wujin"
  | "shi_gang"
  | "qin_wuyou"
  | "ling_shuangyue"
  | "zhong_daniu"
  | "zhuge_yunzhou"
  | "ayuan"
  | "ce_xuzi";
export type ImmortalClass = "sword" | "magic" | "body" | "craft" | "array";

/** Who lies where, and what they lend. Their words stand in the dictionary: `immortal-words.ts` reads them. */
export interface ImmortalDefinition {
  readonly id: ImmortalId;
  /** The realm in whose battles the remains lie. */
  readonly realm: RealmId;
  readonly class: ImmortalClass;
  readonly appearance: { readonly color: number; readonly size: number };
  /** Only HP and spirit above 0 are lent to the player. */
  readonly baseStats: {
    readonly hpBonus: number;
    readonly attackBonus: number;
    readonly speedBonus: number;
    readonly spiritBonus: number;
  };
  /** Only the three whom a beginner meets have one. */
  readonly passiveTalent?: { readonly id: "sword_intent" | "magic_affinity" | "body_mountain" };
}

const stats = (hpBonus: number, attackBonus: number, speedBonus: number, spiritBonus: number) => ({
  hpBonus,
  attackBonus,
  speedBonus,
  spiritBonus,
});

/** The order counts: the codex lists them so. */
const CATALOGUE = {
  su_wangji: {
    id: "su_wangji",
    realm: "fanren",
    class: "sword",
    appearance: { color: 0x87ceeb, size: 48 },
    baseStats: stats(0, 15, 25, 0),
    passiveTalent: { id: "sword_intent" },
  },
  lian_wujin: {
    id: "lian_wujin",
    realm: "fanren",
    class: "magic",
    appearance: { color: 0xff6b35, size: 48 },
    baseStats: stats(0, 15, 0, 10),
    passiveTalent: { id: "magic_affinity" },
  },
  shi_gang: {
    id: "shi_gang",
    realm: "fanren",
    class: "body",
    appearance: { color: 0x8b7355, size: 52 },
    baseStats: stats(80, 12, -5, 0),
    passiveTalent: { id: "body_mountain" },
  },
  qin_wuyou: {
    id: "qin_wuyou",
    realm: "lianqi",
    class: "sword",
    appearance: { color: 0xc0c0c0, size: 46 },
    baseStats: stats(0, 20, 15, 5),
  },
  ling_shuangyue: {
    id: "ling_shuangyue",
    realm: "lianqi",
    class: "magic",
    appearance: { color: 0x87cefa, size: 44 },
    baseStats: stats(5, 22, 5, 15),
  },
  zhong_daniu: {
    id: "zhong_daniu",
    realm: "lianqi",
    class: "craft",
    appearance: { color: 0xff6347, size: 54 },
    baseStats: stats(80, 18, -5, 0),
  },
  zhuge_yunzhou: {
    id: "zhuge_yunzhou",
    realm: "lianqi",
    class: "array",
    appearance: { color: 0x228b22, size: 46 },
    baseStats: stats(15, 22, 10, 20),
  },
  ayuan: {
    id: "ayuan",
    realm: "lianqi",
    class: "body",
    appearance: { color: 0xffd700, size: 42 },
    baseStats: stats(50, 22, 5, 5),
  },
  ce_xuzi: {
    id: "ce_xuzi",
    realm: "fanren",
    class: "craft",
    appearance: { color: 0xffaa33, size: 32 },
    baseStats: stats(-5, 1, -10, 3),
  },
} as const satisfies { readonly [Id in ImmortalId]: ImmortalDefinition & { readonly id: Id } };

export const IMMORTALS: Readonly<Record<ImmortalId, ImmortalDefinition>> = CATALOGUE;

export const findImmortal = (id: string | null | undefined): ImmortalDefinition | undefined =>
  entryOf(IMMORTALS, id);

export const isImmortalId = (id: string): id is ImmortalId => Object.hasOwn(CATALOGUE, id);

/** The masters whom a beginner meets first, and who can come back as a boss. */
export const STARTER_IDS: readonly string[] = ["su_wangji", "lian_wujin", "shi_gang"];

/** They answer only those who call them by name. */
export const HIDDEN_IMMORTAL_IDS: ReadonlySet<string> = new Set<ImmortalId>(["ce_xuzi"]);
