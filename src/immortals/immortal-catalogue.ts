import type { RealmId } from "../core/config";

export type ImmortalClass = "sword" | "magic" | "body" | "craft" | "array";

export interface ImmortalDefinition {
  id: string;
  name: string;
  realm: RealmId;
  class: ImmortalClass;
  appearance: { color: number; size: number };
  /** Only the three whom a beginner meets have one. */
  passiveTalent?: { id: "sword_intent" | "magic_affinity" | "body_mountain" };
}

export const IMMORTALS: Readonly<Record<string, ImmortalDefinition>> = {
  su_wangji: {
    id: "su_wangji",
    name: "蘇忘機",
    realm: "fanren",
    class: "sword",
    appearance: { color: 0x87ceeb, size: 48 },
    passiveTalent: { id: "sword_intent" },
  },
  lian_wujin: {
    id: "lian_wujin",
    name: "煉無燼",
    realm: "fanren",
    class: "magic",
    appearance: { color: 0xff6b35, size: 48 },
    passiveTalent: { id: "magic_affinity" },
  },
  shi_gang: {
    id: "shi_gang",
    name: "石鋼",
    realm: "fanren",
    class: "body",
    appearance: { color: 0x8b7355, size: 52 },
    passiveTalent: { id: "body_mountain" },
  },
  qin_wuyou: {
    id: "qin_wuyou",
    name: "秦無憂",
    realm: "lianqi",
    class: "sword",
    appearance: { color: 0xc0c0c0, size: 46 },
  },
  ling_shuangyue: {
    id: "ling_shuangyue",
    name: "凌霜月",
    realm: "lianqi",
    class: "magic",
    appearance: { color: 0x87cefa, size: 44 },
  },
  zhong_daniu: {
    id: "zhong_daniu",
    name: "鍾大牛",
    realm: "lianqi",
    class: "craft",
    appearance: { color: 0xff6347, size: 54 },
  },
  zhuge_yunzhou: {
    id: "zhuge_yunzhou",
    name: "諸葛雲舟",
    realm: "lianqi",
    class: "array",
    appearance: { color: 0x228b22, size: 46 },
  },
  ayuan: {
    id: "ayuan",
    name: "阿元",
    realm: "lianqi",
    class: "body",
    appearance: { color: 0xffd700, size: 42 },
  },
  ce_xuzi: {
    id: "ce_xuzi",
    name: "策虛子",
    realm: "fanren",
    class: "craft",
    appearance: { color: 0xffaa33, size: 32 },
  },
};
