/** The fixed numbers of the game. Only `SAFE_AREA` changes: start-up raises it once to the device's insets. */

export const REALM_IDS = ["fanren", "lianqi", "zhuji", "jiedan", "yuanying", "huashen"] as const;
export type RealmId = (typeof REALM_IDS)[number];

interface RealmConfig {
  /** Base-language name; screens show the dictionary's. */
  readonly name: string;
  /** Seconds of battle until the realm's boss arrives. */
  readonly duration: number;
  /** Seconds of battle at which a boss fight that still runs is lost; absent: never. */
  readonly timeLimit?: number;
  readonly enemyHpMul: number;
  readonly enemyDmgMul: number;
  readonly playerAtkMul: number;
  readonly playerHpMul: number;
}

/** Keys in realm order: the realm after a cleared one is the next key. */
const REALMS: Readonly<Record<RealmId, RealmConfig>> = {
  fanren: {
    name: "凡人期",
    duration: 180,
    timeLimit: 300,
    enemyHpMul: 1,
    enemyDmgMul: 1,
    playerAtkMul: 1,
    playerHpMul: 1,
  },
  lianqi: {
    name: "煉氣期",
    duration: 300,
    timeLimit: 450,
    enemyHpMul: 2.5,
    enemyDmgMul: 1.8,
    playerAtkMul: 2,
    playerHpMul: 1.6,
  },
  zhuji: {
    name: "築基期",
    duration: 360,
    enemyHpMul: 6,
    enemyDmgMul: 3,
    playerAtkMul: 4.5,
    playerHpMul: 2.8,
  },
  jiedan: {
    name: "結丹期",
    duration: 420,
    enemyHpMul: 15,
    enemyDmgMul: 5,
    playerAtkMul: 10,
    playerHpMul: 5,
  },
  yuanying: {
    name: "元嬰期",
    duration: 480,
    enemyHpMul: 40,
    enemyDmgMul: 9,
    playerAtkMul: 25,
    playerHpMul: 10,
  },
  huashen: {
    name: "化神期",
    duration: 600,
    enemyHpMul: 100,
    enemyDmgMul: 16,
    playerAtkMul: 60,
    playerHpMul: 22,
  },
};

const codesOf = (list: string): string[] =>
  list
    .toLowerCase()
    .split(",")
    .map((code) => code.trim());

export const GameConfig = {
  GAME_WIDTH: 390,
  GAME_HEIGHT: 844,
  BG_COLOR: "#0a0a0a",
  /** Logical pixels that every layout keeps free at the top and the bottom. */
  SAFE_AREA: { TOP: 40, BOTTOM: 30 },
  DEBUG_MODE: false,

  PERFORMANCE: {
    TARGET_FPS: 60,
    FPS_MIN: 30,
    FPS_MAX: 60,
    FPS_STEP: 2,
    FPS_STEP_INTERVAL: 100,
    EFFECT_QUALITY: "medium" as const,
    FPS_THRESHOLD_LOW: 45,
    FPS_THRESHOLD_HIGH: 58,
    THERMAL_CHECK_INTERVAL: 5000,
  },

  PLAYER: {
    /** Pixels a second, before skills and equipment. */
    MOVE_SPEED: 200,
    INITIAL_HP: 120,
    BASE_ATTACK: 12,
    INITIAL_EXP_TO_LEVEL: 90,
    /** Milliseconds without damage after a hit. */
    INVULN_DURATION: 1500,
  },

  SPIRIT: { MAX: 100 },

  /** Experience for the first level-up, and how much more each later one takes. */
  REALM_EXP: {
    fanren: { initialExpToLevel: 90, expGrowthRate: 1.12 },
    lianqi: { initialExpToLevel: 200, expGrowthRate: 1.15 },
    zhuji: { initialExpToLevel: 350, expGrowthRate: 1.18 },
    jiedan: { initialExpToLevel: 500, expGrowthRate: 1.2 },
    yuanying: { initialExpToLevel: 700, expGrowthRate: 1.22 },
    huashen: { initialExpToLevel: 1000, expGrowthRate: 1.25 },
  } satisfies Record<RealmId, { initialExpToLevel: number; expGrowthRate: number }>,

  /** Spirit lost and HP lost a second, and the orbs that restore it (`orbInterval` in milliseconds). */
  REALM_SPIRIT: {
    fanren: { consumeRate: 2, hpDrainRate: 5, orbInterval: 20000, orbCount: 1, orbRestore: 30 },
    lianqi: { consumeRate: 2.2, hpDrainRate: 5.5, orbInterval: 22000, orbCount: 1, orbRestore: 32 },
    zhuji: { consumeRate: 2.4, hpDrainRate: 6, orbInterval: 24000, orbCount: 1, orbRestore: 35 },
    jiedan: { consumeRate: 2.6, hpDrainRate: 6.5, orbInterval: 26000, orbCount: 1, orbRestore: 30 },
    yuanying: { consumeRate: 2.8, hpDrainRate: 7, orbInterval: 28000, orbCount: 1, orbRestore: 32 },
    huashen: { consumeRate: 3, hpDrainRate: 8, orbInterval: 30000, orbCount: 1, orbRestore: 35 },
  } satisfies Record<RealmId, Record<string, number>>,

  /** Enemies stay out of the shield, a circle around the player. */
  SUMMON: { SHIELD_DURATION: 5000, SHIELD_RADIUS: 80 },

  REALMS,

  STAT_CAPS: {
    CRIT_RATE: 0.75,
    CRIT_DAMAGE: 5,
    DODGE_RATE: 0.6,
    LIFESTEAL_RATE: 0.25,
  },

  ECONOMY: {
    STAMINA_MAX: 50,
    STAMINA_COST: 5,
  },

  GRID: { SIZE: 70 },

  /** Set by the build. The page has documents of its own; without a store nobody is asked for a review. */
  EXTERNAL_LINKS: {
    TERMS_OF_SERVICE: import.meta.env?.VITE_TERMS_URL ?? "legal/terms.html",
    PRIVACY_POLICY: import.meta.env?.VITE_PRIVACY_URL ?? "legal/privacy.html",
    STORE: import.meta.env?.VITE_STORE_URL ?? "",
  },
  /** Set by the build: the network's names of our rewarded videos. A phone without its own shows none. */
  AD_UNITS: {
    android: import.meta.env?.VITE_AD_UNIT_ANDROID ?? "",
    ios: import.meta.env?.VITE_AD_UNIT_IOS ?? "",
  },
  /** Set by the build, for our own phones: the network shows its test videos. */
  ARE_ADS_TESTED: import.meta.env?.VITE_AD_TESTING === "true",
  /** Set by the build; without it the settings offer no way to write to us. */
  FEEDBACK_EMAIL: import.meta.env?.VITE_FEEDBACK_EMAIL ?? "",
  /** Set by the build, for our own tests; without them no code brings anything that the store doesn't know. */
  DEVELOPER_CODES: codesOf(import.meta.env?.VITE_DEVELOPER_CODES ?? ""),
};

/** Shown to players, and named by every report. */
export const GAME = { VERSION: "v0.1.117" } as const;

export function isRealmId(value: unknown): value is RealmId {
  return REALM_IDS.includes(value as RealmId);
}

/** The realm after the given one; none after the last. */
export function nextRealm(realm: RealmId): RealmId | undefined {
  return REALM_IDS[REALM_IDS.indexOf(realm) + 1];
}

export const ImmortalRealmTable = {
  fanren: { order: 0, rarity: "legendary", i18nKey: "immortal.realmFanren" },
  lianqi: { order: 1, rarity: "epic", i18nKey: "immortal.realmLianqi" },
  zhuji: { order: 2, rarity: "rare", i18nKey: "immortal.realmZhuji" },
  jiedan: { order: 3, rarity: "rare", i18nKey: "immortal.realmJiedan" },
  yuanying: { order: 4, rarity: "epic", i18nKey: "immortal.realmYuanying" },
  huashen: { order: 5, rarity: "legendary", i18nKey: "immortal.realmHuashen" },
} as const satisfies Record<RealmId, { order: number; rarity: string; i18nKey: string }>;

/**
 * The names after "sans-serif" are Linux's: a list that ends without a font for Chinese has its browser search the
 * system for each new character, which takes longer than the frame that shows it.
 */
export const LanguageTable = {
  zh_TW: {
    key: "zh_TW",
    label: "繁體中文",
    fontFamily:
      '"Noto Sans TC", "Source Han Sans TC", "Microsoft YaHei", sans-serif, "DejaVu Sans", "Noto Sans CJK TC"',
  },
  en: {
    key: "en",
    label: "English",
    fontFamily: '"Noto Sans", "Segoe UI", "Helvetica Neue", sans-serif',
  },
  ja: {
    key: "ja",
    label: "日本語",
    fontFamily:
      '"Noto Sans JP", "Yu Gothic", "Hiragino Sans", "Meiryo", sans-serif, "DejaVu Sans", "Noto Sans CJK JP"',
  },
} as const;
